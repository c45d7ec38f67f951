import type {Cents} from '../members/records';

/** What a wholesaler gives its buyers off the price. */
export interface MallCoupon {
  coupon_id: string;
  supplier_id: string;
  /** 1 an amount, 2 the same for some goods, 3 a percentage up to that amount. */
  type: number;
  /** Of the price, for type 3. */
  percent: number;
  name: string;
  remark: string;
  face_value: Cents;
  /** For goods that cost so much. */
  threshold: Cents;
  /** How many there are, and how many one member may have. */
  total: number;
  each: number;
  /** From when on it is claimed, or when it is issued. */
  give_at: number;
  /** So many others must help whoever has claimed it. */
  helpers: number;
  /** Valid between two moments, or for so many days from the first one. */
  from: number;
  until: number;
  days: number;
  /** 1 claimed, 2 after a payment, 3 issued to chosen members. */
  send_type: number;
  /** Who may have it; nobody for everybody. */
  member_ids: string[];
  /** The specs that it is for; none for all. */
  goods_ids: string[];
  /** Payments that bring one: when, from which amount, and so many hours later. */
  reward?: {from: number; until: number; amount: Cents; hours: number};
  is_on: boolean;
  /** 0 until chosen members have it. */
  issued_at: number;
  created_at: number;
}
/** A coupon in a member's hands. */
export interface CouponClaim {
  claim_id: string;
  coupon_id: string;
  member_id: string;
  /** Later than now: promised after a payment. */
  time: number;
  from: number;
  until: number;
  /** Members who have helped. */
  helped: string[];
  used_at: number;
  /** The order that it came off, and the one whose payment has brought it. */
  order_id?: string;
  reward_of?: string;
}
