/*
 * Draws a chart as SVG in the library's own component, which `useChart` reaches through the ref.
 */
import SvgChart, {SVGRenderer} from '@wuba/react-native-echarts/svgChart';
import {use} from 'echarts/core';
import type {ChartProps} from './ChartView';
import {useChart} from './chartKit';

use(SVGRenderer);

export default function ChartDrawing(props: ChartProps) {
  const surface = useChart(props);
  return <SvgChart ref={surface} handleGesture={props.enabled !== false} />;
}
