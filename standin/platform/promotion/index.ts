import type {Subject} from '../subject';
import {bidHandlers, bidPaid} from './bidRequests';
import {bidClock} from './bids';
import {directSaleHandlers} from './directSale';
import {priorityPaid} from './priority';
import {priorityHandlers} from './priorityRequests';
import {programmeClock, programmeDecisions, programmeHandlers} from './programmes';
import type {PromotionRecords} from './records';
import {seedPromotion} from './seed';

/** What shops pay for or join to get more orders: priority in the pool, places in the lists, programmes. */
export const promotion: Subject<PromotionRecords> = {
  seed: seedPromotion,
  handlers: [priorityHandlers, bidHandlers, programmeHandlers, directSaleHandlers],
  clocks: [bidClock, programmeClock],
  paid: {...priorityPaid, ...bidPaid},
  decisions: programmeDecisions,
};
