/*
 * Lets the member pick a time on three wheels for half-day, hour and minute, and answers it as
 * 24-hour text such as '22:30'.
 */
import type {Answers} from '../../../Component/screen/Opened';
import {WheelSheet} from '../../../Component/WheelSheet';
import {range, twoDigits} from '../../../util';
import {changeTime, hourOf, minuteOf} from './timeOfDay';

interface Props extends Answers<string> {
  isStart: boolean;
  /** Of 24 hours; minutes go down to the last ten. */
  time: string | undefined;
}
const halves = ['上午', '下午'];
/**
 * Noon belongs to the morning list, as in changeTime, so the afternoon begins at 01.
 */
const hours = [range(0, 12).map(twoDigits), range(1, 11).map(twoDigits)];
const minutes = range(0, 50, 10).map(twoDigits);
const lists = ([half = 0]: readonly number[]) => [
  halves,
  hours[half]!.map(hour => `${hour}点`),
  minutes.map(minute => `${minute}分`),
];

/** A time of the day in steps of ten minutes. */
export const TimeWindowModal = ({isStart, time, answer}: Props) => {
  // '22:35' starts at [1, 9, 3]: afternoon, 22 - 13 = 9 for 10点, and 30分. A missing time starts at
  // [0, 0, 0].
  const hour = hourOf(time);
  const isLate = hour > 12;
  return (
    <WheelSheet
      title={isStart ? '请选择开始时间' : '请选择结束时间'}
      doneText="保存"
      lists={lists}
      start={[Number(isLate), isLate ? Math.min(10, hour - 13) : hour, Math.floor(minuteOf(time) / 10)]}
      answer={turned => turned && answer(changeTime(turned.entries.join('').replace('点', ':').replace('分', '')))}
    />
  );
};
