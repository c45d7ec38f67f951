import {createRef} from 'react';
import {Text, View} from 'react-native';
import {toast} from '../../host/toast';
import {PushToPage} from '../../navigation';
import * as s from '../../style';
import {cents, moneyText} from '../../util';
import {Acting} from '../Acting';
import {Button} from '../Button';
import {SheetModal} from '../SheetModal';
import {BalancePromptModal} from './BalancePromptModal';
import {isBalance, type PaymentMethod, PayType, seesBalance} from './methods';
import {type OpenPayment, Payment, type PayState, type Pays} from './Payment';
import {PayToolSheet} from './PayToolSheet';

/** 'closed': the member left the sheet; 'unpaid': back from the payment app, and not paid yet. */
export type PayEnd = Exclude<PayState, 'unsent' | 'silent'> | 'closed' | 'unpaid';

interface Props {
  amount?: string | number;
  /** A discount that the amount has already. */
  saved?: string | number;
  /** The request that pays in the chosen way; none while it is not known what for. */
  request: (method: PaymentMethod) => Pays | undefined;
  /** Every end, once it is known; 'paid' once for each payment, though others were told before it. */
  callback: (end: PayEnd) => void;
  /** What the member reads whose balance does not cover it. */
  shortage?: {title?: string; hint?: string};
}

/** Pays for one thing: the ways to pay, the password or the payment app, and what came of it. */
export class PaySheet extends Acting<Props, {method: Partial<PaymentMethod>}> {
  state: {method: Partial<PaymentMethod>} = {method: {}};
  private sheet = createRef<SheetModal>();
  private prompt = createRef<BalancePromptModal>();
  private isLeft = true;
  private payment = new Payment(this, {
    open: () => this.props.callback('open'),
    paid: () => {
      this.hide();
      this.props.callback('paid');
    },
    unpaid: late => {
      toast(late ?? '');
      this.props.callback('unpaid');
    },
  });

  show = async (): Promise<void> => {
    // It may have been paid in another app by now.
    if (!(await this.payment.mayStart())) return;
    this.setState({method: {}});
    this.reopen();
  };
  /** Opens the sheet again after an end, with the method that was chosen last. */
  reopen = (): void => {
    this.isLeft = true;
    this.sheet.current?.show();
  };
  private hide = (): void => {
    this.isLeft = false;
    this.sheet.current?.hide();
  };
  /** Asks once more what became of a payment that is still open. */
  check = (): void => void this.payment.check();
  /** Goes on with a payment that another screen began. */
  resume = (payment: OpenPayment): void => void this.payment.resume(payment);

  private closed = () => {
    if (this.isLeft) this.after(0.5, () => this.props.callback('closed'));
  };
  private chosen = () => {
    const {method} = this.state;
    if (!method.payment_code) return toast('请先选择支付方式');
    this.isLeft = false;
    this.sheet.current?.hide(() => void this.pay(method as PaymentMethod));
  };

  private async pay(method: PaymentMethod) {
    const {amount = 0, request, callback, shortage = {}} = this.props;
    const {available_predeposit: held} = method.extend_param ?? {};
    if (isBalance(method) && seesBalance() && held !== undefined && cents(amount) > cents(held))
      return this.prompt.current?.show(
        held,
        amount,
        goes => (goes ? PushToPage('FinancialChargePage', {callback: this.reopen}) : this.reopen()),
        shortage.title,
        shortage.hint,
      );
    const write = request(method);
    const state = write && (await this.payment.pay(method, write));
    // The member has closed the password field.
    if (state === 'unsent') this.reopen();
    // 'paid' and 'open' were told already.
    else if (state === 'refused') callback(state);
  }

  render() {
    const {saved} = this.props;
    const amount = moneyText(cents(this.props.amount));
    return (
      <>
        <SheetModal ref={this.sheet} title="支付方式" onClosed={this.closed}>
          <View style={[s.ph_16, s.gap_12]}>
            <PayToolSheet
              payType={PayType.PayType_Delivery}
              amount={amount}
              isNeedQuickPay
              chosen={this.state.method.payment_code}
              selectPayType={method => this.setState({method})}
            />
            <View style={[s.flexRow, s.aCenter, s.between]}>
              <View>
                <Text style={[s.fs_14, s.c_3]}>
                  合计：<Text style={[s.c_t, s.fs_18, s.fw_m]}>￥{amount}</Text>
                </Text>
                {cents(saved) > 0 && <Text style={[s.fs_12, s.c_6]}>已优惠{moneyText(cents(saved))}元</Text>}
              </View>
              <Button text="支付" onPress={this.chosen} style={{minWidth: 140}} />
            </View>
          </View>
        </SheetModal>
        <BalancePromptModal ref={this.prompt} />
      </>
    );
  }
}
