import {screen} from '../../Component/lazy';

/** The academy for those who teach. */
export interface TeacherRoutes {
  ZurIvIdentifyChangePage: object;
}
export const teacherRoutes = {
  ZurIvIdentifyChangePage: screen('everybody', () => import('./profile/ZurIvIdentifyChangePage')),
};
