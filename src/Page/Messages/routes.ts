import {lazy} from '../../Component/lazy';
import type {HelpChatParams} from './help/HelpChatPage';

export interface MessagesRoutes {
  HelpChatPage: HelpChatParams;
}
export const messagesRoutes = {
  HelpChatPage: lazy(() => import('./help/HelpChatPage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const messagesLater = [
  'ChatSettingPage',
  'OrderAssistantPage',
  'SysMessagePage',
  'SystemMessagePage',
  'TIMMessageListPage',
] as const;
