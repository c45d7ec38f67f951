import {AuthType} from '../../../src/model/qualification';
import {findMember} from '../world';
import {hasGift} from './gifts';
import {signInPoints} from './signIns';
import {ordersTaken} from './trades';

/** This many points of the daily sign-in count as much as one order. */
const POINTS = 10;
/** How many orders the gift for a verified licence is worth. */
const GIFT = 5;

/** By this the shops without a paid place are sorted: orders of three months, points, and a gift for new shops. */
export const merit = (memberId: string): number =>
  ordersTaken(memberId, 90) +
  signInPoints(memberId) / POINTS +
  (hasGift(findMember(memberId)!, AuthType.License) ? GIFT : 0);
