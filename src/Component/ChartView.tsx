import type {EChartsOption} from 'echarts';
import {lazy, Suspense} from 'react';
import {View} from 'react-native';
import * as s from '../style';

export type ChartOption = EChartsOption;
export interface ChartProps {
  /** What to draw, in the terms of echarts. Lines of a tooltip end with "\n". */
  option: ChartOption;
  width: number;
  height: number;
  backgroundColor?: string;
  /** False: it shows no tooltip and lets touches through. */
  enabled?: boolean;
}

// The drawing library is large: it is loaded with the first chart.
const Chart = lazy(() => {
  // Where there is no `self`, the library believes that it runs in a browser with a page.
  globalThis.self ??= globalThis as typeof self;
  return import('./ChartDrawing');
});

/** A chart that is drawn anew with each new `option`. */
export const ChartView = (props: ChartProps) => (
  <View
    pointerEvents={props.enabled === false ? 'none' : 'auto'}
    style={{width: props.width, height: props.height, backgroundColor: props.backgroundColor ?? s.colorClear}}
  >
    <Suspense fallback={null}>
      <Chart {...props} />
    </Suspense>
  </View>
);
