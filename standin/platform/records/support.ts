/** Feedback, complaints and reports. */
// biome-ignore lint/suspicious/noEmptyInterface: filled with the first record
export interface SupportRecords {}
