/*
 * Brings money in, either onto the balance or as a deposit. Outside payments take two steps: a
 * handler opens the payment, and the matching entry in `rechargePaid` books the amount once it is
 * paid. A deposit taken from the balance is booked at once.
 */
import {done, type Handlers, need} from '../answers';
import {cents, moveMoney, openPayment, payFromBalance, paymentData, yuan} from '../money';
import {MoneyKind, type PayOrder} from '../records/money';
import {findMember, now} from '../world';

/**
 * Expects an existing member. `||=` keeps the date of the first deposit, so topping up later
 * doesn't restart it.
 */
const payDeposit = (member_id: string, amount: number) => {
  const member = findMember(member_id)!;
  member.deposit += amount;
  member.deposit_since ||= now();
};

/** Money that a member brings in: onto the balance, and as the deposit that orders need. */
export const rechargeHandlers: Handlers = {
  pay_recharge_add(call) {
    const amount = cents(call.text('pdr_amount'));
    need(amount > 0, '请输入正确的金额');
    const pay = openPayment(call.me, 'recharge', amount, call.text('payment_code'));
    return done({...paymentData(pay), id: pay.pdr_id});
  },
  /** `pay_type` '1' with the pay password takes it from the balance at once. */
  finance_new_new_deposit(call) {
    const {me} = call;
    const amount = cents(call.text('deposit_amount'));
    need(amount > 0, '请输入正确的金额');
    if (call.text('pay_type') !== '1')
      return done(paymentData(openPayment(me, 'deposit', amount, call.text('pay_type'))));
    // Must stay ahead of the two bookings, so that a refusal here leaves both untouched. For
    // 10000, the balance then falls and the deposit rises by 10000.
    payFromBalance(me, call.text('pay_password'), amount);
    moveMoney(me, MoneyKind.deposit, -amount, '缴纳保证金', `缴纳保证金${yuan(amount)}元`);
    payDeposit(me.member_id, amount);
    return done(undefined, '缴纳成功');
  },
};

/**
 * The keys repeat the kinds given to `openPayment` above; renaming one side alone would leave a
 * paid amount unbooked.
 */
export const rechargePaid: Record<string, (pay: PayOrder) => void> = {
  recharge: ({member_id, amount}) => moveMoney(findMember(member_id)!, MoneyKind.recharge, amount, '余额充值'),
  deposit: ({member_id, amount}) => payDeposit(member_id, amount),
};
