/*
 * Joins the courier records, the request handlers, the clock that moves riders, the payment
 * callback and the platform's decisions into one subject for the delivery side.
 */
import type {Subject} from '../subject';
import {courierClock} from './couriers';
import type {DeliveryRecords} from './records';
import {courierDecisions, courierPaid, deliveryHandlers} from './requests';
import {seedDelivery} from './seed';

/** Couriers and outside delivery platforms. */
export const delivery: Subject<DeliveryRecords> = {
  seed: (start, {orders}) => seedDelivery(start, orders),
  handlers: [deliveryHandlers],
  clocks: [courierClock],
  paid: {courier: courierPaid},
  decisions: courierDecisions,
};
