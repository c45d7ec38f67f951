/*
 * Plays the phone's chat for the app on top of the message store. Conversations are worked out
 * anew from the stored messages whenever they are asked for, so list, unread count and notices
 * agree. `openChat` is the common way in, from the app's call, a notice or an order card; it sets
 * `open` and `shown` and waits until the sheet closes. `announceChats` has to be called once to
 * start the notices, and it reads `shown` to keep quiet about the chat on the screen.
 */
import {EventName_OnResume} from '../../src/host/events';
import type {HostApi} from '../../src/host/HostApi';
import {ZQ_IM_MESSAGE_ALERT_KEY, ZQ_IM_MESSAGE_VOICE_NOTIFY_KEY} from '../../src/host/storageKeys';
import {platform} from '../platform';
import type {ChatMessage, OrderCard} from '../platform/messages/records';
import {isQuiet} from '../platform/messages/settings';
import {later} from './later';
import {chats, mark, markOf, me, memberOf, messagesWith, say, unreadOf, write} from './messages';
import {isOnline} from './network';
import {openPage} from './pages';
import {keptValue} from './phone';
import {inBrowser} from './settings';
import {chatSheet} from './sheets/ChatSheet';
import {signal} from './signal';
import {ask, hideNotice, showNotice, showToast} from './surfaces';

/** The member whose chat was opened last; order cards go there. */
let open = '';
/** The member whose chat is on the screen. */
let shown = '';
/**
 * Choices with an `account_id` are left out, so that they cannot take the place of the member's
 * own name and picture under the same `member_id`.
 */
const faces = () =>
  new Map(platform.loginChoices().flatMap(choice => (choice.account_id ? [] : [[choice.member_id, choice]])));

const inShort = ({order, text}: ChatMessage) => (order ? `[订单] ${order.number}` : text);
function conversations() {
  const mine = me();
  const known = faces();
  const others = new Set(
    chats.get().messages.flatMap(({from, to}) => (from === mine ? [to] : to === mine ? [from] : [])),
  );
  // Others are collected from both directions, sent and received. Someone for whom `messagesWith`
  // gives nothing drops out of the list. Chats marked as top come first, and within each group the
  // latest message decides.
  return [...others]
    .flatMap(other => {
      const last = messagesWith(other).at(-1);
      if (!last) return [];
      const face = known.get(other);
      return {
        conversationID: `c2c_zq_${other}`,
        sender: `zq_${other}`,
        showName: face?.shop || face?.name || chats.get().names[other] || `会员${other}`,
        faceUrl: face?.avatar ?? '',
        unreadCount: unreadOf(other),
        isTop: !!markOf(other).isTop,
        timestamp: Math.floor(last.time / 1000),
        displayString: inShort(last),
      };
    })
    .sort((a, b) => Number(b.isTop) - Number(a.isTop) || b.timestamp - a.timestamp);
}

async function openChat(id: string, name = '', extra: string | object = '') {
  if (!me()) return showToast('请先登录');
  const other = memberOf(id);
  if (!other) return showToast('暂时无法联系对方');
  // `open` stays set after the sheet has closed, unlike `shown`, so an order card can still find
  // its chat.
  open = other;
  if (name && chats.get().names[other] !== name) write(({names}) => ({names: {...names, [other]: name}}));
  // Marked as read here and again after closing: messages that arrive while the sheet is open
  // would otherwise count as unread.
  mark(other, {readAt: Date.now()});
  const face = faces().get(other);
  shown = other;
  const next = await ask(chatSheet(other, name || face?.shop || face?.name || '聊天', orderCard(extra)));
  shown = '';
  mark(other, {readAt: Date.now()});
  // A screen of the phone's own has closed.
  signal(EventName_OnResume);
  if (next === 'orders') openPage('OrderAssistantPage', {member_id: me(), store_member_id: other});
}

/** Tells of new messages: on the screen, or aloud while the app is in the background, each as the member has chosen. */
export function announceChats() {
  // Time of the newest message already dealt with. Starting from now keeps the stored history from
  // being announced.
  let last = Date.now();
  chats.subscribe(() => {
    const {messages} = chats.get();
    const newest = messages.findLast(
      ({from, to, time, isRefused}) => time > last && to === me() && from !== shown && !isRefused,
    );
    // Moves on before the checks below, so a message that was kept quiet is not announced at a
    // later change.
    last = Math.max(last, ...messages.map(({time}) => time));
    if (!newest || isQuiet(me())) return;
    const isSpoken = inBrowser && document.hidden;
    // The defaults differ: speaking needs an explicit `1`, while the notice on the screen appears
    // unless the setting is `0`.
    if (isSpoken ? keptValue(ZQ_IM_MESSAGE_VOICE_NOTIFY_KEY) !== '1' : keptValue(ZQ_IM_MESSAGE_ALERT_KEY) === '0')
      return;
    const {showName = ''} = conversations().find(({sender}) => memberOf(sender) === newest.from) ?? {};
    showNotice({
      title: showName,
      text: inShort(newest),
      isSpoken,
      onPress() {
        hideNotice();
        void openChat(newest.from);
      },
    });
  });
}

/** The order that a chat was opened from. */
function orderCard(extra: string | object): OrderCard | undefined {
  // An empty string counts as an empty object, and the JSON text `null` gives null, which the next
  // line catches. Without an `order_id` there is no card.
  const order = (typeof extra === 'string' ? JSON.parse(extra || '{}') : extra) as Record<string, unknown> | null;
  if (!order?.order_id) return undefined;
  // Takes the first name with a non-empty value: if `number` is missing and `order_sn` is A7, the
  // card shows A7.
  const text = (...names: string[]) => String(names.map(name => order[name]).find(Boolean) ?? '');
  return {
    order_id: text('order_id'),
    number: text('number', 'order_sn'),
    desc: text('desc', 'goods_material'),
    address: text('address', 'receive_address'),
    image: text('image', 'goods_image'),
    time: text('time', 'delivery_date'),
  };
}

export const chatOperations = {
  chatWithData: (id, name, _source, extra) => void openChat(id, name, extra),
  getIMMessageCount: done =>
    later(() => done(String(conversations().reduce((count, {unreadCount}) => count + unreadCount, 0)))),
  autoLoginIM(done) {
    // A missing login is reported before a missing network; an empty text means success and gives
    // status `1`.
    const trouble = !me() ? '请先登录' : isOnline() ? '' : '网络连接失败，请检查网络';
    later(() => done({status: trouble ? '' : '1', msg: trouble}));
  },
  getTimList: () => new Promise(done => later(() => done(conversations()))),
  async markChatRead(userId) {
    mark(memberOf(userId), {readAt: Date.now()});
    return true;
  },
  async setChatTop(conversationID, isTop) {
    mark(memberOf(conversationID), {isTop});
    return true;
  },
  async deleteChat(conversationID) {
    mark(memberOf(conversationID), {deletedAt: Date.now(), isTop: false});
    return true;
  },
  sendOrderMessage(json) {
    const order = orderCard(json);
    if (!open || !order) return showToast('没有打开的聊天');
    // Stored before the chat opens, so the card is already among its messages.
    say(open, '', order);
    openChat(open);
  },
} satisfies Partial<HostApi>;
