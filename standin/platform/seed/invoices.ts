import type {InvoiceRecords} from '../records/invoices';

export const seedInvoices = (_start: number): InvoiceRecords => ({});
