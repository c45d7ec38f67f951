type Text = string | number;

/** The kinds of mall orders. */
export const HcOrderType = {
  normal: 0,
  /** From a purchase requirement. */
  require: 1,
  coupon: 2,
  Group: 3,
  /** What a shop had left over. */
  Surplus: 4,
  /** Sold within the supplier's city. */
  SameCity: 9,
} as const;

/** The tabs of a supplier's orders, by the code that the server knows them by. */
export const HcSOrderStatus = {
  All: '',
  /** Quotes on purchase requirements. */
  HadQuotation: '1',
  WaitDelivery: '2',
  WaitReceive: '3',
  Refund: '4',
  Evaluate: '5',
} as const;
export type HcSOrderStatus = (typeof HcSOrderStatus)[keyof typeof HcSOrderStatus];

/** How many orders wait in each tab, and in the parts of some. */
export interface HcSOrderCounts {
  bidding_nums?: Text;
  wait_send_nums?: Text;
  wait_recv_nums?: Text;
  refund_nums?: Text;
  wait_comment?: Text;
  supplier_in_nums?: Text;
  supplier_deal_nums?: Text;
  arbitration_nums?: Text;
  wait_delivery_nums?: Text;
  wait_ziti_nums?: Text;
}

/** The `bidding_status` of a quote that came to nothing. */
export const QUOTE_FAILED = 2;

/** What the server offers to do with an order. */
export interface HcSOrderButton {
  alias?: string;
  title?: string;
  /** "B" stands out. */
  style?: string;
}
export interface HcSStockoutGoods {
  goods_name?: string;
  /** The grade. */
  specifications?: string;
  out_of_stock_quantity?: Text;
  goods_unit?: string;
}
export interface ListedGoods {
  goods_name?: string;
  goods_image?: string;
  goods_number?: Text;
}
/** One order in the supplier's list, or one of its quotes. */
export interface HcSOrderRow {
  order_id?: Text;
  order_sn?: string;
  /** Of the quote, where the row is one. */
  id?: Text;
  order_type?: number;
  /** 3: the supplier has to answer a refund, or time does it. */
  order_state?: number;
  order_state_string?: string;
  /** Who gets the flowers. */
  consignee_name?: string;
  buyer_avatar?: string;
  order_goods?: ListedGoods[];
  total_goods_pay_price?: Text;
  /** Unix seconds. */
  add_time?: number;
  refund_id?: Text;
  order_refund_txt?: string;
  /** Seconds until the refund is granted by itself. */
  order_refund_auto_time?: number;
  /** The same as a moment, in milliseconds; the app sets it. */
  refund_end?: number;
  is_group_order?: number;
  bidding_status?: number;
  bidding_fail_reason?: string;
  button_new?: HcSOrderButton[];
  /** Of a quote. */
  button?: HcSOrderButton[];
  refund_goods?: HcSStockoutGoods[];
}

/** Which orders a list shows besides its tab. */
export interface OrderFilter {
  /** An `HcOrderType` as text; '' for all. */
  order_type: string;
  /** Yuan, as typed. */
  min_price: string;
  max_price: string;
  /** Ordered within so many days, 1 for today; '' for any time. */
  days: string;
}

export interface OrderGoods extends ListedGoods {
  goods_id?: Text;
  /** The list price, and what a piece has cost. */
  origin_price?: Text;
  goods_price?: Text;
  goods_pay_price?: Text;
  /** The grade: a letter, or "统货" for ungraded flowers; of consumables the size. */
  specifications?: string;
  goods_description?: string;
  flower_head?: string;
  maturity?: string;
  /** What a piece holds. */
  goods_num?: Text;
  goods_unit_num?: Text;
  goods_unit_number?: Text;
  goods_unit?: string;
  out_of_stock_quantity?: Text;
  total_goods_amount?: Text;
}
export interface TeamMember {
  member_avatar?: string;
  member_name?: string;
  /** As text. */
  add_time?: string;
}
/** A mall order in full, for its buyer and its supplier. */
export interface HcOrderDetail {
  order_id?: Text;
  order_sn?: string;
  order_type?: number;
  goods_type?: number;
  order_state_string?: string;
  /** The latest first. */
  order_log?: {log_msg?: string; log_time_txt?: string}[];
  province_name?: string;
  city_name?: string;
  area_name?: string;
  address_info?: string;
  consignee_name?: string;
  consignee_mobile?: string;
  order_message?: string;
  /** Unix seconds. */
  add_time?: number;
  delivery_time?: number;
  /** With `city_delivery_type` 2 the buyer fetches it. */
  is_city_order?: number;
  city_delivery_type?: number;
  ziti_info?: {ziti_time?: string};
  order_list?: {supplier_id?: Text; supplier_name?: string; supplier_grade?: number}[];
  order_goods?: OrderGoods[];
  total_goods_pay_price?: Text;
  is_group_order?: number;
  /** Who has bought with the group, the initiator first. */
  team_data?: TeamMember[];
  refund_id?: Text;
  order_refund_txt?: string;
  /** The buyer's review, or the platform's in its place. */
  comment?: {score?: Text; content?: string; add_time?: string};
}
/** One order in the buyer's list. */
export type BoughtRow = Pick<
  HcOrderDetail,
  | 'order_sn'
  | 'order_state_string'
  | 'order_list'
  | 'order_goods'
  | 'total_goods_pay_price'
  | 'refund_id'
  | 'order_refund_txt'
>;

/** What a buyer got back when the order was shipped. */
export interface HcOrderRefundSummary {
  refund_freight?: Text;
  refund_packing_cost?: Text;
  /** For goods that were out of stock. */
  refund_order_amount?: Text;
  refund_all_amount?: Text;
  refund_time?: string;
}
