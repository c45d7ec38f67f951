/*
 * Drives the real screens by their visible texts, then reads the route, the simulated member
 * records and the current login. One test follows each obstacle to the page that settles it, one
 * clears the obstacles in turn until the account is closing and a login undoes that, and one gives
 * an outside login bad input before good. Each test opens one app and keeps changing its world, so
 * the steps inside a test depend on their order.
 */
import {openApp} from '../../../../test/openApp';

test('whatever keeps a member from leaving is named, with its way out', async () => {
  const app = await openApp({as: 'receiver', route: 'CancellationAccountPage'});
  await app.tap('申请注销');
  await app.tap('继续注销');
  await app.at('NonCancellationAccountPage');
  for (const [title, route] of [
    ['Zinquo余额财产结清', 'V2DepositPage'],
    ['Zinquo订单发票需完结', 'OrderInvoiceManagePage'],
  ] as const) {
    await app.tap(title);
    await app.wait(1);
    expect(app.route).toBe(route);
    await app.open('NonCancellationAccountPage');
  }
  // This way out calls `GoToRoot` and emits a tab index instead of pushing a page, so the route is
  // the tab bar itself.
  await app.tap('Zinquo交易订单需完结');
  expect(app.route).toBe('TabBarPage');
  for (const [reason, route] of [
    [/^您的余额、保证金/, 'V2DepositPage'],
    [/商城订单/, 'HcOrderManagePage'],
    [/订单发票/, 'OrderInvoiceManagePage'],
    [/交易订单/, 'TabBarPage'],
  ] as const) {
    await app.open('CancelRealNameAuthPage');
    await app.tap(reason);
    await app.at(route);
  }
});

test('the account ends with the code of its phone, and a login takes it back', async () => {
  const app = await openApp({as: 'older'});
  app.host.outcomes.captcha = 'passed';
  const member = () => app.world.members.find(({member_id}) => member_id === '10008')!;
  const apply = async () => {
    await app.tap('申请注销');
    await app.tap('继续注销');
  };
  // With no deposit but a balance of 100, `toMoney` passes its first check and stops at the
  // second, which opens the withdrawal page.
  member().balance = 100;
  await app.open('CancellationAccountPage');
  await apply();
  await app.tap('Zinquo余额财产结清');
  await app.at('FinacialWithdrawPage');
  // Money that has left and not arrived can only be waited for.
  const withdrawal = {...app.world.withdrawals[0]!, id: 'away', member_id: '10008', state: '1' as const};
  // With balance and deposit both at zero, `toMoney` reaches its dialog instead of a page. The
  // record is a copy, so the withdrawal it is modelled on stays as it was.
  app.world.withdrawals.push({...withdrawal, time: Math.floor(Date.now() / 1000)});
  member().balance = 0;
  await app.tap('返回');
  await app.tap('Zinquo余额财产结清');
  await app.sees(/还有提现、汇款或退款正在处理/);
  await app.tap('知道了');
  app.world.withdrawals.pop();
  // What is settled meanwhile counts at once.
  await app.tap('返回');
  await apply();
  await app.sees('138****0008');
  await app.tap('确认注销');
  await app.sees('请输入验证码');
  await app.tap('获取验证码');
  await app.type('请输入验证码', '12a3');
  await app.tap('确认注销');
  await app.sees('验证码错误');
  await app.type('请输入验证码', '888888');
  await app.tap('确认注销');
  await app.sees('注销完成');
  expect(member().closing_at).toBeGreaterThan(0);
  await app.wait(2);
  expect([app.route, app.host.currentLogin()]).toEqual(['TabBarPage', null]);
  await app.tap('知道了');
  app.host.logIn('10008');
  // Zero means that no closing is under way; the login has reset the time that was positive above.
  expect(member().closing_at).toBe(0);
});

test('an outside login that nobody knows is bound to a phone number', async () => {
  const app = await openApp({route: 'ThirdBindAccountPage', params: {data: {third_type: '2', third_avatar: 'a%20b'}}});
  app.host.outcomes.captcha = 'passed';
  await app.sees('绑定后即可通过微信快捷登录');
  // Eleven digits like the number that passes later, differing only in the leading 2.
  await app.type('请输入手机号', '23912340009');
  await app.tap('立即绑定');
  await app.sees('请输入正确的手机号');
  await app.type('请输入手机号', '13912340009');
  await app.tap('获取验证码');
  await app.type('请输入验证码', '888888');
  await app.tap('立即绑定');
  // The agreement is asked for once number and code are filled in, and ticking it lets the same
  // tap succeed without a new code.
  await app.sees('请阅读并同意协议后才能进行绑定');
  await app.tap('我已阅读并同意');
  await app.tap('立即绑定');
  await app.wait(1);
  expect(app.host.currentLogin()?.member_mobile).toEqual('13912340009');
});
