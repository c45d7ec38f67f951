import {Component, createRef} from 'react';
import {WheelSheet} from '../../../Component/WheelSheet';
import {range, twoDigits} from '../../../util';

interface Props {
  isStart: boolean;
  /** The time as its wheels say it, "下午10:30". */
  callback: (text: string) => void;
}
const halves = ['上午', '下午'];
const hours = [range(0, 12).map(twoDigits), range(1, 11).map(twoDigits)];
const minutes = range(0, 50, 10).map(twoDigits);

/** A time of the day in steps of ten minutes. */
export class TimeWindowModal extends Component<Props> {
  private wheels = createRef<WheelSheet>();

  /** With a time of 24 hours; minutes go down to the last ten. */
  _show = (hour: number, minute: number): void => {
    const isLate = hour > 12;
    this.wheels.current?.show([Number(isLate), isLate ? Math.min(10, hour - 13) : hour, Math.floor(minute / 10)]);
  };

  private lists = ([half = 0]: readonly number[]) => [
    halves,
    hours[half].map(hour => `${hour}点`),
    minutes.map(minute => `${minute}分`),
  ];

  render() {
    return (
      <WheelSheet
        ref={this.wheels}
        title={this.props.isStart ? '请选择开始时间' : '请选择结束时间'}
        doneText="保存"
        lists={this.lists}
        onDone={([half, hour, minute]) => this.props.callback(`${half}${hour.slice(0, 2)}:${minute.slice(0, 2)}`)}
      />
    );
  }
}
