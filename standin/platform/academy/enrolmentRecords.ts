import type {Cents} from '../members/records';
import type {Reviewed} from './versions';

/** One lesson of a class, taught by a member. */
export interface ClassLesson {
  name: string;
  /** "yyyy-MM-dd". */
  day: string;
  teacher_id: string;
  /** Part of the day, and its hours as "HH:mm". */
  date_type: number;
  from: string;
  to: string;
}
/** A class that an organisation enrols for. Its stage follows from the four times (Unix seconds). */
export interface Enrolment extends Reviewed {
  next?: Partial<Enrolment>;
  recruit_id: string;
  org_id: string;
  title: string;
  /** Pictures go by their names on the picture host. */
  img: string;
  long_img: string;
  /** Introduced by a text, or by pictures. */
  desc: string;
  desc_imgs: string[];
  /** What learners should know. */
  notes: string;
  lessons: ClassLesson[];
  /** 1 free, 2 paid. */
  recruit_type: number;
  price: Cents;
  /** Places, 0 for no limit. */
  recruit_num: number;
  /** 1 in a classroom, 2 online. */
  recruit_form: number;
  phone: string;
  province_id: string;
  city_id: string;
  area_id: string;
  address: string;
  apply_start: number;
  apply_end: number;
  starts: number;
  ends: number;
  /** The members who teach, the main one first. */
  teacher_ids: string[];
  /** Members who had a look. */
  interested: number;
  /** Its organisation was asked to share it. */
  offered: boolean;
  /** Takes registrations. */
  open: boolean;
  /** What its certificates say; '' until they are issued. */
  cert_title: string;
}
export interface Registration {
  apply_id: string;
  recruit_id: string;
  member_id: string;
  time: number;
  signed: boolean;
  /** '' until the certificate is issued. */
  cert_img: string;
  /** The page of the member's shop has the certificate. */
  cert_shown: boolean;
}
export interface ClassEvaluation {
  recruit_id: string;
  member_id: string;
  /** 1 good, 2 middling, 3 bad. */
  grade: number;
  text: string;
  imgs: string[];
  time: number;
}

export interface EnrolmentRecords {
  enrolments: Enrolment[];
  registrations: Registration[];
  class_evaluations: ClassEvaluation[];
}
