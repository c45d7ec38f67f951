/*
 * Checks the text for a number of seconds left, then the mounted countdown: which units it accepts
 * for the end and when it runs its callback. Time is faked, so the tests move the clock by hand.
 */
import {act, render, screen} from '@testing-library/react-native';
import {EndTimeCountdown, endTimeText} from './EndTimeCountdown';

jest.useFakeTimers();
const seconds = () => Math.floor(Date.now() / 1000);

// 93784 is 86400 + 2 × 3600 + 3 × 60 + 4. Days and hours are left out when they are 0, as 172801
// shows, but minutes and seconds stay.
test.each([
  [93784, '1天02时03分04秒'],
  [309, '05分09秒'],
  [172801, '2天00分01秒'],
  [86400, '1天00分00秒'],
  [59, '00分59秒'],
  [0, '00分00秒'],
])('%i seconds read %s', (left, text) => expect(endTimeText(left)).toBe(text));

test('seconds and milliseconds count down alike, and the end is told once', () => {
  // A whole second, so that `seconds()` rounds nothing off and the count starts at exactly 3.
  jest.setSystemTime(1_800_000_000_000);
  const ended = jest.fn();
  render(
    <>
      <EndTimeCountdown data={seconds() + 3} callback={ended} />
      <EndTimeCountdown data={String((seconds() + 3) * 1000)} />
    </>,
  );
  expect(screen.getAllByText('00分03秒')).toHaveLength(2);
  act(() => void jest.advanceTimersByTime(2000));
  expect(ended).not.toHaveBeenCalled();
  // Runs 4 seconds past the end, so a callback repeated on later ticks would be counted.
  act(() => void jest.advanceTimersByTime(5000));
  expect(screen.getAllByText('00分00秒')).toHaveLength(2);
  expect(ended).toHaveBeenCalledTimes(1);
});

test('a past end is told at once; without an end nothing ever is', () => {
  const [past, none] = [jest.fn(), jest.fn()];
  // Ten digits, yet taken as milliseconds: that is in 1970, whereas as seconds it would lie far
  // ahead.
  const {rerender} = render(<EndTimeCountdown data={9_999_999_999} callback={past} />);
  expect(past).toHaveBeenCalledTimes(1);
  rerender(<EndTimeCountdown data="" callback={none} />);
  act(() => void jest.advanceTimersByTime(5000));
  expect(none).not.toHaveBeenCalled();
  // An end that comes later is counted down to.
  rerender(<EndTimeCountdown data={seconds() + 65} callback={none} />);
  expect(screen.getByText('01分05秒')).toBeTruthy();
});
