import type {Handlers} from '../answers';
import {talkHandlers} from './talk';
import {watchingHandlers} from './watching';

/** What the academy does for those who learn. */
export const learnerHandlers: Handlers[] = [watchingHandlers, talkHandlers] as Handlers[];
