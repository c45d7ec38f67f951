/*
 * Builds two filled-in sets of supplier settings: one for a seller that sends by carrier to many
 * cities, one for a seller that delivers within its own city. Both spread `noSettings()` first and
 * then lay their own values over it, so a field that is left out keeps its empty default. City
 * names are looked up in the place tree and kept as ids. Weights and prices in the rules are
 * strings, as typed, while `starting_price` is a number in cents. Notice and credit times count
 * back from the `start` that is passed in.
 */
import type {Shop} from '../members/records';
import {areaId, cityOf} from '../places/tree';
import {DAY} from '../world';
import type {FreightRule, SupplierSettings} from './settingsRecords';
import {noSettings} from './stalls';

/**
 * Names must be parted by exactly one space, because a double space would send an empty name to
 * the lookup. Order and duplicates are kept.
 */
const cities = (names: string) => names.split(' ').map(name => cityOf(areaId(name)));

/** First weight with its price, each further step with its price. */
type Fees = [string, string, string, string];
/**
 * Fees may be empty, as for a free city or one priced by piece; the four fields then become ''.
 * `own` is spread last and wins over the defaults. So 西安市 with ['5', '30', '1', '5'] and
 * `payment_method` 2 reads as 30 for the first 5 kg, 5 for each further kg, paid on arrival.
 */
const rule = (
  names: string,
  [first, firstPrice, every, everyPrice]: Fees | [],
  own: Partial<FreightRule> = {},
): FreightRule => ({
  cities: cities(names),
  valuation_type: 1,
  first_weight: first ?? '',
  first_weight_price: firstPrice ?? '',
  every_weight: every ?? '',
  every_weight_price: everyPrice ?? '',
  carton_id: '',
  carton_data: '',
  carton_one_price: '',
  exempt_type: 0,
  exempt_goods_nums: '',
  exempt_goods_amount: '',
  payment_method: 0,
  ...own,
});
/**
 * `own` comes last here too, so `is_enabled: false` replaces the default. A carrier switched off
 * that way is no longer offered by `carriersFor` when an order is shipped, unless the order was
 * charged with it.
 */
const template = (logistics_company: string, type: string, rules: FreightRule[], own = {}) => ({
  logistics_company,
  type,
  is_recommend: false,
  is_enabled: true,
  rules,
  ...own,
});

/**
 * Fifteen cities, among them each one that the carrier rules below name. The pack fees use the
 * same list, so a city added to a rule belongs here too, or it would have a carrier but no carton
 * fee.
 */
const EVERYWHERE =
  '昆明市 杭州市 宁波市 上海市 南京市 苏州市 北京市 天津市 广州市 深圳市 成都市 重庆市 武汉市 西安市 长沙市';

/** A nationwide wholesaler that has set everything. */
export const seedSettings = (start: number): SupplierSettings => ({
  ...noSettings(),
  city_logistics_open: true,
  starting_price: 1500,
  freight: [
    template(
      '云程花运',
      '1',
      [
        rule('昆明市', [], {exempt_type: 1}),
        rule('杭州市 宁波市 上海市 南京市 苏州市', ['3', '18', '1', '4']),
        rule('北京市 天津市', ['3', '24', '1', '6'], {exempt_type: 3, exempt_goods_amount: '500'}),
      ],
      {is_recommend: true},
    ),
    template('鲜达冷链', '1', [
      rule('杭州市 北京市 广州市 深圳市', [], {
        valuation_type: 2,
        carton_id: '6701',
        carton_data: '60cm*40cm*35cm',
        carton_one_price: '12',
      }),
      rule('成都市 重庆市 武汉市 长沙市', ['5', '20', '2', '6'], {exempt_type: 2, exempt_goods_nums: '10'}),
      rule('西安市', ['5', '30', '1', '5'], {payment_method: 2}),
    ]),
    template('花田物流', '1', [rule('杭州市 上海市', ['5', '9', '5', '5'])], {is_enabled: false}),
    template('百里鲜送', '2', [rule(EVERYWHERE, ['5', '10', '1', '2'], {exempt_type: 3, exempt_goods_amount: '199'})]),
  ],
  pack_fees: [
    ['6711', '40', '30', '25', '0.1', '5', '6'],
    ['6712', '60', '40', '35', '5', '15', '12'],
  ].map(
    ([pack_fee_id = '', lengths = '', widths = '', heights = '', min_weight = '', max_weight = '', cost_fee = '']) => ({
      ...{pack_fee_id, lengths, widths, heights, min_weight, max_weight, cost_fee},
      cities: cities(EVERYWHERE),
    }),
  ),
  cartons: [
    {carton_id: '6701', lengths: '60', widths: '40', heights: '35', weight: '15'},
    {carton_id: '6702', lengths: '40', widths: '30', heights: '25', weight: '5'},
  ],
  notices: [
    {notice_id: '6721', notice_content: '雨季花材含水量高，到货后请尽快醒花并修剪根部。', time: start - 20 * DAY},
    {notice_id: '6722', notice_content: '每天16点前下单，当晚发货。周日休市，订单顺延到周一。', time: start - 2 * DAY},
  ],
  credit: [
    {points: -3, reason: '花材不符', order_sn: 'HC266388', time: start - 11 * DAY, regained: true},
    {points: 3, reason: '信誉分恢复', order_sn: 'HC266388', time: start - 4 * DAY},
    {points: -2, reason: '拒不配合', order_sn: 'HC266399', time: start - 3 * DAY},
  ],
});

/** One that sells from its stall, within its city. */
export const seedCitySettings = ({
  province_id,
  city_id,
  area_id,
  store_address,
  x_axis,
  y_axis,
}: Shop): SupplierSettings => ({
  ...noSettings(),
  address: {province_id, city_id, area_id, name: store_address, detail: '', x_axis, y_axis},
  self_pickup_open: true,
  delivery_open: true,
  delivery_fee: {
    init_weight: '5',
    init_distance: '3',
    init_amount: '8',
    add_weight: '5',
    add_weight_amount: '3',
    add_distance: '1',
    add_distance_amount: '1.5',
    max_distance: '30',
  },
  couriers: [
    {id: '6741', courier_name: '陆小满', courier_mobile: '13800000061'},
    {id: '6742', courier_name: '周渡', courier_mobile: '13800000062'},
  ],
  is_delivery_free: true,
  free_delivery: {free_type: 1, free_amount: '200', free_distance: ''},
  pack_fees: [
    {
      ...{pack_fee_id: '6713', lengths: '40', widths: '30', heights: '25', min_weight: '0.1', max_weight: '8'},
      cost_fee: '3',
      cities: [cityOf({province_id, city_id})],
    },
  ],
});
