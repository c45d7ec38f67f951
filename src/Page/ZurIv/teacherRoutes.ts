import {screen} from '../../Component/lazy';
import type {ArticleType, Code, HyLessonItem} from '../../model/academy';
import type {LimitCode} from '../../model/limits';
import type {HyEditInfo} from './profile/ZurIvEditUserTextPage';

/** The academy for those who teach. */
export interface TeacherRoutes {
  // Who the member is in the academy
  ZurIvIdentifyChangePage: object;
  ZurIvAuthPage: {callback?: () => void};
  ZurIvEditUserPage: {callback?: () => void};
  ZurIvEditUserTextPage: {type?: HyEditInfo; text?: string; callback?: (text: string) => void};
  ZurIvArticlePage: {type?: ArticleType | string; title?: string};
  ZurIvLessonManageRulePage: object;
  ZurIvVideoSetPage: object;

  // What it teaches
  /** `id`: the lesson to change; without it a new one. */
  ZurIvLessonUpLoadPage: {id?: Code; callback?: () => void};
  /** `currentIndex` 1 begins with the collections, `lessonFeeType` with a fee class. */
  ZurIvLessonManagerPage: {currentIndex?: Code; org_id?: Code; callback?: () => void; lessonFeeType?: Code};
  ZurIvCreatCollectPage: {collectionId?: Code; callback?: () => void};
  /** Chooses among one's own lessons; hands back the chosen ones in their order. */
  ZurIvLessonAddPage: {lessons?: HyLessonItem[]; callback?: (lessons: HyLessonItem[]) => void};
}
const florist = 'zuriv_edit_teacher_info';
const teaching: LimitCode[] = ['hy_lession_manage', 'hy_org_lession'];
export const teacherRoutes = {
  ZurIvIdentifyChangePage: screen('everybody', () => import('./profile/ZurIvIdentifyChangePage')),
  ZurIvAuthPage: screen(florist, () => import('./profile/ZurIvAuthPage')),
  ZurIvEditUserPage: screen(florist, () => import('./profile/ZurIvEditUserPage')),
  ZurIvEditUserTextPage: screen(florist, () => import('./profile/ZurIvEditUserTextPage')),
  ZurIvArticlePage: screen('everybody', () => import('./profile/ZurIvArticlePage')),
  ZurIvLessonManageRulePage: screen('everybody', () => import('./profile/ZurIvLessonManageRulePage')),
  ZurIvVideoSetPage: screen('everybody', () => import('./profile/ZurIvVideoSetPage')),
  ZurIvLessonUpLoadPage: screen('hy_lession_manage', () => import('./teaching/ZurIvLessonUpLoadPage')),
  ZurIvLessonManagerPage: screen(teaching, () => import('./teaching/ZurIvLessonManagerPage')),
  ZurIvCreatCollectPage: screen(teaching, () => import('./teaching/ZurIvCreatCollectPage')),
  ZurIvLessonAddPage: screen(teaching, () => import('./teaching/ZurIvLessonAddPage')),
};
