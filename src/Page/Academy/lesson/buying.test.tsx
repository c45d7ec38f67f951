/*
 * Walks the app through its checkouts on a simulated platform: from a lesson, set, topic, activity
 * or VIP page to the payment page and back. What the screen says is compared with the records in
 * `app.world`, where money is counted in cents while the pages show yuan. `film` plays the video,
 * `host.outcomes` decides how a payment app ends, and `platform.weather` slows the line. The
 * helpers below do not open pages themselves, so a test must already be on the right one when it
 * calls them.
 */
import {act} from '@testing-library/react-native';
import {Linking, Platform} from 'react-native';
import {host} from '../../../../standin/host';
import {platform} from '../../../../standin/platform';
import {done} from '../../../../standin/platform/answers';
import {handlers} from '../../../../standin/platform/subjects';
import {film} from '../../../../test/film';
import {type App, openApp, type people} from '../../../../test/openApp';
import {EventName_AppReviewVersionListener, emit} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {GoodsType} from '../../../model/academy';
import {store} from '../../../store';
import {updateIsReview} from '../../../store/zqData';

// Jest hoists this call above the imports, so the factory has to require the film itself instead
// of using the imported `film`.
jest.mock('react-native-video', () => require('../../../../test/film'));

// `void` drops the return value, since Jest accepts nothing but a promise or undefined from a
// hook. Spies are undone here; a plain assignment to a handler or to the store is not.
afterEach(() => void jest.restoreAllMocks());

/**
 * Looks the member up afresh in the world. Tests copy `balance` out before paying and call this
 * again afterwards, so the difference is what was paid.
 */
const member = (app: App, id = '10001') => app.world.members.find(({member_id}) => member_id === id)!;
/**
 * The source handed to the player has `trial` in it while just the beginning may be watched.
 * Searching its JSON works whatever shape the source has.
 */
const playsWhole = () => !JSON.stringify(film.told.source).includes('trial');
/** Watches the beginning to its end. */
async function watchTrial(app: App) {
  // The beginning is 10 long and runs to 9 before it ends. That 9 is the position at which the
  // bought lesson is expected to go on.
  await film.loads(10);
  await app.press('开始播放');
  await film.runs(9);
  await film.ends();
}
const payFromBalance = async (app: App) => {
  // Picks no way to pay, so the balance must be preselected: it has to cover the price and the
  // member must have a pay password and a right to the money. The wait lets the payment be
  // confirmed and the page return.
  await app.tap('立即支付');
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.wait(2);
};

// The last column is the price in cents: ￥59.00 is 5900, and the VIP price of ￥47.20, 80 percent
// of that, is 4720. In collection 5201 the lesson is paid for by itself; in 5202 the same way in
// leads to the price of the whole set.
test.each<[string, keyof typeof people, string, {id: string; collection_id?: string}, string | RegExp, number]>([
  ['a paid lesson', 'receiver', '10001', {id: '5106'}, '￥59.00 购买课程', 5900],
  ['it for a VIP member', 'releaser', '10002', {id: '5106'}, /^VIP折扣价￥47.20/, 4720],
  [
    'it in a collection sold by lesson',
    'receiver',
    '10001',
    {id: '5106', collection_id: '5201'},
    '￥59.00 购买课程',
    5900,
  ],
  ['a collection sold whole', 'receiver', '10001', {id: '5104', collection_id: '5202'}, '￥68.00 购买全套课程', 6800],
])('%s is tried, bought for the price on its bar, and goes on', async (_, as, id, params, price, cents) => {
  const app = await openApp({as, route: 'ZurIvLessonDetailPage', params});
  const {balance} = member(app, id);
  await app.sees(price);
  expect(playsWhole()).toBe(false);
  await watchTrial(app);
  await app.sees(/试看已结束/);
  await app.tap('立即购买');
  await app.at('ZurIvPayPage');
  await payFromBalance(app);
  await app.at('ZurIvLessonDetailPage');
  expect(balance - member(app, id).balance).toBe(cents);
  await app.seesNot(price);
  await app.seesNot(/试看已结束/);
  // Emptied so that seeks made during the trial do not count. Once the whole film of 30 has
  // loaded, the one jump expected is to 9, where the trial stopped, and the film must be running.
  film.sought = [];
  await film.loads(30);
  expect([playsWhole(), film.told.paused, film.sought]).toEqual([true, false, [9]]);
  // It stays bought when its author takes it out of the collection.
  for (const collection of app.world.collections)
    collection.lession_ids = collection.lession_ids.filter(lesson => lesson !== params.id);
  // Opened without its collection. In the last row the set 5202 was paid for, not lesson 5104, so
  // the purchase must still cover the lesson after it has left the set.
  await app.open('ZurIvLessonDetailPage', {id: params.id});
  await app.sees('已购买');
});

test('who pays in another app is asked about until the payment is known, and pays once', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvPayPage', params: {id: '5106'}});
  const {balance} = member(app);
  await app.tap('支付宝');
  // Fails a single time: the next taps open the payment app as usual, which shows that the page
  // can be used again after the failure.
  jest.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('no such app'));
  await app.tap('立即支付');
  await app.sees('支付应用打开失败');
  host.outcomes.payment = 'cancelled';
  await app.tap('立即支付');
  await app.wait(4);
  // A cancelled payment leaves the member at the checkout, ready to try again.
  expect(app.route).toBe('ZurIvPayPage');
  host.outcomes.payment = 'paid';
  await app.tap('立即支付');
  await app.wait(4);
  await app.sees('支付成功');
  const own = () => app.world.academy_sales.filter(({member_id, id}) => member_id === '10001' && id === '5106');
  // Three taps, of which one was paid, make one sale. The balance stays as it was because the
  // money came from the other app.
  expect([own().length, balance - member(app).balance]).toEqual([1, 0]);
  await app.open('ZurIvPayPage', {id: '5106'});
  await app.sees('您已购买，无需重复购买');
  await app.seesNot('立即支付');
});

/** Pays in another app, and goes back before the platform has said whether it is paid. */
async function payAndLeave(app: App) {
  await app.at('ZurIvPayPage');
  await app.tap('支付宝');
  host.outcomes.payment = 'paid';
  await app.tap('立即支付');
  // Has to stay shorter than the confirmation takes. The callers wait 2 more after this and then
  // expect the result, which so arrives on the page behind the checkout.
  await app.wait(1);
  await app.tap('返回');
}

test('taps on a slow line open one payment', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvPayPage', params: {id: '5106'}});
  await app.tap('微信支付');
  host.outcomes.payment = 'cancelled';
  // Slow enough for the later taps to fall into the steps that follow the first one.
  platform.weather.delay = 900;
  // The words are labels for the moment of each tap and are not used otherwise.
  for (const _ of ['first', 'while it is asked for', 'while its app is to open']) await app.tap('立即支付');
  await app.wait(8);
  expect(app.world.pay_orders.length).toBe(1);
});

// The academy may send the payment as bare text, as a record with `payinfo`, or as a record
// without it. The last is passed on whole, as JSON text.
test.each([
  ['text', 'prepay=1', 'prepay=1'],
  ['a record that holds it', {payinfo: 'prepay=1', time: 1}, 'prepay=1'],
  ['a record that is the payment itself', {prepay_id: 'wx1', isNew: true}, '{"prepay_id":"wx1","isNew":true}'],
])('the payment app is given what the academy sends: %s', async (_, data, payinfo) => {
  // `Required` tells the type checker that the handler exists, which `spyOn` needs for a property
  // that is declared optional.
  jest.spyOn(handlers as Required<typeof handlers>, 'hy_pay_appwxpay').mockReturnValue(done(data));
  const opened = jest.spyOn(NativeApi, 'wxpay').mockImplementation(() => {});
  const app = await openApp({as: 'receiver', route: 'ZurIvPayPage', params: {id: '5106'}});
  await app.tap('微信支付');
  await app.tap('立即支付');
  await app.wait(1);
  expect(opened.mock.calls.map(([given]) => given)).toEqual([payinfo]);
});

test('who leaves the checkout while the payment is confirmed is told all the same, and finds the lesson bought', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvLessonDetailPage', params: {id: '5106'}});
  await watchTrial(app);
  await app.tap('立即购买');
  await payAndLeave(app);
  await app.at('ZurIvLessonDetailPage');
  // The answer comes while the lesson is on screen again, so neither the message nor the refresh
  // of the lesson may depend on the checkout still being open.
  await app.wait(2);
  await app.sees('支付成功');
  await app.sees('已购买');
});

test('the VIP card shows, too, when its payment is known after the checkout was left', async () => {
  const app = await openApp({as: 'buyer', route: 'ZurIvVipOpenPage'});
  await app.tap('同意协议');
  await app.tap('立即开通');
  await payAndLeave(app);
  await app.at('ZurIvVipOpenPage');
  // Checked before the wait, so that the card seen afterwards must come from the late
  // confirmation.
  await app.seesNot('4项会员特权');
  await app.wait(2);
  await app.sees('4项会员特权');
});

test('while a store reviews the app, visitors pay through it, whatever apps the phone has', async () => {
  const phone = jest.replaceProperty(Platform, 'OS', 'ios');
  // The visitor has no login; the payment runs under the test login, which here yields the token
  // of member 10007.
  handlers.hy_login_login_test = () => done({token: platform.loginRecord('10007').hy_token});
  const app = await openApp({tabs: true});
  // Switches the app into review as the host would. The event changes the store and so redraws
  // pages, hence `act`.
  await act(async () => emit(EventName_AppReviewVersionListener, {is_view: '1'}));
  // With this app reported as missing the checkout must still offer to pay, and without a choice
  // of ways.
  app.host.outcomes.missingApps = ['alipays://'];
  await app.open('ZurIvVipOpenPage');
  await app.tap('同意协议');
  await app.tap('立即开通');
  await app.sees('立即支付');
  await app.seesNot('选择支付方式');
  // The spy passes requests through and merely records them.
  const asked = jest.spyOn(app.platform, 'answer');
  await app.tap('立即支付');
  await app.wait(1);
  expect(asked.mock.calls.map(([{path, params}]) => [path, params.payment_type])).toContainEqual([
    'hy_payment_buy',
    '8',
  ]);
  // The store outlives this test, so the review flag is taken back by hand; otherwise the tests
  // below would run in review as well.
  phone.restore();
  await act(async () => void store.dispatch(updateIsReview(false)));
});

// The list is not opened anew: going back to it must be enough to turn 2 sold into 3.
test('a list counts the lesson that was bought from it', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvSearchResultPage', params: {keyword: '抱抱桶'}});
  await app.sees('已售2');
  await app.tap(/抱抱桶/);
  await app.tap(/购买课程/);
  await payFromBalance(app);
  await app.at('ZurIvLessonDetailPage');
  await app.tap('返回');
  await app.sees('已售3');
});

test('the checkout offers nothing before it knows what is to be paid', async () => {
  const app = await openApp({as: 'receiver'});
  // Cut off after the app has started, so that the first thing to fail is the checkout's own
  // request.
  app.host.setOnline(false);
  await app.open('ZurIvPayPage', {id: '5106'});
  await app.sees('重新加载');
  for (const offered of ['立即支付', '支付宝', /合计/]) await app.seesNot(offered);
  app.host.setOnline(true);
  // Nobody taps 重新加载: the page loads by itself when the line is back.
  await app.sees('立即支付');
  await app.sees(/余额支付/);
  // A lesson for VIP members is not to be had for nothing, whatever a link says.
  await app.open('ZurIvPayPage', {id: '5102'});
  await app.sees('该课程不单独售卖');
  await app.seesNot('立即支付');
});

test('a subject shows its lessons and sells those that cost something; only they earn', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvTopicDetailPage', params: {topic_id: '5801'}});
  const before = member(app, '10005').balance;
  for (const shown of [/韩式圆形花束/, /认识花材/, '¥ 29.00']) await app.sees(shown);
  await app.tap('立即购买');
  await payFromBalance(app);
  await app.at('ZurIvTopicDetailPage');
  await app.seesNot('立即购买');
  await app.sees('已购买');
  // The topic costs 29.00, yet this member receives 1900 cents, so the share credited is less than
  // the full price.
  expect(member(app, '10005').balance - before).toBe(1900);
  await app.tap(/抱抱桶/);
  await app.at('ZurIvLessonDetailPage');
  await app.sees('已购买');
  expect(playsWhole()).toBe(true);
});

test('a lesson that left the shelf stays in its collection for those who have bought it, and for nobody else', async () => {
  const app = await openApp({
    as: 'buyer',
    // Changed before the app opens, so the first reading of the collection already lacks the
    // lesson.
    world: ({lessons}) => {
      lessons.find(({lession_id}) => lession_id === '5110')!.is_sale = false;
    },
  });
  await app.open('ZurIvCollectLessonDetailPage', {collection_id: '5202'});
  await app.sees(/共1节课/);
  await app.seesNot(/婚礼走道花/);
  // An existing sale serves as the pattern; member, kind and lesson are replaced, so that the
  // buyer now owns 5110 alone.
  app.world.academy_sales.push({
    ...app.world.academy_sales[0]!,
    member_id: '10007',
    kind: 'lession',
    id: '5110',
  });
  await app.open('ZurIvCollectLessonDetailPage', {collection_id: '5202'});
  await app.sees(/婚礼走道花/);
  // Nothing is left to sell.
  app.world.lessons.find(({lession_id}) => lession_id === '5104')!.is_sale = false;
  // The buyer still owns 5110, but with 5104 gone as well no lesson of the set is on the shelf,
  // and the set itself is reported as gone.
  await app.open('ZurIvCollectLessonDetailPage', {collection_id: '5202'});
  await app.sees('合集不存在或已下架');
});

test('the VIP card opens VIP lessons, in a collection sold by lesson too', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'ZurIvLessonDetailPage',
    params: {id: '5102', collection_id: '5201'},
  });
  await watchTrial(app);
  await app.sees('试看已结束, 成为会员后即可观看完整课程');
  await app.tap('成为会员');
  await app.at('ZurIvVipOpenPage');
  await app.tap('同意协议');
  await app.tap('立即开通');
  await app.at('ZurIvPayPage');
  await payFromBalance(app);
  // The checkout returns to the VIP page, which now offers a renewal. One more step back leads to
  // the lesson, which must have noticed the card by then.
  await app.sees('立即续费');
  await app.tap('返回');
  await app.at('ZurIvLessonDetailPage');
  await app.seesNot(/成为会员/);
  expect(playsWhole()).toBe(true);
});

test('the VIP card that renews itself takes each month from the balance, and ends where that is too little', async () => {
  const app = await openApp({as: 'buyer', route: 'ZurIvVipOpenPage'});
  await app.sees('次月续费28.00元');
  await app.tap('同意协议');
  await app.tap('立即开通');
  await app.at('ZurIvPayPage');
  // The first month is cheap once, however many checkouts were opened for it.
  const token = app.platform.loginRecord('10007').hy_token;
  // Speaks to the platform directly, past the pages, to do what a second checkout would do.
  const asks = (path: string, params: object) =>
    JSON.parse(app.platform.answer({kind: 'academy', path, params: {...params}, token}).text);
  // This second order is made while the first is unpaid, so both carry the cheap month. The
  // refusal has to come when the second is paid.
  const {order_id} = asks('hy_order_unified', {goods_type: GoodsType.VIP_FEE, vip_type: 'first_month'}).data;
  await payFromBalance(app);
  const again = asks('hy_payment_buy', {order_id, app_pay: 0, payment_type: 1, paypassword: '123456'});
  expect(again.msg).toBe('首月优惠仅限首次开通');
  const buyer = member(app, '10007');
  const card = () => app.world.academy_vips.find(({member_id}) => member_id === '10007')!;
  buyer.balance = 4000;
  const left: number[] = [];
  for (let month = 0; month < 3; month++) {
    // Makes the card run out now, so that the next `tick` has a renewal to deal with.
    card().until = Math.floor(Date.now() / 1000);
    app.platform.tick();
    left.push(buyer.balance);
  }
  // The first month takes 2800 of 4000 and leaves 1200. That is less than 2800, so the next two
  // rounds take nothing, and the card stops renewing itself.
  expect(left).toEqual([1200, 1200, 1200]);
  expect(card().auto).toBe(false);
  await app.open('ZurIvMessagePage');
  await app.sees(/^余额不足28.00元，.*到期$/);
  await app.open('ZurIvVipOpenPage');
  await app.sees('购买会员·VIP课程免费看');
  await app.seesNot('4项会员特权');
});

test('the lessons of an activity are bought together, and an activity that is over sells nothing', async () => {
  const app = await openApp({as: 'releaser', route: 'ZurIvLessonActivityPage', params: {id: '5802'}});
  await app.tap('立即购买');
  await app.at('ZurIvPayPage');
  await payFromBalance(app);
  await app.at('ZurIvLessonActivityPage');
  await app.seesNot('立即购买');
  await app.open('ZurIvLessonDetailPage', {id: '5104'});
  await app.sees('已购买');
  expect(playsWhole()).toBe(true);
  // Who has bought each by itself needs no more either.
  app.world.academy_orders = [];
  // The orders are gone but the sales of the lessons remain, and these must be enough to hide the
  // offer.
  await app.open('ZurIvLessonActivityPage', {id: '5802'});
  await app.sees(/^1\. 活动价66.00元/);
  await app.seesNot('立即购买');
  await app.open('ZurIvLessonActivityPage', {id: '5803'});
  await app.sees('活动已结束');
  await app.seesNot('立即购买');
});

test.each([
  ['an activity', 'ZurIvLessonActivityPage', {id: '5802'}, /立即购买/],
  ['a set', 'ZurIvCollectLessonDetailPage', {collection_id: '5202'}, /购买全套课程/],
] as const)('who has one lesson of %s pays for the other alone', async (_, route, params, buy) => {
  const app = await openApp({
    as: 'receiver',
    route,
    params,
    // Gives the member lesson 5104 before the app opens.
    world: ({academy_sales: sales}) => void sales.push({...sales[0]!, member_id: '10001', kind: 'lession', id: '5104'}),
  });
  const {balance} = member(app);
  // Together the two lessons cost 66.00 in the activity and 68.00 as a set; with one of them owned
  // both pages ask 49.00.
  await app.sees(/￥49.00/);
  await app.tap(buy);
  await payFromBalance(app);
  await app.at(route);
  expect(balance - member(app).balance).toBe(4900);
  // Whichever way the other lesson was bought, the set is now complete and has nothing left to
  // sell.
  await app.open('ZurIvCollectLessonDetailPage', {collection_id: '5202'});
  await app.seesNot(/购买全套课程/);
});

// 5900 equals the price to the cent and must be enough; 5899 must not be.
test.each<[string, number, string, string]>([
  ['exactly enough', 5900, '123456', '请输入Zinquo支付密码'],
  ['a cent too little', 5899, '123456', '其他支付'],
  ['no pay password', 5900, '', '您还未设置支付密码\n是否前往设置？'],
])('a balance with %s', async (_, balance, pay_password, then) => {
  const app = await openApp({
    as: 'receiver',
    route: 'ZurIvPayPage',
    params: {id: '5106', goods_type: GoodsType.VIDEO_LESSON},
    world: ({members}) => Object.assign(members.find(({member_id}) => member_id === '10001')!, {balance, pay_password}),
  });
  // With 5899 there is nothing to confirm: the page points to the other ways to pay without a tap.
  if (balance >= 5900) await app.tap('立即支付');
  // The first row expects the password box, whose words are a placeholder and so not found as text
  // on the screen.
  if (then.startsWith('请')) expect(app.screen.getByPlaceholderText(then)).toBeTruthy();
  else await app.sees(then);
});

test('an employee without a right to the money pays in another app only', async () => {
  const app = await openApp({as: 'goodsKeeper', route: 'ZurIvPayPage', params: {id: '5106'}});
  // The balance is not offered to this employee, so the other ways have to be opened first.
  await app.tap('其他支付');
  await app.sees('微信支付');
  await app.seesNot('余额支付');
});
