// Each part is imported from its own file: from the library's common file all parts would get into the phone's bundle.
import 'echarts/lib/chart/bar';
import 'echarts/lib/chart/gauge';
import 'echarts/lib/chart/line';
import 'echarts/lib/chart/pie';
import 'echarts/lib/component/graphic';
import 'echarts/lib/component/grid';
import 'echarts/lib/component/legendPlain';
import 'echarts/lib/component/title';
import 'echarts/lib/component/tooltip';
import {type EChartsType, init, use} from 'echarts/core';
import {LabelLayout} from 'echarts/features';
import {useEffect, useRef} from 'react';
import * as s from '../style';
import type {ChartProps} from './ChartView';
import {useTheme} from './theme';

use(LabelLayout);

/** Colours of the second and later series that name none; the first has the colour of the screen. */
const COLOURS = ['#FFB12E', s.colorLink, '#9B6BF2', '#FF7F66', s.hyColor, '#4CB8D8', '#7CC96B'];

/** Draws `option` on the surface that the returned reference is given to. */
export function useChart<Surface>({option, width, height}: ChartProps) {
  const {color} = useTheme();
  const surface = useRef<Surface>(null);
  const chart = useRef<EChartsType>(null);

  useEffect(() => {
    const drawn = init(surface.current as never, null, {renderer: 'svg', width, height});
    chart.current = drawn;
    return () => drawn.dispose();
  }, [width, height]);

  const {tooltip} = option;
  const wanted = {
    color: [color, ...COLOURS],
    ...option,
    // Phones have no page to put a tooltip of HTML on; drawn ones look the same everywhere.
    ...(tooltip && !Array.isArray(tooltip) && {tooltip: {renderMode: 'richText', confine: true, ...tooltip}}),
  };
  // Screens build the option anew whenever they are drawn; only what differs is worth an animation.
  const key = JSON.stringify(wanted);
  useEffect(() => {
    chart.current?.setOption(wanted, true);
  }, [key, width, height]);
  return surface;
}
