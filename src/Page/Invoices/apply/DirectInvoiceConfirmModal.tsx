import {Text} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import * as s from '../../../style';
import {textsIn} from '../../../util';

/** The orders that the platform proposes for one application. */
export interface OneClickOrders {
  order_ids?: string[];
  order_amount?: string;
}

/** Whether the invoices are made out as the orders say, or to somebody else. */
export const DirectInvoiceConfirmModal = ({
  data,
  isAll,
  answer,
}: {data: OneClickOrders; isAll: boolean} & Answers<boolean>) => (
  <CommonAlertModal
    okText="直接开票"
    okCallback={() => answer(true)}
    cancelText="更改抬头"
    cancelCallback={() => answer(false)}
    showBottomClose
    contentText={
      <Text>
        {Object.keys(data).length > 0 && (
          <Text>
            共计开票：<Text style={s.c_t}>{textsIn(data.order_ids).length}</Text>单{'    '}发票金额：
            <Text style={s.c_t}>{data.order_amount || '0'}</Text>元{'\n'}
          </Text>
        )}
        是否需要更改发票抬头？
        {isAll && <Text style={[s.fs_11, s.c_t]}>{'\n'}*单次限制最多100单</Text>}
      </Text>
    }
  />
);
