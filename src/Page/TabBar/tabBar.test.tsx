/*
 * Plays through the main tabs as visitors and as members of different user types: launch advert,
 * pop-ups, publish dialog, choice of roles, guide and counted category taps. Tests open the app,
 * drive it by presses, host events or store dispatches, then check route, texts or stored data.
 * Some state, such as `Showing` and the store, lives outside the components, so several tests set
 * or read it directly. Waits between steps let dialogs and requests finish before the next press
 * or check.
 */
import {act, screen} from '@testing-library/react-native';
import {StyleSheet} from 'react-native';
import {refuse} from '../../../standin/platform/answers';
import {handlers} from '../../../standin/platform/subjects';
import {openApp, settle} from '../../../test/openApp';
import {forgetMemberGlobals, Showing, setAppConfigData, ZQTabBarIndex} from '../../globals';
import {Event_ToMainPage, EventName_OPEN_NEW_USER_GUIDE, emit} from '../../host/events';
import {LocalStorage} from '../../host/LocalStorage';
import {NativeApi} from '../../host/NativeApi';
import {HomeJumpAdv_CacheKey} from '../../host/storageKeys';
import type {UserType} from '../../model/userType';
import {GoBack, GoToRoot} from '../../navigation';
import {store} from '../../store';
import {changeUserType} from '../../store/zqData';
import {SCREEN_WIDTH} from '../../style';
import {GrowerCategoryClickStats} from './GrowerCategoryClickStats';
import {PublishEntryType, publishEntries} from './publish/publishEntries';

const advert = {adv_id: '984', ikey: '3008', imgUrl: 'x', title: '花材节'};
/**
 * Prepares an advert and a deduction pop-up together, so that a test can tell which of them comes
 * first.
 */
const startWithAdvert = async () => {
  // Both lines clear global state before the app opens, so that nothing set earlier decides
  // whether the advert appears.
  Showing.HomePageCanGetAdv = false;
  setAppConfigData({});
  return openApp({
    tabs: true,
    as: 'receiver',
    world(world) {
      world.configuration = {launch_adv: advert};
      world.home = {show_deduction_modal: '1', deduction_amount: '5.00'};
    },
  });
};

test('the home waits with its pop-ups until the launch advert has gone by itself', async () => {
  const app = await startWithAdvert();
  await app.sees(/^跳过\d/);
  // The checks pin a window, not a moment: after six the pop-up is still held back, and after nine
  // in all the advert has gone and the pop-up is there.
  await app.wait(6);
  await app.seesNot('花材抵扣金待使用');
  await app.wait(3);
  await app.seesNot(/^跳过/);
  await app.sees('花材抵扣金待使用');
});

test('a tap on the launch advert opens it, and no pop-up follows', async () => {
  const app = await startWithAdvert();
  await app.press('花材节');
  expect(app.route).toBe('RankMainPage');
  expect(await LocalStorage.get(HomeJumpAdv_CacheKey)).toMatchObject({adv_id: '984'});
  // Gives a late pop-up time to appear before its absence is checked.
  await app.wait(1);
  await app.seesNot('花材抵扣金待使用');
});

test('the publish dialog asks visitors to log in, and closes on the way to a tab', async () => {
  const app = await openApp({tabs: true});
  await app.wait(1);
  await app.press('发布');
  await app.wait(1);
  await app.press('提反馈');
  // A visitor's press leaves the route alone and brings up the login instead.
  expect(app.route).toBe('TabBarPage');
  await app.sees(/苔与云雀/);
  app.host.logIn('10001');
  await app.wait(1);
  // The login does not resume the first press; the dialog is still open and the tile is pressed
  // again.
  await app.press('提反馈');
  expect(app.route).toBe('AddFeedbackPage');
  act(() => GoBack());
  await app.wait(1);
  // Returning from the feedback page finds the dialog still open. This tile leads to a tab, so the
  // route stays the same and only the closed dialog shows that it worked.
  await app.press('接订单');
  await app.wait(1);
  expect(app.route).toBe('TabBarPage');
  await app.seesNot('提反馈');
});

test('a login on the way to publish something brings no pop-up of the home over the dialog', async () => {
  const app = await openApp({
    tabs: true,
    world(world) {
      // Makes the pop-up due, so that its absence at the end means it was held back.
      world.home = {show_deduction_modal: '1', deduction_amount: '5.00'};
    },
  });
  await app.wait(1);
  await app.press('发布');
  await app.wait(1);
  await app.press('提反馈');
  await app.press(/苔与云雀/);
  await app.wait(5);
  await app.sees('提反馈');
  await app.seesNot('花材抵扣金待使用');
});

test('every tile of the publish dialog leads somewhere', async () => {
  const app = await openApp({tabs: true, as: 'receiver'});
  await app.wait(2);
  for (const {title, type, open} of publishEntries) {
    // This entry goes to a tab and would leave the route at 'TabBarPage', which the check below
    // takes for a failure.
    if (type === PublishEntryType.RECEIVE_ORDER) continue;
    // Without the return to the root, the page opened by the previous tile would satisfy the check
    // for this one.
    GoToRoot();
    await settle(600);
    void open(() => {});
    await settle(600);
    // The title stands on both sides so that a failure names the tile.
    expect([title, app.route !== 'TabBarPage']).toEqual([title, true]);
  }
});

// Each supplier presses the entry of the other selling mode and must be told why it is closed,
// without leaving the tabs.
test.each([
  ['citySupplier', '批发卖花材', /同城店铺”/],
  ['supplier', '卖同城花材', /商城店铺”/],
] as const)('%s cannot sell beyond the mode of the shop', async (as, entry, reason) => {
  // The login record does not tell how the supplier sells.
  forgetMemberGlobals();
  // The refusal covers only the opening of the app and is lifted before the press, so the mode is
  // missing at launch but can be had when the entry needs it.
  const lost = jest.spyOn(handlers, 'hc_supplier_user_checkOpenSupplier').mockImplementation(() => refuse(''));
  const app = await openApp({tabs: true, as});
  lost.mockRestore();
  act(() => void store.dispatch(changeUserType('RECEIVE')));
  await app.wait(1);
  await app.press('发布');
  await app.wait(1);
  await app.press(entry);
  await app.sees(reason);
  expect(app.route).toBe('TabBarPage');
});

// For OLDER and RECEIVE the page table holds '' at index 3, so a request for that tab has to open
// a separate page. A `url` in the event must not change this.
test.each([
  ['receiver', {index: 3}, 'WebViewPage'],
  ['older', {index: 3}, 'TIMMessageListPage'],
  ['receiver', {index: 3, url: 'https://mall.zinquo.example/#/goods?id=1'}, 'WebViewPage'],
] as const)('%s is never sent to a tab without a page: %j', async (as, wanted, route) => {
  const app = await openApp({tabs: true, as});
  await app.wait(1);
  emit(Event_ToMainPage, wanted);
  await app.at(route);
});

test('a newcomer chooses roles, which are kept and not asked for again', async () => {
  const app = await openApp({tabs: true, as: 'older'});
  await app.wait(1);
  // Submitting with nothing chosen brings a prompt and keeps the dialog open.
  await app.press('提交');
  await app.sees('请选择角色');
  await app.press('接单花店');
  await app.wait(1);
  await app.press('提交');
  await app.wait(1);
  expect(app.world.members.find(({member_id}) => member_id === '10008')!.identities).toEqual(['RECEIVE']);
  // The flag has to be released once the dialog closes.
  expect(Showing.isHaveModalShow).toBe(false);
  const again = await openApp({tabs: true, as: 'older', again: true});
  await again.wait(1);
  await again.seesNot(/您是哪种角色|身份未设置/);
});

test.each([
  ['newShop', /^新人专区/],
  ['releaser', /^我的下单，\d+单待处理/],
] as const)('over the home of %s nothing hides what earns money, from the first moment', async (as, label) => {
  const app = await openApp({tabs: true, as});
  await app.sees('最近消息');
  await app.wait(1);
  let view = screen.getByLabelText(label).parent;
  // Climbs to the nearest ancestor that has a transform, since the shift sits on a wrapper of the
  // labelled view. If there is none, `view` ends as null and the next step throws, which fails the
  // test.
  while (!StyleSheet.flatten(view?.props.style)?.transform) view = view!.parent;
  // Reads the first transform only, so `translateX` must stay first in that list.
  const [{translateX}] = StyleSheet.flatten(view.props.style).transform;
  // Cards keep twenty points from the edge, so the folded button covers none of their prices and buttons.
  expect(translateX).toBeGreaterThanOrEqual(SCREEN_WIDTH - 20);
});

test('who registers with a new number chooses roles, and keeps the way to its gifts until all are claimed', async () => {
  // A function, because the screen must be queried afresh at each check.
  const hasGifts = () => screen.queryAllByLabelText('新人专区').length > 0;
  const app = await openApp({tabs: true});
  app.host.outcomes.login = 'number:13511112222';
  await app.press('我的');
  await app.tap('登录/注册');
  await app.wait(1);
  await app.press('首页');
  await app.press('接单花店');
  await app.press('提交');
  await app.wait(1);
  expect(hasGifts()).toBe(true);
  const {member_id} = app.world.members.find(({mobile}) => mobile === '13511112222')!;
  const shop = app.world.shops.find(each => each.member_id === '10009')!;
  // Copies an existing shop under the new member and another id, to show that having a shop does
  // not end the offer while gifts remain.
  app.world.shops.push({...shop, member_id, store_id: '88'});
  const again = await openApp({tabs: true, again: true});
  await again.wait(1);
  expect(hasGifts()).toBe(true);
  // Records all four gift types as claimed. This changes only the platform's data, so a push
  // follows before the app is checked again.
  again.world.gifts.push(...[1, 2, 3, 4].map(type => ({member_id, type, time: 0})));
  again.host.receivePush('', '');
  await again.wait(1);
  expect(hasGifts()).toBe(false);
});

// In both rows the home belongs to the role pressed first.
test.each([
  [['花材批发商', '花艺师'], 'SUPPLIER'],
  [['接单花店', '花艺机构'], 'RECEIVE'],
])('who registers as %j begins at the home of %s', async (titles, home) => {
  const app = await openApp({tabs: true});
  // Starting from RECEIVE, the first row proves that the home changes and the second that it
  // stays.
  act(() => void store.dispatch(changeUserType('RECEIVE')));
  app.host.outcomes.login = 'number:13511112222';
  NativeApi.getLoginfo();
  await app.wait(1);
  for (const title of titles) await app.press(title);
  await app.press('提交');
  await app.wait(1);
  expect(store.getState().zqData.userType).toBe(home);
});

test('what a wholesaler had open neither breaks nor empties the tabs of another identity', async () => {
  const app = await openApp({tabs: true, as: 'supplier'});
  const workAs = async (type: UserType) => {
    act(() => void store.dispatch(changeUserType(type)));
    await app.wait(1);
  };
  await app.wait(2);
  await app.press('售后');
  await workAs('RECEIVE');
  await app.sees('抢单须知');
  await workAs('SUPPLIER');
  // Index 3 has a page for SUPPLIER but '' for RECEIVE, so the switch that follows must fall back
  // to tab 0 instead of showing an empty one.
  await act(async () => emit(Event_ToMainPage, {index: 3}));
  await workAs('RECEIVE');
  expect(ZQTabBarIndex.current).toBe(0);
});

test('the choice of roles goes with its member', async () => {
  const app = await openApp({tabs: true, as: 'older'});
  await app.sees('您是哪种角色？');
  app.host.logOut();
  await app.seesNot('您是哪种角色？');
});

test('the guide comes once for each installation, and frees the screen when it is left', async () => {
  const app = await openApp({tabs: true, as: 'older'});
  await app.wait(1);
  // Closes the choice of roles first, so that the guide has the screen to itself.
  await app.press('关闭');
  await app.wait(1);
  emit(EventName_OPEN_NEW_USER_GUIDE);
  await app.wait(1);
  expect(Showing.isHaveModalShow).toBe(true);
  for (let step = 0; step < 3; step++) await app.press('下一步');
  await app.wait(1);
  await app.seesNot('下一步');
  expect(Showing.isHaveModalShow).toBe(false);
  // The second request in the same installation must show nothing.
  emit(EventName_OPEN_NEW_USER_GUIDE);
  await app.wait(1);
  await app.seesNot('下一步');
});

test('whoever registers on the earlier home is asked for the roles, and then shown around', async () => {
  const app = await openApp({tabs: true});
  act(() => void store.dispatch(changeUserType('OLDER')));
  await app.wait(1);
  app.host.outcomes.login = 'number:13912345678';
  NativeApi.getLoginfo();
  await app.sees('您是哪种角色？');
  await app.wait(1);
  // Closing the question without an answer is enough to let the guide begin.
  await app.press('关闭');
  await app.wait(1);
  for (let step = 0; step < 3; step++) await app.press('下一步');
  await app.wait(1);
  await app.seesNot('下一步');
});

test('taps on mall categories are counted, and none is lost while they are reported', async () => {
  const app = await openApp({tabs: true, as: 'receiver'});
  const stats = GrowerCategoryClickStats.getInstance();
  // The calls are not awaited, so they overlap, and none may overwrite another's count. The number
  // 12 and the string '12' are one category, which gives 3 for '12' and 1 for '7'.
  for (const category of ['12', 12, '12', '7']) void stats._statisticsData(category);
  await settle(10);
  expect(await LocalStorage.get('StatisticsHcGrowerCate')).toEqual([
    {cate_id: '12', nums: 3},
    {cate_id: '7', nums: 1},
  ]);
  app.platform.weather.mode = 'failing';
  void stats._commitData();
  await app.wait(2);
  app.platform.weather.mode = 'fine';
  void stats._commitData();
  // This tap arrives while the report is under way. The reported 3 and 1 are then cleared, and
  // only the new tap on '7' remains stored.
  void stats._statisticsData('7');
  await app.wait(2);
  expect(await LocalStorage.get('StatisticsHcGrowerCate')).toEqual([{cate_id: '7', nums: 1}]);
});

test("a florist's lessons are read whenever their tab is chosen", async () => {
  const app = await openApp({tabs: true, as: 'florist'});
  // As HYTEACHER, the tab at index 1 is the lesson page that `read` counts requests for.
  await act(async () => void store.dispatch(changeUserType('HYTEACHER')));
  const choose = async (index: number) => {
    await act(async () => emit(Event_ToMainPage, {index}));
    await app.wait(2);
  };
  const answer = jest.spyOn(app.platform, 'answer');
  const read = async () => {
    await choose(0);
    // Empties the recorded calls in place, so that only requests caused by choosing tab 1 are
    // counted.
    answer.mock.calls.splice(0);
    await choose(1);
    return answer.mock.calls.filter(([{path}]) => path === 'hy_lession_getUserLession').length;
  };
  // Meanwhile the other tabs are built, which brings news of the member.
  await read();
  await read();
  // Exactly one request per choice: 0 would leave old lessons on screen, 2 would ask twice for the
  // same thing.
  expect([await read(), await read()]).toEqual([1, 1]);
  answer.mockRestore();
});
