import type {Answers} from '../../../Component/screen/Opened';
import {WheelSheet} from '../../../Component/WheelSheet';
import {twoDigits} from '../../../util';

export const AT_ONCE = '立即取件';
/** Minutes between two times to choose. */
const STEP = 10;
/** No flowers leave before this hour. */
const EARLIEST = 7;
const DAYS = ['今天', '明天'];
const numbers = (from: number, to: number, step = 1) =>
  Array.from({length: Math.max(0, Math.ceil((to - from) / step))}, (_, at) => from + at * step);

/** Days, hours and minutes that can still be chosen, after what the wheels before them show. */
export function pickupTimes([day = 0, hour = 0]: readonly number[], now = new Date()): string[][] {
  // The next step from now; an hour without any is over.
  const next = now.getHours() * 60 + (Math.floor(now.getMinutes() / STEP) + 1) * STEP;
  const hours = numbers(Math.max(EARLIEST, day ? 0 : Math.floor(next / 60)), 24);
  const isAtOnce = !day && !hour;
  const chosen = hours[day ? hour : hour - 1] ?? 0;
  const first = !day && chosen === Math.floor(next / 60) ? next % 60 : 0;
  return [
    DAYS,
    [...(day ? [] : [AT_ONCE]), ...hours.map(each => `${twoDigits(each)}点`)],
    isAtOnce ? [''] : numbers(first, 60, STEP).map(each => `${twoDigits(each)}分`),
  ];
}

/** When the rider is to come: a day, an hour and a minute as the wheels say them. */
export const PickupTimeChooser = ({answer}: Answers<string[]>) => (
  <WheelSheet title="取件时间" lists={pickupTimes} answer={turned => turned && answer(turned.entries)} />
);
