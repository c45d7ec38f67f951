import {type StyleProp, View, type ViewStyle} from 'react-native';

interface Props {
  height?: number;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A line, or with more height a band, between two blocks; over the full width. */
export const DividerLine = ({height, backgroundColor = '#eee', style}: Props) => (
  <View style={[{width: '100%', height: height || 0.5, backgroundColor}, style]} />
);
