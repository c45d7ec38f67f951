/*
 * Lets a shop list and handle the orders that takeaway platforms brought it. Handlers find the
 * order among the caller's own in `world.takeaways`, check that its state allows the action, and
 * write the new state in place. Steps that the platform must agree to park the order at '15' with
 * a `next_status`, which `takeawayClock` applies once the time has come. An order can also be
 * passed on, which creates a linked order in `world.orders`.
 */
import {OrderState} from '../../../src/model/order';
import {type Call, done, type HandlersOf, need, page} from '../answers';
import {yuan} from '../money/account';
import {newOrder} from '../orders/new';
import {pictureUrl} from '../pictures';
import {readAddressText} from '../places/addressText';
import {pointOf} from '../places/spots';
import {areaText} from '../places/tree';
import {flag, now, shopOf, world} from '../world';
import type {TakeawayOrder} from './records';

/** List groups by the states they hold. */
const groups: Record<string, string[]> = {
  0: ['0'],
  1: ['5'],
  2: ['10'],
  3: ['15'],
  4: ['20', '25'],
  5: ['30'],
};
/** How long a takeaway platform takes to answer. */
const ANSWER = 60;

const mine = (call: Call) => world.takeaways.filter(({member_id}) => member_id === call.me.member_id);
/**
 * Without `states` an order in any state will do. The check comes before the caller writes
 * anything, so a refused action leaves the order unchanged.
 */
function orderOf(call: Call, ...states: string[]): TakeawayOrder {
  const order = mine(call).find(({order_id}) => order_id === call.text('order_id'));
  need(order, '订单不存在');
  need(!states.length || states.includes(order.order_status), '订单状态已变化，请刷新后再试');
  return order;
}
/** One that the shop can still take on, or have another shop make; its platform gives up on those that nobody accepts. */
function openOrder(call: Call): TakeawayOrder {
  const order = orderOf(call, '0', '5');
  // The deadline binds only orders not yet accepted; one at '5' can be passed on after it.
  need(order.order_status !== '0' || order.accept_until > now(), '订单已过期');
  return order;
}
/** An action that takes an order from some states to another. */
const step =
  (from: string[], to: string, msg = '操作成功') =>
  (call: Call) => {
    orderOf(call, ...from).order_status = to;
    return done(undefined, msg);
  };
/** One that the takeaway platform has to agree to. */
const asked = (from: string[], next_status: string) => (call: Call) => {
  // An urged order that gets a reply goes from '10' to '15' and, a minute later, to '5'.
  Object.assign(orderOf(call, ...from), {order_status: '15', next_status, next_at: now() + ANSWER});
  return done();
};

/**
 * The fields taken out here do not go out under their own names: amounts are sent through `yuan`,
 * and the deadline as seconds left, never below zero and 0 once the order is past '0'.
 */
const view = ({images, total, fee, transferred_to, accept_until, ...order}: TakeawayOrder) => ({
  ...order,
  quantity: String(order.quantity),
  is_zd: flag(transferred_to),
  zd_order_id: transferred_to,
  limit_time: order.order_status === '0' ? Math.max(0, accept_until - now()) : 0,
  imageUrl: images.map(pictureUrl),
  totalPrice: yuan(total),
  takeaway_amount: yuan(fee),
});

/** Orders of takeaway platforms: the shop's quick answers to them. */
export const takeawayHandlers: HandlersOf = {
  // A keyword searches across groups and types. Otherwise an unknown group lists nothing, and a
  // type that is zero or no number means all types.
  takeaway_order_list(call) {
    const {text} = call;
    const word = text('keyword');
    const rows = mine(call).filter(order =>
      word
        ? [order.order_sn, order.receive_name, order.receive_mobile, order.send_mobile].some(part =>
            part.includes(word),
          )
        : (groups[text('group')] ?? []).includes(order.order_status) &&
          (!Number(text('type')) || order.type === text('type')),
    );
    // At least one page even without rows; 41 rows at 20 a page make 3.
    return done({
      ...page(call, rows, view, ['order_list', '']),
      pagecount: Math.max(1, Math.ceil(rows.length / call.number('pagesize', 20))),
    });
  },
  takeaway_order_show: call => done(view(orderOf(call))),
  // `openOrder` is called for its deadline check. It would also let '5' through, but `step` then
  // insists on '0'.
  takeaway_accpet_order(call) {
    openOrder(call);
    return step(['0'], '5', '接单成功')(call);
  },
  takeaway_refused_order: step(['0'], '25'),
  takeaway_order_send: step(['5'], '30'),
  takeaway_order_reply: asked(['10'], '5'),
  takeaway_cancel_order: asked(['5'], '25'),
  // Refusing the refund sends the order back to delivery.
  takeaway_order_refund(call) {
    const agreed = call.text('refund_type') === '1';
    orderOf(call, '20').order_status = agreed ? '25' : '5';
    return done();
  },
  /** The network's order still needs its price, and perhaps another time. */
  takeaway_transfer_order(call) {
    const takeaway = openOrder(call);
    // The link to the new order guards against passing the same one on twice.
    need(!takeaway.transferred_to, '该订单已转单');
    const shop = shopOf(call.me.member_id);
    need(shop, '请先开通店铺');
    // Such platforms only sell around the shop.
    const area_info = areaText(shop.province_id, shop.city_id, shop.area_id);
    // Only the detail is taken from the address text; province, city and area come from the shop.
    const {detail} = readAddressText(takeaway.address, shop.city_id);
    const order = newOrder({
      member_id: call.me.member_id,
      order_state: OrderState.incomplete,
      order_source: '4',
      order_source_str: '外卖转单',
      seller_order: takeaway.order_sn,
      goods: [{images: takeaway.images, material: takeaway.goods_material, quantity: takeaway.quantity}],
      receive_name: takeaway.receive_name,
      receive_mobile: takeaway.receive_mobile,
      receive_address: detail,
      area_info,
      ...pointOf(area_info, detail),
      province_id: shop.province_id,
      city_id: shop.city_id,
      area_id: shop.area_id,
      send_name: takeaway.send_name,
      send_mobile: takeaway.send_mobile,
      card_description: takeaway.card_description,
      remark: takeaway.order_remark,
      delivery_date: takeaway.delivery_date,
      delivery_time: takeaway.delivery_time,
      istimer: takeaway.istimer,
      delivery_at: takeaway.delivery_at,
    });
    world.orders.push(order);
    // The takeaway order keeps its own state; only the link is added.
    takeaway.transferred_to = order.order_id;
    return done({order_id: order.order_id}, '转单成功');
  },
};

/**
 * Orders leave '15' only here, so `next_status` has no effect in any other state.
 */
export function takeawayClock(): void {
  for (const order of world.takeaways)
    if (order.order_status === '15' && order.next_at <= now()) order.order_status = order.next_status;
}
