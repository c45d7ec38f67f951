import {ChevronDown} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../api/ask';
import type {SentTo} from '../../api/contract';
import {AppIsLogin, memberId} from '../../globals';
import {EventName_LoginStatusListener} from '../../host/events';
import {NativeApi} from '../../host/NativeApi';
import {setting} from '../../host/settings';
import {toast, WaitToDo} from '../../host/toast';
import type {PayWay} from '../../services/OutsidePayment';
import {isInstallPayWay, pay_collection} from '../../services/payment';
import {store} from '../../store';
import * as s from '../../style';
import {cents, isOn, linkValue, moneyText, recordsIn} from '../../util';
import {Acting} from '../Acting';
import {Button} from '../Button';
import {CommonAlertModal} from '../CommonAlertModal';
import {LoadingArea, LoadStateView} from '../LoadStateView';
import type {Answers} from '../screen/Opened';
import {Touch} from '../Touch';
import {balanceMoves, DEPOSIT} from './balanceMoves';
import {isBalance, PaymentCode, type PaymentMethod, PayType, passwordFor, payTypeLooks, seesBalance} from './methods';
import {PayMethodRow} from './PayMethodRow';
import {Payment, type Pays} from './Payment';
import {TextNoticeModal} from './TextNoticeModal';

/** Of a payment: the sum as it was typed, and what to say where the usual words would mislead. */
export interface PayResult {
  amount?: string;
  msg?: string;
}
interface Props {
  payType: PayType;
  /** The balance may pay too. */
  isNeedQuickPay?: boolean;
  /** For owners that never call `_payAmount`. */
  amount?: string;
  /** End of a payment that the sheet began. The member may have typed another sum since, which stays. */
  payResult?: (ok: boolean, result: PayResult) => void;
  /** The code of the method that was chosen before; what the platform puts forward when absent. */
  chosen?: string;
  /** The method chosen now; {} when the balance no longer suffices. */
  selectPayType?: (method: Partial<PaymentMethod>) => void;
  /** The balance is to pay: ask for the pay password. */
  balancePayback?: () => void;
  /** The owner's own request, which pays the sum. */
  submit?: (method: PaymentMethod) => Pays;
  toOffLineCharge?: () => void;
  /** Reads again what is paid for, when nobody knows whether a payment from the balance went through. */
  reload?: () => unknown;
  isNewUser?: (isNew: boolean) => void;
}
interface State {
  /** Undefined until they have come. */
  methods?: PaymentMethod[];
  current: PaymentMethod | null;
  /** Why the methods have not come. */
  failure?: string;
  /** The lesser methods of a recharge are folded away. */
  folded: boolean;
}
const OFFLINE: PaymentMethod = {payment_code: PaymentCode.offLine_pay, payment_name: '使用线下充值，赠送千分之一'};
const appletId = () => setting('alipay_applet_id', '');

/** The list of payment methods inside a paying screen. What it pays for decides what it does itself. */
export class PayToolSheet extends Acting<Props, State> {
  state: State = {current: null, folded: true};
  private amount = this.props.amount ?? '';
  private balance = 0;
  /** The balance covers the amount. A list that came before any amount lets it be chosen. */
  private isRestBalance = false;
  private minimum?: {security_deposit?: string | number; init_bond?: string | number};
  private newMember = false;
  private notice = createRef<TextNoticeModal>();
  private payment = new Payment(this);

  componentDidMount() {
    void this._getPayment(this.amount);
    this.listen(EventName_LoginStatusListener, () => AppIsLogin && !this.state.methods?.length && this.retry());
  }

  private get quick() {
    return !!this.props.isNeedQuickPay;
  }
  private isReview = () => store.getState().zqData.isReview;

  /**
   * The ways to pay, with the balance as it is now; false when they have not come. `chosen`: the code of the one that stays, if
   * it can still pay.
   */
  _getPayment = async (amount = '', chosen = this.props.chosen): Promise<boolean> => {
    const {payType, isNewUser, selectPayType} = this.props;
    const {ok, data, msg} = await this.latest(
      'methods',
      ask('pay_payment', {
        quick_pay: this.quick ? '1' : '0',
        pay_amount: amount,
      }),
    );
    if (!ok) {
      this.setState({failure: msg || '获取支付方式失败'});
      WaitToDo(msg || '获取支付方式失败');
      return false;
    }
    const offered = recordsIn(data?.payment_list).filter(({payment_code}) => payment_code);
    const purse = offered.find(isBalance);
    if (purse) {
      this.balance = seesBalance() ? cents(purse.highest_amount) : Number.POSITIVE_INFINITY;
      this.isRestBalance = this.balance >= cents(this.amount);
    }
    this.newMember = isOn(data?.is_new_user);
    if (payType === PayType.PayType_Charge && offered.length) isNewUser?.(this.newMember);

    const addFee = payType === PayType.PayType_AddFee || payType === PayType.PayType_Ps_AddFee;
    const current = this.proposed(offered, chosen);
    this.setState({
      methods: addFee ? offered.filter(isBalance) : offered,
      current: current ?? this.state.current,
      failure: undefined,
    });
    if (current && payType !== PayType.PayType_Charge) selectPayType?.(current);
    return true;
  };

  /** After a failure: reads the payment methods again, and what is to be paid, which has mostly failed too. */
  private retry = () => {
    void this._getPayment(this.amount);
    void this.props.reload?.();
  };

  /** The method that a fresh list puts forward. */
  private proposed(offered: PaymentMethod[], chosen?: string): PaymentMethod | undefined {
    const before = offered.find(({payment_code}) => payment_code === chosen);
    if (before && (!isBalance(before) || this.isRestBalance)) return before;
    const recommended = offered.find(({payment_code}) => payment_code === PaymentCode.ws_alipay);
    switch (this.props.payType) {
      case PayType.PayType_AddFee:
      case PayType.PayType_Ps_AddFee:
        return offered.find(isBalance);
      case PayType.PayType_Popularize:
      case PayType.PayType_Delivery:
        return offered.findLast(method => method.is_selected === 1 && (!isBalance(method) || this.isRestBalance));
      default:
        return recommended;
    }
  }

  _payAmount = (amount: string, data?: {security_deposit?: string | number; init_bond?: string | number}) => {
    this.amount = amount;
    this.minimum = data;
    if (this.quick) this.isRestBalance = Number.parseFloat(amount) >= 0 && this.balance >= cents(amount);
    if (this.quick && isBalance(this.state.current) && !this.isRestBalance) {
      this.setState({current: null});
      this.props.selectPayType?.({});
    } else this.forceUpdate();
  };

  /** A reload brings new records of the same methods. */
  private isCurrent = ({payment_code}: PaymentMethod) => payment_code === this.state.current?.payment_code;
  private choose = (method: PaymentMethod) => {
    if (method.payment_code === PaymentCode.offLine_pay) return this.props.toOffLineCharge?.();
    if (this.isCurrent(method)) return;
    if (isBalance(method) && !this.isRestBalance) return toast('余额不足，请选择其他支付方式');
    this.setState({current: method});
    this.props.selectPayType?.(method);
  };

  private pressed = async () => {
    const {payType, balancePayback} = this.props;
    const {current} = this.state;
    if (!AppIsLogin) return NativeApi.getLoginfo();
    if (payType === PayType.PayType_Ps_AddFee) return balancePayback?.();
    if (!this.amount) return toast('请输入金额');
    if (!(Number(this.amount) > 0)) return toast('请输入正确的金额');
    if (!current) return toast('请选择支付方式');
    if (payType === PayType.PayType_Deposit && this.minimum) {
      const missing = cents(this.minimum.init_bond) - cents(this.minimum.security_deposit);
      if (cents(this.amount) < missing) return toast(`至少缴纳${moneyText(missing)}元，才能解锁接单权限`);
    }
    if (payType !== PayType.PayType_Charge) return void this.pay(current);
    if (this.newMember || this.isReview()) return this.recharge(current);
    const offline = await this.dialog(OfflinePrompt, {});
    if (offline) this.props.toOffLineCharge?.();
    else if (offline === false) this.recharge(current);
  };

  private recharge(method: PaymentMethod) {
    const most = cents(method.max_pdr_amount);
    if (most > 0 && cents(this.amount) > most) return toast(method.max_pdr_text ?? '');
    void this.pay(method);
  }

  private async pay(method: PaymentMethod) {
    const {payType, submit, balancePayback} = this.props;
    if (!(await isInstallPayWay(method.payment_code))) return;
    if (payType === PayType.PayType_Popularize) return submit && this.send(method, submit(method));
    if (payType === PayType.PayType_Charge)
      return this.order(
        method,
        'pay_recharge_add',
        {pdr_amount: this.amount, payment_code: method.payment_code, pay_type: s.isIOS() ? 'iOS' : 'android'},
        '充值失败',
      );
    if (payType !== PayType.PayType_Deposit) return toast('未获取到交易类型');
    if (isBalance(method)) return balancePayback?.();
    return this.order(
      method,
      'finance_new_new_deposit',
      {deposit_amount: this.amount, pay_type: method.pay_type},
      '支付失败',
    );
  }

  /** Makes a pay order and hands it to the payment app. */
  private order<P extends 'pay_recharge_add' | 'finance_new_new_deposit'>(
    method: PaymentMethod,
    path: P,
    params: SentTo<P>,
    fails: string,
  ) {
    return this.send<P>(method, {
      path,
      params,
      fails,
      done: pay_collection,
      order: data => (method.payment_code === PaymentCode.alipay_applet ? {...data, payinfo: appletLink(data)} : data),
    });
  }
  /** Pays the sum. Another one may stand in its place when the end is known, and then the message names the sum. */
  private send: Payment['pay'] = (method: PayWay, write: Pays) => {
    const {amount} = this;
    const success = `${Number(amount)}元${this.props.payType === PayType.PayType_Deposit ? '缴纳' : '充值'}成功`;
    return this.payment.pay(method, write, {
      success,
      paid: late => this.props.payResult?.(true, {amount, msg: amount === this.amount ? late : success}),
      unpaid: late => (late ? toast(late) : this.props.payResult?.(false, {amount})),
    });
  };

  /** Pays the deposit from the balance; without a password the member is asked for it. */
  _depositPayByBalance = (pay_password?: string) =>
    this.send(
      {payment_code: PaymentCode.predeposit},
      {
        path: 'finance_new_new_deposit',
        ...balanceMoves(
          {pay_type: '1', deposit_amount: this.amount, ...(pay_password !== undefined && {pay_password})},
          -cents(this.amount),
          DEPOSIT,
        ),
        password: pay_password === undefined ? passwordFor('pay_password', '保证金', this.amount) : undefined,
        cover: false,
        fails: '缴纳失败',
        reload: this.props.reload,
        // The balance may have been spent elsewhere meanwhile.
        refused: () => void this._getPayment(this.amount, PaymentCode.predeposit),
        done: pay_collection,
      },
    );

  private row = (method: PaymentMethod) => (
    <PayMethodRow
      key={method.payment_code}
      method={method}
      selected={this.isCurrent(method)}
      short={!this.isRestBalance}
      balanceBelow={this.props.payType === PayType.PayType_AddFee || this.props.payType === PayType.PayType_Ps_AddFee}
      onPress={() => this.choose(method)}
      onExplain={() => this.notice.current?._show(method.explain ?? [])}
    />
  );

  /** A recharge shows the recommended method, the bank transfer, and the others on request. */
  private rechargeRows() {
    const {methods = [], folded} = this.state;
    const first = methods.find(({payment_code}) => payment_code === PaymentCode.ws_alipay);
    if (!first) return null;
    const others = methods.filter(method => method !== first);
    return (
      <>
        {this.row(first)}
        {!this.newMember && !this.isReview() && this.row(OFFLINE)}
        {others.length > 0 && (
          <Touch onPress={() => this.setState({folded: !folded})} style={[s.flexRow, s.center, s.gap_4, {height: 48}]}>
            <Text style={[s.fs_13, s.c_6]}>其他充值方式</Text>
            <View style={{transform: [{rotate: folded ? '0deg' : '180deg'}]}}>
              <ChevronDown size={16} color={s.color9} />
            </View>
          </Touch>
        )}
        {!folded && others.map(this.row)}
      </>
    );
  }

  render() {
    const {payType} = this.props;
    const {methods, failure} = this.state;
    const {title, button} = payTypeLooks[payType];
    const isComing = !methods && failure === undefined;
    return (
      <View>
        {!!title && <Text style={[s.fs_15, s.fw_m, s.c_3, s.mb_8]}>{title}</Text>}
        {payType === PayType.PayType_Charge ? this.rechargeRows() : methods?.map(this.row)}
        {/* The button waits for the methods, which would push it away from under the finger. */}
        {isComing && <LoadingArea style={{height: 130}} />}
        {!methods?.length && failure !== undefined && (
          <LoadStateView
            hideImage
            promptText={failure}
            callback={this.retry}
            refresh={this.retry}
            style={{height: 130}}
          />
        )}
        {!!button && !isComing && <Button text={button} onPress={this.pressed} style={s.mt_16} />}
        <TextNoticeModal ref={this.notice} />
      </View>
    );
  }
}

const OfflinePrompt = ({answer}: Answers<boolean>) => (
  <CommonAlertModal isHiddenTitle okText="前往充值" cancelText="继续支付" answer={answer}>
    <Text style={[s.fs_14, s.c_3]}>使用线下充值，赠送千分之一</Text>
    <Text style={[s.fs_12, s.c_t, s.mt_8, {lineHeight: 19, textAlign: 'center'}]}>
      <Text style={s.fw_b}>注意： </Text>
      为保障您的资金安全，请再次确认充值金额仅用于鲜花交易相关，务必提高警惕，谨防诈骗陷阱。同时，平台严厉禁止任何虚假交易行为，一经查实，将严肃处理！
    </Text>
  </CommonAlertModal>
);

/** A mini program of the payment app that finishes a recharge. */
const appletLink = ({id = '', pdr_amount = ''}: {id?: string; pdr_amount?: string}) =>
  `alipays://platformapi/startapp?appId=${appletId()}&page=pages/index/index?&query=${linkValue(`orderId=${id}&amount=${pdr_amount}&memberId=${memberId()}`)}`;
