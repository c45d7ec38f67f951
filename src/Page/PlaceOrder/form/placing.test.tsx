/*
 * Drives the whole app through its screens against a simulated platform and checks what was
 * released there. A test usually opens a saved order with open(), which also remembers the orders
 * present at that moment; released() then tells what came on top. The platform's weather and
 * loseLineAt make it slow or lose requests and answers, and host.outcomes sets what the device's
 * own dialogs, camera and payment give back. Many tests pay through payFromBalance, which needs
 * the ways to pay on screen.
 */
import {act} from '@testing-library/react-native';
import {Modal, NativeModules} from 'react-native';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {type App, openApp} from '../../../../test/openApp';
import {addListener, EventName_OnResumeListener, EventName_OrderList_Refresh, emit} from '../../../host/events';
import type {OrderGoods} from '../../../model/order';
import {GoBack, topRoute} from '../../../navigation';
import {dashscope_api_url} from '../../../services/settings';

/** A saved order in the form, ready to go out. */
const open = async (params: object = {}) => {
  const app = await openApp({
    as: 'releaser',
    route: 'PlaceOrderPage',
    params: {inputInfo: {order_id: seeded.saved, orderType: 3}, ...params},
    tabs: true,
  });
  // The goods on screen show that the order has loaded. Loading sets the price as well, so one
  // typed earlier could be replaced.
  await app.sees('红玫瑰11枝配尤加利，韩式包装');
  await app.type('订单金额', '500');
  // The array is copied but its orders are not, so released() compares by identity. An order that
  // a test merely changes in place does not count as new.
  known = [...app.world.orders];
  return app;
};
/**
 * Shared by the tests and renewed by each open(). A test that starts with openApp has to set it
 * itself before it relies on released().
 */
let known: App['world']['orders'] = [];
/** The new orders: type, state, cents and shop. */
const released = (app: App) =>
  app.world.orders
    .filter(order => !known.includes(order))
    .map(({order_type, order_state, order_amount, store_id}) => [order_type, order_state, order_amount, store_id]);
async function payFromBalance(app: App) {
  await app.press('余额支付');
  await app.wait(1);
  await app.press('立即支付');
  await app.wait(1);
  await app.type('请输入Zinquo支付密码', '123456');
  await app.press('确定');
  await app.wait(1);
}

test('a saved order goes to the pool once, however slow the server is, and is paid from the balance', async () => {
  const app = await open();
  // Slow enough for the taps below to fall into a release that is still under way.
  app.platform.weather.delay = 3000;
  await app.press('发布订单');
  await app.wait(4);
  // Nor can it be left before it is known to be out.
  await app.press('返回');
  // A second tap during the release must not send another one.
  await app.press('发布订单');
  await app.wait(20);
  app.platform.weather.delay = 0;
  const refreshed = jest.fn();
  // Listening starts only now, so a refresh sent out before the payment is not counted.
  const listener = addListener(EventName_OrderList_Refresh, refreshed);
  await payFromBalance(app);
  await app.at('ReleaseOrderDetailPage');
  await app.wait(1);
  listener.remove();
  // The list of released orders may have been read before.
  expect(refreshed).toHaveBeenCalled();
  // The 500 typed in the form is kept as 50000 cents, and an order for the pool has no shop.
  expect(released(app)).toEqual([['2', '40', 50000, '']]);
  // The id of the saved order occurs once, so no second record is left beside it.
  expect(app.world.orders.filter(({order_id}) => order_id === seeded.saved)).toHaveLength(1);
});

test('an unpaid order whose shop takes no more of them goes to another shop with all that was written', async () => {
  const app = await openApp({
    as: 'releaser',
    route: 'ReleaseOrderDetailPage',
    params: {order_id: seeded.toPay},
    world({orders, relations}) {
      const order = orders.find(({order_id}) => order_id === seeded.toPay)!;
      // Assigns the unpaid order to one shop, whose owner then avoids the releaser. That makes the
      // payment below fail and sends the member to look for another shop.
      Object.assign(order, {order_type: '1', to_id: '10001', store_id: '20001'});
      relations.push({member_id: '10001', other_id: '10002', kind: 'avoids', time: 0, reason: ''});
    },
  });
  await app.press('立即支付');
  await payFromBalance(app);
  await app.sees(/停止合作/);
  // Taken after the failed payment, so only the order placed from the form counts as new.
  known = [...app.world.orders];
  await app.open('PlaceOrderPage', {inputInfo: {orderType: 2, order_id: seeded.toPay}});
  await app.sees('推荐花店');
  await app.seesNot('苔与云雀花店');
  await app.press('下单给TA');
  await app.wait(1);
  await app.press('发布订单');
  await app.wait(2);
  await payFromBalance(app);
  // The pattern matches an empty shop and '20001'. With not, any other shop passes: which one is
  // recommended does not matter, only that it is not the old one.
  expect(released(app)).toEqual([['1', '50', 11800, expect.not.stringMatching(/^(20001)?$/)]]);
});

test('a release whose answer was lost is found again and paid, not sent twice', async () => {
  const app = await open();
  // The platform takes the order but its answer gets lost. The form has to find it among the
  // unpaid orders, by an id that was not there before, the same address and the same amount in
  // cents.
  app.platform.weather.mode = 'swallowing';
  await app.press('发布订单');
  await app.sees('余额支付');
  app.platform.weather.mode = 'fine';
  await payFromBalance(app);
  await app.at('ReleaseOrderDetailPage');
  expect(released(app)).toEqual([['2', '40', 50000, '']]);
});

test('an older order that waits for its payment is not taken for the one whose release never arrived', async () => {
  const app = await openApp({as: 'releaser'});
  const saved = app.world.orders.find(({order_id}) => order_id === seeded.saved)!;
  // For the same receiver at the same price, a minute ago.
  const alike = {order_id: '901', order_state: '25', order_amount: 50000, add_time: Math.floor(Date.now() / 1000) - 60};
  // Address and amount fit the release of the saved order, so only the comparison with the unpaid
  // orders read beforehand can tell this one apart.
  app.world.orders.push({...saved, ...alike});
  const cases = [
    [seeded.saved, 3, 'buyer_new_api_release_order'],
    // Released again for another shop.
    [seeded.toPay, 2, 'buyer_new_reorder'],
  ] as const;
  // Both ways of releasing go through the same steps, since each has a request of its own that can
  // be lost.
  for (const [order_id, orderType, path] of cases) {
    await app.open('PlaceOrderPage', {inputInfo: {order_id, orderType}});
    await app.sees(/包装$/);
    await app.type('订单金额', '500');
    // Lost before it arrives, so no order exists and the form has to report a failure instead of
    // opening the ways to pay.
    app.loseLineAt(path, 'before');
    await app.tap('发布订单');
    await app.sees(/没有收到结果/);
    app.platform.weather.mode = 'fine';
    await app.sees('下单失败，请稍后再试');
    await app.seesNot('支付方式');
  }
});

test('an order that is out is only paid from its form, however its fields were to change', async () => {
  const app = await open();
  app.platform.weather.delay = 1000;
  await app.press('发布订单');
  // Waits in short steps until the platform has the order, so that the failure set next hits what
  // follows the release and not the release itself. After 20 tries it gives up.
  for (let tries = 0; tries < 20 && !released(app).length; tries++) await app.wait(0.4);
  // The ways to pay don't come.
  app.platform.weather.mode = 'failing';
  await app.wait(3);
  app.platform.weather = {mode: 'fine', delay: 0};
  await app.sees(/^订单已发布，内容不能再修改/);
  // A tap on a field reaches nothing.
  await app.press('花店报价').catch(() => {});
  // The press above may throw because nothing can be reached, hence its catch. That the text for
  // the pool still stands is the actual proof that the mode did not change.
  await app.sees('发布到订单池，收货人附近的花店抢单');
  await app.tap('去支付');
  await app.sees('¥500.00');
});

test('an order that was paid in another window meanwhile leads from its form to its page', async () => {
  const app = await open();
  await app.press('发布订单');
  await app.sees('支付方式');
  await app.leaveDialog();
  const order = app.world.orders.find(({order_id}) => order_id === seeded.saved)!;
  // The form still takes the order for unpaid. Only the tap on paying shows that it no longer is.
  order.order_state = '40';
  await app.tap('去支付');
  await app.at('ReleaseOrderDetailPage');
});

test('the form stays until it is known whether the order was paid, and tells it', async () => {
  const app = await open();
  await app.press('发布订单');
  // The payment itself goes through, as the success at the end shows; what is missing is its
  // answer.
  app.loseLineAt('buyer_payment');
  await payFromBalance(app);
  await app.sees(/没有收到结果/);
  await app.wait(12);
  // As long as the outcome is open, the form must not move on to the order's page.
  expect(app.route).toBe('PlaceOrderPage');
  app.platform.weather.mode = 'fine';
  await app.wait(10);
  await app.sees('支付成功');
  await app.at('ReleaseOrderDetailPage');
});

test('what was changed in a saved order is not lost by one tap on the way back, and an untouched one is left', async () => {
  const app = await open();
  // The button and the swipe are separate ways back, and each has to ask. Answering with the wish
  // to go on keeps the form for the next round.
  for (const leave of [() => app.tap('返回'), app.swipeBack]) {
    await leave();
    await app.tap('继续填写');
  }
  // Opened afresh without typing a price, so nothing differs from the saved order and one tap
  // leaves without a question.
  await app.open('PlaceOrderPage', {inputInfo: {order_id: seeded.saved, orderType: 3}});
  await app.sees('红玫瑰11枝配尤加利，韩式包装');
  await app.wait(2);
  await app.tap('返回');
  await app.at('TabBarPage');
});

test('a receiver and goods that were begun are not lost by one tap on the way back', async () => {
  const app = await openApp({as: 'releaser'});
  const drafts = [
    ['AddressMangeMainPage', '请填写收货人姓名'],
    ['OrderGoodsInfoPage', /^花材、数量/],
  ] as const;
  for (const [route, field] of drafts) {
    await app.open(route);
    await app.type(field, '张小姐');
    await app.tap('返回');
    await app.tap('继续填写');
    app.screen.getByDisplayValue('张小姐');
    // Once the field is empty again there is nothing to lose, and the same tap leaves at once.
    await app.type(field, '');
    await app.tap('返回');
    await app.at('TabBarPage');
  }
});

test('a shop that cancels the order with which it has passed one on finds that one as its own again', async () => {
  // Begins on the side of the shop that has taken the order. Passing it on releases a second
  // order, and cancelling that one has to lead back to the first, which can then be passed on
  // again.
  const app = await openApp({as: 'receiver', route: 'ReceiveOrderDetailPage', params: {order_id: seeded.taken}});
  await app.tap('转单');
  await app.tap('发布订单');
  await payFromBalance(app);
  await app.at('ReleaseOrderDetailPage');
  await app.tap('取消订单');
  await app.tap('暂无花店接单');
  await app.at('ReceiveOrderDetailPage');
  await app.sees('转单');
});

test('whoever has no pay password is asked for one within the open ways to pay: an iPhone shows it nowhere else', async () => {
  const app = await openApp({
    as: 'releaser',
    route: 'ReleaseOrderDetailPage',
    params: {order_id: seeded.toPay},
    world({members}) {
      // Member 10002 is the one signed in as the releaser. Without a pay password the balance
      // can't be used yet.
      members.find(({member_id}) => member_id === '10002')!.pay_password = '';
    },
  });
  await app.tap('立即支付');
  await app.tap('余额支付');
  await app.tap('立即支付');
  await app.wait(1);
  // Takes the first modal, the sheet with the ways to pay. Both texts are looked up inside it, so
  // a question opened in a modal beside it would fail the test.
  const [sheet] = app.screen.UNSAFE_getAllByType(Modal);
  // While the question is open, screen readers can't reach the sheet below it.
  app.within(sheet!).getByText('支付方式', {includeHiddenElements: true});
  app.within(sheet!).getByText('请先设置支付密码');
  await app.tap('去设置');
  await app.at('PasswordSetPage');
});

test('an order for one shop goes to that shop, paid with another app', async () => {
  // The shop travels in the route as JSON text, not as an object.
  const storeData = JSON.stringify({store_id: '20001', store_name: '苔与云雀花店', member_id: '10001'});
  const app = await open({storeData});
  await app.sees('苔与云雀花店');
  await app.press('发布订单');
  await app.wait(1);
  await app.press('支付宝');
  await app.wait(1);
  // Has to be set before the tap on paying, as that tap already leads to the other app.
  app.host.outcomes.payment = 'paid';
  await app.press('立即支付');
  await app.wait(1);
  // Plays the return from the other app, upon which the payment is looked up and the form moves
  // on.
  await act(async () => emit(EventName_OnResumeListener));
  await app.wait(2);
  await app.at('ReleaseOrderDetailPage');
  expect(released(app)).toEqual([['1', '45', 50000, '20001']]);
});

test('a recommended shop that is chosen on its own page gets the order of this form, and says when it is full', async () => {
  const app = await open();
  const {member_id} = app.world.shops.find(({store_name}) => store_name === '半夏花事')!;
  const {delivery_date} = app.world.orders.find(({order_id}) => order_id === seeded.saved)!;
  // Five orders for the same shop on the delivery day of the saved one make that day count as
  // busy. They are existing orders rewritten in place.
  for (const order of app.world.orders.filter(({order_state}) => order_state === '80').slice(0, 5))
    Object.assign(order, {to_id: member_id, order_state: '55', delivery_date});
  await app.press('半夏花事');
  await app.at('ShopDetailPage');
  await app.settle(500);
  await app.press('下单给TA');
  await app.at('PlaceOrderPage');
  // The goods of the saved order are still there, so the shop was put into this form and not into
  // a new one.
  await app.sees('红玫瑰11枝配尤加利，韩式包装');
  await app.sees(/^该花店当天的订单较多/);
});

test('a saved order that another window has released is not released again', async () => {
  const app = await open();
  // Changes the order behind the back of the open form. The object stays the same, so released()
  // stays empty unless the form sends it out again.
  app.world.orders.find(({order_id}) => order_id === seeded.saved)!.order_state = '40';
  await app.press('发布订单');
  await app.sees('该订单已发布');
  expect([released(app), app.route]).toEqual([[], 'PlaceOrderPage']);
});

test('what is missing is said in its order', async () => {
  const app = await openApp({as: 'releaser', route: 'PlaceOrderPage'});
  // Has no area_id on purpose. That gap is asked for only after the phone is right.
  const selectAddress = {name: '张小姐', phone: '13812345678', address: '文三路90号', province_id: '2', city_id: '2'};
  app.host.outcomes.deliveryDate = {delivery_date: '2020-01-01', dateString: '2020-01-01', delivery_time: '4'};
  const says = async (text: string) => {
    await app.wait(3);
    await app.press('发布订单');
    await app.sees(text);
    await app.wait(1);
  };
  await says('请选择收货人地址');
  await app.press(/^\* 请选择收货人地址/);
  await app.at('AddressMangeMainPage');
  // Takes the callback which the form gave to the address page, so that addresses can be handed
  // over directly, incomplete ones included.
  const {callback} = topRoute()!.params as {callback: (address: object) => void};
  const hand = (address: object) => act(async () => callback(address));
  await act(async () => GoBack());
  // Phone and area are both wrong here, yet only the phone is named: the checks stop at the first
  // gap.
  await hand({...selectAddress, phone: '12345'});
  await says('请填写正确的收货人电话');
  await hand(selectAddress);
  await says('请完善收货人所在地区');
  await hand({...selectAddress, area_id: '35'});
  await says('请选择送达时间');
  await app.press('送达时间');
  await says('送达时间已过，请重新选择');
  // The day picked before had passed. With one far ahead the date is accepted and the goods are
  // next in line.
  app.host.outcomes.deliveryDate = {delivery_date: '2099-01-01', dateString: '2099-01-01', delivery_time: '4'};
  await app.press('送达时间');
  await says('请添加商品信息');
});

test('a price below the usual one may ask shops for theirs, and stays as typed', async () => {
  const app = await open();
  await app.type('订单金额', '20');
  await app.press('发布订单');
  await app.wait(1);
  await app.press('修改出价');
  await app.wait(1);
  // Going back to the price must not have released anything.
  expect(released(app)).toEqual([]);
  await app.press('发布订单');
  await app.wait(1);
  await app.press('确认发布');
  await app.wait(1);
  // The order went out as one for quotes and is still unpaid. The 20 that was typed is kept as
  // 2000 cents.
  expect(released(app)).toEqual([['3', '25', 2000, '']]);
  // The back key leaves the ways to pay alone, and the form shows the order as it went out.
  await app.leaveDialog();
  await app.sees('去支付');
  await app.sees('由花店报价，您再从中选择');
});

test('a picture that was exchanged in a saved order goes out in its full size too', async () => {
  // Watches the native request from the start, because the content of the release can only be read
  // there.
  const request = jest.spyOn(NativeModules.APIHelper, 'request');
  const app = await open();
  await app.tap('红玫瑰11枝配尤加利，韩式包装');
  await app.tap('删除第1张图片');
  await app.tap(/^添加图片/);
  await app.tap('选择sunflower-6.png');
  await app.tap('确认选择(1)');
  await app.wait(2);
  await app.tap('确定');
  await app.tap('发布订单');
  await app.sees('支付方式');
  const sent = request.mock.calls.find(([, path]) => String(path).endsWith('api_release_order'))?.[2];
  const [goods] = (sent as {goods_arr: OrderGoods[]}).goods_arr;
  // Both lists have to hold the same pictures. The next check makes sure that the new one is among
  // them, as two unchanged lists would be equal as well.
  expect(goods?.goods_image_picture).toEqual(goods?.goods_image);
  expect(goods?.goods_image).toContainEqual(expect.stringContaining('sunflower-6'));
});

test('unpaid fees stop a release, and say what they are for', async () => {
  const app = await open();
  app.world.members.find(({member_id}) => member_id === '10002')!.balance = 0;
  // 650 cents for delivery only, so the notice has to name that service. The question comes before
  // the release, which is why no order is new at the end.
  app.world.debts.push({member_id: '10002', kind: 'ps_delivery', amount: 650});
  await app.press('发布订单');
  await app.sees(/已欠费/);
  await app.sees(/第三方配送：/);
  await app.wait(1);
  await app.press('立即充值');
  await app.at('FinancialChargePage');
  expect(released(app)).toEqual([]);
});

/** A form that begins with the photo of an order. */
async function readPhoto(app: App) {
  app.host.outcomes.camera = `${app.platform.pictureBase}documents/waybill.png`;
  // With isToAi the form goes straight to the camera page, without a tap on its own button.
  await app.open('PlaceOrderPage', {isToAi: '1'});
  await app.at('TakePhotoPage');
  await app.press('拍照');
  await app.wait(1);
  await app.press('使用照片');
  await app.at('PlaceOrderPage');
  await app.wait(1);
}

test('a photo of an order fills the form; what it does not show stays', async () => {
  const app = await openApp({as: 'releaser'});
  await readPhoto(app);
  await app.sees('北京市 朝阳区 海棠花街15号6号楼801');
  await app.sees('红玫瑰19枝花束');
  // The camera does not open again over whatever the member is at.
  app.host.setOnline(false);
  // Losing and regaining the connection must not count as a new start of the form.
  await app.wait(1);
  app.host.setOnline(true);
  await app.wait(2);
  expect(app.route).toBe('PlaceOrderPage');
});

test('what the model writes in its own way is taken as it is meant: a phone as a number, a count with its unit, a day without a time', async () => {
  const app = await openApp({as: 'releaser'});
  // The null name stays empty and is asked for on release. The numbers become text, '2束' becomes a
  // count of 2, and the day without a time is shown as delivery during that day.
  const read = {
    name: null,
    phone: 1391234567,
    card: 520,
    goods_info: '红玫瑰',
    goods_num: '2束',
    delivery_time: '2099-01-05',
  };
  // The JSON is wrapped in a fenced block, so the form has to unwrap it before parsing.
  const content = `\`\`\`json\n${JSON.stringify(read)}\n\`\`\``;
  app.host.serve(dashscope_api_url, () => Response.json({choices: [{message: {content}}]}));
  await readPhoto(app);
  await app.sees('520');
  await app.sees('2099-01-05 当天送达');
  // As many as go out.
  await app.sees('x2');
  await app.press('发布订单');
  await app.sees('请填写收货人姓名');
  await app.wait(1);
  await app.press(/1391234567/);
  await app.at('AddressMangeMainPage');
  app.screen.getByDisplayValue('1391234567');
});

test('whom a photo names is not the one of the address book any more, whose entry stays', async () => {
  const app = await openApp({as: 'releaser', route: 'PlaceOrderPage'});
  await app.tap(/^\* 请选择收货人地址/);
  await app.tap('地址管理');
  // The receiver comes from the address book at first, so the form holds an entry that exists
  // there.
  await app.tap(/^沈清和/);
  await app.tap('确 定');
  await app.at('PlaceOrderPage');
  const content = '```json\n{"name": "李雷", "phone": "13912345678"}\n```';
  app.host.serve(dashscope_api_url, () => Response.json({choices: [{message: {content}}]}));
  app.host.outcomes.camera = `${app.platform.pictureBase}documents/waybill.png`;
  await app.tap(/^快速/);
  await app.tap('拍照');
  await app.tap('使用照片');
  await app.wait(1);
  await app.tap(/^李雷/);
  await app.at('AddressMangeMainPage');
  await app.tap('确 定');
  await app.at('PlaceOrderPage');
  // Saving the name from the photo has to add an entry. Had it kept the link to the chosen one,
  // 沈清和 would have been overwritten and be missing here.
  expect(app.world.consignees.map(({name}) => name)).toEqual(expect.arrayContaining(['沈清和', '李雷']));
});

test('late in the evening the times of tomorrow are offered', async () => {
  // Months count from 0, so 4 is May. At 22:30 no delivery time is left for the same day.
  jest.setSystemTime(new Date(2031, 4, 18, 22, 30));
  const app = await openApp({as: 'releaser', route: 'PlaceOrderPage'});
  await app.tap('送达时间');
  await app.sees('08-10点');
  // Today can still be tapped, but offers no times and says so.
  await app.tap('今天');
  await app.sees(/^今天已没有可选的时间/);
});
