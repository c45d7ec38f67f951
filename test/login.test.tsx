import {act} from '@testing-library/react-native';
import {
  AppIsLogin,
  AppLoginInfo,
  HyUserCenterData,
  SubAccountLimit,
  ZQTabBarIndex,
  ZqMessageCountData,
} from '../src/globals';
import {addListener, EventName_AppDataRefreshListener} from '../src/host/events';
import {HostSecrets} from '../src/host/HostModules';
import {LocalStorage} from '../src/host/LocalStorage';
import {NativeApi} from '../src/host/NativeApi';
import {UserAccountKey} from '../src/host/storageKeys';
import type {RecentAccount} from '../src/model/login';
import {haveLimit, PushToPage} from '../src/navigation';
import {store} from '../src/store';
import {platform} from '../standin/platform';
import {type App, openApp, people, settle} from './openApp';

/** What a screen reader calls the buttons at the foot; one of them is a picture. */
const namesOfTabs = ({screen, within}: App): string[] =>
  screen
    .getAllByRole('tab')
    .map(tab => tab.props.accessibilityLabel ?? within(tab).getAllByText(/./)[0]!.props.children);

test.each([
  ['receiver', ['首页', '接单', '发布', '微店', '我的']],
  ['releaser', ['首页', '订单管理', '发布', '微店', '我的']],
  ['supplier', ['首页', '订单管理', '发布', '消息', '我的']],
  ['florist', ['首页', '课程管理', '发布', '消息', '我的']],
  ['school', ['首页', '课程管理', '发布', '消息', '我的']],
  ['older', ['首页', '接单', '发布', '消息', '我的']],
] as const)('%s finds the tabs of the role', async (as, labels) => {
  // Without `tabs: true`, `openApp` registers an empty main page and there would be no tabs to
  // find.
  const app = await openApp({tabs: true, as});
  expect(namesOfTabs(app)).toEqual(labels);
});

test('each change of tab is told once, and choosing the same tab again is none', async () => {
  const app = await openApp({tabs: true, as: 'receiver'});
  const told: number[] = [];
  const listening = addListener(EventName_AppDataRefreshListener, ({index}) => told.push(index));
  const tabs = namesOfTabs(app);
  // The second tap on tab 1 adds nothing, so four taps tell 1, 4, 0.
  for (const tab of [tabs[1], tabs[1], tabs[4], tabs[0]]) {
    await app.press(tab!);
    await app.wait(1);
  }
  // Removed before the expectations, so that a failing one leaves no listener behind for later
  // tests.
  listening.remove();
  expect(told).toEqual([1, 4, 0]);
  expect(ZQTabBarIndex.current).toBe(0);
});

test('when the host reads its login record again, the app knows what has changed', async () => {
  const app = await openApp({tabs: true, as: 'receiver'});
  app.world.printers = [];
  NativeApi.updateLocalData();
  await app.settle();
  expect([AppLoginInfo, store.getState().user.memberInfo]).toMatchObject([
    {is_bind_printer: '2'},
    {is_bind_printer: '2'},
  ]);
});

test('a logout returns to the first tab and leaves nothing of the member', async () => {
  const app = await openApp({tabs: true, as: 'receiver'});
  await app.wait(1);
  // Both keys end in the member's id, yet the logout removes only the answer with its expiry time;
  // the plain choice stays.
  await LocalStorage.save('some_answer_10001', {data: {secret: 1}, expired_time: 9999999999});
  await LocalStorage.save('choice_10001', 'kept');
  // Leaves the first tab, as index 0 after the logout would otherwise prove nothing.
  await app.press('我的');
  app.host.logOut();
  await app.wait(1);
  expect(ZQTabBarIndex.current).toBe(0);
  expect([AppIsLogin, AppLoginInfo, HyUserCenterData, SubAccountLimit]).toEqual([false, null, null, null]);
  expect(ZqMessageCountData).toEqual({});
  const {user, zqData, hyUser, hcData} = store.getState();
  expect([
    user.memberInfo,
    user.zqMessage_unread,
    zqData.userCenterData,
    zqData.supplierInfo,
    hyUser.memberInfo,
    hcData.hcMineData,
  ]).toEqual([{}, {}, {}, {}, {}, {}]);
  expect(await LocalStorage.get('some_answer_10001')).toBeNull();
  expect(await LocalStorage.get('choice_10001')).toBe('kept');
});

test('a sub-account may only what its codes say, and a main account afterwards everything', async () => {
  const app = await openApp({tabs: true, as: 'dispatcher'});
  expect(haveLimit('buyer')).toBe(true);
  expect(haveLimit('grab_order')).toBe(false);
  PushToPage('SubAccountSetPage');
  await app.sees(/暂无该功能权限/);
  expect(app.route).toBe('TabBarPage');
  // The same member 10002, now without account 61, so only the sub-account's limits can make the
  // difference.
  app.host.logIn(people.releaser.member);
  await app.wait(1);
  expect(haveLimit('grab_order')).toBe(true);
  // The empty list goes with full rights here, so it must be read together with `isSubAccount`.
  expect(store.getState().zqData).toMatchObject({isSubAccount: false, subAccountLimit: []});
});

test('who is switched off while working reads why; who logs out or changes the account does not', async () => {
  const why = /子账号已被主账号停用/;
  const app = await openApp({as: 'deliverer', route: 'OrderListMainPage'});
  app.world.accounts.find(({account_id}) => account_id === people.deliverer.account)!.enabled = false;
  NativeApi.updateLocalData();
  await app.sees(why);
  expect(app.route).toBe('TabBarPage');
  await app.tap('知道了');
  for (const leaves of [() => NativeApi.exitLogin(), () => app.host.logIn('10001')]) {
    // Account 62 stays switched off in this world, so each round works as 61 before it leaves.
    app.host.logIn('10002', '61');
    await app.wait(1);
    leaves();
    await app.wait(1);
    await app.seesNot(why);
  }
});

test('a sub-account does not keep the entries of the account before', async () => {
  const app = await openApp({tabs: true, as: 'receiver'});
  await app.wait(1);
  await app.press('接单');
  await app.sees('通知设置');
  // The member stays 10001 and only the account changes, so comparing member ids would miss it.
  await act(async () => app.host.logIn('10001', '62'));
  await app.seesNot('通知设置');
});

test('the phone remembers five accounts, the newest first, and their tokens apart', async () => {
  const app = await openApp({tabs: true});
  // As an older version has left it.
  await LocalStorage.save(UserAccountKey, [{member_id: 10002, token: 'old'}]);
  // Six different members log in, 10002 twice: it moves to the front without a duplicate, despite
  // the numeric id saved above, and 10001 drops out as the sixth.
  for (const member of ['10001', '10002', '10003', '10004', '10005', '10006', '10002']) {
    app.host.logIn(member);
    await settle(500);
  }
  const list = (await LocalStorage.get<RecentAccount[]>(UserAccountKey)) ?? [];
  expect(list.map(({member_id}) => member_id)).toEqual(['10002', '10006', '10005', '10004', '10003']);
  expect(JSON.stringify(list)).not.toContain(AppLoginInfo?.token);
});

test('a login record may hold its ids as numbers, and 0 where there is no shop', async () => {
  // Taken before the spy is set, or the mock would call itself without end.
  const {loginRecord} = platform;
  const record = jest
    .spyOn(platform, 'loginRecord')
    .mockImplementation((...who) => ({...loginRecord(...who), member_id: 10007, store_id: 0}) as never);
  await openApp({as: 'buyer'});
  await settle(500);
  // Restored before the expectations, so a failing one cannot leave the mock to later tests.
  record.mockRestore();
  // The number 10007 becomes text, and shop 0 becomes an empty text, not '0'.
  expect(AppLoginInfo).toMatchObject({member_id: '10007', store_id: ''});
  expect(await HostSecrets.read('10007')).toBe(AppLoginInfo?.token);
});
