import {changes, reads} from '../../../api/contract';
import type {AcademyPage, HyLessonItem} from '../../../model/academy';
import type {HyRecruitItem} from '../../../model/enrolment';
import type {JumpData} from '../../../model/jump';

/** One of the home's ways on; `type` is one of `HyHomeEntryType`. */
export interface HyHomeEntry {
  type?: number | string;
  icon?: string;
  name?: string;
}
export interface HyBanner extends JumpData {
  id?: number | string;
  banner_img?: string;
  banner_url_app?: string;
}
export interface LessonCategory {
  category_id?: number | string;
  name?: string;
}
interface LessonQuery {
  page: number;
  page_size?: number;
  /** 0 all. */
  category_id?: number | string;
  /** 0 as it comes, 2 the newest, 3 the most watched. */
  sort?: number | string;
  /** A `lessonType`, 0 all. */
  lession_type?: number | string;
  keyword?: string;
}
const server = 'academy';

export const homeApi = {
  hy_zuriv_index_home: reads<object, {entry: HyHomeEntry[]; banner: HyBanner[]; recruit: HyRecruitItem[]}>({server}),
  hy_lession_index_list: reads<LessonQuery, AcademyPage<HyLessonItem>>({server}),
  hy_get_lession_category: reads<object, LessonCategory[]>({server}),
  hy_org_recruit_get_lession_hq_rmd: reads<{size: number}, HyLessonItem[]>({server}),
  /** A banner was tapped. */
  hy_zuriv_index_banner_update_uv_pv: changes<{id: number | string}>('everybody', {server}),
};
