import type {Flag} from '../../util';
import {OrderState} from './codes';

/** How long an after-sale case waits. */
export interface InCase {
  /** Seconds left as the order was read: for the shop to answer an application, and until a ruling takes effect. */
  appeal_needtime_residue?: Flag;
  violation_end_time?: Flag;
  /** The moment when they are over, in milliseconds. */
  case_end?: number;
}

/**
 * Notes the end when an order arrives: its row may leave the list and come back hours later, and a stored one shows again.
 */
export function keepCaseEnd(order: InCase & {order_state?: Flag}): void {
  const {order_state, appeal_needtime_residue, violation_end_time} = order;
  const isAsked = String(order_state) === OrderState.refundAsked;
  const seconds = Number(isAsked ? appeal_needtime_residue : violation_end_time);
  if (seconds > 0) order.case_end = Date.now() + seconds * 1000;
}
