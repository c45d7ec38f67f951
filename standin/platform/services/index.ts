/*
 * Joins the seed and the handlers of the services into one subject for the platform.
 */
import type {Subject} from '../subject';
import type {ServiceRecords} from './records';
import {serviceHandlers} from './requests';
import {seedServices} from './seed';

/** Small services around the orders. */
export const services: Subject<ServiceRecords> = {
  seed: () => seedServices(),
  handlers: [serviceHandlers],
};
