import {NativeApi} from '../host/NativeApi';
import {WaitToDo} from '../host/toast';
import {isIOS} from '../style/sizes';
import {linkValue} from '../util';
import {opensLink} from './phone';
import {AMapCoordConvert} from './places';
import {zq_app_package} from './settings';

/** The map apps that can lead the way. */
export const NavType = {AMAP: '1', BMAP: '2'} as const;
export type NavType = (typeof NavType)[keyof typeof NavType];

interface RouteEnd {
  name: string;
  lon: string | number;
  lat: string | number;
}
export interface MapRoute {
  from: RouteEnd;
  to: RouteEnd;
  /** Who goes: a florist to an order, a rider to the receiver, somebody to a shop. */
  travel: keyof typeof travels;
}
/** How each app is told to plan the way, on an iPhone and elsewhere. */
const travels = {
  order: {amap: ['t=3&rideType=elebike', 't=3&rideType=elebike'], bmap: ['mode=riding', 'mode=riding']},
  rider: {amap: ['t=1', 't=3'], bmap: ['mode=driving', 'mode=transit']},
  shop: {
    amap: ['t=3&rideType=elebike', 't=3&rideType=elebike'],
    bmap: ['coord_type=bd09ll&mode=driving', 'mode=transit'],
  },
} as const;

export const forAMap = <T extends RouteEnd>(end: T): T => {
  const {x_axis, y_axis} = AMapCoordConvert(end.lon, end.lat);
  return {...end, lon: x_axis, lat: y_axis};
};

/** The link that makes a map app show the way; names are encoded, so that no address changes the link. */
export function routeLink(type: NavType, {from, to, travel}: MapRoute, ios = isIOS()): string {
  const {amap, bmap} = travels[travel];
  const [start, end] = [linkValue(from.name), linkValue(to.name)];
  if (type === NavType.AMAP) {
    const [a, b] = [forAMap(from), forAMap(to)];
    const [head, second] = ios
      ? ['iosamap://path?sourceApplication=Zinquo&sid=BGVIS1', 'BGVIS2']
      : ['amapuri://route/plan/?sid=', ''];
    return `${head}&slat=${a.lat}&slon=${a.lon}&sname=${start}&did=${second}&dlat=${b.lat}&dlon=${b.lon}&dname=${end}&dev=0&${amap[ios ? 0 : 1]}`;
  }
  if (!ios)
    return `bdapp://map/direction?origin=name:${start}|latlng:${from.lat},${from.lon}&destination=${end}&coord_type=bd09ll&${bmap[1]}&sy=3&index=0&target=1&src=${zq_app_package}`;
  const [a, b] = [`latlng:${from.lat},${from.lon}`, `latlng:${to.lat},${to.lon}`];
  // iPhones before iOS 17 encode a link with a raw bar once more, names and all.
  const bar = '%7C';
  const ends =
    travel === 'shop'
      ? `origin=name:${start}${bar}${a}&destination=name:${linkValue('目的地地址')}${bar}${b}`
      : `origin=${a}${bar}name:${start}&destination=${b}${bar}name:${end}`;
  return `baidumap://map/direction?${ends}&${bmap[0]}`;
}

/** Hands the way over to a map app, if the phone has it. */
export async function openRoute(type: NavType, route: MapRoute): Promise<void> {
  if (await opensLink(routeLink(type, route))) return;
  WaitToDo(type === NavType.AMAP ? '请先安装高德地图App' : '请先安装百度地图App');
}

/** Phones of the newer HarmonyOS have none of the map apps. */
export async function lacksMapApps(): Promise<boolean> {
  if (isIOS()) return false;
  const [harmony, version] = await Promise.all([
    NativeApi.isHarmonyOs().catch(() => ''),
    NativeApi.getHarmonyVersion().catch(() => ''),
  ]);
  return (
    ['1', 'true'].includes(String(harmony)) && !['4.', '3.', '2.', '1.'].some(old => (version ?? '').includes(old))
  );
}
