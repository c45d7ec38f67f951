import type {Subject} from '../subject';
import type {AcademyRecords} from './records';
import {academyHandlers} from './requests';
import {seedAcademy} from './seed';

/** Lessons, teachers, organisations and their classes. */
export const academy: Subject<AcademyRecords> = {
  seed: seedAcademy,
  handlers: [academyHandlers],
};
