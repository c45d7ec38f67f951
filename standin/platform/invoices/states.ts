import {InvoiceRecordStatus, SystemInvoiceStatus} from '../../../src/model/invoice';
import type {Order} from '../orders/records';
import {DAY, now, world} from '../world';
import type {InvoiceRequest} from './records';

const {not_invoice, invoice, had_invoice, complain_inProgress, complain_intervention} = InvoiceRecordStatus;

export const isIssuing = ({system}: InvoiceRequest) => system === SystemInvoiceStatus.issuing;
export const isWaiting = ({status}: InvoiceRequest) => status === invoice;
/** The platform has turned the invoice down, and the shop has to issue another. */
export const awaitsAnother = ({status, steps}: InvoiceRequest) =>
  status === InvoiceRecordStatus.complain_intervention && !!steps.platform_reject && !steps.reject_upinvoice;
/** Nothing more can happen to it. */
export const isClosed = ({status, checked_at}: InvoiceRequest) =>
  !!checked_at || status === not_invoice || status === InvoiceRecordStatus.complain_complete;

export const requestFor = (orderId: string) =>
  world.invoice_requests.find(({order_ids}) => order_ids.includes(orderId));
/** The order's own code: a new invoice counts as issued, a missed one as refused. */
export function orderInvoiceStatus({order_id}: Order): string {
  const status = requestFor(order_id)?.status;
  if (!status) return '0';
  return {[not_invoice]: '8', [InvoiceRecordStatus.complain_agree]: had_invoice}[status] ?? status;
}
/** Orders whose invoice a shop still has to issue. */
export const awaitedInvoices = (memberId: string): Set<string> =>
  new Set(
    world.invoice_requests.filter(row => row.to_id === memberId && isWaiting(row)).flatMap(({order_ids}) => order_ids),
  );
/** Those that the shop is fined for within a day. */
export const urgentInvoices = (memberId: string): number =>
  world.invoice_requests.filter(
    row => row.to_id === memberId && isWaiting(row) && row.due_at && row.due_at < now() + DAY,
  ).length;
const OPEN: string[] = [invoice, complain_inProgress, complain_intervention];
/**
 * Whether a shop still has invoices that it, or the platform, has to deal with: it can't leave before. Invoices that
 * only the releaser could act on do not count.
 */
export const hasOpenInvoices = (memberId: string): boolean =>
  world.invoice_requests.some(({to_id, status}) => to_id === memberId && OPEN.includes(status));
