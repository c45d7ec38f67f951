import {NativeApi} from '../host/NativeApi';
import * as s from '../style';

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
const twoDigits = (day: string) =>
  day
    .split('-')
    .map(part => String(Number.parseInt(part, 10)).padStart(2, '0'))
    .join('-');

/** Opens the phone's picker for a range of days. Dismissed, it never answers. */
export const chooseDays = ({earliest, latest, colour = s.colorTheme}: Limits = {}): Promise<Days> =>
  new Promise(resolve => {
    const done = ({start, end}: Days) => resolve({start: twoDigits(start), end: twoDigits(end)});
    if (earliest && latest) NativeApi.chooseDays(colour, moment(latest), moment(earliest), done);
    else NativeApi.chooseDaysWithThemeColor(colour, done);
  });

/** Days from now, for bounds. */
export const daysAhead = (days: number): Date => new Date(Date.now() + days * 86400000);

/** How many days the range holds. */
export const countDays = ({start, end}: Days): number =>
  Math.round((Date.parse(`${end}T00:00:00Z`) - Date.parse(`${start}T00:00:00Z`)) / 86400000) + 1;
