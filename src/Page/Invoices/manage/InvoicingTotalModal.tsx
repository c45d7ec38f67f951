import {View} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import type {InvoiceRequestRecord} from '../../../model/invoice';
import {cents, moneyText} from '../../../util';
import {Totals, WaitTip} from './totals';

/** What was chosen, summed up, before the assistant gets it. */
export const InvoicingTotalModal = ({rows, answer}: {rows: readonly InvoiceRequestRecord[]} & Answers<true>) => (
  <CommonAlertModal title="开票总计" okCallback={() => answer(true)}>
    <View>
      <WaitTip />
      <Totals
        rows={[
          ['鲜花经销商人数', `${new Set(rows.map(({member_id}) => member_id)).size}人`],
          ['订单总个数', `${rows.reduce((sum, {order_count}) => sum + (Number(order_count) || 0), 0)}个`],
          ['开票总张数', `${rows.length}张`],
          [
            '开票总金额',
            `${moneyText(rows.reduce((sum, {invoice_amount}) => sum + cents(invoice_amount), 0))}元`,
            true,
          ],
        ]}
      />
    </View>
  </CommonAlertModal>
);
