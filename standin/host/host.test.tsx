/*
 * Checks the simulated phone through the same native modules that the app calls, with the phone's
 * surfaces rendered so that sheets can be answered by pressing buttons. A call usually opens a
 * sheet, a press settles it, and the test compares the collected answers, often with their order.
 * Some tests skip the sheet by setting `host.outcomes` beforehand. Host and platform are shared
 * between tests, so both are reset before the layer is rendered.
 */
import './install';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {NativeModules} from 'react-native';
import {
  addListener,
  EventName_LoginOut,
  EventName_LoginStatusChanged,
  EventName_LoginSuccess,
  EventName_OnResume,
} from '../../src/host/events';
import type {HostApi, HostTransportApi, UploadedImage} from '../../src/host/HostApi';
import {watchNetwork} from '../../src/host/network';
import {hy_api_url} from '../../src/host/settings';
import type {LoginInfo} from '../../src/model/login';
import {isIOS} from '../../src/style/sizes';
import {platform} from '../platform';
import {openPayment} from '../platform/money/account';
import {seeded} from '../platform/orders/seeded';
import {HostLayer} from './HostLayer';
import {host} from './index';
import {announceNotices} from './pushes';

const {NativeApi, APIHelper} = NativeModules as {NativeApi: HostApi; APIHelper: HostTransportApi};
/**
 * The async `act` lets promises that the press settles run on before the test looks at the result.
 */
const press = (name: string | RegExp) => act(async () => void fireEvent.press(screen.getByRole('button', {name})));

beforeEach(() => {
  host.reset();
  platform.reset();
  render(<HostLayer />);
});

test('whoever asks for the login gets it after the app has heard of it', async () => {
  const order: string[] = [];
  // Asks for the login from inside the event, which proves that the record is already up to date
  // when the app hears of the change.
  const hears = (login: boolean) => {
    order.push(`event ${login}`);
    NativeApi.getLoginState((loggedIn, info) => order.push(`record ${loggedIn ? info?.member_name : '-'}`));
  };
  // iOS has separate events for logging in and out; elsewhere a single event carries a `login`
  // flag.
  const listening = isIOS()
    ? [addListener(EventName_LoginSuccess, () => hears(true)), addListener(EventName_LoginOut, () => hears(false))]
    : [addListener(EventName_LoginStatusChanged, ({login}) => hears(login))];
  await act(async () => NativeApi.getLoginfo((_, info) => order.push(`asked ${(info as LoginInfo).member_name}`)));
  await press('登录 苔与云雀');
  await act(async () => NativeApi.exitLogin());
  for (const one of listening) one.remove();
  // The caller who opened the login sheet is answered last, after the event and the record.
  expect(order).toEqual(['event true', 'record 苔与云雀', 'asked 苔与云雀', 'event false', 'record -']);
});

test('declining the login answers every caller and lets the next one ask again', async () => {
  const answers: unknown[] = [];
  const asked = (loggedIn: boolean) => answers.push(loggedIn);
  // Both calls are made before anything is pressed, and one press on the sheet must answer the two
  // of them.
  await act(async () => {
    NativeApi.getLoginfo(asked);
    NativeApi.getLoginfo(asked);
  });
  await press('关闭');
  expect(answers).toEqual([false, false]);
  // Member and account joined by an underscore. With this outcome set the third call is answered
  // without a press.
  host.outcomes.login = '10002_61';
  await act(async () => NativeApi.getLoginfo(asked));
  expect(answers).toEqual([false, false, true]);
  expect(host.currentLogin()).toMatchObject({member_id: '10002', account_id: '61'});
});

test('a payment settles once and brings the app back to the front', async () => {
  const member = platform.world.members[0];
  const {payinfo} = openPayment(member, 'recharge', 10000, 'ws_alipay');
  const events: string[] = [];
  const listening = addListener(EventName_OnResume, () => events.push('resume'));
  host.outcomes.payment = 'paid';
  await act(async () => NativeApi.alipay(payinfo, ok => events.push(`paid ${ok}`)));
  // The same `payinfo` again: the payment is already settled, so the answer is false, yet the app
  // still returns to the front.
  await act(async () => NativeApi.alipay(payinfo, ok => events.push(`paid ${ok}`)));
  listening.remove();
  expect(events).toEqual(['paid true', 'resume', 'paid false', 'resume']);
});

test('the album keeps the order of choice and its limit', async () => {
  let chosen: UploadedImage[] = [];
  await act(async () => NativeApi.selectAndUploadImages(2, images => (chosen = images ?? [])));
  await press('百合花束');
  await press('红玫瑰花束');
  // The third choice goes beyond the limit of 2. It is refused with a message and leaves the first
  // two in place.
  await press('向日葵花束');
  expect(screen.getByText('最多选择2张')).toBeTruthy();
  await press('完成(2)');
  expect(chosen.map(({name}) => name)).toEqual(['flowers/lily-white-9', 'flowers/rose-red-11']);
});

test('a permission is asked for once and then remembered', async () => {
  const answers: boolean[] = [];
  const answered = (_: number, granted: boolean) => answers.push(granted);
  await act(async () => NativeApi.checkAppPermisionAuth(1, answered));
  await press('不允许');
  await act(async () => NativeApi.checkAppPermisionAuth(1, answered));
  // The remembered refusal answers the second check without a sheet. `getAppPermisionAuth` then
  // does ask again, and the last call just reads the new answer.
  expect(host.surfaces.get().sheets).toHaveLength(0);
  await act(async () => NativeApi.getAppPermisionAuth(1, answered));
  await press('允许');
  await act(async () => NativeApi.checkAppPermissionAuthOnlyCheck(1, answered));
  expect(answers).toEqual([false, false, true, true]);
});

test('without a network requests fail as they do on a phone, and the app hears of it', async () => {
  let connected: boolean | undefined;
  const end = watchNetwork(({isConnected}) => {
    connected = isConnected;
  });
  // Waits for the first report, so that the later false is a change and not merely the starting
  // value.
  await waitFor(() => expect(connected).toBe(true));
  const answers: unknown[] = [];
  host.setOnline(false);
  await act(async () =>
    APIHelper.request('0', 'user_center', {}, 'POST', (ok, text) => answers.push(ok, JSON.parse(text).msg)),
  );
  // The two ways differ: `request` answers through its callback with false and a message, while a
  // plain `fetch` rejects.
  await expect(fetch(`${hy_api_url}hy_user_centerV202011`)).rejects.toThrow('Network request failed');
  end();
  expect(answers).toEqual([false, '网络连接失败，请检查网络']);
  expect(connected).toBe(false);
});

test('a message reaches the other member, who sees it as unread once', async () => {
  const unread = () => new Promise(resolve => NativeApi.getIMMessageCount(resolve));
  host.logIn('10002');
  const before = await unread();
  host.hears('10007', '还有百合吗？');
  expect([before, await unread()]).toEqual(['0', '1']);
  const [conversation] = (await NativeApi.getTimList!(1)) as {sender: string; displayString: string}[];
  expect(conversation.displayString).toBe('还有百合吗？');
  // The sender comes with its `zq_` prefix, as in the list, and the chat must still find the
  // member. Opening and closing it brings the unread count back to 0.
  await act(async () => NativeApi.chatWithData(conversation.sender, '', '0', '{}'));
  await press('关闭');
  expect(await unread()).toBe('0');
});

test('the phone of an employee tells of his own orders alone where he may not see all', async () => {
  const {groups, orders} = platform.world;
  // Takes away the group's right to see all orders, so what the employee hears depends on the
  // order's `account_id`.
  groups.find(({group_id}) => group_id === '81')!.show_order = '0';
  const order = orders.find(({order_id}) => order_id === seeded.delivered)!;
  // The reminder is sent with the token of member 10001, while the phone is logged in as an
  // employee of 10002.
  const {token} = platform.loginRecord('10001');
  host.logIn('10002', '61');
  announceNotices();
  // The silent case has to come first, since a notice from the other one could still be on the
  // screen.
  for (const [account_id, told] of [
    ['', false],
    ['61', true],
  ] as const) {
    order.account_id = account_id;
    platform.answer({kind: '0', path: 'seller_remind', params: {order_id: order.order_id}, token});
    // A real pause, as the notice does not appear within the call; `act` covers the rendering that
    // follows.
    await act(() => new Promise(resolve => setTimeout(resolve, 150)));
    expect(!!screen.queryByText('花店提醒您确认收货')).toBe(told);
  }
});
