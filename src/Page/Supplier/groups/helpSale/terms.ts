import {type Amount, cents, isOn, moneyText, recordsIn, verifyInput} from '../../../../util';
import {CommissionType, DistributionType, type HcsGroupGoods, type HcsHelpSaleSetting, isFree} from '../records';

/** Percentages of the group price: the highest commission, and the lowest price for those who sell. */
export interface Limits {
  maxCommissionRate: number;
  maxGroupAmountRate: number;
}
/** Until the server says otherwise. */
export const usualLimits: Limits = {maxCommissionRate: 40, maxGroupAmountRate: 50};

/** The settings as the screen begins with them. Goods are copies: what is not confirmed leaves no trace. */
export const settingsOf = (group: HcsHelpSaleSetting, isDistribution?: unknown): Required<HcsHelpSaleSetting> => ({
  is_distribution: Number(isDistribution || group.is_distribution) || 0,
  distribution_type: Number(group.distribution_type) || DistributionType.Share,
  commission_type: Number(group.commission_type) || CommissionType.Fixed,
  is_controls_price: Number(group.is_controls_price) || 0,
  is_optional_goods: Number(group.is_optional_goods ?? 1),
  goods_list: recordsIn(group.goods_list).map(goods => ({...goods})),
});

/** A typed percentage: whole, for a point is not taken, and no more than may be given. */
export function rateText(text: string, {maxCommissionRate}: Limits): string {
  const rate = verifyInput('positiveInteger', text.replace('.', ''));
  return Number(rate) > maxCommissionRate ? String(maxCommissionRate) : rate;
}
/** A typed price that is not above `most`. */
export function priceText(text: string, most: Amount): string {
  const price = verifyInput('price', text);
  return cents(price) > cents(most) ? moneyText(cents(most)) : price;
}

/**
 * The price, kept between the lowest that the limits allow and the group price. The lowest one is rounded up to the
 * cent.
 */
export function withinPrice({group_purchase_amount}: HcsGroupGoods, price: Amount, limits: Limits): string {
  const highest = cents(group_purchase_amount);
  const lowest = Math.ceil((highest * limits.maxGroupAmountRate) / 100);
  return moneyText(Math.max(lowest, Math.min(cents(price), highest)));
}

export const setRates = (goods: readonly HcsGroupGoods[], rate: Amount): HcsGroupGoods[] =>
  Number(rate) ? goods.map(each => ({...each, commission_scale: rate})) : [...goods];
/** Sets the prices of all goods; an empty one leaves them as they are. */
export const setPrices = (
  goods: readonly HcsGroupGoods[],
  supply: Amount,
  least: Amount,
  limits: Limits,
): HcsGroupGoods[] =>
  goods.map(each => ({
    ...each,
    ...(Number(supply) && {supply_amount: withinPrice(each, supply, limits)}),
    ...(Number(least) && {min_group_amount: withinPrice(each, least, limits)}),
  }));

/** What is still to be set before the settings hold; '' for nothing. */
export function missingIn(settings: HcsHelpSaleSetting): string {
  const goods = recordsIn(settings.goods_list);
  const without = (field: 'commission_scale' | 'supply_amount' | 'min_group_amount') =>
    goods.filter(each => !(Number(each[field]) > 0)).length;
  const lacking = (count: number, what: string) => (count ? `您有${count}件商品未配置${what}` : '');
  if (!isFree(settings)) return lacking(without('commission_scale'), '佣金比例');
  const isControlled = isOn(settings.is_controls_price);
  const isBelow = goods.some(
    ({supply_amount, min_group_amount}) => cents(min_group_amount) && cents(supply_amount) > cents(min_group_amount),
  );
  return (
    lacking(without('supply_amount'), '供货价') ||
    (isControlled ? lacking(without('min_group_amount'), '最低团购价') : '') ||
    (isControlled && isBelow ? '最低团购价不得低于供货价' : '')
  );
}
