import {DAY, dateText, startOfDay} from '../world';

/** Delivery slots by code: title and the hour until which the flowers must be there. */
export const slots: Record<string, [title: string, until: number]> = {
  1: ['当天送达', 22],
  2: ['08-10点', 10],
  3: ['10-12点', 12],
  4: ['12-14点', 14],
  5: ['14-16点', 16],
  6: ['16-18点', 18],
  7: ['18-20点', 20],
  8: ['20-22点', 22],
  9: ['22-24点', 24],
  15: ['上午', 12],
  16: ['下午', 18],
  17: ['晚上', 22],
};

/** Unix seconds of a local date "yyyy-MM-dd" and time "HH:mm". */
function moment(date: string, time = '00:00'): number {
  const [year, month, day] = date.split('-').map(Number);
  const [hour, minute] = time.split(':').map(Number);
  return Math.floor(new Date(year, month - 1, day, hour || 0, minute || 0).getTime() / 1000);
}

/** What an order keeps of the chosen time: `istimer` '1' is an exact one, slot '99' a range. */
export function deliveryOf(sent: {
  delivery_date: string;
  delivery_time: string;
  istimer: string;
  s_time?: string;
  e_time?: string;
}) {
  const [date, rest = ''] = sent.delivery_date.split(' ');
  if (sent.delivery_time === '99' || sent.istimer === '2') {
    const [from, to] = sent.s_time ? [sent.s_time, sent.e_time ?? ''] : (rest || sent.delivery_time).split('-');
    return {
      delivery_date: `${date} ${from}-${to}`,
      delivery_time: '99',
      istimer: '0',
      delivery_at: moment(date, to || from),
    };
  }
  if (sent.istimer === '1') {
    const time = (rest || sent.delivery_time).slice(0, 5);
    return {delivery_date: `${date} ${time}`, delivery_time: '0', istimer: '1', delivery_at: moment(date, time)};
  }
  const [title, until] = slots[sent.delivery_time] ?? slots[1];
  return {
    delivery_date: `${date} ${title}`,
    delivery_time: slots[sent.delivery_time] ? sent.delivery_time : '1',
    istimer: '0',
    delivery_at: moment(date) + until * 3600,
  };
}

/** The same from the fields of a form. */
export const sentDelivery = (text: (name: string) => string) =>
  deliveryOf({
    delivery_date: text('delivery_date'),
    delivery_time: text('delivery_time'),
    istimer: text('istimer'),
    s_time: text('s_time'),
    e_time: text('e_time'),
  });

/** An exact time some hours from a moment, at the full or half hour, for seeded orders. */
export const timeIn = (hours: number, from: number) =>
  deliveryOf({
    delivery_date: dateText(Math.floor((from + hours * 3600) / 1800) * 1800, 16),
    delivery_time: '0',
    istimer: '1',
  });
/** A slot some days from a moment, for seeded orders. */
export const slotIn = (days: number, slot: string, from: number) =>
  deliveryOf({delivery_date: dateText(startOfDay(days, from) + DAY / 2, 10), delivery_time: slot, istimer: '0'});
