/*
 * Four charts, each given as an option object in the form ECharts takes: a line, bars, a ring and
 * a gauge. The line and the bars spread the shared axes into their options; the ring and the gauge
 * have none.
 */
import {ChartView} from '../../src/Component/ChartView';
import * as s from '../../src/style';

/**
 * Read once when the module loads, so the charts keep this width if the window changes later.
 */
const width = s.SCREEN_WIDTH;
/**
 * Values are matched to the days by position: the fifth income, 1280, belongs to 05-05.
 */
const days = ['05-01', '05-02', '05-03', '05-04', '05-05', '05-06', '05-07'];
/**
 * `as const` keeps the literal types, which would widen to string in an object that stands alone.
 * Without a boundary gap the line starts right at the axis; the bar chart sets the gap back to
 * true after the spread, so its outer bars have room.
 */
const axes = {
  xAxis: {type: 'category' as const, data: days, boundaryGap: false, axisLine: {lineStyle: {color: s.color9}}},
  yAxis: {type: 'value' as const, minInterval: 1, axisTick: {inside: true}, axisLabel: {formatter: '{value} 元'}},
  grid: {top: 32, left: 56, right: 24, bottom: 32},
  textStyle: {color: s.color9},
};

/**
 * In the area's gradient the last two digits of a color are its opacity: 40 is 64 of 255, about a
 * quarter, fading to nothing at the bottom. Two radii make the pie a ring, and {d} is the share:
 * 62 of 120 orders is about 52%. The gauge runs from 220 to -40 degrees, a sweep of 260, so 86 on
 * the usual scale of 0 to 100 fills about 224 of them.
 */
export default [
  {
    title: '折线，点一下看当天',
    element: (
      <ChartView
        width={width}
        height={200}
        backgroundColor={s.bgc_w.backgroundColor as string}
        option={{
          ...axes,
          animation: false,
          tooltip: {trigger: 'axis', formatter: '{b}\n收入:{c}元'},
          series: [
            {
              type: 'line',
              smooth: true,
              symbol: 'none',
              data: [320, 410, 380, 690, 1280, 960, 720],
              itemStyle: {color: s.colorTheme},
              areaStyle: {
                color: {
                  type: 'linear',
                  x: 0,
                  y: 0,
                  x2: 0,
                  y2: 1,
                  colorStops: [
                    {offset: 0, color: '#FB3C3F40'},
                    {offset: 1, color: '#FFFFFF00'},
                  ],
                },
              },
            },
          ],
        }}
      />
    ),
  },
  {
    title: '柱状',
    element: (
      <ChartView
        width={width}
        height={180}
        option={{
          ...axes,
          xAxis: {...axes.xAxis, boundaryGap: true},
          tooltip: {trigger: 'axis'},
          series: [{type: 'bar', name: '订单', barWidth: 14, data: [12, 8, 15, 22, 40, 31, 18]}],
        }}
      />
    ),
  },
  {
    title: '环形，标签在外',
    element: (
      <ChartView
        width={width}
        height={220}
        option={{
          series: [
            {
              type: 'pie',
              radius: [25, 50],
              label: {
                alignTo: 'edge',
                formatter: '{b} {c}单\n占比 {d}%',
                minMargin: 5,
                edgeDistance: 10,
                lineHeight: 15,
              },
              labelLine: {length: 15, length2: 0, maxSurfaceAngle: 80},
              data: [
                {name: '平台派单', value: 62},
                {name: '老客户', value: 31},
                {name: '团购外卖', value: 18},
                {name: '微店', value: 9},
              ],
            },
          ],
        }}
      />
    ),
  },
  {
    title: '仪表',
    element: (
      <ChartView
        width={160}
        height={160}
        enabled={false}
        backgroundColor="#3E7BFA"
        option={{
          series: [
            {
              type: 'gauge',
              startAngle: 220,
              endAngle: -40,
              radius: '85%',
              progress: {show: true, width: 10, roundCap: true, itemStyle: {color: '#FFFFFF'}},
              axisLine: {roundCap: true, lineStyle: {width: 10, color: [[1, '#FFFFFF40']]}},
              axisTick: {show: false},
              splitLine: {show: false},
              axisLabel: {show: false},
              pointer: {show: false},
              detail: {color: '#FFFFFF', offsetCenter: [0, 0], fontSize: 30},
              data: [{value: 86}],
            },
          ],
        }}
      />
    ),
  },
];
