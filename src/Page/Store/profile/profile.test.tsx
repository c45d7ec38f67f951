/*
 * Checks the shop's profile form and its address page, mostly by running the app as a user would.
 * openApp starts it with a role and a route; the tests then type and press by visible words and
 * look at messages, at the page that was reached or at the shops in app.world. The first test
 * needs no app and checks only the conversions between record, form and map. Within a test the
 * steps build on each other, so their order cannot be changed freely.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {type App, openApp} from '../../../../test/openApp';
import {addListener, EventName_UserInfoEditListener} from '../../../host/events';
import {addressOpens, fromMap, mapAddress, profileOf} from './profile';

// The dictionary that puts areas in order takes its time to load.
beforeAll(() => import('pinyin-pro'));
/**
 * Waits before it presses, so that what the step before set off can show up first.
 */
const tap = async (app: App, text: string | RegExp) => {
  await app.wait(1);
  await app.press(text);
};

test('a record becomes a form: no number for a name, no stale detail, the address of a municipality as maps take it', () => {
  // The address changed on 1 January 2027. Ninety days later is 1 April: 31 in January, 28 in
  // February and 31 in March. The hour of 4 UTC keeps the calendar day the same from four hours
  // behind UTC eastwards.
  const store_info = {
    store_name: '12345',
    area_info: '北京市 朝阳区',
    provinceid: '2',
    cityid: '203',
    areaid: '',
    address_type: '0',
    edit_area_time: Date.UTC(2027, 0, 1, 4) / 1000,
  };
  const profile = profileOf({store_info});
  expect(profile).toMatchObject({store_name: '', store_address_detail: ''});
  expect(addressOpens(profile)).toBe('2027-04-01');
  expect(addressOpens({...profile, address_type: '1'})).toBe('');
  const place = mapAddress(profile);
  // Province id 2 is a municipality and the second name differs from the first, so 北京市 is repeated
  // as the city and 朝阳区 moves down to the area. The ids move along: 2 becomes the city's and 203
  // the area's.
  expect(place).toMatchObject({province: '北京市', city: '北京市', area: '朝阳区', city_id: '2', area_id: '203'});
  // The way back keeps the three levels and does not fold them into two again. mapAddress can take
  // this form as well: the second name then equals the province, and nothing is shifted twice.
  expect(fromMap(place)).toMatchObject({
    area_info: '北京市 北京市 朝阳区',
    provinceid: '2',
    cityid: '2',
    areaid: '203',
  });
});

/** Into the first list that still has room. */
const addPhoto = async (app: App, name: string) => {
  await app.wait(1);
  await act(async () => void fireEvent.press(app.screen.getAllByLabelText(/^添加图片/)[0]!));
  await tap(app, `选择${name}.png`);
  await tap(app, '确认选择(1)');
  await app.settle(500);
};

test('a member without a shop opens one and is led on to the deposit; what follows changes that shop', async () => {
  const app = await openApp({as: 'buyer', route: 'OpenShopPage'});
  await app.settle(300);
  // The save button is missing until something in the form has changed; typing the name brings it
  // up.
  await app.seesNot('确认保存');
  await app.type('店铺名称', '123');
  await tap(app, '确认保存');
  // One complaint shows per attempt: first the door picture, then the name made of digits, then
  // the address. That is why the name 123 draws no message yet.
  await app.sees('请选择店铺门头照');
  await addPhoto(app, 'rose-red-11');
  await tap(app, '确认保存');
  await app.sees('店铺名不能是纯数字');
  await app.type('店铺名称', '禾下花店');
  await tap(app, '确认保存');
  await app.sees('请选择店铺地址');

  await tap(app, /^店铺地址/);
  await app.at('StoreAddressPage');
  await app.settle(3000);
  await tap(app, '请选择店铺地址');
  await app.at('LocationAddressNewPage');
  await app.settle(800);
  await tap(app, '杭州');
  await app.settle(500);
  await tap(app, '西湖区');
  await app.settle(500);
  await tap(app, '西湖区政府');
  await app.at('StoreAddressPage');
  // Typed only after the place was chosen, because taking over a place builds a new address
  // without details.
  await app.type('详细地址', '1楼');
  await tap(app, '保存');
  await app.settle(500);
  await app.sees('西湖区政府 1楼');

  await app.type(/^输入您的店铺简介/, '社区花店');
  // The door takes one picture and has it already, so this one lands among the pictures of the
  // rooms.
  await addPhoto(app, 'lily-white-9');
  // The answer is lost, the shop is there all the same.
  app.platform.weather.mode = 'swallowing';
  await tap(app, '确认保存');
  await app.sees('网络不稳定，没有收到结果，请以页面上的最新状态为准');
  app.platform.weather.mode = 'fine';
  // A function and not a value, so that each check reads the shops as they are at that moment.
  const mine = () => app.world.shops.filter(({member_id}) => member_id === '10007');
  // Compares the whole list, so a second shop for this member would fail the test too.
  expect(mine()).toEqual([expect.objectContaining({store_name: '禾下花店', store_address: '西湖区政府 1楼'})]);
  // Saved once more, it is the same shop, and leads on.
  await tap(app, '确认保存');
  await app.sees('去缴纳保证金，并完成营业执照认证，即可参与抢单。');
  await tap(app, '暂不缴纳');
  await app.seesNot('确认保存');
  await app.type('店铺名称', '禾下鲜花');
  await tap(app, '确认保存');
  await app.settle(500);
  expect(mine().map(({store_name}) => store_name)).toEqual(['禾下鲜花']);
});

test('who logs in on the form changes the shop that he has', async () => {
  const app = await openApp({route: 'OpenShopPage'});
  // The form is already open as a guest's when the login comes, so it has to pick up the member's
  // shop by itself.
  await act(async () => app.host.logIn('10001'));
  await app.settle(300);
  await app.type('店铺名称', '花信');
  const told = jest.fn();
  // Listens before the save, or the event would be missed. isOpenStore false tells that an
  // existing shop was changed and none was opened.
  const listening = addListener(EventName_UserInfoEditListener, told);
  await tap(app, '确认保存');
  await app.settle(500);
  expect(told).toHaveBeenCalledWith(expect.objectContaining({store_name: '花信', isOpenStore: false}));
  listening.remove();
});

test('who may change only personal data does not get at the shop through a form that is opened without a kind', async () => {
  const app = await openApp({
    as: 'deliverer',
    // Each group keeps a single right, the one for personal data, before the app starts.
    world: ({groups}) => {
      for (const group of groups) group.applimits = ['app_member|member_setting_info'];
    },
  });
  // Without a type the route asks for store_setting if the member has a shop, and that right is
  // missing here. Type 2 asks for profileLimit instead, and the form opens.
  await app.open('OpenShopPage');
  await app.sees('您暂无该功能权限，请联系主账号开通');
  await app.open('OpenShopPage', {type: 2});
  await app.sees('点击更换头像');
});

test('a form that begins with the hours opens them, and a forbidden word is found in the field that was typed in last', async () => {
  const app = await openApp({as: 'receiver', route: 'OpenShopPage', params: {isSetBusinessTime: '1'}});
  await app.settle(300);
  // Closes the hours, which isSetBusinessTime has opened; the fields can be used after that.
  await tap(app, '确定');
  await app.type('店铺名称', '代开发票的花店');
  await tap(app, '确认保存');
  await app.sees('店铺名称存在敏感词“代开发票”, 请修改后再保存！');
  await app.type('店铺名称', '鲜花店');
  await tap(app, '确认保存');
  await app.settle(500);
  expect(app.world.shops.find(({member_id}) => member_id === '10001')!.store_name).toBe('鲜花店');
});

test('an address that was changed lately is only shown, with the day from which it may change again', async () => {
  const app = await openApp({as: 'secondShop', route: 'OpenShopPage'});
  // Matches only the shape of the date, so the test does not depend on a particular day.
  await app.sees(/^地址每90天只能修改一次，\d{4}-\d\d-\d\d起可修改$/);
  // The locked row still leads to the address page, which then offers no button for saving.
  await tap(app, /^店铺地址/);
  await app.sees('当前不可修改');
  await app.seesNot('保存');
});

// Each row gives a title, changes to storeInfo, the place and the expected message; '' stands for
// a save that succeeds. The unknown city also lacks is_alter, yet the message is about the city,
// which shows that the area is checked before the right to move.
test.each<[string, object, object, string]>([
  ['no place', {}, {}, '请选择你的店铺地址'],
  ['an address that moved lately', {}, {name: '花市', city: '杭州市'}, '保存失败, 需要在30天后才能再次修改哦'],
  ['an unknown city', {}, {name: '花市', province: '浙江省', city: '无名市'}, '定位您的城市失败, 请重新选择'],
  ['a city without districts', {is_alter: 1}, {name: '花市', province: '山西省', city: '大同市'}, ''],
])('the address page with %s', async (_, storeInfo, place, message) => {
  const addressCallBack = jest.fn();
  // Only 杭州市 gets a district, so that its area is complete and the save reaches the refusal by
  // days. The in check is there for the type, as place is a plain object.
  const address = {area: place && 'city' in place && place.city === '杭州市' ? '西湖区' : '', ...place};
  const params = {storeInfo: {lest_day: 30, ...storeInfo}, address, isCanEdit: true, addressCallBack};
  const app = await openApp({as: 'releaser', route: 'StoreAddressPage', params});
  await tap(app, '保存');
  await app.settle(300);
  if (message) await app.sees(message);
  // The callback must run exactly once on success and not at all after a message.
  expect(addressCallBack).toHaveBeenCalledTimes(message ? 0 : 1);
});
