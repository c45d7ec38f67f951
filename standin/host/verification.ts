/*
 * Plays the phone's checks of a person. Captcha, face and touch checks take a preset result from
 * `outcomes` if there is one, otherwise ask on a sheet how the check should end, and then report
 * by way of `later`. Resetting the pay password instead watches the platform's data until the
 * password differs. Binding an outside account goes through the platform, and the app learns from
 * an event that the host's page is done.
 */
import {EventName_OnActivityResult} from '../../src/host/events';
import type {Captcha, HostApi} from '../../src/host/HostApi';
import {FACE, OTHER_FACE, platform} from '../platform';
import {inTurn} from './inTurn';
import {later} from './later';
import {outcomes} from './outcomes';
import {openPage} from './pages';
import {currentLogin} from './session';
import {signal} from './signal';
import {ask, showNotice, showToast, tell} from './surfaces';

/** The captcha; for a phone number the platform's SMS code follows and shows at the top of the screen. */
async function verify(mobile: string, done: (answer: Captcha) => void) {
  const passed = outcomes.captcha
    ? outcomes.captcha === 'passed'
    : await ask<boolean>({
        title: '安全验证',
        text: mobile ? `手机会弹出滑块验证，通过后给 ${mobile} 发送短信验证码。` : '手机会弹出滑块验证。',
        choices: [
          {label: '验证通过', value: true, main: true},
          {label: '验证失败', value: false},
        ],
        closed: false,
      });
  if (passed && mobile) {
    // Adding 100000 to a number from 0 to 899999 gives six digits without a leading zero.
    const code = String(100000 + Math.floor(Math.random() * 900000));
    // The code is stored with the platform before the notice shows it, so it is known there by the
    // time it can be typed. A new code replaces the earlier one for that number.
    await inTurn(() => Object.assign(platform.smsCodes, {[mobile]: code}));
    showNotice({title: '短信', text: `【Zinquo】您的验证码是 ${code}，5分钟内有效。`});
  }
  later(() =>
    done(
      passed
        ? {status: '1', msg: mobile ? '发送成功' : '验证成功', code_auth: `captcha-${Date.now()}`}
        : {status: '0', msg: '验证失败'},
    ),
  );
}

/** Runs `done` once the member's pay password has changed. */
function whenPasswordSet(memberId: string, done: () => void) {
  const password = () => platform.world.members.find(({member_id}) => member_id === memberId)?.pay_password;
  const before = password();
  const stop = platform.onChange(() => {
    // The platform also reports changes that have nothing to do with the password, and those are
    // passed over. Stopping before `done` keeps the callback from running twice.
    if (password() === before) return;
    stop();
    done();
  });
  return stop;
}
/**
 * Ends the watch begun by the latest password reset. A new reset calls it first, so an abandoned
 * one does not call its `done` later.
 */
let stopWaiting: (() => void) | undefined;

/**
 * The label on the sheet and the code that the app receives as `error_code`.
 */
const faceErrors = {身份证号与姓名不匹配: '222351', 操作失败: '-402'};

/** Another app logs the member in, and the platform keeps its account with the member's. */
async function bindOutside(type = '') {
  const allowed = await ask<boolean>({
    title: '第三方授权',
    text: '手机会打开对应的应用，请你授权登录。',
    choices: [
      {label: '同意授权', value: true, main: true},
      {label: '拒绝', value: false},
    ],
    closed: false,
  });
  if (!allowed) return;
  const token = currentLogin()?.token;
  const {text} = await inTurn(() => platform.answer({kind: '0', path: 'user_bind', params: {type}, token}));
  // Shows the platform's own message for success and refusal alike. An empty answer parses as {}
  // and falls back to 绑定失败.
  showToast(JSON.parse(text || '{}').msg || '绑定失败');
}

export const verificationOperations = {
  geetestVerify: (mobile, done) => void verify(mobile, done),
  geetestVerifyWithMobile: (mobile, _scene, done) => void verify(mobile ?? '', done),
  resetPayPassword(done) {
    stopWaiting?.();
    const member = currentLogin()?.member_id;
    // Without a login or a callback there is nothing to wait for, but the page still opens.
    stopWaiting = member && done ? whenPasswordSet(member, done) : undefined;
    openPage('PasswordSetPage', {type: 'pay', title: '设置支付密码'});
  },
  async livingBody(done) {
    const outcome =
      outcomes.face ??
      (await ask<string>({
        title: '人脸识别',
        text: '手机会打开前置摄像头，请你眨眼、张嘴。',
        choices: [
          {label: '识别通过', value: 'passed', main: true},
          {label: '别人的脸', value: 'other'},
          ...Object.entries(faceErrors).map(([label, value]) => ({label, value})),
        ],
        closed: '-402',
      }));
    // The face is a picture as base64 text; whose it is, the platform finds out.
    const face = {passed: FACE, other: OTHER_FACE}[outcome];
    // 'passed' and 'other' both have a picture and report true, so another person's face is not
    // refused here. An outcome without a picture, such as '-402', reports false with that code.
    later(() => done(!!face, face ?? {error_code: outcome}));
  },
  async openPayWithTouchId(done) {
    const outcome =
      outcomes.touchId ??
      (await ask<'on' | 'refused' | 'locked'>({
        title: '指纹 / 面容支付',
        text: '手机会要求你按一下指纹或看一眼屏幕。',
        choices: [
          {label: '验证通过', value: 'on', main: true},
          {label: '验证失败', value: 'refused'},
          {label: '传感器已锁定', value: 'locked'},
        ],
        closed: 'refused',
      }));
    // The second value tells a locked sensor from a plain refusal: 'locked' gives false and true,
    // 'refused' gives false and false.
    later(() => done(outcome === 'on', outcome === 'locked'));
  },
  ClearTouchIdLockMessage() {},
  async pushController(screen, params) {
    if (screen.includes('ThirdBind')) await bindOutside((params as {third_type?: string}).third_type);
    else await tell('注册新账号', `手机会打开宿主的页面 ${screen}。`);
    // Sent once the sheet has been answered, also after a refusal, as a return from the host's
    // page would be.
    signal(EventName_OnActivityResult);
  },
  // The web pages that decode it are stand-ins too, so an encoding does for an encryption.
  encryption: async memberInfo => ({status: true, data: btoa(encodeURIComponent(memberInfo))}),
} satisfies Partial<HostApi>;
