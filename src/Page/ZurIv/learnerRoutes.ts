/*
 * Ties each learner screen's name to the parameters it takes and, under the same key, to a
 * function that imports its module. `screen` receives that function together with 'everybody'. A
 * screen that is added needs its entry in both the interface and the object, while the list at the
 * end holds bare names without an import.
 */
import {screen} from '../../Component/lazy';
import type {Code} from '../../model/academy';
import type {HyPayParams} from './checkout/goods';
import type {HyPlayVideoParams} from './player/ZurIvPlayVideoPage';

/** The academy for those who learn. */
export interface LearnerRoutes {
  ZurIvHomePage: object;
  /** With a `collection_id` it is watched within that. `is_remind` '1': a reminder of the day's study has led here. */
  ZurIvLessonDetailPage: {id?: Code; collection_id?: Code; is_remind?: Code; callback?: () => void};
  /**
   * The id is optional, so the compiler lets a caller open the screen without one.
   */
  ZurIvLessonVideoListPage: {id?: Code};
  ZurIvPayPage: HyPayParams;
  /**
   * Taken from the page's own module by `import type`, which is erased when compiled; a plain
   * import could load the player along with the routes.
   */
  ZurIvPlayVideoPage: HyPlayVideoParams;
  ZurIvVipOpenPage: {callback?: () => void};
}
/**
 * Each import stands inside a function and so runs only when that is called. The paths are written
 * out in full because the bundler has to find them without running the code.
 */
export const learnerRoutes = {
  ZurIvHomePage: screen('everybody', () => import('./home/ZurIvHomePage')),
  ZurIvLessonDetailPage: screen('everybody', () => import('./lesson/ZurIvLessonDetailPage')),
  ZurIvLessonVideoListPage: screen('everybody', () => import('./player/ZurIvLessonVideoListPage')),
  ZurIvPayPage: screen('everybody', () => import('./checkout/ZurIvPayPage')),
  ZurIvPlayVideoPage: screen('everybody', () => import('./player/ZurIvPlayVideoPage')),
  ZurIvVipOpenPage: screen('everybody', () => import('./vip/ZurIvVipOpenPage')),
};

/** Screens that are still to come. */
export const learnerLater = [
  'ZurIvAboutUsPage',
  'ZurIvCollectLessonDetailPage',
  'ZurIvConnRequestPage',
  'ZurIvEmptyPage',
  'ZurIvFindDetailPage',
  'ZurIvHelpPage',
  'ZurIvLessonActivityPage',
  'ZurIvLessonListPage',
  'ZurIvMyCollectPage',
  'ZurIvMyFindPage',
  'ZurIvMyOrderPage',
  'ZurIvMyStudyPage',
  'ZurIvPlayLivePage',
  'ZurIvPlayLiveHistoryPage',
  'ZurIvReportFindPage',
  'ZurIvRightsAndInterestsPage',
  'ZurIvSearchPage',
  'ZurIvSearchResultPage',
  'ZurIvServicePage',
  'ZurIvSysMessageDetailPage',
  'ZurIvTeacherSpecialPage',
  'ZurIvTopicCollectionsPage',
  'ZurIvTopicDetailPage',
  'ZurIvUserInfoPage',
  'ZurIvVipLessonPage',
] as const;
