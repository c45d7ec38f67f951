import {createRef} from 'react';
import {DateTimeWheelModal} from '../../src/Component/DateTimeWheelModal';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const moment = createRef<DateTimeWheelModal>();

export default [
  {
    title: '至少半小时以后',
    element: (
      <>
        {opens({送达时间: () => moment.current?._show()})}
        <DateTimeWheelModal ref={moment} title="送达时间" callback={text => toast(text)} />
      </>
    ),
  },
];
