import {signInPoints} from './signIns';
import {ordersTaken} from './trades';

/** So many points of the daily sign-in raise a shop as much as an order. */
const POINTS = 10;

/** What raises a shop among the others where nobody pays for a place: its orders of three months, and its points. */
export const merit = (memberId: string): number => ordersTaken(memberId, 90) + signInPoints(memberId) / POINTS;
