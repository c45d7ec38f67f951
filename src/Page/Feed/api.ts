/*
 * Types the feed's requests: each key of feedApi is the path that pages name when they call ask,
 * and its type parameters give what is sent and what comes back. Questions are declared with
 * reads, alterations with changes, which also takes a word such as 'everybody' or 'hs_circle'. The
 * answer types declared here have optional fields throughout, so whoever reads an answer has to
 * cope with gaps.
 */
import {changes, type Nothing, reads} from '../../api/contract';
import type {Flag} from '../../util';
import type {FeedInteraction} from './CircleMessagePage';
import type {CircleComment, CirclePost} from './posts/post';
import type {FeedTopic} from './publish/TopicPickerModal';

/**
 * Shared by the requests about one post. As theme_id is optional, the compiler accepts a call
 * without it, and the caller has to make sure that it is there.
 */
interface PostKey {
  theme_id?: string;
}
/**
 * The answer to both a like and a comment. The praise list borrows its type from CirclePost, so
 * the two cannot drift apart.
 */
interface CircleTheme {
  hs_theme?: {
    hs_praise?: CirclePost['praise_list'];
    hs_praise_count?: Flag;
    hs_threply?: CircleComment[];
    hs_threply_count?: Flag;
  };
}
/**
 * Following and unfollowing answer in the same shape, so one handler can serve both.
 */
interface FollowCounts {
  follow_count?: Flag;
  concerns_count?: Flag;
}
/**
 * A topic without data still fits this type: NewTopiclist stores {} for it and counts missing
 * members as 0.
 */
export interface TopicHeadInfo {
  member_list?: {avatar?: string}[];
  member_count?: Flag;
  show_count?: Flag;
}
/**
 * These types convert nothing at run time. A name declared as a string can still arrive as a
 * number, as in the test that answers with 13900000002, so text operations on it need a conversion
 * first.
 */
export interface CircleMemberInfo {
  member_id?: string;
  member_name?: string;
  member_avatar?: string;
  avatar?: string;
  store_id?: string;
  store_name?: string;
  store_address?: string;
  store_mobile?: string;
  is_follow?: Flag;
  /** Followers. */
  follow_bcount?: Flag;
  /** Whom the member follows, and the likes received. */
  concerns_count?: Flag;
  praised_count?: Flag;
  theme_count?: Flag;
  my_praise_count?: Flag;
  my_favorites_count?: Flag;
}
export interface FollowListRow {
  follow_member_id?: string;
  member_name?: string;
  store_name?: string;
  member_avatar?: string;
  follow_time?: string;
  is_follow?: Flag;
  is_mutual?: Flag;
}

/** The florists' feed. What an employee may do there in the shop's name is for the server to say; posts have a screen that asks. */
export const feedApi = {
  circle_new_get_list_new: reads<
    {curpage: number; is_my: number; thclass_id?: Flag; order_by?: number},
    CirclePost[]
  >(),
  'circle_new/details_new': reads<PostKey, CirclePost>(),
  'circle_new/theme_add': changes<{thclass_id: string; theme_content: string; video?: string; images?: string}>(
    'hs_circle',
  ),
  'circle_new/theme_close': changes<PostKey>('everybody'),
  'circle_new/praise_add': changes<PostKey, CircleTheme>('everybody'),
  'circle_new/favorites_add': changes<PostKey & {is_cancel: number}>('everybody'),
  'circle_new/comment_add': changes<
    PostKey & {reply_content: string; reply_id?: string; member_name?: string; member_id?: string},
    CircleTheme
  >('everybody'),
  'circle_new/del_reply': changes<{reply_id?: string}>('everybody'),
  'circle_new/get_hd_log': reads<{curpage: number}, FeedInteraction[]>(),

  circle_new_get_hs_thclass: reads<Nothing, FeedTopic[]>(),
  'circle_new/class_head_info': reads<{class_id: Flag}, TopicHeadInfo>(),

  'circle_new/my_circle_new': reads<{member_id: string}, CircleMemberInfo>(),
  'circle_new/member_theme_list': reads<
    {member_id?: string; type: number; curpage: number; size: number},
    {list?: CirclePost[]}
  >(),
  'circle_new/my_follow': reads<
    {member_id?: string; type: number; curpage: number; pagesize: number},
    FollowListRow[]
  >(),
  'circle_new/follow_add': changes<{member_id?: string; member_name?: string}, FollowCounts>('everybody'),
  'circle_new/follow_cancel': changes<{member_id?: string; member_name?: string}, FollowCounts>('everybody'),
  /** A chat with another shop is about to begin. */
  'store/create_store': changes<{member_id: string; member_name: string; avatar?: string}>('everybody'),
  seller_new_get_nk_shop_id: reads<{member_id: string}, {shop_id?: Flag}>(),
};
