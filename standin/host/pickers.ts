/*
 * Lets the user choose a delivery time, a day or a range of days. Each picker takes a preset from
 * `outcomes` or else shows its sheet, then answers through `later`. Delivery and day share one
 * record shape, in which `status` is '1' for a choice and '0' for none.
 */
import type {HostApi, PickedOrderDate} from '../../src/host/HostApi';
import {dateYMD} from '../../src/util';
import {later} from './later';
import {outcomes} from './outcomes';
import {type DayRange, dayRangeSheet, daySheet, deliverySheet} from './sheets/DateSheets';
import {ask} from './surfaces';

const cancelled: PickedOrderDate = {status: '0', istimer: 0, dateString: '', delivery_date: '', delivery_time: ''};

async function pickDelivery(done: (picked: PickedOrderDate) => void) {
  // The preset is spread last: one that holds only `delivery_date` gets status '1' and empty other
  // fields, while one with its own `status` keeps that.
  const picked = outcomes.deliveryDate
    ? {...cancelled, status: '1', ...outcomes.deliveryDate}
    : await ask(deliverySheet(cancelled));
  later(() => done(picked));
}

async function pickDay(options: Record<string, unknown>, done: (picked: PickedOrderDate) => void) {
  const first = String(options.minDate ?? '');
  const last = String(options.maxDate ?? '');
  // One day as both ends names the day to start from.
  const dateString = outcomes.date ?? (await ask(daySheet({first, last: last === first ? '' : last})));
  // An empty day means cancelled: the app is still called back, with status '0'.
  later(() => done({...cancelled, status: dateString ? '1' : '0', dateString, delivery_date: dateString}));
}

async function pickRange(colour: string, latest: string, earliest: string, done: (range: DayRange) => void) {
  // The app names the latest day before the earliest; here they become `last` and `first`.
  const range = outcomes.days ?? (await ask(dayRangeSheet({first: dateYMD(earliest), last: dateYMD(latest)}, colour)));
  // A cancelled range never calls back, unlike the other two pickers.
  if (range !== 'cancelled') later(() => done(range));
}

export const pickerOperations = {
  chooseOrderDate: (_options, done) => void pickDelivery(done),
  // `Number` accepts 1 and '1' alike; missing options give NaN and lead to the delivery picker.
  chooseDate: (options, done) => void (Number(options?.type) === 1 ? pickDay(options, done) : pickDelivery(done)),
  chooseDays: (colour, latest, earliest, done) => void pickRange(colour, latest, earliest, done),
  chooseDaysWithThemeColor: (colour, done) => void pickRange(colour, '', '', done),
} satisfies Partial<HostApi>;
