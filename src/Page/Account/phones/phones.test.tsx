/*
 * Runs the account's phone and login screens through the whole app: `openApp` starts it on a
 * route, and the tests tap and type by visible text. `app.host.outcomes` sets how the captcha and
 * the face check end, `app.platform.weather` disturbs the answers, and `app.world` holds the data
 * that the requests changed. Steps within a test build on each other, so their order matters.
 */
import {act} from '@testing-library/react-native';
import {createRef} from 'react';
import {openApp} from '../../../../test/openApp';
import {ask} from '../../../api/ask';
import {recall} from '../../../host/LocalStorage';
import {registerRoutes} from '../../../navigation';
import {getTodayDate} from '../../../util';
import {SpareMobileVerifyModal} from './SpareMobileVerifyModal';

test('the login number changes with a code to the old and to the new one', async () => {
  const app = await openApp({as: 'receiver', route: 'MyPhonePage'});
  await app.sees('138****0001');
  await app.tap('修改手机号');
  app.host.outcomes.captcha = 'passed';
  const save = () => app.tap('保存');
  await save();
  await app.sees('请输入原手机号的验证码');
  await app.type('原号验证码', '000000');
  await app.type('新手机号', '13800000002');
  await app.type('验证码', '888888');
  await save();
  // The old code '000000' is wrong already, yet the taken number is reported first; the wrong code
  // shows only once the number is free.
  await app.sees('该手机号已被其他账号使用');
  await app.type('新手机号', '13911112222');
  await save();
  await app.sees('原手机号验证码错误');
  await app.type('原号验证码', '888888');
  // Its answer is lost, the number is new all the same.
  app.platform.weather.mode = 'swallowing';
  // The page still has to leave as after a success, although no answer arrives.
  await save();
  await app.wait(1);
  app.platform.weather.mode = 'fine';
  await app.at('MyPhonePage');
  await app.sees('139****2222');
  await app.tap('修改手机号');
  await app.at('ModifyPhonePage');
  await app.sees('139****2222');
});

test.each(['MyPhonePage', 'ModifyPhonePage', 'CommentVerifyAccountPage', 'PasswordSetPage'] as const)(
  'whoever logs in on %s finds his number there',
  async route => {
    const app = await openApp({route});
    // The login comes after the page has opened, so the page must pick up the number while it is
    // on screen.
    app.host.logIn('10001');
    await app.sees(/138\*{4}0001/);
  },
);

test('a spare number is proved when it is new or changed, and only then', async () => {
  const told = jest.fn();
  const app = await openApp({as: 'receiver', route: 'StandbyPhonePage', params: {callback: told}});
  const spare = () => app.world.members.find(({member_id}) => member_id === '10001')!.spare_phones;
  const save = () => app.tap('保存');
  await app.type('请输入备用手机号', '139');
  // Asking for a code runs the same number check as saving, so '139' is refused before any code is
  // requested.
  await app.tap('获取验证码');
  await app.sees('请输入正确的备用手机号');
  await app.type('请输入备用手机号', '13900000002');
  await save();
  await app.sees('请输入验证码');
  await app.type('请输入验证码', '888888');
  await save();
  await app.sees('添加成功');

  await app.open('StandbyPhonePage', {tel: '13900000002', callback: told});
  // The number equals the one the page was opened with, so no code is needed to make it the
  // default.
  await app.seesNot('获取验证码');
  await app.turn('设置为默认手机号', true);
  await save();
  await app.sees('设置成功');
  expect(spare().at(-1)).toEqual({mobile: '13900000002', is_default: true});

  await app.open('StandbyPhonePage', {tel: '13900000002', is_default: '1', callback: told});
  await app.type('请输入备用手机号', '13900000003');
  await app.sees('获取验证码');
  // Typing the original number again takes the code row away: the comparison is with the opening
  // value, not with whether the field was touched.
  await app.type('请输入备用手机号', '13900000002');
  await app.seesNot('获取验证码');
  await app.tap('删除');
  await app.tap('确定');
  await app.sees('删除成功');
  // One added and one deleted leaves the count at 1. The callback ran three times: with the number
  // after adding, with nothing after the default was set and after the deletion.
  expect([spare().length, told.mock.calls]).toEqual([1, [['13900000002'], [], []]]);
});

test('another spare number leaves the default as it was; without one others see the login number', async () => {
  const app = await openApp({as: 'receiver'});
  const shown = () => app.world.shops.find(({member_id}) => member_id === '10001')?.store_mobile;
  await ask('user_edit_default_mobile', {default_mobile: '13900000001', is_default: '1'});
  // Adding with is_default '0' must not take the default from the number that has it.
  await ask('user_edit_mobile_spare', {mobile: '13900000002', mobile_captcha: '888888', is_default: '0'});
  expect(shown()).toBe('13900000001');
  // Once the default number is deleted, the shop shows the login number, not the spare one that is
  // left.
  await ask('user_del_mobile_spare', {mobile: '13900000001'});
  expect(shown()).toBe('13800000001');
});

test('a face proves who was verified, and none that comes with a link', async () => {
  const app = await openApp({as: 'newShop', route: 'ModifyPhonePage', params: {faceBase64: 'iVBORw0KGgo='}});
  // The picture passed in the params does not count as a face check: the field for the old
  // number's code is still there.
  await app.sees('原号验证码');
  app.host.outcomes.face = 'passed';
  await app.tap('点此处理');
  await app.tap('人脸识别认证');
  await app.wait(1);
  await app.seesNot('原号验证码');
  await app.type('新手机号', '13911112222');
  await app.type('验证码', '888888');
  await app.tap('保存');
  // This member has no real-name record to compare the face with, so the save is refused and the
  // page returns to the old number's code.
  await app.sees('您还没有实名认证，请使用原手机号验证');
  await app.sees('原号验证码');
});

const modal = createRef<SpareMobileVerifyModal>();
const Opener = () => <SpareMobileVerifyModal ref={modal} />;
test('every number that others see is verified, deleted, changed or put off', async () => {
  registerRoutes({HelpPage: Opener});
  const app = await openApp({as: 'receiver', route: 'HelpPage'});
  // The servers send a number now and then, which the phone would not take.
  const numbers = [{mobile: '13800000001', is_master: '1'}, {mobile: '13900000001'}, {mobile: 13900000009 as never}];
  await act(async () => modal.current?._show(numbers));
  await app.tap('立即去验证');
  // Three numbers were given and the first is being handled, which leaves 2.
  await app.sees('剩余2个待验证');
  await app.tap('验证并继续');
  await app.sees('请输入验证码');
  // The dash must not spoil the code: the modal moves on to the next number.
  await app.type('请输入验证码', '88-8888');
  await app.tap('验证并继续');
  await app.tap('删除该手机号');
  await app.tap('确定');
  await app.sees('剩余0个待验证');
  app.host.outcomes.captcha = 'passed';
  await app.tap('获取验证码');
  await app.sees(/秒后重发/);
  await app.type('请输入验证码', '1');
  await app.tap('立即验证');
  await app.sees('验证码错误');
  await app.type('请输入验证码', '888888');
  await app.tap('立即验证');
  await app.sees('手机号验证 - 全部完成!');
  await app.tap('我知道了');
  expect(app.world.members[0]!.spare_phones).toEqual([]);

  await act(async () => modal.current?._show(numbers.slice(0, 1)));
  await app.tap('号码已更换，去修改>>');
  await app.at('ModifyPhonePage');
  await app.tap('返回');
  await app.tap('1天后提醒');
  // The delay is remembered under a key ending in the member's id, with today's date as its value.
  expect(await recall('show_verify_mobile_modal_time5_10001')).toBe(getTodayDate());
});

test('a login is confirmed by the sixth digit', async () => {
  const app = await openApp({as: 'receiver', route: 'LoginVerifyPage', params: {mobile: '13800000001'}});
  await app.sees(/138 0000 0001/);
  await app.type('短信验证码', '12345');
  // No button is tapped: five digits do nothing, the sixth sends the code.
  await app.type('短信验证码', '123456');
  await app.sees('验证码错误');
  await app.type('短信验证码', '888888');
  await app.at('NormalPage');
  await app.sees('登录成功');
});

test('a computer whose code was scanned may log in once the member agrees', async () => {
  const app = await openApp({as: 'receiver', route: 'AuthWebLoginPage', params: {randnumber: '845120'}});
  await app.tap('确认登录');
  await app.sees('登录成功');
  await app.wait(1);
  expect(app.route).toBe('TabBarPage');
  // The second visit passes `type` '1' and no `randnumber`; confirming there has to report an
  // expired code.
  await app.open('NormalPage', {type: '1'});
  await app.tap('确认登录');
  await app.sees('二维码已失效，请重新扫码');
});
