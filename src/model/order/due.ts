import {dateWithString, getTitileTime} from '../../util';

/** When an order is due, as its forms hold it and as the phone's date picker answers. */
export interface DateInfo {
  /** What the form shows. */
  text: string;
  dateString: string;
  delivery_date: string;
  /** A `DeliveryTimeSlot`, a time of day, or two times with "-" between. */
  delivery_time: string;
  /** '0' a slot, '1' an exact time, '2' from one time to another. */
  istimer: string;
  /** '1' once chosen. */
  status: string;
}
export const noDate: DateInfo = {
  text: '',
  dateString: '',
  delivery_date: '',
  delivery_time: '',
  istimer: '',
  status: '',
};

export const DeliveryTimeSlot: Record<string, string> = {
  1: '当天送达',
  2: '8:00~10:00',
  3: '10:00~12:00',
  4: '12:00~14:00',
  5: '14:00~16:00',
  6: '16:00~18:00',
  7: '18:00~20:00',
  8: '20:00~22:00',
  9: '22:00~24:00',
  15: '上午',
  16: '下午',
  17: '晚上',
};

/** A date that was picked, with the text that the form shows. */
export function pickedDate(picked: Omit<DateInfo, 'text' | 'istimer'> & {istimer: string | number}): DateInfo {
  const info = {...picked, istimer: String(picked.istimer), status: '1'};
  const slot = DeliveryTimeSlot[info.delivery_time] ?? '';
  return {...info, text: info.istimer === '0' ? `${info.delivery_date} ${slot}` : info.dateString};
}

/** When a released order is due, for a form. */
export function dateOfOrder(order: {
  delivery_date?: string;
  delivery_time?: string | number;
  istimer?: string | number;
}): DateInfo {
  const text = order.delivery_date ?? '';
  const istimer = String(order.istimer ?? '');
  const delivery_time = String(order.delivery_time ?? '');
  const [day = '', time = ''] = text.split(' ');
  if (!text) return noDate;
  if (delivery_time === '99')
    return {text, dateString: text, delivery_date: day, delivery_time: time, istimer: '2', status: '1'};
  return {text, dateString: istimer === '1' ? text : day, delivery_date: day, delivery_time, istimer, status: '1'};
}

/** The fields in which the platform takes the time. */
export function sentDate({dateString, delivery_date, delivery_time, istimer}: DateInfo): Record<string, string> {
  if (istimer === '2') {
    const [s_time = '', e_time = ''] = delivery_time.split('-');
    return {delivery_date, delivery_time: '99', istimer: '0', s_time, e_time};
  }
  if (istimer === '1')
    return {delivery_date, delivery_time: (dateString.split(' ')[1] || delivery_time).slice(0, 5), istimer};
  return {delivery_date, delivery_time, istimer};
}

/** Says when on that day; "any time" is a choice too. */
export function hasTime(info: DateInfo): boolean {
  const {delivery_time, istimer} = sentDate(info);
  return !!info.delivery_date && (istimer === '1' || delivery_time === '99' || delivery_time in DeliveryTimeSlot);
}

/** The last moment at which the order would still be in time has passed. */
export function isPast(info: DateInfo, now = Date.now()): boolean {
  const {delivery_date, delivery_time, istimer} = info;
  if (!delivery_date) return false;
  const sent = sentDate(info);
  const until =
    istimer === '1'
      ? sent.delivery_time
      : istimer === '2'
        ? sent.e_time || sent.s_time
        : delivery_time === '9'
          ? '23:59'
          : (getTitileTime({delivery_time}).time ?? '23:59');
  return dateWithString(`${delivery_date} ${until}`).getTime() <= now;
}
