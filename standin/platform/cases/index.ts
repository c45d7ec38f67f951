/*
 * Ties seeding, requests, the deadline clock and arbitration of after-sale cases into one
 * `Subject`; the seeded cases are built from the orders.
 */
import type {Subject} from '../subject';
import type {CaseRecords} from './records';
import {afterSaleDecisions, afterSaleHandlers} from './requests';
import {caseClock} from './rules';
import {seedCases} from './seed';

/** Refunds and disputes. */
export const cases: Subject<CaseRecords> = {
  seed: (start, {orders}) => seedCases(start, orders),
  handlers: [afterSaleHandlers],
  clocks: [caseClock],
  decisions: afterSaleDecisions,
};
