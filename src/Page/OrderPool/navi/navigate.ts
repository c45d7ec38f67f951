import {Linking} from 'react-native';
import {AppLoginInfo} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {setting} from '../../../host/settings';
import {WaitToDo} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {AMapCoordConvert} from '../../../services/places';
import {zq_app_package} from '../../../services/settings';
import * as s from '../../../style';
import {linkValue} from '../../../util';
import type {PoolOrder, PoolPurchaseNeed} from '../records';

/** The map apps that can lead the way. */
export const NavType = {AMAP: '1', BMAP: '2'} as const;
export type NavType = (typeof NavType)[keyof typeof NavType];

export type Destination = Partial<
  Pick<PoolOrder & PoolPurchaseNeed, 'x_axis' | 'y_axis' | 'area_info' | 'receive_address' | 'bidding_id'>
> &
  Pick<PoolOrder, 'store_x_axis' | 'store_y_axis'>;
interface Point {
  lon: string | number;
  lat: string | number;
}

const startOf = ({store_x_axis, store_y_axis}: Destination): Point => ({
  lon: store_x_axis || AppLoginInfo?.x_axis || '',
  lat: store_y_axis || AppLoginInfo?.y_axis || '',
});
const endOf = ({x_axis = '', y_axis = ''}: Destination): Point => ({lon: x_axis, lat: y_axis});
const forAMap = ({lon, lat}: Point): Point => {
  const {x_axis, y_axis} = AMapCoordConvert(lon, lat);
  return {lon: x_axis, lat: y_axis};
};

/** The link that makes a map app show the way from the shop; names are encoded, so that no address changes the link. */
export function naviLink(type: NavType, place: Destination, isPurchaseNeed: boolean, ios = s.isIOS()): string {
  const from = linkValue(isPurchaseNeed ? '我的位置' : '我的店铺位置');
  const to = linkValue(`${(place.area_info ?? '').replace(/\s/g, '')}${place.receive_address ?? ''}`);
  if (type === NavType.AMAP) {
    const [start, end] = [forAMap(startOf(place)), forAMap(endOf(place))];
    const [head, second] = ios
      ? ['iosamap://path?sourceApplication=Zinquo&sid=BGVIS1', 'BGVIS2']
      : ['amapuri://route/plan/?sid=', ''];
    return `${head}&slat=${start.lat}&slon=${start.lon}&sname=${from}&did=${second}&dlat=${end.lat}&dlon=${end.lon}&dname=${to}&dev=0&t=3&rideType=elebike`;
  }
  const [start, end] = [startOf(place), endOf(place)];
  return ios
    ? `baidumap://map/direction?origin=latlng:${start.lat},${start.lon}|name:${from}&destination=latlng:${end.lat},${end.lon}|name:${to}&mode=riding`
    : `bdapp://map/direction?origin=name:${from}|latlng:${start.lat},${start.lon}&destination=${to}&coord_type=bd09ll&mode=riding&sy=3&index=0&target=1&src=${zq_app_package}`;
}

export async function navigateWith(type: NavType, place: Destination, isPurchaseNeed: boolean): Promise<void> {
  const link = naviLink(type, place, isPurchaseNeed);
  const opens = await Linking.canOpenURL(link).catch(() => false);
  if (opens) await Linking.openURL(link).catch(() => {});
  else WaitToDo(type === NavType.AMAP ? '请先安装高德地图App' : '请先安装百度地图App');
}

/** Phones of the newer HarmonyOS have none of the map apps: they get the way on a web page. True when that was opened. */
export async function openWebMap(place: Destination): Promise<boolean> {
  if (s.isIOS() || !(await isNewHarmony())) return false;
  const [start, end] = [forAMap(startOf(place)), forAMap(endOf(place))];
  const host = setting('walk_map_url', 'https://map.zinquo.example');
  const url = `${host}/navigation/walkmap/saddr=${start.lon},${start.lat},${linkValue('我的店铺位置')}&daddr=${end.lon},${end.lat},${linkValue('目的地')}`;
  PushToPage('HarmonyMapNavi', {url});
  return true;
}
async function isNewHarmony(): Promise<boolean> {
  const [harmony, version] = await Promise.all([
    NativeApi.isHarmonyOs().catch(() => ''),
    NativeApi.getHarmonyVersion().catch(() => ''),
  ]);
  return (
    ['1', 'true'].includes(String(harmony)) && !['4.', '3.', '2.', '1.'].some(old => (version ?? '').includes(old))
  );
}
