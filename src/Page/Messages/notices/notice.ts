import {ask} from '../../../api/ask';
import {AppLoginInfoRawData} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {setting, zq_web_url} from '../../../host/settings';
import type {JumpData} from '../../../model/jump';
import {TEXT_NK} from '../../../model/names';
import type {NoticeRecord} from '../../../model/notice';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import {askMember} from '../../../services/appDialog';
import {toPage} from '../../../services/toPage';
import {GetMessageCount} from '../../../store/messageCounts';
import {dateFtt, type Flag, isOff, isOn, linkValue} from '../../../util';

export const NoticeCategory = {ACTIVE: '1', ORDER: '2', SYSTEM: '3'} as const;
export type NoticeCategory = (typeof NoticeCategory)[keyof typeof NoticeCategory];
/** The centre in which the server sorts all notices by kinds of its own. */
export const NEW_CENTRE = 'new';
export type NoticeKind = NoticeCategory | typeof NEW_CENTRE;

/** What differs between the lists of the older centre. */
type NoticePath = 'new_message_system_message_list_im' | 'message_new_order_msg' | 'message_index';
export const categories: Record<
  NoticeCategory,
  {title: string; path: NoticePath; key: 'user_message_id' | 'order_sn' | 'message_id'; clears?: number}
> = {
  1: {title: '活动通知', path: 'new_message_system_message_list_im', key: 'user_message_id'},
  2: {title: '订单通知', path: 'message_new_order_msg', key: 'order_sn', clears: 2},
  3: {title: '系统通知', path: 'message_index', key: 'message_id', clears: 1},
};

export const isNoticeRead = (notice: NoticeRecord, kind: NoticeKind): boolean =>
  kind === NEW_CENTRE ? String(notice.message_state) === '2' : isOn(notice.is_read);

const signs: Record<string, string> = {nbsp: ' ', amp: '&', lt: '<', gt: '>', quot: '"'};
/** Activities write their words as a page; "<" before a number is only a sign. */
const plainText = (text: unknown = '') =>
  String(text)
    .replace(/<\/?[a-z][^>]*>/gi, '')
    .replace(/&(nbsp|amp|lt|gt|quot);/g, (_, name) => signs[name])
    .trim();

/** What stands for a missing title; other notices begin with their text. */
const untitled: Partial<Record<NoticeKind, string>> = {
  [NoticeCategory.ACTIVE]: '',
  [NoticeCategory.ORDER]: '您有一个待处理的订单',
};

/** What a card says of a notice. */
export function noticeTexts(notice: NoticeRecord, kind: NoticeKind) {
  const {message_title, from_name = '', time, created_time} = notice;
  const content = plainText(notice.content);
  const isStore = String(notice.show_order_source_type) === '2';
  return {
    sender: isStore ? TEXT_NK : 'Zinquo',
    icon: imageUrl(isStore ? 'zq_notice_icon_saas.png' : 'zq_notice_icon_zq.png'),
    title: message_title || (untitled[kind] ?? content),
    body: kind === NoticeCategory.ORDER ? from_name + content : content,
    time: noticeTime(kind === NoticeCategory.ACTIVE ? created_time : time),
    leads: kind !== NEW_CENTRE || notice.type !== 'only_show',
  };
}

const DAY = 24 * 3600 * 1000;
/** "09:05", "昨天", "星期一", "03/05 09:05" or with the year. */
export function noticeTime(seconds: number | undefined): string {
  if (!seconds) return '';
  const time = new Date(seconds * 1000);
  const now = new Date();
  const today = new Date(now.getFullYear(), now.getMonth(), now.getDate());
  const daysAgo = (days: number) => new Date(today.getFullYear(), today.getMonth(), today.getDate() - days);
  if (time >= today && time < now) return dateFtt('hh:mm', time);
  if (time >= daysAgo(1) && time < today) return '昨天';
  if (time >= daysAgo(today.getDay()) && time < today && now.getTime() - time.getTime() < 7 * DAY)
    return `星期${'日一二三四五六'[time.getDay()]}`;
  return dateFtt(time.getFullYear() === now.getFullYear() ? 'MM/dd hh:mm' : 'yyyy/MM/dd hh:mm', time);
}

const orderPage = {
  1: 'WaitReceiveOrderDetailPage',
  2: 'ReleaseOrderDetailPage',
} as const;
const miniProgram = setting('zq_mini_program', 'zinquo-flower');

/** Where a tap on each kind of notice leads. For all other kinds the order or link in the notice decides. */
const jumps: Record<string, (notice: NoticeRecord) => void> = {
  order: ({new_type, order_id}) => {
    if (order_id) PushToPage(orderPage[String(new_type) as '1'] ?? 'ReceiveOrderDetailPage', {order_id});
  },
  transfer: () => PushToPage('DealDetailPage'),
  message: ({suggest_id}) =>
    String(suggest_id) === '0'
      ? PushToPage('CommonQuestion')
      : PushToPage('MyFeedbackDetailPage', {suggest_id: String(suggest_id ?? '')}),
  draw: () => PushToPage('WebViewPage', {url: `${zq_web_url}/h5/wap/draw/`, type: WebViewType.Type_ShowStatusBar}),
  jst: () => PushToPage('FastPushMainPage'),
  kqjd: () => PushToPage('FastPushMainPage'),
  store_set: () => PushToPage('OpenShopPage'),
  three_wait: () => PushToPage('ReleaseOrderMainPage', {page: 1}),
  wechat_go: () =>
    toPage({
      ikey: '8899',
      url: `${zq_web_url}?orgId=${linkValue(miniProgram)}&path=${linkValue('/pagesActivity/activityInvite')}`,
    }),
};

/** The order that a notice is about; '0' is none. */
const orderOf = ({order_id = ''}: NoticeRecord) => (isOff(order_id) ? '' : order_id);

/** Opens what a system notice is about. */
export function systemJump(told: NoticeRecord, kind: NoticeKind): void {
  const notice = {...told, order_id: orderOf(told)};
  const type = String(notice.type ?? '');
  const isNew = kind === NEW_CENTRE;
  if (isNew && type === 'only_show') return;
  if (Object.hasOwn(jumps, type)) jumps[type](notice);
  else if (type === '1') PushToPage('WaitReceiveOrderDetailPage', {order_id: notice.order_id});
  else if (notice.order_id) PushToPage('ReceiveOrderDetailPage', {order_id: notice.order_id});
  else if (isNew && notice.url) void toPage(notice as JumpData);
}

/** Marks a notice as read; false when the server has refused. */
export async function markRead(notice: NoticeRecord, kind: NoticeKind): Promise<boolean> {
  const {ok} =
    kind === NEW_CENTRE
      ? await ask('new_message_new_edit_message_status', {message_id: notice.message_id})
      : await ask('new_message_edit_message_status', {
          type: kind,
          [categories[kind].key]: notice[categories[kind].key],
        });
  if (ok) void GetMessageCount();
  return ok;
}

/** The centre that the member has. */
const ownCentre = (): NoticeKind => (isOn(AppLoginInfoRawData?.is_new_message) ? NEW_CENTRE : NoticeCategory.SYSTEM);

export function openNotices(): void {
  if (ownCentre() === NEW_CENTRE) PushToPage('SysMessagePage');
  else PushToPage('SystemMessagePage', {type: NoticeCategory.SYSTEM});
}
/** What is said of a notice outside the centre; new is only what the platform calls unread. */
export function noticeInBrief(notice: NoticeRecord) {
  const kind = ownCentre();
  const state = kind === NEW_CENTRE ? notice.message_state : notice.is_read;
  return {title: noticeTexts(notice, kind).title, isNew: state !== undefined && !isNoticeRead(notice, kind)};
}
/**
 * Opens a notice from outside the centre: what it is about, or else its full text. Coupons are claimed in the centre.
 */
export function openNotice(notice: NoticeRecord) {
  const kind = ownCentre();
  const hasLink = kind === NEW_CENTRE && !!notice.url;
  const leads = !!orderOf(notice) || Object.hasOwn(jumps, String(notice.type)) || hasLink;
  if (Number(notice.hc_coupon_id) > 0) return openNotices();
  if (leads) systemJump(notice, kind);
  else {
    const {title, body} = noticeTexts(notice, kind);
    void askMember({title, text: body, ok: '知道了', cancel: null});
  }
  if (!isNoticeRead(notice, kind)) void markRead(notice, kind);
}

/** The coupon that a notice brings. */
export const couponOf = (coupon_id: Flag) => ask('hc_Coupon_getImCouponDetail', {coupon_id});
