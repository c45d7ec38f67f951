import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {createRef} from 'react';
import {settle} from '../../test/openApp';
import {dateFtt} from '../util';
import {DateTimeSelectModal} from './DateTimeSelectModal';
import {DateTimeWheelModal} from './DateTimeWheelModal';
import {WheelSheet} from './WheelSheet';

const press = (text: string) => {
  jest.advanceTimersByTime(600);
  fireEvent.press(screen.getByText(text));
};
/** The same "random" taps in every run. */
const dice = (seed: number) => () => {
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
};
/** Turns any wheel to any entry, `times` times. */
const turnAnything = (times: number, random: () => number) => {
  for (let i = 0; i < times; i++) {
    const rows = screen.getAllByText(/[年月日点分]$/);
    fireEvent.press(rows[Math.floor(random() * rows.length)]);
  }
};

describe('a moment ahead', () => {
  const picker = createRef<DateTimeWheelModal>();
  const told: string[] = [];
  beforeEach(() => {
    told.length = 0;
    render(
      <DateTimeWheelModal
        ref={picker}
        callback={(text, date) => {
          expect(dateFtt('yyyy-MM-dd hh:mm', date)).toBe(text);
          told.push(text);
        }}
      />,
    );
  });
  const open = (now: string) => {
    jest.setSystemTime(new Date(now));
    act(() => picker.current!._show());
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
  ])('opened at %s and turned to %j it gives %s', (now, turns, result) => {
    open(now);
    for (const turn of turns) press(turn);
    press('保存');
    expect(told).toEqual([result]);
  });

  test('whatever is turned first, it is never less than half an hour ahead', () => {
    const random = dice(7);
    for (const now of ['2026-05-06T09:12:00', '2026-05-31T23:10:00', '2026-12-31T22:58:00', '2027-01-30T12:55:00']) {
      for (let round = 0; round < 4; round++) {
        open(now);
        turnAnything(6, random);
        press('保存');
        const way = new Date(told.at(-1)!.replace(' ', 'T')).getTime() - new Date(now).getTime();
        expect(way).toBeGreaterThan(30 * 60_000);
        expect(way).toBeLessThan(366 * 86_400_000);
      }
    }
  });
});

test('a day never lies outside its limits, and the one chosen last comes up again', async () => {
  const picker = createRef<DateTimeSelectModal>();
  const [first, last] = ['2025-05-20', '2027-02-10'];
  const told: string[] = [];
  render(
    <DateTimeSelectModal
      ref={picker}
      minDate={new Date(`${first}T15:00:00`)}
      maxDate={new Date(`${last}T09:00:00`)}
      callback={date => told.push(dateFtt('yyyy-MM-dd', date))}
    />,
  );
  const random = dice(3);
  for (let round = 0; round < 12; round++) {
    act(() => picker.current!._show());
    turnAnything(4, random);
    press('确定');
    expect(told.at(-1)! >= first && told.at(-1)! <= last).toBe(true);
  }
  const before = told.at(-1);
  act(() => picker.current!._show());
  press('确定');
  expect(told.at(-1)).toBe(before);
  await settle();
});

test('plain wheels keep to themselves', () => {
  const sheet = createRef<WheelSheet>();
  const done = jest.fn();
  render(
    <WheelSheet
      ref={sheet}
      title="营业时间"
      lists={[
        ['8点', '9点'],
        ['20点', '21点', '22点'],
      ]}
      onDone={done}
    />,
  );
  act(() => sheet.current!.show([1, 2]));
  press('20点');
  press('确定');
  expect(done).toHaveBeenCalledWith(['9点', '20点'], [1, 0]);
});
