/** Whom a member has invoices made out to. */
export interface InvoiceTitle {
  id: string;
  member_id: string;
  invoice_company: string;
  /** A company's tax number; '' for a person. */
  invoice_duty: string;
  address: string;
  invoice_mobile: string;
  bank_name: string;
  bank_account: string;
  is_default: boolean;
  is_open: boolean;
}

/** Invoice requests, titles and the assistant. */
export interface InvoiceRecords {
  invoice_titles: InvoiceTitle[];
}
