/*
 * Creates four takeaway orders for shop 10001, in the states '0', '5', '10' and '20'. They share
 * one delivery slot and one set of defaults, and differ in goods, price and a few overridden
 * fields.
 */
import {slotIn} from '../orders/slots';
import {HOUR} from '../world';
import type {TakeawayOrder, TakeawayRecords} from './records';

/** Orders of takeaway platforms for the receiving shop: to accept, to deliver, urged and with a refund asked. */
export function seedTakeaway(start: number): TakeawayRecords {
  const tonight = slotIn(0, '8', start);
  // Moves on to the next slot when the first is an hour or less away, so the orders do not start
  // out nearly due.
  const due = tonight.delivery_at - start > HOUR ? tonight : slotIn(1, '8', start);
  const order = (
    id: number,
    type: string,
    order_status: string,
    goods: [image: string, material: string],
    total: number,
    own: Partial<TakeawayOrder> = {},
  ): TakeawayOrder => {
    // `total` is given in yuan and stored in cents, the fee being 5% of it: 168 becomes 16800 and
    // 840. Acceptance stays open for 2400 seconds, or 40 minutes.
    return {
      order_id: String(id),
      order_sn: `27${id}5310084${id}`,
      member_id: '10001',
      type,
      order_status,
      next_status: '',
      next_at: 0,
      accept_until: start + 2400,
      transferred_to: '',
      receive_name: '江女士',
      receive_mobile: '13700003301_4471',
      address: '杭州市西湖区 文溪大厦B座1106',
      ...due,
      send_name: '何先生',
      send_mobile: '13600003302',
      goods_material: goods[1],
      images: [`flowers/${goods[0]}`, `flowers/${goods[0]}-b`],
      quantity: 1,
      total: total * 100,
      fee: total * 5,
      card_description: '生日快乐！',
      order_remark: '',
      ...own,
    };
  };
  return {
    takeaways: [
      order(871, '4', '0', ['rose-red-11', '红玫瑰11枝配尤加利'], 168, {order_remark: '到了请打电话，不要敲门'}),
      order(872, '3', '5', ['sunflower-6', '向日葵6枝配雏菊'], 118, {receive_name: '蒋先生', card_description: ''}),
      order(873, '7', '10', ['tulip-10', '郁金香10枝配蕾丝花'], 138, {receive_name: '祝女士'}),
      order(874, '4', '20', ['carnation-12', '康乃馨12枝手提花篮'], 156, {receive_name: '殷阿姨'}),
    ],
  };
}
