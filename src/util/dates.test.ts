/*
 * Checks the time helpers against a clock that stands still at 09:07:02 on 5 March 2024, so that
 * texts such as "1分钟前" can be compared literally. Most moments are built by `inSeconds` as an
 * offset from that clock, negative for the past. The tables sit on the borders between two
 * wordings, where rounding and comparisons matter.
 */
import {
  calculateTimeDelta,
  dateFtt,
  dateTimeFormatter,
  dateWithString,
  dateYMD,
  formatDate,
  formatTime,
  formatTimeByTimeStamp,
  formatTimeDifference,
  formatTimeLine,
  getCurrentDateTimeString,
  getDataCacheExpiredTimestamp,
  getTitileTime,
  isCurrentTimeBetween,
  isExceedDays,
  isLessThanOneHour,
  isThanCurrentTime,
  secondsFormatTime,
  validateAndFormatTimestamp,
} from '.';

/**
 * Months count from 0, so 2 is March. Built from local parts, because the helpers write local time
 * too, and without milliseconds, so that `inSeconds` gives whole numbers.
 */
const now = new Date(2024, 2, 5, 9, 7, 2);
const inSeconds = (offset = 0) => now.getTime() / 1000 + offset;
const MINUTE = 60;
const HOUR = 3600;
const DAY = 24 * HOUR;

// Set anew before each test, so a test that moves the clock does not affect the next one.
beforeEach(() => jest.useFakeTimers({now}));
afterEach(() => jest.useRealTimers());

// A single letter gives the bare number, a longer run two digits. Only the first run of a letter
// is replaced, which is why the second MM stays.
test.each([
  ['yyyy-MM-dd hh:mm:ss', '2024-03-05 09:07:02'],
  ['yyyy年MM月dd日', '2024年03月05日'],
  ['yyyyMMdd', '20240305'],
  ['yy/M/d h:m:s q S', '24/3/5 9:7:2 1 0'],
  ['MM MM', '03 MM'],
])('the pattern %s gives %s', (pattern, text) => expect(dateFtt(pattern, now)).toBe(text));

test('what is no date has no text', () => {
  expect(dateFtt('yyyy', new Date('x'))).toBe('');
  expect(dateFtt('yyyy', '2024' as unknown as Date)).toBe('');
  // '0' counts as missing, not as 1970.
  expect([
    dateYMD(undefined),
    dateYMD('0'),
    formatDate('soon'),
    formatTimeByTimeStamp(''),
    formatTimeLine(null),
  ]).toEqual(['', '', '', '', '']);
});

// Exactly 60 seconds still belongs to the first wording. Minutes and hours are rounded: 90 minutes
// are 1.5 hours and read as 2. A moment ahead counts as just now, with 1 as the lowest number of
// seconds.
test.each([
  [0, '刚刚', '1秒前'],
  [-HOUR, '刚刚', '1秒前'],
  [60, '刚刚', '60秒前'],
  [61, '1分钟前', '1分钟前'],
  [90 * MINUTE, '2小时前', '2小时前'],
  [DAY, '昨天', '昨天'],
  [2 * DAY, '2024-03-03', '2024-03-03'],
])('%d seconds ago reads %s', (ago, text, withSeconds) => {
  expect(dateTimeFormatter(inSeconds(-ago))).toBe(text);
  expect(dateTimeFormatter(String(inSeconds(-ago)), true)).toBe(withSeconds);
});

test('date texts are read in local time', () => {
  expect(dateWithString('2024-12-01')).toEqual(new Date(2024, 11, 1));
  expect(dateWithString('2024-12-01 18:30')).toEqual(new Date(2024, 11, 1, 18, 30));
  expect(dateWithString('今天')).toEqual(now);
  expect(dateWithString(null)).toEqual(now);
  // Midnight local time is 9 hours, 7 minutes and 2 seconds before the clock; read as UTC, the
  // result would depend on the time zone.
  expect(validateAndFormatTimestamp('2024-03-05')).toBe('9小时7分钟2秒前');
});

test('a day is the same from a date, seconds, milliseconds and text', () => {
  for (const time of [now, inSeconds(), String(inSeconds()), now.getTime(), '2024-03-05 23:59:59'])
    expect(dateYMD(time)).toBe('2024-03-05');
  expect(getCurrentDateTimeString()).toBe('20240305090702');
});

// Codes are compared strictly, so the number 16 finds nothing although '16' does; '9' is no code
// at all.
test('delivery slots go by the text of their code', () => {
  expect(getTitileTime({delivery_time: '16'})).toEqual({key: '16', title: '下午', time: '18:00'});
  for (const order of [{delivery_time: '9'}, {delivery_time: 16}, {}, undefined])
    expect(getTitileTime(order)).toEqual({});
});

// Zero parts are shown after the first positive one. At -90 no part is positive, so the seconds
// stand alone: the remainder of -90 by 60 is -30.
test.each([
  [DAY + 5 * MINUTE + 3, '1天0小时5分钟3秒'],
  [2 * HOUR, '2小时0分钟0秒'],
  [9, '9秒'],
  [-90, '-30秒'],
])('%d seconds ahead there are %s left', (ahead, text) => {
  expect(formatTimeDifference(inSeconds(ahead))).toBe(text);
  expect(formatTimeDifference(String(inSeconds(ahead) * 1000))).toBe(text);
});

// Zero parts are left out here, hence no hours between 1天 and 5秒. Twelve digits are neither filled
// up nor of the 13 that milliseconds have, so they fall back to 刚刚.
test.each([
  [inSeconds(-90), '1分钟30秒前'],
  [inSeconds(-DAY - 5) * 1000, '1天5秒前'],
  [inSeconds(), '刚刚'],
  ['no date', '刚刚'],
  ['123456789012', '刚刚'],
  [undefined, '刚刚'],
])('%s was %s', (value, text) => expect(validateAndFormatTimestamp(value)).toBe(text));

test('times of lists', () => {
  expect(formatTimeByTimeStamp(inSeconds())).toBe('2024.03.05 09:07');
  expect(formatTimeByTimeStamp(inSeconds(), true)).toBe('2024.03.05');
  expect(formatTimeLine(inSeconds())).toBe('03-05 09:07:02');
  // The hour is left open, as a change to or from summer time in those 100 days may shift it.
  expect(formatTimeLine(inSeconds(-100 * DAY))).toMatch(/^2023-11-26 /);
});

test('lengths of time', () => {
  expect([309, 3909, 59.9, -1, undefined].map(formatTime)).toEqual(['05:09', '1:05:09', '00:59', '00:00', '00:00']);
  expect([309, 300, 3609, 0].map(secondsFormatTime)).toEqual(['5分9秒', '5分', '1小时9秒', '0秒']);
  // With days present the minutes are dropped, and a past moment is held at zero.
  expect([2 * DAY + 3 * HOUR + 60, 3 * HOUR + 1200, -5].map(ahead => calculateTimeDelta(inSeconds(ahead)))).toEqual([
    '2天3小时',
    '3小时20分钟',
    '0分钟',
  ]);
});

test('before, between and after', () => {
  expect([1, 0, -1].map(ahead => isThanCurrentTime(inSeconds(ahead)))).toEqual([true, false, false]);
  expect([-1, 1, HOUR - 1, HOUR].map(ahead => isLessThanOneHour(inSeconds(ahead)))).toEqual([false, true, true, false]);
  expect(isCurrentTimeBetween(inSeconds(), inSeconds())).toBe(true);
  expect(isCurrentTimeBetween(inSeconds(1), undefined)).toBe(false);
  expect(isCurrentTimeBetween('', inSeconds(-1))).toBe(false);
  // An end of '0' means no end, so the span is open on both sides.
  expect(isCurrentTimeBetween(undefined, '0')).toBe(true);
  expect(isExceedDays(now.getTime() - 3 * DAY * 1000, 3)).toBe(false);
  expect(isExceedDays(now.getTime() - 3 * DAY * 1000 - 1, 3)).toBe(true);
  // Still the same whole second, as the helper rounds down. This moves the clock, so it has to
  // follow the checks above.
  jest.advanceTimersByTime(999);
  expect(getDataCacheExpiredTimestamp(60)).toBe(inSeconds(60));
});
