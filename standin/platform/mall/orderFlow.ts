import {sellingLimit} from '../../../src/model/limits';
import type {Cents} from '../members/records';
import {moveMoney, yuan} from '../money/account';
import {MoneyKind} from '../money/records';
import {notify} from '../notices/notify';
import {DAY, findMember, newId, now, world} from '../world';
import {returnCoupons, reward} from './coupons';
import {commissionOf, incomeOf, isUndone, returnedOf, worthOf} from './orderMoney';
import type {MallOrder, Shipment} from './orderRecords';
import {paidBy, payShare, shareBackOf, takeShareBack} from './platformShare';
import {amountOf} from './price';

/** Seconds after which an order counts as received when the buyer has not confirmed it. */
const RECEIPT_TIME = 7 * DAY;
/** The platform writes its standard praise when the buyer has written nothing. */
const REVIEW_TIME = DAY;

export const findMallOrder = (id: string): MallOrder | undefined =>
  id ? world.mall_orders.find(({order_id, order_sn}) => order_id === id || order_sn === id) : undefined;
/** An after-sale case that is under way. */
export const openRefundOf = ({order_id}: MallOrder) =>
  world.mall_refunds.find(refund => refund.order_id === order_id && ['1', '2', '4'].includes(refund.state));

export const note = (order: MallOrder, text: string): void => void order.log.push({text, time: now()});

const about = (order: MallOrder, amount = amountOf(order)) =>
  `${order.goods.map(({goods_name, count}) => `${goods_name}×${count}`).join('、')}，${yuan(amount)}元`;
/** Notices about mall orders belong to the list of order notices. */
const ofOrders = {centre: 'order', type: 'mall'} as const;
/** A notice that leads to the order. What it is worth to either side stands there unless other sums matter. */
export const tellBuyer = (order: MallOrder, title: string, text = about(order, paidBy(order))): void =>
  notify(order.member_id, title, text, {
    ...ofOrders,
    concerns: 'buy_flowers',
    url: `zinquo://HcOrderDetailPage?order_sn=${order.order_sn}`,
  });
export const tellSeller = (order: MallOrder, title: string, text = about(order)): void =>
  notify(order.seller_id, title, text, {
    ...ofOrders,
    concerns: sellingLimit,
    url: `zinquo://HcSOrderDetailPage?order_id=${order.order_id}`,
  });

/** Whoever has sold it for its wholesaler; the order is not theirs to open. */
const tellHelper = (order: MallOrder, title: string): void =>
  notify(order.helper?.member_id ?? '', title, about(order), {
    ...ofOrders,
    type: 'only_show',
    concerns: 'flowers_sell',
  });

/** The order is over, and its seller is paid what is left of it. */
export function settle(order: MallOrder, title: string): void {
  order.order_state = '5';
  order.received_at = now();
  note(order, title);
  const seller = findMember(order.seller_id);
  if (seller) moveMoney(seller, MoneyKind.income, incomeOf(order), '花材订单收入', about(order), order.order_id);
  const helper = findMember(order.helper?.member_id ?? '');
  const commission = commissionOf(order);
  if (helper && commission) {
    moveMoney(helper, MoneyKind.income, commission, '花材帮卖佣金', about(order), order.order_id);
    tellHelper(order, `帮卖佣金${yuan(commission)}元已到账`);
  } else if (order.refunded) tellHelper(order, '您帮卖的订单已退款，没有佣金');
}

/** The buyer can confirm the receipt: the order was shipped, or is one that the buyer fetches. */
export const isOnItsWay = ({order_state, way, is_forming}: MallOrder): boolean =>
  order_state === '3' || (order_state === '2' && way === 'pickup' && !is_forming);
/** The goods are still with whoever sells them. */
export const isUnsent = (order: MallOrder): boolean => order.order_state === '2' && !isOnItsWay(order);

/** What was ordered and never shipped can be sold again. */
function restock({goods, group_purchase_id, acg_id}: MallOrder): void {
  const specs = world.goods.flatMap(item => item.specs);
  for (const {goods_id, count} of goods) {
    const spec = specs.find(each => each.goods_id === goods_id);
    if (!spec) continue;
    spec.stock += count;
    const sale = world.activity_entries.find(entry => entry.acg_id === acg_id);
    if (sale) sale.stock += count;
    if (group_purchase_id) spec.group_purchase_stock += count;
  }
}
/** Ends the order: the buyer gets `amount` back, and the seller the rest. */
export function giveBack(order: MallOrder, amount: Cents, title: string, why: string): Cents {
  const back = Math.min(amount, worthOf(order));
  moveMoney(findMember(order.member_id)!, MoneyKind.expense, back, title, title, order.order_id);
  order.refunded += back;
  settle(order, `${why}，退款${yuan(back)}元`);
  takeShareBack(order);
  if (!order.shipment && isUndone(order)) {
    restock(order);
    returnCoupons(order);
  }
  return back;
}

type Fresh = 'order_id' | 'order_sn' | 'order_state' | 'paid_at' | 'received_at' | 'refunded' | 'log' | 'shipment';
/** Its buyer pays from the balance, and the platform holds the money until the goods are received. */
export function placeOrder(own: Omit<MallOrder, Fresh>): MallOrder {
  const order_id = newId();
  const order: MallOrder = {
    ...own,
    order_id,
    order_sn: `HC26${order_id}`,
    order_state: '2',
    paid_at: now(),
    received_at: 0,
    refunded: 0,
    log: [],
  };
  world.mall_orders.push(order);
  payShare(order);
  moveMoney(findMember(order.member_id)!, MoneyKind.expense, -amountOf(order), '购买花材', about(order), order_id);
  reward(order);
  const isFetched = order.way === 'pickup';
  note(order, `订单已付款，${order.is_forming ? '等待成团' : isFetched ? '请到店自提' : '等待商家发货'}`);
  tellHelper(order, '有人通过您的帮卖下单了');
  if (order.is_forming) tellSeller(order, '您的团购有新成员参团');
  else if (isFetched) {
    tellSeller(order, '您有新的花材订单，买家将到店自提');
    tellBuyer(order, '请到店自提您购买的花材');
  } else tellSeller(order, '您有新的花材订单，请尽快发货');
  return order;
}

/** The goods are on their way; what was paid too much goes back at once. */
export function ship(order: MallOrder, shipment: Shipment): void {
  Object.assign(order, {order_state: '3', shipment});
  const {carrier, waybill, driver, mobile} = shipment;
  const who = [carrier, waybill && `运单号${waybill}`, driver, mobile].filter(Boolean).join('，');
  note(order, `商家已发货（${who}）`);
  const back = returnedOf(order);
  if (back) {
    moveMoney(findMember(order.member_id)!, MoneyKind.expense, back, '花材发货退款', about(order), order.order_id);
    note(order, `多付的${yuan(back)}元已退回买家余额`);
    takeShareBack(order);
  }
  const text = about(order, paidBy(order));
  const own = back - shareBackOf(order);
  tellBuyer(order, '您购买的花材已发货', own ? `${text}，其中${yuan(own)}元已退回您的余额` : text);
}

export function receive(order: MallOrder, title = '买家已确认收货'): void {
  settle(order, title);
  tellSeller(order, title);
}

/** The buyer may still write a review. */
export const awaitsReview = ({order_state, received_at, refunded}: MallOrder): boolean =>
  order_state === '5' && !refunded && received_at + REVIEW_TIME > now();

export const hasReview = (order: MallOrder): boolean =>
  order.order_state === '5' && !order.refunded && !awaitsReview(order);

export function mallOrderClock(): void {
  for (const order of world.mall_orders)
    if (isOnItsWay(order) && (order.shipment?.time ?? order.paid_at) + RECEIPT_TIME <= now() && !openRefundOf(order)) {
      receive(order, '超时未确认，系统自动收货');
      tellBuyer(order, '花材订单已自动确认收货');
    }
}
