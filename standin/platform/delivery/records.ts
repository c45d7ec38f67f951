import type {Cents} from '../members/records';

/** One courier order of a flower order: by the platform's couriers or by an outside delivery platform. */
export interface Courier {
  id: string;
  /** The flower order. */
  order_id: string;
  member_id: string;
  outside: boolean;
  /** 1 own, 2 the platform's couriers, 3 outside. */
  type: number;
  /** 0 unpaid, 1 waits for a rider, 2 coming, 3 on the way, 4 delivered, 7 cancelled, 8 cannot be delivered. */
  status: number;
  /** When a rider last moved on; 0: he waits for the platform's word. */
  moved_at: number;
  created_at: number;
  price: Cents;
  tips: Cents;
  /** `own`: paid there, from the shop's own account. */
  platforms: {platform: string; name: string; price: Cents; own?: boolean}[];
  /** Sender and receiver, with the wire's own names: `send_…` and `re_…`; besides what was changed on the way. */
  places: Record<string, string>;
  goods: string;
  weight: string;
  images: string[];
  log: {text: string; time: number}[];
}
/** Flowers on their way by express. */
export interface Parcel {
  order_id: string;
  company: string;
  company_code: string;
  number: string;
  sent_at: number;
  /** Stops so far, the newest first. */
  log: {text: string; time: number}[];
}
/** An address to send from. */
export interface SenderAddress extends Record<string, string> {
  id: string;
  member_id: string;
  is_default: string;
}
export interface DeliveryRecords {
  couriers: Courier[];
  parcels: Parcel[];
  senders: SenderAddress[];
  /** Outside platforms that a member has switched off, or uses with an account of his own. */
  platform_choices: {member_id: string; platform: string; off: boolean; own: boolean}[];
}
