/*
 * Answers a buyer's requests about mall orders: lists and counts them by tab, shows one, confirms
 * receipt, asks for a refund and shows what was returned. Requests for a single order pass through
 * ownPurchase, so a member reaches only their own. Two predicates then judge from the order's
 * state and any open refund whether a step is allowed, and receive or askRefund carries it out.
 * The list and the counters share boughtBy, so they agree on what stands in a tab.
 */
import type {ordersApi} from '../../../src/Page/Supplier/orders/api';
import type {BoughtRow} from '../../../src/Page/Supplier/orders/records';
import {type Call, done, type HandlersOf, need, page} from '../answers';
import type {Member} from '../members/records';
import {cents, yuan} from '../money/account';
import {pictureNames} from '../pictures';
import {dateText, world} from '../world';
import {findMallOrder, isOnItsWay, isUnsent, openRefundOf, receive} from './orderFlow';
import {returnedOf, worthOf} from './orderMoney';
import type {MallOrder} from './orderRecords';
import {goodsPrice, listedGoods, orderDetail, refundOf, refundText, sellersOf, stateText} from './orderViews';
import {askRefund} from './refundFlow';

/** The buyer's tabs: whatever is paid at once never waits for it. */
const Tab = {all: 0, toPay: 1, toShip: 2, toReceive: 3, afterSale: 4} as const;
/**
 * The order of the tests decides: goods on their way with an open refund count under afterSale and
 * not under toReceive, so no order stands in two tabs besides the full list. No branch gives
 * toPay, hence wait_pay comes out as 0.
 */
function tabOf(order: MallOrder): number {
  if (openRefundOf(order)) return Tab.afterSale;
  if (isOnItsWay(order)) return Tab.toReceive;
  return order.order_state === '2' ? Tab.toShip : Tab.all;
}
/**
 * filter makes a new array, so the sort leaves world.mall_orders in its own order.
 */
const boughtBy = ({member_id}: Member, tab: number = Tab.all) =>
  world.mall_orders
    .filter(order => order.member_id === member_id && (tab === Tab.all || tabOf(order) === tab))
    .sort((a, b) => b.paid_at - a.paid_at);
/** How many orders stand in each tab of a buyer. */
export const countBought = (me: Member) => ({
  wait_pay: boughtBy(me, Tab.toPay).length,
  wait_send: boughtBy(me, Tab.toShip).length,
  wait_receive: boughtBy(me, Tab.toReceive).length,
  refund_nums: boughtBy(me, Tab.afterSale).length,
});

/**
 * An unknown order has no member_id and fails the same check as another member's, so both get the
 * same answer.
 */
function ownPurchase({me, text}: Call): MallOrder {
  const order = findMallOrder(text('order_id') || text('order_sn'));
  need(order?.member_id === me.member_id, '订单不存在');
  return order;
}
const canReceive = (order: MallOrder) => isOnItsWay(order) && !openRefundOf(order);
/** As long as the platform has the money. */
const canRefund = (order: MallOrder) => order.order_state !== '5' && !openRefundOf(order);

const boughtRow = (order: MallOrder): BoughtRow => ({
  order_sn: order.order_sn,
  order_state_string: stateText(order, true),
  refund_id: refundOf(order)?.refund_id ?? '',
  order_refund_txt: refundText(order, true),
  order_list: sellersOf(order),
  order_goods: listedGoods(order),
  total_goods_pay_price: goodsPrice(order),
});

/** What a member has bought at the mall. */
export const buyerHandlers: HandlersOf<typeof ordersApi> = {
  hc_order_list: call => done(page(call, boughtBy(call.me, call.number('tab_index')), boughtRow)),
  hc_order_detail: call => done(orderDetail(ownPurchase(call), true)),
  hc_order_receive(call) {
    const order = ownPurchase(call);
    // Comes before canReceive, which would otherwise refuse a closed order with the message that
    // it was not shipped yet.
    need(order.order_state !== '5', '该订单已确认收货');
    need(canReceive(order), openRefundOf(order) ? '售后处理中，暂时无法确认收货' : '商家还未发货');
    receive(order);
    return done(undefined, '已确认收货');
  },
  hc_order_refund(call) {
    const {text, number, params} = call;
    const order = ownPurchase(call);
    need(canRefund(order), order.order_state === '5' ? '订单已完成，无法申请退款' : '该订单已有售后在处理');
    need(text('reason'), '请选择退款原因');
    // Both sums are in Cents. With 5000 as the most, a shipped order takes 1 to 5000, while an
    // unsent one takes exactly 5000.
    const most = worthOf(order);
    const amount = cents(text('amount'));
    need(amount > 0 && amount <= most, `退款金额不能超过${yuan(most)}元`);
    need(!isUnsent(order) || amount === most, `订单还未发货，请申请全额退款${yuan(most)}元`);
    const ratio = number('indemnity_ratio');
    need(ratio >= 0 && ratio <= 100, '赔付比例不能超过100%');
    // A ratio of 0 means no claim for damages and passes without a shipment.
    need(!ratio || order.shipment, '订单还未发货，无法索赔');
    const evidence = {text: '', pictures: pictureNames(params.images)};
    const {refund_id} = askRefund(order, {amount, ratio, reason: text('reason'), ...evidence});
    return done({refund_id}, '申请已提交');
  },
  hc_order_detail_refund(call) {
    const order = ownPurchase(call);
    // Without a shipment, or with nothing returned from it, the parts fall back to 0. The date
    // below relies on returnedOf being 0 whenever there is no shipment.
    const {freight = 0, packing = 0, goods = 0} = order.shipment?.returned ?? {};
    const back = returnedOf(order);
    return done({
      refund_freight: yuan(freight),
      refund_packing_cost: yuan(packing),
      refund_order_amount: yuan(goods),
      refund_all_amount: yuan(back),
      refund_time: back ? dateText(order.shipment!.time) : '',
    });
  },
};
