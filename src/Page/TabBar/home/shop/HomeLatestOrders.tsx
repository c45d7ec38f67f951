import {Image, StyleSheet, Text, View} from 'react-native';
import {BannerSwiper} from '../../../../Component/BannerSwiper';
import {zq_image_default_url} from '../../../../host/images';
import {PushToPage} from '../../../../navigation';
import {useStore} from '../../../../store';
import {aCenter, c_3, c_9, c_t, flex1, flexRow, fs_12, fs_14, fw_m, gap_8} from '../../../../style';
import {chunkArray} from '../../../../util';
import {toReceiveOrder} from '../../../../webProjects';
import {HomeSection} from '../HomeSection';
import {listOf, type SectionProps} from '../records';

export interface LatestOrder {
  goods_thumb?: string;
  goods_material_short?: string;
  order_amount?: string | number;
  accept_time?: string;
}
const ROWS = 3;
const ROW_HEIGHT = 48;

/** An amount this small stands for "still to be quoted". */
export const latestPrice = (amount: LatestOrder['order_amount']) => `¥${Number(amount) > 10 ? amount : '待报价'}`;

const Row = ({goods_thumb, goods_material_short, order_amount, accept_time}: LatestOrder) => (
  <View style={[flexRow, aCenter, gap_8, {height: ROW_HEIGHT}]}>
    <Image source={{uri: goods_thumb || zq_image_default_url}} style={styles.picture} />
    <View style={flex1}>
      <Text numberOfLines={1} style={[fs_14, c_3]}>
        {goods_material_short}
      </Text>
      <Text style={[fs_12, c_9, {marginTop: 2}]}>{accept_time || '刚刚'} 已接单</Text>
    </View>
    <Text style={[fs_14, fw_m, c_t]}>{latestPrice(order_amount)}</Text>
  </View>
);

/** Orders that shops have just taken. */
export const HomeLatestOrders = ({userType}: Partial<SectionProps>) => {
  const next =
    userType === 'RELEASE'
      ? {more: '去下单', onMore: () => PushToPage('PlaceOrderPage')}
      : {more: '去接单', onMore: toReceiveOrder};
  const groups = useStore(({zqData}) => zqData.latestOrderRecord.order_info as LatestOrder[][] | undefined);
  const orders = listOf(groups).flat();
  if (!orders.length) return null;
  const pages = chunkArray(orders, ROWS);
  return (
    <HomeSection title="最新成交" {...next}>
      <BannerSwiper
        autoplay
        autoplayTimeout={5}
        horizontal={false}
        scrollEnabled={false}
        showsPagination={false}
        containerStyle={{height: Math.min(ROWS, orders.length) * ROW_HEIGHT}}
      >
        {pages.map((rows, page) => (
          <View key={page}>
            {rows.map((row, index) => (
              <Row key={index} {...row} />
            ))}
          </View>
        ))}
      </BannerSwiper>
    </HomeSection>
  );
};

const styles = StyleSheet.create({picture: {width: 38, height: 38, borderRadius: 6}});
