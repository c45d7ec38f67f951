import * as s from '../../style';
import {ChartView} from '../ChartView';
import {useTheme} from '../theme';

/** A figure at one time; `date` stands below the chart. */
export interface TrendPoint {
  date?: string;
  value?: string | number;
}

interface Props {
  points: readonly TrendPoint[];
  title: string;
  unit: string;
  /** Almost that of the screen when absent. */
  width?: number;
  height?: number;
  /** The area below the line is filled too. */
  isFilled?: boolean;
  /** The unit stands at each mark of the axis too. */
  isMarked?: boolean;
  /** The title stands beside the value under the finger. */
  isNamed?: boolean;
}

/** The course of a figure, with its value under the finger. */
export const LineChart = ({
  points,
  title,
  unit,
  width = s.SCREEN_WIDTH - 30,
  height = 180,
  isFilled,
  isMarked,
  isNamed,
}: Props) => {
  const {color} = useTheme();
  return (
    <ChartView
      width={width}
      height={height}
      option={{
        animation: isFilled,
        grid: {top: 8, left: 48, right: 24, bottom: 32},
        textStyle: {color: s.color9},
        xAxis: {type: 'category', data: points.map(({date}) => date ?? ''), axisLine: {show: false}},
        yAxis: {
          type: 'value',
          minInterval: unit === '元' && !isMarked ? undefined : 1,
          axisTick: {inside: true},
          // With `axisLabel: undefined` the library would draw the axis without figures.
          ...(isMarked && {axisLabel: {formatter: `{value} ${unit}`}}),
        },
        tooltip: {
          trigger: 'axis',
          formatter: isFilled ? undefined : isNamed ? `{b}\n{a}:{c}${unit}` : `{b}：{c}${unit}`,
          backgroundColor: '#333333B3',
          borderWidth: 0,
          textStyle: {color: s.colorW, fontSize: 12},
        },
        series: [
          {
            type: 'line',
            name: title,
            smooth: true,
            // Never below 0 between two points.
            smoothMonotone: 'x',
            // A single point has no line.
            symbol: points.length === 1 ? 'circle' : 'none',
            data: points.map(({value}) => Number(value) || 0),
            itemStyle: {color},
            areaStyle: isFilled
              ? {
                  color: {
                    type: 'linear',
                    x: 0,
                    y: 0,
                    x2: 0,
                    y2: 1,
                    colorStops: [
                      {offset: 0, color: `${color}25`},
                      {offset: 1, color: s.colorW},
                    ],
                  },
                }
              : undefined,
          },
        ],
      }}
    />
  );
};
