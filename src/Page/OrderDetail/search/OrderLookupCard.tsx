/*
 * Draws one order found by a search as a card that opens the detail page for the member's side of
 * it. Smaller touch areas inside the card call the receiver, unfold the goods and copy the outside
 * number. The card is memoised and keeps no state of its own: what it shows comes from `order`,
 * and `onSeen` travels to the detail page as its callback, so the owner hears when the order may
 * have changed.
 */
import {MapPin, Phone} from 'lucide-react-native';
import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {GoodsRows} from '../../../Component/orders/GoodsRows';
import {Touch} from '../../../Component/Touch';
import type {OrderGoods} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import {callMobile, copyAs} from '../../../services/phone';
import * as s from '../../../style';
import {isOn} from '../../../util';

/** An order of either side that was looked up. */
export interface OrderLookupResult {
  order_id: string;
  /** '1': the member has released it, else taken. */
  is_order?: string;
  order_sn?: string;
  /** Its number on an outside platform. */
  seller_order?: string;
  delivery_date_str?: string;
  order_state_str?: string;
  receive_name?: string;
  /**
   * May come with asterisks in place of digits; then it is shown without the phone icon and can't
   * be pressed.
   */
  receive_mobile?: string;
  area_info?: string;
  receive_address?: string;
  /**
   * In kilometres, the unit being added when drawn. Shown only for an order the member has taken.
   */
  distance?: string;
  quantity?: string | number;
  order_amount?: string;
  order_source_str?: string;
  goods_arr?: OrderGoods[];
  /** The member has unfolded the goods. */
  isOpen?: boolean;
}

interface Props {
  /**
   * `memo` compares by reference, so fresh data has to arrive as a new object; changing a field of
   * the same one redraws nothing.
   */
  order: OrderLookupResult;
  /** The order was looked at, and may stand otherwise now. */
  onSeen: () => void;
}
/** An order that was found; a tap opens it. */
export const OrderLookupCard = memo(({order, onSeen}: Props) => {
  // Settles both the page that opens and whether the distance is shown.
  const isReleased = isOn(order.is_order);
  // A number that shows in part can't be called.
  const isWhole = !String(order.receive_mobile).includes('*');
  // Only the id is passed on, not the order found here. `onSeen` should keep its identity between
  // the owner's renders, or every card is drawn again.
  const open = () =>
    PushToPage(isReleased ? 'ReleaseOrderDetailPage' : 'ReceiveOrderDetailPage', {
      order_id: order.order_id,
      callback: onSeen,
    });
  // Used in one of two places: beside the number when there is one, else alone if there is a name.
  // It may shrink, so a long name is cut and the number keeps its room.
  const receiver = (
    <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3, {flexShrink: 1}]}>
      {order.receive_name}
    </Text>
  );
  return (
    <Touch card onPress={open} style={styles.card}>
      <View style={[s.flexRow, s.aCenter, s.gap_8, styles.head]}>
        <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.fw_m, s.c_3]}>
          {order.delivery_date_str}
        </Text>
        <Text style={[s.fs_13, s.fw_m, s.c_t]}>{order.order_state_str}</Text>
      </View>
      <View style={[s.p_12, s.gap_8]}>
        {order.receive_mobile ? (
          <Touch
            onPress={isWhole ? () => callMobile(order.receive_mobile) : undefined}
            hitSlop={4}
            style={[s.flexRow, s.aCenter, s.gap_8, {minHeight: 28}]}
          >
            {receiver}
            <View style={styles.separator} />
            <Text style={[s.fs_15, s.c_3]}>{order.receive_mobile}</Text>
            {isWhole && <Phone size={15} color={s.colorTheme} />}
          </Touch>
        ) : (
          !!order.receive_name && receiver
        )}
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          <Text numberOfLines={1} style={[s.flex1, s.fs_13, s.c_6]}>
            {`${order.area_info ?? ''} ${order.receive_address ?? ''}`}
          </Text>
          {!isReleased && !!order.distance && (
            <>
              <MapPin size={13} color={s.color9} />
              <Text style={[s.fs_13, s.c_6]}>{order.distance}km</Text>
            </>
          )}
        </View>
        <View style={styles.line} />
        <View style={[s.flexRow, s.between]}>
          <Text style={[s.fs_13, s.c_6]}>{order.quantity}件商品</Text>
          <Text style={[s.fs_15, s.fw_m, s.c_t]}>￥{order.order_amount}</Text>
        </View>
        <GoodsRows
          goods={order.goods_arr}
          source={order.order_source_str}
          isOpen={order.isOpen}
          onOpen={isOpen => {
            // Written into the order itself, not into state, so it causes no redraw here. It lasts
            // as long as the order object does: a card mounted anew for the same order starts
            // unfolded, while a freshly loaded order starts without it.
            order.isOpen = isOpen;
          }}
        />
        <Text style={[s.fs_12, s.c_9]}>订单编号：{order.order_sn}</Text>
        {!!order.seller_order && (
          <View style={[s.flexRow, s.aCenter, s.gap_8]}>
            <Text style={[s.flex1, s.fs_12, s.c_9]}>第三方订单号：{order.seller_order}</Text>
            <Touch onPress={() => copyAs('第三方订单号', order.seller_order)} hitSlop={10} style={styles.copy}>
              <Text style={[s.fs_12, s.c_6]}>复制</Text>
            </Touch>
          </View>
        )}
      </View>
    </Touch>
  );
});

/**
 * `overflow: 'hidden'` cuts the tinted head to the card's rounded corners.
 */
const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, overflow: 'hidden', marginHorizontal: 12, marginTop: 12},
  head: {minHeight: 40, paddingHorizontal: 12, backgroundColor: '#FFF4F2'},
  separator: {width: 1, height: 12, backgroundColor: '#D8D8D8'},
  line: {height: StyleSheet.hairlineWidth, backgroundColor: s.colorLine},
  copy: {borderWidth: 1, borderColor: '#D8D8D8', borderRadius: 4, paddingHorizontal: 8, paddingVertical: 2},
});
