/*
 * Shows a small loading icon beside a balance. Two buttons start and stop it through the ref,
 * since its turning is driven by method calls and not by a prop here.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {RotatingLoadingIcon} from '../../src/Component/RotatingLoadingIcon';
import * as s from '../../src/style';
import {opens} from '../opens';

/**
 * Null until the icon is mounted, hence the optional calls in the buttons.
 */
const icon = createRef<RotatingLoadingIcon>();

export default [
  {
    title: '数字旁边的刷新标记',
    element: (
      <>
        <View style={[s.flexRow, s.aCenter, s.gap_8, s.ph_16, s.pv_8]}>
          <Text style={[s.fs_15, s.c_3]}>余额 ¥1,280.00</Text>
          <RotatingLoadingIcon ref={icon} style={{width: 16, height: 16}} />
        </View>
        {opens({开始: () => icon.current?._start(), 停止: () => icon.current?._stop()})}
      </>
    ),
  },
];
