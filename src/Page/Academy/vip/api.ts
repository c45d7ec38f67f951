import {reads} from '../../../api/contract';
import type {AcademyPage, Code, HyLessonItem} from '../../../model/academy';

const server = 'academy';

/** An activity: lessons that are sold together for a while. */
export interface LessonActivity {
  id?: Code;
  title?: string;
  /** The poster. */
  path_img?: string;
  /** 2: it is for sale. */
  type?: number;
  is_buy?: Code;
  price?: string;
  /** Unix seconds. */
  end_time?: Code;
  /** What belongs to it, and what holds for it. */
  list?: {path_img?: string; title?: string; id?: Code}[];
  rules?: string[];
}

export const vipApi = {
  hy_Festival_getList: reads<{id: Code; token?: string}, LessonActivity[]>({server}),
  hy_vip_lession_list: reads<{page: number; page_size: number}, AcademyPage<HyLessonItem>>({server}),
};
