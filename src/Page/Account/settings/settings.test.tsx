/*
 * Drives the app through its settings, push, diagnosis, deposit and account-binding screens. Most
 * tests open a route with openApp as a certain person, tap and read the texts on the screen, and
 * then look at the app's world, local storage or a spy. The world and the host can be changed
 * while the app is open, which is how the tests check that a screen follows a new shop, a passed
 * check or a lost connection. The tests of versionField and forPhone call the function directly
 * and open no app.
 */
import {act} from '@testing-library/react-native';
import {done} from '../../../../standin/platform/answers';
import {handlers} from '../../../../standin/platform/subjects';
import {openApp} from '../../../../test/openApp';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {forPhone} from '../deposit/DepositWhyRulePage';
import {versionField} from './AppUpdate';

// Each row holds the person, the texts that must be there and those that must not. With undefined
// nobody is logged in. The last row covers a login that may leave but not switch accounts.
test.each([
  [undefined, ['立即登录'], ['退出登录', '切换账号', '个人资料']],
  ['receiver', ['切换账号', '退出登录', '订单推送区域'], ['立即登录']],
  ['deliverer', ['退出登录'], ['切换账号', '账号与绑定', '订单推送区域', '店铺资料']],
] as const)('the settings of %s', async (as, sees, seesNot) => {
  const app = await openApp({as, route: 'UserSetupPage'});
  // Presence is checked first, so that absence is looked for on a screen that has been drawn.
  for (const text of sees) await app.sees(text);
  for (const text of seesNot) await app.seesNot(text);
});

test('what a shop hears of new orders is set by area; whoever has no shop is asked to open one', async () => {
  const shop = await openApp({as: 'receiver', route: 'UserSetupPage'});
  await shop.tap('订单通知设置');
  await shop.at('OrderPushAreaManagerPage');
  // Kept from the first app, so that the second, opened without shops, can be given the same ones
  // later.
  const {shops} = shop.world;
  const other = await openApp({as: 'receiver', world: world => void (world.shops = []), route: 'UserSetupPage'});
  await other.tap('订单通知设置');
  await other.sees(/请先开通店铺/);
  await other.tap('取消');
  await other.seesNot('订单推送区域');
  // This changes the world only. The app learns of it through updateLocalData, and the row must
  // then appear without the screen being opened again.
  other.world.shops = shops;
  act(() => NativeApi.updateLocalData());
  await other.sees('订单推送区域');
});

test('caches go, what the member chose stays', async () => {
  const app = await openApp({as: 'receiver', route: 'UserSetupPage'});
  // The first key goes because it contains one of the parts that clearCaches looks for, though the
  // numbers behind it are in no list. BACKTO_ORDERLIST is in neither list and must stay.
  await LocalStorage.save('WaitReceiveOrderDetailPage_701_10001', {a: 1});
  await LocalStorage.save('zq_city_area_data', [1]);
  await LocalStorage.save('BACKTO_ORDERLIST', '1');
  await app.tap('清除缓存');
  await app.tap('确定');
  await app.sees('缓存信息已清理完成');
  // clearCaches loads the web pages from a timer that starts after the toast and that nobody
  // awaits, so the toast alone doesn't mean that all is done.
  await app.wait(2);
  expect(
    await Promise.all(
      ['WaitReceiveOrderDetailPage_701_10001', 'zq_city_area_data', 'BACKTO_ORDERLIST'].map(key => recall(key)),
    ),
  ).toEqual([null, null, '1']);
  // This key is among those removed, so a version found here was written again after the clearing.
  expect(await recall('EventName_WebBase_Local_AppVersion')).toBe('6.2.0');
});

test('a newer app is offered part by part of its version', async () => {
  const app = await openApp({as: 'receiver', route: 'UserSetupPage'});
  await app.tap('检查更新');
  await app.sees('当前已是最新版本');
  await app.tap('知道了');
  // Tells a comparison by numbers from one by text: against 6.2.0, for example, 10 is more than 2,
  // but '1' sorts before '2'.
  app.world.configuration.newest_version = '6.10.0';
  await app.tap('检查更新');
  await app.sees('检测到有新版本：6.10.0');
});
// Redmi shares the field of another maker, HONOR is matched in spite of its capitals, and samsung
// gets the field without a suffix.
test.each([
  ['Redmi', 'app_android_new_version_xiaomi'],
  ['HONOR', 'app_android_new_version_honor'],
  ['samsung', 'app_android_new_version'],
])('%s phones read %s', (maker, field) => expect(versionField(maker)).toBe(field));

test('push messages go off after a warning; without the phone’s permission the member decides', async () => {
  const told = jest.fn();
  const app = await openApp({as: 'receiver', route: 'MessagePushSettingPage', params: {callback: told}});
  // A function, so that each expectation reads the list as it is at that moment.
  const off = () => app.world.message_settings.find(({member_id}) => member_id === '10001')?.push_off;
  await app.sees('订单推送区域设置');
  await app.turn('发票提醒', false);
  await app.sees('关闭后，将收不到发票提醒，确认要关闭吗？');
  await app.tap('仍要关闭');
  await app.wait(1);
  expect(off()).toEqual(['is_invoice']);
  // The second warning is declined, so the list must still hold the first entry alone.
  await app.turn('新订单提醒', false);
  await app.tap('不关闭');
  expect(off()).toEqual(['is_invoice']);
  await app.tap('返回');
  await app.wait(1);
  expect(told).toHaveBeenCalledTimes(1);
});

test('the diagnosis says what keeps orders away, and leads to the remedy', async () => {
  const app = await openApp({as: 'newShop', route: 'AppPermissionManagementPage'});
  await app.sees('是否是店铺：是');
  await app.sees('是否实名认证：否');
  await app.tap('立即缴纳 >');
  await app.sees(/使用充值等功能需完成实名认证/);
  // The check passes on the platform only, and the page doesn't know yet. Losing and regaining the
  // connection makes it ask again, after which the same link leads to the deposit instead of the
  // question about the name.
  app.platform.decide('real_name:10009', 'pass');
  app.host.setOnline(false);
  await app.sees('网络状态：错误');
  app.host.setOnline(true);
  await app.sees('是否实名认证：是');
  await app.tap('立即缴纳 >');
  await app.at('V2DepositPage');

  // Without a shop, the rows marked ofShop in orderRights are left out, the deposit among them.
  const buyer = await openApp({as: 'buyer', route: 'AppPermissionManagementPage'});
  await buyer.sees('是否是店铺：否');
  await buyer.seesNot(/是否缴纳诚信保证金/);
});

test('a permission that the phone asks for no more is given in its settings', async () => {
  const app = await openApp({as: 'receiver', route: 'AppPermissionManagementPage'});
  // The request for the permission is answered with a no, so the tap has to end in the phone's
  // settings, opened exactly once.
  app.host.outcomes.permission = {4: false};
  const settings = jest.spyOn(NativeApi, 'gotoSystemSetting');
  await app.tap('去设置 >');
  expect(settings).toHaveBeenCalledTimes(1);
});

// The number 48 stands in a style and in the text: 48px becomes 24px, while 48小时 has to stay as it
// is.
test('the deposit’s rules shrink in their tags only', () => {
  expect(forPhone('<h1 style="font-size:48px">保证金2600元</h1><p style="font-size:26px">48小时</p>')).toBe(
    '<h3 style="font-size:24px">保证金2600元</h3><p style="font-size:15px">48小时</p>',
  );
});

test('the deposit asks for shop and name first', async () => {
  // Two different answers for store_id must both read as having no shop.
  for (const store_id of ['', 0]) {
    jest.spyOn(handlers, 'user_center').mockReturnValue(done({store_id, is_card: '1'}));
    const app = await openApp({as: 'buyer', route: 'HonestPlan'});
    await app.tap('立即缴纳保证金');
    await app.sees('当前尚未开通花店身份，立即开通花店身份');
  }
  // Otherwise the mocked user_center would answer for the visitors below as well.
  jest.restoreAllMocks();
  const visitor = await openApp({route: 'HonestPlan'});
  // The tap asks for a login, which ends as this member, and the payment then goes on to its next
  // question.
  visitor.host.outcomes.login = '10009';
  await visitor.tap('立即缴纳保证金');
  await visitor.sees('缴纳保证金需先实名认证，立即前往实名认证');
  // Whoever thought better of it and logs in later, for something else, is not asked to pay.
  const other = await openApp({route: 'HonestPlan'});
  // A declined login must also drop the payment that waited for it. The wait after the later login
  // gives a leftover question time to show up before its absence is checked.
  other.host.outcomes.login = 'declined';
  await other.tap('立即缴纳保证金');
  await act(async () => other.host.logIn('10009'));
  await other.wait(1);
  await other.seesNot('缴纳保证金需先实名认证，立即前往实名认证');
});

// The answer names wx only. 微博 is drawn all the same but must not offer 去绑定, hence exactly one
// such text.
test('an outside login reads as unbound only where the servers say so', async () => {
  jest.spyOn(handlers, 'user_get_bind_list').mockReturnValue(done({wx: ''}));
  const app = await openApp({as: 'receiver', route: 'ThirdAccountPage'});
  await app.sees('微博');
  expect(app.screen.getAllByText('去绑定')).toHaveLength(1);
});
