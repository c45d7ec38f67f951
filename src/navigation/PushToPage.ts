import {AppConfigData, AppIsLogin} from '../globals';
import {NativeApi} from '../host/NativeApi';
import {isIOS} from '../style/sizes';
import {isOn} from '../util';
import {getAppConfigCachePromise} from './appConfig';
import {mayOpen, showNoLimitModal} from './limits';
import {singlePress} from './press';
import type {RouteName, RouteParamsOf} from './routes';
import {
  GoToRoot,
  getRouteIndex,
  getRoutesLength,
  popRoutes,
  pushRoute,
  type RouteParams,
  removeOver,
  replaceRoute,
  topRoute,
} from './stack';

/** What every route takes besides its own parameters. */
export interface Conventions {
  /** '1': only for members. */
  isMustLogin?: string | number;
  /** Two pushes may follow each other at once. */
  isNotSingle?: boolean;
  /** '1': the host opened the screen; back returns to the host. */
  isFromNative?: string;
}

const reviewed = new Set<string>([
  'BuyFastPushPage',
  'FastPushMainPage',
  'PopularizeRechargePage',
  'PopularizeBalancePage',
  'PopularizeGuidePage',
  'NewDynamicPage',
  'NewDetail',
  'NewDynamicUserPage',
  'NewPublishDynamicPage',
  'ExpressPage',
  'PrintApplyDetailPage',
  'PrinterApplyPage',
  'PrinterBindResultPage',
  'PrinterBuyAreaPage',
  'PrinterBuyHistoryPage',
  'PrinterBuyPage',
  'PrinterHistoryPage',
  'PrinterLogisticsPage',
  'PrinterSetPage',
  'QrCodeScanPage',
] satisfies RouteName[]);
/** Screens that the app stores' reviewers do not get to see. */
const isReviewed = (name: string, {goPath}: RouteParams) =>
  reviewed.has(name) ||
  (name === 'WebViewPage' && /pagesAutomaticInvoicing|popularizeGuide/.test(String(goPath ?? '')));

/** Routes that open a page of a web project instead of a screen; the web projects put themselves in here. */
export const webRoutes: Record<string, (params: RouteParams) => void> = {};
/** The one mall page that stays a web page when the others are switched off. */
const ALWAYS_WEB = 'HcOrderRefundDetailPage';

const opensWebPage = (name: string) =>
  Object.hasOwn(webRoutes, name) && (!isOn(AppConfigData.is_close_hcsc_web) || name === ALWAYS_WEB);

/** Whether the account's rights and the login allow the screen; when not, says so or opens the login. */
function isAdmitted(name: string, params: RouteParams & Conventions): boolean {
  if (!mayOpen(name, params)) showNoLimitModal();
  else if (isOn(params.isMustLogin) && !AppIsLogin) NativeApi.getLoginfo();
  else return true;
  return false;
}

/** Opens a screen, unless the account's rights, the login or the app's configuration forbid it. */
export function PushToPage<N extends RouteName>(name: N, params?: RouteParamsOf<N> & Conventions): void {
  const given = (params ?? {}) as RouteParams & Conventions;
  if (!isAdmitted(name, given)) return;
  if (isIOS()) removeOver();
  if (!isReviewed(name, given)) return void open(name, given);
  getAppConfigCachePromise().then(({is_view}) => {
    if (isOn(is_view)) PushToPage('UserCustomerServicePage');
    else open(name, given);
  });
}

function open(name: string, params: RouteParams & Conventions) {
  if (opensWebPage(name)) webRoutes[name]!(params);
  else if (params.isNotSingle) pushRoute(name, params);
  else singlePress(() => pushRoute(name, params), 500);
}

/** Takes the place of the screen on top; the only screen open is kept and pushed upon. */
export function ReplaceToPage<N extends RouteName>(name: N, params?: RouteParamsOf<N> & Conventions): void {
  const given = (params ?? {}) as RouteParams & Conventions;
  if (getRoutesLength() <= 1) PushToPage(name, params);
  else if (isAdmitted(name, given)) replaceRoute(name, given);
}

/** Back by `n` screens, or to the host when it opened this one. */
export function GoBack(n = 1): void {
  if (topRoute()?.params?.isFromNative === '1') NativeApi.back();
  else popRoutes(n);
}

const backTo = (name: RouteName): boolean => {
  const at = getRouteIndex(name);
  if (at > 0) GoBack(Math.max(1, getRoutesLength() - 1 - at));
  return at > 0;
};
export function GoToHcRoot(): void {
  if (backTo('HcTabBarPage')) return;
  GoToRoot();
  PushToPage('HcTabBarPage');
}
/** Back to the academy's tabs; a screen that was opened from elsewhere only closes. */
export function GoToHyRoot(): void {
  if (!backTo('ZurIvPage')) GoBack();
}

/** Opens the login for a visitor; true when a member is logged in. */
export function needLogin(): boolean {
  if (!AppIsLogin) NativeApi.getLoginfo();
  return AppIsLogin;
}
