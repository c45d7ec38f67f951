/*
 * Plays a shop's invoice management through the opened app: the gates before the assistant, single
 * and batch hand-overs, filters, stored rows and the counts on the tabs. The tests set up the
 * simulated server through app.world and app.platform, act by taps, events or pushes, and check
 * the screen, the server's records or the store. Waits are in seconds and move the app's clock,
 * which the countdown test depends on.
 */
import {act} from '@testing-library/react-native';
import {type App, openApp} from '../../../../test/openApp';
import {Event_ToPageInvoicingInProgress, EventName_ToInvoiceStatusList, emit} from '../../../host/events';
import {GoBack, GoToRoot, PushToPage} from '../../../navigation';
import {store} from '../../../store';

/**
 * Lets 0.6 seconds pass before each press, so presses in a row are never closer together than
 * that.
 */
const tap = async (app: App, text: string | RegExp) => {
  await app.wait(0.6);
  await app.press(text);
};
/**
 * Looks the request up anew on each call, so the result shows what the server holds at that
 * moment.
 */
const status = (id: string) => (app: App) => app.world.invoice_requests.find(({invoice_id}) => invoice_id === id)!;
const manage = (app: App) => app.open('OrderInvoiceManagePage', {pageType: 'order'});
const me = (app: App) => app.world.members.find(({member_id}) => member_id === '10001')!;

test('what stands between a shop and the assistant is said when it asks for it, and not before', async () => {
  const app = await openApp({as: 'receiver'});
  const cases: [assistant: number, text: string | RegExp][] = [
    [0, '前往订购'],
    [1, '立即授权'],
    [2, '完成开票人认证'],
    [4, '发票开具助手已到期，立即续购？'],
    [5, '重新认证'],
    [6, '电子税务局登录信息失效，需重新登录后才能正常使用'],
    [7, '发票开具助手已停止服务，请手动开票或联系在线客服'],
  ];
  for (const [assistant, text] of cases) {
    me(app).invoice_assistant = assistant;
    // Opened again for each case, after the member's assistant state has been changed on the
    // server.
    await manage(app);
    await app.sees('批量智能开票');
    // Checked before the tap: the page by itself must not show the dialog, whatever the state is.
    expect(app.screen.queryByText('温馨提示')).toBeNull();
    await tap(app, '批量智能开票');
    await app.sees(text);
  }
});

test('the assistant pauses, is full for the year, or has no quota', async () => {
  const app = await openApp({as: 'receiver'});
  const [office] = app.world.tax_offices;
  app.world.assistant_pause = {content: '', notice_date: ''};
  await manage(app);
  await tap(app, '智能开票');
  await app.sees('系统公告');
  await app.sees(/发票开具助手暂停服务/);
  await tap(app, '我已知晓');

  app.world.assistant_pause = null;
  // The line drops and comes back, after which the pause notice has to go without the page being
  // opened anew.
  for (const online of [false, true]) await act(async () => app.host.setOnline(online));
  await app.seesNot(/发票开具助手暂停服务/);
  // With 12000 issued the assistant is shown as stopped; with 11960, further down, there is just a
  // warning that can be passed.
  office.issued = 12000;
  await manage(app);
  await tap(app, '智能开票');
  await app.sees('停用');
  await tap(app, '暂不查看');

  // Near the yearly limit a warning comes first; leaving it with the back key asks for nothing.
  office.issued = 11960;
  await manage(app);
  await tap(app, '智能开票');
  await app.sees(/系统本年度开票数量已超/);
  await app.leaveDialog();
  await app.seesNot(/确定要申请开票/);
  await tap(app, '智能开票');
  // The dialog's own button goes on to the question, unlike the back key above.
  await tap(app, '暂不查看');
  await app.sees(/确定要申请开票/);
  await tap(app, '取消');

  // Now the limit is no obstacle, but the server refuses for lack of quota after the question is
  // confirmed, and the guide is offered.
  Object.assign(office, {issued: 0, has_quota: false});
  await manage(app);
  await tap(app, '智能开票');
  await tap(app, '确定');
  await app.sees('《数电发票额度申请操作流程》');
  // None of the ways out above may have left a request with the assistant.
  expect(app.world.invoice_requests.filter(({system}) => system === '1')).toEqual([]);
});

test('chosen requests go to the assistant together, and none of them twice', async () => {
  const app = await openApp({as: 'receiver'});
  await manage(app);
  await tap(app, '排序：按时间');
  await tap(app, '按经销商');
  await app.sees('2个申请合并');
  await tap(app, '批量智能开票');
  // Nothing is chosen yet, so the bar's confirm button just brings the hint.
  await tap(app, '确定');
  await app.sees('请至少选择一个发票');
  await tap(app, '全选');
  // Three rows, though one stands for two requests: 2 + 1 + 1 makes the four requests in the
  // totals, on three invoices.
  await app.sees('已选（3）');
  await tap(app, '确定');
  for (const total of ['2人', '4个', '3张', '672.00元']) await app.sees(total);
  await tap(app, '确定');
  await app.sees('申请成功');
  // Both requests of the merged row must have gone along, not just the one whose id the row
  // carries.
  expect(['1201', '1202', '1203', '1204'].map(id => status(id)(app).system)).toEqual(['1', '1', '1', '1']);
  // With no row left that can be handed over, the whole bar goes.
  await app.seesNot('批量智能开票');
  await app.wait(61);
  emit(EventName_ToInvoiceStatusList, 4);
  await app.sees('系统开票');
});

test('everything that waits is issued at once; a refusal leaves the question open', async () => {
  const app = await openApp({as: 'receiver'});
  await manage(app);
  await tap(app, '批量智能全开');
  await app.sees('4张');
  // The first try fails on the server. The totals must stay open, so that the second tap works
  // without starting over.
  app.platform.weather.mode = 'failing';
  await tap(app, '确定');
  await app.sees('服务器开小差了，请稍后再试');
  await app.sees('预估开票总张数：');
  app.platform.weather.mode = 'fine';
  await tap(app, '确定');
  await app.sees('已提交4张发票，请耐心等待');
  await app.seesNot('预估开票总张数：');
});

test('states, their parts and the filter narrow the list, also while it loads', async () => {
  const app = await openApp({as: 'receiver'});
  await manage(app);
  app.platform.weather.delay = 500;
  await tap(app, '重新索要');
  await tap(app, '已驳回(1)');
  await tap(app, '待受理(1)');
  await app.wait(2);
  // Exactly one row: answers for the parts tapped before must not add theirs.
  expect(app.screen.getAllByText('处理索要发票')).toHaveLength(1);
  expect(app.screen.queryByText('已重开')).toBeNull();

  app.platform.weather.delay = 0;
  emit(EventName_ToInvoiceStatusList, 0);
  await app.sees('北岸雏菊');
  await tap(app, '筛选');
  await app.type('最低价', '200');
  await app.type('最高价', '150');
  // Leaving the field corrects a highest price below the lowest: 150 against 200 becomes 200. With
  // 190 as the new lowest, the request over 198.00 stays in the range.
  await app.leave('最高价');
  expect(app.screen.getByPlaceholderText('最高价').props.value).toBe('200');
  await app.type('最低价', '190');
  await tap(app, '确定');
  await app.wait(1);
  await app.seesNot('北岸雏菊');
  await app.sees('¥198.00');
});

test('what is stored shows how much time is left now, not how much was left then', async () => {
  const app = await openApp({as: 'receiver'});
  const look = () => app.open('ReceiveInvoiceDetailPage', {invoice_id: '1202'});
  await look();
  await app.sees(/^4天23:59:/);
  await manage(app);
  await app.sees(/^4天23:59:/);
  // Three hours later 23:59 has to read 20:59, although the stored record still comes from the
  // first look.
  await app.wait(3 * 3600);
  // The answer takes eight seconds and the check comes after one, so what is on screen can only be
  // the stored record.
  app.platform.weather.delay = 8000;
  await look();
  await app.wait(1);
  expect(app.screen.getByText(/^4天/)).toHaveTextContent(/20:59/);
  app.platform.weather.delay = 0;
  // Offline, the list has nothing but its stored rows to show.
  app.platform.weather.mode = 'offline';
  await manage(app);
  await app.sees(/^4天20:59:/);
});

test('invoices for orders from elsewhere stand beside, failed ones with their reason', async () => {
  const app = await openApp({as: 'receiver', route: 'OrderInvoiceManagePage'});
  await tap(app, '线下订单发票');
  await app.sees('失败原因：购买方税号有误');
  emit(Event_ToPageInvoicingInProgress);
  await app.sees('暂无发票');
  await app.seesNot('批量智能开票');
  // A reminder of owed invoices leads back to them.
  emit(EventName_ToInvoiceStatusList, 0);
  await app.sees('批量智能开票');
});

test('a request that comes while the shop looks at its list counts on the tab, too', async () => {
  const app = await openApp({as: 'receiver'});
  await manage(app);
  await app.sees('4');
  const {token} = app.platform.loginRecord('10002');
  // Another member asks for an invoice directly at the server, so this app learns of it only
  // through the push that follows.
  app.platform.answer({kind: '0', path: 'buyer_invoice/apply_oneclick_invoice', params: {order_ids: '755'}, token});
  const {message_title, url} = app.world.notices.at(-1)!;
  await act(async () => app.host.receivePush(message_title, '', {url}));
  await app.sees('5');

  // What the list shows as one counts as one, also when the figures are read from another tab or after a lost line.
  await tap(app, '排序：按时间');
  await tap(app, '按经销商');
  // Five requests now stand in three rows, and the tab counts rows.
  await app.sees('3');
  emit(EventName_ToInvoiceStatusList, 4);
  await app.wait(1);
  await app.sees('3');
  // Coming back online reads the counts again, and they must keep the grouping of the open list.
  for (const online of [false, true]) await act(async () => app.host.setOnline(online));
  await app.wait(1);
  await app.sees('3');

  // A second list above it, as a reminder opens it, begins by time.
  await act(async () => PushToPage('OrderInvoiceManagePage'));
  await app.sees('5');
  // Closing the upper list hands the grouping back to the one beneath, which is still sorted by
  // member.
  await act(async () => GoBack());
  await app.sees('3');

  // Once both have closed together, nothing is grouped any more.
  await act(async () => PushToPage('OrderInvoiceManagePage'));
  await act(async () => GoToRoot());
  expect(store.getState().zqData.invoiceGrouping).toBe('');
});
