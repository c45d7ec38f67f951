import type {Cents} from '../members/records';
import {returnPayment} from '../money/account';
import type {PayOrder} from '../money/records';
import {districtsAround} from '../places/tree';
import {DAY, now, shopOf, startOfDay, world} from '../world';
import type {Priority, PriorityOrder} from './records';

// Priority in the pool: orders of the areas that a shop has bought come to it first.

const ofMember = (memberId: string) => world.priorities.filter(({member_id}) => member_id === memberId);
const runs = ({until}: Priority) => until > now();

/** The areas in which it runs; when it runs nowhere any more, those in which it ended. */
export function priorityAreas(memberId: string): Priority[] {
  const all = ofMember(memberId);
  const running = all.filter(runs);
  return running.length ? running : all;
}
export const hasPriority = (memberId: string): boolean => ofMember(memberId).some(runs);
/** Days until the first area ends; 0 or less since when all have. */
export function priorityDays(memberId: string): number | undefined {
  const ends = priorityAreas(memberId).map(({until}) => until);
  if (!ends.length) return undefined;
  const end = hasPriority(memberId) ? Math.min(...ends) : Math.max(...ends);
  return Math.ceil((end - now()) / DAY);
}
/** It ran there at that moment, for an order of which the district, or only the city, is known. */
export const hadPriority = (memberId: string, place: {city_id: string; area_id: string}, time: number): boolean =>
  ofMember(memberId).some(
    ({area_id, since, until}) => area_id === (place.area_id || place.city_id) && since <= time && time < until,
  );

/** Of one area and one month. */
const PRICE: Cents = 6800;
/** What longer times and more areas cost, in percent. A fifth area and all others cost nothing. */
const byMonths: Record<number, number> = {1: 100, 3: 90, 6: 80, 12: 65};
const byAreas = [100, 100, 95, 90, 85];
export const MOST_CHARGED = byAreas.length - 1;

export const offeredMonths = Object.keys(byMonths).map(Number);
/** The price of so many areas, and what it would be without the reductions. */
export function priorityPrice(areas: number, months: number): {list: Cents; price: Cents} {
  const charged = Math.min(Math.max(1, areas), MOST_CHARGED);
  const list = PRICE * charged * months;
  const percent = (byMonths[months]! * byAreas[charged]!) / 100;
  return {list, price: Math.round((list * percent) / 10000) * 100};
}

/** Where a shop can buy it: around its own. */
export const offeredAreas = (memberId: string) => {
  const shop = shopOf(memberId);
  return shop ? districtsAround(shop) : [];
};

/** Whole days, the first of them included. */
const monthsFrom = (start: number, months: number): number => {
  const day = new Date(startOfDay(0, start) * 1000);
  const end = new Date(day);
  end.setMonth(end.getMonth() + months);
  // A month without that day ends on its last one.
  if (end.getDate() !== day.getDate()) end.setDate(0);
  return Math.floor(end.getTime() / 1000);
};

const couponOf = ({card_id}: PriorityOrder) => world.member_cards.find(card => card.card_id === card_id);
/** The coupon still pays its part. */
export const isCovered = (order: PriorityOrder): boolean => !couponOf(order)?.used;

/** It is paid: every area gets the months on top of what it has. */
export function grant(order: PriorityOrder): void {
  order.paid = true;
  const coupon = couponOf(order);
  if (coupon) coupon.used = true;
  for (const area_id of order.area_ids) {
    const held = ofMember(order.member_id).find(priority => priority.area_id === area_id);
    const since = held && runs(held) ? held.since : now();
    const until = monthsFrom(Math.max(now(), held?.until ?? 0), order.months);
    if (held) Object.assign(held, {since, until});
    else world.priorities.push({member_id: order.member_id, area_id, since, until});
  }
}

export const priorityPaid: Record<string, (pay: PayOrder) => void> = {
  priority(pay) {
    const order = world.priority_orders.find(({order_id}) => order_id === pay.about.order_id);
    if (order && !order.paid && isCovered(order)) return grant(order);
    returnPayment(pay, '优惠券已使用');
  },
};
