/*
 * Tests the platform as a whole: requests go in by path as a client sends them, and their answers
 * are compared with each other and with the records in platform.world. There is one platform for
 * all tests, so it is reset before each of them, and a test may change records directly. What is
 * found in the world is the live record, which shows later changes until a reset or a load.
 */
import {platform} from '.';
import {isPushed} from './messages/settings';
import {seeded} from './orders/seeded';
import {handlerTables} from './subjects';

/**
 * Takes a token for each call, so a request still fits after the world was reset or loaded. The
 * parsed answer is spread beside ok, which lets a test look at the outcome and the data in one
 * object.
 */
const answer = (path: string, params = {}, memberId = '10001') => {
  const {ok, text} = platform.answer({kind: '0', path, params, token: platform.loginRecord(memberId).token});
  return {ok, ...JSON.parse(text)};
};
beforeEach(() => platform.reset());

test('both spellings, tags and full addresses reach one handler; an unknown path says its name', () => {
  for (const path of ['user_center', 'user/center', '/user/center?v=2', 'https://api.zinquo.example/user/center'])
    expect(answer(path).data.store_id).toBe('20001');
  // The message has the path in its underscore spelling, whichever one was asked for.
  expect(answer('no/such_thing')).toMatchObject({ok: false, status: 0, msg: '未知接口：no_such_thing'});
});

test('a saved world comes back whole, and a reset one is fresh', () => {
  answer('ordlist_no_accept', {order_id: seeded.open, reason: '地址偏远'});
  // The text is taken after the refusal, so the reset has to undo it and the load has to bring it
  // back.
  const text = platform.save();
  platform.reset();
  expect(answer('ordlist_show', {order_id: seeded.open}).data.is_no_accept).toBe('0');
  platform.load(text);
  expect(answer('ordlist_show', {order_id: seeded.open}).data).toMatchObject({
    is_no_accept: '1',
    no_accept_order_txt: '地址偏远',
  });
  // Neither the load nor the reading in between may alter anything, or the two texts would differ.
  expect(platform.save()).toBe(text);
});

test('one fact shows under all its names', () => {
  const before = [platform.loginRecord('10009'), answer('user_center', {}, '10009').data];
  expect(before).toMatchObject([
    {renzheng_sf: '', payment_password: ''},
    {is_card: '0', is_complete: '1'},
  ]);
  // The record is changed directly, not by a request: the three answers below can only follow if
  // each is derived from this one field.
  const member = platform.world.members.find(({member_id}) => member_id === '10009')!;
  member.real_name.state = 'passed';
  expect(platform.loginRecord('10009').renzheng_sf).toBe('1');
  expect(answer('user_user_auth', {}, '10009').data.is_card).toBe('1');
  expect(answer('ordlist_list', {type: '1'}, '10009').data.store).toMatchObject({is_sfrz: '1', is_honest: '0'});
  const {city_id} = member;
  // The rank in the user centre comes from a different board for each of the two members. It is
  // text there and a number on the board, hence the String.
  for (const [id, board] of [
    ['10001', 'order_receive_contry_new'],
    ['10002', 'order_order_contry_new'],
  ] as const)
    expect(answer('user_center', {}, id).data.member_order_rank).toBe(
      String(answer(board, {city_id}, id).data.self_rank.rank),
    );
});

test('of what happens, a member is pushed what is switched on', () => {
  platform.decide('withdrawal:873', 'pass');
  // The decision has just added its notice, so that one stands last; anything that notifies in
  // between would take its place.
  const [paid, offer] = [
    platform.world.notices.at(-1)!,
    platform.world.notices.find(({new_type}) => new_type === '1')!,
  ];
  // Asks anew at each call, since a switch also counts for notices that were there before it was
  // turned.
  const pushed = () => [paid, offer].map(isPushed);
  expect(pushed()).toEqual([true, true]);
  answer('push_setting_save', {field: 'is_money', value: '0'}, paid.member_id);
  expect(pushed()).toEqual([false, true]);
  answer('push_setting_save', {field: 'is_new_order', value: '0'}, offer.member_id);
  expect(pushed()).toEqual([false, false]);
});

test('a password needs the code that was sent, and papers a look by the platform', () => {
  const ask = (path: string, params = {}) => answer(path, params, '10009');
  const member = platform.world.members.find(({member_id}) => member_id === '10009')!;
  platform.smsCodes[member.mobile] = '4321';
  const setPassword = (captcha: string) => ask('user/pay_password_mobile', {captcha, user_pwd: '654321'}).ok;
  // The calls run from left to right: a wrong code leaves the sent one valid, the right one uses
  // it up, and so the same code fails the second time.
  expect([setPassword('1234'), setPassword('4321'), setPassword('4321')]).toEqual([false, true, false]);

  const card = () => ask('user_center').data.is_card;
  for (const [realname, state] of [
    ['驳回', '2'],
    ['江初芽', '1'],
  ]) {
    // Without pictures of the card the request leads to '2' at once; with both it waits as '0'.
    ask('store_certification/save', {type: '0', realname});
    expect(card()).toBe('2');
    ask('store_certification/save', {type: '0', realname, idcard_image1: 'front', idcard_image2: 'back'});
    expect(card()).toBe('0');
    // Sets the request back by a minute, so that the decision is due without waiting. Which way it
    // goes depends on the name sent.
    member.real_name.time -= 60;
    expect(card()).toBe(state);
  }
});

test('nobody reads what belongs to others or needs a login', () => {
  expect(platform.answer({kind: '0', path: 'user_center', params: {}})).toMatchObject({ok: false});
  expect(answer('buyer_show', {order_id: seeded.open}, '10010').ok).toBe(false);
  expect(answer('seller_show_new', {order_id: seeded.taken}, '10010').ok).toBe(false);
  // Another shop's order can still be opened, but without the receiver's name and number.
  expect(answer('ordlist_show', {order_id: seeded.taken}, '10010').data).toMatchObject({
    receive_mobile: '',
    receive_name: '',
  });
});

test('staff see what their group may see, until their account is switched off', () => {
  const {token} = platform.loginRecord('10002', '61');
  const found = () => {
    const {text} = platform.answer({kind: '0', path: 'order/find_order', params: {size: 100}, token});
    // A refused request has no data, which makes the length undefined rather than 0.
    return JSON.parse(text).data?.length;
  };
  const {groups, accounts, orders} = platform.world;
  expect(found()).toBeGreaterThan(1);
  groups.find(({group_id}) => group_id === '81')!.show_order = '0';
  // Only the first order belongs to the account now. With show_order at '0' that is the one it
  // still finds.
  for (const [at, order] of orders.entries()) order.account_id = at ? '' : '61';
  expect(found()).toBe(1);
  // The token was given out before this, so the account has to be looked at on each request and
  // not just at login.
  accounts.find(({account_id}) => account_id === '61')!.enabled = false;
  expect(found()).toBeUndefined();
});

test('listeners hear of writes only', () => {
  jest.useFakeTimers();
  // Done before the listener is added, so that what a tick may write is not heard.
  platform.tick();
  const heard = jest.fn();
  const stop = platform.onChange(heard);
  answer('user_center');
  jest.runAllTimers();
  expect(heard).not.toHaveBeenCalled();
  answer('ordlist_no_accept', {order_id: seeded.alsoOpen, reason: '其他'});
  answer('ordlist_no_accept', {order_id: seeded.open, reason: '其他'});
  jest.runAllTimers();
  // Both writes came before the timers ran, so they are told in one call.
  expect(heard).toHaveBeenCalledTimes(1);
  stop();
  jest.useRealTimers();
});

test('two windows are two shops in one world: only the first to check gets the order', () => {
  // The saved text is all that passes from one window to the other.
  let kept = platform.save();
  // Each call comes from another window, which takes the world over as the last one left it.
  const inWindowOf = (member: string, path: string) => {
    platform.load(kept);
    const told = answer(path, {order_id: seeded.open}, member);
    kept = platform.save();
    return told;
  };
  expect(inWindowOf('10001', 'ordlist_accept_queue').ok).toBe(true);
  expect(inWindowOf('10004', 'ordlist_accept_queue').ok).toBe(true);
  // The shop that queued second checks first and gets the order; having queued earlier does not
  // help the other one.
  expect(inWindowOf('10004', 'ordlist_accept_check').data.type).toBe('10');
  expect(inWindowOf('10001', 'ordlist_accept_check').data.type).toBe('2');
});

test('area ids: a municipality has its districts where others have cities', () => {
  // Counts the ids from the province down, which come joined by commas.
  const ids = (area_name: string) => answer('delivery_area', {area_name}).data?.area_id.split(',').length;
  // Beijing's district hangs directly below it, so it has two ids where the district of Hangzhou
  // has three.
  expect([ids('浙江省,杭州市,西湖区'), ids('北京市,朝阳区'), ids('云南省,昆明市')]).toEqual([3, 2, 2]);
  expect(answer('delivery_area', {area_name: '不存在'}).ok).toBe(false);
  const beijing = answer('index/area_list', {parent_id: '2'}).data;
  expect(beijing).toContainEqual(expect.objectContaining({area_name: '朝阳区', hava_child: 0}));
});

test('an area is hard to deliver to while its orders find no shop', () => {
  const areas = (city_id = '') => answer('index_new/get_risk_area', {city_id}, '10002').data;
  const {city_id} = platform.world.orders[0]!;
  expect(areas()).toMatchObject({type_1_num: 1, total: 2, list: [{area_info: '北京市 朝阳区', type: 1}, {type: 3}]});
  // Changes the state of every order in that city: its entry goes from the list, the one elsewhere
  // stays, and asking for the city alone finds none.
  for (const order of platform.world.orders) if (order.city_id === city_id) order.order_state = '55';
  expect([areas().total, areas(city_id).total]).toEqual([1, 0]);
});

test('a picture keeps its name on every way back from a form', () => {
  const {url, file_name} = platform.keepUpload('data:image/png;base64,AAAA', 'door photo.png');
  const shop = platform.world.shops[0];
  const {store_id} = shop;
  const {store_info} = answer('store_store_info', {store_id}).data;
  // What follows the last slash: the name under which a picture is kept, with any query still on
  // it.
  const last = (address: string) => address.slice(address.lastIndexOf('/') + 1);
  // Sends all the store info back as a form would, with just the two picture fields replaced.
  const save = (store_label: string, store_environment: string) =>
    answer('store_store_edit', {...store_info, store_id, store_label, store_environment}).ok;
  const [first, second] = shop.store_environment;
  // The label goes in as the bare file name and the surroundings as the ends of their addresses;
  // the record must hold plain names for each.
  expect(save(file_name, store_info.store_environment.slice(0, 2).map(last).join(','))).toBe(true);
  expect([shop.store_label, ...shop.store_environment]).toEqual([file_name, first, second]);
  expect(answer('user_center').data.store_label).toBe(url);
  // Full addresses, one of them with a size behind it, have to shrink to the same name.
  expect(save(last(url), `${url},${url}?size=100`)).toBe(true);
  expect([shop.store_label, ...shop.store_environment]).toEqual([file_name, file_name, file_name]);
});

test('no two subjects answer the same request', () => {
  const paths = handlerTables.flatMap(Object.keys);
  // indexOf gives the first place of a path, so a repeated one is kept by the filter and named
  // when the test fails.
  expect(paths.filter((path, at) => paths.indexOf(path) !== at)).toEqual([]);
});
