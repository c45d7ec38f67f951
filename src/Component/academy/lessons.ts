import {type HyLessonItem, lessonType} from '../../model/academy';
import {PushToPage} from '../../navigation';
import * as s from '../../style';
import {isOn} from '../../util';

/** `type` of a collection among lessons. */
const COLLECTION = 6;
export const isCollection = ({is_collection, type, item_id, lession_id, collection_id}: HyLessonItem): boolean =>
  isOn(is_collection) || Number(type) === COLLECTION || (!item_id && !lession_id && !!collection_id);

const idOf = ({item_id, lession_id, collection_id}: HyLessonItem) => item_id || lession_id || collection_id || '';
/** What tells it apart in a list: lessons and collections are numbered by themselves. */
export const lessonKey = (lesson: HyLessonItem) => {
  const id = idOf(lesson);
  return id && `${isCollection(lesson) ? 'collection' : 'lesson'} ${id}`;
};

/** Opens the lesson's or the collection's own page. `callback` hears when its owner has changed it there. */
export const openLesson = (lesson: HyLessonItem, callback?: () => void) => {
  const id = idOf(lesson);
  if (isCollection(lesson)) PushToPage('ZurIvCollectLessonDetailPage', {collection_id: id, callback});
  else PushToPage('ZurIvLessonDetailPage', {id, callback});
};
export const openAuthor = ({is_identity, org_id = '', member_id = ''}: HyLessonItem) =>
  Number(is_identity) === 2
    ? PushToPage('ZurIvOrganizationOtherPage', {org_id})
    : PushToPage('ZurIvTeacherPage', {memberId: member_id});

export const titleOf = ({title, collect_name, lession_name}: HyLessonItem) =>
  title || collect_name || lession_name || '';
export const pictureOf = ({img, lession_img, collect_img}: HyLessonItem) => img || lession_img || collect_img || '';
export const priceOf = ({price, lession_price}: HyLessonItem) => price || lession_price || '0.00';
export const playsOf = ({show_learn_nums, learn_num, learn_count, visit_count}: HyLessonItem) =>
  [show_learn_nums, learn_num, learn_count, visit_count].map(Number).find(plays => plays > 0) ?? 0;

const fees: Record<number, string> = {[lessonType.VIP]: 'VIP', [lessonType.BOUTIQUE]: '精品'};
/** What a lesson asks for, in its corner: '' for a free one. Some lists give it in words. */
export const badgeOf = (lesson: HyLessonItem): {text: string; color: string} => {
  const {lession_type = ''} = lesson;
  const ofCollection = isCollection(lesson);
  const words = Number.isNaN(Number(lession_type)) ? String(lession_type) : '';
  return {
    text: fees[Number(lession_type)] ?? (ofCollection ? '合集' : words),
    color: ofCollection ? s.hyStyleColor : s.colorWarn,
  };
};
