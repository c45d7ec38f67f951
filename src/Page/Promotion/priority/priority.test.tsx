/*
 * Runs the purchase of the service through a whole app against a simulated platform, then checks
 * the coupon rules of `prices.ts` directly. `openShop` opens the purchase page and adds the steps
 * most purchases share: `choose`, `pay` and `password`, in that order. The tests steer the
 * platform through `weather`, `loseLineAt` and the `world` records, and compare what the screen
 * says with what the world holds afterwards. The main concern is money: a lost, late or empty
 * answer must neither charge twice nor pass for a payment.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {type App, openApp, type people} from '../../../../test/openApp';
import {EventName_OnResumeListener, emit} from '../../../host/events';
import {store} from '../../../store';
import {obstacles, totalOf} from './prices';
import type {FastPushCoupon} from './records';

type World = App['world'];
/**
 * In seconds, like the `since` and `until` of a priority record; `Date.now()` therefore has to be
 * divided by 1000 before the two are added.
 */
const DAY = 86400;
/** The member comes back from another app. */
const resume = () => act(async () => emit(EventName_OnResumeListener));
/**
 * The world keeps cents and this gives yuan, so it can be compared with the prices on screen. An
 * unknown id throws.
 */
const balance = ({world}: App, id = '10001') => world.members.find(({member_id}) => member_id === id)!.balance / 100;
/**
 * Does not look at `until`, so records that have run out are counted too.
 */
const paidAreas = ({world}: App, id = '10001') => world.priorities.filter(({member_id}) => member_id === id);

/**
 * The result has the app as its prototype instead of copying it: a property such as `route` is
 * looked up at the moment it is read, and the added steps leave the app itself untouched.
 */
async function openShop(as: keyof typeof people = 'receiver', world?: (world: World) => void) {
  const callback = jest.fn();
  const app = await openApp({as, route: 'BuyFastPushPage', params: {callback}, world});
  return Object.assign(Object.create(app) as App, {
    callback,
    // One after the other, because a press can change what the next one finds on screen. Pressing
    // a chosen area again takes it out.
    async choose(...names: string[]) {
      for (const name of names) await app.press(name);
    },
    // Ends with the sheet confirmed; paying from the balance still needs `password` afterwards.
    // The agreement is accepted only if it is asked for, and without `way` the method that the
    // sheet proposes stays.
    async pay(way?: string) {
      await app.tap(/立即支付/);
      if (app.screen.queryByText('同意并支付')) await app.tap('同意并支付');
      await app.sees('确认交易');
      if (way) await app.tap(way);
      await app.tap('确认交易');
    },
    async password() {
      await app.type('请输入Zinquo支付密码', '123456');
      await app.tap('确定');
    },
  });
}

// The shop already holds one of the three areas for ten more days, so the same order both renews
// and buys anew. The coupon takes 20 off 184, which leaves 164.
test('three areas with a coupon cost what the button says, once, and each has its end', async () => {
  const app = await openShop('receiver', world => {
    world.priorities.push({
      member_id: '10001',
      area_id: '130103',
      since: 0,
      until: Math.floor(Date.now() / 1000) + 10 * DAY,
    });
  });
  await app.choose('上城区', '拱墅区', '西湖区', '1个月');
  await app.sees('3个区域总共184元');
  await app.tap('优惠券');
  await app.tap('领取');
  await app.sees('领取成功！');
  await act(async () => void fireEvent.press(app.screen.getByRole('radio', {name: /优先抢单红包/})));
  await app.tap('确认使用');
  await app.sees('3个区域总共164元');
  await app.pay('余额支付');
  await app.password();
  await app.sees('开通成功');
  expect(balance(app)).toBe(5000 - 164);
  // The seeded record comes first because the filter keeps the order of the world. Two more
  // records for three paid areas show that the renewal extended the old record instead of adding
  // another.
  const [held, ...bought] = paidAreas(app).map(({until}) => until);
  expect(bought).toHaveLength(2);
  // What was left in one of them is added; months differ by three days.
  expect((held! - bought[0]!) / DAY).toBeGreaterThan(6);
  await app.wait(1);
  await app.at('TabBarPage');
  expect([app.callback.mock.calls.length, store.getState().zqData.userCenterData.is_jst_open]).toEqual([1, '1']);

  // The coupon is gone.
  await app.open('BuyFastPushPage', {});
  await app.choose('西湖区', '1年');
  await app.tap('优惠券');
  await app.seesNot('20');
});

test('an order whose answer got lost has cost nothing, and the next try pays once', async () => {
  const app = await openShop();
  await app.choose('西湖区', '1个月');
  // Set before `pay`, so it is the creation of the order whose answer is lost; no password has
  // been entered yet.
  app.platform.weather.mode = 'swallowing';
  await app.pay('余额支付');
  await app.sees('网络不稳定，尚未扣款，请再试一次');
  app.platform.weather.mode = 'fine';
  // The sheet is still open, so the second try starts from its button and not from the page.
  await app.tap('确认交易');
  await app.password();
  await app.sees('开通成功');
  expect(balance(app)).toBe(5000 - 68);
});

test('the whole city costs four areas, and a payment that goes through late is taken once', async () => {
  const app = await openShop();
  // The fourth area brings up an offer to take the whole city, and confirming it raises the choice
  // from 4 areas to 13.
  await app.choose('上城区', '拱墅区', '西湖区', '1年', '滨江区');
  await app.press('确认并选择');
  await app.sees('13个区域总共1803元');
  app.host.outcomes.payment = 'cancelled';
  await app.pay();
  await app.wait(1);
  // Back without having paid: the sheet stays, and each return asks again.
  await app.sees('确认交易');
  await resume();
  await app.wait(1);
  expect(paidAreas(app)).toHaveLength(0);
  const [order] = app.world.pay_orders;
  // The payment reported as cancelled is settled only now, and the next return to the app has to
  // discover it.
  app.platform.settlePayment(order!.payinfo, true);
  await resume();
  await app.sees('开通成功');
  // One more return after the success must change nothing: still one order of 180300 cents, which
  // is 1803 yuan, and 13 areas. The balance stays at 5000 because the money came from outside.
  await resume();
  await app.wait(2);
  expect([order!.amount, app.world.pay_orders.length, paidAreas(app).length, balance(app)]).toEqual([
    180300, 1, 13, 5000,
  ]);
});

test('no price is shown or paid that belongs to other areas', async () => {
  const app = await openShop();
  await app.choose('西湖区');
  // With an area but no duration there is no option to price, and `totalOf` gives 0.00.
  await app.sees('1个区域总共0.00元');
  await app.choose('1个月');
  await app.sees('1个区域总共68元');
  app.platform.weather.delay = 3000;
  await app.choose('上城区', '拱墅区');
  await app.sees('3个区域总共--元');
  await app.tap(/立即支付/);
  await app.sees('价格加载中，请稍候');
  // This takes the area out again while the prices for three are still on their way. After the
  // wait the total must be that of the two areas left, whichever answer came in last.
  await app.choose('拱墅区');
  await app.wait(4);
  await app.sees('2个区域总共129元');
});

test('a lost answer to the payment from the balance is looked up, not paid again', async () => {
  const app = await openShop();
  await app.choose('西湖区', '1个月');
  await app.pay('余额支付');
  // Set after `pay`, so the order exists and it is the payment itself whose answer is lost. The
  // shop is charged 68 once and has its area.
  app.platform.weather.mode = 'swallowing';
  await app.password();
  await app.sees('开通成功');
  expect([balance(app), paidAreas(app).length]).toEqual([5000 - 68, 1]);
});

test('the open sheet tells of a payment by itself once the line is back', async () => {
  const app = await openShop();
  await app.choose('西湖区', '1个月');
  await app.pay('余额支付');
  app.loseLineAt('member_receive_purchase_area_new');
  await app.password();
  await app.wait(3);
  app.platform.weather.mode = 'fine';
  // Nothing is tapped between the password and the end of this wait, so the sheet has to find out
  // about the payment without help.
  await app.wait(12);
  await app.at('TabBarPage');
  expect([balance(app), paidAreas(app).length]).toEqual([5000 - 68, 1]);
});

test('a coupon that was used elsewhere is refused; below the sheet, which stays, the price is without it', async () => {
  const app = await openShop();
  await app.choose('上城区', '拱墅区', '西湖区', '1个月');
  await app.tap('优惠券');
  await app.tap('领取');
  await act(async () => void fireEvent.press(app.screen.getByRole('radio', {name: /优先抢单红包/})));
  await app.tap('确认使用');
  await app.sees('3个区域总共164元');
  // Done after the coupon was chosen, so the app still counts on it and learns of the change only
  // from the refusal of the order.
  for (const card of app.world.member_cards) card.used = true;
  await app.pay('余额支付');
  await app.sees('确认交易');
  await app.sees('3个区域总共184元');
  await app.press('关闭');
  await app.pay('余额支付');
  await app.password();
  await app.sees('开通成功');
  expect(balance(app)).toBe(5000 - 184);
});

test('an answer without areas is no sign that they were paid for', async () => {
  const app = await openShop();
  await app.choose('西湖区', '1个月');
  await app.pay('余额支付');
  // With 'before' the purchase does not take place, as the empty list of areas at the end shows;
  // without it, in the test of the open sheet, the area is bought although the line is lost.
  app.loseLineAt('member_receive_purchase_area_new', 'before');
  await app.password();
  app.platform.weather.mode = 'empty';
  await app.tap('确认交易');
  await app.sees('网络连接失败，请检查网络');
  expect(paidAreas(app)).toHaveLength(0);
});

test.each<[string, keyof typeof people, string, string, string]>([
  ['without a shop', 'buyer', '您还不是花店，请先开通花店再来体验', '开通花店', 'OpenShopPage'],
  [
    'without a verified name',
    'newShop',
    '您还未实名认证，请先完成实名认证再来体验',
    '去实名认证',
    'V1AuthenticationPage',
  ],
])('a member %s is led to what is missing', async (_, as, notice, button, route) => {
  const app = await openApp({as, route: 'FastPushMainPage', params: {}});
  await app.press('关闭');
  await app.tap('立即开通');
  await app.sees(notice);
  await app.tap(button);
  await app.wait(1);
  expect(app.route).toBe(route);
});

test('whoever has got the missing paper meanwhile goes on from where it was', async () => {
  const app = await openApp({as: 'newShop', route: 'FastPushMainPage', params: {}});
  await app.press('关闭');
  await app.tap('立即开通');
  await app.tap('去实名认证');
  await app.wait(1);
  // Decided while the member is on the verification page. The member then backs out, and the next
  // tap on the service page leads on to the purchase without that page being opened anew.
  app.platform.decide('real_name:10009', 'pass');
  await app.tap('返回');
  await app.tap('暂不认证');
  await app.wait(1);
  await app.tap('立即开通');
  await app.at('BuyFastPushPage');
});

test('the service page says what the shop has', async () => {
  const app = await openApp({as: 'secondShop', route: 'FastPushMainPage', params: {}});
  await app.sees('朝阳区、海淀区');
  app.world.priorities.push({member_id: '10010', area_id: '201', since: 0, until: Math.floor(Date.now() / 1000) + DAY});
  await app.open('FastPushMainPage', {});
  await app.sees('朝阳区、海淀区等3区域');
  // One second after the epoch, so the records of all shops have run out and the two names must be
  // gone from the page.
  for (const priority of app.world.priorities) priority.until = 1;
  await app.open('FastPushMainPage', {});
  await app.sees('等3区域');
  await app.seesNot(/朝阳区、海淀区/);
});

/**
 * By default usable from 100 yuan on. A key given as undefined still replaces the default, which
 * is how the last row below gets a coupon without a threshold.
 */
const coupon = (own: Partial<FastPushCoupon>): FastPushCoupon => ({
  id: '1',
  price: '20',
  level_price: '100',
  is_time: '1',
  ...own,
});
// The threshold is inclusive: 10000 cents meet 100 yuan, 9900 do not. When both reasons apply, the
// one about time comes first.
test.each<[Partial<FastPushCoupon>, number, string[]]>([
  [{}, 10000, []],
  [{}, 9900, ['未达到使用门槛，满100元可用，订单当前已满99元。']],
  [{is_time: '0'}, 9900, ['不在可使用时间范围内。', expect.stringContaining('满100元可用')]],
  [{level_price: undefined}, 0, []],
])('a coupon of %j for %d cents: %j', (own, amount, reasons) =>
  expect(obstacles(coupon(own), amount)).toEqual(reasons),
);

// 1500 cents less 2000 would be -500, which is raised to 0.
test('a coupon never makes a price less than nothing', () => {
  const option = {month: 1, price_money: {order_amount: '15.00'}};
  expect([totalOf(option, coupon({})), totalOf(option), totalOf()]).toEqual(['0.00', '15.00', '0.00']);
});
