import {NativeApi} from '../../host/NativeApi';
import {live_room_url, short_video_scheme, sister_site_url, zq_forum_url, zq_web_url} from '../../host/settings';
import {toast} from '../../host/toast';
import type {LoginInfo} from '../../model/login';
import {PushToPage, type RouteName} from '../../navigation';
import {openOutside, toPage} from '../../services/toPage';
import {isOn} from '../../util';
import {isUnpackedPage, toNewRankTop} from '../../webProjects';

/** What the rules need of the screen that shows the page. */
interface AddressScreen {
  close(): void;
  isLive: boolean;
  setLive(isLive: boolean): void;
}
type Act = (url: string, screen: AddressScreen) => void;

/** Browsers leave these characters out of an address, so a check must not see them either. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is looked for
export const cleanAddress = (url: unknown): string => String(url ?? '').replace(/^[\x00- ]+|[\x00- ]+$|[\t\r\n]/g, '');

const withoutScheme = (address: string) => address.replace(/^\w+:\/\//, '');
const web = withoutScheme(zq_web_url);
const forum = withoutScheme(zq_forum_url);

/** The app's own schemes come back to the app. */
const openLink = (url: string) => void (/^zinquo(app)?:/i.test(url) ? toPage({url}) : openOutside(url));
const push =
  (name: RouteName, params?: object): Act =>
  () =>
    PushToPage(name, params);
const withLogin = (then: (login: LoginInfo) => void): Act => {
  return () => NativeApi.getLoginfo((loggedIn, info) => loggedIn && then((info ?? {}) as LoginInfo));
};
const nothing: Act = () => {};

/** For an address that only calls the app: closes the page and opens the rest of the address as a link. */
const leaveFor =
  (name: string, link: string): Act =>
  (url, screen) => {
    const prefix = url.includes(`http://${name}`) ? `http://${name}` : `https://${name}`;
    screen.close();
    openLink(link + url.slice(prefix.length));
  };

const rules: [contains: string | string[], act: Act][] = [
  [['index.php?c=service&a=aprotocol', 'article-1727.html', 'index.php?c=microservice'], nothing],
  ['zinquo_app', withLogin(() => toast('您已注册Zinquo账号，无须再次加入'))],
  ['index.php?act=index&op=honest', push('HonestPlan')],
  [`${web}/wap/index.php?act=service&op=info`, push('FastPushMainPage')],
  [
    [`${web}/wap/index.php?c=index&a=login`, `${forum}/member.php?mod=logging&action=login`, `${web}/wap/login`],
    () => NativeApi.getLoginfo(),
  ],
  [[short_video_scheme, 'alipays:'], url => void openOutside(url)],
  [`${web}/wap/index.php?c=spec&a=semadd`, () => toNewRankTop()],
  ['index.php?c=special&a=o2o_join', withLogin(({is_o2o}) => !isOn(is_o2o) && PushToPage('CheckInformation'))],
  ['myweb:imageClick:', nothing],
  ['c=ucenter&a=recharge_add', push('FinancialChargePage')],
  ['zinquoapp://base?act=4020', withLogin(() => PushToPage('UserInfoPage', {type: 1}))],
  ['zinquoapp://base?act=4021', withLogin(() => PushToPage('ShowFlowManagerPage'))],
  ['zinquoapp://base?act=4022', nothing],
  ['zinquoapp://base', openLink],
  [['http://zinquoapp', 'https://zinquoapp'], leaveFor('zinquoapp', 'zinquoapp:')],
  [['http://zinquo', 'https://zinquo'], leaveFor('zinquo', 'zinquoapp://base?act=100&url=zinquo:')],
];

/** Whether a page may load an address. One that calls the app does its work instead, and the page stays where it is. */
export function mayLoad(url: string, screen: AddressScreen): boolean {
  if (url === sister_site_url || url === `${sister_site_url}/` || url === `${sister_site_url}/index`) {
    screen.close();
    return false;
  }
  const rule = rules.find(([contains]) => [contains].flat().some(part => url.includes(part)));
  if (rule) {
    rule[1](url, screen);
    return false;
  }
  const isLive = url.includes(live_room_url);
  if (isLive !== screen.isLive) screen.setLive(isLive);
  // Pages of the phone's storage may read other files there: a link must not lead to just any.
  if (/^file:/i.test(url)) return isUnpackedPage(url);
  if (/^https?:\/\//i.test(url) || !/^[a-z][a-z\d+.-]*:/i.test(url)) return true;
  openLink(url);
  return false;
}
