import type {Subject} from '../subject';
import {creditHandlers} from './requests';
import {creditClock} from './rules';

/** Credit points and trading scores. */
export const credit: Subject = {
  handlers: [creditHandlers],
  clocks: [creditClock],
};
