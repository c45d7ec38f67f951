/** What differs between the screens on which a shop takes, prices, accepts and refuses orders. */
interface GrabScreenOptions {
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
  /** The subsidy orders that follow a grab take the screen's place, so that they never lie on each other. */
  replaces: boolean;
}

export const grabScreens = {
  /** The lists of the pool. */
  pool: {wait: 5, grade: false, offers: true, topUp: true, celebrates: false, recruits: true, replaces: false},
  /** One order in full. */
  detail: {wait: 10, grade: true, offers: true, topUp: true, celebrates: true, recruits: false, replaces: false},
  /** The subsidy orders, looked through at leisure. */
  rebate: {wait: 5, grade: false, offers: false, topUp: false, celebrates: false, recruits: false, replaces: false},
  /** The subsidy orders near one that was just taken. */
  again: {wait: 5, grade: false, offers: false, topUp: false, celebrates: false, recruits: false, replaces: true},
} satisfies Record<string, GrabScreenOptions>;
export type GrabScreen = keyof typeof grabScreens;
