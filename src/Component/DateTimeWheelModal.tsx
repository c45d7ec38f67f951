import {Component, createRef} from 'react';
import {dateFtt, range, twoDigits} from '../util';
import {WheelSheet} from './WheelSheet';

interface Props {
  title?: string;
  /** The moment chosen, as "yyyy-MM-dd HH:mm" and as a date. */
  callback: (text: string, date: Date) => void;
}

const AHEAD = 30 * 60_000;
const STEP = 5;

/** The first five-minute mark that is more than half an hour ahead. */
function firstMoment(): Date {
  const first = new Date(Date.now() + AHEAD);
  first.setMinutes((Math.floor(first.getMinutes() / STEP) + 1) * STEP, 0, 0);
  return first;
}

/** Chooses a moment at least half an hour ahead, within the twelve months to come. */
export class DateTimeWheelModal extends Component<Props, {first: Date}> {
  state = {first: firstMoment()};
  private wheels = createRef<WheelSheet>();

  _show = (): void => {
    this.setState({first: firstMoment()});
    this.wheels.current?.show([0, 0, 0, 0]);
  };

  /** What the wheels offer, as numbers. Past moments are missing wherever the wheels before stand at the first entry. */
  private offered([month = 0, day = 0, hour = 0]: readonly number[]) {
    const {first} = this.state;
    const start = new Date(first.getFullYear(), first.getMonth() + month, 1);
    const days = new Date(start.getFullYear(), start.getMonth() + 1, 0).getDate();
    const firstDay = month === 0 && day === 0;
    return {
      year: start.getFullYear(),
      months: range(0, 11).map(ahead => ((first.getMonth() + ahead) % 12) + 1),
      days: range(month === 0 ? first.getDate() : 1, days),
      hours: range(firstDay ? first.getHours() : 0, 23),
      minutes: range(firstDay && hour === 0 ? first.getMinutes() : 0, 55, STEP),
    };
  }

  private lists = (chosen: readonly number[]) => {
    const {months, days, hours, minutes} = this.offered(chosen);
    return [
      months.map(month => `${month}月`),
      days.map(day => `${day}日`),
      hours.map(hour => `${twoDigits(hour)}点`),
      minutes.map(minute => `${twoDigits(minute)}分`),
    ];
  };

  private done = (_: string[], chosen: readonly number[]) => {
    const {year, months, days, hours, minutes} = this.offered(chosen);
    const [month, day, hour, minute] = chosen;
    const date = new Date(year, months[month] - 1, days[day], hours[hour], minutes[minute]);
    this.props.callback(dateFtt('yyyy-MM-dd hh:mm', date), date);
  };

  render() {
    return (
      <WheelSheet
        ref={this.wheels}
        title={this.props.title ?? '请选择时间'}
        lists={this.lists}
        restarts={(turned, wheel) => turned < 2 && wheel > turned}
        onDone={this.done}
        doneText="保存"
      />
    );
  }
}
