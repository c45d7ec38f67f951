/*
 * Checks the platform through the requests that the app sends: priority and gifts bring a shop its
 * orders earlier, sign-ins and gifts raise its rank, and a higher bid is told to the shops it
 * pushes down. Each test starts from a reset platform at the same fake moment, asks as one member
 * or another, and moves the clock by hand where time matters. Some steps write to platform.world
 * directly to prepare a shop, and notices are read from there.
 */
import {platform, type Row} from '..';
import {areaId} from '../places/tree';

/**
 * Logs the member in anew for every call, so one test can act for several shops in turn.
 */
const ask = (memberId: string, path: string, params: Row = {}) => {
  const {token} = platform.loginRecord(memberId);
  return JSON.parse(platform.answer({kind: '0', path, params, token}).text);
};
const pass = (seconds: number) => jest.advanceTimersByTime(seconds * 1000);

beforeEach(() => {
  // Set before reset, so that whatever reset dates by the clock starts here. The fixed dates in
  // the tests, such as 2027-01-05, count on this day.
  jest.useFakeTimers({now: new Date(2027, 0, 2, 21, 30)});
  platform.reset();
});
afterEach(() => jest.useRealTimers());

/** Somebody releases an order for that place, and pays for it. */
function release(place: object): string {
  const {order_id} = ask('10002', 'buyer_new_release_order', {
    ...place,
    receive_address: '青石巷20号',
    receive_name: '沈清和',
    receive_mobile: '13700001101',
    delivery_date: '2027-01-05',
    delivery_time: '5',
    istimer: '0',
    goods_arr: [{goods_material: '红玫瑰11枝', goods_image: ['flowers/rose-red-11'], quantity: 1}],
    order_type: 2,
    order_amount: '188.50',
    is_examine: '0',
  }).data;
  ask('10002', 'buyer_payment', {order_id, password: '123456'});
  return order_id;
}
/**
 * A count rather than yes or no: 1 also shows that the shop was not told twice.
 */
const isTold = (memberId: string, orderId: string) =>
  platform.world.notices.filter(({member_id, order_id}) => member_id === memberId && order_id === orderId).length;

test('a new order is there for the shops with priority first, and for all others soon', () => {
  const place = areaId('杭州市', '西湖区');
  const [first, other] = ['10001', '10021'];
  // pay_price has to match the computed amount, 6800 cents for one area and one month, or the
  // order is refused.
  const buys = ask(first, 'member_receive_generate_area_order_newly', {
    area_ids: place.area_id,
    month: 1,
    pay_type: 1,
    pay_price: '68.00',
  });
  ask(first, 'member_receive_purchase_area_new', {order_id: buys.data.order_id, password: '123456'});
  const {area_list} = ask(first, 'member_receive_buy_info').data;
  // Today is the first of the month's days.
  expect(area_list.find(({area_id}: Row) => area_id === place.area_id).end_time).toBe('2027-02-01');
  const cameFirst = () => ask(first, 'member_order_count_weekly_report', {week_month: '1'}).data.area_push.vip_push_num;
  // Not those of the days before.
  expect(cameFirst()).toBe('0');

  const order_id = release(place);
  // A function, since it is asked before and after the wait: for each shop, the notices about the
  // order and whether its list shows it.
  const who = () =>
    [first, other].map(id => [
      isTold(id, order_id),
      ask(id, 'ordlist_list', {type: '1', pagesize: 100}).data.order_list.some((row: Row) => row.order_id === order_id),
    ]);
  expect(who()).toEqual([
    [1, true],
    [0, false],
  ]);
  expect(cameFirst()).toBe('1');
  pass(30);
  expect(who()).toEqual([
    [1, true],
    [1, true],
  ]);
});

test('points of the daily sign-in raise a shop among those that pay for no place', () => {
  const {world} = platform;
  const city = world.shops.find(({member_id}) => member_id === '10001')!;
  const {province_id: provinceid, city_id: cityid, x_axis, y_axis} = city;
  // Three pages joined in their order, so that an index counts across them.
  const listed = () =>
    [1, 2, 3]
      .flatMap(curpage => ask('10002', 'store_index', {provinceid, cityid, x_axis, y_axis, curpage}).data.store_list)
      .map(({member_id}: Row) => member_id);
  const twin = world.shops.find(({member_id}) => member_id === '10022')!;
  // Puts it at the very point from which the list is asked, where the other shop is too, so that
  // distance does not part the two.
  Object.assign(twin, {x_axis: city.x_axis, y_axis: city.y_axis});
  const place = () => [ask('10022', 'sem_index_sem').data.sem_index, listed().indexOf('10022')];
  const [rank, row] = place();
  for (let day = 0; day < 60; day++) {
    expect(ask('10022', 'user_sign_in').data.type).toBe(1);
    // Goes on to the next day, so that the next sign-in is not a second one of the same day.
    pass(86400);
  }
  const [later, above] = place();
  // Smaller is better for both, the rank and the row.
  expect([later < rank, above < row]).toEqual([true, true]);
});

test('the gift of a half deposit halves what a new shop has to pay', () => {
  const due = () => Number(ask('10009', 'finance_new_member_balance').data.init_bond);
  const before = due();
  platform.world.members.find(({member_id}) => member_id === '10009')!.licence.state = 'passed';
  expect(ask('10009', 'user_member_receive', {type: '3'}).status).toBe(1);
  expect(due()).toBe(before / 2);
});

test('a new shop with all its gifts stands higher, and has the orders of its district first', () => {
  const {world} = platform;
  const [newcomer, other] = ['10009', '10021'];
  const shop = world.shops.find(({member_id}) => member_id === newcomer)!;
  const member = world.members.find(({member_id}) => member_id === newcomer)!;
  const rank = () => ask(newcomer, 'sem_index_sem').data.sem_index;
  const before = rank();
  Object.assign(member, {deposit: 9900, deposit_since: Date.now() / 1000});
  for (const paper of [member.real_name, member.licence]) paper.state = 'passed';
  for (const type of [1, 2, 3, 4]) expect(ask(newcomer, 'user_member_receive', {type}).status).toBe(1);
  expect(rank()).toBeLessThan(before);
  const {province_id, city_id, area_id} = shop;
  const order = release({province_id, city_id, area_id});
  expect([newcomer, other].map(id => isTold(id, order))).toEqual([1, 0]);
  pass(30);
  // No request is made between the wait and the look at the notices, so the tick is run by hand.
  platform.tick();
  expect([newcomer, other].map(id => isTold(id, order))).toEqual([1, 1]);
});

test('a shop that is outbid is told, whether it keeps a place or loses it', () => {
  const {world} = platform;
  const shop = world.shops.find(({member_id}) => member_id === '10001')!;
  const {city_id, area_id} = shop;
  const here = () =>
    world.bid_places.filter(
      place => place.state === 'running' && place.city_id === city_id && place.area_id === area_id,
    );
  // Copied before the bid, as the records themselves may change with it.
  const before = here().map(({member_id, place}) => ({member_id, place}));
  const told = (id: string) =>
    world.notices
      .filter(({member_id}) => member_id === id)
      .map(({message_title}) => message_title)
      .filter(title => title.startsWith('竞价排名已'));
  const [best] = ask('10022', 'sem_get_price_list', {city_id, area_id}).data;
  expect(best.sem_index).toBe(1);
  const purse = world.bid_purses.find(({member_id}) => member_id === '10022');
  if (purse) purse.money = 1e6;
  else world.bid_purses.push({member_id: '10022', money: 1e6});
  const queue = [{price: best.price, end_time: '2027-01-05', city_id, area_id}];
  expect(ask('10022', 'sem_add_queue_new', {queue}).data.code).toBe('1');
  // Otherwise the loop below could pass with hardly a shop to check.
  expect(before.length).toBeGreaterThan(1);
  // The new first place moves the others down by one, so the shop in fifth place drops off the
  // list. Comparing with a list of one title also rules out a second message.
  for (const {member_id, place} of before)
    expect(told(member_id)).toEqual([place === 5 ? '竞价排名已下线' : '竞价排名已下降']);
});
