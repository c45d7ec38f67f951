/*
 * Runs the delivery form of one seeded order inside a simulated app and checks which goods reach
 * the micro-store once the order is placed. A test opens the app with a prepared world, changes
 * the switch, the price or the categories, and then calls the order helper, which taps through to
 * payment and reads the goods out of that same world. Expected prices are whole cents.
 */
import {seeded} from '../../../../standin/platform/orders/seeded';
import {openApp} from '../../../../test/openApp';

/** The form for an order of a shop that has a micro-store. */
const openForm = (photos = ['flowers/rose-red-11']) =>
  openApp({
    as: 'receiver',
    route: 'ThirdDeliveryPage',
    params: {order_id: seeded.taken},
    world(world) {
      for (const shop of world.shops) shop.agreed_deduction = true;
      const order = world.orders.find(({order_id}) => order_id === seeded.taken)!;
      // Replaces the photos the order came with, so an empty list gives an order without any.
      order.send_images = photos.map(name => ({name}));
    },
  });
/**
 * Waiting for the payment screen comes before reading the goods, because the order request has
 * been answered by then.
 */
async function order(app: Awaited<ReturnType<typeof openForm>>) {
  await app.tap(/^达达 ¥/);
  await app.tap('下 单');
  await app.tap('我已确认');
  await app.sees('支付方式');
  return app.world.nk_goods.map(({price, cat_ids}) => ({price, cats: cat_ids.length}));
}
/** What the shop gets for the order, not what the releaser's customer paid. */
const suggested = (app: Awaited<ReturnType<typeof openForm>>) =>
  app.world.orders.find(({order_id}) => order_id === seeded.taken)!.order_amount;

test('finished flowers go on sale in the categories and at the price of the shop', async () => {
  const app = await openForm();
  await app.sees('请选择');
  await app.type('售卖价', '12345.6');
  // 12345.6 lies above the cap, so the field falls back to the cap itself.
  expect(app.screen.getByLabelText('售卖价').props.value).toBe('9999.99');
  await app.tap('店铺中分类');
  await app.tap('生日');
  await app.tap('日常花束');
  await app.tap('查看');
  await app.sees('已选择2个分类');
  await app.tap('确定');
  await app.tap('确定');
  await app.sees('生日、日常花束');
  // Switched off and on again, it keeps what was entered.
  const name = /^转为商品/;
  await app.turn(name, false);
  await app.seesNot('生日、日常花束');
  await app.turn(name, true);
  await app.sees('生日、日常花束');
  // 9999.99 yuan are 999999 cents.
  expect(await order(app)).toEqual([{price: 999999, cats: 2}]);
});

test('an untouched price is the suggested one; a switched-off shop sells nothing', async () => {
  let app = await openForm();
  expect(await order(app)).toEqual([{price: suggested(app), cats: 0}]);
  // A fresh app, since the first one already holds the goods of the order just made.
  app = await openForm();
  await app.turn(/^转为商品/, false);
  expect(await order(app)).toEqual([]);
});

test('flowers without a photo or a price do not go on sale', async () => {
  expect(await order(await openForm([]))).toEqual([]);
  const app = await openForm();
  await app.type('售卖价', '');
  expect(await order(app)).toEqual([]);
});

test('a shop without a micro-store is not asked', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'ThirdDeliveryPage',
    params: {order_id: seeded.taken},
    world(world) {
      for (const shop of world.shops) Object.assign(shop, {agreed_deduction: true, nk_shop_id: 0});
    },
  });
  // The tip row shows that the form is drawn; without this wait the switch could be missing merely
  // because nothing is there yet.
  await app.sees('添加小费');
  expect(app.screen.queryByText(/^转为商品/)).toBeNull();
  expect(await order(app)).toEqual([]);
});
