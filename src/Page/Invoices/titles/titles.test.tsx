/*
 * The invoice title pages are driven through the opened app by what a member sees and taps.
 * `app.world` holds the records against which the results are checked, and `app.platform.weather`
 * sets a lost line or slow answers. Within a test the steps build on each other, so moving or
 * dropping one changes what the later ones find.
 */
import {act} from '@testing-library/react-native';
import {openApp} from '../../../../test/openApp';

/**
 * Looks the record up afresh at each call, so a check sees it as the last step left it.
 */
const title = (app: Awaited<ReturnType<typeof openApp>>, id: string) =>
  app.world.invoice_titles.find(each => each.id === id);

test('a title is turned off after a question, edited, bound to shops, and deleted', async () => {
  const app = await openApp({as: 'releaser', route: 'InvoiceTitlePage'});
  await app.sees('税号：91330106MA2KX10002');
  await app.turn('启用方纸鸢', false);
  await app.tap('取消');
  // Cancelling must leave the record alone, which shows that the question comes before the write.
  expect(title(app, '1102')?.is_open).toBe(true);
  await app.turn('启用方纸鸢', false);
  await app.tap('确定');
  await app.sees('已停用');
  await app.turn('启用方纸鸢', true);
  await app.seesNot('已停用');

  await app.tap('杭州纸鸢三月花艺有限公司');
  await app.tap('纸鸢三月抖音小店');
  await app.tap('纸鸢三月花礼旗舰店');
  await app.tap('确定');
  await app.sees('纸鸢三月抖音小店、纸鸢三月花礼旗舰店');
  await app.turn('设为默认抬头', false);
  // The phone row takes no Chinese characters, so of this text only 0571-1 may reach the record
  // checked below.
  await app.type('公司电话：', '电话0571-1');
  await app.tap('确认修改');
  await app.wait(3);
  await app.at('InvoiceTitlePage');
  await app.seesNot('默认');
  expect(title(app, '1101')).toMatchObject({shop_ids: ['1', '2'], invoice_mobile: '0571-1', is_default: false});

  await app.tap('方纸鸢');
  await app.turn('是否启用', false);
  await app.tap('返回');
  await app.at('InvoiceTitlePage');
  // Nothing was changed, so after a lost answer the record can't tell whether it was saved.
  await app.tap('方纸鸢');
  await app.tap('确认修改');
  await app.wait(3);
  await app.tap('方纸鸢');
  await app.tap('删除');
  await app.tap('确定');
  await app.wait(3);
  await app.seesNot('方纸鸢');
});

test('a new title is saved once it has all it needs; another channel asks for its shops anew', async () => {
  const app = await openApp({as: 'releaser'});
  // Without a line the page can't know whether the member has titles, so it must not show the
  // prompt to add one.
  app.platform.weather.mode = 'offline';
  await app.open('ReleaseInvoiceManagePage');
  await app.wait(1);
  await app.seesNot('添加抬头');
  app.platform.weather.mode = 'fine';
  await app.tap('点击重新加载');
  await app.tap('查看更多发票抬头管理');
  await app.tap('新增发票抬头');
  await app.type('公司抬头：', '杭州小满文化有限公司');
  // Going back with a typed name brings up a question. Staying must keep the name, which is saved
  // further down.
  await app.tap('返回');
  await app.tap('继续填写');
  await app.tap('请选择店铺');
  await app.sees('请先选择渠道');
  await app.tap('请选择渠道');
  await app.tap('美团外卖');
  await app.tap('确定');
  await app.tap('请选择店铺');
  await app.tap('纸鸢三月美团店');
  await app.tap('确定');
  // Choosing channels and shops writes nothing by itself: the two titles from the start are still
  // the only ones.
  expect(app.world.invoice_titles).toHaveLength(2);
  await app.tap('个人/非企业单位');
  await app.tap('保存');
  await app.wait(3);
  // A personal title keeps its shops and loses the company's fields.
  expect(app.world.invoice_titles.at(-1)).toMatchObject({shop_ids: ['3'], invoice_duty: '', is_open: true});
  await app.sees('杭州小满文化有限公司');
});

test('invoices for channels and for each month are turned on for good', async () => {
  const app = await openApp({as: 'releaser', route: 'ReleaseInvoiceManagePage'});
  await app.sees('订单开票');
  await app.turn('渠道店铺绑定抬头后默认开发票', true);
  await app.tap('自动批量申请订单开票');
  await app.tap('保存');
  await app.sees(/开票时间：每月/);
  // Both switches must end up in one settings record, not in one each.
  expect(app.world.invoice_settings).toEqual([
    expect.objectContaining({member_id: '10002', fills_titles: true, monthly: true, day: 1}),
  ]);
});

test('the invoices that a visitor has opened by a link fill when he logs in, with his own titles', async () => {
  const app = await openApp({start: {isFromNative: '1', default: 'ReleaseInvoiceManagePage'}});
  await app.wait(1);
  await app.seesNot('方纸鸢');
  // The login comes from the host and not from a tap, so `act` lets React finish the updates it
  // sets off.
  await act(async () => app.host.logIn('10002'));
  await app.sees('方纸鸢');
  await app.sees('¥198.00');
  // A change of member without a logout between must replace the first one's titles too.
  await act(async () => app.host.logIn('10001'));
  await app.sees('添加抬头');
});

test('the titles of the last visit show at once, however long the servers take', async () => {
  const app = await openApp({as: 'releaser', route: 'ReleaseInvoiceManagePage'});
  await app.sees('方纸鸢');
  await app.tap('返回');
  // Answers are now held back for longer than the wait below, so a title seen then must stem from
  // the first visit.
  app.platform.weather.delay = 8000;
  await app.open('ReleaseInvoiceManagePage');
  await app.wait(1);
  await app.sees('方纸鸢');
});
