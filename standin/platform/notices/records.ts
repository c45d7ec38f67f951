import type {Who} from '../../../src/model/limits';

export interface Notice {
  message_id: string;
  member_id: string;
  centre: 'order' | 'system' | 'activity';
  message_title: string;
  content: string;
  /** Unix seconds. */
  time: number;
  /** Where a tap leads: "order", "transfer", "message", "only_show" and others. */
  type: string;
  /** For "order": '1' before taking, '2' released, '3' received. */
  new_type: string;
  order_id: string;
  order_sn: string;
  suggest_id: string;
  jump_url: string;
  /** A link beside the other jumps, and a coupon that comes first. */
  url: string;
  hc_coupon_id: string;
  /** From the member's micro-store. */
  from_store: boolean;
  /** Stands before the text of a notice about an order. */
  from_name: string;
  /** Whom among the staff it may be told. */
  concerns: Who;
  read: boolean;
  /** The employees who have read it; for the owner it is as new as before. */
  read_by: string[];
}
export interface NoticeRecords {
  notices: Notice[];
}
