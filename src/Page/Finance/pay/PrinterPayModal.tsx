/*
 * Shows a sheet with the amount and the ways to pay, keeps the chosen method and hands it to
 * `sureAction`. The owner opens and closes the sheet through `_show` and `_hide`. `isHidden` tells
 * a close by the owner from one by the member, since `backAction` may run only for the latter.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {SheetModal} from '../../../Component/SheetModal';
import {WaitToDo} from '../../../host/toast';
import * as s from '../../../style';
import {cents} from '../../../util';
import {PayToolSheet} from './PayToolSheet';
import {type PaymentMethod, PayType} from './payment';

interface Props {
  orderData?: {amount?: string | number};
  /** A discount that the amount has already. */
  price?: string | number;
  /** The sheet stays open; its owner closes it. */
  sureAction: (method: PaymentMethod) => void;
  /** The member has closed the sheet. */
  backAction?: () => void;
}

/** The payment sheet of printers and couriers: it offers the ways to pay, and its owner pays. */
export class PrinterPayModal extends Living<Props, {method: Partial<PaymentMethod>}> {
  state: {method: Partial<PaymentMethod>} = {method: {}};
  private sheet = createRef<SheetModal>();
  private isHidden = false;

  /**
   * Resets what the last opening left behind. With `isHidden` still true, a close by the member
   * would pass for one by the owner, and `backAction` would not run.
   */
  _show = (): void => {
    this.isHidden = false;
    this.setState({method: {}});
    this.sheet.current?.show();
  };
  /**
   * The flag is set before the sheet is told to hide, because `closed` reads it once the sheet is
   * shut.
   */
  _hide = (then?: () => void): void => {
    this.isHidden = true;
    this.sheet.current?.hide(then);
  };
  private closed = () => {
    const {backAction} = this.props;
    if (!this.isHidden && backAction) this.after(0.5, backAction);
  };

  /**
   * The method is an empty object until a choice is made, so its `payment_code` decides whether
   * there is something to pay with.
   */
  private pay = () => {
    const {method} = this.state;
    if (method.payment_code) this.props.sureAction(method as PaymentMethod);
    else WaitToDo('请先选择支付方式');
  };

  render() {
    const {orderData, price} = this.props;
    // Absent, zero and unreadable amounts become "0". Any other keeps its own text, so "12.50" is
    // not cut to 12.5.
    const amount = String(Number(orderData?.amount) ? orderData?.amount : 0);
    return (
      <SheetModal ref={this.sheet} title="支付方式" onClosed={this.closed}>
        <View style={[s.ph_16, s.gap_12]}>
          <PayToolSheet
            payType={PayType.PayType_Delivery}
            amount={amount}
            isNeedQuickPay
            selectPayType={method => this.setState({method})}
          />
          <View style={[s.flexRow, s.aCenter, s.between]}>
            <View>
              <Text style={[s.fs_14, s.c_3]}>
                合计：<Text style={[s.c_t, s.fs_18, s.fw_m]}>￥{amount}</Text>
              </Text>
              {cents(price) > 0 && <Text style={[s.fs_12, s.c_9]}>已优惠{price}元</Text>}
            </View>
            <Button text="支付" onPress={this.pay} style={{minWidth: 140}} />
          </View>
        </View>
      </SheetModal>
    );
  }
}
