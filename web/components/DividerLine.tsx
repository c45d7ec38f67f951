/*
 * Stacks text blocks with dividers between them, first at the default thickness and then as an
 * 8-unit band.
 */
import {Text} from 'react-native';
import {DividerLine} from '../../src/Component/DividerLine';
import * as s from '../../src/style';

const Block = ({text}: {text: string}) => <Text style={[s.fs_13, s.c_6, s.bgc_w, s.p_12]}>{text}</Text>;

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
