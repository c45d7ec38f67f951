/*
 * Drives the address book, the area search and the place search through a running app, and checks
 * both what the opener's callback receives and what the simulated platform has stored. The
 * callback pushes into given, which is emptied before each test, so an index into given counts the
 * hand-overs of one test. Taps go through tap with its pause, and app.settle or app.wait gives
 * searches and saves time before the next step.
 */
import {BackHandler, NativeModules} from 'react-native';
import {type App, openApp} from '../../../../test/openApp';
import {LocalStorage} from '../../../host/LocalStorage';
import {Pro_City_Area_Id} from '../../../host/storageKeys';
import type {ConsigneeAddress} from '../../../model/address';
import {GoBack, PushToPage} from '../../../navigation';

/**
 * No province is named and the street has spaces around its number; the first test expects 浙江省 to
 * be filled in and those spaces to be gone.
 */
const SENT = '收花人 张小姐 13812345678 杭州市西湖区文三路 90 号 东部软件园';
// The dictionary that puts areas in order takes its time to load.
beforeAll(() => import('pinyin-pro'));
let given: unknown[] = [];
const callback = (address: unknown) => given.push(address);
beforeEach(() => {
  given = [];
});

/** Two taps within half a second count as one. */
const tap = async (app: App, text: string | RegExp) => {
  await app.wait(1);
  await app.press(text);
};
const openBook = (params: object = {}) =>
  openApp({as: 'releaser', route: 'AddressMangeMainPage', params: {callback, ...params}});

test('a pasted text becomes a receiver, gets its place on the map and is kept in the book', async () => {
  const app = await openBook();
  await tap(app, '识别');
  await app.sees('请先粘贴地址');
  await app.type('粘贴地址', SENT);
  await tap(app, '识别');
  await app.sees('浙江省 杭州市 西湖区 文三路90号东部软件园');
  await tap(app, /^收货地址/);
  await app.settle(500);
  await tap(app, '文三路90号东部软件园（北门）');
  await tap(app, '确 定');
  await app.wait(2);
  const [kept] = app.world.consignees;
  expect(kept).toMatchObject({name: '张小姐', phone: '13812345678', address: '文三路90号东部软件园（北门）'});
  // Proves that the position came along: a missing one would turn into 0 or NaN and fail.
  expect(Number(kept!.longitude)).toBeGreaterThan(100);
  expect(given).toEqual([expect.objectContaining({name: '张小姐', address_id: kept!.id})]);
  expect(app.route).toBe('TabBarPage');
  // Corrected later, it is still one entry.
  const all = app.world.consignees.length;
  // given[0] carries the address_id of the stored entry, so saving it again has to change that
  // entry and leave the count as it was.
  await app.open('AddressMangeMainPage', {selectAddress: given[0] as ConsigneeAddress, callback});
  await app.type('门牌号', '3幢');
  await tap(app, '确 定');
  await app.wait(2);
  expect(app.world.consignees.map(({address_detail}) => address_detail)).toContain('3幢');
  expect(app.world.consignees).toHaveLength(all);
});

/**
 * Lacks a name, an area_id and a position. The tests that spread it add the name themselves.
 */
const typed = {phone: '13812345678', area: '山西省 大同市', province_id: '7', city_id: '702', address: '云州街8号'};
// From the third row on, each row gets past the check before it and stops at the next: phone
// number, area, place, name. The first two differ just in isHideList, which changes the message
// for the same missing phone.
test.each<[string, Partial<ConsigneeAddress>, boolean, string]>([
  ['no phone', {}, false, '请输入收货人电话'],
  ['no phone, for one order', {}, true, '请输入正确的手机格式'],
  ['a wrong number', {phone: '12812345678'}, false, '请检查手机或分机号是否正确'],
  ['no area', {phone: '13812345678'}, false, '请选择收货区域'],
  ['no place', {phone: '13812345678', area: '浙江省 杭州市 西湖区'}, false, '请选择收货地址'],
  ['no name', {phone: '13812345678', area: '浙江省 杭州市 西湖区', address: '文三路90号'}, true, '请填写收货人姓名'],
])('%s is told', async (_, selectAddress, isHideList, message) => {
  const app = await openBook({selectAddress, isHideList});
  await tap(app, '确 定');
  await app.sees(message);
  expect(given).toEqual([]);
});

test('a receiver whose answer got lost is kept once and handed over', async () => {
  const app = await openBook({selectAddress: {...typed, name: '李雷'}});
  // Set after the page has opened, so that the saving meets it. The entry must be stored once
  // although its answer is lost, and the id handed over must be the stored one.
  app.platform.weather.mode = 'swallowing';
  await tap(app, '确 定');
  await app.wait(3);
  const kept = app.world.consignees.filter(({name}) => name === '李雷');
  expect(given).toEqual([expect.objectContaining({address_id: kept[0]?.id, name: '李雷'})]);
  expect([kept.length, app.route]).toEqual([1, 'TabBarPage']);
});

test('an entry that has no position is corrected, and sent with its own fields alone', async () => {
  // Spied on before the app opens, so that no call is missed. The second argument of a call is the
  // path, the third the fields sent.
  const request = jest.spyOn(NativeModules.APIHelper, 'request');
  const app = await openApp({
    as: 'releaser',
    world: ({consignees}) => void Object.assign(consignees[0]!, {latitude: null, longitude: null, add_time: '1'}),
  });
  await app.open('AddressMangeMainPage', {callback});
  await tap(app, '地址管理');
  await tap(app, '编辑沈清和的地址');
  await app.type('门牌号', '3幢');
  await tap(app, '确 定');
  const sent = request.mock.calls.find(([, path]) => path === 'address/change_address')?.[2];
  // The null coordinates go out as empty strings, and add_time, planted in the entry above, must
  // stay behind.
  expect(sent).toMatchObject({id: '851', address_detail: '3幢', latitude: '', longitude: ''});
  expect(sent).not.toHaveProperty('add_time');
});

test('a receiver for one order goes back as typed and is not kept', async () => {
  const address = {...typed, name: '李雷', phone: '13812345678转12'};
  const app = await openBook({selectAddress: address, isHideList: true});
  await app.type('门牌号', '3幢');
  await tap(app, '确 定');
  expect(given).toEqual([expect.objectContaining({...address, address_detail: '3幢'})]);
  // Three is what the book starts with, so nothing was added.
  expect(app.world.consignees).toHaveLength(3);
});

test('ticked addresses are deleted together, and the opener hears of it', async () => {
  const deleteAddress = jest.fn();
  const app = await openBook({deleteAddress});
  await tap(app, '地址管理');
  await app.settle(300);
  await tap(app, '确 定');
  expect(given).toEqual([]);
  await tap(app, '删除');
  await tap(app, '删除');
  await app.sees('请选择地址');
  await tap(app, /^沈清和/);
  await tap(app, /^许知夏/);
  await tap(app, '删除');
  await app.sees('删除成功');
  expect(app.world.consignees.map(({id}) => id)).toEqual(['853']);
  expect(deleteAddress).toHaveBeenCalledTimes(1);
  await app.seesNot(/^沈清和/);
});

test('the back key hands over the stored address, never one that was only typed', async () => {
  const handlers = jest.spyOn(BackHandler, 'addEventListener');
  // Tries the handlers from the last added to the first and stops at the first that returns true,
  // as React Native does on the back key.
  const pressBack = () =>
    handlers.mock.calls.map(([, handler]) => handler).findLast(handler => (handler as () => boolean)());
  const app = await openBook({selectAddress: {id: '851', name: '改了名字'}});
  await app.settle(300);
  pressBack();
  expect(given).toEqual([expect.objectContaining({id: '851', name: '沈清和'})]);
  await openBook({selectAddress: {name: '只是打了字'}});
  await app.settle(300);
  pressBack();
  // The second book was opened without an id, so going back adds nothing to the one address from
  // before.
  expect(given).toHaveLength(1);
});

test('a place is looked for in the district of last time; a city without districts will do', async () => {
  const app = await openApp({as: 'releaser'});
  // Pasted without an area: before one is chosen the place can't be taken over.
  PushToPage('ChooseAdd', {areaInfo: {address: '云州街8号'}, callback});
  await app.settle(500);
  await app.leaveDialog();
  await app.sees('请先选择地区');
  await app.seesNot(/^使用/);
  GoBack();
  PushToPage('ChooseAdd', {callback});
  await app.settle(500);
  await tap(app, '山西省');
  await app.settle(100);
  await tap(app, '大同市');
  await app.settle(300);
  await tap(app, '大同市政府');
  const {province_id, city_id} = given[0] as ConsigneeAddress;
  expect(given[0]).toMatchObject({province: '山西省', city: '大同市', area: '', area_id: ''});
  // With these ids stored, the next opening can list places at once instead of asking for an area.
  expect(await LocalStorage.get(Pro_City_Area_Id)).toEqual({province_id, city_id, area_id: ''});
  PushToPage('ChooseAdd', {callback});
  await app.settle(500);
  await app.seesNot('请选择地区');
  await app.sees('大同市政府');
});

test('a place in another city brings the ids of its own area, and is remembered', async () => {
  const app = await openApp({as: 'releaser'});
  const address = {
    province: '浙江省',
    city: '杭州市',
    area: '西湖区',
    province_id: '12',
    city_id: '1201',
    area_id: '1',
  };
  const open = () => PushToPage('LocationAddressNewPage', {address, keywords: '花市', isDisableModal: true, callback});
  open();
  await app.sees('为您推荐[花市]附近的地址');
  // The open bracket alone would be an invalid regular expression, so this also shows that the
  // search text is taken literally.
  await app.type('搜索', '书院(');
  await app.settle(300);
  await tap(app, '书院(');
  await app.settle(300);
  expect(given[0]).toMatchObject({name: '书院(附近', city_id: '1201', area_id: '1'});
  open();
  await app.sees('历史记录');
  await tap(app, '西湖区');
  await app.settle(600);
  await tap(app, '北京');
  await app.settle(600);
  await tap(app, '朝阳区');
  await app.settle(300);
  await tap(app, '地图选点');
  await app.sees('朝阳区中心花园');
  GoBack();
  // The map was just a detour: going back leaves the search in 朝阳区, and the place is taken from
  // there.
  await tap(app, '朝阳区政府');
  await app.settle(300);
  expect(given[1]).toMatchObject({city: '北京市', area: '朝阳区'});
});
