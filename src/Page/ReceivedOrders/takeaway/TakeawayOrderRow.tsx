/*
 * Draws one order as a card that opens on a tap, with its action buttons at the bottom. It keeps
 * no state: texts come from the order and the tables in `records`, and both callbacks come from
 * the list page. Gaps in the data are filled here, so a missing quantity reads x1, a missing price
 * 0.00, and an unknown status or platform an empty text.
 */
import {Text, View} from 'react-native';
import {DeliveryWhen} from '../../../Component/orders/DeliveryWhen';
import {OrderPrice} from '../../../Component/orders/OrderPrice';
import {OrderTag} from '../../../Component/orders/OrderTags';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {platformNames, statusText, type TakeawayAction, type TakeawayOrder} from './records';
import {TakeawayButtons} from './TakeawayButtons';

interface Props {
  order: TakeawayOrder;
  /**
   * Gets the whole order, though the list page takes only `order_id` from it.
   */
  open: (order: TakeawayOrder) => void;
  /**
   * Handed on unchanged as `onPress` of `TakeawayButtons`; the list page passes it to `run` of its
   * `TakeawayActions`.
   */
  onAction: (action: TakeawayAction, order: TakeawayOrder) => void;
}

/** A takeaway order in the list: when, where to, what, and the answers it waits for. */
export const TakeawayOrderRow = ({order, open, onAction}: Props) => (
  <Touch card onPress={() => open(order)} style={[s.card, s.shadow, s.gap_8, {marginHorizontal: 8, marginTop: 8}]}>
    <View style={[s.flexRow, s.aCenter, s.gap_8]}>
      <Text numberOfLines={1} style={[s.flex1, s.fs_16, s.fw_b, s.c_3]}>
        <DeliveryWhen date={order.delivery_date} />
      </Text>
      <OrderTag text={platformNames[String(order.type)] ?? ''} look="orange" />
      <Text style={[s.fs_13, s.fw_m, s.c_t]}>{statusText(order)}</Text>
    </View>
    <Text numberOfLines={1} style={[s.fs_15, s.c_3]}>
      {order.address}
    </Text>
    <View style={[s.flexRow, s.gap_8]}>
      <PlaceholderImage url={order.imageUrl?.[0]} style={{width: 50, height: 50, borderRadius: 8}} />
      <Text numberOfLines={2} style={[s.flex1, s.fs_14, s.c_3, {lineHeight: 21}]}>
        {order.goods_material || '暂无花材信息'}
      </Text>
      <View style={s.aEnd}>
        <OrderPrice amount={order.totalPrice || '0.00'} />
        <Text style={[s.fs_13, s.c_9]}>x{order.quantity || 1}</Text>
      </View>
    </View>
    <TakeawayButtons order={order} onPress={onAction} />
  </Touch>
);
