/*
 * Plays whole lives of orders through the platform's request handlers under a fake clock, and
 * checks where they leave the order, the money and the messages. The deeds of a row run in turn on
 * one seeded order; the outcome is compared with the row, and again after further days to see that
 * the end holds. The tests share platform.world, which is reset before each of them, and `pass` is
 * what moves time on and lets the platform's clocks act.
 */
import {platform, type Row} from '..';
import {findMember} from '../world';
import {findOrder, isDone, take} from './flow';
import type {Order} from './records';
import {seeded} from './seeded';

const [RELEASER, SHOP, OTHER] = ['10002', '10001', '10010'];
/**
 * Logs the member in anew for each request, so deeds of different members can follow one another.
 * The password goes along by default, and params may replace it.
 */
const ask = (memberId: string, path: string, params: Row = {}) => {
  const {token} = platform.loginRecord(memberId);
  const {ok, text} = platform.answer({
    kind: '0',
    path,
    params: {password: '123456', ...params},
    token,
  });
  return {ok, ...JSON.parse(text)};
};
const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
/**
 * Balance and deposit count together, so money that moves between the two is neither gain nor
 * loss.
 */
const purse = (id: string) => findMember(id)!.balance + findMember(id)!.deposit;
/** All there is: what the shops have, what the platform holds, and its share of orders that were paid out. */
const money = () =>
  sum([RELEASER, SHOP, OTHER].map(purse)) +
  sum(platform.world.orders.map(order => order.held + (isDone(order) ? order.extract_money : 0)));
const news = () => platform.world.notices.filter(({order_id}) => order_id);
/** The last that a member was told of orders. */
const heard = (id: string) => news().findLast(({member_id}) => member_id === id)?.message_title ?? '';
/**
 * The tick follows the jump, so the clocks meet all the days at once, not one by one. pass(0) runs
 * them without moving the time.
 */
const pass = (days: number) => {
  jest.advanceTimersByTime(days * 86_400_000);
  platform.tick();
};

beforeEach(() => {
  // Months count from 0, so 4 is May. The delivery date in passesOn lies two days later, and the
  // two have to move together.
  jest.useFakeTimers({now: new Date(2031, 4, 18, 9, 0)});
  platform.reset();
});
afterEach(() => jest.useRealTimers());

/** Leaves only these orders in the world, for the days that pass would change the others too. */
function leaveOnly(...orders: Order[]) {
  // Old notices go too, or `heard` could return a message from before the deeds.
  const none = {cases: [], couriers: [], mall_orders: [], mall_refunds: [], notices: []};
  Object.assign(platform.world, {...none, orders});
}

/**
 * What a deed returns is ignored; it fails a test by throwing, as a failed expect does.
 */
type Deed = (order: Order) => unknown;
/**
 * The path stands on both sides of the comparison so that a failure names the request that was
 * turned down.
 */
const does =
  (who: string, path: string, params: Row = {}): Deed =>
  ({order_id}) =>
    expect([path, ask(who, path, {order_id, ...params})]).toMatchObject([path, {ok: true}]);
const days =
  (count: number): Deed =>
  () =>
    pass(count);
/**
 * The day that passes ends the time for which a ruling is on public notice; the deeds after it
 * rely on the ruling being in force.
 */
const rules =
  (outcome: 'pass' | 'refuse'): Deed =>
  ({order_id}) => {
    platform.decide(`arbitration:${order_id}`, outcome);
    pass(1);
  };
const asksBack = (refund_need: string) => does(RELEASER, 'buyer_refund_new', {refund_subject: '3', refund_need});
const agrees = does(SHOP, 'seller_order_refund', {refund_state: '3'});
const refuses = does(SHOP, 'seller_order_refund', {refund_state: '2'});
const callsPlatform = (refund_need: string) => does(RELEASER, 'buyer_complain_new', {refund_subject: '3', refund_need});
const sends = does(SHOP, 'seller_order_send');
const arrives = does(SHOP, 'seller_confirm');
const confirms = does(RELEASER, 'buyer_order_receive');
/** Another shop is to make it, for 150 yuan. */
const passesOn = (order: Order, path = 'buyer_new_api_release_order', order_id = order.order_id) => {
  // The address and the other fields come from the original order, also when order_id names an
  // earlier try that is to be released again.
  const {goods, delivery_at, ...place} = order;
  const {data} = ask(SHOP, path, {
    ...place,
    order_id,
    order_type: '2',
    delivery_date: '2031-05-20',
    delivery_time: '5',
    goods_arr: goods.map(({material, images}) => ({goods_material: material, goods_image: images})),
    order_amount: '150',
  });
  // Until it is paid the new order is not in the pool. The 15000 cents leave the purse of SHOP,
  // which is the releaser here.
  ask(SHOP, 'buyer_payment', {order_id: data.order_id});
};
/**
 * Reads transferred_to anew on each call, so the deeds follow whichever order it names by then.
 */
const next = (order: Order) => findOrder(order.transferred_to)!;
/** No shop was found, and the passed-on order is released again. */
const looksAgain: Deed = order => {
  const {order_id} = next(order);
  ask(SHOP, 'buyer_cancel', {order_id});
  passesOn(order, 'buyer_new_reorder', order_id);
};
/**
 * Calls `take` directly instead of sending a request, so the other shop has the order at once.
 */
const isTakenOn: Deed = order => take(next(order), findMember(OTHER)!);
/**
 * The original order does not follow yet: passedOnClock marks it delivered at the next tick.
 */
const isBroughtOn: Deed = order => {
  const {order_id} = next(order);
  ask(OTHER, 'seller_order_send', {order_id, attachment: 'flowers/lily-white-5'});
  ask(OTHER, 'seller_confirm', {order_id});
};

/** The shop that has passed it on is told, for its own order has arrived with the other one. */
const isReported: Deed = ({order_id}) => {
  pass(0);
  const told = {member_id: SHOP, order_id, message_title: '您转出的订单已送达，等待鲜花经销商确认收货'};
  // Looks through all notices, since later ones to the same shop would hide this one from `heard`.
  expect(news()).toContainEqual(expect.objectContaining(told));
};

/**
 * All ways in which an order can end. It costs 188 yuan, the assigned one 176; `money` is what each side has more than
 * before, in cents.
 */
const ends: [end: string, id: string, deeds: Deed[], state: string, money: [number, number], told: [string, string]][] =
  [
    [
      'its releaser confirms it',
      seeded.taken,
      [sends, arrives, confirms],
      '80',
      [0, 18424],
      ['您的订单已送达，请确认收货', '订单已完成，184.24元已到账'],
    ],
    [
      'nobody confirms it',
      seeded.taken,
      [sends, arrives, days(7)],
      '80',
      [0, 18424],
      ['订单已自动确认收货，货款已付给花店', '订单已完成，184.24元已到账'],
    ],
    [
      'it is cancelled while a shop is asked',
      seeded.assigned,
      [does(RELEASER, 'buyer_cancel')],
      '1',
      [17600, 0],
      ['', '指定给您的订单已取消'],
    ],
    [
      'the shop that is asked says nothing',
      seeded.assigned,
      [days(4)],
      '3',
      [17600, 0],
      ['没有花店接单，订单已过期，货款已退回', '指定给您的订单已过期'],
    ],
    [
      'all is refunded before the flowers leave',
      seeded.taken,
      [asksBack('5000'), agrees],
      '7',
      [18800, 0],
      ['退款成功，款项已退回余额', '鲜花经销商申请退款，请及时处理'],
    ],
    [
      'the shop leaves the application at that',
      seeded.taken,
      [asksBack('5000'), days(1)],
      '7',
      [18800, 0],
      ['退款成功，款项已退回余额', '您未及时处理退款申请，已自动退款'],
    ],
    [
      'the platform has the shop make the flowers after all',
      seeded.taken,
      [asksBack('5000'), refuses, callsPlatform('5000'), rules('refuse'), sends, arrives, confirms],
      '80',
      [0, 18424],
      ['您的订单已送达，请确认收货', '订单已完成，184.24元已到账'],
    ],
    [
      'the platform rules for the releaser while they are on their way',
      seeded.taken,
      [sends, asksBack('5000'), refuses, callsPlatform('5000'), rules('pass')],
      '7',
      [18800, 0],
      ['售后裁定公示结束，已生效', '售后裁定公示结束，已生效'],
    ],
    [
      'its shop refuses the refund and brings them in time',
      seeded.taken,
      [asksBack('5000'), refuses, sends, arrives, days(3), confirms],
      '80',
      [0, 18424],
      ['退款申请超时未处理，售后已关闭', '订单已完成，184.24元已到账'],
    ],
    [
      'half is refunded once they are there',
      seeded.taken,
      [sends, arrives, asksBack('5050'), agrees],
      '7',
      [9400, 9212],
      ['退款成功，款项已退回余额', '鲜花经销商申请退款，请及时处理'],
    ],
    [
      'another shop brings it for this one',
      seeded.taken,
      [passesOn, isTakenOn, isBroughtOn, isReported, days(7)],
      '80',
      [0, 18424 - 15000],
      ['订单已自动确认收货，货款已付给花店', '订单已自动确认收货，货款已付给花店'],
    ],
    [
      'the second try finds a shop that brings it',
      seeded.taken,
      [passesOn, looksAgain, isTakenOn, isBroughtOn, days(7)],
      '80',
      [0, 18424 - 15000],
      ['订单已自动确认收货，货款已付给花店', '订单已自动确认收货，货款已付给花店'],
    ],
    [
      'all is refunded while another shop is looked for',
      seeded.taken,
      [passesOn, asksBack('5000'), agrees],
      '7',
      [18800, 0],
      ['退款成功，款项已退回余额', '您的转单已取消'],
    ],
    [
      'its shop makes it after all, and no other is looked for any more',
      seeded.taken,
      [passesOn, sends, arrives, confirms],
      '80',
      [0, 18424],
      ['您的订单已送达，请确认收货', '订单已完成，184.24元已到账'],
    ],
  ];

// An order of 18800 cents costs its shop a fee of 2 %, 376, which leaves 18424. When half is
// refunded, 9400 go back and the shop gets the other 9400 less 188, which is 9212.
test.each(ends)('an order ends when %s', (_, id, deeds, state, [releaser, shop], told) => {
  const order = findOrder(id)!;
  leaveOnly(order);
  // Measured after leaveOnly, because `money` also counts what is held for the orders in the
  // world.
  const [all, ofReleaser, ofShop] = [money(), purse(RELEASER), purse(SHOP)];
  // The second value has to stay 0, for no money may appear or vanish. For a finished order 18424
  // in the shop's purse and the fee of 376 make up the 18800 that were held before.
  const stands = () => [order.order_state, money() - all, purse(RELEASER) - ofReleaser, purse(SHOP) - ofShop];
  for (const deed of deeds) deed(order);
  const end = [state, 0, releaser, shop];
  expect(stands()).toEqual(end);
  // With a passed-on order SHOP is a releaser as well, so its last message can be one that
  // releasers get.
  expect([RELEASER, SHOP].map(heard)).toEqual(told);
  // In the following days nothing more happens to the order, and nobody is told anything.
  const count = news().length;
  // The days add up, so the second look comes 8 days after the end, beyond the 7 days after which
  // a delivered order finishes by itself.
  for (const later of [1, 7]) {
    pass(later);
    expect([stands(), news().slice(count)]).toEqual([end, []]);
  }
  expect(ask(RELEASER, 'buyer_new_order_count').data).toMatchObject({
    pending_count: 0,
    transactionc_ount: 0,
    aftersale_count: 0,
    transfer_count: 0,
  });
  // A counter added to this answer has to be added to the 8 here as well.
  expect(Object.values(ask(SHOP, 'seller_new_count_data').data)).toEqual(Array(8).fill(0));
});

test('a coupon that was written off is nobody else’s order, and its shop is paid for it', () => {
  leaveOnly();
  const params = {code: '1024588812', mobile: '13700001234', goods_ids: '1'};
  const {order_id} = ask(SHOP, 'dy_order_verification', params).data;
  // Tries the detail requests of both sides for each member, SHOP included; the shop sees the
  // order through seller_show_new instead.
  const sees = platform.world.members.filter(
    ({member_id}) => ask(member_id, 'buyer_show', {order_id}).ok || ask(member_id, 'ordlist_show', {order_id}).ok,
  );
  expect(sees).toEqual([]);
  const {button_status} = ask(SHOP, 'seller_show_new', {order_id}).data.order_info;
  expect([button_status.if_remind, button_status.if_block]).toEqual([false, false]);
  const before = purse(SHOP);
  // Seven days are just enough, since orderClock finishes a delivered order as soon as the
  // deadline is reached. Nobody confirms this one.
  pass(7);
  // Of 128 yuan the platform keeps 2 %.
  expect([findOrder(order_id)!.order_state, purse(SHOP) - before, heard(SHOP)]).toEqual([
    '80',
    12544,
    '订单已完成，125.44元已到账',
  ]);
});
