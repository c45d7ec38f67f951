/*
 * Tests the bounds on typed and batch prices, the order in which missing settings are reported,
 * and the values that the draft begins with. The figures rest on the usual limits of 40 and 50
 * percent.
 */
import type {HcsGroupGoods, HcsHelpSaleSetting} from '../records';
import {missingIn, priceText, rateText, setPrices, settingsOf, usualLimits} from './terms';

const at = (group_purchase_amount: string, own: HcsGroupGoods = {}): HcsGroupGoods => ({group_purchase_amount, ...own});

// The odd price shows the rounding: half of 1999 cents is 999.5, which goes up to 1000, so 10.00.
test.each([
  ['above the group price', '30', '25.00', '25.00'],
  ['below half of it', '5', '25.00', '12.50'],
  ['half of an odd price', '1', '19.99', '10.00'],
  ['in between', '18.5', '25.00', '18.50'],
])('a supply price %s', (_, typed, price, set) => {
  // The empty lowest price must add no `min_group_amount`.
  expect(setPrices([at(price)], typed, '', usualLimits)).toEqual([at(price, {supply_amount: set})]);
});

test('typed figures stay within their bounds', () => {
  // '4.5' loses its point, becomes 45 and is capped at 40.
  expect(['55', '0', '07', '4.5'].map(text => rateText(text, usualLimits))).toEqual(['40', '', '7', '40']);
  // '12.345' is cut to two decimals and not rounded up.
  expect(['.5', '99', '12.345'].map(text => priceText(text, 25.5))).toEqual(['', '25.50', '12.34']);
});

/**
 * Type 2 is free pricing. The goods come last, so `own` cannot replace them.
 */
const free = (own: Partial<HcsHelpSaleSetting>, ...goods_list: HcsGroupGoods[]) => ({
  commission_type: 2,
  ...own,
  goods_list,
});
// Only the first thing missing is reported. In the second case both goods also lack a lowest
// price, but the supply price is named first, and '0.00' counts as not set. The last case passes
// with 12 below 15 because prices are not controlled.
test.each<[string, HcsHelpSaleSetting]>([
  ['您有1件商品未配置佣金比例', {commission_type: 1, goods_list: [at('20', {commission_scale: 5}), at('20')]}],
  ['您有2件商品未配置供货价', free({is_controls_price: 1}, at('20'), at('0', {supply_amount: '0.00'}))],
  ['您有1件商品未配置最低团购价', free({is_controls_price: 1}, at('20', {supply_amount: '15'}))],
  ['最低团购价不得低于供货价', free({is_controls_price: 1}, at('20', {supply_amount: '15', min_group_amount: '12'}))],
  ['', free({is_controls_price: 1}, at('20', {supply_amount: '15', min_group_amount: '15.00'}))],
  ['', free({is_controls_price: 0}, at('20', {supply_amount: '15', min_group_amount: '12'}))],
])('before the settings hold: "%s"', (missing, settings) => {
  expect(missingIn(settings)).toBe(missing);
});

test('settings begin as they were, and on where they were asked for', () => {
  // The 1 that was asked for wins over the stored 0, while a stored 0 for the optional goods is
  // kept.
  expect(settingsOf({is_distribution: 0, is_optional_goods: 0}, 1)).toMatchObject({
    is_distribution: 1,
    is_optional_goods: 0,
  });
  expect(settingsOf({})).toMatchObject({
    is_distribution: 0,
    distribution_type: 1,
    commission_type: 1,
    is_optional_goods: 1,
  });
});
