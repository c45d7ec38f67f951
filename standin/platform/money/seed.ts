/*
 * Makes up a balance history for the seeded members. For those in `others`, fixed lines are joined
 * with movements derived from the orders they bought or sold, and an opening recharge is computed
 * so that the total hits the wanted balance. The entries are then sorted by time and given ids and
 * running balances, which is why the opening has to be added before the sort. Members in
 * `deposits` get just a payment and the deposit it went into.
 */
import {OrderState} from '../../../src/model/order';
import {subsidyOf} from '../orders/flow';
import type {Order} from '../orders/records';
import {DAY, dateText} from '../world';
import {FOR_DEPOSIT} from './account';
import {MoneyKind, type MoneyRecords, type Movement, type Withdrawal} from './records';

/**
 * The amount is signed and in yuan; a negative one leaves the balance.
 */
type Line = [kind: MoneyKind, yuan: number, title: string, daysAgo: number];

/** What moved beside the orders; the opening recharge makes the sums fit the balances. */
const others: Record<string, Line[]> = {
  10001: [
    [MoneyKind.deposit, -3000, '缴纳保证金', 80],
    [MoneyKind.withdrawal, -600, '提现', 40],
    [MoneyKind.withdrawal, -300, '提现', 20],
    [MoneyKind.withdrawal, 300, '提现失败退回', 19],
    [MoneyKind.withdrawal, -200, '提现', 1],
    [MoneyKind.invoiceFine, -5.64, '发票超时扣款', 30],
    [MoneyKind.invitation, 20, '邀请好友奖励', 50],
    [MoneyKind.subsidy, 12.6, '补贴单补贴', 15],
    [MoneyKind.packet, 9.8, '补贴单红包', 35],
    [MoneyKind.receipt, 66, '收款码收款', 25],
  ],
  10002: [
    [MoneyKind.deposit, -1000, '缴纳保证金', 80],
    [MoneyKind.recharge, 2000, '充值', 60],
    [MoneyKind.recharge, 1000, '充值', 12],
    [MoneyKind.invoiceFine, 5.64, '发票超时赔付', 30],
    [MoneyKind.receipt, 120, '收款码收款', 45],
    [MoneyKind.expense, -36, '图片识别', 70],
    [MoneyKind.expense, -18.6, '图片识别', 38],
  ],
  10007: [],
};
/** Whose deposit came from a payment app, in yuan, with nothing else moving. */
const deposits: Record<string, number> = {10003: 5000, 10004: 5000, 10010: 1000};
/**
 * In cents, unlike the tables above: 500000 is 5000 yuan. A member in `others` needs an entry
 * here, or the opening amount becomes NaN.
 */
const balances: Record<string, number> = {10001: 500000, 10002: 800000, 10007: 50000};

/** Movements over three months whose sums are the balances. */
export function seedMoney(start: number, orders: Order[]): MoneyRecords {
  const movements: Movement[] = [];
  // Shared by both loops, so ids stay unique across members; the first one given out is 20001.
  let id = 20000;
  for (const [member_id, lines] of Object.entries(others)) {
    // Rounding is needed because a decimal number of yuan times 100 need not come out whole in
    // floating point.
    const own: Omit<Movement, 'lg_id' | 'balance'>[] = lines.map(([kind, yuan, title, days]) => ({
      member_id,
      kind,
      title,
      desc: title,
      amount: Math.round(yuan * 100),
      time: start - days * DAY,
      order_id: '',
    }));
    for (const order of orders) {
      const about = {member_id, desc: order.goods[0]?.material ?? '', order_id: order.order_id};
      if (order.member_id === member_id && order.paid_at) {
        own.push({
          ...about,
          kind: MoneyKind.expense,
          title: '订单支出',
          amount: -order.order_amount,
          time: order.paid_at,
        });
        // A cancelled or expired order gives back its whole amount, any other only what was
        // refunded. The refund is dated an hour after the payment, so it sorts behind it.
        const back = [OrderState.cancelled, OrderState.expired].includes(order.order_state)
          ? order.order_amount
          : order.refunded;
        if (back)
          own.push({...about, kind: MoneyKind.expense, title: '订单退款', amount: back, time: order.paid_at + 3600});
      }
      if (order.to_id === member_id && (order.finished_at || order.refunded)) {
        // The seller receives what the buyer paid less the extracted money and the refunds.
        const amount = order.order_amount - order.extract_money - order.refunded;
        // An order that counts only for its refund has no finishing time, so an hour after
        // delivery stands in.
        const time = order.finished_at || order.delivered_at + 3600;
        own.push({...about, kind: MoneyKind.income, title: '订单收入', amount, time});
        if (order.finished_at && order.rebate_money)
          own.push({...about, kind: MoneyKind.subsidy, title: '补贴单补贴', amount: subsidyOf(order), time});
      }
    }
    // For 10002 the fixed lines add up to 2071.04 yuan, so before any orders the opening would be
    // 8000 - 2071.04 = 5928.96 yuan. New lines or orders shift this amount, not the final balance.
    const opening = balances[member_id] - own.reduce((sum, {amount}) => sum + amount, 0);
    own.push({
      member_id,
      kind: MoneyKind.recharge,
      title: '充值',
      desc: '充值',
      amount: opening,
      time: start - 120 * DAY,
      order_id: '',
    });
    let balance = 0;
    // The running balance is right only in order of time. The last entry ends on the member's
    // figure in `balances`.
    for (const entry of own.sort((a, b) => a.time - b.time)) {
      balance += entry.amount;
      movements.push({...entry, lg_id: String(++id), balance});
    }
  }
  for (const [member_id, yuan] of Object.entries(deposits)) {
    const amount = yuan * 100;
    // Both movements have the same time, so their order in the array matters: for 5000 yuan the
    // balance goes to 500000 cents and back to 0. FOR_DEPOSIT keeps the payment out of the seeded
    // recharges.
    const own = {member_id, time: start - 180 * DAY, order_id: ''};
    movements.push(
      {...own, lg_id: String(++id), kind: '3', title: '支付宝付款', desc: FOR_DEPOSIT, amount, balance: amount},
      {...own, lg_id: String(++id), kind: '10', title: '缴纳保证金', desc: '缴纳保证金', amount: -amount, balance: 0},
    );
  }
  const withdrawal = (id: number, yuan: number, days: number, own: Partial<Withdrawal>): Withdrawal => ({
    id: String(id),
    member_id: '10001',
    sn: `TX${dateText(start - days * DAY, 10).replace(/-/g, '')}${id}`,
    bank_name: '支付宝',
    bank_user: '苏芷遥',
    amount: yuan * 100,
    fee: 500,
    state: '3',
    fail_remark: '',
    time: start - days * DAY,
    ...own,
  });
  // These rows mirror the withdrawal lines of 10001 in `others` by amount and day, and the failed
  // 300 yuan match the line that returns them on day 19. Change both together.
  return {
    movements,
    withdrawals: [
      withdrawal(871, 600, 40, {}),
      withdrawal(872, 300, 20, {bank_name: '中国银行', state: '2', fail_remark: '银行卡号与开户名不符'}),
      withdrawal(873, 200, 1, {bank_name: '中国银行', state: '1'}),
    ],
    pay_orders: [],
    debts: [],
    waybill_service: [],
  };
}
