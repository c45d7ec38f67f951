import {act, fireEvent} from '@testing-library/react-native';
import {NativeModules, RefreshControl} from 'react-native';
import {refuse} from '../../../../standin/platform/answers';
import {handlers} from '../../../../standin/platform/subjects';
import {openApp} from '../../../../test/openApp';
import {EventName_OnResume, EventName_ReceivePush, emit} from '../../../host/events';
import type {HostSettings} from '../../../host/HostApi';

/**
 * Imitates the return to the app from the payment. `act` lets the updates that follow take effect
 * before the test goes on.
 */
const resume = () => act(async () => emit(EventName_OnResume));
async function openRecharge(as: 'releaser' | 'secondShop' = 'releaser') {
  const callback = jest.fn();
  const app = await openApp({as, route: 'FinancialChargePage', params: {callback}});
  await app.sees('确认充值');
  const member = as === 'releaser' ? '10002' : '10010';
  // Looks the member up at each call, so that the balance read later is the current one.
  const me = () => app.world.members.find(({member_id}) => member_id === member)!;
  const before = me().balance;
  const recharges = () =>
    app.world.movements.filter(({member_id, title}) => member_id === member && title === '余额充值');
  // The helpers sit on a new object with `app` as its prototype: its methods remain within reach
  // and `app` itself is not changed.
  return Object.assign(Object.create(app) as typeof app, {
    callback,
    paid: () => (me().balance - before) / 100,
    recharges,
  });
}

test('two taps, a payment that goes through late and three ways back make one recharge', async () => {
  const app = await openRecharge();
  // The payment comes back as cancelled although the platform settles it further down. The app
  // must therefore not take this outcome as final.
  app.host.outcomes.payment = 'cancelled';
  await app.type('请输入充值金额', '0200');
  // The third decimal has to be dropped: 200.50 is what is paid in the end.
  await app.type('请输入充值金额', '200.505');
  await app.tap('确认充值');
  // The second tap on the same button, which must not create a second order.
  await app.press('确认充值');
  await app.tap('继续支付');
  await app.wait(1);
  // Nothing was settled yet, so neither money nor callback may have come.
  expect([app.paid(), app.callback.mock.calls.length]).toEqual([0, 0]);
  await resume();
  const {payinfo} = app.world.pay_orders.at(-1)!;
  app.platform.settlePayment(payinfo, true);
  // Three returns half a second apart, so that checks of the same order can overlap.
  for (const _ of [1, 2, 3]) {
    await resume();
    await app.wait(0.5);
  }
  await app.wait(2);
  // One order, one credit and one movement, however often the app asked.
  expect([app.world.pay_orders.length, app.paid(), app.recharges().length]).toEqual([1, 200.5, 1]);
  expect(app.callback).toHaveBeenCalledTimes(1);
  await app.tap('显示余额');
  // The member starts with 8000.00, and 200.50 are added.
  await app.sees('¥ 8200.50');
});

test('a payment that the platform learns of late is told at the next try, and not made again', async () => {
  const app = await openRecharge();
  app.host.outcomes.payment = 'cancelled';
  await app.type('请输入充值金额', '100');
  const pay = async () => {
    await app.tap('确认充值');
    await app.tap('继续支付');
    await app.wait(1);
  };
  await pay();
  // The second try runs while the platform fails, so the app cannot learn how the first order
  // stands and must not make another.
  app.platform.weather.mode = 'failing';
  await pay();
  app.platform.weather.mode = 'fine';
  app.platform.settlePayment(app.world.pay_orders.at(-1)!.payinfo, true);
  // Now the first order is found paid: the try ends with the success message, and the count below
  // remains at one order.
  await pay();
  await app.sees('充值成功');
  expect([app.world.pay_orders.length, app.paid()]).toEqual([1, 100]);
});

test('after a restart the balance tells what was paid meanwhile', async () => {
  const app = await openRecharge();
  app.host.outcomes.payment = 'cancelled';
  await app.type('请输入充值金额', '100');
  await app.tap('确认充值');
  await app.tap('继续支付');
  await app.wait(1);
  app.platform.settlePayment(app.world.pay_orders.at(-1)!.payinfo, true);
  // Opens the app anew while the platform keeps its data; the page that started the payment is
  // gone, so the balance alone can show the 100.
  const again = await openApp({as: 'releaser', again: true, route: 'FinancialChargePage'});
  await again.tap('显示余额');
  await again.sees('¥ 8100.00');
});

test('a new member recharges online only, and a method says how much it takes', async () => {
  const app = await openRecharge('secondShop');
  await app.sees('充值');
  await app.seesNot('线下充值,赠送1‰');
  // Above the 3000 that the message below names as the limit for one payment.
  await app.type('请输入充值金额', '5000');
  await app.tap('其他充值方式');
  await app.tap('微信支付');
  await app.wait(1);
  await app.tap('确认充值');
  await app.sees('微信支付单笔最多充值3000元，请使用其他方式');
  // The refusal comes before an order is made.
  expect(app.world.pay_orders).toHaveLength(0);
});

test('money is remitted to the account that the host names, and to no other', async () => {
  // The object is shared with the other tests, so whatever is taken out of it has to be put back.
  const settings: HostSettings = NativeModules.ZinquoSettings;
  const {remittance_number} = settings;
  const app = await openRecharge();
  await app.tap('线下充值,赠送1‰');
  await app.sees(remittance_number!);
  // Name and bank are still there: one missing value must be enough to hide the account.
  delete settings.remittance_number;
  const without = await openRecharge();
  await without.tap('线下充值,赠送1‰');
  // Put back before the expectations that follow, so that a failure there does not spoil later
  // tests.
  settings.remittance_number = remittance_number;
  await without.seesNot('收款账号');
  await without.tap('联系客服');
  await without.at('UserCustomerServicePage');
});

test('a remittance is reported, found, and earns its red packet once', async () => {
  const app = await openApp({as: 'releaser', route: 'OfflineChargeSubmitPage'});
  await app.tap('提交');
  await app.sees('请选择打款账户');
  await app.wait(3);
  await app.tap('请选择打款账户');
  await app.tap('叶闻溪');
  await app.wait(1);
  await app.type('打款金额', '3000');
  await app.tap('请选择汇款时间');
  // Confirms the preset day; the save below then takes the time as the wheels stand, at 00:00,
  // which is never later than now.
  await app.tap('确定');
  await app.wait(1);
  await app.tap('保存');
  await app.wait(1);
  await app.tap('提交');
  await app.wait(2);
  await app.at('OfflineChargeListPage');
  // Opens the row, whose details are not drawn before.
  await app.tap('+3000.00');
  await app.sees('充值状态：未支付');
  await app.wait(61);
  app.platform.tick();
  // The push message must make the list read again by itself, without a pull.
  await act(async () => emit(EventName_ReceivePush, {}));
  await app.wait(1);
  // The open row follows, and the packets of this remittance and an earlier one can be taken.
  await app.sees('充值状态：已支付');
  // Pulled down, the list folds all rows.
  await act(async () => app.screen.UNSAFE_getAllByType(RefreshControl).at(-1)!.props.onRefresh());
  // The row is still listed, but its status line is gone because pulling empties `unfolded`.
  await app.seesNot('充值状态：已支付');
  // One thousandth of 3000 is 3.00, and 1.00 is left from the earlier remittance.
  await app.sees('￥4.00');
  await app.tap('立即领取');
  await app.sees('领取成功');
  await app.seesNot('立即领取');
  const {balance} = app.world.members.find(({member_id}) => member_id === '10002')!;
  // In cents: 8000.00 at the start, 3000.00 remitted, and the packets of 3.00 and 1.00, together
  // 11004.00.
  expect(balance).toBe(800000 + 300000 + 300 + 100);
});

test('a lost answer reports neither an account nor a remittance twice', async () => {
  // Makes reading the accounts fail, to tell a failed read from an empty list.
  const lost = jest.spyOn(handlers, 'newfinance_offline_account_list').mockImplementation(() => refuse(''));
  const app = await openApp({as: 'releaser', route: 'OfflineChargeSubmitPage'});
  await app.tap('请选择打款账户');
  await app.wait(1);
  // A list that could not be read must not be shown as having no cards.
  await app.seesNot('暂无银行卡');
  lost.mockRestore();
  await app.tap('点击重新加载');
  await app.seesNot('点击重新加载');
  await app.leaveDialog();
  // Counts when called, over the reports that wait to be looked at.
  const reports = () => app.world.recharges.filter(({state}) => state === 'review').length;
  // From here on answers get lost, so the app has to find out from the list whether the account
  // was stored.
  app.platform.weather.mode = 'swallowing';
  await app.tap('请选择打款账户');
  await app.tap('添加打款账户');
  await app.wait(1);
  await app.type('账户姓名', '叶闻溪');
  await app.type('开户银行', '招商银行');
  await app.type('银行卡号', '6225880000001234');
  await app.tap('保存');
  await app.wait(3);
  // The account came back through `callBack` and is chosen at once, shown by bank and last four
  // digits.
  await app.sees('招商银行 尾号1234');
  // The sheet cannot read the list now, so the card seen next is the one kept in its state.
  app.platform.weather.mode = 'offline';
  await app.tap('招商银行 尾号1234');
  await app.sees(/1234$/);
  await app.tap('关闭');
  app.platform.weather.mode = 'fine';
  await app.type('打款金额', '2000');
  await app.tap('请选择汇款时间');
  await app.tap('确定');
  await app.wait(1);
  await app.tap('保存');
  await app.wait(1);
  await app.tap('提交');
  await app.wait(2);
  await app.at('OfflineChargeListPage');
  // Exactly one report beyond doubt: the page moved on and the platform holds a single one.
  expect(reports()).toBe(1);
});

test('the low-balance alert is kept as it was set, and needs an amount', async () => {
  const app = await openApp({as: 'receiver', route: 'BalanceWarmSetPage'});
  // The switch is turned by firing its event directly, as it has no text to tap.
  await act(async () => void fireEvent(app.screen.getByLabelText('余额不足提醒'), 'valueChange', true));
  // Zero counts as no amount and is refused with the message below.
  await app.type('请输入金额', '0');
  await app.tap('确定');
  await app.sees('请输入预警金额');
  // The alert takes whole yuan: 12.5 typed ends up as '12' on the platform.
  await app.type('请输入金额', '12.5');
  await app.tap('确定');
  await app.sees('设置成功');
  await app.at('TabBarPage');
  expect(app.world.purses.find(({member_id}) => member_id === '10001')).toMatchObject({
    alert: true,
    alert_amount: '12',
  });
});

test('the button that pays comes with the ways to pay, which would push it away from under the finger', async () => {
  const app = await openApp({as: 'receiver'});
  // Set after the app has opened, so that the requests of the page opened next are the slow ones.
  app.platform.weather.delay = 1000;
  await app.open('FinancialChargePage');
  // `queryByText` gives null where a getter would throw, which makes the absence testable. The
  // button may appear only together with the ways to pay, checked after the wait.
  expect(app.screen.queryByText('确认充值')).toBeNull();
  await app.wait(2);
  await app.sees('确认充值');
  await app.sees(/支付宝/);
});
