import type {Cents} from '../members/records';

export interface WantedFlowers {
  name: string;
  picture: string;
  /** "A", or "统货" for ungraded ones. */
  grade: string;
  /** Of the grade, in words. */
  description: string;
  /** What a bunch holds, in words. */
  unit: string;
  flower_head: string;
  maturity: string;
  /** Bunches. */
  count: number;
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
  goods: WantedFlowers[];
  message: string;
  posted_at: number;
  /** Unix seconds: when it is wanted. */
  wanted_at: number;
  /** The quote that the buyer has taken; '' while it is open. */
  taken: string;
}
export interface Quote {
  bidding_id: string;
  /** The requirement. */
  order_id: string;
  member_id: string;
  /** Of a bunch of each kind, in the order of the requirement. */
  prices: Cents[];
  freight: Cents;
  /** So long it holds. */
  hours: number;
  message: string;
  /** Of the last change. */
  time: number;
  state: 'open' | 'won' | 'lost';
  /** Why it was not taken, and since when that is known. */
  reason: string;
  lost_at: number;
}
