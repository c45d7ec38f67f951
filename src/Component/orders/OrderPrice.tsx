import {Text} from 'react-native';
import * as s from '../../style';

/** An amount as all order cards show it. */
export const OrderPrice = ({amount, size = 18}: {amount?: string | number; size?: number}) => (
  <Text style={[s.fw_m, s.c_t, {fontSize: size}]}>
    <Text style={{fontSize: Math.round(size * 0.7)}}>￥</Text>
    {amount || 0}
  </Text>
);
