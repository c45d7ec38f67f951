import {Component, createRef} from 'react';
import {WheelSheet} from '../../../Component/WheelSheet';
import {range, twoDigits} from '../../../util';

interface Props {
  callback: (start: string, end: string) => void;
}
/** Every half hour of a day, its end too. */
const times = range(0, 48).map(half => `${twoDigits(Math.floor(half / 2))}:${half % 2 ? '30' : '00'}`);
const halfHour = (time = '') => {
  const [hour, minute] = time.split(':').map(Number);
  return Math.min(48, Math.max(0, (hour || 0) * 2 + ((minute || 0) >= 30 ? 1 : 0)));
};

/** When a shop opens and when it closes. */
export class BusinessHoursPicker extends Component<Props> {
  private wheels = createRef<WheelSheet>();

  /** With both times in one text, "08:00-20:00". */
  _show = (hours: string): void => {
    const [start, end] = hours.split('-').map(halfHour);
    const first = Math.min(47, start ?? 0);
    this.wheels.current?.show([first, Math.max(0, (end ?? 0) - first - 1)]);
  };

  render() {
    return (
      <WheelSheet
        ref={this.wheels}
        title="营业时间"
        lists={([start = 0]) => [times.slice(0, -1), times.slice(start + 1)]}
        onDone={([start = '', end = '']) => this.props.callback(start, end)}
      />
    );
  }
}
