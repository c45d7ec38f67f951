/*
 * Shows, takes in and gives back a member's deposit, with amounts sent in yuan and kept in cents.
 * A payment from the balance reaches payDeposit at once; one made outside first becomes a pay
 * order and gets there through depositPaid. Both ways therefore leave the same movement and the
 * same start date.
 */
import {done, type HandlersOf, need} from '../answers';
import {giveWelcomeCards} from '../coupons/welcome';
import type {Cents, Member} from '../members/records';
import {standing} from '../members/standing';
import {findMember, now} from '../world';
import {cents, FOR_DEPOSIT, moveMoney, openPayment, payFromBalance, paymentData, yuan} from './account';
import {dueDeposit, freeDeposit, heldBack, WHOLESALER} from './deposit';
import {payName} from './recharge';
import {MoneyKind, type PayOrder} from './records';

function payDeposit(member: Member, amount: Cents): void {
  moveMoney(member, MoneyKind.deposit, -amount, '缴纳保证金', `缴纳保证金${yuan(amount)}元`);
  // Has to come before deposit_since is set below, since its absence marks the first deposit.
  if (!member.deposit_since && standing(member).hasShop) giveWelcomeCards(member.member_id);
  member.deposit += amount;
  // Keeps the first date through later payments and returns; dueDeposit counts its first 30 days
  // from it.
  member.deposit_since ||= now();
}
const RULES = [
  '保证金补充规则',
  '1、节日期间（情人节、母亲节、七夕节）接单总金额超过担保额度的，需临时补足保证金。',
  '2、节日结束后，临时补足的部分可随时提取。',
];

/** Explains the deposit. As on the real platform the text is written for wide pages, with large sizes. */
const WHY = `<h1 style="font-size:48px">为什么要缴纳保证金？</h1>
<p style="font-size:26px;line-height:48px">保证金是为保障花店之间交易安全设立的担保资金。您接单的总金额以保证金可担保的额度为限，例如信用分60分以上的花店缴纳1000元，可同时担保10000元的订单。</p>
<h1 style="font-size:48px">保证金如何提取？</h1>
<p style="font-size:26px;line-height:48px">1、没有进行中的订单和售后时，可在“诚信保证金”页面申请提取。</p>
<p style="font-size:26px;line-height:48px">2、提取后48小时内退回账户余额，余额可随时提现。</p>
<p style="font-size:26px;line-height:48px">3、提取后将暂停接单，重新缴纳即可恢复。</p>`;

/** The deposit that orders and the mall's shop need. */
export const depositHandlers: HandlersOf = {
  finance_new_member_balance({me}) {
    // The names in heldBack go into the answer as they are, so renaming one there changes what is
    // sent.
    const parts = Object.entries(heldBack(me)).map(([name, amount]) => [name, yuan(amount)]);
    return done({
      security_deposit: yuan(me.deposit),
      init_bond: yuan(dueDeposit(me)),
      hc_security_deposit: yuan(WHOLESALER),
      return_security_deposit: yuan(freeDeposit(me)),
      ...Object.fromEntries(parts),
      festival_max_date_txt: RULES,
    });
  },
  finance_new_deposit_pre: () => done({title: '为什么要缴纳保证金&提取规则', content: WHY}),
  /** `pay_type` '1' with the pay password takes it from the balance at once. */
  finance_new_new_deposit(call) {
    const {me} = call;
    const amount = cents(call.text('deposit_amount'));
    // A negative amount would turn the payment round and lower the deposit.
    need(amount > 0, '请输入正确的金额');
    if (call.text('pay_type') !== '1')
      return done(paymentData(openPayment(me, 'deposit', amount, call.text('pay_type'))));
    payFromBalance(me, call.text('pay_password'), amount);
    payDeposit(me, amount);
    return done(undefined, '缴纳成功');
  },
  finance_new_deposit_return(call) {
    const {me} = call;
    const amount = cents(call.text('deposit_amount'));
    need(amount > 0, '请输入正确的金额');
    // Asks for the password with an amount of 0, as money comes in here and none is spent.
    payFromBalance(me, call.text('pay_password'), 0);
    need(amount <= freeDeposit(me), `当前最多可提取${yuan(freeDeposit(me))}元`);
    me.deposit -= amount;
    moveMoney(me, MoneyKind.deposit, amount, '提取保证金', `提取保证金${yuan(amount)}元`);
    return done(undefined, '保证金提取成功');
  },
};

export const depositPaid: Record<string, (pay: PayOrder) => void> = {
  deposit({member_id, amount, payment_code}) {
    const member = findMember(member_id)!;
    // The money is booked in first because payDeposit books it out again: the balance ends where
    // it was, with two movements to show for it.
    moveMoney(member, MoneyKind.recharge, amount, `${payName(payment_code)}付款`, FOR_DEPOSIT);
    payDeposit(member, amount);
  },
};
