import {Text, View} from 'react-native';
import {BadgeView} from '../../src/Component/BadgeView';
import {aCenter, bgc_w, c_6, flexRow, fs_13, gap_12, p_12} from '../../src/style';

export default [
  {
    title: '0 不显示，99 以上显示 99+',
    element: (
      <View style={[flexRow, aCenter, gap_12, bgc_w, p_12]}>
        {[0, 1, 12, 99, 150].map(count => (
          <View key={count} style={[flexRow, aCenter, {gap: 4}]}>
            <Text style={[fs_13, c_6]}>{count}:</Text>
            {BadgeView(count)}
          </View>
        ))}
      </View>
    ),
  },
];
