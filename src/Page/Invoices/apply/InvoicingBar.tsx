/*
 * Draws the bar at the foot of the list of orders to invoice and passes each press back to the
 * page through callbacks. Which of its two shapes appears, and what the total covers, come from
 * the shared selection: the bar keeps no state of its own.
 */
import {StyleSheet, Text, View} from 'react-native';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Button} from '../../../Component/Button';
import {Choice} from '../../../Component/Choice';
import type {Selection} from '../../../Component/Selection';
import * as s from '../../../style';
import {cents, moneyText} from '../../../util';
import type {InvoiceableOrder} from './invoiceable';

interface Props {
  selection: Selection<InvoiceableOrder>;
  onAll: () => void;
  onApply: () => void;
  onWithdraw: () => void;
}

/**
 * Adds up in cents and formats once at the end, so decimal text is never summed. A single '8.80'
 * comes out as 8.80; the caller puts the ¥ in front.
 */
export const sumOf = (orders: readonly InvoiceableOrder[]): string =>
  moneyText(orders.reduce((sum, {invoice_amount}) => sum + cents(invoice_amount), 0));

/** Asks for the invoices of all orders, or of those that are ticked. */
export const InvoicingBar = ({selection, onAll, onApply, onWithdraw}: Props) => {
  // Outside choosing mode, only onAll can be reached. In choosing mode both buttons stay pressable
  // with nothing ticked, so onApply and onWithdraw must cope with an empty selection.
  if (!selection.isChoosing) return <BottomActionBar data={[{name: '一键开票', callback: onAll}]} />;
  return (
    <View style={[s.foot, styles.bar]}>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Choice text="全选" on={selection.isAll} onPress={selection.toggleAll} size={20} />
        {selection.count > 0 && (
          <Text style={[s.fs_16, s.fw_b, s.c_t]}>
            ¥{sumOf(selection.chosen)}
            <Text style={[s.fs_12, s.fw_n, s.c_6]}>
              {'  '}共{selection.count}个订单
            </Text>
          </Text>
        )}
      </View>
      <View style={[s.flexRow, s.gap_8]}>
        <Button text="一键取消开票" look="line" onPress={onWithdraw} style={s.flex1} />
        <Button text="批量申请开票" onPress={onApply} style={s.flex1} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({bar: {flexDirection: 'column', alignItems: 'stretch', gap: 4}});
