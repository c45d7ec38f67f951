/*
 * Keeps the courier parcels in world.parcels: sendParcel adds one as its order is sent off, and
 * parcelClock moves it along until the order is delivered. A parcel's progress is the length of
 * its log, newest entry first, so nothing else may add to that log.
 */
import {OrderState} from '../../../src/model/order';
import {now, world} from '../world';
import {deliver, findOrder, roadState, sendOff} from './flow';
import type {Order} from './records';

export const expressCompanies = [
  {kd_company: '顺丰速运', kd_company_code: 'shunfeng'},
  {kd_company: '京东物流', kd_company_code: 'jd'},
  {kd_company: '中通快递', kd_company_code: 'zhongtong'},
  {kd_company: '圆通速递', kd_company_code: 'yuantong'},
  {kd_company: '申通快递', kd_company_code: 'shentong'},
  {kd_company: '韵达快递', kd_company_code: 'yunda'},
  {kd_company: '邮政EMS', kd_company_code: 'ems'},
];
export const parcelOf = (orderId: string) => world.parcels.findLast(({order_id}) => order_id === orderId);

export function sendParcel(order: Order, company: string, company_code: string, number: string): void {
  // Runs before the push, so if it throws, no parcel is recorded.
  sendOff(order, '3');
  world.parcels.push({
    order_id: order.order_id,
    company,
    company_code,
    number,
    sent_at: now(),
    log: [{text: '花店已发货，等待快递员揽收', time: now()}],
  });
}

const stops = ['快递员已揽收', '快件运输中', '快件正在派送', '快件已签收'];
/** A parcel reaches its next stop every minute; with the last one the flowers are there. */
export function parcelClock(): void {
  // The log starts with one entry, so the stops fall due 60, 120, 180 and 240 seconds after
  // sent_at. The inner loop catches up on several stops in one call.
  for (const {order_id, sent_at, log} of world.parcels)
    while (log.length <= stops.length && sent_at + log.length * 60 <= now()) {
      log.unshift({text: stops[log.length - 1], time: sent_at + log.length * 60});
      const order = findOrder(order_id);
      // Five entries mean the last stop is reached. The state check leaves alone an order that is
      // no longer on the way.
      if (log.length > stops.length && order && roadState(order) === OrderState.onTheWay) deliver(order);
    }
}
