// biome-ignore lint/suspicious/noEmptyInterface: the area's first screen fills it
export interface MessagesRoutes {}
export const messagesRoutes = {};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const messagesLater = [
  'ChatSettingPage',
  'HelpChatPage',
  'OrderAssistantPage',
  'SysMessagePage',
  'SystemMessagePage',
  'TIMMessageListPage',
] as const;
