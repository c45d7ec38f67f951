/*
 * Tests the rules for saving a spec, the comparison of an edited record with its earlier state,
 * the merging of edits into newer data, and the arithmetic of batch changes. Most cases start from
 * `rose`, a complete record, and lay a few fields over it, so a result can be traced to those
 * fields.
 */
import {changedOn, FREE} from '../../fresh';
import type {HcGoodsSku} from '../records';
import {adjustPrice, adjustStock} from './adjust';
import {isChanged, isReviewed, skuRules} from './sku';

/**
 * Passes every check as it stands. Its group fields are empty, so a case that fills just one of
 * them breaks the rule that they go together.
 */
const rose: HcGoodsSku = {
  goods_type: 1,
  thumbnail_id: 'a.png',
  goods_amount: '26.00',
  stock: 120,
  group_purchase_amount: '',
  group_purchase_stock: '',
  specifications: 'A',
  weight: '1',
  goods_unit_id: '3',
  goods_number: 20,
  min_length: 50,
  max_length: 60,
};

test.each<[string, HcGoodsSku, string]>([
  ['complete flowers', {}, ''],
  ['a price of nothing', {goods_amount: '0.00'}, '零售价必须大于0'],
  ['nothing in stock', {stock: 0}, '库存必须大于0'],
  ['a group price without its stock', {group_purchase_amount: 20}, '请输入团购库存'],
  ['group stock without its price', {group_purchase_stock: 20}, '请输入团购价'],
  ['a group price that saves nothing', {group_purchase_amount: '26', group_purchase_stock: 1}, '团购价必须小于零售价'],
  ['more for groups than there is', {group_purchase_amount: 9, group_purchase_stock: 121}, '团购库存不能大于规格库存'],
  ['lengths the wrong way round', {min_length: '100', max_length: '60'}, '长度最小值不能大于最大值'],
  ['consumables without length', {goods_type: 2, min_length: '', max_length: ''}, ''],
])('before a spec is saved: %s', (_, part, fault) => {
  // Looks for the first failing check as `missingIn` does; '' stands for a record in which all
  // checks hold.
  const failed = skuRules({...rose, ...part}).find(([holds]) => !holds);
  expect(failed?.[1] ?? '').toBe(fault);
});

test('a spec is sent when something changed, and looked at again when buyers would see new words or pictures', () => {
  // Gives the pair [changed, reviewed] for `rose` with `part` laid over it. '26' equals '26.00' as
  // a number, and undefined equals '' once read.
  const told = (part: HcGoodsSku) => [isChanged({...rose, ...part}, rose), isReviewed({...rose, ...part}, rose)];
  expect(told({goods_amount: '26', group_purchase_stock: undefined})).toEqual([false, false]);
  expect(told({goods_amount: '26.1'})).toEqual([true, false]);
  expect(told({defect: '刺多'})).toEqual([true, true]);
});

test('a new price goes out with what is left in stock, not with what was there when the form was opened', () => {
  // `now` plays the newer record: 7 left of 120, and a group price set meanwhile. Only the price
  // was edited, so only the price may replace anything in it.
  const now = {...rose, stock: 7, group_purchase_amount: '21'};
  expect(changedOn(now, rose, {...rose, goods_amount: '30'})).toEqual({...now, goods_amount: '30'});
});

test('what makes one choice goes out whole, or stays as another window has left it', () => {
  const [off, opened] = [
    {is_exempt: 0, exempt_nums: 0},
    {is_exempt: 1, exempt_nums: 20},
  ];
  // Only the number was edited, from 20 to 12, yet is_exempt goes along with it; otherwise the
  // result would be 12 beside a choice that is off.
  expect(changedOn(off, opened, {...opened, exempt_nums: 12}, FREE)).toEqual({is_exempt: 1, exempt_nums: 12});
  expect(changedOn(off, opened, opened, FREE)).toEqual(off);
});

test.each([
  ['16.80', {isRaised: true, isPercent: true, by: 8}, '18.14'],
  ['0.05', {isRaised: false, isPercent: true, by: '10'}, '0.05'],
  ['19.99', {isRaised: false, by: '0.99'}, '19.00'],
  ['5', {isRaised: false, by: 8}, '0.00'],
  ['5', {isRaised: true, by: ''}, '5.00'],
])('%s adjusted by %j is %s', (price, by, expected) => expect(adjustPrice(price, by)).toBe(expected));

test('no stock falls below nothing', () => {
  // 3 less 4 stops at 0, 5 less 4 is 1, and an empty stock counts as 0.
  expect([3, 5, ''].map(stock => adjustStock(stock, {isRaised: false, by: 4}))).toEqual([0, 1, 0]);
});
