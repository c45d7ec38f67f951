import type {Subject} from '../subject';
import type {ViolationRecords} from './records';
import {violationClock, violationDecisions, violationsHandlers} from './requests';
import {seedViolations} from './seed';

/** Violations, and what shops answer to them. */
export const violations: Subject<ViolationRecords> = {
  seed: seedViolations,
  handlers: [violationsHandlers],
  clocks: [violationClock],
  decisions: violationDecisions,
};
