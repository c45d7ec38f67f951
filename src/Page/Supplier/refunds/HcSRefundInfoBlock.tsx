/*
 * Draws what is known of an after-sale case, from the platform's ruling down to the buyer's claim.
 * `HcSRefundInfoBlock` picks the cards: the ruling once it is in effect, the supplier's answer
 * once `refund_state` is above 0, the claim only if there is one, and the application at any time.
 * `Handling` relies on that choice and has `changeText` put into words how far the answer falls
 * short of the request.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Section} from '../../../Component/Fact';
import {useTheme} from '../../../Component/theme';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {RefundRequest, RequestRow} from './RefundRequest';
import type {HcSRefundDetail} from './records';

/**
 * `red` is compared with undefined, so a 0 is still shown while a line without a red part leaves
 * it out.
 */
const Line = ({label, red, text}: {label?: string; red?: string | number; text?: string}) => (
  <Text style={[s.fs_14, s.c_6, styles.line]}>
    {label}
    {red !== undefined && <Text style={s.c_t}>{red}</Text>}
    {text}
  </Text>
);

/** What the platform has ruled. */
const Arbitration = ({data}: {data: HcSRefundDetail}) => {
  // The sums arrive as numbers or texts, so they are converted before being compared. The refund
  // is shown even when it is 0; compensation and lost points appear only above 0, the points with
  // a minus: 5 reads -5分.
  const {arbitration_refund_amount, arbitration_indemnity_amount, arbitration_reduce_credit_score: points} = data;
  return (
    <View style={s.card}>
      <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3, styles.title]}>
        Zinquo仲裁<Text style={[s.fs_12, s.fw_n, s.c_9]}>（已生效）</Text>
      </Text>
      <View style={[s.br_t, s.pv_8, s.gap_4]}>
        <Line text={data.arbitration_final_result} />
        <Line label="批发商退款金额：" red={arbitration_refund_amount || '0.00'} text="元" />
        {Number(arbitration_indemnity_amount) > 0 && (
          <Line label="批发商赔付金额：" red={arbitration_indemnity_amount} text="元" />
        )}
        {Number(points) > 0 && <Line label="批发商信誉分：" red={`-${points}分`} />}
        <Line label="仲裁时间：" text={data.arbitration_time} />
      </View>
      <Text style={[s.fs_12, s.c_9, s.ta_c, styles.thanks]}>感谢您对Zinquo的支持，谢谢！</Text>
    </View>
  );
};

/**
 * The `refund_state` of a refused refund; the claim has its own numbering in the table below.
 */
const REFUSED = 2;
const claimWords: Record<number, string> = {0: '未处理', 1: '同意赔付', 2: '拒绝赔付'};
/** What was changed of what the buyer asks for; '' when the amount stayed as it was. */
function changeText(data: HcSRefundDetail): string {
  // Asked 100 and 10%, granted 80 and 5%, the result is 但将退款金额由¥100改为了¥80，将赔付比例由10%改为了5%. The
  // claim is mentioned only together with a lowered refund.
  const {member_refund_amount: asked, supplier_refund_amount: granted, member, indemnity_ratio} = data;
  // Compared as numbers, because as texts "80" would not be less than "100". The negated `<` also
  // catches an amount that is missing: NaN is less than nothing, so no change is reported.
  if (Number(member?.refund_state) === REFUSED || !(Number(granted) < Number(asked))) return '';
  const text = `但将退款金额由¥${asked || '0.00'}改为了¥${granted || '0.00'}`;
  // Without a claim, or with one that was not granted, the sentence ends after the amount.
  if (!isOn(data.is_indemnity) || !isOn(data.supplier_is_pass_indemnity)) return text;
  // A percentage that was not lowered reads as agreed to in full.
  const isLess = Number(data.supplier_indemnity_ratio) < Number(indemnity_ratio);
  const claim = isLess
    ? `将赔付比例由${indemnity_ratio || '0'}%改为了${data.supplier_indemnity_ratio || '0'}%`
    : `同意理赔${indemnity_ratio || '0'}%`;
  return `${text}，${claim}`;
}

/** What the supplier has answered. */
const Handling = ({data}: {data: HcSRefundDetail}) => {
  const {c_t} = useTheme();
  // Above 0 here, since an undecided case doesn't get this card. Any state but 2 is worded as
  // 同意退款.
  const state = Number(data.member?.refund_state);
  // A missing answer becomes 0 and reads 未处理; a number that `claimWords` lacks leaves the place
  // empty.
  const claim = Number(data.supplier_is_pass_indemnity ?? 0);
  const change = changeText(data);
  // One colour serves both answers on the right: the fixed `s.c_t` for a granted claim in state 3,
  // the current theme's otherwise.
  const colour = claim === 1 && state === 3 ? s.c_t : c_t;
  return (
    <View style={[s.card, s.flexRow, s.gap_12]}>
      <View style={[s.flex1, s.gap_4]}>
        <Text style={[s.fs_15, s.fw_b, s.c_3, styles.line]}>批发商受理</Text>
        {!!change && <Text style={[s.fs_13, s.c_t, styles.line]}>{change}</Text>}
        {(state === REFUSED || claim === 2) && (
          <Text style={[s.fs_13, s.c_6, styles.line]}>拒绝原因：{data.refuse_reason}</Text>
        )}
      </View>
      <View style={[s.aEnd, s.gap_4]}>
        <Text style={[s.fs_15, s.fw_b, colour, styles.line]}>{state === REFUSED ? '拒绝退款' : '同意退款'}</Text>
        {isOn(data.is_indemnity) && (
          <Text style={[s.fs_15, s.fw_b, colour, styles.line]}>{claimWords[claim] ?? ''}</Text>
        )}
      </View>
    </View>
  );
};

/** Whatever is known of an after-sale case: ruling, answer, application and claim. */
export const HcSRefundInfoBlock = ({data}: {data: HcSRefundDetail}) => (
  <>
    {isOn(data.arbitration_is_effect) && <Arbitration data={data} />}
    {Number(data.member?.refund_state) > 0 && <Handling data={data} />}
    <View style={s.card}>
      <RefundRequest data={data} />
    </View>
    {isOn(data.is_indemnity) && (
      <Section title="理赔信息">
        <RequestRow title="赔付比例" value={`订单金额的${data.indemnity_ratio || 0}%`} />
      </Section>
    )}
  </>
);

const styles = StyleSheet.create({
  title: {marginBottom: 8},
  line: {lineHeight: 20},
  thanks: {backgroundColor: s.colorBg, borderRadius: 14, lineHeight: 28, overflow: 'hidden'},
});
