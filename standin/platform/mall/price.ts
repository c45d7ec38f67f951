/*
 * Works out in whole cents what a purchase costs under a supplier's settings. costOf adds up the
 * goods, sets aside the lines that ship free, passes the rest as a load to city delivery or a
 * carrier, and picks cartons for the full weight. Weights are compared in grams and distances in
 * metres, so the settings' texts are converted first. Whatever the supplier does not offer is
 * refused through need, which throws, so a returned Cost can be ordered.
 */
import {need} from '../answers';
import type {Cents} from '../members/records';
import {cents} from '../money/account';
import type {MallOrder} from './orderRecords';
import type {CityId, DeliveryFee, FreightRule, FreightTemplate, PackFee, SupplierSettings} from './settingsRecords';

/** Something bought, as far as its price goes. */
export interface PricedLine {
  price: Cents;
  count: number;
  /** Grams of one piece. */
  weight: number;
  /** From so many pieces on it ships free of charge; 0: never. */
  exempt_nums: number;
}
/**
 * The city decides on carrier and carton; the metres matter only when way is 'delivery'.
 */
export interface Purchase {
  lines: readonly PricedLine[];
  /** 1 flower material, 2 consumables. */
  goods_type: number;
  way: MallOrder['way'];
  /** Where the goods go. */
  city: CityId;
  /** From the supplier to there. */
  metres: number;
  /** What the buyer's coupon takes off. */
  discount?: Cents;
}
export interface Cost extends Pick<MallOrder, 'freight' | 'packing' | 'logistics_company' | 'boxes'> {
  /**
   * Before the coupon is taken off.
   */
  goods: Cents;
  /**
   * Goods less discount, plus freight and packing. Freight paid on arrival is not in it.
   */
  total: Cents;
  /** The carrier is paid on arrival. */
  isCollect: boolean;
}

/**
 * '1.5' gives 1500; text that is not a number gives 0, since NaN is falsy.
 */
export const grams = (kilograms: string) => Math.round(Number(kilograms) * 1000) || 0;
const sum = <T>(list: readonly T[], of: (one: T) => number) => list.reduce((total, one) => total + of(one), 0);
/** What a buyer has paid for an order. */
export const amountOf = ({
  goods,
  freight,
  packing,
  discount = 0,
}: Pick<MallOrder, 'goods' | 'freight' | 'packing' | 'discount'>): Cents =>
  sum(goods, ({price, count}) => price * count) - discount + freight + packing;
/**
 * Drops needless zeros for messages: 5000 gives '50', 5050 gives '50.5'.
 */
const yuanText = (amount: Cents) => String(amount / 100);

/** So many steps are begun beyond what the first fee covers. */
const steps = (amount: number, covered: number, step: number) =>
  amount > covered && step > 0 ? Math.ceil((amount - covered) / step) : 0;

/**
 * Weight and pieces leave out the lines that ship free; amount covers all goods.
 */
type Load = Record<'weight' | 'pieces' | 'amount', number>;

function freightBy(rule: FreightRule, {weight, pieces, amount}: Load): Cents {
  // exempt_type is the index into this list: 0 never free, 1 always, 2 from a number of pieces, 3
  // from an amount.
  const isFree = [false, true, pieces >= Number(rule.exempt_goods_nums), amount >= cents(rule.exempt_goods_amount)][
    rule.exempt_type
  ];
  if (isFree) return 0;
  // By piece there is no first fee and weight plays no part: 4 pieces at 12 yuan are 4800.
  if (rule.valuation_type === 2) return cents(rule.carton_one_price) * pieces;
  return (
    cents(rule.first_weight_price) +
    steps(weight, grams(rule.first_weight), grams(rule.every_weight)) * cents(rule.every_weight_price)
  );
}

/** The carrier that takes the goods: the recommended one if it goes there, else the cheapest that does. */
function carrierTo(templates: readonly FreightTemplate[], goods_type: number, city: CityId, load: Load) {
  const offers = templates
    .filter(({type, is_enabled}) => is_enabled && Number(type) === goods_type)
    .flatMap(({logistics_company, is_recommend, rules}) => {
      // The first rule that names the city counts. A carrier without one yields an empty list and
      // so drops out.
      const rule = rules.find(({cities}) => cities.includes(city));
      const isCollect = rule?.payment_method === 2;
      return rule ? [{logistics_company, is_recommend, isCollect, amount: freightBy(rule, load)}] : [];
    })
    .sort((a, b) => Number(b.is_recommend) - Number(a.is_recommend) || a.amount - b.amount);
  need(offers[0], '商家暂不支持发货到您所在的城市');
  return offers[0];
}

function deliveryBy(fee: DeliveryFee, metres: number, {weight}: Load): Cents {
  const far = (kilometres: string) => Number(kilometres) * 1000;
  // NaN fails every comparison, so a distance that could not be computed is refused here and not
  // reported as too far.
  need(metres >= 0, '无法计算配送距离，请先完善店铺地址');
  need(metres <= far(fee.max_distance), `超出商家配送范围（${fee.max_distance}公里）`);
  return (
    cents(fee.init_amount) +
    steps(weight, grams(fee.init_weight), grams(fee.add_weight)) * cents(fee.add_weight_amount) +
    steps(metres, far(fee.init_distance), far(fee.add_distance)) * cents(fee.add_distance_amount)
  );
}
function isDeliveryFree({is_delivery_free, free_delivery}: SupplierSettings, metres: number, amount: Cents): boolean {
  if (!is_delivery_free || !free_delivery) return false;
  const {free_type, free_amount, free_distance} = free_delivery;
  const isEnough = amount >= cents(free_amount);
  const isNear = metres <= Number(free_distance) * 1000;
  // Both limits are inclusive, and any type other than 1 and 2 needs both.
  return free_type === 1 ? isEnough : free_type === 2 ? isNear : isEnough && isNear;
}

/** The smallest carton that holds the weight; what is heavier takes several of the largest. */
function cartonsFor(fees: readonly PackFee[], city: CityId, weight: number) {
  const there = fees.filter(({cities}) => cities.includes(city));
  need(there.length, '商家未设置该城市的打包费，暂时无法下单');
  const fits = there
    .filter(({max_weight}) => weight <= grams(max_weight))
    .sort((a, b) => {
      // The minimum is a preference, not a limit: cartons whose minimum is reached come first, but
      // a lighter load still gets the smallest one.
      const holds = ({min_weight}: PackFee) => Number(weight >= grams(min_weight));
      return holds(b) - holds(a) || grams(a.max_weight) - grams(b.max_weight) || cents(a.cost_fee) - cents(b.cost_fee);
    });
  // There is at least one, because an empty list was refused above.
  const largest = [...there].sort((a, b) => grams(b.max_weight) - grams(a.max_weight))[0]!;
  const [{pack_fee_id, cost_fee}, count] = fits[0]
    ? [fits[0], 1]
    : [largest, Math.ceil(weight / grams(largest.max_weight))];
  return {packing: cents(cost_fee) * count, boxes: [{pack_fee_id, count}]};
}

/** What a purchase costs, to the cent; refuses what the supplier does not sell that way. */
export function costOf(purchase: Purchase, settings: SupplierSettings): Cost {
  const {lines, goods_type, way, city, metres, discount = 0} = purchase;
  const goods = sum(lines, ({price, count}) => price * count);
  // Measured before the discount, so a coupon cannot push a purchase below the minimum.
  need(goods >= settings.starting_price, `商家${yuanText(settings.starting_price)}元起发，请多选几件`);

  // A line that reaches its number ships free with all its pieces, not just those beyond it.
  const charged = lines.filter(({count, exempt_nums}) => !exempt_nums || count < exempt_nums);
  const weigh = (some: readonly PricedLine[]) => sum(some, ({weight, count}) => weight * count);
  const load = {weight: weigh(charged), pieces: sum(charged, ({count}) => count), amount: goods};

  let freight = 0;
  let isCollect = false;
  let logistics_company = '';
  if (way === 'delivery') {
    need(settings.delivery_fee, '商家未设置配送费，暂时无法下单');
    // Called even when delivery turns out free, because it also refuses distances out of range.
    freight = deliveryBy(settings.delivery_fee, metres, load);
    if (!charged.length || isDeliveryFree(settings, metres, goods)) freight = 0;
  } else if (way === 'logistics') {
    // Looked up even when nothing is charged: the order needs a company, and a city that no
    // carrier serves must be refused.
    const carrier = carrierTo(settings.freight, goods_type, city, load);
    logistics_company = carrier.logistics_company;
    // Freight due on arrival stays out of the total. isCollect is set only if there is something
    // to collect, so a free rule does not announce a payment.
    if (charged.length)
      [freight, isCollect] = [carrier.isCollect ? 0 : carrier.amount, carrier.isCollect && carrier.amount > 0];
  }
  // Exempt lines need packing too, so the carton is chosen by the weight of all lines.
  const packed = settings.sells_unpacked ? {packing: 0, boxes: []} : cartonsFor(settings.pack_fees, city, weigh(lines));
  return {goods, freight, isCollect, logistics_company, ...packed, total: goods - discount + freight + packed.packing};
}
