/*
 * Shows one chart that switches between two measures, with a loader that answers by type.
 */
import {useEffect, useRef} from 'react';
import {View} from 'react-native';
import {TrendChart} from '../../src/Component/figures/TrendChart';
import * as s from '../../src/style';

const kinds = [
  {type: 'count', title: '下单量', unit: '单'},
  {type: 'amount', title: '下单金额', unit: '元'},
];
const load = async (type: string) => {
  // Both measures come from the same seven days: the first gives 3 orders or 3 * 168 = 504, and
  // the third stays 0.
  const data = [3, 5, 0, 8, 6, 12, 9].map((value, at) => ({
    date: `05-0${at + 1}`,
    value: type === 'count' ? value : value * 168,
  }));
  return {ok: true as const, data, msg: '', status: '1', result: {}};
};

const Example = () => {
  const chart = useRef<TrendChart>(null);
  // Effects run after refs are set, so the chart is there; void keeps its result from being
  // returned as a cleanup.
  useEffect(() => void chart.current?._getData(), []);
  return (
    <View style={[s.bgc_w, s.pv_12]}>
      <TrendChart ref={chart} kinds={kinds} load={load} />
    </View>
  );
};

export default [{title: '一张图，多个指标', element: <Example />}];
