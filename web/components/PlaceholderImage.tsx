/*
 * Shows the placeholder image with a url, with nothing to load, and with an avatar placeholder
 * passed as image.
 */
import {View} from 'react-native';
import {PlaceholderImage} from '../../src/Component/PlaceholderImage';
import {imageUrl, placeHolderAvatarImage} from '../../src/host/images';
import * as s from '../../src/style';

/**
 * Shared by the three images, so that they differ in their source and not in size or corners.
 */
const square = [{width: 88, height: 88}, s.radius];

export default [
  {
    title: '有图片、没有图片、没有头像',
    element: (
      <View style={[s.flexRow, s.gap_12, s.ph_16]}>
        <PlaceholderImage url={imageUrl('flowers/tulip-pink-20.png')} style={square} />
        <PlaceholderImage style={square} />
        <PlaceholderImage image={placeHolderAvatarImage} style={square} />
      </View>
    ),
  },
];
