import {createRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {EventName_InAppPermissionDisableListener, EventName_LoginStatusListener} from '../../../host/events';
import * as s from '../../../style';
import {answering, PictureSequence, waiting} from './PictureSequence';

/** Covers the whole screen while the platform decides about an order: nothing below can be tapped. */
export class GrabOrderAnimation extends Living<{isHomeTab?: boolean}, {sequence: typeof waiting}> {
  state = {sequence: waiting};
  private frame = createRef<ModalCard>();

  componentDidMount() {
    this.listen(EventName_InAppPermissionDisableListener, () => this._hide());
    // No answer comes for a member who has left.
    this.listen(EventName_LoginStatusListener, () => this._hide());
  }

  get isShown() {
    return !!this.frame.current?.isShown;
  }
  /** 1 while a grab waits; any other kind while an assigned order is answered. */
  _show = (kind: number) => {
    this.setState({sequence: kind === 1 ? waiting : answering});
    this.frame.current?.show();
  };
  _hide = (then?: () => void) => {
    if (this.frame.current) this.frame.current.hide(then);
    else then?.();
  };

  render() {
    const {sequence} = this.state;
    return (
      <ModalCard ref={this.frame} dim={0.1} keepsOnBack style={styles.clear}>
        <PictureSequence key={sequence.pictures[0]} {...sequence} />
        {this.props.isHomeTab && <View style={{height: s.TabBarHeight + 105}} />}
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  clear: {alignItems: 'center', backgroundColor: s.colorClear, overflow: 'visible'},
});
