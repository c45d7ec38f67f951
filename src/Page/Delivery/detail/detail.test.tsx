/*
 * Checks the delivery pages on two levels. The first tests call the functions for lines,
 * headlines, views, map points and map links with hand-made records. The later ones open the app
 * on a seeded world, act through what is on the screen and compare it with the world's orders,
 * couriers and balances. Their starting state is set in the `world` callback or by changing the
 * world while a page is open; `app.platform.weather` and `app.host.outcomes` decide how answers
 * and outside apps behave.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {RefreshControl} from 'react-native';
import {done, refuse} from '../../../../standin/platform/answers';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {handlers} from '../../../../standin/platform/subjects';
import {type App, openApp, people} from '../../../../test/openApp';
import {GoBack, topRoute} from '../../../navigation';
import {NavType, routeLink} from '../../../services/mapApps';
import {zq_app_package} from '../../../services/settings';
import {store} from '../../../store';
import {changeUserType} from '../../../store/zqData';
import {type DeliveryOrderDetail, deliveryStatusOf} from '../records';
import {detailLines, headlineOf, type Seen, statusLines, viewOf} from './lines';
import {pointsOf} from './positions';

/**
 * Looked up on each call, so the balance is the current one; tests keep the earlier number in
 * `before`.
 */
const shop = (app: App) => app.world.members.find(({member_id}) => member_id === '10001')!;
/**
 * Takes the last entry if an order has several. The `!` hides that it is undefined once the
 * delivery has been deleted, which two tests expect.
 */
const courierOf = (app: App, id: string) => app.world.couriers.findLast(({order_id}) => order_id === id)!;
const orderOf = (app: App, id: string) => app.world.orders.find(({order_id}) => order_id === id)!;
/** Lets the seeded riders go their way. */
const ride = (world: App['world']) => {
  // A courier with status 0 is passed over. The others start from the current second, so that the
  // waits of the test count from its opening.
  for (const courier of world.couriers) if (courier.status) courier.moved_at = Math.floor(Date.now() / 1000);
};
/**
 * The label exists only while the sheet is closed, so a call on an open sheet throws instead of
 * closing it again.
 */
const openSheet = (app: App) =>
  act(async () => void fireEvent(app.screen.getByLabelText('展开详情'), 'accessibilityAction', {}));
/**
 * The member changes in the host and the user type in the store; the app keeps running meanwhile.
 */
async function logIn(app: App, who: 'receiver' | 'releaser') {
  app.host.logIn(people[who].member);
  await act(async () => void store.dispatch(changeUserType(people[who].type)));
}

/**
 * Has no status: `see` adds it.
 */
const record: DeliveryOrderDetail = {
  type: 3,
  order_no: 'PS0000000864',
  dw_order_sn: 'D864',
  delivery: {platform: '', de_member_name: '王师傅', de_member_phone: '13500003301', code: '0'},
  distance: '2100',
  re_area_info: '杭州市 西湖区',
  re_address: '学院弄4号',
  goods: '鲜花',
};
/**
 * `status` is spread last and wins over `own`. The merge is shallow: an `own` with a `delivery`
 * replaces the whole of it, rider and phone included.
 */
const see = (status: number, own: DeliveryOrderDetail = {}, isOutside = false): Seen => {
  const order = {...record, ...own, status};
  return {order, state: deliveryStatusOf(order), isOutside};
};
/**
 * A line without a title becomes '-', and spaces and both kinds of colon are dropped, so that the
 * lists below need not repeat the spacing of the screen.
 */
const titles = (seen: Seen) => detailLines(seen).map(({title = '-'}) => title.replace(/[\s：:]/g, ''));

test('each state shows what matters in it, to whom it matters', () => {
  expect(titles(see(2)).join(' ')).toBe('配送时间 配送距离 - 订单号 收货人 联系电话 收货地址 货品类型 备注 商品图');
  // The code 8012 adds 取件码 at the end; the record's own code '0' adds no such line above.
  expect(titles(see(1, {delivery: {code: 8012}})).join(' ')).toBe(
    '配送时间 配送距离 配送费用 订单号 货品类型 备注 商品图 取件码',
  );
  expect(titles(see(3, {is_release: '1', type: 2})).join(' ')).toBe(
    '配送时间 配送距离 订单号 收货人 联系电话 收货地址 货品类型 备注 商品图',
  );
  expect(titles(see(1, {}, true)).join(' ')).toBe('配送时间 配送距离 配送费用 订单号 配送单号 发货实拍');
  // In state 6 the carrier's number stands before the order number, in state 1 behind it.
  expect(titles(see(6, {}, true)).join(' ')).toBe('配送时间 配送距离 配送费用 配送单号 订单号 发货实拍');
  expect(titles(see(7, {}, true)).join(' ')).toBe('物流承运 配送距离 订单号 收货人 联系电话 收货地址 发货实拍');

  // Looks through the status lines first, then the details. It compares only the start of a title,
  // as a colon may follow.
  const line = (seen: Seen, title: string) =>
    [...statusLines(seen), ...detailLines(seen)].find(each => each.title?.startsWith(title));
  expect(line(see(2), '物流承运')?.value).toBe('店员配送');
  expect(line(see(1, {}, true), '物流承运')).toBeUndefined();
  expect(line(see(2), '货品类型')?.labels).toEqual(['鲜花', '2kg']);
  // The area is put before the address, with a space between. In the next case the address already
  // begins with the area, which is then not repeated.
  expect(line(see(2), '收货地址')?.value).toBe('杭州市 西湖区 学院弄4号');
  expect(line(see(2, {re_address: '杭州市 西湖区学院弄4号'}), '收货地址')?.value).toBe('杭州市 西湖区学院弄4号');
  // A receiver is called when his flowers are near, or when he is not there.
  expect([1, 2, 7, 8].map(status => !!line(see(status, {re_phone: '137'}), '联系电话')?.tel)).toEqual([
    false,
    true,
    false,
    true,
  ]);
  // State 2 is 'plain' for the receiver of the order, while the same state gives the releaser the
  // map in the next line.
  expect([1, 2, 3, 4, 8].map(status => viewOf(see(status)))).toEqual(['map', 'plain', 'map', 'warning', 'warning']);
  expect(viewOf(see(2, {is_release: 1}))).toBe('map');
});

// Each row holds a name, the delivery, the expected description and the expected kinds of action,
// in their order. State 0 offers payment when no creation time is known, but with one long past
// only deletion is left. In state 7 the releaser is offered nothing, where the other shop may
// order again or delete.
test.each<[string, Seen, string, string[]]>([
  ['unpaid outside', see(0, {}, true), '', ['pay', 'delete']],
  ['unpaid for too long', see(0, {send_create_time: '2020-01-01 10:00:00'}), '订单已自动取消', ['delete']],
  ['cancelled', see(7), '超时未支付或订单被取消', ['release', 'delete']],
  ['nobody there', see(8, {info: {unarried: {info: '无人应门'}}}), '无人应门', ['confirm', 'call_user']],
  ['cancelled, as its releaser sees it', see(7, {is_release: 1}), '超时未支付或订单被取消', []],
  ['delivered outside', see(4, {}, true), '2027/01/01 10:00:00', []],
])('what is offered when %s', (_, seen, desc, actions) => {
  // The same time is passed for each row, but only the one delivered outside shows it as its
  // description.
  const headline = headlineOf(seen, '2027/01/01 10:00:00');
  expect([headline.desc, headline.action.map(({type}) => type)]).toEqual([desc, actions]);
});

test('the map leaves out what has no place yet', () => {
  const ends = {send_lat: '30.2', send_lng: '120.1', re_lat: '30.3', re_lng: '120.2'};
  // The points come in a fixed order: sender, receiver, rider.
  expect(pointsOf({...ends, lat: '30.25', lng: '120.15'}).map(({latitude}) => latitude)).toEqual([
    '30.2',
    '30.3',
    '30.25',
  ]);
  // A rider at 0, 0 is left out, which leaves the two ends.
  expect(pointsOf({...ends, lat: '0', lng: '0'})).toHaveLength(2);
  // A latitude of 0.5 counts as no place either. `ends` has no rider, so only the sender remains.
  expect(pointsOf({...ends, re_lat: '0.5'})).toHaveLength(1);
});

test('map apps get the way in their own words, and no address changes a link', () => {
  // The name contains '&', which would begin a new parameter in a link; encoded it is %26.
  const from = {name: '云雀&花店', lat: '30.2', lon: '120.1'};
  const to = {name: '学院弄4号', lat: '30.3', lon: '120.2'};
  const [start, end] = [from.name, to.name].map(encodeURIComponent);
  const link = (type: NavType, ios: boolean, travel: 'rider' | 'shop' = 'rider') =>
    routeLink(type, {from, to, travel}, ios);
  expect(link(NavType.BMAP, false)).toBe(
    `bdapp://map/direction?origin=name:${start}|latlng:30.2,120.1&destination=${end}&coord_type=bd09ll&mode=transit&sy=3&index=0&target=1&src=${zq_app_package}`,
  );
  // Here the bar between name and coordinates is written as %7C, while the link above has it bare.
  expect(link(NavType.BMAP, true)).toBe(
    `baidumap://map/direction?origin=latlng:30.2,120.1%7Cname:${start}&destination=latlng:30.3,120.2%7Cname:${end}&mode=driving`,
  );
  // For a shop the destination carries a fixed name instead of the one passed in, and the name
  // stands before the coordinates.
  expect(link(NavType.BMAP, true, 'shop')).toBe(
    `baidumap://map/direction?origin=name:${start}%7Clatlng:30.2,120.1&destination=name:${encodeURIComponent('目的地地址')}%7Clatlng:30.3,120.2&coord_type=bd09ll&mode=driving`,
  );
  // The latitude 30.2 leaves as 30.19…, so the coordinates are converted for this app and not
  // copied. The pattern leaves the further digits open.
  expect(link(NavType.AMAP, true)).toMatch(/^iosamap:\/\/path\?.*&slat=30\.19.*&dev=0&t=1$/);
  expect(link(NavType.AMAP, false)).toMatch(/^amapuri:\/\/route\/plan\/\?.*&dev=0&t=3$/);
  // The way of a shop differs from the rider's by the `rideType` at the end.
  expect(link(NavType.AMAP, false, 'shop')).toMatch(/&dev=0&t=3&rideType=elebike$/);
});

test('both shops see the same rider on his way, until the flowers are there', async () => {
  const app = await openApp({as: 'receiver', world: ride});
  /** What the member sees of a delivery now. */
  async function look(who: 'receiver' | 'releaser') {
    // Each look logs in and opens the page anew, so both members read the current state from the
    // platform.
    await logIn(app, who);
    await app.open('SendDetailPage', {order_id: seeded.withCourier});
    await app.sees('#0862');
    const {queryAllByText, queryByLabelText} = app.screen;
    // Not each state lies under a sheet, so it is opened only where there is one.
    if (queryByLabelText('展开详情')) await openSheet(app);
    await app.wait(0.5);
    const rider = queryAllByText(/王师傅/).length > 0;
    const state = ['待接单', '待配送', '配送中', '已送达'].find(text => queryAllByText(text).length)!;
    // The pattern is anchored so that it matches the state alone. The tap leads to the log, whose
    // steps are collected below.
    await app.tap(new RegExp(`^${state}$`));
    await app.sees('订单已创建');
    return {state, rider, steps: queryAllByText(/骑手|订单已送达/).map(({props}) => String(props.children))};
  }
  // The waits add up to 0, 61, 121 and 242 seconds, besides the short ones inside `look`. They
  // carry the delivery through its four states in order.
  for (const [seconds, state, rider] of [
    [0, '待接单', false],
    [61, '待配送', true],
    [60, '配送中', true],
    [121, '已送达', true],
  ] as const) {
    await app.wait(seconds);
    const seen = await look('receiver');
    expect([seen.state, seen.rider]).toEqual([state, rider]);
    const other = await look('releaser');
    // The releaser's view is compared with the receiver's and not with fixed texts, so the two
    // cannot drift apart unnoticed.
    expect([other.state, other.rider, other.steps]).toEqual([seen.state, seen.rider, seen.steps]);
  }
  // With the flowers delivered, the order itself has moved on too.
  expect(orderOf(app, seeded.withCourier).order_state).toBe('70');
});

describe('an unpaid delivery', () => {
  // The default is made anew for each call, so the tests do not share a callback. The balance is
  // read once the page shows the unpaid delivery, before anything is paid.
  const open = async (callback = jest.fn()) => {
    const app = await openApp({
      as: 'receiver',
      route: 'SendDetailPage',
      params: {order_id: seeded.readyToSend, callback},
    });
    await app.sees('订单待支付');
    return {app, callback, before: shop(app).balance};
  };
  // Goes only as far as the last tap; what follows, a password or a payment app, is left to the
  // test.
  const pay = async (app: App, way: string) => {
    await app.tap('立即支付');
    await app.tap(way);
    await app.tap('支付');
  };

  test('counts down, and ends by itself', async () => {
    const {app, before} = await open();
    await app.sees(/^还剩2[78]分\d+秒，订单将自动取消$/);
    await app.wait(28 * 60);
    await app.sees('订单已自动取消');
    expect(app.screen.queryByText('立即支付')).toBeNull();
    // Running out of time takes no money.
    expect(shop(app).balance).toBe(before);
  });

  test('is paid from the balance, and a rider is looked for', async () => {
    const {app, callback, before} = await open();
    await pay(app, '余额支付');
    await app.type('请输入Zinquo支付密码', '123456');
    await app.tap('确定');
    await app.sees('待接单');
    expect(callback).toHaveBeenCalled();
    // Exactly the courier's price has left the balance, no more and no less.
    expect(before - shop(app).balance).toBe(courierOf(app, seeded.readyToSend).price);
  });

  test('asks for a pay password to be set before it offers the ways to pay again', async () => {
    const {app} = await open();
    // Removed while the page is already open, so the lack shows only when paying.
    shop(app).pay_password = '';
    await pay(app, '余额支付');
    await app.sees('请先设置支付密码');
    // The ways to pay have to give way to the question and return once it is dismissed.
    await app.seesNot('支付方式');
    await app.tap('取消');
    await app.sees('支付方式');
  });

  test('can be paid again only when the payment app has not taken the money', async () => {
    const {app} = await open();
    await pay(app, '微信支付');
    await app.sees(/^正在确认支付结果/);
    // Nobody can say yet what came of it.
    app.platform.weather.mode = 'failing';
    await app.tap('取消');
    await app.wait(1);
    // While the result is unknown, paying could take the money twice and deleting could lose a
    // paid delivery, so neither is offered.
    for (const action of ['立即支付', '删除订单']) expect(app.screen.queryByText(action)).toBeNull();
    app.platform.weather.mode = 'fine';
    // Calls the handler of the pull to refresh directly. With answers arriving again, the delivery
    // is known to be unpaid and can be paid.
    await act(async () => app.screen.UNSAFE_getAllByType(RefreshControl)[0]!.props.onRefresh());
    await app.sees('立即支付');
    app.host.outcomes.payment = 'paid';
    await pay(app, '微信支付');
    await app.sees('待接单');
    expect(courierOf(app, seeded.readyToSend).status).toBe(1);
  });

  test('is not offered for payment again once the platform has heard that it was paid', async () => {
    const {app} = await open();
    // The payment app reports a cancellation, while the platform hears further down that the same
    // payment succeeded.
    app.host.outcomes.payment = 'cancelled';
    await pay(app, '微信支付');
    await app.wait(1);
    app.platform.settlePayment(app.world.pay_orders[0]!.payinfo, true);
    // The button is still there, as the page has not read the news. The tap has to find the
    // payment and show the new state instead of the ways to pay.
    await app.tap('立即支付');
    await app.sees('待接单');
    await app.seesNot('支付方式');
  });

  test('is not offered again before the page shows that it is paid', async () => {
    const {app} = await open();
    app.host.outcomes.payment = 'paid';
    // The delay opens a gap between the message of success and the page's new state; the button
    // must be gone within it.
    app.platform.weather.delay = 900;
    await pay(app, '微信支付');
    await app.sees('支付成功');
    expect(app.screen.queryByText('立即支付')).toBeNull();
  });

  test('that was paid too late shows as cancelled, and asks for no more money', async () => {
    const app = await openApp({
      as: 'receiver',
      route: 'ThirdDeliveryDetailPage',
      params: {order_id: seeded.readyToSend},
      // The courier has to be an outside one to match the page that is opened.
      world: world => {
        world.couriers.find(({order_id}) => order_id === seeded.readyToSend)!.outside = true;
      },
    });
    await pay(app, '微信支付');
    // Payment is begun in time but confirmed only after thirty minutes, more than the 27 or 28
    // that the countdown test finds left on this delivery.
    await app.wait(30 * 60);
    await app.tap('支付');
    await app.sees('重新下单');
    expect(app.screen.queryByText('立即支付')).toBeNull();
    // The late money is not lost: the notice tells the member that it went back to the balance.
    expect(app.world.notices.at(-1)).toMatchObject({member_id: '10001', message_title: '支付款已退回余额'});
  });

  test('whose price has run out is ordered anew', async () => {
    const callback = jest.fn();
    const app = await openApp({
      as: 'receiver',
      route: 'ThirdDeliveryDetailPage',
      params: {order_id: seeded.readyToSend, callback},
      world: world => {
        const courier = world.couriers.find(({order_id}) => order_id === seeded.readyToSend)!;
        // Ten minutes older, the delivery can still be paid, as more than a quarter of an hour is
        // left. What has run out is the price.
        Object.assign(courier, {outside: true, created_at: courier.created_at - 600});
      },
    });
    await pay(app, '余额支付');
    await app.type('请输入Zinquo支付密码', '123456');
    await app.tap('确定');
    await app.sees('平台询价已过期，请重新下单');
    await app.at('ThirdDeliveryPage');
    // The new order starts from the same `order_id`, so the member need not look for it again.
    expect(topRoute()?.params).toMatchObject({order_id: seeded.readyToSend, type: '1'});
    expect(callback).toHaveBeenCalled();
  });
});

test('cancelling says what it costs, and the rest comes back', async () => {
  const callback = jest.fn();
  const app = await openApp({
    as: 'receiver',
    route: 'SendDetailPage',
    params: {order_id: seeded.withAnotherCourier, callback},
    // `void` drops the value of Object.assign, as the callback is not meant to return one.
    world: world =>
      void Object.assign(world.couriers.find(({order_id}) => order_id === seeded.withAnotherCourier)!, {status: 1}),
  });
  const before = shop(app).balance;
  await app.sees('待接单');
  await openSheet(app);
  await app.wait(0.5);
  // A rider accepts while the member still reads that none has.
  courierOf(app, seeded.withAnotherCourier).status = 2;
  // From the state on the page, only the plain question would come. The dialog with the cost shows
  // that the state was read again before the choice.
  await app.tap('取消订单');
  for (const text of ['闪送', '有责取消', '¥ 2.00']) await app.sees(text);
  await app.tap('确认');
  await app.wait(2);
  await app.at('TabBarPage');
  expect(callback).toHaveBeenCalled();
  // Amounts are in hundredths: the ¥ 2.00 of the dialog are the 200 that are kept, and the rest of
  // the price returns.
  expect(shop(app).balance - before).toBe(courierOf(app, seeded.withAnotherCourier).price - 200);

  // Opened again, the cancelled delivery is still there and can now be deleted.
  await app.open('SendDetailPage', {order_id: seeded.withAnotherCourier, callback});
  await app.sees('超时未支付或订单被取消');
  await app.tap('删除订单');
  await app.sees('确定删除订单？');
  await app.tap('确认');
  await app.wait(0.8);
  await app.sees('操作成功');
  await app.wait(1.2);
  // Deleting removes the courier's entry from the world, so the lookup finds none.
  expect(courierOf(app, seeded.withAnotherCourier)).toBeUndefined();
});

test('ordered again, a delivery takes the place of the one that came to nothing', async () => {
  const callback = jest.fn();
  const app = await openApp({
    as: 'receiver',
    route: 'ThirdDeliveryDetailPage',
    params: {order_id: seeded.readyToSend, callback},
    world(world) {
      for (const one of world.shops) one.agreed_deduction = true;
      // Status 7 is the cancelled state, which offers 重新下单.
      Object.assign(world.couriers.find(({order_id}) => order_id === seeded.readyToSend)!, {status: 7, outside: true});
      world.orders.find(({order_id}) => order_id === seeded.readyToSend)!.send_images = [
        {name: 'flowers/rose-red-11', time: 0},
      ];
    },
  });
  await app.tap('重新下单');
  // Anchored at its start and open at its end, so the price may be any.
  await app.tap(/^达达 ¥/);
  await app.tap('下 单');
  await app.tap('我已确认');
  await app.sees('支付方式');
  // Leaving the ways to pay does not undo the order: its page opens, still unpaid.
  await app.tap('关闭');
  await app.at('SendDetailPage');
  expect(callback).toHaveBeenCalled();
  // One step back reaches the tabs, so the page of the old delivery no longer lies beneath the new
  // one.
  await act(async () => GoBack());
  await app.at('TabBarPage');
});

// An empty answer says that there is no track and brings the hint. A refused one says nothing
// about the track, so the hint must stay away.
test.each([
  ['without a rider', () => done({}), true],
  ['that could not be read', () => refuse(''), false],
])('the releaser looks for a way %s', async (_, answer, leads) => {
  // Replaces only the answer about the track; the order itself is read as usual.
  jest.spyOn(handlers, 'delivery_trajectory').mockImplementation(answer);
  const app = await openApp({
    as: 'releaser',
    route: 'SendDetailPage',
    params: {order_id: seeded.withAnotherCourier},
    world: ({couriers}) => {
      Object.assign(couriers.findLast(({order_id}) => order_id === seeded.withAnotherCourier)!, {status: 3});
    },
  });
  await app.sees('联系骑手');
  // The chosen method is called without `app` as its `this`, so neither may depend on it.
  await (leads ? app.sees : app.seesNot)('暂无配送轨迹，请联系接单方');
  // Without this the tests that follow would get the replaced answer too.
  jest.restoreAllMocks();
});

test('an outside rider who is near is called off in the words of his platform', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'ThirdDeliveryDetailPage',
    params: {order_id: seeded.withAnotherCourier},
    world: world =>
      void Object.assign(world.couriers.find(({order_id}) => order_id === seeded.withAnotherCourier)!, {
        status: 2,
        outside: true,
      }),
  });
  await app.tap('取消订单');
  // These words come with the order; the page's own question serves only until a rider has
  // accepted.
  await app.sees(/骑手正在赶来/);
  app.platform.weather.mode = 'failing';
  await app.tap('确认');
  await app.wait(1);
  // A failed cancellation keeps the page open, so that it can be tried again below.
  await app.at('ThirdDeliveryDetailPage');
  app.platform.weather.mode = 'fine';
  await app.tap('取消订单');
  await app.tap('确认');
  await app.wait(2);
  await app.at('TabBarPage');
  // What has ended is put away by the same request.
  await app.open('ThirdDeliveryDetailPage', {order_id: seeded.withAnotherCourier});
  await app.tap('删除订单');
  await app.tap('确认');
  await app.wait(2);
  expect(courierOf(app, seeded.withAnotherCourier)).toBeUndefined();
});

describe('what was done shows, though its answer got lost:', () => {
  /** The answer to the last tap never arrives. */
  async function open(
    route: 'SendDetailPage' | 'ThirdDeliveryDetailPage',
    order_id: string,
    taps: string[],
    status?: number,
  ) {
    const callback = jest.fn();
    const app = await openApp({
      as: 'receiver',
      route,
      params: {order_id, callback},
      world: world => {
        const courier = world.couriers.find(each => each.order_id === order_id)!;
        // Without a status the seeded courier stays as it is. With one, it is also made to fit the
        // page that is opened.
        if (status !== undefined) Object.assign(courier, {status, outside: route === 'ThirdDeliveryDetailPage'});
      },
    });
    // These taps still get their answers. The change comes after them, so it is the caller's next
    // tap whose answer is lost.
    for (const text of taps) await app.tap(text);
    app.platform.weather.mode = 'swallowing';
    return {app, callback};
  }

  test('a payment from the balance', async () => {
    const {app, callback} = await open('SendDetailPage', seeded.readyToSend, ['立即支付', '余额支付', '支付']);
    await app.type('请输入Zinquo支付密码', '123456');
    await app.tap('确定');
    await app.sees('支付成功');
    await app.sees('待接单');
    // The payment is discovered by reading the delivery again, and the page behind must still be
    // told just once.
    expect(callback).toHaveBeenCalledTimes(1);
  });

  test.each(['SendDetailPage', 'ThirdDeliveryDetailPage'] as const)('a cancellation on %s', async route => {
    // The question is already on the screen when answers stop arriving.
    const {app} = await open(route, seeded.withAnotherCourier, ['取消订单'], 2);
    await app.tap('确认');
    await app.sees('网络不稳定，没有收到结果，请以页面上的最新状态为准');
    await app.sees('订单已取消');
    // The question has to be gone, or the same cancellation could be sent a second time.
    await app.seesNot('确认');
  });
});

test('flowers that nobody took are settled by the shop', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'SendDetailPage',
    params: {order_id: '733'},
    // Status 8 is the state in which the receiver was not there.
    world: world => void Object.assign(world.couriers.find(({order_id}) => order_id === '733')!, {status: 8}),
  });
  await app.tap('我已确认');
  await app.sees('确认收花人是否无法联系？');
  await app.tap('确认');
  await app.wait(2);
  // They were not delivered: the shop sends them once more.
  expect([courierOf(app, '733').status, orderOf(app, '733').order_state]).toEqual([7, '55']);
});

test('the closed sheet keeps all taps for itself; open it leads on', async () => {
  const app = await openApp({as: 'receiver', route: 'ThirdDeliveryDetailPage', params: {order_id: '733'}});
  await app.sees('配送中');
  // The button is rendered, but content of a closed sheet takes no touches, so the tap has to
  // fail.
  await expect(app.tap('联系骑手')).rejects.toThrow();
  await openSheet(app);
  // The content takes taps only after the 0.4 seconds of opening.
  await app.wait(0.5);
  await app.tap('联系骑手');
  await app.sees('手机会拨打 13500003301');
  await app.tap('返回 Zinquo');
  await app.tap('导航');
  await app.tap('高德地图');
  await app.sees(/^手机会打开高德地图并规划路线/);
  await app.tap('返回 Zinquo');
  await app.tap('费用明细');
  // The platform's name with its colon is a line of the fees, one for each platform in
  // `ps_pay_way`.
  await app.sees('达达：');
});

test('receiver and time can be changed while a courier of the platform is on his way', async () => {
  const app = await openApp({as: 'receiver', route: 'SendDetailPage', params: {order_id: seeded.withAnotherCourier}});
  await app.sees('配送中');
  await openSheet(app);
  await app.wait(0.5);
  await app.tap('修改订单');
  await app.at('UpdateOrderPage');
  await app.type('收货人', '秦先生');
  // The order counts: each choice appears only through the ones before it.
  for (const choice of ['配送时间', '明天', '定时送达', '10:30']) await app.tap(choice);
  await app.wait(1);
  await app.tap('确认修改');
  await app.at('SendDetailPage');
  // Both changes are looked for on the detail page, which has to show the new values and not those
  // it was opened with.
  await app.sees(/^秦先生/);
  await app.sees('明天 10:30');
});

test('a delivery that cannot be read leaves no empty page behind', async () => {
  // With nothing read before, this page says why and closes itself.
  const app = await openApp({as: 'receiver', route: 'ThirdDeliveryDetailPage', params: {order_id: seeded.open}});
  await app.sees('配送订单不存在');
  await app.wait(1);
  await app.at('TabBarPage');
  await app.seesNot('配送订单不存在');
  // The courier page stays open instead and shows the reason itself.
  await app.open('SendDetailPage', {order_id: seeded.open});
  await app.sees('配送订单不存在');
  // One match means that the reason is not repeated in a passing message.
  expect(app.screen.getAllByText('配送订单不存在')).toHaveLength(1);
  await app.wait(2);
  await app.at('SendDetailPage');
  await act(async () => GoBack());
});

test('the way to a shop begins where the member is', async () => {
  // Hides the imported `store` within this test. `x_axis` is the longitude, as 120.1 is beyond any
  // latitude, and `y_axis` the latitude.
  const store = {store_address: '文一路88号', area_info: '浙江省 杭州市', x_axis: '120.1', y_axis: '30.2'};
  const app = await openApp({as: 'releaser'});
  app.host.outcomes.location = 'refused';
  await app.open('StoreLocationMapPage', {store});
  await app.sees('文一路88号');
  // Without a starting point there is no way to plan, so the button is missing while the address
  // still shows.
  expect(app.screen.queryByLabelText('导航')).toBeNull();
  app.host.outcomes.location = {longitude: '120.2', latitude: '30.3', province: '', city: '', area: ''};
  // The page is opened anew to ask for the location again, now with an answer.
  await app.open('StoreLocationMapPage', {store});
  // Both schemes are missing, so the result is the same whichever system's link is tried.
  app.host.outcomes.missingApps = ['amapuri:', 'iosamap:'];
  await app.tap('导航');
  await app.tap('使用高德地图导航');
  await app.sees('请先安装高德地图App');
});
