/** What accounts keep beside the member: login records, bindings, notices of the phone. */
// biome-ignore lint/suspicious/noEmptyInterface: filled with the first record
export interface StaffRecords {}
