import {NativeApi} from '../host/NativeApi';
import {frontTheme} from '../navigation';
import * as s from '../style';
import {dateWithString, dateYMD} from '../util';

const DAY = 24 * 3600 * 1000;

/** First and last day, both included, as 2024-03-05. */
export interface Days {
  start: string;
  end: string;
}
interface Limits {
  /** Bounds of what can be picked; any day when absent. */
  earliest?: Date;
  latest?: Date;
  colour?: string;
}

/** The host counts in milliseconds on Android and in seconds on iOS. */
const moment = (date: Date) => String(s.isIOS() ? Math.floor(date.getTime() / 1000) : date.getTime());

/** Opens the phone's picker for a range of days. Dismissed, it never answers. */
export const chooseDays = ({earliest, latest, colour = frontTheme().color}: Limits = {}): Promise<Days> =>
  new Promise(resolve => {
    // The months and days of some phones have no leading zero.
    const done = (days: Days | null) => days && resolve({start: dateYMD(days.start), end: dateYMD(days.end)});
    if (earliest && latest) NativeApi.chooseDays(colour, moment(latest), moment(earliest), done);
    else NativeApi.chooseDaysWithThemeColor(colour, done);
  });

/** Days from now, for bounds. */
export const daysAhead = (days: number): Date => new Date(Date.now() + days * DAY);

/** Days that are worked out whenever they are read: while a screen is open, "today" becomes yesterday. */
export type Period = () => Days;
/** From one day to another, counted from today. */
export const period =
  (first: number, last = 0): Period =>
  () => ({start: dateYMD(daysAhead(first)), end: dateYMD(daysAhead(last))});

export function monthsAhead(months: number): Date {
  const day = new Date();
  // The last of a month may have no counterpart.
  const last = new Date(day.getFullYear(), day.getMonth() + months + 1, 0).getDate();
  return new Date(day.getFullYear(), day.getMonth() + months, Math.min(day.getDate(), last));
}

/** How many days the range holds. */
export const countDays = ({start, end}: Days): number =>
  Math.round((dateWithString(end).getTime() - dateWithString(start).getTime()) / DAY) + 1;
