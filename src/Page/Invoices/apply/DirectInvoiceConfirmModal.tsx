import {createRef} from 'react';
import {Text} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import * as s from '../../../style';
import {textsIn} from '../../../util';

/** All orders that the platform proposes at once. */
export interface OneClickOrders {
  order_ids?: string[];
  order_amount?: string;
}

/** Whether the invoices are made out as the orders say, or to somebody else. */
export class DirectInvoiceConfirmModal extends Living<object, {data: OneClickOrders; isAll: boolean}> {
  state = {data: {} as OneClickOrders, isAll: false};
  private alert = createRef<CommonAlertModal>();

  /** `done` hears true for the titles of the orders, false for another one, and nothing when it is closed. */
  _show = (data: OneClickOrders, isAll: boolean, done: (direct: boolean) => void): void => {
    this.setState({data, isAll});
    this.alert.current?._show(undefined, done);
  };

  render() {
    const {data, isAll} = this.state;
    const hasSum = Object.keys(data).length > 0;
    return (
      <CommonAlertModal
        ref={this.alert}
        okText="直接开票"
        cancelText="更改抬头"
        showBottomClose
        contentText={
          <Text>
            {hasSum && (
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
  }
}
