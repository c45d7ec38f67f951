import {changes, reads} from '../../../api/contract';
import type {AcademyPage, Code, LessonScore} from '../../../model/academy';

const server = 'academy';
/** A lesson by itself, or a collection. */
type Rated = 1 | 2;

export interface LessonRating extends LessonScore {
  time_txt?: string;
  content?: string;
}

export const ratingApi = {
  /** `star_level` 0: all. */
  hy_evaluate_get_list: reads<
    {item_id: Code; type: Rated; page: number; size: number; star_level: number},
    AcademyPage<LessonRating>
  >({server}),
  /** `punch_day`: the days of study with this one, when it is what was still missing today; else 0. */
  hy_index_evaluate_add_evaluate: changes<
    {item_id: Code; type: Rated; star_level: number; content: string},
    {punch_day?: number}
  >('everybody', {server}),
};
