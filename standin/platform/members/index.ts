import type {Subject} from '../subject';
import {accountHandlers} from './account';
import {bindingHandlers} from './bindings';
import {certificationClock, certificationDecisions, certificationHandlers} from './certification';
import {leavingClock, leavingHandlers} from './leaving';
import type {MemberRecords} from './records';
import {memberHandlers} from './requests';
import {seedMembers} from './seed';

/** Members with their shops, names and papers. */
export const members: Subject<MemberRecords> = {
  seed: seedMembers,
  handlers: [memberHandlers, accountHandlers, certificationHandlers, leavingHandlers, bindingHandlers],
  clocks: [certificationClock, leavingClock],
  decisions: certificationDecisions,
};
