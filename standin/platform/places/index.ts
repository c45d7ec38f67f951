/*
 * Joins the starting address book with the handlers for areas and for addresses into one subject.
 */
import type {Subject} from '../subject';
import {addressHandlers} from './addresses';
import type {AddressRecords} from './records';
import {placeHandlers} from './requests';
import {seedAddresses} from './seed';

/** Areas, places and receivers' addresses. */
export const places: Subject<AddressRecords> = {
  seed: () => seedAddresses(),
  handlers: [placeHandlers, addressHandlers],
};
