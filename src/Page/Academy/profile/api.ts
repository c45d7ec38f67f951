import {changes, reads} from '../../../api/contract';
import type {HyUserCenter} from '../../../globals';
import {isOn} from '../../../util';

/** A skill is a lesson category. */
export interface Skill {
  category_id: string;
  name: string;
}
/** A picture or film that an application has brought. */
export interface KeptMedia {
  /** 2: a film. */
  file_type?: number;
  url?: string;
  img_url?: string;
  big_img_url?: string;
  video_url?: string;
  /** The name under which the academy keeps it; a film may have either. */
  img_name?: string;
  video_name?: string;
}
/** How far a member has come on the way to a certified florist. */
export const FloristStatus = {DEFAULT: 0, AUDITING: 1, SUCCESS: 2, FAIL: 3} as const;
export interface FloristApplication {
  /** A `FloristStatus`. */
  status?: number;
  /** What the reviewers say. */
  verify_txt?: string;
  img_list?: KeptMedia[];
  aptitude_img_url?: KeptMedia[];
  member_avatar?: string;
  member_avatar_path?: string;
  teacher_desc?: string;
  /** 1 a woman, 2 a man. */
  teacher_sex?: number | string;
  cate?: Skill[];
}
interface SentApplication {
  sex: number;
  /** Names and ids, joined by ",". */
  img_list: string;
  aptitude_img_url: string;
  teacher_desc: string;
  cate_ids: string;
  member_avatar_path: string;
}
/** What is not sent stays as it is. */
interface SentProfile {
  member_name?: string;
  sex?: string;
  desc_txt?: string;
  cate_ids?: string;
  member_avatar?: string;
  /** The picture of the florist's card and behind the home page. */
  teacher_img?: string;
}

const server = 'academy';

export const profileApi = {
  /** The member is a florist (1) or an organisation (2) from now on; `type` 1 in the answer says no. */
  hy_org_recruit_cut_identity: changes<{type: 1 | 2}, {type?: number}>('owner', {
    server,
    refuses: ({type}) => isOn(type) && type,
  }),
  hy_user_centerV202011: reads<object, HyUserCenter>({server}),
  hy_user_userEdit: changes<SentProfile>('zuriv_edit_teacher_info', {server}),
  hy_get_teacher_info: reads<object, FloristApplication>({server}),
  hy_teacher_submit_auth: changes<SentApplication>('zuriv_edit_teacher_info', {server}),
  /** What florists can be good at. */
  hy_lession_category_get_teacher_cate_list: reads<object, Skill[]>({server}),
  hy_vip_cancelAuto: changes('owner', {server}),
  /** Reads whether lessons play by themselves, or with `is_set` 1 sets it. */
  hy_user_get_set_auto: changes<{is_set: 0 | 1; is_auto_video?: '0' | '1'}, {is_auto_video: number}>('everybody', {
    server,
  }),
};
