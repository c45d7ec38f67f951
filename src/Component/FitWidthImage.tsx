import {type ReactNode, useState} from 'react';
import {
  Image,
  type ImageLoadEvent,
  type ImageProps,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {placeHolderImage, zq_image_default_url} from '../host/images';
import * as s from '../style';
import {Touch} from './Touch';

interface Props extends Omit<ImageProps, 'source' | 'style' | 'width' | 'children'> {
  source?: ImageSourcePropType;
  /** The picture's address, when there is no `source`. */
  data?: string;
  width?: number;
  style?: StyleProp<ViewStyle>;
  callback?: () => void;
  children?: ReactNode;
}

/** The placeholder's ground. */
const GROUND = '#F5F2F0';

/** The picture's own size; browsers tell it by the element that was loaded. */
const sizeOf = ({nativeEvent}: ImageLoadEvent): {width: number; height: number} => {
  const {source, target} = nativeEvent as typeof nativeEvent & {target?: HTMLImageElement};
  return source ?? {width: target?.naturalWidth ?? 0, height: target?.naturalHeight ?? 0};
};

/** A picture of the given width, as high as its proportions ask for. */
export const FitWidthImage = ({source, data, width, style, callback, children, onLoad, ...rest}: Props) => {
  const [height, setHeight] = useState(0);
  const [isLoaded, setLoaded] = useState(false);
  const loaded = (event: ImageLoadEvent) => {
    const size = sizeOf(event);
    if (width && size.width) setHeight((width * size.height) / size.width);
    setLoaded(true);
    onLoad?.(event);
  };
  return (
    <Touch
      role={callback ? 'imagebutton' : rest.accessibilityLabel ? 'image' : 'none'}
      label={rest.accessibilityLabel ?? (callback && '图片')}
      onPress={callback}
      style={[
        {overflow: 'hidden'},
        !isLoaded && {backgroundColor: GROUND},
        style,
        !!width && {width},
        !!height && {height},
      ]}
    >
      <Image
        // The placeholder keeps its proportions.
        resizeMode={isLoaded ? 'stretch' : 'contain'}
        defaultSource={placeHolderImage}
        {...rest}
        source={source ?? {uri: data || zq_image_default_url}}
        onLoad={loaded}
        style={s.fill}
      />
      {children}
    </Touch>
  );
};
