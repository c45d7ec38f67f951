import type {Cents} from '../members/records';
import type {Activity, ActivityEntry} from './activityRecords';
import type {CouponClaim, MallCoupon} from './couponRecords';
import type {GroupBuy, HelpSeller} from './groupRecords';
import type {MallOrder} from './orderRecords';
import type {Quote, Requirement} from './quoteRecords';
import type {MallRefund} from './refundRecords';
import type {SupplierSettings} from './settingsRecords';

/** Three levels: flower material (1) and packing consumables (2), what it is, its variety. */
export interface MallCategory {
  cate_id: string;
  cate_name: string;
  parent_id: string;
}
/** One thing on sale: a goods item in one grade or size. */
export interface GoodsSpec {
  goods_id: string;
  /** The grade of flowers, else what the size is called. */
  specifications: string;
  /** A name on the picture host. */
  thumbnail: string;
  goods_amount: Cents;
  stock: number;
  /** 0 for both: not sold to groups. */
  group_purchase_amount: Cents;
  group_purchase_stock: number;
  /** Grams. */
  weight: number;
  /** What one piece holds: so many of a unit, an attribute of the category. */
  goods_number: number;
  goods_unit_id: string;
  /** Of the stems, in centimetres; 0 for consumables. */
  min_length: number;
  max_length: number;
  advantage: string;
  defect: string;
  default_sales: number;
  /** How far the flowers are open, in words with commas. */
  flower_openness: string;
  /** The smallest number sold at once. */
  min_purchase_quantity: number;
  /** A property that the seller made up. */
  custom?: {attr_id: string; value: string};
  /** 1 on sale, 2 waiting for its seller, 3 in review, 4 refused. */
  goods_status: number;
  audit_content: string;
  /** When it was sent to the review, in Unix seconds; without it the review waits to be decided. */
  sent_at?: number;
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
  search_keyword: string[];
  purchase_notes: string;
  /** Names on the picture host; the first one stands for the goods. */
  media: string[];
  /** Ships free of charge from so many pieces on; the number is kept while it does not. */
  is_exempt: boolean;
  exempt_nums: number;
  specs: GoodsSpec[];
  time: number;
}
/** A member's shop at the mall. Its kind stands with the member. */
export interface Wholesaler extends SupplierSettings {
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
  /** Properties that sellers made up for their goods. */
  goods_attributes: {attr_id: string; attr_name: string; supplier_id: string}[];
  goods: GoodsItem[];
  activities: Activity[];
  activity_entries: ActivityEntry[];
  group_buys: GroupBuy[];
  help_sellers: HelpSeller[];
  mall_coupons: MallCoupon[];
  coupon_claims: CouponClaim[];
  mall_orders: MallOrder[];
  mall_refunds: MallRefund[];
  requirements: Requirement[];
  quotes: Quote[];
}
