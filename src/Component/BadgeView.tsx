/*
 * Turns a count into a small pill, or into null. It uses no hooks, so `Chips` can call it as a
 * plain function with positional arguments.
 */
import {type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle} from 'react-native';
import * as s from '../style';

/** A red count; nothing for 0 or none. */
export const BadgeView = (count: number | string | null | undefined, style?: StyleProp<ViewStyle>) => {
  // Text that is no number gives NaN, which `|| 0` makes 0, so nothing is drawn.
  const number = Number(count) || 0;
  if (number <= 0) return null;
  // 99 stands as it is, 100 becomes '99+'.
  return (
    <View style={[styles.badge, style]}>
      <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={styles.text}>
        {number > 99 ? '99+' : number}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  badge: {...s.center, minWidth: 16, minHeight: 16, borderRadius: 8, paddingHorizontal: 4, backgroundColor: '#EF2228'},
  text: {...s.c_w, ...s.fw_m, fontSize: 10, lineHeight: 14} satisfies TextStyle,
});
