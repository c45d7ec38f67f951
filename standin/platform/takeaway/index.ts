import type {Subject} from '../subject';
import type {TakeawayRecords} from './records';
import {takeawayClock, takeawayHandlers} from './requests';
import {seedTakeaway} from './seed';

/** Orders from takeaway platforms. */
export const takeaway: Subject<TakeawayRecords> = {
  seed: seedTakeaway,
  handlers: [takeawayHandlers],
  clocks: [takeawayClock],
};
