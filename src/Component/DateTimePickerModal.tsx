import {Component, createRef, type ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {momentWheels} from './momentWheels';
import {Touch} from './Touch';
import {WheelSheet} from './WheelSheet';

interface Props {
  mode?: 'datetime' | 'date';
  title?: string;
  /** Where the wheels stand at first; now when absent. */
  defaultDate?: Date;
  /** Now when absent. */
  minDate?: Date;
  maxDate?: Date;
  okText?: string;
  callback?: (date: Date) => void;
  /** A tap on them opens the picker too. */
  children?: ReactNode;
  customStyle?: StyleProp<ViewStyle>;
}
const LAST_DAY = new Date(2100, 11, 31);

/** Chooses a moment or a day. */
export class DateTimePickerModal extends Component<Props> {
  private wheels = createRef<WheelSheet>();
  private told?: (date: Date) => void;
  private moments = this.between();
  private between() {
    const {mode = 'datetime', minDate = new Date(), maxDate = LAST_DAY} = this.props;
    return momentWheels(minDate, maxDate, mode === 'date' ? 3 : 5);
  }

  /** `first`: where the wheels stand this time. */
  _show = (callback?: (date: Date) => void, first = this.props.defaultDate ?? new Date()) => {
    this.told = callback;
    this.moments = this.between();
    this.wheels.current?.show(this.moments.indexesOf(first));
  };
  private lists = (chosen: readonly number[]) => this.moments.lists(chosen);
  private done = (entries: string[]) => {
    const date = this.moments.momentOf(entries);
    this.props.callback?.(date);
    this.told?.(date);
  };

  render() {
    const {title = '请选择日期', okText, children, customStyle} = this.props;
    return (
      <>
        {!!children && (
          <Touch onPress={() => this._show()} style={customStyle}>
            {children}
          </Touch>
        )}
        <WheelSheet ref={this.wheels} title={title} lists={this.lists} onDone={this.done} doneText={okText} />
      </>
    );
  }
}
