/*
 * Shows an order's goods in two parts that the owner combines: a strip of thumbnails to choose
 * from, and a card for the goods chosen. Neither keeps the choice: the strip reports a tap through
 * `onChoose`, and the owner passes the new index and goods back in. Both read quantities through
 * `count`, so a missing number is treated alike in the badge, the total and the card.
 */
import {ChevronRight, CircleQuestionMark, Megaphone} from 'lucide-react-native';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {useDialogs} from '../../../Component/Acting';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {SubsidyStrip} from '../row/tags';
import {type DetailGoods, type DetailOrder, orderAdvert} from './order';

/**
 * Gives 0 for a quantity that is missing or no number, since NaN falls through to 0: "3" becomes
 * 3, "abc" becomes 0. Callers take 0 as a sign to show no figure.
 */
const count = ({quantity}: DetailGoods) => Number(quantity) || 0;

/**
 * `index` counts from 0 and is held by the owner; the border moves only when a new value comes in.
 * A tap on the thumbnail already chosen is not reported.
 */
interface StripProps {
  goods: DetailGoods[];
  index: number;
  onChoose: (index: number) => void;
}
/** The goods of an order that has several, to look at one by one. */
export const GoodsStrip = ({goods, index, onChoose}: StripProps) => (
  <View style={[s.bgc_w, s.p_12]}>
    <Text style={[s.fs_13, s.c_6]}>
      共<Text style={[s.c_t, s.fw_m]}>{goods.reduce((sum, each) => sum + count(each), 0)}</Text>件商品
    </Text>
    <ScrollView accessibilityRole="tablist" horizontal showsHorizontalScrollIndicator={false} style={s.mt_8}>
      {goods.map((each, at) => (
        <Touch
          key={at}
          role="tab"
          label={`第${at + 1}件商品${count(each) > 0 ? `，${count(each)}件` : ''}`}
          selected={at === index}
          quick
          onPress={() => at !== index && onChoose(at)}
          style={[styles.thumb, at === index && {borderColor: s.colorTheme}]}
        >
          <PlaceholderImage url={each.goods_image_picture?.[0]} style={styles.picture} />
          {count(each) > 0 && <Text style={[s.fs_10, s.c_w, styles.badge]}>{count(each)}件</Text>}
        </Touch>
      ))}
    </ScrollView>
  </View>
);

interface CardProps {
  order: Partial<DetailOrder>;
  goods: DetailGoods;
  /** Buttons stand at the edges, over its first line. */
  isBetweenButtons?: boolean;
}
/** What is to be made, and what the platform adds to the price. */
export const GoodsCard = ({order, goods, isBetweenButtons}: CardProps) => {
  const {tell} = useDialogs();
  // Compared as text, so the number 2 and the string "2" both mean pick-up; any other value is
  // shown as delivery.
  const pickUp = String(order.deliver_type) === '2';
  // With several goods the strip's badges carry the quantities, so the card leaves its own out. An
  // order without a list counts as single.
  const single = (order.order_goods?.length ?? 0) <= 1;
  // The delivery label waits for `order_id`; an empty order would otherwise already read 配送. The
  // advert's line is drawn for any `seo_ad_url`, but a tap leads on only if `seo_ad_type` is set
  // as well.
  return (
    <View style={[s.bgc_w, s.p_12, s.gap_8]}>
      <View style={[s.flexRow, s.gap_8, isBetweenButtons && s.ph_16]}>
        <Text style={[s.flex1, s.fs_16, s.fw_m, s.c_3, {lineHeight: 24}]}>
          {!!order.order_id && (
            <Text style={[s.fs_13, {color: pickUp ? '#29A770' : s.colorTheme}]}>{pickUp ? '自提' : '配送'}　</Text>
          )}
          {goods.goods_material}
        </Text>
        {count(goods) > 0 && single && <Text style={[s.fs_16, s.fw_b, s.c_t, {lineHeight: 24}]}>x{count(goods)}</Text>}
      </View>
      {isOn(order.is_problem_order) && (
        <Touch
          onPress={() => void tell({text: order.problem_desc_txt, align: 'left'})}
          hitSlop={8}
          style={[s.flexRow, s.aCenter, s.gap_8]}
        >
          <SubsidyStrip item={order as DetailOrder} multiple={1.1} />
          <CircleQuestionMark size={15} color={s.color9} />
        </Touch>
      )}
      {!!order.seo_ad_url && (
        <Touch
          onPress={() => order.seo_ad_type && void toPage(orderAdvert(order as DetailOrder))}
          style={[s.flexRow, s.aCenter, s.gap_8, styles.advert]}
        >
          <Megaphone size={16} color={s.colorTheme} />
          <Text numberOfLines={1} style={[s.flex1, s.fs_13, s.c_3]}>
            {order.seo_ad_url}
          </Text>
          <Text style={[s.fs_13, s.c_t]}>去查看</Text>
          <ChevronRight size={14} color={s.colorTheme} />
        </Touch>
      )}
    </View>
  );
};

/**
 * The border is there in white before a thumbnail is chosen, so choosing changes its colour and
 * moves nothing. 46 less a border of 1 on both sides leaves the 44 of `picture`.
 */
const styles = StyleSheet.create({
  thumb: {
    width: 46,
    height: 46,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: '#FFFFFF',
    marginRight: 8,
    overflow: 'hidden',
  },
  picture: {width: 44, height: 44},
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    backgroundColor: '#FF8A1F',
    paddingHorizontal: 3,
    borderTopLeftRadius: 5,
    overflow: 'hidden',
  },
  advert: {backgroundColor: '#FFF6F0', borderRadius: 8, minHeight: 40, paddingHorizontal: 12},
});
