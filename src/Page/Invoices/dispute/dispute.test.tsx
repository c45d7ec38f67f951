/*
 * Plays whole disputes through the app against a simulated platform, as the shop and as the
 * releaser. The helpers drive the screen, while `request` reads the platform's own record, so a
 * test can check what was stored as well as what is shown. Outcomes of the file and album pickers
 * are set before the tap that opens them, and rulings are made directly on the platform between
 * two visits to a page.
 */
import {type App, openApp} from '../../../../test/openApp';
import {PushToPage} from '../../../navigation';
import {isIOS} from '../../../style/sizes';

/**
 * The pause before the press gives a page or sheet that has just been opened time to appear.
 */
const tap = async (app: App, text: string | RegExp) => {
  await app.wait(0.6);
  await app.press(text);
};
async function addPdf(app: App) {
  app.host.outcomes.file = 'sample';
  await tap(app, '点击选择发票');
  await tap(app, 'PDF');
  // Android asks for its files.
  if (!isIOS()) await tap(app, '确认');
  await app.wait(1);
}
/**
 * Looks the request up anew on each call, so an expectation sees the present state. The id has to
 * exist, as the result is taken to be defined.
 */
const request = (app: App, id: string) => app.world.invoice_requests.find(({invoice_id}) => invoice_id === id)!;
/**
 * Opens the case as the shop by default; an empty `isReceive` opens the releaser's side.
 */
const open = (app: App, invoice_id: string, isReceive = '1') => app.open('AppealDetailPage', {invoice_id, isReceive});

test('a shop turns a re-request down with evidence, and is back before the history of the case', async () => {
  const app = await openApp({as: 'receiver', route: 'ReceiveInvoiceDetailPage', params: {invoice_id: '1221'}});
  await tap(app, '处理索要发票');
  await app.sees('税号少了一位，麻烦重新开一张。');
  await tap(app, '驳回');
  // Sent empty on purpose: the picture is checked before the description, so the two messages are
  // met one after the other.
  await tap(app, '确定提交');
  await app.sees('请上传驳回凭证');
  app.host.outcomes.album = [`${app.platform.pictureBase}documents/invoice.png`];
  await tap(app, '添加图片');
  await tap(app, '确定提交');
  await app.sees('请输入驳回描述');
  // A single space is enough for the description check.
  await app.type('补充有关发票的详细描述，有利于平台处理…', ' ');
  await tap(app, '确定提交');
  await app.wait(2);
  // Turning down closes two screens, the form and the case, which leads back to the invoice.
  await app.at('ReceiveInvoiceDetailPage');
  await app.sees('已驳回');
  expect(request(app, '1221').steps.reject?.files).toEqual(['documents/invoice']);
});

test('a shop agrees, the releaser sees the new invoice, can call the platform in, and finds it right', async () => {
  const app = await openApp({as: 'receiver', route: 'ReceiveInvoiceDetailPage', params: {invoice_id: '1221'}});
  await tap(app, '处理索要发票');
  await tap(app, '同意并上传');
  await tap(app, '确定提交');
  await app.sees('请至少上传1张发票');
  await addPdf(app);
  // Only the answer gets lost.
  app.platform.weather.mode = 'swallowing';
  // The form still ends as a success without an answer: `step` reads the case again and finds an
  // `agree` step with a new time.
  await tap(app, '确定提交');
  await app.wait(2);
  await app.at('ReceiveInvoiceDetailPage');
  await app.sees('已重开');
  app.platform.weather.mode = 'fine';

  // The releaser now meets what the shop left behind in the first half.
  await openApp({as: 'releaser', again: true});
  await open(app, '1221', '');
  await app.sees('同意重新上传发票');
  await app.sees('申请平台介入');
  await app.open('ReleaseInvoiceDetailPage', {invoice_id: '1221'});
  await app.sees('接单方已重新上传发票，请核对。');
  await tap(app, '核对无误');
  await tap(app, '确认无误');
  await app.sees('接单方已重新上传发票。');
});

test('evidence can be added once; after the ruling the shop issues the invoice anew and the case ends', async () => {
  const app = await openApp({as: 'receiver'});
  await open(app, '1224');
  await app.sees('申诉处理');
  await tap(app, '补充凭证');
  app.host.outcomes.album = [`${app.platform.pictureBase}documents/invoice.png`];
  await tap(app, '添加图片');
  await app.type('补充有关发票的详细描述，有利于平台处理…', '税号截图');
  await tap(app, '确定提交');
  await app.wait(2);
  await app.at('AppealDetailPage');
  await app.sees('税号截图');
  // The form has closed, so its button is gone and the evidence is read from the case itself.
  expect(app.screen.queryByText('确定提交')).toBeNull();

  app.platform.decide('invoice:1224', 'pass', '税号有误，请重新开具。');
  // The ruling was made outside the app, so the case is opened again to load it.
  await open(app, '1224');
  await tap(app, '重新开票');
  await app.sees(/税号有误，请重新开具。/);
  await addPdf(app);
  await tap(app, '确定提交');
  await app.wait(2);
  await app.at('AppealDetailPage');
  await app.sees('已重新上传发票');
  expect(request(app, '1224').status).toBe('7');

  // A platform may look at the new invoice before it ends the case.
  request(app, '1224').status = '6';
  // The status is back at intervention, but `reject_upinvoice` is filled by now.
  // `awaitsNewInvoice` is therefore false, and the shop is not asked for an invoice a second time.
  await open(app, '1224');
  await app.sees('平台正在处理，请留意处理进度。');
  expect(app.screen.queryByText('重新开票')).toBeNull();
});

test('the releaser withdraws a re-request for good, and an intervention at will', async () => {
  const app = await openApp({as: 'releaser'});
  await open(app, '1224', '');
  await tap(app, '取消平台介入');
  await tap(app, '确定');
  // The earlier intervention still counts after it is withdrawn, hence the wording for applying
  // again.
  await app.sees('重新申请平台介入');
  await app.open('InvoiceOrderPage', {invoice_id: '1221'});
  // Pushed on top of the order page, so that closing the case has a page to return to.
  PushToPage('AppealDetailPage', {invoice_id: '1221', isNotSingle: true});
  await tap(app, '取消索要');
  await app.sees(/取消索要发票后不可再发起索要/);
  await tap(app, '确定');
  await app.wait(2);
  await app.at('InvoiceOrderPage');
  // The status changes, yet the `complain` step stays on record with its reason.
  expect(request(app, '1221')).toMatchObject({status: '2', steps: {complain: {reason: '发票税号不对'}}});
});
