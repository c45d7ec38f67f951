/*
 * Draws the flower material that a search found, with picture, name, price and sales. A tap opens
 * the detail page by `goods_id` alone, so nothing else of the record travels along. ResultList
 * adds the empty notice with its way to the mall.
 */
import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import type {MallGoods} from '../../../model/mall';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {ResultList} from './ResultList';

/**
 * Missing parts are dropped before joining, so goods without a supplier show no stray ' · '. A
 * missing price reads 0.00. The sales appear only above zero: '12' gives 已售12, while '0' or no
 * count hides the text.
 */
const GoodsCell = ({goods}: {goods: MallGoods}) => (
  <Touch
    onPress={() => PushToPage('FlowerDetailPage', {goods_id: goods.goods_id})}
    style={[s.flexRow, s.gap_12, styles.cell]}
  >
    <PlaceholderImage url={goods.thumbnail_url} style={styles.picture} />
    <View style={[s.flex1, s.between]}>
      <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
        {goods.goods_name ?? ''}
      </Text>
      <Text numberOfLines={1} style={[s.fs_12, s.c_6]}>
        {[goods.specifications, goods.supplier_name].filter(Boolean).join(' · ')}
      </Text>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Text style={[s.fs_16, s.fw_b, s.c_t]}>
          <Text style={s.fs_12}>￥</Text>
          {goods.goods_amount || '0.00'}
        </Text>
        {Number(goods.sales_count) > 0 && <Text style={[s.fs_12, s.c_9]}>已售{goods.sales_count}</Text>}
      </View>
    </View>
  </Touch>
);

/** Flower material that was found. */
export const SearchMallResultList = ({data}: {data: MallGoods[]}) => (
  <ResultList
    data={data}
    draw={goods => <GoodsCell goods={goods} />}
    emptyText="暂未找到匹配花材"
    emptyButton="去商城逛逛"
    onEmpty={() => PushToPage('HcTabBarPage')}
  />
);

/**
 * The cell has the same margins and padding as that of the academy's list, which keeps the rows
 * aligned from tab to tab.
 */
const styles = StyleSheet.create({
  cell: {...s.bgc_w, ...s.radius, marginTop: 10, marginHorizontal: 10, padding: 12},
  picture: {width: 80, height: 80, borderRadius: 8, backgroundColor: '#F2F2F4'},
});
