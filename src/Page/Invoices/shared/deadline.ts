import type {InvoiceRequestRecord} from '../../../model/invoice';

/**
 * Gives a request the moment of its deadline in place of the seconds left, since what is stored shows long after the
 * answer.
 */
export function keepDeadline(request: InvoiceRequestRecord): void {
  const left = Number(request.kou_countdown);
  if (left > 0) request.ends_at = Math.round(Date.now() / 1000) + left;
}
/** Seconds until a shop must have issued the invoice; 0 when nothing runs. */
export const timeLeft = ({ends_at = 0}: InvoiceRequestRecord): number => Math.max(0, ends_at - Date.now() / 1000);
