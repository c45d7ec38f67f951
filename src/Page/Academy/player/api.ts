import {changes, reads} from '../../../api/contract';
import type {Code} from '../../../model/academy';

const server = 'academy';

/** A lesson with its films, for those who only want to see them. */
export interface LessonFilms {
  lession_name?: string;
  lession_desc?: string;
  lession_img?: string;
  /** Seconds. */
  duration?: Code;
  video?: {url?: string; video_img?: string}[];
}

export const playerApi = {
  hy_lesson_getInfo: reads<{id: Code}, {data: LessonFilms}>({server}),
  /** How far a film was watched. `status` 2: to its end; `is_one` 1: it has just begun. */
  hy_lesson_learnPeriod: changes<{
    video_id: number;
    time_period: number;
    status: 0 | 2;
    collection_id?: Code;
    lession_id?: Code;
    is_one?: 1;
  }>('everybody', {server}),
};
