/*
 * Runs the pages for passwords and phone numbers in a whole app from openApp, against a simulated
 * host and server. The tests act through visible labels, set the host's answers in
 * app.host.outcomes and look at the server's records in app.world. The last table tests strengthOf
 * by itself.
 */
import {openApp} from '../../../../test/openApp';
import {AppLoginInfo} from '../../../globals';
import {PwdType, strengthOf} from './PwdType';

const pay = {type: PwdType.PAY, title: '设置支付密码'};

test('a first pay password is checked, set and known to payments', async () => {
  const told = jest.fn();
  const app = await openApp({as: 'newShop', route: 'PasswordSetPage', params: {...pay, callback: told}});
  app.host.outcomes.captcha = 'passed';
  await app.sees('138****0009');
  await app.tap('获取验证码');
  await app.sees('60秒后重发');
  const code = app.world.sms_codes['13800000009']!;
  // Each row gets one step further through the checks in send, so the order of the rows follows
  // the order there. The last one passes them all although its first password starts with a
  // Chinese character: the row drops it, the two match, and the server refuses the code.
  for (const [captcha, password, again, says] of [
    ['', '', '', '请输入验证码'],
    [code, '', '', '请设置新密码'],
    [code, '12345', '', '请再次输入密码'],
    [code, '12345', '1234', '两次密码输入不一致'],
    [code, '12345', '12345', '密码长度不足6位'],
    [code, 'a'.repeat(21), 'a'.repeat(21), '密码长度不能大于20位'],
    [code, 'abc!123', 'abc!123', '密码只能为数字和字母'],
    ['000000', '花abc123', 'abc123', '验证码错误'],
  ] as const) {
    await app.type('验证码', captcha);
    await app.type('设置密码', password);
    await app.type('确认密码', again);
    await app.tap('保存');
    await app.sees(says);
  }
  expect(AppLoginInfo?.payment_password).toBe('');
  // Only the code is typed again; both password fields still hold abc123 from the last row.
  await app.type('验证码', code);
  await app.tap('保存');
  await app.at('TabBarPage');
  // Payments learn of the password from the timer in notePayPassword, which takes three seconds.
  await app.wait(3);
  expect([AppLoginInfo?.payment_password, told.mock.calls.length]).toEqual(['1', 1]);
  expect(app.world.members.find(({member_id}) => member_id === '10009')?.pay_password).toBe('abc123');
});

test('five wrong pay passwords lock it; a new one opens it again', async () => {
  const told = jest.fn();
  const app = await openApp({
    as: 'receiver',
    route: 'PayBiometricSwitchPage',
    params: {isFaceId: true, callback: told},
  });
  const field = '请输入Zinquo支付密码';
  const confirm = async (password: string) => {
    await app.type(field, password);
    await app.tap('确认');
  };
  // The tries left are 5 minus the server's count, so four failures show 4 down to 1 and the fifth
  // brings the lock's own message.
  for (const left of [4, 3, 2, 1]) {
    await confirm('000000');
    await app.sees(`支付密码错误，请重新输入。密码连续错误5次，账户将被锁定，剩余 ${left}次`);
  }
  await confirm('000000');
  await app.sees('支付密码被冻结，请10分钟后再试');
  // This is the right password, yet the lock holds, and the caller hears nothing.
  await confirm('123456');
  expect(told).not.toHaveBeenCalled();

  await app.tap('忘记密码?');
  await app.at('PasswordSetPage');
  await app.type('验证码', '888888');
  await app.type('设置密码', 'rose2027');
  await app.type('确认密码', 'rose2027');
  await app.tap('保存');
  await app.at('PayBiometricSwitchPage');
  // A refusal by the host keeps the page open, so the same password can be confirmed again.
  app.host.outcomes.touchId = 'refused';
  await confirm('rose2027');
  await app.sees('面容支付开启失败');
  app.host.outcomes.touchId = 'on';
  await confirm('rose2027');
  await app.sees('面容支付开启成功');
  // The page closes one second after the success.
  await app.wait(1);
  expect([told.mock.calls, app.route]).toEqual([[[false], [true]], 'TabBarPage']);
});

test('a visitor who has forgotten the login password names the number', async () => {
  const app = await openApp({route: 'PasswordSetPage'});
  await app.seesNot('点此处理');
  await app.tap('获取验证码');
  await app.sees('手机号错误');
  // The dash and the space must not matter: the save has to reach member 10001.
  await app.type('手机号', '138-0000 0001');
  await app.type('验证码', '888888');
  await app.type('设置密码', 'lily2027');
  await app.type('确认密码', 'lily2027');
  await app.tap('保存');
  await app.at('TabBarPage');
  expect(app.world.members.find(({member_id}) => member_id === '10001')?.login_password).toBe('lily2027');
});

test('whoever has lost the old phone proves it by face, and the code goes to the new number', async () => {
  const app = await openApp({as: 'receiver', route: 'PasswordSetPage', params: pay});
  const face = async (outcome: string) => {
    app.host.outcomes.face = outcome;
    await app.tap('点此处理');
    await app.tap('人脸识别认证');
    await app.wait(1);
  };
  // A failed face check shows the message and stays on the page; only a passed one opens
  // ModifyPhonePage.
  await face('222351');
  await app.sees('身份证号与姓名不匹配');
  await face('passed');
  await app.at('ModifyPhonePage');
  await app.type('新手机号', '13911112222');
  await app.type('验证码', '888888');
  await app.tap('保存');
  await app.wait(2);
  expect(app.route).toBe('PasswordSetPage');
  await app.sees('139****2222');
  // The strip is gone because modifyPhone is set once the number has changed.
  await app.seesNot('点此处理');
});

test('links to what protects the account lead employees nowhere', async () => {
  const app = await openApp({as: 'deliverer'});
  for (const route of ['PasswordSetPage', 'ModifyPhonePage', 'V1AuthenticationPage'] as const) {
    await app.open(route);
    await app.sees('您暂无该功能权限，请联系主账号开通');
    expect(app.route).toBe('TabBarPage');
    // Gives the message time to go, as one left over would satisfy the next round.
    await app.wait(3);
  }
});

// The first has all three kinds but only five characters; underscores count as no kind, so the
// second has none and the third just two.
test.each([
  ['a1!b2', 'weak'],
  ['______', 'weak'],
  ['abc_123', 'middle'],
  ['abc!123', 'strong'],
])('%s is %s', (password, grade) => expect(strengthOf(password)).toBe(grade));
