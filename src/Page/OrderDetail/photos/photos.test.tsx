/*
 * Plays the photo pages through a simulated platform, from taking pictures to the review, the
 * delivery and the pick-up. `openApp` starts the app as one side of an order, `photograph` and
 * `tap` act like a user, and `order` reads what the platform has stored. So most checks compare
 * the screen with the stored order. The last test needs no app and checks the counting and the
 * texts directly.
 */
import {act} from '@testing-library/react-native';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {type App, openApp} from '../../../../test/openApp';
import {EventName_ReceivePush, emit} from '../../../host/events';
import {PushToPage} from '../../../navigation';
import {dateYMD} from '../../../util';
import {submittedText} from './ExamineSubmitBanner';
import {reviewHistory} from './OrderStorePhotoPage';
import {photoPlaces} from './places';

/**
 * The `!` only quiets the types: an unknown id gives undefined, and the next property read throws.
 */
const order = (app: App, id: string) => app.world.orders.find(({order_id}) => order_id === id)!;
/**
 * Waits 0.6 before each press, which lets the previous step settle.
 */
const tap = async (app: App, text: string | RegExp) => {
  await app.wait(0.6);
  await app.press(text);
};
/**
 * One picture for each angle, so that photos differ by name. The empty key belongs to the pick-up,
 * whose place names no angle.
 */
const views = {'': 'lily-white-5', 正面: 'lily-white-5', 左面: 'rose-red-11', 右面: 'sunflower-6', 俯面: 'tulip-10'};
const photograph = async (app: App, ...angles: (keyof typeof views)[]) => {
  for (const angle of angles) {
    // The camera's outcome must be set before the taps, since the photo is taken within them.
    app.host.outcomes.camera = `${app.platform.pictureBase}flowers/${views[angle]}.png`;
    // Anchored at the start and built from the angle: for '' it looks for "添加图片", which the places
    // with an angle do not match.
    await tap(app, new RegExp(`^添加${angle}图片`));
    await tap(app, '拍照上传');
    await app.wait(0.5);
  }
};

// Goes through the whole review with both sides taking turns: too few photos, a refusal, a second
// set and the approval.
test('photos are handed in, refused with a reason and a remark, taken again and passed', async () => {
  const callback = jest.fn();
  const shop = {
    as: 'receiver',
    route: 'OrderStorePhotoPage',
    params: {order_id: seeded.withPhotosInReview, type: '2', callback},
  } as const;
  const releaser = {
    as: 'releaser',
    again: true,
    route: 'FlowerPhotoExaminePage',
    params: {order_id: seeded.withPhotosInReview},
  } as const;
  let app = await openApp(shop);
  await photograph(app, '正面', '俯面');
  await tap(app, '提交审核');
  await app.sees('请至少上传3张图片喔');
  await tap(app, '返回');
  // Going back with two photos brings up a question. Staying must keep both, so that the third one
  // makes the set complete.
  await tap(app, '继续填写');
  await photograph(app, '右面');
  await tap(app, '提交审核');
  await app.wait(1);
  expect([
    order(app, seeded.withPhotosInReview).examine_status,
    order(app, seeded.withPhotosInReview).send_images.length,
  ]).toEqual(['2', 3]);
  // The opener is told exactly once, and the page has closed.
  expect([callback.mock.calls.length, app.route]).toEqual([1, 'TabBarPage']);

  app = await openApp(releaser);
  await tap(app, '不通过');
  // The first refusal has no reason yet and must not reach the platform.
  await app.sees('请选择审核不通过理由');
  await tap(app, '照片不清晰');
  await tap(app, '花束数量不足');
  await app.type('填写您的备注说明哦~', '少了两枝');
  await tap(app, '不通过');
  await app.wait(2);
  expect(order(app, seeded.withPhotosInReview).examine_status).toBe('4');

  app = await openApp({...shop, again: true});
  // The remark comes back to the shop through the review log.
  await app.sees(/少了两枝/);
  await photograph(app, '正面', '左面', '右面');
  await tap(app, '提交审核');
  await app.wait(1);
  app = await openApp(releaser);
  await tap(app, '通过');
  await app.wait(2);
  // Three and not six: the second set replaces the refused one.
  expect([
    order(app, seeded.withPhotosInReview).examine_status,
    order(app, seeded.withPhotosInReview).send_images.length,
  ]).toEqual(['3', 3]);
});

// Has no `expect`: it passes if the place for the second angle can still be used after the push. A
// reload would count the colleague's photo as kept and give that angle to the first place, which
// the waiting photo already fills.
test('photos that wait to be sent keep their places when a colleague adds some', async () => {
  const params = {order_id: seeded.taken, type: '1'};
  const app = await openApp({as: 'receiver', route: 'OrderStorePhotoPage', params});
  await photograph(app, '正面');
  order(app, seeded.taken).send_images.push({name: 'flowers/lily-white-5.png'});
  await act(async () => emit(EventName_ReceivePush, {url: `zinquo://ReceiveOrderDetailPage?order_id=${seeded.taken}`}));
  await app.wait(1);
  await photograph(app, '左面');
});

test('a photo that joins others whose answer got lost is not taken for one of them', async () => {
  const params = {order_id: seeded.taken, type: '1'};
  const app = await openApp({as: 'receiver', route: 'OrderStorePhotoPage', params});
  const photos = () => order(app, seeded.taken).send_images.length;
  const before = photos();
  await photograph(app, '正面');
  // The platform stores the photo, but the app does not hear of it, as the count before + 1 shows.
  app.loseLineAt('seller/order_send_img');
  await tap(app, '确认上传');
  await app.wait(1);
  expect(photos()).toBe(before + 1);
  app.platform.weather.mode = 'fine';
  await photograph(app, '左面');
  // This press only settles the earlier photo. The new one stays on the page and needs the next
  // press, after which the count is before + 2.
  await tap(app, '确认上传');
  await app.sees('之前的操作已成功，这次的还没有提交');
  await tap(app, '确认上传');
  await app.at('TabBarPage');
  expect(photos()).toBe(before + 2);
});

test('photos that nobody examines pass after five minutes', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'OrderStorePhotoPage',
    params: {order_id: seeded.withPhotosInReview, type: '2'},
  });
  await photograph(app, '正面', '左面', '右面');
  await tap(app, '提交审核');
  await app.open('ReceiveOrderDetailPage', {order_id: seeded.withPhotosInReview});
  await app.sees('多角度完工实拍图');
  // Until then none can be added.
  await app.seesNot('新增花图');
  // 290 seconds are short of the five minutes, so the order is still under review. The further 15
  // make 305, and the next tick passes it.
  await app.wait(290);
  app.platform.tick();
  expect(order(app, seeded.withPhotosInReview).examine_status).toBe('2');
  await app.wait(15);
  app.platform.tick();
  expect(order(app, seeded.withPhotosInReview).examine_status).toBe('3');
});

test('a delivery starts from its photos, which then become goods of the micro-store', async () => {
  const app = await openApp({as: 'receiver', route: 'ReceiveOrderDetailPage', params: {order_id: seeded.taken}});
  // Opened on top of the detail page, so that the end of the test can return there and see the new
  // state.
  PushToPage('OrderStorePhotoPage', {order_id: seeded.taken, isNotSingle: true});
  await app.sees('示例图');
  await tap(app, '开始配送');
  await app.sees('请至少上传一张图片喔');
  await photograph(app, '正面');
  await tap(app, '开始配送');
  await app.wait(1);
  expect(order(app, seeded.taken).order_state).toBe('60');
  await tap(app, '一键同步');
  await app.at('AddProduct');
  await tap(app, '请选择');
  await tap(app, '生日');
  await tap(app, '日常花束');
  await tap(app, '确定');
  await app.sees('生日、日常花束');
  await app.type('售卖价', '12000');
  await tap(app, '保存');
  await app.wait(2);
  // The typed 12000 is stored as 999999, the two chosen categories as two ids and the single photo
  // as one image.
  expect(app.world.nk_goods).toMatchObject([{price: 999999, cat_ids: ['952', '954'], images: [expect.any(String)]}]);
  // The order below has heard of it.
  await app.at('ReceiveOrderDetailPage');
  await app.sees('配送中');
});

test('a shop without a micro-store is not asked to put its photos there', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'OrderStorePhotoPage',
    params: {order_id: seeded.taken},
    // Changes the shop before the app opens, so that its orders come without a micro-store.
    world: ({shops}) => Object.assign(shops.find(({member_id}) => member_id === '10001')!, {nk_shop_id: 0}),
  });
  await photograph(app, '正面');
  await tap(app, '开始配送');
  // Reaching the tab bar without another tap shows that no question stood in between.
  await app.at('TabBarPage');
});

test('a pick-up ends with one photo', async () => {
  const app = await openApp({as: 'receiver', route: 'OrderStorePhotoPage', params: {order_id: '726', type: '3'}});
  await tap(app, '确认完成自提');
  await app.sees('请上传一张商品完工实拍图片');
  // One photo is enough here, unlike the three that a review asks for.
  await photograph(app, '');
  await tap(app, '确认完成自提');
  await app.wait(2);
  expect([order(app, '726').order_state, app.route]).toEqual(['70', 'TabBarPage']);
  // The order has its proof, and asks for no more.
  await app.open('ReceiveOrderDetailPage', {order_id: '726'});
  await app.sees('多角度完工实拍图');
  await app.sees(dateYMD(new Date()));
  await app.seesNot(/^完工实拍图是处理订单纠纷的重要凭证/);
});

test('how many photos may still be taken follows from the review and the task', () => {
  // The film among them is not counted as a picture, so two photos are kept wherever the review
  // has not failed.
  const urls = ['a.png', 'b.mp4', 'c.png'];
  const places = (examine_status: string, type: string) => {
    const {kept, free} = photoPlaces({examine_status, send_imgurl_array: urls}, type);
    return [kept.length, free];
  };
  // Each pair is kept and free. Two kept of four angles leave two, a running review leaves none, a
  // failed one starts again with four, and a pick-up has one place regardless.
  expect(places('0', '0')).toEqual([2, 2]);
  expect(places('2', '1')).toEqual([2, 0]);
  expect(places('3', '0')).toEqual([2, 0]);
  expect(places('3', '1')).toEqual([2, 2]);
  expect(places('4', '2')).toEqual([0, 4]);
  expect(places('0', '3')).toEqual([2, 1]);

  const log = [
    {log_desc: '旧', created_time: '1'},
    {log_desc: '新', created_time: '2'},
  ];
  const titles = (examine_status: string, type: string) =>
    reviewHistory({examine_status, examine_log: log}, type).map(({title, text}) => `${title}${text}`);
  expect(titles('2', '0')).toEqual(['审核中正在审核中', '审核不通过新', '审核不通过旧']);
  expect(titles('4', '2')).toEqual(['审核不通过新', '审核不通过旧']);
  expect(titles('2', '1')).toEqual([]);
  // 312 seconds are 5 × 60 + 12. A negative time loses its sign, and 6000 seconds are 100 minutes,
  // which wrap to 00. A count left out reads as 0.
  expect([312, -3, 6000].map(seconds => submittedText(seconds, seconds > 0 ? 2 : undefined))).toEqual([
    '订单已提交05分12秒（2次提交）',
    '订单已提交00分03秒（0次提交）',
    '订单已提交00分00秒（2次提交）',
  ]);
});
