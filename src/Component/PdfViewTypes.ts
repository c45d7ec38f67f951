import type {StyleProp, ViewStyle} from 'react-native';

export interface PdfViewProps {
  /** The document in base64. */
  base64: string;
  /** The first page is drawn. */
  onLoaded?: () => void;
  style?: StyleProp<ViewStyle>;
}
