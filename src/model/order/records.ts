import type {Flag} from '../../util';

export interface OrderGoods {
  /** Thumbnails; the first one is shown. */
  goods_image?: string[];
  goods_image_picture?: string[];
  goods_material?: string;
  quantity?: string | number;
}

/** A photo of the finished flowers or of the place they were brought to. */
export interface OrderPhoto {
  img_url?: string;
  big_img_url?: string;
  /** '1': perhaps not up to standard. */
  is_no_qualified?: Flag;
  /** When it was taken. */
  add_time?: Flag;
}

/** What all lists and details say about a flower order. */
export interface Order {
  order_id: string;
  order_state?: Flag;
  /** The state in words. */
  status_info?: string;
  order_type?: Flag;
  order_amount?: string;
  /** The order's own number; on a channel order the outside shop's. */
  order_sn?: string;
  /** Where it came from: "普通订单", "抖音小店", … */
  order_source_str?: string;
  order_source?: Flag;
  order_goods?: OrderGoods[];
  /** '1': pictures or files stand in place of the goods. */
  ismobile?: Flag;
  attachment?: string[];
  delivery_date?: string;
  deliver_type?: Flag;
  area_info?: string;
  receive_address?: string;
  /** Longitude and latitude of the receiver. */
  x_axis?: string;
  y_axis?: string;
  /** Kilometres from the shop, as the server works them out. */
  distance?: string;
  examine_status?: Flag;
  examine_desc?: string;
  invoice_status?: Flag;
  /** A subscription with several deliveries. */
  is_baoyue?: Flag;
  baoyue_count?: Flag;
  baoyue_list?: {order_id: string; order_amount?: string}[];
  parent_id?: string;
  send_img_arr?: OrderPhoto[];
  confirm_img_arr?: OrderPhoto[];
}

/** Names an order in messages that may come while the member looks at another one. */
export const orderName = ({order_sn, order_id}: Pick<Order, 'order_id' | 'order_sn'>): string =>
  `订单${order_sn || order_id}`;

/** The server's flags on a taken order: each one that is set becomes a button of its shop. */
export type OrderButtonStatus = Partial<
  Record<
    | 'if_remark'
    | 'if_block'
    | 'if_cancel_block'
    | 'if_apply_chargeback'
    | 'if_store_cancel_order'
    | 'if_order_zd'
    | 'if_print'
    | 'if_cancel_complain'
    | 'if_new_remark'
    | 'if_express_detail'
    | 'if_refuse'
    | 'if_submit_examine'
    | 'if_again_submit_examine'
    | 'if_send'
    | 'if_ziti_order'
    | 'if_delivery_detail'
    | 'if_confrim'
    | 'if_ks_confirm_delivery'
    | 'if_add_tips'
    | 'if_cancel_ks_order'
    | 'if_remind'
    | 'if_appeal'
    | 'if_add_voucher'
    | 'if_view_refund_info'
    | 'if_refund'
    | 'if_view_complain'
    | 'if_complain_success'
    | 'if_comment'
    | 'if_view_comment'
    | 'if_accept'
    | 'cancel_order_transfer'
    | 'view_order_edit',
    boolean | number | string | null
  >
>;
