/*
 * Shows the state of an order as a card and, on a tap, its log in a sheet. The block turns
 * order_log into a list and hands that list to the modal through the dialog helper, so the sheet
 * reads nothing from the server itself. The modal maps the entries to a timeline in the order they
 * came, without sorting them. Its height depends on their number: three take half the screen, four
 * take three quarters.
 */
import isEqual from 'fast-deep-equal';
import {ChevronRight, Clock3} from 'lucide-react-native';
import {memo} from 'react';
import {ScrollView, Text, View} from 'react-native';
import {useDialogs} from '../../../../Component/Acting';
import {SheetModal} from '../../../../Component/SheetModal';
import type {Answers} from '../../../../Component/screen/Opened';
import {Timeline} from '../../../../Component/Timeline';
import {Touch} from '../../../../Component/Touch';
import {useTheme} from '../../../../Component/theme';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import type {HcOrderDetail} from '../records';

/** Of more entries than these a sheet shows more. */
const FEW = 3;

/** Where the order has been, the latest first. */
export const HcOrderLogModal = ({orderLog}: {orderLog: NonNullable<HcOrderDetail['order_log']>} & Answers) => (
  <SheetModal title="订单跟踪" style={{height: s.SCREEN_HEIGHT * (orderLog.length > FEW ? 0.75 : 0.5)}}>
    <ScrollView contentContainerStyle={[s.ph_16, s.pv_8]}>
      <Timeline entries={orderLog.map(({log_msg, log_time_txt}) => ({title: log_msg, text: log_time_txt}))} />
    </ScrollView>
  </SheetModal>
);

/** How the order stands; a tap tells what has happened so far. */
export const HcOrderStatusBlock = memo(({order}: {order: HcOrderDetail}) => {
  const {color, c_t} = useTheme();
  const {dialog} = useDialogs();
  // An order without a log yields an empty list. The tap and the hint at the right both depend on
  // its length, so the card offers the sheet just when there is something in it.
  const orderLog = recordsIn(order.order_log);
  const open = () => void dialog(HcOrderLogModal, {orderLog});
  return (
    <Touch onPress={orderLog.length ? open : undefined} style={[s.card, s.flexRow, s.aCenter, s.gap_8]}>
      <Clock3 size={20} color={color} />
      <Text style={[s.flex1, s.fs_17, s.fw_m, c_t]}>{order.order_state_string}</Text>
      {orderLog.length > 0 && (
        <View style={[s.flexRow, s.aCenter]}>
          <Text style={[s.fs_13, s.c_6]}>查看订单跟踪</Text>
          <ChevronRight size={15} color={s.color9} />
        </View>
      )}
    </Touch>
  );
}, isEqual);
