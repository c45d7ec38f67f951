import {ask} from '../api/ask';
import type {ConsigneeAddress} from '../model/address';
import {type AreaChoice, joinArea} from '../model/area';
import {getAreaTree} from './areaTree';

export interface ReadAddress {
  id?: string;
  name?: string;
  phone?: string;
  detail?: string;
  province?: AreaChoice;
  city?: AreaChoice;
  area?: AreaChoice;
}

/** The platform takes pasted text apart: receiver, phone, area and place. */
export async function readAddress(text: string): Promise<{address?: ConsigneeAddress; msg: string}> {
  const {ok, data, msg} = await ask('address/get_infos', {address: text});
  if (!ok || !data) return {msg};
  const {province, city, area} = data;
  return {
    msg,
    address: {
      id: data.id ?? '',
      name: data.name ?? '',
      phone: data.phone ?? '',
      area: joinArea(province?.area_name, city?.area_name, area?.area_name),
      province_id: province?.area_id ?? '',
      city_id: city?.area_id ?? '',
      area_id: area?.area_id ?? '',
      address: data.detail ?? '',
      address_detail: '',
      latitude: '',
      longitude: '',
    },
  };
}

/** Whether an address names its area down to the district; a city that has none is complete by itself. */
export async function isWholeArea({province_id, city_id, area_id}: Partial<ConsigneeAddress>): Promise<boolean> {
  const has = (id: unknown) => Number(id ?? 0) > 0;
  if (!has(province_id) || !has(city_id)) return false;
  if (has(area_id)) return true;
  const province = (await getAreaTree()).find(node => node.area_id === String(province_id));
  // Without the tree the platform judges.
  if (!province) return true;
  const city = province.children?.find(node => node.area_id === String(city_id));
  return !!city && !city.children?.length;
}
