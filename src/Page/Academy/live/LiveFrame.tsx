/*
 * Gives the live pages a common frame: a picture behind a transparent bar, then the page's own
 * content below. The picture is placed absolutely and drawn first, so it takes no room in the
 * layout and the bar lies over it.
 */
import type {ReactNode} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {NavBar} from '../../../Component/NavBar';
import {icon_back_white} from '../../../host/images';
import {hy_static_oss_url} from '../../../host/settings';
import * as s from '../../../style';

interface Props {
  title: string;
  /**
   * Also the switch for the right side of the bar: when absent or empty, showRightTouch is false,
   * even if rightAction is given.
   */
  rightText?: string;
  rightAction?: () => void;
  children: ReactNode;
}
/** A screen about live classes, with their picture behind its bar. */
export const LiveFrame = ({title, children, ...right}: Props) => (
  <View style={[s.flex1, s.bgc_bg]}>
    <View style={styles.head}>
      <Image source={{uri: `${hy_static_oss_url}hy_live_bg.png`}} style={styles.picture} />
    </View>
    <NavBar
      title={title}
      titleColor={s.colorW}
      leftSource={icon_back_white}
      backgroundColor={s.colorClear}
      lineColor={s.colorClear}
      showRightTouch={!!right.rightText}
      rightColor={s.colorW}
      {...right}
    />
    {children}
  </View>
);

export const NoLives = ({text}: {text: string}) => <EmptyDataView hideBtn promptText={text} style={{height: 300}} />;

/**
 * The picture keeps its ratio of 375 to 496, but head clips it to the height of the bar, so only
 * its top part is seen.
 */
const styles = StyleSheet.create({
  head: {position: 'absolute', left: 0, right: 0, top: 0, height: s.NavBarHeight, overflow: 'hidden'},
  picture: {width: s.SCREEN_WIDTH, height: (s.SCREEN_WIDTH * 496) / 375},
});
