import {host} from '../../standin/host';
import {platform} from '../../standin/platform';
import {openPayment} from '../../standin/platform/money/account';
import {openApp} from '../../test/openApp';
import {Living} from '../Component/Living';
import {OutsidePayment, type PayEnds, type PayOrderRef, type PayWay} from './OutsidePayment';
import type {PayFound} from './payment';

/** A screen with a payment, and what it was told. */
async function screen(more: Partial<PayEnds> = {}) {
  const app = await openApp({as: 'receiver'});
  const told: string[] = [];
  const owner = new Living({});
  const payment = new OutsidePayment(owner);
  const ends: PayEnds = {
    // `late` is undefined while the member was never in doubt, so 'paid' in `told` means an end
    // heard in time, and Chinese words one heard late.
    paid: late => told.push(late ?? 'paid'),
    unpaid: late => told.push(late ?? 'unpaid'),
    ...more,
  };
  const start = (way: PayWay, ref: PayOrderRef, own: Partial<PayEnds> = {}) =>
    payment.start(way, ref, {...ends, ...own});
  return {app, payment, start, told, close: () => owner.componentWillUnmount?.()};
}
const order = () => openPayment(platform.world.members[0]!, 'recharge', 10000, 'ws_alipay');

test('a payment is told of once, however often the member comes back', async () => {
  const {app, payment, start, told} = await screen();
  const ref = order();
  host.outcomes.payment = 'cancelled';
  expect(await start({payment_code: 'wxpay'}, ref)).toBe(true);
  expect(payment.busy).toBe(true);
  await app.wait(1);
  expect([told, payment.busy]).toEqual([['unpaid'], false]);
  // The unpaid order is still open and is asked about again, but it is no longer awaited, so a
  // second 'unpaid' is not told.
  await payment.check();
  host.outcomes.payment = 'paid';
  // Without a code the number decides: 2 leads to 'alipay'.
  await start({pay_type: 2}, ref);
  await app.wait(1);
  await start({payment_code: 'other'}, ref);
  await payment.check();
  await app.wait(1);
  expect(told).toEqual(['unpaid', 'paid']);
});

test('a payment behind a link is asked about once the member is back', async () => {
  const {app, start, told} = await screen();
  host.outcomes.payment = 'paid';
  const ref = order();
  // A link gets no `back` callback, so only the resume event can set off the question.
  expect(await start({payment_code: 'ws_alipay'}, ref)).toBe(true);
  await app.wait(1);
  expect(told).toEqual(['paid']);
});

test('an earlier order that was paid after all counts too', async () => {
  const {app, start, told} = await screen();
  const [first, second] = [order(), order()];
  host.outcomes.payment = 'cancelled';
  await start({payment_code: 'alipay'}, first);
  await app.wait(1);
  platform.settlePayment(first.payinfo, true);
  await start({payment_code: 'alipay'}, second);
  await app.wait(1);
  // Both orders have the same late words, so the paid first one also removes the second, whose
  // 'unpaid' is therefore not told.
  expect(told).toEqual(['unpaid', 'paid']);
});

test('an app that does not open leaves the way free, and an unknown method starts nothing', async () => {
  const {payment, start} = await screen();
  const {Linking} = require('react-native');
  const open = jest.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('no app'));
  expect(await start({payment_code: 'all_alipay'}, order())).toBe(false);
  expect(await start({payment_code: 'predeposit'}, order())).toBe(false);
  // The rejected link had its entry deleted again, and the unknown method returned before making
  // one.
  expect(payment.busy).toBe(false);
  open.mockRestore();
});

test('a failed question is asked again, and none is asked after the logout or for a closed screen', async () => {
  const {app, payment, start, told, close} = await screen();
  host.outcomes.payment = 'paid';
  platform.weather.mode = 'failing';
  const ref = order();
  await start({payment_code: 'alipay'}, ref);
  await app.wait(1);
  // An answer without a known end leaves the payment awaited, hence busy.
  expect([told, payment.busy]).toEqual([[], true]);
  platform.weather.mode = 'fine';
  host.logOut();
  await app.wait(1);
  host.logIn('10001');
  await app.wait(1);
  // The logout emptied the list of open payments and stopped the timer, so this check finds
  // nothing to ask about, though the order was paid.
  await payment.check();
  expect(told).toEqual([]);
  close();
});

test('without a line the member hears so once, and the end as soon as there is one', async () => {
  const {app, payment, start, told} = await screen();
  host.outcomes.payment = 'paid';
  platform.weather.mode = 'offline';
  const ref = order();
  await start({payment_code: 'alipay'}, ref);
  await app.wait(1);
  await app.sees('网络不稳定，没有收到支付结果，网络恢复后会自动查询');
  // Covers two retries. Neither shows the toast again, because the payment is already marked as in
  // doubt.
  await app.wait(25);
  expect(told).toEqual([]);
  platform.weather.mode = 'fine';
  // Longer than one interval, so a retry falls within it wherever the last one was.
  await app.wait(11);
  expect([told, payment.busy]).toEqual([['支付成功'], false]);
});

test('whoever was told that the end will be asked for hears it, also when nothing was paid', async () => {
  // An explicit undefined replaces the `unpaid` of `ends`, which leaves the toast as the only way
  // to tell.
  const {app, start} = await screen({unpaid: undefined});
  host.outcomes.payment = 'cancelled';
  platform.weather.mode = 'offline';
  await start({payment_code: 'alipay'}, order());
  await app.wait(1);
  await app.seesNot('支付未完成');
  platform.weather.mode = 'fine';
  await app.wait(10);
  await app.sees('支付未完成');
});

test.each([
  ['paid', '支付成功'],
  ['cancelled', '支付未完成'],
] as const)('whoever has left the screen is told all the same: %s', async (outcome, text) => {
  const {app, start, told, close} = await screen();
  host.outcomes.payment = outcome;
  platform.weather.mode = 'offline';
  await start({payment_code: 'alipay'}, order());
  await app.wait(1);
  close();
  platform.weather.mode = 'fine';
  await app.wait(9.5);
  await app.sees(text);
  // With the screen gone the words go to a toast and neither end is called.
  expect(told).toEqual([]);
});

test('whoever comes back while the platform is being asked holds nothing up, and is asked about again', async () => {
  const answers: ((found: PayFound) => void)[] = [];
  const {app, payment, start, told} = await screen({isPaid: () => new Promise(answer => answers.push(answer))});
  host.outcomes.payment = 'cancelled';
  const ref = order();
  await start({payment_code: 'ws_alipay'}, ref);
  await app.wait(1);
  // The first request is still running, so this sends none of its own: it marks that one as
  // outdated and waits for the same promise.
  const mayStart = payment.mayStart();
  answers[0]!({paid: false});
  // Lets the loop go round once more; `answers[1]` does not exist before that.
  await app.wait(0);
  answers[1]!({paid: true});
  expect(await mayStart).toBe(false);
  expect([told, answers.length]).toEqual([['paid'], 2]);
});

test.each([
  ['failing', '服务器开小差了，请稍后再试'],
  ['offline', '支付结果查询失败'],
] as const)('while nobody tells the end (%s) each try says so, and the end comes by itself', async (mode, words) => {
  const {app, payment, start, told} = await screen();
  host.outcomes.payment = 'paid';
  platform.weather.mode = mode;
  await start({payment_code: 'alipay'}, order());
  await app.wait(1);
  for (const _ of ['once', 'again']) {
    await app.wait(3);
    // The earlier toast must have gone, or the words seen below could be its own and not those of
    // this try.
    await app.seesNot(words);
    expect(await payment.mayStart()).toBeUndefined();
    await app.sees(words);
  }
  platform.weather.mode = 'fine';
  await app.wait(11);
  // `mayStart` put the payment in doubt, so its success comes with the late words. Nothing is open
  // after that, and the next payment may begin.
  expect([told, await payment.mayStart()]).toEqual([['支付成功'], true]);
});

test('money for a balance: one sum that is heard of late leaves the next one open', async () => {
  const {app, payment, start, told} = await screen();
  const [first, second] = [order(), order()];
  host.outcomes.payment = 'cancelled';
  await start({payment_code: 'alipay'}, first, {success: '50元充值成功'});
  await app.wait(1);
  await start({payment_code: 'alipay'}, second, {success: '200元充值成功', paid: () => told.push('200')});
  await app.wait(1);
  for (const {payinfo} of [first, second]) {
    platform.settlePayment(payinfo, true);
    await payment.check();
  }
  // The two `success` texts differ, so the first sum paid does not remove the second. Each start
  // has its own 'unpaid', and neither payment was in doubt, so the plain ends are told without the
  // late words.
  expect(told).toEqual(['unpaid', 'unpaid', 'paid', '200']);
});
