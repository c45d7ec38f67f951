/*
 * Joins the staff handlers and the seed, which marks orders handed to it, into one subject.
 */
import type {Subject} from '../subject';
import {staffHandlers} from './requests';
import {seedStaff} from './seed';

/** Employees, their rights and regions. */
export const staff: Subject = {
  seed: (start, {orders}) => seedStaff(start, orders),
  handlers: [staffHandlers],
};
