/*
 * Shows the title of a case, the amounts decided and a countdown or hint for the present step. It
 * draws again only when `sameCase` finds a difference, so the time left is worked out afresh with
 * new data.
 */
import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {LabeledText} from '../../../Component/LabeledText';
import * as s from '../../../style';
import {cents, keyValueNotNull} from '../../../util';
import {type RefundCaseData, sameCase} from './records';

/** How a case stands: what was decided about the money, and how long the present step takes. */
export const RefundVerdictBox = memo(({data: {info, complain}}: {data: RefundCaseData}) => {
  if (!keyValueNotNull(info)) return null;
  const {title, cur_status, time, tips, refund_buy_amount, kou_amount, refund_seller_amount} = info;
  // `time` is in seconds since 1970. A past or unreadable one fails `left > 0`, and the hint then
  // stands alone.
  const left = Math.floor(Number(time) - Date.now() / 1000);
  // With a complaint the money is awarded by ruling, without one it is given back; a missing id
  // counts as none.
  const word = Number(complain?.complain_id) > 0 ? '判定' : '退回';
  const amount = (name: string, value: unknown) => (
    <>
      {name}
      <Text style={[s.c_t, s.fw_m]}>¥{String(value ?? '')}</Text>
    </>
  );
  // Amounts appear in states 2 and 10 only, and the last two only when above zero.
  return (
    <View style={[s.card, s.gap_8]}>
      <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_3]}>
        {title}
      </Text>
      {['2', '10'].includes(String(cur_status)) && (
        <Text style={[s.fs_14, s.c_6, styles.text]}>
          {amount(`${word}给鲜花经销商金额：`, refund_buy_amount)}
          {cents(kou_amount) > 0 && amount('，扣除接单方保证金：', kou_amount)}
          {cents(refund_seller_amount) > 0 && amount(`，${word}给接单方金额：`, refund_seller_amount)}
        </Text>
      )}
      {left > 0 ? (
        <LabeledText
          key={time}
          data={left}
          frontText="还剩"
          frontTextStyle={[s.fs_14, s.c_6, styles.text]}
          textStyle={[s.c_t, s.fw_m]}
        >
          {tips ? `，${tips}` : null}
        </LabeledText>
      ) : (
        !!tips && <Text style={[s.fs_14, s.c_6, styles.text]}>{tips}</Text>
      )}
    </View>
  );
}, sameCase);

const styles = StyleSheet.create({text: {lineHeight: 22}});
