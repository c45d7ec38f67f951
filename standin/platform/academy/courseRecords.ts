import type {Cents} from '../members/records';
import type {Reviewed} from './versions';

export interface LessonCategory {
  category_id: string;
  name: string;
}
/** What lessons and collections have in common. */
export interface Course extends Reviewed {
  title: string;
  desc: string;
  /** Name on the picture host. */
  img: string;
  cate_id: string;
  /** The author, and the organisation that it belongs to ('' for the author alone). */
  member_id: string;
  org_id: string;
  price: Cents;
  vip_price: Cents;
  /** Learners that the world's records do not name. */
  learned: number;
  is_sale: boolean;
  is_top: boolean;
  /** Unix seconds. */
  time: number;
}
export interface Lesson extends Course {
  lession_id: string;
  /** 1 free, 2 for VIP members, 3 paid. */
  lession_type: number;
  /** Seconds. */
  duration: number;
  /** Name or address of the film; '' shows the picture host's own. */
  video: string;
  label_ids: string[];
}
export interface LessonCollection extends Course {
  collection_id: string;
  /** 1 sold lesson by lesson, 2 as a whole. */
  charge_model: number;
  lession_ids: string[];
}
/** A lesson or collection that a member likes or has kept. */
export interface CourseMark {
  member_id: string;
  kind: 'praise' | 'collect';
  course: 'lession' | 'collection';
  id: string;
  time: number;
}

export interface CourseRecords {
  lesson_categories: LessonCategory[];
  lesson_labels: {label_id: string; label_name: string}[];
  lessons: Lesson[];
  collections: LessonCollection[];
  course_marks: CourseMark[];
}
