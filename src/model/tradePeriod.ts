import {twoDigits} from '../util';

/** A week of a month, by its number from 1; `value` names it to the servers. */
export interface PastRankWeek {
  title: string;
  value: number;
}
/** A month with its weeks that are over, the newest first; `value` is its year and month, "202405". */
export interface PastRankMonth {
  title: string;
  value: string;
  weeks: PastRankWeek[];
}
interface Period {
  from: Date;
  /** The first moment after it. */
  to: Date;
}

/** Weeks run from Monday to Sunday and belong to the month of their Monday. `month` counts from 1, and may lie outside the year. */
export function weekOfMonth(year: number, month: number, week: number): Period {
  const weekday = new Date(year, month - 1, 1).getDay() || 7;
  const monday = (weekday === 1 ? 1 : 9 - weekday) + 7 * (week - 1);
  return {from: new Date(year, month - 1, monday), to: new Date(year, month - 1, monday + 7)};
}
export const wholeMonth = (year: number, month: number): Period => ({
  from: new Date(year, month - 1, 1),
  to: new Date(year, month, 1),
});

function finishedWeeks(year: number, month: number, now: Date): PastRankWeek[] {
  const weeks: PastRankWeek[] = [];
  for (let value = 1; ; value++) {
    const {from, to} = weekOfMonth(year, month, value);
    if (from >= wholeMonth(year, month).to || to > now) return weeks.reverse();
    weeks.push({title: `第${value}周`, value});
  }
}

/** The last three months with finished weeks, the newest first. */
export function pastMonths(now = new Date()): PastRankMonth[] {
  const [year, month] = [now.getFullYear(), now.getMonth() + 1];
  const newest = finishedWeeks(year, month, now).length ? 0 : 1;
  return [0, 1, 2].map(back => {
    const {from} = wholeMonth(year, month - newest - back);
    const [ofYear, ofMonth] = [from.getFullYear(), from.getMonth() + 1];
    return {
      title: `${ofMonth}月`,
      value: `${ofYear}${twoDigits(ofMonth)}`,
      weeks: finishedWeeks(ofYear, ofMonth, now),
    };
  });
}
/** The month that `value` names is over. */
export const isMonthOver = (value: string, now = new Date()): boolean =>
  wholeMonth(Number(value.slice(0, 4)), Number(value.slice(4))).to <= now;
