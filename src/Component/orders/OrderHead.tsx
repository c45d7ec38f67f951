import {Text, View} from 'react-native';
import type {Order} from '../../model/order';
import * as s from '../../style';
import {DeliveryWhen} from './DeliveryWhen';

interface Props {
  order: Order;
  /** The state in words; the server's when absent. */
  state?: string;
  /** The order is over. */
  dull?: boolean;
}

/** Until when the flowers must be there, and how the order stands. */
export const OrderHead = ({order, state = order.status_info, dull}: Props) => (
  <View style={[s.flexRow, s.aCenter, s.between, s.gap_8]}>
    <Text numberOfLines={1} style={[s.flex1, s.fs_16, s.fw_b, dull ? s.c_6 : s.c_3]}>
      {order.delivery_date ? <DeliveryWhen date={order.delivery_date} /> : `渠道订单号：${order.order_sn ?? ''}`}
    </Text>
    <Text style={[s.fs_13, s.fw_m, dull ? s.c_9 : s.c_t]}>{state}</Text>
  </View>
);
