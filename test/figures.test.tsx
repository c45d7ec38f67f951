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
  app.platform.weather.mode = 'failing';
  await app.open(route, params);
  await app.sees(unread);
  app.platform.weather.mode = 'fine';
  await app.tap(/^(点击)?重新加载$/);
  await app.sees(read);
  await app.seesNot(unread);
});
