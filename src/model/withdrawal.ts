import {cents} from '../util';

/** The product, cut off after its second decimal and never rounded up. */
const cutProduct = (a: number, b: number): number => {
  const [whole, decimals = ''] = String(a * b).split('.');
  return decimals.includes('e') || whole!.includes('e') ? 0 : Number(`${whole}.${decimals.slice(0, 2) || 0}`);
};

interface FeeRules {
  /** The balance, in yuan. */
  total: string;
  /** Fraction of the amount. */
  ratio: number;
  isFree: boolean;
}
/** The least that a withdrawal costs, in yuan. */
export const LEAST_FEE = 5;

/**
 * What a withdrawal costs, in cents. Where the whole balance is no more than the least fee, the fee is only the share
 * (`ratio`) of the amount, at least one cent.
 */
export function withdrawalFee(amount: string | number, {total, ratio, isFree}: FeeRules): number {
  if (isFree) return 0;
  const share = cents(cutProduct(Number(amount) || 0, ratio));
  const least = cents(LEAST_FEE);
  return cents(total) > least ? Math.max(share, least) : Math.max(share, 1);
}
