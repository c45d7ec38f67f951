import {lazy} from '../../Component/lazy';
import type {HelpChatParams} from './help/HelpChatPage';

export interface MessagesRoutes {
  ChatSettingPage: object;
  HelpChatPage: HelpChatParams;
  /** The two members of the chat that it was opened from. */
  OrderAssistantPage: {member_id?: string; store_member_id?: string};
  SysMessagePage: object;
  SystemMessagePage: {
    /** `NoticeCategory`; system notices when absent. */
    type?: string;
    /** The page has closed, and something was read. */
    callback?: () => void;
  };
  TIMMessageListPage: {isHideBack?: string};
}
export const messagesRoutes = {
  ChatSettingPage: lazy(() => import('./settings/ChatSettingPage')),
  HelpChatPage: lazy(() => import('./help/HelpChatPage')),
  OrderAssistantPage: lazy(() => import('./chats/OrderAssistantPage')),
  SysMessagePage: lazy(() => import('./notices/SysMessagePage')),
  SystemMessagePage: lazy(() => import('./notices/SystemMessagePage')),
  TIMMessageListPage: lazy(() => import('./chats/TIMMessageListPage')),
};
