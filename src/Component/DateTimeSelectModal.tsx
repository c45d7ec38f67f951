import {Component, createRef} from 'react';
import {range} from '../util';
import {WheelSheet} from './WheelSheet';

interface Props {
  title?: string;
  mode?: 'date';
  /** Both days can be chosen. */
  minDate: Date;
  maxDate: Date;
  callback: (date: Date) => void;
}

/** Chooses a day between two others. */
export class DateTimeSelectModal extends Component<Props> {
  private wheels = createRef<WheelSheet>();
  private last = new Date();

  /** Opens with `first`, the day that a form holds already; else with the one chosen last, or nearest to today. */
  _show = (first: Date = this.last): void => {
    const {minDate, maxDate} = this.props;
    const time = Math.max(minDate.getTime(), Math.min(first.getTime(), maxDate.getTime()));
    const day = new Date(time);
    const year = day.getFullYear() - minDate.getFullYear();
    const month = day.getMonth() + 1 - this.offered([year])[1][0];
    this.wheels.current?.show([year, month, day.getDate() - this.offered([year, month])[2][0]]);
  };

  /** Years, months of the year and days of the month that lie between the limits. */
  private offered([year = 0, month = 0]: readonly number[]) {
    const {minDate, maxDate} = this.props;
    const years = range(minDate.getFullYear(), maxDate.getFullYear());
    const [isFirst, isLast] = [year === 0, year === years.length - 1];
    const months = range(isFirst ? minDate.getMonth() + 1 : 1, isLast ? maxDate.getMonth() + 1 : 12);
    const days = range(
      isFirst && month === 0 ? minDate.getDate() : 1,
      isLast && month === months.length - 1 ? maxDate.getDate() : new Date(years[year], months[month], 0).getDate(),
    );
    return [years, months, days];
  }

  private lists = (chosen: readonly number[]) =>
    this.offered(chosen).map((values, wheel) => values.map(value => `${value}${'年月日'[wheel]}`));

  private done = (entries: string[]) => {
    const [year, month, day] = entries.map(entry => parseInt(entry, 10));
    this.last = new Date(year, month - 1, day);
    this.props.callback(this.last);
  };

  render() {
    return (
      <WheelSheet ref={this.wheels} title={this.props.title ?? '请选择日期'} lists={this.lists} onDone={this.done} />
    );
  }
}
