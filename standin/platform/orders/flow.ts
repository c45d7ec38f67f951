import {OrderState, OrderStates} from '../../../src/model/order';
import {noticeAreas} from '../credit/rules';
import {isSupported} from '../growth/gifts';
import type {Cents, Member, Shop} from '../members/records';
import {isClosed, standing} from '../members/standing';
import {moveMoney, yuan} from '../money/account';
import {MoneyKind} from '../money/records';
import {notify} from '../notices/notify';
import {printTaken} from '../printers/printing';
import {hadPriority} from '../promotion/priority';
import {DAY, findMember, isRelated, newId, now, shopOf, world} from '../world';
import {avoids, isReleasedBy} from './limits';
import type {Order} from './records';

export const findOrder = (id: string) => world.orders.find(({order_id}) => order_id === id);
export const bidsOn = (orderId: string) =>
  world.bids.filter(({order_id, state}) => order_id === orderId && state === 'running');

/** An after-sale case is open. Meanwhile `state_before` holds the state of the delivery. */
export const inCase = ({order_state}: Order) => OrderStates.inCase.includes(order_state);
/** How far the order is on its way to the receiver. */
export const roadState = (order: Order) => (inCase(order) ? order.state_before : order.order_state);
/** Whether the shop has to make the order now. An application for a refund stops the work until it is answered. */
export const isInMaking = (order: Order) =>
  roadState(order) === OrderState.taken && order.order_state !== OrderState.refundAsked;
export const goOn = (order: Order, state: string) => {
  order[inCase(order) ? 'state_before' : 'order_state'] = state;
};

/** All deliveries of an order's subscription; for an order in the pool only those that are in the pool too. */
export const deliveriesWith = (order: Order): Order[] =>
  order.is_baoyue
    ? world.orders.filter(
        ({parent_id, order_state}) =>
          parent_id === order.parent_id && (order.order_state !== OrderState.open || order_state === OrderState.open),
      )
    : [];

/** The order is finished and its shop was paid for it, also when a part was refunded. */
export const isDone = ({order_state, to_id, order_amount, refunded}: Order) =>
  OrderStates.ended.includes(order_state) && to_id !== '0' && refunded < order_amount;

/** The platform's share of an order. */
export const feeOf = (amount: Cents): Cents => Math.round(amount * 0.02);
/** Unpaid orders lapse after half an hour. */
const PAY_TIME = 1800;

const about = (order: Order) => order.goods[0]?.material ?? '鲜花订单';
/** The price of an order in words; one that shops quote for has none yet. */
const priceText = ({order_type, order_state, order_amount}: Order) =>
  order_type === '3' && order_state === OrderState.open ? '等待报价' : `${yuan(order_amount)}元`;
const tell = (memberId: string, title: string, order: Order, new_type: string, price = `，${priceText(order)}`) =>
  notify(memberId, title, `${order.area_info} ${about(order)}${price}`, {
    order_id: order.order_id,
    order_sn: order.order_sn,
    new_type,
  });
export const tellReleaser = (order: Order, title: string) => tell(order.member_id, title, order, '2');
export const tellTaker = (order: Order, title: string) => tell(order.to_id, title, order, '3');

/** Seconds for which only shops with bought priority in the area, and new shops, see a new order. */
const HEAD_START = 30;
const isNewThere = ({city_id, area_id}: Order, shop?: Shop) =>
  shop?.city_id === city_id && shop.area_id === area_id && isSupported(findMember(shop.member_id)!);
const comesFirst = (order: Order, memberId = '') =>
  hadPriority(memberId, order, now()) || isNewThere(order, shopOf(memberId));
/** Whether a shop sees it in the pool by now. */
export const isOfferedTo = (order: Order, memberId?: string): boolean =>
  !order.others_at || comesFirst(order, memberId);

/** The shop wants to be told of new orders there; an address without its district goes to the whole city. */
const hears = (shop: Shop, order: Order) =>
  !isClosed(shop) &&
  !isReleasedBy(order, shop.member_id) &&
  !avoids(order.member_id, shop.member_id) &&
  (noticeAreas(shop).includes(order.area_id || order.city_id) ||
    (!order.area_id && shop.city_id === order.city_id) ||
    comesFirst(order, shop.member_id));

/** The order is paid: the platform holds the money, and the pool or the chosen shop has it. */
export function publish(order: Order, fromBalance: boolean): void {
  const releaser = findMember(order.member_id)!;
  if (fromBalance)
    moveMoney(releaser, MoneyKind.expense, -order.order_amount, '订单支出', about(order), order.order_id);
  order.held = order.order_amount;
  order.paid_at = now();
  order.expires_at = order.delivery_at;
  if (order.order_type === '1' && order.to_id !== '0') {
    order.order_state = isRelated(order.member_id, order.to_id, 'cooperates')
      ? OrderState.toCooperating
      : OrderState.toAssigned;
    tell(order.to_id, '您有一个待接收的指定单', order, '1');
    return;
  }
  order.order_state = OrderState.open;
  const hasFirst = world.shops.some(shop => hears(shop, order) && comesFirst(order, shop.member_id));
  order.others_at = hasFirst ? now() + HEAD_START : 0;
  offer(order);
}
/** Tells the shops near the receiver that it waits in the pool; what it pays is only for those with a licence. */
export function offer(order: Order, isFor = (shop: Shop) => isOfferedTo(order, shop.member_id)): void {
  for (const shop of world.shops)
    if (isFor(shop) && hears(shop, order)) {
      const {licence} = standing(findMember(shop.member_id)!);
      tell(shop.member_id, '您有一个待处理的订单', order, '1', licence ? undefined : '');
    }
}

/** The new order by which a shop has passed this one on; undefined when it was cancelled, expired or fully refunded. */
export function passedOn({transferred_to}: Order): Order | undefined {
  const next = findOrder(transferred_to);
  if (!next || [OrderState.cancelled, OrderState.expired].includes(next.order_state)) return undefined;
  return next.refunded < next.order_amount ? next : undefined;
}

/** Another shop has taken the order that was passed on, and makes the flowers. */
export const isMadeElsewhere = (order: Order): boolean => !!passedOn(order)?.taken_at;

/** Gives the releaser back what the platform holds. */
function giveBack(order: Order, title: string): void {
  moveMoney(findMember(order.member_id)!, MoneyKind.expense, order.held, title, about(order), order.order_id);
  order.held = 0;
}
/** Ends all offers for an order. The shops that did not win it are told why, without the price that another shop gets. */
export function lapseBids(order: Order, why: string, wonBy = ''): void {
  for (const bid of bidsOn(order.order_id)) {
    bid.state = bid.member_id === wonBy ? 'won' : 'lapsed';
    if (bid.state === 'lapsed') tell(bid.member_id, why, order, '1', '');
  }
}

/**
 * Changes the price of a paid order: the platform holds the difference more or less. A payment app has paid it, or the
 * balance does.
 */
export function changeAmount(order: Order, amount: Cents, fromBalance: boolean): void {
  const more = amount - order.order_amount;
  if (fromBalance || more < 0)
    moveMoney(
      findMember(order.member_id)!,
      MoneyKind.expense,
      -more,
      more > 0 ? '订单加价' : '订单差价退回',
      about(order),
      order.order_id,
    );
  order.held += more;
  if (order.rebate_money) order.rebate_money += more;
  order.order_amount = amount;
  order.extract_money = feeOf(amount);
}

/** Gives the order to a shop. */
export function take(order: Order, taker: Member): void {
  order.order_state = OrderState.taken;
  order.to_id = taker.member_id;
  const shop = shopOf(taker.member_id);
  order.store_id = shop?.store_id ?? '';
  if (shop) shop.idle_point = 0;
  order.taken_at = now();
  printTaken(order);
  if (order.refused_by === taker.member_id) order.refused_by = '';
  lapseBids(order, '您报价的订单已被其他花店接走', taker.member_id);
  tellReleaser(order, '您的订单已被接收');
  if (!world.credits.some(({order_id, member_id}) => order_id === order.order_id && member_id === taker.member_id))
    world.credits.push({
      order_id: order.order_id,
      member_id: taker.member_id,
      amount: Math.round(order.order_amount * 0.03),
      earned_at: now(),
      claimed_at: 0,
    });
}

/** Ends what can no longer happen: an unanswered change request, and a passed-on order that no shop has taken. */
function lapseOpen(order: Order): void {
  for (const edit of world.edits) if (edit.order_id === order.order_id && edit.status === '0') edit.status = '3';
  const next = passedOn(order);
  if (!next || !OrderStates.waiting.includes(next.order_state)) return;
  cancel(next);
  tellReleaser(next, '您的转单已取消');
}
/** Clears up after a shop that does not make the order after all. Its credit goes, unless it was spent already. */
export function letGo(order: Order): void {
  const {order_id} = order;
  world.credits = world.credits.filter(credit => credit.order_id !== order_id || credit.spent_on);
  world.photo_refusals = world.photo_refusals.filter(refusal => refusal.order_id !== order_id);
  lapseOpen(order);
}
/** Puts the order back into the pool for all shops, without anything that the last shop has added. */
export function reopen(order: Order): void {
  letGo(order);
  Object.assign(order, {
    order_state: OrderState.open,
    order_type: order.order_type === '1' ? '2' : order.order_type,
    to_id: '0',
    store_id: '',
    taken_at: 0,
    expires_at: order.delivery_at,
    examine_status: order.examine_status === '0' ? '0' : '1',
    examine_desc: '',
    send_images: [],
    seller_remark: '',
    reminded: false,
    transferred_to: '',
  });
}

export function cancel(order: Order, state = OrderState.cancelled): void {
  const ended = state === OrderState.cancelled ? '已取消' : '已过期';
  letGo(order);
  if (order.held) giveBack(order, `订单${ended.slice(1)}退回`);
  if (OrderStates.assigned.includes(order.order_state)) tell(order.to_id, `指定给您的订单${ended}`, order, '1', '');
  order.order_state = state;
  lapseBids(order, `您报价的订单${ended}`);
}

/** The shop sends the order off. With a courier the releaser is told only once a rider has accepted. */
export function sendOff(order: Order, by: '0' | '1' | '3' | '4', deliverId = '', mobile = ''): void {
  goOn(order, OrderState.onTheWay);
  lapseOpen(order);
  Object.assign(order, {sent_by: by, deliver_id: deliverId, deliver_mobile: mobile});
  if (by === '0' || by === '3') setOut(order);
}
export function setOut(order: Order): void {
  order.sent_at = now();
  tellReleaser(order, '您的订单已开始配送');
}
export function deliver(order: Order): void {
  goOn(order, OrderState.delivered);
  lapseOpen(order);
  order.delivered_at = now();
  tellReleaser(order, '您的订单已送达，请确认收货');
}

/** What the platform adds to a subsidy order. */
export const subsidyOf = ({rebate_money, order_amount}: Order): Cents => Math.max(0, rebate_money - order_amount);
export const paySubsidy = (order: Order) =>
  moveMoney(findMember(order.to_id)!, MoneyKind.subsidy, subsidyOf(order), '补贴单补贴', about(order), order.order_id);
/** How many finished subsidy orders make a red packet. */
export const PACKET_ORDERS = 3;
/** Finishes the order, after the releaser's confirmation or its deadline, and pays the shop. */
export function finish(order: Order): void {
  const shop = findMember(order.to_id)!;
  order.order_state = OrderState.finished;
  order.finished_at = now();
  order.delivered_at ||= now();
  order.held = 0;
  const income = order.order_amount - order.extract_money;
  moveMoney(shop, MoneyKind.income, income, '订单收入', about(order), order.order_id);
  paySubsidy(order);
  tellTaker(order, income > 0 ? `订单已完成，${yuan(income + subsidyOf(order))}元已到账` : '订单已完成');
  if (!order.is_problem_order) return;
  const earned = subsidyOrders(shop.member_id).slice(0, PACKET_ORDERS);
  if (earned.length < PACKET_ORDERS) return;
  world.packets.push({
    task_id: newId(),
    member_id: shop.member_id,
    money: Math.round((earned.reduce((sum, {order_amount}) => sum + order_amount, 0) / PACKET_ORDERS) * 0.05),
    order_ids: earned.map(({order_id}) => order_id),
    earned_at: now(),
    claimed_at: 0,
  });
}
/** Finished subsidy orders that have brought no packet yet. */
export function subsidyOrders(memberId: string): Order[] {
  const counted = new Set(world.packets.flatMap(({order_ids}) => order_ids));
  return world.orders.filter(
    ({order_id, is_problem_order, to_id, order_state}) =>
      is_problem_order && to_id === memberId && order_state === OrderState.finished && !counted.has(order_id),
  );
}

/** When a passed-on order was delivered, the original one is delivered too, with the same photos. */
export function passedOnClock(): void {
  for (const order of world.orders) {
    const next = roadState(order) === OrderState.taken ? passedOn(order) : undefined;
    if (!next?.delivered_at) continue;
    deliver(order);
    // Its shop may have it on show, and waits for the releaser's money.
    tellTaker(order, '您转出的订单已送达，等待鲜花经销商确认收货');
    const {sent_at, delivered_at, send_images, confirm_images} = next;
    Object.assign(order, {sent_by: '0', sent_at, delivered_at, send_images, confirm_images});
  }
}

/** Orders and offers whose time is over, the end of a head start, the competing shop, receipts that nobody confirmed. */
export function orderClock(): void {
  const time = now();
  for (const bid of world.bids) if (bid.state === 'running' && bid.expires_at <= time) bid.state = 'lapsed';
  for (const edit of world.edits)
    if (edit.status === '0' && edit.ends_at <= time) {
      edit.status = '3';
      const order = findOrder(edit.order_id);
      if (order) tellReleaser(order, '花店未及时处理，订单修改申请已失效');
    }
  for (const order of world.orders) {
    const {order_state} = order;
    if (order.others_at && order.others_at <= time) {
      order.others_at = 0;
      if (order_state === OrderState.open) offer(order, ({member_id}) => !comesFirst(order, member_id));
    }
    if (order_state === OrderState.toPay && order.add_time + PAY_TIME <= time) cancel(order, OrderState.expired);
    else if (order_state === OrderState.open && order.rival_id && order.rival_at && order.rival_at <= time) {
      const rival = findMember(order.rival_id);
      order.rival_id = '';
      if (rival) take(order, rival);
    } else if (OrderStates.waiting.includes(order_state) && order.paid_at && order.expires_at <= time) {
      cancel(order, OrderState.expired);
      tellReleaser(order, '没有花店接单，订单已过期，货款已退回');
    } else if (order_state === OrderState.delivered && order.delivered_at + 7 * DAY <= time) {
      finish(order);
      tellReleaser(order, '订单已自动确认收货，货款已付给花店');
    }
  }
}
