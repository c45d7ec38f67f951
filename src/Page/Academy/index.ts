// What the academy offers to other areas: pieces of the member's own page. Everything else here is its own.
export {AcademyCards} from './mine/AcademyCards';
export type {HyVipCard} from './mine/learnerCards';
export {HyTeacherHomeCard} from './mine/teacherCards';
export {organisationNews} from './organisation/centre/news';
export {HyLessonManageEntry} from './teaching/HyLessonManageEntry';
