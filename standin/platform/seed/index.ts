import type {World} from '../world';
import {seedAddresses} from './addresses';
import {seedCases} from './cases';
import {seedDelivery} from './delivery';
import {seedMembers} from './members';
import {seedMoney} from './money';
import {seedNotices} from './notices';
import {seedOrders} from './orders';
import {seedWebPages} from './webPages';
import {seedServices} from './services';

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
    ...seedMembers(start),
    ...seedAddresses(),
    ...seedWebPages(),
    ...seedNotices(start),
    ...seedMoney(start, orders.orders),
    ...orders,
    ...seedCases(start, orders.orders),
    ...seedDelivery(start, orders.orders),
    ...seedServices(),
  };
}
