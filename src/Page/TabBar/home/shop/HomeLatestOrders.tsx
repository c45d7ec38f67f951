/*
 * Shows the latest accepted orders as a vertical carousel of pages with three rows each. The
 * orders come from a shared hook and nothing is drawn while there are none. The type of user
 * decides whether the heading leads to placing an order or to taking one.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {BannerSwiper} from '../../../../Component/BannerSwiper';
import {zq_image_default_url} from '../../../../host/images';
import type {LatestOrder} from '../../../../model/home';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {chunkArray} from '../../../../util';
import {toReceiveOrder} from '../../../../webProjects';
import {HomeSection} from '../HomeSection';
import type {SectionProps} from '../sectionTypes';
import {latestPrice, useLatestOrders} from './latestOrders';

const ROWS = 3;
/**
 * Fixed, because the height of the carousel is computed from it.
 */
const ROW_HEIGHT = 48;

const Row = ({goods_thumb, goods_material_short, order_amount, accept_time}: LatestOrder) => (
  <View style={[s.flexRow, s.aCenter, s.gap_8, {height: ROW_HEIGHT}]}>
    <Image source={{uri: goods_thumb || zq_image_default_url}} style={styles.picture} />
    <View style={s.flex1}>
      <Text numberOfLines={1} style={[s.fs_14, s.c_3]}>
        {goods_material_short}
      </Text>
      <Text style={[s.fs_12, s.c_9, {marginTop: 2}]}>{accept_time || '刚刚'} 已接单</Text>
    </View>
    <Text style={[s.fs_14, s.fw_m, s.c_t]}>{latestPrice(order_amount)}</Text>
  </View>
);

/** Orders that shops have just taken. */
export const HomeLatestOrders = ({userType}: Partial<SectionProps>) => {
  const next =
    userType === 'RELEASE'
      ? {more: '去下单', onMore: () => PushToPage('PlaceOrderPage')}
      : {more: '去接单', onMore: toReceiveOrder};
  const orders = useLatestOrders();
  // Stands after the hook, which React requires to run at each drawing.
  if (!orders.length) return null;
  // Pages after the first show only when they are full.
  const pages = chunkArray(orders, ROWS).filter((rows, page) => !page || rows.length === ROWS);
  // Seven orders make pages of 3, 3 and 1, and the last is dropped. The height is 3 × 48 = 144;
  // two orders give one page of 96. Leaving out short later pages means no page stands half empty
  // in that height.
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
