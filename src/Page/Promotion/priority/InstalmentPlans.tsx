/*
 * Shows the instalment plans of a payment method in a row that scrolls sideways, with a note on
 * the interest beneath. The parent holds the choice as a position in `plans` and gets a new
 * position through `onChoose`.
 */
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import type {PaymentMethod} from '../../../Component/pay';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {isOn} from '../../../util';

interface Props {
  /**
   * The order matters: `chosen` is an index into this list, so a parent that swaps the list has to
   * reset or recompute the index as well.
   */
  plans: NonNullable<PaymentMethod['fq_data']>;
  /** The place of the chosen one, -1 for none. */
  chosen: number;
  onChoose: (at: number) => void;
}

/** What a payment costs month by month. */
export const InstalmentPlans = ({plans, chosen, onChoose}: Props) => (
  <View style={{paddingBottom: 10}}>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={[s.gap_8, s.pv_8]}>
      {plans.map(({total_money, fq_num, interest_money, is_free}, at) => {
        // Indexes start at 0, so a `chosen` of -1 marks no plan.
        const on = at === chosen;
        // Pressing the chosen plan again does nothing, so `onChoose` reports changes only and
        // cannot be used to clear the choice.
        return (
          <Touch
            key={at}
            role="radio"
            quick
            selected={on}
            onPress={() => on || onChoose(at)}
            style={[styles.plan, on && styles.on]}
          >
            <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_14, s.fw_m, s.c_3]}>
              ￥{total_money || 0}×{fq_num}期
            </Text>
            <Text style={[s.fs_11, isOn(is_free) ? s.c_t : s.c_6]}>
              {isOn(is_free) ? '0利息' : `含利息￥${interest_money}/期`}
            </Text>
          </Touch>
        );
      })}
    </ScrollView>
    <Text style={[s.fs_11, s.c_9]}>以花呗实际分期利息为准</Text>
  </View>
);

const ORANGE = '#F5A623';
const styles = StyleSheet.create({
  plan: {
    ...s.center,
    ...s.bgc_w,
    gap: 4,
    width: 132,
    height: 62,
    paddingHorizontal: 6,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: '#E5E5E5',
  },
  on: {borderColor: ORANGE, backgroundColor: '#FFFBEF'},
});
