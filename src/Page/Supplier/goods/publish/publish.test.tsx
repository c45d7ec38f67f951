/*
 * Plays publishing and changing goods through the running app: `app` taps and types, while
 * `app.world` is the server's side, to be set up and checked. The first two tests cover the
 * settings that must be made before publishing, and new goods on their way through the review to a
 * sale. The last two change saved goods while a buyer takes pieces, and expect the stock to keep
 * those sales. Within a test each step builds on the ones before, so their order counts.
 */
import {act} from '@testing-library/react-native';
import {album, buys, fill} from '../../../../../test/mall';
import {openApp} from '../../../../../test/openApp';
import {EventName_ReceivePush, emit} from '../../../../host/events';
import {getRouteIndex} from '../../../../navigation';

/**
 * Three pictures, the least that `spuRules` lets through.
 */
const flowers = ['tulip-red-9', 'tulip-pink-9', 'tulip-white-9'];

test('who sells everywhere switches the carriers on first, and can publish then', async () => {
  const app = await openApp({as: 'supplier'});
  await app.wait(1);
  const own = app.world.wholesalers.find(({supplier_id}) => supplier_id === '301')!;
  // Leaves the carriers as the one setting still to be made, so the question about them is the one
  // to come up.
  own.city_logistics_open = false;
  // The screen opens without a line, so the question can appear only after the line is back.
  app.host.setOnline(false);
  await app.open('HcSSelectGoodsPage');
  await app.settle(600);
  app.host.setOnline(true);
  await app.sees('完成并开启配送设置，即可发布管理商品，接取海量花材订单！');
  await app.tap('去开启');
  await app.settle(600);
  // It is asked once, and not above the very settings.
  app.host.setOnline(false);
  await app.settle(600);
  app.host.setOnline(true);
  await app.settle(600);
  await app.seesNot('去开启');
  await app.turn('物流', true);
  await app.tap('确定');
  await app.tap('返回');
  await app.settle(600);
  await app.at('HcSSelectGoodsPage');
  await app.seesNot('去开启');
  // A search without a line does not say that there is no such category.
  app.host.setOnline(false);
  await app.type('请输入关键字进行搜索', '郁金');
  await app.submit('请输入关键字进行搜索');
  await app.settle(600);
  await app.seesNot('暂无相关分类');
  app.host.setOnline(true);
  // The first one that is answered opens the column in which it has found something.
  await app.sees('郁金香');
  // One that finds nothing leaves it open.
  await app.type('请输入关键字进行搜索', '仙人掌');
  await app.submit('请输入关键字进行搜索');
  await app.sees('暂无相关分类');
  await app.seesNot('郁金香');
  await app.type('请输入关键字进行搜索', '');
  await app.sees('郁金香');
});

test('a new wholesaler is led from one setting to the next, and its flowers through the review to the first buyer', async () => {
  const app = await openApp({as: 'citySupplier'});
  await app.wait(1);
  await app.open('HcSSelectGoodsPage');
  // The settings are asked for one after the other: the address, then delivery, then the packing
  // fee. Each question shows up when the one before has been settled.
  await app.sees('完成店铺地址设置，即可发布管理商品，接取海量花材订单！');
  await app.tap('去开启');
  await app.at('HcSStoreAddressPage');
  await app.tap('请选择店铺地址');
  await app.tap('西湖区文化广场');
  await app.tap('保存');
  await app.wait(2);

  await app.sees('完成并开启配送设置，即可发布管理商品，接取海量花材订单！');
  await app.tap('去开启');
  await app.settle(600);
  await app.turn('自提', true);
  await app.sees('是否开启买家自提？');
  await app.tap('确定');
  await app.tap('返回');
  await app.settle(600);

  await app.sees('完成打包费设置，即可发布管理商品，接取海量花材订单！');
  await app.tap('去开启');
  await app.sees('未进行打包费设置，用户将无法下单!');
  await app.tap('创建打包费');
  await app.tap('请选择城市');
  await app.tap('全选浙江省');
  // The button carries a number in brackets; the pattern accepts whatever number it is.
  await app.tap(/^确定\(\d+\)$/);
  await fill(app, {纸箱长度: '40', 纸箱宽度: '30', 纸箱高度: '25', 最小公斤: '0.1', 最大公斤: '10', 费用: '3'});
  await app.tap('保存');
  await app.wait(3);
  await app.tap('返回');
  await app.settle(600);

  await app.tap('红玫瑰');
  // What is ticked in another column is not chosen.
  await app.tap('百合');
  await app.tap('去填写花材信息');
  await app.sees('请选择商品');
  await app.tap('玫瑰');
  await app.tap('去填写花材信息');
  await app.settle(600);
  album(...flowers);
  await app.tap('添加图片');
  // What there is to choose from is asked for again when it did not come with the sheet.
  app.platform.weather.mode = 'failing';
  await app.tap('新增规格');
  await app.tap('请选择花材规格');
  await app.sees('数据获取失败，请稍后再试');
  app.platform.weather.mode = 'fine';
  album('tulip-red-9');
  await app.tap('添加图片');
  await app.tap('请选择花材规格');
  await app.tap('确定');
  await app.tap('请选择单位');
  await app.tap('确定');
  await app.settle();
  // The word 驳回 among the defects gets the spec refused further down. The stock of 50 is counted
  // again at the end of the test.
  await fill(app, {请输入零售价: '20', 请输入库存: '50', 请输入重量: '1', 请输入单位数量: '20', 请输入缺点: '驳回'});
  await app.tap('保存');
  await app.tap('提交');
  // The goods have a name already, so the rule for search words is the first one to fail.
  await app.sees('请添加搜索关键词');
  await app.tap('+添加');
  await app.type('请输入关键字', '红玫瑰');
  await app.tap('确定');
  // A spec that was left half changed is found, and opened.
  await app.tap('编辑');
  await app.type('请输入重量', '');
  await app.leaveDialog();
  await app.tap('提交');
  await app.sees('规格1：请输入重量');
  // The sheet was opened along with the message, so the weight can be typed without tapping the
  // spec first.
  await app.type('请输入重量', '1');
  await app.tap('保存');
  await app.tap('提交');
  await app.settle(1200);
  await app.sees('已提交审核');
  const item = app.world.goods.at(-1)!;
  // Status 3 is `Examine`: submitted, but not for sale yet.
  expect(item).toMatchObject({goods_name: '红玫瑰', search_keyword: ['红玫瑰'], specs: [{goods_status: 3}]});

  // Refused, which shows as soon as the phone tells of it: the row says why; without the word it passes.
  await app.tap('返回商品列表');
  // No goods list was open, so the confirming page took the other way, which removes the screen
  // for choosing a category and opens the list.
  expect(getRouteIndex('HcSSelectGoodsPage')).toBe(-1);
  await app.sees('审核中(1)');
  await app.wait(61);
  // The event comes from outside React; `act` lets the updates it sets off finish before the next
  // step.
  await act(async () => emit(EventName_ReceivePush, {}));
  await app.tap('被驳回(1)');
  await app.sees(/驳回原因：商品信息不符合发布规范/);
  await app.tap(/^编辑红玫瑰【A级】/);
  await app.settle(100);
  await app.type('请输入缺点', '刺多');
  await app.tap('保存');
  await app.sees('保存并提审');
  await app.wait(61);
  // Position 2 is `WaitList`: through the review but not on sale, the status in which 上架 is
  // offered.
  await app.open('HcSGoodsManagePage', {atIndex: 2});
  await app.tap(/^上架红玫瑰/);
  await app.tap('确定');
  await app.sees('已上架');
  const goods_id = item.specs[0]!.goods_id;
  expect(buys('10001', {goods_id, count: 2})).toBe('');
  // Who picks up the goods pays no freight. The packing fee typed as 3 stands here as 300, in
  // hundredths.
  expect(app.world.mall_orders.at(-1)).toMatchObject({way: 'pickup', freight: 0, packing: 300, order_type: 9});
  // 50 pieces were typed in and 2 are bought, which leaves 48.
  expect(item.specs[0]!.stock).toBe(48);
});

test('saved goods: chosen specs change together, leave the shelf together, and the item goes with them', async () => {
  const app = await openApp({as: 'supplier'});
  await app.wait(1);
  // Looks the goods up at each call, so it gives undefined once they are deleted.
  const item = () => app.world.goods.find(({goods_common_id}) => goods_common_id === '6101');
  await app.open('HcSPublishGoodsMainPage', {goods_common_id: '6101'});
  await app.sees(/主图已调整为轮播图第一张/);
  await app.tap('知道了');
  await app.settle(600);
  await app.tap('批量设置');
  // Just the first of the two specs is ticked; the second shows later that it was left alone.
  await app.tap(/^【A级】卡罗拉红玫瑰/);
  await app.tap('设置价格和库存');
  await app.settle(600);
  await fill(app, {'零售价格：调整值': '5', '零售库存：调整数量': '10'});
  // Pieces that are sold meanwhile don't come back.
  for (const goods_id of ['9001', '9002']) expect(buys('10001', {goods_id, count: 2})).toBe('');
  await app.tap('确定');
  await app.sees('保存成功');
  // The first spec had 120 pieces: 2 sold and 10 added make 128. The second was not chosen and
  // only loses its 2 sold pieces, from 80 to 78.
  expect(item()!.specs).toMatchObject([
    {goods_amount: 2730, stock: 128, goods_status: 1},
    {goods_amount: 1900, stock: 78, goods_status: 1},
  ]);

  await app.settle(600);
  await app.tap('批量下架');
  await app.tap('一键下架');
  await app.sees('已下架');
  expect(item()!.specs.map(({goods_status}) => goods_status)).toEqual([2, 2]);
  // This button appears only now that both specs are off the shelf.
  await app.tap('删除商品');
  await app.tap('确定');
  await app.settle(1500);
  expect(item()).toBeUndefined();

  // The last spec takes the item along, also when the answer gets lost.
  const last = app.world.goods.find(({specs}) => specs.length === 1)!;
  // Status 2, since a spec on sale has no button for deleting.
  last.specs[0]!.goods_status = 2;
  await app.open('HcSPublishGoodsMainPage', {goods_common_id: last.goods_common_id});
  app.platform.weather.mode = 'swallowing';
  await app.tap('删除');
  await app.tap('确定');
  await app.sees('网络不稳定，没有收到结果，请以页面上的最新状态为准');
  // The answer to the deletion is lost, but the reading after it finds no goods, and so the screen
  // closes by itself.
  await app.at('TabBarPage');
  expect(app.world.goods).not.toContain(last);
});

test('pieces that are sold while the goods are edited stay sold, also when the page was read again meanwhile', async () => {
  const app = await openApp({
    as: 'supplier',
    route: 'HcSPublishGoodsMainPage',
    params: {goods_common_id: '6101'},
    // Free shipping is on from the start, so there is something to switch off.
    world: ({goods}) => void Object.assign(goods[0]!, {is_exempt: true, exempt_nums: 20}),
  });
  const item = () => app.world.goods.find(({goods_common_id}) => goods_common_id === '6101');
  await app.tap('知道了');
  expect(buys('10001', {goods_id: '9001', count: 2})).toBe('');
  await app.turn('包邮', false);
  await app.sees('保存成功');
  // The page was read with 120 pieces, before the sale. That 118 remain shows that the switch was
  // applied to the goods as they were at sending.
  expect(item()).toMatchObject({is_exempt: false, specs: [{stock: 118}, {stock: 80}]});

  await app.settle(600);
  await app.tap('编辑基本信息');
  await app.type('商品名称：', '卡罗拉玫瑰');
  // Sold while the sheet is open; the line then drops and returns, so the page behind it is read
  // again while the copy in the sheet stays older.
  expect(buys('10001', {goods_id: '9001', count: 2})).toBe('');
  app.host.setOnline(false);
  await app.settle(600);
  app.host.setOnline(true);
  await app.settle(600);
  await app.tap('保存');
  await app.sees('保存成功');
  // 118 less 2 makes 116: the new name arrives, and the older count in the sheet does not
  // overwrite the stock.
  expect(item()).toMatchObject({goods_name: '卡罗拉玫瑰', specs: [{stock: 116}, {stock: 80}]});
});
