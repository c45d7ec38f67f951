import {type Amount, cents, moneyText} from '../../../../util';

interface Adjustment {
  isRaised: boolean;
  /** The number is a percentage. */
  isPercent?: boolean;
  by: Amount;
}

/** A price that was raised or lowered, to the cent and never below 0. */
export function adjustPrice(price: Amount, {isRaised, isPercent, by}: Adjustment): string {
  const before = cents(price);
  const change = isPercent ? (before * cents(by)) / 10_000 : cents(by);
  return moneyText(Math.max(0, before + (isRaised ? change : -change)));
}
/** Pieces more or less, never below none. */
export const adjustStock = (stock: Amount, {isRaised, by}: Adjustment): number =>
  Math.max(0, (Number(stock) || 0) + (isRaised ? 1 : -1) * (Math.floor(Number(by)) || 0));
