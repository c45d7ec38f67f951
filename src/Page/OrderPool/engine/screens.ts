/** What differs between the screens on which a shop takes, prices, accepts and refuses orders. */
export interface GrabScreenOptions {
  /** Seconds from the queue to its check when the server names none. */
  wait: number;
  /** The check and the acceptance carry `grade_nums`. */
  grade: boolean;
  /** After a grab the priority-grabbing offer and the server's prompt come before the subsidy orders, after a lost one
   *  the offer of priority grabbing. */
  offers: boolean;
  /** A refusal that demands more deposit opens the way to pay it. */
  topUp: boolean;
  /** An accepted order is celebrated with a sheet. */
  celebrates: boolean;
  /** The answer to a refusal may invite the shop to look for staff. */
  recruits: boolean;
}

export const grabScreens = {
  /** The lists of the pool. */
  pool: {wait: 5, grade: false, offers: true, topUp: true, celebrates: false, recruits: true},
  /** One order in full. */
  detail: {wait: 10, grade: true, offers: true, topUp: true, celebrates: true, recruits: false},
  /** The subsidy orders. */
  rebate: {wait: 5, grade: false, offers: false, topUp: false, celebrates: false, recruits: false},
} satisfies Record<string, GrabScreenOptions>;
export type GrabScreen = keyof typeof grabScreens;
