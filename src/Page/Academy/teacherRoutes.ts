import {screen} from '../../Component/lazy';
import type {ArticleType, Code, HyLessonItem} from '../../model/academy';
import type {LimitCode} from '../../model/limits';
import type {HyMessageType} from './messages/HyMessageType';
import type {HyEditInfo} from './profile/ZurIvEditUserTextPage';
import type {ExamineStatus} from './teaching/HyUploadedLessonList';

/** The academy for those who teach. */
export interface TeacherRoutes {
  // Who the member is in the academy
  HyMineView: object;
  ZurIvIdentifyChangePage: object;
  ZurIvAuthPage: {callback?: () => void};
  ZurIvEditUserPage: {callback?: () => void};
  ZurIvEditUserTextPage: {type?: HyEditInfo; text?: string; callback?: (text: string) => void};
  ZurIvArticlePage: {type?: ArticleType | string; title?: string};
  ZurIvLessonManageRulePage: object;
  ZurIvVideoSetPage: object;

  /** `pageType`: the tab to begin with. */
  ZurIvMessagePage: {pageType?: HyMessageType | string; callback?: () => void};

  // What it teaches
  /** `id`: the lesson to change; without it a new one. */
  ZurIvLessonUpLoadPage: {id?: Code; callback?: () => void};
  /** `currentIndex` 1 begins with the collections, `lessonFeeType` with a fee class. */
  ZurIvLessonManagerPage: {currentIndex?: Code; org_id?: Code; callback?: () => void; lessonFeeType?: Code};
  /** `index`: what one teaches (0), has studied, bought or keeps (3). */
  ZurIvMyLessonManager: {isChild?: Code; index?: Code; examineStatus?: ExamineStatus};
  ZurIvCreatCollectPage: {collectionId?: Code; callback?: () => void};
  /** Chooses among one's own lessons; hands back the chosen ones in their order. */
  ZurIvLessonAddPage: {lessons?: HyLessonItem[]; callback?: (lessons: HyLessonItem[]) => void};

  // Others
  /** `callback` hears when the florist is followed or no longer. */
  ZurIvTeacherPage: {memberId?: Code; teacher_id?: Code | null; callback?: () => void};
  ZurIvFamousTeacherPage: object;
  /** `type`: a `followType`; `callback` hears on closing of a change. */
  ZurIvMyFollowPage: {type?: Code; callback?: () => void};

  // What it earns
  ZurIvMyIncomePage: object;
  ZurIvMyIncomeCoursePage: object;
  ZurIvMyIncomeDetailPage: object;
  ZurIvMyIncomeEnrollStudentPage: object;
  ZurIvEmptyPage: object;
}
const income = 'hy_teacher';
const florist = 'zuriv_edit_teacher_info';
const teaching: LimitCode[] = ['hy_lession_manage', 'hy_org_lession'];
export const teacherRoutes = {
  HyMineView: screen('everybody', () => import('./mine/HyMineView')),
  ZurIvIdentifyChangePage: screen('everybody', () => import('./profile/ZurIvIdentifyChangePage')),
  ZurIvAuthPage: screen(florist, () => import('./profile/ZurIvAuthPage')),
  ZurIvEditUserPage: screen(florist, () => import('./profile/ZurIvEditUserPage')),
  ZurIvEditUserTextPage: screen(florist, () => import('./profile/ZurIvEditUserTextPage')),
  ZurIvArticlePage: screen('everybody', () => import('./profile/ZurIvArticlePage')),
  ZurIvLessonManageRulePage: screen('everybody', () => import('./profile/ZurIvLessonManageRulePage')),
  ZurIvVideoSetPage: screen('everybody', () => import('./profile/ZurIvVideoSetPage')),
  ZurIvMessagePage: screen('everybody', () => import('./messages/ZurIvMessagePage')),
  ZurIvTeacherPage: screen('everybody', () => import('./teacher/ZurIvTeacherPage')),
  ZurIvFamousTeacherPage: screen('everybody', () => import('./teacher/ZurIvFamousTeacherPage')),
  ZurIvMyFollowPage: screen('everybody', () => import('./teacher/ZurIvMyFollowPage')),
  ZurIvMyIncomePage: screen(income, () => import('./income/ZurIvMyIncomePage')),
  ZurIvMyIncomeCoursePage: screen(income, () => import('./income/ZurIvMyIncomeCoursePage')),
  ZurIvMyIncomeDetailPage: screen(income, () => import('./income/ZurIvMyIncomeDetailPage')),
  ZurIvMyIncomeEnrollStudentPage: screen(income, () => import('./income/ZurIvMyIncomeEnrollStudentPage')),
  ZurIvEmptyPage: screen('everybody', () => import('./income/ZurIvEmptyPage')),
  ZurIvLessonUpLoadPage: screen('hy_lession_manage', () => import('./teaching/ZurIvLessonUpLoadPage')),
  ZurIvLessonManagerPage: screen(teaching, () => import('./teaching/ZurIvLessonManagerPage')),
  ZurIvMyLessonManager: screen('everybody', () => import('./teaching/ZurIvMyLessonManager')),
  ZurIvCreatCollectPage: screen(teaching, () => import('./teaching/ZurIvCreatCollectPage')),
  ZurIvLessonAddPage: screen(teaching, () => import('./teaching/ZurIvLessonAddPage')),
};
