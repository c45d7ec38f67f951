/*
 * Checks the arithmetic and input limits of a quote, then plays its whole life through the app.
 * The long test is one chain: the quote is sent over a failing network, changed, left to expire,
 * renewed and won, and each stage builds on the world and the clock left by the one before. The
 * last tests open the same page as members who may not quote and make sure that nothing is stored.
 */
import {fill} from '../../../../test/mall';
import {type App, openApp} from '../../../../test/openApp';
import {totalOf, typedAmount, typedHours} from './offer';

test('the total is reckoned in cents, and a row without a price counts nothing', () => {
  // Numbers of bunches come as numbers or as texts, so both kinds are tried.
  const rows = [{goods_number: 10}, {goods_number: '3'}, {goods_number: 5}];
  // In cents: 10 × 250 + 3 × 310 + 0 + 500 of freight = 3930, which is 39.3 yuan.
  expect(totalOf(rows, {prices: ['2.5', '3.1', ''], freight: '5', hours: '3', message: ''})).toBe(39.3);
});
// An amount is cut to 8 characters before it is compared: 123456789 becomes 12345678, still above
// 99999.99, so it is turned down. Hours are cut to two digits after the check for a positive
// integer.
test.each([
  ['an amount', '99999.99', '99999.99', typedAmount],
  ['an amount', '100000', undefined, typedAmount],
  ['an amount', '123456789', undefined, typedAmount],
  ['a number of hours', '0', '', typedHours],
  ['a number of hours', '05', '5', typedHours],
  ['a number of hours', '123', '12', typedHours],
  ['a number of hours', '7.5', '7', typedHours],
])('%s typed as %s stays within its limits', (_, text, left, typed) => expect(typed(text)).toBe(left));

/**
 * Looks the quote up anew at each call, so it shows the present state and not an earlier copy.
 */
const quoteOf = (app: App, who = '10003') =>
  app.world.quotes.find(({order_id, member_id}) => order_id === '6501' && member_id === who);
/**
 * Only the price of the roses differs between the stages; the other two stay at 11 and 30.
 */
const price = async (app: App, roses: string) => {
  await fill(app, {卡罗拉红玫瑰报价: roses, 尤加利叶报价: '11', 白百合报价: '30'});
};

test('a wholesaler quotes, changes it, lets it expire, quotes again and wins; the order waits for its shipment', async () => {
  const app = await openApp({
    as: 'supplier',
    world: world => {
      world.quotes = [];
      // Who can't pay takes no quote.
      world.members.find(({member_id}) => member_id === '10007')!.balance = 0;
      // Still a later day once the quote has expired, however late the test begins.
      world.requirements.find(({order_id}) => order_id === '6501')!.wanted_at += 24 * 3600;
    },
  });
  const told: string[] = [];
  const callback = () => told.push(app.route);
  await app.open('HcPurchaseNeedOfferPage', {order_id: '6501', callback});
  await app.sees(/此订单非今日发出的订单/);
  await app.tap('知道了');
  // Sent with no price filled in, to see the rule stop it first.
  await app.tap('提交报价');
  await app.sees('请完善全部花材报价');
  await price(app, '20');
  await fill(app, {报价有效期: '1'});
  app.platform.weather.mode = 'offline';
  await app.tap('提交报价');
  await app.wait(2);
  app.platform.weather.mode = 'fine';
  await app.tap('提交报价');
  await app.sees('网络已恢复，请再试一次');
  // The sender gets no result here, yet the quote has arrived: the page goes on to show it as
  // waiting for the buyer.
  app.platform.weather.mode = 'swallowing';
  await app.tap('提交报价');
  await app.sees('网络不稳定，没有收到结果，请以页面上的最新状态为准');
  await app.sees('报价中，等待买家选择');
  app.platform.weather.mode = 'fine';
  // Sent once more, it is still one quote.
  await app.tap('提交报价');
  await app.sees('您已成功报价，请及时关注订单信息！');
  expect(app.world.quotes).toHaveLength(1);
  await app.tap('知道了');
  await app.wait(1);
  // The callback notes the route at the moment it runs, so this also proves that the offer page
  // had closed by then.
  expect(told).toEqual(['TabBarPage']);

  await app.open('HcSOrderManagePage', {index: 1});
  await app.tap('修改报价');
  await app.sees('报价剩余有效时间:');
  await price(app, '19.5');
  await app.tap('确认修改');
  await app.sees('您已成功修改报价，请及时关注订单信息！');
  await app.tap('知道了');
  // The world keeps prices in cents: 19.5 yuan is 1950.
  expect(quoteOf(app)).toMatchObject({prices: [1950, 1100, 3000], hours: 1});

  // One second more than the single hour for which the quote holds.
  await app.wait(3601);
  await app.open('HcSOrderManagePage', {index: 1});
  // The buyer can pay from now on, so the renewed quote can be taken.
  app.world.members.find(({member_id}) => member_id === '10007')!.balance = 50000;
  await app.tap('重新报价');
  await app.tap('知道了');
  await app.sees('重新报价');
  // No price is typed this time; the total of 110.50 further down shows that the renewed quote
  // carried over 19.5 for the roses.
  await app.tap('提交报价');
  await app.tap('知道了');
  await app.wait(301);
  await app.open('HcSOrderManagePage', {index: 2});
  // 3 × 19.50, 2 × 11 and 30.
  await app.sees('¥110.50');
  expect(quoteOf(app)?.state).toBe('won');
});

test.each([
  ['buyer', '此需求单是您自己发布的，仅支持查看，不能报价。', '知道了'],
  ['newShop', '请完成资质认证', '关闭'],
] as const)('%s is told why no quote is possible, at once and at every try', async (as, text, close) => {
  const app = await openApp({as, route: 'HcPurchaseNeedOfferPage', params: {order_id: '6501'}});
  await app.sees(text);
  await app.tap(close);
  await app.settle(600);
  // Prices are filled in so that missing ones can't be the reason for the refusal.
  await price(app, '20');
  await app.tap('提交报价');
  await app.sees(text);
  expect(app.world.quotes.filter(({order_id}) => order_id === '6501')).toEqual([]);
});
