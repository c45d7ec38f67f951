import {
  EventName_APP_PUSH,
  EventName_AppPermissionDisableListener,
  EventName_PushRefreshOrderListListener,
  EventName_ReceivePush,
} from '../../src/host/events';
import type {HostApi} from '../../src/host/HostApi';
import {ZQ_NOTICE_VOICE_KEY} from '../../src/host/storageKeys';
import type {Who} from '../../src/model/limits';
import {haveLimit, mayOpen} from '../../src/navigation';
import {inAppRoute} from '../../src/services/toPage';
import {platform} from '../platform';
import {asPush, incomeLimit} from '../platform/academy/notices';
import {rightsOf} from '../platform/credit/rules';
import {hearsOfPosts, isPushed, isQuiet} from '../platform/messages/settings';
import type {Notice} from '../platform/notices/records';
import {seesOrderOf} from '../platform/notices/requests';
import {findMember} from '../platform/world';
import {later} from './later';
import {pushAllowed} from './permissions';
import {keptValue} from './phone';
import {currentLogin} from './session';
import {signal} from './signal';
import {kept} from './storage';
import {hideNotice, showNotice} from './surfaces';

/** Where news of an order lead: by `new_type` to the pool, to the releaser's page or to the shop's. */
const orderLinks: Record<string, (order_id: string) => string> = {
  1: id => `WaitReceiveOrderDetailPage?order_id=${id}&isPushEnter=1&pushCountTime=60`,
  2: id => `ReleaseOrderDetailPage?order_id=${id}`,
  3: id => `ReceiveOrderDetailPage?order_id=${id}`,
};
/** Where other news lead, by their `type`. */
const typeLinks: Record<string, string> = {
  transfer: 'DealDetailPage',
  message: 'CommonQuestion',
  jst: 'FastPushMainPage',
  store_set: 'OpenShopPage',
  three_wait: 'ReleaseOrderMainPage?page=1',
};
/** The link of a push message; what has none is read among the notices, in the centre that the member has. */
function linkOf({member_id, type, suggest_id, order_id, new_type, url}: Notice): string {
  // An answer of customer service leads to its conversation.
  if (type === 'message' && suggest_id !== '0') return `zinquo://HelpChatPage?suggest_id=${suggest_id}`;
  const screen = (order_id && orderLinks[new_type]?.(order_id)) || typeLinks[type];
  const centre = findMember(member_id)?.new_messages ? 'SysMessagePage' : 'SystemMessagePage?type=3';
  return screen ? `zinquo://${screen}` : url || `zinquo://${centre}`;
}
/** Employees are told only of what they may know and open. */
function isOpen({url, concerns = 'everybody'}: {url: string; concerns?: Who}): boolean {
  const route = inAppRoute(url);
  return haveLimit(concerns) && (!route || mayOpen(route.name, route.params));
}
/** Push messages about orders that were tapped, the oldest first. */
const tapped = kept<{time: number; title: string}[]>('pushes', []);

/**
 * A push message arrives; a tap on it opens what `jump` says. One about an order is read out unless the member has
 * switched that off.
 */
export function receivePush(title: string, text: string, jump: Record<string, unknown> = {}, isOrder = false): void {
  signal(EventName_ReceivePush, jump);
  const member = currentLogin()?.member_id;
  if (!pushAllowed.get() || (member && isQuiet(member))) return;
  showNotice({
    title,
    text,
    isSpoken: isOrder && keptValue(ZQ_NOTICE_VOICE_KEY) !== '0',
    onPress() {
      hideNotice();
      tapped.set([...tapped.get(), {time: Math.floor(Date.now() / 1000), title}].slice(-50));
      signal(EventName_APP_PUSH, jump);
    },
  });
}

export const pushOperations = {
  getAppOrderPushLog: done =>
    later(() => {
      const list = tapped.get();
      done(list.length ? JSON.stringify(list) : '');
    }),
  clearAppOrderPushLog: () => tapped.set([]),
} satisfies Partial<HostApi>;

/** What came after `last` for whoever is logged in, the newest at the end. */
function newsAfter(last: number) {
  const {member_id, account_id} = currentLogin() ?? {};
  const {accounts, notices, academy_notices, interactions} = platform.world;
  const me = findMember(member_id ?? '');
  if (!me) return [];
  const account = accounts.find(each => each.account_id === account_id);
  const isNew = (id: string, {member_id, read}: {member_id: string; read: boolean}) =>
    member_id === me.member_id && !read && Number(id) > last;
  return [
    ...notices
      .filter(notice => isNew(notice.message_id, notice) && isPushed(notice) && seesOrderOf({me, account}, notice))
      .map(notice => ({
        id: notice.message_id,
        title: notice.message_title,
        text: notice.content,
        url: linkOf(notice),
        isOrder: !!notice.order_id,
        concerns: notice.concerns,
      })),
    ...academy_notices
      .filter(notice => isNew(notice.notice_id, notice))
      .map(notice => ({...asPush(notice, haveLimit(incomeLimit)), isOrder: false})),
    ...interactions
      .filter(each => isNew(each.id, each) && hearsOfPosts(each.member_id))
      .map(({id, type, text, theme_id}) => ({
        id,
        title: '花商圈互动',
        text: text || (type === '3' ? '有人收藏了您的动态' : '有人赞了您的动态'),
        url: `zinquo://NewDetail?theme_id=${theme_id}`,
        isOrder: false,
      })),
  ].sort((a, b) => Number(a.id) - Number(b.id));
}

/** Shows what the platform has to tell the member, as push messages do on the phone. */
export function announceNotices() {
  let last = Number(platform.world.last_id);
  platform.onChange(() => {
    const news = newsAfter(last);
    last = Math.max(last, Number(platform.world.last_id));
    if (news.some(({isOrder}) => isOrder)) signal(EventName_PushRefreshOrderListListener);
    // Only the newest is shown, but the app hears of all, for their records have changed too.
    const newest = news.filter(isOpen).at(-1);
    for (const url of new Set(news.filter(each => each !== newest).map(each => each.url)))
      signal(EventName_ReceivePush, {url});
    if (newest) receivePush(newest.title, newest.text, {url: newest.url}, newest.isOrder);
  });
}

/** An employee's phone hears at once that the owner has changed what he may do. */
export function announceRights() {
  const look = () => {
    const {member_id, account_id, account_menu} = currentLogin() ?? {};
    return {who: `${member_id} ${account_id}`, account_menu};
  };
  let known = look();
  platform.onChange(() => {
    const before = known;
    known = look();
    if (before.who === known.who && before.account_menu !== known.account_menu) signal(EventName_ReceivePush, {});
  });
}

/** Warns the member when its score no longer lets it take orders, and names the rule. */
export function announceLostRights() {
  const look = () => {
    const member = currentLogin()?.member_id ?? '';
    return {member, mayGrab: !!member && rightsOf(member).mayGrab};
  };
  let known = look();
  platform.onChange(() => {
    const before = known;
    known = look();
    if (!before.mayGrab || known.mayGrab || before.member !== known.member) return;
    const msg = '您的信用分过低，抢单权限已关闭，详见{s%}。信用分恢复后自动开启。{12}';
    signal(EventName_AppPermissionDisableListener, JSON.stringify({msg}));
  });
}
