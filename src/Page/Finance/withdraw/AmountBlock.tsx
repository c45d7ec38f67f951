/*
 * Draws the amount field of a withdrawal with its hints: the free withdrawals left, a note and the
 * sum that arrives. It keeps no state: the owner passes in the texts, and typing, leaving the
 * field, clearing and taking the whole balance go back through callbacks. Beside an editable field
 * stands one of two buttons, chosen by whether the amount is above zero.
 */
import {CircleX} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

interface Props {
  /** The balance. */
  total: string;
  /**
   * The text as it stands in the field, not a number: '' and '0.' both count as zero, so the
   * button for the whole balance shows; '12' brings the clear button instead.
   */
  amount: string;
  /** What will arrive; '' or 0 for nothing yet. */
  real_money: string;
  /** Withdrawals without a fee: of a new member, and of a VIP. */
  free: number;
  vip: number;
  note?: string;
  /** A small balance goes as a whole. */
  isEditable: boolean;
  /**
   * Gets the raw text; the owner decides what becomes of it and passes the result back as amount.
   */
  onChange: (text: string) => void;
  onEnd: () => void;
  clear: () => void;
  all: () => void;
}

/** How much is withdrawn, and how much of it arrives. */
export const AmountBlock = ({
  total,
  amount,
  real_money,
  free,
  vip,
  note,
  isEditable,
  onChange,
  onEnd,
  clear,
  all,
}: Props) => {
  // Number('') is 0, so an empty result hides the arriving sum just as 0 does.
  const arrives = Number(real_money) > 0;
  // The VIP cards go before the free withdrawals of a new member: with vip 2 and free 1 the line
  // speaks of the 2 cards alone. With both at 0 it is '', and the row below appears only if there
  // is an arriving sum.
  const left = vip > 0 ? `VIP会员剩余提现免费卡张数 ${vip}张` : free > 0 ? `新人剩余免费提现次数 ${free}次` : '';
  return (
    <View style={s.card}>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>提现金额</Text>
        {free > 0 && <Text style={[s.fs_10, s.c_w, styles.tag]}>新人专享免费提现2次</Text>}
      </View>
      {!!note && <Text style={[s.fs_12, s.c_9, s.mt_4]}>{note}</Text>}
      <View style={[s.flexRow, s.aCenter, s.border_b]}>
        <Text style={[s.c_3, s.fw_m, styles.sign]}>¥</Text>
        <TextInput
          accessibilityLabel="提现金额"
          value={amount}
          onChangeText={onChange}
          onBlur={onEnd}
          editable={isEditable}
          keyboardType="decimal-pad"
          maxLength={11}
          style={styles.field}
        />
        {isEditable &&
          (Number(amount) > 0 ? (
            <Touch label="清空" onPress={clear} style={[s.center, {width: 44, height: 44}]}>
              <CircleX size={18} color={s.color9} />
            </Touch>
          ) : (
            <Touch onPress={all} style={[s.aEnd, s.jCenter, s.gap_4, {height: 56}]}>
              <Text style={[s.fs_14, s.c_t]}>全部提现</Text>
              <Text style={[s.fs_12, s.c_6]}>Zinquo余额¥{total || '0.00'}</Text>
            </Touch>
          ))}
      </View>
      {(!!left || arrives) && (
        <View style={[s.flexRow, s.aCenter, s.gap_8, {minHeight: 40, marginBottom: -8}]}>
          <Text style={[s.flex1, s.fs_12, s.c_6]}>{left}</Text>
          {arrives && (
            <Text style={[s.fs_12, s.c_6]}>
              实际到账金额 <Text style={[s.fs_15, s.fw_m, s.c_t]}>¥{real_money}</Text>
            </Text>
          )}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  tag: {backgroundColor: '#FF8A3D', borderRadius: 8, paddingHorizontal: 6, lineHeight: 16, overflow: 'hidden'},
  sign: {fontSize: 24},
  field: {...s.flex1, ...s.c_3, ...s.fw_m, fontSize: 26, height: 60, paddingHorizontal: 8, minWidth: 0},
});
