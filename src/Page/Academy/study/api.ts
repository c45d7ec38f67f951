import {reads} from '../../../api/contract';
import type {AcademyPage, Code, HyLessonItem} from '../../../model/academy';

const server = 'academy';

/** A kept article; lessons among the kept things are lesson records. */
export interface KeptArticle {
  id?: Code;
  item_id?: Code;
  img?: string;
  add_time?: string;
  title?: string;
  collect_name?: string;
  cat_name?: string;
  article_view?: Code;
}

export const studyApi = {
  /** `learn_type` 1 under way, 2 watched to the end, 0 both. */
  hy_lesson_getStudyList: reads<
    {page: number; page_size?: number; learn_type?: Code; is_new_ver?: 1},
    AcademyPage<HyLessonItem>
  >({server}),
  /** `collect_type` '1' lessons, '2' articles. */
  hy_collect_myColletList: reads<
    {
      page: number;
      collect_type: Code;
      not_learn?: string;
      lession_type?: string;
      is_new_collect?: 1;
      is_verify?: number;
    },
    AcademyPage<HyLessonItem & KeptArticle>
  >({server}),
};
