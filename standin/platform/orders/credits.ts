import {DAY, now, world} from '../world';

/** Seconds that claimed credit can be spent. */
export const VALID = 30 * DAY;

/** What a member can still spend at the material mall, what lapses first in front. */
export const unspentCredits = (memberId: string) =>
  world.credits
    .filter(
      ({member_id, claimed_at, spent_on}) =>
        member_id === memberId && claimed_at && !spent_on && claimed_at + VALID > now(),
    )
    .sort((a, b) => a.claimed_at - b.claimed_at);
