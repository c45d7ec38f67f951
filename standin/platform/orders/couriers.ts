import {OrderState} from '../../../src/model/order';
import {moveMoney} from '../money';
import type {Courier} from '../records/delivery';
import {MoneyKind} from '../records/money';
import {findMember, now, world} from '../world';
import {deliver, findOrder, goOn, roadState, sendOff} from './flow';

/** The newest courier order of a flower order. */
export const courierOf = (orderId: string) => world.couriers.findLast(({order_id}) => order_id === orderId);
/** One that still counts: not cancelled. */
export const activeCourier = (orderId: string) => {
  const courier = courierOf(orderId);
  return courier && courier.status !== 7 ? courier : undefined;
};

const note = (courier: Courier, text: string) => courier.log.unshift({text, time: now()});

/** The flowers still wait for this one. */
export const awaitsPayment = ({status, order_id}: Courier) =>
  status === 0 && roadState(findOrder(order_id)!) === OrderState.taken;
/** Paid: a rider is looked for and the flower order is on its way. */
export function callRider(courier: Courier): void {
  Object.assign(courier, {status: 1, moved_at: now()});
  note(courier, '订单已支付，等待骑手接单');
  sendOff(findOrder(courier.order_id)!, courier.outside ? '4' : '1');
}

/** What the shop owes when it cancels: nothing before a rider comes. */
export const cancelCost = ({status}: Courier) => (status >= 2 ? 200 : 0);
export function cancelCourier(courier: Courier): void {
  const order = findOrder(courier.order_id)!;
  const paid = courier.status > 0 ? courier.price + courier.tips : 0;
  const back = Math.max(0, paid - cancelCost(courier));
  moveMoney(findMember(courier.member_id)!, MoneyKind.expense, back, '配送费退回', '配送订单取消', courier.order_id);
  courier.status = 7;
  note(courier, '配送订单已取消');
  if (roadState(order) !== OrderState.onTheWay) return;
  goOn(order, OrderState.taken);
  Object.assign(order, {sent_by: '', sent_at: 0});
}

/** The flowers are there, unless somebody has said so before. */
export function arrive(courier: Courier): void {
  const order = findOrder(courier.order_id)!;
  if (roadState(order) === OrderState.onTheWay) deliver(order);
}
const words = ['', '', '骑手已接单，正在前往取件', '骑手已取件，正在配送', '订单已送达'];
function moveOn(courier: Courier): void {
  courier.status += 1;
  courier.moved_at = now();
  note(courier, words[courier.status]);
  if (courier.status === 4) arrive(courier);
}

/** Unpaid courier orders lapse after half an hour; riders need a minute for each step. */
export function courierClock(): void {
  for (const courier of world.couriers) {
    if (courier.status === 0 && courier.created_at + 1800 <= now()) cancelCourier(courier);
    while (courier.status >= 1 && courier.status <= 3 && courier.moved_at && courier.moved_at + 60 <= now()) {
      const at = courier.moved_at + 60;
      moveOn(courier);
      courier.moved_at = at;
    }
  }
}

/** The platform's word on a rider: one step on, or the receiver cannot be reached. */
export function decideCourier(id: string, outcome: 'pass' | 'refuse', text: string): void {
  const courier = world.couriers.find(entry => entry.id === id) ?? courierOf(id);
  if (!courier || courier.status < 1 || courier.status > 3) return;
  if (outcome === 'pass') moveOn(courier);
  else {
    courier.status = 8;
    note(courier, text || '收货人无法联系');
  }
}
