import {Component, createRef} from 'react';
import {momentWheels} from './momentWheels';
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
  private get days() {
    return momentWheels(this.props.minDate, this.props.maxDate, 3);
  }

  /** Opens with `first`, the day that a form holds already; else with the one chosen last, or nearest to today. */
  _show = (first: Date = this.last): void => this.wheels.current?.show(this.days.indexesOf(first));

  private lists = (chosen: readonly number[]) => this.days.lists(chosen);
  private done = (entries: string[]) => {
    this.last = this.days.momentOf(entries);
    this.props.callback(this.last);
  };

  render() {
    return (
      <WheelSheet ref={this.wheels} title={this.props.title ?? '请选择日期'} lists={this.lists} onDone={this.done} />
    );
  }
}
