/*
 * Charts one chosen metric of the business data day by day. The chips set which `AnalyzedDay`
 * field is read, and the same choice brings the label and unit for the chart. Without days the
 * chips stay and the chart is left out.
 */
import {useState} from 'react';
import {Text, View} from 'react-native';
import {Chips} from '../../../Component/Chips';
import {LineChart} from '../../../Component/figures/LineChart';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {AnalyzedDay, HcSBusinessData} from '../goods/api';

/**
 * `value` is both the chip's identity and the field read from each day, so it must be unique here.
 */
const metrics: {label: string; value: keyof AnalyzedDay; unit: string}[] = [
  {label: '订单总量', value: 'all_order_num', unit: '笔'},
  {label: '订单总额', value: 'all_order_price', unit: '元'},
  {label: '退款笔数', value: 'refund_order_num', unit: '笔'},
  {label: '退款金额', value: 'refund_order_price', unit: '元'},
  {label: '退款率', value: 'refund_rate', unit: '%'},
];

/** One figure day by day. */
export const HcSDataAnalysisChart = ({data}: {data: HcSBusinessData}) => {
  // The key is kept, not the entry; label and unit are looked up from it at each draw.
  const [metric, choose] = useState(metrics[0]!.value);
  const {label = '', unit = ''} = metrics.find(({value}) => value === metric) ?? {};
  const days = recordsIn(data.analyze_data);
  return (
    <View style={[s.card, s.gap_12]}>
      <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3]}>
        数据分析
      </Text>
      <Chips columns={4} options={metrics} value={metric} onChange={choose} />
      {days.length > 0 && (
        <View>
          <Text style={[s.fs_12, s.c_9, s.mb_8]}>单位：{unit}</Text>
          <LineChart
            isNamed
            points={days.map(day => ({date: day.time_date, value: day[metric]}))}
            title={label}
            unit={unit}
            width={s.SCREEN_WIDTH - 54}
          />
        </View>
      )}
    </View>
  );
};
