import type {Cents, Review} from '../members/records';
import type {AreaIds} from '../places/tree';

/** An area in which new orders come to a shop first. */
export interface Priority {
  member_id: string;
  /** A district, or a city that has none. */
  area_id: string;
  /** Unix seconds. */
  since: number;
  until: number;
}
/** Priority that somebody wants to buy, with its price of that moment. */
export interface PriorityOrder {
  order_id: string;
  member_id: string;
  area_ids: string[];
  months: number;
  /** What is left to pay after the coupon. */
  amount: Cents;
  /** A card of the member that pays a part; '' for none. */
  card_id: string;
  paid: boolean;
}

/** A place at the head of an area's shops, paid by the day. */
export interface BidPlace extends AreaIds {
  id: string;
  member_id: string;
  /** Of one day. A higher price has the better place. */
  price: Cents;
  /** Unix seconds: when it was bid for, and the end of its last day. */
  since: number;
  until: number;
  /** The present place, or the last one that it had. */
  place: number;
  /** 'out': others paid more; 'replaced': by a later bid of the same shop; 'ended': its days are over. */
  state: 'running' | 'out' | 'replaced' | 'ended';
}
/** What became of a shop's place. */
export interface BidChange {
  bid_id: string;
  /** 0 where it was, 1 up, 2 down, 3 off the list. */
  type: 0 | 1 | 2 | 3;
  place: number;
  /** By how many places. */
  moved: number;
  why: string;
}
/** Money for places, apart from the balance. */
export interface BidPurse {
  member_id: string;
  money: Cents;
  /** What the shop thinks of its places: asked for from the first one on. */
  rating?: {score: number; text: string};
}

/** A shop on its way into one of the programmes. */
interface Entry {
  member_id: string;
  state: Review;
  reason: string;
  /** Unix seconds of the last step. */
  time: number;
}
/** What a shop tells the direct-sale programme about itself. */
export interface DirectSaleShop extends AreaIds {
  store_name: string;
  contact_name: string;
  /** Names on the picture host. */
  store_logo: string;
  store_environment: string[];
  store_address: string;
  store_desc: string;
}
export interface DirectSaleEntry extends Entry {
  shop?: DirectSaleShop;
  /** Districts in which it takes such orders. */
  areas: string[];
}

export interface PromotionRecords {
  priorities: Priority[];
  priority_orders: PriorityOrder[];
  bid_places: BidPlace[];
  bid_changes: BidChange[];
  bid_purses: BidPurse[];
  /** Shops that take a partner's live-room orders; 'none' until the contract is signed. */
  union_entries: Entry[];
  /** Shops that sell through short videos. */
  video_entries: Entry[];
  direct_sale_entries: DirectSaleEntry[];
}
