/*
 * Drives the whole app as a releaser through the invoice screens, by the texts a user sees. The
 * first test follows one application from the form to its detail page; the second searches two
 * kinds of records.
 */
import {openApp} from '../../../../test/openApp';

test('a company asks the platform for an invoice over its fees; the address is remembered', async () => {
  const app = await openApp({as: 'releaser', route: 'InvoicePage'});
  await app.sees('纸鸢三月花礼有限公司');
  await app.sees('¥18.60');
  await app.tap('提交申请');
  await app.sees('请输入电子邮箱');
  // This address holds a Chinese character and a domain without a dot; the form must answer with
  // the format message.
  await app.type('请输入电子邮箱', 'piao票@zhiyuan');
  await app.tap('提交申请');
  await app.sees('电子邮箱格式错误，请重新输入');
  await app.type('请输入电子邮箱', 'piao@zhiyuan.example');
  await app.tap('提交申请');
  // The amount that could be invoiced, 18.60 before, is used up by the application.
  await app.sees('¥0.00');
  await app.sees(/^暂无可开票金额/);
  // The newest record of the test world; its id finds the row in the history further down.
  const invoice = app.world.service_invoices.at(-1)!;
  expect(invoice).toMatchObject({member_id: '10002', invoice_company: '纸鸢三月花礼有限公司'});
  // It was sent: nothing is left to ask about.
  await app.tap('返回');
  await app.at('TabBarPage');

  await app.open('InvoicePage');
  await app.wait(1);
  // The form was left and opened anew, so the address must come from what was remembered.
  expect(app.screen.getByPlaceholderText('请输入电子邮箱').props.value).toBe('piao@zhiyuan.example');
  await app.tap('开票历史');
  await app.sees('处理中');
  await app.tap(`序号：${invoice.id}`);
  await app.sees('增值税电子发票');
});

test('the records show both kinds, and a search keeps its words', async () => {
  const app = await openApp({as: 'releaser', route: 'InvoiceRecordPage'});
  await app.tap('服务发票');
  await app.sees('¥ 36.00');
  // A word that matches no record must make the row of 36.00 disappear.
  await app.type('请输入抬头/税号', '没有这个');
  await app.submit('请输入抬头/税号');
  await app.seesNot('¥ 36.00');

  await app.open('SearchInvoiceHistoryPage', {isReceive: '0'});
  await app.type('请输入接单方/发票编号/订单编号', 'FP2600001224');
  await app.submit('请输入接单方/发票编号/订单编号');
  await app.sees('平台介入中');
  await app.open('SearchInvoiceHistoryPage', {isReceive: '0'});
  await app.tap('FP2600001224');
  await app.sees('平台介入中');
});
