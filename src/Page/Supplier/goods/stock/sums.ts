/*
 * Sums up the specs of an item for display: the span of their prices and the total of a stock
 * field.
 */
import {cents, moneyText} from '../../../../util';
import type {HcGoodsSku} from '../records';

/** The lowest and the highest price, or the one there is. */
export function priceRange(specs: readonly HcGoodsSku[]): string {
  const prices = specs.map(({goods_amount}) => cents(goods_amount));
  // Math.min of nothing is Infinity, so an empty list is answered first.
  if (!prices.length) return moneyText(0);
  const [least, most] = [Math.min(...prices), Math.max(...prices)];
  return least === most ? moneyText(least) : `${moneyText(least)} - ${moneyText(most)}`;
}
export const total = (specs: readonly HcGoodsSku[], field: 'stock' | 'group_purchase_stock'): number =>
  specs.reduce((sum, sku) => sum + (Number(sku[field]) || 0), 0);
