import {type StyleProp, View, type ViewStyle} from 'react-native';
import {range} from '../util';

interface Props {
  height: number;
  /** Of one dash. */
  itemWidth?: number;
  itemHeight?: number;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
}
const STEP = 4;
const GAP = 2;

/** Dashes below each other; phones draw no dashed border on one side alone. */
export const DashedLine = ({height, itemWidth = 1, itemHeight = 2, backgroundColor = '#DDDDDD', style}: Props) => (
  <View>
    {range(1, Math.ceil(height / STEP)).map(at => (
      <View key={at} style={[{marginTop: GAP}, style, {width: itemWidth, height: itemHeight, backgroundColor}]} />
    ))}
  </View>
);
