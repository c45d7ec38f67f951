import type {JumpData} from '../../model/jump';
import type {Order, OrderGoods} from '../../model/order';
import type {Flag} from '../../util';
import type {ReceivedOrder} from '../ReceivedOrders';
import type {ReleasedOrder} from '../ReleasedOrders';

/** A pool order that lies on the way of one that the shop has taken. */
export interface NearbyOrder extends Pick<Order, 'delivery_date' | 'order_state' | 'area_info' | 'receive_address'> {
  order_id: string;
  order_sn?: string;
  status_text?: string;
  /** Seconds left to take it. */
  limit_time?: Flag;
  /** Kilometres. */
  distance?: Flag;
  order_goods?: OrderGoods[];
  order_amount?: string;
}

/** The order itself: as the lists of both sides have it, and what only a detail tells. */
export interface DetailOrder extends ReceivedOrder, ReleasedOrder {
  goods_arr?: OrderGoods[];
  quantity?: Flag;
  attachments?: string[];
  /** Numbers of the other side. */
  phoneArr?: string[];
  receive_name?: string;
  /** Perhaps masked with "*". */
  receive_mobile?: string;
  receive_mobile_tips?: string;
  send_name?: string;
  send_mobile?: string;
  rebate_money?: string;
  extract_money?: string;
  extract_txt?: string;
  real_receive_money?: string;
  remark?: string;
  invoice_title?: string;
  seller_order?: string;
  third_store_name?: string;
  add_time?: Flag;
  is_in_bd_deliver_date?: Flag;
}

/** What surrounds an order in its detail. */
export interface DetailRecord {
  order_info?: DetailOrder;
  is_order_good?: Flag;
  /** So many shops ask for a raise. */
  bid_count?: Flag;
  nearby_order?: NearbyOrder[];
  invoice_adv?: (JumpData & {adv_title?: string; act?: Flag; adv_pic_url?: string})[];
  /** 0: the shop does not have the automatic invoices, 4: they have lapsed. */
  auto_invoice_status?: number;
  /** WeChat id of the other side. */
  wechat_name?: string;
}

/** What the releaser said about the shop. */
export interface OrderEvalData {
  /** '0' good, '1' medium, '2' bad. */
  type?: Flag;
  member_avatar?: string;
  seval_membername?: string;
  seval_addtime?: string;
  seval_comment?: string;
  comment_img?: {img?: string; real_img?: string}[];
}
