/*
 * Turns an order or a purchase need into a route from the shop and, on phones without map apps,
 * opens that route as a web page. OrderNaviSheet asks openWebMap first and falls back on its own
 * sheet with the same routeTo when the answer is false.
 */
import {AppLoginInfo} from '../../../globals';
import {setting} from '../../../host/settings';
import {PushToPage} from '../../../navigation';
import {forAMap, lacksMapApps, type MapRoute} from '../../../services/mapApps';
import {linkValue} from '../../../util';
import type {PoolOrder, PoolPurchaseNeed} from '../records';

/**
 * Partial makes the fields of the goal optional, and routeTo puts empty texts where they are
 * absent. The mere presence of the bidding_id key, whatever its value, decides how the start is
 * named.
 */
export type Destination = Partial<
  Pick<PoolOrder & PoolPurchaseNeed, 'x_axis' | 'y_axis' | 'area_info' | 'receive_address' | 'bidding_id'>
> &
  Pick<PoolOrder, 'store_x_axis' | 'store_y_axis'>;

/** From the shop to an order or a purchase need. */
export const routeTo = (place: Destination): MapRoute => ({
  from: {
    name: 'bidding_id' in place ? '我的位置' : '我的店铺位置',
    lon: place.store_x_axis || AppLoginInfo?.x_axis || '',
    lat: place.store_y_axis || AppLoginInfo?.y_axis || '',
  },
  to: {
    name: `${(place.area_info ?? '').replace(/\s/g, '')}${place.receive_address ?? ''}`,
    lon: place.x_axis ?? '',
    lat: place.y_axis ?? '',
  },
  travel: 'order',
});

/** Phones without map apps get the way on a web page. True when that was opened. */
export async function openWebMap(place: Destination): Promise<boolean> {
  if (!(await lacksMapApps())) return false;
  const {from, to} = routeTo(place);
  // Both ends pass through forAMap before they enter the address, where longitude stands before
  // latitude.
  const [start, end] = [forAMap(from), forAMap(to)];
  const host = setting('walk_map_url', 'https://map.zinquo.example');
  const url = `${host}/navigation/walkmap/saddr=${start.lon},${start.lat},${linkValue('我的店铺位置')}&daddr=${end.lon},${end.lat},${linkValue('目的地')}`;
  PushToPage('HarmonyMapNavi', {url});
  return true;
}
