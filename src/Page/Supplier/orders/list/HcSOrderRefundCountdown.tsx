import {Clock3} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../../../style';
import type {HcSOrderRow} from '../records';
import {TimeLeft} from '../timeLeft';

/** The supplier has to answer. */
const TO_ANSWER = 3;

/** How an order's refund stands, and when it is granted by itself. */
export const HcSOrderRefundCountdown = ({data}: {data: HcSOrderRow}) => {
  const {order_refund_txt, order_state, order_refund_auto_time} = data;
  const seconds = Number(order_state) === TO_ANSWER ? Number(order_refund_auto_time) || 0 : 0;
  return (
    <View style={[s.flexRow, s.gap_4, styles.strip]}>
      <Clock3 size={13} color={s.colorWarn} style={styles.mark} />
      <Text style={[s.flex1, s.fs_12, styles.text]}>
        {order_refund_txt}
        <TimeLeft seconds={seconds} of={data} before="，" after="后自动同意" />
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  strip: {backgroundColor: `${s.colorWarn}10`, borderRadius: 6, padding: 8},
  mark: {marginTop: 2},
  text: {color: s.colorWarn, lineHeight: 18},
});
