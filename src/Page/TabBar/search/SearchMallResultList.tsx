import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import type {MallGoods} from '../../../model/mall';
import {PushToPage} from '../../../navigation';
import {
  aCenter,
  between,
  bgc_w,
  c_3,
  c_6,
  c_9,
  colorHcTheme,
  flex1,
  flexRow,
  fs_12,
  fs_15,
  fs_16,
  fw_b,
  fw_m,
  gap_12,
  radius,
} from '../../../style';
import {ResultList} from './ResultList';

const GoodsCell = ({goods}: {goods: MallGoods}) => (
  <Touch
    label={goods.goods_name}
    onPress={() => PushToPage('FlowerDetailPage', {goods_id: goods.goods_id})}
    style={[flexRow, gap_12, styles.cell]}
  >
    <PlaceholderImage url={goods.thumbnail_url} style={styles.picture} />
    <View style={[flex1, between]}>
      <Text numberOfLines={1} style={[fs_15, fw_m, c_3]}>
        {goods.goods_name ?? ''}
      </Text>
      <Text numberOfLines={1} style={[fs_12, c_6]}>
        {[goods.specifications, goods.supplier_name].filter(Boolean).join(' · ')}
      </Text>
      <View style={[flexRow, aCenter, between]}>
        <Text style={[fs_16, fw_b, {color: colorHcTheme}]}>
          <Text style={fs_12}>￥</Text>
          {goods.goods_amount || '0.00'}
        </Text>
        {Number(goods.sales_count) > 0 && <Text style={[fs_12, c_9]}>已售{goods.sales_count}</Text>}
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

const styles = StyleSheet.create({
  cell: {...bgc_w, ...radius, marginTop: 10, marginHorizontal: 10, padding: 12},
  picture: {width: 80, height: 80, borderRadius: 8, backgroundColor: '#F2F2F4'},
});
