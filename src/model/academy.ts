import type {HyRecruitItem} from './enrolment';

/** What a lesson asks of those who watch it: nothing, the VIP card, or its price. */
export const lessonType = {COMMON: 1, VIP: 2, BOUTIQUE: 3} as const;
/** The lesson page shows a lesson by itself, or within a collection, which is then what is bought, liked, kept and shared. */
export const LessonType = {SingleLesson: 'SingleLesson', Collection: 'Collection'} as const;
export type LessonType = (typeof LessonType)[keyof typeof LessonType];
/** How a collection is sold. */
export const chargeModel = {BY_LESSON: 1, WHOLE: 2} as const;

/** What a search of the academy shows besides what fits a word. */
export const HySearchType = {Latest: 'Latest'} as const;
/** What the academy sells; its checkout sends the code on as it is. */
export const GoodsType = {
  VIDEO_LESSON: 1,
  COLLECTION_LESSON: 2,
  TOPIC_LESSON: 3,
  ACTIVE_LESSON: 4,
  VIP_FEE: '100',
  VIP_FEE_99: '99',
  HY_RECRUIT: 120,
} as const;

export type Code = number | string;
/** A lesson or a collection of lessons, as the academy's lists and pages give it. */
export interface HyLessonItem {
  /** Lists name both kinds by `item_id`, or leave `lession_id` empty for a collection. */
  item_id?: Code;
  lession_id?: Code;
  collection_id?: Code;
  /** 1: a collection; so is `type` 6. */
  is_collection?: Code;
  type?: Code;
  /** Of a collection, and of a lesson. */
  title?: string;
  lession_name?: string;
  collect_name?: string;
  img?: string;
  lession_img?: string;
  collect_img?: string;
  lession_desc?: string;
  /** The same in short, for those it is shared with. */
  desc_txt?: string;
  cate_id?: Code;
  cate_name?: string;
  /** A tag before the title. */
  type_text?: string;
  /** Length in words, and in seconds. */
  duration?: string;
  duration_time?: Code;
  /** Lessons of a collection. */
  lession_count?: Code;
  /** How often it was watched; the first that is there counts. */
  show_learn_nums?: Code;
  learn_num?: Code;
  learn_count?: Code;
  visit_count?: Code;
  add_time?: string;
  /** A `lessonType`. */
  lession_type?: Code;
  /** A `chargeModel`. */
  charge_model?: Code;
  /** Prices in yuan: for everybody, for VIP members, and before it was reduced. */
  lession_price?: string;
  lession_vip_price?: string;
  lession_original_price?: string;
  price?: string;
  vip_price?: string;
  original_price?: string;
  sold_count?: Code;
  /** 1: whoever asks has bought it, is a VIP member. */
  is_buy?: Code;
  is_vip?: Code;
  /** 1 on the shelf, 2 not. */
  is_sale?: Code;
  is_top?: Code;
  /** 1 in review, 2 passed, 3 refused. */
  audit_status?: Code;
  /** The author, and the organisation that it belongs to. */
  member_id?: Code;
  org_id?: Code;
  teacher_name?: string;
  teacher_img?: string;
  /** 2: the author is an organisation. */
  is_identity?: Code;
  is_collect?: Code;
  collect_count?: Code;
  is_praise?: Code;
  praise_count?: Code;
  /** 1: shared before, rated before. */
  is_share?: Code;
  is_eval?: Code;
  is_comment?: Code;
  /** Seconds to watch before it may be rated. */
  eval_duration?: Code;
  /** 1: its film starts by itself. */
  is_auto_video?: Code;
}
/** Who made a lesson, as its page shows it. */
export interface HyLessonTeacher {
  member_id?: Code;
  teacher_id?: Code;
  teacher_name?: string;
  teacher_img?: string;
  teacher_level?: string;
  /** 1: has the academy's VIP card. */
  is_vip?: Code;
  is_follow?: Code;
  fans_count?: Code;
  lession_count?: Code;
  /** '1': it is an organisation. */
  is_up_org?: Code;
  org_id?: Code;
  org_name?: string;
}
export interface HyLessonVideo {
  lession_id?: Code;
  video_id?: Code;
  /** The whole film, or a shorter one for those who may only try. */
  video_url?: string;
  video_img?: string;
}
/** A rating among the newest of a lesson. */
export interface LessonScore {
  member_avatar?: string;
  member_name?: string;
  is_vip?: Code;
  /** 1 to 5. */
  star_level?: Code;
}
export interface HyLessonDetail {
  /** The lesson asked for, which is the one that plays. */
  lession?: HyLessonItem;
  /** What it is watched within. */
  collection?: HyLessonItem;
  teacher?: HyLessonTeacher;
  /** The organisation that the author belongs to; empty without one. */
  org?: {org_id?: Code; org_name?: string};
  video?: HyLessonVideo[];
  collection_lession_list?: HyLessonItem[];
  /** Days on which the member has studied and commented. */
  punch_day?: Code;
  evaluate_count?: {
    eval_score?: Code;
    eval_count?: Code;
    five_count?: Code;
    four_count?: Code;
    three_count?: Code;
    two_count?: Code;
    one_count?: Code;
  };
  evaluate?: LessonScore[];
}
/** A page of an academy list. */
export interface AcademyPage<Row> {
  data: Row[];
  total?: number;
}
/** The academy's part of the homes. */
export interface AcademyHome {
  /** Latest lessons, and the choice ones. */
  lession?: HyLessonItem[];
  lession_jp?: HyLessonItem[];
  recruit?: HyRecruitItem[];
}
/** The academy's record of the organisation that the member runs. */
export interface OrganisationRecord {
  org?: {org_id?: string | number; org_name?: string; org_cover?: string; audit_status?: string | number};
  fans_count?: number | string;
  teacher_count?: number | string;
  student_count?: number | string;
  lession_count?: number | string;
  recruit_count?: number | string;
  /** Enrolments that were refused. */
  recruit_un_count?: number | string;
}

/** Whom an organisation's list of learners shows: its own, those of an enrolment with their sign-in, the barred ones. */
export const managerType = {STUDENT: 1, SIGN: 2, BLACK: 3} as const;

/** The academy's fixed texts. */
export const ArticleType = {VIP_POL: 1, AUDIT_ART: 2, INTRODUCTION: 3} as const;
export type ArticleType = (typeof ArticleType)[keyof typeof ArticleType];
/** What the list of enrolments shows first. */
export const itemType = {
  ENROLLMENT_IN_PROGRESS: 5,
  AUDIT_FAILED: 1,
  PENDING_CLASSES: 2,
  BEGINNING_CLASS: 3,
  COMPLETED_CLASSES: 4,
} as const;

/** A member's lists of lessons. */
export const HyMineData = {
  MyLesson: 'MyLesson',
  MyStudy: 'MyStudy',
  MyBuy: 'MyBuy',
  MyCollect: 'MyCollect',
} as const;
export type HyMineData = (typeof HyMineData)[keyof typeof HyMineData];
