/** "22:00" as "下午10:00", and what the wheels say, such as "下午10:30", as "22:30". */
export function changeTime(text: string): string {
  if (text.length < 5) return text;
  if (text.length === 5) {
    const [hour, minute] = [Number(text.slice(0, 2)), text.slice(3)];
    return hour > 12 ? `下午${hour - 12}:${minute}` : `上午${hour}:${minute}`;
  }
  const [hour, minute] = [text.slice(2, 4), text.slice(5, 7)];
  return `${text.startsWith('下午') ? Number(hour) + 12 : hour}:${minute}`;
}

const number = (text: string) => Number(text.replace(':', ''));
/** The window ends on the next day. */
export const endsTomorrow = (start = '', end = ''): boolean => !!start && !!end && number(start) >= number(end);

export const hourOf = (text = '') => Number(text.slice(0, 2)) || 0;
export const minuteOf = (text = '') => Number(text.slice(3, 5)) || 0;
