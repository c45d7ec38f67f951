import type {Shop} from './records/members';
import {findMember, shopOf} from './world';

/** Points for a deposit of at least so many yuan. */
const depositPoints: [yuan: number, points: number][] = [
  [3000, 8],
  [2000, 6],
  [1000, 4],
  [99, 2],
];

/** The score of a shop out of its parts: at most 30 for its papers, 50 for its orders, 20 for few after-sales. */
export function creditOf(shop: Shop) {
  const owner = findMember(shop.member_id)!;
  const profile = shop.complete ? 10 : 0;
  const name = owner.real_name.state === 'passed' ? 6 : 0;
  const licence = owner.licence.state === 'passed' ? 6 : 0;
  const deposit = depositPoints.find(([yuan]) => owner.deposit >= yuan * 100)?.[1] ?? 0;
  const base = profile + name + licence + deposit;
  const total = Math.max(0, base + shop.deal_point + shop.refund_point - shop.deduct_point);
  return {profile, name, licence, deposit, base, total};
}
/** The score of a member's shop; 0 without one. */
export const creditPoints = (memberId: string): number => {
  const shop = shopOf(memberId);
  return shop ? creditOf(shop).total : 0;
};
/** Offers a day, and notification areas, that a score allows. */
export const offersADay = (points: number) => Math.floor(points / 5);
export const noticeAreas = (points: number) => (points >= 80 ? '-1' : '3');
