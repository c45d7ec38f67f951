/** `invoice_status` of an invoice for an order from elsewhere; the tabs are named by it. */
export const OfflineInvoiceStatus = {all: '0', invoice: '1', invoice_success: '2', invoice_fail: '3'} as const;
export type OfflineInvoiceStatus = (typeof OfflineInvoiceStatus)[keyof typeof OfflineInvoiceStatus];

/** A shop's invoices by where their orders came from. */
export const invoiceSources = ['Zinquo订单发票', '线下订单发票'];

export interface OfflineInvoice {
  invoice_id?: string;
  invoice_status?: string | number;
  /** Why it could not be issued. */
  invoice_error?: string;
  invoice_amount?: string;
  add_time?: string;
  add_timestamp?: number;
  invoice_title?: string;
}
