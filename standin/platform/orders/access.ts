import {type Call, need} from '../answers';
import {groupOf} from '../staff/rights';
import {world} from '../world';
import {findOrder} from './flow';
import type {Order} from './records';

/** Who asks has released the order, or has it to make. */
export type Side = 'member_id' | 'to_id';

/**
 * Whether whoever asks has that side of the order; every request about an order and every list ask here. What the owner
 * and his other employees have released is an employee's to see and to change only where his group shows all orders.
 */
export function hasSide({me, account}: Pick<Call, 'me' | 'account'>, side: Side, order?: Order): order is Order {
  if (order?.[side] !== me.member_id) return false;
  return (
    side === 'to_id' || !account || order.account_id === account.account_id || groupOf(account)?.show_order === '1'
  );
}

/** The order that is asked about, on the asker's side of it and in one of the states. */
export function orderOf(call: Call, side: Side, states: string[] = [], id = call.text('order_id')): Order {
  const order = findOrder(id);
  need(hasSide(call, side, order), '订单不存在');
  need(!states.length || states.includes(order.order_state), '订单状态已变化，请刷新后再试');
  return order;
}

/** The same for whoever has one of the two sides. */
export function sharedOrder(call: Call): Order {
  const order = findOrder(call.text('order_id'));
  need(hasSide(call, 'member_id', order) || hasSide(call, 'to_id', order), '订单不存在');
  return order!;
}

/** Orders that whoever asks has released. */
export const releasedBy = (call: Call): Order[] => world.orders.filter(order => hasSide(call, 'member_id', order));
