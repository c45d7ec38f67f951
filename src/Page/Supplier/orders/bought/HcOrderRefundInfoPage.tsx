/*
 * Shows what was paid back when an order was shipped, split into freight, packing and missing
 * goods, with the total and the time. The record is read by `order_id` and only displayed.
 */
import {Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {RecordPage} from '../../../../Component/RecordPage';
import * as s from '../../../../style';
import type {HcOrderRefundSummary} from '../records';
import type {OrdersRoutes} from '../routes';

/** What came back to the buyer when an order was shipped. */
export default class HcOrderRefundInfoPage extends RecordPage<
  OrdersRoutes['HcOrderRefundInfoPage'],
  HcOrderRefundSummary
> {
  protected title = '退款详情';
  protected load = () => ask('hc_order_detail_refund', {order_id: this.params.order_id ?? ''});

  protected draw(data: HcOrderRefundSummary) {
    // A missing or empty amount, or the number 0, reads `¥ 0.00`; any other stands as the server
    // gave it, so "12.5" becomes `¥ 12.5`.
    const money = (amount?: string | number) => `¥ ${amount || '0.00'}`;
    // The total is the server's own figure and is not added up here; it also picks the headline
    // below. The labels serve as React keys and must differ.
    const lines = [
      ['运费退款', money(data.refund_freight)],
      ['打包费退款', money(data.refund_packing_cost)],
      ['缺货退款', money(data.refund_order_amount)],
      ['退款总额', money(data.refund_all_amount)],
      ['退款时间', data.refund_time ?? ''],
    ];
    return (
      <>
        <View style={[s.card, s.aCenter, s.gap_8, s.pv_24]}>
          <Text style={[s.fs_15, s.c_6]}>{Number(data.refund_all_amount) > 0 ? '退款成功' : '发货时没有退款'}</Text>
          <Text style={[s.fw_b, s.c_t, {fontSize: 28}]}>{money(data.refund_all_amount)}</Text>
        </View>
        <View style={s.card}>
          {lines.map(([label, value]) => (
            <View key={label} style={[s.flexRow, s.aCenter, s.between, s.gap_12, {paddingVertical: 8}]}>
              <Text style={[s.fs_14, s.c_6]}>{label}</Text>
              <Text style={[s.fs_14, s.c_3]}>{value}</Text>
            </View>
          ))}
        </View>
      </>
    );
  }
}
