/*
 * Drives the supplier's group-buy pages through the whole app and checks the results in the
 * simulated mall behind it. Taps and typing go through `app`, other members act through
 * `asksMall`, and `app.world` shows what was stored. Some tests also change that world directly to
 * reach a state that the pages do not lead to. Amounts in the world are whole hundredths, so 1850
 * there is 18.50 on the screen.
 */
import Clipboard from '@react-native-clipboard/clipboard';
import {album, asksMall, fill} from '../../../../test/mall';
import {type App, openApp} from '../../../../test/openApp';
import {LocalStorage} from '../../../host/LocalStorage';

/** Buys roses in a group, perhaps from somebody who sells them for the wholesaler. */
const buys = (member: string, group_purchase_id: string, count: number, helper_id = '', goods_id = '9001') =>
  asksMall<{order_id: string}>(member, 'standin/mall_buy', {
    goods_id,
    count,
    group_purchase_id,
    helper_id,
    password: '123456',
  });
/**
 * The newest group-buy is the last in the list, so this must be read after the publishing has
 * succeeded.
 */
const latest = (app: App) => app.world.group_buys.at(-1)!;
/**
 * Confirms the picker with the time it opens on, then waits for it to close before the next step.
 */
const chooseTime = async (app: App, label: string) => {
  await app.tap(label);
  await app.tap('确定');
  await app.settle(600);
};

test('a group-buy waits as a draft over a restart, is published, sold and taken down', async () => {
  const before = await openApp({as: 'supplier', route: 'HcSCreatGroupPage'});
  album('rose-red-9', 'rose-pink-9');
  await before.tap('添加团购轮播图');
  await before.type('请输入团购标题', '今日玫瑰团');
  await before.tap('去商品库添加');
  await before.settle(600);
  // The terms are refused twice before they are taken: 22 is not below the retail price, and 90 is
  // more than the stock of the goods. The dialog stays open, so each wrong field is typed anew on
  // its own.
  await before.tap(/^编辑【A级】向日葵/);
  await fill(before, {请输入团购价: '22', 请输入团购库存: '90'});
  await before.tap('保存');
  await before.sees('团购价必须小于零售价');
  await before.type('请输入团购价', '18.5');
  await before.tap('保存');
  await before.sees('团购库存不能大于规格库存');
  await before.type('请输入团购库存', '30');
  await before.tap('保存');
  await before.sees('团购库存：30  团购价：¥18.50');
  // Sunflowers (9004) are chosen before lilies (9003). Moving the first row down swaps them, which
  // is why the published group-buy is expected to hold 9003 and then 9004.
  await before.tap(/^选择【A级】向日葵/);
  await before.tap(/^选择【A级】白百合/);
  await before.tap('确定添加(2)');
  await before.settle(600);
  await before.tap('下移01');
  await before.tap('返回');
  await before.tap('确定');
  await before.settle(600);
  expect(before.route).not.toBe('HcSCreatGroupPage');

  // A second start of the app, which has to find the draft again. Its two pictures are one short
  // of the three needed, so publishing is refused until another is added.
  const app = await openApp({as: 'supplier', route: 'HcSGroupListPage', again: true});
  await app.tap('添加团购');
  await app.settle(600);
  await app.tap('发布团购');
  await app.sees('至少上传3张团购轮播图');
  album('rose-white-9');
  await app.tap('添加团购轮播图');
  await chooseTime(app, '请选择开始时间');
  await chooseTime(app, '请选择结束时间');
  await fill(app, {请输入成团人数: '3'});
  await app.tap('发布团购');
  await app.sees('开团成功!');
  const group = latest(app);
  expect(group).toMatchObject({title: '今日玫瑰团', member_num: 3, goods_ids: ['9003', '9004']});
  await app.tap('关闭');
  await app.settle(600);
  await app.sees('今日玫瑰团');

  const {group_purchase_id: id} = group;
  // One more than the group stock of 30 is refused, and the answer names the limit. Two pieces
  // then go through at the group price.
  expect(buys('10001', id, 31, '', '9004').msg).toBe('团购库存不足，最多可买30件');
  expect(buys('10001', id, 2, '', '9004').data).toBeTruthy();
  const order = app.world.mall_orders.at(-1)!;
  expect(order).toMatchObject({group_purchase_id: id, order_type: 3, goods: [{price: 1850, count: 2}]});
  // While the group-buy is running, the price of its goods cannot be changed from outside either.
  expect(
    asksMall('10003', 'hc_supplier_api_GoodsNew_editPrice', {
      goods_info: [{goods_id: '9004', goods_amount: '22', group_purchase_amount: '9'}],
    }).msg,
  ).toMatch('正在团购中');

  // Taking it down moves it out of the current list, stops further buying and leaves it to be
  // found under the ended ones.
  await app.tap('下架今日玫瑰团');
  await app.tap('确定');
  await app.sees('已下架');
  await app.seesNot('今日玫瑰团');
  expect(buys('10001', id, 1, '', '9004').msg).toBe('该团购已结束');
  await app.tap('已结束');
  await app.sees('今日玫瑰团');

  // The draft has gone with it.
  await app.tap('添加团购');
  await app.settle(600);
  await app.sees('请至少设置一个商品');
});

test('a draft that the phone has no room for stays on the screen', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSCreatGroupPage'});
  await app.type('请输入团购标题', '今日玫瑰团');
  // Each attempt to save fails until `mockRestore`, as on a phone without room. The draft then
  // exists on the screen alone, so leaving has to be called off.
  const full = jest.spyOn(LocalStorage, 'save').mockRejectedValue(new Error('no room'));
  await app.tap('返回');
  await app.tap('确定');
  await app.sees('保存失败');
  // Leaves time for a wrong departure to happen before the route is checked; otherwise the check
  // could pass too early.
  await app.settle(600);
  full.mockRestore();
  await app.at('HcSCreatGroupPage');
  await app.tap('返回');
  await app.tap('确定');
  await app.settle(600);
  expect(app.route).not.toBe('HcSCreatGroupPage');
});

test('changes of a group-buy are not dropped unasked', async () => {
  const app = await openApp({as: 'supplier'});
  const open = async () => {
    await app.open('HcSCreatGroupPage', {id: '6303'});
    await app.sees('完成修改');
    await app.wait(1);
  };
  // Opened and left without a change, the form asks nothing. This is the counterpart to the steps
  // below, where a new title makes it ask.
  await open();
  await app.tap('返回');
  await app.at('TabBarPage');
  await open();
  await app.type('请输入团购标题', '百合预售');
  // The button in the bar and the swipe are separate ways out, and both have to ask. Staying each
  // time keeps the changed title for the next round.
  for (const leave of [() => app.tap('返回'), app.swipeBack]) {
    await leave();
    await app.tap('继续填写');
  }
  await app.tap('返回');
  await app.tap('确认返回');
  await app.at('TabBarPage');
});

// The page shows a group-buy that it has itself removed, so a fresh look would no longer find it.
// The message has to come from the deletion.
test('what is deleted on its own page is told as deleted, not as missing', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSGroupDetailPage', params: {id: '6303', type: '0'}});
  await app.tap('删除');
  await app.tap('确定');
  await app.settle(500);
  await app.sees('已删除');
});

test('what the platform has taken down is read, mended and published as another one', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSGroupListPage'});
  await app.tap('审核未通过');
  await app.tap('审核详情满屋春色，全网最低价');
  await app.sees('下架原因：标题含有绝对化用语');
  await app.tap('知道了');
  await app.tap('重新发布满屋春色，全网最低价');
  await app.settle(600);
  await app.type('请输入团购标题', '满屋春色');
  await app.tap('重新发布');
  await app.wait(3);
  await chooseTime(app, '请选择开始时间');
  await chooseTime(app, '请选择结束时间');
  // Its answer gets lost: the new one is found all the same, not the old one that it was made from.
  app.platform.weather.mode = 'swallowing';
  await app.press('重新发布');
  app.platform.weather.mode = 'fine';
  await app.sees('开团成功!');
  // Read after the success message, as before it the last group-buy could still be another one.
  const {group_purchase_id} = latest(app);
  expect(latest(app)).toMatchObject({title: '满屋春色', is_examine: false});
  await app.tap('立即分享，邀请好友参团');
  await app.settle(600);
  await app.tap('复制链接');
  await app.settle(600);
  // The end of the pattern is fixed, so the link must finish with exactly the new id and not with
  // a longer number that begins alike.
  expect(await Clipboard.getString()).toMatch(new RegExp(`group_purchase_id=${group_purchase_id}$`));
  await app.at('HcSGroupListPage');
  // Publishing again made a new group-buy and left the rejected one as it was.
  expect(app.world.group_buys.filter(({is_examine}) => is_examine)).toHaveLength(1);
});

test('those who help to sell get what the settings promise, and the wholesaler the rest', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSGroupListPage'});
  const balance = (id: string) => app.world.members.find(({member_id}) => member_id === id)!.balance;
  await app.tap('未开始');
  await app.tap('编辑百合预售团');
  await app.settle(600);
  // Types 55 %, yet the earning shown is 13.68, which is 40 % of 34.20: the rate is cut to its
  // limit while typing. `last` is the button that leaves the settings.
  const setTerms = async (last: string) => {
    await app.tap('是否开启帮卖');
    await app.settle(600);
    // The parts below the switch are drawn when it is on, so their heading tells its position.
    // Turning it blindly could switch it off.
    if (!app.screen.queryByText('选择帮卖模式')) await app.turn('是否开启帮卖', true);
    await app.tap('批量设置');
    await app.type('请输入佣金比例', '55');
    await app.tap('确认设置');
    await app.settle(600);
    await app.sees(/帮卖赚¥13\.68/);
    await app.tap(last);
    await app.settle(600);
  };
  // The same settings are made twice. Cancelled, they must leave help-selling off; confirmed, they
  // are kept with the form and stored with a scale of 40.
  await setTerms('取消');
  await app.sees('未开启');
  await setTerms('确认设置');
  await app.sees('分享帮卖-固定佣金');
  await app.tap('完成修改');
  await app.sees('已完成修改');
  expect(app.world.group_buys[2]!.help).toMatchObject({commission_type: 1, terms: [{goods_id: '9003', scale: 40}]});

  // 红玫瑰拼团: 10 % of 23.40.
  await app.open('HcSGroupDetailPage', {id: '6301', type: '1'});
  await app.sees('¥2.34');
  // Both balances are taken before the purchase, so the differences below cover the whole sale.
  const [seller, helper] = [balance('10003'), balance('10010')];
  const {data} = buys('10001', '6301', 5, '10010');
  const order = app.world.mall_orders.at(-1)!;
  await app.tap('帮卖明细');
  await app.sees('￥11.70');
  // Moves the order on by hand, so that the buyer can confirm the receipt.
  order.order_state = '3';
  expect(asksMall('10001', 'hc_order_receive', {order_id: data!.order_id}).msg).toBe('已确认收货');
  // Five pieces at 23.40 make 117.00, and 10 % of that is 11.70, or 1170. The wholesaler gets the
  // goods, freight and packing less that same sum, so nothing is lost or paid twice.
  expect(balance('10010') - helper).toBe(1170);
  expect(balance('10003') - seller).toBe(5 * 2340 + order.freight + order.packing - 1170);

  // All that was sold, whoever is searched for.
  await app.open('HcSHelpSaleDetailPage', {group_purchase_id: '6304'});
  await app.sees('198.00');
  await app.tap('邀请帮卖');
  await app.sees('该团购已结束');
  await app.type('搜索帮卖团长昵称', '北岸');
  await app.submit('搜索帮卖团长昵称');
  await app.seesNot('苔与云雀花店');
  await app.sees('198.00');
  await app.sees('￥79.20');
});

test('goods in the form cost what they cost by now, changed in the library or since a draft was kept', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSCreatGroupPage'});
  const library = async () => {
    await app.tap('去商品库添加');
    await app.settle(600);
  };
  await library();
  await app.tap(/^选择【A级】向日葵/);
  await app.tap('确定添加(1)');
  await app.settle(600);
  // The goods are in the form by now, so this price reaches it at once, although the library is
  // left by the back button and nothing is chosen there.
  await library();
  await app.tap(/^编辑【A级】向日葵/);
  await app.type('请输入团购价', '15');
  await app.tap('保存');
  await app.settle(600);
  await app.tap('返回');
  await app.settle(600);
  await app.sees(/^¥15 /);
  await app.tap('保存');
  await app.sees('保存成功');
  // Changes the price behind the draft's back. The reopened form has to show 12.00 and not the 15
  // it was saved with.
  const goods_info = [{goods_id: '9004', goods_amount: '22', group_purchase_amount: '12'}];
  expect(asksMall('10003', 'hc_supplier_api_GoodsNew_editPrice', {goods_info}).data).not.toBeNull();
  await app.open('HcSCreatGroupPage');
  await app.sees(/^¥12.00 /);
  // Another supplier on the same phone must not get this draft.
  const other = await openApp({as: 'cityStall', route: 'HcSCreatGroupPage', again: true});
  await other.sees('请至少设置一个商品');
});

test('who follows an invitation sells at a price of their own, which never becomes a loss', async () => {
  const app = await openApp({as: 'supplier'});
  // Supply price and earning add up to 7.20, and the lowest selling price of 6.26 lies above the
  // supply price.
  const offer = asksMall<{goods: object[]}>('10002', 'standin/mall_help_offer', {id: '6302'}).data!;
  expect(offer.goods[0]).toMatchObject({goods_id: '9006', supply: '5.76', least: '6.26', earning: '1.44'});
  const join = (price: string, goods_ids = '9006') =>
    asksMall('10002', 'standin/mall_help_join', {id: '6302', 9006: price, goods_ids}).msg;
  // The calls run in this order, and it matters: no goods, one hundredth too little, a good price,
  // and the same again, which is refused because the third call has already joined.
  expect([join('6.25', ''), join('6.25'), join('6.5'), join('6.5')]).toEqual([
    '请选择要帮卖的商品',
    '售价不能低于6.26元',
    '已加入帮卖，快去分享吧',
    '您正在帮卖该团购',
  ]);
  expect(buys('10001', '6302', 3, '10002', '9006').data).toBeTruthy();
  // The helper earns the selling price less the supply price: 6.50 - 5.76 = 0.74, and three pieces
  // make 2.22, or 222.
  const order = app.world.mall_orders.at(-1)!;
  expect(order).toMatchObject({helper: {member_id: '10002', commission: 222}});
  // Who copies an offer is all that its buyers see.
  const query = {group_purchase_id: '6302', helper_id: '10002'};
  // Both answers are searched as plain text, so the wholesaler's name would be noticed in
  // whichever field it turned up.
  const seen = [
    asksMall('10001', 'standin/mall_goods', query).data,
    asksMall('10001', 'hc_order_detail', {order_sn: order.order_sn}).data,
  ].map(data => JSON.stringify(data));
  for (const text of seen) {
    expect(text).toContain('纸鸢三月花礼');
    expect(text).not.toContain('南坡木槿');
  }
  // The helper joined with 9006 alone, so the other goods are not offered to the buyers.
  expect(seen[0]).not.toContain('9007');

  const group = app.world.group_buys.find(({group_purchase_id}) => group_purchase_id === '6302')!;
  // Puts the start off by seven days, counted in seconds. While the group-buy was running, the
  // price change would be refused for that reason and the check meant here would not be reached.
  group.starts += 7 * 24 * 3600;
  const priced = (group_purchase_amount: string) =>
    asksMall('10003', 'hc_supplier_api_GoodsNew_editPrice', {
      goods_info: [{goods_id: '9006', goods_amount: '8', group_purchase_amount}],
    }).msg;
  // A price of 6 is above the supply price of 5.76 but below the lowest selling price of 6.26, and
  // is still refused. With 7 this objection is gone.
  expect([priced('0'), priced('6')]).toEqual([
    expect.stringMatching('帮卖供货价'),
    expect.stringMatching('帮卖供货价'),
  ]);
  expect(priced('7')).not.toMatch('帮卖供货价');
});
