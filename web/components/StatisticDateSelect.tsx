/*
 * Shows the choice of a statistics period; days is a function, called for the dates.
 */
import {StatisticDateSelect} from '../../src/Component/figures/StatisticDateSelect';
import {toast} from '../../src/host/toast';

export default [
  {
    title: '统计周期，自定义时用手机自带的日期选择',
    element: <StatisticDateSelect callback={(_, days) => toast(Object.values(days()).join(' 至 '))} />,
  },
];
