import {dateYMD} from '../../util';

const DAY = 86400000;

/** A delivery date as people say it: 今天, 明天, else 7月8日; what stands behind the date stays as it is. */
export function deliveryWhen(text = '', now = Date.now()): string {
  const [date = '', ...rest] = text.split(' ');
  const [, month, day] = /^\d{4}-(\d\d)-(\d\d)$/.exec(date) ?? [];
  if (!month) return text;
  const near = ['今天', '明天', '后天'][[0, 1, 2].findIndex(days => dateYMD(now + days * DAY) === date)];
  return [near ?? `${Number(month)}月${Number(day)}日`, ...rest].join(' ');
}
