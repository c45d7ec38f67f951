/*
 * A panel of options slides down over the area it is laid on and clips to it. Its owner calls
 * `_show` and `_hide`; both drive one animated value, where 0 is closed and 1 is open. The back
 * key is held from showing to hiding, and a press on the dark ground closes the menu without a
 * choice.
 */
import {Component} from 'react';
import {Animated, Pressable, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {watchBackKey} from '../../../host/backKey';
import * as s from '../../../style';

interface Props<Option> {
  data: readonly Option[];
  /** The chosen option. */
  index?: number;
  callback: (option: Option, index: number) => void;
  hideCallback?: () => void;
}
const ROW = 40;

/** Options that drop down over the list below a filter bar. Stands in the place that it covers. */
export class PoolDropDownMenu<Option extends {title: string}> extends Component<Props<Option>, {isVisible: boolean}> {
  state = {isVisible: false};
  private opening = new Animated.Value(0);
  /**
   * Rows plus the panel's padding of 10 above and below: three options give 140. It is worked out
   * once, so the number of options has to stay the same while the menu is mounted.
   */
  private height = this.props.data.length * ROW + 20;
  private releaseBackKey = () => {};

  componentWillUnmount() {
    this.releaseBackKey();
  }

  /**
   * Stays true during the closing animation, because the panel must remain drawn until it has slid
   * away.
   */
  get isShown() {
    return this.state.isVisible;
  }
  _show = () => {
    // Gives back an earlier hold first, so that showing twice leaves no second watcher behind.
    this.releaseBackKey();
    this.releaseBackKey = watchBackKey(() => {
      this._hide();
      return true;
    });
    this.setState({isVisible: true});
    Animated.spring(this.opening, {toValue: 1, friction: 40, tension: 220, useNativeDriver: !s.isWeb()}).start();
  };
  _hide = () => {
    if (!this.state.isVisible) return;
    this.releaseBackKey();
    this.props.hideCallback?.();
    Animated.timing(this.opening, {toValue: 0, duration: 100, useNativeDriver: !s.isWeb()}).start(() =>
      this.setState({isVisible: false}),
    );
  };

  private choose = (option: Option, index: number) => {
    this.props.callback(option, index);
    this._hide();
  };

  render() {
    const {data, index = 0} = this.props;
    if (!this.state.isVisible) return null;
    // With a height of 140 the panel moves from -140, above the clipped edge, to 0.
    const slide = this.opening.interpolate({inputRange: [0, 1], outputRange: [-this.height, 0]});
    return (
      <View style={[s.fill, {zIndex: 20, overflow: 'hidden'}]}>
        <Pressable accessibilityLabel="关闭" onPress={this._hide} style={[s.fill, {backgroundColor: '#00000033'}]} />
        <Animated.View style={[s.bgc_w, styles.panel, {height: this.height, transform: [{translateY: slide}]}]}>
          {data.map((option, at) => (
            <Touch
              key={option.title}
              role="radio"
              selected={at === index}
              onPress={() => this.choose(option, at)}
              style={[s.ph_16, s.jCenter, {height: ROW}]}
            >
              <Text style={[s.fs_14, at === index ? [s.fw_b, {color: '#EF2228'}] : s.c_3]}>{option.title}</Text>
            </Touch>
          ))}
        </Animated.View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  panel: {paddingVertical: 10, borderBottomLeftRadius: 20, borderBottomRightRadius: 20},
});
