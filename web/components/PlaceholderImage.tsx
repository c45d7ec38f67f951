import {View} from 'react-native';
import {PlaceholderImage} from '../../src/Component/PlaceholderImage';
import {imageUrl, placeHolderAvatarImage} from '../../src/host/images';
import {flexRow, gap_12, ph_16, radius} from '../../src/style';

const square = [{width: 88, height: 88}, radius];

export default [
  {
    title: '有图片、没有图片、没有头像',
    element: (
      <View style={[flexRow, gap_12, ph_16]}>
        <PlaceholderImage url={imageUrl('flowers/tulip-pink-20.png')} style={square} />
        <PlaceholderImage style={square} />
        <PlaceholderImage image={placeHolderAvatarImage} style={square} />
      </View>
    ),
  },
];
