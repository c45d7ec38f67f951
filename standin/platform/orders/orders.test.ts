/*
 * Drives the order platform through its own requests, from releasing and paying an order to grabs,
 * quotes, refunds, mall credit and couriers, and checks the replies together with the records
 * behind them. Requests go through ask; the lookups below read platform.world directly, and some
 * tests write to it to set up a state in one step. Before each test the clock is frozen at the
 * same moment and the world is reset, so time moves by pass, and tests about due work also call
 * platform.tick. Amounts are whole hundredths of a yuan in the world but yuan text in requests and
 * replies, so '188.50' and 18850 are the same money.
 */
import {platform, type Row} from '..';
import {isHeld, worthOf} from '../mall/orderMoney';
import {yuan} from '../money/account';
import {MoneyKind} from '../money/records';
import {areaId} from '../places/tree';
import {unspentCredits} from './credits';
import {take} from './flow';
import {creditInfo} from './rebate';
import {seeded} from './seeded';

/**
 * Logs the member in anew for each request and lays the fields of the JSON reply beside ok. The
 * body is spread last, so a field called ok in it would win. An account makes the request that of
 * an employee of the member. Text that is not JSON throws here and fails the test.
 */
const ask = (memberId: string, path: string, params: Row = {}, account = '') => {
  const {ok, text} = platform.answer({kind: '0', path, params, token: platform.loginRecord(memberId, account).token});
  return {ok, ...JSON.parse(text)};
};
/** The releaser's dispatcher. */
const employee = '61';
/**
 * Returns the record itself, not a copy, so tests spoil a shop by assigning to what they get. An
 * unknown id gives undefined despite the assertion and fails at the first use.
 */
const member = (id: string) => platform.world.members.find(({member_id}) => member_id === id)!;
const shopOf = (id: string) => platform.world.shops.find(({member_id}) => member_id === id)!;
/**
 * Gives a number as of the moment of the call, so a value kept before a request can be compared
 * with a later one.
 */
const balance = (memberId: string) => member(memberId).balance;
/**
 * Searches anew on each call, so an expectation after a request sees the record that is in the
 * world then, even if the request has put another object in its place.
 */
const order = (id: string) => platform.world.orders.find(({order_id}) => order_id === id)!;
/** The newest notice of a member. */
/** The last that a member was told of an order. */
const heard = (id: string) =>
  platform.world.notices.findLast(({member_id, order_id}) => member_id === id && order_id)?.message_title;
/**
 * Moves the fake clock and runs the timers that fall due on the way. Work that is done only by
 * platform.tick needs that call as well.
 */
const pass = (seconds: number) => jest.advanceTimersByTime(seconds * 1000);

/**
 * Takes an order the way a shop does: it joins the queue, waits as long as the reply says, then
 * asks for the result. A refusal at the queue is returned as it is, so callers find msg there,
 * while data.type belongs to the second reply: '10' for an order won, '2' for one lost.
 */
function grab(memberId: string, order_id: string) {
  const queue = ask(memberId, 'ordlist_accept_queue', {order_id, is_check_wx_follow: 1});
  if (!queue.ok) return queue;
  // The wait comes from the reply and not from a constant, so the helper keeps working if the
  // platform changes it. Rivals can take the order during this time.
  pass(Number(queue.receipttime));
  return ask(memberId, 'ordlist_accept_check', {order_id});
}

/**
 * The fields of a release that the tests share. They spread it into a new object to change
 * something, since a direct change would reach later tests. With order_type 2 a paid order is open
 * to all shops; the tests that address one shop override it with 1 and a store_id.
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

// The clock is set before the reset, so anything the reset dates by the clock starts from the same
// moment in each test. Months count from zero here: this is 18 May 2031, nine o'clock, two days
// before the delivery date of the form.
beforeEach(() => {
  jest.useFakeTimers({now: new Date(2031, 4, 18, 9, 0)});
  platform.reset();
  const {province_id, city_id, area_id} = order('701');
  // New orders get the place of order 701, which a shop can be offered. The ids are read after the
  // reset because they come from the world, and area_id is added to the form only here.
  Object.assign(form, {province_id, city_id, area_id});
});
afterEach(() => jest.useRealTimers());

// Follows 188.50 yuan through the states 25 (unpaid), 40 (open to shops) and 80 (done). The
// releaser pays 18850 at once, but the shop sees nothing of it until the receipt is confirmed; in
// between the platform holds the money.
test('an order goes from the form to the money of the shop that brings it', () => {
  const [releaser, shop] = [balance('10002'), balance('10001')];
  const {order_id} = ask('10002', 'buyer_new_release_order', form).data;
  expect(order(order_id).order_state).toBe('25');

  const paid = ask('10002', 'buyer_payment', {order_id, password: '123456'});
  expect(paid).toMatchObject({ok: true, status: 1, data: {return_status: '0'}});
  expect(balance('10002')).toBe(releaser - 18850);

  const pool = ask('10001', 'ordlist_list', {type: '1', curpage: '1', pagesize: '50'}).data;
  // The list that shops choose from hides the receiver's number, although the form carried one.
  // The delivery_time '5' of the form is shown as the span 14-16点 after the date.
  expect(pool.order_list.find((row: Row) => row.order_id === order_id)).toMatchObject({
    order_state: '40',
    order_amount: '188.50',
    receive_mobile: '',
    delivery_date: '2031-05-20 14-16点',
  });

  expect(grab('10001', order_id).data.type).toBe('10');
  expect(ask('10001', 'seller_order_send', {order_id, attachment: 'uploads/1-a'}).ok).toBe(true);
  expect(ask('10001', 'seller_confirm', {order_id}).ok).toBe(true);
  // Taking, sending and delivering have paid the shop nothing yet; paying here would leave no held
  // money for a refund.
  expect(balance('10001')).toBe(shop);

  expect(ask('10002', 'buyer_order_receive', {order_id, password: '123456'}).ok).toBe(true);
  expect(order(order_id).order_state).toBe('80');
  // The fee is two percent: 18850 × 0.02 = 377, so the shop gets 18473.
  expect(balance('10001')).toBe(shop + 18850 - 377);
  // A second confirmation must be refused, or the shop would be paid twice for one order.
  expect(ask('10002', 'buyer_order_receive', {order_id, password: '123456'}).ok).toBe(false);
  // The movements of a member have to add up to the balance from the very first one, so the
  // opening balance needs a movement too. A change of the balance without an entry shows here.
  for (const id of ['10001', '10002', '10007']) {
    const moved = platform.world.movements.filter(({member_id}) => member_id === id);
    expect(moved.reduce((sum, {amount}) => sum + amount, 0)).toBe(balance(id));
  }
});

// The setup is wrapped in a function because the table is built while the tests are declared,
// before the world is reset. For 703 nothing has to be prepared: the rival takes it within the
// wait inside grab.
test.each([
  ['703, which 北岸雏菊花房 wins while the shop waits', '703', () => undefined],
  ['701, which another shop took before', seeded.open, () => take(order(seeded.open), member('10010'))],
])('a grab of %s is lost, and the taker keeps it', (_, id, before) => {
  before();
  expect(grab('10001', id).data.type).toBe('2');
  expect(order(id)).toMatchObject({order_state: '55', to_id: '10010'});
});

// The promised sum is 27300 and the deduction 520, which is two percent of 26000 and not of 27300.
// The 1300 on top therefore bear no fee.
test('a subsidy order brings what was promised; nobody takes an order that is due', () => {
  const before = balance('10001');
  expect(grab('10001', seeded.subsidised).data.type).toBe('10');
  expect(ask('10001', 'seller_order_send', {order_id: seeded.subsidised, attachment: 'uploads/1-a'}).ok).toBe(true);
  expect(ask('10001', 'seller_confirm', {order_id: seeded.subsidised}).ok).toBe(true);
  expect(ask('10002', 'buyer_order_receive', {order_id: seeded.subsidised, password: '123456'}).ok).toBe(true);
  expect(balance('10001')).toBe(before + 27300 - 520);
  // delivery_at counts seconds while Date.now counts milliseconds, hence the division. One second
  // is added so that the moment of delivery is surely past.
  pass(order(seeded.open).delivery_at - Math.floor(Date.now() / 1000) + 1);
  expect(ask('10001', 'ordlist_accept_queue', {order_id: seeded.open}).ok).toBe(false);
});

// Joining the queue first gives no claim. Both shops wait out the same three seconds, and the one
// whose check arrives first gets the order, here the one that joined second.
test('of two shops in the queue the first check has the order', () => {
  // Without this the second shop could be turned away because of who works with whom, and the test
  // would say nothing about the queue.
  platform.world.relations = [];
  ask('10001', 'ordlist_accept_queue', {order_id: seeded.alsoOpen});
  ask('10010', 'ordlist_accept_queue', {order_id: seeded.alsoOpen});
  pass(3);
  expect(ask('10010', 'ordlist_accept_check', {order_id: seeded.alsoOpen}).data.type).toBe('10');
  expect(ask('10001', 'ordlist_accept_check', {order_id: seeded.alsoOpen}).data.type).toBe('2');
  expect(order(seeded.alsoOpen).to_id).toBe('10010');
});

// Each row spoils one condition of an otherwise fit shop. Missing papers and a missing deposit are
// reported in a successful reply, by type '3' and '1', so that the shop can make up for them; a
// deposit that is too low, such as 10000 (100 yuan), and a closed shop are refused with a message
// and no type.
test.each<[string, (shop: string) => void, {ok: boolean; type?: string; msg?: string}]>([
  ['the real name', shop => (member(shop).real_name.state = 'none'), {ok: true, type: '3'}],
  ['the licence', shop => (member(shop).licence.state = 'refused'), {ok: true, type: '3'}],
  ['the door photo', shop => (shopOf(shop).door_photo.state = 'none'), {ok: true, type: '3'}],
  ['the deposit', shop => (member(shop).deposit = 0), {ok: true, type: '1'}],
  ['enough deposit', shop => (member(shop).deposit = 10000), {ok: false, msg: '才能继续接单，请充值保证金'}],
  ['its permission', shop => (shopOf(shop).closed = true), {ok: false, msg: '接单功能已关闭'}],
])('without %s a shop gets no order', (_, spoil, expected) => {
  spoil('10001');
  const answer = grab('10001', seeded.open);
  expect({ok: answer.ok, type: answer.data?.type}).toEqual({ok: expected.ok, type: expected.type});
  expect(answer.msg).toContain(expected.msg ?? '');
  // A failed grab must not touch the order: it stays at 40, open for the other shops.
  expect(order(seeded.open).order_state).toBe('40');
});

// Hiding the orders in the list is not enough, since a shop may know an id from elsewhere. So the
// grab is refused too, while an order of another releaser still goes through.
test('a shop that a releaser avoids neither sees nor gets his orders', () => {
  const rows: Row[] = ask('10010', 'ordlist_list', {type: '1', curpage: '1', pagesize: '50'}).data.order_list;
  expect(rows.map(({order_id}) => order_id).sort()).toEqual(['710', '714']);
  expect(grab('10010', seeded.open).msg).toContain('不合作');
  expect(grab('10010', '710').data.type).toBe('10');
});

test('a shop that has blocked a releaser gets no order for itself alone, not even one that was begun before', () => {
  // Each call releases a new order, whereas pay below stays with the first one. That separates the
  // check at the release from the check at the payment.
  const assign = () => ask('10002', 'buyer_new_release_order', {...form, order_type: 1, store_id: '20001'});
  const {order_id} = assign().data;
  const pay = () => ask('10002', 'buyer_payment', {order_id, password: '123456'});
  const block = (is_limit_seller_appoint: string) =>
    ask('10001', 'member_black_black_add', {member_id: '10002', black_type: '1', is_limit_seller_appoint});
  block('1');
  // The elements are evaluated from left to right, so the state is read after the payment was
  // tried. It is still 25: the block that came between release and payment has stopped the
  // payment.
  expect([assign().ok, pay().ok, order(order_id).order_state]).toEqual([false, false, '25']);
  ask('10001', 'member_black_black_cancel', {black_ids: '10002'});
  expect(assign().ok).toBe(true);
  // Blocked, but not for orders.
  block('0');
  // With the limit off the same old order can be paid after all and reaches 45, where it waits for
  // the chosen shop to accept it.
  expect([assign().ok, pay().ok, order(order_id).order_state]).toEqual([true, true, '45']);
});

test('a releaser who blocks a shop says whether it may still take his orders, and finds his choice again', () => {
  // Saves the choice and reads it back at once. Calling it again without lifting the block
  // replaces the earlier choice, which is what the second half of the test relies on.
  const block = (is_limit_accept: string) => {
    ask('10002', 'member_black_black_add', {member_id: '10001', black_type: '1', is_limit_accept});
    expect(ask('10002', 'member_black_black_info', {member_id: '10001'}).data.is_limit_accept).toBe(is_limit_accept);
  };
  block('1');
  expect(grab('10001', seeded.open).ok).toBe(false);
  block('0');
  expect(grab('10001', seeded.open).ok).toBe(true);
});

test('whoever of two shops ended the cooperation, no order goes from one to the other, and only he can resume it', () => {
  // Looks at the shop of member 10001 as the given member sees it. The flag tells him that the
  // cooperation has ended, even though it was the other side that ended it.
  const ofShop = (who: string) => ask(who, 'store_show', {store_id: '20001'}).data.store_info.is_not_hezuo;
  const assign = () => ask('10002', 'buyer_new_release_order', {...form, order_type: 1, store_id: '20001'});
  expect([ofShop('10002'), assign().ok]).toEqual(['0', true]);
  ask('10001', 'store_not_cooperative_create', {store_member_id: '10002'});
  expect([ofShop('10002'), assign().msg]).toEqual(['1', expect.stringContaining('请选择其他花店')]);
  // The side that was turned down cannot undo it by naming the other shop. Only the cancel of
  // 10001, who created the entry, has an effect.
  expect(ask('10002', 'store_not_cooperative_cancel', {store_member_id: '10001'}).ok).toBe(false);
  expect(ask('10001', 'store_not_cooperative_cancel', {store_member_id: '10002'}).ok).toBe(true);
  expect(assign().ok).toBe(true);
});

test("an order of the micro-store that is released again is the releaser's own, and paid here", () => {
  const old = platform.world.orders.find(({order_source}) => order_source === '2')!;
  // The request still names the source '2' of the old order, but the new one must be stored with
  // '1'. Otherwise it would count as a sale of the micro-store and not as one that the releaser
  // pays here.
  const {order_id} = ask('10002', 'buyer_new_reorder', {...form, order_id: old.order_id, order_source: '2'}).data;
  expect(order(order_id)).toMatchObject({order_source: '1', order_source_str: ''});
});

test('five wrong pay passwords lock it for ten minutes, and no money moves', () => {
  const before = balance('10002');
  const pay = (password: string) => ask('10002', 'buyer_payment', {order_id: seeded.toPay, password});
  // The fifth wrong try is answered with 1113, the status of the lock, and not with 1112. The lock
  // thus starts with that very reply.
  for (const status of [1112, 1112, 1112, 1112, 1113]) expect(pay('000000').status).toBe(status);
  // Even the right password is turned down while the lock holds, so a guess that hits says
  // nothing. The order is still unpaid and the balance as before.
  expect(pay('123456').status).toBe(1113);
  expect([balance('10002'), order(seeded.toPay).order_state]).toEqual([before, '25']);
  // After exactly 600 seconds the lock is over; the limit itself already counts as free.
  pass(600);
  expect(pay('123456').data.return_status).toBe('0');
});

// The offer is 18800 and the releaser has already paid 15000 for the order, so only 3800 leave his
// balance. The order then skips the open state and belongs to the shop at once, without a grab.
test('a chosen offer costs the difference, and the other offers lapse', () => {
  const before = balance('10002');
  expect(ask('10002', 'buyer_select_store_price', {priceid: '801', password: '1'}).ok).toBe(false);
  expect(ask('10002', 'buyer_select_store_price', {priceid: '801', password: '123456'}).status).toBe(1);
  expect(order(seeded.withQuotes)).toMatchObject({order_state: '55', to_id: '10001', order_amount: 18800});
  expect(balance('10002')).toBe(before - 3800);
  expect(heard('10001')).toBe('您的报价已被选中，请按时制作配送');
  expect(heard('10010')).toBe('您报价的订单已被其他花店接走');
  // The shop that lost still finds the order in the list of its own quotes, where it can see what
  // became of it.
  const lost = ask('10010', 'ordlist_list', {type: '3', min_status: '2'}).data.order_list;
  expect(lost.map((row: Row) => row.order_id)).toEqual([seeded.withQuotes]);
});

// The payment outside is opened while the shop still qualifies, and the deposit disappears before
// the money arrives. The order must not go to that shop, so the arriving 3800 are put on the
// releaser's balance and the order stays open at 40.
test('a shop that has taken its deposit back since it quoted gets no order, and money that was paid for it comes back', () => {
  const bid = {priceid: '801', password: '123456', pay_type: 'ws_alipay'};
  const {payinfo} = ask('10002', 'buyer_select_store_price_three_pay', bid).data;
  // Read after the payment was opened but before it is settled. Opening it moves nothing, so the
  // difference at the end is the returned money alone.
  const before = balance('10002');
  member('10001').deposit = 0;
  expect(ask('10002', 'buyer_select_store_price', bid).msg).toBe('该花店已暂停接单，请选择其他花店');
  platform.settlePayment(payinfo, true);
  expect([order(seeded.withQuotes).order_state, balance('10002')]).toEqual(['40', before + 3800]);
});

// Opens two payments for one order. The first pays for it; the second arrives when the order is no
// longer at 25, and its 118.00 yuan go to the balance.
test('a payment outside works once, and money for an order that lapsed meanwhile comes back', () => {
  const before = balance('10002');
  const {payinfo, pdr_id} = ask('10002', 'buyer_payment_order', {order_id: seeded.toPay, pay_type: 'ws_alipay'}).data;
  expect(ask('10002', 'pay_check_pay', {id: pdr_id}).data.is_pay).toBe('0');
  const late = ask('10002', 'buyer_payment_order', {order_id: seeded.toPay, pay_type: 'ws_alipay'}).data;
  // Settling tells whether it had an effect. A repeated notice for the same payment gives false
  // and must not pay or credit a second time.
  expect(platform.settlePayment(payinfo, true)).toBe(true);
  expect(platform.settlePayment(payinfo, true)).toBe(false);
  expect(ask('10002', 'pay_check_pay', {id: pdr_id}).data.is_pay).toBe('1');
  // The balance has not moved, since the order was paid with money from outside.
  expect([order(seeded.toPay).order_state, balance('10002')]).toEqual(['40', before]);
  platform.settlePayment(late.payinfo, true);
  // is_pay stays '0' for the late payment although its money did arrive: the answer says whether
  // it has paid for the order, and that it has not.
  expect([balance('10002') - before, ask('10002', 'pay_check_pay', {id: late.pdr_id}).data.is_pay]).toEqual([
    11800,
    '0',
  ]);
  expect(platform.world.notices.at(-1)).toMatchObject({
    member_id: '10002',
    content: '订单状态已变化，您支付的118.00元已退回余额。',
  });
});

test('shops near by hear again of an order that waits', () => {
  platform.world.notices = [];
  expect(ask('10002', 'buyer_new_order_notice', {order_id: seeded.open}).ok).toBe(true);
  expect([heard('10001'), heard('10002')]).toEqual(['您有一个待处理的订单', undefined]);
  // Looks for a digit directly before 元 in the last notice to the shop. Had the second request
  // written no notice, this would find the older one with its price, and the last expectation
  // would fail.
  const tellsPrice = () => /\d元/.test(platform.world.notices.findLast(own => own.member_id === '10001')!.content);
  expect(tellsPrice()).toBe(true);
  // A shop without an accepted licence still hears of the order, but the text no longer names the
  // price.
  member('10001').licence.state = 'none';
  pass(60);
  ask('10002', 'buyer_new_order_notice', {order_id: seeded.open});
  expect(tellsPrice()).toBe(false);
});

test('an order nobody takes in time gives the money back, once, and its releaser hears of it', () => {
  // Keeps the two records themselves, so the states below are those after the ticks. One order is
  // open to all, the other waits for a single shop; both must lapse.
  const open = [seeded.open, seeded.assigned].map(order);
  pass(4 * 86400);
  platform.tick();
  // The second tick finds the orders already lapsed. If it did not check that, it would return
  // 16800 once more and send the notices twice.
  platform.tick();
  expect(open.map(({order_state}) => order_state)).toEqual(['3', '3']);
  const back = platform.world.movements.filter(
    ({title, order_id}) => title === '订单过期退回' && order_id === seeded.open,
  );
  expect(back.map(({amount}) => amount)).toEqual([16800]);
  const told = platform.world.notices.filter(({message_title}) => message_title?.startsWith('没有花店接单'));
  expect(open.map(({order_id}) => told.filter(notice => notice.order_id === order_id).length)).toEqual([1, 1]);
  // The chosen shop may not accept an order whose money has gone back.
  expect(ask('10001', 'seller_accept_new', {order_id: seeded.assigned}).ok).toBe(false);
});

// After seven full days the shop is paid as if the releaser had confirmed: 20800 less two percent,
// 416, makes 20384. The balance is compared only loosely, because in a week other orders may
// settle as well.
test('a receipt that nobody confirms counts after seven days', () => {
  const before = balance('10001');
  pass(7 * 86400);
  platform.tick();
  expect(order(seeded.delivered).order_state).toBe('80');
  expect(
    platform.world.movements.filter(({order_id}) => order_id === seeded.delivered).map(({amount}) => amount),
  ).toContain(20384);
  expect(balance('10001')).toBeGreaterThan(before);
});

// Refusing does not end the order. It goes from the one shop to all, at 40, and the price of 200
// yuan becomes an ordinary quote that the releaser can choose. The refusing shop cannot accept it
// at the old price any more.
test('a refused order is open to all, with the price that the shop named', () => {
  expect(
    ask('10001', 'seller_refuse_new', {
      order_id: seeded.assigned,
      refuse_price: '200',
      other_state_info: '价格不符，我要报价',
    }).ok,
  ).toBe(true);
  expect(ask('10002', 'buyer_show', {order_id: seeded.assigned}).data).toMatchObject({
    order_info: {order_state: '40', if_select_other_store: true},
    bid_lists: [{price: '200.00', store_id: '20001'}],
  });
  expect(ask('10001', 'seller_accept_new', {order_id: seeded.assigned}).ok).toBe(false);

  // The shop may want no more of them.
  const assign = () => ask('10002', 'buyer_new_release_order', {...form, order_type: 1, store_id: '20001'}).ok;
  expect(assign()).toBe(true);
  const blockedBy = () => ask('10010', 'ordlist_show', {order_id: seeded.open}).data.black_point;
  expect(blockedBy()).toBe('0');
  // With is_refuse_zd the refusal also ends further orders addressed to this shop, so the
  // releaser's next attempt fails. The same entry raises the count that another shop sees beside
  // his orders.
  ask('10001', 'seller_refuse_new', {order_id: seeded.assignedFromChannel, is_refuse_zd: '1'});
  expect(assign()).toBe(false);
  // One of the shops that he works with.
  expect(Number(blockedBy())).toBeGreaterThan(0);
});

test('an order that a shop gives back is as new for the next one', () => {
  platform.world.relations = [];
  // Makes the record one that was addressed to a single shop and has photos behind it, so that
  // there is something to reset. Delivery is a day away, since an order given back in the last
  // hour would end and not open again.
  Object.assign(order(seeded.readyToSend), {
    order_type: '1',
    examine_status: '3',
    delivery_at: Date.now() / 1000 + 86400,
  });
  ask('10001', 'order_order_remark', {order_id: seeded.readyToSend, remark: '只给自己看'});
  expect(
    ask('10001', 'seller_new_back_order', {order_id: seeded.readyToSend, reason: '缺少花材', password: '123456'}).ok,
  ).toBe(true);
  const row = ask('10010', 'ordlist_show', {order_id: seeded.readyToSend}).data;
  // What belonged to the first shop is gone: the order is open to all, of type '2', with no photos
  // and the examination back at '1'.
  expect(row).toMatchObject({order_state: '40', order_type: '2', examine_status: '1', send_img_arr: []});

  expect(grab('10010', seeded.readyToSend).data.type).toBe('10');
  const {order_info} = ask('10010', 'seller_show_new', {order_id: seeded.readyToSend}).data;
  // The remark was meant for the first shop alone, so the next one must read an empty one. It may
  // hand in photos of its own again, and no courier appears as called.
  expect(order_info).toMatchObject({seller_remark: '', is_kuaisong_order: '0', if_submit_examine: true});
  // The last shop had called a courier and not paid him yet.
  expect(ask('10001', 'delivery_pay', {id: seeded.readyToSend, pay_pass: '123456'}).ok).toBe(false);
});

// Half an hour before delivery there is no time for another shop. The order ends at state 1 and
// the releaser gets his 16800 back, while the shop loses both the counted order and the credit it
// had claimed for it.
test('an order that a shop gives back in the last hour ends, and counts for no shop', () => {
  const count = () => ask('10001', 'member_order_count_store_order_data', {date_type: '1'}).data.accept_count;
  const [before, paid] = [count(), balance('10002')];
  grab('10001', seeded.open);
  ask('10001', 'ordlist_accept_hc_deduction', {order_id: seeded.open});
  order(seeded.open).delivery_at = Date.now() / 1000 + 1800;
  ask('10001', 'seller_new_back_order', {order_id: seeded.open, reason: '缺少花材', password: '123456'});
  expect([order(seeded.open).order_state, balance('10002') - paid, count()]).toEqual(['1', 16800, before]);
  expect(platform.world.credits.some(({order_id}) => order_id === seeded.open)).toBe(false);
});

test('an order brings its mall credit once, when it is done at the latest, and none to who gives it back', () => {
  // Gives two amounts: what this shop has been credited for the order, and what it could still
  // claim. Together they show whether credit was moved, lost or created.
  const credit = () => {
    const {total_deduction_amount, deduction_wait_arrived} = creditInfo('10001', seeded.open);
    return [total_deduction_amount, deduction_wait_arrived];
  };
  platform.world.credits = [];
  const claim = () => ask('10001', 'ordlist_accept_hc_deduction', {order_id: seeded.open}).ok;
  const giveBack = () =>
    ask('10001', 'seller_new_back_order', {order_id: seeded.open, reason: '缺少花材', password: '123456'});
  grab('10001', seeded.open);
  // The array is evaluated from left to right, so this compares before, claim and after. The
  // credit is three percent of the 168.00 yuan: 5.04 goes from waiting to credited.
  expect([credit(), claim(), credit()]).toEqual([['0.00', '5.04'], true, ['5.04', '0.00']]);
  // Marks the credit as spent. Giving the order back and taking it again must not bring a second
  // one, so afterwards nothing is credited, nothing waits and a claim is refused.
  unspentCredits('10001')[0]!.spent_on = '1';
  giveBack();
  grab('10001', seeded.open);
  expect([credit(), claim()]).toEqual([['0.00', '0.00'], false]);
  // The next shop earns a credit of its own.
  giveBack();
  take(order(seeded.open), member('10010'));
  // The rule is once for each shop and order, not once for an order: the credit of the first shop
  // takes nothing from the second.
  expect(creditInfo('10010', seeded.open).deduction_wait_arrived).toBe('5.04');
  // Credit that was spent comes back when the order goes to another shop.
  platform.world.credits[0]!.spent_on = '';
  expect(credit()).toEqual(['0.00', '0.00']);

  // Nobody has claimed this one.
  ask('10001', 'seller_accept_new', {order_id: seeded.assigned});
  expect(credit()).toEqual(['0.00', '5.28']);
  ask('10001', 'seller_order_send', {order_id: seeded.assigned});
  // The receipt settles what was never claimed, so the waiting 5.28 become credited without a
  // request of the shop.
  ask('10002', 'buyer_order_receive', {order_id: seeded.assigned, password: '123456'});
  expect(credit()).toEqual(['5.28', '0.00']);
});

// A subscription is grabbed as one, with the ids of its deliveries joined by commas, but the
// credit is kept for each delivery: three times 2.97 makes 8.91. The order_id from the reply
// stands for all of them in the claim.
test('a subscription brings the mall credit of all its deliveries, once', () => {
  const {hc_deduction_info, order_id} = grab('10001', '706,7062,7063').data;
  expect(hc_deduction_info.current_deduction_amount).toBe('8.91');
  const claimed = ask('10001', 'ordlist_accept_hc_deduction', {order_id}).data.hc_deduction_info;
  expect(claimed.current_deduction_amount).toBe('0.00');
  expect(claimed.recent_deduction_list.slice(0, 3).map((row: Row) => row.deduction_amount)).toEqual(
    Array(3).fill('2.97'),
  );
  expect(ask('10001', 'ordlist_accept_hc_deduction', {order_id}).ok).toBe(false);
});

test('what is left of a subscription can still be taken', () => {
  // Shows each subscription in the list as its ids joined together, so the test sees both which
  // deliveries are left and that they still form one row.
  const open = () =>
    ask('10001', 'ordlist_list', {type: '1', order_type: '5', pagesize: 50}).data.order_list.map(
      ({baoyue_list}: {baoyue_list: Row[]}) => baoyue_list.map(({order_id}) => order_id).join(),
    );
  expect(open()).toEqual(['706,7062,7063']);
  // Cancelling one delivery must not hide the others; the two that are left are offered as a
  // smaller subscription. In the same way a single delivery that is given back appears alone.
  ask('10002', 'buyer_cancel', {order_id: '706'});
  expect(open()).toEqual(['7062,7063']);
  expect(grab('10001', '7062,7063').data.type).toBe('10');
  ask('10001', 'seller_new_back_order', {order_id: '7063', reason: '其他', password: '123456'});
  expect(open()).toEqual(['7063']);
});

test('an order is passed on to one shop at a time', () => {
  // Releases the order that the shop has taken once more, to find another shop for it. While such
  // a second order is alive, another one is refused, and the first cannot be given back, or two
  // shops could make the same flowers.
  const passOn = () => ask('10001', 'buyer_new_api_release_order', {...form, order_id: seeded.taken});
  const {order_id} = passOn().data;
  expect(passOn().ok).toBe(false);
  expect(ask('10001', 'seller_new_back_order', {order_id: seeded.taken, reason: '其他', password: '123456'}).ok).toBe(
    false,
  );
  // Type '0' means that the passing on could be withdrawn at once, as nobody had taken the second
  // order, which ends at 1. Once a shop has it, the answer is type '1' with the id of that order,
  // and the matter has to be settled there.
  expect(ask('10001', 'seller_new_cancel_order_transfer', {order_id: seeded.taken}).data.type).toBe('0');
  expect(order(order_id).order_state).toBe('1');

  const next = passOn().data.order_id;
  ask('10001', 'buyer_payment', {order_id: next, password: '123456'});
  // Whoever released it first is not offered it.
  expect(grab('10002', next).ok).toBe(false);
  take(order(next), member('10010'));
  expect(ask('10001', 'seller_new_cancel_order_transfer', {order_id: seeded.taken}).data).toMatchObject({
    type: '1',
    jump_order_id: next,
  });
  // That shop did nothing for it.
  ask('10001', 'buyer_refund_new', {order_id: next, refund_subject: '4', refund_need: '5000'});
  // The other shop agrees to return all of it. That ends the second order, so the first may be
  // passed on again.
  ask('10010', 'seller/order_refund', {order_id: next, refund_state: '3', password: '123456'});
  expect(passOn().ok).toBe(true);
});

test('a shop has one quote for an order, above its price, and nobody else takes it back', () => {
  // Quotes for alsoOpen unless told otherwise, and gives only whether the quote was accepted. The
  // price is in yuan, so '160' is stored as 16000.
  const quote = (price: string, order_id = seeded.alsoOpen) =>
    ask('10001', 'order_add_price', {order_id, price, expire_hour: '2'}).ok;
  const quotes = () => platform.world.bids.filter(({order_id}) => order_id === seeded.alsoOpen);
  expect([quote('128'), quote('150')]).toEqual([false, true]);
  const priceid = quotes()[0]!.bid;
  expect(quote('160')).toBe(true);
  // A new price takes the place of the old one, so there is still one quote. The old id no longer
  // works for the releaser: he could otherwise accept a price that he has not seen.
  expect(quotes()).toMatchObject([{price: 16000, state: 'running'}]);
  // The releaser still had the old price before him.
  expect(ask('10002', 'buyer_select_store_price', {priceid, password: '123456'}).ok).toBe(false);
  expect(ask('10010', 'my_price_delete', {bid_id: quotes()[0]!.bid}).ok).toBe(false);
  // With a low credit a shop makes ten quotes a day; it may still change them.
  shopOf('10001').idle_point = 50;
  // Adds ten quotes for another order id. They use up the shop's quotes of the day, but quotes()
  // does not find them, so its first entry stays the real one.
  platform.world.bids.push(...Array.from({length: 10}, () => ({...quotes()[0]!, order_id: '0'})));
  // Changing an existing quote is allowed beyond the limit; a first quote for a further order is
  // not.
  expect([quote('170'), quote('300', seeded.open)]).toEqual([true, false]);
  shopOf('10001').idle_point = 0;
  take(order(seeded.alsoOpen), member('10010'));
  expect([quote('180'), quotes()[0]!.state]).toEqual([false, 'lapsed']);
});

test('flowers leave the shop that makes them, and only once their photos are accepted', () => {
  const send = (shop: string, order_id: string) => ask(shop, 'seller_order_send', {order_id}).ok;
  // Photos stand in the way in all three orders, and the shop is the right one each time, so the
  // refusals come from the photos alone.
  expect([seeded.withPhotosInReview, '724', '725'].map(id => send('10001', id))).toEqual([false, false, false]);
  expect(ask('10002', 'pin_kong_examine_image', {order_id: '724', type: '1'}).ok).toBe(true);
  // After the releaser has accepted the photos of 724, the order is still bound to its shop: the
  // other one is refused first, and that attempt changes nothing for the right one.
  expect([send('10010', '724'), send('10001', '724')]).toEqual([false, true]);
});

// With 10 yuan left, 10.01 is refused, exactly 10 is accepted and one more hundredth is refused.
// The amount rises by the accepted raise alone, from 16800 to 17800, and the balance ends at zero.
test('nobody spends more than the balance', () => {
  member('10002').balance = 1000;
  const raise = (add_amount: string) =>
    ask('10002', 'buyer_add_price', {order_id: seeded.open, add_amount, password: '123456'});
  expect([raise('10.01').ok, raise('10').ok, raise('0.01').ok]).toEqual([false, true, false]);
  expect([balance('10002'), order(seeded.open).order_amount]).toEqual([0, 17800]);
});

test('a change holds at once and voids the quotes, but a shop that has the order is asked first', () => {
  // Returns the id of a request that waits for the shop's consent. An empty id means that nobody
  // had to be asked and the change already holds.
  const change = (order_id: string) =>
    ask('10002', 'order_edit_edit', {order_id, receive_address: '莲汀路1号'}).data.edit_id;
  expect(change(seeded.withQuotes)).toBe('');
  expect(order(seeded.withQuotes).receive_address).toBe('莲汀路1号');
  // The quotes were made for the old address, so a changed order must not be given away at their
  // prices.
  expect(
    platform.world.bids.filter(({order_id, state}) => order_id === seeded.withQuotes && state === 'running'),
  ).toEqual([]);

  const edit_id = change(seeded.taken);
  expect(order(seeded.taken).receive_address).not.toBe('莲汀路1号');
  // Only the consent of the shop writes the new address into the order; until then the request
  // keeps it apart. The key has to match the id of the request.
  expect(ask('10001', 'order_edit_agree', {edit_id, agree_key: `agree-${edit_id}`}).ok).toBe(true);
  expect(order(seeded.taken).receive_address).toBe('莲汀路1号');

  // Once the flowers are on their way nobody is asked any more.
  const late = change(seeded.taken);
  // Sending the flowers closes the request that is still open, with status '3'. Consent after that
  // would change an order that is already under way.
  expect(ask('10001', 'seller_add_order', {order_id: seeded.taken}).ok).toBe(true);
  expect(platform.world.edits.find(edit => edit.edit_id === late)!.status).toBe('3');
});

// The change falls between the queue and the check, so the shop would get other terms than those
// it asked for. The running grab fails, but the order is still open and a new grab with the
// changed terms succeeds.
test('nobody gets an order that was changed while he was grabbing it', () => {
  ask('10001', 'ordlist_accept_queue', {order_id: seeded.open});
  ask('10002', 'order_edit_edit', {order_id: seeded.open, receive_address: '莲汀路1号'});
  pass(3);
  expect(ask('10001', 'ordlist_accept_check', {order_id: seeded.open}).ok).toBe(false);
  expect(grab('10001', seeded.open).data.type).toBe('10');
});

test('a later delivery keeps an order open for longer', () => {
  ask('10002', 'order_edit_edit', {
    order_id: seeded.open,
    delivery_date: '2031-05-28',
    delivery_time: '5',
    istimer: '0',
  });
  // Six days lead to 24 May: before the new delivery date of the one order and after that of the
  // other. The tick therefore closes only the order that was not moved.
  pass(6 * 86400);
  platform.tick();
  expect([order(seeded.open), order(seeded.alsoOpen)].map(({order_state}) => order_state)).toEqual(['40', '3']);
});

// Two pages of seven must equal one page of fourteen. A repeated or skipped row at the border, or
// an unstable order of the rows, breaks this.
test('pages follow one another', () => {
  const page = (at: number, pagesize: number): string[] =>
    ask('10002', 'buyer_new_index', {group: '11', page: at, pagesize}).data.list.map((row: Row) => row.order_id);
  expect([...page(1, 7), ...page(2, 7)]).toEqual(page(1, 14));
});

test('counts say what the lists hold', () => {
  const counts = ask('10002', 'buyer_new_order_count', {order_source_type: '0'}).data;
  // Adds up the lengths of the lists under several state filters. The page size of 100 has to be
  // larger than any of these lists, since a list that is cut off would no longer match its count.
  const rows = (group: string, ...chips: string[]) =>
    chips
      .map(chip => ask('10002', 'buyer_new_index', {group, order_state: chip, page: 1, pagesize: 100}).data.list.length)
      .reduce((sum, count) => sum + count);
  expect(counts).toMatchObject({
    pending_count: rows('2', ''),
    received_count: rows('2', '40'),
    offer_count: rows('2', '300'),
    expired_count: rows('2', '3'),
    transactionc_ount: rows('3', ''),
    // Cases that are settled wait for nobody.
    aftersale_count: rows('4', '5', '6', '11'),
  });
  // Without this the comparison above would also hold if all counts and lists were empty.
  expect(counts.received_count).toBeGreaterThan(5);
  const received = ask('10001', 'seller_new_count_data').data;
  const list = (group: string, order_state = '') =>
    ask('10001', 'seller_new_index', {group, order_state, page: 1, pagesize: 100}).data.order_list.length;
  expect(received).toMatchObject({
    store_examine_wait_count: list('3'),
    store_waitship_count: list('4'),
    to_be_mentioned_count: list('5'),
    three_delivered_count: list('9'),
    to_be_delivered_count: list('6'),
    to_be_confirmed: list('10'),
    store_refund_count: list('7', '5') + list('7', '6') + list('7', '11'),
  });
  // The same orders can be reached through group 11 with a state or through a group of their own,
  // and both ways must give the same number.
  expect(list('11', '55')).toBe(list('4'));
});

describe('after-sale', () => {
  // Asks for 30 of the 208 yuan of a delivered order that the platform still holds. The tests
  // override single fields for other orders and kinds of refund.
  const apply = {
    order_id: seeded.delivered,
    refund_subject: '1',
    refund_need: '5100',
    refund_money: '30',
    custom_reason: '花瓣枯萎',
  };
  // Need '5000' asks for the whole amount. The refund_money of 30 is carried along but does not
  // limit it: further down such a request brings back 18800.
  const all = {...apply, refund_need: '5000'};
  // Reads both balances at one moment, releaser first. The tests compare pairs, so money that goes
  // to the wrong side shows as well.
  const split = () => [balance('10002'), balance('10001')];
  // Time would settle the seeded ones too.
  beforeEach(() => {
    Object.assign(platform.world, {cases: [], invoice_requests: []});
  });

  test('an agreed refund splits what the platform holds', () => {
    const [releaser, shop] = split();
    expect(ask('10002', 'buyer_refund_new', apply).ok).toBe(true);
    expect(ask('10001', 'seller/order_refund', {order_id: seeded.delivered, refund_state: '3', password: '1'}).ok).toBe(
      false,
    );
    expect(
      ask('10001', 'seller/order_refund', {order_id: seeded.delivered, refund_state: '3', password: '123456'}).ok,
    ).toBe(true);
    // Of the held 20800 the releaser gets 3000. The fee is taken from the 17800 that are left,
    // 356, so the shop keeps 17444, which the next expectation reads as 174.44.
    expect(split()).toEqual([releaser + 3000, shop + 17800 - 356]);
    expect(ask('10001', 'seller_show_new', {order_id: seeded.delivered}).data.order_info.real_receive_money).toBe(
      '174.44',
    );
    // The refund has also paid the shop, so a receipt afterwards must not pay it again.
    expect(ask('10002', 'buyer_order_receive', {order_id: seeded.delivered, password: '123456'}).ok).toBe(false);
  });

  // What the shop has, and what of the 30 yuan comes out of it.
  test.each([
    ['its balance', 5000, 5000, 3000, 0],
    ['both', 1000, 5000, 1000, 2000],
    ['both, as far as they go', 1000, 500, 1000, 500],
  ])('an order that was paid out is refunded by its shop from %s', (_, has, deposit, fromBalance, fromDeposit) => {
    const shop = member('10001');
    const paid = fromBalance + fromDeposit;
    const order_id = seeded.finished;
    const refund = (who: string, side: string) => ask(who, `${side}/refund_info_new`, {order_id}).data;
    const agree = () => ask('10001', 'seller/order_refund', {order_id, refund_state: '3', password: '123456'}).ok;
    ask('10002', 'buyer_refund_new', {...apply, order_id});
    const [releaser] = split();
    // Sets what the shop has after the application and just before the answer, because this moment
    // counts. The balance is used up first and the deposit covers the rest: with 1000 and 5000 a
    // refund of 3000 takes 1000 and 2000.
    Object.assign(shop, {balance: has, deposit});
    expect(refund('10001', 'seller')).toMatchObject({
      complain: {
        refund_buy_amount: yuan(fromBalance),
        deposit_money: yuan(fromDeposit),
        refund_all_amount: '30.00',
      },
    });
    // Nobody can agree to more than he has, but his silence costs him all of it.
    if (paid < 3000) {
      expect([agree(), split()]).toEqual([false, [releaser, has]]);
      pass(86400);
    } else expect(agree()).toBe(true);
    expect(refund('10002', 'buyer')).toMatchObject({
      order: {order_state: '7'},
      info: {refund_buy_amount: yuan(paid), kou_amount: yuan(fromDeposit)},
    });
    // What the releaser gains is exactly what leaves the shop's balance and deposit; the platform
    // adds nothing for the missing part.
    expect([...split(), shop.deposit]).toEqual([releaser + paid, has - fromBalance, deposit - fromDeposit]);
    // What the shop is charged with because of its photos is another matter.
    expect(refund('10001', 'seller').complain.can_appeal).toBe(0);
    if (paid < 3000)
      for (const [who, side] of [
        ['10001', 'seller'],
        ['10002', 'buyer'],
      ])
        expect(refund(who!, side!).info.desc).toContain('已退款15.00元，15.00元未能退回');
    const moves = ask('10001', 'predeposit_log_list', {state: '10', curpage: 1, pagesize: 20}).data.log_list;
    expect(moves[0].lg_av_amount).toBe(fromDeposit ? yuan(fromDeposit) : '-3000.00');
  });

  // Confirmed first, the shop gets 20384 and a subsidy of 1040, then returns 3000, which leaves
  // 18424. Refunded before the receipt, it gets 17800 less 356 and no subsidy, 17444.
  test.each([
    ['stays when it was paid before', true, 20384 + 1040 - 3000, '184.24'],
    ['falls away', false, 17800 - 356, '174.44'],
  ])('the subsidy of an order that is refunded in part %s', (_, isConfirmed, paid, left) => {
    const [, shop] = split();
    const order_id = seeded.delivered;
    Object.assign(order(order_id), {is_problem_order: true, rebate_money: 20800 + 1040});
    // The receipt has to come before the application, for it is the payout that secures the
    // subsidy.
    if (isConfirmed) ask('10002', 'buyer_order_receive', {order_id, password: '123456'});
    ask('10002', 'buyer_refund_new', apply);
    ask('10001', 'seller/order_refund', {order_id, refund_state: '3', password: '123456'});
    expect(split()[1]).toBe(shop + paid);
    expect(ask('10001', 'seller_show_new', {order_id}).data.order_info.real_receive_money).toBe(left);
  });

  test.each([
    ['in part both shops may review', '5050', true],
    ['in full neither', '5000', false],
  ])('after a refund %s', (_, refund_need, may) => {
    const {order_id} = apply;
    ask('10002', 'buyer_refund_new', {...apply, refund_need});
    ask('10001', 'seller/order_refund', {order_id, refund_state: '3', password: '123456'});
    const review = {order_id, goods_comment: '花很新鲜', store_credit: 5};
    // The button that is shown and the two requests have to agree, so that neither a shop is
    // offered a review that fails nor a review slips through after a full refund.
    expect([
      ask('10001', 'seller_show_new', {order_id}).data.order_info.button_status.if_comment,
      ask('10001', 'seller_order_comment', review).ok,
      ask('10002', 'buyer_order_comment', review).ok,
    ]).toEqual([may, may, may]);
  });

  test('about a large sum the platform talks with whoever called it in', () => {
    // Amount and held money are raised together, since a refund is paid out of held and would
    // otherwise not fit the order.
    Object.assign(order(seeded.delivered), {order_amount: 50000, held: 50000});
    ask('10002', 'buyer_refund_new', apply);
    ask('10001', 'seller/order_refund', {order_id: seeded.delivered, refund_state: '2', refund_reason: '已签收'});
    const {prompt_config} = ask('10002', 'buyer_complain_new', {...apply, refund_need: '5000'}).data;
    // Takes the id from the end of the link in the prompt. It opens the conversation about this
    // order, which must also be visible to the releaser who called the platform in.
    const suggest_id = prompt_config.url.split('suggest_id=')[1];
    const {list} = ask('10002', 'suggest_new/suggest_reply_list_new', {suggest_id}).data;
    expect(list[0].order_info.order_id).toBe(seeded.delivered);
  });

  test('the platform rules when both sides disagree, and its word moves the money once', () => {
    ask('10002', 'buyer_refund_new', apply);
    ask('10001', 'seller/order_refund', {order_id: seeded.delivered, refund_state: '2', refund_reason: '已签收'});
    expect(ask('10002', 'buyer_complain_new', apply).ok).toBe(true);
    const [releaser, shop] = split();
    // The first word counts. The second decision, for the opposite, changes nothing, and the order
    // stays at 11 until the day for an appeal is over.
    platform.decide('arbitration:741', 'refuse', '凭证不足');
    platform.decide('arbitration:741', 'pass');
    expect([order(seeded.delivered).order_state, ...split()]).toEqual(['11', releaser, shop]);
    pass(86400);
    platform.tick();
    // The application was refused, so the shop gets the full 20800 less 416 after that day.
    expect(split()).toEqual([releaser, shop + 20800 - 416]);
    expect(ask('10001', 'seller/refund_info_new', {order_id: seeded.delivered}).data).toMatchObject({
      order: {order_state: '12'},
      complain_result: {result: '凭证不足'},
    });
  });

  // Who asks first, what the loser writes, and what becomes of the 30 yuan.
  test.each([
    ['花瓣枯萎', undefined, 3000, '7'],
    ['请驳回', undefined, 0, '12'],
    ['花瓣枯萎', 'appeal_content 花很新鲜', 0, '12'],
    ['花瓣枯萎', 'appeal_content 请驳回', 3000, '12'],
    ['请驳回', 'complain_content 有照片', 3000, '12'],
  ])('the platform rules by itself: "%s", then %s', (custom_reason, appeal, back, state) => {
    // The wording steers the ruling: 请驳回 in the application makes the releaser lose, and in an
    // appeal it makes the appeal fail. In the fourth row he wins, the shop's appeal fails and he
    // keeps 3000; in the fifth he loses first, and his own appeal brings him the 3000.
    ask('10002', 'buyer_refund_new', apply);
    ask('10001', 'seller/order_refund', {order_id: seeded.delivered, refund_state: '2', refund_reason: '已签收'});
    expect(ask('10002', 'buyer_complain_new', {...apply, custom_reason}).ok).toBe(true);
    // Later evidence leaves the word to the platform as it is.
    const evidence = {order_id: seeded.delivered, voucher_source: '1', attachment: 'flowers/lily-white-5'};
    expect(ask('10002', 'member_complain_voucher_submit', evidence).ok).toBe(true);
    const [releaser, shop] = split();
    // Two minutes and a second are enough for the platform to rule without platform.decide.
    pass(121);
    const {complain, info} = ask('10001', 'seller/refund_info_new', {order_id: seeded.delivered}).data;
    // The loser has a day to appeal, counted from the ruling and not from this request.
    expect([complain.can_appeal, info.time - platform.world.cases.at(-1)!.ruled_at]).toEqual([1, 86400]);
    if (appeal) {
      // A row gives the field and the text of the appeal with a blank between them. The field also
      // tells who lost and so has to send it: complain_content belongs to the releaser.
      const [field, appeal_content] = appeal.split(' ');
      const is_plaintiff = field === 'complain_content' ? 1 : 0;
      const send = () =>
        ask(is_plaintiff ? '10002' : '10001', 'violation/commit_appeal', {
          violation_id: complain.violation_id,
          is_plaintiff,
          appeal_content,
          appeal_image: 'https://static.zinquo.example/pictures/flowers/lily-white-5.png',
        });
      // One appeal is allowed. The first call is accepted, and the message of the second says that
      // there was one already.
      expect([send().ok, send().msg]).toEqual([true, '您已提交过申诉']);
      pass(121);
    } else pass(86400);
    platform.tick();
    // The releaser gets back first and the fee is taken from what is left: 17800 gives 356, the
    // full 20800 gives 416.
    const rest = 20800 - back;
    expect([order(seeded.delivered).order_state, ...split()]).toEqual([
      state,
      releaser + back,
      shop + rest - Math.round(rest * 0.02),
    ]);
  });

  test('a ruling after the payout takes what the shop has by then, and both sides read what is missing', () => {
    const order_id = seeded.finished;
    const about = {...apply, order_id};
    const info = (who: string, side: string) => ask(who, `${side}/refund_info_new`, {order_id}).data.info;
    ask('10002', 'buyer_refund_new', about);
    ask('10001', 'seller/order_refund', {order_id, refund_state: '2', refund_reason: '已签收'});
    ask('10002', 'buyer_complain_new', about);
    pass(121);
    // Between the ruling and the end of the appeal time the reply still names the whole 30.00;
    // nothing has been taken yet.
    expect(info('10002', 'buyer').refund_buy_amount).toBe('30.00');
    const [releaser] = split();
    // The shop has 1200 in all when the ruling takes effect. That is paid, the balance and the
    // deposit end at zero, and both sides read that 18.00 of the 30.00 yuan are missing.
    Object.assign(member('10001'), {balance: 1000, deposit: 200});
    pass(86400);
    expect(info('10001', 'seller').desc).toContain('已退款12.00元，18.00元未能退回');
    expect(info('10002', 'buyer')).toMatchObject({refund_buy_amount: '12.00', title: '退款未能全额支付'});
    expect([...split(), member('10001').deposit]).toEqual([releaser + 1200, 0, 0]);
  });

  test('only who has called the platform in takes that back, and gains no time by it', () => {
    ask('10002', 'buyer_refund_new', apply);
    pass(3600);
    ask('10001', 'seller/complain_new', {order_id: seeded.delivered, refund_reason: '已签收'});
    pass(60);
    expect(ask('10002', 'buyer_complain_cancel', {order_id: seeded.delivered}).msg).toBe(
      '平台介入由对方申请，您不能撤销',
    );
    expect(ask('10001', 'seller_complain_cancel', {order_id: seeded.delivered}).ok).toBe(true);
    const {order, info} = ask('10001', 'seller/refund_info_new', {order_id: seeded.delivered}).data;
    // The shop had a day to answer and had used an hour when it called the platform in, so 82800
    // seconds are left. The minute in between is not counted, and the day does not start anew.
    expect([order.order_state, info.time - Date.now() / 1000]).toEqual(['5', 82800]);
  });

  test('flowers arrive while the two sides argue', () => {
    ask('10002', 'buyer_refund_new', {...all, order_id: seeded.withCourier});
    // Three steps take the rider from the search to the door. The order itself stays at 5 because
    // the refund is open, while the state it will return to moves on: after the withdrawal it is
    // 70 and not the state before the application.
    for (const _ of ['coming', 'on the way', 'there']) platform.decide('rider:732', 'pass');
    expect(order(seeded.withCourier).order_state).toBe('5');
    ask('10002', 'buyer_cancel_refund', {order_id: seeded.withCourier});
    expect(order(seeded.withCourier).order_state).toBe('70');
  });

  test('a shop goes on with what has left it while the two sides argue', () => {
    const confirm = () => ask('10001', 'seller_confirm_self', {order_id: seeded.withOwnRider}).ok;
    ask('10002', 'buyer_refund_new', {...all, order_id: seeded.withOwnRider});
    const shown = () => ask('10001', 'seller_show_new', {order_id: seeded.withOwnRider}).data.order_info.button_status;
    // The shop may still confirm its own delivery during the refund, but only once; the second try
    // is refused although the order still shows the refund.
    expect([shown().if_confrim, confirm(), confirm()]).toEqual([true, true, false]);
    order(seeded.withOwnRider).sent_by = '3';
    expect(shown().if_express_detail).toBe(true);
  });

  test.each([
    ['still sought', 0, 1650, '配送已取消', false],
    ['coming', 1, 1450, '配送已取消，扣除2.00元', false],
    ['on the way', 2, 0, '骑手已取件，如需送回鲜花请取消配送', true],
  ])('a full refund calls off a rider who has not fetched the flowers: one %s', (_, steps, back, news, goesOn) => {
    // Each decision moves the rider one step. The fee of 16.50 comes back whole while he is
    // sought, less 2.00 once he is coming, and not at all when he has the flowers. From then on
    // the shop decides whether to have them brought back.
    const about = {order_id: seeded.withCourier, refund_need: '5000'};
    for (let at = 0; at < steps; at++) platform.decide('rider:732', 'pass');
    const before = balance('10001');
    ask('10002', 'buyer_refund_new', {...apply, ...about});
    ask('10001', 'seller/order_refund', {...about, refund_state: '3', password: '123456'});
    expect([balance('10001') - before, heard('10001')]).toEqual([back, `订单已全额退款，${news}`]);
    const shown = ask('10001', 'seller_show_new', about).data.order_info;
    expect(shown.button_status.if_cancel_ks_order).toBe(goesOn);
    const story = ask('10002', 'delivery_logistics', about).data.map(({log_msg}: {log_msg: string}) => log_msg);
    // The releaser's story of the delivery tells of the refund and must not end as if the flowers
    // had been delivered.
    expect([story.includes('已退款128.00元'), story.includes('订单已完成')]).toEqual([true, false]);
  });

  test('flowers whose rider is gone wait until the shop has answered', () => {
    const about = {order_id: seeded.withCourier};
    const maySend = () => ask('10001', 'seller_show_new', about).data.order_info.button_status.if_send;
    ask('10002', 'buyer_refund_new', {...all, ...about});
    ask('10001', 'delivery/cans', about);
    expect([heard('10001'), maySend()]).toEqual(['配送订单已取消，处理退款申请后可重新配送', false]);
    // Refusing the refund lets the order go on, so the shop may send the flowers again. Before its
    // answer a new courier could bring flowers that are then refunded in full.
    ask('10001', 'seller_order_refund', {...about, refund_state: '2'});
    expect(maySend()).toBe(true);
  });

  // Refunds in part make sense only for flowers that have arrived, so the earlier states offer
  // nothing but 5000. The form is not the only guard: a request in part for such an order is
  // refused as well.
  test('until the flowers are there a releaser asks for all of it', () => {
    const needs = (order_id: string) =>
      ask('10002', 'buyer_subject', {order_id}).data[0].svalue.map(({ikey}: Row) => ikey);
    expect([seeded.taken, seeded.withCourier, seeded.delivered].map(needs)).toEqual([
      ['5000'],
      ['5000'],
      ['5000', '5050', '5100'],
    ]);
    expect(ask('10002', 'buyer_refund_new', {...apply, order_id: seeded.taken}).ok).toBe(false);
  });

  test('an application that was lost leaves the next one to be ruled on anew', () => {
    const about = {...all, order_id: seeded.taken};
    // Runs a whole dispute over the same order to its end, with the same key for the decision each
    // time. A ruling left over from the first round would decide the second; it must go from
    // 'refuse' with 18800 still held to 'pass' with 18800 returned.
    const rule = (outcome: 'pass' | 'refuse') => {
      ask('10002', 'buyer_refund_new', about);
      ask('10001', 'seller/order_refund', {...about, refund_state: '2', refund_reason: '正在制作'});
      ask('10002', 'buyer_complain_new', about);
      platform.decide(`arbitration:${seeded.taken}`, outcome);
      pass(86400);
      platform.tick();
      const {order_state, refunded, held} = order(seeded.taken);
      return [order_state, refunded, held];
    };
    expect([rule('refuse'), rule('pass')]).toEqual([
      ['55', 0, 18800],
      ['7', 18800, 0],
    ]);
  });

  test('whoever confirms the receipt early has the rider bring the flowers all the same', () => {
    // The receipt pays the shop while the rider is still under way. From then on the courier can
    // no longer be cancelled, since the order is settled and its flowers have to arrive.
    ask('10002', 'buyer_order_receive', {order_id: seeded.withCourier, password: '123456'});
    expect(ask('10001', 'delivery/cans', {order_id: seeded.withCourier}).msg).toBe('订单已结算，请完成配送');
  });

  test('who delivers his own order has nobody to ask for money', () => {
    ask('10002', 'buyer_new_tbnew_release_order_send', {order_id: seeded.saved, deliver_mobile: '13700001100'});
    expect(order(seeded.saved).order_state).toBe('80');
    // State 80 alone does not rule out a refund, as the order that was paid out shows further up.
    // Here the releaser delivers himself, so there is no other shop to refund him.
    expect(ask('10002', 'buyer_refund_new', {...apply, order_id: seeded.saved}).ok).toBe(false);
  });

  test('a withdrawn application leaves the order where it was', () => {
    ask('10002', 'buyer_refund_new', apply);
    ask('10002', 'buyer_cancel_refund', {order_id: seeded.delivered});
    expect(order(seeded.delivered)).toMatchObject({order_state: '70', have_refund_num: 2});
    expect(ask('10002', 'buyer_order_receive', {order_id: seeded.delivered, password: '123456'}).ok).toBe(true);
  });
});

/**
 * The shop lies at longitude 120.13 and the receiver at 120.11, so a rider who makes progress has
 * a falling longitude. The test that follows the rider depends on this.
 */
const places = {
  send_lng: '120.13',
  send_lat: '30.26',
  re_lng: '120.11',
  re_lat: '30.27',
  re_name: '沈清和',
  re_phone: '13700001101',
};
describe('couriers', () => {
  // A late invoice has its price too.
  beforeEach(() => {
    platform.world.invoice_requests = [];
  });
  const quotes = (params: Row = {}) => ask('10001', 'ps_delivery_inquiry', {...places, ...params}).data as Row[];
  /** Asks for prices and books the first platforms at them. */
  function book(order_id: string, {count = 1, late = 0, ...params}: Row & {count?: number; late?: number} = {}) {
    // Turns the first quotes into the shape that the booking expects. The prices stay as quoted,
    // because the platform compares them with its own and refuses others.
    const delivery_data = quotes(params)
      .slice(0, count)
      .map(({order_number, platform: pf_name, name: title, fee: price}) => ({order_number, pf_name, title, price}));
    // Lets time pass between the quote and the booking, so a test can have the price run out.
    pass(late);
    const answer = ask('10001', 'ps_delivery_add_ps_order', {...places, ...params, order_id, delivery_data});
    const fees = delivery_data.map(({price}) => Math.round(Number(price) * 100));
    // Payment is handed back as a function and not done here, so a test can wait, change the order
    // or never pay at all.
    return {...answer, fees, pay: () => ask('10001', 'ps_delivery_balance_pay', {...answer.data, pay_pass: '123456'})};
  }
  const now = (order_id: string) => {
    // The request comes before the balance is read, so money that moves while the platform answers
    // is already included.
    const {status} = ask('10001', 'ps_delivery_detail', {order_id}).data;
    return [balance('10001'), status, order(order_id).order_state];
  };

  test('a paid rider brings the flowers by himself', () => {
    const before = balance('10001');
    const {fees, pay} = book(seeded.taken);
    expect(pay().data.code).toBe('1');
    expect(now(seeded.taken)).toEqual([before - fees[0]!, 1, '60']);
    expect(order(seeded.taken).sent_by).toBe('4');
    // Perhaps nobody comes for the flowers.
    const stands = () => ask('10002', 'buyer_show', {order_id: seeded.taken}).data.order_info.status_info;
    // The order is at 60 as soon as the rider is paid, but the releaser reads that one is still
    // being sought and gets no notice of a delivery. The shop cannot confirm it by hand either.
    expect(stands()).toBe('等待骑手接单');
    expect(heard('10002')).not.toBe('您的订单已开始配送');
    expect(ask('10001', 'seller_confirm_self', {order_id: seeded.taken}).ok).toBe(false);
    // The readings are taken 70, 130 and 190 seconds after the payment. At the first the rider has
    // accepted and is still beyond the shop; after that he has the flowers and the longitude
    // falls.
    const seen = [70, 60, 60].map((seconds, at) => {
      pass(seconds);
      const {lng} = ask('10002', 'ps_delivery_detail', {order_id: seeded.taken}).data;
      if (!at) expect([heard('10002'), stands()]).toEqual(['您的订单已开始配送', '配送中']);
      return Number(lng);
    });
    // Behind the shop, on the way, nearer.
    expect(seen[0]).toBeGreaterThan(120.13);
    expect(seen[1]).toBeLessThan(120.13);
    expect(seen[2]).toBeLessThan(seen[1]!);
    pass(60);
    // After 250 seconds he has arrived, and the order goes to 70 without a word from the shop.
    expect(now(seeded.taken)).toEqual([before - fees[0]!, 4, '70']);
  });

  test('of several platforms the first to accept is paid', () => {
    const before = balance('10001');
    const {fees, pay} = book(seeded.taken, {count: 3});
    pay();
    // All three fees are taken at the payment, since nobody knows yet who will come. When one
    // accepts, the other two come back and only his is spent.
    expect(balance('10001')).toBe(before - fees.reduce((sum: number, fee: number) => sum + fee));
    pass(60);
    expect(now(seeded.taken)).toEqual([before - fees[0]!, 2, '60']);
  });

  test('weight and tip have their price, and no other is accepted', () => {
    const fee = (params?: Row) => Number(quotes(params)[0]!.fee);
    // A weight of 5 costs 2 yuan more and a tip its own amount. So the price quoted without a
    // weight is refused for 10, yet accepted for 3, which is still within the basic price.
    expect([fee({goods_weight: '5'}) - fee(), fee({tips: '3.50'}) - fee()]).toEqual([2, 3.5]);
    const order = {...places, zinquo_order_id: seeded.taken, platform: 'ss', order_price: quotes()[0]!.fee};
    expect(ask('10001', 'delivery_addorder', {...order, goods_weight: '10'}).msg).toContain('价格已变化');
    expect(ask('10001', 'delivery_addorder', {...order, goods_weight: '3'}).ok).toBe(true);
  });

  // A price holds for ten minutes; 601 seconds are one too many. The booking and the payment each
  // check it, and both report it with 1001 inside a reply that is otherwise successful. A late
  // payment takes no money and leaves the order free for a new booking.
  test('a price runs out before the booking and before the payment', () => {
    const before = balance('10001');
    expect(book(seeded.taken, {late: 601})).toMatchObject({ok: true, status: '1001'});
    const {pay} = book(seeded.taken);
    pass(601);
    expect(pay().data.code).toBe('1001');
    expect(now(seeded.taken)).toEqual([before, 7, '55']);
    expect(book(seeded.taken).pay().data.code).toBe('1');
  });

  test('a rider is not paid for while a refund is asked for', () => {
    const {pay} = book(seeded.taken);
    // Puts the order into a refund by hand, remembering the state it came from. The booking is
    // still there, but paying for it would send flowers that may be refunded.
    Object.assign(order(seeded.taken), {state_before: '55', order_state: '5'});
    expect(pay().msg).toBe('该配送订单无需支付');
  });

  test('nobody pays for half an hour', () => {
    const before = balance('10001');
    book(seeded.taken);
    pass(1800);
    expect(now(seeded.taken)).toEqual([before, 7, '55']);
  });

  // After a payment a rider accepts at 60 seconds and has the flowers at 120. Cancelling costs
  // nothing before, 2.00 after the first and 5.00 after the second; the rest of the fee comes
  // back.
  test.each([
    ['before a rider comes', 0, [1, 7], 0],
    ['when one comes', 60, [2, 7], 200],
    ['when he has the flowers, who brings them back', 120, [3, 20], 500],
  ])('the shop cancels %s', (_, seconds, [from, to], cost) => {
    const before = balance('10001');
    book(seeded.taken).pay();
    pass(seconds);
    expect(ask('10001', 'ps_delivery_detail', {order_id: seeded.taken}).data).toMatchObject({
      status: from,
      cans_amount: (cost / 100).toFixed(2),
    });
    expect(ask('10001', 'ps_delivery_cancel_order', {order_id: seeded.taken}).ok).toBe(true);
    // A rider who has the flowers goes to 20 first, on his way back to the shop. The minute that
    // follows brings him there, and only then may the flowers be sent anew.
    expect(now(seeded.taken)[1]).toBe(to);
    pass(60);
    expect(now(seeded.taken)).toEqual([before - cost, 7, '55']);
    expect(heard('10001')).toBe('配送已取消，鲜花等待重新配送');
    // The releaser hears of it only if a rider had already accepted; before that he was never told
    // that one was coming.
    expect(heard('10002') === '配送已取消，花店将重新安排').toBe(from > 1);
  });

  test('a rider cancels: the whole fee comes back', () => {
    const before = balance('10001');
    // The text in the address makes the rider give up. Since it is not the shop's doing, nothing
    // is kept, even though he had accepted.
    book(seeded.taken, {re_address: '青石巷12号（骑手取消）'}).pay();
    pass(120);
    expect(now(seeded.taken)).toEqual([before, 7, '55']);
    expect(['10001', '10002'].map(heard)).toEqual(['骑手已取消配送，请重新安排', '配送已取消，花店将重新安排']);
  });

  test('a receiver who is not there is settled by the shop', () => {
    const before = balance('10001');
    const {fees, pay} = book(seeded.taken, {re_address: '青石巷12号，无人签收'});
    pay();
    pass(240);
    // Status 8 waits for the shop and does not settle by itself. The fee is spent, as the rider
    // did make the journey, and stays spent when the shop closes the matter and the order returns
    // to 55.
    expect(now(seeded.taken)).toEqual([before - fees[0]!, 8, '60']);
    expect(['10001', '10002'].map(heard)).toEqual(['骑手无法送达，请尽快处理', '收货人无法联系，花店正在处理']);
    expect(ask('10001', 'delivery_finish', {order_id: seeded.taken}).ok).toBe(true);
    // Nobody has got the flowers: they wait for another way.
    expect(now(seeded.taken)).toEqual([before - fees[0]!, 7, '55']);
  });
});

/** What shops do with orders: the request, on which side and in which states it is for them, and what it needs. */
const deeds: [path: string, side: 'member_id' | 'to_id' | '', states: string, params?: Row][] = [
  ['buyer_new_reorder', 'member_id', '3 1 80'],
  ['buyer_payment', 'member_id', '25'],
  ['buyer_add_price', 'member_id', '40 45 50', {add_amount: '5.55'}],
  ['buyer_cancel', 'member_id', '25 40 45 50'],
  ['buyer_order_receive', 'member_id', '60 70'],
  ['buyer_refund_new', 'member_id', '55 60 70 80', {refund_subject: '1', refund_need: '5050'}],
  ['buyer_cancel_refund', 'member_id', '5 6'],
  ['buyer_complain_new', 'member_id', '5 6', {refund_subject: '1', refund_need: '5000'}],
  ['seller_complain_new', 'to_id', '5 6', {refund_reason: '花很新鲜'}],
  ['buyer_complain_cancel', 'member_id', '11'],
  ['ordlist_accept_queue', '', '40'],
  ['ordlist_accept_check', '', '40'],
  ['order_add_price', '', '40', {price: '450', expire_hour: '2'}],
  ['seller_accept_new', 'to_id', '45 50'],
  ['seller_refuse_new', 'to_id', '45 50', {refuse_price: '500'}],
  ['seller_new_back_order', 'to_id', '55', {reason: '其他'}],
  ['seller_order_send', 'to_id', '55'],
  ['seller_confirm', 'to_id', '60'],
  ['seller_order_refund', 'to_id', '5', {refund_state: '3'}],
  ['seller_order_refund', 'to_id', '5', {refund_state: '2'}],
  ['delivery_addorder', 'to_id', '55', {...places, platform: 'ss', order_price: '19.72'}],
  ['delivery_pay', 'to_id', '55'],
  ['delivery_cans', 'to_id', '55 60'],
];

// Three shops send 700 requests drawn from the table above, and after each one the books must
// balance. The seed fixes the whole run, so a failure can be repeated by its number.
test.each([1, 2, 3])('whatever three shops do in whatever order, the money adds up (%i)', seed => {
  let turn = seed;
  // Draws with a multiplicative generator modulo 2147483647. The seed must not be zero, or turn
  // would stay zero; the product stays far below the largest exact integer, so nothing is rounded.
  // The list must not be empty.
  const any = <T>(list: T[]): T => {
    turn = (turn * 48271) % 2147483647;
    return list[turn % list.length]!;
  };
  const {world} = platform;
  const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
  /** All that members own, what the platform holds of it, and fees that may still come back; its subsidies are new money. */
  const money = () =>
    sum(world.members.map(({balance, deposit}) => balance + deposit)) -
    sum(world.movements.filter(({kind}) => kind === MoneyKind.subsidy).map(({amount}) => amount)) +
    sum(world.orders.map(({held}) => held)) +
    sum(world.mall_orders.filter(isHeld).map(worthOf)) +
    sum(world.couriers.map(({status, price}) => ([1, 2, 3, 20].includes(status) ? price : 0)));
  // Collects what goes wrong and compares at the end, so one run shows all breaches with their
  // requests and not just the first.
  const wrong: string[] = [];
  world.relations = [];
  // Deposits of 20000 yuan and the emptied relations keep the shops able to take each other's
  // orders; otherwise many requests would be turned away before they move money.
  for (const id of ['10001', '10002', '10010']) Object.assign(member(id), {deposit: 2000000});

  for (let step = 0; step < 700; step++) {
    const [path, side, states, params] = any(deeds);
    const who = any(['10001', '10002', '10010']);
    // Prefers orders that are in a suitable state and on the right side for this member. When
    // there is none, a random order is taken, which also tries requests that should be refused.
    const fitting = world.orders.filter(
      one => states.split(' ').includes(one.order_state) && (!side || one[side] === who),
    );
    const {order_id} = any(fitting.length ? fitting : world.orders);
    const before = money();
    // The same order id is sent under several names because the requests call it differently. The
    // parameters of the deed come last and win over those of the form.
    const {msg} = ask(who, path, {
      ...form,
      order_id,
      id: order_id,
      priceid: order_id,
      password: '123456',
      pay_pass: '123456',
      ...params,
    });
    if (msg === '服务器错误') wrong.push(`${path} of ${order_id} fails`);
    // The total may fall, as fees leave it, but no request may raise it. Subsidies are subtracted
    // in money(), so paying one does not count as a gain.
    if (money() > before) wrong.push(`${path} of ${order_id} makes money`);
    // From 40 to 70 the platform holds exactly the price of the order, and in the other states
    // nothing. During a dispute, at 5, 6 and 11, the amount depends on the state before and is not
    // checked.
    for (const {order_state, held, order_amount} of world.orders) {
      const isOpen = ['40', '45', '50', '55', '60', '70'].includes(order_state);
      if (!['5', '6', '11'].includes(order_state) && held !== (isOpen ? order_amount : 0))
        wrong.push(`after ${path} the platform holds ${held} for an order in ${order_state}`);
    }
    // Half of the steps last a second, so requests can meet within a grab, and an hour now and
    // then lets deadlines and couriers run.
    pass(any([1, 1, 60, 3600]));
  }
  // At the end no balance is below zero, and each equals the sum of its movements, so nothing was
  // paid without an entry.
  for (const {member_id, balance} of world.members)
    if (
      balance < 0 ||
      sum(world.movements.filter(one => one.member_id === member_id).map(({amount}) => amount)) !== balance
    )
      wrong.push(`the balance of ${member_id} has not moved as its movements say`);
  expect(wrong).toEqual([]);
});

test('an employee without the orders reads no customer of his own shop', () => {
  const contacts = () => {
    const {receive_mobile, send_mobile} = ask('10002', 'ordlist_show', {order_id: seeded.open}, employee).data;
    return !!(receive_mobile || send_mobile);
  };
  expect(contacts()).toBe(true);
  // Leaves the groups a right that has nothing to do with orders. The request is still answered,
  // but the contacts of the shop's own customers are blank.
  for (const group of platform.world.groups) group.applimits = ['app_member|im_msg'];
  expect(contacts()).toBe(false);
});

test('an employee whose group does not show all orders works on his own alone, whichever way he comes', () => {
  const asks = (path: string, params: Row) => ask('10002', path, params, employee);
  const group = platform.world.groups.find(({group_id}) => group_id === '81')!;
  const {edit_id} = ask('10002', 'order_edit_edit', {order_id: seeded.taken, remark: '请轻放'}).data;
  const wishes = () => asks('order_edit_list', {edit_type: '1'}).data.list.map((row: Row) => row.edit_id);
  const [owners, own] = [order(seeded.open), order(seeded.alsoOpen)];
  // Takes the orders from any employee, so that they belong to the owner alone, while alsoOpen
  // goes to this employee.
  for (const id of [seeded.open, seeded.taken]) order(id).account_id = '';
  own.account_id = employee;
  expect(wishes()).toContain(edit_id);

  group.show_order = '0';
  expect(wishes()).not.toContain(edit_id);
  // Keeps the whole order as text, because the record itself would change along with any mistake.
  // The comparison after the loop shows that none of the refused requests has written to it.
  const before = JSON.stringify(owners);
  // Each of these ways has to say that the order does not exist, so the employee does not even
  // learn that there is one. The path is compared along with the message to name the culprit when
  // one fails.
  for (const [path, params] of [
    ['buyer_show', {}],
    ['buyer_show_new', {}],
    ['order_edit_edit', {receive_address: '莲汀路1号'}],
    ['buyer_new_edit_card', {card_content: '祝好'}],
    ['buyer_new_reorder', form],
    ['buyer_cancel', {}],
    ['order_edit_detail', {edit_id}],
    ['order_edit_withdraw', {edit_id}],
  ] as const)
    expect([path, asks(path, {order_id: seeded.open, ...params}).msg]).toEqual([
      path,
      expect.stringContaining('不存在'),
    ]);
  expect(JSON.stringify(owners)).toBe(before);
  // This view is still answered for an order in the open list, but without the receiver's number,
  // as a stranger would see it.
  expect(asks('ordlist_show', {order_id: seeded.open}).data.receive_mobile).toBe('');
  expect(asks('order_edit_edit', {order_id: own.order_id, receive_address: '莲汀路1号'}).ok).toBe(true);
  expect(asks('buyer_cancel', {order_id: own.order_id}).ok).toBe(true);
});

test('an employee who may not change what an order was sold for is told so', () => {
  const saved = order(seeded.saved);
  saved.sales_price = 26800;
  const releases = (sales_price: string) =>
    ask('10002', 'buyer_new_api_release_order', {...form, order_id: seeded.saved, sales_price}, employee).msg;
  expect(releases('199')).toMatch('不能修改订单销售额');
  // Compares the object itself: the refused release has neither replaced nor moved the saved
  // order.
  expect(order(seeded.saved)).toBe(saved);
  // '268.00' is the stored 26800 in yuan. Sending the same price is no change, so this release
  // passes and the order waits for payment at 25.
  releases('268.00');
  expect(order(seeded.saved)).toMatchObject({order_state: '25', sales_price: 26800});
});

test('the districts of a municipality are one city', () => {
  const isElsewhere = (city: string, district: string) => {
    // Writes the ids of the named district into the order, so the comparison with the shop's place
    // is made by ids. Two districts of 上海市 must count as the same city although their ids differ,
    // and 杭州市 as another.
    Object.assign(order(seeded.open), areaId(city, district));
    return ask('10001', 'ordlist_show', {order_id: seeded.open}).data.is_other_city;
  };
  Object.assign(shopOf('10001'), areaId('上海市', '黄浦区'));
  expect([isElsewhere('上海市', '徐汇区'), isElsewhere('杭州市', '西湖区')]).toEqual(['0', '1']);
});
