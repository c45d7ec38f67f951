import {Text} from 'react-native';
import {Gradient} from '../../src/Component/Gradient';
import {c_w, center, fs_15, hyColor, hyStyleColor, radius, themeColors} from '../../src/style';

const area = [center, radius, {height: 64, marginHorizontal: 16}];

export default [
  {
    title: '从左到右',
    element: (
      <Gradient colors={themeColors} style={area}>
        <Text style={[fs_15, c_w]}>今日收入 ¥368.00</Text>
      </Gradient>
    ),
  },
  {title: '从上到下', element: <Gradient colors={[hyColor, hyStyleColor, '#FFFFFF']} angle={180} style={area} />},
];
