/*
 * Puts a whole new world together from the records of its areas. Orders are made first, since
 * money, cases, delivery and staff are seeded with them, and money comes before the purse, which
 * takes its movements. The other areas get the start time at most, and all results are spread into
 * one object.
 */
import {SHAPE, type World} from '../world';
import {seedAcademy} from './academy';
import {seedAddresses} from './addresses';
import {seedArticles} from './articles';
import {seedCases} from './cases';
import {seedCoupons} from './coupons';
import {seedDelivery} from './delivery';
import {seedFeed} from './feed';
import {seedHome} from './home';
import {seedInvoices} from './invoices';
import {seedMall} from './mall';
import {seedMembers} from './members';
import {seedMessages} from './messages';
import {seedMicroStore} from './microStore';
import {seedMoney} from './money';
import {seedNotices} from './notices';
import {seedOrders} from './orders';
import {seedPlacing} from './placing';
import {seedPurse} from './purse';
import {seedServices} from './services';
import {seedStaff} from './staff';
import {seedSupport} from './support';
import {seedTakeaway} from './takeaway';
import {seedViolations} from './violations';
import {seedWebPages} from './webPages';

/** A fresh world; every area gives its records, with times relative to `start` (Unix seconds). */
export function seedWorld(start = Math.floor(Date.now() / 1000)): World {
  const orders = seedOrders(start);
  const money = seedMoney(start, orders.orders);
  // The fields written out here come first, so an area that returns one of these names replaces
  // it. Should two areas return the same name, the later spread wins, and the earlier records are
  // lost without an error.
  return {
    shape: SHAPE,
    start,
    last_id: 100000,
    sms_codes: {},
    uploads: {},
    configuration: {},
    home: {},
    ...seedHome(),
    ...seedMembers(start),
    ...seedAddresses(),
    ...seedWebPages(start),
    ...seedNotices(start),
    ...money,
    ...seedPurse(start, money.movements),
    ...orders,
    ...seedCases(start, orders.orders),
    ...seedDelivery(start, orders.orders),
    ...seedCoupons(start),
    ...seedTakeaway(start),
    ...seedServices(),
    ...seedMicroStore(),
    ...seedAcademy(start),
    ...seedFeed(start),
    ...seedMall(start),
    ...seedArticles(start),
    ...seedMessages(start),
    ...seedSupport(start),
    ...seedViolations(start),
    ...seedStaff(start, orders.orders),
    ...seedInvoices(start),
    ...seedPlacing(start),
  };
}
