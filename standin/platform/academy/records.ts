import type {Cents, Review} from '../members/records';

interface LessonCategory {
  category_id: string;
  name: string;
}
/** What lessons and collections have in common. */
interface Course {
  title: string;
  desc: string;
  /** Name on the picture host. */
  img: string;
  cate_id: string;
  /** The author, and the organisation that runs it ('' for the author alone). */
  member_id: string;
  org_id: string;
  price: Cents;
  vip_price: Cents;
  /** Learners that the world's records do not name. */
  learned: number;
  review: Review;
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
}
export interface LessonCollection extends Course {
  collection_id: string;
  /** 1 sold lesson by lesson, 2 as a whole. */
  charge_model: number;
  lession_ids: string[];
}
interface Organisation {
  org_id: string;
  /** The member that runs it. */
  member_id: string;
  org_name: string;
  org_cover: string;
  org_desc: string;
  city_id: string;
  review: Review;
}
/** A class that an organisation enrols for. Its stage follows from the four times (Unix seconds). */
export interface Enrolment {
  recruit_id: string;
  org_id: string;
  title: string;
  img: string;
  desc: string;
  /** 1 free, 2 paid. */
  recruit_type: number;
  price: Cents;
  /** Places, 0 for no limit. */
  recruit_num: number;
  /** 1 in a classroom, 2 online. */
  recruit_form: number;
  phone: string;
  city_id: string;
  addr: string;
  apply_start: number;
  apply_end: number;
  starts: number;
  ends: number;
  teacher_ids: string[];
  /** Members who had a look. */
  interested: number;
  review: Review;
  /** Takes registrations. */
  open: boolean;
}
interface Registration {
  apply_id: string;
  recruit_id: string;
  member_id: string;
  time: number;
  signed: boolean;
  /** '' until the certificate is issued. */
  cert_img: string;
}
/** A florist or an organisation that a member follows; an organisation goes by the member that runs it. */
interface AcademyFollow {
  member_id: string;
  other_id: string;
  time: number;
}
/** A lesson or collection that a member likes or has kept. */
interface CourseMark {
  member_id: string;
  kind: 'praise' | 'collect';
  course: 'lession' | 'collection';
  id: string;
  time: number;
}

export interface AcademyRecords {
  lesson_categories: LessonCategory[];
  lessons: Lesson[];
  collections: LessonCollection[];
  organisations: Organisation[];
  enrolments: Enrolment[];
  registrations: Registration[];
  academy_follows: AcademyFollow[];
  course_marks: CourseMark[];
}
