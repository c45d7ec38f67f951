import {Clock3} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../../../style';
import type {HcSOrderRow} from '../records';
import {TimeLeft} from '../timeLeft';

/** The supplier has to answer. */
const TO_ANSWER = 3;

/** Notes the end when an order arrives, for its row may leave the list and come back much later. */
export function keepRefundEnd(order: HcSOrderRow): void {
  const seconds = Number(order.order_state) === TO_ANSWER ? Number(order.order_refund_auto_time) || 0 : 0;
  order.refund_end = Date.now() + seconds * 1000;
}

/** How an order's refund stands, and when it is granted by itself. */
export const HcSOrderRefundCountdown = ({data}: {data: HcSOrderRow}) => {
  const {order_refund_txt, refund_end = 0} = data;
  return (
    <View style={[s.flexRow, s.gap_4, styles.strip]}>
      <Clock3 size={13} color={s.colorWarn} style={styles.mark} />
      <Text style={[s.flex1, s.fs_12, styles.text]}>
        {order_refund_txt}
        <TimeLeft until={refund_end} before="，" after="后自动同意" />
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  strip: {backgroundColor: `${s.colorWarn}10`, borderRadius: 6, padding: 8},
  mark: {marginTop: 2},
  text: {color: s.colorWarn, lineHeight: 18},
});
