import type {LoginInfo} from './login';

/** One level of a chosen area; {} when nothing was chosen on it. */
export interface AreaChoice {
  area_id?: string;
  area_name?: string;
}
export interface AreaIds {
  province_id: string;
  city_id: string;
  area_id: string;
}
interface NamedArea {
  name?: string;
  id?: string | number;
}
/** The area in which shops are looked for. */
export interface CityData {
  province?: NamedArea;
  city?: NamedArea;
  area?: NamedArea;
}

const text = (value: unknown) => String(value ?? '');

/** Where a member lives, by its login record; a municipality is its own city. */
export function cityOfMember(login: Partial<LoginInfo>): CityData {
  const {member_provinceid, member_province, member_cityid, member_city} = login;
  const province = {id: member_provinceid, name: member_province};
  return {province, city: isMunicipality(member_provinceid) ? province : {id: member_cityid, name: member_city}};
}

/** Cities that are provinces: the platform has their districts where others have cities. */
const municipalities = ['2', '3', '4', '5'];
export const isMunicipality = (provinceId: unknown): boolean => municipalities.includes(text(provinceId));

/**
 * A municipality has two forms. Choosers and forms name it twice, as province and as city, with the district below; the
 * platform takes and stores the district as its city. `sentArea` leads from the first to the second, `formArea` back.
 */
export function sentArea({province_id, city_id, area_id}: Partial<AreaIds>): AreaIds {
  const [province, city, area] = [text(province_id), text(city_id), text(area_id)];
  const twice = province !== '' && city === province;
  return {province_id: province, city_id: twice ? area : city, area_id: twice ? '' : area};
}
export function formArea({province_id, city_id, area_id}: Partial<AreaIds>): AreaIds {
  const [province, city, area] = [text(province_id), text(city_id), text(area_id)];
  return isMunicipality(province) && city !== province
    ? {province_id: province, city_id: province, area_id: city}
    : {province_id: province, city_id: city, area_id: area};
}

/** Names of province, city and district in one text, as addresses carry them. */
export const joinArea = (...names: (string | undefined)[]): string => names.filter(Boolean).join(' ');
/** The three names again; '' for each that is missing. */
export function splitArea(area: string | undefined): [province: string, city: string, district: string] {
  const [province = '', city = '', district = ''] = text(area).split(' ');
  return [province, city, district];
}

/** The same as people say it: they name a municipality once. */
export const spokenArea = (province?: string, city?: string, district?: string): string =>
  joinArea(province, city === province ? '' : city, district);

/** A chooser's three levels as the academy keeps them. */
export const academyArea = (province: AreaChoice, city: AreaChoice, area: AreaChoice) => ({
  areaInfo: spokenArea(province.area_name, city.area_name, area.area_name),
  provinceId: province.area_id || 0,
  cityId: city.area_id || area.area_id || 0,
  areaId: (city.area_id && area.area_id) || 0,
});

/** What an area is called: by its smallest part. */
export function areaLabel({province, city, area}: CityData): string {
  const name = area?.name || city?.name || province?.name || '';
  return name === '(null)' ? '' : name;
}

/** A chooser's three levels as an area to look for shops in; a city without districts may stand in the third. */
export function chosenCity(province: AreaChoice, city: AreaChoice, area: AreaChoice): CityData {
  const level = ({area_name = '', area_id}: AreaChoice) => ({name: area_name, id: area_id || 0});
  return city.area_name
    ? {province: level(province), city: level(city), area: level(area)}
    : {province: level(province), city: {name: area.area_name, id: area.area_id}, area: level({})};
}
/** A chooser's three levels by name and by id; '' for what was not chosen. */
export const areaOf = (...levels: AreaChoice[]) => {
  const [province = '', city = '', area = ''] = levels.map(({area_name}) => area_name);
  const [province_id = '', city_id = '', area_id = ''] = levels.map(({area_id}) => area_id);
  return {province, city, area, province_id, city_id, area_id};
};
/** An area to look for shops in as a chooser takes it. */
export const areaChoice = ({name, id}: NamedArea = {}): AreaChoice =>
  id && name ? {area_id: text(id), area_name: name} : {};
/** Its ids as the platform takes them. */
export const cityIds = ({province, city, area}: CityData): AreaIds =>
  sentArea({province_id: text(province?.id), city_id: text(city?.id), area_id: text(area?.id)});
