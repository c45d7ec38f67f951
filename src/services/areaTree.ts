import {ask} from '../api/ask';
import {LocalStorage, recall} from '../host/LocalStorage';
import {Zq_Area_Data, Zq_Hot_City_Data} from '../host/storageKeys';
import {getAppConfigCachePromise} from '../navigation';

/** A province, city or district; a municipality is a province whose children are its districts. */
export interface AreaNode {
  area_id: string;
  area_name: string;
  /** '1' province, '2' second level, '3' district. */
  area_deep: string;
  area_parent_id?: string;
  children?: AreaNode[];
}
export interface HotCity {
  area_id: string;
  name: string;
  /** 2 a city, anything else on the level of provinces. */
  area_level?: string | number;
  /** The city's province. */
  pid?: string;
  checked?: boolean;
}

/**
 * The whole tree, kept on the phone until the configuration names a newer one; [] when it cannot be had. `wait` shows
 * that the platform is being asked, until the function that it gives is called.
 */
export async function getAreaTree(wait: () => () => void = () => () => {}): Promise<AreaNode[]> {
  const {area_version = ''} = await getAppConfigCachePromise();
  const stored = await recall<{data?: AreaNode[]; area_version?: string}>(Zq_Area_Data);
  if (stored?.data?.length && (stored.area_version ?? '') === area_version) return stored.data;
  const {ok, data} = await ask<AreaNode[]>('index_area_list', {is_get_all: '1'}, {forAnybody: true}).finally(wait());
  if (!ok || !Array.isArray(data) || !data.length) return [];
  await LocalStorage.save(Zq_Area_Data, {data, area_version}).catch(() => {});
  return data;
}

export async function getHotCities(): Promise<HotCity[]> {
  const stored = await recall<HotCity[]>(Zq_Hot_City_Data);
  if (stored?.length) return stored;
  const {ok, data} = await ask<HotCity[]>('index_hot_city', {}, {forAnybody: true});
  if (!ok || !Array.isArray(data) || !data.length) return [];
  await LocalStorage.save(Zq_Hot_City_Data, data).catch(() => {});
  return data;
}
