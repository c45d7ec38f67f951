import {reads} from '../../../api/contract';
import type {AcademyPage, Code, HyLessonItem} from '../../../model/academy';

/** Notices that were not read yet, by kind, and all of them. */
export interface HyUnreadNoticeCount {
  system_count?: number;
  order_count?: number;
  comment_count?: number;
  like_count?: number;
  eval_count?: number;
  count?: number;
}
export interface AcademyNoticeRow {
  title?: string;
  info?: string;
  add_time?: Code;
  /** Where it leads. */
  link_type?: Code;
  app_url?: string;
}
/** Who has done something, and to what: a `CommentAbout`, a lesson when absent. */
interface Deed
  extends Pick<
    HyLessonItem,
    | 'item_id'
    | 'type'
    | 'title'
    | 'img'
    | 'type_text'
    | 'lession_type'
    | 'show_learn_nums'
    | 'lession_count'
    | 'duration'
    | 'add_time'
  > {
  member_avatar?: string;
  member_name?: string;
}
export type LikeNotice = Deed;
export interface DiscussNotice extends Deed {
  /** What was said, and the comment that an answer goes to. */
  content?: string;
  reply_id?: Code;
}
export interface EvaluateNotice extends Deed {
  star_level?: Code;
  content?: string;
}
/** 1: as the organisation, whatever the member works as now. */
interface AsOrg {
  is_org?: 1;
}
/** The page of a florist's list, or of an organisation's. */
export type DeedsAsked = {page: number; limit: number} | {page: number; size: number; is_org: 1};
const server = 'academy';

export const messagesApi = {
  hy_zuriv_unread_notice_count: reads<AsOrg, HyUnreadNoticeCount>({server}),
  hy_moving_getnoticelists: reads<{page: number; limit: number}, AcademyPage<AcademyNoticeRow>>({server}),
  hy_message_review: reads<DeedsAsked, DiscussNotice[]>({server}),
  hy_message_give_like: reads<DeedsAsked, LikeNotice[]>({server}),
  hy_evaluate_get_notice_list: reads<{page: number; size: number} & AsOrg, AcademyPage<EvaluateNotice>>({server}),
};
