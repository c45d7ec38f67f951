import {Component, type ReactNode} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {icon_back, icon_back_white} from '../host/images';
import {GoBack} from '../navigation';
import * as s from '../style';
import {Touch} from './Touch';

interface Bar {
  title?: string;
  /** The title is there from the start, white on the page's picture; else it comes with the bar. */
  showsTitle?: boolean;
  /** What the bar becomes; white when absent. */
  ground?: string;
  /** That ground is dark: title and arrow stay white. */
  isLight?: boolean;
  /** A round shade behind the arrow while there is no ground: the pictures below it may be light. */
  hasRoundBack?: boolean;
  hideBack?: boolean;
  /** Instead of going back one screen. */
  goBack?: () => void;
}
interface FloatingProps extends Bar {
  /** Of the ground, 0 to 1. */
  opacity: number;
  /** Title and arrow. */
  isDark?: boolean;
  children?: ReactNode;
}

/** A bar that lies over the top of a page, with the way back. */
export const FloatingBar = ({opacity, isDark = opacity > 0.5, ...props}: FloatingProps) => {
  const {title, ground = s.colorW, hasRoundBack, hideBack, goBack = () => GoBack(), children} = props;
  const alpha = Math.round(opacity * 255)
    .toString(16)
    .padStart(2, '0');
  return (
    <View pointerEvents="box-none" style={[styles.bar, {backgroundColor: `${ground}${alpha}`}]}>
      {!hideBack && (
        <Touch label="返回" onPress={goBack} style={styles.back}>
          <View style={[styles.round, hasRoundBack && opacity <= 0.1 && {backgroundColor: '#0000004D'}]}>
            <Image source={isDark ? icon_back : icon_back_white} style={{width: 24, height: 24}} />
          </View>
        </Touch>
      )}
      {!!title && (
        <Text
          accessibilityRole="header"
          numberOfLines={1}
          maxFontSizeMultiplier={1}
          style={[styles.title, isDark ? s.c_3 : s.c_w, !children && {maxWidth: s.SCREEN_WIDTH - 96}]}
        >
          {title}
        </Text>
      )}
      {children}
    </View>
  );
};

interface Props extends Omit<Bar, 'children'> {
  /** How far the page is scrolled when the bar is whole; its own height when absent. */
  over?: number;
  /** It is whole after a tenth of that. */
  isQuick?: boolean;
  /** It is whole from the start: there is no picture below it. */
  isWhole?: boolean;
  /** What else stands in it, by how far the page is scrolled. `isSolid`: on the bar's ground, no longer on the picture. */
  children?: (at: {offset: number; isSolid: boolean}) => ReactNode;
}

/** Lies over the picture at the top of a page and becomes a bar as the page scrolls: `onScroll` tells `_setNaviAlpha`. */
export class FadingBar extends Component<Props, {offset: number}> {
  state = {offset: 0};

  _setNaviAlpha = (offsetY: number): void => {
    const offset = Math.max(0, offsetY);
    // Whole bars that show nothing else need not be drawn again.
    const isNews = this.props.children || this.opacityAt(offset) !== this.opacityAt(this.state.offset);
    if (isNews && offset !== this.state.offset) this.setState({offset});
  };
  private opacityAt(offset: number) {
    const {over = s.NavBarHeight, isQuick, isWhole} = this.props;
    const part = isWhole ? 1 : Math.min(1, offset / over);
    return isQuick && part > 0.1 ? 1 : part;
  }

  render() {
    const {title, showsTitle, isLight, children, ...bar} = this.props;
    const {offset} = this.state;
    const opacity = this.opacityAt(offset);
    const isSolid = opacity > 0.5;
    return (
      <FloatingBar
        {...bar}
        title={isSolid || showsTitle || isLight ? title : undefined}
        opacity={opacity}
        isDark={isSolid && !isLight}
      >
        {children?.({offset, isSolid})}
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
  title: {...s.fs_17, ...s.fw_m, ...s.ta_c, maxWidth: s.SCREEN_WIDTH - 176},
  back: {...s.center, position: 'absolute', left: 4, bottom: 0, width: 44, height: 44},
  round: {...s.center, width: 34, height: 34, borderRadius: 17},
});
