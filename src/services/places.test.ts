/*
 * Checks how addresses are split, how area names become ids, how places are searched and how map
 * points are converted, against a simulated platform. A spy on the host's `request` records what
 * is sent, so the tests can judge the questions as well as the answers. `platform.weather.mode`
 * switches between good, empty and failing answers. Ids found once are kept in storage, which is
 * why storage is emptied before each test.
 */
import {NativeModules} from 'react-native';
import {host} from '../../standin/host';
import {platform} from '../../standin/platform';
import {RawStorage} from '../host/LocalStorage';
import {
  AMapCoordConvert,
  type AreaNames,
  fetchAreaId,
  getAreaByLngLat,
  getPoiList,
  isProvinceLevel,
  splitAddress,
} from './places';

const request = jest.spyOn(NativeModules.APIHelper, 'request');
/**
 * The third argument of `request` carries the parameters; the list is in the order of the calls.
 */
const sent = () => request.mock.calls.map(call => call[2] as Record<string, unknown>);
// Clearing the spy's calls lets `sent()[0]` mean the test's own first request, and the resets keep
// a failing platform from reaching the next test.
beforeEach(async () => {
  host.reset();
  platform.reset();
  await RawStorage.clear();
  request.mockClear();
});
/**
 * Success and failure both resolve, so a failure shows up as a plain message instead of a
 * rejection.
 */
const idsOf = (place: AreaNames & {phone?: string}) => new Promise(resolve => fetchAreaId(place, resolve, resolve));

// Without a 省 in front, the first unit fills both province and city and the next one becomes the
// area: 广西 gives 南宁市 there, and 青秀区 drops out. Text without such units gives three empty strings.
test.each([
  ['广东省广州市天河区体育西路', '广东省', '广州市', '天河区'],
  ['北京市朝阳区建国路', '北京市', '北京市', '朝阳区'],
  ['香港特别行政区九龙城区', '香港特别行政区', '香港特别行政区', '九龙城区'],
  ['广西壮族自治区南宁市青秀区', '广西壮族自治区', '广西壮族自治区', '南宁市'],
  ['文三路88号', '', '', ''],
  [undefined, '', '', ''],
])('splits %s', (text, province, city, area) => expect(splitAddress(text)).toEqual({province, city, area}));

test('only the name of a municipality alone is one', () => {
  expect(['上海', '上海市', '上海市浦东新区', ''].map(isProvinceLevel)).toEqual([true, true, false, false]);
});

test('a municipality is asked for once and comes back as province and city', async () => {
  const place = {province: '北京市', city: '北京市', area: '朝阳区', phone: '1'};
  const first = (await idsOf(place)) as Record<string, string>;
  expect(sent()[0]?.area_name).toBe('北京市,朝阳区');
  expect(first).toMatchObject({phone: '1', city_id: first.province_id});
  expect(first.area_id).toMatch(/\d/);
  // The second answer comes from storage, yet carries the phone of the new caller.
  expect(await idsOf({...place, phone: '2'})).toEqual({...first, phone: '2'});
  expect(request).toHaveBeenCalledTimes(1);
  // The key is built from the names as sent, with the municipality once; a stored phone would leak
  // into other callers' answers.
  expect(await RawStorage.getItem('delivery_area北京市,朝阳区')).not.toMatch(/phone/);
});

test('ids that the platform does not know stay as they were, and a failure is not remembered', async () => {
  expect(await idsOf({province: '浙江省', city: '杭州市', area_id: 'own'})).toMatchObject({area_id: 'own'});
  platform.weather.mode = 'failing';
  expect(await idsOf({province: '云南省'})).toEqual(expect.any(String));
  platform.weather.mode = 'empty';
  expect(await idsOf({province: '云南省'})).toBe('获取区域id失败');
  platform.weather.mode = 'fine';
  // The same place failed twice just before; had either failure been stored, this would not
  // succeed.
  expect(await idsOf({province: '云南省'})).toMatchObject({province: '云南省'});
});

test('places are searched by words, or near a point by the seat of the area', async () => {
  const area = {province: '浙江省', city: '杭州市', area: '西湖区'};
  // Without keywords the search looks for the area's 政府 and sends the point along; with keywords
  // the point is left out.
  await getPoiList({...area, x_axis: '120.1', y_axis: '30.2'});
  await getPoiList({...area, keywords: '文三路', x_axis: '120.1', y_axis: '30.2'});
  // The city's own name as keyword counts as no keyword, so its 政府 is searched instead.
  await getPoiList({...area, isCity: true, keywords: '杭州市'});
  const area_info = '浙江省 杭州市 西湖区';
  expect(sent()).toMatchObject([
    {area_info, receive_address: '西湖区 政府', x_axis: '120.1', y_axis: '30.2'},
    {area_info, receive_address: '西湖区 文三路'},
    {area_info, receive_address: '杭州市 政府'},
  ]);
  // `toMatchObject` ignores extra fields, so the missing point needs a check of its own.
  expect(sent()[1]).not.toHaveProperty('x_axis');
  platform.weather.mode = 'failing';
  // A failing platform gives an empty list or empty names, not a rejection.
  expect(await getPoiList(area)).toEqual([]);
  expect(await getAreaByLngLat({lat: 30, lng: 120})).toMatchObject({city_name: '', city_id: ''});
});

test('a position has names and ids', async () => {
  expect(await getAreaByLngLat({lat: '0', lng: '0'})).toMatchObject({province_name: '', province_id: ''});
  expect(await getAreaByLngLat({lat: '30.2595', lng: '120.1302'})).toMatchObject({
    province_name: '浙江省',
    area_name: '西湖区',
    area_id: expect.stringMatching(/\d/),
  });
});

test('points move to where the other map shows the same place', () => {
  // The same spot of Beijing in both systems.
  const {x_axis, y_axis} = AMapCoordConvert('116.404', '39.915');
  // Both values drop by about 0.006 degrees; five digits allow an error below 0.000005, so an
  // unconverted point would fail.
  expect([x_axis, y_axis]).toEqual([expect.closeTo(116.39762729, 5), expect.closeTo(39.90865673, 5)]);
});
