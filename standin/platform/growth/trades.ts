import {OrderState} from '../../../src/model/order';
import type {Cents} from '../members/records';
import {DAY, HOUR, now, world} from '../world';

/** A finished order, as far as rankings know it: who made the flowers for whom. */
export interface Trade {
  to_id: string;
  member_id: string;
  amount: Cents;
  /** Unix seconds. */
  time: number;
}

/** How many orders each of the shops that nobody plays has finished lately, and for whom they worked. */
const volumes = [44, 31, 6, 0, 27, 12, 18, 9, 4, 15, 38, 7];
const dealers = ['10002', '10028', '10031', '10010', '10024', '10001', '10022'];
export const seedTrades = (start: number): Trade[] =>
  volumes.flatMap((count, shop) =>
    Array.from({length: count}, (_, at) => ({
      to_id: String(10021 + shop),
      member_id: dealers[(shop * 3 + at) % dealers.length]!,
      amount: 9800 + ((shop * 37 + at * 53) % 200) * 100,
      time: start - (shop + 1) * HOUR - Math.floor((at * 100 * DAY) / count),
    })),
  );

/** All finished orders. */
export const allTrades = (): Trade[] => [
  ...world.trades,
  ...world.orders
    .filter(({order_state}) => order_state === OrderState.finished)
    .map(({to_id, member_id, order_amount, finished_at}) => ({
      to_id,
      member_id,
      amount: order_amount,
      time: finished_at,
    })),
];

/** Orders that a shop has taken within so many days. */
export const ordersTaken = (memberId: string, days: number): number => {
  const since = now() - days * DAY;
  return (
    world.orders.filter(({to_id, taken_at}) => to_id === memberId && taken_at > since).length +
    world.trades.filter(({to_id, time}) => to_id === memberId && time > since).length
  );
};
