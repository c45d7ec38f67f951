import type {Handlers} from '../answers';
import {browsingHandlers} from './browsing';
import {checkoutHandlers} from './checkout';
import {talkHandlers} from './talk';
import {watchingHandlers} from './watching';

/** What the academy does for those who learn. */
export const learnerHandlers = [browsingHandlers, checkoutHandlers, watchingHandlers, talkHandlers] as Handlers[];
