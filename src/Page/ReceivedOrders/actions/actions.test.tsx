import {act, fireEvent} from '@testing-library/react-native';
import {host} from '../../../../standin/host';
import {platform} from '../../../../standin/platform';
import {done} from '../../../../standin/platform/answers';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {handlers} from '../../../../standin/platform/subjects';
import {type App, openApp, people} from '../../../../test/openApp';
import {NativeApi} from '../../../host/NativeApi';
import {store} from '../../../store';
import {changeUserType} from '../../../store/zqData';
import {isIOS} from '../../../style/sizes';
import type {ReceivedOrder} from '../records';
import {buttonsOf} from './buttons';
import {checkPosition} from './position';

/**
 * Returns the live record and not a copy: tests change orders through it, and a record fetched
 * earlier shows later changes of state. An unknown id gives undefined, which fails at the first
 * property read.
 */
const orderOf = (id: string) => platform.world.orders.find(({order_id}) => order_id === id)!;
/**
 * Looked up anew at each call, so `balance` is current. It is kept in hundredths: the tests divide
 * differences by 100 to compare them with prices.
 */
const shop = () => platform.world.members.find(({member_id}) => member_id === '10001')!;
const DOOR = {longitude: '120.0973', latitude: '30.2812'};

/** The shop's workbench with some of its orders only. */
function workOn(page: number, ...ids: string[]) {
  // `page` picks the tab on which the workbench opens, so it has to suit the state of the chosen
  // orders.
  return openApp({
    as: 'receiver',
    route: 'OrderListMainPage',
    params: {page},
    world(world) {
      world.edits = [];
      // Only orders addressed to shop 10001 are thinned out; those of other shops stay in the
      // world.
      world.orders = world.orders.filter(({order_id, to_id}) => to_id !== '10001' || ids.includes(order_id));
    },
  });
}
/**
 * The closing wait lets the payment finish before the caller reads a balance or an order state.
 */
const answerPassword = async (app: App) => {
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.wait(1);
};

test('an order is printed, leaves with the shop, arrives and is paid once the releaser has confirmed', async () => {
  const app = await workOn(2, seeded.taken);
  // Read before anything happens, because the last step compares the income with this starting
  // point.
  const before = shop().balance;
  await app.tap('打印');
  await app.sees('再次打印');
  await app.tap('立即配送');
  await app.tap('商家自送');
  await app.at('MerchantSelfDeliveryPage');
  await app.tap('配送员选择');
  await app.tap('陈阿杰');
  await app.tap('确定');
  await app.sees('请上传商品实物图');
  // The camera's answer has to be ready before the photo is requested a few taps later.
  app.host.outcomes.camera = 'data:image/png;base64,AAAA';
  // An upload takes its time.
  app.platform.weather.delay = 300;
  await app.tap('添加实拍图');
  await app.tap('拍照上传');
  await app.sees('（1/6）');
  await app.tap('确定');
  await app.wait(3);
  // There the mall's coupon for a new member is a screen of its own.
  if (isIOS()) await app.tap('关闭');
  await app.at('OrderListMainPage');
  expect(orderOf(seeded.taken)).toMatchObject({order_state: '60', sent_by: '0', deliver_id: '10001_62'});

  await app.tap('待送达');
  await app.wait(1);
  // The phone stands at the door from here on. This must precede the tap, since the position check
  // may ask the phone as soon as the confirmation starts.
  app.host.outcomes.location = {...DOOR, province: '', city: '', area: ''};
  await app.tap('确认送达');
  await app.sees(/已在收货地址附近/);
  await app.tap('已送达');
  await app.sees('确认送达成功');
  expect(orderOf(seeded.taken).order_state).toBe('70');

  // The releaser takes over in the same world, so the order is still in state 70. Both the host's
  // login and the user type in the store have to change.
  app.host.logIn('10002');
  store.dispatch(changeUserType(people.releaser.type));
  await app.open('ReleaseOrderDetailPage', {order_id: seeded.taken});
  await app.tap('确认收货');
  await answerPassword(app);
  // Of the price of 188 the shop receives 184.24: 3.76, or 2 percent, is held back.
  expect([orderOf(seeded.taken).order_state, (shop().balance - before) / 100]).toEqual(['80', 188 - 3.76]);
});

test('of three assigned orders one is accepted, one refused with a price, and one given back for good reasons', async () => {
  const app = await workOn(0, seeded.assigned, seeded.assignedFromChannel);
  await app.tap('立即抢单');
  await app.tap('确认接单');
  await app.sees('已接单');
  await app.tap('拒绝此单');
  await app.type(/报价/, '300');
  await app.tap(/^确[定认]/);
  await app.sees('操作成功');
  // Both orders offer the same buttons, so the test does not fix which one was accepted. Sorting
  // by state puts the refused one ('40') first and the accepted one ('55') second.
  const [first, second] = [orderOf(seeded.assigned), orderOf(seeded.assignedFromChannel)].sort((a, b) =>
    a.order_state.localeCompare(b.order_state),
  );
  expect([first!.order_state, second!.order_state]).toEqual(['40', '55']);

  await app.tap('退单');
  await app.sees(/将影响您的信用分/);
  await app.tap('确定');
  // Confirming without a reason only brings up this demand; the dialog stays open for the reason
  // and the password.
  await app.sees('请选择撤单原因');
  await app.tap('缺少花材');
  await app.type('请输入支付密码', '000000');
  await app.tap('确定');
  await app.sees('支付密码错误，还可输入4次');
  await app.type('请输入支付密码', '123456');
  await app.tap('确定');
  await app.sees('退单成功');
  // Giving the order back moves the accepted one from '55' to '40'. The count is 1 and not 2, so
  // the earlier refusal did not add to it.
  expect([second!.order_state, shop().cancel_count]).toEqual(['40', 1]);
});

test('a delivery is cancelled with its price known, and nobody says that it has ended while the rider is on his way back', async () => {
  const app = await workOn(4, '733');
  await app.tap('取消配送');
  await app.sees(/取消将扣除5\.00元/);
  await app.tap('确定');
  await app.sees('正在取消，骑手将送回鲜花');
  await app.seesNot('取消配送');
  // A fresh world with an order whose cancellation costs nothing: the question then leaves out the
  // sentence about the deduction.
  const other = await workOn(4, seeded.withCourier);
  await other.tap('取消配送');
  await other.seesNot(/扣除/);
  await other.tap('确定');
  await other.sees('已取消配送');
  expect(orderOf(seeded.withCourier).order_state).toBe('55');
});

test('a subscription goes by express with the number read from its label, and arrives by itself', async () => {
  const app = await workOn(2, '728');
  await app.tap('立即发货');
  await app.tap('拍照识别快递单号');
  await app.at('SweepQRCodePage');
  // Both outcomes are needed before the album is opened: the picture that is chosen and the code
  // that is read from it.
  app.host.outcomes.code = 'SF1024588812345';
  app.host.outcomes.album = ['https://static.zinquo.example/pictures/label.png'];
  await app.tap('相册选择');
  await app.sees('请确认快递单号');
  await app.tap('确定');
  await app.sees('选择快递公司');
  await app.tap('顺丰速运');
  await app.tap('确定');
  await app.sees('发货成功');
  expect([orderOf('728').sent_by, app.world.parcels[0]]).toMatchObject(['3', {number: 'SF1024588812345'}]);
  // Arrival needs both steps: time has to pass, and the platform has to be told to tick before it
  // moves the order to '70'.
  await app.wait(241);
  app.platform.tick();
  expect(orderOf('728').order_state).toBe('70');
});

// Columns: the name, the order, a change made to it before its page opens, and the text that
// appears in place of the choice between ways of delivery.
test.each<[string, string, () => void, string | RegExp]>([
  ['too early', '7282', () => {}, /还有\d天，暂不支持提前配送/],
  ['managed elsewhere', '729', () => {}, '该订单由Tallyo管理，请前往Tallyo进行配送'],
  ['with an unpaid courier', seeded.readyToSend, () => {}, '当前配送订单还未支付'],
  [
    'too large for couriers',
    seeded.taken,
    () => {
      // Changes the live order. The spread keeps the other fields of the first item, and the goods
      // are reduced to that one item.
      const order = orderOf(seeded.taken);
      order.goods = [{...order.goods[0]!, material: '开业花篮一对'}];
    },
    '商家自送',
  ],
])('an order that is %s does not offer the ways of delivery', async (_, id, prepare, text) => {
  const app = await workOn(2, id);
  // Has to run before the detail page is opened, so that the page reads the changed order.
  prepare();
  await app.open('ReceiveOrderDetailPage', {order_id: id});
  await app.tap(/^立即(配送|发货)$/);
  await app.sees(text);
  await app.seesNot('选择配送方式');
});

test('without a position that the platform demands, nothing is confirmed', async () => {
  const app = await workOn(5, seeded.withOwnRider);
  // The order is made one that the shop itself delivers, and the page is opened again below so
  // that it reads this change.
  Object.assign(orderOf(seeded.withOwnRider), {deliver_id: '10001', store_id: ''});
  await app.open('OrderListMainPage', {page: 5});
  app.host.outcomes.location = 'refused';
  app.host.outcomes.permission = {4: false};
  await app.tap('确认送达');
  await app.sees(/您未开启定位权限/);
  await app.tap('取消');
  expect(orderOf(seeded.withOwnRider).order_state).toBe('60');
});

test('a question about the way that is left by the back key sends nothing off', async () => {
  const app = await workOn(2, seeded.taken);
  // `x_axis` is the longitude. Against 120.0973 at the door this is about 0.15 degrees, or some 15
  // km, enough to raise the question about the distance.
  orderOf(seeded.taken).x_axis = '120.25';
  await app.open('OrderListMainPage', {page: 2});
  await app.tap('立即配送');
  await app.tap('商家自送');
  await app.sees(/收货地址较远/);
  await app.leaveDialog();
  await app.seesNot(/收货地址较远/);
  expect(app.route).toBe('OrderListMainPage');
  // The same way is taken again to show that the abandoned question left nothing behind: it is
  // asked anew, and only its answer opens the delivery page.
  await app.tap('立即配送');
  await app.tap('商家自送');
  await app.sees(/收货地址较远/);
  await app.tap('商家自送');
  await app.at('MerchantSelfDeliveryPage');
});

test('a shop without a printer is invited to bind one; a printer that fails is tried again', async () => {
  const app = await workOn(2, '722');
  await app.tap('打印');
  await app.sees('打印失败');
  await app.tap('再试一次');
  await app.sees('打印成功');
  platform.world.printers = [];
  app.host.logIn('10001');
  await app.settle(500);
  await app.tap('再次打印');
  await app.tap('立即绑定');
  await app.at('QrCodeScanPage');
});

test('of several orders those that came out of the printer are known as printed, though one failed', async () => {
  const app = await workOn(2, seeded.taken, '722');
  await app.tap('批量打印');
  await app.tap('全选');
  await app.tap('批量打印订单(2)');
  await app.sees(/^1笔订单打印失败/);
  await app.tap('取消');
  // Both labels must be present: the printed order now offers a reprint, while the failed one
  // keeps its first label.
  await app.sees('再次打印');
  await app.sees('打印');
});

test('riders get their tip from the balance', async () => {
  const app = await workOn(4, seeded.withCourier, seeded.withAnotherCourier);
  const before = shop().balance;
  await app.tap('加小费');
  await app.tap('5元');
  await app.tap(/^余额支付/);
  await answerPassword(app);
  expect((before - shop().balance) / 100).toBe(5);
  await app.tap('批量打印');
  await app.tap('批量加小费');
  await app.tap('全选');
  await app.tap('批量加小费(2)');
  await app.tap('2元');
  // Two orders at 2 yuan each make 4.00. With the single tip of 5 before, the balance has fallen
  // by 9 in the end.
  await app.tap('余额支付 ￥4.00');
  await answerPassword(app);
  expect((before - shop().balance) / 100).toBe(9);
  await app.seesNot('全选');
});

test('a tip whose answer was lost is known to be paid, and is not offered as failed', async () => {
  const app = await workOn(4, seeded.withCourier);
  const before = shop().balance;
  await app.tap('加小费');
  await app.tap('5元');
  await app.tap(/^余额支付/);
  // Set after the payment was chosen and before the password is confirmed, so that the payment is
  // carried out and only its answer is lost.
  platform.weather.mode = 'swallowing';
  await answerPassword(app);
  await app.sees('添加小费成功');
  platform.weather.mode = 'fine';
  expect((before - shop().balance) / 100).toBe(5);
});

test('without an answer the order shows what was done, and another one can be acted on at once', async () => {
  const app = await workOn(0, seeded.assigned, seeded.assignedFromChannel);
  const unknown = '网络不稳定，没有收到结果，请以页面上的最新状态为准';
  await app.tap('立即抢单');
  platform.weather.mode = 'swallowing';
  await app.tap('确认接单');
  await app.sees(unknown);
  await app.sees('已接收');
  platform.weather.mode = 'fine';
  // The other order is refused straight after the lost answer, which shows that the first action
  // no longer blocks the page.
  await app.tap('拒绝此单');
  await app.tap('确认拒单');
  await app.sees('操作成功');
  await app.tap('退单');
  await app.tap('缺少花材');
  await app.type('请输入支付密码', '123456');
  platform.weather.mode = 'swallowing';
  await app.tap('确定');
  await app.sees(unknown);
  await app.seesNot('请输入支付密码');
  // Both orders end in '40', one refused and one given back after it had been accepted. The count
  // of 1 shows that the lost answer did not lead to a second request.
  expect([
    orderOf(seeded.assigned).order_state,
    orderOf(seeded.assignedFromChannel).order_state,
    shop().cancel_count,
  ]).toEqual(['40', '40', 1]);
});

test('a tip whose answer is lost is told later by its own order, and not of the one tapped meanwhile', async () => {
  const app = await workOn(4, seeded.withCourier, seeded.withAnotherCourier);
  const before = shop().balance;
  const tip = async (at: number) => {
    await app.wait(1);
    // Both orders carry the same label, so the button is picked by its position in the list.
    const button = app.screen.getAllByText('加小费')[at]!;
    await act(async () => void fireEvent.press(button));
    await app.tap('5元');
    await app.tap(/^余额支付/);
  };
  await tip(0);
  await app.type('请输入Zinquo支付密码', '123456');
  // The line goes down before anything was paid.
  platform.weather.mode = 'offline';
  await app.tap('确定');
  await app.sees('网络不稳定，没有收到结果，请稍后查看，避免重复操作');
  platform.weather.mode = 'fine';
  // Somebody pays the shop meanwhile: its balance proves nothing.
  shop().balance += 500;
  await tip(1);
  await answerPassword(app);
  // Adding the 500 from above cancels the outside payment, so the difference is what the shop
  // spent: 5 yuan, the second tip alone.
  expect((before + 500 - shop().balance) / 100).toBe(5);
  await app.wait(11);
  await app.sees(/^订单.+：数据获取失败$/);
  // Checked again after the late report: finding out about the first tip must not pay it.
  expect((before + 500 - shop().balance) / 100).toBe(5);
});

test('an order that was printed without an answer says so by its name, and the next one is printed too', async () => {
  const app = await workOn(2, seeded.taken, seeded.readyToSend);
  const print = async (at: number) => {
    await app.wait(1);
    const button = app.screen.getAllByText('打印')[at]!;
    await act(async () => void fireEvent.press(button));
    await app.wait(1);
  };
  const prints = () => app.world.prints.length;
  const before = prints();
  // The line is lost at the print request itself. The job still reaches the printer, as the count
  // of two further down shows.
  app.loseLineAt('printer/printer_order');
  await print(0);
  await app.sees('网络不稳定，没有收到结果，请先看打印机是否已出单');
  platform.weather.mode = 'fine';
  // A text query matches the whole label, so '再次打印' would not count. Index 1 is the second order
  // only because the first, without an answer, still reads '打印'.
  await print(1);
  await app.sees('打印成功');
  expect(prints()).toBe(before + 2);
  await app.wait(11);
  await app.sees(/^订单.+：打印成功$/);
  expect(prints()).toBe(before + 2);
});

/**
 * Turns a list of flag names separated by spaces into an order with these flags set, and joins the
 * resulting titles. `own` is spread last, so it can override the flags too.
 */
const titles = (flags: string, own: Partial<ReceivedOrder> = {}, screen?: 'detail') =>
  buttonsOf(
    {order_id: '1', button_status: Object.fromEntries(flags.split(' ').map(flag => [flag, true])), ...own},
    screen,
  )
    .map(({title}) => title)
    .join(' ');
test('flags become buttons in their places, which differ between list and detail', () => {
  const both =
    'if_store_cancel_order if_apply_chargeback if_order_zd if_confrim if_ks_confirm_delivery if_delivery_detail';
  // In the list the two flags for '退单' share a place, as do the two for '确认送达', so six flags give
  // four buttons. In the detail view they stand apart and give six.
  expect(titles(both)).toBe('退单 转单 配送详情 确认送达');
  expect(titles(both, {}, 'detail')).toBe('退单 退单 确认送达 配送详情 确认送达 转单');
  expect(titles('if_accept if_refuse', {}, 'detail')).toBe('');
  expect(titles('if_print if_send', {is_printed: 1, is_baoyue: '1'})).toBe('再次打印 立即发货');
  // Flags are tested for truthiness, so the text '0' shows its button, while 0, null and false do
  // not.
  const button_status = {if_remind: '0', if_block: 0, if_comment: null, if_print: false};
  expect(buttonsOf({order_id: '1', button_status}).map(({title}) => title)).toEqual(['提醒收货']);
  expect(buttonsOf({order_id: '1'})).toEqual([]);
});

/** Positions by name; the host measures the metres that the test gives them. */
const [deliverer, phone] = [
  {lat: '30.1', lng: '120.1'},
  {lat: '30.2', lng: '120.2'},
];
// The numbers are the metres from the deliverer and from this phone. undefined means that no
// position is known, -1 that there is one but its distance cannot be measured. A 2 names the first
// known position, even if only the other was measured.
test.each<[string, (number | undefined)?, (number | undefined)?, object?]>([
  ['the deliverer is near, and the phone is not asked', 999, 0, {type: 1, local: deliverer}],
  ['the deliverer is a full kilometre away, this phone at the door', 1000, 300, {type: 1, local: phone}],
  ['the deliverer is far away and the phone is lost', 1500, undefined, {type: 2, local: deliverer}],
  ['both are far away', 1500, 2000, {type: 2, local: deliverer}],
  ['the deliverer cannot be measured, the phone is far away', -1, 2000, {type: 2, local: deliverer}],
  ['nobody knows', undefined, undefined, {type: 0}],
])('%s', async (_, his, mine, expected) => {
  // These cases do not open the app, so they reset the shared platform and host themselves.
  platform.reset();
  host.reset();
  host.logIn('10001');
  const metres: Record<string, number> = {[deliverer.lat]: his ?? -1, [phone.lat]: mine ?? -1};
  const measure = jest
    .spyOn(NativeApi, 'getPointsDistance')
    .mockImplementation(async ({lat}) => ({distance: metres[lat]!}));
  const {delivery_get_last_points: track} = handlers;
  handlers.delivery_get_last_points = () => done(his === undefined ? {} : deliverer);
  host.outcomes.location =
    mine === undefined ? 'refused' : {latitude: phone.lat, longitude: phone.lng, province: '', city: '', area: ''};
  // Not awaited yet: the check may set the phone's timer of 5 seconds, and the fake clock has to
  // be moved past it first.
  const checked = checkPosition({order_id: '1', bd_deliver_id: '10001', x_axis: '120', y_axis: '30'});
  await jest.advanceTimersByTimeAsync(6000);
  expect(await checked).toEqual(expected);
  // One measurement is made for each known position, -1 included. At 999 metres the deliverer
  // decides and the phone is skipped: 2 - 1 = 1. With 1000 and 300 there are 2.
  expect(measure.mock.calls.length).toBe([his, mine].filter(each => each !== undefined).length - (his === 999 ? 1 : 0));
  measure.mockRestore();
  handlers.delivery_get_last_points = track!;
});
