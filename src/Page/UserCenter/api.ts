import {changes, reads} from '../../api/contract';
import type {Comment} from '../../Component/shops/CommentRow';
import type {Flag, Row} from '../../util';

interface CommentQuery {
  page: number;
  size: number;
  type: string;
  commentType?: string;
}

export interface ReceivedComments {
  list?: Comment[];
  count?: {praise?: Flag; medium?: Flag; bad_comment?: Flag};
}
export interface BusinessData {
  all_order_num?: number | string;
  all_order_price?: number | string;
  order_wait_account?: number | string;
  order_completed_account?: number | string;
}
/** A card or a coupon that the platform gave the member. */
export interface Card {
  id?: Flag;
  title?: string;
  /** What it is worth: an amount, days or a discount. */
  value?: string;
  unit?: string;
  valid_time?: string;
  content?: string;
  is_overtime?: Flag;
}

/** The member's own page. */
export const userCenterApi = {
  user_upe_member_name: changes<{member_name: string; member_pass: string}>('owner'),
  store_get_store_audit: reads<{store_id?: string}, Row>(),
  kabaw_lists: reads<{is_overtime: number; page: number}, {data?: Card[]}>(),

  user_get_evaluate_info: reads<CommentQuery, ReceivedComments>(),
  'user/get_praise_list_new': reads<CommentQuery, Comment[]>(),
  'user/get_medium_list_new': reads<CommentQuery, Comment[]>(),
  'user/get_bad_comment_list_new': reads<CommentQuery, Comment[]>(),

  /** Taps on pushed orders, once a day. */
  new_message_push_store_click_count: changes<{push_data: string}>('everybody'),

  // Of a wholesaler
  hc_supplier_user_openSupplier: changes<{supplier_name: string; supplier_type: number}>('owner', {server: 'mall'}),
  hc_mine_editBusinessStatus: changes<{business_status: string}>('owner', {server: 'mall'}),
  hc_mine_recordBt: changes<{bt_type: number}>('everybody', {server: 'mall'}),
};
