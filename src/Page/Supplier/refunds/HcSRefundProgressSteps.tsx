/*
 * Draws the stages of a refund case as a row of round marks joined by lines, with a title below
 * each mark. A mark takes its look from its own `checked`, and the half line to its right takes
 * its colour from the next step, so both halves of a joint match. With `isEqual` in place of the
 * shallow comparison of `memo`, new data of equal content cause no redraw.
 */
import isEqual from 'fast-deep-equal';
import {Check} from 'lucide-react-native';
import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {useTheme} from '../../../Component/theme';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {HcSRefundDetail} from './records';

const STEPS = 4;

/** How far an after-sale case has come. */
export const HcSRefundProgressSteps = memo(({data}: {data: HcSRefundDetail}) => {
  const {color, c_t} = useTheme();
  const steps = recordsIn(data.progress).slice(0, STEPS);
  // An index past the end gives NaN, which is not 1, so the last step can ask about a next one.
  const isReached = (at: number) => Number(steps[at]?.checked) === 1;
  // Outer halves are drawn clear instead of being left out, which keeps the first and fourth marks
  // centred in their quarter.
  const line = (isDrawn: boolean, isGreen: boolean) => (
    <View style={[s.flex1, styles.line, {backgroundColor: isDrawn ? (isGreen ? color : '#DDDDDD') : s.colorClear}]} />
  );
  return (
    <View style={[s.card, s.flexRow]}>
      {steps.map(({title}, at) => {
        const reached = isReached(at);
        return (
          <View key={at} style={{width: '25%'}}>
            <View style={[s.flexRow, s.aCenter, {height: 30}]}>
              {line(at > 0, reached)}
              <View style={[s.center, styles.mark, reached && [styles.reached, {backgroundColor: color}]]}>
                {reached && <Check size={18} color={s.colorW} strokeWidth={3} />}
              </View>
              {line(at < STEPS - 1, isReached(at + 1))}
            </View>
            <Text style={[s.fs_12, s.ta_c, reached ? [c_t, s.mt_4] : [s.c_3, {marginTop: 6}]]}>{title}</Text>
          </View>
        );
      })}
    </View>
  );
}, isEqual);

const styles = StyleSheet.create({
  line: {height: 1.5},
  mark: {width: 20, height: 20, borderRadius: 10, backgroundColor: '#DDDDDD'},
  reached: {width: 30, height: 30, borderRadius: 15},
});
