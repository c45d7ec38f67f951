import {changes, reads} from '../../../api/contract';
import type {AcademyPage, Code, HyLessonItem} from '../../../model/academy';
import type {HyRecruitItem} from '../../../model/enrolment';
import type {JumpData} from '../../../model/jump';

/** One of the home's ways on; `type` is one of `HyHomeEntryType`. */
export interface HyHomeEntry {
  type?: Code;
  icon?: string;
  name?: string;
}
export interface HyBanner extends JumpData {
  id?: Code;
  banner_img?: string;
  banner_url_app?: string;
}
export interface LessonCategory {
  category_id?: Code;
  name?: string;
}
/** An organisation asks the member to teach for it. */
export interface HyInvitation {
  org_id?: Code;
  org_name?: string;
}
/** A florist of the hall of the famous ones. */
export interface FamousTeacher {
  member_id?: Code;
  teacher_id?: Code;
  member_avatar?: string;
  teacher_name?: string;
  teacher_desc?: string;
  /** '1': whoever asks follows it. */
  is_follow?: Code;
  org_id?: Code;
  org_name?: string;
  fans_count?: Code;
  lession_count?: Code;
  cate_names?: {name?: string}[];
  lession?: HyLessonItem[];
}
interface LessonQuery {
  /** 0 all. */
  category_id?: Code;
  /** 0 as it comes, 2 the newest, 3 the most watched. */
  sort?: Code;
  /** A `lessonType`, 0 all. */
  lession_type?: Code;
  keyword?: string;
}
interface Paged {
  page: number;
  page_size?: number;
}
const server = 'academy';

export const homeApi = {
  hy_zuriv_index_home: reads<
    object,
    {
      entry: HyHomeEntry[];
      banner: HyBanner[];
      recruit: HyRecruitItem[];
      invitation?: HyInvitation;
    }
  >({server}),
  hy_lession_index_list: reads<LessonQuery & Paged, AcademyPage<HyLessonItem>>({server}),
  /** By fee class; `is_verify` 1 while an app store looks at the app. */
  hy_lesson_getList: reads<
    {page: number; learn_type: Code; is_verify: 0 | 1; learn_cat?: Code},
    AcademyPage<HyLessonItem>
  >({server}),
  hy_get_lession_category: reads<object, LessonCategory[]>({server}),
  hy_org_recruit_get_lession_hq_rmd: reads<{size: number}, HyLessonItem[]>({server}),
  /** `sort` 1 the most watched, 2 the most followed, 3 with the most lessons. */
  hy_teacher_teacher_list: reads<
    {page: number; size?: number; page_size?: number; sort?: Code; category_id?: Code; keyword?: string},
    AcademyPage<FamousTeacher>
  >({server}),
  /** Collections by subject; those of an advert stand before the first page. */
  hy_special_get_special_list: reads<
    {cate_id?: Code; sort?: Code; keyword?: string} & Paged,
    AcademyPage<HyLessonItem> & {special_adv_list?: HyLessonItem[]}
  >({server}),
  /** A banner was tapped. */
  hy_zuriv_index_banner_update_uv_pv: changes<{id: Code}>('everybody', {server}),
};
