/** A place at the head of the list of shops: cents a day, and how many days, today included. */
interface PaidDays {
  price: number;
  days: number;
}

/** The money, in cents, that a shop gets back when it loses its place: for the days that have not begun. */
export const unusedOf = ({price, days}: PaidDays): number => price * Math.max(0, days - 1);

/**
 * What a place costs, less what comes back for the one that the shop holds there: of two prices for today it pays the
 * higher one. Below 0 when more comes back than the new place costs.
 */
export const placeCost = (place: PaidDays, held?: PaidDays): number =>
  place.price * place.days - (held?.days ? unusedOf(held) + Math.min(held.price, place.price) : 0);
