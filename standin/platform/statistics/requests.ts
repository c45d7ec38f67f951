/*
 * Answers the statistics screens: it reads period and kind from the call, has the figures computed
 * for whoever asks, and formats them as texts. Two comparisons exist side by side: `withRatio`
 * adds the change in percent under `ratio_` names, `withDifference` the plain difference under
 * `_hb` names. Most periods come from `periodOf`, while the bill requests go by calendar month or
 * year and the weekly report by its own code. The handlers read the world and change nothing in
 * it.
 */
import {OrderState} from '../../../src/model/order';
import {entryOf} from '../../../src/util';
import {type Call, done, type HandlersOf, page, type Row} from '../answers';
import {placeInCity} from '../growth/ranking';
import {standing} from '../members/standing';
import {yuan} from '../money/account';
import type {Order} from '../orders/records';
import {pictureUrl} from '../pictures';
import {inSameCity, placeName} from '../places/tree';
import {hadPriority} from '../promotion/priority';
import {dateText, flag, shopOf, startOfDay, world} from '../world';
import {
  calendar,
  compared,
  days,
  type Figures,
  moneyFigures,
  movementsOf,
  orderFigures,
  type Period,
  previous,
  ratio,
  slices,
  within,
} from './figures';

/** By its days, else by the code of the period: today, yesterday, seven and thirty days. */
function periodOf({text}: Call): Period {
  // Two pairs of parameter names are accepted for the same days. If only one end is given, the
  // days are ignored and `date_type` decides.
  const first = text('start_time') || text('start_date');
  const last = text('end_time') || text('end_date');
  if (first && last) return days(first, last);
  // Offsets in days from today, the end excluded: code 3 runs from six days ago to the start of
  // tomorrow, seven days with today. Code 1, a missing code and an unknown one all mean today.
  const [from, to] = {2: [-1, 0], 3: [-6, 1], 4: [-29, 1]}[text('date_type')] ?? [0, 1];
  return {from: startOfDay(from), to: startOfDay(to)};
}

const withRatio = (now: Figures, before: Figures) => compared(now, before, name => `ratio_${name}`, ratio);
const difference = (now: number, before: number) => String(now - before);
const differenceInYuan = (now: number, before: number) => yuan(now - before);

function released(call: Call): Row {
  const period = periodOf(call);
  const figures = (of: Period) => orderFigures(call.me.member_id, 'member_id', of);
  return withRatio(figures(period), figures(previous(period)));
}

// The outside short-video shop and its group-buy coupons.
const CHANNEL = ['22', '23'];
type Kind = (memberId: string, isIn: (time: number) => boolean) => Order[];
/**
 * Builds a lookup from a test and the moment that dates the order, so that kinds can share the
 * channel filter and yet go by different times.
 */
const onChannel = (test: (order: Order, memberId: string) => boolean, time: (order: Order) => number): Kind => {
  return (memberId, isIn) =>
    world.orders.filter(order => CHANNEL.includes(order.order_source) && test(order, memberId) && isIn(time(order)));
};
const taken = onChannel(
  ({to_id, taken_at}, memberId) => to_id === memberId && taken_at > 0,
  ({taken_at}) => taken_at,
);
/** Orders behind the figures of the channel, by the codes of the record lists. */
const channelOrders: Record<string, Kind> = {
  // Coupons written off.
  1: (memberId, isIn) => {
    // Goes by the time of the write-off, not of the order, and does not ask for the channel. The
    // set makes an order with several coupons written off count once.
    const written = new Set(
      world.write_offs
        .filter(({member_id, cancelled, time}) => member_id === memberId && !cancelled && isIn(time))
        .map(({order_id}) => order_id),
    );
    return world.orders.filter(({order_id}) => written.has(order_id));
  },
  // Supported by the platform.
  2: (memberId, isIn) => taken(memberId, isIn).filter(({is_problem_order}) => is_problem_order),
  // Assigned and refused; not answered in time; assigned at all.
  3: onChannel(
    ({refused_by}, memberId) => refused_by === memberId,
    ({paid_at}) => paid_at,
  ),
  4: onChannel(
    ({order_type, order_state, to_id}, memberId) =>
      order_type === '1' && order_state === OrderState.expired && to_id === memberId,
    ({expires_at}) => expires_at,
  ),
  5: onChannel(
    ({order_type, to_id, refused_by}, memberId) =>
      (order_type === '1' && to_id === memberId) || refused_by === memberId,
    ({paid_at}) => paid_at,
  ),
};
const amount = (orders: Order[]) => orders.reduce((sum, {order_amount}) => sum + order_amount, 0);

function channelFigures(memberId: string, period: Period): {total: Figures; other: Figures} {
  const isIn = within(period);
  const orders = taken(memberId, isIn);
  // Uses the same table as `dy_count_get_order_list`, so a count and the list behind it agree for
  // the same period. Kind 5 takes in refused orders by `refused_by` as well, so they still count
  // when `to_id` is no longer the member.
  const count = (kind: number) => channelOrders[kind]!(memberId, isIn).length;
  return {
    total: {
      counts: {all_count: orders.length},
      sums: {
        all_money: amount(orders),
        avg_money: orders.length ? Math.round(amount(orders) / orders.length) : 0,
      },
    },
    other: {
      counts: {
        appoint_order: count(5),
        online_order: count(1),
        refuse_order: count(3),
        timeout_order: count(4),
        support_order: count(2),
      },
      sums: {},
    },
  };
}
/**
 * Two passes, because differences of counts are whole numbers and those of sums are yuan. Each
 * pass empties the other half, so a value is not written in the wrong format.
 */
const withDifference = (now: Figures, before: Figures) => ({
  ...compared({...now, sums: {}}, {...before, sums: {}}, name => `${name}_hb`, difference),
  ...compared({...now, counts: {}}, {...before, counts: {}}, name => `${name}_hb`, differenceInYuan),
});

/** Names of the older screen for the same figures. */
const orderDataNames: Record<string, string> = {
  order_amount: 'place_amount',
  order_count: 'place_count',
  accept_count: 'accept_count',
  refund_count: 'refund_count',
  accept_amount: 'accept_amount',
  refund_amount: 'refund_amount',
  accept_avg_amount: 'accept_avg_amount',
  refund_rate: 'refund_rate',
  avg_accept_time: 'avg_accept_time',
  avg_order_amount: 'place_avg_amount',
  profit: 'profit',
  profit_margin: 'profit_rate',
  three_amount: 'three_amount',
};

/**
 * The side is fixed when the handler table is built; the returned function then serves the calls.
 */
const orderData = (side: 'member_id' | 'to_id') => (call: Call) => {
  const period = periodOf(call);
  const renamed = (of: Period): Figures => {
    const {counts, sums} = orderFigures(call.me.member_id, side, of);
    // Takes from one half only the names it has: `order_count` is found in the counts as
    // `place_count` and skipped in the sums. Picking the halves separately keeps them apart for
    // the formatting in `withDifference`.
    const pick = (from: Record<string, number>) =>
      Object.fromEntries(
        Object.entries(orderDataNames).flatMap(([name, own]) => (own in from ? [[name, from[own]!]] : [])),
      );
    return {counts: pick(counts), sums: pick(sums)};
  };
  return done(withDifference(renamed(period), renamed(previous(period))) as Record<string, string>);
};

/**
 * Anything but '1', a missing type included, asks for expenses.
 */
const isIncome = (call: Call) => call.text('type') === '1';
/**
 * Cuts '2024-05' to '2024' for a year, and `calendar` tells the two by the missing month. An empty
 * text stays empty and leads to the current month.
 */
const inMonthOrYear = (call: Call) => call.text('year_month').slice(0, call.text('is_year') === '1' ? 4 : 7);

/** Sums over the orders and the movements of whoever asks. */
export const statisticHandlers: HandlersOf = {
  member_caiwu_count_get_manage_sum_data(call) {
    const figures = released(call);
    // Here `avg_order_amount` repeats the average of the accepted orders, whereas `orderDataNames`
    // gives that name to the average of the placed ones.
    return done({
      ...figures,
      avg_order_amount: figures.accept_avg_amount,
      ratio_avg_order_amount: figures.ratio_accept_avg_amount,
    });
  },
  member_caiwu_count_get_deal_data: call => done(released(call)),
  /** How a figure divides among the shops outside that the orders came from. */
  member_caiwu_count_get_manage_source_data(call) {
    const isIn = within(periodOf(call));
    const sources = new Map<string, number>();
    for (const {member_id, paid_at, order_source_str, order_amount, sales_price} of world.orders) {
      if (member_id !== call.me.member_id || !paid_at || !isIn(paid_at)) continue;
      // Each order adds 1 or its amount in yuan, depending on the type. With an unknown type the
      // sources are still listed, with a value of 0.
      const value = {place_count: 1, place_amount: order_amount / 100, sale_amount: sales_price / 100}[
        call.text('type')
      ];
      // Orders without a source are gathered under one label instead of an empty title.
      const source = order_source_str || 'Zinquo下单';
      sources.set(source, (sources.get(source) ?? 0) + (value ?? 0));
    }
    return done([...sources].map(([title, value]) => ({title, order_val: String(value)})));
  },
  /**
   * `type` names the figure: one of the released orders, with "store_" of the taken ones, or `income_amount` and
   * `paid_amount` of the balance.
   */
  member_caiwu_count_get_trend_data(call) {
    const {member_id} = call.me;
    // 'store_accept_amount' splits into the prefix and `accept_amount`; without the prefix `store`
    // is undefined and the released orders are meant.
    const [, store, name = ''] = /^(store_)?(.*)/.exec(call.text('type')) ?? [];
    const valueIn = (period: Period) => {
      if (name === 'income_amount' || name === 'paid_amount')
        return yuan(moneyFigures(member_id, name === 'income_amount', period).sums.total_amount);
      const {counts, sums} = orderFigures(member_id, store ? 'to_id' : 'member_id', period);
      // Accepts the older names as well: `order_amount` becomes `place_amount`, and a name not in
      // the table is used as it stands. One found in neither half gives a zero amount.
      const known = orderDataNames[name] ?? name;
      return known in counts ? String(counts[known]) : yuan(sums[known] ?? 0);
    };
    return done(slices(periodOf(call)).map(({label, period}) => ({date: label, value: valueIn(period)})));
  },

  member_order_count_member_order_data: orderData('member_id'),
  member_order_count_store_order_data: orderData('to_id'),
  dy_count_get_manage_data(call) {
    const period = periodOf(call);
    const now = channelFigures(call.me.member_id, period);
    const before = channelFigures(call.me.member_id, previous(period));
    return done({
      total_data: withDifference(now.total, before.total),
      other_data: withDifference(now.other, before.other),
    });
  },
  dy_count_get_chart_data(call) {
    const {from, to} = periodOf(call);
    const points: Row[] = [];
    // One point for every day, also for days without orders, whatever the length of the period;
    // unlike the trend above it does not widen its steps.
    for (let time = from; time < to; time = startOfDay(1, time)) {
      const {total, other} = channelFigures(call.me.member_id, {from: time, to: startOfDay(1, time)});
      const {online_order, support_order, refuse_order, timeout_order, appoint_order} = other.counts;
      // The order of this list is the meaning of `type`, which counts from 1: '3' picks index 2,
      // `online_order`. Moving an entry changes what the chart shows; a number outside the list
      // gives '0'.
      const values = [
        yuan(total.sums.all_money),
        total.counts.all_count,
        online_order,
        support_order,
        refuse_order,
        timeout_order,
        appoint_order,
        yuan(total.sums.avg_money),
      ];
      points.push({date: dateText(time, 10), all_data: String(values[call.number('type', 1) - 1] ?? 0)});
    }
    return done(points);
  },
  dy_count_get_order_list(call) {
    // A type without an entry gives an empty list, not an error.
    const kind = entryOf(channelOrders, call.text('type'));
    const orders = kind?.(call.me.member_id, within(periodOf(call))) ?? [];
    // Sorting in place is harmless to the world, because every kind returns a freshly filtered
    // array. The newest orders come first.
    const {list} = page(
      call,
      orders.sort((a, b) => b.add_time - a.add_time),
      ({order_id, area_info, receive_address, goods, order_amount, add_time}) => ({
        order_id,
        area_info,
        receive_address,
        goods_image: goods[0] ? pictureUrl(goods[0].images[0]!) : '',
        goods_desc: goods[0]?.material ?? '',
        order_amount: yuan(order_amount),
        order_add_time: dateText(add_time),
      }),
    );
    return done(list);
  },

  /** `is_year` '1': the whole year. */
  member_caiwu_count_get_bill_core_data(call) {
    // The month or year asked for and the one before it by the calendar, so March is compared with
    // the whole of February despite their lengths.
    const [now, before] = [0, 1].map(back =>
      moneyFigures(call.me.member_id, isIncome(call), calendar(inMonthOrYear(call), back)),
    );
    return done(withRatio(now!, before!));
  },
  member_caiwu_count_get_bill_rank_data(call) {
    const titles = new Map<string, number>();
    // Uses the same period and the same test of the sign as `moneyFigures`, so the ranking adds up
    // to `total_amount` of the core data.
    for (const {title, amount} of movementsOf(call.me.member_id, calendar(inMonthOrYear(call))))
      if (amount > 0 === isIncome(call)) titles.set(title, (titles.get(title) ?? 0) + Math.abs(amount));
    return done([...titles].sort(([, a], [, b]) => b - a).map(([title, sum]) => ({title, amount: yuan(sum)})));
  },

  /** `week_month` '1' the last seven days, '2' the last thirty; `type` lists them by day ('0') or by area. */
  member_order_count_weekly_report(call) {
    const {me} = call;
    const shop = shopOf(me.member_id);
    // Six days back up to the start of tomorrow makes seven days with today, and 29 makes thirty.
    const period = {from: startOfDay(call.text('week_month') === '2' ? -29 : -6), to: startOfDay(1)};
    // Paid orders of other members in the shop's city stand for what was offered to it, whoever
    // took them in the end.
    const pushed = world.orders.filter(
      order => order.member_id !== me.member_id && within(period)(order.paid_at) && inSameCity(order, shop),
    );
    // Priority is judged at the moment of payment, not as it stands now; the rest of `pushed`
    // counts as general.
    const first = pushed.filter(order => hadPriority(me.member_id, order, order.paid_at));
    // Taken orders need not come from the shop's own city, so `accept_count` is not a part of
    // `total_push_num`.
    const own = world.orders.filter(({to_id, taken_at}) => to_id === me.member_id && within(period)(taken_at));
    const count = (orders: Order[], keyOf: (order: Order) => string) => {
      const counts = new Map<string, number>();
      for (const order of orders) counts.set(keyOf(order), (counts.get(keyOf(order)) ?? 0) + 1);
      return counts;
    };
    const lost = count(
      pushed.filter(({order_state}) => order_state === OrderState.expired),
      ({area_id}) => placeName(area_id),
    );
    const byArea = call.text('type') === '1';
    // An offer belongs to the day of payment and an acceptance to the day of taking: an order paid
    // on Monday and taken on Wednesday adds to `push_num` on Monday and to `accept_num` on
    // Wednesday.
    const keyOf = (time: 'paid_at' | 'taken_at') => (order: Order) =>
      byArea ? placeName(order.area_id) : dateText(order[time], 10);
    // The rows below join the keys of both maps, with 0 where one lacks the key; a day with
    // neither has no row. Full dates are sorted before the year is cut from the title, which keeps
    // December ahead of January.
    const [offered, accepted] = [count(pushed, keyOf('paid_at')), count(own, keyOf('taken_at'))];
    return done({
      area_push: {
        total_push_num: String(pushed.length),
        vip_push_num: String(first.length),
        general_push_num: String(pushed.length - first.length),
        un_area: [...lost].map(([area_name, unaccept_count]) => ({area_name, unaccept_count})),
      },
      other_data: [...new Set([...offered.keys(), ...accepted.keys()])].sort().map(key => ({
        title: byArea ? key : key.slice(5),
        push_num: offered.get(key) ?? 0,
        accept_num: accepted.get(key) ?? 0,
      })),
      is_jst_open: flag(standing(me).priority),
      start_end_date: `${dateText(period.from, 10)} 至 ${dateText(period.to - 1, 10)}`,
      accept_count: String(own.length),
      accept_amount: yuan(amount(own)),
      week_top: String(placeInCity(me, 'to_id', period)),
    });
  },
};
