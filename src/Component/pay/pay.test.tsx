/*
 * Drives the payment sheet by taps and by the methods its owners call, against a simulated app
 * whose world holds members and pay orders. Most tests choose how the payment app will end,
 * confirm, let time pass, then compare the calls of `payResult` or `selectPayType` with what the
 * world holds. Amounts are typed in yuan, while the world's balances count cents. The password
 * modal is tested alone, without the app.
 */
import {act, fireEvent, render} from '@testing-library/react-native';
import {type ComponentProps, createRef} from 'react';
import {host} from '../../../standin/host';
import {openApp, settle} from '../../../test/openApp';
import {RootDialogs} from '../screen/ScreenDialogs';
import {PayToolSheet, PayType} from '.';
import {PayPasswordModal} from './PayPasswordModal';

const member = (app: Awaited<ReturnType<typeof openApp>>) =>
  app.world.members.find(({member_id}) => member_id === '10001')!;

/** The sheet as a paying screen mounts it, while the app around it is logged in. */
async function openSheet(props: Partial<ComponentProps<typeof PayToolSheet>>) {
  // The app comes first, because the sheet asks for its methods on mounting and its button needs a
  // login.
  const app = await openApp({as: 'receiver'});
  await settle(1000);
  const sheet = createRef<PayToolSheet>();
  // `press` searches this tree alone, so the dialogs are drawn here too; the offline prompt of a
  // recharge would otherwise not be found.
  const drawn = render(
    <>
      <PayToolSheet ref={sheet} payType={PayType.PayType_Charge} {...props} />
      <RootDialogs />
    </>,
  );
  // The confirm button is drawn once the methods have come or failed.
  await settle(50);
  const press = async (text: string | RegExp) => {
    await act(async () => void fireEvent.press(drawn.getByText(text)));
    await settle(600);
  };
  return {app, drawn, press, pay: sheet.current!};
}

test('a recharge is asked about once, settles once, and raises the balance', async () => {
  const payResult = jest.fn();
  const {app, press, pay} = await openSheet({payResult});
  const before = member(app).balance;
  host.outcomes.payment = 'paid';
  // No amount is set yet, so this tap ends in a toast and must leave no call behind.
  await press('确认充值');
  pay._payAmount('12.50');
  await press('确认充值');
  await press('继续支付');
  await settle(2000);
  // `msg` is undefined here, which `toEqual` treats as absent.
  expect(payResult.mock.calls).toEqual([[true, {amount: '12.50'}]]);
  expect(member(app).balance - before).toBe(1250);
});

test('a recharge that is heard of late names its sum, and leaves the sum that was typed since', async () => {
  const payResult = jest.fn();
  const {app, press, pay} = await openSheet({payResult});
  host.outcomes.payment = 'cancelled';
  pay._payAmount('50');
  await press('确认充值');
  await press('继续支付');
  pay._payAmount('200');
  // The first order goes through after its cancellation was told. The next confirm finds that out
  // before it makes an order, so 50 is reported as paid and 200 is never ordered.
  app.platform.settlePayment(app.world.pay_orders[0]!.payinfo, true);
  await press('确认充值');
  await press('继续支付');
  await settle(1000);
  expect(payResult.mock.calls).toEqual([
    [false, {amount: '50'}],
    [true, {amount: '50', msg: '50元充值成功'}],
  ]);
  expect(app.world.pay_orders.length).toBe(1);
});

test('a payment that was given up stays unpaid, and a second try is possible', async () => {
  const payResult = jest.fn();
  const {app, press, pay} = await openSheet({payResult});
  const before = member(app).balance;
  host.outcomes.payment = 'cancelled';
  pay._payAmount('5');
  for (const outcome of ['cancelled', 'paid'] as const) {
    host.outcomes.payment = outcome;
    await press('确认充值');
    await press('继续支付');
    await settle(2000);
  }
  expect(payResult.mock.calls.map(([ok]) => ok)).toEqual([false, true]);
  expect(member(app).balance - before).toBe(500);
});

test('the balance leaves the choice when it no longer covers the amount', async () => {
  const selectPayType = jest.fn();
  const {press, pay} = await openSheet({payType: PayType.PayType_Deposit, isNeedQuickPay: true, selectPayType});
  // With no amount set, the balance can still be chosen.
  await press('余额支付');
  expect(selectPayType.mock.lastCall).toMatchObject([{payment_code: 'predeposit'}]);
  await act(async () => pay._payAmount('999999'));
  expect(selectPayType.mock.lastCall).toEqual([{}]);
  // This tap is turned away with a toast before `selectPayType`, so the last call stays `{}`.
  await press('余额支付');
  expect(selectPayType.mock.lastCall).toEqual([{}]);
});

test('the deposit from the balance needs the right pay password', async () => {
  const payResult = jest.fn();
  const {app, pay} = await openSheet({payType: PayType.PayType_Deposit, isNeedQuickPay: true, payResult});
  const {balance, deposit} = member(app);
  pay._payAmount('100');
  // A password passed in goes straight into the request, with no prompt. A refusal calls neither
  // end, hence no `payResult`.
  await act(async () => void pay._depositPayByBalance('000000'));
  await settle(100);
  expect(payResult).not.toHaveBeenCalled();
  await act(async () => void pay._depositPayByBalance('123456'));
  await settle(100);
  expect(payResult.mock.calls).toEqual([[true, {amount: '100'}]]);
  expect([member(app).balance - balance, member(app).deposit - deposit]).toEqual([-10000, 10000]);
});

test('the password modal confirms only what was typed, and forgets it', async () => {
  const modal = createRef<PayPasswordModal>();
  const callback = jest.fn();
  const closeCallBack = jest.fn();
  const {getByText, getByPlaceholderText, getByLabelText} = render(<PayPasswordModal ref={modal} />);
  const open = () => act(async () => modal.current?.show({callback, closeCallBack}));
  const field = () => getByPlaceholderText('请输入Zinquo支付密码');
  await open();
  await act(async () => void fireEvent.press(getByText('确定')));
  expect(callback).not.toHaveBeenCalled();
  // The inner and trailing spaces must reach the callback untrimmed.
  await act(async () => void fireEvent.changeText(field(), 'a b '));
  await settle(600);
  await act(async () => void fireEvent.press(getByText('确定')));
  await settle(600);
  expect(callback.mock.calls).toEqual([[{text: 'a b '}]]);
  await open();
  expect(field().props.value).toBe('');
  await act(async () => void fireEvent.press(getByLabelText('关闭')));
  await settle(600);
  // Confirming did not count as closing, and closing did not confirm again.
  expect([callback.mock.calls.length, closeCallBack.mock.calls.length]).toEqual([1, 1]);
});

test('a payment is told of when its answer holds nothing for the payment app', async () => {
  const {app, press, pay} = await openSheet({});
  // Taken before the spy replaces it, so that the other requests still get their usual answers.
  const {answer} = app.platform;
  const empty = {ok: true, text: JSON.stringify({code: 1, status: '1', data: null})};
  jest
    .spyOn(app.platform, 'answer')
    .mockImplementation(request => (request.path === 'pay_recharge_add' ? empty : answer(request)));
  pay._payAmount('50');
  await press('确认充值');
  await press('继续支付');
  // The null data becomes an empty order, which cannot be started; the sheet's `unpaid` gets these
  // words and shows them as a toast.
  expect(host.surfaces.get().toast?.text).toBe('支付应用打开失败');
});
