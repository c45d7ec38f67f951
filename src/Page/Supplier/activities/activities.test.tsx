/*
 * Drives the app as a supplier through the activity screens and checks both what the screen says
 * and what the mall's world holds. The first test follows one entry through its whole life, so its
 * steps depend on each other: every order placed uses up stock and the buyer's limit for the steps
 * after it. The others cover the price a buyer is quoted and how the category screens behave when
 * the server is slow or fails.
 */
import {asksMall, buys, fill} from '../../../../test/mall';
import {openApp} from '../../../../test/openApp';

test('goods are entered, refused, corrected, taken off the shelf and put back on it', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSActivePage'});
  // Looks up the newest entry at each call, so it must be called after the step that is to be
  // checked.
  const entry = () => app.world.activity_entries.at(-1)!;
  await app.tap('限时抢购');
  await app.settle(600);
  await app.tap('添加商品');
  await app.settle(600);
  await app.tap('下一步');
  await app.sees('请选择参加活动的商品');
  await app.tap('红玫瑰');
  // These take part already.
  await app.settle(600);
  expect(app.screen.getByLabelText('卡罗拉红玫瑰(B级 20枝)')).toBeDisabled();
  await app.tap('确定');
  await app.sees(/^已选商品共/);
  await app.tap('查看明细');
  await app.sees('暂无选中商品');

  await app.tap('多头玫瑰');
  await app.tap('高原多头玫瑰(D级 10枝)');
  await app.tap('高原多头玫瑰(D级 20枝)');
  await app.tap('确定');
  await app.tap('查看明细');
  await app.settle(600);
  await app.tap('清空');
  // Clearing emptied the choice, so going on is refused just as it was at the start.
  await app.tap('下一步');
  await app.sees('请选择参加活动的商品');
  await app.tap('多头玫瑰');
  await app.tap('高原多头玫瑰(D级 10枝)');
  await app.tap('高原多头玫瑰(D级 20枝)');
  await app.tap('确定');
  await app.tap('下一步');
  await app.settle(600);
  // Several goods can stand on this screen, so each field's label begins with the name and size of
  // its goods.
  const of = (label: string, text: string) => fill(app, {[`高原多头玫瑰(D级 10枝)${label}`]: text});
  await app.tap('删除高原多头玫瑰(D级 20枝)');
  await app.sees('删除成功');
  await app.tap('提交报名');
  await app.sees('请输入活动价');
  // Equal to the listed price of 9.90 and therefore refused below; 9.8 is low enough to be sent.
  await of('活动价', '9.9');
  await app.turn('高原多头玫瑰(D级 10枝)限购', true);
  await app.tap('提交报名');
  await app.sees('请输入限购数量');
  await of('限购数量', '3');
  await of('活动库存', '8');
  await app.tap('提交报名');
  await app.sees(/活动价必须低于原价9.90元/);
  await of('活动价', '9.8');
  await app.tap('提交报名');
  await app.wait(2);
  await app.at('HcSActivityGoodsPage');
  // The world keeps prices in cents: 9.8 was typed and 980 is stored.
  expect(entry()).toMatchObject({active_id: '2', price: 980, limit: 3, stock: 8, acg_check: 2});

  // Hardly cheaper than usual: the platform declines.
  await app.wait(61);
  await app.tap('审核失败');
  await app.tap('重新提交高原多头玫瑰');
  await fill(app, {活动价: '6.5'});
  await app.tap('确定');
  await app.sees('操作成功');
  await app.wait(61);
  await app.tap('审核通过');
  await app.sees('￥6.50');
  const {goods_id} = entry();
  const price = () => app.world.mall_orders.at(-1)!.goods[0]!.price;
  // Three pieces are within the limit of 3, so each costs 6.50.
  expect([buys('10001', {goods_id, count: 3}), price()]).toEqual(['', 650]);
  // Four are more than the limit, and the whole order goes at the listed 9.90.
  expect([buys('10001', {goods_id, count: 4}), price()]).toEqual(['', 990]);
  await app.type('请输入搜索关键词', '多头');
  await app.submit('请输入搜索关键词');
  // Of the stock of 8, the three sold at the activity's price are gone; the four at the listed
  // price took none.
  await app.sees(/库存\(5\)/);

  await app.tap('下架高原多头玫瑰');
  await app.tap('确定');
  await app.sees('已下架');
  expect([buys('10001', {goods_id, count: 3}), price()]).toEqual(['', 990]);
  await app.tap('修改高原多头玫瑰');
  await app.tap('确定');
  await app.wait(61);
  // 10001 has had the three that the sale allows a buyer.
  expect([buys('10002', {goods_id, count: 3}), price()]).toEqual(['', 650]);
  await app.tap('待审核');
  await app.sees('暂无活动商品');
  await app.tap('审核通过');
  await app.tap('删除高原多头玫瑰');
  await app.tap('确定');
  await app.sees('删除成功');
  expect(app.world.activity_entries.some(each => each.goods_id === goods_id)).toBe(false);
});

test('an activity never makes goods dearer than they are listed', async () => {
  await openApp({as: 'supplier'});
  const price = () =>
    asksMall<{price: string}>('10001', 'standin/mall_price', {goods_id: '9008', count: 2}).data?.price;
  expect(price()).toBe('14.04');
  // The listed price drops to 12, below the 14.04 quoted before, and the quote follows it down.
  const goods_info = [{goods_id: '9008', goods_amount: '12', group_purchase_amount: '10'}];
  asksMall('10003', 'hc_supplier_api_GoodsNew_editPrice', {goods_info});
  expect(price()).toBe('12.00');
});

test('varieties that did not come can be asked for again', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSMersendTypePage'});
  await app.sees('红玫瑰');
  app.platform.weather.mode = 'failing';
  await app.tap('百合');
  await app.sees('服务器开小差了，请稍后再试');
  app.platform.weather.mode = 'fine';
  await app.tap('点击重新加载');
  await app.sees('白百合');
});

test('what stood below another category last time is only seen, until the server answers or fails', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSMersendTypePage'});
  const {weather} = app.platform;
  await app.tap('百合');
  await app.sees('粉百合');
  weather.delay = 1000;
  await app.open('HcSSelectGoodsPage');
  await app.sees('粉百合');
  // While the answer is awaited, the remembered name is mere text; it can't be picked as a radio
  // button.
  expect(app.screen.queryByRole('radio', {name: '粉百合'})).toBeNull();
  await app.settle(3000);
  await app.seesNot('粉百合');
  await app.tap('百合');
  await app.settle(3000);
  await app.sees('粉百合');
  Object.assign(weather, {mode: 'failing', delay: 0});
  await app.open('HcSSelectGoodsPage');
  await app.sees('服务器开小差了，请稍后再试');
  await app.seesNot('粉百合');
});
