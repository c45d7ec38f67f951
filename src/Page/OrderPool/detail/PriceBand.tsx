/*
 * Chooses the band's look from the order's status first, then from the kind of order. `PriceBand`
 * settles whether there is a band at all and whether it is open, red with a countdown, or closed
 * and grey; `PriceRow` and `TipLine` then fill its left side from the same props. The price is
 * withheld until the member has logged in and has no qualification left that `gapInPrices` asks
 * for. `callback` is shared by the countdown's end, the qualification and the way to joining the
 * quality stores.
 */
import {AlarmClock, ArrowRight, ChevronRight, CircleQuestionMark, Eye, Repeat} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, memberId} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {stepNames} from '../../../model/qualification';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {toQualityStoreJoin} from '../../../webProjects';
import {OrderStatus} from '../codes';
import {gapInPrices, openQualification} from '../engine/qualification';
import {PoolOrderCountdown} from '../PoolOrderCountdown';
import {isQuoteOrder} from '../row/status';
import type {DetailOrder} from './order';

interface Props {
  order: DetailOrder;
  orderStatus: OrderStatus;
  /** The shop has quoted, and another one got the order. */
  isExpired: boolean;
  /** Which delivery of a subscription is on show. */
  deliveryTime?: string;
  /** Loads the order anew. */
  callback: () => void;
}
const {OrderStatus_Wait, OrderStatus_WaitMeReceive, OrderStatus_LoseEfficacy, OrderStatus_HadReceive} = OrderStatus;
const BROWN = '#612C15';
/**
 * The gradient of a band that is still open; `grey` has the same number of stops, but of one
 * colour, and so looks flat.
 */
const red = ['#FB5F57', '#FC4444', '#FC2430'];
const grey = ['#C0C1C4', '#C0C1C4'];

/** What the order brings and how long it can still be taken; lies over the foot of the pictures. */
export const PriceBand = (props: Props) => {
  const {order, orderStatus, isExpired, callback} = props;
  const good = isOn(order.is_order_good);
  const subscription = isOn(order.is_baoyue);
  // Handled before anything else, since a taken order shows no price. The shop that got it sees no
  // band; others see the low grey strip. Both ids are compared as text.
  if (orderStatus === OrderStatus_HadReceive) {
    if (String(order.to_id) === memberId()) return null;
    return (
      <View style={[s.center, styles.taken]}>
        <StateLabel text="该订单已被抢" />
      </View>
    );
  }
  const waits = orderStatus === OrderStatus_Wait || orderStatus === OrderStatus_WaitMeReceive;
  // Any status besides waiting, waiting for this shop and lapsed draws nothing.
  if (!waits && orderStatus !== OrderStatus_LoseEfficacy) return null;
  // A lost quote closes the band even while the order's status still says that it waits.
  const open = waits && !isExpired;
  // In seconds, whereas `Date.now()` gives milliseconds, hence the division by 1000 below: an end
  // of 1700000600 at 1700000000000 leaves 600 seconds. A missing or unreadable time becomes 0, and
  // the countdown is left out.
  const end = Number.parseInt(String(order.expired_time), 10) || 0;
  // A problem order takes precedence over a good one when both flags are on. A subscription gets
  // no picture, just the gradient.
  const background = isOn(order.is_problem_order)
    ? 'orderDetail_problemPriceBg.png'
    : good
      ? 'orderDetail_goodOrderBg.png'
      : 'orderDetail_priceBg.png';
  // `TipLine` is left out when a qualification is lacking, because `PriceRow` then brings a second
  // line of its own.
  return (
    <Gradient colors={open ? red : grey} style={[s.flexRow, s.aCenter, s.gap_8, styles.band]}>
      {open && !subscription && (
        <Image source={{uri: imageUrl(background)}} resizeMode="stretch" style={[s.fill, styles.background]} />
      )}
      <View style={s.flex1}>
        <PriceRow {...props} good={good} />
        {!gapInPrices(order) && <TipLine {...props} dull={!open} />}
      </View>
      {open ? (
        <View style={[s.aEnd, s.gap_4]}>
          <StateLabel text="剩余接单倒计时" color={good || subscription ? undefined : '#FC2F55'} />
          {end > 0 && (
            <PoolOrderCountdown
              type="1"
              isOrderGood={good}
              countdownTime={end - Date.now() / 1000}
              endCallback={callback}
            />
          )}
        </View>
      ) : (
        <StateLabel text="该订单已过期" />
      )}
    </Gradient>
  );
};

/**
 * Passing undefined for `color` gives white, which `PriceBand` relies on for good orders and
 * subscriptions.
 */
const StateLabel = ({text, color = s.colorW}: {text: string; color?: string}) => (
  <View style={[s.flexRow, s.aCenter, s.gap_4]}>
    {/* On the smallest phones the icon would cover the price's background. */}
    {s.SCREEN_WIDTH > 350 && <AlarmClock size={13} color={color} />}
    <Text maxFontSizeMultiplier={1} style={[s.fs_12, s.fw_m, {color}]}>
      {text}
    </Text>
  </View>
);

/**
 * The tests run from the least a member may see to the most: logged out, not qualified, open to
 * quotes, subsidised, plain. The first two must stay ahead of the branches that print an amount,
 * or the price would show.
 */
const PriceRow = ({order, callback, good}: Props & {good: boolean}) => {
  const subscription = isOn(order.is_baoyue) && (
    <View style={[s.flexRow, s.aCenter, s.gap_4, styles.tag]}>
      <Repeat size={11} color={s.colorW} />
      <Text style={[s.fs_11, s.c_w]}>包月花</Text>
    </View>
  );
  // Read at render time; a login shows its effect when the owner draws this again.
  if (!AppIsLogin)
    return (
      <Touch onPress={() => NativeApi.getLoginfo()} hitSlop={10} style={[s.flexRow, s.aCenter]}>
        <Text style={[s.fs_17, s.fw_b, {color: good ? BROWN : s.colorW}]}>
          ¥<Text style={s.fs_14}>***（登录后查看）</Text>
        </Text>
        {subscription}
      </Touch>
    );
  // The lacking step itself, or something falsy if there is none. It names the step in the hint,
  // and a tap opens that qualification with `callback`.
  const gap = gapInPrices(order);
  if (gap)
    return (
      <Touch onPress={() => openQualification(gap, callback)} hitSlop={8}>
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          <Text style={[s.fs_14, s.fw_m, s.c_w]}>金额￥</Text>
          <Text style={[s.fs_17, s.fw_b, s.c_w]}>＊＊＊＊</Text>
          <Eye size={14} color={s.colorW} />
        </View>
        <View style={[s.flexRow, s.aCenter]}>
          <Text style={[s.fs_11, s.c_w]}>完成{stepNames([gap])}才可查看价格</Text>
          <ChevronRight size={12} color={s.colorW} />
        </View>
      </Touch>
    );
  if (isQuoteOrder(order)) return <Text style={[s.fs_17, s.fw_b, s.c_w]}>报价订单，先评估后报价</Text>;
  // The size depends on the number of characters, point included: "234.56" has 6 and stays at 28,
  // "1234.56" has 7 and shrinks to 21.
  if (isOn(order.is_problem_order))
    return (
      <View style={[s.flexRow, s.flexWrap, s.aCenter, {columnGap: 4}]}>
        <Text style={[s.fs_11, s.c_w]}>最高{'\n'}补贴后</Text>
        <Text style={[s.fs_14, s.fw_b, s.c_w]}>
          ¥
          <Text style={[styles.amount, String(order.rebate_money).length > 6 && styles.long]}>
            {order.rebate_money}
          </Text>
        </Text>
        {/* Below the other price where both do not fit. */}
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          <ArrowRight size={12} color={s.colorW} />
          <Text style={[s.fs_11, styles.origin]}>原价¥{order.order_amount}</Text>
        </View>
      </View>
    );
  return (
    <View style={[s.flexRow, s.aCenter]}>
      <Text style={[s.fs_17, s.fw_b, {color: good ? BROWN : s.colorW}]}>
        ¥<Text style={styles.amount}>{order.order_amount}</Text>
      </Text>
      {subscription}
    </View>
  );
};

/**
 * A good order's tip comes first and can be tapped; the others are plain text. `dull` turns the
 * text white for the grey band.
 */
const TipLine = ({order, deliveryTime, callback, dull}: Props & {dull: boolean}) => {
  if (isOn(order.is_order_good))
    return (
      <Touch onPress={() => toQualityStoreJoin(callback)} hitSlop={8} style={[s.flexRow, s.aCenter, s.gap_4]}>
        <Text style={[s.fs_11, {color: dull ? s.colorW : BROWN}]}>此订单仅甄选花店可接</Text>
        <CircleQuestionMark size={12} color={dull ? s.colorW : BROWN} />
      </Touch>
    );
  // A subscription shows its delivery instead of the guarantee. An order open to quotes gets the
  // guarantee without the words 已付款.
  const text = isOn(order.is_baoyue)
    ? deliveryTime
    : isQuoteOrder(order)
      ? 'Zinquo提供资金担保'
      : '已付款，Zinquo提供资金担保';
  return (
    <Text numberOfLines={1} style={[s.fs_11, {color: dull ? s.colorW : '#FEDBDA'}]}>
      {text}
    </Text>
  );
};

const styles = StyleSheet.create({
  band: {...s.absolute, left: 0, right: 0, bottom: 0, minHeight: 60, paddingHorizontal: 12, paddingVertical: 4},
  background: {width: s.SCREEN_WIDTH, height: '100%'},
  taken: {...s.absolute, left: 0, right: 0, bottom: 0, height: 36, backgroundColor: '#9A9CA2'},
  amount: {fontSize: 28, lineHeight: 34},
  // Beside the original price there is no room for four large digits.
  long: {fontSize: 21},
  tag: {backgroundColor: 'rgba(255,255,255,0.25)', borderRadius: 9, height: 18, paddingHorizontal: 7, marginLeft: 8},
  origin: {
    color: '#FC2430',
    backgroundColor: s.colorW,
    borderRadius: 8,
    paddingHorizontal: 6,
    lineHeight: 16,
    overflow: 'hidden',
  },
});
