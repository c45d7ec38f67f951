/** What is set for all specs of an item at once. */
export const SetType = {Price: 'price', Stock: 'stock'} as const;
export type SetType = (typeof SetType)[keyof typeof SetType];
