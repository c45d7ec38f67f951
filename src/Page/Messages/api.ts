/*
 * A typed table describes the requests for notices, chats and suggestions. Each key is the name
 * that callers hand to `ask`, as `HiddenImWebView` does with `index_new_get_nk_im_sig`. `reads`
 * and `changes` fix the types of what is sent, and for reads also of what comes back, while their
 * argument tells who may make the request. Nothing is sent from here.
 */
import {changes, type Nothing, reads} from '../../api/contract';
import {alertLimit, type LimitCode, orderLimit} from '../../model/limits';
import type {NoticeRecord} from '../../model/notice';
import type {Flag, Row} from '../../util';
import type {ChatOrderRecord} from './chats/OrderMessageCard';
import type {ChatReply, SuggestInfo} from './help/messages';
import type {NoticeTypeTab} from './notices/SysNoticeList';

/** `type`: 1 all, 2 the unread ones. */
type NoticeQuery = {type: string; curpage: number; pagesize: number};
/**
 * Shared by the three lists that take a `NoticeQuery`. `new_message_message_list` stands apart: it
 * calls its rows `message_list` and its page length `page_size`.
 */
type ListedNotices = {no_read_count?: number; messages?: NoticeRecord[]};
/**
 * `as const` keeps the type at the literal 'im_msg' instead of widening it to string.
 */
const chats = {right: 'im_msg'} as const;
/** How chats and notices reach the member. */
export const settingsLimit: LimitCode[] = ['im_msg', ...alertLimit];

/**
 * The shape as it is read. Saving takes the hours as `start_date` and `end_date` and the flag as a
 * number, so a setting that was read can't be sent back unchanged.
 */
export interface AutoReplySetting {
  is_enabled?: Flag;
  start_time?: string;
  end_time?: string;
  reply_message?: string;
}
/** What the server keeps. */
export interface ChatSettings {
  /**
   * The same shape is read and saved. Every field is optional, so the type also accepts a save of
   * just some of them.
   */
  is_disturb?: Flag;
  start_time?: string;
  end_time?: string;
  is_follow_weixin?: Flag;
  is_weixin?: Flag;
  is_auth_reply?: Flag;
  is_auto_send_nk?: Flag;
}

/** What the platform tells the member, chats, and the talk with the platform's own people. */
export const messagesApi = {
  new_message_message_type_list: reads<Nothing, {type_list?: NoticeTypeTab[]}>(),
  new_message_message_list: reads<
    {message_type?: string; message_state: number; curpage: number; page_size: number},
    {no_read_count?: number; message_list?: NoticeRecord[]}
  >(),
  new_message_system_message_list_im: reads<NoticeQuery, ListedNotices>(),
  message_new_order_msg: reads<NoticeQuery, ListedNotices>(),
  message_index: reads<NoticeQuery, ListedNotices>(),
  new_message_new_edit_message_status: changes<{message_id?: string}>('everybody'),
  new_message_edit_message_status: changes<{type: string; [key: string]: unknown}>('everybody'),

  index_new_get_nk_im_sig: reads<Nothing, Record<string, string>>(chats),
  order_get_chat_order_list: reads<
    {type: number; member_id: string; store_member_id: string; order_sn: string; page: number; size: number},
    {list?: ChatOrderRecord[]}
  >({right: orderLimit}),
  auto_reply_index: reads<Nothing, {auto_reply?: AutoReplySetting}>(chats),
  auto_reply_set_auto_reply: changes<{
    is_enabled: number;
    reply_message?: string;
    start_date?: string;
    end_date?: string;
  }>('im_msg'),
  push_setting_info_im: reads<Nothing, ChatSettings>({right: settingsLimit}),
  push_setting_save_wurao: changes<ChatSettings>(settingsLimit),

  suggest_new_suggest_reply_list_new: reads<{suggest_id: string}, {list?: ChatReply[]; suggest?: SuggestInfo}>(),
  suggest_new_suggest_desc_submit_new: changes<{
    /**
     * Only the id is required: a reply may carry text, an attachment or both, and the type does
     * not insist on either.
     */
    suggest_id: string;
    cite_id?: string;
    attachment?: string;
    suggest_content?: string;
  }>('everybody'),
  suggest_new_suggest_handle_status: changes<{suggest_id: string; is_deal: number}>('everybody'),
  suggest_new_suggest_score_new: changes<{suggest_id: string; score: number; evaluation_content: string}>('everybody'),

  hc_Coupon_getImCouponDetail: reads<{coupon_id: Flag}, Row>({server: 'mall'}),
};
