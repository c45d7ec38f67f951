import {screen} from '../../../Component/lazy';

/** Classes, for those who learn and for those who teach. */
export interface EnrolmentRoutes {
  ZurIvRecruitListPage: object;
  ZurIvEnrollmentHistoryListPage: object;
}
export const enrolmentRoutes = {
  ZurIvRecruitListPage: screen('everybody', () => import('./ZurIvRecruitListPage')),
  ZurIvEnrollmentHistoryListPage: screen('everybody', () => import('./ZurIvEnrollmentHistoryListPage')),
};
