/*
 * Runs tables of screens through the app to check what they show when data is missing. The first
 * table makes the platform's answers fail, expects the placeholder, then lets them succeed and
 * taps reload. The second takes one field out of one answer and expects that the screen draws no
 * conclusion from its absence. A row that names no member runs as receiver.
 */
import type {RouteName} from '../src/navigation';
import {openApp, type people} from './openApp';

/** What a screen says of its figure while it cannot be read, and once it was. */
const figures: [RouteName, unread: string | RegExp, read: RegExp, as?: keyof typeof people, params?: object][] = [
  ['DealDetailPage', '¥ --', /^¥ [1-9][\d.]+$/],
  ['DepositWithdrawPage', '当前保证金：￥--', /^当前保证金：￥[1-9]/],
  ['WeeklyPage', /接收鲜花订单推送 -- 笔/, /接收鲜花订单推送 [1-9]\d* 笔/],
  ['RevenueAnalysisPage', '--', /^[1-9][\d.]+$/],
  ['CreditPointsPage', '--分', /^较前一日.*的同城花店$/],
  ['CreditPointsMainPage', '信用分：--分', /^信用分：[1-9]\d*分$/],
  ['TradingPoints', '--分', /^[1-9]\d*分$/],
  ['NewDynamicUserPage', '动态 --', /^动态 [1-9]/, 'receiver', {member_id: '10002'}],
  ['HcSCreditScorePage', '--', /^\d+$/, 'supplier'],
  ['HcSHelpSaleDetailPage', '--人', /^\d+人$/, 'supplier', {group_purchase_id: '6304'}],
  ['ZurIvOrgMinePage', '课程 --', /^课程 [1-9]/, 'school'],
];

test.each(figures)('%s: a figure that could not be read is no 0, and is read again', async (...row) => {
  const [route, unread, read, as = 'receiver', params] = row;
  const app = await openApp({as});
  // The weather turns only after the app has opened, so the failure meets the requests of the
  // screen under test.
  app.platform.weather.mode = 'failing';
  await app.open(route, params);
  await app.sees(unread);
  app.platform.weather.mode = 'fine';
  await app.tap(/^(点击)?重新加载$/);
  await app.sees(read);
  await app.seesNot(unread);
});

/** Facts that not every server tells: what is left out of which answer, and what the screen then neither says nor lacks. */
const untold: [RouteName, path: string, field: string, says: string, as?: keyof typeof people, params?: object][] = [
  ['AgentOrderDatailPage', 'takeaway/order_show', 'limit_time', '已过期', 'receiver', {order_id: '871'}],
  ['SubAccountOverviewPage', 'sub_account_user_statistics', 'is_online', '离线', 'releaser'],
  ['FindShopPage', 'store/index', 'is_security_deposit', '未缴保证金', 'releaser'],
];
test.each(untold)('%s: without a word from %s on %s nobody reads "%s"', async (...row) => {
  const [route, path, field, says, as = 'receiver', params] = row;
  const app = await openApp({as});
  // Taken before the spy is set: the spy calls this one, and calling app.platform.answer there
  // would call itself without end.
  const {answer} = app.platform;
  const told = jest.spyOn(app.platform, 'answer').mockImplementation(request => {
    const given = answer(request);
    // JSON.stringify leaves out a key for which the replacer gives undefined, at any depth of the
    // answer.
    const without = (name: string, value: unknown) => (name === field ? undefined : value);
    return request.path === path ? {...given, text: JSON.stringify(JSON.parse(given.text), without)} : given;
  });
  await app.open(route, params as never);
  await app.wait(1);
  // Without this request the missing text would prove nothing.
  expect(told.mock.calls.map(([request]) => request.path)).toContain(path);
  await app.seesNot(says);
  told.mockRestore();
});
