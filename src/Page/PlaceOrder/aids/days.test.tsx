/*
 * Checks the day arithmetic behind the ranking, and that its forward button works again after
 * midnight.
 */
import {openApp} from '../../../../test/openApp';
import {movedDay, timeTypeOf} from './days';

test('days go on over the end of a month, and the ranking reaches back one year', () => {
  expect([movedDay('2027年1月31日', 1), movedDay('2027年1月1日', -1), movedDay('今天', 1)]).toEqual([
    '2027年2月1日',
    '2026年12月31日',
    '',
  ]);
  // Months count from 0, so this is 5 March, late in the evening: the hour must not matter.
  const now = new Date(2027, 2, 5, 23);
  expect(['2027年3月5日', '2026年3月5日', '2026年12月1日'].map(day => timeTypeOf(day, now))).toEqual([2, 1, 3]);
});

test('a ranking that stays open over midnight reaches the new day', async () => {
  const app = await openApp({route: 'HotStyleRankPage'});
  await app.sees('2027年3月10日');
  await app.wait(24 * 3600);
  await app.tap('后一天');
  await app.sees('2027年3月11日');
});
