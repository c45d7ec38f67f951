import {type Flag, isOn, recordsIn} from '../../../util';

export interface ChatOrder {
  /** 1: the member has received the order, else released it. */
  is_sf?: number;
  order_id?: string;
  order_sn?: string;
  goods_thumb?: string;
  goods_material?: string;
  order_type?: string;
  quantity?: string | number;
  receive_address?: string;
  delivery_date?: string;
  order_amount?: string;
}
/** One reply as the server lists it. */
export interface ChatReply {
  reply_id?: string;
  /** Filled for what the member has written, empty for the platform's answers. */
  member_id?: string;
  suggest_content?: string;
  is_markdown?: Flag;
  images?: string[];
  video_url?: string;
  order_info?: ChatOrder;
  add_time?: number;
  /** The reply that this one quotes. */
  cite?: ChatReply;
}
/** One message of the chat: a reply with one kind of content. */
export interface HelpChatMessage extends ChatReply {
  image?: string;
  /** Where it stands in the chat. */
  offsetY?: number;
}
export interface SuggestInfo {
  suggest_id?: string;
  suggest_type?: string;
  is_deal?: number | string;
  is_solution?: number;
  score?: number;
}

export const hasOrder = (order?: ChatOrder): order is ChatOrder => !!order && Object.keys(order).length > 0;

/** A reply with a text, two pictures and a video is four messages; what it quotes stands with the first. */
export function messagesOf(replies: readonly ChatReply[] | undefined): HelpChatMessage[] {
  return recordsIn(replies).flatMap(reply => {
    const {suggest_content, images, video_url, order_info} = reply;
    const bare = {...reply, suggest_content: '', images: [], video_url: '', order_info: {}};
    const messages: HelpChatMessage[] = [
      // A phone number by itself comes as a number.
      ...(suggest_content ? [{...bare, suggest_content: String(suggest_content)}] : []),
      ...(Array.isArray(images) ? images : []).map(image => ({...bare, image})),
      ...(video_url ? [{...bare, video_url}] : []),
      ...(hasOrder(order_info) ? [{...bare, order_info}] : []),
    ];
    return messages.map((message, at) => (at ? {...message, cite: undefined} : message));
  });
}

/** A message in a line, where another one quotes it. */
export function previewOf(message: HelpChatMessage): string {
  if (message.image || message.images?.length) return '[图片]';
  if (message.video_url) return '[视频]';
  if (hasOrder(message.order_info)) return `[订单]\n${message.order_info.order_sn || '订单信息'}`;
  if (message.suggest_content) return `${isOn(message.is_markdown) ? '[Markdown]\n' : ''}${message.suggest_content}`;
  return '引用消息';
}
