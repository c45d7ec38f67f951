import {screen} from '../../Component/lazy';
import type {Code} from '../../model/academy';
import type {HyPayParams} from './checkout/goods';
import type {AcademyNoticeRow} from './messages/api';
import type {HyPlayVideoParams} from './player/ZurIvPlayVideoPage';

/** The academy for those who learn. */
export interface LearnerRoutes {
  ZurIvSysMessageDetailPage: {data?: AcademyNoticeRow; title?: string};
  ZurIvRightsAndInterestsPage: object;
  ZurIvServicePage: object;
  ZurIvConnRequestPage: object;
  ZurIvAboutUsPage: object;
  ZurIvHelpPage: object;
  ZurIvPlayLiveHistoryPage: object;
  /** `index`: the tab to begin with. */
  ZurIvPlayLivePage: {index?: Code};
  ZurIvTopicDetailPage: {topic_id?: Code; type?: Code};
  /** `callback` runs when the member has begun or ceased to keep the article. */
  ZurIvTeacherSpecialPage: {id?: Code; callback?: () => void};
  /** `callback` runs when the viewer has begun or ceased to follow the member. */
  ZurIvUserInfoPage: {memberId?: Code; callback?: () => void};
  ZurIvReportFindPage: {id?: Code};
  ZurIvMyFindPage: object;
  /** `followChange` runs when the viewer has begun or ceased to like the post. */
  ZurIvFindDetailPage: {id?: Code; followChange?: () => void};
  ZurIvMyOrderPage: object;
  ZurIvMyCollectPage: object;
  ZurIvMyStudyPage: object;
  ZurIvLessonActivityPage: {id?: Code};
  ZurIvVipLessonPage: object;
  ZurIvTopicCollectionsPage: object;
  /** `learn_type`: the fee class whose tab shows first. Each has the newest lessons on top. */
  ZurIvLessonListPage: {learn_type?: Code; isNewLesson?: boolean};
  /** `learnCat` with `HySearchType.Latest`: the newest lessons instead of those that fit a word. */
  ZurIvSearchResultPage: {keyword?: string; learnCat?: {name?: string; type?: string | number}};
  ZurIvSearchPage: object;
  ZurIvCollectLessonDetailPage: {collection_id?: Code; callback?: () => void};
  ZurIvHomePage: object;
  /** With a `collection_id` it is watched within that. `is_remind` '1': a reminder of the day's study has led here. */
  ZurIvLessonDetailPage: {id?: Code; collection_id?: Code; is_remind?: Code; callback?: () => void};
  ZurIvLessonVideoListPage: {id?: Code};
  ZurIvPayPage: HyPayParams;
  ZurIvPlayVideoPage: HyPlayVideoParams;
  ZurIvVipOpenPage: {callback?: () => void};
}
export const learnerRoutes = {
  ZurIvSysMessageDetailPage: screen('everybody', () => import('./help/ZurIvSysMessageDetailPage')),
  ZurIvRightsAndInterestsPage: screen('everybody', () => import('./vip/ZurIvRightsAndInterestsPage')),
  ZurIvServicePage: screen('everybody', () => import('./help/ZurIvServicePage')),
  ZurIvConnRequestPage: screen('everybody', () => import('./help/ZurIvConnRequestPage')),
  ZurIvAboutUsPage: screen('everybody', () => import('./help/ZurIvAboutUsPage')),
  ZurIvHelpPage: screen('everybody', () => import('./help/ZurIvHelpPage')),
  ZurIvPlayLiveHistoryPage: screen('everybody', () => import('./live/ZurIvPlayLiveHistoryPage')),
  ZurIvPlayLivePage: screen('everybody', () => import('./live/ZurIvPlayLivePage')),
  ZurIvTopicDetailPage: screen('everybody', () => import('./reading/ZurIvTopicDetailPage')),
  ZurIvTeacherSpecialPage: screen('everybody', () => import('./reading/ZurIvTeacherSpecialPage')),
  ZurIvUserInfoPage: screen('everybody', () => import('./posts/ZurIvUserInfoPage')),
  ZurIvReportFindPage: screen('everybody', () => import('./posts/ZurIvReportFindPage')),
  ZurIvMyFindPage: screen('everybody', () => import('./posts/ZurIvMyFindPage')),
  ZurIvFindDetailPage: screen('everybody', () => import('./posts/ZurIvFindDetailPage')),
  ZurIvMyOrderPage: screen('everybody', () => import('./checkout/ZurIvMyOrderPage')),
  ZurIvMyCollectPage: screen('everybody', () => import('./study/ZurIvMyCollectPage')),
  ZurIvMyStudyPage: screen('everybody', () => import('./study/ZurIvMyStudyPage')),
  ZurIvLessonActivityPage: screen('everybody', () => import('./vip/ZurIvLessonActivityPage')),
  ZurIvVipLessonPage: screen('everybody', () => import('./vip/ZurIvVipLessonPage')),
  ZurIvTopicCollectionsPage: screen('everybody', () => import('./browse/ZurIvTopicCollectionsPage')),
  ZurIvLessonListPage: screen('everybody', () => import('./browse/ZurIvLessonListPage')),
  ZurIvSearchResultPage: screen('everybody', () => import('./browse/ZurIvSearchResultPage')),
  ZurIvSearchPage: screen('everybody', () => import('./browse/ZurIvSearchPage')),
  ZurIvCollectLessonDetailPage: screen('everybody', () => import('./lesson/ZurIvCollectLessonDetailPage')),
  ZurIvHomePage: screen('everybody', () => import('./home/ZurIvHomePage')),
  ZurIvLessonDetailPage: screen('everybody', () => import('./lesson/ZurIvLessonDetailPage')),
  ZurIvLessonVideoListPage: screen('everybody', () => import('./player/ZurIvLessonVideoListPage')),
  ZurIvPayPage: screen('everybody', () => import('./checkout/ZurIvPayPage')),
  ZurIvPlayVideoPage: screen('everybody', () => import('./player/ZurIvPlayVideoPage')),
  ZurIvVipOpenPage: screen('everybody', () => import('./vip/ZurIvVipOpenPage')),
};
