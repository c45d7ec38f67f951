import type {ZurIvRoutes} from '../../../src/Page/ZurIv/routes';
import type {Usual} from '../tour';

export const usual: Usual<ZurIvRoutes> = {
  ZurIvAddOrganizationLessonPage: {org_id: '501'},
  ZurIvAddOrganizationShowPage: {org_id: '501', type: 2},
  ZurIvOrganizationMainPage: {org_id: '501'},
  ZurIvOrganizationOtherPage: {org_id: '501', pageIndex: 3},
  ZurIvEnrollmentIntroductionPage: {recruit_id: '5302'},
  ZurIvMyRegistrationShowCertPage: {data: {apply_id: '5401', cert_img: 'diploma-5401', cert_show: 1}},
  ZurIvPublishCertificatePage: {recruit_id: '5306'},
  ZurIvPublishEnrollmentPage: {recruit_id: '5310'},
  ZurIvSelectTeacherPage: {selectId: '401'},
  ZurIvRecruitManagerPage: {type: 5},
  ZurIvStudentManagerPage: {type: 2, recruit_id: '5306'},
};
