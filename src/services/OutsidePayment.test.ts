import {host} from '../../standin/host';
import {platform} from '../../standin/platform';
import {openPayment} from '../../standin/platform/money/account';
import {openApp} from '../../test/openApp';
import {Living} from '../Component/Living';
import {OutsidePayment} from './OutsidePayment';

/** A screen with a payment, and what it was told. */
async function screen() {
  const app = await openApp({as: 'receiver'});
  const told: string[] = [];
  const owner = new Living({});
  const payment = new OutsidePayment(owner, {paid: id => told.push(id), unpaid: () => told.push('unpaid')});
  return {app, payment, told, close: () => owner.componentWillUnmount?.()};
}
const order = () => openPayment(platform.world.members[0]!, 'recharge', 10000, 'ws_alipay');

test('a payment is told of once, however often the member comes back', async () => {
  const {app, payment, told} = await screen();
  const ref = order();
  host.outcomes.payment = 'cancelled';
  expect(await payment.start({payment_code: 'wxpay'}, ref)).toBe(true);
  expect(payment.busy).toBe(true);
  await app.wait(1);
  expect([told, payment.busy]).toEqual([['unpaid'], false]);
  await payment.check();
  host.outcomes.payment = 'paid';
  await payment.start({pay_type: 2}, ref);
  await app.wait(1);
  await payment.start({payment_code: 'other'}, ref);
  await payment.check();
  await app.wait(1);
  expect(told).toEqual(['unpaid', String(ref.pdr_id)]);
});

test('a payment behind a link is asked about once the member is back', async () => {
  const {app, payment, told} = await screen();
  host.outcomes.payment = 'paid';
  const ref = order();
  expect(await payment.start({payment_code: 'ws_alipay'}, ref)).toBe(true);
  await app.wait(1);
  expect(told).toEqual([ref.pdr_id]);
});

test('an earlier order that was paid after all counts too', async () => {
  const {app, payment, told} = await screen();
  const [first, second] = [order(), order()];
  host.outcomes.payment = 'cancelled';
  await payment.start({payment_code: 'alipay'}, first);
  await app.wait(1);
  platform.settlePayment(first.payinfo, true);
  await payment.start({payment_code: 'alipay'}, second);
  await app.wait(1);
  expect(told).toEqual(['unpaid', String(first.pdr_id)]);
});

test('an app that does not open leaves the way free, and an unknown method starts nothing', async () => {
  const {payment} = await screen();
  const {Linking} = require('react-native');
  const open = jest.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('no app'));
  expect(await payment.start({payment_code: 'all_alipay'}, order())).toBe(false);
  expect(await payment.start({payment_code: 'predeposit'}, order())).toBe(false);
  expect(payment.busy).toBe(false);
  open.mockRestore();
});

test('a failed question is asked again, and none is asked after the logout or for a closed screen', async () => {
  const {app, payment, told, close} = await screen();
  host.outcomes.payment = 'paid';
  platform.weather.mode = 'failing';
  const ref = order();
  await payment.start({payment_code: 'alipay'}, ref);
  await app.wait(1);
  expect([told, payment.busy]).toEqual([[], true]);
  platform.weather.mode = 'fine';
  host.logOut();
  await app.wait(1);
  host.logIn('10001');
  await app.wait(1);
  await payment.check();
  expect(told).toEqual([]);
  close();
});

test('without a line the member hears so once, and the end as soon as there is one', async () => {
  const {app, payment, told} = await screen();
  host.outcomes.payment = 'paid';
  platform.weather.mode = 'offline';
  const ref = order();
  await payment.start({payment_code: 'alipay'}, ref);
  await app.wait(1);
  await app.sees('网络不稳定，没有收到支付结果，网络恢复后会自动查询');
  await app.wait(25);
  expect(told).toEqual([]);
  platform.weather.mode = 'fine';
  await app.wait(11);
  expect([told, payment.busy]).toEqual([[String(ref.pdr_id)], false]);
});

test('whoever was told that the end will be asked for hears it, also when nothing was paid', async () => {
  const {app} = await screen();
  const payment = new OutsidePayment(new Living({}), {paid: () => {}});
  host.outcomes.payment = 'cancelled';
  platform.weather.mode = 'offline';
  await payment.start({payment_code: 'alipay'}, order());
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
  const {app, payment, told, close} = await screen();
  host.outcomes.payment = outcome;
  platform.weather.mode = 'offline';
  await payment.start({payment_code: 'alipay'}, order());
  await app.wait(1);
  close();
  platform.weather.mode = 'fine';
  await app.wait(9.5);
  await app.sees(text);
  expect(told).toEqual([]);
});

test('whoever comes back while the platform is being asked holds nothing up, and is asked about again', async () => {
  const app = await openApp({as: 'receiver'});
  const answers: ((paid: boolean) => void)[] = [];
  const told: string[] = [];
  const payment = new OutsidePayment(new Living({}), {
    paid: id => told.push(id),
    isPaid: () => new Promise(answer => answers.push(answer)),
  });
  host.outcomes.payment = 'cancelled';
  const ref = order();
  await payment.start({payment_code: 'ws_alipay'}, ref);
  await app.wait(1);
  const mayStart = payment.mayStart();
  answers[0]!(false);
  await app.wait(0);
  answers[1]!(true);
  expect(await mayStart).toBe(false);
  expect([told, answers.length]).toEqual([[String(ref.pdr_id)], 2]);
});
