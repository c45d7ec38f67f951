import {creditRights} from '../../../src/model/creditRights';
import {hasProfile} from '../members/profile';
import type {Shop} from '../members/records';
import type {Violation} from '../violations/records';
import {DAY, findMember, now, shopOf, startOfDay, world} from '../world';

/** Points for a deposit of at least so many yuan. */
const depositPoints: [yuan: number, points: number][] = [
  [3000, 8],
  [2000, 6],
  [1000, 4],
  [99, 2],
];
/** The most that each item brings. */
export const most = {
  store_data_point: 10,
  name_auth_point: 6,
  store_auth_point: 6,
  security_deposit_point: 8,
  cancel_order_point: 8,
  delivery_timeout_point: 8,
  three_delivery_point: 5,
  self_delivery_point: 4,
  price_succ_point: 5,
  send_img_point: 6,
  send_img_quality_point: 5,
  online_point: 5,
  im_reply_point: 4,
  complain_point: 8,
  complain_timeout_point: 6,
  bad_point: 6,
};
type Item = keyof typeof most;
const items = Object.keys(most) as Item[];
const dealItems = items.slice(4, 13);
const refundItems = items.slice(13);
export const sumOf = (names: Item[]) => names.reduce((sum, name) => sum + most[name], 0);
export const [BASE, DEAL, REFUND] = [sumOf(items.slice(0, 4)), sumOf(dealItems), sumOf(refundItems)];

/** Gives each item its part of the points, by the most that it can have. */
export function spread<Name extends string>(
  names: Name[],
  points: number,
  most: Record<Name, number>,
): Partial<Record<Name, number>> {
  let [full, given] = [0, 0];
  const all = names.reduce((sum, name) => sum + most[name], 0);
  return Object.fromEntries(
    names.map(name => {
      full += most[name];
      const part = Math.round((points * full) / all) - given;
      given += part;
      return [name, part];
    }),
  ) as Partial<Record<Name, number>>;
}
export const workPoints = (deal: number, refund: number) => ({
  ...spread(dealItems, deal, most),
  ...spread(refundItems, refund, most),
});

/** Violations that cost points now: all come back a week after the last of them. */
export function deductions(memberId: string): Violation[] {
  const past = world.violations
    .filter(({member_id, deducted_at}) => member_id === memberId && deducted_at)
    .sort((a, b) => b.deducted_at - a.deducted_at);
  const end = past.findIndex(({deducted_at}, at) => (past[at - 1]?.deducted_at ?? now()) - deducted_at >= 7 * DAY);
  return end < 0 ? past : past.slice(0, end);
}

/** The score of a shop out of its parts: at most 30 for its papers, 50 for its orders, 20 for few after-sales. */
export function creditOf(shop: Shop) {
  const owner = findMember(shop.member_id)!;
  const profile = hasProfile(shop) ? most.store_data_point : 0;
  const name = owner.real_name.state === 'passed' ? most.name_auth_point : 0;
  const licence = owner.licence.state === 'passed' ? most.store_auth_point : 0;
  const deposit = depositPoints.find(([yuan]) => owner.deposit >= yuan * 100)?.[1] ?? 0;
  const base = profile + name + licence + deposit;
  const deducted = deductions(shop.member_id).reduce((sum, {point}) => sum + point, shop.idle_point);
  const total = Math.max(0, base + shop.deal_point + shop.refund_point - deducted);
  return {
    base,
    deducted,
    total,
    items: {
      store_data_point: profile,
      name_auth_point: name,
      store_auth_point: licence,
      security_deposit_point: deposit,
      ...workPoints(shop.deal_point, shop.refund_point),
    } as Record<Item, number>,
  };
}
/** The score of a member's shop; 0 without one. */
export const creditPoints = (memberId: string): number => {
  const shop = shopOf(memberId);
  return shop ? creditOf(shop).total : 0;
};
/** What a member's score allows. */
export const rightsOf = (memberId: string) => creditRights(creditPoints(memberId));
/** The areas whose new orders a shop is told of: of those that it chose as many as its score allows, its own first. */
export function noticeAreas({member_id, area_id, order_areas}: Shop): string[] {
  const most = rightsOf(member_id).noticeAreas;
  if (most < 0) return order_areas;
  return [...order_areas.filter(id => id === area_id), ...order_areas.filter(id => id !== area_id)].slice(0, most);
}
/** Yuan still to pay for the next points of the deposit, and how many those are. */
export function nextDeposit(deposit: number) {
  const next = depositPoints.findLast(([yuan]) => deposit < yuan * 100);
  const points = depositPoints.find(([yuan]) => deposit >= yuan * 100)?.[1] ?? 0;
  return next ? {missing: next[0] * 100 - deposit, points: next[1] - points} : {missing: 0, points: 0};
}

/** Every item against the way it stood when the day began; `deduct_diff` is below 0 after a new violation. */
export function creditChanges(shop: Shop): Record<Item | 'deduct_diff', number> {
  const {items: points, deducted} = creditOf(shop);
  const before = world.credit_days[shop.store_id];
  return {
    ...(Object.fromEntries(items.map(name => [name, points[name] - (before?.points[name] ?? points[name])])) as Record<
      Item,
      number
    >),
    deduct_diff: (before?.deducted ?? deducted) - deducted,
  };
}
/** Notes each morning how the shops stand, and of a new one how it begins. */
export function creditClock(): void {
  const day = startOfDay();
  if (world.credit_day !== day) world.credit_days = {};
  world.credit_day = day;
  for (const shop of world.shops) {
    if (world.credit_days[shop.store_id]) continue;
    const {items: points, deducted} = creditOf(shop);
    world.credit_days[shop.store_id] = {points, deducted};
  }
}
