import {PushToPage} from '../../../navigation';
import {isOn} from '../../../util';

/** A lesson or a collection of lessons, as the academy's lists give it. */
export interface LessonRecord {
  item_id?: string | number;
  lession_id?: string | number;
  collection_id?: string | number;
  /** 1: a collection. */
  is_collection?: string | number;
  img?: string;
  lession_img?: string;
  title?: string;
  lession_name?: string;
  cate_name?: string;
  /** 2 for VIP members, 3 paid, else free. */
  lession_type?: number | string;
  learn_num?: number | string;
  show_learn_nums?: number | string;
  visit_count?: number | string;
  duration?: string;
  add_time?: string;
  teacher_name?: string;
  teacher_img?: string;
  /** 2: the author is an organisation. */
  is_identity?: number | string;
  org_id?: number | string;
  member_id?: string | number;
}
/** A class that an organisation enrols for. */
export interface RecruitRecord {
  recruit_id?: number | string;
  recruit_title?: string;
  recruit_img?: string;
  city_name?: string;
  org_name?: string;
  recruit_txt?: string;
  /** 1 free, else paid. */
  recruit_type?: number | string;
  recruit_price?: string;
  /** Days that the class lasts. */
  day?: number | string;
  /** '1' to '5': before, during and after the registration, the class running, over. */
  recruit_status?: number | string;
  apply_num?: number | string;
  recruit_num?: number | string;
  apply_duration?: string;
  /** Unix seconds. */
  apply_start_time?: number | string;
  apply_end_time?: number | string;
  recruit_start_time?: number | string;
  recruit_end_time?: number | string;
}
/** The academy's part of the homes. */
export interface AcademyHome {
  /** Latest lessons, and the choice ones. */
  lession?: LessonRecord[];
  lession_jp?: LessonRecord[];
  recruit?: RecruitRecord[];
}

export const openLesson = ({item_id, lession_id, collection_id, is_collection}: LessonRecord) => {
  const id = item_id || lession_id || '';
  if (isOn(is_collection) || (!id && collection_id))
    PushToPage('ZurIvCollectLessonDetailPage', {collection_id: collection_id || id});
  else PushToPage('ZurIvLessonDetailPage', {id});
};
export const openAuthor = ({is_identity, org_id = '', member_id = ''}: LessonRecord) =>
  Number(is_identity) === 2
    ? PushToPage('ZurIvOrganizationOtherPage', {org_id})
    : PushToPage('ZurIvTeacherPage', {memberId: member_id});
export const openRecruit = ({recruit_id}: RecruitRecord) =>
  PushToPage('ZurIvEnrollmentIntroductionPage', {recruit_id: String(recruit_id ?? '')});

export const titleOf = ({title, lession_name}: LessonRecord) => title || lession_name || '';
export const playsOf = ({show_learn_nums, learn_num, visit_count}: LessonRecord) =>
  [show_learn_nums, learn_num, visit_count].map(Number).find(plays => plays > 0) ?? 0;
