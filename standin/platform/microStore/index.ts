import type {Subject} from '../subject';
import {microStoreClock, nkOrderHandlers} from './orders';
import type {MicroStoreRecords} from './records';
import {microStoreHandlers} from './requests';
import {seedMicroStore} from './seed';

/** Micro-stores of members. */
export const microStore: Subject<MicroStoreRecords> = {
  seed: () => seedMicroStore(),
  handlers: [microStoreHandlers, nkOrderHandlers],
  clocks: [microStoreClock],
};
