import {Text, View} from 'react-native';
import {Section} from '../../../../Component/Fact';
import {useTheme} from '../../../../Component/theme';
import * as s from '../../../../style';
import type {OrderMoney} from '../records';

interface Props {
  order: OrderMoney;
  /** Whose account it is. */
  isBuyer?: boolean;
}
type Line = [label: string, amount: string | number | undefined, isBack?: boolean];

/** Where the money of an order went. Both sides read the same sums; the last line is one's own. */
export const OrderMoneyBlock = ({order, isBuyer}: Props) => {
  const {c_t} = useTheme();
  const lines: Line[] = [
    ['花材金额', order.total_goods_pay_price],
    ['运费', order.freight],
    ['打包费', order.packing_cost],
    ['优惠券抵扣', order.coupon_amount, true],
    ['买家实付', order.pay_amount],
    ['发货时退回买家', order.refund_all_amount, true],
    ['售后退款', order.after_sale_amount, true],
    ['售后赔付', order.indemnity_amount, true],
    ['帮卖佣金', order.commission_amount, true],
  ];
  return (
    <Section title="订单金额">
      {lines.map(
        ([label, amount, isBack]) =>
          (!isBack || Number(amount) > 0) && (
            <View key={label} style={[s.flexRow, s.between, {paddingVertical: 5}]}>
              <Text style={[s.fs_14, s.c_6]}>{label}</Text>
              <Text style={[s.fs_14, s.c_3]}>
                {isBack && '-'}¥{amount || '0.00'}
              </Text>
            </View>
          ),
      )}
      {!isBuyer && (
        <View style={[s.flexRow, s.between, s.aCenter, s.br_t, s.mt_4, {paddingTop: 10}]}>
          <Text style={[s.fs_14, s.fw_m, s.c_3]}>{Number(order.is_settled) === 1 ? '已到账' : '待到账'}</Text>
          <Text style={[s.fs_17, s.fw_b, c_t]}>¥{order.income_amount || '0.00'}</Text>
        </View>
      )}
    </Section>
  );
};
