/** How a violation stands: the shop may still answer, has accepted it or appealed, or it was taken back. */
export const ViolationStatus = {open: '0', accepted: '1', appealed: '2', lifted: '3'} as const;
export type ViolationStatus = (typeof ViolationStatus)[keyof typeof ViolationStatus];
