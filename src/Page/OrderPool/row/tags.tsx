/*
 * Draws three small parts of an order row: two strips that share one layout, a gradient label
 * followed by a single line of text, and a list of warnings. The strips put their text together
 * from the order itself, while the warnings come ready-made from orderNotices, so what is warned
 * of is decided there and only drawn here.
 */
import {CircleAlert, TicketPercent, TrendingUp} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import * as s from '../../../style';
import type {PoolOrder} from '../records';
import {orderNotices} from './status';

interface StripProps {
  label: string;
  text: string;
  /**
   * Scales heights, icons and fonts but not gaps or paddings: at 1.5 a strip is at least 30 high
   * and its text 16.5.
   */
  multiple: number;
  Icon: typeof TicketPercent;
}
const Strip = ({label, text, multiple: m, Icon}: StripProps) => (
  <View style={[s.flexRow, s.aCenter, styles.strip, {minHeight: 20 * m}]}>
    <Gradient colors={['#F9343B', '#FD5F53']} style={[s.flexRow, s.aCenter, styles.label, {height: 20 * m}]}>
      <Icon size={12 * m} color={s.colorW} />
      <Text style={[s.c_w, {fontSize: 11 * m}]}>{label}</Text>
    </Gradient>
    <Text numberOfLines={1} style={[styles.text, {fontSize: 11 * m}]}>
      {text}
    </Text>
  </View>
);

/** The platform pays the shop something on top. */
export const SubsidyStrip = ({item, multiple}: {item: PoolOrder; multiple: number}) => (
  <Strip
    label="补贴单"
    text={item.problem_txt || '平台最高补贴订单金额的5%'}
    multiple={multiple}
    Icon={TicketPercent}
  />
);
/**
 * Nothing here checks that the price is high; the caller decides whether the strip appears.
 */
export const HighPriceStrip = ({item, multiple}: {item: PoolOrder; multiple: number}) => (
  <Strip label="高价单" text={`当前价格高于地区均价的${item.high_price_rate}%`} multiple={multiple} Icon={TrendingUp} />
);

/** What speaks against the order, or must be done for it. */
export const OrderNotices = ({item, multiple: m}: {item: PoolOrder; multiple: number}) =>
  orderNotices(item).map(text => (
    <View key={text} style={[s.flexRow, {gap: 4}]}>
      <CircleAlert size={13 * m} color={s.colorWarn} style={{marginTop: 2}} />
      <Text style={[s.flex1, {fontSize: 12 * m, lineHeight: 17 * m, color: s.colorWarn}]}>{text}</Text>
    </View>
  ));

/**
 * The strip is as wide as its content up to the full row; only the text may shrink, so a long one
 * is cut while the label stays whole.
 */
const styles = StyleSheet.create({
  strip: {backgroundColor: '#FFF5ED', borderRadius: 4, alignSelf: 'flex-start', maxWidth: '100%', overflow: 'hidden'},
  label: {gap: 4, paddingHorizontal: 8, borderRadius: 4},
  text: {color: s.colorWarn, paddingHorizontal: 8, flexShrink: 1},
});
