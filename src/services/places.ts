import {ask} from '../api/ask';
import {LocalStorage, recall} from '../host/LocalStorage';
import type {AreaIds} from '../model/area';
import {type ChosenPlace, hasPosition, type Place} from '../model/place';
import {recordsIn} from '../util';

/** A place by its names, its ids, or both; further fields of an address pass through. */
export interface AreaNames {
  province?: string;
  city?: string;
  area?: string;
  province_id?: string;
  city_id?: string;
  area_id?: string;
}
const NO_IDS = '获取区域id失败';
const AREA_IDS = 'delivery_area';

/** A city that is its own province. */
export const isProvinceLevel = (name: string | null | undefined): boolean =>
  /^(北京|天津|上海|重庆)市?$/.test(name ?? '');

/** The servers name a municipality once; the app's addresses have it as province and as city, with the district below. */
export function checkIsProvinceLevel<T extends AreaNames>(record: T, ids: string[]): T {
  if (!isProvinceLevel(record.province || record.city) || ids.length > 2) return record;
  return {...record, city_id: ids[0], area_id: ids[1] ?? ''};
}

/** Finds the ids of a place's names; what was found once is answered from the phone. */
export async function fetchAreaId<T extends AreaNames>(
  place: T,
  onIds: (record: T & AreaIds) => void,
  onFailed?: (message: string) => void,
): Promise<void> {
  const {province, city, area} = place;
  const names = [province !== city && province, city, area].filter(Boolean).join(',');
  const stored = await recall<AreaNames>(AREA_IDS + names);
  if (stored?.province_id)
    return onIds({
      ...place,
      province_id: stored.province_id,
      city_id: stored.city_id ?? '',
      area_id: stored.area_id ?? '',
    });

  const {ok, data, msg} = await ask(AREA_IDS, {area_name: names}, {forAnybody: true});
  const ids = String(data?.area_id ?? '')
    .split(',')
    .filter(Boolean);
  if (!ok || !ids.length) return onFailed?.((!ok && msg) || NO_IDS);
  const named = Object.fromEntries(
    ['province_id', 'city_id', 'area_id'].slice(0, ids.length).map((key, at) => [key, ids[at]]),
  );
  const record = checkIsProvinceLevel({city_id: '', area_id: '', ...place, ...named} as T & AreaIds, ids);
  const {province_id, city_id, area_id} = record;
  // Nothing else of it is kept: an order's address has the receiver's name and phone.
  await LocalStorage.keep(AREA_IDS + names, {province_id, city_id, area_id});
  onIds(record);
}

/** `fetchAreaId` as a promise. Never rejects. */
export const _researchAddressInfo = (place: AreaNames) =>
  new Promise<{status: boolean; data: AreaIds}>(resolve =>
    fetchAreaId(
      place,
      ({province_id, city_id, area_id}) => resolve({status: true, data: {province_id, city_id, area_id}}),
      () => resolve({status: false, data: {province_id: '', city_id: '', area_id: ''}}),
    ),
  );

const regions = /新疆|西藏|内蒙古|广西|宁夏|香港|澳门/;
/** Province, city and area of an address in one line; '' for each part not found. */
export function splitAddress(text: string | null | undefined): {province: string; city: string; area: string} {
  const address = typeof text === 'string' ? text : '';
  const parts = address.match(/.*?(?:省|自治区)|.*?(?:市|特别行政区|自治州)|.*?区/g) ?? [];
  const [province = '', city = '', area = ''] = parts;
  if (isProvinceLevel(province) || regions.test(province)) return {province, city: province, area: city};
  return {province, city, area};
}

interface PoiQuery {
  province?: string;
  city?: string;
  area?: string;
  keywords?: string;
  /** Searches the whole city. */
  isCity?: boolean;
  /** Longitude and latitude; they count only without keywords. */
  x_axis?: string | number;
  y_axis?: string | number;
}
/** Places that the platform recommends near an area or a point; [] when there are none. Never rejects. */
export async function getPoiList({
  province = '',
  city = '',
  area = '',
  keywords = '',
  isCity,
  x_axis,
  y_axis,
}: PoiQuery): Promise<Place[]> {
  const near = isCity ? city : area;
  const {ok, data} = await ask(
    'zq_index_new_get_recommend_address',
    {
      area_info: [province, city, ...(area ? [area] : [])].join(' '),
      receive_address: `${near} ${!keywords || keywords === near ? '政府' : keywords}`,
      ...(!keywords && x_axis && y_axis ? {x_axis, y_axis} : {}),
    },
    {forAnybody: true},
  );
  const text = (value: unknown) => String(value ?? '');
  return ok ? recordsIn(data).map(place => ({...place, name: text(place.name), address: text(place.address)})) : [];
}

interface AreaAtPoint extends AreaIds {
  province_name: string;
  city_name: string;
  area_name: string;
}
/** The area at a position; all '' when unknown. */
export async function getAreaByLngLat({lat, lng}: {lat: string | number; lng: string | number}): Promise<AreaAtPoint> {
  // Without a position the platform would recommend places of just any area.
  const [place] = Number(lat) && Number(lng) ? await getPoiList({x_axis: lng, y_axis: lat}) : [];
  const {province = '', city = '', area = ''} = place ?? {};
  const ids = place
    ? (await _researchAddressInfo({province, city, area})).data
    : {province_id: '', city_id: '', area_id: ''};
  return {province_name: province, city_name: city, area_name: area, ...ids};
}

/** The place with its area; one that came without names is looked up by its position. */
export async function withArea(place: Place & Partial<AreaIds>): Promise<ChosenPlace> {
  const {province, city, area, pt, location} = place;
  const known = {province_id: '', city_id: '', area_id: '', ...place};
  if ((province && city && area) || !hasPosition(pt)) return known;
  const found = await getAreaByLngLat({lat: location.latitude, lng: location.longitude});
  const {province_name, city_name, area_name, ...ids} = found;
  return {...known, province: province_name, city: city_name, area: area_name, ...ids};
}

const CURVE = (Math.PI * 3000) / 180;
/** From the app's map coordinates to those of AMap: the other app's are shifted and turned a little. */
export function AMapCoordConvert(x: string | number, y: string | number): {x_axis: number; y_axis: number} {
  const [east, north] = [Number(x) - 0.0065, Number(y) - 0.006];
  const distance = Math.hypot(east, north) - 0.00002 * Math.sin(north * CURVE);
  const angle = Math.atan2(north, east) - 0.000003 * Math.cos(east * CURVE);
  return {x_axis: distance * Math.cos(angle), y_axis: distance * Math.sin(angle)};
}
