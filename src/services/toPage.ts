import {Linking} from 'react-native';
import {addListener, Event_ToMainPage, EventName_APP_PUSH, emit} from '../host/events';
import {NativeApi} from '../host/NativeApi';
import type {JumpData} from '../model/jump';
import type {LimitCode} from '../model/limits';
import {WebViewType} from '../model/webPage';
import {
  GoToRoot,
  getRouteIndex,
  haveLimit,
  isRoute,
  mayOpen,
  navigationRef,
  PushToPage,
  type RouteName,
  type RouteParams,
} from '../navigation';
import {entryOf, getUrlQuery} from '../util';
import {
  isProject,
  openProject,
  openWebProject,
  PushToNKStore,
  toNewRankTop,
  toQualityStoreJoin,
  toReceiveOrder,
} from '../webProjects';
import {isPlatformAddress} from '../webProjects/ownPages';
import {type AdvType, getAdvUrlWithType, statisticsClickAdv} from './adverts';

/** Takes out what only the app and its host may set: a function to run, and that the way back leaves the app. */
const withoutInner = <Q extends object>({
  callback: _,
  isFromNative: __,
  ...query
}: Q & Partial<Record<'callback' | 'isFromNative', unknown>>) => query;

/** Takes out which archive to unpack for a web project: only the platform decides that, never a link. */
const withoutArchive = <Q extends object>({version: _, downloadUrl: __, ...query}: Q & JumpData) => withoutInner(query);

/**
 * Screens that no link opens: the developer's settings, which have a password, and the binding of an outside account, which
 * only the phone's host may start: a link could bind a stranger's account.
 */
const LOCKED: RouteName[] = ['DevelopSettingPage', 'ThirdBindAccountPage'];

/** The route at the end of an in-app link, with the link's query; undefined when it is no such link. */
export function inAppRoute(url: string): {name: RouteName; params: RouteParams} | undefined {
  const link = url.replace(/^zinquo:(\/\/)?/i, '');
  // Such links name the platform's web host or none; any other site may call its pages what it likes.
  if (/^[a-z][a-z\d+.-]*:/i.test(link) && !isPlatformAddress(link)) return undefined;
  const path = link.replace(/^\w+:\/\//, '').split(/[?#]/)[0] ?? '';
  const name = path.split('/').filter(Boolean).at(-1) ?? '';
  const query = link.includes('?') ? link.slice(link.indexOf('?') + 1) : '';
  return isRoute(name) ? {name: name as RouteName, params: withoutArchive(getUrlQuery(query))} : undefined;
}

/** The jump that a link of the app's own schemes carries in its query: zinquoapp://base?act=…, zinquo://?act=… */
function jumpOfLink(url: string): JumpData | undefined {
  const query = /^(?:zinquoapp:\/\/base\/?|zinquo:\/\/)\?(.*)$/i.exec(url)?.[1];
  if (query === undefined) return undefined;
  // A link written behind "url=" as it stands has a query of its own.
  const [, before = query, plain = ''] = /^(.*?)&?\burl=([a-z][a-z\d+.-]*:.*)$/i.exec(query) ?? [];
  const {act, ikey = act, ...fields} = withoutArchive(getUrlQuery(before));
  return {...fields, ikey, ...(plain && {url: plain})};
}

const screen = (name: RouteName) => () => PushToPage(name);
const afterLogin = (open: () => void) => () => NativeApi.getLoginfo(loggedIn => loggedIn && open());
function openMiniProgram(jump: JumpData) {
  const {orgId = '', path = ''} = getUrlQuery(linkOf(jump));
  if (orgId) NativeApi.toWeChatMiniProgram(orgId, path);
}

/** What a code opens whatever the link says. */
const fixed: Record<string, (jump: JumpData) => void> = {
  3001: screen('HonestPlan'),
  3005: () => PushToNKStore({}),
  3006: screen('FastPushMainPage'),
  3007: toNewRankTop,
  3008: screen('RankMainPage'),
  3009: screen('NoviceGuideHomePage'),
  3013: screen('FastPushMainPage'),
  4003: screen('InvitePlaceOrderPage'),
  4005: screen('AddFeedbackPage'),
  4006: screen('CommonQuestion'),
  4007: toReceiveOrder,
  4008: screen('PlaceOrderPage'),
  4009: screen('FindShopPage'),
  4013() {
    GoToRoot();
    PushToPage('TIMMessageListPage');
  },
  4014() {
    GoToRoot();
    emit(Event_ToMainPage, {index: 4});
  },
  4020: afterLogin(() => PushToPage('UserInfoPage', {type: 1})),
  4021: afterLogin(() => PushToPage('ShowFlowManagerPage')),
  4022() {},
  6003: screen('NewDynamicPage'),
  7000: ({id}) => PushToPage('HcHelpSalePage', {id}),
  8899: openMiniProgram,
  9000: screen('MorePage'),
};
/** What a code opens when it came without a link. */
const withoutLink: Record<string, () => void> = {
  10: screen('ZurIvPage'),
  3002: () => toQualityStoreJoin(),
  3003: screen('ShortVideoSignIntroPage'),
  3004: screen('DirectSaleApplyPage'),
  4001: screen('PrinterBuyPage'),
  6002: screen('HcTabBarPage'),
};

const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value).trim() : '');
const linkOf = ({url, adv_pic_url}: JumpData) => textOf(url) || textOf(adv_pic_url);

/**
 * Schemes that lead to no other app: those of browsers and of the phone's files, and this app's own. The phone would hand a
 * link to a screen that this version lacks back to the app, again and again.
 */
const isInert = (url: string) => /^(javascript|vbscript|data|blob|file|content|intent|zinquo(app)?):/i.test(url);
/** Hands an address to whatever app of the phone opens it. */
export const openOutside = async (url: string): Promise<void> => {
  if (isInert(url)) return console.log('Not opened:', url.slice(0, 40));
  await Linking.openURL(url).catch(error => console.log('打开链接失败:', error));
};

async function follow(jump: JumpData): Promise<void> {
  // Browsers ignore tabs and line breaks in an address: without them the scheme of a link can be checked.
  const url = linkOf(jump).replace(/[\t\r\n]/g, '');
  const inner = jumpOfLink(url);
  if (inner) return follow(inner);
  const route = url && inAppRoute(url);
  if (route) return LOCKED.includes(route.name) ? undefined : PushToPage(route.name, route.params);

  const code = textOf(jump.ikey) || textOf(jump.act);
  const open = entryOf(fixed, code);
  if (open) return open(jump);
  if (jump.fileName && jump.version && jump.downloadUrl) return openWebProject({...jump, url});
  if (isProject(jump.fileName)) return openProject(jump.fileName, {goPath: textOf(jump.goPath)});
  if (!url) return entryOf(withoutLink, code)?.();
  if (/^[a-z][a-z\d+.-]*:/i.test(url) && !/^https?:/i.test(url)) return openOutside(url);
  PushToPage('WebViewPage', {url, type: WebViewType.Type_ShowStatusBar, title: textOf(jump.name)});
}

/** What an account needs for jumps that are opened by their code. */
const needed: Record<string, LimitCode | LimitCode[]> = {
  3005: 'my_shop',
  3006: 'store_jst',
  3007: 'store_sem',
  3013: 'store_jst',
  4003: 'buyer',
  4008: ['place_order', 'buyer'],
};

/**
 * Whether the account may use what a menu entry or an advert leads to; employees do not see entries that they may not
 * use.
 */
export function isOffered({ikey, url}: JumpData): boolean {
  const code = entryOf(needed, textOf(ikey));
  const route = inAppRoute(textOf(url));
  return (!code || haveLimit(code)) && (!route || mayOpen(route.name, route.params));
}

/** Opens what a banner, a menu entry, a push message or a link leads to. Never fails; an unknown target opens nothing. */
export const toPage = (jump: JumpData | null | undefined): Promise<void> =>
  follow(withoutInner(jump ?? {})).catch(error => console.log('toPage', error));

/** Counts the tap on an advert and opens it; `slot` tells its target where it stood. */
export function openAdvert(advert: JumpData, slot?: AdvType): Promise<void> {
  if (textOf(advert.adv_id)) statisticsClickAdv(advert.adv_id);
  return toPage({...advert, url: getAdvUrlWithType(linkOf(advert), slot)});
}

/**
 * Follows tapped push messages and the links with which the phone opens the app, at its start and while it runs. What
 * comes before `known` (who is logged in) or while the launch page is up waits for the main tabs. Returns the end of it.
 */
export function followPhone(known: Promise<unknown>): () => void {
  let waiting: JumpData | undefined;
  let isKnown = false;
  const open = () => {
    if (!waiting || !isKnown || !navigationRef.isReady() || getRouteIndex('AppLaunchPage') >= 0) return;
    const jump = waiting;
    waiting = undefined;
    void toPage(jump);
  };
  const follow = (jump: JumpData) => {
    waiting = jump;
    open();
  };
  const link = (url?: string | null) => void (url && /^zinquo(app)?:/i.test(url) && follow({url}));

  void known.then(() => {
    isKnown = true;
    open();
  });
  Linking.getInitialURL().then(link, () => {});
  const running = Linking.addEventListener('url', ({url}) => link(url));
  const pushes = addListener(EventName_APP_PUSH, follow);
  const stop = navigationRef.addListener('state', open);
  return () => {
    running?.remove();
    pushes.remove();
    stop();
  };
}
