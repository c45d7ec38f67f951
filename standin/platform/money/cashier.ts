/*
 * Looks up a payment code by its text, opens a payment for it by its sn, and settles it once the
 * money has come in. The sn travels along in the payment, and codePaid finds the code again by it.
 * Until then the code stays unpaid.
 */
import {done, type HandlersOf, need} from '../answers';
import {dateText, now, world} from '../world';
import {openPayment, paymentData, returnPayment, yuan} from './account';
import type {PayCode} from './purseRecords';
import {addMoney, payName} from './recharge';
import type {PayOrder} from './records';

const RECHARGE = '余额充值';
const view = ({sn, title, amount, paid_at, payment_name}: PayCode) => ({
  payment_state: paid_at ? '1' : '0',
  total_money: yuan(amount),
  pdr_sn: sn,
  title,
  pay_succ_title: paid_at ? '该订单已支付' : '',
  payment_time: paid_at ? dateText(paid_at) : '',
  pdr_payment_name: payment_name,
});

/** Payments that begin at the computer and are made with the phone. */
export const cashierHandlers: HandlersOf = {
  pay_get_app_pay_info(call) {
    const code = world.pay_codes.find(entry => entry.code === call.text('app_pay_str'));
    need(code, '付款码已失效，请刷新后重新扫描');
    return done(view(code));
  },
  pay_get_pay_info(call) {
    const code = world.pay_codes.find(({sn}) => sn === call.text('pdr_sn'));
    need(code, '订单不存在');
    need(!code.paid_at, '该订单已支付');
    return done(paymentData(openPayment(call.me, 'code', code.amount, call.text('pay_type'), {sn: code.sn})));
  },
};

export const codePaid: Record<string, (pay: PayOrder) => void> = {
  code(pay) {
    const {member_id, amount, about, payment_code} = pay;
    const code = world.pay_codes.find(({sn}) => sn === about.sn)!;
    // Opening a payment leaves paid_at unset, so two can be open for one code; the second to
    // arrive goes back and adds no money.
    if (code.paid_at) return returnPayment(pay, '该订单已支付');
    // Other titles are just marked as paid.
    if (code.title === RECHARGE) addMoney(member_id, amount, payment_code);
    Object.assign(code, {paid_at: now(), payment_name: payName(payment_code)});
  },
};
