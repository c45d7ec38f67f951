/*
 * Gives the tour the lessons, posts, organizations and enrollments that the ZurIv screens open
 * with. GoodsType is imported as a value, so the academy model is loaded along with it.
 */
import {GoodsType} from '../../../src/model/academy';
import type {ZurIvRoutes} from '../../../src/Page/ZurIv/routes';
import type {Usual} from '../tour';

/**
 * Screens that belong together share a record: 5106 is both shown and paid for, 5601 both shown
 * and reported, and 5306 serves the certificate and the students. tour() visits the enrollment,
 * recruit, teacher and student manager screens as the school, so 5310 and 5306 must be records
 * which that member can read.
 */
export const usual: Usual<ZurIvRoutes> = {
  ZurIvCollectLessonDetailPage: {collection_id: '5201'},
  ZurIvFindDetailPage: {id: '5601'},
  ZurIvLessonActivityPage: {id: '5802'},
  ZurIvLessonDetailPage: {id: '5106'},
  ZurIvLessonVideoListPage: {id: '5101'},
  ZurIvPayPage: {id: '5106', goods_type: GoodsType.VIDEO_LESSON},
  ZurIvPlayLivePage: {index: 3},
  ZurIvPlayVideoPage: {url: 'https://img.zinquo.example/lessons/5101.mp4'},
  ZurIvReportFindPage: {id: '5601'},
  ZurIvSearchResultPage: {keyword: '花'},
  ZurIvSysMessageDetailPage: {data: {title: '本周热门', info: '快去看看学员们的评论吧', link_type: 0}},
  ZurIvTeacherSpecialPage: {id: '5501'},
  ZurIvTopicDetailPage: {topic_id: '5801'},
  ZurIvUserInfoPage: {memberId: '10001'},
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
