import {changes, reads} from '../../../api/contract';

/** A member as others see it in the academy. */
export interface AcademyPerson {
  member_id?: string;
  member_name?: string;
  member_avatar?: string;
  desc_txt?: string;
  /** 1: whoever asks follows it. */
  is_follow?: number;
  fans_count?: number;
}
const server = 'academy';

export const peopleApi = {
  /** Whether the member's name is verified, and whether it is a certified florist. */
  hy_teacher_isauth: reads<{is_new_hy: 1}, {auth_status: number; status: number}>({server}),
  hy_user_getUserInfo: reads<{member_id: string}, AcademyPerson>({server}),
  /** 1 follows, 2 does so no more. An organisation goes by the member that runs it. */
  hy_follow_addOrCancelFollow: changes<{follow_id: string; follow_type: 1 | 2}>('everybody', {server}),
};
