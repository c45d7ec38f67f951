// Amounts are compared and added in whole units of their last digit: binary fractions lose cents.

export type Amount = number | string | null | undefined;

/** `value` in units of its last wanted digit, rounded; not a number gives 0. */
function toUnits(value: Amount, digits: number): number {
  const number = Number(value ?? 0);
  // Fifteen digits cut off the rounding errors of earlier sums, as in 0.1 + 0.2.
  const [figures, exponent] = Math.abs(number).toPrecision(15).split('e');
  return Math.sign(number) * Math.round(Number(`${figures}e${Number(exponent ?? 0) + digits}`)) || 0;
}
const unitText = (units: number, digits: number) => (units / 10 ** digits).toFixed(digits);

export const cents = (value: Amount) => toUnits(value, 2);
/** Cents as an amount with two decimals. */
export const moneyText = (value: number) => unitText(Math.round(value) || 0, 2);

/** a + b or a - b, as text with so many decimals. */
export const formatNum = (a: Amount, b: Amount, operator: '+' | '-', digits = 2) =>
  unitText(toUnits(a, digits) + (operator === '-' ? -1 : 1) * toUnits(b, digits), digits);

export const changeTwoDecimal_f = (value: Amount) => unitText(toUnits(value, 2), 2);
export const changeOneDecimal_f = (value: Amount) => unitText(toUnits(value, 1), 1);

/** 5,178.5: groups of three digits, three decimals at most and no zeros behind them. */
export function groupedNumber(value: Amount): string {
  const [whole = '', rest] = String(toUnits(value, 3) / 1000).split('.');
  return whole.replace(/\B(?=(\d{3})+$)/g, ',') + (rest ? `.${rest}` : '');
}

/** Counts from 10,000 on are shown as 1.2万. */
export function getNumberToTenThousand(count: Amount): string {
  const number = Number(count) || 0;
  return number < 10_000 ? String(number) : `${changeOneDecimal_f(number / 10_000)}万`;
}
