import {OrderState} from '../../../src/model/order';
import {activeCourier, cancelCost, cancelCourier} from '../delivery/couriers';
import type {Cents} from '../members/records';
import {collect, meansFor, moveMoney, yuan} from '../money/account';
import {MoneyKind} from '../money/records';
import {feeOf, findOrder, letGo, passedOn, paySubsidy, tellReleaser, tellTaker} from '../orders/flow';
import type {Order} from '../orders/records';
import {charge} from '../violations/rules';
import {DAY, findMember, HOUR, now, world} from '../world';
import type {AfterSale, CaseStep} from './records';

export const caseOf = (orderId: string) => world.cases.find(({order_id}) => order_id === orderId);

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

/** The platform's first word on a case. */
const RULED = '平台处理意见';
/** What a side has said last before the platform ruled; who wrote nothing has shown pictures. */
export function lastWord(entry: AfterSale | undefined, side: '鲜花经销商' | '接单方'): CaseStep | undefined {
  const {steps = [], ruling} = entry ?? {};
  const ruled = ruling ? steps.findLastIndex(({title}) => title === RULED) : steps.length;
  const words = steps.slice(0, ruled).filter(({title, voucher}) => title.startsWith(side) && !voucher);
  return words.findLast(({text}) => text) ?? words.findLast(({images}) => images.length);
}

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
 * What a releaser can ask for. Before the delivery that is only the whole amount: nobody pays half for flowers that may
 * never come.
 */
export const reasonsFor = ({delivered_at}: Order) =>
  delivered_at
    ? reasons
    : reasons.map(reason => ({
        ...reason,
        svalue: [{...reason.svalue[0]!, subject_desc: '鲜花送达前只能申请全额退款，不退款则订单继续'}],
      }));

/**
 * How the money is split when the releaser gets `amount` back. While the platform holds the money, the refund comes out of it,
 * and after the delivery the shop gets the rest. Once the shop was paid, it pays the refund from its balance and deposit.
 */
export function splitOf({held, delivered_at, order_amount, refunded, to_id}: Order, amount: Cents) {
  if (held) {
    const to_releaser = Math.min(amount, held);
    const rest = delivered_at ? held - to_releaser : 0;
    return {to_releaser, from_deposit: 0, unpaid: 0, to_shop: rest - feeOf(rest)};
  }
  const due = Math.min(amount, order_amount - refunded);
  const {paid, from_deposit} = meansFor(findMember(to_id)!, due);
  return {to_releaser: paid, from_deposit, unpaid: due - paid, to_shop: 0};
}
const tellBoth = (order: Order, news: string) => {
  tellReleaser(order, news);
  tellTaker(order, news);
};

/** Says how much of a refund the shop could not pay; '' when it has paid all. */
export const shortage = ({to_releaser, unpaid}: AfterSale) =>
  unpaid ? `接单方余额和保证金不足，已退款${yuan(to_releaser)}元，${yuan(unpaid)}元未能退回` : '';

function refund(order: Order, amount: Cents, entry: AfterSale): void {
  const [releaser, shop] = [findMember(order.member_id)!, findMember(order.to_id)!];
  const split = splitOf(order, amount);
  const {to_releaser, to_shop} = split;
  if (order.held) {
    order.extract_money = feeOf(order.held - to_releaser);
    // The platform pays its subsidy only when nothing is refunded. A subsidy that was paid before stays with the shop.
    if (to_releaser) order.rebate_money = 0;
    else paySubsidy(order);
  } else collect(shop, MoneyKind.expense, to_releaser, '售后退款', '退款给鲜花经销商', order.order_id);
  moveMoney(releaser, MoneyKind.expense, to_releaser, '售后退款', '售后退款', order.order_id);
  moveMoney(shop, MoneyKind.income, to_shop, '订单收入', '售后完成结算', order.order_id);
  Object.assign(order, {held: 0, refunded: order.refunded + to_releaser, finished_at: order.finished_at || now()});
  Object.assign(entry, split, {deadline: 0});
  if (order.refunded === order.order_amount) letGo(order);
  if (entry.unpaid) tellBoth(order, shortage(entry));
}

/**
 * After a full refund the courier order is cancelled, unless the rider has the flowers: then he delivers them unless the shop
 * cancels. When the order was passed on, the other shop still makes the flowers, and the first one is told so.
 */
function spareRider(order: Order): void {
  if (order.refunded < order.order_amount) return;
  const next = passedOn(order);
  if (next && !next.delivered_at) tellReleaser(next, '原订单已全额退款，如不再需要鲜花请申请售后');
  const courier = activeCourier(order.order_id);
  if (!courier || courier.status > 3) return;
  const cost = cancelCost(courier);
  const isFetched = courier.status === 3;
  if (!isFetched) cancelCourier(courier, cost, '订单已全额退款');
  const news = isFetched ? '骑手已取件，如需送回鲜花请取消配送' : `配送已取消${cost ? `，扣除${yuan(cost)}元` : ''}`;
  tellTaker(order, `订单已全额退款，${news}`);
}

export function agree(order: Order, entry: AfterSale, title = '接单方同意退款'): void {
  refund(order, entry.amount, entry);
  order.order_state = OrderState.refunded;
  spareRider(order);
  entry.steps.push(step(OrderState.refunded, title));
  if (!entry.unpaid) tellReleaser(order, '退款成功，款项已退回余额');
}

/** The ruling is published and not yet in force: both sides can still appeal. */
export const isPublic = ({ruling, deadline, appeals}: AfterSale) =>
  !!ruling && deadline > now() && !Object.keys(appeals).length;

/** Seconds until an application counts as granted, and until a ruling holds. */
export function countdownsOf({order_id, order_state}: Order) {
  const entry = caseOf(order_id);
  const left = (counts?: boolean) => String(entry && counts ? Math.max(0, entry.deadline - now()) : 0);
  return {
    appeal_needtime_residue: left(order_state === OrderState.refundAsked),
    violation_end_time: left(order_state === OrderState.appeal && entry && isPublic(entry)),
  };
}
/** States of a case that the two sides settle without the platform. */
export const BETWEEN_THEM = [OrderState.refundAsked, OrderState.refundRefused];
export const CALLED = '鲜花经销商申请平台介入';
/** Title of the step in which a side appeals against the ruling. */
export const APPEALED = '提交申诉';
export const SHOP_CALLED = '接单方申请平台介入';
/** The last step in which one of the two sides has called the platform in. */
export const callIn = (entry?: AfterSale) => entry?.steps.findLast(({title}) => [CALLED, SHOP_CALLED].includes(title));
const MOST_CALLS = 2;
/** The releaser may call the platform in once the shop has refused, or had an hour to answer. */
export function complainTip({order_id, order_state}: Order) {
  const steps = caseOf(order_id)?.steps ?? [];
  if (steps.filter(({title}) => title === CALLED).length >= MOST_CALLS) return {able_complain: 0, txt: ''};
  const asked = steps.findLast(step => step.order_state === OrderState.refundAsked)?.time ?? 0;
  const may =
    order_state === OrderState.refundRefused || (order_state === OrderState.refundAsked && asked + HOUR <= now());
  return may
    ? {able_complain: 1, txt: '平台介入后将根据双方凭证进行裁定，是否继续？'}
    : {able_complain: 0, txt: '请先等待接单方处理，提交申请1小时后可申请平台介入。'};
}

/** A shop that does not answer an application in this time has agreed to it. */
export const ANSWER_TIME = DAY;
/** When the releaser does nothing for this time after a refusal, the case is closed. */
export const REFUSED_TIME = 3 * DAY;
const PUBLIC_TIME = DAY;
/** Seconds until the platform rules on a case or on an appeal. */
export const RULING_TIME = 120;

/** The platform decides for the releaser, unless the last text sent to it holds this word. */
const FOR_THE_SHOP = '驳回';
function verdict({steps, ruling, to_releaser, appeals}: AfterSale): 'pass' | 'refuse' {
  const refuses = (text: unknown) => String(text ?? '').includes(FOR_THE_SHOP);
  if (!ruling)
    return refuses(steps.findLast(({order_state, voucher}) => order_state === OrderState.appeal && !voucher)?.text)
      ? 'refuse'
      : 'pass';
  // An appeal of the side that has lost reverses the ruling, unless its text holds that word.
  const lost = appeals[to_releaser ? 'appeal_content' : 'complain_content'];
  return !!to_releaser === (!lost || refuses(lost)) ? 'pass' : 'refuse';
}

/** The platform's ruling: 'pass' gives the releaser what was asked for. The first one is public for a day, the second holds at once. */
export function rule(orderId: string, outcome: 'pass' | 'refuse', text = ''): void {
  const [order, entry] = [findOrder(orderId), caseOf(orderId)];
  if (!order || !entry || order.order_state !== OrderState.appeal) return;
  const isSecond = !!entry.ruling;
  if (isSecond && !Object.keys(entry.appeals).length) return;
  const ruling = text || (outcome === 'pass' ? '凭证有效，支持退款。' : '凭证不足，不支持退款。');
  const to_releaser = outcome === 'pass' ? entry.amount : 0;
  // How much of a refund the shop can pay is only known when the ruling takes effect.
  const {to_shop} = splitOf(order, to_releaser);
  Object.assign(entry, {to_releaser, to_shop, ruling, ruled_at: now(), deadline: now() + PUBLIC_TIME});
  entry.steps.push(
    step(OrderState.appealDone, isSecond ? '平台二次仲裁处理意见' : RULED, {
      handle_message: awardOf(entry),
      text: ruling,
    }),
  );
  tellBoth(order, isSecond ? '平台已作出二次仲裁，结果已执行' : '平台已作出售后裁定，公示后生效');
  if (isSecond) enforce(order, entry);
}
export const awardOf = ({to_releaser, unpaid, to_shop}: AfterSale) =>
  to_releaser + unpaid
    ? `判定退款¥${yuan(to_releaser + unpaid)}给鲜花经销商`
    : `判定不退款，${to_shop ? '订单金额结算给接单方' : '订单按原来的状态继续'}`;

/**
 * Carries out a ruling. Without a refund, and before the delivery, the order simply goes on and the shop is paid at its
 * end.
 */
function enforce(order: Order, entry: AfterSale): void {
  const {to_releaser, appeals, ruling, images} = entry;
  if (!to_releaser && !order.delivered_at) {
    goBack(order, entry);
    return;
  }
  refund(order, to_releaser, entry);
  order.order_state = to_releaser && !Object.keys(appeals).length ? OrderState.refunded : OrderState.appealDone;
  spareRider(order);
  if (to_releaser)
    charge(order.to_id, {title: '售后判责', content: ruling, point: 3, order_id: order.order_id, images});
}

/** The order goes on as if nobody had asked for anything. */
function goBack(order: Order, entry: AfterSale): void {
  order.order_state = order.state_before || OrderState.delivered;
  Object.assign(entry, {complain_id: '', deadline: 0});
}
export function close(order: Order, entry: AfterSale, title: string): void {
  goBack(order, entry);
  entry.steps.push(step(OrderState.refunded, title));
}

/** What happens in each state when its deadline passes without an answer. */
const lapses: Record<string, (order: Order, entry: AfterSale) => void> = {
  [OrderState.refundAsked](order, entry) {
    agree(order, entry, '接单方超时未处理，自动退款');
    tellTaker(order, '您未及时处理退款申请，已自动退款');
  },
  [OrderState.refundRefused](order, entry) {
    close(order, entry, '鲜花经销商超时未处理，售后关闭');
    tellBoth(order, '退款申请超时未处理，售后已关闭');
  },
  [OrderState.appeal](order, entry) {
    if (!entry.ruling || Object.keys(entry.appeals).length) return rule(order.order_id, verdict(entry));
    enforce(order, entry);
    entry.steps.push(step(OrderState.refunded, '平台处理意见公示期满，已生效'));
    tellBoth(order, '售后裁定公示结束，已生效');
  },
};
export function caseClock(): void {
  for (const entry of world.cases) {
    const order = findOrder(entry.order_id);
    if (order && entry.deadline && entry.deadline <= now()) lapses[order.order_state]?.(order, entry);
  }
}
