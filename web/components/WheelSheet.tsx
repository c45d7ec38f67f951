import {createRef} from 'react';
import {DateTimeSelectModal} from '../../src/Component/DateTimeSelectModal';
import {DateTimeWheelModal} from '../../src/Component/DateTimeWheelModal';
import {WheelSheet} from '../../src/Component/WheelSheet';
import {toast} from '../../src/host/toast';
import {dateYMD} from '../../src/util';
import {opens} from '../opens';

const hours = createRef<WheelSheet>();
const moment = createRef<DateTimeWheelModal>();
const day = createRef<DateTimeSelectModal>();
const clock = Array.from({length: 24}, (_, hour) => `${String(hour).padStart(2, '0')}:00`);
const yearAgo = new Date(Date.now() - 365 * 86400000);

export default [
  {
    title: '一个或几个转轮',
    element: (
      <>
        {opens({
          营业时间: () => hours.current?.show([8, 21]),
          送达时间: () => moment.current?._show(),
          选择日期: () => day.current?._show(),
        })}
        <WheelSheet
          ref={hours}
          title="营业时间"
          lists={[clock, clock]}
          onDone={([open, close]) => toast(`${open} – ${close}`)}
        />
        <DateTimeWheelModal ref={moment} title="送达时间" callback={text => toast(text)} />
        <DateTimeSelectModal ref={day} minDate={yearAgo} maxDate={new Date()} callback={date => toast(dateYMD(date))} />
      </>
    ),
  },
];
