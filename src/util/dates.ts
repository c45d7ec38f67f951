// Times as the servers and the vision model give them, and as the screens show them. All in the phone's local time.

/** A date, seconds or milliseconds since 1970, or a text such as "2024-12-01 10:30:00". */
export type Moment = Date | number | string | null | undefined;

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/** Numbers below this are seconds, all others milliseconds. */
const LARGEST_SECONDS = 9_999_999_999;
const UNITS = ['天', '小时', '分钟', '秒'];

export const twoDigits = (value: number) => String(value).padStart(2, '0');
/** Milliseconds since 1970 from a number that may count seconds. */
export const inMillis = (time: number) => (time < LARGEST_SECONDS ? time * 1000 : time);
const isDate = (value: unknown): value is Date =>
  typeof (value as Date | null | undefined)?.getTime === 'function' && !isNaN((value as Date).getTime());

/** Writes `date` by a pattern such as "yyyy-MM-dd hh:mm:ss"; hours run from 0 to 23. Not a date gives ''. */
export function dateFtt(fmt: string, date: Date | null | undefined): string {
  if (!isDate(date)) return '';
  const parts: [RegExp, number][] = [
    [/M+/, date.getMonth() + 1],
    [/d+/, date.getDate()],
    [/h+/, date.getHours()],
    [/m+/, date.getMinutes()],
    [/s+/, date.getSeconds()],
    [/q+/, Math.floor((date.getMonth() + 3) / 3)],
    [/S/, date.getMilliseconds()],
  ];
  const year = String(date.getFullYear()).padStart(4, '0');
  return parts.reduce(
    (text, [run, value]) => text.replace(run, letters => (letters.length === 1 ? String(value) : twoDigits(value))),
    String(fmt ?? '').replace(/y+/, letters => year.slice(-letters.length)),
  );
}

/** Reads "yyyy-MM-dd" with or without " HH:mm:ss"; a text without "-" gives the present moment. */
export function dateWithString(text: string | null = ''): Date {
  const typed = String(text ?? '');
  if (!typed.includes('-')) return new Date();
  const [year, month, day = 1, hour = 0, minute = 0, second = 0] = typed.split(/[- :]/).map(Number);
  return new Date(year, month - 1, day, hour, minute, second);
}

/** `new Date('2024-12-01')` alone would be midnight in UTC, not in the phone's time. */
const parseDate = (text: string) => (/^\d+-\d+-\d+( |$)/.test(text) ? dateWithString(text) : new Date(text)).getTime();

/** Milliseconds since 1970; undefined when missing, unreadable or 0, the servers' way to say "never". */
function toMillis(time: Moment): number | undefined {
  if (isDate(time)) return time.getTime();
  const text = String(time ?? '').trim();
  const number = text ? Number(text) : NaN;
  if (isNaN(number)) return parseDate(text) || undefined;
  return inMillis(number) || undefined;
}

function formatMoment(fmt: string, time: Moment): string {
  const millis = toMillis(time);
  return millis === undefined ? '' : dateFtt(fmt, new Date(millis));
}

/** yyyy-MM-dd */
export const dateYMD = (time: Moment) => formatMoment('yyyy-MM-dd', time);
export const HyDateYMD = dateYMD;
export const formatTimeDate = dateYMD;
export const getTodayDate = () => dateYMD(new Date());
/** yyyy-MM-dd hh:mm:ss */
export const formatDate = (time: Moment) => formatMoment('yyyy-MM-dd hh:mm:ss', time);
/** The present moment in digits alone, to tell versions of a picture apart in its address. */
export const getCurrentDateTimeString = () => dateFtt('yyyyMMddhhmmss', new Date());

/** Now, in whole seconds. */
export const getNowTimestamp = () => Math.floor(Date.now() / 1000);
/** Until when an answer may be kept that lives for `seconds`. */
export const getDataCacheExpiredTimestamp = (seconds: number) => getNowTimestamp() + (Number(seconds) || 0);

interface DeliverySlot {
  key: string;
  title: string;
  /** End of the slot. */
  time: string;
}
export const DeliverySlots: readonly DeliverySlot[] = [
  {key: '1', title: '当天送达', time: '22:00'},
  {key: '2', title: '08-10点', time: '10:00'},
  {key: '3', title: '10-12点', time: '12:00'},
  {key: '4', title: '12-14点', time: '14:00'},
  {key: '5', title: '14-16点', time: '16:00'},
  {key: '6', title: '16-18点', time: '18:00'},
  {key: '7', title: '18-20点', time: '20:00'},
  {key: '8', title: '20-22点', time: '22:00'},
  {key: '15', title: '上午', time: '12:00'},
  {key: '16', title: '下午', time: '18:00'},
  {key: '17', title: '晚上', time: '22:00'},
];

/** The delivery slot of an order; an empty record when its code is none. */
export const getTitileTime = (order?: {delivery_time?: unknown} | null): Partial<DeliverySlot> =>
  DeliverySlots.find(slot => slot.key === order?.delivery_time) ?? {};

type Seconds = number | string | null | undefined;
const isMissing = (seconds: Seconds) => seconds === null || seconds === undefined || String(seconds).trim() === '';
const ofSeconds = (fmt: string, seconds: Seconds) =>
  isMissing(seconds) ? '' : dateFtt(fmt, new Date(Number(seconds) * 1000));

/** How long ago, as lists show it: 刚刚, 5分钟前, 3小时前, 昨天, then the date. */
export function dateTimeFormatter(seconds: Seconds, withSeconds = false): string {
  if (isMissing(seconds)) return '';
  const ago = Date.now() - Number(seconds) * 1000;
  if (ago <= MINUTE) return withSeconds ? `${Math.max(1, Math.round(ago / 1000))}秒前` : '刚刚';
  if (ago <= HOUR) return `${Math.round(ago / MINUTE)}分钟前`;
  if (ago < DAY) return `${Math.round(ago / HOUR)}小时前`;
  if (ago < 2 * DAY) return '昨天';
  return ofSeconds('yyyy-MM-dd', seconds);
}

/** yyyy.MM.dd hh:mm, or the date alone. */
export const formatTimeByTimeStamp = (seconds: Seconds, dateOnly = false) =>
  ofSeconds(dateOnly ? 'yyyy.MM.dd' : 'yyyy.MM.dd hh:mm', seconds);

/** MM-dd hh:mm:ss, with the year in front when it is another one. */
export function formatTimeLine(seconds: Seconds): string {
  const thisYear = ofSeconds('yyyy', seconds) === dateFtt('yyyy', new Date());
  return ofSeconds(thisYear ? 'MM-dd hh:mm:ss' : 'yyyy-MM-dd hh:mm:ss', seconds);
}

/** Days, hours, minutes and seconds, each rounded down. */
const split = (millis: number) =>
  [millis / DAY, (millis % DAY) / HOUR, (millis % HOUR) / MINUTE, (millis % MINUTE) / 1000].map(Math.floor);
const inWords = (parts: number[], shown: (value: number, index: number) => boolean) =>
  parts.map((value, index) => (shown(value, index) ? `${value}${UNITS[index]}` : '')).join('');

/** Time left until a moment in seconds or milliseconds, such as 1天0小时5分钟3秒; past ones give negative seconds. */
export function formatTimeDifference(time: Seconds): string {
  const at = parseInt(String(time), 10);
  if (isNaN(at)) return '';
  const parts = split(inMillis(at) - Date.now());
  const first = parts.findIndex(value => value > 0);
  return inWords(parts, (_, index) => index === 3 || (first >= 0 && index >= first));
}

/** Time since a moment, such as 1分钟30秒前. */
export function validateAndFormatTimestamp(value: Moment): string {
  const typed = isDate(value) ? String(value.getTime()) : String(value ?? '');
  const digits = /^\d+$/.test(typed) ? typed : String(parseDate(typed));
  const at = digits.length <= 10 ? Number(digits) * 10 ** (13 - digits.length) : Number(digits);
  if (String(at).length !== 13) return '刚刚';
  const text = inWords(split(Math.abs(Date.now() - at)), part => part > 0);
  return text ? `${text}前` : '刚刚';
}

/** Time left until a moment in its two largest units: 2天3小时, 3小时20分钟, 20分钟. */
export function calculateTimeDelta(time: Moment): string {
  const parts = split(Math.max(0, (toMillis(time) ?? 0) - Date.now()));
  const last = parts[0] > 0 ? 1 : 2;
  return inWords(parts, (value, index) => value > 0 && index <= last) || '0分钟';
}

const wholeSeconds = (seconds: Seconds) => Math.max(0, Math.floor(Number(seconds) || 0));

/** A length as a clock shows it: 05:09, from one hour 1:05:09. */
export function formatTime(seconds: Seconds): string {
  const total = wholeSeconds(seconds);
  const hours = Math.floor(total / 3600);
  return `${hours ? `${hours}:` : ''}${twoDigits(Math.floor(total / 60) % 60)}:${twoDigits(total % 60)}`;
}
export const timeToDuration = formatTime;
export const getTimeStr = formatTime;

/** A length in words: 5分9秒. */
export function secondsFormatTime(seconds: Seconds): string {
  const total = wholeSeconds(seconds);
  const parts = [Math.floor(total / 3600), Math.floor(total / 60) % 60, total % 60];
  return parts.map((value, index) => (value ? value + ['小时', '分', '秒'][index] : '')).join('') || '0秒';
}

export const isThanCurrentTime = (time: Moment) => (toMillis(time) ?? 0) > Date.now();

/** Still ahead, but by less than an hour. */
export const isLessThanOneHour = (time: Moment) => isThanCurrentTime(time) && (toMillis(time) ?? 0) - Date.now() < HOUR;

/** Both ends count; a missing end is open. */
export const isCurrentTimeBetween = (start?: Moment, end?: Moment) =>
  (toMillis(start) ?? -Infinity) <= Date.now() && Date.now() <= (toMillis(end) ?? Infinity);

/** More than `days` days ago; a moment that was never kept counts as long ago. */
export const isExceedDays = (time: Moment, days: number) => Date.now() - (toMillis(time) ?? 0) > days * DAY;
