import {Component, createRef} from 'react';
import {WheelSheet} from '../../Component/WheelSheet';
import {range, twoDigits} from '../../util';

interface Props {
  /** Both hours with two digits. */
  callback?: (start: string, end: string) => void;
}
const hours = (from: number, to: number) => range(from, to).map(hour => `${hour}点`);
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
