/*
 * Plays the invoice process through the app's own screens, for the releaser who asks and the shop
 * that issues, and checks both the texts shown and the records left in the simulated world. A test
 * reads that world before and after its taps, so the order of steps matters. Where both sides take
 * part, the app is opened anew for the other one, and the invoice's id carries the case from page
 * to page.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {dateText} from '../../../../standin/platform/world';
import {type App, openApp, type people} from '../../../../test/openApp';
import {InvoiceRecordStatus} from '../../../model/invoice';
import type {RouteName, RouteParamsOf} from '../../../navigation';
import {isIOS} from '../../../style/sizes';

/** The same world in the hands of one side or the other. */
const as = <N extends RouteName>(who: keyof typeof people, route: N, params?: RouteParamsOf<N>) =>
  openApp({as: who, again: true, route, params});
/**
 * Orders of the same shop share one label, so only the position, counted from 0, tells them apart.
 * The async act lets the updates that follow the press settle before the next step.
 */
const choose = (app: App, at: number) =>
  act(async () => void fireEvent.press(app.screen.getAllByLabelText('选择苔与云雀花店的订单')[at]!));

test('whoever has no invoice title yet is asked for one at once', async () => {
  const app = await openApp({
    as: 'releaser',
    route: 'ChooseOrderInvoicePage',
    world: world => {
      // A title could come from the saved ones or from the company named on an order. Both are
      // emptied, or the page would have something to invoice to and not ask.
      world.invoice_titles = [];
      for (const order of world.orders) order.invoice_company = '';
    },
  });
  await app.press('申请发票');
  await app.at('ApplyInvoicePage');
});

test('an order that was placed as pictures shows them before an invoice is asked for', async () => {
  const app = await openApp({as: 'releaser', route: 'ChooseOrderInvoicePage'});
  await app.sees('查看附件');
});

test('three orders are asked for at once, issued, questioned, refused and ruled on; both sides see every step', async () => {
  let app = await openApp({as: 'releaser', route: 'ChooseOrderInvoicePage'});
  app.host.outcomes.file = 'sample';
  app.host.outcomes.album = [`${app.platform.pictureBase}proof/chat-1.png`];
  await app.tap('管理');
  await app.tap('批量申请开票');
  // With nothing ticked, the tap brings only this hint. The same button works once three orders
  // are chosen.
  await app.sees('请先选择订单');
  for (const at of [0, 1, 2]) await choose(app, at);
  await app.sees(/共3个订单/);
  await app.tap('批量申请开票');
  await app.tap('直接开票');
  await app.sees('开票申请已提交');
  // Read only after the confirmation is on screen, since the newest request is taken to be the one
  // just made. It must hold all three orders: one request, not three.
  const {invoice_id, order_ids} = app.world.invoice_requests.at(-1)!;
  expect(order_ids).toHaveLength(3);
  const key = {invoice_id};

  // Each change of sides yields a new app, so the variable is replaced and the steps below act for
  // the shop.
  app = await as('receiver', 'UploadInvoicePage', key);
  await app.tap('点击选择发票');
  await app.tap('PDF');
  // Android asks for its files.
  if (!isIOS()) await app.tap('确认');
  await app.wait(1);
  await app.tap('确认提交');
  await app.sees('已提交');

  // The notice leads to it.
  app = await as('releaser', 'SysMessagePage');
  await app.tap('系统通知');
  await app.tap('接单方已上传发票，请核对');
  await app.sees('已开票');
  await app.sees('点击预览/下载');
  await app.tap('核对无误');
  await app.tap('重新索要');
  await app.tap('确定提交');
  // Submitting without a reason must stop here; the dispute goes out only after one is picked.
  await app.sees('请选择申诉原因');
  await app.tap('请选择索要原因');
  await app.tap('发票金额不对');
  await app.tap('确定提交');
  await app.wait(2);
  await app.at('ReleaseInvoiceDetailPage');
  await app.sees('索要中');

  app = await as('receiver', 'RejectAppealPage', key);
  await app.tap('添加图片');
  await app.type('补充有关发票的详细描述，有利于平台处理…', '金额无误');
  await app.tap('确定提交');
  await app.sees('已驳回');

  app = await as('releaser', 'ReleaseInvoiceDetailPage', key);
  await app.sees('被驳回');
  await app.tap('申请平台介入');
  await app.tap('请选择申诉原因');
  await app.tap('发票金额不对');
  await app.tap('确定提交');
  await app.wait(2);
  await app.sees('平台介入中');
  // Leaves time for the ruling before the shop opens the page on which it brings a new invoice.
  await app.wait(130);

  app = await as('receiver', 'ReissueInvoicePage', key);
  await app.tap('点击选择发票');
  await app.tap('PDF');
  await app.wait(1);
  await app.tap('确定提交');
  await app.sees('已提交');

  app = await as('releaser', 'ReleaseInvoiceDetailPage', key);
  await app.sees('申诉完成');
  // A settled case offers no further check, so the button that began the dispute must be gone.
  await app.seesNot('核对无误');
}, 60000);

test('a shop that lets its deadline pass pays the fine once, and the releaser sees it', async () => {
  const app = await openApp({
    as: 'releaser',
    route: 'ReleaseInvoiceDetailPage',
    params: {invoice_id: '1201'},
    world: ({invoice_requests}) => {
      const request = invoice_requests.find(({invoice_id}) => invoice_id === '1201')!;
      // The deadline is in Unix seconds, 600 from now. The wait of 605 below therefore ends 5
      // seconds past it.
      request.due_at = Math.floor(Date.now() / 1000) + 600;
    },
  });
  const shop = app.world.members.find(({member_id}) => member_id === '10001')!;
  // Marks the starting point: only movements added after this count are examined, and the balance
  // is compared with this one.
  const [before, known] = [shop.balance, app.world.movements.length];
  await app.sees('待开票');
  await app.wait(605);
  await app.sees(/扣罚的5.64元已转入您的账户/);
  await app.seesNot('取消开票申请');
  await app.open('InvoiceRecordPage');
  // Another page and another minute give a second fine the chance to appear, which the exact list
  // below would catch.
  await app.wait(60);
  // Amounts are in cents, so the 5.64 yuan on screen is 564 here. The absolute value catches both
  // the shop's loss and the releaser's gain.
  const moved = app.world.movements.slice(known).filter(({amount}) => Math.abs(amount) === 564);
  expect(moved.map(({member_id, amount}) => [member_id, amount])).toEqual([
    ['10001', -564],
    ['10002', 564],
  ]);
  expect(shop.balance).toBe(before - 564);
});

test('an application by form names a company with its number, or a person with nothing else', async () => {
  const app = await openApp({as: 'releaser'});
  // Picks two orders of the releaser's own that finished within 25 days (2,160,000 seconds) and
  // are in no request yet. An order already asked for would spoil the check on the newest request.
  const [first, second] = app.world.orders
    .filter(
      ({member_id, order_state, finished_at, order_id}) =>
        member_id === '10002' &&
        order_state === '80' &&
        finished_at > Date.now() / 1000 - 25 * 86400 &&
        !app.world.invoice_requests.some(({order_ids}) => order_ids.includes(order_id)),
    )
    .map(({order_id}) => order_id);
  const callback = jest.fn();
  const open = (order_id = '') =>
    app.open('ApplyInvoicePage', {data: {invoice_status: '1', order_count: 1, orders: [{order_id}]}, callback});
  await open(first);
  await app.tap('提交开票');
  await app.sees('请输入公司抬头');
  await app.type('公司抬头：', '杭州小满花艺有限公司');
  await app.tap('提交开票');
  await app.sees('请输入公司税号');
  // The characters around the number are typed on purpose: the stored code must be the bare
  // 91330106MA2KX1.
  await app.type('公司税号：', '税91330106MA2KX1号');
  await app.tap('提交开票');
  await app.sees('开票申请已提交');
  expect(app.world.invoice_requests.at(-1)).toMatchObject({invoice_type: '2', invoice_code: '91330106MA2KX1'});

  await open(second);
  // A company number is entered first and a person's title chosen afterwards. The number must not
  // travel along, hence the empty invoice_code expected below.
  await app.type('公司税号：', '91330106MA2KX1');
  await app.tap('选择');
  await app.tap('抬头名称：方纸鸢');
  await app.tap('提交开票');
  await app.sees('提交完成');
  expect(app.world.invoice_requests.at(-1)).toMatchObject({
    invoice_type: '1',
    invoice_title: '方纸鸢',
    invoice_code: '',
    order_ids: [second],
  });
  // Once for each application that went through. The two attempts stopped for a missing title or
  // number do not count.
  expect(callback).toHaveBeenCalledTimes(2);
});

test('withdrawn orders cannot be asked for; the way in stays with the order it was opened for', async () => {
  const app = await openApp({as: 'releaser', route: 'ChooseOrderInvoicePage'});
  await app.sees('一键开票');
  await app.tap('取消开票');
  await app.tap('确定');
  await app.wait(1);
  expect(app.world.uninvoiced).toHaveLength(1);
  // The list of withdrawn orders holds bare ids, so the order is looked up for its finishing time,
  // by which its row is recognised as gone.
  const {finished_at} = app.world.orders.find(({order_id}) => order_id === app.world.uninvoiced[0])!;
  await app.seesNot(dateText(finished_at, 16));

  // The order comes in as a route parameter, and the page must offer that one with the amount
  // given. Ticked alone, it makes the total of ¥8.80.
  await app.open('ChooseOrderInvoicePage', {order: {order_id: '1', store_name: '半夏花事', invoice_amount: '8.80'}});
  await app.sees('半夏花事');
  await app.tap('管理');
  await app.tap('选择半夏花事的订单');
  await app.sees('¥8.80');
});

test('what was asked for counts, though the answer got lost, and is never asked for twice', async () => {
  const app = await openApp({as: 'releaser', route: 'ChooseOrderInvoicePage'});
  await app.sees('一键开票');
  const before = app.world.invoice_requests.length;
  // From here on requests take effect but their answers are lost, so the world and the messages on
  // screen can disagree.
  app.platform.weather.mode = 'swallowing';
  await app.tap('取消开票');
  await app.tap('确定');
  await app.wait(1);
  expect(app.world.uninvoiced).toHaveLength(1);
  await app.sees('网络不稳定，没有收到结果，请以页面上的最新状态为准');
  await app.tap('申请发票');
  await app.tap('直接开票');
  await app.sees('开票申请已提交');
  // Exactly one more than before: the lost answer neither hid the application nor led to a second
  // one.
  expect(app.world.invoice_requests).toHaveLength(before + 1);
  await app.open('ReleaseInvoiceDetailPage', {invoice_id: app.world.invoice_requests.at(-1)!.invoice_id});
  await app.tap('取消开票申请');
  await app.tap('确定');
  await app.sees('网络不稳定，没有收到结果，请再试一次');
  // The message asks to try again, yet the request is already withdrawn and the count is back at
  // its start.
  expect(app.world.invoice_requests).toHaveLength(before);

  // Changes the newest remaining request in place, so the world itself now holds an issued invoice
  // that can be disputed.
  const {invoice_id} = Object.assign(app.world.invoice_requests.at(-1)!, {status: InvoiceRecordStatus.had_invoice});
  await app.open('OrderInvoiceAppealPage', {invoice_id});
  await app.tap('请选择索要原因');
  await app.tap('发票金额不对');
  await app.tap('确定提交');
  await app.sees('提交成功');
});

test('after a refund in part the shop still invoices the rest', async () => {
  const app = await openApp({as: 'releaser', route: 'ChooseOrderInvoicePage'});
  // Needs an order with a refund above zero. In cents, 1000 paid and 200 refunded would have to
  // show as ¥8.00.
  const order = app.world.orders.find(({order_state, refunded}) => order_state === '7' && refunded)!;
  await app.sees(`开票金额：¥${((order.order_amount - order.refunded) / 100).toFixed(2)}`);
});
