/*
 * Drives the two review forms through the opened app on seeded orders, then checks the screens and
 * the orders in `app.world`. The first test runs in sequence: the releaser reviews, the receiver
 * answers, and both read the result, so each step builds on the one before. The last test needs no
 * app and calls `reviewBlocks` directly.
 */
import {seeded} from '../../../../standin/platform/orders/seeded';
import {type App, openApp} from '../../../../test/openApp';
import {reviewBlocks} from './records';

/**
 * Waits before every press, so that two taps in a row are at least 0.6 apart.
 */
const tap = async (app: App, text: string | RegExp) => {
  await app.wait(0.6);
  await app.press(text);
};

test('both sides of a finished order review each other, and each reads both reviews', async () => {
  let app = await openApp({as: 'releaser', route: 'ReleaseOrderDetailPage', params: {order_id: seeded.finished}});
  // Has to be set before the button for adding pictures is pressed, as it is what the album will
  // hand over.
  app.host.outcomes.album = [`${app.platform.pictureBase}flowers/lily-white-5.png`];
  await tap(app, '去评价');
  await app.at('ReleaseCommentPage');
  await app.sees('白百合5枝配洋桔梗，白色包装');
  // Publishing the empty form asks for the grade first; with a grade chosen, the same button asks
  // for the text.
  await tap(app, '发布');
  await app.sees('请选择评价等级');
  await tap(app, '中评');
  await tap(app, '发布');
  await app.sees('请输入评价内容');
  // One more than allowed, to see the text cut to 300.
  await app.type('请展开说说对此订单的想法吧~', '花'.repeat(301));
  await app.sees('300/300');
  await tap(app, '添加图片');
  await app.wait(1);
  await tap(app, '匿名评价');
  await tap(app, '发布');
  await app.wait(2);
  await app.at('ReleaseOrderDetailPage');
  await app.sees('匿名用户');
  await app.seesNot('去评价');

  app = await openApp({
    as: 'receiver',
    again: true,
    route: 'OrderCommentPage',
    params: {order_id: seeded.finished, type: '1'},
  });
  await app.sees('纸鸢三月');
  await app.seesNot('订单标准图');
  await tap(app, '总体评价4星');
  await app.type('说说您的合作心得吧~', '沟通顺畅');
  await tap(app, '确认评价');
  await app.wait(2);
  // `review` is the releaser's, with 3 for the medium grade; `shop_review` is the one by the shop
  // that made the order.
  const {review, shop_review} = app.world.orders.find(({order_id}) => order_id === seeded.finished)!;
  expect([review, shop_review]).toMatchObject([
    {credit: 3, anonymous: true, images: [expect.any(String)]},
    {credit: 4, text: '沟通顺畅'},
  ]);
  // Each side must find both texts. The type comes once as a number and once as a string.
  for (const [as, type] of [
    ['receiver', 1],
    ['releaser', '0'],
  ] as const) {
    app = await openApp({as, again: true, route: 'OrderCommentLookPage', params: {order_id: seeded.finished, type}});
    await app.sees('沟通顺畅');
    await app.sees(/^花{300}$/);
  }
});

test('who has nothing to say sends a blank, once', async () => {
  const app = await openApp({
    as: 'releaser',
    route: 'ReleaseCommentPage',
    params: {order: {order_id: seeded.finished}},
  });
  await tap(app, '好评');
  await app.type('请展开说说对此订单的想法吧~', ' ');
  // Set after the form is filled, so it bears on the publishing alone. `hasReviewed` compares
  // trimmed texts, so a review of one blank is recognised by its stars.
  app.platform.weather.mode = 'swallowing';
  await tap(app, '发布');
  await app.sees('评价成功');
  expect(app.world.orders.find(({order_id}) => order_id === seeded.finished)!.review?.credit).toBe(5);
});

test('a form without an order closes and tells its opener', async () => {
  const callback = jest.fn();
  const app = await openApp({as: 'receiver', route: 'OrderCommentPage', params: {order_id: '999', type: 1, callback}});
  await app.wait(2);
  // `[[]]` means one call without arguments.
  expect([app.route, callback.mock.calls]).toEqual(['TabBarPage', [[]]]);
});

test('the other side comes first, and only the releaser judges in detail', () => {
  // Two of the three marks are left out on purpose: they still make rows, with 0 stars, so the
  // length stays 3.
  const record = {store_name: '苔与云雀花店', seval_credit: '4', seval_desccredit: '5', seval_deliverycredit: '3'};
  const shown = (type: unknown) =>
    reviewBlocks(record, type).map(({title, star_level, strating}) => [title, star_level, strating.length]);
  // For the releaser the shop's 4 comes first, without marks; type 1 swaps the two blocks.
  expect(shown('0')).toEqual([
    ['接单方（苔与云雀花店）的评价', 4, 0],
    ['我的评价', 5, 3],
  ]);
  expect(shown(1)).toEqual([
    ['鲜花经销商（苔与云雀花店）的评价', 5, 3],
    ['我的评价', 4, 0],
  ]);
});
