import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {DeliveryWhen} from '../../../Component/orders/DeliveryWhen';
import {GoodsRow} from '../../../Component/orders/GoodsRow';
import {Touch} from '../../../Component/Touch';
import {deliveryWord} from '../../../model/order';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {PoolOrder} from '../records';
import {useViewed} from '../viewed';

interface Props {
  item: PoolOrder;
  multiple: number;
  status: string;
  /** The order is over for this shop. */
  dull?: boolean;
  onPress: () => void;
  /** Where the flowers go. */
  address: ReactNode;
  /** Tags and warnings. */
  notes?: ReactNode;
  /** What the order brings. */
  price?: ReactNode;
  buttons?: ReactNode;
  /** How long the order can still be taken. */
  countdown?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * The frame of all rows of the pool, in the order in which a florist decides: until when, what to make, where to, what it
 * brings; the buttons lie under the thumb.
 */
export const OrderCard = ({
  item,
  multiple: m,
  status,
  dull,
  onPress,
  address,
  notes,
  price,
  buttons,
  countdown,
  style,
}: Props) => {
  const viewed = useViewed(item.order_id);
  return (
    <Touch card onPress={onPress} style={[styles.card, s.bgc_w, s.shadow, s.gap_8, style]}>
      <View style={[s.flexRow, s.aCenter, s.between, s.gap_8]}>
        <Text numberOfLines={1} style={[s.flex1, dull ? s.c_6 : s.c_3, s.fw_b, {fontSize: 17 * m, lineHeight: 24 * m}]}>
          <DeliveryWhen date={item.delivery_date} followed />
          <Text style={[s.fw_m, {fontSize: 13 * m}]}> {deliveryWord(item)}</Text>
        </Text>
        {viewed && <Text style={[s.c_9, {fontSize: 11 * m}]}>已看过</Text>}
        {countdown}
        <Text style={[s.fw_m, dull ? s.c_9 : {color: s.colorTheme}, {fontSize: 12 * m}]}>{status}</Text>
      </View>
      {recordsIn(item.order_goods).map((goods, at) => (
        <GoodsRow key={at} goods={goods} way={item} multiple={m} dull={dull} />
      ))}
      {address}
      {notes}
      {(price || buttons) && (
        <View style={[s.flexRow, s.flexWrap, s.aCenter, s.jEnd, s.gap_8, {minHeight: 46 * m}]}>
          <View style={styles.price}>{price}</View>
          {buttons}
        </View>
      )}
    </Touch>
  );
};

const styles = StyleSheet.create({
  card: {marginHorizontal: 8, marginTop: 8, borderRadius: 10, padding: 12},
  // With less room than this two buttons go below it.
  price: {flexGrow: 1, flexShrink: 1, flexBasis: 100},
});
