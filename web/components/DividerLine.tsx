import {Text} from 'react-native';
import {DividerLine} from '../../src/Component/DividerLine';
import {bgc_w, c_6, fs_13, p_12} from '../../src/style';

const Block = ({text}: {text: string}) => <Text style={[fs_13, c_6, bgc_w, p_12]}>{text}</Text>;

export default [
  {
    title: '细线和宽带',
    element: (
      <>
        <Block text="收货人" />
        <DividerLine />
        <Block text="收货地址" />
        <DividerLine height={8} />
        <Block text="订单备注" />
      </>
    ),
  },
];
