import {range} from '../util';

const UNITS = ['年', '月', '日', '时', '分'];
const partsOf = (date: Date) => [
  date.getFullYear(),
  date.getMonth() + 1,
  date.getDate(),
  date.getHours(),
  date.getMinutes(),
];

/** What wheels offer between two moments: years, then months of the chosen year, and so on, down to `units` wheels. */
export function momentWheels(from: Date, until: Date, units: number) {
  const [first, last] = [partsOf(from), partsOf(until)];
  const offered = (chosen: readonly number[]): number[][] => {
    let [isFirst, isLast] = [true, true];
    const picked: number[] = [];
    return UNITS.slice(0, units).map((_, at) => {
      const least = [first[0]!, 1, 1, 0, 0][at]!;
      const most = [last[0]!, 12, new Date(picked[0]!, picked[1]!, 0).getDate(), 23, 59][at]!;
      const values = range(isFirst ? first[at]! : least, isLast ? last[at]! : most);
      const value = values[Math.min(chosen[at] ?? 0, values.length - 1)]!;
      picked.push(value);
      isFirst &&= value === first[at];
      isLast &&= value === last[at];
      return values;
    });
  };
  return {
    lists: (chosen: readonly number[]) =>
      offered(chosen).map((values, at) => values.map(value => `${value}${UNITS[at]}`)),
    /** Where the wheels stand for a moment, or for the nearest one that is offered. */
    indexesOf(moment: Date): number[] {
      const time = Math.max(from.getTime(), Math.min(moment.getTime(), until.getTime()));
      const chosen: number[] = [];
      for (const part of partsOf(new Date(time)).slice(0, units))
        chosen.push(Math.max(0, offered(chosen)[chosen.length]!.indexOf(part)));
      return chosen;
    },
    momentOf(entries: readonly string[]): Date {
      const [year = 0, month = 1, day = 1, hour = 0, minute = 0] = entries.map(entry => parseInt(entry, 10));
      return new Date(year, month - 1, day, hour, minute);
    },
  };
}
