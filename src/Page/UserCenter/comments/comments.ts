/** Grades of a rating, as the platform has them. */
export const CommentType = {GOOD: '1', MEDIUM: '2', BAD: '3'} as const;
export type CommentType = (typeof CommentType)[keyof typeof CommentType];
export const commentNames: Record<CommentType, string> = {1: '好评', 2: '中评', 3: '差评'};
export const commentType = (value: unknown, otherwise: CommentType): CommentType =>
  Object.hasOwn(commentNames, String(value)) ? (String(value) as CommentType) : otherwise;
