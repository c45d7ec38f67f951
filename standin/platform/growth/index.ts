import type {Subject} from '../subject';
import {newcomerHandlers} from './newcomers';
import type {GrowthRecords} from './records';

/** What brings a shop on: its first steps, its place among the others. */
export const growth: Subject<GrowthRecords> = {
  seed: () => ({gifts: []}),
  handlers: [newcomerHandlers],
};
