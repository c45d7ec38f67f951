import {done} from '../../../../standin/platform/answers';
import {handlers} from '../../../../standin/platform/subjects';
import {openApp} from '../../../../test/openApp';

test('a scanned code is paid once and shows its result, whatever the line does then', async () => {
  const app = await openApp({as: 'releaser', route: 'PcPayToolPage', params: {code: 'web88'}});
  await app.sees('¥ 88.00');
  // A cancelled payment must leave the form usable, so the amount is looked for again before the
  // second attempt.
  app.host.outcomes.payment = 'cancelled';
  await app.tap('确认支付');
  await app.wait(1);
  await app.sees('¥ 88.00');
  // The platform learns of it only now.
  app.platform.settlePayment(app.world.pay_orders[0]!.payinfo, true);
  app.host.outcomes.payment = 'paid';
  await app.tap('确认支付');
  await app.wait(1);
  await app.sees('支付成功');
  expect(app.world.members.find(({member_id}) => member_id === '10002')!.balance).toBe(808800);
});

test('what was paid is not offered again while the code does not show it yet', async () => {
  const app = await openApp({as: 'releaser', route: 'PcPayToolPage', params: {code: 'web88'}});
  app.host.outcomes.payment = 'paid';
  // Answers a single call with an unpaid code, set up after the page was opened. The result must
  // then hold through the page's own memory of the payment.
  jest
    .spyOn(handlers, 'pay_get_app_pay_info')
    .mockImplementationOnce(() => done({payment_state: '0', total_money: '88.00'}));
  await app.tap('确认支付');
  await app.wait(1);
  await app.sees('支付成功');
  await app.seesNot('确认支付');
});

test.each([
  ['web66', '该订单已支付'],
  ['unknown', '付款码已失效，请刷新后重新扫描'],
])('the code %s says "%s"', async (code, words) => {
  const app = await openApp({as: 'releaser', route: 'PcPayToolPage', params: {code}});
  await app.sees(words);
  // Whatever the reason, neither code may leave a pay button on the screen.
  await app.seesNot('确认支付');
});

test('a visitor logs in at the cashier, and sees what there is to pay', async () => {
  const app = await openApp({});
  // Set before the page opens, because the page asks for the login as soon as it is mounted.
  app.host.outcomes.login = '10001';
  await app.open('PcPayToolPage', {code: 'web88'});
  await app.sees('¥ 88.00');
});

test('an employee who may not see the balance reads what is remarked about a method', async () => {
  const app = await openApp({as: 'deliverer', route: 'PcPayToolPage', params: {code: 'web88'}});
  // The pattern matches a part of the remark, so the text around it may vary.
  await app.sees(/单笔限额高/);
});
