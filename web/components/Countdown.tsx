/*
 * Shows a countdown to a moment in milliseconds, both with its own text and with a render
 * function.
 */
import {useState} from 'react';
import {Text} from 'react-native';
import {Countdown} from '../../src/Component/Countdown';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';
import {opens} from '../opens';

const Payment = () => {
  // The initializer function runs on mount only, so re-rendering does not push the 90-second
  // deadline back.
  const [until, setUntil] = useState(() => Date.now() + 90000);
  return (
    <>
      <Text style={[s.fs_15, s.c_3, s.ph_16, {marginBottom: 8}]}>
        请在 <Countdown until={until} onEnd={() => toast('订单已超时')} style={s.c_t} /> 内完成支付
      </Text>
      {opens({再来五秒: () => setUntil(Date.now() + 5000)})}
    </>
  );
};

/**
 * The render function gets seconds: three days are 259200, and 259200 / 3600 gives 72 hours,
 * rounded up.
 */
export default [
  {title: '到时报告一次', element: <Payment />},
  {
    title: '自己的画法',
    element: (
      <Countdown until={Date.now() + 3 * 86400000}>
        {left => <Text style={[s.fs_15, s.c_3, s.ph_16]}>{`活动还剩 ${Math.ceil(left / 3600)} 小时`}</Text>}
      </Countdown>
    ),
  },
];
