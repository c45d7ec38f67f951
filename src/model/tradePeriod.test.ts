import {isMonthOver, pastMonths} from './tradePeriod';

test.each<[string, string[], number[]]>([
  // Its 1st is a Saturday: the first week runs from the 3rd to the 9th.
  ['2024-06-01', ['202405', '202404', '202403'], [3, 2, 1]],
  ['2024-06-10', ['202406', '202405', '202404'], [1]],
  ['2025-02-05', ['202501', '202412', '202411'], [4, 3, 2, 1]],
  // The last day of September 2024 is a Monday, and its week runs into October.
  ['2024-10-06', ['202409', '202408', '202407'], [4, 3, 2, 1]],
  ['2024-10-07', ['202409', '202408', '202407'], [5, 4, 3, 2, 1]],
  // A month that begins with a Monday, and one that begins with a Sunday.
  ['2024-07-08', ['202407', '202406', '202405'], [1]],
  ['2024-09-09', ['202409', '202408', '202407'], [1]],
])('what can be looked back at on %s', (day, months, weeks) => {
  const [newest, ...rest] = pastMonths(new Date(`${day}T00:00:00`));
  expect([newest, ...rest].map(({value}) => value)).toEqual(months);
  expect(newest!.weeks.map(({value}) => value)).toEqual(weeks);
});

test('a running month is not over', () => {
  const now = new Date('2024-06-30T23:59:59');
  expect(['202405', '202406'].map(month => isMonthOver(month, now))).toEqual([true, false]);
});
