/*
 * Draws three parts of the wholesale card from the one home object their parent loads: goods to
 * order tonight, group purchases, and a ticker of recent deals. None of them fetches anything, and
 * each draws nothing while its list is empty, as before the first answer. Night goods open a page
 * of the app, whereas groups open the mall's web project.
 */
import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {RunAwayTicker, RunAwayType} from '../../../../Component/RunAwayTicker';
import {Touch} from '../../../../Component/Touch';
import type {MallGoods} from '../../../../model/mall';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {linkValue, recordIn, recordsIn} from '../../../../util';
import {hc_pagesCentralGoodsIndex, PushToHCSC} from '../../../../webProjects';
import {CardStrip} from '../../home/CardStrip';
import {SecondsKillCountdown} from './SecondsKillCountdown';
import {WholesalePart} from './WholesalePart';

interface MallGroup extends MallGoods {
  group_purchase_id?: string;
  title?: string;
  group_price?: string;
  member_num?: number | string;
  joined?: number | string;
}
interface MallDeal {
  avatar?: string;
  name?: string;
  goods_name?: string;
  count?: number | string;
}
/** The front page of the flower-material mall. */
export interface MallHome {
  night?: {end_time?: number | string; list?: MallGoods[]};
  group_list?: MallGroup[];
  deal_list?: MallDeal[];
}

/**
 * An app page that needs only the goods id, unlike a group, whose link must carry two ids.
 */
const openGoods = ({goods_id}: MallGoods) => PushToPage('FlowerDetailPage', {goods_id});
/**
 * Both titles, night buying and group buying, lead to this same tab.
 */
const openFarmers = () => PushToPage('HcTabBarPage', {index: 1});

/** The link names the group, for only its buyers get the group's price. */
const openGroup = ({goods_id, group_purchase_id}: MallGroup) =>
  void PushToHCSC({
    goPath: `${hc_pagesCentralGoodsIndex}?goods_id=${linkValue(goods_id)}&group_purchase_id=${linkValue(group_purchase_id)}`,
  });

/** What is ordered tonight and ships in the morning. */
export const WholesaleNightBuying = ({home, onEnd}: {home: MallHome; onEnd: () => void}) => {
  // The parent starts with an empty home, so night can be missing altogether; recordIn and
  // recordsIn stand between that and the drawing.
  const {end_time, list} = recordIn(home.night);
  const goods = recordsIn(list);
  // Leaves out the title and the countdown as well, so onEnd can be called only while there are
  // goods.
  if (!goods.length) return null;
  return (
    <WholesalePart
      title="夜购直发"
      mark={!!end_time && <SecondsKillCountdown data={end_time} callback={onEnd} />}
      onMore={openFarmers}
    >
      <View style={[s.flexRow, s.gap_8]}>
        {goods.slice(0, 3).map((one, index) => (
          <Touch key={index} onPress={() => openGoods(one)} style={s.flex1}>
            <PlaceholderImage url={one.thumbnail_url} style={styles.night} />
            <Text numberOfLines={1} style={[s.fs_13, s.c_3, {marginTop: 5}]}>
              {one.goods_name}
            </Text>
            <Text numberOfLines={1} style={[s.fs_13, s.fw_b, s.c_t, {marginTop: 2}]}>
              ￥{one.goods_amount}
            </Text>
          </Touch>
        ))}
      </View>
    </WholesalePart>
  );
};

const Group = ({group}: {group: MallGroup}) => {
  // With 5 wanted and 3 joined, 2 are still missing and the text says so. With 5 or 7 joined the
  // result is 0 or -2, and the group counts as complete but open to more. A missing number gives
  // NaN, and the line is left out rather than showing it.
  const missing = Number(group.member_num) - Number(group.joined);
  return (
    <Touch onPress={() => openGroup(group)} style={[s.flexRow, s.aCenter, s.gap_8, styles.group]}>
      <PlaceholderImage url={group.thumbnail_url} style={styles.picture} />
      <View style={[s.flex1, {gap: 4}]}>
        <Text numberOfLines={1} style={[s.fs_13, s.fw_m, s.c_3]}>
          {group.title}
        </Text>
        {!Number.isNaN(missing) && (
          <Text style={[s.fs_11, s.c_9]}>{missing > 0 ? `还差${missing}人成团` : '已成团，可继续加入'}</Text>
        )}
        <View style={[s.flexRow, s.between]}>
          <Text style={[s.fs_13, s.fw_b, s.c_t]}>￥{group.group_price ?? '--'}</Text>
          <Text style={[s.fs_11, s.c_9, {textDecorationLine: 'line-through'}]}>￥{group.goods_amount}</Text>
        </View>
      </View>
    </Touch>
  );
};
/** Groups that still take buyers. */
export const WholesaleGroupBuying = ({home}: {home: MallHome}) => {
  // Draws the groups as the server sends them: a group with enough buyers stays in the strip with
  // its own wording.
  const groups = recordsIn(home.group_list);
  if (!groups.length) return null;
  return (
    <WholesalePart title="拼团采购" onMore={openFarmers}>
      <CardStrip inset={10}>
        {groups.map((group, index) => (
          <Group key={index} group={group} />
        ))}
      </CardStrip>
    </WholesalePart>
  );
};

/** Who has just bought what. */
export const WholesaleRealTimeRecord = ({home}: {home: MallHome}) => {
  const deals = recordsIn(home.deal_list);
  if (!deals.length) return null;
  // Makes one sentence of each deal: a count of 3 gives '3扎' before the goods' name, and a missing
  // count leaves out number and unit together. The defaults keep the word 'undefined' out of the
  // sentence when a name is missing.
  const rows = deals.map(({name = '', goods_name = '', count, avatar}) => ({
    title: `${name} 采购了${count ? `${count}扎` : ''}${goods_name}`,
    avatar,
  }));
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_12, styles.deals]}>
      <Text style={[s.fs_12, s.fw_m, s.c_t]}>实时成交</Text>
      <View style={s.flex1}>
        <RunAwayTicker data={rows} type={RunAwayType.NewSupplier} scrollHeight={40} delay={2500} />
      </View>
    </View>
  );
};

/**
 * The deals row is 40 high, the same as the scrollHeight given to the ticker in it; change both
 * together.
 */
const styles = StyleSheet.create({
  night: {width: '100%', aspectRatio: 1.25, borderRadius: 6, backgroundColor: '#F2F2F4'},
  group: {width: 220, padding: 6, borderRadius: 8, backgroundColor: '#FFF6F5'},
  picture: {width: 66, height: 66, borderRadius: 6, backgroundColor: '#F2F2F4'},
  deals: {height: 40, marginTop: 8, paddingHorizontal: 10, borderRadius: 8, backgroundColor: '#FFFFFF'},
});
