/*
 * Draws a chart with echarts' own SVG renderer into a plain view, which `useChart` reaches through
 * the ref.
 */
import {use} from 'echarts/core';
import {SVGRenderer} from 'echarts/renderers';
import {View} from 'react-native';
import type {ChartProps} from './ChartView';
import {useChart} from './chartKit';

use(SVGRenderer);

export default function ChartDrawing(props: ChartProps) {
  const surface = useChart<View>(props);
  return <View ref={surface} style={{width: props.width, height: props.height}} />;
}
