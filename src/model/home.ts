import type {Row} from '../util';
import type {JumpData} from './jump';
import type {NoticeRecord} from './notice';

// What the platform sends for the homes. Any field may be missing.

export interface HomeAdvert extends JumpData {
  adv_title?: string;
  adv_pic?: string;
  /** Colour of the header while the advert is on show. */
  color?: string;
  /** Dates, or seconds since the epoch. */
  adv_start_date?: string | number;
  adv_end_date?: string | number;
}
/** One icon of a menu. */
export interface MenuEntry extends JumpData {
  iname?: string;
  icon?: string;
  /** A small moving badge over the icon. */
  gif_url?: string;
}
export interface HomeNotice extends Omit<NoticeRecord, 'time'> {
  /** Unix seconds. */
  time?: number | string;
}
/** The home of a user type. */
export interface HomeRecord {
  /** Adverts at the top. */
  adv?: HomeAdvert[];
  /** Adverts further down. */
  banner_adv?: HomeAdvert[];
  app_func_data?: MenuEntry[];
  system_info?: HomeNotice[];
}
/** The advert across the legacy home. */
export interface WaistAdvert extends HomeAdvert {
  icon?: string;
}
/** The legacy home. */
export interface LegacyHome {
  /** Its menu. */
  item?: MenuEntry[];
  adv_index?: WaistAdvert;
  system_info?: HomeNotice[];
}
export interface ConsultationItem {
  title?: string;
  /** Date and time as text. */
  time?: string;
}
/** What the homes show besides. */
export interface HomeOther extends Row {
  consultation?: ConsultationItem[];
  /** '0': the member does not follow the official account. */
  is_follow_wx?: string | number;
  /** The academy's own advert on the legacy home. */
  hy_adv?: HomeAdvert;
}

/** An order that a shop has just taken. */
export interface LatestOrder {
  goods_thumb?: string;
  goods_material_short?: string;
  order_amount?: string | number;
  accept_time?: string;
}
/** The shop's own web store. */
export interface MicroStore extends Row {
  nk_shop_id?: string;
  shop_logo?: string;
  shop_name?: string;
  /** '1' open, '2' resting. */
  business_status?: string;
  is_join_cv?: string;
  vip_status?: string;
  afoot_count?: string | number;
  today_order_count?: string | number;
  sale_goods_count?: string | number;
  custom_count?: string | number;
}

/** A supplier's account: its orders by state, and who it is. */
export interface SupplierRecord extends Row {
  supplier_info?: {
    supplier_id?: string | number;
    supplier_name?: string;
    supplier_avatar?: string;
    /** What its credit says of it, in a word. */
    grade?: string;
    /** 2: serves its own city only. */
    supplier_type?: number;
    /** 1: may change that. */
    is_allow_change_supplier_type?: number;
    /** Seconds since the epoch: when its shop was opened. */
    first_set_name_time?: string | number;
    /** '1' open, '0' resting. */
    business_status?: string | number;
    /** Whole hours of the day. */
    business_open_time?: {open?: number; close?: number};
  };
}
export interface PurchaseRequest {
  member_avatar?: string;
  member_name?: string;
  goods_name?: string;
  payment_time?: string;
}
export interface SupplierHome {
  new_order_nums?: number | string;
  new_order_list?: PurchaseRequest[];
}
/** A flower material in the list to choose from. */
export interface Flower {
  id: string | number;
  name?: string;
  isSelect?: boolean;
}
/** `data` holds the price of each flower by day, `flower_count` what was sold of it. */
export interface HotFlowers {
  data?: Record<string, {date: string; price: string | number}[]>;
  flower_count?: {name: string; count: number}[];
  flower_list?: Flower[];
}
