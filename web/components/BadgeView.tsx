/*
 * The counts lie around the edges of the badge's rules: 0 and 1, then 99 and 150. BadgeView is
 * called as a plain function, and its result is placed in the row.
 */
import {Text, View} from 'react-native';
import {BadgeView} from '../../src/Component/BadgeView';
import * as s from '../../src/style';

export default [
  {
    title: '0 不显示，99 以上显示 99+',
    element: (
      <View style={[s.flexRow, s.aCenter, s.gap_12, s.bgc_w, s.p_12]}>
        {[0, 1, 12, 99, 150].map(count => (
          <View key={count} style={[s.flexRow, s.aCenter, {gap: 4}]}>
            <Text style={[s.fs_13, s.c_6]}>{count}:</Text>
            {BadgeView(count)}
          </View>
        ))}
      </View>
    ),
  },
];
