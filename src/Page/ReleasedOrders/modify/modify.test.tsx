/*
 * Checks what a wish to change an order sends and how both sides see it afterwards. The table at
 * the top calls `changesOf` directly with an order's form and an altered copy of it. The other
 * tests open the app against a simulated platform, act on the screen as releaser or shop, and read
 * or alter the platform's data through `world`, which lets them play the other side while a page
 * is open.
 */
import type {World} from '../../../../standin/platform';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {openApp} from '../../../../test/openApp';
import type {StoredOrder} from '../../../model/order';
import {changesOf, formOf, type OrderForm} from './orderForm';

/**
 * The sender's name and phone, the card and the remark are left out; `formOf` turns each into '',
 * so they show up as a change only when a case sets them.
 */
const order: StoredOrder = {
  order_id: '1',
  delivery_date: '2027-01-03 14:00-16:00',
  delivery_time: '99',
  istimer: '0',
  receive_name: '沈清和',
  receive_mobile: '13700001101',
  receive_address: '望和路8号',
  area_info: '北京市 朝阳区',
  province_id: '2',
  city_id: '36',
  area_id: '',
  area_name_data: {province_name: '北京市', city_name: '朝阳区'},
  is_new_info: '1',
  goods_arr: [{goods_material: '红玫瑰11枝', goods_image: ['a.png'], quantity: '1'}],
};
/**
 * The base of the three cases about time. Its day is one later than the order's, so the due time
 * differs each time, and `istimer` decides the form in which it is sent: '2' a range, '1' an exact
 * time, '0' a slot.
 */
const date = {text: '', dateString: '', delivery_date: '2027-01-04', delivery_time: '', istimer: '0', status: '1'};

test.each<[string, (form: OrderForm) => Partial<OrderForm>, object]>([
  ['nothing', form => ({...form}), {}],
  ['the name alone', ({receiver}) => ({receiver: {...receiver, name: '陆小满'}}), {receive_name: '陆小满'}],
  [
    'the house number: the area goes along as the platform stores it',
    ({receiver}) => ({receiver: {...receiver, address_detail: '2单元'}}),
    {province_id: '2', city_id: '36', area_id: '', receive_address: '望和路8号2单元', longitude: '', latitude: ''},
  ],
  [
    'a range of time',
    () => ({date: {...date, istimer: '2', delivery_time: '10:00-12:00'}}),
    {delivery_date: '2027-01-04', delivery_time: '99', istimer: '0', s_time: '10:00', e_time: '12:00'},
  ],
  [
    'an exact time',
    () => ({date: {...date, istimer: '1', dateString: '2027-01-04 11:30'}}),
    {delivery_date: '2027-01-04 11:30', delivery_time: '0', istimer: '1'},
  ],
  [
    'a slot',
    () => ({date: {...date, delivery_time: '5'}}),
    {delivery_date: '2027-01-04', delivery_time: '5', istimer: '0'},
  ],
  ['goods that were looked at only', ({goods}) => ({goods: {...goods, isAiGoods: false}}), {}],
  [
    'how many',
    ({goods}) => ({goods: {...goods, goods: [{...goods.goods[0]!, quantity: 2}]}}),
    {goods_info: [{goods_material: '红玫瑰11枝', num: 2, img: ['a.png']}]},
  ],
])('a change of %s sends just that', (_, change, sent) => {
  // A case returns only the parts it changes, and the rest stays as it was. The whole result is
  // compared, so a field sent needlessly fails the case just as a missing one does.
  const before = formOf(order);
  expect(changesOf(before, {...before, ...change(before)})).toEqual(sent);
});

/**
 * Starts a test without wishes, so that whatever is found later was made by the test itself.
 */
const none = (world: World) => {
  world.edits = [];
};
test('a shop agrees to a change, and the order has it', async () => {
  const releaser = await openApp({
    as: 'releaser',
    route: 'ModifyOrderPage',
    params: {order_id: seeded.taken},
    world: none,
  });
  // Nothing has been changed yet, so this first attempt has to be turned down.
  await releaser.press('确认提交申请');
  await releaser.sees('请先修改订单信息');
  await releaser.wait(1);
  await releaser.press('修改贺卡');
  await releaser.wait(1);
  await releaser.type('贺卡内容', '妈妈，生日快乐！');
  await releaser.press('完成');
  await releaser.tap('返回');
  // Staying on the page must keep the new card text, or the next attempt would find nothing to
  // send.
  await releaser.tap('继续填写');
  await releaser.tap('确认提交申请');
  await releaser.sees('已提交订单修改');

  // The shop opens the app after the releaser and has to find the wish that was just sent.
  const shop = await openApp({as: 'receiver', again: true, route: 'OrderModifyListPage', params: {isReceive: true}});
  await shop.sees('鲜花经销商申请修改订单的贺卡');
  await shop.press('查看修改详情');
  await shop.wait(1);
  await shop.press('同意修改');
  await shop.wait(1);
  await shop.press('确定');
  await shop.sees('已同意，订单修改的信息已同步更新');
  // Looks at the stored order, since the message on the screen alone would not prove that the
  // change was carried over.
  expect(shop.world.orders.find(({order_id}) => order_id === seeded.taken)?.card_description).toBe('妈妈，生日快乐！');
});

test('a new day without a time is not sent', async () => {
  const app = await openApp({as: 'releaser', route: 'ModifyOrderPage', params: {order_id: seeded.taken}, world: none});
  // The result of the date picker is set beforehand: a day without a `delivery_time`.
  app.host.outcomes.deliveryDate = {delivery_date: '2099-01-01', dateString: '2099-01-01'};
  await app.press('修改送达时间');
  await app.wait(1);
  await app.press('确认提交申请');
  await app.sees('请选择送达时间');
  // `none` has emptied the list, so a single entry here would mean that the wish went out in spite
  // of the message.
  expect(app.world.edits).toEqual([]);
});

test('a releaser who waits sees what the shop has answered meanwhile', async () => {
  const app = await openApp({
    as: 'releaser',
    route: 'ModifyOrderDetailPage',
    params: {edit_id: '821'},
    world: ({edits}) => {
      // `ends_at` is in seconds while `Date.now()` gives milliseconds. The wish ends in 20
      // seconds, so the wait of 22 below goes past its end.
      edits[0]!.ends_at = Math.floor(Date.now() / 1000) + 20;
    },
  });
  await app.sees('审核中，等待花店处理');
  // Changed behind the app's back: the open page can learn of it only by asking again.
  app.world.edits[0]!.status = '5';
  await app.wait(22);
  await app.sees('已同意');
  // The time has run out as well, but the shop's answer counts for more than the clock.
  await app.seesNot('已失效');
});

test.each(['at once', 'later'])('an unanswered wish lapses before the eyes, ended %s', async end => {
  const callback = jest.fn();
  const app = await openApp({
    as: 'receiver',
    route: 'ModifyOrderDetailPage',
    params: {edit_id: '821', isReceive: true, callback},
    world: ({edits}) => {
      edits[0]!.ends_at = Math.floor(Date.now() / 1000) + 20;
    },
  });
  await app.sees('拒绝修改');
  // It has no time left then, and is still open.
  if (end === 'later') app.world.edits[0]!.ends_at = Number.NaN;
  await app.wait(22);
  await app.sees('已失效，鲜花经销商的修改申请无效');
  await app.seesNot('拒绝修改');
  // The page that opened this one is told of the lapse once, not again for every further look at
  // the wish.
  expect(callback).toHaveBeenCalledTimes(1);
});

test('a shop that agrees too late sees how the wish stands', async () => {
  const app = await openApp({as: 'receiver', route: 'OrderModifyListPage', params: {isReceive: true}});
  await app.sees('同意');
  // The wishes are withdrawn while the screen still offers the button, so the press below acts on
  // a row that is out of date.
  for (const edit of app.world.edits) edit.status = '1';
  await app.press('同意');
  await app.tap('确定');
  // The refused answer makes the list reload, and the row then shows its real state without the
  // button.
  await app.sees('已撤回');
  await app.seesNot('同意');
});

test('the number of open wishes comes with the line, and follows what the releaser does meanwhile', async () => {
  const app = await openApp({as: 'receiver'});
  // Cut off before the list opens, so the first attempt to read the number fails.
  app.host.setOnline(false);
  await app.open('OrderModifyListPage', {isReceive: true});
  await app.seesNot('1');
  app.host.setOnline(true);
  // Nothing is pressed in between: the return of the line alone has to bring the number.
  await app.sees('1');
  const {token} = app.platform.loginRecord('10002');
  // Sent straight to the platform with the token of another login, so this app knows nothing of it
  // until the push message arrives.
  app.platform.answer({kind: '0', path: 'order_edit_withdraw', params: {edit_id: '821'}, token});
  app.host.receivePush('鲜花经销商已撤回修改申请', '');
  await app.seesNot('1');
});
