/*
 * Drives the invoice pages through a whole app started by openApp, with a simulated platform
 * behind it. The tests press what a user would press, then compare the screen with the platform's
 * own records in app.world. Changing weather.mode makes requests fail or lose their answers, and
 * platform.answer plays the other side of a request without a second app. Such a change reaches
 * the open page when the resulting notice is delivered with receivePush.
 */
import {act} from '@testing-library/react-native';
import {type App, openApp} from '../../../../test/openApp';
import {isIOS} from '../../../style/sizes';

/**
 * Waits a moment before the press, so that taps in a row do not fall together.
 */
const tap = async (app: App, text: string | RegExp) => {
  await app.wait(0.6);
  await app.press(text);
};
/**
 * Reads the platform's record and not what the page shows, so a test can tell what has really
 * arrived.
 */
const request = (app: App, id: string) => app.world.invoice_requests.find(({invoice_id}) => invoice_id === id)!;

/**
 * Walks through the picker for one picture. The name must be that of a picture offered there, and
 * the button text counts a single choice.
 */
async function addPicture(app: App, name: string) {
  await tap(app, '点击选择发票');
  await tap(app, '照片');
  await tap(app, `选择${name}.png`);
  await tap(app, '确认选择(1)');
  await app.wait(0.5);
}

test('an invoice is handed in as picture and PDF; help is offered after the third refusal, and three files are the most', async () => {
  // Counts the calls of the callback: it has to stay 0 as long as no submission succeeded, and be
  // 1 at the end.
  let told = 0;
  const params = {invoice_id: '1202', callback: () => told++};
  const app = await openApp({as: 'receiver', route: 'UploadInvoicePage', params});
  await app.sees('手动上传发票');
  await tap(app, '确认提交');
  await app.sees('请至少上传1张发票');
  // Runs for refusals 1 and 2, which show the ordinary message. The third picture follows after
  // the loop, because it brings up the offer of help.
  for (let refusal = 1; refusal < 3; refusal++) {
    await addPicture(app, 'rose-red-11');
    await app.sees('系统检测到您上传的图片未包含发票信息');
    await app.wait(2);
  }
  await addPicture(app, 'rose-red-11');
  await app.sees(/或联系在线客服协助处理/);
  await tap(app, '取消');

  await addPicture(app, 'invoice');
  app.host.outcomes.file = 'sample';
  // With the accepted picture as the first file, files 2 and 3 fill the three places, and the
  // button for choosing disappears.
  for (let file = 2; file <= 3; file++) {
    await tap(app, '点击选择发票');
    await tap(app, 'PDF');
    await app.wait(1);
  }
  await app.seesNot('点击选择发票');
  // Just the two PDFs carry this text. Deleting one file afterwards leaves the picture and one
  // PDF, the two files expected at the end.
  expect(app.screen.getAllByText('点击预览')).toHaveLength(2);
  await tap(app, '删除文件');
  await app.sees('点击选择发票');

  app.platform.weather.mode = 'failing';
  await tap(app, '确认提交');
  // The failed request changed neither the record nor the counter, so the same page can submit
  // again.
  expect([request(app, '1202').status, told]).toEqual(['1', 0]);
  app.platform.weather.mode = 'fine';
  await tap(app, '确认提交');
  await app.sees('已提交');
  // Taps again after the success, while the button can still be reached. The counter of 1 below
  // shows that this did not report a second time.
  await tap(app, '确认提交');
  await app.sees('数据提交中...');
  await app.wait(2);
  expect(request(app, '1202')).toMatchObject({
    status: '2',
    files: ['documents/invoice', expect.stringMatching(/pdf$/)],
  });
  expect([told, app.route]).toEqual([1, 'TabBarPage']);
});

test('without a line the uploaded files stay; an invoice whose answer got lost can be handed in again', async () => {
  let told = 0;
  const params = {invoice_id: '1202', callback: () => told++};
  const app = await openApp({as: 'receiver', route: 'UploadInvoicePage', params});
  await addPicture(app, 'invoice');
  app.platform.weather.mode = 'offline';
  await tap(app, '确认提交');
  await app.wait(2);
  // In this mode the platform carries out the request but its answer is lost: the status becomes
  // '2' while the callback is not called.
  app.platform.weather.mode = 'swallowing';
  await tap(app, '确认提交');
  // The first tap after being offline just reports that the network is back, so a second one is
  // needed to submit.
  await app.sees('网络已恢复，请再试一次');
  await tap(app, '确认提交');
  await app.sees('网络不稳定，没有收到结果，请以页面上的最新状态为准');
  expect([request(app, '1202').status, told]).toEqual(['2', 0]);
  app.platform.weather.mode = 'fine';
  await tap(app, '确认提交');
  await app.wait(2);
  // Submitting what the platform already holds ends like a first success: the status stays '2',
  // the callback runs once and the page closes.
  expect([request(app, '1202').status, told, app.route]).toEqual(['2', 1, 'TabBarPage']);
});

test('only an invoice that has not arrived is lost with the screen', async () => {
  const app = await openApp({as: 'receiver', route: 'UploadInvoicePage', params: {invoice_id: '1202'}});
  await addPicture(app, 'invoice');
  await tap(app, '返回');
  await app.sees('返回后已填写的内容将不会保留。');
  await tap(app, '继续填写');
  app.platform.weather.mode = 'swallowing';
  await tap(app, '确认提交');
  await app.sees('网络不稳定，没有收到结果，请以页面上的最新状态为准');
  await tap(app, '返回');
  // No question is asked this time, since the record already holds the picture although its answer
  // never came.
  await app.at('TabBarPage');
});

test('several requests are one invoice; the deadline that passes is told with its fine', async () => {
  const params = {group_id: 'G1201-1202', is_group: '1'};
  const app = await openApp({as: 'receiver', route: 'UploadInvoicePage', params});
  await app.sees('合并上传发票');
  await app.sees('¥ 316.00');
  await app.sees('多个申请合并开票，只需按发票金额开具1张发票即可。');
  await app.sees('开票申请明细');
  // A group that is still to be invoiced has no single number to show, so that row must be absent.
  expect(app.screen.queryByText('发票编号：')).toBeNull();

  // 590 seconds are 9 minutes and 50 seconds, so the countdown starts with 00:09. The wait of 600
  // seconds below then passes the deadline by 10.
  request(app, '1201').due_at = Math.floor(Date.now() / 1000) + 590;
  await app.open('UploadInvoicePage', {invoice_id: '1201'});
  await app.sees(/^00:09:/);
  await app.wait(600);
  // There the reminder of late orders lies above everything.
  if (isIOS()) await app.tap('关闭');
  await app.sees('按Zinquo交易规则，已从您的账户扣罚5.64元转给鲜花经销商，此发票申请完结');
  expect(app.screen.queryByText('确认提交')).toBeNull();
});

test('what a shop can do about an invoice follows its state', async () => {
  const app = await openApp({as: 'receiver', route: 'ReceiveInvoiceDetailPage', params: {invoice_id: '1213'}});
  await app.sees('修改发票');
  await tap(app, '申请核对发票');
  await tap(app, '确定');
  await app.sees('已通知下单方核对发票');
  // Every case names a text that must appear and one that must not, so a page offering too much
  // fails as well.
  const cases: [id: string, seen: string, absent: string][] = [
    ['1214', '已开票', '修改发票'],
    ['1221', '处理索要发票', '修改发票'],
    ['1207', '未开票', '处理索要发票'],
  ];
  for (const [invoice_id, seen, absent] of cases) {
    await app.open('ReceiveInvoiceDetailPage', {invoice_id});
    await app.sees(seen);
    expect(app.screen.queryByText(absent)).toBeNull();
  }
});

test('an open invoice follows what the other side does', async () => {
  const app = await openApp({as: 'receiver', route: 'ReceiveInvoiceDetailPage', params: {invoice_id: '1213'}});
  await app.sees('修改发票');
  const {token} = app.platform.loginRecord('10002');
  // The other side, member 10002, confirms the invoice directly on the platform. The open page
  // learns of it through the notice delivered next.
  app.platform.answer({kind: '0', path: 'buyer_invoice/invoice_check', params: {invoice_id: '1213'}, token});
  const {message_title, url} = app.world.notices.at(-1)!;
  await act(async () => app.host.receivePush(message_title, '', {url}));
  await app.seesNot('修改发票');
});

test('one of several requests is cancelled while the shop looks at them: it hears of it before it issues', async () => {
  const params = {group_id: 'G1201-1202', is_group: '1'};
  const app = await openApp({as: 'receiver', route: 'UploadInvoicePage', params});
  await app.sees('¥ 316.00');
  const {token} = app.platform.loginRecord('10002');
  // Takes one request out of the group on show. The sum on the page no longer fits, so the shop is
  // told of the change and brought back to the tabs.
  app.platform.answer({kind: '0', path: 'buyer_invoice/cancel_invoice', params: {invoice_id: '1202'}, token});
  const {message_title, url} = app.world.notices.at(-1)!;
  await act(async () => app.host.receivePush(message_title, '', {url}));
  await app.sees('开票申请已变化，请刷新后再试');
  await app.wait(2);
  await app.at('TabBarPage');
});

test('a note on an invoice reaches the other side', async () => {
  const sn = 'FP2600001221';
  const app = await openApp({
    as: 'receiver',
    route: 'InvoiceLogPage',
    params: {invoice_sn: sn, is_receive: '1', can_add: '1'},
  });
  await app.type('对方也能看到您写的内容', '税号已核实');
  await tap(app, '添加');
  await app.sees('苔与云雀花店');
  // The note itself is the title of the notice, and it goes to the releaser and not to its writer.
  expect(app.world.notices.at(-1)).toMatchObject({member_id: '10002', message_title: '税号已核实'});

  const {token} = app.platform.loginRecord('10002');
  const answer = {invoice_sn: sn, is_receive: '', content: '收到，谢谢'};
  app.platform.answer({kind: '0', path: 'invoice/invoice_log_add', params: answer, token});
  const {message_title, url} = app.world.notices.at(-1)!;
  await act(async () => app.host.receivePush(message_title, '', {url}));
  // The message itself has gone by then.
  await app.wait(15);
  await app.sees('收到，谢谢');
});

test('whoever issues the invoices also follows what was noted about them', async () => {
  const app = await openApp({
    as: 'deliverer',
    route: 'ReceiveInvoiceDetailPage',
    params: {invoice_id: '1226'},
    // Adds the limit for waiting invoices to a group of member 10001 before the app starts, so the
    // deliverer may open the page at all.
    world: ({groups}) =>
      void groups.find(({member_id}) => member_id === '10001')!.applimits.push('app_store|store_wait_invoice'),
  });
  await app.press(/发票跟进/);
  await app.at('InvoiceLogPage');
});
