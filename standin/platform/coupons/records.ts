import type {Cents} from '../members/records';

/** A deal that a shop sells on an outside group-buy platform, as a customer has bought it. */
export interface GroupBuyCoupon {
  coupon_id: string;
  /** The shop that sells the deal. */
  member_id: string;
  /** Where it was bought: 'dytg' and 'kstg' short-video platforms, 'mttg' the one with numeric codes. */
  platform: 'dytg' | 'kstg' | 'mttg';
  /** One for each order that it makes. */
  codes: string[];
  /** What its share link leads to; '' for codes that are typed. */
  link: string;
  /** What the customer may have for it. */
  goods: {goods_id: string; name: string; image: string}[];
  pay_amount: Cents;
  /** Shares in percent: the platform's, the presenter's, the withdrawal's. */
  shares: [platform: number, presenter: number, withdrawal: number];
  used_at: number;
}
/** One code written off, with the order that came of it. */
export interface WriteOff {
  id: string;
  coupon_id: string;
  order_id: string;
  member_id: string;
  code: string;
  mobile: string;
  goods: GroupBuyCoupon['goods'][number];
  time: number;
  cancelled: boolean;
}
/** A card or coupon of the platform's own that a member was given. */
export interface MemberCard {
  card_id: string;
  member_id: string;
  title: string;
  value: string;
  unit: string;
  content: string;
  starts_at?: number;
  ends_at: number;
  /** It pays a part of this, from that price on. */
  pays?: {for: 'priority' | 'printer' | 'mall'; from: Cents};
  /** The member has not taken it yet. */
  offered?: boolean;
  used?: boolean;
  /** The mall order that it went into. */
  spent_on?: string;
}
export interface CouponRecords {
  member_cards: MemberCard[];
  deal_coupons: GroupBuyCoupon[];
  write_offs: WriteOff[];
}
