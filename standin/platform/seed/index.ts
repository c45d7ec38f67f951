import type {World} from '../world';
import {seedAcademy} from './academy';
import {seedAddresses} from './addresses';
import {seedArticles} from './articles';
import {seedCases} from './cases';
import {seedDelivery} from './delivery';
import {seedFeed} from './feed';
import {seedHome} from './home';
import {seedMall} from './mall';
import {seedMembers} from './members';
import {seedMoney} from './money';
import {seedNotices} from './notices';
import {seedOrders} from './orders';
import {seedServices} from './services';
import {seedWebPages} from './webPages';

/** A fresh world; every area gives its records, with times relative to `start` (Unix seconds). */
export function seedWorld(start = Math.floor(Date.now() / 1000)): World {
  const orders = seedOrders(start);
  return {
    start,
    last_id: 100000,
    sms_codes: {},
    uploads: {},
    configuration: {},
    home: {},
    ...seedHome(),
    ...seedMembers(start),
    ...seedAddresses(),
    ...seedWebPages(),
    ...seedNotices(start),
    ...seedMoney(start, orders.orders),
    ...orders,
    ...seedCases(start, orders.orders),
    ...seedDelivery(start, orders.orders),
    ...seedServices(),
    ...seedAcademy(start),
    ...seedFeed(start),
    ...seedMall(start),
    ...seedArticles(start),
  };
}
