import {NativeApi} from '../host/NativeApi';
import type {JumpData} from '../model/jump';
import type {RouteName} from '../routes';
import {getUrlQuery} from '../util';
import {PushToPage} from './PushToPage';
import {GoToRoot, isRoute, type RouteParams} from './stack';

/** Screens that a code opens whatever its link says. */
const screens: Record<string, RouteName> = {
  3001: 'HonestPlan',
  3006: 'FastPushMainPage',
  3013: 'FastPushMainPage',
  3008: 'RankMainPage',
  3009: 'NoviceGuideHomePage',
  4003: 'InvitePlaceOrderPage',
  4005: 'AddFeedbackPage',
  4006: 'CommonQuestion',
  4008: 'PlaceOrderPage',
  4009: 'FindShopPage',
  6003: 'NewDynamicPage',
  9000: 'MorePage',
};
/** Screens of codes that came without a link. */
const withoutLink: Record<string, RouteName> = {
  10: 'ZurIvPage',
  4001: 'PrinterBuyPage',
  6002: 'HcTabBarPage',
};

/** The route at the end of an in-app link, with the link's query; undefined when it is no such link. */
export function inAppRoute(url: string): {name: RouteName; params: RouteParams} | undefined {
  const path = url.replace(/^zinquo:\/\//, '').split(/[?#]/)[0] ?? '';
  const name = path.split('/').filter(Boolean).at(-1) ?? '';
  return isRoute(name) ? {name: name as RouteName, params: getUrlQuery(url) ?? {}} : undefined;
}

/** Opens what a banner, a menu entry or a push message leads to. Never fails; an unknown target opens nothing. */
export async function toPage(jump: JumpData): Promise<void> {
  const code = String(jump.ikey || jump.act || '');
  const url = String(jump.url || jump.adv_pic_url || '');
  const route = url && inAppRoute(url);
  if (route) return PushToPage(route.name, route.params);
  if (screens[code]) return PushToPage(screens[code]);
  if (code === '4013') {
    GoToRoot();
    return PushToPage('TIMMessageListPage');
  }
  if (url) return PushToPage('WebViewPage', {url, title: jump.name});
  if (withoutLink[code]) PushToPage(withoutLink[code]);
}

/** Reports one tap on an advert; nobody waits for it. */
export const openAdvert = (advert: JumpData) => {
  NativeApi.baiduMobUtil('adv_click', String(advert.adv_id ?? ''));
  return toPage(advert);
};
