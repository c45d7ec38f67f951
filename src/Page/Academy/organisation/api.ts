import {changes, reads} from '../../../api/contract';
import type {AcademyPage, HyLessonItem} from '../../../model/academy';
import {isOn} from '../../../util';

type Id = number | string;
interface PageQuery {
  page?: number;
  page_size?: number;
  size?: number;
  keyword?: string;
}
/** What an organisation has and shows on its page (`is_show` 1), or does not show yet (`is_close` 1). */
interface ShowQuery extends PageQuery {
  org_id?: Id;
  is_show?: number;
  is_close?: number;
  /** 2: only what the platform has approved. */
  audit_status?: number;
}

/** The platform's review of an organisation. */
export const authStatus = {WAIT: 0, SUCCESS: 1, FAIL: 2} as const;

export interface HyOrgPhoto {
  big?: string;
  thumb?: string;
  file_name?: string;
}
/** An organisation; empty for a member who has none. */
export interface HyOrgRecord {
  org_id?: Id;
  /** The member that runs it; by this one it is followed. */
  member_id?: Id;
  org_name?: string;
  org_cover_thumb?: string;
  /** All its photos. */
  org_imgs_thumb?: string[];
  /** 1: the viewer follows it. */
  is_follow?: Id;
  org_desc?: string;
  org_honor?: string[];
  env_imgs?: HyOrgPhoto[];
  class_imgs?: HyOrgPhoto[];
  work_imgs?: HyOrgPhoto[];
  province_id?: Id;
  city_id?: Id;
  area_id?: Id;
  /** Names of the three, with blanks. */
  area_info?: string;
  address?: string;
  lat?: Id;
  lng?: Id;

  // Its own people see these too.
  legal_person?: string;
  phone?: string;
  audit_status?: number;
  refuse_reason?: string;
  /** The path under which the licence is kept. */
  business_license?: string;
  business_license_thumb?: string;
  business_license_big?: string;
}
interface OrgApplication {
  org_id: Id;
  org_name: string;
  legal_person: string;
  phone: string;
  province_id: Id;
  city_id: Id;
  area_id: Id;
  address: string;
  business_license: string;
}
/** `is_auth` 1 accepted, 2 no verified name yet, 3 refused. */
const application = {server: 'academy', refuses: ({is_auth}: {is_auth: number}) => !isOn(is_auth) && is_auth} as const;

/** Only what is sent changes. */
interface OrgProfile {
  org_id: Id;
  /** The avatar. */
  org_cover?: string;
  province_id?: Id;
  city_id?: Id;
  area_id?: Id;
  address?: string;
  lat?: Id;
  lng?: Id;
  org_desc?: string;
  org_honor?: string[];
  /** Stored paths with commas. */
  env_imgs?: string;
  class_imgs?: string;
  work_imgs?: string;
}
/** A florist who teaches for an organisation. */
export interface OrgTeacher {
  teacher_id?: Id;
  member_id?: Id;
  teacher_name?: string;
  teacher_avatar?: string;
  /** By the identity card, for its own people. */
  real_name?: string;
  lession_count?: Id;
  fans_count?: Id;
  /** 1: the viewer follows it. */
  is_follow?: Id;
  /** Percent of a lesson's price that the florist keeps. */
  divide_rate?: string;
}
export interface OrgRow {
  org_id?: Id;
  org_cover?: string;
  org_name?: string;
  org_desc?: string;
  /** 1: it takes learners now. */
  is_recruit?: number;
  teacher_count?: Id;
  student_count?: Id;
  lession_count?: Id;
}
/** What an organisation's card unfolds. */
export interface OrgSummary {
  org?: {org_desc?: string};
  teacher?: {member_id?: Id; teacher_id?: Id; member_avatar?: string; teacher_name?: string}[];
  recruit?: {
    recruit_id?: Id;
    recruit_img?: string;
    city_name?: string;
    recruit_title?: string;
    recruit_txt?: string;
    apply_duration?: string;
  }[];
  lession?: HyLessonItem[];
}
/** A notice to an organisation. */
export interface OrgNotice {
  title?: string;
  content?: string;
  /** The class that it is about, and what came in by it; 0 for neither. */
  recruit_id?: Id;
  income_amount?: Id;
  /** Unix seconds. */
  add_time?: Id;
}

const academy = {server: 'academy'} as const;
const profile = 'org_edit_org_info';
const florists = 'hy_org_teacher';

export const organisationApi = {
  /** The member's own one when none is named. */
  hy_org_org_info: reads<{org_id?: Id}, HyOrgRecord>(academy),
  hy_org_org_list: reads<PageQuery, AcademyPage<OrgRow>>(academy),
  hy_org_org_common_data: reads<{org_id: Id}, OrgSummary>(academy),
  /** The licence that the member's shop was certified with. */
  zq_get_licence_img: reads<
    Record<string, never>,
    {licence_img?: string; idcard_name?: string; yyzz_image_url?: string}
  >({right: 'owner'}),
  hy_org_add_org: changes<OrgApplication, {is_auth: number}>('owner', application),
  hy_org_submit_org_audit: changes<OrgApplication, {is_auth: number}>('owner', application),
  hy_org_recruit_edit_org_info: changes<OrgProfile>([profile, 'org_edit_avatar'], academy),

  // What its page shows
  hy_org_recruit_org_lession_list: reads<
    {org_id: Id; cate_id: Id; filter_tab: Id} & PageQuery,
    AcademyPage<HyLessonItem>
  >(academy),
  hy_org_recruit_edit_org_lession_show: changes<{
    items: {item_id?: Id; type?: Id}[];
    is_show: number;
    org_id: Id;
  }>(profile, academy),
  hy_org_recruit_edit_org_recruit_show: changes<{recruit_ids: string; is_show: number; org_id: Id}>(profile, academy),
  hy_org_recruit_edit_org_teacher_show: changes<{teacher_ids: string; is_show: number; org_id: Id}>(profile, academy),

  // Its florists
  hy_org_recruit_org_teacher_list: reads<ShowQuery, AcademyPage<OrgTeacher>>(academy),
  /** `is_tip` 1: nobody was invited, for the reason `type`. */
  hy_org_recruit_invite_teacher: changes<{realname: string; mobile: string}, {is_tip?: number; type?: number}>(
    florists,
    {...academy, refuses: ({is_tip, type}) => isOn(is_tip) && (type || 'tip')},
  ),
  hy_index_org_invite_link_invite: reads<Record<string, never>, {org_id?: Id}>({...academy, right: florists}),
  /** The member's own answer to an organisation, and the end of its membership. */
  hy_org_recruit_answer_invite: changes<{org_id: Id; is_accept: 0 | 1}>('owner', academy),
  hy_org_recruit_quit_org: changes('owner', academy),
  /** `is_tip` 1: they still teach in classes to come. With `is_sure` they are taken out there too. */
  hy_org_recruit_del_teacher: changes<{teacher_ids: string; is_sure?: 1}, {is_tip?: number}>(florists, {
    ...academy,
    refuses: ({is_tip}) => isOn(is_tip) && 'teaches',
  }),
  hy_org_recruit_set_divide_rate: changes<{teacher_id: Id; divide_rate: string}>(florists, academy),

  /** `type` 1 of the platform, 2 of registrations and income. */
  hy_org_notice_notice_list: reads<{type: number} & PageQuery, AcademyPage<OrgNotice>>(academy),
};
