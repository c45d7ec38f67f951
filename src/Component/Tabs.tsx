import {useEffect, useRef} from 'react';
import {Animated, Easing, ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import * as s from '../style';
import {BadgeView} from './BadgeView';
import {useCentring} from './centring';
import {Touch} from './Touch';
import {useTheme} from './theme';

interface Props {
  tabs: readonly string[];
  /** The chosen tab, from 0. */
  index: number;
  /** Another tab was tapped. */
  onChange: (index: number) => void;
  /** A tap on the chosen one is told too. */
  repeats?: boolean;
  /** Red counts at the tabs, in their order. */
  counts?: readonly (number | string | undefined)[];
  /** Of the chosen text, when it differs from the line's. */
  textColor?: string;
  /** All of them are as wide as each other and fit the screen, if their texts do; else each is as wide as its text. */
  isEven?: boolean;
  style?: StyleProp<ViewStyle>;
}

const LINE = 20;

/** Text tabs with a line under the chosen one. They share the width, and scroll when there are too many. */
export const Tabs = ({tabs, index, onChange, repeats, counts, textColor, isEven, style}: Props) => {
  const {color} = useTheme();
  const {scroll, middle, measureRow, measure} = useCentring(index);
  const line = useRef(new Animated.Value(0)).current;
  const stands = useRef(false);

  useEffect(() => {
    if (middle === undefined) return;
    const duration = stands.current ? 220 : 0;
    stands.current = true;
    Animated.timing(line, {
      toValue: middle - LINE / 2,
      duration,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    }).start();
  }, [middle, line]);

  return (
    <View style={[{minHeight: 44}, style]} onLayout={measureRow}>
      <ScrollView
        ref={scroll}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
        accessibilityRole="tablist"
      >
        {tabs.map((title, at) => (
          <View key={at} style={isEven && {minWidth: s.SCREEN_WIDTH / tabs.length}} onLayout={measure(at)}>
            <Touch
              role="tab"
              selected={at === index}
              quick
              onPress={() => (repeats || at !== index) && onChange(at)}
              style={[styles.tab, isEven && {paddingHorizontal: 4}]}
            >
              <View>
                <Text
                  numberOfLines={1}
                  maxFontSizeMultiplier={s.BAR_GROWTH}
                  style={[s.fs_14, at === index ? [s.fw_m, {color: textColor ?? color}] : s.c_6]}
                >
                  {title}
                </Text>
                {BadgeView(counts?.[at], styles.badge)}
              </View>
            </Touch>
          </View>
        ))}
        {middle !== undefined && (
          <Animated.View style={[styles.line, {backgroundColor: color, transform: [{translateX: line}]}]} />
        )}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {...s.flexRow, flexGrow: 1, justifyContent: 'space-around'},
  tab: {...s.center, minHeight: 44, paddingHorizontal: 12},
  badge: {position: 'absolute', top: -8, left: '100%', marginLeft: -4},
  line: {position: 'absolute', left: 0, bottom: 4, width: LINE, height: 3, borderRadius: 1.5},
});
