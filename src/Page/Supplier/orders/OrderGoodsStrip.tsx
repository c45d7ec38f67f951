/*
 * Shows goods as a row of pictures with names and counts, and lays a panel with the total price
 * and the number of pieces over its right end. The goods pass through `recordsIn` once, and both
 * the row and the count are taken from that result.
 */
import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {ListedGoods} from './records';

/** The goods of an order beside each other; what they come to stands over the end of a long row. */
export const OrderGoodsStrip = ({goods, amount}: {goods?: readonly ListedGoods[]; amount?: string | number}) => {
  const rows = recordsIn(goods);
  // Counts pieces, not kinds: "2" and "3" give 5. `Number` keeps counts that come as text from
  // being joined, and a missing or unreadable one adds 0 instead of turning the sum into NaN.
  const pieces = rows.reduce((sum, {goods_number}) => sum + (Number(goods_number) || 0), 0);
  return (
    <View style={[s.flexRow, s.gap_8, {overflow: 'hidden'}]}>
      {rows.map(({goods_image, goods_name, goods_number}, at) => (
        <View key={at} style={styles.goods}>
          <View>
            <PlaceholderImage url={goods_image || zq_image_default_url} style={styles.picture} />
            <Text style={[s.fs_11, s.c_w, styles.count]}>×{goods_number}</Text>
          </View>
          <Text numberOfLines={2} style={[s.fs_12, s.c_6, styles.name]}>
            {goods_name}
          </Text>
        </View>
      ))}
      <View style={[s.jCenter, s.aEnd, s.gap_4, styles.price]}>
        <Text style={[s.fs_12, s.c_6]}>花材总价</Text>
        <Text style={[s.fs_16, s.fw_b, s.c_t]}>{amount ? `¥${amount}` : '--'}</Text>
        <Text style={[s.fs_12, s.c_6]}>共{pieces}件</Text>
      </View>
    </View>
  );
};

/**
 * The goods do not shrink, so a long row runs on beneath the absolute, nearly opaque price panel
 * and is cut off by the row's hidden overflow.
 */
const styles = StyleSheet.create({
  // A usual name stands in one line.
  goods: {minWidth: 65, maxWidth: 110, alignItems: 'flex-start', flexShrink: 0},
  picture: {width: 65, height: 65, borderRadius: 6},
  name: {lineHeight: 18, marginTop: 2},
  count: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    lineHeight: 18,
    paddingHorizontal: 5,
    borderTopLeftRadius: 6,
    borderBottomRightRadius: 6,
    backgroundColor: '#00000080',
    overflow: 'hidden',
  },
  price: {position: 'absolute', right: 0, top: 0, bottom: 0, paddingLeft: 12, backgroundColor: '#FFFFFFF2'},
});
