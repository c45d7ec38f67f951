import type {Subject} from '../subject';
import {enrolmentHandlers} from './enrolments';
import {homeHandlers} from './home';
import {incomeHandlers} from './income';
import {lessonHandlers} from './lessons';
import {academyMemberHandlers} from './members';
import {peopleHandlers} from './people';
import type {AcademyRecords} from './records';
import {settleClasses} from './sales';
import {seedAcademy} from './seed';

/** Lessons, teachers, organisations and their classes. */
export const academy: Subject<AcademyRecords> = {
  seed: seedAcademy,
  handlers: [homeHandlers, academyMemberHandlers, lessonHandlers, enrolmentHandlers, peopleHandlers, incomeHandlers],
  clocks: [settleClasses],
};
