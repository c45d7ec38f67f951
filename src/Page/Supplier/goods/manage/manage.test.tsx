/*
 * Runs the supplier's goods page inside a whole app, tapping by label and then checking both the
 * screen and the goods in app.world. The tests cover changes in bulk, answers that arrive out of
 * order, and a page opened without a line. Within a test each step builds on the stocks and
 * choices left by the one before, so steps cannot be moved freely.
 */
import {buys} from '../../../../../test/mall';
import {type App, openApp} from '../../../../../test/openApp';

const rose = '高原多头玫瑰';
/**
 * Finds the goods anew at each call, so the result shows the world as it is then.
 */
const specsOf = (app: App) => app.world.goods.find(({goods_name}) => goods_name === rose)!.specs;

test('twelve prices rise at once, specs leave the shelf, and a corrected stock brings no sold piece back', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSGoodsManagePage'});
  // Keeps the bare numbers, which stay as they were when the specs change.
  const before = specsOf(app).map(({goods_amount}) => goods_amount);
  await app.tap(`批量改价${rose}`);
  await app.at('ModifyStockPage');
  await app.tap('批量设置');
  await app.type('调整值', '8');
  await app.tap('确定');
  await app.settle(600);
  await app.tap('确认');
  await app.sees('修改成功');
  // Prices are whole cents and the typed 8 is a percentage: 1255 would become 1355.4 and be
  // rounded to 1355.
  expect(specsOf(app).map(({goods_amount}) => goods_amount)).toEqual(before.map(cents => Math.round(cents * 1.08)));

  await app.tap('展开全部12个规格');
  for (const of of ['【A级】10枝', '【A级】20枝', '【A级】50枝']) {
    await app.tap(`下架${rose}${of}`);
    await app.tap('确定');
    await app.settle(1000);
  }
  expect(specsOf(app).filter(({goods_status}) => goods_status === 2)).toHaveLength(3);

  // Skips the three specs of grade A; first is the one whose stock is typed below.
  const [, , , first, second] = specsOf(app);
  await app.tap(`批量改库存${rose}`);
  await app.type(`${rose}【B级】（10枝）当前库存：`, '35');
  expect(buys('10001', {goods_id: second!.goods_id, count: 5})).toBe('');
  // The line that comes back brings the present stocks under what was typed.
  app.host.setOnline(false);
  await app.settle(600);
  app.host.setOnline(true);
  await app.settle(600);
  await app.tap('确认');
  await app.sees('修改成功');
  // 35 was typed. The other had 41 and lost five to the purchase, so saving must not write the 41
  // back.
  expect([first!.stock, second!.stock]).toEqual([35, 36]);
  await app.sees('库存36');

  // More than there is: none is left, and none is owed.
  await app.tap(`批量改库存${rose}`);
  await app.tap('批量设置');
  await app.tap('增减');
  await app.tap('减少');
  await app.type('调整值', '36');
  await app.tap('确定');
  await app.settle(600);
  await app.tap('确认');
  await app.sees('修改成功');
  // Taking off 36 brings the fourth from 35 and the fifth from 36 both to 0, and the last from 62
  // to 26.
  expect(specsOf(app).map(({stock}) => stock)).toEqual([0, 0, 0, 0, 0, 6, 14, 15, 16, 24, 25, 26]);
  expect(buys('10001', {goods_id: second!.goods_id, count: 1})).toBe('该花材已售完');
});

test('rows and counts belong to the last choice, however late the answers before it are', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSGoodsManagePage'});
  const {weather} = app.platform;
  await app.sees('粉色康乃馨');
  // Sets the delay before the tap, so that the requests of that tap are the ones held up.
  const late = async (tap: () => Promise<void>, delay: number) => {
    weather.delay = delay;
    await tap();
  };
  // The delays shrink from 3000 to 0, so the first choice is answered last. Settling for 4000
  // outlasts them all and gives a late answer its chance to overwrite the rows.
  await late(() => app.press('玫瑰'), 3000);
  await late(() => app.press('草花'), 2000);
  await late(() => app.press('全部'), 1000);
  await app.type('搜索商品名称', '百合');
  await late(() => app.submit('搜索商品名称'), 0);
  await app.settle(4000);
  await app.sees('白百合');
  await app.seesNot('粉色康乃馨');
  await app.seesNot(rose);
  // The same word again shows what has changed meanwhile.
  const [lily] = app.world.goods.find(({goods_name}) => goods_name === '白百合')!.specs;
  expect(buys('10001', {goods_id: lily!.goods_id, count: 5})).toBe('');
  await app.submit('搜索商品名称');
  await app.sees('库存55');

  // The same race between the two kinds: the slow answer for consumables must not show among the
  // flowers.
  await late(() => app.press('耗材'), 3000);
  await late(() => app.press('花材'), 0);
  await app.settle(4000);
  await app.sees('白百合');
  await app.seesNot('雾面包装纸');
});

test('counts and categories come with the line, as the goods do', async () => {
  const app = await openApp({as: 'supplier'});
  // Goes offline before the page opens, so its first reading fails. Nothing is tapped after the
  // line returns; the page has to read again by itself.
  app.host.setOnline(false);
  await app.open('HcSGoodsManagePage');
  await app.seesNot('审核中(1)');
  app.host.setOnline(true);
  await app.sees('审核中(1)');
  await app.sees('玫瑰');
});
