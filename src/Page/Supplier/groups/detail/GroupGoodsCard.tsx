/*
 * Draws one item of a group-buy as a card: picture, name with its running number, category, stocks
 * and prices. The line with the helper's earning appears only when the group-buy has help sale
 * switched on. The card keeps no state and takes everything from its props.
 */
import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {useTheme} from '../../../../Component/theme';
import * as s from '../../../../style';
import {twoDigits} from '../../../../util';
import {contentText, gradeLabel} from '../../goods/records';
import {earningOf, type HcsGroupGoods, type HcsGroupPurchase, hasHelpSale} from '../records';

interface Props {
  /**
   * Needed beside the goods, because whether there is an earning and how much it is depends on the
   * group-buy as well.
   */
  group: HcsGroupPurchase;
  goods: HcsGroupGoods;
  /** Its place among the goods, from 0. */
  at: number;
}

/** Goods of a group-buy with their prices, and what others earn who sell them. */
export const GroupGoodsCard = ({group, goods, at}: Props) => {
  // The running number takes its colour from the current theme, so this must stay a component: a
  // hook cannot run in a plain helper function.
  const {c_t} = useTheme();
  return (
    <View style={[s.card, s.flexRow, s.gap_12]}>
      <PlaceholderImage url={goods.thumbnail} style={styles.picture} />
      <View style={[s.flex1, s.gap_4]}>
        <View style={[s.flexRow, s.gap_8]}>
          <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.fw_m, s.c_3]}>
            {goods.goods_name}
          </Text>
          <Text style={[s.fs_15, s.fw_b, c_t]}>{twoDigits(at + 1)}</Text>
        </View>
        <Text style={[s.fs_12, s.c_6]}>
          {gradeLabel(goods)}
          {contentText(goods)}
        </Text>
        <Text style={[s.fs_12, s.c_6, {lineHeight: 17}]}>花材分类：{goods.goods_category}</Text>
        <Text style={[s.fs_12, s.c_6]}>
          团购库存：{goods.group_purchase_stock || '0'}
          {'    '}总库存：{goods.stock || '0'}
        </Text>
        <Text style={[s.fs_12, s.c_6]}>
          团购价：¥ <Text style={[s.fs_16, s.fw_b, s.c_t]}>{goods.group_purchase_amount || '0'}</Text>
          {'    '}原价： ¥{goods.goods_amount || '0'}
        </Text>
        {hasHelpSale(group) && (
          <View style={[s.flexRow, s.aCenter]}>
            <Text style={[s.fs_11, s.c_w, styles.badge]}>帮卖赚</Text>
            <Text style={[s.fs_12, s.fw_m, styles.earning]}>¥{earningOf(group, goods)}</Text>
          </View>
        )}
      </View>
    </View>
  );
};

/**
 * `badge` and `earning` form one label: the first is rounded on the left, the second on the right,
 * and both have the same line height so that their edges meet. The suffix 1A is a hex alpha of
 * about 10 per cent, which requires `colorWarn` to be a six-digit hex colour.
 */
const styles = StyleSheet.create({
  picture: {width: 88, height: 88, borderRadius: 8},
  badge: {
    lineHeight: 20,
    paddingHorizontal: 6,
    borderTopLeftRadius: 4,
    borderBottomLeftRadius: 4,
    overflow: 'hidden',
    backgroundColor: s.colorWarn,
  },
  earning: {
    lineHeight: 20,
    paddingHorizontal: 6,
    borderTopRightRadius: 4,
    borderBottomRightRadius: 4,
    overflow: 'hidden',
    color: s.colorWarn,
    backgroundColor: `${s.colorWarn}1A`,
  },
});
