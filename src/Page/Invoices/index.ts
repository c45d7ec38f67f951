/** The tools for invoices on the member's own page. */
export {InvoiceToolGrid} from './hub/InvoiceToolGrid';
