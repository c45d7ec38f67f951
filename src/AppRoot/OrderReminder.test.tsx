import {act} from '@testing-library/react-native';
import {Platform} from 'react-native';
import {done, refuse} from '../../standin/platform/answers';
import {handlers} from '../../standin/platform/subjects';
import {type App, openApp} from '../../test/openApp';
import {Showing} from '../globals';
import {EventName_MemberChangedSomething, EventName_Reset_OrderTimeOutRemind, emit} from '../host/events';
import {LocalStorage} from '../host/LocalStorage';
import {NativeApi} from '../host/NativeApi';
import {
  OrderTimeOutRemind_State,
  OrderTimeOutRemind_TodayNotRemind,
  SHOW_WAIT_INVOICE_COUNT_REMIND,
} from '../host/storageKeys';
import {PushToPage} from '../navigation';
import {askMember} from '../services/appDialog';
import {getTodayDate} from '../util';

const PATH = 'seller_new_get_order_remind';
const TITLE = '订单紧急提醒';
const MINUTE = 60;
/**
 * The handler table is shared by the tests, so the real answer is put back after each one;
 * otherwise its counts would leak into the next.
 */
const real = handlers[PATH]!;
afterEach(() => void (handlers[PATH] = real));

/**
 * Counts refused requests as well as answered ones, so a test can tell that the platform was asked
 * even when nothing appears.
 */
let asked = 0;
/** What waits for the shop: to deliver, to confirm, to invoice. */
function waiting(wait_send_count: unknown, send_count: unknown, wait_invoice_count: unknown) {
  // Starts from zero, so requests made before this call do not count.
  asked = 0;
  handlers[PATH] = () => {
    asked++;
    return done({wait_send_count, send_count, wait_invoice_count});
  };
}
/**
 * Leaves `asked` as it is, so it belongs after `waiting`, which resets the counter.
 */
function fails() {
  handlers[PATH] = () => {
    asked++;
    return refuse('系统繁忙');
  };
}
/**
 * `queryAllByText` gives an empty list when the title is absent and, unlike `queryByText`, does
 * not throw when it is found more than once.
 */
const isUp = (app: App) => app.screen.queryAllByText(TITLE).length > 0;
/** Minutes until the platform is asked again. */
async function untilAsked(app: App) {
  // Only requests after this point count. The counter is looked at before each wait, so a request
  // during the 30th minute gives 30. If none is seen within 60 minutes the result is infinity,
  // which the tests read as "never again".
  const before = asked;
  for (let minutes = 0; minutes <= 60; minutes++) {
    if (asked > before) return minutes;
    await app.wait(MINUTE);
  }
  return Number.POSITIVE_INFINITY;
}

// The counts arrive as the text '2' and the number 1, and both must be understood. With no
// invoices waiting, the invoice entry must be missing. Closing gives the screen back and starts
// the 30 minutes.
test('comes half a minute after the login and again half an hour after it was closed', async () => {
  waiting('2', 1, 0);
  const app = await openApp({as: 'receiver'});
  await app.wait(29);
  expect(isUp(app)).toBe(false);
  await app.wait(1);
  expect(isUp(app)).toBe(true);
  expect(app.screen.queryByText('订单待开票')).toBeNull();
  await app.press('关闭');
  expect([isUp(app), Showing.isHaveModalShow]).toEqual([false, false]);
  expect(await untilAsked(app)).toBe(30);
  await app.press('订单待送达');
  await app.at('OrderListMainPage');
  expect(isUp(app)).toBe(false);
});

// Takes the modal path. The order list's own question must stay hidden while the reminder is up,
// and must still be able to come once it is closed.
test('what the orders ask by themselves waits until the reminder is closed', async () => {
  // On an iPhone the reminder is a screen of its own.
  const phone = jest.replaceProperty(Platform, 'OS', 'android');
  waiting('2', 1, 0);
  const app = await openApp({as: 'receiver'});
  await app.wait(30);
  await app.open('OrderListMainPage');
  await app.wait(1);
  expect(isUp(app)).toBe(true);
  await app.seesNot('去查看');
  await app.press('关闭');
  await act(async () => emit(EventName_MemberChangedSomething));
  await app.sees('去查看');
  phone.restore();
});

/**
 * A function, so that the date is taken when the test runs. The loop over the setup also tells by
 * this which entries belong in storage.
 */
const today = () => getTodayDate();
interface Setup {
  counts: readonly unknown[];
  tab?: string;
  failing?: boolean;
  covered?: boolean;
  asking?: boolean;
  [key: string]: unknown;
}
// After the setup come two expectations: whether the reminder shows, and the minutes until the
// next request. That is 30 after a close or when there is nothing to show, 5 when the request
// failed or something was in the way.
test.each([
  ['nothing waits', {counts: [0, 0, 0]}, false, 30],
  ['invoices alone, for the first time today', {counts: [0, 0, 2]}, true, 30],
  ['invoices alone, shown today already', {counts: [0, 0, 2], [SHOW_WAIT_INVOICE_COUNT_REMIND]: today}, false, 30],
  [
    'an arrival besides the invoices of today',
    {counts: [0, '1', 2], [SHOW_WAIT_INVOICE_COUNT_REMIND]: today},
    true,
    30,
  ],
  ['the shop looks at the order pool', {counts: [3, 0, 0], tab: '接单'}, false, 5],
  ['the servers fail', {counts: [3, 0, 0], failing: true}, false, 5],
  ['another pop-up is up', {counts: [3, 0, 0], covered: true}, false, 5],
  ['the shop is being asked something', {counts: [3, 0, 0], asking: true}, false, 5],
] as const)('%s', async (_, setup: Setup, shows, next) => {
  const app = await openApp({as: 'receiver', tabs: !!setup.tab});
  // Set after the app has opened but before its first half minute is over, so the first check
  // already gets these counts.
  waiting(...(setup.counts as [unknown, unknown, unknown]));
  if (setup.failing) fails();
  for (const [key, value] of Object.entries(setup))
    if (typeof value === 'function') await LocalStorage.save(key, value());
  if (setup.tab) await app.press(setup.tab);
  Showing.UpdateModalShowing = !!setup.covered;
  if (setup.asking) await act(async () => void askMember({text: '确定吗？'}));
  await app.wait(30);
  // One request is expected in every row: what keeps the reminder away is only looked at after the
  // platform has answered.
  expect([asked, isUp(app)]).toEqual([1, shows]);
  Showing.UpdateModalShowing = false;
  if (shows) await app.press('关闭');
  expect(await untilAsked(app)).toBe(next);
});

// Switching off cancels the pending check and leaves the reminder blocked, so an hour passes
// without a request. Switching on starts a full 30 minutes, not the first half minute.
test('sleeps while it is switched off or dismissed for the day, and for members without a shop', async () => {
  waiting(1, 1, 1);
  const app = await openApp({as: 'receiver'});
  await act(async () => emit(EventName_Reset_OrderTimeOutRemind, false));
  expect(await untilAsked(app)).toBe(Number.POSITIVE_INFINITY);
  await act(async () => emit(EventName_Reset_OrderTimeOutRemind, true));
  expect(await untilAsked(app)).toBe(30);
  for (const [key, value] of [
    [OrderTimeOutRemind_State, '0'],
    [OrderTimeOutRemind_TodayNotRemind, today()],
  ] as const) {
    const again = await openApp({as: 'newShop'});
    // Saved before the login, because the settings are read when a check is planned and not when
    // its half minute is over.
    await LocalStorage.save(key, value);
    app.host.logIn('10001');
    await again.wait(MINUTE);
    expect(isUp(again)).toBe(false);
  }
  await openApp({as: 'buyer'});
  waiting(1, 1, 1);
  expect(await untilAsked(app)).toBe(Number.POSITIVE_INFINITY);
  // Until such a member opens a shop.
  app.world.shops[0]!.member_id = '10007';
  NativeApi.updateLocalData();
  // The new shop starts the work afresh with its half minute, which ends within the first minute
  // waited: hence 1.
  expect(await untilAsked(app)).toBe(1);
});

test('phones that show it as a screen get it right after another screen too', async () => {
  waiting(1, 0, 0);
  const app = await openApp({as: 'receiver'});
  // Stops a tenth of a second before the check, so the other screen and the reminder are pushed at
  // nearly the same moment.
  await app.wait(29.9);
  const phone = jest.replaceProperty(Platform, 'OS', 'ios');
  await act(async () => PushToPage('AppNetworkCheckGuidePage'));
  await app.wait(0.2);
  await app.at('OrderOutTimePage');
  await app.press('关闭');
  await app.at('AppNetworkCheckGuidePage');
  // The flag is read first, right after the close, and only then does the wait for the next
  // request begin.
  expect([Showing.isHaveModalShow, await untilAsked(app)]).toEqual([false, 30]);
  phone.restore();
});

test('what is asked while the phone still takes the reminder away is not lost', async () => {
  waiting(1, 0, 0);
  const app = await openApp({as: 'receiver'});
  await app.wait(30);
  await app.press('关闭');
  await act(async () => void askMember({text: '从哪里发货？'}));
  await app.sees('从哪里发货？');
});

// Logs out while the reminder is up: the screen must be given back although nobody pressed close,
// and no timer may remain.
test('a logout takes the reminder away and ends its checks', async () => {
  waiting(1, 0, 0);
  const app = await openApp({as: 'receiver'});
  await app.wait(30);
  expect(isUp(app)).toBe(true);
  await act(async () => app.host.logOut());
  await app.wait(1);
  expect([isUp(app), Showing.isHaveModalShow]).toEqual([false, false]);
  expect(await untilAsked(app)).toBe(Number.POSITIVE_INFINITY);
});
