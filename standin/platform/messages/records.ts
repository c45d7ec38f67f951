/** When and how a member wants to be told things; what is missing stands as at the start. */
export interface MessageSettings {
  member_id: string;
  /** No messages between two times of the day, "HH:MM". */
  is_disturb: boolean;
  start_time: string;
  end_time: string;
  is_weixin: boolean;
  is_auto_send_nk: boolean;
  /** An answer that chats get by themselves. */
  auto_reply: {is_enabled: boolean; start_time: string; end_time: string; reply_message: string};
  /** Kinds of push messages that the member has switched off. */
  push_off?: string[];
}
export interface MessageRecords {
  message_settings: MessageSettings[];
}
