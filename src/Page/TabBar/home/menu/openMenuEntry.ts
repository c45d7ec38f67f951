import {NativeApi} from '../../../../host/NativeApi';
import {zq_web_url} from '../../../../host/settings';
import type {MenuEntry} from '../../../../model/home';
import {TEXT_NK} from '../../../../model/names';
import type {UserType} from '../../../../model/userType';
import type {RouteName} from '../../../../navigation';
import {type AdvType, getAdvUrlWithType} from '../../../../services/adverts';
import {toPage} from '../../../../services/toPage';

/** A link to a screen of the app, as the platform writes it. */
export const appLink = (route: RouteName, query = '') =>
  `${zq_web_url.replace(/^https?:\/\//, '')}/app/${route}${query && `?${query}`}`;

/** Taps that are counted, by the entry's code: event and label. */
const counted: Record<string, [event: string, label: string]> = {
  3001: ['zq_home_honest', '首页-点击诚信计划'],
  3002: ['zq_home_gold_flower', '首页-点击金牌花店'],
  3003: ['zq_home_group_buy', '首页-点击团购外卖'],
  3004: ['zq_home_corvane_sale', '首页-点击Corvane直卖'],
  3005: ['zq_home_micro', `首页-点击${TEXT_NK}`],
  3006: ['home_jusutui_click', '首页-点击优先抢单'],
  3007: ['home_tuiguagn_click', '首页-点击排名推广'],
  3008: ['zq_home_rank', '首页-点击排行榜'],
  3009: ['zq_home_new_user', '首页-点击新手入门'],
  9000: ['zq_home_more', '首页-点击更多'],
};
/** Opens an entry of a menu; `slot` tells its target where the menu stands. */
export function openMenuEntry(entry: MenuEntry, slot: AdvType, userType?: UserType): void {
  const [event, label] =
    (typeof entry.ikey === 'string' && Object.hasOwn(counted, entry.ikey) && counted[entry.ikey]) || [];
  if (event) NativeApi.baiduMobUtil(event, label!);
  let url = String(entry.url ?? '');
  if (String(entry.ikey) === '3006') url = appLink('FastPushMainPage');
  else if (userType === 'HYTEACHER' && url.includes('UserCustomerServicePage')) url = appLink('ZurIvServicePage');
  void toPage({...entry, url: getAdvUrlWithType(url, slot)});
}
