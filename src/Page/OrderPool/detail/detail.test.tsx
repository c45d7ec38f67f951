/*
 * Runs the app against a simulated platform and follows orders through their detail page. Most
 * tests enter by `openDetail`, may change the platform's `world` before the app opens, press
 * buttons by their text, and then check the screen, the route or the records in that world. The
 * world can also be changed while a page is open, which stands for what releasers and the platform
 * do meanwhile. The rules for an order's status and for the sum of a subscription are checked by
 * direct calls as well.
 */
import {act} from '@testing-library/react-native';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {type App, openApp, type people} from '../../../../test/openApp';
import {LocalStorage} from '../../../host/LocalStorage';
import {BACKTO_ORDERLIST} from '../../../host/storageKeys';
import {GoBack, PushToPage} from '../../../navigation';
import {OrderStatus} from '../codes';
import {orderStatusOf, withDeliveries} from './order';

type World = App['world'];
const DAY = 86400;
/**
 * In seconds, like `expired_time`, which `orderStatusOf` multiplies by 1000 before it compares.
 */
const now = () => Math.floor(Date.now() / 1000);

/** Opens one order. `tap` waits before it presses, for two quick taps count as one. */
async function openDetail(order_id: string, as?: keyof typeof people, world?: (world: World) => void, params = {}) {
  // `world` is handed to `openApp` rather than applied afterwards, so that the page's first load
  // already finds the changed records.
  const app = await openApp({as, world, route: 'WaitReceiveOrderDetailPage', params: {order_id, ...params}});
  await app.settle(300);
  const tap = async (text: string | RegExp) => {
    await app.wait(0.6);
    await app.press(text);
  };
  // Gives the platform's own record and not a copy, so a test can read what an action did to it or
  // change it in place.
  const find = (id: string) => app.world.orders.find(each => each.order_id === id)!;
  // The app becomes the prototype instead of being spread into a new object, so `route` and the
  // like are looked up in it at each read and do not freeze at their first value.
  return Object.assign(Object.create(app) as App, {tap, find});
}
/** The shop grabs first, so that nothing is offered to it after a grab. */
const priority = (world: World) => {
  // '10001' is the member behind 'receiver'. The span from 0 to a day from now holds the moment of
  // the test whenever it runs.
  world.priorities.push({member_id: '10001', area_id: '', since: 0, until: now() + DAY});
};
// Also clears a spy whose test failed before it could restore it.
afterEach(() => jest.restoreAllMocks());

test('an order is taken from its detail; the subsidy orders follow, and the next shop comes too late', async () => {
  const app = await openDetail(seeded.open, 'receiver', priority);
  await app.tap('立即抢单');
  await app.tap('确认接单');
  await app.wait(4);
  await app.at('ReceiveRebatePage');
  expect(app.find(seeded.open)).toMatchObject({order_state: '55', to_id: '10001'});
  // Back on the detail, which was still open below the subsidy page and has to show the order as
  // taken.
  GoBack();
  await app.sees('您已接单');
  await app.seesNot('立即抢单');

  // The second shop meets what the first one has done, so its first load already brings an order
  // that belongs to somebody else.
  const next = await openApp({
    as: 'secondShop',
    again: true,
    route: 'WaitReceiveOrderDetailPage',
    params: {order_id: seeded.open},
  });
  await next.settle(300);
  await next.sees('该订单已被抢');
  await next.seesNot('立即抢单');
});

test('the detail counts the pieces of all goods', async () => {
  const app = await openDetail(seeded.open, 'receiver', ({orders}) => {
    // The order has one piece of its own; the copied goods add 6, and the page has to show the
    // sum, 7.
    const {goods} = orders.find(({order_id}) => order_id === seeded.open)!;
    goods.push({...goods[0]!, quantity: 6});
  });
  await app.sees('7');
});

test('a quote is made from the detail, which then closes; it is changed and taken back', async () => {
  const app = await openDetail(seeded.alsoOpen, 'receiver');
  // Looks for the latest bid at each call, since the quote does not exist yet when this is
  // defined.
  const bid = () =>
    app.world.bids.findLast(({order_id, member_id}) => order_id === seeded.alsoOpen && member_id === '10001');
  await app.tap('请求涨价');
  await app.wait(1);
  await app.type('报价金额', '150');
  await app.tap('确认报价');
  await app.wait(2);
  // The platform counts in hundredths: 150 typed in is stored as 15000.
  expect(bid()).toMatchObject({price: 15000, state: 'running'});
  expect(app.route).toBe('TabBarPage');

  // Starts again with a quote already planted in the world, so that taking it back does not depend
  // on the steps above.
  const again = await openDetail(seeded.alsoOpen, 'receiver', world => {
    world.bids.push({...world.bids[0]!, order_id: seeded.alsoOpen, price: 15000});
  });
  await again.sees(/^我的报价/);
  await again.tap('取消报价');
  await again.tap('确认取消');
  await again.wait(1);
  await again.sees('请求涨价');
  // Unlike a quote, a withdrawal leaves the page open and reloads the order, which can then be
  // quoted for again.
  expect(again.route).toBe('WaitReceiveOrderDetailPage');
});

test('an order on show follows what its releaser does with it', async () => {
  const app = await openDetail(seeded.alsoOpen, 'receiver');
  await app.sees('立即抢单');
  // Changes the platform's record only; the page hears nothing of it until the push message below.
  Object.assign(app.find(seeded.alsoOpen), {order_state: '55', to_id: '10001'});
  // The link names another page than the one on show. What makes the detail reload is the
  // `order_id` in it.
  const url = `zinquo://OrderDetailPage?order_id=${seeded.alsoOpen}`;
  await act(async () => app.host.receivePush('您的报价已被选中，请按时制作配送', '', {url}));
  await app.sees('您已接单');
});

test('an assigned order is accepted or refused from its detail', async () => {
  let app = await openDetail(seeded.assigned, 'receiver');
  await app.tap('接单');
  await app.tap('确认接单');
  await app.wait(1);
  expect(app.find(seeded.assigned)).toMatchObject({order_state: '55', to_id: '10001'});
  await app.sees('恭喜您，成功抢到一笔订单！');
  await app.tap('继续抢单');
  await app.wait(1);
  expect(app.route).toBe('TabBarPage');

  app = await openDetail(seeded.assignedFromChannel, 'receiver');
  await app.tap('拒绝');
  await app.tap('地址偏远');
  await app.tap('确认拒单');
  await app.wait(1);
  // A refused order is not lost: it goes back to '40', the state of an open one.
  expect(app.find(seeded.assignedFromChannel).order_state).toBe('40');
  expect(app.route).toBe('TabBarPage');
});

test('a new shop is led through what it misses, and the order is loaded anew when it comes back', async () => {
  const app = await openDetail(seeded.open, 'newShop');
  const me = app.world.members.find(({member_id}) => member_id === '10009')!;
  const shop = app.world.shops.find(({member_id}) => member_id === '10009')!;
  await app.sees('完成营业执照认证才可查看价格');
  await app.tap('立即抢单');
  await app.tap('去完善');
  await app.at('AuthGuidePage');
  // Settles everything the shop was missing at once and directly in the world, without walking
  // through the forms.
  me.real_name.state = me.licence.state = shop.door_photo.state = 'passed';
  me.deposit = 100000;
  GoBack();
  const app2 = await openApp({
    as: 'newShop',
    again: true,
    route: 'WaitReceiveOrderDetailPage',
    params: {order_id: seeded.open},
  });
  await app2.wait(1);
  await app2.press('立即抢单');
  await app2.wait(1);
  await app2.press('确认接单');
  await app2.wait(4);
  // Looked up through the first app although the second one grabbed: both work on the same world.
  expect(app.find(seeded.open).to_id).toBe('10009');
});

test('a shop is led to the very paper that keeps a price from it, until it sees the price', async () => {
  const app = await openDetail(seeded.open, 'newShop');
  const me = app.world.members.find(({member_id}) => member_id === '10009')!;
  // The order of the pairs matters: the page asks for the licence first and names the next paper
  // only once that one has passed.
  for (const [kind, name] of [
    ['licence', '营业执照认证'],
    ['real_name', '实名认证'],
  ] as const) {
    await app.tap(`完成${name}才可查看价格`);
    await app.at('V1AuthenticationPage');
    await app.sees(name);
    me[kind].state = 'passed';
    GoBack();
    await app.wait(1);
  }
  await app.seesNot(/才可查看价格/);
  GoBack();
  await app.wait(1);
  // Takes one paper away again, to see that the pool's list leads to the same form as the detail.
  me.real_name.state = 'none';
  await app.open('WaitReceiveOrdersTabPage');
  await app.press(/完成实名认证才可查看价格/);
  await app.at('V1AuthenticationPage');
});

test('a failed reload leaves a good page alone, a failed first load can be repeated', async () => {
  const app = await openDetail(seeded.open, 'receiver');
  // Both the grab and the quiet reload after it fail now; the address must still be there, so the
  // order on screen has survived.
  app.platform.weather.mode = 'failing';
  await app.tap('立即抢单');
  await app.wait(1);
  await app.sees(/云栖路31号/);
  app.platform.weather.mode = 'fine';

  // The failing weather begins only after the app has started, so that it hits the first load of
  // the detail itself.
  const late = await openApp({as: 'receiver'});
  late.platform.weather.mode = 'failing';
  await act(async () => PushToPage('WaitReceiveOrderDetailPage', {order_id: seeded.open, isNotSingle: true}));
  await late.wait(1);
  late.platform.weather.mode = 'fine';
  await late.press('点击重新加载');
  await late.wait(1);
  await late.sees('立即抢单');
});

/** The platform has something to say to the shop. */
const addressed = (world: World) => {
  // Member '10001' is the receiver. The same record also carries the unpaid sum, which one of the
  // tests below sets to 0.
  world.pool_words[0]!.member_id = '10001';
};

test('unpaid orders of the shop system hold a grab up once a day', async () => {
  const app = await openDetail(seeded.open, 'receiver', addressed);
  // Kept before the spy takes its place, so that the mock can pass other requests on without
  // calling itself.
  const {answer} = app.platform;
  const failing = jest
    .spyOn(app.platform, 'answer')
    .mockImplementation(request =>
      request.path === 'ordlist_check_erp_no_pay' ? {ok: false, text: '{"code":0,"status":0}'} : answer(request),
    );
  await app.tap('立即抢单');
  await app.sees(/^未支付订单查询失败/);
  failing.mockRestore();
  // The failed check did not use up the day's reminder, so this press asks again and gets the sum.
  // Having been told, the shop reaches the confirmation with the third press.
  await app.tap('立即抢单');
  await app.sees(/^店铺系统还有199.00元未支付/);
  await app.tap('稍后');
  await app.tap('立即抢单');
  await app.sees('确认接单');
});

test('after a grab the platform has its say, and the order what is special about it', async () => {
  const app = await openDetail(seeded.open, 'receiver', world => {
    priority(world);
    addressed(world);
    // With nothing owed, the reminder about unpaid orders does not step in before the grab.
    world.pool_words[0]!.unpaid = 0;
    world.orders.find(({order_id}) => order_id === seeded.open)!.special = '请先确认花材';
  });
  await app.sees('请先确认花材');
  await app.tap('立即抢单');
  await app.tap('确认接单');
  await app.wait(4);
  await app.sees('接单成功');
  await app.sees('今晚下单的花材八折，明早送到店里');
  await app.tap('去看看');
  await app.at('WebViewPage');
});

test('what the releaser has changed since the order was opened is what the shop confirms', async () => {
  const app = await openDetail(seeded.open, 'receiver');
  const order = app.world.orders.find(({order_id}) => order_id === seeded.open)!;
  await app.tap('立即抢单');
  await app.sees('确认接单');
  await app.wait(1);
  // First the counter-check: an order nobody has changed must not claim to be updated.
  await app.seesNot('订单信息有更新，请重新确认');
  await app.tap('放弃接单');
  // Changed behind the open page, which is not reloaded; the flow has to notice the new date by
  // itself at the next press.
  order.delivery_date = '2031-05-19 10-12点';
  await app.tap('立即抢单');
  await app.sees('订单信息有更新，请重新确认');
  await app.sees('2031-05-19 10-12点');
});

test('how an order stands follows from its state and its time', () => {
  const past = now() - 1;
  // Time matters for '40' alone: '60' and '50' keep their status although `past` is over. '20',
  // '5' and '11' all lie below '25', the state to pay, but the last two belong to after-sale and
  // count as received. A missing state becomes NaN, fails the comparison with '25' and ends up as
  // received too.
  const cases: [state: string | undefined, end: number | undefined, keyof typeof OrderStatus][] = [
    ['40', past, 'OrderStatus_LoseEfficacy'],
    ['40', undefined, 'OrderStatus_Wait'],
    ['40', now() + 60, 'OrderStatus_Wait'],
    ['25', undefined, 'OrderStatus_WaitPay'],
    ['20', undefined, 'OrderStatus_LoseEfficacy'],
    ['5', undefined, 'OrderStatus_HadReceive'],
    ['11', undefined, 'OrderStatus_HadReceive'],
    ['60', past, 'OrderStatus_HadReceive'],
    ['50', past, 'OrderStatus_WaitMeReceive'],
    [undefined, undefined, 'OrderStatus_HadReceive'],
  ];
  // State and time stand on both sides of the comparison, so that a failure shows which case it
  // was.
  for (const [order_state, expired_time, status] of cases)
    expect([order_state, expired_time, orderStatusOf({order_state, expired_time})]).toEqual([
      order_state,
      expired_time,
      OrderStatus[status],
    ]);
});

test('a subscription costs what its deliveries cost together', async () => {
  // 100.10 and 99.20 make 199.30. The second delivery has neither quantity nor date, which gives
  // '0' and empty brackets.
  const weeks = [
    {order_id: '1', order_amount: '100.10', quantity: '2', delivery_date: '2027-01-03'},
    {order_id: '2', order_amount: '99.20'},
  ];
  expect(withDeliveries({order_id: '1', is_baoyue: '1', baoyue_list: weeks})).toMatchObject({
    order_amount: '199.30',
    order_goods: [
      {quantity: '2', deliveryTime: '第1周（2027-01-03）'},
      {quantity: '0', deliveryTime: '第2周（）'},
    ],
  });
  const app = await openDetail('706', 'receiver');
  await app.sees(/297\.00/);
  await app.tap('第2件商品');
  await app.sees(/^第2周/);
});

test('what the price band tells depends on who looks', async () => {
  // Opened without a person, so nobody is logged in.
  let app = await openDetail(seeded.open);
  await app.sees(/登录后查看/);
  await app.seesNot('距离说明');
  app = await openDetail(seeded.withQuotes, 'receiver');
  await app.sees('报价订单，先评估后报价');
  app = await openDetail(seeded.subsidised, 'receiver');
  await app.sees('273.00');
  // Another shop has it, and this one has quoted for it.
  app = await openDetail(seeded.withQuotes, 'receiver', world => {
    // The receiver has a quote on this order, and the store that gets it here is not its own; the
    // two together make it outbid.
    const order = world.orders.find(({order_id}) => order_id === seeded.withQuotes)!;
    Object.assign(order, {order_state: '55', to_id: '10010', store_id: '20010', taken_at: now()});
  });
  await app.sees(/其他花店的报价更合适/);
});

test('an order that was pushed leads to the ones pushed before and after it', async () => {
  const callback = jest.fn();
  // The opened order stands in the middle, so there is one on either side; 708 is the last and has
  // none after it.
  const params = {isPushEnter: '1', pushCountTime: '20', push_order_ids: '702,701,708', callback};
  const app = await openDetail(seeded.open, 'receiver', undefined, params);
  await app.sees(/新推送的订单/);
  await app.tap('下条推送');
  await app.wait(1);
  await app.sees(/京东自营订单/);
  await app.seesNot('下条推送');
  // Called when the first page closes. The page that follows is opened without it, or the count
  // would grow later.
  expect(callback).toHaveBeenCalledTimes(1);
  expect(await LocalStorage.get('had_check_order')).toEqual(expect.arrayContaining([seeded.open, '708']));
});

test('the app knows by itself which orders were pushed', async () => {
  const app = await openApp({as: 'receiver'});
  // No list of ids comes with the route here, so the page has to find the neighbours among the
  // messages received before.
  const link = (id: string) => `zinquo://WaitReceiveOrderDetailPage?order_id=${id}&isPushEnter=1`;
  for (const id of [seeded.open, '708'])
    await act(async () => app.host.receivePush('您有一个待处理的订单', '', {url: link(id)}));
  await app.open('WaitReceiveOrderDetailPage', {order_id: seeded.open, isPushEnter: '1'});
  await app.tap('下条推送');
  await app.wait(1);
  await app.sees('上条推送');
  await app.seesNot('下条推送');
});

test.each([
  ['the pool', null, 'WaitReceiveOrdersTabPage'],
  ['where the florist was, if the settings say so', '0', 'FindShopPage'],
])('from an order that a push message opened, back leads to %s', async (_, setting, route) => {
  const app = await openApp({as: 'releaser', route: 'FindShopPage'});
  // Saved before the page opens, because the page reads the setting once, when it mounts.
  if (setting) await LocalStorage.save(BACKTO_ORDERLIST, setting);
  await act(async () => PushToPage('WaitReceiveOrderDetailPage', {order_id: seeded.open, isPushEnter: '1'}));
  await app.at('WaitReceiveOrderDetailPage');
  // Gives that reading time to finish; until then back would be a plain step back in both cases.
  await app.settle(500);
  await app.press('返回');
  await app.at(route as 'FindShopPage');
});
