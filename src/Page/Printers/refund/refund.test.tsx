/*
 * Follows printer refunds from the application to the money in a simulated app. The tests tap and
 * type by the texts on the screen, let time pass with `app.wait`, and look into `world` and
 * `platform` to see what was really recorded. Some change that world behind the pages' backs to
 * bring about failures and outdated screens. The last ones call the functions of `state` directly,
 * without an app.
 */
import {type App, openApp} from '../../../../test/openApp';
import {isIOS} from '../../../style/sizes';
import type {PrinterRefundInfo} from '../records';
import {actionsOn, bandOf, leftText} from './state';

/**
 * The world counts in cents, so 10000 there is 100 here.
 */
const balance = (app: App) => app.world.members.find(({member_id}) => member_id === '10010')!.balance / 100;
/**
 * In seconds, as `app.wait` takes them; a week is 604,800.
 */
const MINUTE = 60;
const WEEK = 7 * 24 * 60 * MINUTE;

/** A shop with a printer of 399 yuan asks for its money back. */
async function apply(way: string, reason: string, amount: string, text = '') {
  // Ends on the detail page of the new refund. The wait gives the application page time to close,
  // so that the history can offer 退款详情.
  const app = await openApp({as: 'secondShop', route: 'PrinterBuyHistoryPage'});
  await app.tap('申请退款');
  await app.tap(way);
  await app.type('退款金额', amount);
  await app.tap('请选择');
  await app.tap(reason);
  await app.type(/请详细描述退款原因/, text);
  await app.tap('立即提交');
  await app.wait(1.5);
  await app.tap('退款详情');
  return app;
}

// Each step mends just the fault named before it, so the messages also prove the order of the
// checks. 399.01 is one cent too much, and nine characters are one too few.
test('an application needs an amount up to what was paid, a reason, and words that say something', async () => {
  const app = await openApp({as: 'secondShop', route: 'PrinterBuyHistoryPage'});
  await app.tap('申请退款');
  const fails = async (message: string) => {
    await app.tap('立即提交');
    await app.sees(message);
  };
  await fails('请填写退款金额');
  await app.type('退款金额', '399.01');
  await fails('最多399.00元');
  await app.type('退款金额', '0');
  await fails('请选择退款理由');
  await app.tap('请选择');
  await app.tap('7天无理由退换');
  await app.type(/请详细描述退款原因/, '一二三四五六七八九');
  await fails('退款说明不少于10个字');
  // Empty words are allowed, so the page has no objection left and the request goes out. The
  // amount of 0 is turned down by the answer, and no refund is recorded.
  await app.type(/请详细描述退款原因/, '');
  await fails('请输入正确的退款金额');
  expect(app.world.printer_refunds.some(({member_id}) => member_id === '10010')).toBe(false);
});

// Ten minutes pass in one go, far beyond the seller's time of under three. The second wait shows
// that the money is not paid twice. The record of the binding keeps its '2', unlike in the next
// test, where the printer goes back.
test('money alone comes once the seller’s time is over, however long the phone slept', async () => {
  const app = await apply('仅退款', '7天内质量问题', '100');
  await app.sees(/^还剩0天0时2分\d+秒，自动同意退款$/);
  await app.wait(10 * MINUTE);
  await app.sees('退款成功');
  expect(balance(app)).toBe(100);
  await app.wait(10 * MINUTE);
  expect(balance(app)).toBe(100);
  await app.tap('返回');
  await app.sees('退款详情');
  await app.seesNot('再次申请');
  expect(app.platform.loginRecord('10010').is_bind_printer).toEqual('2');
});

test('a broken printer goes back with its freight, is nobody’s any more, and its money comes', async () => {
  const app = await apply('退货退款', '7天内质量问题', '399');
  await app.wait(3 * MINUTE);
  await app.sees(/^请退货并填写物流信息，还剩6天23时59分$/);
  // Fails both requests of the logistics page as it opens, so the address and the companies each
  // have to be recovered in their own way.
  app.platform.weather.mode = 'failing';
  await app.tap('填写物流');
  await app.sees('退货地址加载失败');
  await app.seesNot('复制');
  app.platform.weather.mode = 'fine';
  // This tap just loads the companies, because the list is still empty. The later tap on the same
  // row opens them.
  await app.tap('快递公司');
  await app.tap('重试');
  await app.sees(/^打印机售后部/);
  await app.tap('提交');
  await app.sees('请选择快递公司');
  await app.tap('快递公司');
  await app.tap('中通快递');
  await app.type('快递单号', 'ZT7788');
  await app.type(/请填写您的支付宝账号/, '13800000010 程北岸');
  // Has to be set before the tap, as it is what the simulated album hands over.
  app.host.outcomes.album = ['https://static.zinquo.example/pictures/proof/rose-red-1.png'];
  await app.tap('上传凭证');
  await app.sees('1/4');
  await app.tap('提交');
  await app.at('PrintApplyDetailPage');
  await app.sees('ZT7788');
  expect(app.world.printer_refunds.at(-1)!.parcel).toMatchObject({
    account: '13800000010 程北岸',
    vouchers: ['proof/rose-red-1'],
  });
  // Sending the parcel changes the binding at once, while the money is still at 0; it comes after
  // the next wait.
  expect([balance(app), app.platform.loginRecord('10010').is_bind_printer]).toEqual([0, '3']);
  await app.seesNot('撤销退款');
  await app.wait(3 * MINUTE);
  await app.sees('退款成功');
  expect(balance(app)).toBe(399);
});

test('a refund is taken back; the next one is appealed against, and the platform decides', async () => {
  const app = await apply('退货退款', '7天无理由退换', '399');
  await app.tap('撤销退款');
  await app.tap('撤销');
  await app.sees('您撤销了退款申请');
  await app.tap('返回');
  await app.tap('再次申请');
  await app.type('退款金额', '399');
  await app.tap('退货退款');
  await app.tap('请选择');
  await app.tap('7天内质量问题');
  await app.type(/请详细描述退款原因/, '打印机坏了，请不要驳回');
  await app.tap('立即提交');
  await app.wait(1.5);
  await app.tap('退款详情');
  await app.wait(3 * MINUTE);
  await app.sees('申诉中');
  await app.sees('￥199.50');
  await app.wait(3 * MINUTE);
  // Opened anew with nothing but the order number, so the page has no earlier state to compare
  // with and reads everything itself.
  await app.open('PrintApplyDetailPage', {order: {order_sn: '944'}});
  await app.sees('平台处理结果');
  await app.sees('部分退款');
  await app.sees('退款成功');
  // The platform grants a part: 199.50 of the 399 asked for.
  expect(balance(app)).toBe(199.5);
});

// Three applications for the same order: money alone is turned down with a hint, the return runs
// out for want of a parcel, and the last comes too late after the delivery.
test('a printer comes back for its price, within a week, and is not taken back after one', async () => {
  const app = await apply('仅退款', '7天无理由退换', '399');
  await app.wait(3 * MINUTE);
  await app.sees('请更改退款类型为退货退款');
  const applyAgain = async () => {
    await app.tap('返回');
    await app.tap('再次申请');
    await app.type('退款金额', '399');
    await app.tap('退货退款');
    await app.tap('请选择');
    await app.tap('7天无理由退换');
    await app.tap('立即提交');
  };
  await applyAgain();
  await app.wait(1.5);
  await app.tap('退款详情');
  // The week for sending back starts when the seller's time is over, some minutes after the
  // application. So a week from here is still just inside it, and four more minutes go past its
  // end.
  await app.wait(WEEK);
  // There the reminder of late orders lies above everything.
  if (isIOS()) await app.tap('关闭');
  await app.sees('商家同意退货');
  await app.wait(4 * MINUTE);
  await app.sees('您超时未填写退回物流，已关闭退款');
  await applyAgain();
  await app.sees('打印机签收已超过7天，无法申请退款');
  expect(balance(app)).toBe(0);
});

test('a refund that has gone on elsewhere shows so when it can’t be taken back any more', async () => {
  const app = await apply('仅退款', '7天无理由退换', '100');
  // Pays the refund in the world while the page still shows the old state with its button. The
  // refusal that follows has to make the page read the record again.
  Object.assign(app.world.printer_refunds.at(-1)!, {state: 'paid', deadline: 0});
  await app.tap('撤销退款');
  await app.tap('撤销');
  await app.sees('退款状态已变化，请刷新后再试');
  await app.sees('退款成功');
  await app.seesNot('撤销退款');
});

// Covers the guard in `componentDidMount` of both forms: a toast, then back to the tabs.
test.each(['PrinterApplyPage', 'PrinterLogisticsPage'] as const)('%s without a record is not filled in', async name => {
  const app = await openApp({as: 'secondShop', route: name});
  await app.sees(/^(订单|退款)不存在$/);
  await app.wait(1);
  await app.at('TabBarPage');
});

/**
 * The least a record needs, in the running state; each row below adds or replaces what matters to
 * it.
 */
const info = (own: Partial<PrinterRefundInfo>): PrinterRefundInfo => ({id: 1, refund_status: 1, ...own});
// A row holds the fields, the line, and whether revoking and sending back are offered; without the
// third part neither is. The dashes stand where `lineWith` would put the time. Numbers and texts
// are mixed on purpose of the comparison by text. Among closed refunds the user's own withdrawal
// comes before the platform's words, and those before the hint from `appeal_reason`.
test.each([
  [{appeal_status: 2}, '还剩-天-时-分-秒，自动同意退款', [true, false]],
  [{appeal_status: '1', appeal_end_time: 9}, '请退货并填写物流信息，还剩-天-时-分', [true, true]],
  [{appeal_status: 1, revoke_bool: 1}, '请退货并填写物流信息，还剩-天-时-分', [false, true]],
  [{appeal_status: 0, revoke_bool: 1}, '还剩-天-时-分-秒，自动同意退款', [false, false]],
  [{appeal_status: 1, refund_express_no: 'SF1'}, '未处理自动退款，还剩-天-时-分', [false, false]],
  [{refund_status: '3', revoke_bool: 1, platform_type: 3, platform_content: '凭证不足'}, '您撤销了退款申请'],
  [{refund_status: 3, platform_type: 3, platform_content: '凭证不足', appeal_reason: 1}, '凭证不足'],
  [{refund_status: 3, appeal_reason: 1}, '请更改退款类型为退货退款'],
  [{refund_status: 3, refund_express_no: 'SF1', appeal_content: '外壳有裂痕'}, '外壳有裂痕'],
  [{refund_status: 4}, '等待平台处理'],
  [{refund_status: 9}, ''],
])('a refund with %o says %s', (own, line, buttons = [false, false]) => {
  const {revokes, sendsBack} = actionsOn(info(own));
  expect([bandOf(info(own)).line, [revokes, sendsBack]]).toEqual([line, buttons]);
});

test('what is left of a step counts whole seconds', () => {
  // Half a second past the full one, so 90,061.5 seconds are left to the first deadline. Rounded
  // down, 90,061 is 86,400 + 3,600 + 60 + 1, one of each unit. The second deadline is half a
  // second gone and gives zeros, not negative numbers.
  jest.setSystemTime(1_800_000_000_500);
  expect(leftText(1_800_000_000 + 90_062, true)).toBe('1天1时1分1秒');
  expect(leftText(1_800_000_000, true)).toBe('0天0时0分0秒');
});
