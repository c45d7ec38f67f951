/*
 * Works out what orders and movements in `world` came to within a period, and cuts and shifts the
 * periods themselves. Requests build a `Period`, pass it to `orderFigures` or `moneyFigures`, do
 * the same for the period before, and let `compared` turn both results into texts. Until that last
 * step values stay numbers: counts as they are, sums in hundredths. Nothing is cached or changed
 * here; every call filters the world's lists anew.
 */
import {OrderState} from '../../../src/model/order';
import type {Row} from '../answers';
import type {Cents} from '../members/records';
import {smallFees, yuan} from '../money/account';
import {MoneyKind, type Movement} from '../money/records';
import type {Order} from '../orders/records';
import {dateText, startOfDay, twoDigits, world} from '../world';

/** Unix seconds; the end does not belong to it. */
export interface Period {
  from: number;
  to: number;
}
/**
 * Because `from` belongs to the period and `to` does not, a moment on the border of two adjoining
 * periods counts in the later one alone.
 */
export const within =
  ({from, to}: Period) =>
  (time: number) =>
    time >= from && time < to;

/** What is counted, and what is measured in hundredths: money, and rates in percent. */
export interface Figures {
  counts: Record<string, number>;
  sums: Record<string, number>;
}

const total = <T>(rows: readonly T[], of: (row: T) => number) => rows.reduce((sum, row) => sum + of(row), 0);
/**
 * A rate in hundredths of a percent: 1 of 8 gives 1250, which is printed like money as 12.50. An
 * empty whole gives 0 instead of dividing by zero.
 */
const share = (part: number, whole: number) => (whole ? Math.round((part / whole) * 10000) : 0);
const mean = (sum: number, count: number) => (count ? Math.round(sum / count) : 0);

/** When the money of a cancelled or refunded order went back. */
function returnTimes(): Map<string, number> {
  const back = new Map<string, number>();
  // A positive amount under the expense kind is money returned. If an order has several such
  // movements, the last in the list sets the time.
  for (const {order_id, amount, kind, time} of world.movements)
    if (order_id && amount > 0 && kind === MoneyKind.expense) back.set(order_id, time);
  return back;
}

/** What a member's orders came to: those that it has released, or those that it has taken. */
export function orderFigures(memberId: string, side: 'member_id' | 'to_id', period: Period): Figures {
  const isIn = within(period);
  const back = returnTimes();
  // Orders never paid count nowhere, not even as cancelled.
  const own = world.orders.filter(order => order[side] === memberId && order.paid_at);
  // Every group goes by its own moment: placed by payment, accepted by taking, cancelled and
  // refunded by the return of the money. An order paid yesterday and cancelled today therefore
  // counts as placed yesterday and as cancelled today.
  const placed = own.filter(({paid_at}) => isIn(paid_at));
  const accepted = own.filter(({taken_at}) => isIn(taken_at));
  // An order without a return gets time 0, which lies before any period of interest.
  const wentBack = own.filter(({order_id}) => isIn(back.get(order_id) ?? 0));
  const cancelled = wentBack.filter(({order_state}) =>
    [OrderState.cancelled, OrderState.expired].includes(order_state),
  );
  const refunded = wentBack.filter(order => order.refunded > 0);
  const orders = new Map(own.map(order => [order.order_id, order]));
  // A case belongs to the period of its first step, the application; later steps do not move it.
  const applied = world.cases.filter(({order_id, steps}) => orders.has(order_id) && isIn(steps[0]?.time ?? 0));
  // Fees are recognised by the exact title of the movement. They are stored as negative amounts,
  // so the sign is turned to give a positive cost.
  const paid = (title: string) =>
    -total(
      world.movements.filter(entry => entry.member_id === memberId && entry.title === title && isIn(entry.time)),
      ({amount}) => amount,
    );

  const amountOf = ({order_amount}: Order) => order_amount;
  const place_amount = total(placed, amountOf);
  const accept_amount = total(accepted, amountOf);
  const cancel_amount = total(cancelled, amountOf);
  const refund_amount = total(refunded, order => order.refunded);
  const waybill_amount = paid(smallFees.waybill_identify);
  const ptl_amount = paid(smallFees.dyds_ptl);
  const sale_amount = total(placed, ({sales_price}) => sales_price);
  // Sales less fees and the price of the orders, plus what came back. With sales of 15000, a
  // waybill fee of 200 and orders for 10000 it is 4800; it can be negative, which `ratio` has to
  // cope with.
  const profit = sale_amount - waybill_amount - ptl_amount - place_amount + refund_amount + cancel_amount;
  return {
    counts: {
      place_count: placed.length,
      accept_count: accepted.length,
      cancel_count: cancelled.length,
      apply_refund_count: applied.length,
      refund_count: refunded.length,
    },
    sums: {
      place_amount,
      place_avg_amount: mean(place_amount, placed.length),
      accept_amount,
      accept_avg_amount: mean(accept_amount, accepted.length),
      cancel_amount,
      apply_refund_amount: total(applied, ({amount}) => amount),
      refund_amount,
      refund_rate: share(refunded.length, accepted.length),
      waybill_amount,
      ptl_amount,
      other_amount: waybill_amount + ptl_amount,
      sale_amount,
      profit,
      profit_rate: share(profit, sale_amount),
      // In minutes.
      avg_accept_time: mean(
        total(accepted, ({paid_at, taken_at}) => ((taken_at - paid_at) / 60) * 100),
        accepted.length,
      ),
      three_amount: total(
        placed.filter(({seller_order}) => seller_order),
        amountOf,
      ),
    },
  };
}

/** What a member pays the platform itself for. */
export const services = new Set([smallFees.waybill_identify, smallFees.dyds_ptl, '优先抢单', '竞价霸榜']);

/** What came in, or what went out, and for what. The parts add up to the total. */
export function moneyFigures(memberId: string, isIncome: boolean, period: Period): Figures {
  // `movementsOf` is a constant declared further down; that works because this function runs only
  // after the module has loaded.
  const own = movementsOf(memberId, period);
  // Picks movements by sign first, then by the test, and returns a positive sum. `income` can be
  // turned against the direction asked for, as the withdrawals do: 30000 out and 10000 refused by
  // the bank leave 20000.
  const sum = (test: (entry: Movement) => boolean, income = isIncome): Cents =>
    Math.abs(
      total(
        own.filter(entry => entry.amount > 0 === income && test(entry)),
        ({amount}) => amount,
      ),
    );
  const {recharge, income, withdrawal, expense, deposit, packet} = MoneyKind;
  // A bonus is told by its kind or by its title. The titled ones are kept out of
  // `recharge_amount`, else a recharge bonus would be counted twice.
  const isBonus = ({kind, title}: Movement) => kind === packet || title === '充值红包';
  const material = new Set(world.mall_orders.map(({order_id}) => order_id));
  // Deposits stay deposits even when their id is that of a material order.
  const isMall = ({order_id, kind}: Movement) => material.has(order_id) && kind !== deposit;
  const isAcademy = ({title}: Movement) => title.includes('学院');
  const isOwn = (entry: Movement) => !isMall(entry) && !isAcademy(entry);
  const total_amount = sum(() => true);
  const parts: Record<string, Cents> = isIncome
    ? {
        recharge_amount: sum(entry => entry.kind === recharge && !isBonus(entry)),
        order_amount: sum(entry => entry.kind === income && isOwn(entry)),
        refund_amount: sum(({kind}) => kind === expense),
        hc_amount: sum(entry => entry.kind !== expense && isMall(entry)),
        hy_amount: sum(entry => entry.kind !== expense && isAcademy(entry)),
        bonus_amount: sum(isBonus),
      }
    : {
        // What came back because the bank refused it has not been withdrawn.
        cash_amount: Math.max(0, sum(({kind}) => kind === withdrawal) - sum(({kind}) => kind === withdrawal, true)),
        // Riders, and what a shop has to give back, are no orders.
        order_pay_amount: sum(
          entry => entry.kind === expense && !!entry.order_id && isOwn(entry) && !/^(配送|售后)/.test(entry.title),
        ),
        add_deposit_amount: sum(({kind}) => kind === deposit),
        hc_amount: sum(isMall),
        hy_amount: sum(isAcademy),
        service_amount: sum(({title}) => services.has(title)),
      };
  // Whatever no part claimed lands here, which is why the parts always add up: a total of 10000
  // with parts of 9000 leaves 1000. A new part must not overlap with an existing one, or this
  // remainder shrinks by the overlap.
  const other_amount = total_amount - total(Object.values(parts), amount => amount);
  return {counts: {}, sums: {total_amount, ...parts, other_amount}};
}

export const movementsOf = (memberId: string, period: Period): Movement[] => {
  const isIn = within(period);
  return world.movements.filter(({member_id, time}) => member_id === memberId && isIn(time));
};

/** The figures as texts, each with what has become of it since the period before. */
export function compared(
  now: Figures,
  before: Figures,
  changeName: (name: string) => string,
  change: (now: number, before: number) => string,
): Row {
  const row: Row = {};
  for (const kind of ['counts', 'sums'] as const)
    for (const [name, value] of Object.entries(now[kind])) {
      // The change is computed from the raw numbers, not from the texts, and a name that the
      // earlier figures lack counts as 0. Names found only in `before` are dropped.
      row[name] = kind === 'counts' ? String(value) : yuan(value);
      row[changeName(name)] = change(value, before[kind][name] ?? 0);
    }
  return row;
}
/** In percent of what it was. */
export const ratio = (now: number, before: number): string =>
  before ? (((now - before) / Math.abs(before)) * 100).toFixed(2) : now ? '100.00' : '0';

const dayOf = (text: string) => {
  // A text without a day means the first of its month. Months of `Date` start at 0, hence the
  // subtraction.
  const [year, month, day = 1] = text.split('-').map(Number);
  return Math.floor(new Date(year, month - 1, day).getTime() / 1000);
};
/** From one day to another, both included. */
export const days = (first: string, last: string): Period => ({
  from: startOfDay(0, dayOf(first)),
  to: startOfDay(1, dayOf(last)),
});
/** A month as "2024-05", a year as "2024"; this month without a text. */
export function calendar(text: string, back = 0): Period {
  const [year, month] = (text || dateText(Date.now() / 1000, 7)).split('-').map(Number);
  // `Date` carries months over the turn of the year: '2024-01' with `back` 1 runs from December
  // 2023 to the start of January 2024. With a year alone `month` is undefined and the steps are
  // years.
  const at = (ahead: number) =>
    Math.floor((month ? new Date(year, month - 1 + ahead) : new Date(year + ahead, 0)).getTime() / 1000);
  return {from: at(-back), to: at(1 - back)};
}
/** As long as the period, and just before it. */
export const previous = ({from, to}: Period): Period => ({from: from - (to - from), to: from});

/** A day by hours, up to two months by days, longer by months. */
export function slices({from, to}: Period): {label: string; period: Period}[] {
  const found: {label: string; period: Period}[] = [];
  // Rounded, so that a day of 23 or 25 hours at a clock change still counts as one.
  const length = Math.round((to - from) / 86400);
  // Has to return a later time than it was given, or the loop below would not end. A single day
  // advances in steps of two hours, giving twelve slices.
  const next = (time: number) => {
    const at = new Date(time * 1000);
    if (length <= 1) return time + 2 * 3600;
    if (length <= 62) return startOfDay(1, time);
    return Math.floor(new Date(at.getFullYear(), at.getMonth() + 1).getTime() / 1000);
  };
  for (let time = from; time < to; time = next(time)) {
    const text = dateText(time, 16);
    const label =
      length <= 1
        ? `${twoDigits(new Date(time * 1000).getHours())}:00`
        : length <= 62
          ? text.slice(5, 10)
          : text.slice(0, 7);
    // The last slice is cut at the end of the period, and the first starts where the period does.
    // From 15 January to 20 April there are four slices, the outer two being partial months.
    found.push({label, period: {from: time, to: Math.min(to, next(time))}});
  }
  return found;
}
