/*
 * Works out a shop's figures for a span of days, placing each order on the day of its paid_at. The
 * supplier's orders in that span are picked once, and the totals, the ten best-selling goods and
 * the daily rows all come from that list. Sums stay plain numbers until yuan turns the total into
 * text.
 */
import type {goodsApi} from '../../../src/Page/Supplier/goods/api';
import {done, type HandlersOf} from '../answers';
import {yuan} from '../money/account';
import {DAY, dateText, startOfDay, world} from '../world';
import {openRefundOf} from './orderFlow';
import {incomeOf, isHeld, isUndone, soldPieces, worthOf} from './orderMoney';
import type {MallOrder} from './orderRecords';

/** What orders come to, without what went back to their buyers. */
const worth = (orders: readonly MallOrder[]) => yuan(orders.reduce((total, order) => total + worthOf(order), 0));
/** What their supplier has of that. */
const income = (orders: readonly MallOrder[]) => yuan(orders.reduce((total, order) => total + incomeOf(order), 0));
/**
 * An open request counts already, before any money has gone back.
 */
const hasRefund = (order: MallOrder) => order.refunded > 0 || !!openRefundOf(order);
/**
 * The open request takes the place of what was refunded and is not added to it: with 300 refunded
 * and 500 asked for, the order counts 500.
 */
const askedFor = (orders: readonly MallOrder[]) =>
  yuan(orders.reduce((total, order) => total + (openRefundOf(order)?.amount ?? order.refunded), 0));

/** The days from one to another, both included, as yyyy-MM-dd. */
function daysBetween(first: string, last: string): string[] {
  // The loop ends at 400 days, so a longer span gets rows for its first 400 only.
  const days: string[] = [];
  // Noon: a day of 23 or 25 hours is still one.
  for (let at = startOfDay(0, Date.parse(`${first}T12:00`) / 1000) + DAY / 2; days.length < 400; at += DAY) {
    const day = dateText(at, 10);
    // Text comparison is enough because yyyy-MM-dd sorts in calendar order. A last day before the
    // first gives an empty list.
    if (!(day <= last)) break;
    days.push(day);
  }
  return days;
}

/** How a wholesaler's shop does. */
export const figureHandlers: HandlersOf<typeof goodsApi> = {
  hcs_home_getBusinessData({me, text}) {
    const dayOf = ({paid_at}: MallOrder) => dateText(paid_at, 10);
    const [first, last] = [text('start_time'), text('end_time')];
    // Asking for the caller's own supplier_id first keeps a member without one from matching
    // orders that have none either.
    const sold = world.mall_orders.filter(
      order => me.supplier_id && order.supplier_id === me.supplier_id && dayOf(order) >= first && dayOf(order) <= last,
    );
    const pieces = new Map<string, {goods_name: string; goods_sales: number}>();
    // Undone orders add no pieces here, though they still count in all_order_num below.
    for (const order of sold.filter(order => !isUndone(order)))
      for (const line of order.goods) {
        const {goods_common_id, goods_name} = line;
        const sales = pieces.get(goods_common_id)?.goods_sales ?? 0;
        // The key is the item and not the spec, so the specs of one item add up, under the name on
        // the line read last.
        pieces.set(goods_common_id, {goods_name, goods_sales: sales + soldPieces(order, line)});
      }
    return done({
      business_data: {
        all_order_num: sold.length,
        all_order_price: worth(sold),
        order_wait_account: income(sold.filter(isHeld)),
        order_completed_account: income(sold.filter(order => !isHeld(order))),
      },
      goods_data: [...pieces.values()].sort((a, b) => b.goods_sales - a.goods_sales).slice(0, 10),
      analyze_data: daysBetween(first, last).map(day => {
        const orders = sold.filter(order => dayOf(order) === day);
        const refunds = orders.filter(hasRefund);
        // The rate is in whole percent: 1 refund among 3 orders gives 33. A day without orders
        // gives 0 instead of a division by zero.
        return {
          time_date: day.slice(5),
          all_order_num: orders.length,
          all_order_price: worth(orders),
          refund_order_num: refunds.length,
          refund_order_price: askedFor(refunds),
          refund_rate: orders.length ? Math.round((refunds.length / orders.length) * 100) : 0,
        };
      }),
    });
  },
};
