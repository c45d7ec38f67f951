/*
 * Builds the starting records of the mall: orders between members, after-sale cases on some of
 * them, and requests for flowers with the quotes made on them. Times are counted in seconds from
 * one `start`, money in hundredths of a yuan. The orders have to exist before the cases, which
 * look them up by id and work out claims from what was paid. Records refer to one another by fixed
 * ids, and sums that appear in an order, its case and the log texts are largely written out
 * separately, so a change to one has to be carried to the others.
 */
import {HcOrderType} from '../../../src/Page/Supplier/orders/records';
import {yuan} from '../money/account';
import {slotIn} from '../orders/slots';
import {cityOf} from '../places/tree';
import {HOUR, startOfDay, type World} from '../world';
import type {Offer} from './goods';
import type {MallOrder, Returned, Shipment} from './orderRecords';
import {amountOf, costOf} from './price';
import {orderLine, receiverAt} from './purchase';
import type {Quote, Requirement, WantedFlowers} from './quoteRecords';
import type {MallRecords} from './records';
import type {MallRefund} from './refundRecords';
import type {SupplierSettings} from './settingsRecords';

interface Around extends Pick<World, 'members' | 'shops'> {
  /**
   * The moment that the ages below are subtracted from; deadlines and wanted times are counted
   * forward from it.
   */
  start: number;
  /** What each supplier has on sale. */
  offers: Record<string, Offer[]>;
  /**
   * Keyed by supplier id like `offers`. A supplier needs an entry in both before an order of it
   * can be added, as the price comes from one and the freight and packing from the other.
   */
  settings: Record<string, SupplierSettings>;
}
/** Hours ago: when it was paid, shipped and received. */
type Times = [paid: number, shipped?: number, received?: number];
/**
 * What one order sets differently from the defaults. `missing` counts pieces that did not come and
 * `returned` holds money given back; both are taken out before the rest is spread over the order.
 * A whole shipment cannot be passed, because it is built from the times and these two.
 */
type Own = Partial<Omit<MallOrder, 'shipment'>> & {missing?: number; returned?: Partial<Returned>};

/** Orders of members with each other, in every state. */
export function seedOrders({start, members, shops, offers, settings}: Around): MallOrder[] {
  const orders: MallOrder[] = [];
  // Adds one order. The pair holds the position in the supplier's offers and the number of pieces.
  // The times are hours before `start`, so they must fall from left to right: [52, 44, 6] was paid
  // 52 hours ago, shipped 8 hours later and received 6 hours ago.
  const add = (
    order_id: number,
    supplier_id: string,
    member_id: string,
    [at, count]: [spec: number, pieces: number],
    [paid, shipped, received]: Times,
    {missing = 0, returned = {}, ...own}: Own = {},
  ) => {
    // Positions count from 0. One past the end of the list makes the seeding throw as soon as the
    // price is read.
    const offer = offers[supplier_id]![at]!;
    const buyer = members.find(each => each.member_id === member_id)!;
    const shop = shops.find(each => each.member_id === member_id)!;
    // The group price depends on `own`, because the order's default type is set further down and
    // is not a group.
    const line = orderLine(
      offer,
      own.order_type === HcOrderType.Group ? offer.spec.group_purchase_amount : offer.spec.goods_amount,
      count,
    );
    // Settled before the cost, which depends on it, and used again for the driver, the waybill and
    // the first log text.
    const way = own.way ?? (supplier_id === '301' ? 'logistics' : 'delivery');
    const {freight, packing, logistics_company, boxes} = costOf(
      {
        ...{lines: [{...line, exempt_nums: 0}], goods_type: offer.item.goods_type, way, city: cityOf(shop)},
        metres: 4200,
      },
      settings[supplier_id]!,
    );
    // Rounded, since fractions such as 0.4 hours could otherwise leave a fraction of a second in
    // the record.
    const ago = (hours: number) => start - Math.round(hours * HOUR);
    // Stays undefined without a shipping time, and the state below relies on that. In `returned`
    // the goods come after the spread, so the sum for missing pieces is worked out from the price
    // even if another was passed.
    const shipment: Shipment | undefined =
      shipped === undefined
        ? undefined
        : {
            time: ago(shipped),
            carrier: logistics_company || '商家配送',
            waybill: way === 'logistics' ? `YC${order_id}0027` : '',
            driver: way === 'logistics' ? '' : '陆小满',
            mobile: way === 'logistics' ? '' : '13800000061',
            boxes,
            missing: missing ? [{goods_id: line.goods_id, count: missing}] : [],
            voucher: 'material/carton-1',
            returned: {freight: 0, packing: 0, ...returned, goods: missing * line.price},
          };
    // The state follows from the times: paid alone gives '2', shipped '3', received '5'. The log
    // is written oldest first with those same times. `own` is spread last, so that a message, a
    // refunded sum or the group type wins over its default.
    orders.push({
      order_id: String(order_id),
      order_sn: `HC26${order_id}`,
      order_type: supplier_id === '301' ? HcOrderType.normal : HcOrderType.SameCity,
      goods_type: offer.item.goods_type,
      order_state: received !== undefined ? '5' : shipment ? '3' : '2',
      member_id,
      seller_id: offer.item.member_id,
      supplier_id,
      goods: [line],
      way,
      receiver: receiverAt(buyer, shop),
      message: '',
      ...{freight, packing, logistics_company, boxes},
      group_purchase_id: '',
      paid_at: ago(paid),
      ...(shipment && {shipment}),
      received_at: received === undefined ? 0 : ago(received),
      refunded: 0,
      log: [
        {text: way === 'pickup' ? '订单已付款，请到店自提' : '订单已付款，等待商家发货', time: ago(paid)},
        ...(shipment
          ? [{text: `商家已发货（${shipment.carrier}，${shipment.waybill || shipment.driver}）`, time: shipment.time}]
          : []),
        ...(received === undefined ? [] : [{text: '买家已确认收货', time: ago(received)}]),
      ],
      ...own,
    });
  };
  // Paid 0.4 × 3600 = 1440 seconds before `start` and not shipped yet.
  add(6401, '301', '10001', [0, 6], [0.4], {message: '请用保水棉包好花头，谢谢！'});
  add(6402, '301', '10002', [2, 4], [1.5]);
  add(6403, '301', '10010', [5, 10], [5, 2]);
  add(6404, '301', '10009', [3, 2], [9, 4]);
  // Shipped 22 hours ago. Case 6601 asks for money back 7 hours ago, so these times must leave the
  // shipment before the claim.
  add(6405, '301', '10002', [1, 8], [28, 22]);
  add(6406, '301', '10001', [4, 12], [52, 44, 6]);
  add(6407, '301', '10010', [6, 5], [80, 70, 40]);
  // Takes the last offer by the length of the list, so it still finds one when offers are added.
  add(6408, '301', '10002', [offers['301']!.length - 1, 3], [27]);
  // Two of ten pieces are missing: twice the piece price comes back, with 12.50 for freight and
  // 6.00 for packing.
  add(6409, '301', '10001', [0, 10], [50, 46], {missing: 2, returned: {freight: 1250, packing: 600}});
  add(6410, '301', '10001', [2, 5], [75, 68]);
  // The refunded sums here and in the next order must match cases 6603 and 6604, which state 52.00
  // and 19.00 themselves.
  add(6411, '301', '10010', [0, 4], [150, 140, 90], {refunded: 5200});
  add(6412, '301', '10009', [1, 3], [130, 120, 100], {refunded: 1900});
  // A group that has filled up.
  const group = {order_type: HcOrderType.Group, group_purchase_id: '6304'};
  // Eight orders, 6421 to 6428, paid three hours apart from 210 down to 189 hours ago. The last
  // payment still lies before the common shipment 150 hours ago.
  ['10010', '10021', '10009', '10025', '10022', '10026', '10028', '10024'].forEach((member, at) => {
    add(6421 + at, '301', member, [3, 2], [210 - at * 3, 150, 120], group);
  });
  add(6431, '303', '10001', [0, 4], [0.7]);
  // Waits to be fetched. The test of pickup days asks for it by its number, HC266432.
  add(6432, '303', '10002', [1, 2], [2], {way: 'pickup'});
  add(6433, '303', '10025', [1, 5], [30, 28, 26]);
  return orders;
}

/** After-sale cases: with a claim, refused, ruled and paid. */
export function seedRefunds(start: number, orders: readonly MallOrder[]): MallRefund[] {
  // Does not round, so it is meant for whole hours, unlike `ago` above.
  const word = (hours: number, title: string, text = '') => ({title, text, time: start - hours * HOUR});
  // Fills in a case with defaults that `own` replaces field by field. Evidence or a log given
  // there replaces the default list as a whole; nothing is merged. The deadline stays 0 in the two
  // cases that are settled.
  const refund = (refund_id: string, order_id: string, state: string, own: Partial<MallRefund>): MallRefund => ({
    refund_id,
    order_id,
    state,
    reason: '花材不新鲜',
    amount: 0,
    ratio: 0,
    evidence: [
      {text: '花头发黑，有两扎不能用', pictures: ['material/rose-red-wilted-2', 'material/rose-red-wilted-3']},
    ],
    claimed: 0,
    deadline: 0,
    log: [],
    ...own,
  });
  // The order must be in the list handed in, as nothing checks whether it was found.
  const paidFor = (id: string) => amountOf(orders.find(({order_id}) => order_id === id)!);
  // Takes the amount as text in yuan, while the case holds it in hundredths: '76.00' here goes
  // with 7600 there.
  const asked = (hours: number, amount: string, reason = '花材不新鲜') =>
    word(hours, '买家申请退款', `${reason}，退款${amount}元`);
  // One case waits for the supplier, one was refused, one was ruled on and one was paid. Claims
  // are a share of the whole order amount, rounded to hundredths: a tenth of 12344 gives 1234.
  // Case 6603 works out its 5% three times, for the ruling, the sum paid and the log, and these
  // must stay equal.
  return [
    refund('6601', '6405', '1', {
      amount: 3800,
      ratio: 10,
      deadline: start + 41 * HOUR + 1260,
      log: [
        word(
          7,
          '买家申请退款',
          `花材不新鲜，退款38.00元，并索赔订单金额的10%，即${yuan(Math.round(paidFor('6405') * 0.1))}元`,
        ),
      ],
    }),
    refund('6602', '6410', '2', {
      amount: 7600,
      evidence: [{text: '到货时花苞已经掉落', pictures: ['material/lily-white-wilted-2']}],
      answer: {agrees: false, amount: 0, claim: 0, ratio: 0, reason: '发货前已拍照，花材新鲜，请提供到货当天的照片'},
      deadline: start + 30 * HOUR,
      log: [asked(50, '76.00'), word(18, '商家拒绝退款', '发货前已拍照，花材新鲜，请提供到货当天的照片')],
    }),
    refund('6603', '6411', '5', {
      amount: 5200,
      ratio: 5,
      answer: {agrees: true, amount: 2600, claim: 2, ratio: 0, reason: '只有一扎有问题'},
      ruling: {
        text: '照片显示两扎花材变质，支持买家的申请。',
        amount: 5200,
        claim: Math.round(paidFor('6411') * 0.05),
        points: 2,
        time: start - 90 * HOUR,
      },
      claimed: Math.round(paidFor('6411') * 0.05),
      log: [
        asked(120, '52.00'),
        word(100, '商家同意退款', '退款26.00元，只有一扎有问题'),
        word(91, '买家申请平台仲裁', '两扎都不能用'),
        word(90, '平台仲裁完成', '照片显示两扎花材变质，支持买家的申请。'),
        word(90, '退款成功', `退款52.00元，赔付${yuan(Math.round(paidFor('6411') * 0.05))}元，已转入买家余额`),
      ],
      evidence: [
        {text: '花头发黑，有两扎不能用', pictures: ['material/rose-red-wilted-2', 'material/rose-red-wilted-3']},
        {text: '两扎都不能用', pictures: []},
      ],
    }),
    refund('6604', '6412', '3', {
      amount: 1900,
      reason: '数量不符',
      evidence: [{text: '箱子里少了一扎', pictures: ['material/rose-red-2']}],
      answer: {agrees: true, amount: 1900, claim: 0, ratio: 0, reason: ''},
      log: [
        asked(110, '19.00', '数量不符'),
        word(100, '商家同意退款', '退款19.00元'),
        word(100, '退款成功', '退款19.00元，已转入买家余额'),
      ],
    }),
  ];
}

/**
 * Keyed by flower name, which is how the requests below pick their goods. A name that is not in
 * this table would give an entry with nothing but a count.
 */
const flowers: Record<string, Omit<WantedFlowers, 'count'>> = Object.fromEntries(
  (
    [
      ['卡罗拉红玫瑰', 'rose-red', 'A', '60-70cm', '20枝/扎', '', '微开'],
      ['尤加利叶', 'eucalyptus', '统货', '', '500克/扎', '', ''],
      ['白百合', 'lily-white', 'B', '50-60cm', '10枝/扎', '双头', '花苞'],
      ['无尽夏绣球', 'hydrangea-blue', 'A', '50-60cm', '1枝/扎', '大头', '盛开'],
      ['粉色康乃馨', 'carnation-pink', 'A', '60-70cm', '20枝/扎', '', '微开'],
      ['向日葵', 'sunflower-yellow', 'A', '60-70cm', '10枝/扎', '单头', '微开'],
    ] as const
  ).map(([name, picture, grade, description, unit, flower_head, maturity]) => [
    name,
    {name, picture: `material/${picture}`, grade, description, unit, flower_head, maturity},
  ]),
);

/** What members look for, and what the wholesaler has quoted so far: running, expired, and lost to somebody else. */
export function seedQuotes(start: number, shops: World['shops']): Pick<MallRecords, 'requirements' | 'quotes'> {
  // Builds one request. The goods keep the order in which they are written, and the quotes list
  // their prices in that same order, so swapping two flowers here would swap their prices.
  const wanted = (
    order_id: string,
    member_id: string,
    area: Requirement['area'],
    address: string,
    goods: Record<string, number>,
    own: Partial<Requirement> = {},
  ): Requirement => {
    // A member without a shop gets empty coordinates. `own` can replace them, as request 6501
    // does.
    const {x_axis = '', y_axis = ''} = shops.find(shop => shop.member_id === member_id) ?? {};
    return {
      order_id,
      member_id,
      area,
      address,
      x_axis,
      y_axis,
      goods: Object.entries(goods).map(([name, count]) => ({...flowers[name]!, count})),
      message: '',
      posted_at: start - 3 * HOUR,
      wanted_at: startOfDay(1, start) + 20 * HOUR,
      taken: '',
      ...own,
    };
  };
  // A quote by member 10003 with 25.00 freight, made two hours ago and good for 24 hours, unless
  // `own` says otherwise.
  const quote = (bidding_id: string, order_id: string, prices: number[], own: Partial<Quote>): Quote => ({
    bidding_id,
    order_id,
    member_id: '10003',
    prices,
    freight: 2500,
    hours: 24,
    message: '',
    time: start - 2 * HOUR,
    state: 'open',
    reason: '',
    lost_at: 0,
    ...own,
  });
  // Quote 6591 has 46 of its 48 hours left. 6592 was good for 6 hours and is 8 hours old, so it
  // has run out by time although its state is still 'open'. 6593 was lost one hour after it was
  // made. Request 6501 wants 3 + 2 + 1 = 6 pieces, a number that the sums in the quote test rest
  // on.
  return {
    requirements: [
      wanted(
        '6504',
        '10031',
        ['上海市', '上海市', '黄浦区'],
        '福州路310号',
        {卡罗拉红玫瑰: 10},
        {taken: '6590', posted_at: start - 40 * HOUR},
      ),
      wanted(
        '6503',
        '10031',
        ['上海市', '上海市', '黄浦区'],
        '福州路310号',
        {无尽夏绣球: 30, 向日葵: 6},
        {wanted_at: startOfDay(3, start) + 8 * HOUR},
      ),
      wanted(
        '6502',
        '10010',
        ['北京市', '北京市', '朝阳区'],
        '望京西路12号',
        {粉色康乃馨: 8, 尤加利叶: 4},
        {
          message: '婚礼用花，请配好保鲜剂',
          posted_at: start - 9 * HOUR,
          wanted_at: startOfDay(2, start) + 9 * HOUR,
        },
      ),
      wanted(
        '6501',
        '10007',
        ['浙江省', '杭州市', '西湖区'],
        '文溪大厦A座大堂',
        {卡罗拉红玫瑰: 3, 尤加利叶: 2, 白百合: 1},
        {
          ...{x_axis: '120.083100', y_axis: '30.301100'},
          message: '花头朝上装箱，到货前请电话联系',
          posted_at: start - 1200,
          wanted_at: slotIn(1, '5', start).delivery_at,
        },
      ),
    ],
    quotes: [
      quote('6591', '6503', [780, 2100], {hours: 48}),
      quote('6592', '6502', [1750, 1150], {hours: 6, time: start - 8 * HOUR}),
      quote('6593', '6504', [2680], {
        ...{hours: 12, time: start - 38 * HOUR, state: 'lost', lost_at: start - 37 * HOUR},
        reason: '买家选择了其他商家的报价',
      }),
    ],
  };
}
