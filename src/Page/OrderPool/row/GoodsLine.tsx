import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';
import type {OrderGoods, PoolOrder} from '../records';

interface Props {
  goods: OrderGoods;
  order: PoolOrder;
  multiple?: number;
  /** Side of the picture. */
  size?: number;
  /** The order is over for this shop. */
  dull?: boolean;
}

/** What is to be made: picture, flowers and wrapping, how many, and whether it is delivered. */
export const GoodsLine = ({goods, order, multiple: m = 1, size = 50, dull}: Props) => {
  const pickUp = String(order.deliver_type) === '2';
  return (
    <View style={[s.flexRow, s.gap_8]}>
      <PlaceholderImage
        url={goods.goods_image?.[0] || zq_image_default_url}
        style={{width: size * m, height: size * m, borderRadius: 8}}
      />
      <Text numberOfLines={2} style={[s.flex1, s.c_3, styles.text, {fontSize: 14 * m, lineHeight: 21 * m}]}>
        <Text style={[s.fw_m, {fontSize: 12 * m, color: pickUp ? '#29A770' : '#EF2228'}]}>
          {pickUp ? '自提' : '配送'}
        </Text>{' '}
        {goods.goods_material?.trim()}
      </Text>
      <Text style={[s.fw_m, dull ? s.c_3 : s.c_t, {fontSize: 14 * m, lineHeight: 21 * m}]}>x{goods.quantity ?? 1}</Text>
    </View>
  );
};

// A clamped text must not be stretched, or the next line shows below it.
const styles = StyleSheet.create({text: {alignSelf: 'flex-start'}});
