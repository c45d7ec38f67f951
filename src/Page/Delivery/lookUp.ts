import {type Answer, ask} from '../../api/ask';
import {judge, type Told} from '../../services/proof';
import {type DeliveryOrderDetail, type DeliveryOrderStatus, deliveryStatusOf} from './records';

/** The newest delivery of a flower order; `isOutside`: ordered from outside platforms, not from the courier service. */
export async function readDelivery(
  order_id: string,
  isOutside: boolean,
  fails = '加载失败',
): Promise<Answer<DeliveryOrderDetail>> {
  const answer = await ask(isOutside ? 'ps_delivery_detail' : 'delivery/show', {order_id});
  return answer.ok ? answer : {...answer, msg: answer.msg || fails};
}

/** For `write`: tells after a lost answer, by what the delivery is now, whether a change was made. */
export const lookUp =
  (order_id: string, isOutside: boolean, isMade: (state?: DeliveryOrderStatus, id?: string) => boolean) =>
  async (): Promise<Told> => {
    const {ok, data, silent} = await readDelivery(order_id, isOutside);
    if (silent) return undefined;
    return ok && data ? judge(now => isMade(deliveryStatusOf(now), String(now.id)), data) : isMade();
  };
