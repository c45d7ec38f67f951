import type {Flag} from '../../util';

/** What is on sale, and where the member's shop is. */
export interface PrinterInfo {
  printer_config?: {
    printer_price_img?: string;
    printer_video?: string;
    printer_title?: string;
    printer_sub_title?: string;
  };
  /** Receives the parcel unless the member says otherwise. */
  store_info?: PrinterStore;
  printer_color?: PrinterColor[];
  /** '1': `active_url` opens after a purchase. */
  is_active?: Flag;
  active_url?: string;
}
export interface PrinterStore {
  store_name?: string;
  store_mobile?: string;
  /** Province, city and district in one text. */
  area_info?: string;
  store_address?: string;
}
export interface PrinterColor {
  color_id: Flag;
  color_name?: string;
  color_img?: string;
  price?: Flag;
  market_price?: Flag;
}
/** Who else receives the parcel. */
export interface PrinterConsignee {
  userName?: string;
  userPhone?: string;
  selectAddress?: {province?: string; city?: string; area?: string; name?: string; address?: string};
}
export interface PrinterCoupon {
  member_kabaw_id: Flag;
  /** What it takes off. */
  price?: Flag;
  is_selected?: boolean;
}
export interface PrinterBuyParams {
  color_id?: Flag;
  number: number;
  name: string;
  mobile: string;
  city: string;
  address: string;
  member_kabaw_id?: Flag;
}
export interface PrinterOrder {
  order_sn: string;
  amount: Flag;
}

/** A purchase of printers, with the way of its parcel: the newest step first. */
export interface PrinterPurchaseRecord {
  order_sn: string;
  price?: Flag;
  express?: string;
  express_order?: string;
  express_info?: PrinterShippingStep[];
  /** How far its last refund is; '' without one, absent while nobody knows. */
  refund_status?: Flag;
}
export interface PrinterShippingStep {
  status?: string;
  title?: string;
  time?: string;
}
/** Of a shipping step: the parcel has left. */
export const SHIPPED = '已发货';

/** The member's printer. 1 is healthy, and on; 2 is off. */
export interface PrinterSettingInfo {
  internet?: Flag;
  paper?: Flag;
  total_print?: number;
  today_print?: number;
  week_print?: number;
  month_print?: number;
  fail_print?: number;
  vioce_status?: Flag;
  privacy_status?: Flag;
  zinquo_auto_print?: Flag;
  resource?: {image?: string; video?: string}[];
  is_show_unbind?: Flag;
}
/** The switches, by the field that holds each. */
export const PrinterSwitchType = {
  vioce_status: 'vioce_status',
  privacy_status: 'privacy_status',
  auto_print: 'zinquo_auto_print',
} as const;
export type PrinterSwitchType = (typeof PrinterSwitchType)[keyof typeof PrinterSwitchType];

/** An order that was sent to the printer. */
export interface PrintHistoryRecord {
  order_id: Flag;
  /** '2': it did not come out. */
  status?: Flag;
  goods_material?: string;
  area_info?: string;
  receive_address?: string;
  /** Unix seconds. */
  printer_time?: number;
  card_description?: string;
  send_mobile?: string;
  recive_mobile?: string;
}
export interface PrintHistory {
  list?: PrintHistoryRecord[];
  pagecount?: number;
  total_print?: Flag;
  today_print?: Flag;
  week_print?: Flag;
  month_print?: Flag;
}

/** What a purchase is to bring back, and how far that is. Times are Unix seconds. */
export interface PrinterRefundInfo {
  id: Flag;
  /** The purchase. */
  order_sn?: string;
  refund_no?: string;
  refund_status?: Flag;
  refund_reason?: Flag;
  refund_type?: Flag;
  refund_price?: Flag;
  refund_content?: string;
  create_time?: Flag;
  refund_voucher?: string[];
  /** Who has not answered by then has agreed. */
  end_time?: Flag;
  /** The seller: 0 has not answered, 1 takes the printer back, 2 appeals. */
  appeal_status?: Flag;
  /** Until when the printer has to be on its way back. */
  appeal_end_time?: Flag;
  /** 1: the printer would have to come back for it. */
  appeal_reason?: Flag;
  appeal_content?: string;
  appeal_price?: Flag;
  appeal_time?: Flag;
  appeal_voucher?: string[];
  refund_express?: string;
  refund_express_no?: string;
  refund_express_time?: Flag;
  refund_express_end_time?: Flag;
  revoke_bool?: Flag;
  /** The platform's word: 1 a part, 2 all, 3 nothing. */
  platform_type?: Flag;
  platform_content?: string;
  platform_price?: Flag;
  platform_time?: Flag;
}
/** How far a refund is. */
export const PrinterRefundState = {running: '1', paid: '2', closed: '3', appealed: '4'} as const;

export interface ReturnAddress {
  name?: string;
  phone?: string;
  address?: string;
}
export interface ExpressCompany {
  name: string;
}
