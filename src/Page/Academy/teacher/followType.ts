/** Whom a list of members shows: those whom the member follows, and those who follow it. */
export const followType = {FOLLOW: 0, PINK: 1} as const;
