import {twoDigits} from '../world';
import {placeNames} from './names';

/** One node of the tree of provinces, cities and districts; a municipality's children are its districts. */
export interface Place {
  area_id: string;
  area_name: string;
  area_deep: string;
  area_parent_id: string;
  children: Place[];
}

const node = (
  area_name: string,
  area_id: string,
  area_deep: number,
  area_parent_id: string,
  children: Place[] = [],
): Place => ({
  area_id,
  area_name,
  area_deep: String(area_deep),
  area_parent_id,
  children,
});

/** Provinces have the ids from '2' on; children add two digits each. */
export const places: Place[] = placeNames
  .trim()
  .split('\n')
  .map((line, at) => {
    const [province, cities] = line.split(':');
    const id = String(at + 2);
    const children = [...cities.matchAll(/([^ ()]+)(?:\(([^)]*)\))?/g)].map(([, city, districts], i) => {
      const cityId = id + twoDigits(i + 1);
      return node(
        city,
        cityId,
        2,
        id,
        districts?.split(' ').map((name, k) => node(name, cityId + twoDigits(k + 1), 3, cityId)),
      );
    });
    return node(province, id, 1, '0', children);
  });

const byId = new Map<string, Place>();
const note = (place: Place) => {
  byId.set(place.area_id, place);
  place.children.forEach(note);
};
places.forEach(note);

export const findPlace = (id: string) => byId.get(id);
export const placeName = (id: string) => byId.get(id)?.area_name ?? '';
export const isMunicipality = (provinceId: string) => ['2', '3', '4', '5'].includes(provinceId);

/** "杭州市" also by "杭州"; "" fits nothing. */
const named = (list: Place[], name: string) =>
  name
    ? (list.find(({area_name}) => area_name === name) ?? list.find(({area_name}) => area_name.startsWith(name)))
    : undefined;

export interface AreaIds {
  province_id: string;
  city_id: string;
  area_id: string;
}
/** Ids of a city and its district; in a municipality the district is the city and there is no area below it. */
export function areaId(city: string, district = ''): AreaIds {
  for (const province of places) {
    if (province.area_name === city)
      return {province_id: province.area_id, city_id: named(province.children, district)?.area_id ?? '', area_id: ''};
    const found = named(province.children, city);
    if (found)
      return {
        province_id: province.area_id,
        city_id: found.area_id,
        area_id: named(found.children, district)?.area_id ?? '',
      };
  }
  return {province_id: '', city_id: '', area_id: ''};
}
/** The area of a form, which names a municipality twice, as province and as city. */
export function sentPlace(text: (name: string) => string): AreaIds {
  const [province_id, city_id, area_id] = ['province_id', 'city_id', 'area_id'].map(text) as [string, string, string];
  return province_id && city_id === province_id
    ? {province_id, city_id: area_id, area_id: ''}
    : {province_id, city_id, area_id};
}
export const provinceId = (city: string) => areaId(city).province_id;

/** Ids of up to three names, province, city and district, of which the first may be missing. */
export function idsOfNames(names: string[]): string[] {
  const [first, ...rest] = names.filter(Boolean);
  const province = named(places, first ?? '');
  if (!province) {
    const found = areaId(first ?? '', rest[0]);
    return found.province_id ? [found.province_id, found.city_id, found.area_id] : [];
  }
  const below = rest.filter(name => name !== province.area_name);
  const city = named(province.children, below[0] ?? '');
  return [province.area_id, city?.area_id ?? '', named(city?.children ?? [], below[1] ?? '')?.area_id ?? ''];
}

/** "浙江省 杭州市 西湖区"; a municipality stands once. */
export const areaText = (...ids: string[]) => ids.map(placeName).filter(Boolean).join(' ');

type InCity = Omit<AreaIds, 'area_id'>;
/** Where somebody is: a municipality is one city. */
export const cityOf = ({province_id, city_id}: InCity): string => (isMunicipality(province_id) ? province_id : city_id);
export const inSameCity = (one?: InCity, other?: InCity): boolean => !!one && !!other && cityOf(one) === cityOf(other);

/** The districts of a shop's city, or the city itself where it has none. */
export function districtsAround({province_id, city_id}: InCity): Place[] {
  if (isMunicipality(province_id)) return findPlace(province_id)!.children;
  const city = findPlace(city_id);
  return city?.children.length ? city.children : city ? [city] : [];
}
