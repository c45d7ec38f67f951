/*
 * Asks for a surcharge in a dialog that its owner opens through `_show`, giving the current amount
 * and a callback. The typed text lives in state and feeds a preview of the new total; `ok` checks
 * it, closes the dialog and hands the text to the callback.
 */
import {createRef} from 'react';
import {Text} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import {MoneyInput} from '../../../Component/MoneyInput';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {cents, formatNum} from '../../../util';

interface State {
  amount?: string;
  price: string;
}

/** How much more the releaser offers for an order. */
export class AddPriceModal extends Living<object, State> {
  state: State = {price: ''};
  private alert = createRef<CommonAlertModal>();
  private done: (price: string) => void = () => {};

  _show = (amount: string | undefined, done: (price: string) => void): void => {
    // Replaces the callback of the previous call, so the answer goes to the latest caller.
    this.done = done;
    this.setState({amount, price: ''});
    this.alert.current?._show();
  };
  private ok = () => {
    const {price} = this.state;
    // Leaves before `_hide` and `done`, so the dialog stays open for another try.
    if (cents(price) <= 0) return toast('请输入加价金额');
    this.alert.current?._hide();
    // Passes on the increase as typed, not the total shown in the preview.
    this.done(price);
  };

  render() {
    const {amount, price} = this.state;
    return (
      <CommonAlertModal ref={this.alert} title="加价" okText="去支付" isNotHide okCallback={this.ok}>
        <Text style={[s.fs_14, s.c_6, s.ta_c]}>当前订单金额 ￥{amount}，加价后更容易被花店接单</Text>
        <MoneyInput
          autoFocus
          value={price}
          onChangeText={text => this.setState({price: text})}
          placeholder="请输入加价金额"
          maxLength={8}
          style={[s.bgc_bg, s.radius, s.ph_12, s.mt_12]}
        />
        {cents(price) > 0 && (
          <Text style={[s.fs_14, s.c_3, s.ta_c, s.mt_12]}>
            加价后订单金额 <Text style={[s.c_t, s.fw_m]}>￥{formatNum(amount, price, '+')}</Text>
          </Text>
        )}
      </CommonAlertModal>
    );
  }
}
