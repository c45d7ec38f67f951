import {changes, reads} from '../../../api/contract';
import type {AcademyPage} from '../../../model/academy';
import type {HyRecruitItem, RecruitDetail} from '../../../model/enrolment';
import {certificateLimit} from '../../../model/limits';
import {isOn} from '../../../util';

type Id = number | string;
interface PageQuery {
  page?: number;
  page_size?: number;
  size?: number;
}
/** Which of an organisation's enrolments are asked for; '0' and '' ask for all. */
export interface RecruitQuery {
  /** '1' in review, '2' passed, '3' refused. */
  audit_status?: Id;
  /** '1' before its registration, '2' during, '3' after. */
  apply_status?: Id;
  /** '1' before the class, '2' during, '3' after. */
  recruit_status?: Id;
  filter_tab?: Id;
  keyword?: string;
  /** The asker's own organisation when absent. */
  org_id?: Id;
  /** 1: what the organisation shows on its page. */
  is_show?: number;
  /** 1: what it does not show yet. */
  is_close?: number;
}
/** An enrolment that the member has registered for. */
export interface Registration extends HyRecruitItem {
  apply_id?: Id;
  /** The certificate; '' until it is issued. */
  cert_img?: string;
  /** 1: shown on the page of the member's shop. */
  cert_show?: number;
  /** 1: evaluated. */
  is_eval?: number;
}
/** What a learner says of a class, without a name. */
export interface Evaluation {
  member_avatar?: string;
  member_name?: string;
  content?: string;
  img?: {img?: string; thumb_img?: string}[];
  add_time?: string;
}
/** Somebody who has registered with the organisation, or whom it bars. */
export interface Learner {
  /** Of one registration. */
  apply_id?: Id;
  member_id?: Id;
  member_name?: string;
  member_avatar?: string;
  member_mobile?: string;
  /** The classes, or the one that was asked for. */
  recruit_title?: string;
  add_time?: string;
  is_sign?: number;
  is_black?: number;
}
/** What the form of an enrolment sends. */
export interface RecruitForm {
  recruit_id?: Id;
  recruit_title: string;
  recruit_type: number;
  recruit_price: string;
  /** '' for no limit. */
  recruit_num: string;
  recruit_form: number;
  /** Unix seconds. */
  apply_start_time: number;
  apply_end_time: number;
  recruit_start_time: number;
  recruit_end_time: number;
  recruit_phone: string;
  province_id: Id;
  city_id: Id;
  area_id: Id;
  area_info: string;
  address: string;
  /** Stored paths of the pictures. */
  recruit_img: string;
  recruit_long_img: string;
  recruit_desc_type: number;
  recruit_desc: string;
  recruit_desc_imgs: string;
  apply_desc: string;
  main_teacher_id: Id;
  /** With commas, the main one first. */
  teacher_ids: string;
  recruit_lession: {
    name: string;
    lession_time: string;
    teacher_id: Id;
    date_type: number;
    lession_start_time: string;
    lession_end_time: string;
  }[];
}

const academy = {server: 'academy'} as const;
const school = 'hy_org_recruit';

export const enrolmentApi = {
  // Learners
  hy_org_recruit_list: reads<PageQuery, AcademyPage<HyRecruitItem>>(academy),
  hy_org_recruit_history_list: reads<PageQuery, AcademyPage<HyRecruitItem>>(academy),
  hy_org_recruit_recruit_dateil: reads<{recruit_id: Id}, RecruitDetail>(academy),
  /** `grade` 0 all, 1 the good ones, 2 the others. */
  hy_org_recruit_recruit_eval_list: reads<{recruit_id: Id; grade?: number} & PageQuery, AcademyPage<Evaluation>>(
    academy,
  ),
  /** `type` 1: the organisation bars the member. */
  hy_org_recruit_submit_recruit_apply: changes<{recruit_id: Id}, {type?: number}>('everybody', {
    ...academy,
    refuses: ({type}) => isOn(type) && type,
  }),
  hy_org_recruit_my_recruit_apply: reads<PageQuery, AcademyPage<Registration>>(academy),
  /** `grade` 1 good, 2 middling, 3 bad; `img` stored paths with commas. */
  hy_org_recruit_submit_recruit_eval: changes<{recruit_id: Id; grade: number; content?: string; img: string}>(
    'everybody',
    academy,
  ),
  /** `type` 1 shows the certificate on the page of the member's shop, 0 takes it off. */
  hy_org_recruit_recruit_cert_show: changes<{apply_id: Id; type: number}>(certificateLimit, academy),

  // Organisations
  hy_org_recruit_org_recruit_list: reads<RecruitQuery & PageQuery, AcademyPage<HyRecruitItem>>(academy),
  /** `type` 1: barred from publishing for `day` days, 0 for good. */
  hy_org_recruit_echek_org_recruit: reads<object, {type?: number; day?: number}>(academy),
  /** An enrolment that has just passed its review; each is offered once. */
  hy_index_get_share_recruit: reads<object, HyRecruitItem>(academy),
  hy_org_recruit_submit_recruit: changes<RecruitForm, {recruit_id?: Id}>(school, academy),
  /** `status` 1 takes registrations, 0 pauses them. */
  hy_org_recruit_set_status: changes<{recruit_id: Id; status: number}>(school, academy),
  hy_org_recruit_del: changes<{recruit_id: Id}>(school, academy),
  hy_org_recruit_cert_preview: reads<{recruit_id: Id; title?: string}, {oss_url?: string}>(academy),
  hy_org_create_recruit_cert: changes<{recruit_id: Id; title: string}>(school, academy),
  hy_org_student_list: reads<{type: number; recruit_id?: Id; keyword?: string} & PageQuery, AcademyPage<Learner>>({
    ...academy,
    right: ['hy_org_student', school, 'org_member_black'],
  }),
  hy_org_student_sign: changes<{apply_id: Id}>(['hy_org_student', school], academy),
  hy_org_student_black: changes<{member_id: Id; is_black: number}>('org_member_black', academy),
};
