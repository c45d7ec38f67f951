/*
 * Draws the coloured bar at the top of the academy's home, with a way back and what looks like a
 * search field. Nothing can be typed here: the whole field, with the text drawn as a button, is a
 * single touch that opens the search page. The bar keeps no state.
 */
import {Search} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {icon_back_white} from '../../../host/images';
import {GoBack, PushToPage} from '../../../navigation';
import * as s from '../../../style';

/** The way back and the way to the search, at the top of the academy. */
export const HyHomeSearchBar = () => (
  <View style={styles.bar}>
    <Touch label="返回" onPress={() => GoBack()} style={styles.back}>
      <Image source={icon_back_white} style={{width: 24, height: 24}} />
    </Touch>
    <Touch onPress={() => PushToPage('ZurIvSearchPage')} style={styles.field}>
      <Search size={16} color={s.color9} />
      <Text numberOfLines={1} style={[s.flex1, s.fs_14, s.c_9]}>
        请输入课程关键字
      </Text>
      <Text maxFontSizeMultiplier={1} style={styles.button}>
        搜索
      </Text>
    </Touch>
  </View>
);

/**
 * The space for the status bar is padding inside the bar's height, so the colour runs up behind it
 * and the controls share what is left. The button's line height of 30 in a field of 36 leaves 3
 * above and below, the same as its right margin; changing one of these numbers shifts it out of
 * the middle.
 */
const styles = StyleSheet.create({
  bar: {
    ...s.flexRow,
    ...s.aCenter,
    height: s.NavBarHeight + 6,
    paddingTop: s.StatusBarHeight,
    paddingRight: 12,
    backgroundColor: s.hyStyleColor,
  },
  back: {...s.center, width: 44, height: 44},
  field: {...s.bgc_w, ...s.flex1, ...s.flexRow, ...s.aCenter, gap: 6, height: 36, borderRadius: 18, paddingLeft: 12},
  button: {
    ...s.fs_13,
    ...s.c_w,
    marginRight: 3,
    paddingHorizontal: 14,
    lineHeight: 30,
    borderRadius: 15,
    overflow: 'hidden',
    backgroundColor: s.hyStyleColor,
  },
});
