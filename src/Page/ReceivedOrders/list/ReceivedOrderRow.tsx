/*
 * Draws one order as a card, from its special kinds and head down to notices and buttons. A tap
 * opens a detail page or, while orders are being ticked, ticks this one. The detail pages, the
 * cell and the countdowns all receive the same local refresh, which passes an order id or '' up to
 * the list. Kinds and Notices work out what to show from the order alone and hold no state.
 */
import {CircleHelp, TriangleAlert} from 'lucide-react-native';
import type {ReactNode, RefObject} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {RadioMark} from '../../../Component/Choice';
import {AfterSaleCountDown} from '../../../Component/orders/AfterSaleCountDown';
import {OrderHead} from '../../../Component/orders/OrderHead';
import type {Mark} from '../../../Component/Selection';
import {Touch} from '../../../Component/Touch';
import {awaitsPhotoReview, OrderState} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {OrderAction} from '../actions/buttons';
import {ReceivedOrderActionRow} from '../actions/ReceivedOrderActionRow';
import type {ReceivedOrder} from '../records';
import type {CellTools} from '../row/CellTools';
import {ReceiveOrderCell} from '../row/ReceiveOrderCell';

interface Props extends Mark {
  order: ReceivedOrder;
  /**
   * Shared by the rows and looked up at the moment of a tap, since it may still be null while a
   * row is being drawn.
   */
  tools: RefObject<CellTools | null>;
  /** Reads the order again, with '' all of them. */
  refresh: (order_id: string) => void;
  onAction: (action: OrderAction, order: ReceivedOrder) => void;
  toggle: (order: ReceivedOrder) => void;
  /** Among the deliveries of one subscription: the one that the list was opened from. */
  isCurrent?: boolean;
  isMonthlyFlowerList?: boolean;
}

/** An order as its shop works on it. */
export const ReceivedOrderRow = ({order, isChoosing, isSelect, toggle, onAction, ...cell}: Props) => {
  // cell holds the props that were not picked out by name, refresh among them, which leaves that
  // name free for the local function below.
  const {isCurrent, tools, isMonthlyFlowerList} = cell;
  // With this id the list reads a single row again; '' is falsy there and makes it read all its
  // orders.
  const {order_id} = order;
  // The deliveries of a subscription lead to one another.
  const refresh = () => cell.refresh(isOn(order.is_baoyue) ? '' : order_id);
  // The wish to see the log comes first: even with if_accept set, the link in the notice opens the
  // second page, the one that is given isShowLog.
  const open = (isShowLog?: boolean) =>
    // An order that was assigned to the shop is looked at where it can be accepted.
    order.button_status?.if_accept && !isShowLog
      ? PushToPage('WaitReceiveOrderDetailPage', {order_id, callback: refresh})
      : PushToPage('ReceiveOrderDetailPage', {
          order_id,
          isShowLog,
          isFromMonthlyFlowerList: isMonthlyFlowerList,
          callback: refresh,
        });
  // While orders are being ticked the whole card is one target: the tap toggles, a mark shows the
  // choice, and the action row is left out so that no action can run on a single order.
  return (
    <Touch
      card={!isChoosing}
      role="checkbox"
      selected={isChoosing ? isSelect : undefined}
      quick={isChoosing}
      onPress={() => (isChoosing ? toggle(order) : open())}
      style={[s.bgc_w, s.radius, s.shadow, styles.card]}
    >
      <Kinds order={order} isCurrent={isCurrent} tools={tools} />
      {isChoosing ? (
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <RadioMark on={isSelect} size={24} />
          <View style={s.flex1}>
            <OrderHead order={order} />
          </View>
        </View>
      ) : (
        <OrderHead order={order} />
      )}
      <ReceiveOrderCell order={order} tools={tools} refreshList={refresh} isMonthlyFlowerList={isMonthlyFlowerList} />
      <Notices order={order} openLog={() => open(true)} onEnd={refresh} />
      {!isChoosing && <ReceivedOrderActionRow order={order} onAction={onAction} />}
    </Touch>
  );
};

/** What is special about an order; a tap says what that means. */
const Kinds = ({order, isCurrent, tools}: Pick<Props, 'order' | 'isCurrent' | 'tools'>) => {
  const {is_baoyue, is_problem_order, is_order_good, max_rebate_rate} = order;
  // The order of the pushes is the order on screen. The text serves as React key too, so no two
  // kinds may share one. A kind without an explanation, like 当前订单, gets neither a help icon nor a
  // handler.
  const kinds: [text: string, explain?: () => void][] = [];
  if (isCurrent) kinds.push(['当前订单']);
  if (isOn(is_baoyue)) kinds.push(['订阅鲜花', () => tools.current?.explainSubscription()]);
  if (isOn(is_problem_order)) kinds.push(['补贴单', () => tools.current?.explainSubsidy(max_rebate_rate)]);
  if (isOn(is_order_good)) kinds.push(['甄选专属', () => tools.current?.openQuality()]);
  // An empty row would still be a child of the card and take up its gap of 8.
  if (!kinds.length) return null;
  return (
    <View style={[s.flexRow, s.gap_8]}>
      {kinds.map(([text, explain]) => (
        <Touch key={text} onPress={explain} hitSlop={10} style={[s.flexRow, s.aCenter, styles.kind]}>
          <Text style={[s.fs_11, s.fw_m, s.c_w]}>{text}</Text>
          {explain && <CircleHelp size={11} color={s.colorW} />}
        </Touch>
      ))}
    </View>
  );
};

/** What the shop has to know or do about an order before its buttons. */
const Notices = ({order, openLog, onEnd}: {order: ReceivedOrder; openLog: () => void; onEnd: () => void}) => {
  const {examine_desc, left_msg, refund_buy_amount, case_end} = order;
  // Made a string because the comparisons below are strict; a number would match none of the
  // states.
  const state = String(order.order_state);
  // The notices tied to a state exclude one another, while those for a requested or finished
  // change have flags of their own and can stand beside them. The double negation matters: an
  // empty text would otherwise be rendered as a bare string, which React Native does not accept
  // outside Text. When a countdown calls back, the order is read again.
  return (
    <>
      {state === OrderState.taken && awaitsPhotoReview(order) && !!examine_desc && <Notice text={examine_desc} />}
      {!!order.button_status?.view_order_edit && (
        <Notice text="鲜花经销商申请修改订单信息，请点击按钮[查看修改]进行处理" />
      )}
      {isOn(order.is_upe_order) && (
        <Notice text="该订单信息有修改，">
          <Text accessibilityRole="link" onPress={openLog} style={{textDecorationLine: 'underline'}}>
            具体详见订单跟踪 &gt;
          </Text>
        </Notice>
      )}
      {state === OrderState.delivered && !!left_msg && <Text style={[styles.orange, s.ta_r]}>{left_msg}</Text>}
      {state === OrderState.refunded && (
        <Text style={[styles.orange, s.ta_r]}>已退回鲜花经销商{refund_buy_amount}</Text>
      )}
      {state === OrderState.refundAsked && <AfterSaleCountDown type="1" until={case_end} callback={onEnd} />}
      {state === OrderState.appeal && <AfterSaleCountDown type="2" until={case_end} callback={onEnd} />}
    </>
  );
};
/**
 * The children sit inside the same Text, so a link runs on in the sentence and wraps with it.
 */
const Notice = ({text, children}: {text: string; children?: ReactNode}) => (
  <View style={[s.flexRow, s.gap_4]}>
    <TriangleAlert size={14} color={s.colorWarn} style={{marginTop: 2}} />
    <Text style={[s.flex1, styles.orange]}>
      {text}
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: {marginHorizontal: 8, marginTop: 8, padding: 12, gap: 8},
  kind: {backgroundColor: s.colorWarn, borderRadius: 4, paddingHorizontal: 6, height: 20, gap: 3},
  orange: {fontSize: 12, lineHeight: 18, color: s.colorWarn},
});
