/*
 * Builds the starting set of orders and the records that hang on them: bids, edits, grabs, credits
 * and the like. Three builders are stacked: a finished order is a taken one with past times, and a
 * taken one is a plain order with a shop. Each level spreads the caller's `own` fields last, so
 * the most specific value wins. Every time is counted from `start` in Unix seconds, which keeps
 * the set equally fresh whenever it is built. Many details follow from the order's id, so an id is
 * more than a label.
 */
import {OrderState, OrderStates} from '../../../src/model/order';
import {areaId} from '../places/tree';
import {DAY, HOUR} from '../world';
import {newOrder} from './new';
import type {Bid, Goods, Order, OrderRecords} from './records';
import {slotIn, timeIn} from './slots';

/**
 * Two pictures per bouquet, the second with the suffix `-b`: 'tulip-10' gives `flowers/tulip-10`
 * and `flowers/tulip-10-b`. The first one also serves as the default photo of a sent order.
 */
const goods = (image: string, material: string, quantity = 1): Goods => ({
  images: [`flowers/${image}`, `flowers/${image}-b`],
  material,
  quantity,
});
/**
 * Orders with the same bouquet are built from the same object here, so treat these as constants.
 */
const bouquets = {
  rose: goods('rose-red-11', '红玫瑰11枝配尤加利，韩式包装'),
  sunflower: goods('sunflower-6', '向日葵6枝配雏菊，牛皮纸包装'),
  lily: goods('lily-white-5', '白百合5枝配洋桔梗，白色包装'),
  pink: goods('rose-pink-19', '粉玫瑰19枝配满天星，雾面纸包装'),
  carnation: goods('carnation-12', '康乃馨12枝配小雏菊，手提花篮'),
  tulip: goods('tulip-10', '郁金香10枝配蕾丝花，素色包装'),
  basket: goods('basket-opening', '开业花篮一对，红色条幅'),
  weekly: goods('weekly-mixed', '每周鲜花：当季混搭花束'),
};
type Bouquet = keyof typeof bouquets;

/** Addresses around the western lake district, 2 to 12 km from the receiving shop. */
const addresses: [x: string, y: string, street: string][] = [
  ['120.110400', '30.265700', '青石巷12号'],
  ['120.097300', '30.281200', '莲汀路58号3幢201室'],
  ['120.143900', '30.241100', '柳浪街9号'],
  ['120.082600', '30.301500', '文溪大厦B座1106'],
  ['120.121800', '30.289900', '丰潭小区7幢2单元'],
  ['120.071200', '30.270300', '云栖路31号'],
  ['120.139600', '30.276800', '学院弄4号'],
  ['120.058900', '30.314200', '西溪花园15幢'],
];
/** What the releaser's orders with an invoice are made out to. */
const withInvoice = {
  invoice_open: true,
  invoice_company: '杭州纸鸢三月花艺有限公司',
  invoice_duty: '91330106MA2KX10002',
};
/**
 * Picked by id modulo 5, while the eight addresses go by id modulo 8, so a pairing repeats only
 * after 40 ids. Order 701 gets index 1 here and address index 5. Edit 821 quotes the number at
 * index 2, so reordering this list would make its old value wrong.
 */
const receivers = [
  ['沈清和', '13700001101'],
  ['陆小满', '13700001102'],
  ['许知夏', '13700001103'],
  ['宋予安', '13700001104'],
  ['秦书瑶', '13700001105'],
];

/**
 * Takes the moment that counts as now and returns all collections at once. Prices are passed to
 * the builders in yuan and stored in hundredths.
 */
export function seedOrders(start: number): OrderRecords {
  const home = areaId('杭州市', '西湖区');
  /** An order of the releasing shop: its state, flowers and price in yuan, and what is special about it. */
  const order = (id: number, order_state: string, bouquet: Bouquet, price: number, own: Partial<Order> = {}): Order => {
    // All deliveries of a subscription go to the receiver of its first one.
    const first = Number(own.parent_id) / 100 || id;
    // For order 7062 the parent_id '70600' gives 706, so it shares address index 2 and receiver
    // index 1 with order 706. Without a parent_id the division yields NaN and the order's own id
    // is used.
    const [x_axis, y_axis, receive_address] = addresses[first % addresses.length];
    const [receive_name, receive_mobile] = receivers[first % receivers.length];
    // Spreads the orders over the last hours in steps of ten minutes: 701 was added 900 seconds
    // before `start`, and no default goes back further than 11700.
    const add_time = own.add_time ?? start - (id % 20) * 600 - 300;
    // True for every state but these five, finished ones included. It stands for having been paid:
    // the others get a `paid_at` of 0 and nothing held.
    const open = !['25', '200', '201', '202', '22'].includes(order_state);
    // `own` comes last and may replace any default, the whole slot included. The customer's price
    // is rounded to whole yuan before it is turned into hundredths: 168 gives 226.8, then 227,
    // then 22700. Even ids are due the next day and odd ones the day after; odd ids carry a card
    // text, and ids divisible by 3 a remark. Money is held only for paid orders that are not
    // cancelled, expired or ended.
    const made = newOrder({
      order_id: String(id),
      member_id: '10002',
      order_state,
      order_amount: price * 100,
      sales_price: Math.round(price * 1.35) * 100,
      goods: [bouquets[bouquet]],
      ...home,
      area_info: '浙江省 杭州市 西湖区',
      receive_address,
      x_axis,
      y_axis,
      receive_name,
      receive_mobile,
      send_name: '方先生',
      send_mobile: '13600002201',
      card_description: id % 2 ? '愿你每天都有花香相伴。' : '',
      remark: id % 3 ? '' : '请提前半小时电话联系',
      ...slotIn(1 + (id % 2), '5', start),
      add_time,
      paid_at: open ? add_time + 60 : 0,
      held:
        open && ![OrderState.cancelled, OrderState.expired, ...OrderStates.ended].includes(order_state)
          ? price * 100
          : 0,
      ...own,
    });
    // Set after `newOrder`, because `own` may have replaced the slot and the expiry has to follow
    // the delivery time that was finally chosen.
    return {...made, expires_at: own.expires_at ?? made.delivery_at};
  };
  /** One that the receiving shop has taken. */
  const taken = (id: number, order_state: string, bouquet: Bouquet, price: number, own: Partial<Order> = {}) => {
    // Worked out before the call because `taken_at` builds on it. Order 721 was added 25 hours
    // before `start` and taken an hour later.
    const add_time = own.add_time ?? start - DAY - (id % 20) * HOUR;
    // The sender code '0' is a non-empty string and therefore counts as sent, so the photo is
    // added for it too. Photos given in `own` replace it, as with order 752.
    return order(id, order_state, bouquet, price, {
      to_id: '10001',
      store_id: '20001',
      add_time,
      taken_at: add_time + HOUR,
      ...timeIn(6, start),
      // What was sent was photographed.
      ...(own.sent_by && {send_images: [{name: bouquets[bouquet].images[0]}]}),
      ...own,
    });
  };
  // These photos carry no time of their own, so the view falls back to when the order was sent,
  // taken or delivered.
  const photo = (...names: string[]) => names.map(name => ({name: `flowers/${name}`}));
  // By default the receiving shop delivers itself. Order 732 overrides `sent_at` with 0, which is
  // what `stateText` looks for to say that a rider is still awaited.
  const sent = (hours: number, own: Partial<Order> = {}): Partial<Order> => ({
    sent_at: start - hours * HOUR,
    sent_by: '0',
    deliver_id: '10001',
    deliver_mobile: '13800000001',
    ...own,
  });
  // `days` is how long ago the order was finished, and the other times are set back from there so
  // that they stay in sequence. With 3 days, order 753 was added 5 days ago and taken an hour
  // later. It was sent at 14:00 and delivered at 15:30 on the day four days back, whose slot ends
  // at 16:00.
  const finished = (id: number, days: number, bouquet: Bouquet, price: number, own: Partial<Order> = {}) => {
    const slot = slotIn(-days - 1, '5', start);
    return taken(id, '80', bouquet, price, {
      add_time: start - (days + 2) * DAY,
      taken_at: start - (days + 2) * DAY + HOUR,
      ...slot,
      ...sent(0, {sent_at: slot.delivery_at - 2 * HOUR}),
      delivered_at: slot.delivery_at - HOUR / 2,
      finished_at: start - days * DAY,
      ...own,
    });
  };
  // The first delivery carries the parent_id too: 706 and 7062 both have '70600', which `order`
  // divides by 100 again. Weeks 0, 1 and 2 fall 2, 9 and 16 days ahead. `own` follows the slot, so
  // order 728 can be due in hours instead.
  const subscription = (id: number, first: number, week: number, own: Partial<Order> = {}) => ({
    is_baoyue: true,
    parent_id: String(first * 100),
    ...slotIn(2 + week * 7, '5', start),
    card_description: id === first ? '每周一束，生活有花' : '',
    ...own,
  });
  // Replaces the area fields of `home`; the written area, address and coordinates do not follow
  // from it and have to be given along with it.
  const beijing = areaId('北京市', '朝阳区');
  /** It came through the outside short-video shop. */
  const channel = {order_source: '22', order_source_str: '抖音小店', seller_order: '6926000000012345'};
  // `rebate_money` is given per order and is the price plus these 5 percent, in hundredths: 260
  // yuan gives 27300. Change it together with the price or the rate.
  const subsidy = {is_problem_order: true, problem_txt: '平台最高补贴订单金额的5%', max_rebate_rate: 5};
  // Has no separate marks, so the order's review page shows 5 for each of them. Spreading `done`
  // copies only the reference, so all these orders are handed one and the same review object.
  const done = {
    review: {credit: 5, text: '花很新鲜，送达及时！', images: ['flowers/rose-red-11'], time: start - 2 * DAY},
  };

  // Ids must be unique, since bids, edits, credits and `seeded` refer to them, and a new id also
  // changes the receiver, address and default times. Orders 763 to 770 were finished 40 to 47 days
  // ago, with the flower picked by id modulo 4. The after-sale orders count up from 771 with their
  // state: 773 has state '7', a price of 170 yuan and 5000 refunded. The position in this list
  // matters as well, because `grabs` picks the late neighbour by it.
  const orders: Order[] = [
    // Open in the pool.
    order(701, '40', 'rose', 168),
    order(702, '40', 'sunflower', 128),
    order(703, '40', 'lily', 158, {rival_id: '10010'}),
    order(704, '40', 'pink', 260, {...subsidy, rebate_money: 27300}),
    order(705, '40', 'tulip', 150, {order_type: '3'}),
    order(706, '40', 'weekly', 99, subscription(706, 706, 0)),
    order(7062, '40', 'weekly', 99, subscription(7062, 706, 1)),
    order(7063, '40', 'weekly', 99, subscription(7063, 706, 2)),
    order(707, '40', 'carnation', 188, {
      ...beijing,
      area_info: '北京市 朝阳区',
      receive_address: '望和路8号',
      x_axis: '116.470000',
      y_axis: '39.950000',
    }),
    order(708, '40', 'rose', 199, {
      is_jd_dada: true,
      order_source: '101',
      order_source_str: '京东自营',
      seller_order: 'JD2026070801',
    }),
    order(709, '40', 'pink', 320, {is_order_good: true}),
    order(719, '40', 'basket', 880, {
      order_source: '30',
      order_source_str: 'Corvane直卖',
      special: '开业大单：请先确认花材和车辆，再接单',
    }),
    // The receiving shop sells flowers for other cities too.
    ...[710, 714].map(id =>
      order(id, '40', 'rose', 178, {
        member_id: '10001',
        ...beijing,
        area_info: '北京市 朝阳区',
        receive_address: `望京花园${id - 700}号楼`,
        x_axis: '116.478000',
        y_axis: '39.995000',
      }),
    ),
    // Waiting for one shop, or for payment.
    order(711, '50', 'rose', 176, {order_type: '1', to_id: '10001', store_id: '20001'}),
    order(712, '50', 'basket', 280, {...channel, order_type: '1', to_id: '10001', store_id: '20001'}),
    order(713, '45', 'lily', 166, {order_type: '1', to_id: '10001', store_id: '20001'}),
    order(715, '25', 'sunflower', 118, {add_time: start - 60}),
    order(718, '25', 'pink', 199, {add_time: start - 60, order_source: '2', order_source_str: 'Nookery自营'}),
    order(716, '3', 'tulip', 138, {add_time: start - 3 * DAY, ...slotIn(-2, '5', start)}),
    order(717, '3', 'rose', 148, {add_time: start - 2 * DAY, paid_at: 0}),
    // To be made.
    taken(721, '55', 'rose', 188, timeIn(2.5, start)),
    taken(722, '55', 'sunflower', 136, {
      ...subsidy,
      rebate_money: 14280,
      ...slotIn(1, '5', start),
      receive_mobile: '13700001103_4417',
    }),
    taken(723, '55', 'lily', 178, {examine_status: '1'}),
    taken(724, '55', 'pink', 238, {
      examine_status: '2',
      send_images: photo('rose-pink-19', 'rose-pink-19-b', 'rose-pink-19-c'),
    }),
    taken(725, '55', 'carnation', 156, {examine_status: '4', examine_desc: '花图审核未通过：花束数量不足'}),
    taken(726, '55', 'tulip', 146, {receive_way: '2'}),
    taken(727, '55', 'rose', 198, timeIn(4, start)),
    taken(728, '55', 'weekly', 99, subscription(728, 728, 0, timeIn(7, start))),
    taken(7282, '55', 'weekly', 99, subscription(7282, 728, 1)),
    taken(729, '55', 'sunflower', 126, {order_source: '102', order_source_str: 'Tallyo', ...slotIn(1, '3', start)}),
    // Under way.
    taken(731, '60', 'rose', 168, sent(1, {deliver_id: '10001_62', deliver_mobile: '13900000062'})),
    // No rider has taken this one yet.
    taken(732, '60', 'sunflower', 128, sent(1, {sent_at: 0, sent_by: '1', deliver_id: '', deliver_mobile: ''})),
    taken(733, '60', 'lily', 188, sent(1, {sent_by: '4', deliver_id: '', deliver_mobile: ''})),
    taken(734, '60', 'pink', 228, sent(1, {sent_by: '1', deliver_id: '', deliver_mobile: ''})),
    taken(735, '55', 'carnation', 158, timeIn(5, start)),
    // Its shop has paid no deposit.
    taken(736, '55', 'sunflower', 158, {order_type: '1', to_id: '10009', store_id: '20009'}),
    // Placed as pictures and a list.
    taken(737, '55', 'basket', 360, {
      order_type: '1',
      to_id: '10009',
      store_id: '20009',
      ismobile: true,
      attachments: ['flowers/basket-opening.png', 'documents/order-list.pdf'],
    }),
    taken(741, '70', 'rose', 208, {...sent(4), delivered_at: start - 2 * HOUR, confirm_images: photo('rose-red-11-b')}),
    // Finished.
    finished(751, 100, 'rose', 168, done),
    // Placed as pictures, and made poorly.
    finished(752, 12, 'sunflower', 138, {
      ismobile: true,
      attachments: ['waybill/5', 'flowers/sunflower-6'],
      send_images: [{name: 'flowers/sunflower-6-c', is_no_qualified: '1'}],
      review: {credit: 1, text: '花有些蔫，包装也不整齐。', images: [], time: start - 11 * DAY},
    }),
    finished(753, 3, 'lily', 178, channel),
    finished(754, 8, 'pink', 248, {...subsidy, rebate_money: 26040, ...done}),
    finished(755, 15, 'tulip', 158, {...channel, ...subsidy, rebate_money: 16590, ...done}),
    finished(756, 22, 'carnation', 166, {...subsidy, rebate_money: 17430, ...done}),
    finished(757, 26, 'rose', 188, {...done, ...withInvoice}),
    finished(758, 33, 'sunflower', 128, {...done, ...withInvoice}),
    finished(759, 38, 'lily', 198, {...done, ...withInvoice}),
    finished(760, 45, 'pink', 268, {...done, ...withInvoice}),
    finished(761, 52, 'rose', 178, {...done, ...withInvoice}),
    finished(762, 60, 'basket', 380, {...done, ...withInvoice}),
    ...[763, 764, 765, 766, 767, 768, 769, 770].map(id =>
      finished(id, id - 723, (['rose', 'sunflower', 'lily', 'pink'] as const)[id % 4], 188, {...done, ...withInvoice}),
    ),
    // Other members with invoices.
    finished(744, 41, 'tulip', 158, {...withInvoice, member_id: '10010', invoice_company: '北京北岸雏菊花艺有限公司'}),
    finished(745, 42, 'rose', 268, {...withInvoice, member_id: '10001', to_id: '10010', store_id: '20010'}),
    finished(746, 43, 'lily', 228, {...withInvoice, to_id: '10021', store_id: '20021'}),
    // After-sale.
    ...(['5', '6', '7', '11', '12'] as const).map((state, at) =>
      taken(771 + at, state, (['rose', 'sunflower', 'lily', 'pink', 'tulip'] as const)[at], 150 + at * 10, {
        ...sent(30 + at * 24),
        add_time: start - (3 + at) * DAY,
        taken_at: start - (3 + at) * DAY + HOUR,
        ...slotIn(-1 - at, '5', start),
        delivered_at: start - (20 + at * 24) * HOUR,
        state_before: '70',
        refund_num: 1,
        have_refund_num: 2,
        refunded: state === '7' ? 5000 : 0,
        finished_at: ['7', '12'].includes(state) ? start - 2 * HOUR : 0,
      }),
    ),
    order(781, '1', 'rose', 158, {add_time: start - 4 * DAY}),
    // Not published.
    order(791, '200', 'rose', 168),
    order(792, '201', 'lily', 0, {receive_name: '', receive_mobile: '', receive_address: ''}),
    order(793, '202', 'sunflower', 128),
    order(794, '22', 'tulip', 158, {order_source: '3', order_source_str: '订单导入'}),
    ...[795, 796, 797, 921, 922, 923, 924, 925, 926, 927, 928].map(id =>
      order(id, '201', 'pink', 199, {
        member_id: {927: '10001', 928: '10008'}[id] ?? '10002',
        order_type: '5',
        order_source: '22',
        order_source_str: '抖音小店',
        // The outside shop's number is its only one until it is published.
        order_sn: `692${id}0000000012345`,
        seller_order: `692${id}0000000012345`,
        three_store_id: '1',
        third_store_name: '纸鸢三月抖音小店',
        is_no_info: true,
        receive_name: '',
        receive_mobile: '',
        receive_address: '',
        delivery_date: '',
        delivery_at: 0,
      }),
    ),
  ];

  // Takes the price in yuan. The default bid was made half an hour before `start` and runs 12
  // hours, hence the 11.5 hours left. Whoever overrides `time` or the hours should look at
  // `expires_at` too, as nothing here derives it. Only bids in state 'running' are counted by
  // `orderView`, which makes two for order 705.
  const bid = (id: number, order_id: number, member_id: string, price: number, own: Partial<Bid> = {}): Bid => ({
    bid: String(id),
    order_id: String(order_id),
    member_id,
    price: price * 100,
    expire_hour: '12',
    expire_minute: '0',
    time: start - 1800,
    expires_at: start + 11.5 * HOUR,
    state: 'running',
    ...own,
  });
  // The records below repeat values that the builders derive. Edit 821 quotes the phone and card
  // text that order 727 gets from its id, so a change to those rules must be carried over here.
  // Both credits are 3 percent of their order: 13600 gives 408. In `grabs` the shop that has the
  // order comes before the neighbour with the same time, and the neighbours rotate through six
  // member ids from 10021 on.
  return {
    orders,
    bids: [
      bid(801, 705, '10001', 188),
      bid(802, 705, '10010', 179),
      bid(803, 721, '10001', 188, {state: 'won', time: start - DAY}),
      bid(804, 716, '10001', 168, {state: 'lapsed', time: start - 3 * DAY, expires_at: start - 2.5 * DAY}),
    ],
    bid_presets: [
      {id: '811', member_id: '10001', expire_hour: '12', expire_minute: '0', is_default: true},
      {id: '812', member_id: '10001', expire_hour: '2', expire_minute: '30', is_default: false},
    ],
    edits: [
      {
        edit_id: '821',
        order_id: '727',
        status: '0',
        refuse_msg: '',
        time: start - 60,
        // Far ahead, so that the seeded request is still open when somebody looks.
        ends_at: start + 30 * DAY,
        changes: {receive_mobile: '13700001199', card_description: '生日快乐，永远年轻！'},
        record: [
          {name: '收货电话', old: '13700001103', present: '13700001199'},
          {name: '贺卡', old: '愿你每天都有花香相伴。', present: '生日快乐，永远年轻！'},
        ],
      },
    ],
    follow_notes: [],
    photo_refusals: [{order_id: '725', text: '花束数量不足', time: start - 2 * HOUR}],
    deliverers: [{id: '831', member_id: '10001', name: '陈阿杰', mobile: '13900000062'}],
    // Whoever has an order was the first to tap; a neighbour came too late.
    grabs: orders.flatMap(({order_id, order_type, to_id, taken_at}, at) =>
      taken_at && order_type !== '3'
        ? [to_id, String(10021 + (at % 6))].map(member_id => ({order_id, member_id, time: taken_at}))
        : [],
    ),
    queues: [],
    muted: [],
    pool_words: [
      {
        member_id: '10010',
        prompt: '花材特惠|今晚下单的花材八折，明早送到店里|去看看|知道了|6002',
        unpaid: 19900,
        deselected_at: start - 3 * DAY,
      },
    ],
    packets: [
      {
        task_id: '841',
        member_id: '10001',
        money: 953,
        order_ids: ['754', '755', '756'],
        earned_at: start - 8 * DAY,
        claimed_at: 0,
      },
    ],
    credits: [
      {order_id: '721', member_id: '10001', amount: 564, earned_at: start - DAY, claimed_at: start - DAY + 60},
      {order_id: '722', member_id: '10001', amount: 408, earned_at: start - DAY, claimed_at: 0},
    ],
  };
}
