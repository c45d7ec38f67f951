/*
 * Plays buyers and suppliers through the platform's request entry and checks what each action does
 * to money, states, stock and messages. Each test starts on a freshly reset world with a faked
 * clock, and `pass` is how deadlines come due. Requests and answers mostly give money as text in
 * yuan, while the world keeps hundredths, so sums are converted on the way between them. Many
 * checks compare the movements of one order on both sides: the buyer pays at once, and the
 * supplier has his part only when the order is over.
 */
import {platform, type Row} from '..';
import {MoneyKind} from '../money/records';
import {areaId} from '../places/tree';
import {DAY, shopOf} from '../world';

/**
 * These are member ids, as used for logging in and for balances, not supplier ids such as '301'.
 */
const SUPPLIER = '10003';
const BUYER = '10001';
/**
 * Sends one request as the given member, with a token fetched for that call, and parses the
 * answer. `T` is only stated, not checked. An empty answer would make the parsing throw, so the
 * test of swallowed answers does not use this.
 */
const ask = <T = Row>(member: string, path: string, params: Row = {}) => {
  const {token} = platform.loginRecord(member);
  return JSON.parse(platform.answer({kind: '5', path, params, token}).text) as {code: number; msg: string; data: T};
};
/**
 * Looks the member up on each call, so a balance read through it is the current one.
 */
const member = (id: string) => platform.world.members.find(({member_id}) => member_id === id)!;
const order = (id: string) => platform.world.mall_orders.find(({order_id}) => order_id === id)!;
/**
 * Moves the faked clock and then ticks once, so whatever fell due in between has to be settled by
 * that single tick. Moving the clock by itself is not taken to be enough.
 */
const pass = (seconds: number) => {
  jest.advanceTimersByTime(seconds * 1000);
  platform.tick();
};
const password = '123456';
/** Ten bunches of roses at 26.00, in one carton. */
const buy = (params: Row = {}) =>
  ask<{order_id: string}>(BUYER, 'standin/mall_buy', {goods_id: '9001', count: 10, password, ...params}).data.order_id;
/**
 * A complete shipment with nothing missing. Its freight of 1000.00 is meant to be more than the
 * buyer paid, so nothing comes back unless a test passes smaller costs or missing flowers.
 */
const shipment = (own: Row = {}) => ({
  is_wabill: 1,
  out_of_stock: 0,
  actual_freight: '1000',
  logistics_company_name: '云程花运',
  waybill_number: 'YC1',
  packing_box: {6712: '1'},
  delivery_vouchers: 'material/carton-1',
  ...own,
});
/** What buyer and supplier have gained or lost with an order, without what the platform gives. */
const gained = (id: string) =>
  [BUYER, SUPPLIER].map(who =>
    platform.world.movements
      .filter(({member_id, order_id, kind}) => member_id === who && order_id === id && kind !== MoneyKind.subsidy)
      .reduce((sum, {amount}) => sum + amount, 0),
  );
/**
 * Asks for money back without a claim; the amount is text in yuan.
 */
const askBack = (order_id: string, amount: string) =>
  ask<{refund_id: string}>(BUYER, 'hc_order_refund', {order_id, reason: '买错了', amount}).data;

// The clock is faked before the reset, so that the seeded times and `pass` share one clock.
beforeEach(() => {
  jest.useFakeTimers();
  platform.reset();
});

test('what was paid too much comes back with the shipment; the supplier has the rest once it is received', () => {
  const order_id = buy();
  const {freight, packing} = order(order_id);
  const paid = 26000 + freight + packing;
  expect(gained(order_id)).toEqual([-paid, 0]);
  // Receipt must wait for the shipment, or the supplier would be paid for flowers that never left.
  expect(ask(BUYER, 'hc_order_receive', {order_id}).msg).toBe('商家还未发货');

  // A carton that costs 6.00, freight of 20.50 and two bunches missing, so each of the three parts
  // gives something back.
  const used = {packing_box: {6711: '1'}, actual_freight: '20.50', out_of_stock: 1, out_of_stock_flowers: {9001: '2'}};
  const send = () => ask(SUPPLIER, 'hcs_orders_delivery', {order_id, ...shipment(used)});
  // The two calls run in order. The second must be refused, as it would otherwise pay the
  // difference back twice.
  expect([send().msg, send().msg]).toEqual(['已发货', '该订单已发货，请勿重复操作']);
  // Two missing bunches at 2600 make the 5200; the rest is what was paid above the real freight
  // and packing.
  const back = freight - 2050 + (packing - 600) + 5200;
  // The difference reaches the buyer with the shipment, while the supplier still has nothing.
  expect(gained(order_id)).toEqual([back - paid, 0]);
  expect(ask(BUYER, 'hc_order_detail_refund', {order_id}).data).toMatchObject({
    refund_freight: ((freight - 2050) / 100).toFixed(2),
    refund_packing_cost: ((packing - 600) / 100).toFixed(2),
    refund_order_amount: '52.00',
    refund_all_amount: (back / 100).toFixed(2),
  });

  // Received twice by hand, and then the week runs out after which an order counts as received by
  // itself. The supplier must still be paid once.
  ask(BUYER, 'hc_order_receive', {order_id});
  ask(BUYER, 'hc_order_receive', {order_id});
  pass(8 * DAY);
  expect(gained(order_id)).toEqual([back - paid, paid - back]);
});

test('nobody pays another price than the one that was shown, or without the pay password', () => {
  const wanted = {goods_id: '9001', count: 10};
  const {pay} = ask<{pay: string}>(BUYER, 'standin/mall_price', wanted).data;
  // Raises the bunch from 26.00 to 31.00 after the buyer has seen the old price.
  const goods_info = [{goods_id: '9001', goods_amount: '31', group_purchase_amount: '23.40'}];
  ask(SUPPLIER, 'hc_supplier_api_GoodsNew_editPrice', {goods_info});
  expect(ask(BUYER, 'standin/mall_buy', {...wanted, pay}).msg).toBe('价格有变化，请确认后重新提交');
  const now = ask<{pay: string}>(BUYER, 'standin/mall_price', wanted).data;
  // Ten bunches at 5.00 more make 50. Compared loosely, because subtracting decimals can leave a
  // tiny remainder.
  expect(Number(now.pay) - Number(pay)).toBeCloseTo(50);
  const orders = platform.world.mall_orders.length;
  // The right price alone is not enough, and the refused attempt must not leave an order behind.
  expect(ask(BUYER, 'standin/mall_buy', {...wanted, pay: now.pay}).msg).toBe('请输入支付密码');
  expect(platform.world.mall_orders).toHaveLength(orders);
  expect(buy({pay: now.pay})).toBeTruthy();
});

test('whoever has not heard that the purchase was made, and presses again, buys once', () => {
  const {world, weather} = platform;
  // Both presses send the same `once`, which marks them as one purchase.
  const params = {goods_id: '9001', count: 1, password, once: 'a'};
  // Reads the raw text, because a swallowed answer is empty and cannot be parsed.
  const press = () =>
    platform.answer({kind: '5', path: 'standin/mall_buy', params, token: platform.loginRecord(BUYER).token}).text;
  const before = world.mall_orders.length;
  // In this mode the purchase goes through but its answer is lost. The second press must therefore
  // report success without adding another order.
  weather.mode = 'swallowing';
  expect(press()).toBe('');
  weather.mode = 'fine';
  expect(press()).toMatch('下单成功');
  expect(platform.world.mall_orders).toHaveLength(before + 1);
});

test('a card and claimed credit pay their part once, and again when nothing was bought after all', () => {
  // Claims the credit that then shows up as a share in the price.
  ask(BUYER, 'ordlist_accept_hc_deduction', {order_id: '722'});
  const wanted = {goods_id: '9001', count: 10};
  const promised = () => ask(BUYER, 'standin/mall_price', wanted).data.share;
  expect(promised()).toBe('29.72');
  // The buyer sends this price along, so it has to be fetched while the share still stands.
  const {pay} = ask<{pay: string}>(BUYER, 'standin/mall_price', wanted).data;
  const {balance} = member(BUYER);
  const order_id = buy({pay});
  // `gained` leaves out what the platform gives, so the balance falls by 29.72 less than the
  // order's movements say.
  expect(member(BUYER).balance - balance).toBe(gained(order_id)[0]! + 2972);
  // The share is spent now, and a second order must not be promised it again.
  expect(promised()).toBe(0);
  // In another window the share still stands.
  expect(ask(BUYER, 'standin/mall_buy', {...wanted, pay, password}).msg).toBe('价格有变化，请确认后重新提交');

  // The full order amount, including the part that the platform paid.
  const refund_amount = String(-gained(order_id)[0]! / 100);
  const {refund_id} = askBack(order_id, refund_amount);
  ask(SUPPLIER, 'hcs_refund_refund', {refund_id, refund_state: 1, refund_amount});
  // The buyer ends where he began. Paying him the full refund would have left him 29.72 ahead;
  // that part goes back to the platform, and the notice has to say so.
  expect(member(BUYER).balance).toBe(balance);
  expect(platform.world.notices.some(({content}) => content.includes('其中平台抵扣29.72元由平台收回'))).toBe(true);
  // With the purchase undone, the same share is on offer again.
  expect(promised()).toBe('29.72');
});

test('a refund of nearly all gives back what the buyer has paid, not what the platform has', () => {
  ask(BUYER, 'ordlist_accept_hc_deduction', {order_id: '722'});
  const {balance} = member(BUYER);
  const order_id = buy();
  ask(SUPPLIER, 'hcs_orders_delivery', {order_id, ...shipment()});
  // One yuan less than the full amount. The platform's part is larger than that yuan, so the
  // refund is more than the buyer paid out of his own balance.
  const amount = (-gained(order_id)[0]! / 100 - 1).toFixed(2);
  const {refund_id} = askBack(order_id, amount);
  ask(SUPPLIER, 'hcs_refund_refund', {refund_id, refund_state: 1, refund_amount: amount});
  // The order records the refund as agreed, although the buyer's balance rises only to where it
  // stood before the purchase.
  expect(order(order_id).refunded).toBe(Math.round(Number(amount) * 100));
  expect(member(BUYER).balance).toBe(balance);
});

test('a shipment of nearly nothing gives back what the buyer has paid, and tells no more', () => {
  const {balance} = member(BUYER);
  // 26 pieces are bought and 25 of them are then reported missing, so nearly the whole price falls
  // due for return.
  const order_id = buy({goods_id: '9006', count: 26});
  // Measured on the balance, as that shows what the buyer himself has paid.
  const paid = ((balance - member(BUYER).balance) / 100).toFixed(2);
  ask(SUPPLIER, 'hcs_orders_delivery', {
    order_id,
    ...shipment({packing_box: {6711: '1'}, out_of_stock: 1, out_of_stock_flowers: {9006: '25'}}),
  });
  // The balance comes back to its old value and not above it.
  expect(member(BUYER).balance).toBe(balance);
  const {content} = platform.world.notices.findLast(({member_id}) => member_id === BUYER)!;
  // The message must name the same sum as paid and as returned, not a larger one that was worked
  // out but not paid.
  expect(content).toContain(`${paid}元，其中${paid}元已退回您的余额`);
});

test('who says nothing for a week after the shipment has received it', () => {
  const order_id = buy();
  const paid = 26000 + order(order_id).freight + order(order_id).packing;
  ask(SUPPLIER, 'hcs_orders_delivery', {order_id, ...shipment()});
  // One second short of the week nothing has moved; the next second completes it. The limit itself
  // counts as reached.
  pass(7 * DAY - 1);
  expect(gained(order_id)[1]).toBe(0);
  pass(1);
  expect(gained(order_id)).toEqual([-paid, paid]);
});

/** The buyer asks for 50.00 and a tenth of what the order cost. */
const outcomes: [
  name: string,
  answer: Row | undefined,
  then: 'agrees' | 'calls' | '驳回' | undefined,
  refund: number,
  claim: boolean,
  points?: number,
][] = [
  [
    'agreed',
    {refund_state: 1, refund_amount: '50', supplier_is_pass_indemnity: 1, supplier_indemnity_ratio: '10'},
    undefined,
    5000,
    true,
  ],
  [
    'lowered',
    {refund_state: 1, refund_amount: '30', supplier_is_pass_indemnity: 2, refuse_reason: '不属实'},
    'agrees',
    3000,
    false,
  ],
  [
    'lowered, and nobody answers',
    {refund_state: 1, refund_amount: '30', supplier_is_pass_indemnity: 2, refuse_reason: '不属实'},
    undefined,
    3000,
    false,
  ],
  ['refused', {refund_state: 2, refuse_reason: '花很新鲜'}, 'agrees', 0, false],
  ['refused, and the platform rules', {refund_state: 2, refuse_reason: '花很新鲜'}, 'calls', 5000, true, -2],
  [
    'lowered, and the platform agrees with that',
    {refund_state: 1, refund_amount: '30', supplier_is_pass_indemnity: 2, refuse_reason: '不属实'},
    '驳回',
    3000,
    false,
  ],
  ['nobody says anything, which agrees to the refund alone', undefined, undefined, 5000, false],
];
// `then` is the buyer's reply: 'agrees' accepts, 'calls' asks the platform to rule, '驳回' asks as
// well but is ruled against, and undefined lets the time run out. `refund` is in hundredths,
// `claim` says whether the tenth is paid, and `points` is what the supplier's credit changes by.
test.each(outcomes)('a refund with a claim: %s', (_, answer, then, refund, claim, points = 0) => {
  const order_id = buy();
  ask(SUPPLIER, 'hcs_orders_delivery', {order_id, ...shipment()});
  const paid = 26000 + order(order_id).freight + order(order_id).packing;
  const stall = platform.world.wholesalers[0]!;
  // Emptied so that the sum below counts just the points from this case.
  stall.credit = [];
  const credit = () => stall.credit.reduce((sum, entry) => sum + entry.points, 0);
  const asked = {order_id, reason: '花材不新鲜', amount: '50', indemnity_ratio: '10'};
  const {refund_id} = ask<{refund_id: string}>(BUYER, 'hc_order_refund', asked).data;
  // A second request while the first is open must be refused, or the order could be refunded
  // twice.
  expect(ask(BUYER, 'hc_order_refund', asked).msg).toBe('该订单已有售后在处理');
  if (answer) expect(ask(SUPPLIER, 'hcs_refund_refund', {refund_id, ...answer}).msg).toBe('已处理');
  if (then) {
    // Calling the platform sends '0' in both cases. The reason is what differs, and with it the
    // ruling.
    const word = {refund_id, agrees: then === 'agrees' ? '1' : '0', reason: then === '驳回' ? '请驳回' : '花已枯萎'};
    expect(ask(BUYER, 'standin/mall_refund_answer', word).code).toBe(1);
  }
  // A supplier who says nothing for two days agrees to the refund but not to the claim.
  if (!answer) pass(2 * DAY);
  // A reply by the buyer is settled within 120 seconds, the platform's ruling included; silence
  // takes two days. Even both waits together stay below the week that would end the order by
  // itself.
  pass(then ? 120 : 2 * DAY);
  // A tenth of everything paid, freight and packing included, not of the 50.00 asked for.
  const compensation = claim ? Math.round(paid / 10) : 0;
  // Without a refund the order goes on.
  const isOver = refund > 0;
  // With a refund the order ends at once and the supplier gets the remainder. After a refusal that
  // the buyer accepts he still has nothing, as the order is only shipped.
  expect(gained(order_id)).toEqual([refund + compensation - paid, isOver ? paid - refund - compensation : 0]);
  expect(credit()).toBe(points);
  expect(order(order_id).order_state).toBe(isOver ? '5' : '3');
  // By now the refused order has been received by itself as well, so the same sum holds for each
  // outcome, and the two points lost in the ruling no longer weigh on the credit.
  pass(8 * DAY);
  expect(gained(order_id)).toEqual([refund + compensation - paid, paid - refund - compensation]);
  expect(credit()).toBe(0);
});

test('a wholesaler without a balance can agree to pay back all of what others have sold', () => {
  // Nothing on the balance, so the refund has to come from the order's money, which the supplier
  // does not hold yet.
  member(SUPPLIER).balance = 0;
  const order_id = buy({group_purchase_id: '6301', helper_id: '10010'});
  // Makes sure that a commission is at stake; without one the last check would show little.
  expect(order(order_id).helper?.commission).toBeGreaterThan(0);
  const refund_amount = String(-gained(order_id)[0]! / 100);
  const {refund_id} = askBack(order_id, refund_amount);
  expect(ask(SUPPLIER, 'hcs_refund_refund', {refund_id, refund_state: 1, refund_amount}).msg).toBe('已处理');
  expect(gained(order_id)).toEqual([0, 0]);
  const told = platform.world.notices.filter(({member_id}) => member_id === '10010').at(-1);
  // The helper loses the commission with the refund and has to be told.
  expect(told?.message_title).toBe('您帮卖的订单已退款，没有佣金');
});

test('the buyer takes the cheapest quote that runs and that he can pay, and the others hear of it', () => {
  // Gives one price for all three kinds of flowers. Request 6501 wants six pieces, so a quote
  // costs six times the price plus 10 for freight.
  const offer = (who: string, price: string, own: Row = {}) =>
    ask(who, 'hc_SameCity_biddingGoods', {
      order_id: '6501',
      goods_price: [1, 2, 3].map(id => ({id: String(id), price})),
      ...{effect_hours: '3', bidding_estimated_freight: '10', ...own},
    }).msg;
  const stateOf = (who: string) =>
    platform.world.quotes.find(({order_id, member_id}) => order_id === '6501' && member_id === who)?.state;
  // Neither the member who posted the request nor one without a finished qualification may quote.
  expect(offer('10007', '20')).toBe('不能对自己发布的求购报价');
  expect(offer('10009', '20')).toBe('请先完成资质认证');
  // 6 × 90 + 10 = 550, above the 500.00 that the buyer has.
  expect(offer('10010', '90')).toBe('报价成功');
  pass(301);
  // 550 is more than he has.
  expect(stateOf('10010')).toBe('open');
  // 6 × 21.50 + 10 = 139, which he can pay.
  offer(SUPPLIER, '21.50');
  pass(200);
  offer('10002', '20.01');
  // 499 seconds after the first affordable quote, but 299 after the cheaper one. The choice falls
  // when the later quote is 300 seconds old, so a new quote still has time to win.
  pass(299);
  expect(stateOf('10002')).toBe('open');
  pass(1);
  // The quote that he could not afford is closed along with the other loser.
  expect(['10002', SUPPLIER, '10010'].map(stateOf)).toEqual(['won', 'lost', 'lost']);
  expect(offer(SUPPLIER, '1')).toBe('该求购已结束');

  // A shop without a stall delivers like a wholesaler, and is paid when the flowers have come.
  expect(member('10007').balance).toBe(50000 - 13006);
  // 6 × 20.01 + 10 = 130.06, the sum that also left the balance.
  expect(platform.world.notices.findLast(({member_id}) => member_id === '10007')).toMatchObject({
    centre: 'order',
    message_title: expect.stringContaining('您的求购'),
    content: expect.stringContaining('130.06元'),
  });
  // The order made from the winning quote is the newest one.
  const {order_id} = platform.world.mall_orders.at(-1)!;
  const {balance} = member('10002');
  const detail = ask('10002', 'hcs_orders_orderDetail', {order_id}).data;
  // The address comes from the request, where the flowers were wanted.
  expect(detail).toMatchObject({address_info: '文溪大厦A座大堂', consignee_mobile: '13800000007'});
  const way = {order_id, logistics: '自己配送', mobile: '13800000002'};
  // A member who is not the seller is told that the order does not exist, so its details do not
  // leak.
  expect(ask('10010', 'hcs_receive_orders_sendOrder', way).msg).toBe('订单不存在');
  expect(ask('10002', 'hcs_receive_orders_sendOrder', way).msg).toBe('已发货');
  // Shipping alone pays nothing; the money follows once the buyer has received the flowers.
  expect(member('10002').balance).toBe(balance);
  ask('10007', 'hc_order_receive', {order_id});
  expect(member('10002').balance).toBe(balance + 13006);
});

test('what a shop has left over is fetched there, and paid for when its buyer has it', () => {
  ask('10002', 'standin/mall_surplus', {name: '洋桔梗余货', price: '8', stock: '5'});
  // Newly offered goods are added at the end, so the last entry is the one just made.
  const {goods_id} = platform.world.goods.at(-1)!.specs[0]!;
  const {balance} = member('10002');
  const order_id = buy({goods_id, count: 3});
  const seen = ask(BUYER, 'hc_order_detail', {order_sn: order(order_id).order_sn}).data;
  // The pickup place stands on top although payment is the only stored event. Lists must match in
  // full length here, so a further log entry would fail the test.
  expect(seen).toMatchObject({
    order_state_string: '待自提',
    order_list: [{supplier_name: '纸鸢三月花礼'}],
    order_log: [
      {log_msg: expect.stringMatching(/^自提地址：.*杭州市.*电话：1\d{10}$/)},
      {log_msg: '订单已付款，请到店自提'},
    ],
  });
  expect(member('10002').balance).toBe(balance);
  // Can be received without a shipment, since the buyer fetches it himself. Three pieces at 8.00
  // make the 2400.
  ask(BUYER, 'hc_order_receive', {order_id});
  expect(member('10002').balance).toBe(balance + 2400);
});

test('what a shop has left over is brought to who wants that, in its city', () => {
  ask('10002', 'standin/mall_surplus', {name: '洋桔梗余货', price: '8', stock: '6'});
  // Asks for delivery, which is not the default for such goods.
  const {goods_id} = platform.world.goods.at(-1)!.specs[0]!;
  const wanted = {goods_id, count: 3, way: 'delivery'};
  // The freight is paid on arrival, so the price holds the goods alone: 3 × 8.00.
  expect(ask(BUYER, 'standin/mall_price', wanted).data).toMatchObject({
    way: 'delivery',
    freight: '到付',
    goods: '24.00',
  });
  const {balance} = member('10002');
  const order_id = buy(wanted);
  // The seller sees the shop of the buyer as the address and is told that the freight is paid on
  // arrival.
  expect(ask('10002', 'hcs_orders_orderDetail', {order_id}).data).toMatchObject({
    address_info: shopOf(BUYER)!.store_address,
    consignee_mobile: member(BUYER).mobile,
    order_message: '运费到付',
  });
  // Unlike goods that are fetched, these have to be sent before they can be received.
  expect(ask(BUYER, 'hc_order_receive', {order_id}).msg).toBe('商家还未发货');
  const way = {order_id, logistics: '自己配送', mobile: '13800000002'};
  expect(ask('10002', 'hcs_receive_orders_sendOrder', way).msg).toBe('已发货');
  ask(BUYER, 'hc_order_receive', {order_id});
  expect(member('10002').balance).toBe(balance + 2400);

  // Moves the buyer's shop to another city. Although delivery is still asked for, pickup must be
  // chosen, and it has to be the sole way offered.
  Object.assign(shopOf(BUYER)!, areaId('上海市', '黄浦区'));
  expect(ask(BUYER, 'standin/mall_price', wanted).data).toMatchObject({way: 'pickup', ways: [{way: 'pickup'}]});
});

/** 08:00 to 20:00. */
test.each([
  ['2027-03-01T07:00', '2027-03-01'],
  ['2027-03-01T19:59', '2027-03-01'],
  ['2027-03-01T20:00', '2027-03-02'],
])('what is bought at %s can be fetched on %s', (time, day) => {
  // The time is set before the reset, because the orders are seeded relative to it. Without a zone
  // in the text it is read as local time.
  jest.setSystemTime(new Date(time));
  platform.reset();
  const {ziti_info} = ask<{ziti_info: Row}>('10002', 'hc_order_detail', {order_sn: 'HC266432'}).data;
  // 19:59 still gives the same day; at 20:00 sharp the stall counts as closed and the next day is
  // named.
  expect(ziti_info.ziti_time).toBe(`${day} 08:00-20:00`);
});

test('the coupon of a new member stands among the others, and lowers the price', () => {
  const wanted = {goods_id: '9001', count: 5};
  const price = () => ask<Row>(BUYER, 'standin/mall_price', wanted).data;
  const {pay} = price();
  ask(BUYER, 'hc_SupplierCoupon_pickSupplierCoupon', {coupon_id: '6002'});
  const {own} = ask<{own: {name: string}[]}>(BUYER, 'standin/mall_coupons').data;
  expect(own.map(({name}) => name)).toContain('新人专享券');
  // The coupon takes 20 yuan off the same basket.
  expect(Number(pay) - Number(price().pay)).toBe(20);
  // Leaves exactly the lowered price on the balance. The purchase must go through and end at 0,
  // which shows that no more was charged than was shown.
  member(BUYER).balance = Math.round(Number(price().pay) * 100);
  buy(wanted);
  expect(member(BUYER).balance).toBe(0);
});

test('flowers that were never shipped are paid back as a whole, and stock and coupon are there again', () => {
  const {world} = platform;
  // Keeps the record itself, so reading `spec.stock` at the end gives the current value, while the
  // number taken next stays as it was.
  const spec = world.goods.flatMap(({specs}) => specs).find(({goods_id}) => goods_id === '9001')!;
  const {stock} = spec;
  // Something off; a payment of 500 brings another coupon.
  ask(BUYER, 'hc_SupplierCoupon/pickSupplierCoupon', {coupon_id: '7005'});
  // Twenty bunches at 26.00 come to 520 before the coupon, enough to earn the reward.
  const order_id = buy({count: 20});
  // Coupons that the buyer has and has not used yet. A used one leaves this list and must return
  // to it after the refund.
  const held = () => world.coupon_claims.filter(({member_id, used_at}) => member_id === BUYER && !used_at);
  expect(order(order_id).discount).toBeGreaterThan(0);
  expect(held().map(({reward_of}) => reward_of)).toContain(order_id);
  // What the buyer paid after the discount, as text in yuan.
  const whole = (-gained(order_id)[0]! / 100).toFixed(2);
  const asked = {order_id, reason: '买错了', amount: whole};
  // Before shipment there are no flowers to complain about, so a claim is refused, and so is a
  // refund of just a part.
  expect(ask(BUYER, 'hc_order_refund', {...asked, indemnity_ratio: '100'}).msg).toBe('订单还未发货，无法索赔');
  expect(ask(BUYER, 'hc_order_refund', {...asked, amount: '1'}).msg).toBe(`订单还未发货，请申请全额退款${whole}元`);
  const {refund_id} = askBack(order_id, whole);
  // Takes hundredths and sends yuan, so 1 stands for 0.01.
  const agree = (refund_amount: number) =>
    ask(SUPPLIER, 'hcs_refund_refund', {refund_id, refund_state: 1, refund_amount: String(refund_amount / 100)}).msg;
  // The supplier cannot lower the refund either while nothing has been shipped.
  expect(agree(1)).toMatch('需全额退款');
  expect(agree(-gained(order_id)[0]!)).toBe('已处理');
  expect(gained(order_id)).toEqual([0, 0]);
  expect(spec.stock).toBe(stock);
  expect(held().map(({coupon_id}) => coupon_id)).toContain('7005');
  // The reward depended on the payment, so it goes when the payment is undone.
  expect(held().map(({reward_of}) => reward_of)).not.toContain(order_id);
});

/** 6301 needs five members and has three. */
test.each([
  ['enough join', {}, true],
  ['the time that the wholesaler allows is up', {is_auto: true, auto: {type: 2, members: 4, seconds: 7200}}, true],
  ['it ends before', {}, false],
])('a group ships once it has formed: %s', (how, own, forms) => {
  const group = platform.world.group_buys.find(({group_purchase_id}) => group_purchase_id === '6301')!;
  // Changes the seeded group for the case at hand; an empty object leaves it as it is.
  Object.assign(group, own);
  // This buyer is the fourth member, one short of the five needed.
  const order_id = buy({group_purchase_id: '6301', count: 2});
  const send = () => ask(SUPPLIER, 'hcs_orders_delivery', {order_id, ...shipment()}).msg;
  // A group that is still forming must not be shipped, as it may yet be cancelled.
  expect(send()).toMatch('还未成团');
  // The first way adds a fifth member. The second waits out the 7200 seconds, after which four
  // members are enough. The last has the supplier end the group early.
  if (how === 'enough join')
    ask('10002', 'standin/mall_buy', {goods_id: '9001', count: 1, password, group_purchase_id: '6301'});
  else if (forms) pass(7200);
  else ask(SUPPLIER, 'hcs_group_purchase_purchaseDelist', {group_purchase_id: '6301'});
  if (forms) expect(send()).toBe('已发货');
  else {
    // State '5' with nothing gained on either side: the buyer has his money back, and the supplier
    // never had it.
    expect([order(order_id).order_state, ...gained(order_id)]).toEqual(['5', 0, 0]);
    const {message_title} = platform.world.notices.findLast(({member_id}) => member_id === SUPPLIER)!;
    expect(message_title).toBe('团购未成团，订单已取消并全额退款给买家');
  }
});

test('the group of who sells within the city stands beside its goods, and is bought with', () => {
  const {goods, group_buys} = platform.world;
  const spec = goods.find(({supplier_id}) => supplier_id === '303')!.specs[0]!;
  const {goods_id} = spec;
  // A group price and stock by themselves do not show a group; the next check relies on that.
  Object.assign(spec, {group_purchase_amount: 900, group_purchase_stock: 9});
  const offer = () => ask<Row[]>(BUYER, 'standin/mall_goods', {goods_id}).data[0]!;
  expect(offer()).not.toHaveProperty('group_price');
  // Points an existing group at these goods, which makes the group price appear beside them.
  group_buys.find(({group_purchase_id}) => group_purchase_id === '6301')!.goods_ids = [goods_id];
  const {group_price, open_group} = offer();
  expect(group_price).toBe('9.00');
  // Buys with the group that the offer itself named, so the 900 paid must match the 9.00 shown.
  const order_id = buy({goods_id, count: 2, group_purchase_id: open_group});
  expect(order(order_id)).toMatchObject({is_forming: true, goods: [{price: 900, count: 2}]});
});

test('a sale gives each buyer as many as it allows, however often they order', () => {
  const goods_id = '9002';
  // Makes a real purchase on each call, which uses up the buyer's allowance, so the order of the
  // calls below matters.
  const sold = (count: number) => order(buy({goods_id, count})).goods[0]!.price;
  const [listed, onSale] = [1900, 1482];
  const offer = (count: number) => ask(BUYER, 'standin/mall_price', {goods_id, count}).data;
  // Five pieces are allowed at the sale price. Asking for six gives the list price for the whole
  // order, not a mix of both.
  expect([offer(5), offer(6)]).toMatchObject([{price: '14.82'}, {price: '19.00', sale: '¥14.82，最多5件'}]);
  // The first three leave two of the five. Three more would exceed that, so they cost the list
  // price and use up nothing; the next two then fit exactly, and the last single piece finds the
  // allowance spent.
  expect([sold(3), sold(3), sold(2), sold(1)]).toEqual([onSale, listed, onSale, listed]);
});
