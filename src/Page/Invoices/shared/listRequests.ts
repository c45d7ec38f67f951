/*
 * Asks for one page of requests and fixes their deadlines on arrival.
 */
import type {Params} from '../../../api/APIHelper';
import {ask} from '../../../api/ask';
import {recordsIn} from '../../../util';
import {keepDeadline} from './deadline';

/** Reads a page of requests. */
export async function listRequests(path: 'seller_invoice_invoice_list' | 'buyer_invoice_invoice_list', params: Params) {
  const answer = await ask(path, params);
  // Must happen before rows are drawn, since timeLeft reads ends_at.
  recordsIn(answer.data?.list).forEach(keepDeadline);
  return answer;
}
