import {cardsFor} from '../coupons/paying';
import type {Cents} from '../members/records';
import {cents, moveMoney} from '../money/account';
import {MoneyKind} from '../money/records';
import {unspentCredits} from '../orders/credits';
import {findMember, world} from '../world';
import {isUndone, returnedOf} from './orderMoney';
import type {MallOrder} from './orderRecords';
import {amountOf} from './price';

/**
 * What the platform pays of a purchase at this price: the member's best card, and whole credits, those that expire first. The
 * wholesaler's coupon is taken off before.
 */
function meansFor(memberId: string, goods: Cents, discount: Cents) {
  const most = goods - discount;
  const [card] = cardsFor(memberId, 'mall', goods).sort(
    (a, b) => cents(b.value) - cents(a.value) || a.ends_at - b.ends_at,
  );
  let share = Math.min(most, cents(card?.value));
  const credits = unspentCredits(memberId).filter(({amount}) => {
    const fits = share + amount <= most;
    if (fits) share += amount;
    return fits;
  });
  return {card, credits, share};
}
/** What the platform pays of a purchase. */
export const platformShare = (memberId: string, goods: Cents, discount: Cents = 0): Cents =>
  meansFor(memberId, goods, discount).share;

/** The seller has the whole price; the buyer pays the rest. */
export function payShare({order_id, member_id, goods, discount = 0}: MallOrder): void {
  const price = goods.reduce((sum, line) => sum + line.price * line.count, 0);
  const {card, credits, share} = meansFor(member_id, price, discount);
  if (card) Object.assign(card, {used: true, spent_on: order_id});
  for (const credit of credits) credit.spent_on = order_id;
  moveMoney(findMember(member_id)!, MoneyKind.subsidy, share, '花材平台抵扣', '优惠券和抵扣金', order_id);
}

const shareMoves = ({order_id}: MallOrder): Cents[] =>
  world.movements
    .filter(each => each.order_id === order_id && each.kind === MoneyKind.subsidy)
    .map(each => each.amount);
/** What the platform has paid of an order, unless it has that back. */
export const shareOf = (order: MallOrder): Cents => shareMoves(order).reduce((sum, amount) => sum + amount, 0);
/** What it has back of it. */
export const shareBackOf = (order: MallOrder): Cents =>
  shareMoves(order).reduce((sum, amount) => sum - Math.min(0, amount), 0);
/** What the buyer has paid of the order's price. */
export const paidBy = (order: MallOrder): Cents => amountOf(order) - shareOf(order) - shareBackOf(order);

/**
 * After a refund: takes back what the platform had paid, so that the buyer gets no more than he has paid. When the whole order
 * was refunded, its card and credits can be used again.
 */
export function takeShareBack(order: MallOrder): void {
  const {order_id, member_id} = order;
  const paid = amountOf(order) - shareOf(order);
  const more = Math.max(0, returnedOf(order) + order.refunded - paid);
  moveMoney(findMember(member_id)!, MoneyKind.subsidy, -more, '花材平台抵扣退回', '优惠券和抵扣金', order_id);
  if (!isUndone(order)) return;
  for (const card of world.member_cards)
    if (card.spent_on === order_id) Object.assign(card, {used: false, spent_on: ''});
  for (const credit of world.credits) if (credit.spent_on === order_id) credit.spent_on = '';
}
