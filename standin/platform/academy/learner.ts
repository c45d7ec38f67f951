import type {Handlers} from '../answers';
import {browsingHandlers} from './browsing';
import {checkoutHandlers} from './checkout';
import {liveHandlers} from './liveClasses';
import {readingHandlers} from './reading';
import {talkHandlers} from './talk';
import {watchingHandlers} from './watching';

/** What the academy does for those who learn. */
export const learnerHandlers = [
  readingHandlers,
  liveHandlers,
  browsingHandlers,
  checkoutHandlers,
  watchingHandlers,
  talkHandlers,
] as Handlers[];
