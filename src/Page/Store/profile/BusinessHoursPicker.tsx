/*
 * Lets the user turn two wheels to an opening and a closing time in steps of half an hour.
 */
import type {Answers} from '../../../Component/screen/Opened';
import {WheelSheet} from '../../../Component/WheelSheet';
import {range, twoDigits} from '../../../util';

interface Props extends Answers<{start: string; end: string}> {
  start: string;
  end: string;
}
/** Every half hour of a day, its end too. */
const times = range(0, 48).map(half => `${twoDigits(Math.floor(half / 2))}:${half % 2 ? '30' : '00'}`);
/**
 * Half hours since midnight, rounded down and held within 0 to 48: '08:45' gives 17, and
 * unreadable parts count as 0.
 */
const halfHour = (time: string) => {
  const [hour, minute] = time.split(':').map(Number);
  return Math.min(48, Math.max(0, (hour || 0) * 2 + ((minute || 0) >= 30 ? 1 : 0)));
};

/** When a shop opens and when it closes, as 08:00. */
export const BusinessHoursPicker = ({start, end, answer}: Props) => {
  // The second wheel begins one step after the first: 08:00 to 20:00 is 16 and 40, so it starts at
  // 40 - 16 - 1 = 23. Stopping at 47 leaves 24:00 to close at.
  const first = Math.min(47, halfHour(start));
  return (
    <WheelSheet
      title="营业时间"
      between="至"
      lists={([from = 0]) => [times.slice(0, -1), times.slice(from + 1)]}
      start={[first, Math.max(0, halfHour(end) - first - 1)]}
      answer={turned => turned && answer({start: turned.entries[0]!, end: turned.entries[1]!})}
    />
  );
};
