/*
 * Maps lesson and recruitment records to the page they open and to the texts and numbers shown for
 * them, falling back from field to field where one is empty.
 */
import type {HyLessonItem} from '../../../../model/academy';
import type {HyRecruitItem} from '../../../../model/enrolment';
import {PushToPage} from '../../../../navigation';
import {isOn} from '../../../../util';

/**
 * A lone collection_id of 7 opens collection 7; a flagged collection with only item_id 5 opens
 * collection 5.
 */
export const openLesson = ({item_id, lession_id, collection_id, is_collection}: HyLessonItem) => {
  const id = item_id || lession_id || '';
  if (isOn(is_collection) || (!id && collection_id))
    PushToPage('ZurIvCollectLessonDetailPage', {collection_id: collection_id || id});
  else PushToPage('ZurIvLessonDetailPage', {id});
};
export const openAuthor = ({is_identity, org_id = '', member_id = ''}: HyLessonItem) =>
  Number(is_identity) === 2
    ? PushToPage('ZurIvOrganizationOtherPage', {org_id})
    : PushToPage('ZurIvTeacherPage', {memberId: member_id});
export const openRecruit = ({recruit_id}: HyRecruitItem) =>
  PushToPage('ZurIvEnrollmentIntroductionPage', {recruit_id: String(recruit_id ?? '')});

export const titleOf = ({title, lession_name}: HyLessonItem) => title || lession_name || '';
/**
 * Missing counts become NaN and fail the comparison, so '0', '12' and nothing give 12.
 */
export const playsOf = ({show_learn_nums, learn_num, visit_count}: HyLessonItem) =>
  [show_learn_nums, learn_num, visit_count].map(Number).find(plays => plays > 0) ?? 0;
