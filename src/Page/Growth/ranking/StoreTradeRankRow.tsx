/*
 * Draws one line of a leaderboard: the place, a picture, the name and the points. The side decides
 * which fields are read and whether a tap leads anywhere. `PlaceMark` can be used on its own.
 */
import {Image, StyleSheet, Text} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {Rank, type RankedTrader} from './rank';

/**
 * In order of place, so index 0 finds the medal "first". From index 3 on there is no entry, and
 * `PlaceMark` writes the number instead: index 3 reads 4.
 */
const medals = ['first', 'second', 'third'].map(place => imageUrl(`zq_img/newRank_${place}.png`));
/** A place on a list: a medal for the first three, `index` counts from 0. */
export const PlaceMark = ({index}: {index: number}) =>
  medals[index] ? (
    <Image source={{uri: medals[index]}} alt={`第${index + 1}名`} style={styles.medal} />
  ) : (
    <Text style={[s.fs_15, s.c_9, s.ta_c, {width: 32}]}>{index + 1}</Text>
  );

/**
 * The fixed height of a row, shared so that others can reckon with it.
 */
export const ROW = 70;
/** Somebody on the trading leaderboard; a shop opens its page. */
export const StoreTradeRankRow = ({type, data, index}: {type: Rank; data: RankedTrader; index: number}) => {
  // Only a shop with a `store_id` can be tapped. Those who order get their avatar in a circle, 22
  // being half of the picture's 44. Missing points show as "--", while 0 stays 0.
  const isShop = type === Rank.Receive;
  const {store_id} = data;
  return (
    <Touch
      card
      onPress={isShop && store_id ? () => PushToPage('ShopDetailPage', {store_id}) : undefined}
      style={[s.flexRow, s.aCenter, s.gap_12, s.bgc_w, s.ph_12, s.border_b, {height: ROW}]}
    >
      <PlaceMark index={index} />
      <PlaceholderImage
        url={isShop ? data.store_label : data.member_avatar}
        style={[styles.picture, !isShop && {borderRadius: 22}]}
      />
      <Text numberOfLines={2} style={[s.flex1, s.fs_15, s.c_3, {lineHeight: 21}]}>
        {(isShop ? data.store_name : data.member_name) ?? ''}
      </Text>
      <Text style={[s.fs_16, s.fw_b, s.c_t]}>{data.trade_index ?? '--'}</Text>
    </Touch>
  );
};

const styles = StyleSheet.create({
  medal: {width: 32, height: 32},
  picture: {width: 44, height: 44, borderRadius: 6},
});
