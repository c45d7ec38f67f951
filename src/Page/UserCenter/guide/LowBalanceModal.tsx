/*
 * Wraps the common alert as a reminder to top up: the caller hands the amount to `_show`, which
 * builds the message around it, and the confirming button opens the charge page.
 */
import {createRef} from 'react';
import {Text} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

/** The balance has fallen below what the member wants to keep. */
export class LowBalanceModal extends Living {
  private alert = createRef<CommonAlertModal>();
  /**
   * The amount goes into the sentence as it comes, so the caller must round and format it.
   */
  _show = (amount: string): void =>
    this.alert.current?._show(
      <Text>
        您当前账户余额已不足<Text style={s.c_t}>{amount}</Text>元，余额过低可能导致无法正常下单，建议您及时充值。
      </Text>,
    );
  _hide = (): void => this.alert.current?._hide();

  render = () => (
    <CommonAlertModal
      ref={this.alert}
      cancelText="暂不充值"
      okText="立即充值"
      okCallback={() => PushToPage('FinancialChargePage')}
    />
  );
}
