import type {ReactNode} from 'react';
import {Platform, type StyleProp, View, type ViewStyle} from 'react-native';

interface Props {
  /** From the start to the end. */
  colors: readonly string[];
  /** Angle in degrees: 90 runs from left to right, 180 from top to bottom. */
  angle?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A surface filled with a gradient. */
export const Gradient = ({colors, angle = 90, style, children}: Props) => {
  const image = `linear-gradient(${angle}deg, ${colors.join(', ')})`;
  const fill = Platform.OS === 'web' ? {backgroundImage: image} : {experimental_backgroundImage: image};
  return <View style={[style, fill as ViewStyle]}>{children}</View>;
};
