import {changes, reads} from '../../../api/contract';
import type {Code, HyLessonDetail, HyLessonItem, HyLessonTeacher} from '../../../model/academy';

const server = 'academy';
/** What is done to a lesson, or to the collection that it is watched within. */
type Course = {lession_id: Code} | {collection_id: Code};
const managing = changes<Course>('hy_lession_manage', {server});

/** Another lesson that may please whoever watches this one. */
export interface RelatedLesson extends HyLessonItem {
  id?: Code;
}
export interface CollectionDetail {
  collection?: HyLessonItem;
  lession_list?: HyLessonItem[];
  teacher?: HyLessonTeacher;
  org?: HyLessonDetail['org'];
}

export const lessonApi = {
  /** A lesson to watch. Without a lesson the first of the collection; `token` is for the stores' reviewers. */
  hy_special_collection_lession_detail: reads<
    {lession_id: Code; collection_id: Code; token?: string},
    HyLessonDetail | undefined
  >({server}),
  hy_special_collection_detail: reads<{collection_id: Code; token?: string}, CollectionDetail>({server}),
  hy_special_interest_lession_list: reads<{cate_id?: Code; lession_id?: Code}, RelatedLesson[]>({server}),

  // Marks. Those without a code for on and off turn with every request.
  hy_collect_addOrCancelCollect: changes<
    {collect_type: 1 | 2; lession_id?: Code; article_id?: Code; collect_status: 1 | 2},
    unknown
  >('everybody', {server}),
  hy_special_collection_collect: changes<{collection_id: Code}>('everybody', {server}),
  hy_lession_work_praise_add_cancel: changes<{lession_id: Code}>('everybody', {server}),
  hy_special_collection_praise: changes<{collection_id: Code; device_id: string}>('everybody', {server}),
  /** Counts who was told of it; `share` is a `ShareType`. */
  hy_lession_share_lession_share: changes<{lession_id: Code; share: number; device_id: string}>('everybody', {server}),
  hy_special_collection_share: changes<{collection_id: Code; share: number}>('everybody', {server}),

  // What its author or organisation does with it. Shelf and top turn with every request.
  hy_lession_lession_sale: managing,
  hy_special_collection_sale: managing,
  hy_lession_lession_top: managing,
  hy_special_collection_top: managing,
  hy_lession_lession_del: managing,
  hy_special_collection_del: managing,
  /** `type` 1: from the florist to the organisation, 2: back. */
  hy_org_recruit_lession_mv: changes<{type: 1 | 2} & Course>('hy_lession_manage', {server}),

  /** A day of study that was missed is made up for. */
  hy_index_punch_add_punch: changes('everybody', {server}),
  hy_index_punch_create_daily: changes<object, DailyReport>('everybody', {server}),
};

/** What a member has studied today, to look at and to show around. */
export interface DailyReport {
  punch_day?: Code;
  date?: string;
  member_name?: string;
  member_avatar?: string;
  /** Minutes, lessons and comments of the day. */
  study_period?: Code;
  lession_count?: Code;
  comment_count?: Code;
}
