import {AuthType} from '../../../src/model/qualification';
import {findMember} from '../world';
import {hasGift} from './gifts';
import {signInPoints} from './signIns';
import {ordersTaken} from './trades';

/** So many points of the daily sign-in raise a shop as much as an order. */
const POINTS = 10;
/** How many orders the gift for a verified licence is worth. */
const GIFT = 5;

/** What raises a shop among the others where nobody pays for a place: its orders of three months, its points, and a gift while it is new. */
export const merit = (memberId: string): number =>
  ordersTaken(memberId, 90) +
  signInPoints(memberId) / POINTS +
  (hasGift(findMember(memberId)!, AuthType.License) ? GIFT : 0);
