/*
 * Draws one withdrawal as a card with a headline, some notes and a row of three steps. The payment
 * state is first reduced to one of three stages, and the stage picks the words and colours of the
 * headline and of the second step. The third step turns good only when the stage is done. The card
 * keeps no state, so it shows whatever record it is given at each render.
 */
import {CircleCheck, CircleX} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../../style';

/** How far a withdrawal is. */
export const StatusType = {WAIT_DEAL: '0', BACK_DEAL: '1', CASH_FAIL: '2', CASH_COMPLETED: '3'} as const;

export interface WithdrawRecord {
  pdc_payment_state?: string | number;
  /** "支付宝" for the Alipay account, else a bank. */
  pdc_bank_name?: string;
  pdc_amount?: string;
  pdc_fail_remark?: string;
  pdc_sn?: string;
  pdc_add_time?: string;
}

const stages = {
  done: {title: '成功', color: '#34995D', second: '已转账', secondColor: '#333333'},
  running: {title: '中', color: '#FF8C0A', second: '转账中', secondColor: '#999999'},
  failed: {title: '失败', color: '#EF2228', second: '转账失败', secondColor: '#FC4846'},
};
/**
 * `String` lets the number 3 and the text "3" count alike. 0 and 1 are running and 3 is done;
 * whatever is left, such as 2, 7 or an absent state, counts as failed.
 */
const stageOf = (state: unknown): keyof typeof stages => {
  const code = String(state);
  if (code === StatusType.CASH_COMPLETED) return 'done';
  return code === StatusType.WAIT_DEAL || code === StatusType.BACK_DEAL ? 'running' : 'failed';
};

interface StepProps {
  number: number;
  name: string;
  color: string;
  /** Null while the step is not reached. */
  outcome: 'good' | 'bad' | null;
  /** Colour of the way to the next step. */
  line?: string;
}
const Step = ({number, name, color, outcome, line}: StepProps) => (
  <View style={[s.flex1, s.aCenter, s.gap_4]}>
    {!!line && <View style={[styles.way, {backgroundColor: line}]} />}
    {outcome ? (
      outcome === 'good' ? (
        <CircleCheck size={17} color={s.colorW} fill="#FC584F" />
      ) : (
        <CircleX size={17} color={s.colorW} fill="#FC4846" />
      )
    ) : (
      <View style={[s.center, styles.number]}>
        <Text style={[s.fs_10, s.c_w]}>{number}</Text>
      </View>
    )}
    <Text style={[s.fs_11, {color}]}>{name}</Text>
  </View>
);

/** One withdrawal: where to, how much, and how far it is. */
export const WithdrawCard = (record: WithdrawRecord) => {
  const {pdc_bank_name, pdc_amount, pdc_fail_remark, pdc_sn, pdc_add_time} = record;
  const stage = stageOf(record.pdc_payment_state);
  const {title, color, second, secondColor} = stages[stage];
  const toAlipay = pdc_bank_name === '支付宝';
  // A condition that does not hold leaves a falsy entry, which the filter drops. The text of a
  // note is also its React key, so the notes of one card have to differ.
  const notes = [
    stage === 'running' && !toAlipay && '预计从发起之日起三日内到账（节假日自动顺延）',
    pdc_fail_remark && `提现失败原因：${pdc_fail_remark}`,
    pdc_sn && `提现单号：${pdc_sn}`,
    pdc_add_time,
  ].filter(Boolean);
  const done = stage === 'done';
  // An absent or unreadable amount gives NaN, and NaN > 0 is false, so the headline then stands
  // without a figure.
  return (
    <View style={[s.card, s.gap_8, styles.card]}>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <Text style={[s.flex1, s.fs_16, s.fw_b, {color}]}>
          提现至{toAlipay ? '支付宝' : '银行卡'}
          {title}
        </Text>
        {Math.abs(Number(pdc_amount)) > 0 && <Text style={[s.fs_16, s.fw_b, done ? s.c_t : s.c_3]}>-{pdc_amount}</Text>}
      </View>
      {notes.map(note => (
        <Text key={String(note)} style={[s.fs_12, s.c_9]}>
          {note}
        </Text>
      ))}
      <View style={[s.flexRow, s.br_t, {paddingTop: 12}]}>
        <Step number={1} name="提现申请成功" color="#333333" outcome="good" line="#FC584F" />
        <Step
          number={2}
          name={second}
          color={secondColor}
          outcome={done ? 'good' : stage === 'failed' ? 'bad' : null}
          line={done ? '#FC584F' : '#999999'}
        />
        <Step number={3} name="到账成功" color={done ? '#333333' : '#999999'} outcome={done ? 'good' : null} />
      </View>
    </View>
  );
};

/**
 * The grey disc is 17 wide like the icons, so a step keeps its place when its mark changes. The
 * scale of 0.72 leaves 14% of a third free at either end of the way.
 */
const styles = StyleSheet.create({
  card: {marginHorizontal: 12, marginBottom: 22, paddingHorizontal: 14, paddingVertical: 14},
  number: {width: 17, height: 17, borderRadius: 8.5, backgroundColor: '#CCCCCC'},
  // From the middle of one third to the middle of the next, beside the marks.
  way: {position: 'absolute', left: '50%', top: 8, width: '100%', height: 1, transform: [{scaleX: 0.72}]},
});
