import {DAY, now, world} from '../world';
import type {OrderRecords} from './records';

type Credit = OrderRecords['credits'][number];

/** Seconds that credit can be spent. */
export const VALID = 30 * DAY;

const orderOf = ({order_id}: Credit) => world.orders.find(order => order.order_id === order_id);

/** The credit from orders that the shop still has and that were not refunded in full. */
export const creditsOf = (memberId: string): Credit[] =>
  world.credits.filter(credit => {
    const order = credit.member_id === memberId ? orderOf(credit) : undefined;
    return order?.to_id === memberId && order.refunded < order.order_amount;
  });
/** Since when the credit can be spent: since it was claimed, at the latest since its order was finished. 0: not yet. */
export const usableSince = (credit: Credit): number => credit.claimed_at || orderOf(credit)?.finished_at || 0;

/** What a member can still spend at the material mall, what lapses first in front. */
export const unspentCredits = (memberId: string): Credit[] =>
  creditsOf(memberId)
    .filter(credit => !credit.spent_on && usableSince(credit) + VALID > now())
    .sort((a, b) => usableSince(a) - usableSince(b));
