/*
 * Runs the order pool inside the whole app against a simulated platform, whose world of orders,
 * bids, members and shops the tests both prepare and inspect. Apart from the test of the priority
 * offer they start with openPool, act on visible texts and then check the screen, the world or the
 * requests that were sent. Waiting moves the app on, so each wait must outlast the delays of the
 * code it covers. Answers can be slowed, lost or spied on to reach the cases in which a grab or a
 * quote goes wrong.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {seeded} from '../../../standin/platform/orders/seeded';
import {type App, openApp, type people} from '../../../test/openApp';
import {EventName_LocationResultListener, emit} from '../../host/events';
import {LocalStorage, RawStorage} from '../../host/LocalStorage';
import {WaitReceiveOrderRule_CacheKey} from '../../host/storageKeys';
import * as when from '../../model/order/delivery';
import {GoBack} from '../../navigation';
import {getTodayDate} from '../../util';
import {oneAtATime} from './engine/oneAtATime';
import {dueFastPushOffer} from './engine/prompts';

type World = App['world'];

/** Leaves these orders alone in the open pool. */
const only =
  (...ids: string[]) =>
  (world: World) => {
    // Orders in any state but '40' stay, whatever their id. So only('703') removes the other open
    // orders and leaves taken ones as they were.
    world.orders = world.orders.filter(({order_id, order_state}) => order_state !== '40' || ids.includes(order_id));
  };

/**
 * Opens the pool as the main tab that it is, with `params` as a page of its own. `tap` waits before it presses, for two
 * quick taps count as one.
 */
async function openPool(as: keyof typeof people, world?: (world: World) => void, params?: {tabIndex: number}) {
  const app = await openApp({
    as,
    // The rules have been read: on an iPhone no other dialog comes up beside them.
    world: made => {
      void LocalStorage.save(WaitReceiveOrderRule_CacheKey, true);
      world?.(made);
    },
    tabs: !params,
    route: params && 'WaitReceiveOrdersTabPage',
    params,
  });
  await app.settle(500);
  // As a tab the pool has to be brought to the front first; opened with params it is a page of its
  // own and already there.
  if (!params) await app.press('接单');
  await app.settle(50);
  const tap = async (text: string | RegExp) => {
    await app.wait(0.6);
    await app.press(text);
  };
  // Looks into the world at each call and gives the record itself, so a test can change the order
  // through it. The ! is no check at run time: an unknown id gives undefined, and the test fails
  // where it uses that.
  const find = (id: string) => app.world.orders.find(({order_id}) => order_id === id)!;
  // The new object inherits from app, so tap and find are added without touching app itself.
  // Nested objects such as app.platform are shared, which is why a change to app.platform.weather
  // still takes effect.
  return Object.assign(Object.create(app) as App, {tap, find});
}

/**
 * The params of the calls to one path, in the order of the calls. It reads mock.calls, so a spy
 * must sit on answer beforehand, and requests sent before the spy was set are not counted.
 */
const asked = (answer: unknown, path: string) =>
  (answer as jest.Mock).mock.calls.filter(([request]) => request.path === path).map(([{params}]) => params);

// Without this a spy on the platform or on the delivery module would stay in place for the tests
// that follow.
afterEach(() => jest.restoreAllMocks());

// Two open orders are needed: the first grab must leave the other one at '40', and the second
// shows what follows when the dialog has already been up.
test('an order is confirmed, taken and gone from the pool; one thing follows, the offer or the subsidy orders', async () => {
  const app = await openPool('receiver', only(seeded.open, seeded.alsoOpen));
  await app.tap('立即抢单');
  // The last row: what is confirmed is what was tapped.
  await app.sees(/^花材信息：向日葵6枝/);
  await app.tap('确认接单');
  // A grab is first put into a queue and checked later, so its result can be read from the world
  // only after a wait.
  await app.wait(4);
  expect(app.find(seeded.alsoOpen)).toMatchObject({order_state: '55', to_id: '10001'});
  expect(app.find(seeded.open).order_state).toBe('40');
  await app.sees('恭喜您，接单成功！');
  await app.seesNot(/学院弄4号/);
  expect(app.route).toBe('TabBarPage');

  await app.tap('关闭');
  // The same steps now end on a page and not in the dialog that the first grab brought up.
  await app.tap('立即抢单');
  await app.tap('确认接单');
  await app.wait(4);
  await app.at('ReceiveRebatePage');
  expect(app.find(seeded.open).to_id).toBe('10001');
});

test('an order that another shop wins during the wait is lost and leaves the pool', async () => {
  // Nothing in this test gives the order away: the simulated platform itself lets member 10010 win
  // 703 while the grab is waiting.
  const app = await openPool('receiver', only('703'));
  await app.tap('立即抢单');
  await app.tap('确认接单');
  await app.wait(4);
  await app.sees('抢单失败?');
  expect(app.find('703').to_id).toBe('10010');
  await app.seesNot('立即抢单');
});

test('an order that a colleague was faster to take is not lost, though its ids come as numbers', async () => {
  const app = await openPool('receiver', only(seeded.open));
  // Taken before the spy replaces it, so that the mock below can call the real function and not
  // itself.
  const {answer} = app.platform;
  // Works on the raw text of the answer and changes the first match in it: "to_id":"10001" becomes
  // "to_id":10001. A strict comparison of this id with the text '10001' would then take the shop's
  // own order for one that is lost.
  const answers = jest.spyOn(app.platform, 'answer').mockImplementation(request => {
    const given = answer(request);
    return {...given, text: given.text.replace('"to_id":"10001"', '"to_id":10001')};
  });
  await app.tap('立即抢单');
  await app.sees('确认接单');
  // The order changes hands between the question and its confirmation. As to_id is the shop's own
  // member id, the outcome is neither a fresh success nor a loss.
  Object.assign(app.find(seeded.open), {order_state: '55', to_id: '10001', store_id: '20001'});
  await app.tap('确认接单');
  await app.wait(4);
  await app.sees('这笔订单已由本店接下');
  await app.seesNot('抢单失败?');
  await app.seesNot(/^云栖路31号/);
  answers.mockRestore();
});

test('an order that is lost in its detail is gone from the list behind it, and one dialog says so', async () => {
  const app = await openPool('receiver', only('703'));
  await app.tap(/^西溪花园15幢/);
  await app.wait(1);
  await app.tap('立即抢单');
  await app.tap('确认接单');
  await app.wait(4);
  await app.sees('抢单失败?');
  await app.tap('取消');
  await app.sees('该订单已被抢');
  await app.seesNot('您来晚了一步');
  // Back on the list the order must already be gone. As 703 was the only open order, the empty
  // text with the name of the city appears.
  GoBack();
  await app.wait(1);
  await app.sees(/杭州市暂时没有可接的订单/);
});

test('a subscription is taken with all its deliveries', async () => {
  // The deliveries are orders of their own in the world, so all three ids must survive the filter.
  // One grab then has to set to_id on each of them.
  const app = await openPool('receiver', only('706', '7062', '7063'));
  // What they cost together.
  await app.sees('297.00');
  await app.tap('立即抢单');
  await app.sees('订阅鲜花接单说明');
  await app.tap('确定');
  await app.tap('确认接单');
  await app.wait(4);
  for (const id of ['706', '7062', '7063']) expect(app.find(id).to_id).toBe('10001');
});

test('one order at a time: a second grab, from whatever screen, waits for the first', async () => {
  const app = await openPool('receiver', only(seeded.open, seeded.alsoOpen));
  jest.spyOn(app.platform, 'answer');
  // Slow answers keep the first grab running long enough for the second to meet it.
  app.platform.weather.delay = 2000;
  await app.tap('立即抢单');
  await app.wait(1);
  await app.tap('确认接单');
  // Calls the shared guard directly, as a grab from another screen would, and records whether the
  // guard let it run.
  const second = jest.fn(async () => {});
  await oneAtATime(second);
  expect(second).not.toHaveBeenCalled();
  await app.sees('正在处理上一笔订单，请稍候');
  await app.wait(9);
  // One request each to the queue and to the check, both for the order that was tapped, shows that
  // nothing was sent twice or for the other order.
  expect(asked(app.platform.answer, 'ordlist_accept_queue')).toMatchObject([{order_id: seeded.alsoOpen}]);
  expect(asked(app.platform.answer, 'ordlist_accept_check')).toMatchObject([{order_id: seeded.alsoOpen}]);
  // Once the first grab is over the guard is free again, and the same function now runs.
  await oneAtATime(second);
  expect(second).toHaveBeenCalled();
});

test('a grab ends with the login: the next member neither confirms nor gets what the last one chose', async () => {
  const app = await openPool('receiver', only(seeded.open));
  const switchTo = async (member: string) => {
    await act(async () => app.host.logIn(member));
    await app.wait(1);
  };
  await app.tap('立即抢单');
  await app.sees('确认接单');
  // The member changes while the question is still open, so the question has to close without an
  // answer.
  await switchTo('10004');
  await app.seesNot('确认接单');

  // The first grab was never confirmed, so the order is still open for a second try by the same
  // member.
  await switchTo('10001');
  await app.tap('接单');
  await app.settle(50);
  jest.spyOn(app.platform, 'answer');
  await app.tap('立即抢单');
  await app.tap('确认接单');
  await switchTo('10004');
  await app.wait(5);
  // The request to the queue had left before the login changed. The check comes later and must not
  // be sent in the name of the next member.
  expect(asked(app.platform.answer, 'ordlist_accept_queue')).toHaveLength(1);
  expect(asked(app.platform.answer, 'ordlist_accept_check')).toHaveLength(0);
});

test('the platform that does not answer leaves the shop free to try again', async () => {
  const app = await openPool('receiver', only(seeded.open));
  await app.tap('立即抢单');
  // Set after the question is open, so that the confirmation is what meets the dead line and not
  // the loading before it.
  app.platform.weather.mode = 'offline';
  await app.tap('确认接单');
  await app.wait(6);
  await app.sees('网络不稳定，没有收到抢单结果，请到“我的接单”查看');
  expect(app.find(seeded.open).order_state).toBe('40');
  app.platform.weather.mode = 'fine';
  // That a second try gets through shows that the failed one has released the guard for one order
  // at a time.
  await app.tap('立即抢单');
  await app.tap('确认接单');
  await app.wait(4);
  expect(app.find(seeded.open).to_id).toBe('10001');
});

test("an order is the shop's though all answers got lost", async () => {
  const app = await openPool('receiver', only(seeded.open));
  await app.tap('立即抢单');
  // In this mode the platform carries out the request but its answer is lost: the order belongs to
  // the shop in the world although the app heard nothing.
  app.platform.weather.mode = 'swallowing';
  await app.tap('确认接单');
  await app.wait(6);
  expect(app.find(seeded.open).to_id).toBe('10001');
  await app.sees('恭喜您，接单成功！');
});

test('a new shop is led through all that it misses, and then its grab passes', async () => {
  const app = await openPool('newShop', only(seeded.open));
  const me = app.world.members.find(({member_id}) => member_id === '10009')!;
  const shop = app.world.shops.find(({member_id}) => member_id === '10009')!;
  const tryToGrab = async () => {
    await app.tap('立即抢单');
    await app.settle(50);
  };
  // Leaves the pool for the home tab and returns, with a wait between, so that what was changed in
  // the world can reach the app before the next grab.
  const comeBack = async () => {
    GoBack();
    await app.at('TabBarPage');
    await app.tap('首页');
    await app.wait(5);
    await app.tap('接单');
    await app.settle(50);
  };

  await tryToGrab();
  await app.tap('去完善');
  await app.at('AuthGuidePage');
  // Changed directly in the world, as if the papers had been approved. All three pass together, so
  // the next obstacle is the deposit.
  me.real_name.state = 'passed';
  me.licence.state = 'passed';
  shop.door_photo.state = 'passed';
  await comeBack();

  await tryToGrab();
  await app.tap('去缴纳');
  await app.at('V2DepositRechargePage');
  me.deposit = 100000;
  await comeBack();

  await tryToGrab();
  await app.tap('确认接单');
  await app.wait(4);
  expect(app.find(seeded.open).to_id).toBe('10009');
});

test('the priority offer: daily, silent for 30 days, then after every grab', async () => {
  const keep = (notRemind: number, shownOn: string) =>
    Promise.all([
      RawStorage.setItem('OrderFastPush_NotRemind', JSON.stringify(notRemind)),
      RawStorage.setItem('OrderFastPush_ShowTime', JSON.stringify(shownOn)),
    ]);
  const day = 86400000;
  const today = getTodayDate();
  // Each row holds the start of the silence, the day of the last offer and whether one is due.
  // With 0 there is no silence and the day decides. After 29 days the offer is still held back
  // though it was last shown in 2020; after 31 days it is due even though it was shown today.
  for (const [silentSince, shownOn, due] of [
    [0, '2020-01-01', true],
    [0, today, false],
    [Date.now() - 29 * day, '2020-01-01', false],
    [Date.now() - 31 * day, today, true],
  ] as const) {
    await keep(silentSince, shownOn);
    // The inputs stand on both sides so that a failure names the row that caused it.
    expect([silentSince, shownOn, !!(await dueFastPushOffer())]).toEqual([silentSince, shownOn, due]);
  }
});

/**
 * The tab may carry a count: both 我的报价 and 我的报价(3) match.
 */
const quotesTab = /^我的报价(\(\d+\))?$/;
/**
 * If the member has several bids on the order, the last one in the world counts; without any the
 * result is undefined.
 */
const bidOf = (app: App, order: string, member = '10001') =>
  app.world.bids.filter(({order_id, member_id}) => order_id === order && member_id === member).at(-1);

test('a quote is made, listed, changed and taken back; several go at once', async () => {
  const app = await openPool('receiver', world => {
    // One open order and no bid by the shop, so that the bid found afterwards can only come from
    // this test.
    only(seeded.withQuotes)(world);
    world.bids = world.bids.filter(({member_id}) => member_id !== '10001');
  });
  await app.tap('立即报价');
  await app.wait(1);
  await app.tap('确认报价');
  await app.sees('请输入您的报价');
  await app.type('报价金额', '150');
  await app.tap('确认报价');
  // The limit itself is not enough: 150 is refused and 150.01 passes.
  await app.sees('报价金额必须高于150.00元');
  await app.type('报价金额', '150.01');
  await app.tap('2小时30分钟');
  await app.tap('确认报价');
  await app.wait(1);
  // The world keeps prices in hundredths, so 150.01 is stored as 15001.
  expect(bidOf(app, seeded.withQuotes)).toMatchObject({
    price: 15001,
    expire_hour: '2',
    expire_minute: '30',
    state: 'running',
  });

  await app.tap(quotesTab);
  await app.wait(1);
  await app.sees('¥150.01');
  // On a slow line, too, the sheet comes with all times, so that none moves under the thumb or is chosen in vain.
  app.platform.weather.delay = 3000;
  await app.tap('修改报价');
  await app.wait(3.5);
  await app.type('报价金额', '180');
  await app.tap('2小时30分钟');
  await app.wait(3);
  app.platform.weather.delay = 0;
  await app.tap('确认报价');
  await app.wait(1);
  expect(bidOf(app, seeded.withQuotes)).toMatchObject({price: 18000, expire_hour: '2', state: 'running'});
  await app.tap('取消报价');
  await app.tap('确认取消');
  await app.wait(1);
  expect(bidOf(app, seeded.withQuotes)?.state).toBe('withdrawn');
  await app.sees('没有符合条件的订单');
});

test('several quotes are taken back at once, only those still listed', async () => {
  const app = await openPool('receiver', world => {
    const [bid] = world.bids;
    // Seven rows are one more than the six from which MyQuoteList offers to take back several at
    // once.
    const open = world.orders.filter(({order_state}) => order_state === '40').slice(0, 7);
    // Copies of one seeded bid with the ids 9000 to 9006, each on another order. They replace all
    // bids of the world, so the last check of this test can count every running one.
    world.bids = open.map(({order_id}, at) => ({
      ...bid!,
      bid: String(9000 + at),
      order_id,
      member_id: '10001',
      state: 'running',
    }));
  });
  await app.tap(quotesTab);
  await app.wait(1);
  await app.tap('批量取消');
  await app.tap('批量取消报价');
  await app.sees('请选择需要取消报价的订单');
  await app.tap('全选');
  // One of them lapses before the shop decides.
  app.world.bids[0]!.state = 'lapsed';
  // Going to another tab and back lets the list be read again while the choice goes on. The lapsed
  // quote must drop out of the choice without a tap of the member.
  await app.tap('指定单(3)');
  await app.wait(1);
  await app.tap(quotesTab);
  await app.wait(1);
  jest.spyOn(app.platform, 'answer');
  await app.tap('批量取消报价');
  await app.tap('确认取消');
  await app.wait(1);
  // One request carries all chosen quotes, and 9000 is not among them.
  expect(asked(app.platform.answer, 'my_price_delete')).toEqual([
    expect.objectContaining({bid_id: expect.not.stringContaining('9000')}),
  ]);
  // Six were withdrawn and the first had lapsed, so none is left running.
  expect(app.world.bids.filter(({state}) => state === 'running')).toHaveLength(0);
});

test('assigned orders are accepted, or refused with a reason or with a price of the shop', async () => {
  // Unlike only, this removes orders in every state, so the list holds exactly the one under test.
  const assigned = (id: string) => (world: World) => {
    world.orders = world.orders.filter(({order_id}) => order_id === id);
  };
  const open = async (id: string) => {
    const app = await openPool('receiver', assigned(id), {tabIndex: 2});
    await app.wait(1);
    return app;
  };
  // The app is opened anew for each of the three orders, hence let: find and bidOf must look into
  // the world of the current app.
  let app = await open(seeded.assigned);
  const me = app.world.members.find(({member_id}) => member_id === '10001')!;
  const {deposit} = me;
  // Lowered after the list has loaded, so the limit is met at the confirmation. With the old
  // deposit put back, the same steps succeed.
  me.deposit = 1000;
  await app.tap('接单');
  await app.tap('确认接单');
  await app.sees(/^当前您接单金额已达/);
  await app.tap('我知道了');
  me.deposit = deposit;
  await app.tap('接单');
  await app.tap('确认接单');
  await app.wait(1);
  expect(app.find(seeded.assigned)).toMatchObject({order_state: '55', to_id: '10001'});
  await app.sees(/^暂无指定单/);

  app = await open(seeded.assignedFromChannel);
  await app.tap('拒绝');
  await app.tap('其他');
  await app.tap('确认拒单');
  await app.sees('请填写取消订单原因');
  await app.type('请填写取消订单原因', '今天休息');
  jest.spyOn(app.platform, 'answer');
  await app.tap('确认拒单');
  await app.wait(1);
  // Checks that the typed text is what reaches the platform as the reason.
  expect(asked(app.platform.answer, 'seller_refuse_new')[0]).toMatchObject({
    other_state_info: '今天休息',
    is_refuse_zd: '0',
  });
  // A refused order is not closed: it goes to '40', the state of the open pool.
  expect(app.find(seeded.assignedFromChannel).order_state).toBe('40');
  jest.restoreAllMocks();

  app = await open('713');
  await app.tap('拒绝');
  // A price of the shop must lie above that of the dealer: 166 is refused, and 200 passes and is
  // stored as 20000.
  await app.type('输入您的报价（选填）', '166');
  await app.tap('确认拒单');
  await app.sees('报价金额必须大于经销商出价价格');
  await app.type('输入您的报价（选填）', '200');
  await app.tap('确认拒单');
  await app.wait(1);
  expect(bidOf(app, '713')).toMatchObject({price: 20000, state: 'running'});
});

test.each(['the list', 'the order itself'])(
  '%s tells that no answer came, not that it cannot be read again',
  async place => {
    const app = await openPool('receiver', undefined, {tabIndex: 2});
    await app.wait(1);
    if (place !== 'the list') {
      await app.open('WaitReceiveOrderDetailPage', {order_id: seeded.assigned});
      await app.wait(1);
    }
    await app.tap('接单');
    // The line breaks at the request to accept and not before, so the page is loaded and the
    // message has to speak of the result that did not come.
    app.loseLineAt('seller_accept_new');
    await app.tap('确认接单');
    await app.wait(1);
    await app.sees('网络不稳定，没有收到结果，请以页面上的最新状态为准');
  },
);

test('the pool renews itself while the shop looks at it, but not under a question', async () => {
  const app = await openPool('receiver', only(seeded.open, seeded.alsoOpen));
  const goes = (id: string) => Object.assign(app.find(id), {order_state: '55', to_id: '10010'});
  await app.tap('立即抢单');
  await app.sees('确认接单');
  // Another member takes the order while the question is open. The row must stay through the next
  // renewal time and may go only after the question has been closed.
  goes(seeded.open);
  await app.wait(31);
  await app.sees(/^云栖路31号/);
  await app.tap('放弃接单');
  await app.wait(31);
  await app.seesNot(/^云栖路31号/);
  await app.sees(/^学院弄4号/);
});

test('a row is drawn again only when its order changes', async () => {
  const app = await openPool('receiver', only(seeded.open, seeded.alsoOpen, '703'));
  // Counts drawings: the spy keeps the real function and records a call whenever a row works out
  // its delivery time.
  const drawn = jest.spyOn(when, 'deliveryTime');
  await app.wait(31);
  expect(drawn).not.toHaveBeenCalled();
  // One order changes, so exactly one call with the new date is expected. The two other rows must
  // not be drawn again.
  Object.assign(app.find('703'), {delivery_date: '2031-02-03 上午'});
  await app.wait(31);
  expect(drawn.mock.calls).toEqual([['2031-02-03 上午']]);
});

test('the numbers on the tabs go with the member', async () => {
  const app = await openPool('receiver');
  await app.sees('指定单(3)');
  await act(async () => app.host.logOut());
  await app.wait(2);
  await app.tap('接单');
  // After the logout the label must stand without the count that belonged to the member.
  await app.sees('指定单');
});

test('the whole country stays chosen when the phone is found', async () => {
  const app = await openPool('receiver');
  await app.tap('选择地区');
  await app.tap('全国');
  await app.wait(1);
  await app.sees(/^望和路8号/);
  const area = {area_id: '30', area_name: '昆明市'};
  // Plays the host reporting another city. In the list placeFound would choose it, as the query
  // has no area, if wantsAll did not hold that back.
  await act(async () =>
    emit(EventName_LocationResultListener, {
      cityInfo: {province: area, city: area, area_names: '昆明市', area_ids: ''},
    } as never),
  );
  await app.wait(1);
  await app.sees(/^望和路8号/);
  await app.seesNot('昆明市');
});

test('whoever is not verified learns at the end of the list how to see more', async () => {
  const app = await openPool('newShop', only(seeded.open));
  // Made to count as the foot of the list: 900 + 600 = 1500 is more than 1500 - 8 = 1492, and the
  // offset is above zero.
  fireEvent.scroll(app.screen.getByText(/^云栖路31号/), {
    nativeEvent: {contentOffset: {y: 900}, layoutMeasurement: {height: 600}, contentSize: {height: 1500}},
  });
  await app.tap('立即认证');
  await app.at('V1AuthenticationPage');
});

test('a shop that is no selected store any more learns what it misses, until it wants to hear no more', async () => {
  const app = await openPool('secondShop', world => {
    world.pool_words[0]!.member_id = '10010';
    Object.assign(world.members.find(({member_id}) => member_id === '10010')!, {
      deposit: 50000,
      licence: {state: 'none'},
    });
  });
  // The shop lies in another city than the phone; on an iPhone the one question comes after the other.
  await app.tap('取消');
  await app.sees('您已失去甄选花店身份');
  expect(app.screen.getAllByLabelText('未满足')).toHaveLength(2);
  await app.tap('去缴纳');
  await app.at('V2DepositRechargePage');
});

test('in an app that stays open over midnight, what was due tomorrow is due today', async () => {
  const app = await openPool('receiver', only(seeded.alsoOpen));
  await app.sees(/^明天 14-16点/);
  // Hour 24 rolls over into the next day, so the clock stands a few seconds after midnight. The
  // short wait then lets the open app notice it.
  jest.setSystemTime(new Date().setHours(24, 0, 5));
  await app.wait(1);
  await app.sees(/^今天 14-16点/);
});
