import {Component, type ReactNode} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {icon_back, icon_back_white} from '../host/images';
import {GoBack} from '../navigation';
import * as s from '../style';
import {Touch} from './Touch';

/** A bar that lies over the top of a page, with the way back. Its ground becomes white and its arrow dark. */
export const FloatingBar = ({
  opacity,
  isDark = opacity > 0.5,
  children,
}: {
  opacity: number;
  /** The arrow. */
  isDark?: boolean;
  children?: ReactNode;
}) => (
  <View pointerEvents="box-none" style={[styles.bar, {backgroundColor: `rgba(255,255,255,${opacity})`}]}>
    <Touch label="返回" onPress={() => GoBack()} style={styles.back}>
      <Image source={isDark ? icon_back : icon_back_white} style={{width: 24, height: 24}} />
    </Touch>
    {children}
  </View>
);

/** Lies over the picture at the top of a page: a white arrow at first, a plain bar with its title after some scrolling. */
export class LinearGradientNavigation extends Component<{title?: string}, {navAlpha: number}> {
  state = {navAlpha: 0};

  /** The page tells its offset on every scroll. */
  _setNaviAlpha = (offsetY: number): void => {
    const navAlpha = Math.min(1, Math.max(0, offsetY / s.NavBarHeight));
    if (navAlpha !== this.state.navAlpha) this.setState({navAlpha});
  };

  render() {
    const {navAlpha} = this.state;
    return (
      <FloatingBar opacity={navAlpha}>
        {navAlpha > 0.5 && (
          <Text accessibilityRole="header" numberOfLines={1} style={[s.ta_c, s.fs_17, s.fw_m, s.c_3, {width: 200}]}>
            {this.props.title}
          </Text>
        )}
      </FloatingBar>
    );
  }
}

const styles = StyleSheet.create({
  bar: {
    ...s.center,
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0,
    height: s.NavBarHeight,
    paddingTop: s.StatusBarHeight,
    zIndex: 10,
  },
  back: {...s.center, position: 'absolute', left: 0, bottom: 0, width: 44, height: 44},
});
