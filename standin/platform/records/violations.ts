/** Violations, the rules exam and the growth of a shop. */
// biome-ignore lint/suspicious/noEmptyInterface: filled with the first record
export interface ViolationRecords {}
