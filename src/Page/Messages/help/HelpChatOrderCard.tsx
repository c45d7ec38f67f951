/*
 * Draws an order as a card that can be pressed: picture, material, kind and quantity on top, then
 * address, delivery time and amount below. It keeps no state and takes what it shows from `data`.
 * A tap opens the receiver's detail page when `is_sf` is 1 and the releaser's page for any other
 * value, also a missing one. A long press is left to the caller.
 */
import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import type {ChatOrder} from './messages';

/**
 * The key is looked up as a string, so 1 and '1' both give 指定单. An unknown or missing type has no
 * entry and falls back to 报价单 on the card.
 */
const kinds: Record<string, string | undefined> = {1: '指定单', 2: '抢单'};

/** The order that a message is about. */
export const HelpChatOrderCard = ({data, onLongPress}: {data: ChatOrder; onLongPress?: () => void}) => (
  <Touch
    onLongPress={onLongPress}
    onPress={() =>
      PushToPage(data.is_sf === 1 ? 'ReceiveOrderDetailPage' : 'ReleaseOrderDetailPage', {
        order_id: data.order_id ?? '',
      })
    }
    style={styles.card}
  >
    <View style={[s.flexRow, s.gap_8]}>
      <PlaceholderImage url={data.goods_thumb} style={styles.picture} />
      <View style={[s.flex1, s.between]}>
        <Text numberOfLines={2} style={[s.fs_13, s.c_3, {lineHeight: 18}]}>
          {data.goods_material}
        </Text>
        <View style={[s.flexRow, s.between]}>
          <Text style={[s.fs_12, s.c_t]}>{kinds[String(data.order_type)] ?? '报价单'}</Text>
          <Text style={[s.fs_12, s.c_9]}>x{data.quantity || 0}</Text>
        </View>
      </View>
    </View>
    <View style={styles.facts}>
      <Text numberOfLines={1} style={[s.fs_12, s.c_6]}>
        收货地址：{data.receive_address}
      </Text>
      <Text numberOfLines={1} style={[s.fs_12, s.c_6]}>
        送达时间：{data.delivery_date}
      </Text>
      <Text numberOfLines={1} style={[s.fs_12, s.c_6]}>
        订单金额：<Text style={s.c_t}>￥{data.order_amount || 0}</Text>
      </Text>
    </View>
  </Touch>
);

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, width: s.SCREEN_WIDTH - 148, padding: 10},
  picture: {width: 48, height: 48, borderRadius: 6},
  facts: {...s.br_t, gap: 4, marginTop: 8, paddingTop: 8},
});
