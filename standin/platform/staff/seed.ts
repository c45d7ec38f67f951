import type {Order} from '../orders/records';

/** Some of the releaser's orders were placed by his dispatcher. */
export function seedStaff(_start: number, orders: Order[]): object {
  for (const order of orders)
    if (order.member_id === '10002' && Number(order.order_id) % 3 === 0) order.account_id = '61';
  return {};
}
