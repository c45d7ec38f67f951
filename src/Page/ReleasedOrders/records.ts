import type {InCase, Order} from '../../model/order';
import type {Flag} from '../../util';

/** An order as its releaser sees it, in lists and details. */
export interface ReleasedOrder extends Order, InCase {
  /** The shop that has it, or that it was assigned to. */
  to_id?: string;
  store_id?: string;
  store_name?: string;
  store_label?: string;
  /** '0': that shop has paid no deposit. */
  is_security_deposit?: Flag;
  if_block?: boolean;
  if_cancel_block?: boolean;
  /** '1' cooperates with the releaser, '2' does not. */
  is_hezuo_store?: Flag;
  is_member_black?: Flag;

  card_description?: string;
  label?: string[];
  /** Another shop may be chosen; so many ask for a raise. */
  if_select_other_store?: boolean;
  bid_count?: Flag;

  /** Applications for a refund that are left, and those that were made. */
  have_refund_num?: Flag;
  refund_num?: Flag;
  refund_buy_amount?: string;
  /** Lists say whether the platform may be asked to step in: `able_complain` 1. */
  complain_tip?: {able_complain?: Flag; txt?: string};
  /** The shop was asked to hurry. */
  yes_remind_send?: boolean;
  /** The releaser has reviewed the shop: a detail finds out. */
  isReviewed?: boolean;
  /** When shops were last told of the order, in seconds. */
  last_notice_time?: number;

  /** '1': the receiver's data is missing. */
  is_no_info?: Flag;
  /** 1: an order of the short-video shop whose label has to be scanned first. */
  is_skdd?: number;
}
