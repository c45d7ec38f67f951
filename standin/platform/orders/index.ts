import type {Subject} from '../subject';
import {bidHandlers} from './bids';
import {editHandlers} from './edits';
import {orderClock, passedOnClock} from './flow';
import {lookupHandlers} from './lookups';
import {parcelHandlers} from './parcelRequests';
import {parcelClock} from './parcels';
import {photoClock, photoHandlers} from './photos';
import {poolHandlers} from './pool';
import {rebateHandlers} from './rebate';
import {receivedHandlers} from './received';
import type {OrderRecords} from './records';
import {releasedHandlers} from './released';
import {reviewHandlers} from './reviews';
import {seedOrders} from './seed';

/** What florists release, take, make and deliver. */
export const orders: Subject<OrderRecords> = {
  seed: seedOrders,
  handlers: [
    poolHandlers,
    bidHandlers,
    rebateHandlers,
    releasedHandlers,
    receivedHandlers,
    parcelHandlers,
    editHandlers,
    photoHandlers,
    lookupHandlers,
    reviewHandlers,
  ],
  clocks: [passedOnClock, orderClock, photoClock, parcelClock],
};
