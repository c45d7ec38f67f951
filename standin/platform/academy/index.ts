import type {Subject} from '../subject';
import {enrolmentHandlers} from './enrolments';
import {homeHandlers} from './home';
import {lessonHandlers} from './lessons';
import {academyMemberHandlers} from './members';
import type {AcademyRecords} from './records';
import {settleClasses} from './sales';
import {seedAcademy} from './seed';

/** Lessons, teachers, organisations and their classes. */
export const academy: Subject<AcademyRecords> = {
  seed: seedAcademy,
  handlers: [homeHandlers, academyMemberHandlers, lessonHandlers, enrolmentHandlers],
  clocks: [settleClasses],
};
