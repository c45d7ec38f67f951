/*
 * Pins down the rules of the order pool, mostly as tables whose rows give a few order fields and
 * the answer expected for them. The order helper fills in the rest, so a row shows just what
 * matters to its case. Tables cover what a shop must do first, which orders it may not take,
 * status texts, buttons, quotes and distances; plain tests cover notices, the area filter, map
 * links and times. Two places touch shared state: the obstacle table writes user data to the
 * store, and the map test logs in and out again.
 */
import {logIn} from '../../../test/logIn';
import {deliveryWhen} from '../../model/order';
import {NavType, routeLink} from '../../services/mapApps';
import {store} from '../../store';
import {updateUserCenterData} from '../../store/zqData';
import {ItemAction, OrderPageType, OrderReceiveType} from './codes';
import {distanceText} from './distance';
import {AuthKind, gapForAssigned, gapForGrab, obstacleFor} from './engine/qualification';
import {areaFields, areaFilter} from './filter/area';
import {deliveryNotes} from './modals/ReceiveConfirmModal';
import {routeTo} from './navi/navigate';
import type {PoolOrder} from './records';
import {orderNotices, orderStatusText, quoteStatus, rowButtons} from './row/status';
import {validityText} from './validity';

/**
 * The base is an open order that reads 等待抢单 and can be grabbed. The row's own fields are spread
 * last, so they win, even where they are undefined.
 */
const order = (own: Partial<PoolOrder> = {}): PoolOrder => ({
  order_id: '1',
  order_state: '40',
  order_type: '2',
  ...own,
});
/**
 * A shop that lacks nothing. Rows spoil single fields of it, and the row about unknown papers has
 * to name them as undefined to remove the good values given here.
 */
const ready = {is_sfrz: '1', year_money_status: '0', is_honest: '1', is_new_user: '0', store_label_status: '1'};
const {Normal, OfferPrice, MyAssign} = OrderPageType;
const {UnderWay, Received, Expired} = OrderReceiveType;

// The last two columns are the gap when grabbing and the gap when assigned. They differ on
// purpose: a missing deposit stops only a grab, closed order taking only an assigned order. Rows
// with two faults fix the precedence: real name comes before licence, licence before deposit, and
// the door photo before closed order taking.
test.each<[string, Partial<PoolOrder>, unknown, unknown]>([
  ['a complete shop', {}, null, null],
  [
    'one of whose papers nothing is known',
    {is_sfrz: undefined, year_money_status: undefined, is_honest: ''},
    null,
    null,
  ],
  ['a new one, before anything else', {is_new_user: '1', is_sfrz: '0'}, 'newShop', AuthKind.realName],
  ['no real name', {is_sfrz: '0', year_money_status: '1'}, AuthKind.realName, AuthKind.realName],
  ['licence demanded', {year_money_status: '1', is_honest: '0'}, AuthKind.licence, AuthKind.licence],
  ['no deposit', {is_honest: '0'}, AuthKind.deposit, null],
  ['no door photo', {store_label_status: '2', no_accept_txt: '已关闭'}, null, AuthKind.doorPhoto],
  [
    'a door photo turned down',
    {is_shop_identification: '0', store_label_status: '2'},
    AuthKind.doorPhoto,
    AuthKind.doorPhoto,
  ],
  ['order taking closed', {no_accept_txt: '已关闭'}, null, 'limited'],
])('what a shop must do first: %s', (_, own, grab, assigned) => {
  expect(gapForGrab(order({...ready, ...own}))).toBe(grab);
  expect(gapForAssigned(order({...ready, ...own}))).toBe(assigned);
});

// The distance limit for another city is inclusive: 30 passes and 30.1 is crossCity.
test.each<[Partial<PoolOrder>, ReturnType<typeof obstacleFor>]>([
  [{}, null],
  [{is_order_good: '1', is_store_good: '0'}, 'selectedOnly'],
  [{is_order_good: '1', is_store_good: '1'}, null],
  [{order_source_str: 'Corvane直卖'}, 'directSale'],
  [{is_other_city: '1', distance: '30'}, null],
  [{is_other_city: '1', distance: '30.1'}, 'crossCity'],
  [{order_is_other_province: '1', distance: '1120'}, 'crossCity'],
  // The shop's own flag of that name says nothing about the order.
  [{is_other_province: '1', distance: '1120'}, null],
])('orders that a shop may not take: %j', (own, obstacle) => {
  // Sets the same user data before each row, so that the answer cannot depend on what an earlier
  // test left in the store.
  void store.dispatch(updateUserCenterData({is_join_cv: '0'}));
  expect(obstacleFor(order(own))).toBe(obstacle);
});

// A taken order reads 已被抢 even when it has also expired, while an open one turns to 订单已过期 and
// loses its buttons. The status does not know the list: in OfferPrice the plain order still reads
// 等待抢单, though its buttons are those of a quote.
test.each<[Partial<PoolOrder>, OrderPageType, OrderReceiveType, boolean, string, string[]]>([
  [{}, Normal, UnderWay, false, '等待抢单', ['立即抢单']],
  [{}, Normal, UnderWay, true, '订单已过期', []],
  [{order_type: '3'}, Normal, UnderWay, false, '等待报价', ['立即报价']],
  [{is_quote: '1', quote_status: '0'}, Normal, UnderWay, false, '报价中', ['取消报价', '修改报价']],
  [{order_state: '55'}, Normal, UnderWay, true, '已被抢', []],
  [{}, OfferPrice, UnderWay, false, '等待抢单', ['取消报价', '修改报价']],
  [{order_state: '50', order_type: '1'}, MyAssign, UnderWay, false, '已被抢', ['拒绝', '接单']],
  [{order_state: '55'}, MyAssign, Received, false, '已被抢', []],
])('a row: %j in list %s, outcome %s', (own, pageType, outcome, isExpired, status, buttons) => {
  expect(orderStatusText(order(own), isExpired)).toBe(status);
  // Compares texts in their order, since the position of a button counts: the main one stands
  // last.
  expect(rowButtons(order(own), pageType, isExpired, outcome).map(({text}) => text)).toEqual(buttons);
});
test('the main button of a row grabs, quotes or accepts', () => {
  // Takes the last button, so a new button appended after the main one would break this.
  expect(rowButtons(order(), Normal, false).at(-1)?.action).toBe(ItemAction.Receive);
  expect(rowButtons(order({order_type: '3'}), Normal, false).at(-1)?.action).toBe(ItemAction.OfferPrice);
});

// While a quote is under way, the expiry of the order does not change its text. Under Expired, a
// taken order wins over an overdue quote and an expired order, and where none of these holds the
// quote counts as cancelled.
test.each<[Partial<PoolOrder>, OrderReceiveType, boolean, string]>([
  [{}, UnderWay, true, '报价中'],
  [{}, Received, false, '已接单'],
  [{order_state: '55', quote_is_overdue: '1'}, Expired, true, '已被抢'],
  [{}, Expired, true, '订单过期'],
  [{quote_is_overdue: '1'}, Expired, false, '报价过期'],
  [{}, Expired, false, '已取消报价'],
])('a quote: %j with outcome %s', (own, outcome, isExpired, text) => {
  expect(quoteStatus(order(own), outcome, isExpired).text).toBe(text);
});

test('warnings stand in their order; a quotation has no low price', () => {
  const own = {examine_desc: '需审图', is_low_price: '1', is_jd_dada: '1'};
  // The first three characters are enough to tell the examination notice from the two that begin
  // with 此订单.
  expect(orderNotices(order(own)).map(text => text.slice(0, 3))).toEqual(['需审图', '此订单', '此订单']);
  expect(orderNotices(order({...own, order_type: '3'}))).toHaveLength(2);
  // A single note stands without a number; several are numbered, one to a line.
  expect(deliveryNotes(order({examine_status: '0'}))).toMatch(/^地图定位/);
  expect(
    deliveryNotes(order({is_jd_dada: '1'}))
      .split('\n')
      .map(line => line.slice(0, 2)),
  ).toEqual(['1、', '2、', '3、']);
});

// A measured distance of 75 is withheld as 距离不详, while the same figure that was not measured here
// is shown. There, 0 and 12000 count as 未知.
test.each<[unknown, boolean, string, string]>([
  ['59.9', true, '59.9km', ''],
  ['75', true, '', '距离不详'],
  ['75', false, '75km', ''],
  ['0', false, '', '未知'],
  ['12000', false, '', '未知'],
  ['far', true, '', '距离不详'],
])('distance %s, measured here: %s', (distance, measured, value, unknown) => {
  // An empty last column adds no key to the expected object, so the unknown text is compared only
  // in rows that name one.
  expect(distanceText(distance, measured)).toMatchObject({value, ...(unknown && {unknown})});
});

const area = (area_id: string, area_name: string) => ({area_id, area_name});
const [beijing, zhejiang, hangzhou] = [area('2', '北京市'), area('11', '浙江省'), area('1101', '杭州市')];
const districts = ['西湖区', '拱墅区', '滨江区', '上城区', '萧山区'].map((name, at) => area(`d${at}`, name));
test('the area filter: names for the bar, fields for the server', () => {
  // No filter at all sends three empty fields, but a province alone sends just its own id.
  expect(areaFields(null)).toEqual({provinceid: '', cityid: '', areaid: ''});
  expect(areaFields(areaFilter(zhejiang))).toEqual({provinceid: '11'});
  expect(areaFields(areaFilter(zhejiang, hangzhou, districts.slice(0, 2)))).toEqual({
    provinceid: '11',
    cityid: '1101',
    areaid: 'd0,d1',
  });
  // Beijing stands as both province and city. The district then moves up one level: d0 is sent as
  // cityid, and no areaid goes with it.
  expect(areaFields(areaFilter(beijing, beijing, districts.slice(0, 1)))).toEqual({provinceid: '2', cityid: 'd0'});
  // The bar has room for two names, or four with rebate set; 等 marks that more were chosen. So
  // three districts give two names and 等, and four with rebate give all four without it.
  const names = (count: number, rebate: boolean) =>
    areaFilter(zhejiang, hangzhou, districts.slice(0, count), rebate).area_names;
  expect([names(2, false), names(3, false), names(4, true), names(5, true)]).toEqual([
    '西湖区,拱墅区',
    '西湖区,拱墅区等',
    '西湖区,拱墅区,滨江区,上城区',
    '西湖区,拱墅区,滨江区,上城区等',
  ]);
});

test('an address cannot change the link of a map app', () => {
  // The route starts from the logged-in shop. Its x_axis is the longitude, so the BMAP link has to
  // turn the pair round to 30.2,120.1.
  logIn({x_axis: '120.1', y_axis: '30.2'});
  const place = {x_axis: '120.2', y_axis: '30.3', area_info: '浙江省 杭州市', receive_address: '花&dlat=0#1号'};
  // The space in the area goes, and the address is encoded as a whole. A bare & would start a
  // parameter dlat of its own, and a bare # would cut off the rest of the link.
  const to = encodeURIComponent('浙江省杭州市花&dlat=0#1号');
  expect(routeLink(NavType.BMAP, routeTo(place), false)).toContain(`latlng:30.2,120.1&destination=${to}&coord_type`);
  expect(routeLink(NavType.AMAP, routeTo(place), true)).toContain(`&dname=${to}&dev=0`);
  // The login outlives the test, so it is taken back for those that follow.
  logIn(null);
});

test('times as people say them', () => {
  // Months count from 0, so 6 is July. With the clock fixed at noon on 8 July, the 9th reads 明天
  // and the 20th keeps its date; a text without a date passes unchanged.
  const noon = new Date(2026, 6, 8, 12).getTime();
  expect(
    ['2026-07-08 14-16点', '2026-07-09 上午', '2026-07-20 18:30', '尽快'].map(text => deliveryWhen(text, noon)),
  ).toEqual(['今天 14-16点', '明天 上午', '7月20日 18:30', '尽快']);
  // Hours are named only when there are some: 0 hours and 30 minutes give just 30分钟.
  expect(validityText({id: '1', expire_hour: '1', expire_minute: '30'})).toBe('1小时30分钟');
  expect(validityText({id: '1', expire_hour: '0', expire_minute: '30'})).toBe('30分钟');
});
