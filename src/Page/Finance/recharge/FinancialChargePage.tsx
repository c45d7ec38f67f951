/*
 * Puts money on the balance online through `PayToolSheet` or by bank transfer through
 * `OfflineChargeView`, with tabs to change between them. `getFinance` loads the balance and the
 * adverts on mounting, on resume, after a login event, when the network returns and after a
 * payment. The amount lives in this page's state and is passed on to the sheet by a call, while
 * the sheet reports payments, new members and the wish for a bank transfer through callbacks.
 */
import {CircleAlert, Eye, EyeOff} from 'lucide-react-native';
import {createRef} from 'react';
import {Keyboard, ScrollView, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {AboveKeyboard} from '../../../Component/AboveKeyboard';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {LoadStateView} from '../../../Component/LoadStateView';
import {MoneyInput} from '../../../Component/MoneyInput';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {type PayResult, PayToolSheet, PayType} from '../../../Component/pay';
import {RetryLink} from '../../../Component/RetryLink';
import {Tabs} from '../../../Component/Tabs';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {EventName_LoginStatusListener, EventName_OnResumeListener} from '../../../host/events';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {whenBackOnline} from '../../../host/network';
import {FinancialChargeEye} from '../../../host/storageKeys';
import {WaitToDo} from '../../../host/toast';
import {WebViewType} from '../../../model/webPage';
import {mayOpen, PushToPage} from '../../../navigation';
import type {RootState} from '../../../store';
import * as s from '../../../style';
import {figureIn, recordsIn} from '../../../util';
import {articleInApp} from '../../../webProjects';
import {askFinance, type FinanceInfo, FRAUD} from '../finance';
import type {FinanceRoutes} from '../routes';
import {FinanceAdBanner} from './FinanceAdBanner';
import {OfflineChargeView} from './OfflineChargeView';

/**
 * The type of the same name is the union of these values, 1 | 2, and grows with the object.
 */
export const ChargeType = {normal: 1, offline: 2} as const;
export type ChargeType = (typeof ChargeType)[keyof typeof ChargeType];

interface State {
  /** `null`: it could not be read. */
  data?: FinanceInfo | null;
  /**
   * Kept as text, the way it was typed, and compared as text with the paid amount in `payResult`.
   */
  amount: string;
  /** The balance is shown. */
  isOpenEye: boolean;
  chargeType: ChargeType;
  /** A new member recharges online only. */
  isNewUser: boolean;
}
/**
 * Picks a single field, so `connect` redraws the page for a change of `isReview` and not for other
 * changes in the store.
 */
const fromStore = ({zqData}: RootState) => ({isReview: zqData.isReview});

/** Money for the balance: at once through a payment app, or by bank transfer. */
class FinancialChargePage extends Page<FinanceRoutes['FinancialChargePage'], State, ReturnType<typeof fromStore>> {
  /**
   * `isNewUser` starts as true, so the tabs appear only after the sheet has reported a member who
   * is not new. `data` is left undefined, which means no answer yet and differs from null.
   */
  state: State = {amount: '', isOpenEye: false, chargeType: ChargeType.normal, isNewUser: true};
  private sheet = createRef<PayToolSheet>();

  componentDidMount() {
    // The stored choice arrives after the first render, when the page may already be gone. Until
    // then the balance is hidden, and a choice never stored counts as hidden too.
    void recall<boolean>(FinancialChargeEye).then(isOpenEye => this.gone || this.setState({isOpenEye: !!isOpenEye}));
    this.listen(EventName_OnResumeListener, this.getFinance);
    this.listen(EventName_LoginStatusListener, this.getFinance);
    this.atEnd(whenBackOnline(this.getFinance));
    void this.getFinance();
  }

  getFinance = async () => {
    // Without a login there is no balance to ask for, so the native side is asked for the login
    // instead. The login event listened to above then runs this method again.
    if (!AppIsLogin) return NativeApi.getLoginfo();
    const {ok, data, msg} = await this.latest('finance', askFinance());
    // A good answer without data becomes an empty object, since undefined would keep the loading
    // view up and null would mean a failure.
    if (ok) this.setState({data: data ?? {}});
    else {
      // The default applies to undefined alone. A first failure therefore turns undefined into
      // null, which ends the loading view and allows the retry link, whereas a failure after a
      // good answer keeps the data already shown.
      this.setState(({data = null}) => ({data}));
      WaitToDo(msg || '获取失败');
    }
  };

  private look = () => {
    const isOpenEye = !this.state.isOpenEye;
    this.setState({isOpenEye});
    void LocalStorage.keep(FinancialChargeEye, isOpenEye);
  };
  /**
   * Every change of the amount has to go through here. The sheet gets no amount as a prop, so
   * setting the state alone would leave it with the old figure.
   */
  private setAmount = (amount: string) => {
    this.setState({amount});
    this.sheet.current?._payAmount(amount);
  };
  /**
   * Both the tab and the sheet come here. The amount field is only hidden, not unmounted, so the
   * keyboard is put away explicitly.
   */
  private toOffLineCharge = () => {
    Keyboard.dismiss();
    this.setState({chargeType: ChargeType.offline});
  };
  private payResult = (ok: boolean, {amount, msg}: PayResult) => {
    if (!ok) return;
    // The field is cleared only if it still holds what was paid. If 100 was paid and 200 has been
    // typed meanwhile, the 200 stays.
    if (amount === this.state.amount) this.setAmount('');
    void this.getFinance();
    WaitToDo(msg || '充值成功', () => this.call('callback'));
  };

  render() {
    const {data, chargeType, isNewUser} = this.state;
    // With `single` the page has a plain title in place of the tabs, and the view for bank
    // transfers is not mounted at all.
    const single = isNewUser || this.props.isReview;
    const offline = chargeType === ChargeType.offline;
    // The banner would push the form down: both show together.
    const isComing = AppIsLogin && data === undefined;
    // The scroll view is hidden during loading and the online form during a bank transfer, but
    // both stay mounted. The sheet can thus report through its callbacks while it is out of sight,
    // and `this.sheet` stays valid when the tab changes.
    return (
      <AboveKeyboard style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title={single ? '充值' : undefined}
          centerContent={
            single
              ? undefined
              : () => (
                  <Tabs
                    tabs={['即时到账', '线下充值,赠送1‰']}
                    index={offline ? 1 : 0}
                    onChange={at => (at ? this.toOffLineCharge() : this.setState({chargeType: ChargeType.normal}))}
                    style={s.flex1}
                  />
                )
          }
          showRightTouch
          rightText="充值明细"
          rightAction={() =>
            // An employee who may only recharge gets the list of bank transfers instead of all movements.
            offline || !mayOpen('FinancialDetailPage')
              ? PushToPage('OfflineChargeListPage')
              : PushToPage('FinancialDetailPage', {type: '3'})
          }
        />
        <FinanceAdBanner data={recordsIn(data?.adv_data)} />
        {isComing && <LoadStateView isLoading />}
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={isComing && styles.hidden}
          contentContainerStyle={s.p_12}
        >
          <View style={[s.gap_12, offline && styles.hidden]}>
            {this.renderAmount()}
            <View style={s.card}>
              <PayToolSheet
                ref={this.sheet}
                payType={PayType.PayType_Charge}
                payResult={this.payResult}
                toOffLineCharge={this.toOffLineCharge}
                isNewUser={isNew => this.setState({isNewUser: isNew})}
              />
            </View>
            <Notice />
          </View>
          {!single && (
            <View style={!offline && styles.hidden}>
              <OfflineChargeView />
            </View>
          )}
        </ScrollView>
        {offline && (
          <BottomActionBar data={[{name: '提交打款记录', callback: () => PushToPage('OfflineChargeSubmitPage')}]} />
        )}
      </AboveKeyboard>
    );
  }

  /**
   * Without a point the amount may have 8 characters; with one it may have 11, room for the point
   * and two decimals after 8 digits. The retry link needs an open eye as well as failed data, as a
   * hidden balance reads *** in any case.
   */
  private renderAmount() {
    const {data, amount, isOpenEye} = this.state;
    const EyeMark = isOpenEye ? Eye : EyeOff;
    return (
      <View style={s.card}>
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          <Text style={[s.fs_15, s.fw_m, s.c_3, {flexShrink: 0}]}>充值金额</Text>
          <Text style={[s.fs_12, s.c_6, {flexShrink: 1}]}>
            （当前Zinquo余额：
            <Text style={s.c_t}>
              {isOpenEye ? `¥ ${figureIn(data, ({available_predeposit = '-'}) => available_predeposit)}` : '***'}
            </Text>
            ）
          </Text>
          <Touch label={isOpenEye ? '隐藏余额' : '显示余额'} quick onPress={this.look} style={styles.eye}>
            <EyeMark size={18} color={s.color9} />
          </Touch>
          {isOpenEye && data === null && <RetryLink retry={this.getFinance} />}
        </View>
        <MoneyInput
          value={amount}
          onChangeText={this.setAmount}
          placeholder="请输入充值金额"
          maxLength={amount.includes('.') ? 11 : 8}
          style={{height: 52}}
          textStyle={styles.amount}
        />
      </View>
    );
  }
}
export default connect(fromStore)(FinancialChargePage);

/**
 * Declared below the class that uses it, as `styles` is. This works because both are read only
 * during a render, after the whole module has run.
 */
const Notice = () => (
  <View style={[s.flexRow, s.gap_8, s.ph_4]}>
    <CircleAlert size={16} color={s.colorTheme} style={{marginTop: 2}} />
    <View style={[s.flex1, s.gap_4]}>
      <Text style={[s.fs_12, s.fw_b, s.c_t, {lineHeight: 19}]}>{FRAUD}</Text>
      <Text style={[s.fs_12, s.c_6, {lineHeight: 19}]}>
        近30天提现总金额超过充值总金额50%但无订单交易，则关闭充值功能。
        <Text
          accessibilityRole="link"
          style={styles.link}
          onPress={() =>
            PushToPage('WebViewPage', {
              url: articleInApp(3373),
              title: '《Zinquo网套现处罚说明》',
              type: WebViewType.Type_ShowStatusBar,
            })
          }
        >
          查看更多说明
        </Text>
      </Text>
    </View>
  </View>
);

/**
 * `hidden` takes a part out of the layout without unmounting it, so its state and refs survive.
 */
const styles = StyleSheet.create({
  hidden: {display: 'none'},
  eye: {...s.center, width: 40, height: 40},
  amount: {fontSize: 26, lineHeight: 36},
  link: {color: s.colorLink, textDecorationLine: 'underline'},
});
