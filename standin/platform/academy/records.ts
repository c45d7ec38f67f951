import type {CourseRecords} from './courseRecords';
import type {EnrolmentRecords} from './enrolmentRecords';
import type {FloristRecords} from './floristRecords';

export type {CourseMark, Lesson, LessonCollection} from './courseRecords';
export type {Enrolment, Organisation} from './enrolmentRecords';

export interface AcademyRecords extends CourseRecords, EnrolmentRecords, FloristRecords {}
