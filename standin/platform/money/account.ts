import {balanceLimit} from '../../../src/model/limits';
import {doneBut, need, Refusal, refuse} from '../answers';
import type {Cents, Member} from '../members/records';
import {notify} from '../notices/notify';
import {findMember, newId, now, world} from '../world';
import type {Purse} from './purseRecords';
import {MoneyKind, type PayOrder} from './records';

/** Whole cents of an amount as text or number; 0 for none. */
export const cents = (amount: unknown): Cents => Math.round((Number(amount) || 0) * 100);
/** Text with two decimals. */
export const yuan = (amount: Cents): string => (amount / 100).toFixed(2);

/** The only way a balance changes: with its movement, in one step. */
export function moveMoney(
  member: Member,
  kind: MoneyKind,
  amount: Cents,
  title: string,
  desc = title,
  order_id = '',
  time = now(),
): void {
  if (!amount) return;
  member.balance += amount;
  world.movements.push({
    lg_id: newId(),
    member_id: member.member_id,
    kind,
    title,
    desc,
    amount,
    balance: member.balance,
    time,
    order_id,
  });
}

/** Describes money that only passes through the balance, from a payment app to the deposit. */
export const FOR_DEPOSIT = '用于缴纳保证金';

/** What a member has to pay comes out of the balance, and where that is not enough out of the deposit. */
export function meansFor({balance, deposit}: Member, due: Cents): {paid: Cents; from_deposit: Cents} {
  const from_balance = Math.min(due, Math.max(0, balance));
  const from_deposit = Math.min(due - from_balance, deposit);
  return {paid: from_balance + from_deposit, from_deposit};
}
/** Takes what a member owes from balance and deposit, as far as they suffice, and gives the amount taken. */
export function collect(
  member: Member,
  kind: MoneyKind,
  due: Cents,
  title: string,
  desc = title,
  order_id = '',
): Cents {
  const {paid, from_deposit} = meansFor(member, due);
  member.deposit -= from_deposit;
  moveMoney(member, MoneyKind.deposit, from_deposit, '保证金抵扣', `用于${title}`, order_id);
  moveMoney(member, kind, -paid, title, desc, order_id);
  if (from_deposit)
    notify(member.member_id, '保证金已扣除', `${title}已从您的保证金中扣除${yuan(from_deposit)}元。`, {
      url: 'zinquo://DealDetailPage?type=10',
      concerns: balanceLimit,
    });
  return paid;
}

/** Small fees by their code, with what the movement list calls them. */
export const smallFees: Record<string, string> = {
  waybill_identify: '图片识别',
  dyds_ptl: 'Petrelle',
  ps_delivery: '配送费',
};
/** What stands beside a member's movements; begun at the first need. */
export function purseOf(member_id: string): Purse {
  let purse = world.purses.find(entry => entry.member_id === member_id);
  if (!purse) {
    purse = {member_id, bonus: 0, vip_withdrawals: 0, alert: false, alert_amount: ''};
    world.purses.push(purse);
  }
  return purse;
}

/** Requests name a way to pay by its code or by its number. */
const codes: Record<string, string> = {2: 'alipay', 3: 'wxpay', 6: 'all_alipay', 7: 'all_wxpay', 8: 'ws_alipay'};
/** Opens a payment in an outside app; the effect of its kind runs once it is paid. */
export function openPayment(
  member: Member,
  kind: string,
  amount: Cents,
  way: string,
  about: Record<string, string> = {},
): PayOrder {
  const pdr_id = newId();
  const pay: PayOrder = {
    pdr_id,
    payinfo: `https://pay.zinquo.example/order/${pdr_id}`,
    member_id: member.member_id,
    amount,
    kind,
    about,
    state: 'open',
    payment_code: codes[way] ?? way,
    time: now(),
  };
  world.pay_orders.push(pay);
  return pay;
}
/** What was paid for is gone by now: the money goes to the balance, and the member hears why. */
export function returnPayment(pay: PayOrder, why: string): void {
  const {member_id, amount} = pay;
  pay.state = 'returned';
  moveMoney(findMember(member_id)!, MoneyKind.receipt, amount, '支付款退回', `${why}，款项退回余额`);
  notify(member_id, '支付款已退回余额', `${why}，您支付的${yuan(amount)}元已退回余额。`);
}
/** What the app needs to start the outside payment and to ask for its outcome. */
export const paymentData = ({pdr_id, payinfo, amount, payment_code}: PayOrder) => ({
  pdr_id,
  payinfo,
  payment_code,
  pdr_amount: yuan(amount),
});

/** Checks a pay password and counts wrong ones: five in a row lock it for ten minutes. */
export function tryPassword(member: Member, sent: string): 'right' | 'none' | 'wrong' | 'locked' {
  if (!member.pay_password) return 'none';
  if (member.pay_locked_until > now()) return 'locked';
  if (sent === member.pay_password) {
    member.pay_tries = 0;
    return 'right';
  }
  member.pay_tries += 1;
  if (member.pay_tries < 5) return 'wrong';
  member.pay_tries = 0;
  member.pay_locked_until = now() + 600;
  return 'locked';
}
export const wrongPassword = (member: Member) => `支付密码错误，还可输入${5 - member.pay_tries}次`;
export const lockedPassword = '支付密码被冻结，请10分钟后再试';

/** Ends the request unless the pay password is right. */
export function needPayPassword(member: Member, sent: string): void {
  // A missing password does not count as a wrong try.
  need(sent || !member.pay_password, '请输入支付密码');
  const outcome = tryPassword(member, sent);
  if (outcome === 'none') throw new Refusal(doneBut(504, '请先设置支付密码'));
  need(outcome !== 'locked', lockedPassword);
  if (outcome === 'wrong') throw new Refusal(refuse(wrongPassword(member), 1112));
}
/** The same, and the balance covers the amount. */
export function payFromBalance(member: Member, sent: string, amount: Cents): void {
  needPayPassword(member, sent);
  need(member.balance >= amount, '余额不足，请先充值');
}
