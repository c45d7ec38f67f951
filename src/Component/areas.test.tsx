import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {createRef} from 'react';
import {NativeModules} from 'react-native';
import {HostLayer} from '../../standin/host/HostLayer';
import {platform} from '../../standin/platform';
import {areaId} from '../../standin/platform/places/tree';
import {settle} from '../../test/openApp';
import {addListener, cityInfo} from '../host/events';
import {LocalStorage, RawStorage} from '../host/LocalStorage';
import {Zq_Area_Data, Zq_Hot_City_Data} from '../host/storageKeys';
import type {AreaChoice} from '../model/area';
import {getAppConfigCachePromise} from '../navigation';
import {AreaPickerModal} from './AreaPickerModal';
import {CityAreaChooser} from './CityAreaChooser';
import {SlideAreaChooser} from './SlideAreaChooser';

const chooser = createRef<CityAreaChooser>();
const told: string[] = [];
/**
 * A missing name becomes '-', so a province and a city followed by an area without a name read
 * '浙江省 杭州市 -'. This keeps the position of each level visible in the expected texts.
 */
const callback = (...areas: AreaChoice[]) => told.push(areas.map(({area_name = '-'}) => area_name).join(' '));
const cancle = () => told.push('closed');

/**
 * The last match is pressed because a name can be on screen more than once, for instance as a
 * level already chosen. `getAllByText` throws when there is no match, so a missing entry fails
 * right here.
 */
const press = async (text: string) => {
  await settle(600);
  fireEvent.press(screen.getAllByText(text).at(-1)!);
  // On an iPhone a sheet takes its time to go.
  await settle(400);
};
/**
 * The ref is filled by rendering, so `show` has to come after it. `props` go to the chooser
 * itself, not to `show`.
 */
const open = async (props: object = {}) => {
  render(
    <>
      <CityAreaChooser ref={chooser} {...props} />
      <HostLayer />
    </>,
  );
  chooser.current!.show({callback, cancle});
  await settle(100);
};

beforeEach(async () => {
  told.length = 0;
  platform.reset();
  await RawStorage.clear();
});

test.each<[string, unknown]>([
  ['a text', '杭州市'],
  ['records that are none', [null, 7, '浙江省', {area_id: '12'}, {area_name: 3}]],
])('%s where the phone keeps its areas: they are read anew', async (_, data) => {
  // The broken data is saved under the current version. A version mismatch therefore cannot be
  // what makes the picker read the areas anew; it has to notice the data itself.
  const {area_version = ''} = await getAppConfigCachePromise();
  await LocalStorage.save(Zq_Area_Data, {data, area_version});
  await LocalStorage.save(Zq_Hot_City_Data, data);
  const picker = createRef<AreaPickerModal>();
  render(<AreaPickerModal ref={picker} />);
  picker.current!.show({callback});
  await settle(100);
  for (const tap of ['浙江省', '杭州市', '西湖区']) await press(tap);
  // The second chooser meets the same broken storage keys after the picker has been through them,
  // and adds the second of the two expected lines.
  await open();
  for (const tap of ['杭州', '西湖区']) await press(tap);
  expect(told).toEqual(['浙江省 杭州市 西湖区', '浙江省 杭州市 西湖区']);
});

test('a hot city is found whether its codes come as texts or as numbers', async () => {
  const {city_id, province_id} = areaId('杭州市');
  // `Number` turns the ids into numbers on purpose, while the hot city still has to lead to its
  // province and its districts.
  const hot = {area_id: Number(city_id), pid: Number(province_id), name: '杭州', area_level: 2};
  await LocalStorage.save(Zq_Hot_City_Data, [hot]);
  const picker = createRef<AreaPickerModal>();
  render(<AreaPickerModal ref={picker} />);
  picker.current!.show({callback});
  await settle(100);
  for (const tap of ['杭州', '西湖区']) await press(tap);
  await open();
  for (const tap of ['杭州', '西湖区']) await press(tap);
  expect(told).toEqual(['浙江省 杭州市 西湖区', '浙江省 杭州市 西湖区']);
});

const toCity = {isEndToCity: '1'};
// Each row holds the title, the props, the taps and the one expected line. A municipality is
// tapped once and reported as both province and city. A city without districts moves to the
// district's place with its province repeated, '山西省 山西省 大同市', unless `isEndToCity` is set, which
// gives '山西省 大同市 -'.
test.each<[string, object, string[], string]>([
  ['a district', {}, ['浙江省', '杭州市', '西湖区'], '浙江省 杭州市 西湖区'],
  ['a district of a municipality', {}, ['北京市', '朝阳区'], '北京市 北京市 朝阳区'],
  ['a city without districts', {}, ['山西省', '大同市'], '山西省 山西省 大同市'],
  ['a district of a hot city', {}, ['杭州', '西湖区'], '浙江省 杭州市 西湖区'],
  ['a district of a hot municipality', {}, ['上海', '徐汇区'], '上海市 上海市 徐汇区'],
  ['another province after going back', {}, ['浙江省', '浙江省', '江苏省', '南京市', '玄武区'], '江苏省 南京市 玄武区'],
  ['anywhere', {}, ['不限'], '- - -'],
  ['anywhere in a province', {}, ['浙江省', '不限'], '浙江省 - -'],
  ['a city', toCity, ['浙江省', '杭州市'], '浙江省 杭州市 -'],
  ['a city that has no districts, as a city', toCity, ['山西省', '大同市'], '山西省 大同市 -'],
  ['a municipality as a city', toCity, ['重庆市'], '重庆市 重庆市 -'],
  ['a hot city', toCity, ['杭州'], '浙江省 杭州市 -'],
  ['the whole country', {...toCity, isNeedWholeCountry: '1'}, ['全国'], '- 全国 -'],
])('chooses %s', async (_, props, taps, result) => {
  await open(props);
  for (const tap of taps) await press(tap);
  // Comparing the whole log also proves that a choice is reported once and that `cancle` is not
  // called along with it.
  expect(told).toEqual([result]);
  expect(screen.queryByText('请选择地区')).toBeNull();
});

test('finds a district by a part of its name', async () => {
  await open();
  // 西湖 fits districts in more than one city, so the result is picked by its province and city,
  // here the one in 南昌市 and not the one in 杭州市.
  fireEvent.changeText(screen.getByLabelText('搜索城市或区县'), '西湖');
  await settle(100);
  await press('江西省 南昌市');
  expect(told).toEqual(['江西省 南昌市 西湖区']);
});

test('what cannot be loaded can be tried again, and leaves the choice as it was', async () => {
  platform.weather.mode = 'failing';
  await open();
  // The first retry still fails, so the second one proves that the button is there again after a
  // repeated failure.
  await press('重新加载');
  platform.weather.mode = 'fine';
  await press('重新加载');
  platform.weather.mode = 'failing';
  await press('浙江省');
  // `getByText` throws when nothing matches, so these two lines are checks: no province was taken,
  // and the provinces are still listed.
  screen.getByText('请选择');
  screen.getByText('江苏省');
  platform.weather.mode = 'fine';
  await press('浙江省');
  await press('杭州市');
  await press('西湖区');
  expect(told).toEqual(['浙江省 杭州市 西湖区']);
});

test('an answer that comes after closing opens nothing and chooses nothing', async () => {
  await open();
  // The answer takes 3000 ms and `press` waits only 400 ms after its tap, so `hide` comes while
  // the answer is under way. The 5000 ms that follow outlast it.
  platform.weather.delay = 3000;
  await press('浙江省');
  chooser.current!.hide();
  await settle(5000);
  expect(told).toEqual(['closed']);
  expect(screen.queryByText('杭州市')).toBeNull();
  chooser.current!.show({callback});
  await settle(100);
  screen.getByText('江苏省');
});

describe('the picker over the whole tree', () => {
  const picker = createRef<AreaPickerModal>();
  const mount = (props: object = {}) => {
    render(
      <>
        <AreaPickerModal ref={picker} {...props} />
        <HostLayer />
      </>,
    );
  };
  // `present` is spread last, so a case can add the choice to begin at or replace the callbacks.
  const show = async (present: object = {}) => {
    picker.current!.show({callback, cancel: () => told.push('cancelled'), ...present});
    await settle(200);
  };
  const city = {isEndToCity: '1', isLimitProvince: '1'};
  const country = {isNeedWholeCountry: '1'};
  // Here a city without districts stays in the city's place, '山西省 大同市 -'. The entry 全 plus the
  // name takes a whole city, and 全国 gives three empty levels where `CityAreaChooser` names the
  // country in the second.
  test.each<[string, object, string[], string]>([
    ['a district', {}, ['浙江省', '杭州市', '西湖区'], '浙江省 杭州市 西湖区'],
    ['a district of a municipality', {}, ['北京市', '朝阳区'], '北京市 北京市 朝阳区'],
    ['a city without districts', {}, ['山西省', '大同市'], '山西省 大同市 -'],
    ['a whole city', {}, ['杭州', '全杭州市'], '浙江省 杭州市 -'],
    ['all of a municipality', {}, ['北京市', '全北京市'], '北京市 北京市 -'],
    ['another city after going back', {}, ['浙江省', '杭州市', '杭州市', '宁波市', '海曙区'], '浙江省 宁波市 海曙区'],
    ['a city', city, ['浙江省', '杭州市'], '浙江省 杭州市 -'],
    ['the whole country', country, ['全国'], '- - -'],
  ])('chooses %s', async (_, props, taps, result) => {
    mount(props);
    await show();
    for (const tap of taps) await press(tap);
    expect(told).toEqual([result]);
  });

  test('begins at the present choice; the closing mark alone reports a cancel', async () => {
    mount();
    const {province_id, city_id, area_id} = areaId('杭州市', '拱墅区');
    await show({province: {area_id: province_id}, city: {area_id: city_id}, area: {area_id}});
    expect(screen.getByRole('button', {name: '拱墅区', selected: true})).toBeTruthy();
    fireEvent.press(screen.getAllByLabelText('关闭').at(-1)!);
    await settle(400);
    expect(told).toEqual(['cancelled']);
    // An `area_id` of '0' matches no district, so the selection rests on the city. The unknown
    // province further down leaves the picker at the list of provinces.
    await show({province: {area_id: province_id}, city: {area_id: city_id}, area: {area_id: '0'}});
    expect(screen.getByRole('button', {name: '杭州市', selected: true})).toBeTruthy();
    await show({province: {area_id: 'gone'}});
    screen.getByText('江苏省');
  });

  test('asks for the tree once, and again when the configuration names a newer one', async () => {
    const request = jest.spyOn(NativeModules.APIHelper, 'request');
    const asked = () => request.mock.calls.filter(call => call[1] === 'index/area_list').length;
    // The spy counts across both rounds, so a second 1 means that the second mount sent no request
    // and took the tree from what was kept.
    for (const expected of [1, 1]) {
      mount();
      await show();
      expect(asked()).toBe(expected);
      screen.unmount();
    }
    // Only the version is changed and the stored tree stays intact, so the difference from the
    // configuration is the sole reason for the second request.
    await LocalStorage.save(Zq_Area_Data, {...(await LocalStorage.get<object>(Zq_Area_Data)), area_version: 'old'});
    mount();
    await show();
    expect(asked()).toBe(2);
  });
});

// This chooser puts a municipality's district in the city's place, '北京市 朝阳区 -'. With `showArea`
// false the municipality stands as both province and city.
test.each<[string, object, string[], string]>([
  ['a district', {}, ['浙江省', '杭州市', '西湖区'], '浙江省 杭州市 西湖区'],
  ['a district of a municipality, as its city', {}, ['北京市', '朝阳区'], '北京市 朝阳区 -'],
  ['a city without districts', {}, ['山西省', '大同市'], '山西省 大同市 -'],
  ['a whole municipality', {showArea: false}, ['北京市'], '北京市 北京市 -'],
])('the sliding chooser tells everybody: %s', async (_, options, taps, result) => {
  const heard = jest.fn<void, string[]>();
  const subscription = addListener(cityInfo, heard);
  const sliding = createRef<SlideAreaChooser>();
  render(
    <>
      <SlideAreaChooser ref={sliding} callback={() => told.push('chosen')} />
      <HostLayer />
    </>,
  );
  await settle(300);
  act(() => sliding.current!.show(options));
  for (const tap of taps) await press(tap);
  subscription.remove();
  // The event carries the three names as its first arguments. `||` turns empty texts as well as
  // missing ones into '-'.
  const names = heard.mock.calls[0]?.slice(0, 3).map(name => name || '-');
  expect([names?.join(' '), told]).toEqual([result, ['chosen']]);
});
