/*
 * Drives the app as a receiving shop against a simulated platform, and checks the lists of
 * received orders, subscription deliveries and takeaway orders. Each test opens its own app, acts
 * through visible words or through events and pushes, then looks at the screen or at the data in
 * `app.world`. Tests change that data directly to play what others do meanwhile; the screen learns
 * of it only through a later answer or push. `platform.weather` delays answers or makes them fail,
 * and has to be set before the page under test is opened.
 */
import {act} from '@testing-library/react-native';
import {platform, type World} from '../../../../standin/platform';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {type App, openApp} from '../../../../test/openApp';
import {EventName_ToReceiveStatusList, emit} from '../../../host/events';
import {LocalStorage} from '../../../host/LocalStorage';
import {GoBack, topRoute} from '../../../navigation';
import {distanceKey} from '../../OrderPool';

/**
 * Reads the addresses on the screen in their order there. An address is known by a digit right
 * before 号 or 幢, as in 丰潭小区7幢2单元. The children of a text may be one string or several pieces, so
 * they are flattened and joined before they are compared.
 */
const addresses = (app: App) =>
  app.screen.queryAllByText(/\d(号|幢)/).map(({props}) => [props.children].flat().join(''));
/**
 * Lets the screen come to rest before the press and gives the answer time after it. Tests that
 * must catch a passing state, such as a running countdown, use `app.press` instead.
 */
const tap = async (app: App, text: string | RegExp) => {
  await app.settle(600);
  await app.press(text);
  await app.wait(1);
};

test('what must leave first stands on top, until the shop sorts otherwise: that holds for all groups', async () => {
  const app = await openApp({as: 'receiver', route: 'OrderListMainPage', params: {page: 2}});
  await tap(app, '取消');
  // The expected order is worked out from the world rather than written down, so new seeded orders
  // don't break the test. `filter` has made a new array by then, so `sort` leaves `world.orders`
  // as it was.
  const due = app.world.orders
    .filter(order => order.to_id === '10001' && order.order_state === '55')
    .filter(({examine_status, receive_way}) => examine_status === '0' && receive_way !== '2')
    .sort((a, b) => a.delivery_at - b.delivery_at);
  expect(addresses(app)).toEqual(due.map(({receive_address}) => receive_address));
  // Switches groups by the event instead of a press on a tab. It runs inside `act` so that the
  // updates it sets off are done before the test goes on.
  const goTo = async (tab: number) => {
    await act(async () => emit(EventName_ToReceiveStatusList, tab));
    await app.wait(1);
  };
  await goTo(0);
  await app.sees('最晚配送优先');
  await goTo(2);
  // What stands there already can be picked too.
  await tap(app, '最早配送优先');
  await tap(app, '最早配送优先');
  // Group 0 showed 最晚配送优先 before. Picking the entry that already stood in group 2 counts as a
  // choice, so it now holds here too.
  await goTo(0);
  await app.sees('最早配送优先');
  await goTo(2);
  // This press only opens the menu; the next one picks from it.
  await tap(app, '最早配送优先');
  await tap(app, '高价优先');
  // The strict comparison keeps the earlier of two equal amounts, and `due` is sorted by delivery
  // time, so a tie goes to the order that must leave first.
  const dearest = due.reduce((best, order) => (order.order_amount > best.order_amount ? order : best));
  expect(addresses(app)[0]).toBe(dearest.receive_address);
  await goTo(5);
  await app.sees('送达后请在30分钟内确认送达');
  await app.sees('高价优先');
  // Releasers who wait for an answer are named once in each visit.
  await app.seesNot('去查看');
  // Opening the page again begins a new visit, so the notice that was gone in the last group is
  // back.
  await app.open('OrderListMainPage', {page: 8});
  await app.sees('最早配送优先');
  await app.sees('去查看');
});

test('what stands above the orders of last time is there with them: nothing moves when the answer comes', async () => {
  const app = await openApp({as: 'receiver', route: 'OrderListMainPage', params: {page: 1}});
  await tap(app, '取消');
  await act(async () => GoBack());
  // From here no answer arrives while the test runs, so whatever the page shows next must come
  // from what the first visit left behind.
  platform.weather.delay = 3_600_000;
  await app.open('OrderListMainPage', {page: 1});
  await app.sees('丰潭小区7幢2单元');
  await app.sees('待上传花图(1)');
  await app.sees('请上传完工实拍图，审核通过后再配送');
});

test('an order goes on with the push message that says so, and keeps the distance that the phone has measured', async () => {
  // Leaves a single order, so that the words looked for below can't come from another row.
  const world = (world: World) => {
    world.orders = world.orders.filter(({order_id}) => order_id === seeded.delivered);
  };
  const app = await openApp({as: 'receiver', world});
  const order = app.world.orders[0]!;
  const shop = app.world.shops.find(({member_id}) => member_id === '10001')!;
  // The key is made from the shop's coordinates as well as from the order, so they are laid over
  // the order before `distanceKey` is called. With other coordinates the row would look under
  // another key and not find 3.21.
  const place = {store_x_axis: shop.x_axis, store_y_axis: shop.y_axis};
  // Has to be stored before the page opens, for a row reads its stored distance when it mounts.
  await LocalStorage.save(distanceKey({...order, ...place}), {distance: '3.21'});
  await app.open('OrderListMainPage', {page: 0});
  await app.sees('3.21km');
  await app.sees('待确认完成');
  // Changes the order without telling the app; the push message that follows is what makes the
  // list read it again.
  order.order_state = '80';
  await act(async () =>
    app.host.receivePush('订单已完成，货款已到账', '', {
      url: `zinquo://ReceiveOrderDetailPage?order_id=${order.order_id}`,
    }),
  );
  await app.wait(1);
  await app.seesNot('待确认完成');
  await app.sees('3.21km');
});

test('a memo is kept with its order, and a finished group says how to find older orders', async () => {
  const app = await openApp({as: 'receiver', route: 'OrderListMainPage', params: {page: 6}});
  await tap(app, '取消');
  await tap(app, '备注');
  // Nothing has been typed yet, so this press must bring the refusal and leave the sheet open for
  // the memo.
  await tap(app, '确定');
  await app.sees('订单备忘信息不能为空');
  await app.type('请填写订单备忘信息', '门口放保安处');
  await tap(app, '确定');
  await app.sees('有备注');
  expect(app.world.orders.find(({order_id}) => order_id === seeded.delivered)!.seller_remark).toBe('门口放保安处');
  await tap(app, '查看历史订单');
  expect(topRoute()).toMatchObject({name: 'HistoryOrderListPage', params: {isReceive: true}});
  await app.sees(/红玫瑰11枝/);
  await tap(app, '选择时间');
  await tap(app, '更早');
  await tap(app, '确定');
  await app.sees('暂无历史订单');
});

test('an assigned order is opened where it can be accepted, and is the shop’s own afterwards', async () => {
  const world = (world: World) => {
    world.orders = world.orders.filter(({order_id}) => order_id === seeded.assigned);
  };
  const app = await openApp({as: 'receiver', route: 'OrderListMainPage', params: {page: 0}, world});
  await tap(app, '指定待接收');
  await app.at('WaitReceiveOrderDetailPage');
  await tap(app, '接单');
  await tap(app, '确认接单');
  await app.wait(3);
  expect(app.world.orders[0]!.order_state).toBe('55');
});

test('an order that moves on is counted where it is now', async () => {
  const app = await openApp({as: 'receiver', route: 'OrderListMainPage', params: {page: 0}});
  await tap(app, '取消');
  await app.sees('待接收(3)');
  // Cuts off the four characters 本地还有 and reads the digits up to the first other character:
  // 本地还有12笔 would give 12. Matching by the beginning keeps the lookup working while the number
  // changes.
  const inPool = () => Number.parseInt(String(app.screen.getByText(/^本地还有/).props.children).slice(4), 10);
  const before = inPool();
  // The order changes while the screen still shows the old counts; they are expected to be
  // corrected after the attempt to take one.
  app.world.orders.find(({order_id}) => order_id === seeded.open)!.order_state = '1';
  await tap(app, '立即抢单');
  await tap(app, '确认接单');
  await app.sees('待接收(2)');
  expect(inPool()).toBe(before - 1);
  // Taken back by its releaser meanwhile: the list no longer offers it.
  for (const order of app.world.orders) if (['45', '50'].includes(order.order_state)) order.order_state = '1';
  await tap(app, '立即抢单');
  await tap(app, '确认接单');
  await app.sees('待接收');
});

test('a change that was agreed to in the list of changes stands in the order beneath', async () => {
  const app = await openApp({as: 'receiver', route: 'OrderListMainPage', params: {page: 2}});
  await app.sees(/请点击按钮\[查看修改\]进行处理/);
  await tap(app, '去查看');
  await tap(app, '同意');
  await tap(app, '确定');
  // Goes back to the list that stayed beneath instead of opening it anew, since the change has to
  // reach the rows already there.
  await act(async () => GoBack());
  await app.wait(1);
  await app.sees('最早配送优先');
  await app.seesNot(/请点击按钮\[查看修改\]进行处理/);
});

test('the deliveries of a subscription stand together, and the one that led there is marked', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'MonthlyFlowerOrderPage',
    params: {parent_id: '72800', order_id: '7282'},
  });
  await app.sees('当前订单');
  // Two deliveries are listed and exactly one is marked. Comparing both counts at once shows
  // either mistake in one message.
  expect([addresses(app).length, app.screen.queryAllByText('当前订单').length]).toEqual([2, 1]);
  await app.seesNot('查看历史订单');
});

test('a takeaway order is accepted at once; giving it back takes three seconds of reading', async () => {
  const app = await openApp({as: 'receiver', route: 'AgentOrderListPage'});
  // One status for each takeaway order, in the order of the world. Comparing the whole row also
  // proves that the other orders were left alone.
  const states = () => app.world.takeaways.map(({order_status}) => order_status).join(' ');
  await tap(app, '接收订单');
  expect(states()).toBe('5 5 10 20');
  await app.sees('暂无待接单');
  await tap(app, '待配送');
  await app.press('申请退单');
  // The button still counts down, so this press must do nothing: the states below are the same as
  // before. `wait(4)` then outlasts the count of 3.
  await app.press('确认退单(3)');
  expect(states()).toBe('5 5 10 20');
  await app.wait(4);
  await tap(app, '确认退单');
  expect(states()).toBe('5 15 10 20');
  await tap(app, '一键转单');
  await tap(app, '确认转单');
  expect(topRoute()).toMatchObject({name: 'PlaceOrderPage', params: {inputInfo: {orderType: 3}}});
  // The new order is the last in the world. Only the fields named here are compared, and the
  // coordinate only by its beginning.
  expect(app.world.orders.at(-1)).toMatchObject({
    order_state: '201',
    member_id: '10001',
    receive_name: '江女士',
    area_info: '浙江省 杭州市 西湖区',
    receive_address: '文溪大厦B座1106',
    x_axis: expect.stringMatching(/^120\./),
    remark: '到了请打电话，不要敲门',
  });
  await app.sees(/^\d{4}-\d\d-\d\d 20:00~22:00$/);
});

test('who wants no more reminders before an order is passed on gets none the next time', async () => {
  const app = await openApp({as: 'receiver', route: 'AgentOrderListPage'});
  await tap(app, '一键转单');
  await tap(app, '不再提示');
  await tap(app, '确认转单');
  await act(async () => GoBack());
  await tap(app, '待配送');
  await tap(app, '一键转单');
  // The second passing on asks nothing: one press on 一键转单 leads straight to the form.
  expect(topRoute()?.name).toBe('PlaceOrderPage');
});

test('a takeaway order that nobody has accepted in time can only be turned down', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'AgentOrderListPage',
    world: ({takeaways, start}) => {
      // One unit before the start of this world, so the time to accept is over from the beginning.
      takeaways[0]!.accept_until = start - 1;
    },
  });
  const state = () => app.world.takeaways[0]!.order_status;
  await tap(app, '接收订单');
  await app.sees('订单已过期');
  // Still '0': the attempt to accept was refused and changed nothing.
  expect(state()).toBe('0');
  await tap(app, '拒绝订单');
  await tap(app, '确定');
  expect(state()).toBe('25');
});

// Each row holds a page, its parameters, the words of its button for another try and the texts
// that prove it was filled. `as const` keeps each row a tuple, so that the parameters keep their
// own types.
test.each([
  ['OrderListMainPage', {page: 2}, '点击重新加载', [/笔订单待抢/, '请按时制作并配送']],
  ['MerchantSelfDeliveryPage', {order_id: seeded.withOwnRider}, '重新加载', ['（1/6）']],
] as const)('%s: what could not be read comes once the servers answer again', async (route, params, again, texts) => {
  const app = await openApp({as: 'receiver'});
  // Set only after the app has started, so that the start itself succeeds and just the page meets
  // the failure.
  platform.weather.mode = 'failing';
  await app.open(route, params);
  await app.wait(1);
  platform.weather.mode = 'fine';
  await app.press(again);
  await app.wait(1);
  for (const text of texts) await app.sees(text);
});

test('after a change the workbench reads each count once', async () => {
  const app = await openApp({as: 'receiver', route: 'OrderListMainPage', params: {page: 6}});
  await tap(app, '取消');
  await app.press('提醒收货');
  // Watches from just before the confirmation, so requests made while the page was opened don't
  // count as repeats.
  const asked = jest.spyOn(app.platform, 'answer');
  await tap(app, '确定');
  await app.wait(2);
  // The paths are copied out before `mockRestore`, which also clears the recorded calls.
  const paths = asked.mock.calls.map(([{path}]) => path);
  asked.mockRestore();
  expect(paths).toContain('seller_new_count_data');
  // Keeps each path that has occurred before: from a, b, a the last a would remain, since its
  // first place 0 lies before 2. An empty result means that nothing was asked twice.
  expect(paths.filter((path, at) => paths.indexOf(path) < at)).toEqual([]);
});

test('a tap beside an open menu closes it first, and the filter takes its place at once', async () => {
  const app = await openApp({as: 'receiver', route: 'OrderListMainPage', params: {page: 5}});
  // The group on show is read from the tab that is marked as selected, since the names of the
  // other groups are on the screen as well.
  const group = () => app.screen.getByRole('tab', {selected: true});
  const open = async () => {
    await tap(app, '最早配送优先');
    await app.sees('高价优先');
  };
  await tap(app, '取消');
  // With the menu open, a press on either tab only closes it. 待送达 therefore stays selected even
  // after the press on 待配送; the same press changes the group once no menu is open.
  for (const beside of ['待送达', '待配送']) {
    await open();
    await tap(app, beside);
    await app.seesNot('高价优先');
    app.within(group()).getByText('待送达');
  }
  await tap(app, '待配送');
  app.within(group()).getByText('待配送');
  await open();
  await tap(app, '筛选');
  await app.seesNot('高价优先');
  await app.sees('订单状态');
  await tap(app, '三方配送');
  await app.sees('接单时间');
});
