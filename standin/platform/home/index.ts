import type {Subject} from '../subject';
import type {HomeRecords} from './records';
import {homeHandlers} from './requests';
import {searchHandlers} from './search';
import {seedHome} from './seed';

/** Homes of all identities, and the search. */
export const home: Subject<HomeRecords> = {
  seed: () => seedHome(),
  handlers: [homeHandlers, searchHandlers],
};
