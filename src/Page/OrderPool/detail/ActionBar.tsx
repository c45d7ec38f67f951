/*
 * Draws the foot of an order's detail from the order and its status. `barOf` settles first what
 * the shop may do: it gives either a list of buttons or a sentence, and the render tells the two
 * apart by their type. Above that stand strips that depend on the order: the time left for a
 * pushed order, the shop's own quote, a tip from the server and the link to the rules. Pressing a
 * button does nothing here but hand its action to `onAction`.
 */
import {ChevronRight, Zap} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Countdown} from '../../../Component/Countdown';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, memberId} from '../../../globals';
import {app_deal_protocol_url} from '../../../host/settings';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {PushToWebPage} from '../../../webProjects';
import {ItemAction, OrderStatus} from '../codes';
import {assignedButtons, hasRunningQuote, isQuoteOrder, quotedButtons, type RowButton} from '../row/status';
import type {DetailOrder} from './order';

const {OrderStatus_Wait, OrderStatus_WaitMeReceive, OrderStatus_WaitPay, OrderStatus_LoseEfficacy} = OrderStatus;
const {Receive, OfferPrice} = ItemAction;

/** What the shop can do with the order, the main thing last; with one that is over, the word that says so. */
function barOf(order: DetailOrder, status: OrderStatus): RowButton[] | string {
  // Both sides are compared as text, since an id may come as a number or a string. The sentence is
  // worked out early but used only when no other status matches.
  const taken = String(order.to_id) === memberId() ? '您已接单' : '该订单已被抢';
  // The status is checked before the order's kind: everything below the check for
  // `OrderStatus_Wait` may assume that the order is still open.
  if (status === OrderStatus_WaitMeReceive) return assignedButtons;
  if (status === OrderStatus_WaitPay) return '等待经销商付款';
  if (status === OrderStatus_LoseEfficacy) return '该订单已过期';
  // Whatever is left ends here, `OrderStatus_HadReceive` as well as `flower`, so a status added
  // later would also read as taken until it gets a line of its own.
  if (status !== OrderStatus_Wait) return taken;
  // Has to come before the check for a quote order. Otherwise a shop with a running quote would be
  // offered to quote afresh instead of getting the buttons for the quote it has.
  if (hasRunningQuote(order)) return quotedButtons;
  if (isQuoteOrder(order)) return [{text: '立即报价', action: OfferPrice}];
  const grab = {text: '立即抢单', action: Receive};
  // A subscription has one price for all its deliveries.
  return isOn(order.is_baoyue) ? [grab] : [{text: '请求涨价', action: OfferPrice}, grab];
}

interface Props {
  order: DetailOrder;
  orderStatus: OrderStatus;
  /** Until when an order that was pushed to the shop wants an answer, in ms. */
  pushUntil?: number;
  /** Nothing while the order is not loaded. */
  onAction?: (action: ItemAction) => void;
}

/** At the foot of an order's detail, under the thumb: what to know at the last moment, and the big buttons. */
export const ActionBar = ({order, orderStatus, pushUntil = 0, onAction}: Props) => {
  // Worked out anew on each render, so the buttons follow a changed order or status without any
  // state here.
  const bar = barOf(order, orderStatus);
  return (
    <View style={[s.bgc_w, s.br_t, {paddingBottom: s.BottomInset}]}>
      {orderStatus === OrderStatus_Wait && (
        <Countdown until={pushUntil}>
          {left =>
            left > 0 && (
              <Text style={[s.fs_13, s.c_3, s.ta_c, styles.strip, styles.warm]}>
                新推送的订单，请在<Text style={[s.c_t, s.fw_b]}> {left}秒 </Text>内处理
              </Text>
            )
          }
        </Countdown>
      )}
      {orderStatus === OrderStatus_Wait &&
        AppIsLogin &&
        Number(order.store_price) > 0 &&
        !!order.store_price_timeout && (
          <View style={[s.flexRow, s.aCenter, s.gap_12, styles.strip, styles.warm]}>
            <Text style={[s.fs_13, s.c_3]}>
              我的报价: <Text style={[s.fs_15, s.c_t, s.fw_b]}>¥{order.store_price}</Text>
            </Text>
            <Text style={[s.flex1, s.fs_12, s.c_6, {textAlign: 'right'}]}>
              报价过期时间：{order.store_price_timeout.slice(0, 16)}
            </Text>
          </View>
        )}
      {!!order.seller_btn_tips && <PriorityTip order={order} />}
      <Text style={[s.fs_12, s.c_9, s.ta_c, styles.rules]}>
        请仔细阅读
        <Text
          accessibilityRole="link"
          style={{color: s.colorLink}}
          onPress={() => PushToWebPage({url: app_deal_protocol_url})}
        >
          《Zinquo网交易规则》
        </Text>
        及订单信息，接单即表示可配送
      </Text>
      {typeof bar === 'string' ? (
        <Text style={[styles.over, s.fs_15, s.fw_m]}>{bar}</Text>
      ) : (
        <View style={[s.flexRow, styles.buttons]}>
          {bar.map(({text, action}, at) => {
            // The last button is the main one and keeps the default colours; those before it turn
            // pale. With two buttons, index 1 is the main one; a single button has index 0, which
            // is also the last, and so is main too.
            const main = at === bar.length - 1;
            // The action serves as key, so one list must not hold the same action twice. While
            // `onAction` is absent the buttons are drawn at half opacity and a press goes nowhere,
            // which keeps the bar's height steady until the order is loaded.
            return (
              <Button
                key={action}
                text={text}
                colors={main ? undefined : ['#FFECEC', '#FFECEC']}
                onPress={() => onAction?.(action)}
                style={[s.flex1, !onAction && {opacity: 0.5}]}
                textStyle={[styles.label, !main && s.c_t]}
              />
            );
          })}
        </View>
      )}
    </View>
  );
};

/**
 * A line of advice whose text comes from the server with the order; the bar leaves it out when
 * that text is empty.
 */
const PriorityTip = ({order}: {order: DetailOrder}) => {
  // Decides both the press and the arrow, so that the arrow appears just when the line leads
  // somewhere.
  const leads = isOn(order.seller_btn_type);
  return (
    <Touch
      onPress={leads ? () => PushToPage('BuyFastPushPage') : undefined}
      style={[s.flexRow, s.aCenter, s.gap_4, styles.strip, {backgroundColor: '#FFF8EC'}]}
    >
      <Zap size={14} color="#F0901E" />
      <Text numberOfLines={1} style={[s.flex1, s.fs_13, {color: '#B96A10'}]}>
        {order.seller_btn_tips}
      </Text>
      {leads && <ChevronRight size={15} color="#B96A10" />}
    </Touch>
  );
};

/**
 * `strip` gives the lines above the buttons a common height and inset, and `warm` tints those that
 * concern this shop. The `lineHeight` of 34 equals the strip's `minHeight`, which centres a single
 * line of text vertically.
 */
const styles = StyleSheet.create({
  strip: {minHeight: 34, paddingHorizontal: 12},
  warm: {backgroundColor: '#FFF3F1', lineHeight: 34},
  rules: {paddingTop: 8, lineHeight: 17},
  buttons: {gap: 12, paddingHorizontal: 12, paddingVertical: 8},
  label: {fontSize: 17},
  over: {
    ...s.ta_c,
    color: '#8A8C92',
    backgroundColor: '#ECEDEF',
    borderRadius: 22,
    lineHeight: 44,
    marginHorizontal: 12,
    marginVertical: 8,
    overflow: 'hidden',
  },
});
