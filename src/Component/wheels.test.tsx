/*
 * Drives the three wheel dialogs through a small screen that opens them and writes every answer to
 * `heard`. The tests open a dialog by its text, turn wheels by tapping entries, confirm, and read
 * the last answer. Some use fixed turns with known results, others pseudo-random turns that check
 * only the limits. `heard` is shared by all tests and emptied before each.
 */
import {fireEvent, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {openComponent} from '../../test/openApp';
import {dateFtt} from '../util';
import {Acting} from './Acting';
import {DateTimePickerModal} from './DateTimePickerModal';
import {DateTimeWheelModal} from './DateTimeWheelModal';
import {WheelSheet} from './WheelSheet';

/**
 * The hours differ on purpose: only the day counts in date mode, and both end days may be chosen.
 */
const limits = {minDate: new Date('2025-05-20T15:00:00'), maxDate: new Date('2027-02-10T09:00:00')};
const hours = [
  ['8点', '9点'],
  ['20点', '21点', '22点'],
];

const heard: unknown[] = [];
class Screen extends Acting {
  private day = new Date('2026-05-06T12:00:00');
  private askAhead = async () => heard.push(await this.dialog(DateTimeWheelModal, {}));
  private askDay = async () => {
    // A dialog closed without an answer leaves the day as it was. The stored day is the default of
    // the next opening, which the test of the limits relies on.
    this.day = (await this.dialog(DateTimePickerModal, {mode: 'date', defaultDate: this.day, ...limits})) ?? this.day;
    heard.push(this.day);
  };
  /**
   * `start` holds positions, not values: `[1, 2]` stands for 9点 and 22点.
   */
  private askHours = async () =>
    heard.push(await this.dialog(WheelSheet, {title: '营业时间', lists: hours, start: [1, 2]}));
  render = () => (
    <>
      <Text onPress={this.askAhead}>预约</Text>
      <Text onPress={this.askDay}>选日期</Text>
      <Text onPress={this.askHours}>选营业</Text>
    </>
  );
}

let app: Awaited<ReturnType<typeof openComponent>>;
beforeEach(async () => {
  app = await openComponent(Screen);
  // Emptied in place, since the array is a constant that the screen writes to.
  heard.length = 0;
});
/** What was heard last, once the sheet has gone. */
const answer = async (done: string) => {
  await app.tap(done);
  // Leaves time for the sheet to close and for its promise to deliver the answer to `heard`.
  await app.wait(1);
  return heard.at(-1);
};
const moment = async () => dateFtt('yyyy-MM-dd hh:mm', (await answer('保存')) as Date);
const day = async () => dateFtt('yyyy-MM-dd', (await answer('确定')) as Date);

/** The same "random" taps in every run. */
const dice = (seed: number) => () => {
  // The seed must not be 0, which would stay 0 for ever. The product stays below 2^53 and is
  // therefore exact. Seed 7 becomes 337897, and the result about 0.00016; it is always below 1, so
  // an index made from it stays within the rows.
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
};
/** Turns any wheel to any entry, `times` times. */
const turnAnything = (times: number, random: () => number) => {
  for (let i = 0; i < times; i++) {
    // Finds wheel entries by a digit followed by a unit at the end, such as 05分. They are looked
    // up anew for every turn, because one wheel can change what the others offer.
    const rows = screen.getAllByText(/\d[年月日点分]$/);
    fireEvent.press(rows[Math.floor(random() * rows.length)]);
  }
};

// The first moment offered is the next five-minute mark more than thirty minutes away. From 09:12
// the half hour ends at 09:42, which gives 09:45; from 09:30 it ends on the mark 10:00 itself,
// which gives 10:05.
describe('a moment ahead', () => {
  const open = async (now: string) => {
    await app.wait(0.6);
    // Set after the wait, so that the time spent there does not shift `now`.
    jest.setSystemTime(new Date(now));
    await app.press('预约');
  };

  test.each([
    ['2026-05-06T09:12:00', [], '2026-05-06 09:45'],
    ['2026-05-06T09:26:00', [], '2026-05-06 10:00'],
    ['2026-05-06T09:30:00', [], '2026-05-06 10:05'],
    ['2026-05-06T23:28:00', [], '2026-05-07 00:00'],
    ['2026-12-31T23:45:00', [], '2027-01-01 00:20'],
    ['2026-12-05T08:00:00', ['1月'], '2027-01-01 00:00'],
    ['2026-05-06T09:12:00', ['7日'], '2026-05-07 00:00'],
    ['2027-02-10T08:05:00', ['3月', '5日', '08点', '05分'], '2027-03-05 08:05'],
    ['2028-02-10T08:05:00', ['29日'], '2028-02-29 00:00'],
    // The minute stays when the hour changes, as long as it is offered.
    ['2026-05-06T09:12:00', ['10点', '50分', '09点'], '2026-05-06 09:50'],
    ['2026-05-08T09:12:00', ['10点', '10分', '09点'], '2026-05-08 09:45'],
  ])('opened at %s and turned to %j it gives %s', async (now, turns, result) => {
    await open(now);
    // Turns are made in the order given, which matters: 50分 chosen under 10点 survives the way back
    // to 09点, while 10分 does not, since at 09:12 that hour begins with 09:45.
    for (const turn of turns) await app.tap(turn);
    expect(await moment()).toBe(result);
  });

  test('whatever is turned first, it is never less than half an hour ahead', async () => {
    const random = dice(7);
    // Chosen close to the end of a day, a month or a year, and to the end of January, where the
    // next month is shorter.
    for (const now of ['2026-05-06T09:12:00', '2026-05-31T23:10:00', '2026-12-31T22:58:00', '2027-01-30T12:55:00']) {
      for (let round = 0; round < 2; round++) {
        await open(now);
        turnAnything(6, random);
        // With the 'T' in place of the space the text is read as local time, like `now`, and the
        // difference is in milliseconds.
        const way = new Date((await moment()).replace(' ', 'T')).getTime() - new Date(now).getTime();
        expect(way).toBeGreaterThan(30 * 60_000);
        expect(way).toBeLessThan(366 * 86_400_000);
      }
    }
  });
});

test('a day never lies outside its limits, and the present one comes up first', async () => {
  const random = dice(3);
  let before = '2026-05-06';
  for (let round = 0; round < 12; round++) {
    await app.tap('选日期');
    // Confirmed without a turn, the dialog has to give back the day it was opened with.
    expect(await day()).toBe(before);
    await app.tap('选日期');
    turnAnything(4, random);
    before = await day();
    // Dates written as year, month and day sort as text in the order of time, so strings can be
    // compared.
    expect(before >= '2025-05-20' && before <= '2027-02-10').toBe(true);
  }
});

test('plain wheels keep to themselves', async () => {
  await app.tap('选营业');
  await app.tap('20点');
  // Only the second wheel was turned, from position 2 to 0; the first keeps its start at 1.
  expect(await answer('确定')).toEqual({entries: ['9点', '20点'], chosen: [1, 0]});
});
