/*
 * Lays out the dealer's figures as a table of counts and a row of rings for the rates, and
 * separately the advert at the page's end. Titles are paired with the names of order fields, and
 * the render looks each value up by its field. Figures that are missing show as 0, so an order not
 * yet loaded can be passed as well.
 */
import {StyleSheet, Text, View} from 'react-native';
import Svg, {Circle} from 'react-native-svg';
import {FitWidthImage} from '../../../Component/FitWidthImage';
import {statisticsClickAdv} from '../../../services/adverts';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import {type DetailOrder, orderAdvert} from './order';

/**
 * Ties the tables below to the order's type, so that a misspelt field fails when compiling.
 */
type Field = keyof DetailOrder;
const counts: [title: string, field: Field][] = [
  ['总下单量', 'total_num'],
  ['30天下单量', 'month_num'],
  ['7天下单量', 'seven_num'],
  ['总退单量', 'refund_num'],
];
const rates: [title: string, field: Field][] = [
  ['索赔率', 'claim_point'],
  ['投诉率', 'complain_point'],
  ['撤单率', 'cancel_point'],
  ['拉黑率', 'black_point'],
];
/**
 * Side of a ring's square, four to a row, with 97 kept back for the space around them. A screen
 * 393 wide gives (393 - 97) / 4 = 74.
 */
const SIDE = (s.SCREEN_WIDTH - 97) / 4;

/** A rate in percent as the part of a ring. */
const RateRing = ({title, rate}: {title: string; rate: number}) => {
  const width = SIDE * 0.075;
  // A stroke is drawn half to each side of its radius, so half its width is taken off to keep the
  // ring inside the square. With a side of 74 the stroke is 5.55 wide and the radius 35.15 - 2.775
  // = 32.375.
  const r = (SIDE * 0.95) / 2 - width / 2;
  const round = 2 * Math.PI * r;
  // Length of the red arc. The rate is held between 0 and 100 here, while the text in the middle
  // shows it as it came. At a radius of 32.375 the whole ring measures about 203.4, so 25 percent
  // gives an arc of about 50.9.
  const part = (Math.max(0, Math.min(100, rate)) / 100) * round;
  // Shared by both circles, so the red arc lies exactly on the pale ring. Its dash is `part` long
  // and the gap takes the rest; the turn by -90 degrees makes it start at the top instead of at
  // the right.
  const ring = {cx: SIDE / 2, cy: SIDE / 2, r, strokeWidth: width, fill: 'none'};
  return (
    <View style={[s.aCenter, s.gap_8]} accessible accessibilityLabel={`${title}${rate}%`}>
      <View style={[s.center, {width: SIDE, height: SIDE}]}>
        <Svg width={SIDE} height={SIDE} style={s.fill}>
          <Circle {...ring} stroke="#FFEBEC" />
          {part > 0 && (
            <Circle
              {...ring}
              stroke="#EE2127"
              strokeDasharray={`${part} ${round - part}`}
              transform={`rotate(-90 ${SIDE / 2} ${SIDE / 2})`}
            />
          )}
        </Svg>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>{rate}%</Text>
      </View>
      <Text style={[s.fs_12, s.c_6]}>{title}</Text>
    </View>
  );
};

/** How the dealer's orders have gone so far: whether it is good to work for. */
export const DealerStatistics = ({
  order,
  title = '经销商下单数据',
  settled = ['手动立即到账单量', '7天自动到账单量'],
}: {
  order: Partial<DetailOrder>;
  title?: string;
  /** What orders are called that were paid out by hand, and by themselves. */
  settled?: [byHand: string, byItself: string];
}) => (
  <View style={[s.bgc_w, s.p_12, {gap: 16}]}>
    <Text style={[s.fs_15, s.fw_m, s.c_3]}>{title}</Text>
    <View style={[s.flexRow, s.flexWrap, s.radius, styles.table]}>
      {[...counts, [settled[0], 'hand_num'] as const, [settled[1], 'auto_num'] as const].map(([title, field], at) => (
        <View key={field} style={[s.center, s.gap_8, styles.cell, at % 3 < 2 && styles.right, at < 3 && styles.below]}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={[s.c_6, s.ta_c, {fontSize: 11}]}>
            {title}
          </Text>
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>{String(order[field] || 0)}</Text>
        </View>
      ))}
    </View>
    <View style={[s.flexRow, s.between]}>
      {rates.map(([title, field]) => (
        <RateRing key={field} title={title} rate={Number(order[field]) || 0} />
      ))}
    </View>
  </View>
);

/** The platform's advert below all. */
export const OrderAdvert = ({order}: {order: Partial<DetailOrder>}) => {
  if (!order.seo_adv_pic) return null;
  // Counting the click and opening the target hang on separate fields: an advert may be counted
  // without leading anywhere, or the reverse.
  const open = () => {
    if (order.seo_adv_id) statisticsClickAdv(order.seo_adv_id);
    if (order.seo_ad_type) void toPage(orderAdvert(order as DetailOrder));
  };
  return <FitWidthImage data={order.seo_adv_pic} width={s.SCREEN_WIDTH} accessibilityLabel="广告" callback={open} />;
};

/**
 * Cells of a third make three columns, and the six counts fill two rows. Lines are drawn to the
 * right of the first two columns and below the first row, so that none doubles the table's own
 * border.
 */
const styles = StyleSheet.create({
  table: {borderWidth: 0.5, borderColor: s.colorLine, overflow: 'hidden'},
  cell: {width: '33.33%', height: 62, paddingHorizontal: 2},
  right: {borderRightWidth: 0.5, borderRightColor: s.colorLine},
  below: {borderBottomWidth: 0.5, borderBottomColor: s.colorLine},
});
