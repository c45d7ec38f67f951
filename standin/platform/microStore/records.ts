import type {Cents} from '../members/records';

/** A group of goods in a member's micro-store; `parent` '' on the upper level. */
interface NkCategory {
  cat_id: string;
  member_id: string;
  cat_name: string;
  parent: string;
}
export interface NkGoods {
  goods_id: string;
  member_id: string;
  name: string;
  price: Cents;
  cat_ids: string[];
  images: string[];
  time: number;
}
export interface MicroStoreRecords {
  nk_categories: NkCategory[];
  nk_goods: NkGoods[];
}
