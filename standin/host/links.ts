/*
 * Replaces the methods of React Native's `Linking`, so that links lead to sheets on the phone.
 * `openURL` records a link and hands it to `visit`, which chooses by the link's form between
 * payment, document, call, message, map, browser and a general notice. After a visit other than a
 * payment the resume event goes out, as when a member returns to the app.
 */
import {Linking, Platform} from 'react-native';
import {EventName_OnResume} from '../../src/host/events';
import {is_pdf} from '../../src/util';
import {outcomes} from './outcomes';
import {ALIPAY, pay, paymentIn, WECHAT} from './payment';
import {openSettings} from './permissions';
import {inBrowser, origin} from './settings';
import {documentSheet} from './sheets/DocumentSheet';
import {signal} from './signal';
import {onForget} from './storage';
import {ask, tell} from './surfaces';

/** Links that the app opened outside of itself, the newest last. */
export const openedLinks: string[] = [];

const maps: [scheme: RegExp, name: string][] = [
  [/^(baidumap|bdapp):/, '百度地图'],
  [/^(androidamap|iosamap|amapuri):/, '高德地图'],
  [/^(qqmap|geo|maps):/, '地图'],
];

/**
 * A stray percent sign, as in "100%", makes `decodeURIComponent` throw; the link is then shown as
 * it stands.
 */
const readable = (link: string) => {
  try {
    return decodeURIComponent(link);
  } catch {
    return link;
  }
};

/** Opens an address in another app of the phone and comes back from there. */
async function visit(link: string) {
  // "TEL:123" gives "tel:", which leaves "123" as the number below. Without a colon the scheme is
  // empty and matches none of the tests for one.
  const scheme = link.slice(0, link.indexOf(':') + 1).toLowerCase();
  if (paymentIn(link)) return pay(scheme === 'weixin:' ? WECHAT : ALIPAY, link);
  const number = readable(link.slice(scheme.length));
  const map = maps.find(([known]) => known.test(link));
  // Comes before the test for http, or a PDF on the web would go to the browser sheet.
  if (is_pdf(link)) await ask(documentSheet(link));
  else if (scheme === 'tel:') await tell('电话', `手机会拨打 ${number}`, '#34C759');
  else if (/^sms(to)?:$/.test(scheme)) await tell('短信', `手机会给 ${number} 写短信`, '#34C759');
  else if (map) await tell(map[1], `手机会打开${map[1]}并规划路线：${readable(link).replace(/^[^?]*\?/, '')}`);
  else if (/^https?:$/.test(scheme)) await browse(link);
  else await tell('其他应用', `手机会打开 ${readable(link)}`);
  signal(EventName_OnResume);
}

async function browse(link: string) {
  // The ending .example is reserved and has no real pages, so such a link can be opened only when
  // it lies under the app's own origin.
  const opens = inBrowser && (link.startsWith(origin) || !/^https?:\/\/[^/]*\.example(\/|$)/.test(link));
  const go = await ask<boolean>({
    title: '浏览器',
    text: `手机会打开 ${readable(link)}`,
    choices: [...(opens ? [{label: '打开网页', value: true}] : []), {label: '返回 Zinquo', value: false, main: true}],
    closed: false,
  });
  if (go) globalThis.open(link, '_blank', 'noopener');
}

/** Of other apps than these a phone does not tell whether it has them, but it opens them. */
const DECLARED = /^(alipays|weixin):/;
const isMissing = (link: string) => !!outcomes.missingApps?.some(scheme => link.startsWith(scheme));

export function installLinks() {
  Object.assign(Linking, {
    async canOpenURL(link: string) {
      if (!DECLARED.test(link) && Platform.OS === 'ios') throw new Error(`Unable to open URL: ${link}`);
      return DECLARED.test(link) && !isMissing(link);
    },
    async openURL(link: string) {
      if (isMissing(link)) throw new Error(`Could not open URL '${link}'`);
      openedLinks.push(link);
      // Not awaited: the caller has its answer while the sheet is still open.
      void visit(link);
    },
    openSettings,
  });
}
// Emptied in place, because `host` hands out this same array.
onForget(() => void openedLinks.splice(0));
