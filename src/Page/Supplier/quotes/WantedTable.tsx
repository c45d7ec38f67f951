/*
 * Lays out wanted flowers as a table under a fixed heading: picture, name, number of bunches and
 * price. The table holds no state; the caller supplies the contents under the name and in the
 * price column through `facts` and `price`, which run for each row on each drawing.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';
import type {WantedGoods} from './records';

interface Props {
  /**
   * Rows are keyed by their position, so whatever a price cell keeps belongs to the place and not
   * to the flower; keep the order steady.
   */
  rows: readonly WantedGoods[];
  /** Below the name. */
  facts: (goods: WantedGoods) => ReactNode;
  /**
   * `at` is the row's index, which lets a caller find the price in a list kept in the same order.
   */
  price: (goods: WantedGoods, at: number) => ReactNode;
  /**
   * Sets both the heading and the cells, so that they line up.
   */
  priceWidth: number;
  onPicture?: (goods: WantedGoods) => void;
}

/** The flowers that somebody looks for, with what they are offered for. */
export const WantedTable = ({rows, facts, price, priceWidth, onPicture}: Props) => (
  <View>
    <View style={[s.flexRow, styles.head]}>
      <Text style={[s.flex1, s.fs_12, s.c_9]}>花材名称</Text>
      <Text style={[s.fs_12, s.c_9, s.ta_c, styles.count]}>数量</Text>
      <Text style={[s.fs_12, s.c_9, s.ta_r, {width: priceWidth}]}>我的报价</Text>
    </View>
    {rows.map((goods, at) => (
      <View key={at} style={[s.flexRow, s.aCenter, s.pv_8]}>
        <Touch role="imagebutton" label={`查看${goods.goods_name}图片`} onPress={onPicture && (() => onPicture(goods))}>
          <PlaceholderImage url={goods.goods_image_url || zq_image_default_url} style={styles.picture} />
        </Touch>
        <View style={[s.flex1, s.gap_4, s.ph_8]}>
          <Text style={[s.fs_14, s.fw_m, s.c_3]}>{goods.goods_name}</Text>
          {facts(goods)}
        </View>
        <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[s.fs_14, s.c_3, s.ta_c, styles.count]}>
          {goods.goods_number || 0}扎
        </Text>
        <View style={{width: priceWidth}}>{price(goods, at)}</View>
      </View>
    ))}
  </View>
);

/**
 * `count` is shared by heading and rows; the name column takes the width that is left.
 */
const styles = StyleSheet.create({
  head: {backgroundColor: s.colorBg, borderRadius: 6, paddingHorizontal: 8, paddingVertical: 6, marginTop: 8},
  count: {width: 36},
  picture: {width: 48, height: 48, borderRadius: 6},
});
