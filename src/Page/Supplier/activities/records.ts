import type {Amount} from '../../../util';

type Id = string | number;
type Count = string | number;

/** A sale of the platform that wholesalers enter goods in. */
export interface HcsActivity {
  active_id: Id;
  theme_id: Id;
  title?: string;
  about?: string;
  image?: string;
}

/** How far the platform is with an entry. */
export const Review = {Passed: 1, Waiting: 2, Failed: 3} as const;
export type Review = (typeof Review)[keyof typeof Review];

/** Goods in an activity. */
export interface HcsActivityGoods {
  acg_id: Id;
  goods_name?: string;
  specifications?: string;
  cate_str?: string;
  acg_sale_price?: Amount;
  /** For each buyer; 0: no limit. */
  limit_purchase_num?: Count;
  add_time?: Count;
  /** What is left for the activity. */
  acg_stock_surplus?: Count;
  /** 0: taken off the shelf. */
  acg_status?: number;
  /** There is a limit for each buyer. */
  nowClickGoods?: boolean;
}
/** Goods that can be entered. */
export interface HcsCateGoods {
  goods_id: Id;
  goods_name?: string;
  specifications?: string;
  /** 1: takes part already. */
  has_partake?: number;
}
/** The same with what it is entered for. */
export interface EnteredGoods extends HcsCateGoods {
  acg_sale_price?: Amount;
  acg_stock_init?: Count;
  /** There is a limit for each buyer. */
  is_open_max_buynum?: boolean;
  limit_purchase_num?: Count;
}
