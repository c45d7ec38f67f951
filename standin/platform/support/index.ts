import type {Subject} from '../subject';
import type {SupportRecords} from './records';
import {supportClock, supportHandlers} from './requests';
import {seedSupport} from './seed';

/** Help, feedback and reports. */
export const support: Subject<SupportRecords> = {
  seed: seedSupport,
  handlers: [supportHandlers],
  clocks: [supportClock],
};
