/*
 * Checks that a sheet with typed text asks before it closes. Each row of the table names a member,
 * a screen with its parameters, the taps that lead to the sheet and the field to type in; one test
 * body serves them all.
 */
import {seeded} from '../standin/platform/orders/seeded';
import type {World} from '../standin/platform/world';
import {openApp} from './openApp';

// Sheets in which a member types something that closing them would lose.
const sheets: [
  as: 'receiver' | 'releaser' | 'supplier',
  route: string,
  params: object,
  open: (string | RegExp)[],
  field: string,
][] = [
  ['receiver', 'ChatSettingPage', {}, [/^自动回复/], '请输入自动回复内容'],
  ['receiver', 'DeliveryStaffManagePage', {}, ['添加配送员'], '配送员姓名'],
  ['receiver', 'OrderListMainPage', {page: 2}, ['退单', /^其他/], '其他原因(补充说明)'],
  ['receiver', 'OrderListMainPage', {page: 2}, ['立即发货', /^手动/], '快递单号'],
  ['releaser', 'ModifyOrderPage', {order_id: seeded.taken}, ['修改贺卡'], '贺卡内容'],
  ['supplier', 'HcSPublishGoodsMainPage', {goods_common_id: '6101'}, ['知道了', '编辑基本信息'], '不可超过20个汉字'],
];
/**
 * Of the orders sent to shop 10001 only two stay, so that the taps on order buttons meet few
 * candidates; orders sent to others are left alone.
 */
const world = (world: World) => {
  world.edits = [];
  world.orders = world.orders.filter(
    ({order_id, to_id}) => to_id !== '10001' || ['728', seeded.taken].includes(order_id),
  );
};
test.each(sheets)('%s, %s: a sheet asks before it drops what was written', async (as, route, params, open, field) => {
  const app = await openApp({as, world});
  // Waits for the app's configuration, which says which pages of the mall are screens.
  await app.wait(1);
  // The cast only satisfies the type of `open`; the route from the table is what gets opened.
  await app.open(route as 'ChatSettingPage', params);
  await app.wait(1);
  for (const step of open) {
    await app.tap(step);
    await app.wait(1);
  }
  // Leaving is tried twice: the first answer goes on writing, so the field must still be there for
  // the second text, and the second answer gives the text up.
  await app.type(field, '改过');
  await app.leaveDialog();
  await app.tap('继续填写');
  await app.type(field, '又改过');
  await app.leaveDialog();
  await app.tap('确认返回');
  await app.seesNot(field);
});
