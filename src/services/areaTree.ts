import {ask} from '../api/ask';
import {LocalStorage, recall} from '../host/LocalStorage';
import {Zq_Area_Data, Zq_Hot_City_Data} from '../host/storageKeys';
import {getAppConfigCachePromise} from '../navigation';
import {recordsIn} from '../util';

/** A province, city or district; a municipality is a province whose children are its districts. */
export interface AreaNode {
  area_id: string;
  area_name: string;
  /** '1' province, '2' second level, '3' district. */
  area_deep: string;
  area_parent_id?: string;
  /** Above 0: it has areas of its own. */
  hava_child?: number | string;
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

/** The areas of a tree that have an id and a name, with all codes as text. */
export const areasIn = (nodes: AreaNode[] | undefined): AreaNode[] =>
  recordsIn(nodes)
    .filter(({area_id, area_name}) => area_id && area_name)
    .map(node => ({
      ...node,
      area_id: String(node.area_id),
      area_name: String(node.area_name),
      area_deep: String(node.area_deep),
      children: areasIn(node.children),
    }));

/**
 * The whole tree, kept on the phone until the configuration names a newer one; [] when it cannot be had. `wait` shows
 * that the platform is being asked, until the function that it gives is called.
 */
export async function getAreaTree(wait: () => () => void = () => () => {}): Promise<AreaNode[]> {
  const {area_version = ''} = await getAppConfigCachePromise();
  const stored = await recall<{data?: AreaNode[]; area_version?: string}>(Zq_Area_Data);
  const known = (stored?.area_version ?? '') === area_version ? areasIn(stored?.data) : [];
  if (known.length) return known;
  const {ok, data} = await ask('index/area_list', {is_get_all: '1'}, {forAnybody: true}).finally(wait());
  const tree = ok ? areasIn(data) : [];
  if (tree.length) await LocalStorage.keep(Zq_Area_Data, {data: tree, area_version});
  return tree;
}

/** What an area is called; '' when the tree does not have it. */
export async function nameOfArea(id: string): Promise<string> {
  const look = (nodes: AreaNode[]): string => {
    for (const {area_id, area_name, children} of nodes) {
      const found = area_id === id ? area_name : look(children ?? []);
      if (found) return found;
    }
    return '';
  };
  return id ? look(await getAreaTree()) : '';
}

const citiesIn = (cities: HotCity[] | null | undefined): HotCity[] =>
  recordsIn(cities)
    .filter(({area_id, name}) => area_id && name)
    .map(city => ({...city, area_id: String(city.area_id), pid: String(city.pid ?? '')}));
export async function getHotCities(): Promise<HotCity[]> {
  const known = citiesIn(await recall<HotCity[]>(Zq_Hot_City_Data));
  if (known.length) return known;
  const {ok, data} = await ask('index/hot_city', {}, {forAnybody: true, waits: true});
  const cities = ok ? citiesIn(data) : [];
  if (cities.length) await LocalStorage.keep(Zq_Hot_City_Data, cities);
  return cities;
}
