/** Message settings, quiet hours, automatic replies. */
// biome-ignore lint/suspicious/noEmptyInterface: filled with the first record
export interface MessageRecords {}
