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
export interface OrderCard {
  order_id: string;
  number: string;
  desc: string;
  address: string;
  image: string;
  time: string;
}
export interface ChatMessage {
  from: string;
  to: string;
  text: string;
  /** Milliseconds. */
  time: number;
  order?: OrderCard;
  /** Sent by itself, once a day to the same member. */
  isAuto?: boolean;
  /** Whom it is for takes no messages of its sender, who alone sees it. */
  isRefused?: boolean;
}
/** What one member did with a conversation. */
export interface Mark {
  readAt?: number;
  deletedAt?: number;
  isTop?: boolean;
}
export interface Chats {
  messages: ChatMessage[];
  /** By "member|other". */
  marks: Record<string, Mark>;
  /** Names under which callers opened members that have no login here. */
  names: Record<string, string>;
}
export interface MessageRecords {
  chats: Chats;
  message_settings: MessageSettings[];
}
