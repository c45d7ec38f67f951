/*
 * Drives the whole app against a simulated platform to check the order pages as releaser, shop and
 * deliverer see them; two tests at the end call text functions directly. A typical test opens a
 * page, taps through it, and compares the screen with the records in `app.world`. Tests also write
 * to those records to play the platform's part, then let time pass or send a push so that the page
 * notices. `weather.mode` decides how requests fare and stays as set, so it has to go back to
 * 'fine' before a step that needs an answer.
 */
import {act} from '@testing-library/react-native';
import {seeded} from '../../../standin/platform/orders/seeded';
import {handlers} from '../../../standin/platform/subjects';
import {openApp} from '../../../test/openApp';
import {EventName_BlackUserNotifiaction, EventName_ReceivePush, emit} from '../../host/events';
import {LocalStorage} from '../../host/LocalStorage';
import {NativeApi} from '../../host/NativeApi';
import {PHONE_WARNING_TIPS} from '../../host/storageKeys';
import {OrderState} from '../../model/order';
import {PushToPage} from '../../navigation';
import {contactTips, receiverText} from './blocks/OrderAddressBlock';
import {nearbyDelivery, nearbyDistance} from './nearby/NearbyRouteOrdersCard';
import type {DetailOrder} from './records';
import {positionAge} from './track/PositionAge';

// The spies sit on objects such as `handlers` that the tests share; an altered answer would
// otherwise reach the tests that follow.
afterEach(() => jest.restoreAllMocks());
/**
 * `own` is spread last, so a test can replace any field. There is no `order_state` unless the test
 * gives one.
 */
const order = (own: Partial<DetailOrder>): DetailOrder => ({
  order_id: '1',
  delivery_date: '2027-01-02 14:00',
  area_info: '杭州市西湖区',
  receive_address: '青石巷12号',
  receive_name: '沈清和',
  receive_mobile: '13700001101',
  ...own,
});
type App = Awaited<ReturnType<typeof openApp>>;
/**
 * Returns the record itself, so assigning to its fields changes the simulated platform. An unknown
 * id gives undefined and fails at the first use.
 */
const find = (app: App, id: string) => app.world.orders.find(({order_id}) => order_id === id)!;
/** Two quick taps count as one. */
const tap = async (app: App, text: string | RegExp) => {
  // Without this pause a tap right after another would be swallowed, and the test would wait for a
  // reaction that can't come.
  await app.wait(0.6);
  await app.press(text);
};

test('a confirmed receipt pays the shop, shows the order as finished and leads to the review', async () => {
  const callback = jest.fn();
  const app = await openApp({
    as: 'releaser',
    route: 'ReleaseOrderDetailPage',
    params: {order_id: seeded.delivered, callback},
  });
  const shop = app.world.members.find(({member_id}) => member_id === '10001')!;
  // `shop` is a live record, so the number has to be kept before the payment changes it.
  const before = shop.balance;
  await tap(app, '确认收货');
  await app.type('请输入Zinquo支付密码', '123456');
  await tap(app, '确定');
  await app.sees('待评价');
  // Amounts are in cents: of 20800 the shop gets 20384, as 416 is held back.
  expect(shop.balance - before).toBe(20800 - 416);
  await tap(app, '立即评价');
  await app.at('ReleaseCommentPage');
  expect(callback).not.toHaveBeenCalled();
});

test.each([
  ['receiver', 'ReceiveOrderDetailPage', 'seller_show_new'],
  ['releaser', 'ReleaseOrderDetailPage', 'buyer_show'],
] as const)('phones that come as numbers are read like any other by the %s', async (as, route, path) => {
  // Taken before the spy is set; looking it up inside the replacement would find the spy and call
  // it without end.
  const answer = handlers[path]!;
  jest.spyOn(handlers, path).mockImplementation(call => {
    const shown = answer(call);
    // The detail normally carries phones as texts. The spy must be in place before the page opens,
    // since opening loads the order.
    Object.assign((shown.data as {order_info: object}).order_info, {
      receive_mobile: 13700001102,
      send_mobile: 13600002201,
    });
    return shown;
  });
  const app = await openApp({as, route, params: {order_id: seeded.taken}});
  await app.sees('13700001102');
  await app.sees('13600002201');
});

test('a shop reads to the cent what a subsidy order brings it', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'ReceiveOrderDetailPage',
    params: {order_id: seeded.subsidised},
    // Runs on the world before the page is shown, so the order already belongs to this shop when
    // it is first read.
    world: ({orders}) =>
      void Object.assign(orders.find(({order_id}) => order_id === seeded.subsidised)!, {
        order_state: '60',
        to_id: '10001',
      }),
  });
  const shop = app.world.members.find(({member_id}) => member_id === '10001')!;
  const before = shop.balance;
  await app.sees('+￥13.00');
  await app.sees('￥267.80');
  // Delivered long ago, and nobody has confirmed it.
  find(app, seeded.subsidised).order_state = OrderState.delivered;
  await app.wait(60);
  // 26780 cents are the 267.80 seen on the page: what was promised is what is paid. State '80'
  // came about without a tap, by the passing of a minute.
  expect([find(app, seeded.subsidised).order_state, shop.balance - before]).toEqual(['80', 26780]);
});

test('a detail that only counts the shops which ask for a raise offers to choose one', async () => {
  const answer = handlers.buyer_show!;
  jest.spyOn(handlers, 'buyer_show').mockImplementation(call => {
    const shown = answer(call);
    // With the field gone, the offer to choose must rest on what else the detail says.
    Object.assign((shown.data as {order_info: object}).order_info, {if_select_other_store: undefined});
    return shown;
  });
  const app = await openApp({as: 'releaser', route: 'ReleaseOrderDetailPage', params: {order_id: seeded.withQuotes}});
  await tap(app, '选择花店');
  await app.sees('2家花店请求涨价');
});

test('an order whose record has no words for its state is called as in the lists', async () => {
  const app = await openApp({as: 'releaser'});
  const {answer} = app.platform;
  jest.spyOn(app.platform, 'answer').mockImplementation(request => {
    const given = answer(request);
    // The comma is removed with the field so that the JSON stays valid. This works as long as
    // another field follows `status_info` in its object.
    return {...given, text: given.text.replace(/"status_info":"[^"]*",/g, '')};
  });
  // One app opens all four in turn, so a title left over from the order before would not match the
  // next one.
  for (const [order_id, state] of [
    ['705', '待报价'],
    ['723', '待上传花图'],
    ['726', '待自提'],
    ['771', '退款中'],
  ] as const) {
    await app.open('ReleaseOrderDetailPage', {order_id});
    await app.sees(state);
  }
});

test('what was refunded stands between the price and what is left, on both sides', async () => {
  for (const [as, route] of [
    ['receiver', 'ReceiveOrderDetailPage'],
    ['releaser', 'ReleaseOrderDetailPage'],
  ] as const) {
    const app = await openApp({as, route, params: {order_id: '773'}});
    // `MoneyRow` writes sign, currency and amount as one text, so this finds the refund row and
    // not a plain 50.00.
    await app.sees('-￥50.00');
  }
});

test('a cancelled order closes its page, which tells its opener once', async () => {
  const callback = jest.fn();
  const app = await openApp({
    as: 'releaser',
    route: 'ReleaseOrderDetailPage',
    params: {order_id: seeded.open, callback},
  });
  await tap(app, '取消订单');
  await tap(app, '客户取消了订单');
  await app.wait(2);
  // `[[]]` stands for exactly one call without arguments; a second call would add another empty
  // list.
  expect([find(app, seeded.open).order_state, app.route, callback.mock.calls]).toEqual(['1', 'TabBarPage', [[]]]);
});

test('a saved order that is published from its page is the same order there, and can be followed', async () => {
  const app = await openApp({as: 'releaser', route: 'ReleaseOrderDetailPage', params: {order_id: seeded.saved}});
  await tap(app, '立即发布');
  await app.sees('直接发布到Zinquo');
  // Leaving the dialog must keep the page and the order as they are; the second tap then starts
  // publishing afresh.
  await app.leaveDialog();
  expect(app.route).toBe('ReleaseOrderDetailPage');
  await tap(app, '立即发布');
  await tap(app, '直接发布到Zinquo');
  await app.type('订单金额', '200');
  await tap(app, '发布订单');
  await tap(app, '余额支付');
  await tap(app, '立即支付');
  await app.type('请输入Zinquo支付密码', '123456');
  await tap(app, '确定');
  await app.wait(2);
  await app.at('ReleaseOrderDetailPage');
  await app.sees('待接单');
  // Found under the old id, which shows that no second order was made. The 200 typed in is held as
  // 20000 cents.
  expect(find(app, seeded.saved)).toMatchObject({order_state: '40', held: 20000});
});

test('an order that cannot be loaded closes its page; one on show stays, and so does a page below another', async () => {
  const app = await openApp({as: 'receiver', route: 'ReceiveOrderDetailPage', params: {order_id: seeded.delivered}});
  await app.sees('待确认完成');
  app.platform.weather.mode = 'failing';
  // The event is to make the page read its order again. That fails now, and the order already on
  // show must outlast it.
  await act(async () => emit(EventName_BlackUserNotifiaction));
  await app.wait(3);
  await app.sees('待确认完成');

  await app.open('ReceiveOrderDetailPage', {order_id: '999'});
  await app.wait(3);
  expect(app.route).toBe('TabBarPage');
  // The delay holds the failure back until another page lies on top. Closing then must not take
  // away the page that the user has gone on to.
  app.platform.weather.delay = 1000;
  await app.open('ReceiveOrderDetailPage', {order_id: '999'});
  await act(async () => PushToPage('BlankPage', {isNotSingle: true}));
  await app.wait(5);
  expect(app.route).toBe('BlankPage');
});

test('without a line the stored order stays, for whoever stands before the door with the flowers', async () => {
  // This first visit, with a working line, is what stores the order for the second one.
  const app = await openApp({as: 'receiver', route: 'ReceiveOrderDetailPage', params: {order_id: seeded.delivered}});
  await app.sees('待确认完成');
  await app.open('OrderSearchPage');
  app.platform.weather.mode = 'offline';
  await app.open('ReceiveOrderDetailPage', {order_id: seeded.delivered});
  await app.wait(3);
  await app.sees('待确认完成');
});

test('an order on show follows the news about it, in silence; those of the pool do not concern it', async () => {
  const app = await openApp({as: 'releaser', route: 'ReleaseOrderDetailPage', params: {order_id: seeded.withOwnRider}});
  await app.sees('配送中');
  // Set after the first load, so that load is not counted. It has no replacement, so requests
  // still go through.
  const asked = jest.spyOn(app.platform, 'answer');
  const push = (url?: string) => act(async () => emit(EventName_ReceivePush, {url}));
  // A push about the pool names another order, and the page must not spend a request on it.
  await push('zinquo://WaitReceiveOrderDetailPage?order_id=702');
  expect(asked.mock.calls.some(([{path}]) => path === 'buyer_show')).toBe(false);
  app.platform.weather.mode = 'failing';
  // A push without an address does lead to a new reading, but nobody asked for it, so its failure
  // must not show a message.
  await push();
  await app.wait(1);
  await app.seesNot(/失败/);
  app.platform.weather.mode = 'fine';
  find(app, seeded.withOwnRider).order_state = OrderState.finished;
  // The push points to an invoice, yet the page reads its order again and finds the new state.
  await push('zinquo://ReleaseInvoiceDetailPage?invoice_id=9');
  await app.sees('待评价');
});

test('the time left for an answer is the present one, also after a stored order has shown an older one', async () => {
  const app = await openApp({as: 'receiver', route: 'ReceiveOrderDetailPage', params: {order_id: seeded.refundAsked}});
  const {deadline} = app.world.cases.find(({order_id}) => order_id === seeded.refundAsked)!;
  // A function, because the clock moves: it works out the full hours left at the moment of the
  // call. 7.5 hours left give '07', and after the wait below the expected hour is five lower.
  const hoursLeft = () =>
    new RegExp(`请在${String(Math.floor((deadline - Date.now() / 1000) / 3600)).padStart(2, '0')}时`);
  await app.sees(hoursLeft());
  await app.open('OrderSearchPage');
  await app.wait(5 * 3600);
  // Offline, the page has just the stored order, whose remaining time was worked out five hours
  // earlier.
  app.platform.weather.mode = 'offline';
  await app.open('ReceiveOrderDetailPage', {order_id: seeded.refundAsked});
  await app.sees(hoursLeft());
});

// The three screens show the same application, and each must take over the new deadline by itself.
test.each([
  ['ReceiveOrderDetailPage', {order_id: seeded.refundAsked}],
  ['OrderListMainPage', {page: 7}],
  ['NewOrderRefundDetailPage', {order_id: seeded.refundAsked, is_xiadanfang: '2'}],
] as const)('a changed application has its full time again: %s', async (route, params) => {
  const app = await openApp({as: 'receiver', route, params});
  const applies = async () => {
    // Twenty hours from now; two seconds later 19:59:58 are left, which is why 19 and 59 are
    // expected.
    app.world.cases.find(({order_id}) => order_id === seeded.refundAsked)!.deadline = Date.now() / 1000 + 20 * 3600;
    find(app, seeded.refundAsked).refund_num++;
    await act(async () =>
      app.host.receivePush('鲜花经销商申请退款', '', {url: `ReceiveOrderDetailPage?order_id=${seeded.refundAsked}`}),
    );
    await app.wait(2);
    await app.sees(/(请在19时|还剩19:)59/);
  };
  await applies();
  // 1200 seconds are twenty minutes, so 59 becomes 39. The second application must then lift it to
  // 59 again, which a countdown that kept its old end would not do.
  await app.wait(1200);
  await app.sees(/(请在19时|还剩19:)39/);
  await applies();
});

test('a shop is warned before its first call of a day, a releaser never', async () => {
  const app = await openApp({as: 'receiver', route: 'ReceiveOrderDetailPage', params: {order_id: seeded.taken}});
  await tap(app, '拨打收货人电话');
  await app.sees(/自动录音/);
  await tap(app, '取消');
  // Cancelling dials nothing, but the warning counts as given: the next tap goes straight to the
  // phone.
  expect(app.host.openedLinks).toEqual([]);
  await tap(app, '拨打收货人电话');
  await app.wait(1);
  expect(app.host.openedLinks).toEqual(['tel:13700001102']);
  // A phone that can't note the day would warn each time.
  await LocalStorage.delete(PHONE_WARNING_TIPS);
  // The note of the day was deleted, so a warning would be due again. As it can't be saved either,
  // the call goes out without one, which makes two links.
  const full = jest.spyOn(LocalStorage, 'save').mockRejectedValue(new Error('no room'));
  await tap(app, '拨打收货人电话');
  await app.wait(1);
  expect(app.host.openedLinks).toHaveLength(2);
  // Restored here and not left to `afterEach`, because the next app in this test uses the same
  // storage.
  full.mockRestore();

  const next = await openApp({as: 'releaser', route: 'ReleaseOrderDetailPage', params: {order_id: seeded.taken}});
  await tap(next, '拨打订货人电话');
  await next.wait(1);
  expect(next.host.openedLinks).toEqual(['tel:13600002201']);
});

test('who delivers is asked once to share his position, and again only when he came for that', async () => {
  jest.setSystemTime(new Date('2027-03-04T10:00:00'));
  const open = {as: 'deliverer', route: 'ReceiveOrderDetailPage', params: {order_id: seeded.withOwnRider}} as const;
  const app = await openApp(open);
  // Permission is granted at first, so there is nothing to ask for.
  await app.seesNot(/请开启定位/);
  // Switched off in the phone's settings.
  app.host.outcomes.permission = {4: false};
  await act(async () => NativeApi.gotoSystemSetting());
  await app.open(open.route, open.params);
  await app.sees(/为了方便客户查看配送进度/);
  await tap(app, '取消');
  await app.open(open.route, open.params);
  // The question would take a moment to appear; checked at once, its absence would prove nothing.
  await app.wait(1);
  await app.seesNot(/请开启定位/);
  // `is_open_trace` marks a visit made for the sake of the position, so he is asked again, in
  // other words.
  await app.open(open.route, {...open.params, is_open_trace: '1'});
  await app.sees(/无法获取配送轨迹/);
  await tap(app, '取消');
  // Somebody else's way.
  await app.open(open.route, {order_id: seeded.withCourier, is_open_trace: '1'});
  await app.wait(1);
  await app.seesNot(/开启定位/);
});

test('the deliverer is looked for every minute until he is found, then every five, and no more after closing', async () => {
  const app = await openApp({as: 'releaser'});
  const {answer} = app.platform;
  // The replacement reads this at each request, so setting it later changes the next answer
  // without a new spy.
  let found = false;
  const asked = jest.spyOn(app.platform, 'answer').mockImplementation(request => {
    if (request.path !== 'delivery_get_last_points') return answer(request);
    // Zero for both coordinates plays a deliverer who has not been found.
    const data = found ? {lat: '30.27', lng: '120.1', loc_time: Math.floor(Date.now() / 1000)} : {lat: '0', lng: '0'};
    return {ok: true, text: JSON.stringify({code: 1, status: 1, msg: '', data})};
  });
  const count = () => asked.mock.calls.filter(([{path}]) => path === 'delivery_get_last_points').length;
  await app.open('ReleaseOrderDetailPage', {order_id: seeded.withOwnRider});
  await app.sees('暂未获取到配送员位置信息');
  found = true;
  // Just over a minute, so the second request has gone out and found him.
  await app.wait(61);
  await app.sees('配送员位置更新于刚刚');
  expect(count()).toBe(2);
  // 290 seconds are 4 minutes 50, so the age reads four minutes and the five-minute request is
  // still to come. The 15 seconds after that bring it.
  await app.wait(290);
  await app.sees('配送员位置更新于4分钟前');
  expect(count()).toBe(2);
  await app.wait(15);
  expect(count()).toBe(3);
  await tap(app, '返回');
  // Fifteen minutes would hold three more requests if the timer outlived the page.
  await app.wait(900);
  expect(count()).toBe(3);
});

test('a shop that was blocked is let in again, and the block can be set anew at once', async () => {
  const app = await openApp({
    as: 'releaser',
    route: 'ReleaseOrderDetailPage',
    params: {order_id: seeded.delivered},
    // The block is in place before the page opens, so the page offers to lift it.
    world: ({relations}) =>
      void relations.push({member_id: '10002', other_id: '10001', kind: 'blocks', time: 0, reason: ''}),
  });
  await tap(app, '取消拉黑');
  // Its answer gets lost.
  app.platform.weather.mode = 'swallowing';
  await tap(app, '确定');
  await app.sees('拉黑花店');
  app.platform.weather.mode = 'fine';
  // The request was carried out and just its answer was lost, so the page was right to offer the
  // block again.
  expect(app.world.relations.some(({kind}) => kind === 'blocks')).toBe(false);
  await tap(app, '删除合作店');
  await app.sees(/系统将不再为您优先推荐此花店/);
  await tap(app, '确定');
  await app.sees('添加合作店');
});

test('pool orders on the way are offered while the flowers are still in the shop', async () => {
  const app = await openApp({as: 'receiver', route: 'ReceiveOrderDetailPage', params: {order_id: '722'}});
  await app.sees('左滑查看更多');
  await app.sees(/^明日 14-16点/);
  // The screen stays open over midnight.
  jest.setSystemTime(new Date().setHours(24, 0, 5));
  // The expected word changes from 明日 to 今日 for the same order: the day is judged by the present
  // clock, not by the time of loading.
  await app.wait(1);
  await tap(app, /^今日 14-16点/);
  await app.at('WaitReceiveOrderDetailPage');
  // Once the flowers are on the way, opening the order again must no longer offer others nearby.
  find(app, '722').order_state = OrderState.onTheWay;
  await app.open('ReceiveOrderDetailPage', {order_id: '722'});
  await app.wait(1);
  await app.seesNot('附近顺路订单');
});

test('who comes for the story of an order sees it at once, also the first time', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'ReceiveOrderDetailPage',
    params: {order_id: seeded.withOwnRider, isShowLog: true},
  });
  await app.sees('鲜花开始配送');
});

test('a delivery of a subscription leads to the others, which do not lead back in a circle', async () => {
  const app = await openApp({as: 'receiver', route: 'ReceiveOrderDetailPage', params: {order_id: '728'}});
  await tap(app, /客户共订购2笔/);
  await app.at('MonthlyFlowerOrderPage');
  await tap(app, /^1款商品/);
  await app.at('ReceiveOrderDetailPage');
  await app.sees('鲜花经销商');
  // Checked after the customer's name is on the page, so the strip is absent and not merely late.
  await app.seesNot(/客户共订购/);
});

test('the shop notes what happened, the releaser reads it; his own notes stay his unless he shares them', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'ReceiveOrderRemarkPage',
    params: {order_id: seeded.withOwnRider, isReceive: '1'},
  });
  // A shop gets no choice about sharing; its note is stored as shared, as the list at the end
  // shows.
  await app.seesNot('同步展示给接单方');
  await tap(app, '提交');
  await app.sees('请填写跟进内容');
  await app.type('请填写订单的跟进情况', '收货人不在家，已放前台');
  app.platform.weather.mode = 'swallowing';
  await tap(app, '提交');
  // Its answer gets lost, and the note is not to be written again.
  await app.sees('提交成功');
  app.platform.weather.mode = 'fine';

  // `again` continues with the same world, which is why the releaser finds the shop's note.
  // Sharing is off unless it is tapped.
  const write = async (text: string, shares: boolean) => {
    const next = await openApp({
      as: 'releaser',
      again: true,
      route: 'ReceiveOrderRemarkPage',
      params: {order_id: seeded.withOwnRider, isReceive: '0'},
    });
    await next.sees('收货人不在家，已放前台');
    await next.type('请填写订单的跟进情况', text);
    if (shares) await tap(next, '同步展示给接单方');
    await tap(next, '提交');
    await next.wait(2);
  };
  await write('客户已知悉', false);
  await write('请再联系一次', true);
  // Exactly three notes: the one whose answer was lost was not written twice.
  expect(app.world.follow_notes.map(({text, shared}) => [text, shared])).toEqual([
    ['收货人不在家，已放前台', true],
    ['客户已知悉', false],
    ['请再联系一次', true],
  ]);
});

test('a screen that was opened without a line reads what it lacks once the line is back', async () => {
  const app = await openApp({as: 'releaser'});
  const screens = [
    ['ReceiveOrderRemarkPage', {order_id: seeded.withOwnRider, isReceive: '0'}, '同步展示给接单方'],
    ['ComplaintPage', {id: '874', user_type: '1'}, '花材不新鲜'],
    ['OrderSearchPage', {kind: '2'}, /^订单编号：ZQ/],
  ] as const;
  for (const [name, params, text] of screens) {
    app.platform.weather.mode = 'offline';
    // Both are needed: the mode makes requests fail, and this tells the app that the line is gone.
    await act(async () => app.host.setOnline(false));
    await app.open(name, params);
    await app.wait(1);
    await app.seesNot(text);
    // Set before the line returns, because the return itself starts the reading, which must then
    // succeed.
    app.platform.weather.mode = 'fine';
    await act(async () => app.host.setOnline(true));
    await app.sees(text);
  }
});

test('what a shop is told before it calls, and what is copied of the receiver', () => {
  const note = '收货人电话为隐私号码';
  const tips = (own: Partial<DetailOrder>) => contactTips(order({receive_mobile_tips: note, ...own})).split('\n');
  expect(tips({order_state: '55', examine_status: '2'})[0]).toMatch(/^1、此订单为花图审核订单/);
  // With the same `examine_status`, state '60' no longer brings the tip about photo review, and
  // the numbering starts with the phone note.
  expect(tips({order_state: '60', examine_status: '2'})).toEqual([
    `1、${note}`,
    expect.stringMatching(/^2、花店接单后/),
  ]);
  // A single tip carries no number.
  expect(tips({receive_mobile_tips: ''})).toEqual([expect.stringMatching(/^花店接单后/)]);

  const address = '送达时间：2027-01-02 14:00\n收货地址：杭州市西湖区青石巷12号\n';
  expect(receiverText(order({order_state: '60'}))).toBe(`${address}收货人姓名：沈清和\n收货人电话：13700001101`);
  // In state '6' the phone number is left out although the order has one; the empty name adds no
  // line either.
  expect(receiverText(order({order_state: '6', receive_name: ''}))).toBe(address);
});

test('times and distances in words', () => {
  // Months count from 0, so this is noon on 31 January, and tomorrow lies in the next month.
  const now = new Date(2027, 0, 31, 12).getTime();
  const ago = (seconds: number) => positionAge(now / 1000 - seconds, now);
  // 59 seconds still read as just now and 60 as a minute. 3660 seconds are 61 minutes, thus one
  // hour; 90000 are 25 hours, which gives a date. A position from 30 seconds ahead counts as just
  // now.
  expect([0, 59, 60, 3660, 90000, -30].map(ago)).toEqual([
    '刚刚',
    '刚刚',
    '1分钟前',
    '1小时前',
    '2027.1.30 11:00',
    '刚刚',
  ]);
  // Zero means that no time is known, and gives no text instead of a date in 1970.
  expect(positionAge(0, now)).toBe('');
  const due = (text: string) => nearbyDelivery(text, new Date(now));
  // Today and tomorrow replace the date; from the day after on it stays as written. The rest of
  // the text is kept whether it is a span, a time or a word.
  expect([due('2027-01-31 14-16点'), due('2027-02-01 09:30'), due('2027-02-02 上午')]).toEqual([
    '今日 14-16点 送达',
    '明日 09:30 送达',
    '2027-02-02 上午 送达',
  ]);
  // Zero is a distance and is shown, while undefined, an empty text and a negative number give
  // nothing. A fraction gets two decimals, a whole number none.
  expect([3, '2.5', 0, undefined, '', -1].map(nearbyDistance)).toEqual(['3km', '2.50km', '0km', '', '', '']);
});
