import type {Subject} from '../subject';
import {supplierHomeHandlers} from './home';
import type {MallRecords} from './records';
import {mallHandlers} from './requests';
import {seedMall} from './seed';

/** Flower material and those who sell it. */
export const mall: Subject<MallRecords> = {
  seed: seedMall,
  handlers: [mallHandlers, supplierHomeHandlers],
};
