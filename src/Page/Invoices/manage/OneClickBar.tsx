/*
 * Draws the foot of the list in one of two forms, depending on whether requests are being ticked.
 * It holds no state: ticking all, the count and cancelling go straight to the selection, and the
 * other buttons to the parent.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Choice} from '../../../Component/Choice';
import type {Selection} from '../../../Component/Selection';
import type {InvoiceRequestRecord} from '../../../model/invoice';
import * as s from '../../../style';

interface Props {
  selection: Selection<InvoiceRequestRecord>;
  onSome: () => void;
  onAll: () => void;
  /**
   * Can run with nothing ticked, as the button is not disabled at a count of 0; the parent has to
   * deal with that.
   */
  onConfirm: () => void;
}

/** Hands requests over to the assistant: ticked ones, or all that wait. */
export const OneClickBar = ({selection, onSome, onAll, onConfirm}: Props) => (
  <View style={[s.foot, styles.bar]}>
    {selection.isChoosing ? (
      <>
        <Choice text={selection.isAll ? '取消全选' : '全选'} on={selection.isAll} onPress={selection.toggleAll} />
        <Text style={[s.flex1, s.fs_13, s.c_6]}>{selection.count > 0 ? `已选（${selection.count}）` : ''}</Text>
        <Button text="取消" look="grey" onPress={selection.end} />
        <Button text="确定" onPress={onConfirm} />
      </>
    ) : (
      <>
        <Button text="批量智能开票" look="line" onPress={onSome} style={s.flex1} />
        <Button text="批量智能全开" onPress={onAll} style={s.flex1} />
      </>
    )}
  </View>
);

const styles = StyleSheet.create({bar: {minHeight: 60}});
