import {type Answer, ask} from '../../api/ask';
import {type DeliveryOrderDetail, type DeliveryOrderStatus, deliveryStatusOf} from './records';

/** The newest delivery of a flower order; `isOutside`: ordered from outside platforms, not from the courier service. */
export const readDelivery = (order_id: string, isOutside: boolean): Promise<Answer<DeliveryOrderDetail>> =>
  ask(isOutside ? 'ps_delivery_detail' : 'delivery/show', {order_id});

/** Tells after a lost answer whether a change was made, by what the delivery is now; nothing is known of none. */
export function lookUp(
  order_id: string,
  isOutside: boolean,
  isMade: (state?: DeliveryOrderStatus, id?: string) => boolean,
): {reload: () => Promise<boolean>; made: () => boolean} {
  let made = false;
  return {
    reload: async () => {
      const {ok, data, silent} = await readDelivery(order_id, isOutside);
      const now = ok ? data : undefined;
      made = !silent && isMade(now && deliveryStatusOf(now), now && String(now.id));
      return !silent;
    },
    made: () => made,
  };
}
