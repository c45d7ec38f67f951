/** Invoice requests, titles and the assistant. */
// biome-ignore lint/suspicious/noEmptyInterface: filled with the first record
export interface InvoiceRecords {}
