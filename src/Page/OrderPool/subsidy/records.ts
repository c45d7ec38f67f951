import type {Flag} from '../../../util';
import type {AcceptCheckResult, DeductionInfo} from '../records';

/** The campaign that pays a red packet for every so many subsidy orders. Amounts are texts. */
export interface RebateTaskInfo {
  app_img_url?: string;
  /** The highest share of an order's amount that a packet can reach, in percent. */
  max_rate?: string;
  /** Orders for one packet, and those still missing for the next. */
  total_num?: string | number;
  accept_again?: string | number;
  total_rebate_money?: string;
  total_red_money?: string;
}
/** A packet that was earned and not yet claimed. */
export interface RebateRedPacket {
  task_id?: string;
  get_money?: string;
}

export type ReceiveResult = Partial<AcceptCheckResult & {order_id: string}>;

/** What the claim of an order's mall credit answers, beside the credit itself. */
export interface ClaimedDeduction extends DeductionInfo {
  order_id?: string;
  all_received_deduction_amount?: string | number;
  /** The newest first. */
  recent_deduction_list?: {is_this_order_get?: Flag; add_time?: string; deduction_amount?: string | number}[];
}
