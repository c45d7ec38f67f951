/*
 * Shows gradients in the default direction and with an explicit angle.
 */
import {Text} from 'react-native';
import {Gradient} from '../../src/Component/Gradient';
import * as s from '../../src/style';

/**
 * The height is needed because the second gradient has no children to give it one.
 */
const area = [s.center, s.radius, {height: 64, marginHorizontal: 16}];

export default [
  {
    title: '从左到右',
    element: (
      <Gradient colors={s.themeColors} style={area}>
        <Text style={[s.fs_15, s.c_w]}>今日收入 ¥368.00</Text>
      </Gradient>
    ),
  },
  {title: '从上到下', element: <Gradient colors={[s.hyColor, s.hyStyleColor, '#FFFFFF']} angle={180} style={area} />},
];
