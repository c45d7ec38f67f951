import type {Subject} from '../subject';
import type {WebPageRecords} from './records';
import {webPageHandlers} from './requests';
import {seedWebPages} from './seed';

/** Web projects and the pages in them. */
export const webPages: Subject<WebPageRecords> = {
  seed: seedWebPages,
  handlers: [webPageHandlers],
};
