/*
 * Draws one order as a card and, when its button is pressed, hands the order to the host as a chat
 * message. orderMessage builds the content from the same record that the card shows, and the
 * optional callback then lets the owner react, for example by closing its page.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {NativeApi} from '../../../host/NativeApi';
import * as s from '../../../style';

/** An order as the chat lists it. */
export interface ChatOrderRecord {
  /**
   * Any field may be absent; orderMessage then sends an empty string in its place.
   */
  order_id?: string;
  order_sn?: string;
  receive_address?: string;
  orders?: string;
  city?: string;
  area?: string;
  delivery_date?: string;
  goods_image?: string;
  goods_material?: string;
  quantity?: string | number;
  order_amount?: string;
}

/**
 * Quantity and amount appear on the card but are not part of the message. A full `receive_address`
 * wins; without it the three parts are joined with nothing between them, and an absent part adds
 * nothing: "A", undefined and "C" give "AC".
 */
const orderMessage = (order: ChatOrderRecord) => ({
  order_id: order.order_id || '',
  number: order.order_sn || '',
  desc: order.goods_material || '',
  address: order.receive_address || [order.orders, order.city, order.area].join(''),
  image: order.goods_image || '',
  time: order.delivery_date || '',
});

/** An order with the button that posts it into the open chat. */
export const OrderMessageCard = ({orders, callback}: {orders: ChatOrderRecord; callback?: () => void}) => (
  <View style={styles.card}>
    <View style={[s.border_b, {paddingBottom: 10, gap: 4}]}>
      <Text style={[s.fs_14, s.fw_m, s.c_3]}>Zinquo订单号: {orders.order_sn}</Text>
      <Text numberOfLines={2} style={[s.fs_13, s.c_6, {lineHeight: 18}]}>
        配送地址: {orders.receive_address}
      </Text>
    </View>
    <View style={[s.flexRow, s.gap_12, s.pv_12]}>
      <PlaceholderImage url={orders.goods_image} style={styles.picture} />
      <View style={[s.flex1, s.gap_8]}>
        <Text style={[s.fs_13, s.c_3]}>配送时间：{orders.delivery_date}</Text>
        <Text numberOfLines={2} style={[s.fs_13, s.c_6, {lineHeight: 18}]}>
          {orders.goods_material}
        </Text>
      </View>
    </View>
    <View style={[s.flexRow, s.aCenter, s.gap_12]}>
      <Text style={[s.flex1, s.fs_13, s.c_6]}>
        共{orders.quantity}件{'  '}
        <Text style={[s.fs_16, s.fw_b, s.c_t]}>￥{orders.order_amount}</Text>
      </Text>
      <Button
        small
        text="发送订单"
        onPress={() => {
          // The host takes the message as JSON text, not as an object.
          NativeApi.sendOrderMessage(JSON.stringify(orderMessage(orders)));
          // Runs right after the call and does not wait for word that the message was delivered.
          callback?.();
        }}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, padding: 12, marginBottom: 10},
  picture: {width: 72.1, height: 72.1, borderRadius: 6},
});
