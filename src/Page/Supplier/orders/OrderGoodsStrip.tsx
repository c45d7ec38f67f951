import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {ListedGoods} from './records';

interface Props {
  goods?: readonly ListedGoods[];
  amount?: string | number;
  pieces?: string | number;
}

/** The goods of an order beside each other; what they come to stands over the end of a long row. */
export const OrderGoodsStrip = ({goods, amount, pieces}: Props) => (
  <View style={[s.flexRow, s.gap_8, {overflow: 'hidden'}]}>
    {recordsIn(goods).map(({goods_image, goods_name, goods_number}, at) => (
      <View key={at} style={{width: 65}}>
        <PlaceholderImage url={goods_image || zq_image_default_url} style={styles.picture} />
        <Text numberOfLines={2} style={[s.fs_12, s.c_6, s.ta_c, styles.name]}>
          {goods_name}
        </Text>
        <Text style={[s.fs_11, s.c_w, styles.count]}>×{goods_number}</Text>
      </View>
    ))}
    <View style={[s.jCenter, s.aEnd, s.gap_4, styles.price]}>
      <Text style={[s.fs_16, s.fw_b, s.c_t]}>¥{amount || '0.00'}</Text>
      <Text style={[s.fs_12, s.c_6]}>共{pieces || 0}件</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  picture: {width: 65, height: 65, borderRadius: 6},
  name: {lineHeight: 18, marginTop: 2},
  count: {
    position: 'absolute',
    right: 0,
    top: 47,
    lineHeight: 18,
    paddingHorizontal: 5,
    borderTopLeftRadius: 6,
    borderBottomRightRadius: 6,
    backgroundColor: '#00000080',
    overflow: 'hidden',
  },
  price: {position: 'absolute', right: 0, top: 0, bottom: 0, paddingLeft: 12, backgroundColor: '#FFFFFFF2'},
});
