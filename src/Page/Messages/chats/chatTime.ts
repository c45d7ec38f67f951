/*
 * Turns a time in milliseconds into a short label by its age, trying the shortest span first.
 */
import {dateFtt} from '../../../util';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** When the last message came, from "刚刚" to the full date. */
export function chatTime(time: number): string {
  const passed = Date.now() - time;
  const date = new Date(time);
  // A time ahead of the phone's clock gives a negative span and lands here too.
  if (passed < MINUTE) return '刚刚';
  if (passed < HOUR) return `${Math.floor(passed / MINUTE)}分钟前`;
  if (passed < DAY) return `${Math.floor(passed / HOUR)}小时前`;
  if (passed < 2 * DAY) return `昨天 ${dateFtt('hh:mm', date)}`;
  if (passed < 7 * DAY) return `周${'日一二三四五六'[date.getDay()]} ${dateFtt('hh:mm', date)}`;
  return dateFtt('yyyy-MM-dd hh:mm', date);
}
