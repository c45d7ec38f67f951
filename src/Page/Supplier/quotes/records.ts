type Text = string | number;

/** A kind of flower that is wanted, with its price in a quote. */
export interface WantedGoods {
  id?: Text;
  goods_image_url?: string;
  goods_image_url_origin?: string;
  goods_name?: string;
  flower_head?: string;
  maturity?: string;
  /** A letter, or "统货" for ungraded flowers. */
  specifications?: string;
  goods_description?: string;
  /** What a bunch holds, in words. */
  goods_unit_number?: string;
  /** Bunches. */
  goods_number?: Text;
  /** Of a bunch. */
  price?: Text;
}
interface BiddingInfo {
  /** Above 0 when there is a quote. */
  bidding_status?: number;
  bidding_state_txt?: string;
  /** When it ends, in seconds or milliseconds. */
  effect_expire_time?: Text;
  effect_hours?: Text;
  bidding_estimated_freight?: Text;
  flower_price?: Text;
  message?: string;
}
interface Delivery {
  bidding_info?: BiddingInfo;
  /** The day on which the flowers must be sent, and a word for it. */
  delivery_time?: string;
  delivery_time_day_str?: string;
  order_address?: string;
  goods_total_nums?: Text;
  /** The flowers with the prices of the quote. */
  bidding_goods_info?: WantedGoods[];
}
/** A quote as its sender reads it later. */
export type HcSBiddingDetail = Delivery;
/** What a buyer looks for. */
export interface HcPurchaseNeedDetail extends Delivery {
  distance?: string;
  order_message?: string;
  province_name?: string;
  city_name?: string;
  area_name?: string;
  address_info?: string;
  lat?: Text;
  lng?: Text;
  /** The longitude and the latitude, in spite of their names. */
  x_lat?: Text;
  y_lat?: Text;
  /** Who looks for them. */
  zinquo_member_id?: Text;
  goods_list?: WantedGoods[];
}
export interface HcPurchaseOfferRequest {
  goods_price: (WantedGoods & {bidding_goods_pk_id?: Text})[];
  effect_hours: string;
  order_id: Text;
  message: string;
  bidding_estimated_freight: Text;
  /** 2 for a flower shop, 1 for a supplier. */
  supplier_type: 1 | 2;
  /** 1 changes the quote, 2 quotes again. */
  edit_type?: 1 | 2;
  bidding_id?: Text;
}
