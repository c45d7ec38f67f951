/*
 * Types only: joins the academy's five groups of records into one interface and passes on the
 * shapes that other modules name, so that those can be imported from one place.
 */
import type {CourseRecords} from './courseRecords';
import type {EnrolmentRecords} from './enrolmentRecords';
import type {FloristRecords} from './floristRecords';
import type {LearnerRecords} from './learnerRecords';
import type {OrganisationRecords} from './organisationRecords';

export type {CourseMark, Lesson, LessonCollection} from './courseRecords';
export type {Enrolment, Registration} from './enrolmentRecords';
export type {Organisation} from './organisationRecords';

export interface AcademyRecords
  extends CourseRecords,
    EnrolmentRecords,
    FloristRecords,
    LearnerRecords,
    OrganisationRecords {}
