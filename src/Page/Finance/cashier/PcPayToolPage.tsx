/*
 * Shows what a scanned code asks for, takes the payment on the phone and then shows the result.
 * After the login check `_getData` reads the code; only an unpaid one goes on to `_getPayment`,
 * which fills the list of methods. `pay` hands the chosen method to the shared `Payment`, whose
 * `paid` callback leads back to `_getData`. Two fields outside the state, `isFirst` and `isPaid`,
 * decide how a later reading of the same code is understood.
 */
import {ChevronDown, CircleAlert} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Button} from '../../../Component/Button';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PayMethodRow, Payment, PaymentCode, type PaymentMethod, TextNoticeModal} from '../../../Component/pay';
import {Touch} from '../../../Component/Touch';
import {imageUrl, zq_image_default_url} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {WaitToDo} from '../../../host/toast';
import {GoToRoot} from '../../../navigation';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import type {AppPayInfo} from '../api';
import {FRAUD} from '../finance';
import type {FinanceRoutes} from '../routes';

interface State {
  data: AppPayInfo | null;
  /** Null until they have been loaded. */
  methods: PaymentMethod[] | null;
  /**
   * The method that `pay` will use; null until methods have arrived.
   */
  currentPayment: PaymentMethod | null;
  /**
   * Folds away every method but the recommended one. It may be true only if a recommended method
   * is offered, because the button that unfolds the rest is drawn only then.
   */
  isHideOtherPay: boolean;
  isShowPayResult: boolean;
  /** The code was paid before it was scanned. */
  isHadPay: boolean;
}
/**
 * Used for the order of the methods, for the preselection and for splitting the list on the
 * screen, so all three agree.
 */
const isRecommended = ({payment_code}: PaymentMethod) => payment_code === PaymentCode.ws_alipay;

/** Pays with the phone what was begun at the computer. */
export default class PcPayToolPage extends Page<FinanceRoutes['PcPayToolPage'], State> {
  state: State = {
    data: null,
    methods: null,
    currentPayment: null,
    isHideOtherPay: true,
    isShowPayResult: false,
    isHadPay: false,
  };
  /**
   * Stays true until the code has been read successfully once. Until then a failed request closes
   * the page, as there is nothing to show.
   */
  private isFirst = true;
  /** It was paid here. The code may not show that yet, and is not offered for payment again. */
  private isPaid = false;
  private notice = createRef<TextNoticeModal>();
  private payment = new Payment(this, {paid: () => void this.paid()});

  /**
   * The answer about the login may arrive after the member has left, hence the check of `gone`
   * before anything is loaded or closed.
   */
  componentDidMount() {
    NativeApi.getLoginfo(loggedIn => {
      if (this.gone) return;
      if (loggedIn) void this._getData();
      else this.close();
    });
  }

  _getData = async () => {
    const code = ask('pay_get_app_pay_info', {app_pay_str: this.params.code ?? ''});
    const {ok, data, msg} = await this.latest('code', code);
    if (!ok) {
      WaitToDo(msg || '数据获取失败');
      // When a later request fails, the last known state stays on the screen.
      if (this.isFirst) this.close(1);
      return;
    }
    // A payment made here outweighs the platform's answer. If the code still says '0' after
    // paying, `isPaid` is true all the same, so the result stays and no methods are fetched.
    const isPaid = this.isPaid || isOn(data?.payment_state);
    // `isHadPay` is set by the first successful reading only. A code read as unpaid and then paid
    // here keeps it false and shows success; a code that is paid at the first reading gets true.
    // Missing data becomes an empty object, for which `render` draws no payment form.
    this.setState({data: data ?? {}, isShowPayResult: isPaid, ...(this.isFirst && {isHadPay: isPaid})} as State);
    this.isFirst = false;
    if (!isPaid) await this._getPayment();
  };

  _getPayment = async () => {
    const {ok, data, msg} = await this.latest('methods', ask('pay_payment', {quick_pay: '0'}));
    if (!ok) return WaitToDo(msg || '获取支付方式失败');
    // A method without a code is dropped, since the code serves as the row's key and tells which
    // row is selected.
    const offered = recordsIn(data?.payment_list).filter(({payment_code}) => payment_code);
    // Moves the recommended method to the front and keeps the order of the others: [a, ws_alipay,
    // b] becomes [ws_alipay, a, b].
    const methods = [...offered.filter(isRecommended), ...offered.filter(method => !isRecommended(method))];
    // The first method is preselected, so a recommended one wins if offered. An empty list leaves
    // the earlier choice alone. The others are folded only when a recommended method exists;
    // otherwise they show at once.
    this.setState(({currentPayment}) => ({
      methods,
      currentPayment: methods[0] ?? currentPayment,
      isHideOtherPay: offered.some(isRecommended),
    }));
  };

  /** The payment app reports no result: the platform is asked once the member is back. */
  private async paid() {
    // Has to be set before the code is read again, because `_getData` consults it. The result is
    // shown before that request too, so a failing line does not bring the payment form back.
    this.isPaid = true;
    this.setState({isShowPayResult: true});
    await this._getData();
  }

  private pay = () => {
    const {data, currentPayment} = this.state;
    // A second tap while a payment is running gets a notice and starts nothing.
    if (this.payment.busy) return WaitToDo('支付中');
    if (!currentPayment) return WaitToDo('请选择支付方式');
    void this.payment.pay(currentPayment, {
      path: 'pay_get_pay_info',
      params: {title: data?.title, pdr_sn: data?.pdr_sn, pay_type: currentPayment.pay_type},
      cover: false,
      busy: '支付中',
    });
  };

  render() {
    const {data, methods, isShowPayResult} = this.state;
    // An empty answer counts as unknown; the body then stays blank under the title bar. The form
    // also waits for `methods`, so it never appears without its list having been loaded.
    const isKnown = !!data && Object.keys(data).length > 0;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={isShowPayResult ? '支付结果' : '收银台'} lineColor={s.colorClear} />
        {isShowPayResult ? this.renderResult() : isKnown && methods && this.renderPay(data, methods)}
        <TextNoticeModal ref={this.notice} />
      </View>
    );
  }

  /**
   * An arrow function, so that it can be passed straight to `map` and still reach `this`. The
   * spread comes first and the fallbacks after it: the longer title replaces the name if there is
   * one, and a default picture stands in for a missing icon. The method's remark is passed in
   * through `balance`.
   */
  private row = (method: PaymentMethod) => (
    <PayMethodRow
      key={method.payment_code}
      method={{
        ...method,
        payment_name: method.payment_name_title || method.payment_name,
        payment_icon: method.payment_icon || zq_image_default_url,
      }}
      selected={method.payment_code === this.state.currentPayment?.payment_code}
      short={false}
      balanceBelow={false}
      balance={method.payment_name_desc && ` ${method.payment_name_desc}`}
      onPress={() => this.setState({currentPayment: method})}
      onExplain={() => this.notice.current?._show(method.explain ?? [])}
    />
  );

  /**
   * Takes data and methods as arguments because `render` has already ruled out null for both.
   */
  private renderPay({total_money, pdr_sn, title}: AppPayInfo, methods: PaymentMethod[]) {
    const {isHideOtherPay} = this.state;
    const recommended = methods.filter(isRecommended);
    const others = methods.filter(method => !isRecommended(method));
    return (
      <>
        <ScrollView contentContainerStyle={[s.p_12, s.gap_12]}>
          <View style={s.card}>
            <Text style={[s.ta_c, s.c_3, s.fw_b, styles.amount]}>¥ {total_money || '0.00'}</Text>
            <Line name="订单编号" value={pdr_sn} />
            <Line name="支付类型" value={title} />
          </View>
          <View style={s.card}>
            <Text style={[s.fs_15, s.fw_m, s.c_3, s.mb_8]}>支付方式</Text>
            {recommended.map(this.row)}
            {recommended.length > 0 && (
              <Touch
                quick
                onPress={() => this.setState({isHideOtherPay: !isHideOtherPay})}
                style={[s.flexRow, s.center, s.gap_4, {height: 48}]}
              >
                <Text style={[s.fs_13, s.c_6]}>其他支付方式</Text>
                <ChevronDown size={16} color={s.color9} style={!isHideOtherPay && {transform: [{rotate: '180deg'}]}} />
              </Touch>
            )}
            {!isHideOtherPay && others.map(this.row)}
          </View>
          <View style={[s.flexRow, s.gap_8, s.ph_4]}>
            <CircleAlert size={16} color={s.colorTheme} style={{marginTop: 2}} />
            <Text style={[s.flex1, s.fs_12, s.c_6, {lineHeight: 19}]}>{FRAUD}</Text>
          </View>
        </ScrollView>
        <BottomActionBar data={[{name: '确认支付', callback: this.pay}]} />
      </>
    );
  }

  /**
   * `isHadPay` separates two cases: a code paid before the scan shows the platform's own heading
   * with the other picture, and one paid here shows the success picture and '支付成功'. The defaults
   * let this draw even before the second reading has filled in time and method.
   */
  private renderResult() {
    const {data, isHadPay} = this.state;
    const {total_money, title, payment_time, pdr_payment_name, pay_succ_title = ''} = data ?? {};
    return (
      <View style={[s.card, s.aCenter, {margin: 12, paddingVertical: 32}]}>
        <Image
          source={{uri: imageUrl(isHadPay ? 'PcPayTool_PayFail.png' : 'PcPayTool_PaySuccess.png')}}
          style={{width: 72, height: 72}}
        />
        <Text accessibilityRole="header" style={[s.fs_18, s.fw_m, s.c_3, {marginTop: 16, marginBottom: 20}]}>
          {isHadPay ? pay_succ_title : '支付成功'}
        </Text>
        <View style={{alignSelf: 'stretch'}}>
          <Line name="支付金额" value={`${total_money || '0.00'}元`} />
          <Line name="支付类型" value={title} />
          {!!payment_time && <Line name="支付时间" value={payment_time} />}
          <Line name="支付方式" value={pdr_payment_name} />
        </View>
        <Button look="line" text="返回首页" onPress={GoToRoot} style={[s.mt_24, {width: 180}]} />
      </View>
    );
  }
}

/**
 * A missing value leaves the right side empty but keeps the row, so the height of the card does
 * not depend on it.
 */
const Line = ({name, value = ''}: {name: string; value?: string}) => (
  <View style={[s.flexRow, s.between, s.aCenter, {minHeight: 36}]}>
    <Text style={[s.fs_14, s.c_6]}>{name}</Text>
    <Text style={[s.fs_14, s.c_3]}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({amount: {fontSize: 32, lineHeight: 64}});
