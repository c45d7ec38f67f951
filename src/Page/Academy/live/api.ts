import {changes, reads} from '../../../api/contract';
import type {AcademyPage, Code} from '../../../model/academy';

const server = 'academy';

export const LivingType = {Preview: 1, Living: 2, Playback: 3} as const;
/** The tabs of the live centre. */
export const ZavazaZerPlayLiveType = {APPOINTMENT: 1, LIVING: 2, PREVIEW: 3, PLAYBACK: 4} as const;
export type ZavazaZerPlayLiveType = (typeof ZavazaZerPlayLiveType)[keyof typeof ZavazaZerPlayLiveType];

/** A class on air, announced or recorded. */
export interface LiveRecord {
  id?: Code;
  /** A `LivingType`. */
  type?: Code;
  title?: string;
  content?: string;
  img?: string;
  /** The room, or a film of the recording. */
  url?: string;
  ad_url?: string;
  ad_img?: string;
  play_count?: Code;
  /** A word beside a recording's badge. */
  number_txt?: string;
  teacher_avatar?: string;
  teacher_name?: string;
}
interface Paged {
  page: number;
  page_size?: number;
}

export const liveApi = {
  /** By tab; `filter` '1': the choice ones. */
  hy_zuriv_index_zhibo_list: reads<{type: Code; filter?: string} & Paged, AcademyPage<LiveRecord>>({server}),
  /** What the member has looked at; `is_jx` 1 of the other list: choice recordings. */
  hy_zuriv_index_zhibo_zhibo_uv_list: reads<Paged, AcademyPage<LiveRecord>>({server}),
  hy_zuriv_index_zhibo_index: reads<{is_jx?: 1} & Paged, AcademyPage<LiveRecord>>({server}),
  hy_zuriv_index_zhibo_zhibo_play_inc: changes<{id: Code}>('everybody', {server}),
};
