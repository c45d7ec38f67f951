/*
 * Draws a bar with the member's own rank, picture, name and distance to the next goal. The kind of
 * ranking decides which fields are read: the shop's for received orders, the member's otherwise.
 * Without data it draws nothing.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {keyValueNotNull} from '../../../util';
import {isOfCity, Rank, type SelfRank, type ZqRankType} from './rank';

/**
 * The last rank that still counts as being on the list.
 */
const PLACES = 100;

/** The member's own place, below a list, and how far it is to the next one. */
export const MyStoreRankCard = ({data, type, rankType}: {data?: SelfRank; type: Rank; rankType: ZqRankType}) => {
  if (!keyValueNotNull(data)) return null;
  // Also decides on the caption under the rank and the button to the own shop, which the other
  // kind does not have.
  const isShop = type === Rank.Receive;
  // A missing or unreadable rank becomes 0, which lies outside the list.
  const rank = Number(data.rank) || 0;
  // Both ends count: 1 and 100 are placed, 0 and 101 are not.
  const isPlaced = rank >= 1 && rank <= PLACES;
  // Rank 5 is told the distance to the place above, rank 1 the lead over the one behind, and rank
  // 0 or 130 what is still needed to get on the list.
  const goal = !isPlaced ? '距离上榜还差' : rank === 1 ? '距离被超越还差' : '距离上一名还差';
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_12, styles.card]}>
      <View style={[s.aCenter, {minWidth: 48}]}>
        <Text style={isPlaced ? [s.fw_b, s.c_t, {fontSize: 22}] : [s.fs_13, s.c_9]}>{isPlaced ? rank : '未上榜'}</Text>
        {isShop && (
          <Text style={[s.fs_11, s.c_9, s.ta_c, {lineHeight: 14}]}>
            {isOfCity(rankType) ? '所在城市\n排名' : '全国排名'}
          </Text>
        )}
      </View>
      <PlaceholderImage
        url={isShop ? data.store_label : data.member_avatar}
        style={[styles.picture, !isShop && {borderRadius: 22}]}
      />
      <View style={[s.flex1, s.gap_4]}>
        <Text numberOfLines={2} style={[s.fs_15, s.fw_m, s.c_3]}>
          {(isShop ? data.store_name : data.member_name) ?? ''}
        </Text>
        <Text style={[s.fs_12, s.c_6]}>
          {goal}
          <Text style={s.c_t}>{(isShop ? data.recive_nums : data.order_nums) || 0}</Text>分
        </Text>
      </View>
      {isShop && (
        <Button small text="我的花店" onPress={() => PushToPage('ShopDetailPage', {store_id: data.store_id ?? ''})} />
      )}
    </View>
  );
};

/**
 * The bottom padding adds the screen's inset. Shop pictures have corners of 6; a member's gets 22,
 * half of its 44, and so becomes a circle.
 */
const styles = StyleSheet.create({
  card: {
    ...s.bgc_w,
    ...s.shadow,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    paddingHorizontal: 12,
    paddingTop: 12,
    paddingBottom: 12 + s.BottomInset,
  },
  picture: {width: 44, height: 44, borderRadius: 6},
});
