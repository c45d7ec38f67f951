import {View} from 'react-native';
import {LineChart} from '../../../Component/figures/LineChart';
import {LoadStateView} from '../../../Component/LoadStateView';
import * as s from '../../../style';
import type {DayIncome} from './api';

/** What each of the last days has brought. */
export const HyIncomeTrendChart = ({days}: {days: DayIncome[]}) =>
  days.length ? (
    <LineChart
      isMarked
      title="收益"
      unit="元"
      width={s.SCREEN_WIDTH - 48}
      points={days.map(({date_str = '', all_amount}) => ({date: date_str.slice(5), value: all_amount}))}
    />
  ) : (
    <View style={{height: 180}}>
      <LoadStateView hideImage hideBtn promptText="暂无数据" style={{height: 180}} />
    </View>
  );
