/*
 * Drives the delivery screens through a running app and checks both what they show and what ends
 * up in the app's simulated world: sender addresses, deliverers, courier platforms and orders
 * under way. Each test opens its own app on one route, usually as the receiver, taps and types by
 * visible text, then compares world records or the callback handed over in the route params. Steps
 * within a test build on each other, so a later expectation relies on records that earlier taps
 * created.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {seeded} from '../../../standin/platform/orders/seeded';
import {type App, openApp} from '../../../test/openApp';
import {topRoute} from '../../navigation';

/**
 * The options are spread last, so a test can replace the receiver role.
 */
const open = (...[options]: Parameters<typeof openApp>) => openApp({as: 'receiver', ...options});
/**
 * An order can have several courier entries; the last one counts. The assertion hides a missing
 * entry, which then fails at the first property read.
 */
const courierOf = (app: App, id: string) => app.world.couriers.findLast(({order_id}) => order_id === id)!;

test('a sender address is added, changed, chosen and deleted', async () => {
  const callback = jest.fn();
  const app = await open({route: 'StoreListPage', params: {callback}});
  await app.sees('暂无地址记录');
  expect(app.screen.queryByText('删除')).toBeNull();
  await app.tap('新增发货地址');
  // Each round saves before filling its field, so the pairs must stand in the order in which the
  // form complains: name, then phone, and after the loop the area.
  for (const [missing, field, text] of [
    ['请填写姓名', '请填写发货人姓名', '云雀分店'],
    ['请填写电话', '请输入电话', '13700009912'],
  ] as const) {
    await app.tap('保存');
    await app.sees(missing);
    await app.type(field, text);
  }
  await app.tap('保存');
  await app.sees('请选择所在地区');
  await app.tap('所在地区');
  await app.tap('西湖区文化广场');
  await app.wait(1);
  await app.type('详细地址', 'A座102');
  await app.tap('保存');
  await app.at('StoreListPage');
  const [saved] = app.world.senders;
  expect(saved).toMatchObject({send_area_info: '西湖区文化广场', send_city_name: '杭州市', is_default: '1'});
  expect(Number(saved!.send_lat)).toBeGreaterThan(30);

  // Another door: the place stays what it was.
  await app.tap('编辑云雀分店');
  await app.type('详细地址', 'B座');
  await app.tap('保存');
  await app.at('StoreListPage');
  // Comparing the whole list shows that the edit changed the door alone, coordinates included, and
  // added no second record.
  expect(app.world.senders).toEqual([{...saved, send_address: 'B座'}]);

  await app.tap('删除');
  await app.tap('云雀分店');
  // In delete mode a tap on a row marks it instead of choosing it; the same tap after 完成 reaches
  // the callback.
  expect(callback).not.toHaveBeenCalled();
  await app.tap('完成');
  await app.tap('云雀分店');
  expect(callback).toHaveBeenCalledWith(expect.objectContaining({send_name: '云雀分店', send_address: 'B座'}));

  await app.open('StoreListPage');
  await app.tap('删除');
  await app.tap('全选');
  await app.tap('删除');
  await app.tap('确定');
  await app.sees('暂无地址记录');
});

test('an address and a deliverer whose answers got lost are there once', async () => {
  const app = await open({route: 'SenderAddressEditPage', params: {area: '文化广场', addressInfo: {latitude: '30.2'}}});
  await app.type('姓名', '云雀分店');
  await app.type('电话', '13700009912');
  await app.type('详细地址', 'A座102');
  app.platform.weather.mode = 'swallowing';
  await app.tap('保存');
  await app.wait(35);
  await app.at('TabBarPage');
  // The answer got lost but the write did not: a length of 0 would mean a lost address, 2 a
  // repeated save.
  expect(app.world.senders).toHaveLength(1);

  // Answers must arrive again while the next screen opens and its form is filled; the loss is
  // switched on just before saving.
  app.platform.weather.mode = 'fine';
  await app.open('DeliveryStaffManagePage');
  await app.tap('添加配送员');
  await app.type('配送员姓名', '李小雨');
  await app.type('配送员电话', '13700009911');
  app.platform.weather.mode = 'swallowing';
  await app.tap('保存');
  await app.wait(35);
  await app.sees('李小雨');
  expect(app.world.deliverers.filter(({name}) => name === '李小雨')).toHaveLength(1);
});

test('a platform is used on the own account, or not at all', async () => {
  const callback = jest.fn();
  const app = await open({
    route: 'AuthorizationPlatformPage',
    params: {callback},
    world(world) {
      for (const one of world.shops) one.agreed_deduction = true;
    },
  });
  await app.sees('达达');
  // One of them takes no accounts of shops.
  await act(async () => void fireEvent.press(app.screen.getAllByText('授权')[0]!));
  await app.sees(/^使用自有的闪送账号.*\(暂不支持\)$/);
  await app.tap(/^使用自有的闪送账号/);
  await app.tap('下一步');
  await app.sees('已开通聚合配送');
  await app.tap('授权');
  await app.tap(/^使用自有的达达账号/);
  await app.tap('下一步');
  await app.type(/达达的登录账号/, 'florist');
  await app.tap('确认授权');
  await app.sees('请输入密码');
  await app.type('请输入密码', 'secret');
  await app.tap('确认授权');
  await app.sees('已授权自有账号');

  await app.turn('使用UU', false);
  await app.tap('不再提醒');
  await app.tap('取消');
  // Ticking 不再提醒 and then cancelling must not count, so the second attempt has to ask again.
  await app.turn('使用UU', false);
  await app.tap('不再提醒');
  await app.tap('确定');
  await app.wait(1);
  // The member wanted to be asked no more.
  await app.turn('使用闪送', false);
  await app.wait(1);
  // The list keeps the order of the stored choices, not of switching: uu went off first, yet ss
  // comes first.
  expect(app.world.platform_choices.filter(({off}) => off).map(({platform}) => platform)).toEqual(['ss', 'uu']);

  await app.open('ThirdDeliveryPage', {order_id: seeded.taken});
  // Several changes were made on the authorisation page, but its opener hears of them once.
  expect(callback).toHaveBeenCalledTimes(1);
  await app.sees('(个人账号)');
  await app.sees('9折');
  await app.seesNot('UU');

  // Paid there: nothing is left to pay here.
  const {balance} = app.world.members.find(({member_id}) => member_id === '10001')!;
  await app.tap(/^达达 ¥/);
  await app.tap('下 单');
  await app.tap('我已确认');
  await app.sees('待接单');
  expect(courierOf(app, seeded.taken)).toMatchObject({price: 0, status: 1});
  // The balance was copied out as a value before ordering, so this comparison holds even if the
  // member record is changed in place.
  expect(app.world.members.find(({member_id}) => member_id === '10001')!.balance).toBe(balance);
});

test('without any platform the send screen leads to the authorisation', async () => {
  const app = await open({
    route: 'ThirdDeliveryPage',
    params: {order_id: seeded.taken},
    world(world) {
      for (const one of world.shops) one.agreed_deduction = true;
      world.platform_choices = ['ss', 'uu', 'dada'].map(platform => ({
        member_id: '10001',
        platform,
        off: true,
        own: false,
      }));
    },
  });
  await app.tap('前往授权');
  await app.turn('使用UU', true);
  await app.wait(1);
  await app.tap('返回');
  // The offer appears without reopening the send screen, so returning must have refreshed it.
  await app.tap(/^UU ¥/);
});

test('deliverers are added and deleted, and the opener hears of the default one', async () => {
  const callBack = jest.fn();
  const app = await open({route: 'DeliveryStaffManagePage', params: {callBack}});
  await app.tap('添加配送员');
  await app.type('请输入配送员姓名', '李小雨');
  await app.type('请输入配送员电话', '13700009911');
  await app.tap('保存');
  await app.sees('李小雨');
  await app.tap('管理');
  await app.tap('删除配送员');
  await app.sees('请选择配送员');
  await app.tap('陈阿杰');
  await app.tap('删除配送员');
  await app.tap('确定');
  await app.seesNot('陈阿杰');
  await app.tap('返回');
  // Matching the full call list proves a single report, made with the remaining deliverer as
  // default after 陈阿杰 was deleted.
  expect(callBack.mock.calls).toEqual([[expect.objectContaining({deliver_user: '李小雨', is_default: '1'})]]);
});

test('whoever logs in on the way to the deliverers sees them', async () => {
  // No role is passed here, unlike in the other tests, because the login has to happen while the
  // page is already open.
  const app = await openApp({route: 'DeliveryStaffManagePage'});
  app.host.logIn('10001');
  await app.sees('陈阿杰');
});

test('an order under way gets another receiver, place and time', async () => {
  const callback = jest.fn();
  const app = await open({route: 'UpdateOrderPage', params: {order_id: seeded.withAnotherCourier, callback}});
  // A copy is taken because the order's places may be overwritten in place, which would make the
  // later phone comparison meaningless.
  const before = {...courierOf(app, seeded.withAnotherCourier).places};
  await app.type('收货人', '');
  await app.tap('确认修改');
  await app.sees('请完善收货人姓名');
  await app.type('收货人', '沈清和');
  await app.tap('收货地址');
  await app.tap('西湖区文化广场');
  await app.wait(1);
  await app.tap('配送时间');
  await app.tap('明天');
  await app.tap('14-16点');
  await app.wait(1);
  await app.tap('确认修改');
  await app.sees('修改成功');
  expect(callback).toHaveBeenCalledTimes(1);
  expect(topRoute()?.name).not.toBe('UpdateOrderPage');
  const after = courierOf(app, seeded.withAnotherCourier).places;
  expect(after).toMatchObject({
    re_name: '沈清和',
    re_phone: before.re_phone,
    re_area_info: '杭州市西湖区西湖区文化广场',
    re_address: '西湖区中心路2号',
    re_time_str: expect.stringMatching(/^\d{4}-\d\d-\d\d 14-16点$/),
  });
});
