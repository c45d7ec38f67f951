/*
 * Draws the label of an invoice amount with a question mark, and explains in a dialog how the
 * amount comes about and how a refund changes it.
 */
import {CircleHelp} from 'lucide-react-native';
import {Text} from 'react-native';
import {useDialogs} from '../../../Component/Acting';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

/** "发票金额", which says what it is made of. */
export const InvoiceAmountLabel = () => {
  const {tell} = useDialogs();
  const explain = () =>
    void tell({
      title: '发票金额说明',
      text: '1、发票金额为鲜花经销商实付款订单金额。\n2、如订单发生退货退款，发票金额将变更为鲜花经销商最终实付款金额。',
      align: 'left',
    });
  // The colon is a text of its own because the icon stands between it and the words.
  return (
    <Touch hitSlop={10} onPress={explain} style={[s.flexRow, s.aCenter, {gap: 3}]}>
      <Text style={[s.fs_14, s.c_6]}>发票金额</Text>
      <CircleHelp size={14} color={s.color9} />
      <Text style={[s.fs_14, s.c_6]}>：</Text>
    </Touch>
  );
};
