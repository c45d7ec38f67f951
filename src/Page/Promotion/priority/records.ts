import type {PayOrderRef} from '../../../services/OutsidePayment';
import type {Flag} from '../../../util';

/** What a shop has of the service, and how many orders there are around it. */
export interface FastPushAbout {
  /** '1' while the service runs. */
  is_be_overdue?: Flag;
  cur_area_name?: {area_name?: string}[];
  /** Areas near the shop with their orders of a week. */
  zr_order_list?: {area_name?: string; c?: Flag}[];
  banner_image?: string;
}
export interface Advert {
  adv_id?: string;
  /** Where it leads: a code, an address, or neither. */
  act?: Flag;
  adv_pic?: string;
  adv_pic_url?: string;
}

export interface FastPushArea {
  area_id: string;
  area_name?: string;
  is_recommend?: Flag;
  /** The last day of what the shop has there; '' for nothing. */
  end_time?: string;
}
/** A duration with its price for the chosen areas. */
export interface FastPushPriceOption {
  month: number;
  /** Without the reductions. */
  middle_text?: Flag;
  price_money?: {order_amount?: Flag};
}
export interface FastPushCoupon {
  id: string;
  price?: Flag;
  name?: string;
  /** Its condition in words. */
  use_text?: string;
  start_time?: string;
  end_time?: string;
  is_expire?: Flag;
  /** '0' outside the days in which it can be used. */
  is_time?: Flag;
  /** The price from which it can be used. */
  level_price?: Flag;
}
/** What can be bought; the prices are those of the areas that were asked for. */
export interface FastPushOffer {
  area_list?: FastPushArea[];
  price_list?: FastPushPriceOption[];
  kabaw_list?: FastPushCoupon[];
  unclaimed_list?: FastPushCoupon[];
  protocol_url?: string;
}
export interface FastPushOrderRequest {
  /** With commas between. */
  area_ids: string;
  month: number;
  kabaw_id: string;
  /** The platform works it out itself and refuses another one. */
  pay_price: string;
  /** Where the way to the purchase began. */
  advType: string;
}
export type FastPushOrder = PayOrderRef & {order_id?: Flag};
