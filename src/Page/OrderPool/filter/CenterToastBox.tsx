import {createRef} from 'react';
import {StyleSheet, Text} from 'react-native';
import {Living} from '../../../Component/Living';
import {ModalCard, type ModalCardProps} from '../../../Component/ModalCard';
import * as s from '../../../style';

interface Props extends ModalCardProps {
  /** Gets the box once it is mounted. */
  onRef?: (box: CenterToastBox) => void;
}

/** A short text in a dark box in the middle of the screen, for two seconds. */
export class CenterToastBox extends Living<Props, {toastText: string}> {
  state = {toastText: ''};
  private frame = createRef<ModalCard>();

  componentDidMount() {
    this.props.onRef?.(this);
  }

  /** A second text takes the place of the first and goes with it. */
  show = (text = '') => {
    this.setState({toastText: text});
    if (this.frame.current?.isShown) return;
    this.frame.current?.show();
    this.after(2, () => this.frame.current?.hide());
  };

  render() {
    const {onRef, ...frame} = this.props;
    return (
      <ModalCard dim={0} {...frame} ref={this.frame} style={styles.box}>
        <Text style={[s.fs_15, s.c_w, {lineHeight: 20}]}>{this.state.toastText}</Text>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  box: {
    width: undefined,
    margin: 34,
    paddingVertical: 10,
    paddingHorizontal: 15,
    borderRadius: 5,
    backgroundColor: '#000000CC',
  },
});
