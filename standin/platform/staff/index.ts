import type {Subject} from '../subject';
import type {StaffRecords} from './records';
import {staffHandlers} from './requests';
import {seedStaff} from './seed';

/** Employees, their rights and regions. */
export const staff: Subject<StaffRecords> = {
  seed: (start, {orders}) => seedStaff(start, orders),
  handlers: [staffHandlers],
};
