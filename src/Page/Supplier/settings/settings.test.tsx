/*
 * Drives the supplier's settings screens through the running app and checks the outcome in two
 * places: the wholesaler's record in the simulated world and the price that a buyer is quoted
 * afterwards. Taps and typed text make the changes, `stall` reads what was kept, and `priceFor`
 * asks as a buyer. Each test opens its own app, but the steps within a test build on one another,
 * so their order matters.
 */
import {asksMall, fill} from '../../../../test/mall';
import {type App, openApp} from '../../../../test/openApp';

const ROSES = '9001';
/**
 * Gives the freight, or the message when no freight came back, so the same helper can check a
 * price and a refusal.
 */
const priceFor = (member: string, count: number, goods_id = ROSES) => {
  const {data, msg} = asksMall<{freight: string; ways: {way: string}[]}>(member, 'standin/mall_price', {
    goods_id,
    count,
  });
  return data?.freight ?? msg;
};
/**
 * Looks the record up anew on each call. The `!` takes the id for granted: with an unknown one the
 * first property read fails the test.
 */
const stall = (app: App, id = '301') => app.world.wholesalers.find(({supplier_id}) => supplier_id === id)!;

/** Chooses the city for the rule whose row is asked. */
async function chooseCity(app: App, row: string, province: string, city: string) {
  await app.tap(row);
  await app.tap(province);
  await app.tap(city);
  // The button carries the number of chosen cities, so the pattern accepts any count.
  await app.tap(/^确定\(\d+\)$/);
  await app.settle(600);
}

test('a template asks for all that a carrier costs, and buyers in each city pay that', async () => {
  const app = await openApp({
    as: 'supplier',
    // Empties every wholesaler's freight, so the first quote is a refusal and later prices can
    // come only from the template made below.
    world: ({wholesalers}) => {
      for (const each of wholesalers) each.freight = [];
    },
  });
  expect(priceFor('10001', 1)).toBe('商家暂不支持发货到您所在的城市');
  await app.open('HcSLogisticsSetPage');
  await app.tap('创建');
  await app.tap('请选择物流公司');
  await app.tap('云程花运');
  await chooseCity(app, '请选择配送区域', '浙江省', '杭州市');
  // Besides the message it checks that nothing was kept, so a refused form cannot have left half a
  // template behind.
  const refused = async (text: RegExp) => {
    await app.tap('创建');
    await app.sees(text);
    expect(stall(app).freight).toEqual([]);
  };
  await refused(/第1个配送区域请输入完整的运费/);
  // With these values five kilograms cost 18 for the first 3 and four steps of 0.5 at 2.25 each,
  // which makes the 27.00 expected below. Two kilograms stay within the first weight and cost 18.
  await fill(app, {第1个区域首重: '3', 第1个区域首重运费: '18', 第1个区域续重: '0.5', 第1个区域续重运费: '2.25'});
  // These two taps leave no way of paying chosen, which the next refusal needs. The tap after it
  // turns 寄付 on again.
  await app.tap('到付');
  await app.tap('寄付');
  await refused(/第1个配送区域请选择付款方式/);
  await app.tap('寄付');

  await app.tap('新增');
  await chooseCity(app, '请选择配送区域', '浙江省', '杭州市');
  await fill(app, {第2个区域首重: '3', 第2个区域首重运费: '24', 第2个区域续重: '1', 第2个区域续重运费: '6'});
  // The first rule already holds this city; in two rules it would have two prices.
  await refused(/杭州市不能同时出现在两个配送区域中/);
  // The row now bears the city's name, so that text opens it. Tapping the city in the list takes
  // it out again, and 确定(1) shows that a single area is left, not two.
  await app.tap('杭州市');
  await app.tap('浙江省');
  await app.tap('杭州市');
  await app.tap('继续选择');
  await app.tap('全选北京市');
  await app.tap('确定(1)');
  await app.settle(600);
  await app.turn(/^包邮：/, true);
  await app.tap('达到设定金额时包邮');
  await app.type('第2个区域包邮门槛金额', '500');
  await app.tap('创建');
  await app.at('HcSLogisticsSetPage');
  // Two kilograms, then five: begun half kilograms count whole.
  expect([2, 5].map(count => priceFor('10001', count))).toEqual(['¥18.00', '¥27.00']);
  // This buyer falls under the second rule: six kilograms cost 24 for the first 3 and 6 for each
  // of the other three, so 42. Twenty pieces reach the threshold of 500 and travel free.
  expect([6, 20].map(count => priceFor('10010', count))).toEqual(['¥42.00', '¥0.00']);

  await app.tap('修改云程花运');
  await app.settle(600);
  await app.tap('寄付');
  await app.tap('确认修改');
  await app.at('HcSLogisticsSetPage');
  // With 寄付 switched off this buyer pays on arrival, so the quote holds that word and no amount.
  expect(priceFor('10010', 6)).toBe('到付');
  await app.tap('禁用云程花运');
  await app.tap('确定');
  await app.sees('已禁用');
  // A disabled template counts as none: the refusal is the one from before it was made.
  expect(priceFor('10001', 1)).toBe('商家暂不支持发货到您所在的城市');
});

test.each([
  ['HcSDeliveryFeePage', {}, '保存'],
  ['HcSStartingPricePage', {}, '保存'],
  ['HcSStoreAddressPage', {}, '保存'],
  ['HcSPackagFeeEditPage', {pack_fee_id: '6713'}, '保存'],
] as const)('%s: what did not load is asked again; saved unchanged it stays as it was', async (route, params, save) => {
  const app = await openApp({as: 'cityStall'});
  // Taken as text before the screen opens, so the comparison at the end covers the whole record. A
  // value that merely changed its type, such as '5' to 5, would show as well.
  const before = JSON.stringify(stall(app, '303'));
  // Set before opening, so that the screen's very first load is the one that fails.
  app.platform.weather.mode = 'failing';
  await app.open(route, params);
  await app.sees('点击重新加载');
  // While the stored values are unknown there must be no button that could save blanks over them.
  await app.seesNot(save);
  app.platform.weather.mode = 'fine';
  await app.tap('点击重新加载');
  await app.settle(600);
  await app.tap(save);
  await app.wait(3);
  // Having left the screen shows that the save went through; without this an ignored tap would
  // pass the next check too.
  expect(app.route).not.toBe(route);
  expect(JSON.stringify(stall(app, '303'))).toBe(before);
});

test('what is switched off is gone for the next buyer', async () => {
  const ways = () =>
    asksMall<{ways: {way: string}[]}>('10001', 'standin/mall_price', {goods_id: '9026', count: 1}).data?.ways.map(
      ({way}) => way,
    );
  const app = await openApp({as: 'cityStall'});
  expect(ways()).toEqual(['delivery', 'pickup']);
  // Who lives too far away still fetches it; nobody is near enough for 0 kilometres.
  await app.open('HcSDeliveryFeePage');
  await app.settle(600);
  await app.type('最远配送距离', '0');
  await app.tap('保存');
  await app.sees('最远配送距离必须大于0');
  await app.type('最远配送距离', '1');
  await app.tap('保存');
  await app.wait(3);
  expect(ways()).toEqual(['pickup']);
  // Put back directly in the world, so that delivery missing from here on is due to the switch and
  // not to the distance.
  stall(app, '303').delivery_fee!.max_distance = '30';
  await app.open('HcSDeliveryOptionsPage');
  await app.settle(600);
  await app.turn('配送', false);
  await app.tap('确定');
  await app.settle(600);
  expect(ways()).toEqual(['pickup']);
  await app.turn('自提', false);
  await app.sees(/用户将无法在您的店铺购买花材/);
  await app.tap('确定');
  await app.settle(600);
  expect(priceFor('10001', 1, '9026')).toBe('商家未开启可用的配送方式，暂时无法下单');
});

test('a way to deliver that had no fee yet is turned on as soon as it has one', async () => {
  const app = await openApp({as: 'cityStall'});
  const own = stall(app, '303');
  Object.assign(own, {delivery_open: false, delivery_fee: undefined});
  await app.open('HcSDeliveryOptionsPage');
  await app.settle(600);
  await app.turn('配送', true);
  await app.tap('设置配送费');
  await app.settle(600);
  const fees = {起步重量: '5', 起步距离: '5', 起步价: '10', 每增加重量: '1', 每增加重量加价: '1'};
  await fill(app, {...fees, 每增加距离: '1', 每增加距离加价: '2', 最远配送距离: '30'});
  await app.tap('保存');
  await app.wait(3);
  // The question follows the saved fee; confirming it is the step after which `delivery_open` must
  // be true.
  await app.sees('是否开启卖家配送？');
  await app.tap('确定');
  await app.settle(600);
  expect(own.delivery_open).toBe(true);
});

test('couriers, notices and carton sizes are added, changed and deleted', async () => {
  const app = await openApp({as: 'cityStall'});
  const kept = (name: 'couriers' | 'notices' | 'cartons') => stall(app, '303')[name];
  const save = async (values: Record<string, string>, button: string) => {
    await app.settle(600);
    await fill(app, values);
    await app.tap(button);
    await app.wait(1);
  };
  const remove = async (label: string) => {
    await app.tap(label);
    await app.tap('确定');
    await app.wait(1);
  };
  await app.open('HcSDeliveryPeoplePage');
  await app.tap('添加配送员');
  // Seven digits are refused and the form stays open with the name in it, so the next save fills
  // in the number only.
  await save({配送员姓名: '魏青', 配送员电话: '1380000'}, '保存');
  await app.sees('请输入正确的电话号码');
  await save({配送员电话: '13800000000'}, '保存');
  await app.tap('修改魏青');
  await save({配送员姓名: '魏小青'}, '保存');
  expect(kept('couriers').at(-1)).toMatchObject({courier_name: '魏小青', courier_mobile: '13800000000'});
  await remove('删除魏小青');
  // Looks for the name instead of an empty list, because the stall may have other couriers from
  // the start.
  expect(JSON.stringify(kept('couriers'))).not.toContain('魏小青');

  await app.open('HcSNoticePage');
  await app.tap('创建公告');
  await save({'请在这里修改您的公告内容...': '周日休市'}, '创建');
  await app.tap('修改');
  await save({'请在这里修改您的公告内容...': '周日休市，周一发货'}, '确认修改');
  // `toMatchObject` compares the length of an array too, so this also proves that the edit changed
  // the notice and added no second one.
  expect(kept('notices')).toMatchObject([{notice_content: '周日休市，周一发货'}]);
  await remove('删除');
  expect(kept('notices')).toEqual([]);

  await app.open('HcSBoxPage');
  await app.tap('新增纸箱尺寸');
  await save({长: '60', 宽: '40', 高: '35', 请输入可装重量: '15'}, '保存');
  await app.tap('修改60cm*40cm*35cm');
  await save({请输入可装重量: '12.5'}, '保存');
  expect(kept('cartons')).toMatchObject([{lengths: '60', weight: '12.5'}]);
  await remove('删除60cm*40cm*35cm');
  expect(kept('cartons')).toEqual([]);
});
