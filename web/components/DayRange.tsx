/*
 * Shows a date range field controlled by its parent.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {DayRange} from '../../src/Component/DayRange';
import type {Days} from '../../src/services/days';
import * as s from '../../src/style';

const Example = () => {
  // null stands for no range, so the field starts empty and clearing can return to the same value.
  const [days, setDays] = useState<Days | null>(null);
  return (
    <View style={[s.bgc_w, s.p_16]}>
      <DayRange value={days} onChange={setDays} />
    </View>
  );
};

export default [{title: '用手机自带的日期选择，可清除', element: <Example />}];
