/*
 * Shows the benefits as a strip that slides left at a steady pace. The list is drawn twice in a
 * row, and the strip moves by exactly one list before it starts over, so the jump back cannot be
 * seen.
 */
import {BellRing, ChartColumn, MapPin, Rocket, Zap} from 'lucide-react-native';
import {useEffect, useRef} from 'react';
import {Animated, Easing, StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import * as s from '../../../style';

const benefits = [
  [Rocket, '独立通道', '订单推送0延迟'],
  [MapPin, '特权区域', '订单推送翻倍'],
  [Zap, '抢单效率', '提升10倍以上'],
  [BellRing, '精准推送', '提升3倍以上'],
  [ChartColumn, '会员管家', '专属经营分析'],
] as const;
const WIDTH = 85;
/**
 * Five benefits of 85 make 425, which gives a turn of 17 seconds. The cells take their width from
 * the same constant; if the two differed, the strip would jerk at each restart.
 */
const LENGTH = benefits.length * WIDTH;
/** One unit in 40 ms. */
const TURN = LENGTH * 40;

/** What the service is good for, in a row that moves on without end. */
export const FastPushBenefits = () => {
  // Kept in a ref, so that a render does not put the strip back to its start.
  const shift = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    // Each round begins at 0 again, where the first copy stands just where the second one had
    // arrived. Linear easing keeps the speed even across that seam.
    const turn = Animated.loop(
      Animated.timing(shift, {toValue: -LENGTH, duration: TURN, easing: Easing.linear, useNativeDriver: !s.isWeb()}),
    );
    turn.start();
    // Without this the loop would run on after the strip is gone.
    return () => turn.stop();
  }, [shift]);
  // The second copy is there for the eye only and is hidden from screen readers, which would
  // otherwise read each benefit twice.
  return (
    <View style={styles.window}>
      <Animated.View style={[s.flexRow, {width: 2 * LENGTH, transform: [{translateX: shift}]}]}>
        {[...benefits, ...benefits].map(([Icon, first, second], at) => (
          <View key={at} aria-hidden={at >= benefits.length} style={[s.aCenter, {width: WIDTH}]}>
            <Gradient colors={['#FBE7BE', '#E9B766']} angle={135} style={styles.picture}>
              <Icon size={26} color="#5A3A10" strokeWidth={1.8} />
            </Gradient>
            <Text numberOfLines={1} maxFontSizeMultiplier={s.BAR_GROWTH} style={styles.text}>
              {first}
            </Text>
            <Text numberOfLines={1} maxFontSizeMultiplier={s.BAR_GROWTH} style={styles.text}>
              {second}
            </Text>
          </View>
        ))}
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  window: {minHeight: 96, overflow: 'hidden'},
  picture: {...s.center, width: 50, height: 50, borderRadius: 25, marginBottom: 6},
  text: {...s.c_w, fontSize: 11, lineHeight: 16},
});
