import {useState} from 'react';
import {range, twoDigits} from '../util';
import type {Answers} from './screen/Opened';
import {WheelSheet} from './WheelSheet';

const AHEAD = 30 * 60_000;
const STEP = 5;

/** The first five-minute mark that is more than half an hour ahead. */
function firstMoment(): Date {
  const first = new Date(Date.now() + AHEAD);
  first.setMinutes((Math.floor(first.getMinutes() / STEP) + 1) * STEP, 0, 0);
  return first;
}

/** What the wheels offer, as numbers. Past moments are missing wherever the wheels before stand at the first entry. */
function offered(first: Date, [month = 0, day = 0, hour = 0]: readonly number[]) {
  const start = new Date(first.getFullYear(), first.getMonth() + month, 1);
  const days = new Date(start.getFullYear(), start.getMonth() + 1, 0).getDate();
  const firstDay = month === 0 && day === 0;
  return {
    year: start.getFullYear(),
    months: range(0, 11).map(ahead => ((first.getMonth() + ahead) % 12) + 1),
    days: range(month === 0 ? first.getDate() : 1, days),
    hours: range(firstDay ? first.getHours() : 0, 23),
    minutes: range(firstDay && hour === 0 ? first.getMinutes() : 0, 55, STEP),
  };
}

/** Chooses a moment at least half an hour ahead, within the twelve months to come. */
export const DateTimeWheelModal = ({title = '请选择时间', answer}: {title?: string} & Answers<Date>) => {
  const [first] = useState(firstMoment);
  const lists = (chosen: readonly number[]) => {
    const {months, days, hours, minutes} = offered(first, chosen);
    return [
      months.map(month => `${month}月`),
      days.map(day => `${day}日`),
      hours.map(hour => `${twoDigits(hour)}点`),
      minutes.map(minute => `${twoDigits(minute)}分`),
    ];
  };
  const momentOf = (chosen: readonly number[]) => {
    const {year, months, days, hours, minutes} = offered(first, chosen);
    const [month = 0, day = 0, hour = 0, minute = 0] = chosen;
    return new Date(year, months[month]! - 1, days[day], hours[hour], minutes[minute]);
  };
  return (
    <WheelSheet
      title={title}
      lists={lists}
      restarts={(turned, wheel) => turned < 2 && wheel > turned}
      doneText="保存"
      answer={turned => turned && answer(momentOf(turned.chosen))}
    />
  );
};
