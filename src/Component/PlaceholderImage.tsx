import {Image, type ImageSourcePropType, type ImageStyle, type StyleProp} from 'react-native';
import {placeHolderImage} from '../host/images';

interface Props {
  url?: string;
  /** Shown when there is no `url`. */
  image?: ImageSourcePropType;
  style?: StyleProp<ImageStyle>;
}

/** A small picture that fills its box, with the app's placeholder until it has loaded. */
export const PlaceholderImage = ({url, image, style}: Props) => (
  <Image
    source={url ? {uri: url} : (image ?? placeHolderImage)}
    defaultSource={placeHolderImage}
    resizeMode="cover"
    style={style}
  />
);
