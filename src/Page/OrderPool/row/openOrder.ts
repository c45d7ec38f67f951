import {PushToPage} from '../../../navigation';
import {type OrderPageType, OrderReceiveType} from '../codes';
import type {PoolOrder} from '../records';

/** Opens an order that was tapped in a list: the shop's own once it has it, else as it stands in the pool. */
export function openOrder(
  {order_id, order_state}: PoolOrder,
  pageType: OrderPageType,
  outcome: OrderReceiveType = OrderReceiveType.UnderWay,
): void {
  if (outcome === OrderReceiveType.Received) PushToPage('ReceiveOrderDetailPage', {order_id});
  else PushToPage('WaitReceiveOrderDetailPage', {order_id, order_state, pageType});
}
