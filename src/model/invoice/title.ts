/** Whom an invoice is made out to, as the member has saved it or an order carries it. */
export interface InvoiceTitle {
  id?: string;
  /** Name of the company or person. */
  invoice_company?: string;
  /** A company's tax number; without it the title is a person's. */
  invoice_duty?: string;
  address?: string;
  invoice_mobile?: string;
  bank_name?: string;
  bank_account?: string;
}
export const noInvoice: InvoiceTitle = {invoice_company: '不需要发票'};
export const isNoInvoice = ({invoice_company}: InvoiceTitle) =>
  !invoice_company || invoice_company === noInvoice.invoice_company;
