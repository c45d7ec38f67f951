/*
 * Draws a round picture with one line of text beside it; a stock address stands in when `url` is
 * absent or empty.
 */
import {Image, type StyleProp, Text, type TextStyle, View} from 'react-native';
import {placeHolderAvatarImage, zq_image_default_avatar_url} from '../host/images';
import * as s from '../style';

interface Props {
  url?: string;
  name?: string;
  /**
   * Width and height alike; half of it is the radius, so 14 gives 7 and a circle.
   */
  size?: number;
  style: StyleProp<TextStyle>;
}
/** Who something is by, in one small line. */
export const AvatarName = ({url, name = '', size = 14, style}: Props) => (
  <View style={[s.flexRow, s.aCenter, s.gap_4]}>
    <Image
      source={{uri: url || zq_image_default_avatar_url}}
      defaultSource={placeHolderAvatarImage}
      style={{width: size, height: size, borderRadius: size / 2, backgroundColor: s.colorLine}}
    />
    <Text numberOfLines={1} style={[s.flex1, style]}>
      {name}
    </Text>
  </View>
);
