/*
 * Drives the order maps through the opened app: finding and taking an order, narrowing the map,
 * the buttons of a card, and the address map with its ways out. The native map is stood in for by
 * `report`, which fires its events by hand, and the number of points is read from the map's label.
 * Requests can be checked with `asked` only after `answer` has been spied on.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {Linking, NativeModules} from 'react-native';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {onAndroid, openApp} from '../../../../test/openApp';
import {GoBack, PushToPage} from '../../../navigation';
import {dateYMD} from '../../../util';
import {cardButtons} from './MapReceiveOrderCard';

type App = Awaited<ReturnType<typeof openApp>>;
/**
 * Gives the params of the requests to one path, in the order they were made. The cast holds only
 * for a spied function, as a plain one has no `mock`.
 */
const asked = (answer: unknown, path: string) =>
  (answer as jest.Mock).mock.calls.filter(([request]) => request.path === path).map(([{params}]) => params);

/** The phone's map is drawn by the host: what it would report is said here. */
async function report(app: App, event: string, data: object) {
  // The event is named without its "on": 'mapChangedBlock' calls `onMapChangedBlock`. The map is
  // found by the start of its label, because the rest changes with the number of points.
  await act(async () => void fireEvent(app.screen.getByLabelText(/^地图/), event, {nativeEvent: {data}}));
  await app.wait(1);
}
const shop = {latitude: '30.2595', longitude: '120.1302'};
// Spies sit on shared objects such as `Linking` and the native modules, so they are taken off
// before the next test.
afterEach(() => jest.restoreAllMocks());

test('an order is found on the map, taken from its card and gone from the map', async () => {
  const app = await openApp({as: 'receiver', route: 'MapReceiveOrderPage'});
  const order = (id: string) => app.world.orders.find(({order_id}) => order_id === id)!;
  const tap = async (text: string | RegExp) => {
    await app.wait(0.6);
    await app.press(text);
  };
  // Spied on before the map reports its centre, so that the first request for orders is recorded.
  jest.spyOn(app.platform, 'answer');
  await report(app, 'mapChangedBlock', shop);
  // `toMatchObject` also compares the length of an array, so this proves that one move of the map
  // made exactly one request.
  expect(asked(app.platform.answer, 'ordlist/map_order_list')).toMatchObject([
    {lng: '120.1302', lat: '30.2595', date: '0', distance: '0', map_type: '1'},
  ]);
  // Reads the first number in the label: 地图，1个地点 gives 1. It is a function because the label has
  // to be read again after the order is taken.
  const count = () => Number(/\d+/.exec(app.screen.getByLabelText(/^地图，/).props.accessibilityLabel)![0]);
  const before = count();

  // Only the id is sent, as the view looks the order up in its own list.
  await report(app, 'pointClickBlock', {order_id: seeded.alsoOpen});
  await tap(/^向日葵6枝/);
  await app.at('WaitReceiveOrderDetailPage');
  await app.wait(1);
  await tap('立即抢单');
  await tap('确认接单');
  await app.wait(4);
  expect(order(seeded.alsoOpen).to_id).toBe('10001');
  await tap('关闭');
  await act(async () => GoBack());
  await app.wait(1);
  // Points change only through a new load, so one fewer shows that the map was refreshed after the
  // order was taken.
  expect(count()).toBe(before - 1);
});

test('the map narrows its orders by what the shop chooses', async () => {
  const app = await openApp({as: 'receiver', route: 'MapReceiveOrderPage'});
  const due = app.world.orders.find(({order_id}) => order_id === seeded.open)!;
  // Makes one seeded order due on the day the test runs; a fixed date would stop matching.
  due.delivery_date = `${dateYMD(Date.now())} 下午`;
  const tap = async (text: string | RegExp) => {
    await app.wait(0.6);
    await app.press(text);
  };
  await report(app, 'mapChangedBlock', shop);
  await tap('筛选');
  await tap('今天');
  await tap('确定');
  await app.wait(1);
  // The query throws when nothing matches, so it serves as the check that one order is left.
  app.screen.getByLabelText('地图，1个地点');
  await tap('筛选');
  // Clears the choice of today, so that the next count depends on the kind of order alone.
  await tap('重置');
  await app.wait(1);
  await tap('订单类型');
  await tap('报价单');
  await app.wait(1);
  app.screen.getByLabelText('地图，1个地点');
  // Spied on only now, to leave the earlier requests out of the comparison below.
  jest.spyOn(app.platform, 'answer');
  await tap('筛选');
  await tap('7天内');
  await tap('10公里');
  await tap('确定');
  await app.wait(1);
  await tap('筛选');
  await tap('重置');
  await app.wait(1);
  // Two requests for five taps on the panel show that chips alone ask for nothing. The kind '3'
  // survives the reset, which clears just time and range.
  expect(asked(app.platform.answer, 'ordlist/map_order_list')).toMatchObject([
    {goods_type: '3', date: '1', distance: '10'},
    {goods_type: '3', date: '0', distance: '0'},
  ]);
});

test('a card offers what fits the order', () => {
  // Same state and `order_type` as in the next line; `is_baoyue` alone turns the quote into taking
  // the order at once.
  expect(cardButtons({order_id: '1', order_state: '40', is_baoyue: '1', order_type: '3'}, true)).toEqual(['立即抢单']);
  expect(cardButtons({order_id: '1', order_state: '40', order_type: '3'}, true)).toEqual(['立即报价']);
  expect(cardButtons({order_id: '1', order_state: '40'}, false)).toEqual(['查看价格', '立即抢单']);
  expect(cardButtons({order_id: '1', order_state: '60'}, true)).toEqual([]);
});

test('the address map measures the way, leads there, and explains what it does not know', async () => {
  const place = {
    order_id: seeded.open,
    x_axis: '120.0712',
    y_axis: '30.2703',
    store_x_axis: '120.1302',
    store_y_axis: '30.2595',
    area_info: '浙江省 杭州市 西湖区',
    receive_address: '云栖路31号&mode=x',
  };
  // The order comes with 5.8 and the page shows 5.79, so the figure seen is the measured one.
  let app = await openApp({as: 'receiver', route: 'OrderAddressMapPage', params: {order: {...place, distance: '5.8'}}});
  await app.wait(1);
  await app.sees(/^5\.79km/);
  jest.spyOn(Linking, 'openURL');
  await app.press('导航');
  await app.wait(1);
  await app.press('使用百度地图导航');
  await app.wait(1);
  // The address contains & and = on purpose. Encoded they become %26 and %3D, so mode=x stays part
  // of the name instead of turning into a parameter of its own.
  expect(Linking.openURL).toHaveBeenCalledWith(
    expect.stringMatching(`destination=(.*name:)?${encodeURIComponent('浙江省杭州市西湖区云栖路31号&mode=x')}&`),
  );

  app = await openApp({as: 'receiver'});
  // Set before the page is pushed, because the page asks for the permission as soon as it mounts.
  app.host.outcomes.permission = {4: false};
  // A distance of '0' skips the measuring, which leaves 未知 on the card to press.
  await act(async () => PushToPage('OrderAddressMapPage', {order: {...place, distance: '0'}, isNotSingle: true}));
  await app.wait(1);
  await app.press('未知');
  await app.sees(/暂未授予Zinquo定位权限/);

  // Without params there are no coordinates, so the page gives its message and then closes.
  app = await openApp({as: 'receiver', route: 'OrderAddressMapPage'});
  await app.sees('未能准确定位位置信息');
  await app.wait(1);
  await app.press('返回');
  await app.wait(1);
  expect(app.route).toBe('TabBarPage');
});

// The same press is tried under two system versions: with 4.2.0 a sheet opens and is cancelled,
// with 5.0.0 the press leads to the page `HarmonyMapNavi`.
onAndroid('phones that have none of the map apps get the way on a web page', async () => {
  const order = {order_id: seeded.open, x_axis: '120.0712', y_axis: '30.2703', distance: '5.8'};
  const app = await openApp({as: 'receiver', route: 'OrderAddressMapPage', params: {order}});
  jest.spyOn(NativeModules.NativeApi, 'isHarmonyOs').mockResolvedValue('1');
  const version = jest.spyOn(NativeModules.NativeApi, 'getHarmonyVersion').mockResolvedValue('4.2.0');
  await app.press('导航');
  await app.wait(1);
  await app.press('取消');
  // Changed while the page stays open, so the second press shows that the version is asked for
  // anew.
  version.mockResolvedValue('5.0.0');
  await app.wait(1);
  await app.press('导航');
  await app.at('HarmonyMapNavi');
});
