import type {Order} from '../orders/records';
import type {StaffRecords} from './records';

/** Some of the releaser's orders were placed by his dispatcher. */
export function seedStaff(_start: number, orders: Order[]): StaffRecords {
  for (const order of orders)
    if (order.member_id === '10002' && Number(order.order_id) % 3 === 0) order.account_id = '61';
  return {};
}
