/*
 * Plays whole journeys of owners and employees through the app: the screens are driven by the
 * words on them, and the outcome is read from the screen, the route or app.world. Each test opens
 * its own app in a role, and may change app.world behind the app's back to act as another device.
 * The weather of app.platform decides how requests fare, so a test that spoils it sets it back to
 * fine before it relies on answers again.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {type App, openApp} from '../../../../test/openApp';
import {AppIsLogin} from '../../../globals';
import {haveLimit, PushToPage} from '../../../navigation';

/**
 * Fills in the pay password dialog. The step before must already have brought it up.
 */
const password = async (app: App) => {
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
};

test('the owner makes a group and an employee, who can do what was ticked until it is taken away', async () => {
  const app = await openApp({as: 'releaser', route: 'SubAccountSetPage'});
  app.host.outcomes.captcha = 'passed';
  await app.tap('权限管理');
  await app.tap('添加权限组');
  // Nothing is ticked yet, so this first confirmation brings the hint instead of a group.
  await app.tap('确定');
  await app.sees('请选择权限角色');
  await app.tap('财务专员');
  await app.tap('确定');
  await app.wait(2);
  await app.sees('财务专员');

  await app.tap('子账号管理');
  await app.tap('添加子账号');
  await app.type('请输入姓名', '林小满');
  await app.tap('请选择');
  await app.tap('财务专员');
  await app.type('请输入手机号码', '139a12340001');
  await app.tap('确认提交');
  // The first submission goes without a code on purpose: it must be stopped before the pay
  // password is asked for.
  await app.sees('请输入验证码');
  await app.tap('获取验证码');
  await app.wait(2);
  await app.type('手机验证码', '888888');
  await app.tap('确认提交');
  // Its answer is lost, the employee is there all the same.
  app.platform.weather.mode = 'swallowing';
  await password(app);
  await app.wait(2);
  app.platform.weather.mode = 'fine';
  expect(app.route).toBe('SubAccountSetPage');
  await app.sees('林小满');

  // The employee just made is the last account in the list. Its id is needed to log in as that
  // person, its group to change the rights further down.
  const {account_id, group_id} = app.world.accounts.at(-1)!;
  app.host.logIn('10002', account_id);
  await app.wait(1);
  // Only the finance role was ticked, so the other two rights have to be missing.
  expect([haveLimit('finance'), haveLimit('seller'), haveLimit('sub_account')]).toEqual([true, false, false]);
  PushToPage('SubAccountSetPage');
  await app.sees('您暂无该功能权限，请联系主账号开通');
  await app.open('DealDetailPage');
  await app.sees('可用余额（元）');
  await app.seesNot(/您暂无该功能权限/);

  // Takes the finance right away while the employee is logged in. Opening the same page as before
  // must now be refused.
  app.world.groups.find(group => group.group_id === group_id)!.applimits = ['app_member|buyer'];
  await app.open('DealDetailPage');
  await app.sees('您暂无该功能权限，请联系主账号开通');
  expect(haveLimit('finance')).toBe(false);

  // New rights hold as soon as a screen was refused, or a message has come.
  const group = app.world.groups.find(group => group.group_id === group_id)!;
  group.applimits.push('app_member|finance');
  PushToPage('DealDetailPage');
  await app.wait(1);
  // The first push still met the old rights and was refused. That refusal brings the new ones, so
  // the same push gets in now.
  PushToPage('DealDetailPage');
  await app.sees('可用余额（元）');
  group.applimits.push('app_member|sub_account');
  app.host.receivePush('', '');
  await app.wait(1);
  expect(haveLimit('sub_account')).toBe(true);
});

test('an employee is changed without a code, switched off with the pay password, and deleted', async () => {
  const app = await openApp({as: 'releaser', route: 'SubAccountEditPage', params: {account_id: '61'}});
  // Looked up anew at each call, so a check sees the account as it is at that moment, and
  // undefined once it is deleted.
  const account = () => app.world.accounts.find(({account_id}) => account_id === '61');
  await app.sees('派单专员');
  await app.seesNot('手机验证码');
  // The row for the code follows the typed number: it appears for the one ending in 62 and goes
  // again for the one ending in 61. The save below therefore needs the pay password alone.
  await app.type('请输入手机号码', '13900000062');
  await app.sees('手机验证码');
  await app.type('请输入手机号码', '13900000061');
  await app.seesNot('手机验证码');
  await app.type('请输入姓名', '唐雨');
  await app.tap('确认提交');
  await password(app);
  await app.wait(2);
  expect(account()?.real_name).toBe('唐雨');

  await app.open('SubAccountDetailPage', {account_id: '61'});
  await app.sees('唐雨');
  // Meanwhile another window has moved him to a group with fewer rights.
  const own = app.world.groups.find(({group_id}) => group_id === account()!.group_id)!;
  app.world.groups.push({...own, group_id: '99', group_name: '学徒'});
  account()!.group_id = '99';
  await app.turn('是否启用', false);
  await password(app);
  await app.sees('已停用');
  // The page was loaded before the move to group 99. Switching the login must not write the old
  // group back.
  expect(account()).toMatchObject({enabled: false, group_id: '99'});
  // Whose group was deleted can be switched all the same.
  account()!.group_id = '';
  await app.turn('是否启用', true);
  await password(app);
  await app.sees('已启用');

  await app.tap('修改');
  await app.type('请输入登录新密码', '新flower1');
  await app.type('请再次输入登录新密码', 'flower2');
  await app.type('请输入支付密码', '123456');
  await app.tap('确认修改');
  await app.sees('两次输入的密码不一致');
  await app.type('请再次输入登录新密码', 'flower1');
  await app.tap('确认修改');
  await app.sees('修改成功');
  // The first field was given 新flower1 and the second flower1, yet they were accepted as equal:
  // the Chinese character is not kept in the password.
  expect(account()?.password).toBe('flower1');

  await app.wait(3);
  await app.tap('删除');
  await app.sees(/删除后将不可恢复/);
  await app.tap('确定');
  await app.wait(2);
  expect(account()).toBeUndefined();
});

test('whoever has no pay password is led to set one first; people who deliver have a group of their own', async () => {
  // The params make this the form for a deliverer and bring the name and the phone, so only the
  // code is left to type.
  const app = await openApp({
    as: 'newShop',
    route: 'SubAccountEditPage',
    params: {identity: '2', assignRoleType: '2', account_name: '阿达', account_phone: '13911112222'},
  });
  await app.sees('添加配送员');
  await app.sees('配送员');
  await app.type('手机验证码', '888888');
  await app.tap('确认提交');
  await app.sees(/新增\/编辑子账号需需验证支付密码。/);
  await app.tap('前往设置');
  await app.at('PasswordSetPage');
  // Being sent off to set a pay password must not leave a half-made employee behind.
  expect(app.world.accounts.some(({account_phone}) => account_phone === '13911112222')).toBe(false);
});

test('a region takes its cities province by province; only confirmed lists are sent', async () => {
  const app = await openApp({as: 'releaser', route: 'RegionListPage'});
  const team = () => app.world.teams[0]!;
  const before = team().city_ids;
  await app.tap('编辑');
  await app.sees('已选2个');
  await app.type('请输入区域名称', '华东区');
  await app.tap('确认提交');
  await app.wait(2);
  // Saving a new name alone keeps the list of cities as it was.
  expect(team()).toMatchObject({team_name: '华东区', city_ids: before});

  await app.tap('编辑');
  // Confirming before the areas are loaded leaves the choice as it was.
  app.platform.weather.mode = 'failing';
  await app.tap('已选2个');
  await app.tap('确定');
  app.platform.weather.mode = 'fine';
  await app.tap('取消');
  await app.tap('已选2个');
  await app.tap('清空');
  await app.tap('取消');
  // The label still says 2 are chosen, so the clearing that was cancelled has not reached the
  // form.
  await app.tap('已选2个');
  await app.tap('选择全部地区');
  await app.sees('取消全部地区');
  await app.tap('东城区');
  await app.tap('确定');
  await app.tap('确认提交');
  await app.wait(2);
  expect(team().city_ids).toContain(before[0]);
  // The region began with 2 cities, so more than ten shows that the choice of all areas was really
  // sent.
  expect(team().city_ids.length).toBeGreaterThan(10);

  await app.tap('删除');
  await app.tap('确定');
  await app.sees('暂无数据');
});

test('an employee who was deleted without an answer leaves the list once the servers are back', async () => {
  const app = await openApp({as: 'releaser', route: 'SubAccountSetPage'});
  app.loseLineAt('sub_account_user_del');
  await app.sees('唐小雨');
  // The word can stand in several rows, so the first one is pressed directly.
  await act(async () => void fireEvent.press(app.screen.getAllByText('删除')[0]!));
  await app.tap('确定');
  await app.wait(1);
  app.platform.weather.mode = 'fine';
  // Nothing is tapped in between: the list has to find out by itself that the deletion went
  // through.
  await app.wait(10);
  await app.seesNot('唐小雨');
});

test('a filter lets go of a group that was deleted', async () => {
  const app = await openApp({as: 'releaser', route: 'SubAccountSetPage'});
  // A copy of one of the owner's groups, so it belongs to the same member. No employee is in it,
  // which is why the filter finds nobody.
  app.world.groups.push({
    ...app.world.groups.find(({member_id}) => member_id === '10002')!,
    group_id: '99',
    group_name: '学徒',
  });
  await app.tap('权限组，全部');
  await app.tap('学徒');
  await app.tap('确定（1）');
  await app.sees('暂无子账号');
  // Removes the group pushed above, which works because it is still the last one. The filter keeps
  // pointing at it until it is opened again.
  app.world.groups.pop();
  await app.tap('权限组，学徒');
  await app.tap('确定');
  await app.sees('唐小雨');
});

test('employees show the new name of their region', async () => {
  const app = await openApp({as: 'releaser', route: 'SubAccountSetPage'});
  await app.sees('派单专员 · 华东组');
  await app.tap('区域');
  await app.tap('编辑');
  await app.type('请输入区域名称', '华东大区');
  await app.tap('确认提交');
  await app.wait(2);
  await app.tap('返回');
  // The employees were listed before the region was renamed, so the way back has to bring the new
  // name along.
  await app.sees('派单专员 · 华东大区');
});

test('the figures of the employees follow the days and the order that were chosen', async () => {
  const app = await openApp({as: 'releaser', route: 'SubAccountOverviewPage'});
  const asked = jest.spyOn(app.platform, 'answer');
  // The newest request for statistics. Earlier ones, sent before the days or the order were
  // changed, do not count.
  const last = () => asked.mock.calls.map(([call]) => call).findLast(({path}) => path.includes('statistics'))?.params;
  await app.sees('唐小雨');
  await app.tap('近一月');
  await app.tap('按利润值排序');
  await app.sees('唐小雨');
  const {start_time, end_time, type, isDesc} = last() as Record<string, string>;
  // A day has 86400000 milliseconds, so the two dates lie 30 days apart. Profit is the order at
  // the start, highest first, so one tap on it turns isDesc to '0'.
  expect((Date.parse(end_time!) - Date.parse(start_time!)) / 86400000).toBe(30);
  expect([type, isDesc]).toEqual(['devote_value', '0']);
  asked.mockRestore();
});

test('whether orders stay with whoever is offline is read again once the line is back', async () => {
  const app = await openApp({
    as: 'releaser',
    world: ({members}) =>
      Object.assign(members.find(({member_id}) => member_id === '10002')!, {keeps_offline_orders: true}),
  });
  // The page opens without a line, so what it shows below can only have been read after the line
  // came back.
  app.host.setOnline(false);
  await app.open('SubAccountOverviewPage');
  app.host.setOnline(true);
  await app.sees('唐小雨');
  expect(app.isOn('子账号离线订单不自动转出')).toBe(true);
});

test('an employee whose login is switched off is out at the next request', async () => {
  const app = await openApp({as: 'dispatcher', route: 'ReleaseOrderMainPage'});
  app.world.accounts.find(({account_id}) => account_id === '61')!.enabled = false;
  await app.open('OrderSearchMainPage');
  await app.open('DepositHelpPage');
  await app.wait(2);
  // AppIsLogin is a live import: it gives the value of this moment, not the one from the start.
  // The login kept by the host has to be gone as well.
  expect([AppIsLogin, app.host.currentLogin()]).toEqual([false, null]);
});

test('side entries lead an employee nowhere that was not ticked', async () => {
  const app = await openApp({as: 'deliverer', route: 'OrderListMainPage'});
  for (const entry of ['待开发票', 'Nookery订单']) {
    await app.tap(entry);
    await app.sees('您暂无该功能权限，请联系主账号开通');
    expect(app.route).toBe('OrderListMainPage');
    // Without a pause the message of the first entry could still be there and satisfy the check
    // for the second.
    await app.wait(3);
  }
});

test('an employee pays from the balance without reading it, and hears when it is not enough', async () => {
  const app = await openApp({
    as: 'dispatcher',
    route: 'ReleaseOrderDetailPage',
    params: {order_id: seeded.toPay},
    world: ({groups}) => {
      // Leaves the right to buy and nothing else, so the employee may pay but not see the balance.
      for (const group of groups) group.applimits = ['app_member|buyer'];
    },
  });
  const owner = app.world.members.find(({member_id}) => member_id === '10002')!;
  const pay = async () => {
    await app.tap('立即支付');
    await app.sees('余额支付');
    await app.seesNot(/余额[:：]|可用/);
    await app.tap('余额支付');
    await app.tap('立即支付');
    await password(app);
    await app.wait(0.5);
  };
  // One less than the order costs. With 11800 the payment goes through and leaves exactly 0, so
  // this pair tests the very edge.
  owner.balance = 11799;
  await pay();
  await app.sees(/余额不足/);
  owner.balance = 11800;
  await app.wait(3);
  await pay();
  expect(owner.balance).toBe(0);
});

// The same notice for two rights: the teacher's shows the amount, the recruiter's shows the notice
// without it.
test.each([
  ['hy_teacher', true],
  ['hy_org_recruit', false],
])('what the academy brings in stands in its notices for those who may see it: %s', async (limit, sees) => {
  const app = await openApp({
    as: 'classKeeper',
    route: 'ZurIvOrganizationMessagePage',
    world({groups, academy_notices}) {
      for (const group of groups) group.applimits = [`app_zuriv_org|${limit}`];
      // The amount is kept in hundredths: 4321 has to appear as 43.21.
      for (const notice of academy_notices)
        if (notice.kind === 'order') Object.assign(notice, {about: '', amount: 4321});
    },
  });
  await app.tap(/订单/);
  await app.sees(/有学员报名了/);
  if (sees) await app.sees(/43.21/);
  else await app.seesNot(/43.21/);
});

test('who only keeps the goods does not come to what flower shops are looking for', async () => {
  const app = await openApp({
    as: 'goodsKeeper',
    tabs: true,
    world: ({groups}) => {
      // With the right to the goods alone, the entry to the mini program must be refused.
      for (const group of groups) group.applimits = ['app_supplier|supplier_goods'];
    },
  });
  await app.tap(/前往小程序查看/);
  await app.sees('您暂无该功能权限，请联系主账号开通');
});
