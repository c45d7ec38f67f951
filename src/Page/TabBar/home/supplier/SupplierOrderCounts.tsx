import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../../Component/Touch';
import {Event_ToMainPage, emit} from '../../../../host/events';
import {imageUrl} from '../../../../host/images';
import {haveLimit} from '../../../../navigation';
import {useStore} from '../../../../store';
import {bgc_w, c_3, c_6, center, flex1, flexRow, fs_12, fw_b, gap_4, radius, SCREEN_WIDTH} from '../../../../style';

/** The supplier's orders by state, in the order of its order list's tabs. */
const states: [field: string, title: string][] = [
  ['bidding_nums', '已报价'],
  ['wait_send', '待发货'],
  ['wait_receive', '已发货'],
  ['refund_nums', '售后'],
];
const toOrders = (pageIndex: number) => emit(Event_ToMainPage, {index: 1, pageIndex});

/** How many orders wait in each state; each leads to its tab of the order list. */
export const SupplierOrderCounts = () => {
  const counts = useStore(({zqData}) => zqData.supplierInfo);
  if (!haveLimit('supplier_order')) return null;
  return (
    <View style={[flexRow, styles.card]}>
      {states.map(([field, title], index) => (
        <Touch key={field} label={title} onPress={() => toOrders(index + 1)} style={[flex1, center, gap_4]}>
          <Text style={[fw_b, c_3, {fontSize: 24}]}>{String(counts[field] ?? '-')}</Text>
          <Text style={[fs_12, c_6]}>{title}</Text>
        </Touch>
      ))}
      <Touch label="全部订单" onPress={() => toOrders(0)} style={[flexRow, center, styles.all]}>
        <Text style={[fs_12, c_6, styles.narrow]}>全部订单</Text>
        <Image source={{uri: imageUrl('zq_home/home_supplier_more_icon.png')}} style={{width: 14, height: 14}} />
      </Touch>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {...bgc_w, ...radius, width: SCREEN_WIDTH - 20, height: 88, marginTop: 10, marginLeft: 10},
  all: {width: 48, gap: 2, borderLeftWidth: 0.5, borderLeftColor: '#EEEEEE'},
  // One character a line.
  narrow: {width: 13, lineHeight: 15},
});
