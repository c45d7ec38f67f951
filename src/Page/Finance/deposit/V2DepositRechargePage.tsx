import {ChevronRight, CircleQuestionMark, X} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {behindHud} from '../../../api/waiting';
import {AboveKeyboard} from '../../../Component/AboveKeyboard';
import {Chips} from '../../../Component/Chips';
import {MoneyInput} from '../../../Component/MoneyInput';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {type PayResult, PayToolSheet, PayType} from '../../../Component/pay';
import {Touch} from '../../../Component/Touch';
import {ZQTabBarIndex} from '../../../globals';
import {Event_ToMainPage, EventName_Store_Complete_Auth, emit} from '../../../host/events';
import {recall} from '../../../host/LocalStorage';
import {ShowNewUserCompleteGuideModal} from '../../../host/storageKeys';
import {WaitToDo} from '../../../host/toast';
import {AuthType, hasDone} from '../../../model/qualification';
import {UserType} from '../../../model/userType';
import {GoToRoot, PushToPage} from '../../../navigation';
import {store} from '../../../store';
import {getUserCenterData} from '../../../store/zqData';
import * as s from '../../../style';
import {cents, formatNum, isOn, moneyText} from '../../../util';
import type {FinanceRoutes} from '../routes';
import {askDeposit, type DepositBalance} from './DepositBalance';
import {DepositRechargeSuccessModal} from './DepositRechargeSuccessModal';
import {NewUserCompleteGuideModal} from './NewUserCompleteGuideModal';
import {OrderReceiveNewbieGuideModal} from './OrderReceiveNewbieGuideModal';
import {ServicePromptModal} from './ServicePromptModal';

interface State {
  data: DepositBalance;
  /** The amount to pay, '' for none. */
  money: string;
  isShowPrompt: boolean;
}
const papersSteps = [AuthType.Store, AuthType.IDCard, AuthType.License] as const;
const presets = [1000, 2000, 3000, 5000].map(value => ({value, label: `${value}元`}));

const isMemberKnown = () => !!store.getState().zqData.userCenterData.member_id;

/** What is missing of the deposit that orders, or the mall's shop, need. */
export default class V2DepositRechargePage extends Page<FinanceRoutes['V2DepositRechargePage'], State> {
  state: State = {data: {}, money: '', isShowPrompt: true};
  private isSupplier = isOn(this.params.isSupplier);
  private isChargeSucceed = false;
  /** Unix seconds. A first deposit from this moment on was paid on this page. */
  private since = Math.floor(Date.now() / 1000);
  private sheet = createRef<PayToolSheet>();
  private success = createRef<DepositRechargeSuccessModal>();
  private guide = createRef<OrderReceiveNewbieGuideModal>();
  private unlocked = createRef<NewUserCompleteGuideModal>();

  componentDidMount() {
    void this._getData();
    // The member's record tells whether this is the first deposit.
    this.readAlways(() => isMemberKnown() || this._getAuthData());
    this.atEnd(() => {
      if (this.isChargeSucceed) this.call('callback');
      this.call('saasCallback', this.isChargeSucceed);
    });
  }

  _getAuthData = () => store.dispatch(getUserCenterData());

  _getData = async (): Promise<boolean> => {
    const {ok, data, msg} = await this.latest('deposit', behindHud(askDeposit()));
    if (!ok) {
      WaitToDo(msg || '数据获取失败');
      return false;
    }
    await new Promise<void>(drawn => this.setState({data: data ?? {}}, drawn));
    const money = this.state.money || this.proposal(data ?? {});
    // Told of no amount, the sheet would call the balance too low to be chosen first.
    if (money) this.setMoney(money);
    return true;
  };

  /** The opener has said that it takes more than orders need. */
  private get asksMore() {
    return cents(this.params.atLeast) > cents(this.state.data.init_bond);
  }
  /** What is missing; nothing when the deposit is enough. */
  private proposal({security_deposit: held, init_bond, hc_security_deposit: mall}: DepositBalance): string {
    if (this.isSupplier && cents(held) < cents(mall)) return formatNum(mall, held, '-', 2);
    const due = this.asksMore ? this.params.atLeast : init_bond;
    if (cents(held) >= cents(due)) return '';
    return cents(held) ? formatNum(due, held, '-', 2) : String(due);
  }
  /** What is missing of the deposit that is due; nothing when it is enough. */
  private get gap() {
    const {init_bond, hc_security_deposit, security_deposit} = this.state.data;
    return Math.max(0, cents(this.isSupplier ? hc_security_deposit : init_bond) - cents(security_deposit));
  }

  /** What else the shop lacks before it may take orders; nothing while that isn't known. */
  private get papers(): boolean {
    const {userCenterData} = store.getState().zqData;
    return papersSteps.some(step => hasDone(userCenterData, step) === false);
  }

  private setMoney = (money: string) =>
    // The least amount counts for the shop's deposit only.
    this.setState({money}, () => this.sheet.current?._payAmount(money, this.isSupplier ? undefined : this.state.data));

  _payResult = (ok: boolean, {amount, msg}: PayResult) => {
    if (!ok) return WaitToDo(msg || '缴纳失败');
    const hadGap = this.gap > 0;
    this.isChargeSucceed = true;
    WaitToDo(msg || '缴纳成功');
    // Another sum was typed since, and is about to be paid.
    if (amount !== this.state.money) return void this.startAnew();
    // At once, so that another tap does not pay it again.
    this.setMoney('');
    if (this.isSupplier) this.close(1);
    else this.after(1, () => void this.followUp(hadGap));
  };

  /** A first deposit leads on: to the user centre, or to the news that orders can be taken now. */
  private async followUp(hadGap: boolean) {
    const reading = this._getAuthData();
    // The member's record may not be loaded yet, for example right after an order. Without it nobody knows whether the
    // member has paid before.
    if (!isMemberKnown()) await this.latest('centre', reading);
    const {userCenterData, userType} = store.getState().zqData;
    // The record may already hold this payment.
    const first = Number(userCenterData.one_security_time) || 0;
    const isFirst = isMemberKnown() && (!first || first >= this.since);
    this.since = Math.floor(Date.now() / 1000) + 1;
    if (isFirst && userType === UserType.RECEIVE) {
      this.isChargeSucceed = false;
      GoToRoot();
      if (ZQTabBarIndex.current !== 4) emit(Event_ToMainPage, {index: 4});
      WaitToDo('', () => emit(EventName_Store_Complete_Auth));
      return;
    }
    const wasShown = isOn(await this.latest('shown', recall(ShowNewUserCompleteGuideModal)));
    const isNews = isFirst && !wasShown;
    if (isNews && s.isIOS()) PushToPage('NewUserCompleteGuidePageModal');
    else if (isNews) this.unlocked.current?._show();

    if ((await this.startAnew()) && !isNews && hadGap && !this.gap && !this.papers) this.success.current?._show();
  }

  /** Reads the deposit and the ways to pay again, for the balance may have changed too. */
  private startAnew = () => {
    void this.sheet.current?._getPayment();
    return this._getData();
  };
  private withdrawn = () => {
    this.setMoney('');
    void this.startAnew();
  };

  render() {
    const {data} = this.state;
    return (
      <AboveKeyboard style={[s.flex1, s.bgc_bg]}>
        <NavBar title="缴纳保证金" showRightTouch rightText="帮助" rightAction={() => PushToPage('DepositHelpPage')} />
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[s.p_12, s.gap_12]}>
          {this.renderPrompt()}
          {this.renderAmount()}
          <View style={s.card}>
            <PayToolSheet
              ref={this.sheet}
              payType={PayType.PayType_Deposit}
              isNeedQuickPay
              balancePayback={() => void this.sheet.current?._depositPayByBalance()}
              payResult={this._payResult}
              reload={this._getData}
            />
          </View>
          {cents(data.security_deposit) > 0 && (
            <Touch
              onPress={() => PushToPage('DepositWithdrawPage', {callback: this.withdrawn})}
              style={[s.card, s.flexRow, s.aCenter, {minHeight: 50}]}
            >
              <Text style={[s.fs_14, s.c_3, {flexGrow: 1, flexShrink: 0}]}>提取保证金</Text>
              <Text style={[s.fs_14, s.ta_r, s.c_6, {flexShrink: 1}]}>
                当前保证金 ¥{moneyText(cents(data.security_deposit))}
              </Text>
              <ChevronRight size={16} color={s.color9} />
            </Touch>
          )}
        </ScrollView>
        <DepositRechargeSuccessModal ref={this.success} callback={() => this.guide.current?._show()} />
        <OrderReceiveNewbieGuideModal ref={this.guide} isEmbedded />
        <NewUserCompleteGuideModal ref={this.unlocked} />
      </AboveKeyboard>
    );
  }

  private renderPrompt() {
    if (!this.gap || this.asksMore || !this.state.isShowPrompt) return null;
    const opens = this.isSupplier ? '，补足后即可销售花材' : this.papers ? '' : '，补足后即可接单';
    return (
      <View style={[s.flexRow, s.aCenter, styles.prompt]}>
        <Text style={[s.flex1, s.fs_13, {color: s.colorWarn, lineHeight: 19}]}>
          您的保证金还差{moneyText(this.gap)}元{opens}
        </Text>
        <Touch label="关闭提示" onPress={() => this.setState({isShowPrompt: false})} style={[s.center, styles.close]}>
          <X size={16} color={s.colorWarn} />
        </Touch>
      </View>
    );
  }

  private renderAmount() {
    const {money} = this.state;
    return (
      <View style={[s.card, s.gap_8]}>
        <Touch onPress={() => void this.dialog(ServicePromptModal, {})} style={[s.flexRow, s.aCenter, s.gap_4]}>
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>缴纳金额</Text>
          <CircleQuestionMark size={15} color={s.color9} />
        </Touch>
        <MoneyInput
          value={money}
          onChangeText={this.setMoney}
          placeholder="请输入缴纳金额"
          maxLength={8}
          style={{height: 52}}
          textStyle={styles.amount}
        />
        <Chips
          columns={3}
          options={presets}
          value={Number(money) || undefined}
          onChange={amount => this.setMoney(String(amount))}
        />
        <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
          保证金额度越高，可担保的订单金额越高；{this.isSupplier ? '退店后' : '不接单时'}可随时申请提取
        </Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  prompt: {...s.radius, backgroundColor: '#FFF3EC', paddingLeft: 12, minHeight: 44},
  close: {width: 44, height: 44},
  amount: {fontSize: 26, lineHeight: 36},
});
