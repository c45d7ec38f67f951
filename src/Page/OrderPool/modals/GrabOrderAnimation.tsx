import {createRef} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {EventName_InAppPermissionDisableListener, EventName_LoginStatusListener} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {center, colorClear, TabBarHeight} from '../../../style';

interface Sequence {
  pictures: string[];
  /** Milliseconds that each picture stands. */
  step: number;
  size: number;
}
const frames = (name: string, first: number, last: number) =>
  Array.from({length: last - first + 1}, (_, at) => imageUrl(`${name}${first + at}.png`));
const sequences = {
  /** Waiting in the queue. */
  waiting: {pictures: frames('orderDetail_rotaryTable', 1, 6), step: 100, size: 180} satisfies Sequence,
  /** An assigned order is being answered. */
  answering: {pictures: frames('orderDetail_rob', 0, 20), step: 20, size: 80} satisfies Sequence,
};

interface State {
  sequence: Sequence;
  imageIndex: number;
}

/** Covers the whole screen while the platform decides about an order: nothing below can be tapped. */
export class GrabOrderAnimation extends Living<{isHomeTab?: boolean}, State> {
  state: State = {sequence: sequences.waiting, imageIndex: 0};
  private frame = createRef<ModalCard>();
  private stop = () => {};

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
    const sequence = kind === 1 ? sequences.waiting : sequences.answering;
    this.stop();
    this.setState({sequence});
    this.frame.current?.show();
    this.stop = this.every(sequence.step / 1000, () =>
      this.setState(({imageIndex}) => ({imageIndex: imageIndex + 1 < sequence.pictures.length ? imageIndex + 1 : 0})),
    );
  };
  _hide = (then?: () => void) => {
    this.stop();
    if (this.frame.current) this.frame.current.hide(then);
    else then?.();
  };

  render() {
    const {sequence, imageIndex} = this.state;
    const {pictures, size} = sequence;
    return (
      <ModalCard ref={this.frame} dim={0.1} keepsOnBack style={styles.clear}>
        <View accessibilityRole="progressbar" accessibilityLabel="请稍候" style={[center, {height: size}]}>
          {/* All pictures lie on each other, so that none has to load when its turn comes. */}
          {pictures.map((uri, at) => (
            <Image
              key={uri}
              source={{uri}}
              style={{position: 'absolute', width: size, height: size, opacity: at === imageIndex ? 1 : 0}}
            />
          ))}
        </View>
        {this.props.isHomeTab && <View style={{height: TabBarHeight + 105}} />}
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({clear: {backgroundColor: colorClear, overflow: 'visible'}});
