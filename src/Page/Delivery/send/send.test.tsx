/*
 * Drives the courier forms through an opened app, from the first tap to the paid order, and checks
 * both the screen and the records in `app.world`. Most tests go the same way: `openForm` or
 * `openApp`, a photo where the form wants one, a tap on a platform, `order` up to the choice of
 * payment, then `payFromBalance` or another app. They steer the platform's answers with `weather`
 * and `loseLineAt`, and the device with `host.outcomes`. Prices are in yuan on the screen and in
 * cents in the world. The two tables at the end call the functions for pickup times directly,
 * without an app.
 */
import {take} from '../../../../standin/platform/orders/flow';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {type App, openApp} from '../../../../test/openApp';
import {NO_LIMIT} from '../../../model/limits';
import {topRoute} from '../../../navigation';
import {AT_ONCE, pickupFor, pickupTimes} from './PickupTimeChooser';

const shop = (app: App) => app.world.members.find(({member_id}) => member_id === '10001')!;
const orderOf = (app: App, id: string) => app.world.orders.find(({order_id}) => order_id === id)!;
/**
 * The last record counts, as an order can have had couriers before; it is undefined while none was
 * called.
 */
const courierOf = (app: App, id: string) => app.world.couriers.findLast(({order_id}) => order_id === id);
/**
 * Changes the world in place, so it serves as the `world` option itself or as a step within a
 * longer one. Without it a test meets the consent to deductions first, as the tests that tap 前往授权
 * do.
 */
const agreed = (world: App['world']) => {
  for (const one of world.shops) one.agreed_deduction = true;
};
/**
 * The default callback is made anew at each call, so no test counts the calls of another. Tests
 * that look at the callback hand in their own.
 */
const openForm = (route: 'SendPage' | 'ThirdDeliveryPage', callback = jest.fn()) =>
  openApp({as: 'receiver', route, params: {order_id: seeded.taken, callback}, world: agreed});
/** What stands beside the button. */
const total = (app: App) => app.screen.getByLabelText(/^总价/).props.accessibilityLabel.replace(/[^\d.-]/g, '');

/**
 * The outcome has to be set before the tap that opens the camera. It stays set afterwards, so a
 * later tap gets the same picture until a test changes it.
 */
async function takePhoto(app: App, button: string) {
  app.host.outcomes.camera = 'data:image/png;base64,AAAA';
  await app.tap(button);
  await app.wait(1);
}
/**
 * Stops at the choice of payment, with the order made but unpaid. Tests in which that choice must
 * not appear, because an answer is lost or the prices ran out, tap these steps themselves. With
 * more than one platform there is a further question to pass, hence `several`.
 */
async function order(app: App, several = false) {
  await app.tap('下 单');
  if (several) await app.tap('继续');
  await app.tap('我已确认');
  await app.sees('支付方式');
}
async function payFromBalance(app: App, password = '123456') {
  await app.tap('余额支付');
  await app.tap('支付');
  await enter(app, password);
}
/**
 * Apart from `payFromBalance`, so that a second password can be typed while the payment is still
 * open.
 */
async function enter(app: App, password: string) {
  await app.type('请输入Zinquo支付密码', password);
  await app.tap('确定');
  await app.wait(1);
}

test('several platforms are called from the order list, at the price beside the button', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'OrderListMainPage',
    params: {page: 2},
    world(world) {
      world.edits = [];
      // Of the orders of member 10001 just the seeded one stays, so that 立即配送 in the list can mean
      // no other.
      world.orders = world.orders.filter(({order_id, to_id}) => to_id !== '10001' || order_id === seeded.taken);
    },
  });
  const before = shop(app).balance;
  await app.tap('立即配送');
  await app.tap('第三方配送');
  await app.tap('前往授权');
  await app.sees('同意并授权（3）');
  // Tapped while the label still counts down, this must not give the consent: the same button has
  // to be there after the wait, now without its number.
  await app.tap('同意并授权（3）');
  await app.wait(4);
  await app.tap('同意并授权');
  await app.wait(2.5);
  await app.seesNot('代扣须知');

  await app.type('请输入小费金额', '5');
  await app.leave('请输入小费金额');
  await app.tap(/^闪送 ¥/);
  await app.tap(/^达达 ¥/);
  await order(app, true);
  await payFromBalance(app);
  await app.at('ThirdDeliveryDetailPage');

  const courier = courierOf(app, seeded.taken)!;
  // The order matters too: platforms are kept as they were tapped.
  expect(courier.platforms.map(({name}) => name)).toEqual(['闪送', '达达']);
  // 14 and 8 to begin with, 2.60 and 2.00 for each kilometre, and the tip for each of them.
  const km = (courier.platforms[0]!.price - courier.platforms[1]!.price - 600) / 60;
  // In cents. The base prices differ by 600 and the kilometre prices by 60, so the distance
  // follows from the two prices, and an equal tip on both cancels out. At 2 km the prices differ
  // by 720, (720 - 600) / 60 gives 2 back, and the sum is 2200 + 520 + 400 + 1000 = 4120.
  expect(courier.price).toBe(2200 + Math.round(km * 260) + Math.round(km * 200) + 1000);
  expect(before - shop(app).balance).toBe(courier.price);
  expect(orderOf(app, seeded.taken)).toMatchObject({order_state: '60', sent_by: '4'});
});

test('a shop that leaves its riders to the courier service pays by another app', async () => {
  const app = await openApp({
    as: 'secondShop',
    route: 'OrderListMainPage',
    params: {page: 2},
    world(world) {
      agreed(world);
      // The order has to be taken by this shop's member before the app opens, or the list would
      // have nothing to deliver.
      take(
        world.orders.find(({order_id}) => order_id === '707')!,
        world.members.find(({member_id}) => member_id === '10010')!,
      );
    },
  });
  await app.tap('立即配送');
  await app.tap('第三方配送');
  await app.at('SendPage');
  // On this form the photo takes two taps, the second of which chooses the camera. `takePhoto` has
  // set the outcome by then, and the wait after it leaves time for the upload.
  await takePhoto(app, '添加实拍图').then(() => app.tap('拍照上传'));
  await app.wait(1);
  // Due the day after tomorrow, for which no rider can be called yet: nothing is chosen for the shop.
  await app.tap('取件时间');
  await app.tap('明天');
  await app.tap('确定');
  await app.tap(/^闪送 ¥/);
  // Read before ordering, while the form still shows it, to compare it with what the other app is
  // asked to collect.
  const price = total(app);
  await order(app);
  // There is nothing in the balance.
  await app.tap('余额支付');
  await app.sees('余额不足，请选择其他支付方式');
  await app.tap('支付宝');
  await app.tap('支付');
  await app.at('SendDetailPage');
  // Rounded because yuan times 100 is not exact in floating point: 19.99 * 100 gives
  // 1998.9999999999998.
  expect(app.world.pay_orders.at(-1)?.amount).toBe(Math.round(Number(price) * 100));
});

test('no price outlives what it was asked for', async () => {
  const app = await openForm('SendPage');
  // Taps the platform and reads the total as a number. That works only once prices are there;
  // without a valid choice the total is "-", which the test compares as text.
  const choose = async () => {
    await app.tap(/^UU ¥/);
    return Number(total(app));
  };
  const light = await choose();
  // Chosen while the prices for the new weight are still on their way.
  app.platform.weather.delay = 500;
  await app.tap('请选择物品信息');
  await app.tap('10公斤');
  await app.tap('确定');
  // The old price has to go at once, not when the new one arrives.
  expect(total(app)).toBe('-');
  await app.wait(1);
  app.platform.weather.delay = 0;
  // The new prices are in, yet the earlier choice does not come back by itself; the shop must
  // choose again at the new price.
  expect(total(app)).toBe('-');
  // The added weight costs 7 yuan for 10 kg and 2 yuan for 5 kg further down, which fits one yuan
  // for each kilogram above three. `toBeCloseTo` leaves room for the fractions of floating point.
  expect(await choose()).toBeCloseTo(light + 7);

  // The old prices stay in sight after a failure, and the next tap asks again.
  app.platform.weather.mode = 'failing';
  await app.tap('请选择物品信息');
  await app.tap('5公斤');
  await app.tap('确定');
  await app.sees('价格已变化，点击重新询价');
  app.platform.weather.mode = 'fine';
  // This tap asks for prices and chooses nothing, so the total is still "-" after it. Only the
  // next tap, in `choose`, selects the platform.
  await app.tap(/^UU ¥/);
  expect(total(app)).toBe('-');
  expect(await choose()).toBeCloseTo(light + 2);
  await takePhoto(app, '添加实拍图').then(() => app.tap('拍照上传'));
  await app.wait(1);
  await order(app);
  await payFromBalance(app);
  expect(courierOf(app, seeded.taken)).toMatchObject({price: Math.round((light + 2) * 100), weight: '5', status: 1});
});

test('the form says what is missing, one thing after the other', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'SendPage',
    params: {order_id: seeded.taken},
    world(world) {
      agreed(world);
      const one = world.orders.find(({order_id}) => order_id === seeded.taken)!;
      // Name, phone and position are emptied, so that the form has to ask for each of them in its
      // turn.
      Object.assign(one, {receive_name: '', receive_mobile: '', x_axis: ''});
    },
  });
  // Each call taps the order button again and expects just the next complaint, so the calls have
  // to follow the order in which the form checks.
  const missing = async (text: string) => {
    await app.tap('下 单');
    await app.sees(text);
  };
  await missing('请完善收货地址');
  await app.tap('收货地址');
  await app.tap('确定');
  await app.sees('请完善收货人姓名');
  await app.type('请填写收货人姓名', '沈清和');
  await app.type('联系电话', '13700001101');
  await app.tap('收货地址');
  await app.tap('西湖区政府');
  await app.wait(1);
  await app.type(/门牌号|501室/, '3幢2单元');
  await app.tap('确定');
  await app.at('SendPage');
  // The pattern leaves room between address and door because they are joined in two ways:
  // `receiverLine` puts two spaces between them, `placeFields` none. The same pattern thus fits
  // the screen here and the stored `re_address` at the end.
  await app.sees(/政府.*3幢2单元/);
  await missing('至少上传1张完工实拍图');
  await takePhoto(app, '添加实拍图').then(() => app.tap('拍照上传'));
  await app.wait(1);
  await missing('请选择配送平台');
  await app.tap('明细 ▴');
  await app.sees('请选择配送平台');
  await app.tap(/^达达 ¥/);
  await order(app);
  expect(courierOf(app, seeded.taken)!.places.re_address).toMatch(/政府.*3幢2单元/);
});

describe('the payment', () => {
  // The balance is read when the order exists but nothing is paid, so each test can tell whether
  // paying touched it.
  async function toPayment(callback = jest.fn()) {
    const app = await openForm('ThirdDeliveryPage', callback);
    await app.tap(/^达达 ¥/);
    await order(app);
    return {app, before: shop(app).balance, callback};
  }

  test('left alone, it waits on the page of the delivery', async () => {
    const {app, before, callback} = await toPayment();
    await app.tap('关闭');
    await app.wait(1);
    await app.at('ThirdDeliveryDetailPage');
    // The page of the delivery inherits the callback, although the form has called it already.
    expect(topRoute()?.params).toMatchObject({order_id: seeded.taken, callback});
    expect(callback).toHaveBeenCalled();
    // Status 0 is an order that waits for its payment; 1, in the next test, is one that is paid
    // and waits for a rider.
    expect([courierOf(app, seeded.taken)?.status, shop(app).balance]).toEqual([0, before]);
    // No other rider is called meanwhile.
    app.world.orders = app.world.orders.filter(({order_id, to_id}) => to_id !== '10001' || order_id === seeded.taken);
    await app.open('OrderListMainPage', {page: 2});
    await app.tap('立即配送');
    await app.sees('当前配送订单还未支付');
    await app.tap('查看配送详情');
    await app.at('ThirdDeliveryDetailPage');
  });

  test('by another app is settled on that page', async () => {
    const {app, before} = await toPayment();
    // The first attempt is given up in the other app. It leads to the page of the delivery as
    // well, where the second attempt starts.
    app.host.outcomes.payment = 'cancelled';
    await app.tap('微信支付');
    await app.tap('支付');
    await app.at('ThirdDeliveryDetailPage');
    await app.tap('立即支付');
    app.host.outcomes.payment = 'paid';
    await app.tap('微信支付');
    await app.tap('支付');
    await app.sees('待接单');
    const courier = courierOf(app, seeded.taken)!;
    // `toMatchObject` also compares the length of an array, so there are exactly two payments: the
    // cancelled one stays open, and a new one is made for the same amount.
    expect(app.world.pay_orders.filter(({kind}) => kind === 'courier')).toMatchObject([
      {amount: courier.price, state: 'open'},
      {amount: courier.price, state: 'paid'},
    ]);
    expect([courier.status, shop(app).balance]).toEqual([1, before]);
  });

  test('comes too late when the platform waits no longer', async () => {
    const {app} = await toPayment();
    await app.tap('余额支付');
    // The way of paying is chosen before the wait and used after it, so the screen still offers a
    // payment that the platform no longer accepts.
    await app.wait(601);
    await app.tap('支付');
    await app.type('请输入Zinquo支付密码', '123456');
    await app.tap('确定');
    await app.sees('平台询价已过期，请重新下单');
    await app.at('ThirdDeliveryDetailPage');
    expect(courierOf(app, seeded.taken)?.status).toBe(7);
    // Status 7 alone would not show that the money stayed; no courier fee may be booked for this
    // order either.
    expect(app.world.movements.some(({title, order_id}) => title === '配送费' && order_id === seeded.taken)).toBe(
      false,
    );
  });
});

test('the form stays until it is known whether the courier was paid, and tells it', async () => {
  const app = await openForm('SendPage');
  await takePhoto(app, '添加实拍图').then(() => app.tap('拍照上传'));
  await app.wait(1);
  await app.tap(/^达达 ¥/);
  const price = total(app);
  const before = shop(app).balance;
  await order(app);
  await app.tap('余额支付');
  await app.tap('支付');
  await app.sees(`配送费 ${price}元`);
  // Without a second argument the request still arrives and only its answer is lost. The payment
  // therefore does go through, which the balance shows at the end.
  app.loseLineAt('delivery_pay');
  await enter(app, '123456');
  await app.sees(/没有收到结果/);
  await app.wait(12);
  // While the line is down the outcome is unknown, and leaving now would tell the shop nothing.
  // Once the weather is fine again the form finds out and moves on.
  expect(app.route).toBe('SendPage');
  app.platform.weather.mode = 'fine';
  await app.wait(10);
  await app.sees('支付成功');
  await app.at('SendDetailPage');
  expect(before - shop(app).balance).toBe(Math.round(Number(price) * 100));
});

test('a payment that got lost on its way is told of, and waits on the page of the delivery', async () => {
  const app = await openForm('ThirdDeliveryPage');
  await app.tap(/^达达 ¥/);
  await order(app);
  // With "before" the request itself never arrives, unlike in the test above. The same uncertainty
  // therefore ends in a failure, and the order can still be paid.
  app.loseLineAt('ps_delivery_balance_pay', 'before');
  await payFromBalance(app);
  await app.sees(/没有收到结果/);
  expect(app.route).toBe('ThirdDeliveryPage');
  app.platform.weather.mode = 'fine';
  await app.wait(10);
  await app.sees('支付失败');
  await app.at('ThirdDeliveryDetailPage');
  await app.sees('立即支付');
});

test('whose payment never reached another app is led to the order that he has made', async () => {
  const app = await openForm('ThirdDeliveryPage');
  await app.tap(/^达达 ¥/);
  await order(app);
  app.loseLineAt('ps_delivery_three_pay', 'before');
  await app.tap('微信支付');
  await app.tap('支付');
  await app.sees(/没有收到结果/);
  app.platform.weather.mode = 'fine';
  // The order exists already, so this tap must lead to it and not make a second one.
  await app.tap('下 单');
  await app.at('ThirdDeliveryDetailPage');
  await app.sees('立即支付');
});

test('a payment that is turned down leaves the order for later', async () => {
  const callback = jest.fn();
  const app = await openForm('SendPage', callback);
  await takePhoto(app, '添加实拍图').then(() => app.tap('拍照上传'));
  await app.wait(1);
  await app.tap(/^达达 ¥/);
  await order(app);
  await payFromBalance(app, '654321');
  await app.sees(/支付密码错误/);
  // Who has only mistyped it goes on paying.
  await app.wait(3);
  // The form is still there after a wrong password, and the next `enter` needs it to be.
  expect(app.route).toBe('SendPage');
  // The password typed next is the right one, so it is the lock that turns it down.
  app.world.members.find(({member_id}) => member_id === '10001')!.pay_locked_until = Date.now();
  await enter(app, '123456');
  await app.sees(/支付密码被冻结/);
  // The message gets its time on the screen first; only then does the form close and call back,
  // exactly once.
  expect([app.route, callback.mock.calls.length]).toEqual(['SendPage', 0]);
  await app.wait(2);
  expect([app.route, callback.mock.calls.length]).toEqual(['TabBarPage', 1]);
  expect(courierOf(app, seeded.taken)?.status).toBe(0);
});

// The third column is the courier's status: on the shop's own account there is nothing to pay
// here, so the order starts at 1 instead of 0.
test.each([
  ['to be paid', false, 0],
  ['paid on the own account', true, 1],
])('an order without an answer, %s, is looked for instead of made twice', async (_, own, status) => {
  const app = await openApp({
    as: 'receiver',
    route: 'ThirdDeliveryPage',
    params: {order_id: seeded.taken},
    world(world) {
      agreed(world);
      world.platform_choices = [{member_id: '10001', platform: 'dada', off: false, own}];
    },
  });
  await app.tap(/^达达 ¥/);
  await app.tap('下 单');
  // Set between the two taps, so that what comes before still gets its answers and only the making
  // of the order goes unanswered. It is made all the same, and a single record at the end shows
  // that no second one followed.
  app.platform.weather.mode = 'swallowing';
  await app.tap('我已确认');
  await app.at('ThirdDeliveryDetailPage');
  expect(app.world.couriers.filter(({order_id}) => order_id === seeded.taken)).toMatchObject([{status}]);
});

test('where a colleague was faster, his rider shows', async () => {
  const app = await openForm('ThirdDeliveryPage');
  await app.tap(/^达达 ¥/);
  await app.tap('下 单');
  const [other] = app.world.couriers;
  // The colleague's courier appears after the form has opened and before the confirmation, a
  // moment at which the form cannot know of him yet. One record at the end means that the
  // confirmation added none.
  app.world.couriers.push({
    ...other!,
    id: '999',
    order_id: seeded.taken,
    status: 0,
    outside: true,
    created_at: Math.floor(Date.now() / 1000),
  });
  await app.tap('我已确认');
  await app.at('ThirdDeliveryDetailPage');
  expect(app.world.couriers.filter(({order_id}) => order_id === seeded.taken)).toHaveLength(1);
});

test('prices that ran out are asked for again', async () => {
  const app = await openForm('ThirdDeliveryPage');
  await app.tap(/^UU ¥/);
  await app.wait(181);
  await app.tap('下 单');
  await app.tap('我已确认');
  await app.sees('平台信息已超时，请重新选择平台下单');
  await app.wait(1.5);
  // The outdated choice is dropped along with its price, so the platform has to be tapped again
  // before `order` can succeed.
  expect(total(app)).toBe('-');
  await app.tap(/^UU ¥/);
  await order(app);
});

test('a shop with too small a deposit pays that first', async () => {
  const app = await openApp({as: 'newShop', route: 'SendPage', params: {order_id: '736'}, world: agreed});
  await app.tap('下 单');
  await app.sees('老板，注意哦');
  await app.tap('补缴保证金');
  await app.at('V2DepositRechargePage');
  // What couriers ask for, not the little that a new shop's orders need.
  await app.wait(1);
  expect(app.screen.getByPlaceholderText('请输入缴纳金额').props.value).toBe('1000');
  await app.seesNot(/还差/);
});

test('who sends a courier for his shop reads what he agrees to; the consent to it is the owner’s', async () => {
  const app = await openApp({as: 'deliverer', route: 'SendPage', params: {order_id: seeded.taken}, world: agreed});
  await app.tap('《Zinquo代扣服务协议》');
  await app.sees('二、代扣规则');
  // The consent is withdrawn while the app runs, so the form is opened again to meet a shop
  // without it.
  for (const one of app.world.shops) one.agreed_deduction = false;
  await app.open('SendPage', {order_id: seeded.taken});
  await app.tap('前往授权');
  await app.sees('二、代扣规则');
  // Waits for the countdown on the consent button to end. The deliverer can then tap it, but gets
  // a refusal instead of the consent.
  await app.wait(3);
  await app.tap('同意并授权');
  await app.sees(NO_LIMIT);
});

test('photos are taken side by side, then as many more', async () => {
  const app = await openForm('ThirdDeliveryPage');
  await app.sees('(0/6)');
  await app.seesNot(/侧/);
  for (const name of ['正面图', '侧面图', '俯拍图']) await takePhoto(app, `拍摄${name}`);
  await app.sees('(3/6)');
  for (let more = 0; more < 3; more++) await takePhoto(app, '拍摄更多图片');
  await app.sees('(6/6)');
  // `queryByLabelText` gives null where `getByLabelText` would throw, so it can show that the
  // button is gone at six photos. Deleting one brings it back.
  expect(app.screen.queryByLabelText('拍摄更多图片')).toBeNull();
  // The camera is closed without a photo.
  await app.tap('删除第1张图片');
  app.host.outcomes.camera = '';
  await app.tap('拍摄更多图片');
  await app.sees('确认取消拍摄?');
});

test('a rider is not called for a time that has passed while the form was open', async () => {
  const app = await openForm('ThirdDeliveryPage');
  for (const choice of [/^取件时间/, '明天', '确定']) await app.tap(choice);
  await app.wait(1);
  await app.tap(/^UU ¥/);
  // Two days on, the time chosen for tomorrow is over whatever the hour. Setting the clock fires
  // no timers, so the form gets no chance to react before the tap.
  jest.setSystemTime(Date.now() + 2 * 86_400_000);
  await app.tap('下 单');
  await app.sees('取件时间已过，请重新选择');
});

test('photos of flowers that may have left the shop are not lost by one tap on the way back', async () => {
  const app = await openForm('ThirdDeliveryPage');
  await takePhoto(app, '拍摄正面图');
  await app.tap('返回');
  await app.tap('继续填写');
  await app.sees('(1/6)');
  // Without photos there is nothing to lose, so the next way back leads out without a question.
  await app.tap('删除第1张图片');
  await app.tap('返回');
  await app.at('TabBarPage');
});

// Columns: the chosen positions of day and hour, the time now, then the first hours and minutes
// offered. At 9:41 the next full ten minutes are 9:50, so hour 9 begins at 50分; at 9:55 they are
// 10:00, so hour 9 is missing. At 23:55 no hour of the day is left.
test.each([
  ['now, or from the next ten minutes on', [0, 1], [9, 41], ['立即取件', '09点', '10点'], ['50分']],
  ['whole hours later', [0, 2], [9, 41], ['立即取件', '09点'], ['00分', '10分']],
  ['the hour that is over', [0, 1], [9, 55], ['立即取件', '10点'], ['00分']],
  ['all of tomorrow', [1, 0], [9, 41], ['07点', '08点'], ['00分', '10分']],
  ['nothing but now at midnight', [0, 0], [23, 55], ['立即取件'], ['']],
])('a rider comes %s', (_, chosen, [hour, minute], hours, minutes) => {
  // Months count from zero, so 4 is May. The lists hold days, hours and minutes in this order, and
  // only as many leading entries are compared as the row names.
  const lists = pickupTimes(chosen, new Date(2031, 4, 18, hour, minute));
  expect(lists[1]!.slice(0, hours.length)).toEqual(hours);
  expect(lists[2]!.slice(0, minutes.length)).toEqual(minutes);
});

// Now is 9:41 on the 18th. A span is fetched at its start, a single time about an hour earlier:
// 15:45 becomes 14:45 and, in full tens, 14:40. 07:30 would give 06:30 but gets the first hour,
// 07:00, while 06:00 gets nothing. What is due too soon, overdue or without a date goes at once,
// and the day after tomorrow stays empty.
test.each([
  ['2031-05-19 14-16点', '2031-05-19', '14:00'],
  ['2031-05-19 09:30-11:00', '2031-05-19', '09:30'],
  ['2031-05-19 15:45', '2031-05-19', '14:40'],
  ['2031-05-19 07:30', '2031-05-19', '07:00'],
  ['2031-05-19 06:00', '', ''],
  ['2031-05-19 下午', '2031-05-19', '12:00'],
  ['2031-05-18 16-18点', '2031-05-18', '16:00'],
  ['2031-05-18 当天送达', '2031-05-18', AT_ONCE],
  ['2031-05-18 10:30', '2031-05-18', AT_ONCE],
  ['2031-05-17 14-16点', '2031-05-18', AT_ONCE],
  ['', '2031-05-18', AT_ONCE],
  ['2031-05-20 14-16点', '', ''],
])('flowers due "%s" are fetched %s %s', (due, day, time) =>
  expect(pickupFor(due, new Date(2031, 4, 18, 9, 41).getTime())).toEqual({day, time}),
);
