import type {Flag} from '../util';

/** What the platform has to say to a member. */
export interface NoticeRecord {
  message_id?: string;
  user_message_id?: string;
  order_sn?: string;
  message_title?: string;
  content?: string;
  from_name?: string;
  /** Unix seconds; activities have `created_time`. */
  time?: number;
  created_time?: number;
  is_read?: Flag;
  message_state?: Flag;
  /** '2': from the member's micro-store. */
  show_order_source_type?: Flag;
  type?: Flag;
  new_type?: Flag;
  order_id?: string;
  suggest_id?: Flag;
  jump_url?: string;
  url?: string;
  hc_coupon_id?: Flag;
}
