/*
 * Draws the rows of the florist rankings: one kind for shops, with a follow button, and one for
 * provinces and cities. Both take the same record type, read different fields of it, and open a
 * shop page when the record has a store_id. Following is left to the owner of the list, which
 * receives the whole record and later passes in a changed one.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {memberId as ownId} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {type Flag, isOn} from '../../../util';
import {PlaceMark} from './StoreTradeRankRow';

/** A shop by its orders of three months, or a province or city by its index. */
export interface FloristRankRecord {
  /**
   * Decides whether a row leads anywhere.
   */
  store_id?: string;
  /**
   * For a shop the orders of three months; a province row shows it as its index.
   */
  order_num?: Flag;

  /**
   * Used as the address of the shop's picture.
   */
  store_label?: string;
  store_name?: string;
  /** 1: it is told of new orders first. */
  is_vip_push?: Flag;
  /**
   * Written as 1 or 0 by the ranking page after a follow or its undoing.
   */
  is_follow?: Flag;
  /** The member behind the shop. */
  to_id?: string;
  /**
   * Sent along with the id when the shop is followed.
   */
  to_name?: string;

  /**
   * Shown only if the record has no city_name.
   */
  province_name?: string;
  /** Its index stands in `all_order`. */
  city_name?: string;
  all_order?: Flag;
}

/**
 * Without an id it gives undefined instead of a handler, so no page is opened for an empty shop.
 */
const toShop = (storeId?: string) => (storeId ? () => PushToPage('ShopDetailPage', {store_id: storeId}) : undefined);

interface ShopProps {
  shop: FloristRankRecord;
  index: number;
  /**
   * Gets the full record, because the page needs the member's id, name and present follow state.
   */
  onFollow: (shop: FloristRankRecord) => void;
}
/** A shop with its place, and a way to follow it. */
export const FloristRankRow = ({shop, index, onFollow}: ShopProps) => {
  // Sets the look, the words and the selected state of the button together. The member's own row
  // has no button: to_id is made a string before it is compared with the own id.
  const follows = isOn(shop.is_follow);
  return (
    <Touch card onPress={toShop(shop.store_id)} style={[s.flexRow, s.aCenter, s.gap_12, styles.row, {minHeight: 76}]}>
      <PlaceMark index={index} />
      <PlaceholderImage url={shop.store_label} style={styles.avatar} />
      <View style={[s.flex1, s.gap_4]}>
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3, {flexShrink: 1}]}>
            {shop.store_name}
          </Text>
          {isOn(shop.is_vip_push) && (
            <Image source={{uri: imageUrl('zq_img/newRank_shandian.png')}} style={styles.badge} />
          )}
        </View>
        <Text style={[s.fs_12, s.c_9]}>近三月接单量：{shop.order_num ?? ''}</Text>
      </View>
      {String(shop.to_id) !== ownId() && (
        <Touch
          selected={follows}
          hitSlop={8}
          onPress={() => onFollow(shop)}
          style={[styles.follow, follows && styles.follows]}
        >
          <Text style={[s.fs_13, follows ? s.c_9 : s.c_t]}>{follows ? '已关注' : '关注'}</Text>
        </Touch>
      )}
    </Touch>
  );
};

/** A province or a city with its place. */
export const AreaRankRow = ({area, index}: {area: FloristRankRecord; index: number}) => (
  <Touch card onPress={toShop(area.store_id)} style={[s.flexRow, s.aCenter, s.gap_12, styles.row, {minHeight: 56}]}>
    <PlaceMark index={index} />
    <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.c_3]}>
      {area.city_name ?? area.province_name}
    </Text>
    <Text style={[s.fs_13, s.c_6]}>接单指数：{(area.city_name ? area.all_order : area.order_num) ?? ''}</Text>
  </Touch>
);

/**
 * The least height is given by each row itself, 76 for shops and 56 for areas. The style for
 * followed shops changes only the border colour, so it has to come after the basic one.
 */
const styles = StyleSheet.create({
  row: {...s.bgc_w, ...s.border_b, paddingHorizontal: 12, paddingVertical: 8},
  avatar: {width: 44, height: 44, borderRadius: 22},
  badge: {width: 14, height: 14},
  follow: {...s.center, width: 64, height: 28, borderRadius: 14, borderWidth: 1, borderColor: s.colorTheme},
  follows: {borderColor: s.colorLine},
});
