// What the homes show of the academy and of the feed.
export {HomeAcademySection} from '../../academy/HomeAcademySection';
export {HyMyCourseSection, OrgCourseSection} from '../../academy/MyCourseSection';
export {OrgAcademyEntries} from '../../academy/OrgAcademyEntries';
export {OrgEnrollmentSection} from '../../academy/OrgEnrollmentSection';
export {OrgHomeHeaderCard} from '../../academy/OrgHomeHeaderCard';
export {HomeFeedSection} from '../../cards/HomeFeedSection';
export {HomeOrderStoreCards} from '../../cards/HomeOrderStoreCards';
export {HyTeacherHomeHeader} from '../../cards/HyTeacherHomeHeader';
