import {AppLoginInfo} from '../../../globals';
import {isMunicipality} from '../../../model/area';
import type {PoolArea, PoolAreaFilter} from '../records';

/** The fields that ask the server for one area; nothing chosen means everywhere. */
export function areaFields(area: PoolAreaFilter | null): Record<string, string> {
  if (!area) return {provinceid: '', cityid: '', areaid: ''};
  const {province, city, area_ids} = area;
  if (!province) return {};
  const provinceid = province.area_id || '';
  if (!city) return {provinceid};
  if (!provinceid || isMunicipality(provinceid)) return {provinceid, cityid: area_ids || ''};
  return {provinceid, cityid: city.area_id || '', areaid: area_ids || ''};
}

/** The filter for a choice; with a running subsidy there is room for more names. */
export function areaFilter(
  province: PoolArea,
  city?: PoolArea,
  districts: PoolArea[] = [],
  rebateStatus = false,
): PoolAreaFilter {
  if (!city) return {province, area_names: province.area_name, area_ids: ''};
  if (!districts.length) return {province, city, area_names: city.area_name, area_ids: ''};
  const room = rebateStatus ? 4 : 2;
  const names = districts.map(({area_name}) => area_name);
  return {
    province,
    city,
    area_names: names.length > room ? `${names.slice(0, room).join(',')}等` : names.join(','),
    area_ids: districts.map(({area_id}) => area_id).join(','),
  };
}

/** The city in which the member's shop stands; of a municipality the record names the district, and all of it counts. */
export function _getUserStoreCityInfo(): PoolAreaFilter {
  const {member_province = '', member_provinceid = '', member_city = '', member_cityid = ''} = AppLoginInfo ?? {};
  const province = {area_name: member_province, area_id: member_provinceid};
  const city = isMunicipality(member_provinceid) ? province : {area_name: member_city, area_id: member_cityid};
  return {province, city, area_names: city.area_name, area_ids: ''};
}
