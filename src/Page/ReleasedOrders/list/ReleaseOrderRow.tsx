/*
 * Draws one released order of a list: the shared card, its row of actions, and notes that depend
 * on the group and the state of the order. Actions, the search for a store and reloads all go to
 * the owner. The row is memoised, so it draws again from its props only when order, group or owner
 * is a different value; an order changed in place would keep its old look.
 */
import {memo} from 'react';
import {Pressable, Text, View} from 'react-native';
import {AfterSaleCountDown} from '../../../Component/orders/AfterSaleCountDown';
import {OrderState, ReleaseOrderGroup} from '../../../model/order';
import {haveLimit, showNoLimitModal} from '../../../navigation';
import * as s from '../../../style';
import {isOff} from '../../../util';
import type {ReleasedOrderActions} from '../actions/ReleasedOrderActions';
import {ReleaseOrderActionRow} from '../actions/ReleaseOrderActionRow';
import {ReleaseOrderItem} from '../card/ReleaseOrderItem';
import type {ReleasedOrder} from '../records';

/** What rows ask of their screen; each stays the same function. */
export interface RowOwner {
  /**
   * Typed from the actions class, so a change of that signature is noticed here when compiling.
   */
  run: ReleasedOrderActions['run'];
  findStore: (order: ReleasedOrder) => void;
  reload: () => void;
}
interface Props {
  order: ReleasedOrder;
  group: string;
  owner: RowOwner;
}

/** An order in the list: its card, what is special about it, and what can be done. */
export const ReleaseOrderRow = memo(({order, group, owner}: Props) => {
  // The state may come as a number, while the constants below are compared as strings.
  const state = String(order.order_state);
  // The notice belongs to orders in trade; in other groups the same flag draws nothing here.
  const isUnsecured = group === ReleaseOrderGroup.Release_Group_Trading && isOff(order.is_security_deposit);
  // Both conditions are strict: the exact source text, and is_skdd as the number 1.
  const needsLabel = order.order_source_str === '抖音小店' && order.is_skdd === 1;
  return (
    <View style={[s.card, s.gap_12, {marginHorizontal: 8, marginTop: 8}]}>
      <ReleaseOrderItem order={order} group={group} callback={owner.reload} findStore={owner.findStore} />
      {isUnsecured && <Text style={[s.fs_11, s.c_t, s.ta_r]}>*您指定的花店未缴纳保证金，需您自行承担售后风险！</Text>}
      <ReleaseOrderActionRow order={order} group={group} hides={hidden} onAction={owner.run} />
      {state === OrderState.refunded && (
        <Text style={[s.fs_13, s.c_6, s.ta_r]}>
          已退回鲜花经销商<Text style={s.c_t}>{order.refund_buy_amount}</Text>
        </Text>
      )}
      {state === OrderState.appeal && <AfterSaleCountDown type="2" until={order.case_end} callback={owner.reload} />}
      {needsLabel && (
        <Text style={[s.fs_12, s.radius, s.p_8, {color: s.colorWarn, backgroundColor: '#FFF5ED', lineHeight: 18}]}>
          注：此订单为抖音小店订单，请先【扫快递单】完善信息后，再发布到Zinquo
        </Text>
      )}
      {!haveLimit('buyer') && <Pressable onPress={showNoLimitModal} style={s.fill} />}
    </View>
  );
});
/** The card has a strip for it. */
const hidden = ['选择花店'] as const;
