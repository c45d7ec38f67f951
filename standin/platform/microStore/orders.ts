/*
 * Carries a purchase in a micro-store from payment to receipt or refund. Buying stores the order
 * as `waits`, takes the price from the buyer's balance and tells the shop. Each later change goes
 * through `enter`, which moves the money and sends the notices; it is reached from `take`, when
 * one side asks for a step, and from the clock, when the buyer stays silent. The shop gets its
 * money at `received` and the buyer gets it back at `refunded`; no step leads out of either.
 */
import {type Besides, type Call, done, type HandlersOf, need, opensTo} from '../answers';
import {cents, moveMoney, yuan} from '../money/account';
import {MoneyKind} from '../money/records';
import {notify} from '../notices/notify';
import {microStoreGoods} from '../webPages/microStore';
import {DAY, dateText, findMember, newId, now, shopOf, startOfDay, world} from '../world';
import type {NkOrder} from './records';

/** `waits` for the shop's word, then `accepted`, `sent` and `received`; or the customer has the money back. */
const stateNames = {waits: '待确认', accepted: '待配送', sent: '配送中', received: '已完成', refunded: '已退款'};
/** The tabs of both sides' lists, by their number in the address; others show everything. */
const storeTabs: NkOrder['state'][][] = [[], ['waits'], ['accepted'], ['sent'], ['refunded']];
const customerTabs: NkOrder['state'][][] = [[], [], ['waits', 'accepted'], ['sent'], ['refunded']];
/** What each side can do next. */
const steps = {
  accept: {by: 'shop_id', from: ['waits'], to: 'accepted', name: '确认接单'},
  send: {by: 'shop_id', from: ['accepted'], to: 'sent', name: '开始配送'},
  refuse: {by: 'shop_id', from: ['waits', 'accepted'], to: 'refunded', name: '拒单退款'},
  receive: {by: 'buyer_id', from: ['sent'], to: 'received', name: '确认收货'},
  cancel: {by: 'buyer_id', from: ['waits'], to: 'refunded', name: '取消订单'},
} as const;
type Step = keyof typeof steps;

const STORE = {from_store: true, url: 'zinquo://?act=3005', concerns: 'my_shop'} as const;
const BOUGHT = {
  url: 'https://m.zinquo.example/projects/nkstore_customer/index.html#/pagesOrder/list/index',
  concerns: 'finance',
} as const;
const about = ({name, day}: NkOrder) => `${name}，${day}送达`;

/**
 * Callers must have checked that the order may change, because nothing here does: entering
 * `received` a second time would pay the shop twice.
 */
function enter(order: NkOrder, state: NkOrder['state']): void {
  Object.assign(order, {state, changed: now()});
  const {shop_id, buyer_id, amount, order_id} = order;
  // The shop gets the whole amount that the buyer paid. The early return means that the buyer gets
  // no notice of a receipt.
  if (state === 'received') {
    moveMoney(findMember(shop_id)!, MoneyKind.income, amount, 'Nookery订单收入', about(order), order_id);
    notify(shop_id, 'Nookery订单已完成', `${about(order)}，${yuan(amount)}元已到账。`, STORE);
    return;
  }
  // No return here: the buyer's notice below follows, with the refund named in it.
  if (state === 'refunded') {
    moveMoney(findMember(buyer_id)!, MoneyKind.income, amount, 'Nookery订单退款', about(order), order_id);
    notify(shop_id, 'Nookery订单已退款', about(order), STORE);
  }
  const back = state === 'refunded' ? `，${yuan(amount)}元已退回余额` : '';
  notify(buyer_id, `您买的鲜花${stateNames[state]}`, `${about(order)}${back}。`, BOUGHT);
}
/** A customer who says nothing for a week has received the flowers. */
export function microStoreClock(): void {
  // `changed` was set on entering `sent`, so the seven days run from the dispatch and not from the
  // purchase. The new state keeps the next run from paying again.
  for (const order of world.nk_orders)
    if (order.state === 'sent' && order.changed + 7 * DAY <= now()) enter(order, 'received');
}

/**
 * The filter gives a new array, which `rows` can reverse without disturbing the stored order.
 */
const ordersOf = (side: 'shop_id' | 'buyer_id', member_id: string) =>
  world.nk_orders.filter(order => order[side] === member_id);
const countIn = (orders: NkOrder[], ...states: NkOrder['state'][]) =>
  String(orders.filter(({state}) => states.includes(state)).length);
/** What waits in a shop's own store. */
export function storeCounts(member_id: string) {
  // Today's orders and the customers are counted over all states, refunded ones included; a buyer
  // with three orders is one customer.
  const orders = ordersOf('shop_id', member_id);
  return {
    afoot_count: countIn(orders, 'waits', 'accepted', 'sent'),
    wait_confirmed_count: countIn(orders, 'waits'),
    wait_send_count: countIn(orders, 'accepted'),
    send_count: countIn(orders, 'sent'),
    today_order_count: String(orders.filter(({time}) => time >= startOfDay()).length),
    custom_count: String(new Set(orders.map(({buyer_id}) => buyer_id)).size),
  };
}
const isOpen = ({state}: NkOrder) => state !== 'received' && state !== 'refunded';

const rows = (call: Call, side: 'shop_id' | 'buyer_id', tabs: NkOrder['state'][][]) => {
  const tab = call.number('tab');
  // Tab 0 skips the filter. New orders are appended, so reversing puts the latest first. Each row
  // offers just the steps open to this side: a shop sees accept and refuse at `waits`, and nothing
  // at `sent`.
  return ordersOf(side, call.me.member_id)
    .filter(({state}) => !tab || tabs[tab]?.includes(state))
    .reverse()
    .map(order => ({
      ...order,
      amount: yuan(order.amount),
      time: dateText(order.time, 16),
      state_name: stateNames[order.state],
      shop_name: shopOf(order.shop_id)?.store_name ?? '',
      buyer_name: findMember(order.buyer_id)?.member_name ?? '',
      steps: (Object.keys(steps) as Step[])
        .filter(step => steps[step].by === side && steps[step].from.some(state => state === order.state))
        .map(step => ({step, name: steps[step].name})),
    }));
};
function take(call: Call, side: 'shop_id' | 'buyer_id') {
  const step = steps[call.text('step') as Step];
  // Searched among the caller's own orders on this side, so another member's order is answered
  // like one that does not exist.
  const order = ordersOf(side, call.me.member_id).find(({order_id}) => order_id === call.text('order_id'));
  // The cast above proves nothing about the text sent, hence `step?.by`. It also stops a buyer
  // from asking for a shop's step.
  need(order && step?.by === side, '订单不存在');
  // A request sent twice fails here, as the first one has already changed the state, so no money
  // moves again.
  need(
    step.from.some(state => state === order.state),
    `该订单${stateNames[order.state]}，无法${step.name}`,
  );
  enter(order, step.to);
  return done(undefined, '操作成功');
}

/** Flowers that customers buy in a florist's micro-store. */
export const nkOrderHandlers: HandlersOf &
  Besides<'standin_nk_buy' | 'standin_nk_bought' | 'standin_nk_sold' | 'standin_nk_take' | 'standin_nk_receive'> = {
  standin_nk_buy: opensTo('finance', call => {
    const {me, text} = call;
    // Shops without a micro-store are passed over before their missing number could be compared as
    // text.
    const shop = world.shops.find(({nk_shop_id}) => nk_shop_id && String(nk_shop_id) === text('shop_k'));
    const goods = shop && microStoreGoods(shop.member_id).find(({name}) => name === text('goods'));
    need(shop && goods, '该商品已下架');
    need(shop.member_id !== me.member_id, '不能购买自己店铺的商品');
    const [receiver, phone, address, day] = ['receiver', 'phone', 'address', 'day'].map(text);
    need(receiver, '请输入收货人');
    need(/^1\d{10}$/.test(phone), '请输入正确的手机号');
    need(address, '请输入收货地址');
    // Dates in this form sort as text just as they do in time; today is still allowed.
    need(/^\d{4}-\d\d-\d\d$/.test(day) && day >= dateText(now(), 10), '请选择送达日期');
    // The price comes from the shop's goods, not from the request, and stays in the order, so a
    // refund returns what was paid even if the price changes later.
    const amount = cents(goods.price);
    // Must come before the order is stored, since `moveMoney` does not check the balance. A
    // balance equal to the price is enough.
    need(me.balance >= amount, '余额不足，请先充值');
    const order: NkOrder = {
      ...{order_id: newId(), shop_id: shop.member_id, buyer_id: me.member_id, name: goods.name, image: goods.image},
      ...{amount, receiver, phone, address, day, time: now(), changed: now(), state: 'waits'},
    };
    world.nk_orders.push(order);
    moveMoney(me, MoneyKind.expense, -amount, 'Nookery买花', about(order), order.order_id);
    notify(shop.member_id, '您有新的Nookery订单', `${about(order)}，请尽快确认。`, STORE);
    return done(undefined, '支付成功');
  }),
  standin_nk_bought: opensTo('finance', call => done(rows(call, 'buyer_id', customerTabs))),
  standin_nk_receive: opensTo('finance', call => take(call, 'buyer_id')),
  standin_nk_sold: opensTo('my_shop', call => done(rows(call, 'shop_id', storeTabs))),
  standin_nk_take: opensTo('my_shop', call => take(call, 'shop_id')),

  user_get_nk_buyer_count({me}) {
    const orders = ordersOf('buyer_id', me.member_id);
    // Despite its name, the first count leaves out received and refunded orders.
    return done({
      all_order_count: String(orders.filter(isOpen).length),
      wait_send_count: countIn(orders, 'waits', 'accepted'),
      send_count: countIn(orders, 'sent'),
    });
  },
};
