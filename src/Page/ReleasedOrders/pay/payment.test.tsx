/*
 * Mounts the pay sheet by itself over a simulated platform and follows a payment through to the
 * money, the order and the callback. `open` logs the member in, shows the sheet and returns the
 * app with helpers that pay from the balance or in another app. The tests then compare what left
 * the balance, the order's state in `app.world` and the arguments that `told` collected. Several
 * of them disturb the line through `platform.weather` or `loseLineAt`, always after `open`, so
 * that the sheet is already up when an answer goes missing. The last table needs no screen and
 * asks `payChoices` directly.
 */
import {act} from '@testing-library/react-native';
import {createRef} from 'react';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {handlers} from '../../../../standin/platform/subjects';
import {logIn} from '../../../../test/logIn';
import {openComponent} from '../../../../test/openApp';
import {EventName_OnResumeListener, emit} from '../../../host/events';
import {type PayOrderRequest, PayOrderType, PlaceOrderPayModal} from '..';
import {payChoices} from './payOrder';

/**
 * Shared by all tests and cleared before each, so that a comparison with the whole of
 * `told.mock.calls` covers one test only. `tell` leaves out a missing message: `[true]` means that
 * there were no words, which differs from `[true, '']`.
 */
const told = jest.fn();
beforeEach(() => told.mockClear());
/** The third names the order. */
const tell = (...[paid, message]: unknown[]) => told(...(message === undefined ? [paid] : [paid, message]));
/**
 * React fills this when `Paying` is mounted, so `show` can be called only after `openComponent`
 * has finished.
 */
const sheet = createRef<PlaceOrderPayModal>();
const Paying = () => <PlaceOrderPayModal ref={sheet} callback={tell} reload={() => {}} />;

/** The releaser pays for order 715 (118 yuan), or for whatever else the request says. */
async function open(request: Partial<PayOrderRequest> = {}, balance?: number) {
  const app = await openComponent(Paying);
  app.host.logIn('10002');
  logIn({member_id: '10002'});
  const me = app.world.members.find(({member_id}) => member_id === '10002')!;
  // The simulated balance is kept in cents: 100 here is 1 yuan, while the prices in a request are
  // in yuan.
  if (balance !== undefined) me.balance = balance;
  // Read after the balance may have been replaced, so `paid` counts only what the payment took.
  const before = me.balance;
  await act(async () =>
    sheet.current?.show({orderId: seeded.toPay, price: '118.00', payType: PayOrderType.payOrder, ...request}),
  );
  // The helpers lie on an object that inherits from `app`, which keeps the app's own methods
  // reachable and `app` itself unchanged. `payFromBalance` calls `this.enter`, so it has to be
  // called on the object and not be taken off it.
  return Object.assign(Object.create(app) as typeof app, {
    // Cents become yuan: a balance that fell by 11800 gives 118. Money paid in another app leaves
    // this at 0.
    paid: () => (before - me.balance) / 100,
    stateOf: (id: string) => app.world.orders.find(({order_id}) => order_id === id)?.order_state,
    /** Goes to the payment app and comes back. */
    async payOutside(payment: 'paid' | 'cancelled') {
      // Set before the button is pressed, because the press is what hands the payment over.
      app.host.outcomes.payment = payment;
      await app.press('立即支付');
      await app.wait(1);
      // Nothing here really leaves the app, so the return to it is announced by hand; the sheet
      // learns from this event that it should look up the end.
      await act(async () => emit(EventName_OnResumeListener));
      await app.wait(1);
    },
    async payFromBalance(password = '123456') {
      // For an order `payChoices` puts `ws_alipay` forward, so the balance has to be picked before
      // paying.
      await app.press('余额支付');
      await app.press('立即支付');
      await app.wait(1);
      await this.enter(password);
    },
    async enter(password: string) {
      await app.type('请输入Zinquo支付密码', password);
      await app.press('确定');
      await app.wait(1);
    },
  });
}

// A wrong password takes no money, leaves the order at '25' and is not told to the callback, which
// hears once, of the success.
test('an order is paid from the balance; after a wrong password it can still be', async () => {
  const app = await open();
  await app.payFromBalance('000000');
  expect([app.paid(), app.stateOf(seeded.toPay)]).toEqual([0, '25']);
  await app.sees('支付密码错误，还可输入4次');
  await app.sees('订单金额 118.00元');
  // Only the password is entered again: its dialog is still open, and going through the methods a
  // second time would find no button.
  await app.enter('123456');
  expect(told).toHaveBeenCalledTimes(1);
  expect([app.paid(), app.stateOf(seeded.toPay)]).toEqual([118, '40']);
  expect(told.mock.lastCall).toEqual([true, '支付成功']);
});

// `paidBy` turns the state into a string before it looks in `UNPAID`. Without that, the number 25
// would match none of the strings there and an unpaid order would pass for paid.
test('an order whose state comes as a number can be paid', async () => {
  // Taken before the spy is set, so the replacement can ask the real handler and change just the
  // state in its answer.
  const answer = handlers.buyer_show!;
  jest.spyOn(handlers, 'buyer_show').mockImplementationOnce(call => {
    const shown = answer(call);
    Object.assign((shown.data as {order_info: object}).order_info, {order_state: 25});
    return shown;
  });
  const app = await open();
  await app.sees('立即支付');
});

// The platform carries the payment out but its answer never arrives, so success has to be read
// from the order. Comparing the sum with `cost` also shows that the payment was not sent twice.
test.each<[string, Partial<PayOrderRequest>, number]>([
  ['an order', {}, 118],
  ['a raise', {orderId: seeded.alsoOpen, price: '10', payType: PayOrderType.addPrice}, 10],
])('%s whose answer got lost is told as paid', async (_, request, cost) => {
  const app = await open(request);
  app.platform.weather.mode = 'swallowing';
  await app.payFromBalance();
  expect(app.paid()).toBe(cost);
  expect(told.mock.calls).toEqual([[true, '']]);
});

test('a raise whose answer got lost is not called a failure because a colleague has raised the price too', async () => {
  const app = await open({orderId: seeded.open, price: '10', payType: PayOrderType.addPrice, about: '订单一'});
  app.loseLineAt('buyer_add_price');
  await app.payFromBalance();
  // Another 300 cents come on top of the 1000 that were paid, so the amount has risen by 1300 and
  // no longer by just the raise. That settles neither success nor failure, and the callback must
  // stay silent.
  app.world.orders.find(({order_id}) => order_id === seeded.open)!.order_amount += 300;
  app.platform.weather.mode = 'fine';
  await app.wait(11);
  await app.seesNot('订单一：支付失败');
  expect([app.paid(), told.mock.calls]).toEqual([10, []]);
});

// With a cost of 10 the platform did the work and only its answer was lost; with 0 the request
// never got there. Both look the same to the sheet at first, hence the empty list of calls.
test.each([
  [10, '支付成功'],
  [0, '支付失败'],
])('a raise without an answer, %i yuan paid, says nothing of the next order and names its own', async (cost, end) => {
  const about = '订单一';
  const app = await open({orderId: seeded.open, price: '10', payType: PayOrderType.addPrice, about});
  app.loseLineAt('buyer_add_price', cost ? 'with the answer' : 'before');
  await app.payFromBalance();
  expect([app.paid(), told.mock.calls]).toEqual([cost, []]);
  app.platform.weather.mode = 'fine';
  const next = {orderId: seeded.alsoOpen, price: '5', payType: PayOrderType.addPrice, about: '订单二'};
  // A second raise for another order starts while the first is still open. Its success must carry
  // its own words and not be mixed up with the end of the first.
  await act(async () => sheet.current?.show(next));
  await app.payFromBalance();
  expect([app.paid(), told.mock.lastCall]).toEqual([cost + 5, [true, '加价成功']]);
  await app.wait(11);
  // A late success reaches the callback with the order's name in front, while a late failure is
  // looked for on the screen.
  if (cost) expect(told.mock.lastCall).toEqual([true, `${about}：${end}`]);
  else await app.sees(`${about}：${end}`);
  // Finding out how the first raise ended costs nothing: with 10 and 5 the total stays 15.
  expect(app.paid()).toBe(cost + 5);
});

test.each(['paid', 'cancelled'] as const)(
  'what another app has %s names its order when that is known late',
  async end => {
    const app = await open({orderId: seeded.open, price: '10', payType: PayOrderType.addPrice, about: '订单一'});
    // The line is lost while the payment app has it.
    const settle = jest.spyOn(app.platform, 'settlePayment').mockImplementationOnce((payinfo, isPaid) => {
      app.platform.weather.mode = 'offline';
      settle.mockRestore();
      return app.platform.settlePayment(payinfo, isPaid);
    });
    await app.payOutside(end);
    expect(told).not.toHaveBeenCalled();
    app.platform.weather.mode = 'fine';
    await app.wait(11);
    // For 'cancelled' this is `[false, '订单一：支付未完成']`: the flag and the words have to agree.
    expect(told.mock.calls).toEqual([[end === 'paid', `订单一：支付${end === 'paid' ? '成功' : '未完成'}`]]);
  },
);

// The first `false` does not close the matter: the same order can be shown again and paid, and the
// callback then hears `true`.
test('another app pays; coming back without having paid says so, and paying later still counts', async () => {
  const app = await open();
  await app.payOutside('cancelled');
  expect(told.mock.calls).toEqual([[false]]);
  await act(async () => sheet.current?.show({orderId: seeded.toPay, price: '118.00', payType: PayOrderType.payOrder}));
  await app.payOutside('paid');
  expect(told.mock.lastCall).toEqual([true]);
  expect([app.paid(), app.stateOf(seeded.toPay)]).toEqual([0, '40']);
});

// With answers delayed by 900, 0.3 seconds falls into the lookup and 1.3 seconds after its answer.
test.each([
  ['while that is looked up', 0.3],
  ['until the screen shows it', 1.3],
])('no sheet opens for an order that another app has paid, %s', async (_, seconds) => {
  const app = await open();
  app.host.outcomes.payment = 'paid';
  await app.press('立即支付');
  await app.wait(1);
  app.platform.weather.delay = 900;
  // Not awaited, so that the lookup is still running when `show` is called again. The single
  // `[true]` at the end shows that the second call neither opened a sheet nor told the result
  // twice.
  act(() => emit(EventName_OnResumeListener));
  await app.wait(seconds);
  act(() => void sheet.current?.show({orderId: seeded.toPay, price: '118.00', payType: PayOrderType.payOrder}));
  await app.wait(3);
  await app.seesNot('立即支付');
  expect([app.stateOf(seeded.toPay), told.mock.calls]).toEqual(['40', [[true]]]);
});

test('a raise that the platform learns of late is not offered again; a second one is', async () => {
  const raise = {orderId: seeded.open, price: '10', payType: PayOrderType.addPrice};
  const app = await open(raise);
  await app.payOutside('cancelled');
  // The payment that was told as cancelled is settled after all, behind the sheet's back. The next
  // `show` has to find that out and tell `true` instead of asking for the money again.
  app.platform.settlePayment(app.world.pay_orders[0]!.payinfo, true);
  await act(async () => sheet.current?.show(raise));
  await app.wait(1);
  await app.seesNot('立即支付');
  expect(told.mock.lastCall).toEqual([true]);
  // The same request once more is a new raise, since the earlier one has been accounted for. It
  // creates a second pay order, which makes 2.
  await act(async () => sheet.current?.show(raise));
  await app.payOutside('paid');
  expect([app.world.pay_orders.length, told.mock.calls]).toEqual([2, [[false], [true], [true]]]);
});

test('a raise and the offer of a shop cost the difference', async () => {
  const raise = await open({orderId: seeded.open, price: '12.5', payType: PayOrderType.addPrice});
  await raise.payFromBalance();
  expect([raise.paid(), told.mock.lastCall]).toEqual([12.5, [true, '加价成功']]);

  // The shop asks 179.00 and the order stands at 150.00, so `amountDue` gives 29.00, and that
  // alone leaves the balance. This second `open` measures from its own starting balance.
  const app = await open({
    orderId: seeded.withQuotes,
    price: '150.00',
    payType: PayOrderType.chooseStore,
    store: {id: '802', store_name: '北岸雏菊花房', price: '179.00'},
  });
  await app.sees(/需补差价29.00元/);
  await app.payFromBalance();
  expect([app.paid(), app.stateOf(seeded.withQuotes)]).toEqual([29, '55']);
});

test('a raise that another app pays is not told in the words of the one before', async () => {
  const raise = {orderId: seeded.open, price: '10', payType: PayOrderType.addPrice};
  const app = await open(raise);
  await app.payFromBalance();
  expect(told.mock.lastCall).toEqual([true, '加价成功']);
  await act(async () => sheet.current?.show(raise));
  // Picked by hand because for a raise `payChoices` may put the balance forward. The words '加价成功'
  // of the first raise must not cling to the second, which is told without any.
  await app.press('支付宝');
  await app.payOutside('paid');
  expect(told.mock.lastCall).toEqual([true]);
});

// The same label closes two things in turn: first the password, which is not told, then the sheet,
// which is told as `false` with its reason.
test('giving up is told; giving up the password brings the methods back', async () => {
  const app = await open();
  await app.press('余额支付');
  await app.press('立即支付');
  await app.wait(1);
  await app.press('关闭');
  await app.sees('支付方式');
  expect(told).not.toHaveBeenCalled();
  await app.wait(1);
  await app.press('关闭');
  expect(told.mock.calls).toEqual([[false, '已取消支付']]);
});

// Unlike the button '关闭', the back key leaves the callback uncalled.
test('the back key closes the sheet without a word', async () => {
  const app = await open();
  await app.leaveDialog();
  await app.seesNot('支付方式');
  expect(told).not.toHaveBeenCalled();
});

test('a balance that is too small cannot be chosen', async () => {
  const app = await open({}, 100);
  await app.press('余额支付');
  await app.sees('余额不足，请使用其他支付方式');
});

const method = (payment_code: string, is_selected = 0, highest_amount = '0') => ({
  payment_code,
  payment_name: payment_code,
  is_selected,
  highest_amount,
});
// The balance covers 50.00. A raise of 20 takes it as the last marked method; for 80 it drops out
// and the marked `ws_alipay` follows, whose own limit is not asked for a raise. A shop at 130
// instead of 100 costs 30, which fits. A shop at 90 gives -10, so nothing is due and only the
// balance is left in the list.
test.each<[string, Partial<PayOrderRequest>, string | undefined, number]>([
  ['an order: the recommended app', {payType: '1'}, 'ws_alipay', 3],
  ['a raise that the balance covers: the last one marked', {payType: '2', price: '20'}, 'predeposit', 3],
  ['a raise that it does not cover', {payType: '2', price: '80'}, 'ws_alipay', 3],
  ['a dearer shop', {payType: '3', price: '100', store: {id: '1', price: '130'}}, 'predeposit', 3],
  ['a cheaper shop: only the balance', {payType: '3', price: '100', store: {id: '1', price: '90'}}, 'predeposit', 1],
])('what is put forward for %s', (_, request, chosen, count) => {
  const offered = [method('ws_alipay', 1), method('all_wxpay'), method('predeposit', 1, '50.00')];
  const choices = payChoices({orderId: '1', price: '0', payType: '1', ...request}, offered);
  expect([choices.chosen?.payment_code, choices.methods.length]).toEqual([chosen, count]);
});
