import type {InCase, Order, OrderButtonStatus} from '../../model/order';
import type {Flag} from '../../util';

/** The shop's standing, as it comes with an order that was assigned to it. */
interface PointStoreInfo {
  is_sfrz?: Flag;
  year_money_status?: Flag;
  year_money_msg?: string;
  year_money_button?: string;
  is_qiangzhi?: Flag;
  store_price_text?: string;
}

/** An order that the shop has taken, or that was assigned to it. */
export interface ReceivedOrder extends Order, InCase {
  button_status?: OrderButtonStatus;
  payment_amount?: string;
  /** Who has released it. */
  member_id?: string;
  member_name?: string;
  is_printed?: Flag;

  /** '1': the flowers may leave now; else `delivery_error_msg` says why not. */
  is_delivery?: Flag;
  delivery_error_msg?: string;
  /** '1': a courier order exists for it. */
  is_kuaisong_order?: Flag;
  /** The platform that has it: 'dada', 'ss', … */
  kuaisong_order_platform?: string;
  /** '1': an outside platform brings it. */
  is_three_delivery?: Flag;
  /** '0': only the shop itself can bring it. */
  is_support_three_delivery?: Flag;
  /** '1': the shop may not bring it itself. */
  is_not_self_distribution?: Flag;
  is_jd_dada?: Flag;
  /** '1': a delivery platform is suggested before the shop sets off itself. */
  is_tancuhang?: Flag;
  bd_deliver_id?: string;
  deliver_mobile?: string;
  /** Only in the detail. */
  delivery_info?: {de_member_phone?: string};
  is_select_photo?: Flag;

  refund_num?: Flag;
  order_edit_id?: string;
  point_store_info?: PointStoreInfo;

  new_label?: {title?: string; show_type?: Flag}[];
  seller_remark?: string;
  is_order_good?: Flag;
  is_problem_order?: Flag;
  max_rebate_rate?: Flag;
  /** The order was changed after the shop had taken it. */
  is_upe_order?: Flag;
  left_msg?: string;
  refund_buy_amount?: string;
  store_x_axis?: string;
  store_y_axis?: string;

  /** A line that leads elsewhere: jump code, address, words. */
  seo_ad_type?: Flag;
  seo_ad_http?: string;
  seo_ad_url?: string;
  fileName?: string;
  version?: string;
  downloadUrl?: string;
}
