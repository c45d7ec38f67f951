/*
 * Lists the sums of an order as pairs of label and amount, followed for the seller by the income
 * and whether it has arrived. The lines are first gathered as tuples and then drawn by one map, so
 * a new sum needs just a new tuple. Apart from what the buyer paid, the amounts are shown as the
 * order gives them.
 */
import {Text, View} from 'react-native';
import {Section} from '../../../../Component/Fact';
import * as s from '../../../../style';
import {cents, moneyText} from '../../../../util';
import type {OrderMoney} from '../records';

interface Props {
  order: OrderMoney;
  /** Whose account it is. */
  isBuyer?: boolean;
}
/**
 * The sign is printed and also makes the line optional: a signed line needs an amount above zero,
 * an unsigned one shows even as ¥0.00. The label serves as React key and must be unique.
 */
type Line = [label: string, amount: string | number | undefined, sign?: '-' | '+'];

/** Where the money of an order went. Both sides read the same sums; the last line is one's own. */
export const OrderMoneyBlock = ({order, isBuyer}: Props) => {
  // What the buyer paid is the difference of these two: 100 less 5 from the platform reads 95.
  const {pay_amount, platform_amount} = order;
  // What comes back is the buyer's gain.
  const back = isBuyer ? '+' : '-';
  const lines: Line[] = [
    ['花材金额', order.total_goods_pay_price],
    ['运费', order.freight],
    ['打包费', order.packing_cost],
    ['优惠券抵扣', order.coupon_amount, '-'],
    ['平台抵扣', platform_amount, '-'],
    ['买家实付', moneyText(cents(pay_amount) - cents(platform_amount))],
    ['发货时退回买家', order.refund_all_amount, back],
    ['售后退款', order.after_sale_amount, back],
    ['平台收回抵扣', order.platform_back_amount, '-'],
    ['售后赔付', order.indemnity_amount, back],
    ['帮卖佣金', order.commission_amount, back],
  ];
  return (
    <Section title="订单金额">
      {lines.map(
        ([label, amount, sign]) =>
          (!sign || Number(amount) > 0) && (
            <View key={label} style={[s.flexRow, s.aCenter, s.between, {paddingVertical: 5}]}>
              <Text style={[s.fs_14, s.c_6]}>{label}</Text>
              <Text style={[s.fs_14, s.c_3]}>
                {sign}¥{amount || '0.00'}
              </Text>
            </View>
          ),
      )}
      {!isBuyer && (
        <View style={[s.flexRow, s.between, s.aCenter, s.br_t, s.mt_4, {paddingTop: 10}]}>
          <Text style={[s.fs_14, s.fw_m, s.c_3]}>{Number(order.is_settled) === 1 ? '已到账' : '待到账'}</Text>
          <Text style={[s.fs_17, s.fw_b, s.c_t]}>¥{order.income_amount || '0.00'}</Text>
        </View>
      )}
    </Section>
  );
};
