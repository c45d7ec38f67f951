/*
 * Shows a retry link beside an amount that could not be read, with dashes in place of the figure.
 */
import {Text, View} from 'react-native';
import {RetryLink} from '../../src/Component/RetryLink';
import * as s from '../../src/style';

export default [
  {
    title: '读取失败的数字',
    element: (
      <View style={[s.flexRow, s.aCenter, s.between, s.bgc_w, s.p_16]}>
        <Text style={[s.fs_14, s.c_3]}>当前保证金：￥--</Text>
        <RetryLink retry={() => {}} />
      </View>
    ),
  },
];
