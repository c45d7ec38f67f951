import {act} from '@testing-library/react-native';
import {downloads} from '../../../../standin/host/documents';
import {openApp} from '../../../../test/openApp';
import {PdfView} from '../../../Component/PdfView';
import {DOWNLOADS} from '../../../host/documents';
import {copyOf} from './InvoiceAttachmentView';

test.each([
  [{url: 'https://a.example/x/', file_name: 'pdf_7.pdf'}, 'pdf_7.pdf'],
  [{url: 'https://a.example/x/'}, 'document.pdf'],
  [{url: 'https://a.example/x/Bill.PDF?v=1'}, 'Bill.PDF'],
  [{url: 'https://a.example/x/bill'}, 'bill.pdf'],
])('%j is kept as %s', (invoice, name) => expect(copyOf(invoice).replace(DOWNLOADS, '')).toBe(name));

test('an invoice is downloaded once, looked at, and becomes a picture when it is drawn', async () => {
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
  await act(async () => app.screen.UNSAFE_getAllByType(PdfView)[0]!.props.onLoaded());
  await app.tap('保存为图片');
  await app.wait(1);
  await app.sees('保存成功');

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
