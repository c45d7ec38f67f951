/*
 * Joins the first records of the micro-stores with the handlers that answer requests about them.
 */
import type {Subject} from '../subject';
import type {MicroStoreRecords} from './records';
import {microStoreHandlers} from './requests';
import {seedMicroStore} from './seed';

/** Micro-stores of members. */
export const microStore: Subject<MicroStoreRecords> = {
  seed: () => seedMicroStore(),
  handlers: [microStoreHandlers],
};
