import {Component, createRef} from 'react';
import {WheelSheet} from '../../Component/WheelSheet';

interface Props {
  /** Both hours with two digits. */
  callback?: (start: string, end: string) => void;
}
const hours = (from: number, to: number) => Array.from({length: to - from + 1}, (_, at) => `${from + at}点`);
const twoDigits = (hour: number) => String(hour).padStart(2, '0');
const LAST = 23;

/** A supplier's daily business hours: a start and a later end on the same day. */
export default class BusinessTimeModal extends Component<Props> {
  private sheet = createRef<WheelSheet>();

  /** Opens with what was chosen last, saved or not. */
  _show = () => this.sheet.current?.show(this.sheet.current.state.chosen);
  _hide = () => this.sheet.current?.hide();

  render() {
    return (
      <WheelSheet
        ref={this.sheet}
        title="选择时间段"
        doneText="保存"
        lists={([start = 0]) => [hours(0, LAST - 1), hours(start + 1, LAST)]}
        restarts={turned => turned === 0}
        onDone={(_, [start = 0, end = 0]) => this.props.callback?.(twoDigits(start), twoDigits(start + 1 + end))}
      />
    );
  }
}
