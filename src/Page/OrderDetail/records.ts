import type {JumpData} from '../../model/jump';
import type {Order, OrderButtonStatus, OrderGoods} from '../../model/order';
import type {Flag} from '../../util';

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

/** The order itself, as both details have it. */
export interface DetailOrder extends Order, OrderButtonStatus {
  button_status?: OrderButtonStatus;
  goods_arr?: OrderGoods[];
  quantity?: Flag;
  attachments?: string[];
  // Who is part of it
  member_id?: string;
  member_name?: string;
  to_id?: string;
  store_id?: string;
  store_name?: string;
  /** Numbers of the other side. */
  phoneArr?: string[];
  receive_name?: string;
  /** Perhaps masked with "*". */
  receive_mobile?: string;
  receive_mobile_tips?: string;
  send_name?: string;
  send_mobile?: string;
  /** Longitude and latitude of the shop. */
  store_x_axis?: string;
  store_y_axis?: string;
  // Money and words
  is_problem_order?: Flag;
  rebate_money?: string;
  max_rebate_rate?: Flag;
  extract_money?: string;
  extract_txt?: string;
  real_receive_money?: string;
  card_description?: string;
  remark?: string;
  invoice_title?: string;
  seller_order?: string;
  third_store_name?: string;
  add_time?: Flag;
  // On the way
  /** Member id of who delivers it, with "_" and the account id for a sub-account. */
  bd_deliver_id?: string;
  is_in_bd_deliver_date?: Flag;
  /** Seconds left to answer an after-sale application, and until a ruling takes effect. */
  appeal_needtime_residue?: Flag;
  violation_end_time?: Flag;
  /** Until when the receipt counts as confirmed, in words. */
  left_msg?: string;
  // How the releaser stands to the shop
  is_hezuo_store?: Flag;
  is_member_black?: Flag;
  is_printed?: Flag;
  /** '1': photos may also come from the album. */
  is_select_photo?: Flag;
}

/** What surrounds an order in its detail. */
export interface DetailRecord {
  order_info?: DetailOrder;
  is_order_good?: Flag;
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
