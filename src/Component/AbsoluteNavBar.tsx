/*
 * Draws a lone round back button while the page is near its top, and a full title bar once it has
 * scrolled. The page holds a reference and calls _changeOffsetY with its scroll offset; that
 * becomes navAlpha, the only state, from which render picks what to draw.
 */
import {Component} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {icon_back, icon_back_white} from '../host/images';
import {GoBack} from '../navigation';
import * as s from '../style';
import {Touch} from './Touch';

interface Props {
  title?: string;
  hideBackBtn?: boolean;
  backgroundColor?: string;
  /** Colour of the title and of the back icon. */
  tintColor?: string;
}

/**
 * Serves twice: as the bar's height and as the distance over which it fades in.
 */
const height = s.isIOS() ? s.NavBarHeight : 80;

/** Lies over a large picture at the top of a page and fades in as the page scrolls. */
export class AbsoluteNavBar extends Component<Props, {navAlpha: number}> {
  state = {navAlpha: 0};

  /** The page tells its offset on every scroll. */
  _changeOffsetY = (offsetY: number): void => {
    // The first 30 points change nothing. With a height of 80, an offset of 70 gives 0.5 and 110
    // or more gives 1; a negative offset from overscrolling stays at 0.
    const navAlpha = Math.min(1, Math.max(0, (offsetY - 30) / height));
    // Beyond both ends of the fade the value stays the same, and scrolling there draws nothing
    // anew.
    if (navAlpha !== this.state.navAlpha) this.setState({navAlpha});
  };

  render() {
    const {title, hideBackBtn, backgroundColor = s.colorW, tintColor} = this.props;
    const {navAlpha} = this.state;
    if (hideBackBtn && !navAlpha) return null;
    // With a back button the bar first appears at half opacity; without one it fades in from 0.
    if (!hideBackBtn && navAlpha < 0.5)
      return (
        <Touch
          label="返回"
          hitSlop={8}
          onPress={() => GoBack()}
          style={[styles.back, {backgroundColor: 'rgba(0,0,0,0.5)'}]}
        >
          <Image source={icon_back_white} style={styles.icon} />
        </Touch>
      );
    return (
      <View style={[styles.bar, {backgroundColor, opacity: navAlpha}]}>
        <Text accessibilityRole="header" numberOfLines={1} style={[styles.title, !!tintColor && {color: tintColor}]}>
          {title}
        </Text>
        {!hideBackBtn && (
          <Touch label="返回" hitSlop={8} onPress={() => GoBack()} style={styles.back}>
            <Image source={icon_back} style={[styles.icon, !!tintColor && {tintColor}]} />
          </Touch>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: {position: 'absolute', left: 0, right: 0, top: 0, height, zIndex: 10},
  back: {
    ...s.center,
    position: 'absolute',
    left: 12,
    top: height - 40,
    width: 34,
    height: 34,
    borderRadius: 17,
    zIndex: 10,
  },
  icon: {width: 22, height: 22},
  title: {
    ...s.c_3,
    ...s.fw_m,
    ...s.ta_c,
    position: 'absolute',
    left: 60,
    right: 60,
    bottom: 11,
    fontSize: 17,
    lineHeight: 24,
  },
});
