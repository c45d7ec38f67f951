import type {JumpData} from '../../../model/jump';
import type {OrderGoods} from '../../../model/order';
import {OrderState, OrderStates} from '../../../model/order';
import {type Flag, isOn, recordIn, recordsIn} from '../../../util';
import {OrderStatus} from '../codes';
import {type PoolOrder, type PromptConfig, withWholeAmount} from '../records';

/** A delivery of a subscription. */
interface Week {
  order_id: string;
  order_amount?: string;
  quantity?: string | number;
  goods_thumb?: string;
  goods_material?: string;
  delivery_date?: string;
}
export interface DetailGoods extends OrderGoods {
  /** Which delivery of a subscription the goods belong to. */
  deliveryTime?: string;
}
export interface Dealer {
  member_id?: string | number;
  member_name?: string;
  member_avatar?: string;
  member_mobile?: string;
  /** Orders that the shop has done for this dealer. */
  cooperation_num?: string | number;
}
type Count = string | number;

/** An order in full, with the standing of the shop that looks at it. */
export interface DetailOrder extends PoolOrder {
  order_goods?: DetailGoods[];
  baoyue_list?: Week[];
  quantity?: Count;
  card_description?: string;
  remark?: string;
  isinvoice?: Flag;
  store_price_timeout?: string;
  /** Advice under the order, '1' leads to priority grabbing. */
  seller_btn_tips?: string;
  seller_btn_type?: Flag;
  /** The shop wants no more notices of this order. */
  is_no_accept?: Flag;
  no_accept_order_txt?: string;
  /** Why the shop's quote was not chosen. */
  diagnosis_array?: {robbed_reason?: string; is_dis_icon?: Flag; is_dis_credit_score?: Flag};
  big_shot_data?: {desc?: string; label?: string};
  is_new_low_credit?: Flag;
  is_new_low_credit_txt?: string;

  prompt_config?: PromptConfig;

  buyer_info?: Dealer;
  total_num?: Count;
  month_num?: Count;
  seven_num?: Count;
  refund_num?: Count;
  hand_num?: Count;
  auto_num?: Count;
  claim_point?: Count;
  complain_point?: Count;
  cancel_point?: Count;
  black_point?: Count;

  adv_data_new?: JumpData[];
  adv_data_new2?: JumpData[];
  is_show_hc_sec?: Flag;
  seo_ad_url?: string;
  seo_ad_type?: Flag;
  seo_ad_http?: string;
  seo_adv_id?: string;
  seo_adv_pic?: string;
  fileName?: string;
  version?: string;
  downloadUrl?: string;
}

/** How the order stands for the shop that looks at it. */
export function orderStatusOf({order_state, expired_time}: Partial<DetailOrder>): OrderStatus {
  const state = String(order_state);
  const end = Number(expired_time) || 0;
  if (state === OrderState.open)
    return end && end * 1000 <= Date.now() ? OrderStatus.OrderStatus_LoseEfficacy : OrderStatus.OrderStatus_Wait;
  if (state === OrderState.toPay) return OrderStatus.OrderStatus_WaitPay;
  // The smaller codes are those of orders that nobody will make, and of after-sale.
  if (Number(state) < Number(OrderState.toPay) && !OrderStates.afterSale.includes(state))
    return OrderStatus.OrderStatus_LoseEfficacy;
  return state === OrderState.toAssigned ? OrderStatus.OrderStatus_WaitMeReceive : OrderStatus.OrderStatus_HadReceive;
}

const addresses = (list?: string[]) => (Array.isArray(list) ? list.filter(url => typeof url === 'string') : []);

/** An order as the server sent it, its lists and records made sure of. */
export function readOrder(answer: DetailOrder | undefined): DetailOrder {
  const order = recordIn(answer) as DetailOrder;
  return withDeliveries({
    ...order,
    order_goods: recordsIn(order.order_goods).map(goods => ({
      ...goods,
      goods_image: addresses(goods.goods_image),
      goods_image_picture: addresses(goods.goods_image_picture),
    })),
    baoyue_list: recordsIn(order.baoyue_list),
    adv_data_new: recordsIn(order.adv_data_new),
    adv_data_new2: recordsIn(order.adv_data_new2),
    buyer_info: recordIn(order.buyer_info),
    accept_order_store: recordIn(order.accept_order_store),
    diagnosis_array: recordIn(order.diagnosis_array),
    big_shot_data: recordIn(order.big_shot_data),
    prompt_config: recordIn(order.prompt_config),
  });
}

/** A subscription is shown and paid as a whole: one entry of goods for each delivery, and the sum of all. */
export function withDeliveries(order: DetailOrder): DetailOrder {
  const weeks = order.baoyue_list;
  if (!isOn(order.is_baoyue) || !weeks?.length) return order;
  return {
    ...withWholeAmount(order),
    quantity: weeks.reduce((sum, {quantity}) => sum + (Number(quantity) || 0), 0),
    order_goods: weeks.map(({quantity, goods_thumb = '', goods_material, delivery_date = ''}, at) => ({
      quantity: quantity || '0',
      goods_image: [goods_thumb],
      goods_image_picture: [goods_thumb],
      goods_material,
      deliveryTime: `第${at + 1}周（${delivery_date}）`,
    })),
  };
}

/** The shop has quoted, and another one got the order. */
export const isOutbid = ({bid, accept_order_store}: DetailOrder, ownStore = ''): boolean =>
  !!bid && !!accept_order_store?.store_id && String(accept_order_store.store_id) !== String(ownStore);

/** Where the order's text advert leads. */
export const orderAdvert = ({seo_ad_type, seo_ad_http, fileName, version, downloadUrl}: DetailOrder): JumpData => ({
  ikey: String(seo_ad_type ?? ''),
  url: seo_ad_http ?? '',
  name: '',
  fileName: fileName ?? '',
  version: version ?? '',
  downloadUrl: downloadUrl ?? '',
});
