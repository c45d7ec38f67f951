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
/** The academy's record of the organisation that the member runs. */
export interface OrganisationRecord {
  org?: {org_id?: string | number; org_name?: string; org_cover?: string; audit_status?: string | number};
  teacher_count?: number | string;
  student_count?: number | string;
  lession_count?: number | string;
  recruit_count?: number | string;
  /** Enrolments that were refused. */
  recruit_un_count?: number | string;
}

/** Whom an organisation's list of learners shows: its own, those of an enrolment with their sign-in, the barred ones. */
export const managerType = {STUDENT: 1, SIGN: 2, BLACK: 3} as const;
