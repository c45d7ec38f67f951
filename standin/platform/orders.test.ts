/*
 * Plays whole order stories against the platform through the same requests that members send, then
 * compares order states, balances and answers. The clock is faked and the platform is reset before
 * each test, so the tests share no orders or money. Waiting is done by moving the clock, and jobs
 * that depend on time are run by an explicit tick. Amounts in requests are text in yuan, while
 * balances and stored amounts are whole cents.
 */
import {platform, type Row} from '.';
import {take} from './orders/flow';

const token = (memberId: string) => platform.loginRecord(memberId).token;
/**
 * The answer's text is parsed and spread beside `ok`, so tests read `status`, `msg` and `data`
 * directly from the result. A refused request does not throw here; it comes back with `ok` false.
 */
const ask = (memberId: string, path: string, params: Row = {}) => {
  const {ok, text} = platform.answer({kind: '0', path, params, token: token(memberId)});
  return {ok, ...JSON.parse(text)};
};
/**
 * Looks the record up at each call, so it is found in the current world after a reset. It is the
 * live record, which lets tests change a member to prepare a case. An unknown id gives undefined
 * despite the `!`.
 */
const member = (id: string) => platform.world.members.find(({member_id}) => member_id === id)!;
const shopOf = (id: string) => platform.world.shops.find(({member_id}) => member_id === id)!;
const balance = (memberId: string) => member(memberId).balance;
const order = (id: string) => platform.world.orders.find(({order_id}) => order_id === id)!;
/**
 * Moves the faked clock and runs timers that fall due. Work done by `platform.tick()` still needs
 * its own call afterwards.
 */
const pass = (seconds: number) => jest.advanceTimersByTime(seconds * 1000);

/**
 * Takes an order as a shop does: join the queue, wait the seconds that the answer names, then ask
 * for the result. A refusal at the queue is returned at once, so callers see either its `msg` or
 * the `type` of the final check.
 */
function grab(memberId: string, order_id: string) {
  const queue = ask(memberId, 'ordlist_accept_queue', {order_id, is_check_wx_follow: 1});
  if (!queue.ok) return queue;
  pass(Number(queue.receipttime));
  return ask(memberId, 'ordlist_accept_check', {order_id});
}

/**
 * The region ids are blank until `beforeEach` copies them from a seeded order. Delivery time '5'
 * is the slot that the pool later shows as 14-16点.
 */
const form = {
  province_id: '',
  city_id: '',
  receive_address: '青石巷20号',
  receive_name: '沈清和',
  receive_mobile: '13700001101',
  delivery_date: '2031-05-20',
  delivery_time: '5',
  istimer: '0',
  goods_arr: [{goods_material: '红玫瑰11枝', goods_image: ['flowers/rose-red-11'], quantity: 1}],
  order_type: 2,
  order_amount: '188.50',
  is_examine: '0',
};

beforeEach(() => {
  // Months count from 0, so this is 18 May 2031 at nine, two days before the form's delivery date.
  // The clock must be set before the reset for the world to be set up at that time.
  jest.useFakeTimers({now: new Date(2031, 4, 18, 9, 0)});
  platform.reset();
  const {province_id, city_id, area_id} = order('701');
  Object.assign(form, {province_id, city_id, area_id});
});
afterEach(() => jest.useRealTimers());

test('an order goes from the form to the money of the shop that brings it', () => {
  // Both balances are noted before anything happens, so the checks below hold whatever amounts the
  // members start with.
  const [releaser, shop] = [balance('10002'), balance('10001')];
  const {order_id} = ask('10002', 'buyer_new_release_order', form).data;
  expect(order(order_id).order_state).toBe('25');

  const paid = ask('10002', 'buyer_payment', {order_id, password: '123456'});
  expect(paid).toMatchObject({ok: true, status: 1, data: {return_status: '0'}});
  // The releaser pays in full at payment: 188.50 yuan is 18850 cents. The shop sees none of it
  // until receipt is confirmed.
  expect(balance('10002')).toBe(releaser - 18850);

  const pool = ask('10001', 'ordlist_list', {type: '1', curpage: '1', pagesize: '50'}).data;
  // Shops that browse the pool see the price and the delivery slot, but the recipient's phone
  // number stays blank.
  expect(pool.order_list.find((row: Row) => row.order_id === order_id)).toMatchObject({
    order_state: '40',
    order_amount: '188.50',
    receive_mobile: '',
    delivery_date: '2031-05-20 14-16点',
  });

  expect(grab('10001', order_id).data.type).toBe('10');
  expect(ask('10001', 'seller_order_send', {order_id, attachment: 'uploads/1-a'}).ok).toBe(true);
  expect(ask('10001', 'seller_confirm', {order_id}).ok).toBe(true);
  // Sending and confirming delivery move no money; the releaser's receipt does.
  expect(balance('10001')).toBe(shop);

  expect(ask('10002', 'buyer_order_receive', {order_id, password: '123456'}).ok).toBe(true);
  expect(order(order_id).order_state).toBe('80');
  // The fee is 2 percent: 18850 cents less 377 leaves 18473 for the shop. A second receipt must
  // fail, or the shop would be paid twice.
  expect(balance('10001')).toBe(shop + 18850 - 377);
  expect(ask('10002', 'buyer_order_receive', {order_id, password: '123456'}).ok).toBe(false);
  // Each balance must equal the sum of that member's movements. This also covers the starting
  // balance, so a seeded member needs movements that add up to it.
  for (const id of ['10001', '10002', '10007']) {
    const moved = platform.world.movements.filter(({member_id}) => member_id === id);
    expect(moved.reduce((sum, {amount}) => sum + amount, 0)).toBe(balance(id));
  }
});

// The table is built before `beforeEach` has run, so changes to the world are wrapped in functions
// and made inside the test.
test.each([
  ['703, which 北岸雏菊花房 wins while the shop waits', '703', () => undefined],
  ['701, which another shop took before', '701', () => take(order('701'), member('10010'))],
])('a grab of %s is lost, and the taker keeps it', (_, id, before) => {
  before();
  // Type '2' means that another shop has the order, where '10' means that it was won. The request
  // itself succeeds in both cases.
  expect(grab('10001', id).data.type).toBe('2');
  expect(order(id)).toMatchObject({order_state: '55', to_id: '10010'});
});

test('of two shops in the queue the first check has the order', () => {
  // Without this the second shop could not join the queue, since a releaser avoids it, as a later
  // test shows.
  platform.world.relations = [];
  ask('10001', 'ordlist_accept_queue', {order_id: '702'});
  ask('10010', 'ordlist_accept_queue', {order_id: '702'});
  pass(3);
  // Joining the queue reserves nothing. The shop that queued second checks first and wins.
  expect(ask('10010', 'ordlist_accept_check', {order_id: '702'}).data.type).toBe('10');
  expect(ask('10001', 'ordlist_accept_check', {order_id: '702'}).data.type).toBe('2');
  expect(order('702').to_id).toBe('10010');
});

// Missing papers or a missing deposit give a successful answer whose `type` names the gap: '3' for
// verification, '1' for the deposit. A deposit that is too small, or a closed shop, is refused
// outright with a message.
test.each<[string, (shop: string) => void, {ok: boolean; type?: string; msg?: string}]>([
  ['the real name', shop => (member(shop).real_name.state = 'none'), {ok: true, type: '3'}],
  ['the licence', shop => (member(shop).licence.state = 'refused'), {ok: true, type: '3'}],
  ['the door photo', shop => (shopOf(shop).door_photo.state = 'none'), {ok: true, type: '3'}],
  ['the deposit', shop => (member(shop).deposit = 0), {ok: true, type: '1'}],
  ['enough deposit', shop => (member(shop).deposit = 10000), {ok: false, msg: '才能继续接单，请充值保证金'}],
  ['its permission', shop => (shopOf(shop).closed = true), {ok: false, msg: '接单功能已关闭'}],
])('without %s a shop gets no order', (_, spoil, expected) => {
  spoil('10001');
  const answer = grab('10001', '701');
  // Refused answers may have no `data`, hence the optional access; `type` is then undefined on
  // both sides.
  expect({ok: answer.ok, type: answer.data?.type}).toEqual({ok: expected.ok, type: expected.type});
  expect(answer.msg).toContain(expected.msg ?? '');
  expect(order('701').order_state).toBe('40');
});

test('a shop that a releaser avoids neither sees nor gets his orders', () => {
  const rows: Row[] = ask('10010', 'ordlist_list', {type: '1', curpage: '1', pagesize: '50'}).data.order_list;
  // The ids are sorted first, so the test does not depend on the order in which the pool lists
  // them.
  expect(rows.map(({order_id}) => order_id).sort()).toEqual(['710', '714']);
  expect(grab('10010', '701').msg).toContain('不合作');
  expect(grab('10010', '710').data.type).toBe('10');
});

test('five wrong pay passwords lock it for ten minutes, and no money moves', () => {
  const before = balance('10002');
  const pay = (password: string) => ask('10002', 'buyer_payment', {order_id: '715', password});
  // Four wrong passwords give 1112 and the fifth gives 1113. While the lock lasts, even the right
  // password gets 1113, until 600 seconds have passed.
  for (const status of [1112, 1112, 1112, 1112, 1113]) expect(pay('000000').status).toBe(status);
  expect(pay('123456').status).toBe(1113);
  expect([balance('10002'), order('715').order_state]).toEqual([before, '25']);
  pass(600);
  expect(pay('123456').data.return_status).toBe('0');
});

test('a chosen offer costs the difference, and the other offers lapse', () => {
  const before = balance('10002');
  expect(ask('10002', 'buyer_select_store_price', {priceid: '801', password: '123456'}).status).toBe(1);
  expect(order('705')).toMatchObject({order_state: '55', to_id: '10001', order_amount: 18800});
  // The order was already paid at 150 yuan, so choosing the offer of 188 costs 18800 - 15000 =
  // 3800 cents more.
  expect(balance('10002')).toBe(before - 3800);
  const lost = ask('10010', 'ordlist_list', {type: '3', min_status: '2'}).data.order_list;
  expect(lost.map((row: Row) => row.order_id)).toEqual(['705']);
});

test('a payment outside works once, and money for an order that lapsed meanwhile comes back', () => {
  const before = balance('10002');
  const {payinfo, pdr_id} = ask('10002', 'buyer_payment_order', {order_id: '715', pay_type: 'ws_alipay'}).data;
  expect(ask('10002', 'pay_check_pay', {id: pdr_id}).data.is_pay).toBe('0');
  // A second payment is opened while the first is still unsettled. The first one pays the order,
  // so the second finds nothing left to pay and its 11800 cents go to the member's balance.
  const late = ask('10002', 'buyer_payment_order', {order_id: '715', pay_type: 'ws_alipay'}).data;
  expect(platform.settlePayment(payinfo, true)).toBe(true);
  // Settling the same payment again returns false, so a repeated report cannot credit it twice.
  expect(platform.settlePayment(payinfo, true)).toBe(false);
  expect(ask('10002', 'pay_check_pay', {id: pdr_id}).data.is_pay).toBe('1');
  expect([order('715').order_state, balance('10002')]).toEqual(['40', before]);
  platform.settlePayment(late.payinfo, true);
  expect(balance('10002')).toBe(before + 11800);
});

test('an order nobody takes gives the money back, once', () => {
  // Keeps the order records themselves, so their states can be read after the clock has moved on.
  const open = ['701', '702'].map(order);
  pass(4 * 86400);
  platform.tick();
  // The second tick proves that an expired order is not paid back again: one movement of 16800
  // cents is expected.
  platform.tick();
  expect(open.map(({order_state}) => order_state)).toEqual(['3', '3']);
  const back = platform.world.movements.filter(({title, order_id}) => title === '订单过期退回' && order_id === '701');
  expect(back.map(({amount}) => amount)).toEqual([16800]);
});

test('a refused order is open to all, with the price that the shop named', () => {
  expect(
    ask('10001', 'seller_refuse_new', {order_id: '711', refuse_price: '200', other_state_info: '价格不符，我要报价'})
      .ok,
  ).toBe(true);
  expect(ask('10002', 'buyer_show', {order_id: '711'}).data).toMatchObject({
    order_info: {order_state: '40', if_select_other_store: true},
    bid_lists: [{price: '200.00', store_id: '20001'}],
  });
  // After the refusal the order is no longer assigned to the shop, so it cannot be accepted by
  // that route any more.
  expect(ask('10001', 'seller_accept_new', {order_id: '711'}).ok).toBe(false);
  expect(ask('10001', 'seller_accept_new', {order_id: '712'}).data.type).toBe('10');
});

test('counts say what the lists hold', () => {
  const counts = ask('10002', 'buyer_new_order_count', {order_source_type: '0'}).data;
  // Asks for up to 100 rows on one page, so that the list length can stand for the full count.
  const rows = (group: string, order_state: string) =>
    ask('10002', 'buyer_new_index', {group, order_state, page: 1, pagesize: 100}).data.list.length;
  expect(counts).toMatchObject({
    pending_count: rows('2', ''),
    received_count: rows('2', '40'),
    offer_count: rows('2', '300'),
    expired_count: rows('2', '3'),
    transactionc_ount: rows('3', ''),
    aftersale_count: rows('4', ''),
  });
  // Guards against a comparison of empty lists, which would match without proving anything.
  expect(counts.received_count).toBeGreaterThan(5);
  const received = ask('10001', 'seller_new_count_data').data;
  const list = (group: string) =>
    ask('10001', 'seller_new_index', {group, page: 1, pagesize: 100}).data.order_list.length;
  expect(received).toMatchObject({
    store_examine_wait_count: list('3'),
    store_waitship_count: list('4'),
    to_be_mentioned_count: list('5'),
    three_delivered_count: list('9'),
    to_be_delivered_count: list('6'),
    to_be_confirmed: list('10'),
    store_refund_count: list('7'),
  });
});

describe('after-sale', () => {
  // Demand '5100' is the one with an amount of its own, here 30 yuan or 3000 cents.
  const apply = {order_id: '741', refund_subject: '1', refund_need: '5100', amount: '30', refund_reason: '花瓣枯萎'};
  const split = () => [balance('10002'), balance('10001')];

  test('an agreed refund splits what the platform holds', () => {
    const [releaser, shop] = split();
    expect(ask('10002', 'buyer_refund_new', apply).ok).toBe(true);
    expect(ask('10001', 'seller/order_refund', {order_id: '741', refund_state: '3', password: '1'}).ok).toBe(false);
    expect(ask('10001', 'seller/order_refund', {order_id: '741', refund_state: '3', password: '123456'}).ok).toBe(true);
    // Of the 20800 cents held, 3000 go back. The remaining 17800 less the fee of 356 go to the
    // shop.
    expect(split()).toEqual([releaser + 3000, shop + 17800 - 356]);
    expect(ask('10002', 'buyer_order_receive', {order_id: '741', password: '123456'}).ok).toBe(false);
  });

  test('a finished order is refunded from the deposit of the shop', () => {
    const [releaser, shop] = split();
    const deposit = member('10001').deposit;
    // Leaves the new application as the one case that the tick can grant after its day has run
    // out.
    platform.world.cases = [];
    ask('10002', 'buyer_refund_new', {...apply, order_id: '753'});
    pass(86400);
    platform.tick();
    expect(order('753').order_state).toBe('7');
    // The shop was already paid for this order, so the 3000 cents come from its deposit and its
    // balance stays the same.
    expect([...split(), member('10001').deposit]).toEqual([releaser + 3000, shop, deposit - 3000]);
  });

  test('the platform rules when both sides disagree, and its word moves the money once', () => {
    ask('10002', 'buyer_refund_new', apply);
    ask('10001', 'seller/order_refund', {order_id: '741', refund_state: '2', refund_reason: '已签收'});
    expect(ask('10002', 'buyer_complain_new', apply).ok).toBe(true);
    const [releaser, shop] = split();
    platform.decide('arbitration:741', 'refuse', '凭证不足');
    // The first ruling ended the appeal, so this opposite one must change nothing. The shop keeps
    // all 20800 cents less the fee of 416.
    platform.decide('arbitration:741', 'pass');
    expect(split()).toEqual([releaser, shop + 20800 - 416]);
    expect(ask('10001', 'seller/refund_info_new', {order_id: '741'}).data).toMatchObject({
      order: {order_state: '12'},
      complain_result: {result: '凭证不足'},
    });
  });

  test('a withdrawn application leaves the order where it was', () => {
    ask('10002', 'buyer_refund_new', apply);
    ask('10002', 'buyer_cancel_refund', {order_id: '741'});
    expect(order('741')).toMatchObject({order_state: '70', have_refund_num: 2});
    // Receipt works again after the withdrawal, so the held money is not stuck.
    expect(ask('10002', 'buyer_order_receive', {order_id: '741', password: '123456'}).ok).toBe(true);
  });
});

describe('couriers', () => {
  const places = {
    send_lng: '120.13',
    send_lat: '30.26',
    re_lng: '120.11',
    re_lat: '30.27',
    re_name: '沈清和',
    re_phone: '13700001101',
  };
  // Gets a quote at once but leaves the booking to `create`, so that a test can let time pass
  // between the two.
  function book(order_id: string) {
    const [quote] = ask('10001', 'ps_delivery_inquiry', {...places, order_id}).data.list;
    const delivery_data = [
      {order_number: quote.order_number, pf_name: quote.platform, title: quote.name, price: quote.fee},
    ];
    return {quote, create: () => ask('10001', 'ps_delivery_add_ps_order', {...places, order_id, delivery_data})};
  }

  test('a paid rider brings the flowers by himself', () => {
    const before = balance('10001');
    const {quote, create} = book('721');
    const {ps_order_id} = create().data;
    expect(ask('10001', 'ps_delivery_balance_pay', {ps_order_id, pay_pass: '123456'}).data.code).toBe('1');
    // The fee arrives as text in yuan; rounding removes the fraction that the multiplication can
    // leave.
    expect(balance('10001')).toBe(before - Math.round(Number(quote.fee) * 100));
    expect(order('721')).toMatchObject({order_state: '60', sent_by: '4'});
    // With a paid rider the shop cannot report delivery itself. The state changes once the rider's
    // time has passed and the clock has ticked.
    expect(ask('10001', 'seller_confirm_self', {order_id: '721'}).ok).toBe(false);
    pass(180);
    platform.tick();
    expect(order('721').order_state).toBe('70');
  });

  test('an outdated quote makes no order, a cancelled one gives the fee back', () => {
    const before = balance('10001');
    const {create} = book('722');
    pass(601);
    // An outdated quote is reported by status '1001' in an otherwise successful answer, so `ok`
    // alone does not show that a booking exists.
    expect(create()).toMatchObject({ok: true, status: '1001'});
    const {ps_order_id} = book('722').create().data;
    ask('10001', 'ps_delivery_balance_pay', {ps_order_id, pay_pass: '123456'});
    expect(ask('10001', 'ps_delivery_cancel_order', {order_id: '722'}).ok).toBe(true);
    expect([balance('10001'), order('722').order_state]).toEqual([before, '55']);
  });
});
