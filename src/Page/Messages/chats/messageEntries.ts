/*
 * Builds the list of entries above the chats, each with title, picture, optional unread count and
 * the action that opens it. The counts are read from globals at the moment of the call, so the
 * caller has to call again to show newer ones. The micro-store entry is there just when the caller
 * says that the member has such a store.
 */
import {AppLoginInfoRawData, NK_Message_Count, ZqMessageCountData} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {zq_cute_hand_url} from '../../../host/settings';
import {TEXT_NK} from '../../../model/names';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import {GetMessageCount} from '../../../store/messageCounts';
import {isOn} from '../../../util';
import {NKPagePath, PushToNKStore} from '../../../webProjects';

export const MessageEntryType = {
  SYSTEM: 'SYSTEM',
  ORDER: 'ORDER',
  SAAS: 'SAAS',
  FLOWERS: 'FLOWERS',
  FEEDBACK: 'FEEDBACK',
  INFO: 'INFO',
  SERVICE: 'SERVICE',
} as const;
type MessageEntryType = keyof typeof MessageEntryType;

/**
 * `count` comes from the servers as it is, so whoever draws it must turn it into a number. Entries
 * without one show no unread messages.
 */
export interface MessageEntry {
  type: MessageEntryType;
  title: string;
  image: string;
  count?: unknown;
  open: () => void;
}

/** The fixed ways to messages of other kinds than chats. */
export function messageEntries(hasMicroStore: boolean): MessageEntry[] {
  // Before any counts have arrived, each lookup gives undefined instead of failing.
  const counts = ZqMessageCountData ?? {};
  const entries: (MessageEntry | false)[] = [
    {
      type: 'SYSTEM',
      title: '系统通知',
      image: imageUrl('zq_img/IM_system.png'),
      count: counts.system_no_read_num,
      // The account's flag picks one of two pages. The second gets a callback that asks for the
      // counts again, so the badge can follow what was read there.
      open: () =>
        isOn(AppLoginInfoRawData?.is_new_message)
          ? PushToPage('SysMessagePage')
          : PushToPage('SystemMessagePage', {type: '3', callback: () => void GetMessageCount()}),
    },
    hasMicroStore && {
      type: 'SAAS',
      title: `${TEXT_NK}消息`,
      image: imageUrl('zq_img/IM_saas.png'),
      count: NK_Message_Count,
      open: () => void PushToNKStore({goPath: NKPagePath.NK_TIM}),
    },
    {
      type: 'FLOWERS',
      title: '花商圈互动',
      image: imageUrl('zq_img/IM_circle.png'),
      count: counts.hs_no_read_count,
      open: () => PushToPage('CircleMessagePage'),
    },
    {
      type: 'FEEDBACK',
      title: '我的反馈',
      image: imageUrl('zq_img/IM_feedback.png'),
      count: counts.suggest_num,
      open: () => PushToPage('MyFeedbackPage'),
    },
    {
      type: 'INFO',
      title: 'Zinquo资讯',
      image: imageUrl('zq_img/zq_Information.png'),
      open: () => PushToPage('NewsPage'),
    },
    {
      type: 'SERVICE',
      title: '智能助手',
      image: imageUrl('zq_img/IM_service.png'),
      open: () =>
        PushToPage('WebViewPage', {
          url: zq_cute_hand_url,
          title: '智能助手',
          type: WebViewType.Type_ShowNaviBar,
          isHideShare: true,
        }),
    },
  ];
  // Takes out the false that stands in for the micro-store entry when there is no store.
  return entries.filter(entry => entry !== false);
}
