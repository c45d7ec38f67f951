import {changes, reads} from '../../../api/contract';
import type {AcademyPage, Code, HyLessonItem} from '../../../model/academy';

/** A member as others see it in the academy. */
export interface AcademyPerson {
  member_id?: string;
  member_name?: string;
  member_avatar?: string;
  desc_txt?: string;
  /** 1: whoever asks follows it. */
  is_follow?: number;
  fans_count?: number;
  /** 1: it is a certified florist. */
  is_teacher?: number;
  /** The organisation that it works as. */
  org_id?: string;
}
/** A florist's home page. */
export interface TeacherHome {
  teacher?: {
    teacher_id?: Code;
    teacher_name?: string;
    teacher_desc?: string;
    teacher_img?: string;
    /** Behind the head of the page. */
    teacher_home_img?: string;
    /** What the florist is good at. */
    cate?: {name?: string}[];
    lession_count?: Code;
  };
  member?: {
    member_id?: Code;
    /** 1: whoever asks follows the florist. */
    is_follow?: Code;
    be_follow_num?: Code;
    praised_count?: Code;
  };
  /** The organisation that the florist has joined. */
  org?: {org_id?: Code; org_name?: string};
}
/** What a florist's page shows of its lessons. */
export interface LessonChoice {
  category_id?: string;
  /** 0 as the florist orders them, 1 the newest, 2 the most watched. */
  sort?: string;
  /** '1': only those that whoever asks has not studied. */
  not_learn?: '0' | '1';
}
const server = 'academy';

export const peopleApi = {
  /** Whether the member's name is verified, and whether it is a certified florist. */
  hy_teacher_isauth: reads<{is_new_hy: 1}, {auth_status: number; status: number}>({server}),
  hy_teacher_teacher: reads<{lk_member_id: Code; teacher_id?: Code}, TeacherHome>({server}),
  hy_teacher_lession_list: reads<
    LessonChoice & {member_id: Code; page: number; page_size: number},
    AcademyPage<HyLessonItem>
  >({server}),
  /** Whom the member follows (0), or who follows it (1). */
  hy_follow_getList: reads<{type: 0 | 1; page: number; page_size: number}, AcademyPage<AcademyPerson>>({server}),
  hy_user_getUserInfo: reads<{member_id: string}, AcademyPerson>({server}),
  /** 1 follows, 2 does so no more. An organisation goes by the member that runs it. */
  hy_follow_addOrCancelFollow: changes<{follow_id: string; follow_type: 1 | 2}>('everybody', {server}),
};
