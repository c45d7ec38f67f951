/** A day as the ranking writes it: 2025年3月5日. */
export const writeDay = (date: Date): string => `${date.getFullYear()}年${date.getMonth() + 1}月${date.getDate()}日`;

export function readDay(text: string): Date | undefined {
  const [, year, month, day] = /(\d{4})年(\d{1,2})月(\d{1,2})日/.exec(text) ?? [];
  return year ? new Date(Number(year), Number(month) - 1, Number(day)) : undefined;
}

/** So many days later; '' for a text that names no day. */
export function movedDay(text: string, by: number): string {
  const day = readDay(text);
  return day ? writeDay(new Date(day.getFullYear(), day.getMonth(), day.getDate() + by)) : '';
}

/** 1 today of last year, 2 today, 3 any other day: the ranking reaches from the first to the second. */
export function timeTypeOf(text: string, now = new Date()): 1 | 2 | 3 {
  if (text === writeDay(now)) return 2;
  return text === writeDay(new Date(now.getFullYear() - 1, now.getMonth(), now.getDate())) ? 1 : 3;
}
