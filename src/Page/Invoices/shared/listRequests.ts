import type {Params} from '../../../api/APIHelper';
import {ask} from '../../../api/ask';
import {recordsIn} from '../../../util';

/**
 * Reads a page of requests. Each row gets the moment of its deadline in place of the seconds left, since stored rows
 * are shown long after the answer.
 */
export async function listRequests(path: 'seller_invoice_invoice_list' | 'buyer_invoice_invoice_list', params: Params) {
  const answer = await ask(path, params);
  const now = Math.round(Date.now() / 1000);
  for (const row of recordsIn(answer.data?.list)) {
    const left = Number(row.kou_countdown);
    if (left > 0) row.ends_at = now + left;
  }
  return answer;
}
