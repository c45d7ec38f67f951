import {Image, Text, View, type ViewStyle} from 'react-native';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import type {Task} from './records';

/** What a gift holds, side by side. */
export const GiftItems = ({items, style}: Pick<Task, 'items'> & {style?: ViewStyle}) => (
  <View style={[s.flexRow, s.gap_8, style]}>
    {items.map(([caption, picture]) => (
      <View key={caption} style={[s.aCenter, s.gap_4, {flex: 1, maxWidth: 72}]}>
        <Image source={{uri: imageUrl(`zq_newUser/newUser_${picture}.png`)}} style={{width: 40, height: 40}} />
        <Text style={[s.fs_11, s.c_6, s.ta_c, {lineHeight: 16}]}>{caption}</Text>
      </View>
    ))}
  </View>
);
