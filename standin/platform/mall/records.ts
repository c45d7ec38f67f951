import type {Cents} from '../members/records';

/** Three levels: flower material (1) and packing consumables (2), what it is, its variety. */
export interface MallCategory {
  cate_id: string;
  cate_name: string;
  parent_id: string;
}
/** One thing on sale: a goods item in one grade or size. */
export interface GoodsSpec {
  goods_id: string;
  specifications: string;
  goods_amount: Cents;
  stock: number;
  group_purchase_amount: Cents;
  group_purchase_stock: number;
  /** Grams. */
  weight: number;
  /** 1 on sale, 2 waiting for its seller, 3 in review, 4 refused. */
  goods_status: number;
  audit_content: string;
  /** Pieces sold before the world's records. */
  sold: number;
}
export interface GoodsItem {
  goods_common_id: string;
  /** Its seller; '' in `supplier_id` for a shop that sells what it has left. */
  member_id: string;
  supplier_id: string;
  /** 1 flower material, 2 consumables. */
  goods_type: number;
  cate_id: string;
  goods_name: string;
  desc: string;
  /** Names on the picture host. */
  media: string[];
  specs: GoodsSpec[];
  time: number;
}
/** A spec in one of the platform's activities. */
interface ActivityEntry {
  acg_id: string;
  /** '2': the flash sale. */
  active_id: string;
  goods_id: string;
  price: Cents;
  stock: number;
  /** Pieces that one buyer may have, 0 for any number. */
  limit: number;
  starts: number;
  ends: number;
  /** 1 passed, 2 waiting, 3 failed. */
  acg_check: number;
  /** 1 takes part, 0 stopped. */
  acg_status: number;
}
interface GroupBuy {
  group_purchase_id: string;
  supplier_id: string;
  title: string;
  banners: string[];
  goods_ids: string[];
  /** Members that one group needs, and those who have joined. */
  member_num: number;
  joined: number;
  starts: number;
  ends: number;
  /** Taken down by the platform. */
  is_examine: boolean;
}
export interface MallOrder {
  order_id: string;
  order_sn: string;
  /** 0 plain, 1 from a requirement, 3 group-buy, 9 same-city. */
  order_type: number;
  /** The supplier's tab: '2' to ship, '3' shipped, '4' refund, '5' received. */
  order_state: string;
  /** The buyer. */
  member_id: string;
  supplier_id: string;
  goods: {goods_id: string; price: Cents; count: number}[];
  /** Unix seconds. */
  paid_at: number;
}
/** Flower material that somebody looks for; shops and suppliers quote for it. */
export interface Requirement {
  order_id: string;
  /** The buyer. */
  member_id: string;
  /** Province, city and district. */
  area: [string, string, string];
  address: string;
  x_axis: string;
  y_axis: string;
  goods: {name: string; picture: string; grade: string; description: string; count: number}[];
  /** Unix seconds: when it is wanted. */
  wanted_at: number;
}
/** A member's shop at the mall. Its kind stands with the member. */
interface Wholesaler {
  supplier_id: string;
  /** '' while it sells under the name of its shop. */
  name: string;
  is_open: boolean;
  /** Hours of a day, with two digits. */
  hours: [start: string, end: string];
  opened_at: number;
}
export interface MallRecords {
  wholesalers: Wholesaler[];
  mall_categories: MallCategory[];
  goods: GoodsItem[];
  activity_entries: ActivityEntry[];
  group_buys: GroupBuy[];
  mall_orders: MallOrder[];
  requirements: Requirement[];
}
