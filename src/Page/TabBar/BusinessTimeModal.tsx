import type {Answers} from '../../Component/screen/Opened';
import {WheelSheet} from '../../Component/WheelSheet';
import {range, twoDigits} from '../../util';

const hours = (from: number, to: number) => range(from, to).map(hour => `${hour}点`);
const LAST = 23;
/** What was chosen last, saved or not. */
let last: readonly number[] = [];

/** A supplier's daily business hours: a start and a later end on the same day, both hours with two digits. */
const BusinessTimeModal = ({answer}: Answers<{start: string; end: string}>) => (
  <WheelSheet
    title="选择时间段"
    between="至"
    doneText="保存"
    lists={chosen => {
      last = chosen;
      return [hours(0, LAST - 1), hours((chosen[0] ?? 0) + 1, LAST)];
    }}
    restarts={turned => turned === 0}
    start={last}
    answer={turned => {
      const [start = 0, end = 0] = turned?.chosen ?? [];
      answer({start: twoDigits(start), end: twoDigits(start + 1 + end)});
    }}
  />
);
export default BusinessTimeModal;
