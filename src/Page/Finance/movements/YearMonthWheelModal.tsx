import {createRef} from 'react';
import {Living} from '../../../Component/Living';
import {WheelSheet} from '../../../Component/WheelSheet';
import {range, twoDigits} from '../../../util';

const FIRST_YEAR = 2010;
const monthsTo = (last: number) => range(1, last).map(twoDigits);

/** "2024-05" as it is shown: 2024年05月. */
export const monthText = (month: string) => `${month.replace('-', '年')}月`;

/** Chooses a month up to the present one, as "2024-05". */
export class YearMonthWheelModal extends Living<{callback: (month: string) => void}> {
  private wheels = createRef<WheelSheet>();

  private years = () => range(FIRST_YEAR, new Date().getFullYear()).map(String);
  private lists = ([year = 0]: readonly number[]) => {
    const years = this.years();
    return [years, monthsTo(year === years.length - 1 ? new Date().getMonth() + 1 : 12)];
  };

  _show = (month = ''): void => {
    const [year, wanted = '01'] = month.split('-');
    const years = this.years();
    const at = years.includes(year!) ? years.indexOf(year!) : years.length - 1;
    this.wheels.current?.show([at, Math.max(0, this.lists([at])[1]!.indexOf(wanted))]);
  };

  render() {
    return (
      <WheelSheet
        ref={this.wheels}
        title="选择月份"
        lists={this.lists}
        restarts={(_, wheel, isGone) => wheel === 1 && isGone}
        onDone={([year, month]) => this.props.callback(`${year}-${month}`)}
        doneText="确认"
      />
    );
  }
}
