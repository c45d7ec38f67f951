/*
 * Tests the name under which an invoice is kept, and walks through the detail page for an issued,
 * a failed and a pending invoice. `downloads.next` decides how the coming download ends, so it has
 * to be set before the tap that starts one.
 */
import {act} from '@testing-library/react-native';
import {downloads} from '../../../../standin/host/documents';
import {onAndroid, openApp} from '../../../../test/openApp';
import {PdfView} from '../../../Component/PdfView';
import {DOWNLOADS} from '../../../host/documents';
import {copyOf} from './InvoiceAttachmentView';

// A given `file_name` wins; otherwise the last part of the path counts, without its query. The
// ending is added where it is missing, and `.PDF` in capitals counts as one. A path that ends in a
// slash gives document.pdf.
test.each([
  [{url: 'https://a.example/x/', file_name: 'pdf_7.pdf'}, 'pdf_7.pdf'],
  [{url: 'https://a.example/x/'}, 'document.pdf'],
  [{url: 'https://a.example/x/Bill.PDF?v=1'}, 'Bill.PDF'],
  [{url: 'https://a.example/x/bill'}, 'bill.pdf'],
])('%j is kept as %s', (invoice, name) => expect(copyOf(invoice).replace(DOWNLOADS, '')).toBe(name));

// An iPhone makes the picture by itself.
onAndroid('an invoice is downloaded once, looked at, and becomes a picture when it is drawn', async () => {
  const app = await openApp({as: 'receiver', route: 'OfflineInvoiceDetailPage', params: {invoice_id: '1241'}});
  downloads.next = 'missing';
  await app.tap('预览');
  await app.sees('下载失败：404');
  downloads.next = 'whole';
  await app.tap('预览');
  await app.sees('PDF 预览');
  await app.tap('关闭');

  // The phone is at work on the page; nobody waits for ever.
  await app.tap('保存为图片');
  await app.wait(4);
  await app.sees('保存失败，请稍后再试');
  // Reports the PDF as drawn by calling `onLoaded` by hand; without that report, the save above
  // ran into its failure message.
  await act(async () => app.screen.UNSAFE_getAllByType(PdfView)[0]!.props.onLoaded());
  await app.tap('保存为图片');
  await app.wait(1);
  await app.sees('保存成功');

  // A download would fail from here on, so a preview that opens on the new page shows that the
  // kept copy is used.
  downloads.next = 'missing';
  await app.open('OfflineInvoiceDetailPage', {invoice_id: '1241'});
  await app.tap('预览');
  await app.sees('PDF 预览');
});

test('a failed invoice says why and leads to the form', async () => {
  const app = await openApp({as: 'receiver', route: 'OfflineInvoiceDetailPage', params: {invoice_id: '1242'}});
  await app.sees('失败原因：购买方税号有误');
  await app.sees('申请成功后即可下载查看');
  await app.tap('重新提交开票');
  expect(app.route).not.toBe('OfflineInvoiceDetailPage');
});

test('an invoice that is being issued comes back to its open page', async () => {
  const app = await openApp({as: 'receiver'});
  const {token} = app.platform.loginRecord('10001');
  const params = {title: '周禾', amount: '66'};
  app.platform.answer({kind: '0', path: 'standin_offline_invoice', params, token});
  // `at(-1)` takes the invoice that the request above has just added, so nothing may add another
  // in between.
  await app.open('OfflineInvoiceDetailPage', {invoice_id: app.world.offline_invoices.at(-1)!.invoice_id});
  await app.sees('申请中...');
  await app.wait(121);
  app.platform.answer({kind: '0', path: 'user/center', params: {}, token});
  const {message_title, url} = app.world.notices.findLast(({member_id}) => member_id === '10001')!;
  expect(message_title).toBe('线下订单发票已开具');
  // The page isn't opened again; after the push it has to show the issued invoice by itself.
  await act(async () => app.host.receivePush(message_title, '', {url}));
  await app.sees('保存PDF');
});
