import {screen} from '../../Component/lazy';
import {orderLimit} from '../../model/limits';
import {settingsLimit} from './api';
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
    /** Runs when the page has closed and something was read. */
    callback?: () => void;
  };
  TIMMessageListPage: {isHideBack?: string};
}
export const messagesRoutes = {
  ChatSettingPage: screen(settingsLimit, () => import('./settings/ChatSettingPage')),
  HelpChatPage: screen('everybody', () => import('./help/HelpChatPage')),
  OrderAssistantPage: screen(orderLimit, () => import('./chats/OrderAssistantPage')),
  SysMessagePage: screen('everybody', () => import('./notices/SysMessagePage')),
  SystemMessagePage: screen('everybody', () => import('./notices/SystemMessagePage')),
  TIMMessageListPage: screen('everybody', () => import('./chats/TIMMessageListPage')),
};
