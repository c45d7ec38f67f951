import {Text} from 'react-native';
import {DeliveryWhen} from '../../Component/orders/DeliveryWhen';
import {deliveryWord} from '../../model/order';
import * as s from '../../style';
import {recordsIn} from '../../util';
import type {PoolOrder} from './records';

/** Which order the shop has won, and when it is due. */
export const TakenOrder = ({order, color = s.color3}: {order: PoolOrder; color?: string}) => (
  <Text numberOfLines={3} style={[s.fs_14, s.ta_c, {color, lineHeight: 22}]}>
    <Text style={[s.fs_16, s.fw_b]}>
      <DeliveryWhen date={order.delivery_date} followed /> {deliveryWord(order)}
    </Text>
    {recordsIn(order.order_goods).map(({goods_material}) => `\n${goods_material ?? ''}`)}
  </Text>
);
