/*
 * Shows the supplier's order counts from the store in a card, with a last field for the whole
 * list. It requests nothing itself. A tap emits an event that names the main page's index and the
 * tab to open, so the card needs no hold on the order list.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../../Component/Touch';
import {Event_ToMainPage, emit} from '../../../../host/events';
import {imageUrl} from '../../../../host/images';
import {haveLimit} from '../../../../navigation';
import {useStore} from '../../../../store';
import * as s from '../../../../style';

/** The supplier's orders by state, in the order of its order list's tabs. */
const states: [field: string, title: string][] = [
  ['bidding_nums', '已报价'],
  ['wait_send', '待发货'],
  ['wait_receive', '已发货'],
  ['refund_nums', '售后'],
];
/**
 * Tab 0 is the whole list, so the states start at 1: 待发货 has index 1 in the array and opens tab 2.
 */
const toOrders = (pageIndex: number) => emit(Event_ToMainPage, {index: 1, pageIndex});

/** How many orders wait in each state; each leads to its tab of the order list. */
export const SupplierOrderCounts = () => {
  // A count of 0 is shown as 0; only a missing one becomes a dash.
  const counts = useStore(({zqData}) => zqData.supplierInfo);
  // Stands after useStore, because hooks must run in the same order on each render, whether the
  // card is drawn or not.
  if (!haveLimit('supplier_order')) return null;
  return (
    <View style={[s.flexRow, styles.card]}>
      {states.map(([field, title], index) => (
        <Touch key={field} onPress={() => toOrders(index + 1)} style={[s.flex1, s.center, s.gap_4]}>
          <Text style={[s.fw_b, s.c_3, {fontSize: 24}]}>{String(counts[field] ?? '-')}</Text>
          <Text style={[s.fs_12, s.c_6]}>{title}</Text>
        </Touch>
      ))}
      <Touch onPress={() => toOrders(0)} style={[s.flexRow, s.center, styles.all]}>
        <Text style={[s.fs_12, s.c_6, styles.narrow]}>全部订单</Text>
        <Image source={{uri: imageUrl('zq_home/home_supplier_more_icon.png')}} style={{width: 14, height: 14}} />
      </Touch>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, width: s.SCREEN_WIDTH - 20, height: 88, marginTop: 10, marginLeft: 10},
  all: {width: 48, gap: 2, borderLeftWidth: 0.5, borderLeftColor: '#EEEEEE'},
  // One character a line.
  narrow: {width: 13, lineHeight: 15},
});
