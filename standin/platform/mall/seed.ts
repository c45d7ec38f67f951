/*
 * Builds the mall's starting records: the category tree, the goods of two wholesalers and of a few
 * shops, and then settings, orders, marketing, refunds and quotes on top of them. Times are
 * counted back from the start it is given and ids come from positions and one running counter, so
 * the order of the tables and of the calls decides which id each thing gets. Orders are made from
 * the goods on sale, and refunds and marketing from the orders, so these steps can't change
 * places.
 */
import {DAY, type World} from '../world';
import {gradeOf, unitId} from './categories';
import {makeItem, makeSpec, Status} from './goods';
import {seedMarketing} from './marketingSeed';
import {seedOrders, seedQuotes, seedRefunds} from './orderSeed';
import type {GoodsSpec, MallCategory, MallRecords} from './records';
import {seedCitySettings, seedSettings} from './settingsSeed';
import {noSettings} from './stalls';

/**
 * From top category to kind to varieties parted by spaces. The ids come from the positions, and
 * the goods below refer to them, so new entries belong at the end of their list.
 */
const categories: Record<string, Record<string, string>> = {
  花材批发: {
    玫瑰: '红玫瑰 多头玫瑰 香槟玫瑰',
    百合: '白百合 粉百合',
    草花: '向日葵 郁金香 康乃馨 满天星',
    绣球: '蓝绣球 粉绣球',
    配叶: '尤加利 龟背叶',
  },
  包装耗材: {包装纸: '雾面纸 牛皮纸', 丝带: '缎带 罗纹带', 花泥: '方砖 花泥球'},
};
function seedCategories(): MallCategory[] {
  const list: MallCategory[] = [];
  Object.entries(categories).forEach(([top, kinds], i) => {
    const id = String(i + 1);
    list.push({cate_id: id, cate_name: top, parent_id: '0'});
    Object.entries(kinds).forEach(([kind, varieties], k) => {
      // Each level adds a 0 and its position to the parent's id: 花材批发 is 1, 玫瑰 is 101 and 多头玫瑰 is
      // 10102. The two-digit step holds for up to nine entries in a level.
      const kindId = `${id}0${k + 1}`;
      list.push({cate_id: kindId, cate_name: kind, parent_id: id});
      varieties.split(' ').forEach((cate_name, v) => {
        list.push({cate_id: `${kindId}0${v + 1}`, cate_name, parent_id: kindId});
      });
    });
  });
  return list;
}

/** Name, category, picture, pieces for free shipping; then of each spec: size, content, price, stock, grams, state. */
type Spec = [size: string, content: string, yuan: number, stock: number, grams: number, state: number];
type Row = [name: string, cate: string, picture: string, exempt: number, ...specs: Spec[]];
/**
 * A row's place gives the item its id and age, and its specs take the next goods ids, so a row put
 * in the middle shifts those after it.
 */
const ofSupplier: Row[] = [
  ['卡罗拉红玫瑰', '10101', 'material/rose-red', 0, ['A', '20枝', 26, 120, 1000, 1], ['B', '20枝', 19, 80, 900, 1]],
  ['白百合', '10201', 'material/lily-white', 0, ['A', '10枝', 38, 60, 1200, 1]],
  ['向日葵', '10301', 'material/sunflower-yellow', 0, ['A', '10枝', 22, 80, 1500, 1]],
  ['尤加利叶', '10501', 'material/eucalyptus', 0, ['统货', '500克', 12, 200, 500, 1]],
  ['无尽夏绣球', '10401', 'material/hydrangea-blue', 20, ['B', '1枝', 8, 300, 150, 1], ['A', '1枝', 11, 160, 200, 1]],
  ['粉色康乃馨', '10303', 'material/carnation-pink', 0, ['A', '20枝', 18, 90, 800, 1]],
  ['黄色郁金香', '10302', 'material/tulip-yellow', 0, ['A', '10枝', 32, 40, 600, 2], ['B', '20枝', 60, 20, 1100, 3]],
  ['雾面包装纸', '20101', 'material/paper-1', 0, ['小包', '20张', 15, 500, 700, 4], ['大包', '60张', 39, 200, 2000, 2]],
  [
    '高原多头玫瑰',
    '10102',
    'material/rose-pink',
    0,
    ...['A', 'B', 'C', 'D'].flatMap((grade, g) =>
      [10, 20, 50].map((number, n): Spec => {
        // Prices in yuan, a line for each grade and a column for 10, 20 and 50 stems. Grade B with
        // 50 stems is g 1 and n 2: 68 yuan, a stock of 30 + 10 + 2 = 42, and 2500 grams.
        const yuan = [
          [16.8, 32.5, 79],
          [14.5, 28, 68],
          [11.9, 22.8, 55],
          [9.9, 18.8, 45],
        ][g]![n]!;
        return [grade, `${number}枝`, yuan, 30 + 10 * g + n, number * 50, 1];
      }),
    ),
  ],
  ['罗纹丝带', '20202', 'material/ribbon-1', 0, ['2厘米宽', '45米', 9, 600, 300, 1]],
];
/** Its data were never completed. */
const UNFINISHED = '粉色康乃馨';
const notes =
  '1、当日16点之前下单，当日发货，16点之后下单，次日发货；\n2、花材到店4小时内如有破损情况及时拍照联系客服。';
/** What shops have left over and sell in their city. */
const leftOver: [member: string, name: string, picture: string, content: string, yuan: number, stock: number][] = [
  ['10002', '香槟玫瑰', 'material/rose-champagne', '12枝', 15, 3],
  ['10001', '白色小雏菊', 'material/daisy-white', '10枝', 9, 2],
  ['10009', '粉色洋桔梗', 'material/lisianthus-pink', '8枝', 12, 2],
];
/** Of the same-city wholesaler that nobody plays. */
const ofCity: Row[] = [
  ['满天星', '10304', 'material/gypsophila-white', 0, ['A', '500克', 20, 30, 500, 1]],
  ['红色康乃馨', '10303', 'material/carnation-red', 10, ['A', '20枝', 16, 40, 800, 1]],
];

export function seedMall(start: number, {members, shops}: Pick<World, 'members' | 'shops'>): MallRecords {
  // One counter for the specs of all sellers, raised before use, so the first goods_id is 9001.
  let next = 9000;
  const spec = ([specifications, content, yuan, stock, weight, goods_status]: Spec, thumbnail: string): GoodsSpec => {
    // Strips the leading digits to find the unit: '20枝' leaves 枝, while the 20 becomes
    // goods_number further down.
    const goods_unit_id = unitId(content.replace(/^\d+/, ''));
    const {min_length = 0, max_length = 0} = gradeOf(specifications);
    // Yuan become whole cents, and the group price is nine tenths of that: 26 yuan gives 2600 and
    // 2340, and a stock of 120 gives 60 for groups. The sales figure is made up from the counter,
    // 237 for 9001, and relies on goods_id being set first in this object.
    return makeSpec({
      goods_id: String((next += 1)),
      specifications,
      thumbnail,
      goods_amount: Math.round(yuan * 100),
      stock,
      group_purchase_amount: Math.round(yuan * 90),
      group_purchase_stock: Math.round(stock / 2),
      weight,
      goods_number: parseInt(content, 10) || 0,
      goods_unit_id,
      min_length,
      max_length,
      goods_status,
      audit_content: goods_status === Status.refused ? '图片不清楚，请重新上传' : '',
      flower_openness: '微开',
      min_purchase_quantity: 1,
      sold: (next * 37) % 400,
    });
  };
  // Position 0 gets id 6101 and is 40 days old; each further position is a day younger, so
  // positions must stay below 40 to lie in the past.
  const item = (at: number, own: Omit<Parameters<typeof makeItem>[0], 'goods_common_id' | 'time'>) =>
    makeItem({goods_common_id: String(6101 + at), time: start - (40 - at) * DAY, ...own});
  // Fixes the seller and the first position, and gives back a function that map can use on rows.
  // The wholesalers start at 0 and 20 and the leftovers at 30, which keeps their ids apart as long
  // as no list outgrows its gap.
  const ofWholesaler =
    (member_id: string, supplier_id: string, first: number) =>
    ([goods_name, cate_id, picture, exempt_nums, ...specs]: Row, at: number) => {
      const isWhole = goods_name !== UNFINISHED;
      // The goods type is the first digit of the category id, so '20101' gives 2. A complete item
      // can be searched by its full name and its last two characters, such as 玫瑰; the unfinished
      // one gets no keywords or notes and a single picture.
      return item(first + at, {
        member_id,
        supplier_id,
        goods_name,
        cate_id,
        goods_type: Number(cate_id[0]),
        search_keyword: isWhole ? [goods_name, goods_name.slice(-2)] : [],
        purchase_notes: isWhole ? notes : '',
        media: isWhole ? [picture, `${picture}-2`, `${picture}-3`] : [picture],
        is_exempt: exempt_nums > 0,
        exempt_nums,
        specs: specs.map(row => spec(row, picture)),
      });
    };
  // The members handed in must include the one with supplier_id 303, and the shops must include
  // that member's, or seeding stops with an error.
  const inCity = members.find(({supplier_id}) => supplier_id === '303')!.member_id;
  // The three lists are made in this order and draw on the same counter, so swapping them would
  // change the goods ids. Leftovers carry no supplier_id, and their made-up sales are set back to
  // 0.
  const goods = [
    ...ofSupplier.map(ofWholesaler('10003', '301', 0)),
    ...ofCity.map(ofWholesaler(inCity, '303', 20)),
    ...leftOver.map(([member_id, goods_name, picture, size, yuan, stock], at) =>
      item(at + 30, {
        member_id,
        goods_name,
        media: [picture],
        specs: [{...spec(['统货', size, yuan, stock, 0, Status.onSale], picture), sold: 0}],
      }),
    ),
  ];
  const settings = seedSettings(start);
  const citySettings = seedCitySettings(shops.find(({member_id}) => member_id === inCity)!);
  // A supplier's specs that are on sale, each paired with its item; orders and marketing see
  // nothing of the refused or unsold ones.
  const offersOf = (supplier: string) =>
    goods
      .filter(({supplier_id}) => supplier_id === supplier)
      .flatMap(item => item.specs.map(spec => ({item, spec})))
      .filter(({spec}) => spec.goods_status === Status.onSale);
  const mall_orders = seedOrders({
    ...{start, members, shops},
    offers: {301: offersOf('301'), 303: offersOf('303')},
    settings: {301: settings, 303: citySettings},
  });
  // The three wholesalers share this one hours array, so a change of hours has to put a new array
  // in place and not write into it.
  const stall = {name: '', is_open: true, hours: ['08', '20'] as [string, string], opened_at: start - 300 * DAY};
  // Spread after the settings so that name, hours and opening time win. 301 and 303 get the same
  // settings objects their orders were made with; 302 has a shop with nothing set up.
  return {
    wholesalers: [
      {...settings, ...stall, supplier_id: '301'},
      {...noSettings(), ...stall, supplier_id: '302'},
      {...citySettings, ...stall, supplier_id: '303'},
    ],
    goods_attributes: [],
    mall_categories: seedCategories(),
    goods,
    ...seedMarketing(start, offersOf('301'), mall_orders),
    mall_orders,
    mall_refunds: seedRefunds(start, mall_orders),
    ...seedQuotes(start, shops),
  };
}
