import {ChevronRight} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {AfterSaleCountDown} from '../../../Component/orders/AfterSaleCountDown';
import {DeliveryWhen} from '../../../Component/orders/DeliveryWhen';
import {Touch} from '../../../Component/Touch';
import {isPickUp, OrderState, stateText} from '../../../model/order';
import * as s from '../../../style';
import type {DetailOrder} from '../records';

interface Props {
  order: DetailOrder;
  /** The shop that has the order looks at it: it must answer an application in time. */
  isReceive?: boolean;
  onLog: () => void;
  /** A countdown has ended, which changes the order's state. */
  onEnd: () => void;
}

/** How the order stands, what is wanted next, and the way to all that has happened. */
export const OrderStateCard = ({order, isReceive, onLog, onEnd}: Props) => {
  const {order_state, status_info, delivery_date, left_msg, case_end} = order;
  const state = String(order_state);
  const wait = isReceive && state === OrderState.refundAsked ? '1' : state === OrderState.appeal && '2';
  const isOpen = ([OrderState.taken, OrderState.onTheWay] as string[]).includes(state);
  return (
    <View style={[s.card, s.gap_4]}>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Text style={[s.fs_18, s.fw_b, s.c_t]}>{status_info || stateText(order)}</Text>
        <Touch onPress={onLog} hitSlop={12} style={[s.flexRow, s.aCenter]}>
          <Text style={[s.fs_13, s.c_6]}>订单跟踪</Text>
          <ChevronRight size={15} color={s.color9} />
        </Touch>
      </View>
      {isOpen && !!delivery_date && (
        <Text style={[s.fs_15, s.c_3]}>
          <Text style={s.fw_m}>
            <DeliveryWhen date={delivery_date} followed />
          </Text>{' '}
          {isPickUp(order) ? '自提' : '送达'}
        </Text>
      )}
      {state === OrderState.delivered && !!left_msg && <Text style={[s.fs_13, s.c_6]}>{left_msg}</Text>}
      {wait && <AfterSaleCountDown type={wait} until={case_end} textStyle={{textAlign: 'left'}} callback={onEnd} />}
    </View>
  );
};
