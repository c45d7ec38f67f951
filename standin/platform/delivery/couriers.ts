import {OrderState} from '../../../src/model/order';
import type {Cents} from '../members/records';
import {moveMoney} from '../money/account';
import {MoneyKind} from '../money/records';
import {
  deliver,
  findOrder,
  goOn,
  isInMaking,
  isMadeElsewhere,
  roadState,
  sendOff,
  setOut,
  tellReleaser,
  tellTaker,
} from '../orders/flow';
import {findMember, now, world} from '../world';
import type {Courier} from './records';

/** The newest courier order of a flower order. */
export const courierOf = (orderId: string) => world.couriers.findLast(({order_id}) => order_id === orderId);
/** One that still counts: not cancelled. */
export const activeCourier = (orderId: string) => {
  const courier = courierOf(orderId);
  return courier && courier.status !== 7 ? courier : undefined;
};

const note = (courier: Courier, text: string) => courier.log.unshift({text, time: now()});

/** The courier order is unpaid, and the shop still has to make and send the flowers. */
export function awaitsPayment({status, order_id}: Courier): boolean {
  const order = findOrder(order_id)!;
  return status === 0 && isInMaking(order) && !isMadeElsewhere(order);
}
/** After the payment: the platforms look for a rider, and the flower order counts as on its way. */
export function callRider(courier: Courier): void {
  Object.assign(courier, {status: 1, moved_at: now()});
  note(courier, '订单已支付，等待骑手接单');
  sendOff(findOrder(courier.order_id)!, courier.outside ? '4' : '1');
}

/**
 * What cancelling costs the shop: nothing before a rider has accepted, most once he has the flowers, never more than it
 * has paid.
 */
export const cancelCost = ({status, price, tips}: Courier): Cents =>
  Math.min({2: 200, 3: 500}[status] ?? 0, price + tips);
function payBack({member_id, order_id}: Courier, amount: Cents, why: string): void {
  if (!amount) return;
  moveMoney(findMember(member_id)!, MoneyKind.expense, amount, '配送费退回', why, order_id);
}
/** Cancels a courier order: the shop gets back what it has paid less `cost`, and the flowers have to be sent again. */
export function cancelCourier(
  courier: Courier,
  cost = cancelCost(courier),
  why = '配送订单已取消',
  news = '配送已取消，鲜花等待重新配送',
): void {
  const order = findOrder(courier.order_id)!;
  const hadRider = courier.status > 1;
  if (courier.status > 0) payBack(courier, courier.price + courier.tips - cost, why);
  courier.status = 7;
  note(courier, why);
  if (roadState(order) !== OrderState.onTheWay) return;
  goOn(order, OrderState.taken);
  Object.assign(order, {sent_by: '', sent_at: 0});
  const isHeldUp = !isInMaking(order);
  tellTaker(order, isHeldUp ? `${why}，处理退款申请后可重新配送` : news);
  // Before that the releaser has heard of no delivery.
  if (hadRider) tellReleaser(order, isHeldUp ? '配送已取消' : '配送已取消，花店将重新安排');
}
/** The shop cancels. A rider who has the flowers brings them back first. */
export function callOff(courier: Courier) {
  if (courier.status !== 3) return cancelCourier(courier);
  Object.assign(courier, {status: 20, moved_at: now()});
  note(courier, '正在取消，骑手将送回鲜花');
}

/** The rider has delivered the flowers; the shop may have reported that already. */
function arrive(courier: Courier): void {
  const order = findOrder(courier.order_id)!;
  if (roadState(order) === OrderState.onTheWay) deliver(order);
  if (order.delivered_at) return;
  // The order ended with a refund while the rider was on his way, so the releaser has nothing to confirm.
  order.delivered_at = now();
  tellReleaser(order, words[4]);
}
/** What the network takes for calling these platforms. */
export const priceOf = (platforms: Courier['platforms']): Cents =>
  platforms.reduce((sum, {price, own}) => sum + (own ? 0 : price), 0);
/** One of the platforms has a rider; what was paid for the others comes back. */
function accept(courier: Courier): void {
  const [first, ...others] = courier.platforms;
  payBack(courier, priceOf(others), `${first.name}已接单，其余平台配送费退回`);
  Object.assign(courier, {platforms: [first], price: priceOf([first])});
}
function fail(courier: Courier, why = '收货人无法联系'): void {
  courier.status = 8;
  note(courier, why);
  const order = findOrder(courier.order_id)!;
  tellTaker(order, '骑手无法送达，请尽快处理');
  tellReleaser(order, '收货人无法联系，花店正在处理');
}
const riderGivesUp = (courier: Courier, why = '骑手已取消订单'): void =>
  cancelCourier(courier, 0, why, '骑手已取消配送，请重新安排');
const words = ['', '', '骑手已接单，正在前往取件', '骑手已取件，正在配送', '订单已送达'];
/** To try out what can go wrong: with these words in the receiver's address the rider cancels, or finds nobody. */
const NO_RIDER = '骑手取消';
const NOBODY_THERE = '无人签收';
function moveOn(courier: Courier) {
  const {status, places} = courier;
  if (status === 20) return cancelCourier(courier, cancelCost({...courier, status: 3}));
  if (status === 2 && places.re_address?.includes(NO_RIDER)) return riderGivesUp(courier);
  if (status === 3 && places.re_address?.includes(NOBODY_THERE)) return fail(courier);
  if (status === 1) accept(courier);
  courier.status += 1;
  courier.moved_at = now();
  note(courier, words[courier.status]);
  const order = findOrder(courier.order_id)!;
  // Both sides follow the rider on a map, so both are told of each step. `arrive` tells the releaser of the last one.
  tellTaker(order, words[courier.status]);
  if (courier.status === 2) setOut(order);
  else if (courier.status === 4) arrive(courier);
  else tellReleaser(order, words[courier.status]);
}

/** Seconds that each state takes. */
const TAKES: Record<number, number> = {1: 60, 2: 60, 3: 120, 20: 60};
/** Cancels courier orders that were not paid within half an hour, and moves the riders of the others on. */
export function courierClock(): void {
  for (const courier of world.couriers) {
    if (courier.status === 0 && courier.created_at + 1800 <= now()) cancelCourier(courier);
    while (TAKES[courier.status] && courier.moved_at && courier.moved_at + TAKES[courier.status] <= now()) {
      const at = courier.moved_at + TAKES[courier.status];
      moveOn(courier);
      courier.moved_at = at;
    }
  }
}

/** Where the rider is, as a part of the way from the shop to the receiver; before the shop it is below 0. */
export function riderAt({status, moved_at}: Courier): number | undefined {
  if (status !== 2 && status !== 3) return status === 4 ? 1 : undefined;
  const part = moved_at ? Math.min(1, (now() - moved_at) / TAKES[status]) : 0.5;
  return status === 2 ? (part - 1) / 4 : part;
}

/** The platform's word on a rider: one step on, the receiver cannot be reached, or the rider cancels. */
export function decideCourier(id: string, outcome: 'pass' | 'refuse', text: string): void {
  const courier = world.couriers.find(entry => entry.id === id) ?? courierOf(id);
  if (!courier || courier.status < 1 || courier.status > 3) return;
  if (outcome === 'pass') moveOn(courier);
  else if (text.includes('取消')) riderGivesUp(courier, text);
  else fail(courier, text || undefined);
}
