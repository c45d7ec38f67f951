import {Image, type ImageStyle, type StyleProp} from 'react-native';
import {ossImageUrl} from '../../../host/images';
import {px2dp} from '../../../style';

/** A printed label of an outside shop's order. */
export const LabelExample = ({style}: {style?: StyleProp<ImageStyle>}) => (
  <Image
    source={{uri: ossImageUrl('waybill/example.png')}}
    alt="票面示例"
    resizeMode="cover"
    style={[{width: px2dp(275), height: px2dp(359), alignSelf: 'center', borderRadius: 8}, style]}
  />
);
