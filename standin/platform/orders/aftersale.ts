/*
 * Carries an after-sale case from the application to its end and divides the order's money. A
 * shop's consent, an unanswered deadline and a platform ruling all end in the same split, after
 * which the order state changes and a step is added to the case. The split does not check the
 * state itself, so callers must make sure that a case is still open.
 */
import {OrderState} from '../../../src/model/order';
import {moveMoney} from '../money';
import type {AfterSale, CaseStep} from '../records/cases';
import {MoneyKind} from '../records/money';
import type {Order} from '../records/orders';
import {charge} from '../violations';
import {DAY, findMember, HOUR, now, world} from '../world';
import {feeOf, findOrder, tellReleaser, tellTaker} from './flow';

/**
 * Returns the first case of the order, or undefined if it has none.
 */
export const caseOf = (orderId: string) => world.cases.find(({order_id}) => order_id === orderId);

/**
 * Fills the fields that a step does not use with blanks and stamps it with the current time. Own
 * values come last and win.
 */
export const step = (order_state: string, title: string, own: Partial<CaseStep> = {}): CaseStep => ({
  order_state,
  title,
  time: now(),
  need: '',
  text: '',
  is_goods: '',
  is_send_goods: '',
  handle_message: '',
  flowers: [],
  images: [],
  files: [],
  voucher: false,
  ...own,
});

export const reasons = [
  {skey: '1', sname: '花材不新鲜', subject_desc: '枯萎、掉瓣等'},
  {skey: '2', sname: '与订单不符', subject_desc: '花材、数量或包装不一致'},
  {skey: '3', sname: '配送超时', subject_desc: '晚于约定时间送达'},
  {skey: '4', sname: '未送达', subject_desc: '收货人没有收到鲜花'},
].map(reason => ({
  ...reason,
  svalue: [
    {ikey: '5000', ivalue: '全额退款', subject_desc: ''},
    {ikey: '5050', ivalue: '退款50%', subject_desc: ''},
    {ikey: '5100', ivalue: '自定义金额', subject_desc: '请输入希望退回的金额'},
  ],
}));
/**
 * Reading the first reason is enough, because the mapping above gives all reasons the same
 * demands. An unknown key gives undefined.
 */
export const demand = (ikey: string) => reasons[0].svalue.find(entry => entry.ikey === ikey);

/** Splits the order's money: so much to the releaser, the rest to the shop. What is paid out comes from its deposit. */
export function refund(order: Order, amount: number, entry: AfterSale): void {
  const [releaser, shop] = [findMember(order.member_id)!, findMember(order.to_id)!];
  // Money still held limits the refund. Once it is paid out, the limits are what has not been
  // refunded yet and the shop's deposit. With 20800 held and 3000 asked, 3000 go back, 17800
  // remain, and the shop gets 17444 after a fee of 356.
  const back = Math.min(amount, order.held || Math.min(order.order_amount - order.refunded, shop.deposit));
  const fromDeposit = order.held ? 0 : back;
  const rest = order.held ? order.held - back : 0;
  const income = rest - feeOf(rest);
  shop.deposit -= fromDeposit;
  moveMoney(releaser, MoneyKind.expense, back, '售后退款', '售后退款', order.order_id);
  moveMoney(shop, MoneyKind.income, income, '订单收入', '售后完成结算', order.order_id);
  // Clearing `held` marks the money as paid out, so a further refund would draw on the deposit. An
  // existing finish time is kept.
  Object.assign(order, {held: 0, refunded: order.refunded + back, finished_at: order.finished_at || now()});
  Object.assign(entry, {to_releaser: back, to_shop: income, from_deposit: fromDeposit, deadline: 0});
}

export function agree(order: Order, entry: AfterSale, title = '接单方同意退款'): void {
  refund(order, entry.amount, entry);
  order.order_state = OrderState.refunded;
  entry.steps.push(step('7', title));
  tellReleaser(order, '退款成功，款项已退回余额');
}

/** Seconds until an application counts as granted, and until a ruling holds. */
export function countdownsOf({order_id, order_state}: Order) {
  // An order without a case gets zeros, and a countdown that has passed stays at 0 instead of
  // turning negative.
  const {deadline = 0, ruled_at = 0} = caseOf(order_id) ?? {};
  const left = (until: number) => String(until ? Math.max(0, until - now()) : 0);
  return {
    appeal_needtime_residue: order_state === OrderState.refundAsked ? left(deadline) : '0',
    violation_end_time: order_state === OrderState.appeal ? left(ruled_at && ruled_at + DAY) : '0',
  };
}
/** The releaser may call the platform in once the shop has refused, or had an hour to answer. */
export function complainTip({order_id, order_state}: Order) {
  // The latest application counts, so a new one after a withdrawal starts the hour again.
  const asked = caseOf(order_id)?.steps.findLast(step => step.order_state === OrderState.refundAsked)?.time ?? 0;
  const may =
    order_state === OrderState.refundRefused || (order_state === OrderState.refundAsked && asked + HOUR <= now());
  return {able_complain: may ? 1 : 0, txt: '平台介入后将根据双方凭证进行裁定，是否继续？'};
}

/** The platform's ruling: 'pass' gives the releaser what was asked for. */
export function rule(orderId: string, outcome: 'pass' | 'refuse', text: string): void {
  const [order, entry] = [findOrder(orderId), caseOf(orderId)];
  // A ruling needs an open appeal. This makes a second decision harmless, since the first one has
  // already changed the state.
  if (!order || !entry || order.order_state !== OrderState.appeal) return;
  // A refused claim still runs the split with 0, which pays any held money to the shop.
  refund(order, outcome === 'pass' ? entry.amount : 0, entry);
  const ruling = text || (outcome === 'pass' ? '凭证有效，支持退款。' : '凭证不足，不支持退款。');
  order.order_state = outcome === 'pass' ? '7' : '12';
  Object.assign(entry, {ruling, ruled_at: now()});
  entry.steps.push(step('12', '平台处理意见', {handle_message: ruling}));
  tellReleaser(order, '平台已作出售后裁定');
  tellTaker(order, '平台已作出售后裁定');
  if (outcome === 'pass')
    charge(order.to_id, {title: '售后判责', content: ruling, point: 3, order_id: orderId, images: entry.images});
}

/** Whoever does not answer an application within a day has agreed. */
export const ANSWER_TIME = DAY;
export function caseClock(): void {
  for (const entry of world.cases) {
    const order = findOrder(entry.order_id);
    // A settled case has deadline 0, which would otherwise count as long past.
    if (order?.order_state === OrderState.refundAsked && entry.deadline && entry.deadline <= now())
      agree(order, entry, '接单方超时未处理，自动退款');
  }
}
