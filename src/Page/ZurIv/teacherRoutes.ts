import {screen} from '../../Component/lazy';
import type {ArticleType, Code} from '../../model/academy';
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
}
const florist = 'zuriv_edit_teacher_info';
export const teacherRoutes = {
  ZurIvIdentifyChangePage: screen('everybody', () => import('./profile/ZurIvIdentifyChangePage')),
  ZurIvAuthPage: screen(florist, () => import('./profile/ZurIvAuthPage')),
  ZurIvEditUserPage: screen(florist, () => import('./profile/ZurIvEditUserPage')),
  ZurIvEditUserTextPage: screen(florist, () => import('./profile/ZurIvEditUserTextPage')),
  ZurIvArticlePage: screen('everybody', () => import('./profile/ZurIvArticlePage')),
  ZurIvLessonManageRulePage: screen('everybody', () => import('./profile/ZurIvLessonManageRulePage')),
  ZurIvVideoSetPage: screen('everybody', () => import('./profile/ZurIvVideoSetPage')),
  ZurIvLessonUpLoadPage: screen('hy_lession_manage', () => import('./teaching/ZurIvLessonUpLoadPage')),
};
