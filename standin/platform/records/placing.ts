/** What placing an order keeps: label readings, channel orders, drafts. */
// biome-ignore lint/suspicious/noEmptyInterface: filled with the first record
export interface PlacingRecords {}
