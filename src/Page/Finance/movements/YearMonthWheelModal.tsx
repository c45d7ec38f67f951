/*
 * Turns a month such as "2024-05" into the starting rows of a year wheel and a month wheel, and
 * joins the chosen entries into the same form again.
 */
import type {Answers} from '../../../Component/screen/Opened';
import {WheelSheet} from '../../../Component/WheelSheet';
import {range, twoDigits} from '../../../util';

const FIRST_YEAR = 2010;
const years = () => range(FIRST_YEAR, new Date().getFullYear()).map(String);
const lists = ([year = 0]: readonly number[]) => {
  const isLast = year === years().length - 1;
  return [years(), range(1, isLast ? new Date().getMonth() + 1 : 12).map(twoDigits)];
};

/** "2024-05" as it is shown: 2024年05月. */
export const monthText = (month: string) => `${month.replace('-', '年')}月`;

/** Chooses a month up to the present one, as "2024-05". */
export const YearMonthWheelModal = ({month, answer}: {month: string} & Answers<string>) => {
  const [year = '', wanted = '01'] = month.split('-');
  // An unknown year falls back to the last one. A month missing from that year's list has index
  // -1, which `Math.max` below turns into row 0.
  const at = years().includes(year) ? years().indexOf(year) : years().length - 1;
  return (
    <WheelSheet
      title="选择月份"
      lists={lists}
      start={[at, Math.max(0, lists([at])[1]!.indexOf(wanted))]}
      restarts={(_, wheel, isGone) => wheel === 1 && isGone}
      doneText="确认"
      answer={turned => turned && answer(turned.entries.join('-'))}
    />
  );
};
