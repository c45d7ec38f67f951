import type {StyleProp, ViewStyle} from 'react-native';

export interface CodeReaderProps {
  /** Labels of parcels carry bar codes, everything else square ones. */
  kind: 'code128' | 'qr';
  torch: boolean;
  /** The text of each code that comes before the camera. */
  onRead: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}
