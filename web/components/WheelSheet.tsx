import {createRef} from 'react';
import {WheelSheet} from '../../src/Component/WheelSheet';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const hours = createRef<WheelSheet>();
const clock = Array.from({length: 24}, (_, hour) => `${String(hour).padStart(2, '0')}:00`);

export default [
  {
    title: '一个或几个转轮',
    element: (
      <>
        {opens({营业时间: () => hours.current?.show([8, 21])})}
        <WheelSheet
          ref={hours}
          title="营业时间"
          lists={[clock, clock]}
          onDone={([open, close]) => toast(`${open} – ${close}`)}
        />
      </>
    ),
  },
];
