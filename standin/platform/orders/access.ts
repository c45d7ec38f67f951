import {type Call, need} from '../answers';
import {findOrder} from './flow';
import type {Order} from './records';

/** Who asks has released the order, or has it to make. */
export type Side = 'member_id' | 'to_id';

/** The order that is asked about, on the asker's side of it and in one of the states. */
export function orderOf(call: Call, side: Side, states: string[] = [], id = call.text('order_id')): Order {
  const order = findOrder(id);
  need(order?.[side] === call.me.member_id, '订单不存在');
  need(!states.length || states.includes(order.order_state), '订单状态已变化，请刷新后再试');
  return order;
}

/** The same for whoever has one of the two sides. */
export function sharedOrder(call: Call): Order {
  const order = findOrder(call.text('order_id'));
  need(order && [order.member_id, order.to_id].includes(call.me.member_id), '订单不存在');
  return order;
}
