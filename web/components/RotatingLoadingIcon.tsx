import {createRef} from 'react';
import {Text, View} from 'react-native';
import {RotatingLoadingIcon} from '../../src/Component/RotatingLoadingIcon';
import {aCenter, c_3, flexRow, fs_15, gap_8, ph_16, pv_8} from '../../src/style';
import {opens} from '../opens';

const icon = createRef<RotatingLoadingIcon>();

export default [
  {
    title: '数字旁边的刷新标记',
    element: (
      <>
        <View style={[flexRow, aCenter, gap_8, ph_16, pv_8]}>
          <Text style={[fs_15, c_3]}>余额 ¥1,280.00</Text>
          <RotatingLoadingIcon ref={icon} style={{width: 16, height: 16}} />
        </View>
        {opens({开始: () => icon.current?._start(), 停止: () => icon.current?._stop()})}
      </>
    ),
  },
];
