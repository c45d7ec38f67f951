import {screen} from '../../Component/lazy';
import type {ArticleType} from '../../model/academy';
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
};
