/*
 * Checks costOf against fixtures whose results can be worked out by hand. The defaults are one
 * carrier, two cartons and pieces of 1 kg at 20 yuan; each case overrides just the fields it is
 * about. Expected amounts are in cents, while fees and weights in the settings are text in yuan
 * and kilograms.
 */
import {Refusal} from '../answers';
import {costOf, type Purchase} from './price';
import type {FreightRule, FreightTemplate, PackFee, SupplierSettings} from './settingsRecords';
import {noSettings} from './stalls';

const HANGZHOU = '1101';
/**
 * The default carrier does not go here but both cartons do, so an order to this city fails for
 * want of a carrier and not of a carton.
 */
const BEIJING = '2';

/**
 * 18 yuan cover the first 3 kg and each further 1.5 kg begun costs 4.1 yuan, so 4 kg come to 1800
 * + 410 = 2210 cents.
 */
const byWeight: FreightRule = {
  cities: [HANGZHOU],
  valuation_type: 1,
  first_weight: '3',
  first_weight_price: '18',
  every_weight: '1.5',
  every_weight_price: '4.1',
  carton_id: '',
  carton_data: '',
  carton_one_price: '',
  exempt_type: 0,
  exempt_goods_nums: '',
  exempt_goods_amount: '',
  payment_method: 0,
};
/**
 * The second argument changes the carrier's single rule, the third the carrier itself.
 */
const carrier = (logistics_company: string, rule: Partial<FreightRule>, own: Partial<FreightTemplate> = {}) => ({
  ...{logistics_company, type: '1', is_recommend: false, is_enabled: true},
  rules: [{...byWeight, ...rule}],
  ...own,
});
/**
 * The three measures are there for the type; costOf chooses by city, weight and fee.
 */
const box = (pack_fee_id: string, min_weight: string, max_weight: string, cost_fee: string): PackFee => ({
  ...{pack_fee_id, min_weight, max_weight, cost_fee, lengths: '1', widths: '1', heights: '1'},
  cities: [HANGZHOU, BEIJING],
});
/**
 * The large carton stands first, so a choice by position instead of weight would fail the tests
 * with light goods.
 */
const settings = (own: Partial<SupplierSettings> = {}): SupplierSettings => ({
  ...noSettings(),
  freight: [carrier('A', {})],
  pack_fees: [box('large', '5', '15', '12'), box('small', '1', '5', '6')],
  ...own,
});
/** Pieces at 20 yuan and 1 kg each. */
const buying = (count: number, own: Partial<Purchase> = {}, exempt_nums = 0): Purchase => ({
  lines: [{price: 2000, count, weight: 1000, exempt_nums}],
  ...{goods_type: 1, way: 'logistics', city: HANGZHOU, metres: 4200},
  ...own,
});

/**
 * Four pieces cost 4800 this way against 2210 by weight, which makes it the dearer offer in the
 * carrier tests.
 */
const byPiece = {valuation_type: 2, carton_one_price: '12'};
// 6 kg are exactly two steps beyond 3 kg: 1800 + 2 × 410 = 2620, with no third step begun. The
// limits for free freight are inclusive: goods for 80 yuan ship free from '80' but not from
// '80.01'.
test.each<[string, number, Partial<FreightRule>, freight: number]>([
  ['the first weight alone', 3, {}, 1800],
  ['a step that has begun', 4, {}, 2210],
  ['two steps to the gram', 6, {}, 2620],
  ['by piece', 4, byPiece, 4800],
  ['always free', 9, {exempt_type: 1}, 0],
  ['one piece short of free', 4, {exempt_type: 2, exempt_goods_nums: '5'}, 2210],
  ['free from so many pieces', 5, {exempt_type: 2, exempt_goods_nums: '5'}, 0],
  ['below the amount', 4, {exempt_type: 3, exempt_goods_amount: '80.01'}, 2210],
  ['free from an amount', 4, {exempt_type: 3, exempt_goods_amount: '80'}, 0],
  ['by piece below the amount', 4, {...byPiece, exempt_type: 3, exempt_goods_amount: '99'}, 4800],
  ['paid on arrival', 4, {payment_method: 2}, 0],
])('freight: %s', (_, count, rule, freight) => {
  expect(costOf(buying(count), settings({freight: [carrier('A', rule)]}))).toMatchObject({freight});
});

// The dearer carrier wins when it is recommended, or when the cheaper one is switched off or
// carries other goods. A recommended one that does not reach the city drops out first.
test.each<[string, FreightTemplate[], company: string, freight: number]>([
  ['the recommended one, though dearer', [carrier('A', {}), carrier('B', byPiece, {is_recommend: true})], 'B', 4800],
  [
    'the cheapest, where the recommended one does not go',
    [carrier('A', byPiece), carrier('B', {}), carrier('C', {cities: [BEIJING]}, {is_recommend: true})],
    'B',
    2210,
  ],
  ['none that is switched off', [carrier('A', byPiece), carrier('B', {}, {is_enabled: false})], 'A', 4800],
  ['none for other goods', [carrier('A', byPiece), carrier('B', {}, {type: '2'})], 'A', 4800],
])('carrier: %s', (_, freight, logistics_company, amount) => {
  expect(costOf(buying(4), settings({freight}))).toMatchObject({logistics_company, freight: amount});
});

// With an exemption from 5 pieces, four are charged in full and five not at all.
test('goods that ship free from so many pieces leave the freight to the others', () => {
  const free = (count: number) => costOf(buying(count, {}, 5), settings()).freight;
  expect([free(4), free(5)]).toEqual([2210, 0]);
  const other = {price: 1000, count: 2, weight: 1000, exempt_nums: 0};
  const both = buying(9, {lines: [...buying(9, {}, 5).lines, other]});
  // Only the other 2 kg are charged, and the first fee covers them. The carton must still hold all
  // 11 kg, hence the large one.
  expect(costOf(both, settings())).toMatchObject({freight: 1800, boxes: [{pack_fee_id: 'large', count: 1}]});
});

// Exactly 5 kg fit both cartons and take the smaller. 0.4 kg are below either minimum and still
// get the small one. 31 kg exceed the largest, so ceil(31 / 15) = 3 of them are needed.
test.each([
  [5, 'small', 1, 600],
  [6, 'large', 1, 1200],
  [0.4, 'small', 1, 600],
  [31, 'large', 3, 3600],
])('%s kg are packed into the carton that holds them', (weight, pack_fee_id, count, packing) => {
  const lines = [{price: 2000, count: 1, weight: weight * 1000, exempt_nums: 0}];
  expect(costOf(buying(1, {lines}), settings())).toMatchObject({packing, boxes: [{pack_fee_id, count}]});
});

/**
 * 8 yuan cover 5 kg and 3 km. Each further 5 kg begun adds 3 yuan, each further kilometre begun
 * 1.5 yuan.
 */
const city = (own: Partial<SupplierSettings> = {}) =>
  settings({
    delivery_fee: {
      ...{init_weight: '5', init_distance: '3', init_amount: '8', add_weight: '5', add_weight_amount: '3'},
      ...{add_distance: '1', add_distance_amount: '1.5', max_distance: '10'},
    },
    ...own,
  });
/**
 * Type 1 asks for the amount, 2 for the distance, 3 for both.
 */
const free = (free_type: number) => ({
  is_delivery_free: true,
  free_delivery: {free_type, free_amount: '100', free_distance: '4'},
});
// 4200 m are 1200 m beyond the first 3 km and begin two steps of 150 each; 6 kg begin one weight
// step of 300.
test.each<[string, count: number, metres: number, Partial<SupplierSettings>, freight: number]>([
  ['near and light', 2, 3000, {}, 800],
  ['both steps begun', 6, 4200, {}, 800 + 300 + 300],
  ['free by amount', 5, 9000, free(1), 0],
  ['free by distance', 1, 4000, free(2), 0],
  ['enough, but too far', 5, 4200, free(3), 800 + 300],
  ['enough and near', 5, 4000, free(3), 0],
  ['free delivery switched off', 5, 3000, {...free(1), is_delivery_free: false}, 800],
])('delivery in the city: %s', (_, count, metres, own, freight) => {
  expect(costOf(buying(count, {way: 'delivery', metres}), city(own))).toMatchObject({freight});
});

// Fetching the goods saves the freight but not the carton: 8000 + 600 = 8600.
test('the total is what the parts come to; who fetches the goods pays no freight', () => {
  expect(costOf(buying(4), settings())).toMatchObject({goods: 8000, freight: 2210, packing: 600, total: 10810});
  expect(costOf(buying(4, {way: 'pickup'}), settings())).toMatchObject({freight: 0, packing: 600, total: 8600});
});

// Each purchase breaks a single rule, so no other refusal can come first. The last one is a single
// metre too far.
test.each<[string, Purchase, Partial<SupplierSettings>]>([
  ['商家暂不支持发货到您所在的城市', buying(1, {city: BEIJING}), {}],
  ['商家未设置该城市的打包费，暂时无法下单', buying(1), {pack_fees: []}],
  ['商家50元起发，请多选几件', buying(2), {starting_price: 5000}],
  ['超出商家配送范围（10公里）', buying(1, {way: 'delivery', metres: 10_001}), city()],
])('refuses: %s', (reason, purchase, own) => {
  // Wrapped in a function because expect must make the call itself to catch what it throws.
  const buy = () => costOf(purchase, settings(own));
  expect(buy).toThrow(Refusal);
  expect(buy).toThrow(reason);
});
