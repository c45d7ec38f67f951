/*
 * Splits the seconds that Countdown reports into three boxes: 3725 left gives 1 hour, 2 minutes
 * and 5 seconds. Hours are not wrapped into days, so 90000 shows 25 hours.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Countdown} from '../../../Component/Countdown';
import * as s from '../../../style';
import {twoDigits} from '../../../util';

/** The time left to claim the gifts, in hours, minutes and seconds. */
export const GiftCountdown = ({until}: {until: number}) => (
  <Countdown until={until}>
    {left => (
      <View style={[s.flexRow, s.aCenter, s.gap_8]} accessible accessibilityRole="timer">
        {[
          [Math.floor(left / 3600), '时'],
          [Math.floor((left % 3600) / 60), '分'],
          [left % 60, '秒'],
        ].map(([value, unit]) => (
          <View key={unit} style={[s.flexRow, s.aCenter, s.gap_8]}>
            <Text style={styles.box}>{twoDigits(Number(value))}</Text>
            <Text style={[s.fs_13, s.c_w]}>{unit}</Text>
          </View>
        ))}
      </View>
    )}
  </Countdown>
);

/**
 * The box has a minimum width rather than a fixed one, so an hour count of three digits can widen
 * it.
 */
const styles = StyleSheet.create({
  box: {
    ...s.fw_b,
    ...s.c_t,
    ...s.ta_c,
    fontSize: 20,
    lineHeight: 38,
    minWidth: 44,
    paddingHorizontal: 6,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: s.colorW,
  },
});
