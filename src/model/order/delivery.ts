import {dateYMD, isOn} from '../../util';
import {DeliverType} from './codes';
import type {Order} from './records';

const DAY = 86400000;

/** A delivery date as people say it: 今天, 明天, else 7月8日; what stands behind the date stays as it is. */
export function deliveryWhen(text = '', now = Date.now()): string {
  const [date = '', ...rest] = text.split(' ');
  const [, month, day] = /^\d{4}-(\d\d)-(\d\d)$/.exec(date) ?? [];
  if (!month) return text;
  const near = ['今天', '明天', '后天'][[0, 1, 2].findIndex(days => dateYMD(now + days * DAY) === date)];
  return [near ?? `${Number(month)}月${Number(day)}日`, ...rest].join(' ');
}

/** The same where a word like 送达 follows, which the slot for any time of the day has in it already. */
export const deliveryTime = (text = '', now?: number): string => deliveryWhen(text, now).replace(/ 当天送达$/, '');

/** When shops open, and what the words for a part of the day begin with. */
const OPENING = 9;
const PARTS: Record<string, number> = {上午: OPENING, 下午: 12, 晚上: 18};

/**
 * When a rider should fetch flowers that are due then, so that they arrive in time and not before: as the span begins, or an
 * hour before an exact time. Nothing for a text that names no day.
 */
export function pickupMoment(due = ''): Date | undefined {
  const [date = '', rest = ''] = due.split(' ');
  const day = /^(\d{4})-(\d\d)-(\d\d)$/.exec(date)?.slice(1).map(Number);
  if (!day) return undefined;
  const [, hour, minute = 0] = /^(\d\d?)(?::(\d\d))?/.exec(rest) ?? [];
  const isExact = /^\d\d?:\d\d$/.test(rest);
  return new Date(
    day[0]!,
    day[1]! - 1,
    day[2],
    Number(hour ?? PARTS[rest] ?? OPENING) - Number(isExact),
    Number(minute),
  );
}

/** What follows the date of a row: a subscription begins then, and all its deliveries are taken with it. */
export const deliveryWord = ({is_baoyue, baoyue_list}: Order) =>
  isOn(is_baoyue) && baoyue_list?.length ? `起送，共${baoyue_list.length}次` : '送达';

/** Today, as far as the text names a day. */
export const isDueToday = (text = '', now = Date.now()) => {
  const [date] = /^\d{4}-\d\d-\d\d/.exec(text) ?? [];
  return !date || date === dateYMD(now);
};

/** The receiver fetches the flowers. */
export const isPickUp = ({deliver_type}: Pick<Order, 'deliver_type'>) => String(deliver_type) === DeliverType.pickUp;
