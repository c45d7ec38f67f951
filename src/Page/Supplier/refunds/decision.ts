import type {Checks} from '../../../Component/forms';
import {isOn, NUM_RULE} from '../../../util';
import type {HcSRefundDecision, HcSRefundDetail} from './records';

/** What the supplier has entered; what is not on show keeps its value. */
export interface Answer {
  isAgree: boolean;
  amount: string;
  reason: string;
  isAgreeIndemnity: boolean;
  /** In percent. */
  indemnityAmount: string;
  indemnityReason: string;
}

/** A number as it is typed, no higher than what the buyer asks for. */
export function capped(text: string, cap: string | number = 0): string {
  const typed = NUM_RULE(text);
  const number = typed.length > 1 && !typed.includes('.') && Number(typed) === 0 ? '0' : typed;
  return Number(number) > Number(cap) ? String(cap) : number;
}

/** What must hold before the answer is sent, and what is sent. */
export function decide(refund_id: string | number, data: HcSRefundDetail, answer: Answer) {
  const {isAgree, amount, reason, isAgreeIndemnity, indemnityAmount, indemnityReason} = answer;
  if (!isAgree) {
    const refusal: HcSRefundDecision = {refund_id, refund_state: 2, refuse_reason: reason};
    return {rules: [[reason, '请输入拒绝退款原因', 'reason']] as Checks, decision: refusal};
  }
  const rules: Checks[number][] = [[Number(amount) > 0, '请输入退款金额', 'amount']];
  const decision: HcSRefundDecision = {refund_id, refund_state: 1, refund_amount: amount};
  if (!isOn(data.is_indemnity)) return {rules, decision};
  if (isAgreeIndemnity) {
    rules.push([Number(indemnityAmount) > 0, '请输入赔付比例', 'claim']);
    Object.assign(decision, {supplier_is_pass_indemnity: 1, supplier_indemnity_ratio: indemnityAmount});
  } else {
    rules.push([indemnityReason, '请输入拒绝赔付原因', 'claim']);
    Object.assign(decision, {supplier_is_pass_indemnity: 2, refuse_reason: indemnityReason});
  }
  return {rules, decision};
}
