import type {Subject} from '../subject';
import type {FeedRecords} from './records';
import {feedHandlers} from './requests';
import {seedFeed} from './seed';

/** The florists' feed. */
export const feed: Subject<FeedRecords> = {
  seed: seedFeed,
  handlers: [feedHandlers],
};
