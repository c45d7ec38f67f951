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
