/*
 * Draws one request with its time, number of orders and amount; with `onPress` the row becomes a
 * link.
 */
import {ChevronRight} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import type {GroupedRequest as Request} from '../../../model/invoice';
import * as s from '../../../style';

/** One of the requests that an invoice covers. */
export const GroupedRequest = ({request, onPress}: {request: Request; onPress?: () => void}) => {
  // This default covers undefined alone, while the `||` further down also turn null and empty text
  // into '0'.
  const {add_time = '', order_count, invoice_amount} = request;
  // Without `onPress` the row is disabled and drops its hint and arrow, so it does not look as if
  // it led anywhere.
  return (
    <Touch disabled={!onPress} onPress={onPress} style={[s.flexRow, s.aCenter, styles.row]}>
      <View style={[s.flex1, s.gap_4]}>
        <Text style={[s.fs_13, s.c_6]}>申请时间：{add_time}</Text>
        <Text style={[s.fs_13, s.c_6]}>配送订单：{order_count || '0'}单</Text>
        <Text style={[s.fs_13, s.c_6]}>
          发票金额：<Text style={[s.fw_m, s.c_t]}>¥{invoice_amount || '0'}</Text>
        </Text>
      </View>
      {onPress && (
        <>
          <Text style={[s.fs_13, s.c_9]}>去查看</Text>
          <ChevronRight size={15} color={s.color9} />
        </>
      )}
    </Touch>
  );
};

const styles = StyleSheet.create({row: {...s.card, marginBottom: 8}});
