import {Image, type ImageStyle, type StyleProp} from 'react-native';
import {placeHolderImage} from '../host/images';

export interface MediaThumbProps {
  url: string;
  /** The address is that of a video: its first picture shows. */
  video?: boolean;
  /** The whole picture, instead of as much as fills the box. */
  whole?: boolean;
  style?: StyleProp<ImageStyle>;
}

/** A photo or video of the phone as a still picture. */
export const MediaThumb = ({url, whole, style}: MediaThumbProps) => (
  <Image
    source={{uri: url}}
    defaultSource={placeHolderImage}
    resizeMode={whole ? 'contain' : 'cover'}
    resizeMethod="resize"
    style={style}
  />
);
