import {Component} from 'react';
import {Image, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {imageUrl} from '../host/images';
import * as s from '../style';
import {Touch} from './Touch';

interface Props {
  /** Scrolls the list up. */
  callback?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Floats over a long list once it was scrolled by more than a screen. */
export class BackToTopButton extends Component<Props, {displayToTop: boolean}> {
  state = {displayToTop: false};

  /** The list tells its offset on every scroll. */
  _changeDisplayToTop = (offsetY: number): void => {
    const displayToTop = offsetY > s.SCREEN_HEIGHT;
    if (displayToTop !== this.state.displayToTop) this.setState({displayToTop});
  };

  private toTop = () => {
    this.setState({displayToTop: false});
    this.props.callback?.();
  };

  render() {
    if (!this.state.displayToTop) return null;
    return (
      <Touch label="回到顶部" onPress={this.toTop} style={[styles.float, this.props.style]}>
        <Image source={{uri: imageUrl('zq_home/home_tool_back_top.png')}} style={styles.picture} />
      </Touch>
    );
  }
}

const styles = StyleSheet.create({
  float: {position: 'absolute', right: 10, bottom: 46, zIndex: 10},
  picture: {width: 62, height: 62},
});
