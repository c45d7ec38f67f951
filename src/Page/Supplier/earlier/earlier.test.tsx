/*
 * Drives the one-page form and the quick edit through the running app and checks both what the
 * screens say and what the test world holds afterwards. The first test alters the world while a
 * form is open, to prove that saving does not undo it. The other two publish flowers and
 * consumables, meeting the refusals on the way before the goods go through.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {album, buys, fill} from '../../../../test/mall';
import {type App, openApp} from '../../../../test/openApp';

/**
 * Searches the specs of all goods, for `goods_id` belongs to one spec and `goods_common_id` to the
 * goods as a whole.
 */
const specOf = (app: App, id: string) =>
  app.world.goods.flatMap(({specs}) => specs).find(({goods_id}) => goods_id === id)!;

test('goods that are saved as they were stay so, with what was sold and changed meanwhile', async () => {
  const app = await openApp({as: 'supplier'});
  const goods = app.world.goods.find(({goods_common_id}) => goods_common_id === '6101')!;
  const item = () => JSON.stringify(goods);
  await app.open('HcSPublishGoodsFormPage', {goods_common_id: '6101', cate_id: '10101'});
  await app.settle(600);
  // Sold after the form was read, so the form holds an outdated stock that the save must not write
  // back.
  expect(buys('10001', {goods_id: '9001', count: 3})).toBe('');
  // Another window adds a spec, bundles another one anew, turns the pictures round and ships free of charge.
  const {specs, media} = goods;
  specs[1]!.goods_number = 33;
  specs.push({...specs[0]!, goods_id: '9999', goods_number: 10, goods_status: 3});
  Object.assign(goods, {media: [...media].reverse(), is_exempt: true, exempt_nums: 7});
  // Taken after the changes from outside: equal text at the end means that the save kept the new
  // spec, the turned pictures and the lower stock.
  const before = item();
  await app.tap('提交');
  await app.sees('修改成功');
  expect(item()).toBe(before);

  // A new row begins empty, also where a deleted one stood.
  await app.open('HcSPublishGoodsFormPage', {goods_common_id: '6101', cate_id: '10101'});
  await app.tap('删除规格1');
  await app.tap('+新增');
  expect(app.screen.getAllByPlaceholderText('最小').map(({props}) => props.value)).toEqual(['50', '60', '']);

  // The same from the list, where only the price is changed.
  await app.open('HcSGoodsListPage');
  await app.type('搜索商品名称', '卡罗拉');
  await app.submit('搜索商品名称');
  await app.seesNot('白百合');
  // The same word again shows what has changed meanwhile.
  expect(buys('10001', {goods_id: '9001', count: 1})).toBe('');
  await app.submit('搜索商品名称');
  await app.sees('库存：116');
  await app.tap('快捷修改');
  await app.settle(600);
  expect(buys('10001', {goods_id: '9001', count: 3})).toBe('');
  // `media` is still the first order, because only a copy of it was reversed above.
  Object.assign(goods, {media: [...media, 'material/rose-red-4'], exempt_nums: 8});
  await app.type('零售价(元)：', '27.5');
  await app.tap('确认修改');
  await app.at('HcSGoodsListPage');
  // The edit page was opened at a stock of 116 and 3 were sold since, so 113 has to remain, while
  // the typed 27.5 is stored as 2750.
  expect(specOf(app, '9001')).toMatchObject({stock: 113, goods_amount: 2750, goods_status: 1});
  expect(goods).toMatchObject({media: [...media, 'material/rose-red-4'], is_exempt: true, exempt_nums: 8});

  // What leaves one tab stands in the other.
  await app.tap('下架');
  await app.tap('确定');
  await app.wait(3); // The notice says the same as the tab.
  await app.tap('已下架');
  await app.tap('上架');
  await app.sees('确认上架该商品吗？');
});

test('flowers published on one page wait for their review', async () => {
  const app = await openApp({as: 'supplier'});
  await app.open('HcSPublishGoodsFormPage', {cate_id: '10101', thirdCate: {cate_id: '10101', cate_name: '红玫瑰'}});
  await app.tap('确定使用');
  await app.tap('删除规格3');
  await app.tap('删除规格2');
  const missing = async (text: string) => {
    await app.tap('提交');
    await app.sees(text);
  };
  await app.type('规格1零售价', '');
  await missing('请设置零售价');
  await fill(app, {规格1库存: '030', '规格1重量(kg)': '0.8', 规格1零售价: '18.8', 规格1单位: '20'});
  await missing('请上传商品主图');
  album('tulip-red-9');
  await app.wait(0.6);
  // Both empty grids offer a button with this label; the first one on the page belongs to the main
  // picture.
  await act(async () => void fireEvent.press(app.screen.getAllByLabelText(/^添加图片/)[0]!));
  await app.settle(600);
  await missing('请上传商品图');
  album('tulip-pink-9');
  await app.tap('添加图片');
  await app.settle(600);
  await app.tap('提交');
  await app.at('HcSCheckGoodsPage');
  // The typed '030', '0.8' and '18.8' are stored as 30, 800 and 1880.
  expect(app.world.goods.at(-1)).toMatchObject({
    goods_name: '红玫瑰',
    specs: [{specifications: 'A', goods_amount: 1880, stock: 30, weight: 800, goods_status: 3}],
  });
});

test('consumables have sizes, a property of their own and a least quantity, which buyers are held to', async () => {
  const app = await openApp({as: 'supplier'});
  const type = '2';
  await app.open('HcSPublishGoodsFormPage', {
    cate_id: '20101',
    type,
    thirdCate: {cate_id: '20101', cate_name: '雾面纸'},
  });
  await fill(app, {'规格1重量(kg)': '2500', 规格1规格名称: '二十张装', 规格1库存: '40', 规格1零售价: '12.5'});
  await app.tap('提交');
  await app.sees('请设置起批量');
  // The keyword is emptied on purpose: the goods are then expected to carry their own name as the
  // keyword.
  await fill(app, {规格1起批量: '2', 名称: '颜色', 内容: '奶油白', '搜索关键字：': ''});
  // The first button left moves on by itself, from the spec's picture to the main one and then to
  // the others, as a grid for one picture offers none once it is filled.
  for (const _picture of ['of the size', 'main', 'another']) {
    album('tulip-red-9');
    await app.wait(0.6);
    await act(async () => void fireEvent.press(app.screen.getAllByLabelText(/^添加图片/)[0]!));
    await app.settle(600);
  }
  await app.tap('提交');
  await app.at('HcSCheckGoodsPage');
  const item = app.world.goods.at(-1)!;
  const [{attr_id} = {attr_id: ''}] = app.world.goods_attributes;
  expect(item).toMatchObject({
    ...{goods_name: '雾面纸', search_keyword: ['雾面纸']},
    specs: [{specifications: '二十张装', weight: 2500, min_purchase_quantity: 2, custom: {attr_id, value: '奶油白'}}],
  });
  // The state is set by hand so that the purchase is judged by the least quantity alone: 1 is
  // refused and 2 goes through.
  item.specs[0]!.goods_status = 1;
  const {goods_id} = item.specs[0]!;
  expect(buys('10001', {goods_id, count: 1})).toBe('该商品2件起批');
  expect(buys('10001', {goods_id, count: 2})).toBe('');
});
