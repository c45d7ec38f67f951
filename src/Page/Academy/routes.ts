import {inTheme, screen} from '../../Component/lazy';
import {type EnrolmentRoutes, enrolmentRoutes} from './enrolment/routes';
import {type LearnerRoutes, learnerRoutes} from './learnerRoutes';
import {type OrganisationRoutes, organisationRoutes} from './organisation/routes';
import {type TeacherRoutes, teacherRoutes} from './teacherRoutes';

export interface AcademyRoutes extends LearnerRoutes, TeacherRoutes, EnrolmentRoutes, OrganisationRoutes {
  /** `pageName`: a screen of the academy to open above it, with `param`, as an object or as JSON text. */
  ZurIvPage: {index?: number | string; pageName?: string; param?: object | string};
}
export const academyRoutes = inTheme('academy', {
  ...learnerRoutes,
  ...teacherRoutes,
  ...enrolmentRoutes,
  ...organisationRoutes,
  ZurIvPage: screen('everybody', () => import('./ZurIvPage')),
});
