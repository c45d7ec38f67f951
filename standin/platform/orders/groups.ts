/*
 * Sorts orders into the groups and chips of both sides' lists through predicates that look at one
 * order at a time. Small tests built by `state` and `photo` fill two tables, one for each side.
 * `releasedIn` turns a group and chip of the releasing table into a single predicate, while
 * `filtered` narrows a list by the sent fields and `sorted` puts it in order. Orders are only read
 * here, so a group follows from an order's current fields and nothing has to be updated when its
 * state changes.
 */
import {awaitsPhotoReview, OrderState, OrderStates} from '../../../src/model/order';
import {cents} from '../money/account';
import {far} from '../places/spots';
import {DAY, now, startOfDay} from '../world';
import {isMadeElsewhere} from './flow';
import type {Order} from './records';

type Fits = (order: Order) => boolean;
/**
 * Matches by exact state string, so a call without states matches no order.
 */
const state =
  (...states: string[]): Fits =>
  ({order_state}) =>
    states.includes(order_state);
const making = state(OrderState.taken);
/**
 * The photo status counts only while the order is in the taken state; a status left on an order
 * that has moved on no longer puts it under a photo chip.
 */
const photo =
  (status: string): Fits =>
  order =>
    making(order) && order.examine_status === status;
/**
 * This test and the next two split the taken orders without overlap. The photo comes first: an
 * order with `receive_way` '2' that awaits its photo review is found here, and under `pickUp` only
 * once that review no longer holds it.
 */
export const awaitsPhoto: Fits = order => making(order) && awaitsPhotoReview(order);
const pickUp: Fits = order => making(order) && !awaitsPhoto(order) && order.receive_way === '2';
/**
 * The remainder of the taken orders, so a further special case has to be excluded here too, or its
 * orders would show up twice.
 */
const made: Fits = order => making(order) && !awaitsPhoto(order) && !pickUp(order);
/** Never paid, or never taken. */
const expired =
  (paid: boolean): Fits =>
  order =>
    order.order_state === OrderState.expired && !!order.paid_at === paid;
/** What the releaser delivered himself has no shop to review. */
export const reviewed: Fits = order => !!order.review || order.to_id === '0';

/** A group's chips: the code that is asked for, and the field of the counts that holds its number. */
interface Group {
  /**
   * Applies when no chip is asked for.
   */
  fits: Fits;
  /**
   * A chip's test replaces the group's and is not combined with it. Chip 202 of group 9 therefore
   * finds withdrawn orders, though the group's own test leaves them out.
   */
  chips: Record<string, [fits: Fits, count?: string]>;
}
/** The releasing side. '40', '300' and '3' are asked as parts of group "2". */
export const releasing: Record<string, Group> = {
  11: {
    // Defined by exclusion, so a state that is not listed as unpublished lands here. This is also
    // the group that `releasedIn` falls back on.
    fits: order => !state(...OrderStates.unpublished)(order),
    chips: {},
  },
  9: {
    fits: state(OrderState.complete, OrderState.incomplete, OrderState.imported),
    chips: {
      200: [state(OrderState.complete)],
      201: [state(OrderState.incomplete)],
      202: [state(OrderState.withdrawn)],
      22: [state(OrderState.imported)],
    },
  },
  2: {
    fits: state(OrderState.toPay, ...OrderStates.assigned),
    chips: {
      25: [state(OrderState.toPay), 'pending_pay_count'],
      45: [state(OrderState.toCooperating), 'he_wait_count'],
      50: [state(OrderState.toAssigned), 'received_received_count'],
      40: [order => order.order_state === OrderState.open && order.order_type !== '3'],
      300: [order => order.order_state === OrderState.open && order.order_type === '3'],
      3: [state(OrderState.expired)],
    },
  },
  3: {
    fits: state(...OrderStates.underWay),
    chips: {
      499: [photo('1'), 'reviewed_uploaded_count'],
      500: [photo('2'), 'reviewed_count'],
      501: [photo('4'), 'reviewed_err_count'],
      53: [pickUp, 'mentioned_count'],
      55: [made, 'accepted_count'],
      60: [state(OrderState.onTheWay), 'distribution_count'],
      70: [state(OrderState.delivered), 'confirmed_count'],
    },
  },
  4: {
    fits: state(...OrderStates.afterSale),
    chips: {
      5: [state(OrderState.refundAsked), 'refund_progress_count'],
      6: [state(OrderState.refundRefused), 'noagree_refund_count'],
      7: [state(OrderState.refunded), 'succ_refund_count'],
      11: [state(OrderState.appeal), 'appeal_count'],
      12: [state(OrderState.appealDone), 'completion_count'],
    },
  },
  5: {
    fits: state(OrderState.finished, OrderState.cancelled),
    chips: {
      199: [order => order.order_state === OrderState.finished && !reviewed(order), 'tobe_evaluated_count'],
      200: [order => order.order_state === OrderState.finished && reviewed(order)],
      1: [state(OrderState.cancelled)],
    },
  },
};
/** Orders of one group and chip; `expireType` '1' was not taken, '2' not paid. */
export function releasedIn(group: string, chip: string, expireType = ''): Fits {
  // An unknown group gives group 11 instead of an error.
  const {fits, chips} = releasing[group] ?? releasing[11];
  // Empty and '0' both mean the whole group. A code that the group doesn't list is read as an
  // order state: group 11 has no chips, so chip '60' there finds orders whose state is '60'.
  const chosen = chip && chip !== '0' ? (chips[chip]?.[0] ?? state(chip)) : fits;
  // With an `expireType` the order must also be expired. '1' asks for those with a payment time,
  // any other non-empty value for those without.
  return expireType ? order => chosen(order) && expired(expireType === '1')(order) : chosen;
}

/** What the shop has to do itself, unless it has passed the order on. */
const own =
  (fits: Fits): Fits =>
  order =>
    fits(order) && !isMadeElsewhere(order);
/** The receiving side: groups with the chips that the lists show. */
export const receiving: Record<string, {fits: Fits; chips: [name: string, code: string, fits: Fits][]}> = {
  11: {
    fits: state(...OrderStates.assigned, ...OrderStates.underWay, OrderState.finished, ...OrderStates.afterSale),
    chips: [
      ['待接收', '50', state(...OrderStates.assigned)],
      ['待配送', '55', own(made)],
      ['配送中', '60', state(OrderState.onTheWay)],
      ['待确认', '70', state(OrderState.delivered)],
      ['已完成', '80', state(OrderState.finished)],
    ],
  },
  3: {
    fits: own(awaitsPhoto),
    chips: [
      ['待上传花图', '499', own(photo('1'))],
      ['待审图', '500', own(photo('2'))],
      ['审图失败', '501', own(photo('4'))],
    ],
  },
  4: {fits: own(made), chips: []},
  5: {fits: own(pickUp), chips: []},
  9: {fits: order => order.order_state === OrderState.onTheWay && ['1', '4'].includes(order.sent_by), chips: []},
  6: {fits: order => order.order_state === OrderState.onTheWay && !['1', '4'].includes(order.sent_by), chips: []},
  10: {fits: state(OrderState.delivered), chips: []},
  7: {
    fits: state(...OrderStates.afterSale),
    chips: [
      ['退款中', '5', state(OrderState.refundAsked)],
      ['不同意退款', '6', state(OrderState.refundRefused)],
      ['退款成功', '7', state(OrderState.refunded)],
      ['申诉中', '11', state(OrderState.appeal)],
      ['申诉完成', '12', state(OrderState.appealDone)],
    ],
  },
  8: {fits: state(OrderState.finished), chips: []},
};

/** Finished for over three months: only in the history. */
export const past: Fits = ({finished_at}) => finished_at > 0 && finished_at < now() - 90 * DAY;

/** Filters that both sides' lists share, by the names either sends; `placedAt` is what its day filter asks about. */
export function filtered(
  orders: Order[],
  text: (name: string) => string,
  placedAt: (order: Order) => number = order => order.add_time,
): Order[] {
  const word = text('keyword') || text('search');
  const day = (name: string, end = false) => {
    // Only the first ten characters count, so a time after the date is ignored. Empty text becomes
    // year 0 and gives 0, which `between` reads as no bound.
    const [year, month, date] = text(name).slice(0, 10).split('-').map(Number);
    // An end day yields the midnight after it, because the upper bound is exclusive. `Date`
    // carries the overflow: 31 January plus one becomes 1 February. Division by 1000 gives the
    // seconds that orders are compared in.
    return year ? new Date(year, month - 1, date + (end ? 1 : 0)).getTime() / 1000 : 0;
  };
  // The lower bound is included, the upper is not, and 0 on either side leaves that side open.
  const between =
    (from: number, to: number, of: (order: Order) => number): Fits =>
    order =>
      (!from || of(order) >= from) && (!to || of(order) < to);
  // Each range is a function, so only the one asked for is worked out.
  const delivery: Record<string, () => Fits> = {
    // The extra second counts a delivery at exactly the closing midnight as today's; the next
    // range starts one second later, so no order is in both.
    1: () => between(startOfDay(), startOfDay(1) + 1, order => order.delivery_at),
    2: () => between(startOfDay(1) + 1, startOfDay(2) + 1, order => order.delivery_at),
    3: () => between(startOfDay(), startOfDay(7), order => order.delivery_at),
    // Without a lower bound, deliveries already overdue are included with those due in the next
    // hour.
    4: () => between(0, now() + 3600, order => order.delivery_at),
    5: () => between(day('delivery_date_start'), day('delivery_date_end', true) + 1, order => order.delivery_at),
  };
  const placed: Record<string, () => Fits> = {
    1: () => between(startOfDay(), 0, placedAt),
    2: () => between(startOfDay(-1), startOfDay(), placedAt),
    3: () => between(0, startOfDay(-1), placedAt),
    5: () => between(day('addtime_start'), day('addtime_end', true), placedAt),
  };
  const low = cents(text('min_money') || text('order_amount'));
  // Both amounts are inclusive, and an upper amount of 0 sets no limit.
  const high = cents(text('max_money') || text('order_amount_end'));
  // '2' keeps orders whose source is '2', '1' keeps all others, and any other value filters
  // nothing.
  const source = text('order_source_type');
  // Missing or unknown codes become a test that lets everything pass. The searched fields are
  // joined by line breaks so that a word cannot match across the end of one and the start of the
  // next.
  const fits: Fits[] = [
    delivery[text('delivery_type')]?.() ?? (() => true),
    placed[text('day_type')]?.() ?? (() => true),
    between(day('start_time'), day('end_time', true), order => order.finished_at),
    order => order.order_amount >= low && (!high || order.order_amount <= high),
    order => !['1', '2'].includes(source) || (order.order_source === '2') === (source === '2'),
    order =>
      !word ||
      [
        order.order_sn,
        order.order_id,
        order.receive_mobile,
        order.send_mobile,
        order.receive_name,
        order.goods[0]?.material,
      ]
        .join('\n')
        .includes(word),
  ];
  return orders.filter(order => fits.every(test => test(order)));
}

/** Sorting of both sides' lists by `status`; the fallback names the list's own first order. */
export function sorted(orders: Order[], status: string, x = '', y = ''): Order[] {
  const by: Record<string, (a: Order, b: Order) => number> = {
    date_desc: (a, b) => b.delivery_at - a.delivery_at,
    date_asc: (a, b) => a.delivery_at - b.delivery_at,
    trading_accept: (a, b) => b.taken_at - a.taken_at,
    distance_sort: (a, b) => far(a, x, y) - far(b, x, y),
    price_max: (a, b) => b.order_amount - a.order_amount,
    price_min: (a, b) => a.order_amount - b.order_amount,
    add_time: (a, b) => b.add_time - a.add_time,
  };
  // Sorts a copy, since `sort` would reorder the caller's array. Orders that compare equal keep
  // their incoming sequence.
  return [...orders].sort(by[status] ?? by.add_time);
}
/** Kilometres of the distance filter. */
export const reaches: Record<string, [from: number, to: number]> = {1: [0, 3], 2: [3, 10], 3: [10, 20], 4: [20, 1e6]};
