/*
 * Plays touches and their handling on a fake clock, because the guard compares both times. The
 * guard's state lives in the module and outlasts each case.
 */
import {handlerOnceTap, isRestOfTouch, touchTookAway} from './press';

beforeAll(() => jest.useFakeTimers());

test.each([
  ['a second tap that a busy phone gets round to late', [0, 200], [0, 700], 1],
  ['a second tap at its leisure', [0, 900], [0, 900], 2],
  ['keys, which touch nothing', [0], [0, 900], 2],
])('%s', (_, touched, handled, times) => {
  const run = jest.fn();
  // Moves past the 500 ms in which the case before would still block this one's first tap.
  jest.advanceTimersByTime(10_000);
  const start = Date.now();
  handled.forEach((at, nth) => {
    jest.setSystemTime(start + at);
    // A touch reports its own time before its tap is handled: in the first case 700 ms lie between
    // the calls, but only 200 between the touches.
    if (nth in touched) isRestOfTouch(start + touched[nth]);
    handlerOnceTap(run);
  });
  expect(run).toHaveBeenCalledTimes(times);
});

test('what a tap has closed swallows the touch right after it, however late it is handled', () => {
  const start = Date.now() + 10_000;
  isRestOfTouch(start);
  touchTookAway();
  expect([start + 200, start + 600].map(isRestOfTouch)).toEqual([true, false]);
});
