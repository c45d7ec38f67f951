// The phone's bundles run, on Android and iOS: the main tabs, a screen and back, and on Android every screen there is.
import {join} from 'node:path';
import {bundle, root} from '../../scripts/run.mjs';
import {allow, openPhone, prepare} from './phone.mjs';

/** Android as it ships, from the modules that `npm run bundle` has made; iOS in half the time. */
const build = platform =>
  bundle(platform, 'test/phone/app.js', join(root, `dist/test/${platform}/app.js`), platform === 'android');

/**
 * Walks one phone through a florist's session, from visitor to logged-in member and back to
 * visitor. The steps build on each other: the order is taken and the refund paid only after the
 * login. A step that never comes true throws; faults that the app merely reported are returned for
 * `check` to print.
 */
async function florist(file, isIOS) {
  // With `allow` instead of `prepare` nobody is logged in yet, so the visitor's text can be
  // checked first.
  const phone = await openPhone(file, {isIOS, prepare: ({host}) => allow(host)});
  const at = async route => {
    await phone.pause(500);
    // The route is compared once after the pause, not polled as `sees` does, so a slower change of
    // screen fails here.
    if (phone.app.screens.current() !== route) throw new Error(`At ${phone.app.screens.current()}, not ${route}`);
  };
  await phone.sees('登录后查看');
  phone.app.host.logIn('10001');
  await phone.sees('苔与云雀花店');
  await phone.tap('诚信计划');
  await at('HonestPlan');
  await phone.tap('返回');
  await at('TabBarPage');
  await phone.tap('接单');
  await phone.sees('抢单池');
  phone.app.screens.open('WaitReceiveOrderDetailPage', {order_id: '701'});
  await phone.tap('立即抢单');
  await phone.tap('确认接单');
  await phone.sees('您已接单');
  // Questions and passwords.
  const refund = phone.app.platform.world.orders.find(({order_id}) => order_id === '771');
  phone.app.screens.open('NewOrderRefundDetailPage', {order_id: refund.order_id, is_xiadanfang: '2'});
  await phone.tap('同意退款');
  await phone.tap('确认');
  await phone.type('请输入支付密码', '123456');
  await phone.tap('确定');
  await phone.until(() => refund.refunded, 'The refund was not paid');
  phone.app.screens.open('UserSetupPage');
  await phone.tap('退出登录');
  await phone.tap('确定');
  await phone.until(() => !phone.app.host.currentLogin(), 'Still logged in');
  phone.app.screens.back();
  await phone.tap('我的');
  await phone.sees('登录后查看');
  return phone.faults;
}

/** Several phones share the screens: most of the time goes into waiting. */
const PHONES = 4;
/**
 * Visits the screens on several phones at once and joins their faults into one flat list.
 */
async function everyScreen(file, isIOS) {
  const visit = async at => {
    const phone = await openPhone(file, {isIOS, prepare});
    const {names, usualParams, open, back} = phone.app.screens;
    const faults = [];
    // Deals the names out by index: with four phones, the one at 1 takes the screens 1, 5, 9 and
    // so on, so no screen is visited twice.
    for (const name of names.filter((_, index) => index % PHONES === at)) {
      // The copy keeps a screen from changing the shared parameters, and turns a missing entry
      // into an empty object.
      open(name, {...usualParams[name]});
      await phone.pause(250);
      if (phone.texts().includes('页面出了点问题')) faults.push(`${name} shows the broken page`);
      back();
      await phone.pause(50);
      // Emptying the phone's list after each visit puts a fault under the screen that was open
      // when it came.
      faults.push(...phone.faults.splice(0).map(fault => `${name}: ${fault}`));
    }
    return faults;
  };
  return (await Promise.all(Array.from({length: PHONES}, (_, at) => visit(at)))).flat();
}

let failed = 0;
async function check(name, test) {
  // A test that throws becomes a list of one fault, so the checks after it still run.
  const faults = await test().catch(error => [error.stack]);
  if (faults.length) failed++;
  console.log([`  ${faults.length ? '✕' : '✓'} ${name}`, ...faults].join('\n'));
}
const android = await build('android');
/**
 * Not awaited here: both iOS checks wait for this same build, which can go on while Android is
 * checked.
 */
const ios = build('ios');
await check('the Android bundle lets a florist log in, look around, take an order and log out', () => florist(android));
await check('every screen opens on Android', () => everyScreen(android));
await check('the iOS bundle serves the florist too', async () => florist(await ios, true));
await check('every screen opens on iOS', async () => everyScreen(await ios, true));
// Phones are never shut down and their timers could keep Node.js alive, so the run ends itself,
// with 1 if any check failed.
process.exit(failed ? 1 : 0);
