/*
 * Drives the whole app through the list of shops and a shop's page: areas, search, distances,
 * choosing a shop for an order, calling it and its violations. Each app is opened as a visitor or
 * a given member on a simulated platform, whose data the tests read and change before they open a
 * page. Results are checked on the screen and in the requests recorded by a spy on the native
 * module, which is cleared before each test.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {FlatList, NativeModules} from 'react-native';
import {kilometres} from '../../../../standin/platform/places/spots';
import {type App, openApp} from '../../../../test/openApp';
import {LocalStorage} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {Choose_City_FindShop} from '../../../host/storageKeys';
import type {CityData} from '../../../model/area';
import {durationParts} from '../../../model/shop';
import {PushToPage} from '../../../navigation';

// The dictionary that puts areas in order takes its time to load.
beforeAll(() => import('pinyin-pro'));
/**
 * The spy has no implementation of its own, so requests still go through while being recorded.
 */
const request = jest.spyOn(NativeModules.APIHelper, 'request');
/**
 * The second argument of a native request is its path and the third its parameters; the result is
 * in the order of the calls.
 */
const asked = (path: string) => request.mock.calls.filter(call => call[1] === path).map(call => call[2]) as object[];
beforeEach(() => request.mockClear());

const tap = async (app: App, text: string | RegExp) => {
  await app.wait(1);
  await app.press(text);
};
/** The field is called like its button. */
const search = async (app: App) => {
  await app.wait(1);
  // The event goes to the text and climbs to the press handler around it. getByText throws unless
  // exactly one text matches.
  await act(async () => void fireEvent.press(app.screen.getByText('搜索')));
};
/**
 * One test spreads this and overrides its levels, so it must not be changed in place.
 */
const westLake: CityData = {
  province: {name: '浙江省', id: '12'},
  city: {name: '杭州市', id: '1201'},
  area: {name: '西湖区', id: '120102'},
};

// The borders count here: 60 still reads as seconds, 61 as one minute with the second dropped.
// 90061 is 86400 + 3600 + 60 + 1, so a day, an hour and a minute.
test.each([
  [0, '--'],
  [45, '45秒'],
  [60, '60秒'],
  [61, '1分'],
  [3600, '1小时0分'],
  [90061, '1天1小时1分'],
])('%d seconds read %s', (seconds, text) => expect(durationParts(seconds).flat().join('')).toBe(text));

test('the list of shops goes on after a page of fewer than ten', async () => {
  const app = await openApp({as: 'releaser', route: 'FindShopPage'});
  await app.sees('下单给TA');
  const rows = () => app.screen.UNSAFE_getByType(FlatList).props.data.length;
  const first = rows();
  // Nothing is laid out or scrolled under test, so the end of the list is reported by hand.
  await act(async () => app.screen.UNSAFE_getByType(FlatList).props.onEndReached());
  await app.settle();
  // The first value proves that the page really was short; without it a full page would pass and
  // show nothing about short ones.
  expect([first < 10, rows() > first]).toEqual([true, true]);
});

test.each([
  ['FindShopPage', {}],
  ['ShopDetailPage', {store_id: '20001'}],
] as const)('what a visitor taps on %s goes on after his login: its button is still there', async (route, params) => {
  const app = await openApp({route, params});
  await app.sees('下单给TA');
  const buttons = () => app.screen.queryAllByText('下单给TA');
  const [tapped] = buttons();
  // Answers are slowed before the login, so the first check falls while they are still out and the
  // later one after they had time to come.
  app.platform.weather.delay = 5000;
  await act(async () => app.host.logIn('10002'));
  await app.wait(1);
  // toBe asks for the very same element: a button that was unmounted and drawn again would fail,
  // however alike it looks.
  expect(buttons()[0]).toBe(tapped);
  app.platform.weather.delay = 0;
  await app.wait(6);
  expect(buttons()[0]).toBe(tapped);
  await app.tap('下单给TA');
  await app.at('PlaceOrderPage');
});

test('an order goes to a shop of the receiver’s area, chosen in the list or on its page', async () => {
  const returnData = jest.fn();
  const callback = jest.fn();
  const app = await openApp({as: 'releaser'});
  // The area is taken from the shop's own ids, so the list for this order is sure to cover it.
  const {city_id, province_id, area_id} = app.world.shops[0]!;
  const cityData = {
    province: {name: '浙江省', id: province_id},
    city: {name: '杭州市', id: city_id},
    area: {name: '西湖区', id: area_id},
  };
  const choose = () => PushToPage('FindShopPage', {release_order: true, cityData, returnData, callback});
  choose();
  await app.sees('半夏花事');
  // The first request must already carry the receiver's area, as choosing skips the stored area
  // and the locating.
  expect(asked('store/index')[0]).toMatchObject({is_appoint: '1', cityid: city_id, areaid: area_id});
  // The licence strip is left out while a shop is being chosen.
  await app.seesNot('去认证');
  await tap(app, '信用分');
  await app.settle(300);
  const [first] = app.screen.getAllByText('下单给TA');
  expect(first).toBeTruthy();
  await tap(app, '下单给TA');
  await app.at('TabBarPage');
  // One choice hands the shop back once, and leaving the page calls the callback once.
  expect(returnData).toHaveBeenCalledTimes(1);
  expect(callback).toHaveBeenCalledTimes(1);

  await app.wait(1);
  // The second round chooses on the shop's own page, so one press has to lead back past both the
  // page and the list.
  choose();
  await tap(app, '松果与橘');
  await app.at('ShopDetailPage');
  await app.settle(500);
  await tap(app, '下单给TA');
  await app.at('TabBarPage');
  expect(returnData).toHaveBeenCalledTimes(2);
  // Index 1 is the second choice; toEqual on the whole argument list also proves that the shop is
  // the only argument.
  expect(returnData.mock.calls[1]).toEqual([expect.objectContaining({store_name: '松果与橘'})]);
});

test('shops for an order far away are as near as they are to its receiver', async () => {
  const app = await openApp({as: 'releaser'});
  const {province_id, city_id} = app.world.shops.find(({member_id}) => member_id === '10010')!;
  // In a municipality the shop's city_id is a district. The province's id therefore serves for
  // province and city, and city_id for the area.
  const cityData = {
    province: {name: '北京市', id: province_id},
    city: {name: '北京市', id: province_id},
    area: {name: '朝阳区', id: city_id},
  };
  PushToPage('FindShopPage', {release_order: true, cityData});
  await app.sees('北岸雏菊花房');
  // Matches distances from 100 km up, such as 123.4km, but not 12.3km. The order brings no
  // position, so a distance from somewhere else would show up here.
  await app.seesNot(/\d{3}(\.\d)?km/);
  await tap(app, '北岸雏菊花房');
  await app.sees('望京西路12号');
  await app.seesNot(/\d{3}(\.\d)?km/);
});

test('a shop is as far away in the search, in the list and on its page; for an order, as its receiver lives', async () => {
  const app = await openApp({as: 'receiver'});
  const other = app.world.shops.find(({store_name}) => store_name === '半夏花事')!;
  // 0.1 degrees of latitude are about 11 km, enough to tell the receiver's distance from that of
  // the member's own shop.
  const far = {x_axis: other.x_axis, y_axis: String(Number(other.y_axis) + 0.1)};
  const own = app.world.shops.find(({member_id}) => member_id === '10001')!;
  const [fromShop, fromReceiver] = [own, far].map(
    ({x_axis, y_axis}) => `${kilometres(other.x_axis, other.y_axis, x_axis, y_axis)}km`,
  );
  PushToPage('ShopDetailPage', {store_id: other.store_id});
  await app.sees(fromShop!);
  // The same shop is looked at twice: without an order the distance counts from the member's shop,
  // with one from the receiver.
  for (const [params, distance] of [
    [{searchKey: '半夏'}, fromShop],
    [{searchKey: '半夏', release_order: true, position: far}, fromReceiver],
  ] as const) {
    await app.open('FindShopPage', params);
    await app.sees(new RegExp(`^${distance}`));
    await tap(app, '半夏花事');
    await app.at('ShopDetailPage');
    await app.sees(distance!);
  }
});

test('the first shops name their way also while the phone is still being found', async () => {
  const app = await openApp({as: 'receiver'});
  // Asked for before the mock below, so a last known place exists when the page opens.
  NativeApi.requestCityLocation();
  await app.wait(1);
  // Never calls back, so the fix stays pending and the distance can only come from the last known
  // place.
  jest.spyOn(NativeApi, 'requestLocation').mockImplementationOnce(() => {});
  PushToPage('FindShopPage');
  await app.sees(/^\d\.\dkm/);
});

test('a promoted shop takes the list’s area along; a barred one and the own one take no order', async () => {
  const app = await openApp({as: 'secondShop'});
  const {province_id, city_id} = app.world.shops.find(({member_id}) => member_id === '10010')!;
  const {province_id: province, city_id: district} = app.world.shops.find(({member_id}) => member_id === '10031')!;
  const place = app.world.bid_places[0]!;
  // Copies an existing promoted place for another member and moves it to that shop's province and
  // district.
  app.world.bid_places.push({...place, member_id: '10031', province_id: province, city_id: district, area_id: ''});
  // Must be saved before the page opens, which reads it on mounting. Province and city share one
  // id, as in other municipalities.
  await LocalStorage.save(Choose_City_FindShop, {province: {name: '上海市', id: '4'}, city: {name: '上海市', id: '4'}});
  PushToPage('FindShopPage');
  await app.sees('外滩花房');
  expect(asked('store/index').at(-1)).toMatchObject({provinceid: '4', areaid: ''});
  await tap(app, '下单给TA');
  await app.at('PlaceOrderPage');
  expect(asked('sem_new_update_store_sem_st')).toEqual([expect.objectContaining({province_id: '4', type: 2})]);
  // Makes sure that '4' is not among member 10010's own ids, so the province in the request must
  // come from the list's area.
  expect([province_id, city_id]).not.toContain('4');

  PushToPage('ShopDetailPage', {store_id: '20023', isNotSingle: true} as object);
  await app.settle(500);
  await tap(app, '下单给TA');
  await app.sees(/^当前该花店信用分过低/);
  await tap(app, '知道了');
  PushToPage('ShopDetailPage', {store_id: '20010', isNotSingle: true} as object);
  await app.settle(500);
  await app.press('分享');
  // The title says 我 only when the shop's id equals that of the login.
  await app.sees('分享我的Nookery');
});

test('the list begins where it was left; elsewhere the phone’s own city is offered', async () => {
  const app = await openApp({as: 'releaser'});
  // The stored province differs from the phone's, which is what brings up the question; city and
  // area are emptied so that nothing of 杭州市 is left.
  await LocalStorage.save(Choose_City_FindShop, {...westLake, province: {name: '山西省', id: '7'}, city: {}, area: {}});
  PushToPage('FindShopPage');
  await app.sees(/^您的当前位置为：浙江省杭州市/);
  await tap(app, '切换');
  await app.sees('苔与云雀花店');
  // Agreeing to the switch also stores the new area, so the next visit begins there.
  expect((await LocalStorage.get<CityData>(Choose_City_FindShop))?.city?.name).toBe('杭州市');
  await app.type('搜索', '外滩');
  await search(app);
  await app.sees('外滩花房');
  // Looks at the last request: a search by name must not be narrowed to the area.
  expect(asked('store/index').at(-1)).not.toHaveProperty('provinceid');
  await app.type('搜索', '没有这家');
  await search(app);
  await app.sees('没有搜索到与“没有这家”相关的店铺');
  // No press on the search button follows: emptying the field alone has to bring the area's shops
  // back.
  await app.type('搜索', '');
  await app.sees('苔与云雀花店');
});

test('a member of a municipality begins with all of it, and is not asked to switch to where he is', async () => {
  const app = await openApp({as: 'secondShop'});
  // Province and city carry the same name here, and both must match the member's area for the
  // question to stay away.
  const [province, city, area] = ['北京市', '北京市', '朝阳区'];
  app.host.outcomes.location = {latitude: '39.9215', longitude: '116.4864', province, city, area};
  PushToPage('FindShopPage');
  await app.sees('北岸雏菊花房');
  await app.sees('北京市');
  // The question comes only after the phone is found, so its absence means something only after a
  // wait.
  await app.wait(2);
  await app.seesNot(/^您的当前位置为/);
});

// Each row names a case, prepares the platform for it and gives the text that a press on the phone
// button must lead to.
test.each<[string, (app: App) => void, string | RegExp]>([
  ['several numbers', () => {}, '选择联系电话'],
  [
    'no verified name',
    ({world}) => {
      world.members.find(({member_id}) => member_id === '10002')!.real_name.state = 'none';
    },
    /^为充分保障您的权益/,
  ],
  [
    'many looks, after a captcha',
    ({world, host}) => {
      host.outcomes.captcha = 'passed';
      // Four earlier looks lead to a captcha, which is set to pass; the twelve in the next case
      // are refused outright.
      for (let at = 0; at < 4; at++) world.contact_looks.push({member_id: '10002', store_id: '1', time: world.start});
    },
    '选择联系电话',
  ],
  [
    'too many looks',
    ({world}) => {
      for (let at = 0; at < 12; at++) world.contact_looks.push({member_id: '10002', store_id: '1', time: world.start});
    },
    /^由于您操作频繁/,
  ],
])('a shop is called with %s', async (_, prepare, seen) => {
  const app = await openApp({as: 'releaser'});
  // Runs after the app has opened but before the shop's page does, so the page meets the changed
  // data.
  prepare(app);
  PushToPage('ShopDetailPage', {store_id: '20001'});
  await app.settle(500);
  await tap(app, '电话');
  await app.sees(seen);
});

test('a shop shows what was ruled against it, and can be made a cooperating one', async () => {
  const app = await openApp({as: 'releaser', route: 'ShopDetailPage', params: {store_id: '20023'}});
  await app.sees('违规记录');
  // The list starts folded to three records, and this one is beyond them until the button is
  // pressed.
  await app.seesNot('无故撤单');
  await tap(app, '查看更多');
  await app.sees('无故撤单');
  await tap(app, '更多');
  await tap(app, '添加合作店铺');
  await app.sees(/^添加合作店铺之后/);
  await tap(app, '确定');
  await app.sees('已添加为合作店铺');
  await tap(app, '更多');
  // The menu now offers the opposite action, which proves that the page took up the change and not
  // just the toast.
  await app.sees('删除合作店铺');
});
