/** The tabs of the academy's messages, by their place. */
export const HyMessageType = {SYSTEM: 0, EVALUATE: 1, PRAISE: 2, LESSONEVALUATE: 3} as const;
export type HyMessageType = (typeof HyMessageType)[keyof typeof HyMessageType];
