import {ArrowUpToLine} from 'lucide-react-native';
import {Component} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import * as s from '../style';
import {Touch} from './Touch';

interface Props {
  /** Scrolls the list up. */
  callback?: () => void;
  /** Once there it stays until the list is at its very top. */
  stays?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Stands at the edge of a long list once it was scrolled by more than a screen, beside the buttons of its rows. */
export class BackToTopButton extends Component<Props, {displayToTop: boolean}> {
  state = {displayToTop: false};

  /** The list tells its offset on every scroll. */
  _changeDisplayToTop = (offsetY: number): void => {
    const {displayToTop: shows} = this.state;
    const displayToTop = offsetY > s.SCREEN_HEIGHT || (!!this.props.stays && shows && offsetY > 0);
    if (displayToTop !== shows) this.setState({displayToTop});
  };

  protected toTop = () => {
    this.setState({displayToTop: false});
    this.props.callback?.();
  };

  render() {
    if (!this.state.displayToTop) return null;
    return (
      <Touch label="回到顶部" onPress={this.toTop} style={[styles.float, this.props.style]}>
        <ArrowUpToLine size={16} color={s.color6} />
      </Touch>
    );
  }
}

const styles = StyleSheet.create({
  float: {
    ...s.center,
    ...s.bgc_w,
    ...s.shadow,
    position: 'absolute',
    right: 0,
    bottom: 46,
    width: 22,
    height: 52,
    borderTopLeftRadius: 10,
    borderBottomLeftRadius: 10,
    zIndex: 10,
  },
});
