/*
 * Runs the supplier's and the buyer's orders through the whole app against a simulated mall:
 * counts, shipping by its different forms, receipt, and an employee's missing right. Tests open
 * the app as some member, act by the texts on the screen, and then compare the screen with the
 * records in `app.world`. Amounts in those records are in hundredths of a yuan, while the forms
 * take yuan.
 */
import {album, asksMall, fill} from '../../../../test/mall';
import {type App, openApp} from '../../../../test/openApp';
import {Event_ToMainPage, emit} from '../../../host/events';
import type {HcSOrderCounts, HcSOrderRow} from './records';
import {timeLeftText} from './timeLeft';

/**
 * `find` hands out the world's own object, not a copy, so a test can also change an order through
 * it. An unknown id gives undefined despite the `!` and fails at the first property read.
 */
const order = (app: App, id: string) => app.world.mall_orders.find(({order_id}) => order_id === id)!;
const member = (app: App, id: string) => app.world.members.find(({member_id}) => member_id === id)!;

// 90060 is 86400 + 3600 + 60, hence one day, one hour and one minute. Seconds are dropped, not
// rounded: 3599 reads 59 minutes, and 59 alone leaves an empty text. Where seconds are wanted, a
// zero is left out, as 3660 shows.
test.each<[seconds: number, withSeconds: boolean, text: string]>([
  [90060, false, '1天01时01分'],
  [3599, false, '59分'],
  [59, false, ''],
  [3660, true, '01时01分'],
  [29, true, '29秒'],
])('%i seconds left (with seconds: %s) read "%s"', (seconds, withSeconds, text) => {
  expect(timeLeftText(seconds, withSeconds)).toBe(text);
});

test('each count is that of the rows behind it: in the list, on the home and in the user centre', async () => {
  const app = await openApp({as: 'supplier', tabs: true});
  const {data: counts} = asksMall<HcSOrderCounts>('10003', 'hcs_orders_orderCount', {});
  const {data: centre} = asksMall<Record<string, number>>('10003', 'hc_mine_getSupplierInfo', {});
  // Counts the rows that the list itself returns. The size of 99 is there to get a tab on one
  // page; a tab with more rows would be counted short.
  const rows = (order_state: string, sub_state = '') =>
    asksMall<{list: HcSOrderRow[]}>('10003', 'hcs_orders_orderList', {order_state, sub_state, page: 1, size: 99}).data!
      .list.length;
  // The order matters: it follows the tab codes '1' to '5' that the rows are fetched by.
  const {bidding_nums, wait_send_nums, wait_recv_nums, refund_nums, wait_comment} = counts!;
  const shown = [bidding_nums, wait_send_nums, wait_recv_nums, refund_nums, wait_comment];
  expect(shown).toEqual(['1', '2', '3', '4', '5'].map(tab => rows(tab)));
  // Equal zeros would pass the comparison above without proving anything, so each tab must have at
  // least one row.
  expect(shown.every(Boolean)).toBe(true);
  expect([counts!.supplier_in_nums, counts!.supplier_deal_nums]).toEqual([rows('4', '1'), rows('4', '2')]);
  // The user centre has names of its own for the same five counts, listed here in the same order.
  expect(['bidding_nums', 'wait_send', 'wait_receive', 'refund_nums', 'has_evaluation'].map(n => centre![n])).toEqual(
    shown,
  );
  // The home's count leads to its tab.
  await app.sees('已发货');
  // `pageIndex` 4 is the after-sale tab, counted from 0 in `orderTabs`.
  emit(Event_ToMainPage, {index: 1, pageIndex: 4});
  await app.settle(1000);
  await app.sees(/^买家申请退款38\.00元，\d天\d\d时\d\d分后自动同意$/);
  await app.sees('待处理');
});

test('flowers are shipped once, also when the answer gets lost, and what was not needed goes back', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSOrderManagePage', params: {index: 2}});
  await app.sees('苏芷遥');
  // Taken before shipping, for the refund is checked as a difference.
  const before = member(app, '10001').balance;
  await app.open('HcSDeliveryGoodsPage', {order_id: '6401'});
  // Tries to ship and expects one particular complaint. Each call is followed by a cure for just
  // that complaint, so the sequence below also pins the order in which the rules are checked.
  const refused = async (text: string) => {
    await app.tap('确认发货');
    await app.sees(text);
  };
  await refused('请输入实际运费');
  await fill(app, {请输入实际运费: '20.5'});
  await refused('请选择物流公司名称');
  await app.tap('请选择物流公司');
  await app.tap('云程花运');
  await refused('请输入物流单号');
  // Without a waybill number the form asks for a contact instead, so the next complaint changes.
  await app.tap('无运单号');
  await refused('请输入联系人');
  await fill(app, {请输入联系人: '老周', 请输入联系方式: '1380000'});
  await refused('联系方式格式错误');
  await fill(app, {请输入联系方式: '13800000077'});
  await app.tap('添加箱子');
  await refused('请为箱子明细1选择箱子规格');
  // Removing the unfinished row lifts its demand; the order can go without any carton row.
  await app.tap('删除第1行的箱子');
  await app.tap('有缺货');
  await refused('请为缺货明细1选择缺货花材');
  await app.tap('选择第1行的缺货花材');
  await app.tap('卡罗拉红玫瑰');
  await fill(app, {第1行的缺货花材数量: '2'});
  await refused('请上传物流凭证');
  album('rose-red-11');
  await app.tap('上传凭证');
  await app.settle(600);

  // From here the answer to a request gets lost, yet the page must still find out that the order
  // was shipped.
  app.platform.weather.mode = 'swallowing';
  await app.tap('确认发货');
  await app.sees('已发货');
  await app.wait(2);
  const {order_state, shipment, freight, log} = order(app, '6401');
  // One log entry, not two: the lost answer must not lead to a second shipment.
  expect([order_state, shipment?.driver, log.filter(({text}) => text.startsWith('商家已发货'))]).toMatchObject([
    '3',
    '老周',
    {length: 1},
  ]);
  // The buyer gets back the freight paid less the 20.50 entered (2050), and two missing pieces at
  // 26.00 each (2 * 2600).
  expect(member(app, '10001').balance - before).toBe(freight - 2050 + 2 * 2600);
  expect(app.route).not.toBe('HcSDeliveryGoodsPage');
  await app.seesNot('苏芷遥');
});

// The columns are the title, who signs in, the order's id, the fields to fill and the expected
// carrier. An empty id stands for order 6401 turned into a won quote.
test.each([
  ['consumables', 'supplier', '6408', {请输入运单号: 'BL1'}, '百里鲜送'],
  ['a won quote', 'supplier', '', {请填写名称: '远汀快运', 请输入运单号: 'YT1'}, '远汀快运'],
  ['a same-city order', 'cityStall', '6431', {}, '商家配送'],
] as const)('%s leaves by a form of its own', async (_, as, id, fields, carrier) => {
  const app = await openApp({
    as,
    world: ({mall_orders}) => {
      // The quote has become an order.
      if (!id) Object.assign(mall_orders[0]!, {order_type: 1});
    },
  });
  const order_id = id || '6401';
  await app.open('HcSOrderDetailPage', {order_id});
  await app.tap('立即发货');
  if (as === 'cityStall') {
    await app.tap('选择配送员');
    await app.tap('周渡');
  }
  await fill(app, fields);
  // The form for a won quote has no voucher block, so there is nothing to upload.
  if (id) {
    album('rose-red-11');
    await app.tap('上传凭证');
    await app.settle(600);
  }
  await app.tap('确认发货');
  await app.wait(2);
  await app.at('HcSOrderDetailPage');
  await app.sees('待收货');
  expect(order(app, order_id).shipment).toMatchObject({carrier, ...(as === 'cityStall' && {driver: '周渡'})});
});

test('a buyer receives what was sent, and fetches what was not; then the supplier has the money', async () => {
  const app = await openApp({as: 'receiver', route: 'HcOrderManagePage', params: {index: 3}});
  const supplier = member(app, '10003');
  const before = supplier.balance;
  await app.tap('¥260.00');
  await app.tap('发货退款');
  await app.sees('¥ 52.00');
  await app.open('HcOrderDetailPage', {order_sn: 'HC266409'});
  await app.tap('确认收货');
  await app.tap('确定');
  await app.sees('已完成');
  // 318.00 paid, 70.50 given back when it was shipped.
  expect(supplier.balance - before).toBe(24750);

  // Changes the owner in the world before the page opens, so the page reads the order as this
  // member's.
  order(app, '6432').member_id = '10001';
  await app.open('HcOrderDetailPage', {order_sn: 'HC266432'});
  await app.sees('自提信息');
  await app.tap('查看订单跟踪');
  await app.sees(/^自提地址：/);
  await app.leaveDialog();
  await app.tap('确认收货');
  await app.tap('确定');
  await app.sees('已完成');
});

test('an employee without the right sees no orders and ships none', async () => {
  const app = await openApp({as: 'goodsKeeper', route: 'HcSOrderManagePage'});
  await app.sees('您暂无该功能权限，请联系主账号开通');
  expect(app.route).not.toBe('HcSOrderManagePage');
  // Asks the platform directly with the employee's token, past the screens: the refusal must come
  // from the server's side too.
  const {hc_token: token} = app.platform.loginRecord('10003', '63');
  const answer = app.platform.answer({kind: '5', path: 'hcs_orders_orderList', params: {}, token: String(token)});
  expect(answer.text).toContain('您暂无该功能权限');
});
