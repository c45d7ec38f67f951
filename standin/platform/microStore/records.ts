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
/** Flowers that a customer has bought and paid for; the platform holds the money until they are received. */
export interface NkOrder {
  order_id: string;
  shop_id: string;
  buyer_id: string;
  name: string;
  image: string;
  amount: Cents;
  receiver: string;
  phone: string;
  address: string;
  /** "yyyy-MM-dd". */
  day: string;
  time: number;
  /** When it came into its state. */
  changed: number;
  state: 'waits' | 'accepted' | 'sent' | 'received' | 'refunded';
}
export interface MicroStoreRecords {
  nk_categories: NkCategory[];
  nk_goods: NkGoods[];
  nk_orders: NkOrder[];
}
