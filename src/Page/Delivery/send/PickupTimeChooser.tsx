import type {Answers} from '../../../Component/screen/Opened';
import {WheelSheet} from '../../../Component/WheelSheet';
import {pickupMoment} from '../../../model/order';
import {dateYMD, twoDigits} from '../../../util';

export const AT_ONCE = '立即取件';
/** Minutes between two times to choose. */
const STEP = 10;
/** No flowers leave before this hour. */
const EARLIEST = 7;
const DAYS = ['今天', '明天'];
const HOUR = 3_600_000;
const DAY = 24 * HOUR;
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

export interface Pickup {
  /** yyyy-MM-dd */
  day: string;
  /** `AT_ONCE` or HH:mm; '' while none is chosen. */
  time: string;
}
/**
 * The pickup that fits the time at which the flowers are due; none when that is too far away to be offered yet, or so early
 * that they would come late.
 */
export function pickupFor(due?: string, now = Date.now()): Pickup {
  const moment = pickupMoment(due);
  if (!moment || moment.getTime() < now + STEP * 60_000) return {day: dateYMD(now), time: AT_ONCE};
  const day = dateYMD(moment);
  const first = new Date(moment);
  first.setHours(EARLIEST, 0);
  const start = moment < first ? first : moment;
  if (day > dateYMD(now + DAY) || start.getTime() >= moment.getTime() + HOUR) return {day: '', time: ''};
  const minute = Math.floor(start.getMinutes() / STEP) * STEP;
  return {day, time: `${twoDigits(start.getHours())}:${twoDigits(minute)}`};
}

/** Where the wheels stand for it. */
function placesOf({day, time}: Pickup): number[] {
  const places = [day > dateYMD(Date.now()) ? 1 : 0];
  if (time !== AT_ONCE)
    for (const entry of [`${time.slice(0, 2)}点`, `${time.slice(3)}分`])
      places.push(Math.max(0, pickupTimes(places)[places.length]!.indexOf(entry)));
  return places;
}

/** When the rider is to come: a day, an hour and a minute as the wheels say them. */
export const PickupTimeChooser = ({chosen, answer}: {chosen: Pickup} & Answers<string[]>) => (
  <WheelSheet
    title="取件时间"
    lists={pickupTimes}
    start={placesOf(chosen)}
    answer={turned => turned && answer(turned.entries)}
  />
);
