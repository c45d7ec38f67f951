import {act} from '@testing-library/react-native';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {handlers} from '../../../../standin/platform/subjects';
import {type App, openApp} from '../../../../test/openApp';
import {withKeyword} from '../../../Component/keywords';
import {loginKey} from '../../../globals';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {OrderSearch_History_Keywords} from '../../../host/storageKeys';
import {topRoute} from '../../../navigation';

const tap = async (app: App, text: string | RegExp) => {
  await app.wait(0.6);
  await app.press(text);
};
/**
 * A function, because `loginKey()` depends on who is logged in and so must be read after the app
 * has been opened.
 */
const keptAs = () => `${OrderSearch_History_Keywords}_${loginKey()}`;
const FIELD = '搜索订单号/收货人电话/订货人电话';

test('a keyword is searched without its blanks, kept, and found again', async () => {
  const willUnmount = jest.fn();
  const app = await openApp({as: 'receiver', route: 'OrderSearchMainPage', params: {willUnmount}});
  // Submitted while still empty, which must bring up the hint and no search.
  await app.submit(FIELD);
  await app.sees('请输入搜索订单号/收货人电话/订货人电话');
  const {order_sn} = app.world.orders.find(({order_id}) => order_id === seeded.delivered)!;
  // Blanks go in front, after the fourth character and at the end; the route must then carry the
  // bare number, so the inner blank has to vanish too.
  await app.type(FIELD, ` ${order_sn.slice(0, 4)} ${order_sn.slice(4)} `);
  await app.submit(FIELD);
  await app.at('OrderSearchPage');
  expect(topRoute()?.params).toMatchObject({keyword: order_sn, kind: '1'});
  await app.sees(new RegExp(order_sn));

  // With a type given the choice of kinds is gone, and the kept keyword searches under kind '2'.
  await app.open('OrderSearchMainPage', {type: '2'});
  expect(willUnmount).toHaveBeenCalledTimes(1);
  await app.seesNot('分类搜索');
  await tap(app, order_sn);
  await app.at('OrderSearchPage');
  expect(topRoute()?.params).toMatchObject({keyword: order_sn, kind: '2'});
  // The number found under '1' gives nothing under '2', as the result page filters the loaded
  // orders by their side.
  await app.sees('抱歉，暂未查询到相关订单');

  await app.open('OrderSearchMainPage');
  // After this tap, pressing a keyword removes it where it searched before. It was the last one,
  // so the heading goes and an empty list stays in storage.
  await tap(app, '删除历史搜索');
  await tap(app, order_sn);
  await app.seesNot('历史搜索');
  expect(await recall(keptAs())).toEqual([]);
});

test('a sub-account sees the kinds of orders that it may see, a visitor logs in first', async () => {
  let app = await openApp({as: 'dispatcher', route: 'OrderSearchMainPage'});
  await app.sees('我的下单');
  // This kind has no `right` in the table of kinds, which reserves it for the owner.
  await app.seesNot('我买的鲜花');
  app = await openApp({route: 'OrderSearchMainPage'});
  await app.type(FIELD, '13700001101');
  await app.submit(FIELD);
  await app.wait(1);
  // The visitor is held on the page, yet the keyword is already kept under the visitor's own key.
  expect([app.route, await recall(keptAs())]).toEqual(['OrderSearchMainPage', [{key: '13700001101', atLine: 0}]]);
  // What the member searched for earlier comes with the login, and stays.
  const own = `${OrderSearch_History_Keywords}_10001`;
  // Saved before the login, so that the login has something to bring up.
  await LocalStorage.save(own, [{key: '13700001102', atLine: 1}]);
  await act(async () => app.host.logIn('10001'));
  await app.sees('13700001102');
  await app.type(FIELD, '13700001103');
  await app.submit(FIELD);
  await app.wait(1);
  expect(await recall(own)).toMatchObject([{key: '13700001103'}, {key: '13700001102'}]);
});

test('the newest keyword comes first; the oldest and those far down go', () => {
  const entries = Array.from({length: 30}, (_, at) => ({key: `${at}`, atLine: Math.floor(at / 4) + 1}));
  const next = withKeyword(entries, '5').map(({key}) => key);
  expect([next.slice(0, 3), next.length, next.at(-1)]).toEqual([['5', '0', '1'], 24, '23']);
  const short = entries.map(({key}) => ({key, atLine: 1}));
  expect(withKeyword(short, 'new')).toHaveLength(30);
});

test('a phone that shows in part in the detail does so in the search, and can not be called', async () => {
  const app = await openApp({as: 'receiver'});
  const {order_sn, receive_mobile} = app.world.orders.find(({order_id}) => order_id === seeded.withPhotosInReview)!;
  await app.open('OrderSearchPage', {keyword: order_sn, kind: '1'});
  // The first three digits and those from the eighth on stay: 13700001102 would read 137****1102.
  const phone = `${receive_mobile.slice(0, 3)}****${receive_mobile.slice(7)}`;
  await app.sees(phone);
  await tap(app, phone);
  expect(app.host.openedLinks).toEqual([]);
});

test('a phone that comes as a number is read like any other', async () => {
  // Taken before the spy replaces it; looked up inside the mock, the handler would be the mock
  // itself and call itself without end.
  const answer = handlers.order_find_order!;
  jest.spyOn(handlers, 'order_find_order').mockImplementation(call => {
    const found = answer(call);
    for (const order of found.data as object[]) Object.assign(order, {receive_mobile: 13700001102});
    return found;
  });
  const app = await openApp({as: 'receiver', route: 'OrderSearchPage', params: {type: 1}});
  await app.sees('13700001102');
  jest.restoreAllMocks();
});

test('orders that keep the deposit back are listed at once, and each opens from its own side', async () => {
  const app = await openApp({as: 'receiver', route: 'OrderSearchPage', params: {type: 1}});
  await tap(app, /ZQ\d*741$/);
  await app.at('ReceiveOrderDetailPage');
  // Opened without parameters, the page reads nothing by itself, so the tap below meets an empty
  // field.
  await app.open('OrderSearchPage');
  await tap(app, '立即查询');
  await app.sees('请输入查询内容');
  await app.type('请输入订单号/收货人电话/订货人电话', '没有这一单');
  app.platform.weather.mode = 'offline';
  await tap(app, '立即查询');
  await app.sees('网络连接失败，请检查网络');
  // A failed read must not pass for an empty result.
  await app.seesNot('抱歉，暂未查询到相关订单');
  app.platform.weather.mode = 'fine';
  await tap(app, '立即查询');
  await app.sees('抱歉，暂未查询到相关订单');
  await app.type('请输入订单号/收货人电话/订货人电话', '');
  await app.seesNot('抱歉，暂未查询到相关订单');
});
