import type {HomeAdvert} from '../../../../model/home';

/** Shops on outside platforms that are bound to the account and must be renewed. */
export interface StoreExpireInfo {
  stores?: string;
  expire_count?: number | string;
  soon_expire_count?: number | string;
}
/** Warnings about the shop's credit scores. */
export interface CreditPunishInfo {
  deal_punish_num?: number | string;
  refund_punish_num?: number | string;
  deal_min_point?: number | string;
  refund_min_point?: number | string;
  max_punish_num?: number | string;
  ban_days?: number | string;
}
/** What the platform would like to show over a home. */
export interface HomeAdvData {
  windowAdv?: HomeAdvert[];
  show_deduction_modal?: string | number;
  deduction_amount?: string | number;
  three_store_expire?: StoreExpireInfo;
  /** A festival's advert, as a floating icon. */
  qixi?: HomeAdvert & {icon?: string};
  [field: string]: unknown;
}
