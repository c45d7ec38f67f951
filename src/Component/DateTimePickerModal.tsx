import {useState} from 'react';
import {momentWheels} from './momentWheels';
import type {Answers} from './screen/Opened';
import {WheelSheet} from './WheelSheet';

interface Props extends Answers<Date> {
  /** 'hour': a moment without minutes. */
  mode?: 'datetime' | 'date' | 'hour';
  title?: string;
  /** Where the wheels stand at first, or nearest to it; now when absent. */
  defaultDate?: Date;
  /** Now when absent. */
  minDate?: Date;
  maxDate?: Date;
}
const LAST_DAY = new Date(2100, 11, 31);

const wheelsOf = {date: 3, hour: 4, datetime: 5};

/** Chooses a moment, or a day. */
export const DateTimePickerModal = ({
  mode = 'datetime',
  title = '请选择日期',
  defaultDate = new Date(),
  minDate = new Date(),
  maxDate = LAST_DAY,
  answer,
}: Props) => {
  const [wheels] = useState(() => momentWheels(minDate, maxDate, wheelsOf[mode]));
  return (
    <WheelSheet
      title={title}
      lists={wheels.lists}
      start={wheels.indexesOf(defaultDate)}
      answer={turned => turned && answer(wheels.momentOf(turned.entries))}
    />
  );
};
