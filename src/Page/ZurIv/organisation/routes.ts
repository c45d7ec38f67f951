import {screen} from '../../../Component/lazy';

type Id = number | string;
interface Chosen {
  teacher_id: Id;
  teacher_name: string;
}

/** Organisations: what they are, who teaches there, and what they show. */
export interface OrganisationRoutes {
  ZurIvTeacherManagerPage: object;
  /** `selectId` is chosen now; `teacherIds` are all that the opener holds and can't be chosen twice. */
  ZurIvSelectTeacherPage: {selectId?: Id; teacherIds?: Id[]; callback?: (florist: Chosen) => void};
  HuaYInviteTeacherPage: {callback?: () => void};
  ZurIvOrgCourseCommissionPage: object;
}
const florists = 'hy_org_teacher';
export const organisationRoutes = {
  ZurIvTeacherManagerPage: screen('everybody', () => import('./florists/ZurIvTeacherManagerPage')),
  ZurIvSelectTeacherPage: screen('everybody', () => import('./florists/ZurIvSelectTeacherPage')),
  HuaYInviteTeacherPage: screen(florists, () => import('./florists/HuaYInviteTeacherPage')),
  ZurIvOrgCourseCommissionPage: screen(florists, () => import('./florists/ZurIvOrgCourseCommissionPage')),
};
