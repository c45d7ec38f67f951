import {reads} from '../../../api/contract';
import type {Code, HyLessonItem} from '../../../model/academy';

const server = 'academy';

export interface AcademyArticle {
  id?: Code;
  title?: string;
  member_id?: Code;
  /** Above 0: the author teaches. */
  teacher_id?: Code;
  teacher_name?: string;
  teacher_img?: string;
  add_time?: string;
  article_view?: Code;
  comment_count?: Code;
  /** HTML. */
  content?: string;
  is_collect?: Code;
}
/** A subject with its lessons, also for sale. */
export interface LessonTopic {
  title?: string;
  img?: string;
  amount?: string;
  /** HTML. */
  content?: string;
  lession_list?: HyLessonItem[];
  /** 1: the member has all that costs something in it. */
  is_buy?: Code;
}

export const readingApi = {
  hy_article_getInfo: reads<{id: Code}, {data?: AcademyArticle}>({server}),
  hy_lesson_getTopicInfo: reads<{topic_id: Code; token?: string}, LessonTopic>({server}),
};
