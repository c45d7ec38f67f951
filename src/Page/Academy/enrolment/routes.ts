import {screen} from '../../../Component/lazy';
import {managerType} from '../../../model/academy';
import type {LimitCode} from '../../../model/limits';
import {entryOf} from '../../../util';
import type {Registration} from './api';

/** Classes, for those who learn and for those who teach. */
export interface EnrolmentRoutes {
  /** `callback` hears of each change; `isAutoShare`: the sheet for sharing opens by itself. */
  ZurIvEnrollmentIntroductionPage: {recruit_id?: number | string; callback?: () => void; isAutoShare?: boolean};
  ZurIvRecruitListPage: object;
  ZurIvEnrollmentHistoryListPage: object;
  /** `isBackIdentity` false: the member acts as an organisation for this alone. `recruit_id`: changes that class. */
  ZurIvPublishEnrollmentPage: {recruit_id?: number | string; isBackIdentity?: boolean; callback?: () => void};
  /** `callback` runs when it closes. */
  ZurIvMyRegistrationPage: {callback?: () => void};
  ZurIvMyRegistrationShowCertPage: {data?: Registration; isHideBottom?: boolean; callback?: () => void};
  /** `type`: an `itemType`, for what is shown first. */
  ZurIvRecruitManagerPage: {type?: number | string};
  /** `type`: a `managerType`; `callback` hears of each change. */
  ZurIvStudentManagerPage: {type?: number | string; recruit_id?: number | string; callback?: () => void};
  ZurIvPublishCertificatePage: {recruit_id?: number | string; callback?: () => void};
}
const school = 'hy_org_recruit';
/** Names and phones of learners, by what the list is for. */
const students: Record<string, LimitCode | LimitCode[]> = {
  [managerType.SIGN]: ['hy_org_student', school],
  [managerType.BLACK]: 'org_member_black',
};
export const enrolmentRoutes = {
  ZurIvEnrollmentIntroductionPage: screen('everybody', () => import('./detail/ZurIvEnrollmentIntroductionPage')),
  ZurIvRecruitListPage: screen('everybody', () => import('./ZurIvRecruitListPage')),
  ZurIvEnrollmentHistoryListPage: screen('everybody', () => import('./ZurIvEnrollmentHistoryListPage')),
  ZurIvPublishEnrollmentPage: screen(school, () => import('./publish/ZurIvPublishEnrollmentPage')),
  ZurIvMyRegistrationPage: screen('everybody', () => import('./registrations/ZurIvMyRegistrationPage')),
  ZurIvMyRegistrationShowCertPage: screen('everybody', () => import('./registrations/ZurIvMyRegistrationShowCertPage')),
  ZurIvStudentManagerPage: screen(
    ({type}) => entryOf(students, type ?? managerType.STUDENT) ?? 'hy_org_student',
    () => import('./manage/ZurIvStudentManagerPage'),
  ),
  ZurIvRecruitManagerPage: screen(school, () => import('./manage/ZurIvRecruitManagerPage')),
  ZurIvPublishCertificatePage: screen(school, () => import('./manage/ZurIvPublishCertificatePage')),
};
