/*
 * Draws a one-line hint for the chosen after-sale state, with a cross that dismisses it. The text
 * is looked up by state, so a state without an entry, the empty default included, draws nothing.
 */
import {X} from 'lucide-react-native';
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {ReleaseOrderState} from '../../../model/order';
import * as s from '../../../style';

const remarks: Record<string, string> = {
  [ReleaseOrderState.Release_refund]: '订单诉求已提交，等单对方操作处理',
  [ReleaseOrderState.Release_Refund_Disagree]: '接单方已拒绝您的诉求， 请重新提交处理',
  [ReleaseOrderState.Release_refund_Complaint]: '售后已提交平台介入核查，请耐心等待',
};

/** Who has to act next on the after-sale orders of one state; once closed, it stays so. */
export const AfterSaleRemark = ({state = ''}: {state?: string}) => {
  // Holds states rather than one flag, so closing the hint of one state leaves those of the
  // others. It lives in this component: a new mount shows them again.
  const [closed, setClosed] = useState<string[]>([]);
  const remark = remarks[state];
  if (!remark || closed.includes(state)) return null;
  return (
    <View style={[s.flexRow, s.aCenter, styles.line]}>
      <Text style={[s.flex1, s.fs_12, {color: s.colorWarn}]}>{remark}</Text>
      <Touch label="关闭提示" onPress={() => setClosed([...closed, state])} hitSlop={10}>
        <X size={15} color={s.colorWarn} />
      </Touch>
    </View>
  );
};

const styles = StyleSheet.create({line: {backgroundColor: '#FFF5ED', paddingHorizontal: 12, minHeight: 34}});
