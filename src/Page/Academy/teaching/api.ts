import {changes, reads} from '../../../api/contract';
import type {AcademyPage, HyLessonItem} from '../../../model/academy';
import type {LimitCode} from '../../../model/limits';
import type {LessonCategory} from '../home/api';

/** A lesson as its form reads it. */
export interface LessonForm {
  lession_name?: string;
  lession_desc?: string;
  lession_category_id?: number | string;
  lession_type?: number | string;
  lession_price?: string;
  /** Ids, joined by ",". */
  lession_labels?: string;
  /** The cover: where it shows, and its name. */
  lession_img?: string;
  lession_img_path?: string;
  video_url?: string;
  duration?: number | string;
  audit_status?: number;
  refuse_reason_txt?: string;
  /** 0 the florist's own, 1 the organisation's. */
  is_org?: number;
}
/** Whose a lesson or a collection is to be. */
interface Owner {
  /** 0 a florist's, 1 the organisation's. */
  is_org: number;
  /** 2 while the sender works as an organisation. */
  is_identity: number;
  /** The florist, where an organisation sends it. */
  teacher_id?: number | string;
}
interface SentLesson extends Owner {
  is_many: 0;
  lession_id: number | string;
  lession_name: string;
  lession_category_id: number | string;
  lession_type: number | string;
  lession_labels: string;
  lession_price: string;
  lession_desc: string;
  lession_img?: string;
  /** Only of a new film; without them the present one stays. */
  video_url?: string;
  duration?: number;
}
export interface CollectionForm {
  cate_id?: number | string;
  charge_model?: number;
  price?: string;
  title?: string;
  desc_txt?: string;
  img?: string;
  collection_img_path?: string;
  lession_list?: HyLessonItem[];
  audit_status?: number;
  refuse_reason_txt?: string;
}
interface SentCollection extends Owner {
  cate_id: number | string;
  charge_model: number;
  price?: string;
  title: string;
  desc_txt: string;
  /** Ids in their order, joined by ",". */
  lession_ids: string;
  img?: string;
}
/** '' stands for no limit everywhere. */
export interface ManageFilter {
  keyword: string;
  cate_id: number | string;
  charge_model: number | string;
  lession_type: number | string;
  /** 1 on the shelf, 2 off it. */
  is_sale: number | string;
  /** 1 the newest first, 2 the most watched. */
  filter_tab: number | string;
}
export interface LessonLabel {
  label_id: string;
  label_name: string;
}
/** The lessons that a member teaches. */
export interface TaughtLessons {
  list: HyLessonItem[];
  total?: number;
  /** How many are published, in review and refused. */
  statistics?: {pass?: number; through?: number; not_passed?: number};
  /** 1: the member has sent in a lesson before. */
  is_lession?: number;
}

const server = 'academy';
const teaching: LimitCode[] = ['hy_lession_manage', 'hy_org_lession'];

export const teachingApi = {
  hy_lession_getUserLession: reads<
    {page: number; limit: number; is_myself?: 1; audit_status?: string; is_verify?: number; keyword?: string},
    TaughtLessons
  >({server}),
  hy_lession_get_buy_lession: reads<{page: number}, AcademyPage<HyLessonItem>>({server}),
  /**
   * 1 lessons, 2 collections: what the florist, or the organisation, has published. `is_close` 1: what the organisation's
   * page could show too.
   */
  hy_org_recruit_org_lession_collection: reads<
    {page: number; size: number; type: 1 | 2; is_close?: 1} & Partial<ManageFilter>,
    AcademyPage<HyLessonItem>
  >({server}),
  /** Puts several on the shelf (1) or takes them off it (2). `type` 1 lessons, 6 collections. */
  hy_org_recruit_lession_batch_sale: changes<{item_ids: string; is_sale: 1 | 2; type: 1 | 6}>(teaching, {server}),
  hy_vip_page_get_lession_category: reads<object, LessonCategory[]>({server}),
  hy_get_lession_label: reads<object, LessonLabel[]>({server}),

  hy_edit_lession_detail: reads<{lession_id: number | string}, LessonForm>({server}),
  hy_lession_add_lesson: changes<SentLesson>('hy_lession_manage', {server}),
  hy_edit_lession: changes<SentLesson>('hy_lession_manage', {server}),
  hy_special_edit_collection_detail: reads<{collection_id: number | string}, CollectionForm>({server}),
  hy_special_add_collection: changes<SentCollection>(teaching, {server}),
  hy_special_edit_collection: changes<SentCollection & {collection_id: number | string}>(teaching, {server}),
};
