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

/** The gradient as a style, for what is a view already. */
export const gradient = (colors: readonly string[], angle = 90): ViewStyle => {
  const image = `linear-gradient(${angle}deg, ${colors.join(', ')})`;
  return (Platform.OS === 'web' ? {backgroundImage: image} : {experimental_backgroundImage: image}) as ViewStyle;
};

/** A surface filled with a gradient. */
export const Gradient = ({colors, angle, style, children}: Props) => (
  <View style={[style, gradient(colors, angle)]}>{children}</View>
);
