/*
 * Runs a withdrawal from reading the balance to the result. On mounting, getFinance reads the
 * member's finance data and then _getAmountInfo reads the balance, accounts and terms, which fill
 * the form. Typing goes through typed and take, which keep the amount and the arriving sum in
 * step; choose and the card sheet settle where the money goes. _submitWithdraw checks the form,
 * asks the questions that apply and passes on to _confirmWithdraw, which sends the request.
 * Success empties the form and opens the result; a refusal reads the balance again or asks for
 * another card.
 */
import {ChevronDown} from 'lucide-react-native';
import {createRef} from 'react';
import {Linking, ScrollView, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {AboveKeyboard} from '../../../Component/AboveKeyboard';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {FailedArea, LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {app_deal_protocol_url} from '../../../host/settings';
import {show_evaluate} from '../../../host/storageKeys';
import {toast, WaitToDo} from '../../../host/toast';
import {WebViewType} from '../../../model/webPage';
import {LEAST_FEE, withdrawalFee} from '../../../model/withdrawal';
import {PushToPage} from '../../../navigation';
import {toAppMarketEvaluate} from '../../../services/market';
import {clipText, getPushPermission} from '../../../services/phone';
import {added} from '../../../services/proof';
import {store} from '../../../store';
import {getHcMineData} from '../../../store/hcData';
import * as s from '../../../style';
import {cents, dateFtt, formatNum, isOff, isOn, MONEY_RULE, recordsIn} from '../../../util';
import {_aiVerify, askFinance, type FinanceAdvert, type FinanceInfo} from '../finance';
import {FinanceAdBanner} from '../recharge/FinanceAdBanner';
import type {FinanceRoutes} from '../routes';
import {AlipayWithdrawPromoModal} from './AlipayWithdrawPromoModal';
import {AmountBlock} from './AmountBlock';
import {alipayOf, askAccounts, cardsOf, defaultCard, Way, type WithdrawAccount} from './accounts';
import {BankCardChooser} from './BankCardChooser';
import {CashOutRiskModal} from './CashOutRiskModal';
import {HcModule} from './HcModule';
import {WayCard} from './WayCard';
import {WithdrawSucceedModal} from './WithdrawSucceedModal';
import {WithdrawWayTipModal} from './WithdrawWayTipModal';

/**
 * The answer of bank/fetch_amount_info. Counts and sums may come as text or number, hence the
 * Number and String around their uses. Whether banks is there at all matters: see _getAmountInfo.
 */
export interface WithdrawAmountInfo {
  amount?: string | number;
  free_withdrawal_num?: string | number;
  is_show_member_vip_free?: number;
  member_vip_free_withdrawal_num?: string | number;
  withdraw_ratio?: string | number;
  withdraw_txt?: string;
  is_violation?: string;
  violation_txt?: string;
  banks?: WithdrawAccount[];
  adv_data?: FinanceAdvert[];
}

interface State {
  data: FinanceInfo;
  /** Null until it has come. */
  info: WithdrawAmountInfo | null;
  /** Why it has not. */
  failure?: string;
  /**
   * Null until a way is chosen. Alipay is chosen by itself when it is bound; the bank waits for a
   * tap.
   */
  active: Way | null;
  /**
   * The card that the bank's way would use. It is kept while Alipay is active, so switching back
   * finds it again.
   */
  activeCard: WithdrawAccount | null;
  alipay: WithdrawAccount | null;
  /** The balance. */
  total: string;
  /**
   * Text as typed, so it may end in a dot until the field is left.
   */
  amount: string;
  /** What will arrive. */
  real_money: string;
  banner: FinanceAdvert[];
  /** The bank's way is unfolded. */
  isOpenOtherPay: boolean;
}
const TOO_LITTLE = `提现金额必须高于${LEAST_FEE}元`;

/** a - b with as many decimals as the longer of the two. */
export const subbtr = (a: string | number, b: string | number) => {
  // A whole number has no part after the dot and counts as 0 decimals. With '100' and 0.6 the
  // longer has 1, which gives 99.4.
  const decimals = (value: string | number) => String(value).split('.')[1]?.length ?? 0;
  return formatNum(a, b, '-', Math.max(decimals(a), decimals(b)));
};

/** The newest withdrawals of this month and the last, for the month may end between a withdrawal and this request. */
async function askWithdrawals() {
  const today = new Date();
  // Day 0 of a month is the last day of the one before, so 31 March gives the end of February and
  // January gives 31 December of the previous year. Taking one off the month while keeping the day
  // 31 could land in March again.
  const [now, before] = await Promise.all(
    [today, new Date(today.getFullYear(), today.getMonth(), 0)].map(month =>
      ask('predeposit_cash_list', {page: 1, pagesize: 20, search_month: dateFtt('yyyy-MM', month)}),
    ),
  );
  // One failed half fails the whole, for a list lacking a month would look complete. The failed
  // answer itself is returned, with its message.
  if (!now!.ok || !before!.ok) return now!.ok ? before! : now!;
  return {...now!, data: {list: [now!, before!].flatMap(({data}) => recordsIn(data?.list))}};
}

/** Until it is known what can be withdrawn, and where to, nothing else stands here. */
const unread = {
  info: null,
  failure: undefined,
  active: null,
  activeCard: null,
  alipay: null,
  total: '',
  amount: '',
  real_money: '',
};

/** Takes money from the balance to a bank card or to the Alipay account. */
export default class FinacialWithdrawPage extends Page<FinanceRoutes['FinacialWithdrawPage'], State> {
  state: State = {
    ...unread,
    data: {},
    banner: [],
    isOpenOtherPay: false,
  };
  /** The member was told how long a bank takes, and goes on with it. */
  private has_withdraw = false;
  /**
   * One object for the life of the page: CashOutRiskModal writes the tick into it, so a dialog
   * opened later starts with it. It is not state, for nothing on this page draws it.
   */
  private agreement = {isAgree: false};
  /**
   * Read when the page ends, to decide whether the opener's callback is called.
   */
  private hasWithdrawn = false;
  private SucceedModal = createRef<WithdrawSucceedModal>();
  private bindAliPayModal = createRef<AlipayWithdrawPromoModal>();
  private bankCardModal = createRef<BankCardChooser>();

  componentDidMount() {
    void this.getFinance(true);
    this.atEnd(() => this.hasWithdrawn && this.call('callback'));
  }

  // What can be withdrawn, and where to

  getFinance = async (showPromo = false): Promise<void> => {
    if (!AppIsLogin) {
      this.setState({failure: '请先登录'});
      return NativeApi.getLoginfo();
    }
    // Clearing the failure brings the loading view back on a retry, as long as info is still null.
    this.setState({failure: undefined});
    // Not awaited: this feeds the mall's part of the page, and the form does not depend on it.
    void store.dispatch(getHcMineData());
    const {ok, data, msg} = await this.latest('finance', askFinance());
    // Stored before _getAmountInfo runs, since that may go on to _isShowFollowModal, which reads
    // is_follow from here. A failure merely shows a message, and the balance is requested all the
    // same.
    if (ok) this.setState({data: data ?? {}});
    else WaitToDo(msg || '获取失败');
    await this._getAmountInfo(showPromo);
  };

  /**
   * Resolves to whether the answer came, which the reload of a write passes on. A failure replaces
   * the form only if there is none yet: render looks at info before failure, so a failed reload
   * leaves the old form standing.
   */
  _getAmountInfo = async (showPromo = false): Promise<boolean> => {
    const question = ask('bank/fetch_amount_info');
    const {ok, data, msg} = await this.latest('amount', behindHud(question));
    if (!ok) {
      WaitToDo(msg || '获取失败');
      this.setState({failure: msg || '获取失败'});
      return false;
    }
    const info = data ?? {};
    const accounts = recordsIn(info.banks);
    const alipay = alipayOf(accounts);
    // Without a list the chosen account stays; an empty list means that all accounts were removed.
    const ways = Array.isArray(info.banks) && {
      alipay,
      activeCard: defaultCard(accounts),
      active: alipay ? Way.alipay : null,
      banner: recordsIn(info.adv_data),
    };
    // Waits until the new state is in place, since the lines after it read this.state. Spreading
    // ways adds nothing when it is false. A list without an Alipay account unfolds the bank's way,
    // and once unfolded it stays so.
    await new Promise<void>(drawn =>
      this.setState(
        ({total, isOpenOtherPay}) =>
          ({
            info,
            total: info.amount === undefined ? total : String(info.amount),
            isOpenOtherPay: isOpenOtherPay || (ways && !alipay),
            ...ways,
          }) as State,
        drawn,
      ),
    );
    // A balance up to LEAST_FEE cannot be edited in the form, so the whole of it is filled in
    // here.
    if (Number(this.state.total) > 0 && Number(this.state.total) <= LEAST_FEE) this._getAllAmount();
    // One question at a time: the Alipay offer goes to a member who has accounts but no Alipay
    // among them, and otherwise the follow question gets its turn.
    if (showPromo && accounts.length && !alipay) this.bindAliPayModal.current?._show();
    else void this._isShowFollowModal();
    return true;
  };

  private hasAsked = false;
  /** After a refusal: reads the balance again, which may have been spent elsewhere. The chosen account stays. */
  private lookAgain = async () => {
    const {ok, data} = await this.latest('amount', ask('bank/fetch_amount_info'));
    if (!ok || !data) return;
    // An answer without an amount counts as no balance, and the typed amount is then emptied.
    const total = String(data.amount ?? '');
    const {amount} = this.state;
    // Runs typed after the new total is set, because typed and take read it from the state. With
    // 80 typed and 50 left, the amount becomes 50 and its fee is worked out anew.
    this.setState({info: data, total}, () => this.typed(Number(total) > 0 ? amount : ''));
  };

  _isShowFollowModal = async () => {
    const {is_follow, follow_weixin_txt} = this.state.data;
    // Asked once at most while the page lives, though _getAmountInfo comes by here after reloads
    // too.
    if (!isOff(is_follow) || this.hasAsked) return;
    this.hasAsked = true;
    const text = follow_weixin_txt || '关注公众号，到账及时通知您';
    if (!(await this.confirm({text, ok: '去关注', cancel: '暂不关注'}))) return;
    clipText('Zinquo');
    toast('公众号名称已复制，打开微信搜索即可关注');
    // The name is on the clipboard already, so where the app cannot be opened the member can still
    // search by hand; the rejection is swallowed.
    void Linking.openURL('weixin://').catch(() => {});
  };

  /**
   * The bare name inside is the imported function, not this property, so it does not call itself.
   * The getFinance passed along runs without the Alipay offer.
   */
  _aiVerify = () => _aiVerify(this.state.data.is_Ai, this.confirm, () => this.getFinance());

  // The amount and its fee

  private get isFree() {
    // Either count is enough. Before info has come both are undefined, and NaN > 0 is false.
    const {free_withdrawal_num, member_vip_free_withdrawal_num} = this.state.info ?? {};
    return Number(free_withdrawal_num) > 0 || Number(member_vip_free_withdrawal_num) > 0;
  }
  /**
   * Sets the amount and what arrives together, so the two agree. The fee comes in hundredths: a
   * fee of 60 on '100' is 0.6, and 99.4 arrives. An empty amount gives an empty result instead of
   * a zero or a negative one.
   */
  private take(amount: string) {
    const {total, info} = this.state;
    const fee = withdrawalFee(amount, {total, ratio: Number(info?.withdraw_ratio) || 0, isFree: this.isFree});
    this.setState({amount, real_money: amount ? subbtr(amount, fee / 100) : ''});
  }
  private typed = (text: string) => {
    const amount = MONEY_RULE(text);
    const {total} = this.state;
    // More than the balance turns into the balance: '80' with a total of '50' becomes '50'.
    // Comparing cents avoids comparing the texts, where '9' would stand above '50'.
    this.take(cents(amount) > cents(total) ? total : amount);
  };
  private endEditing = () => {
    const {amount} = this.state;
    // '12.' becomes '12' once the field is left; during typing the dot has to stay, or no decimals
    // could follow.
    if (amount.endsWith('.')) this.take(amount.slice(0, -1));
    // A hint that leaves the amount alone. What stops a withdrawal is the test of real_money in
    // _submitWithdraw.
    if (amount && Number(amount) <= LEAST_FEE && !this.isFree) toast(TOO_LITTLE, 1);
  };
  _getAllAmount = () => {
    const {total} = this.state;
    if (Number(total) > 0) this.take(total);
    else toast('余额不足', 1);
  };

  // The way

  private choose = (active: Way) => {
    // A tap on the active way must not bring the bank's question up again.
    if (active === this.state.active) return;
    this.setState({active});
    if (active === Way.bank) void this.staysWithBank();
  };
  /**
   * The dialog has three outcomes. False keeps the bank and is remembered in has_withdraw, so
   * submitting does not ask again. True switches to Alipay, or leads to binding it if there is
   * none. Anything else changes nothing. Only false gives true here, so in the other cases the
   * submission that asked ends.
   */
  private staysWithBank = async () => {
    const prefersAlipay = await this.dialog(WithdrawWayTipModal, {isBound: !!this.state.alipay});
    if (prefersAlipay === false) this.has_withdraw = true;
    if (prefersAlipay && this.state.alipay) this.setState({active: Way.alipay});
    else if (prefersAlipay) this._addCard(2);
    return prefersAlipay === false;
  };

  /**
   * Kind 1 opens the form for a new bank card; another kind goes to NewCardList as its type, with
   * 2 used here for Alipay. The check comes before either page. On return the accounts are read
   * anew, which also puts the default card back in place of a chosen one.
   */
  _addCard = (kind: number) =>
    this.after(0.1, async () => {
      if (!(await this._aiVerify())) return;
      const callback = () => void this._getAmountInfo(true);
      if (kind === 1) PushToPage('NewAddCard', {callback});
      else PushToPage('NewCardList', {type: kind, callback});
    });
  _getCardList = async () => {
    const {ok, data, msg} = await this.latest('cards', askAccounts());
    // The list is read at each opening, and the present card goes along so that the sheet can mark
    // it.
    if (ok) this.bankCardModal.current?._show(cardsOf(recordsIn(data)), this.state.activeCard);
    else toast(msg || '获取失败');
  };
  unbindAlipay = () => {
    if (!AppIsLogin) return NativeApi.getLoginfo();
    void this.write({
      path: 'bank/delete',
      params: {id: this.state.alipay?.id},
      question: '是否解除绑定该支付宝账号？',
      cover: true,
      says: () => '解绑成功',
      fails: '解绑失败',
      reload: () => this._getAmountInfo(),
      // Alipay may still be the active way, but account then gives null, and _submitWithdraw asks
      // for a way to be chosen.
      done: () => this.setState({alipay: null}),
    });
  };

  // The withdrawal

  private get account() {
    // Null both when no way is chosen and when the chosen way has no account, so a single test
    // covers the two.
    const {active, activeCard, alipay} = this.state;
    return active === null ? null : active === Way.alipay ? alipay : activeCard;
  }

  _submitWithdraw = async (): Promise<void> => {
    // Read once, before the questions: the amount confirmed later is the one that stood there at
    // the tap.
    const {active, amount, real_money, total, info} = this.state;
    if (!this.account) return toast('请选择提现方式', 1);
    if (!amount) return toast('请输入提现金额', 1);
    // Catches an empty, zero or negative result, as when the fee eats up the amount. The words
    // depend on the balance: above LEAST_FEE a larger amount would help, below it none would.
    if (!(Number(real_money) > 0)) return toast(Number(total) > LEAST_FEE ? TOO_LITTLE : '余额不足', 1);
    if (!(await this._aiVerify())) return;
    // Skipped once the member has settled for the bank. An answer for Alipay ends this attempt
    // even if the way was switched, and the member submits again.
    if (active === Way.bank && !this.has_withdraw && !(await this.staysWithBank())) return;
    if (isOn(info?.is_violation) && !(await this.takesRisk(info?.violation_txt))) return;
    await this._confirmWithdraw(amount, real_money);
  };
  private takesRisk = async (content?: string) => {
    const wish = await this.dialog(CashOutRiskModal, {content, agreement: this.agreement});
    // Reading the rules ends the attempt as well; a tick already set is still there when the
    // member submits again.
    if (wish === 'reads') PushToPage('WebViewPage', {url: app_deal_protocol_url, type: WebViewType.Type_ShowStatusBar});
    return wish === 'agrees';
  };

  _confirmWithdraw = (amount: string, arrives: string) =>
    this.write({
      path: 'finance/cash_bank',
      ...added(
        {pdc_amount: amount, bank_id: String(this.account?.id)},
        {
          list: askWithdrawals,
          rows: ({list}) => list,
          id: ({pdc_add_time}) => pdc_add_time,
          // Compared in cents and without the sign, so a record of -100.00 matches an amount of
          // '100'.
          is: ({pdc_amount}) => Math.abs(cents(pdc_amount)) === cents(amount),
        },
      ),
      password: {field: 'password', warning: `提现金额 ¥${amount}，实际到账 ¥${arrives}`},
      cover: true,
      fails: '提现失败',
      reload: () => this._getAmountInfo(),
      // With is_edit on, the card is at fault: the member is asked to pick another, and true is
      // returned. Otherwise nothing is returned, and lookAgain brings the balance up to date.
      refused: ({data}) => {
        if (!isOn((data as {is_edit?: string} | undefined)?.is_edit)) return void this.lookAgain();
        void this.confirm({title: '', text: '您当前选择的银行卡存在信息错误，请重新选择', ok: '重选'});
        return true;
      },
      done: ({late}) => {
        // A result that comes late names its amount, for the member may have typed another one or left.
        const isLate = late !== undefined || this.gone || this.state.amount !== amount;
        // An amount of '100' still in the form gives the plain words; a late result gives '100元'
        // in front of them.
        const words = `${isLate ? `${amount}元` : ''}提现申请成功`;
        // A member who has left the screen is told too.
        if (this.gone) return toast(words);
        // Set while the page is still open, so that the function registered in componentDidMount
        // calls the opener's callback when it ends.
        this.hasWithdrawn = true;
        // A form without accounts would offer to add them.
        this.setState(unread);
        // followUp is handed to the result modal instead of being started here, so that its
        // question does not compete with the result.
        this.SucceedModal.current?._show(words, () => void this.followUp());
      },
    });

  /** Once on an iPhone the app asks for a rating, else for its notifications when they are off. */
  private async followUp() {
    // Off the iPhone the first test fails at once and the stored mark is not read. The two
    // questions exclude each other: the withdrawal that brings the rating question leaves out the
    // one about notifications.
    if (s.isIOS() && !isOn(await this.latest('rated', recall(show_evaluate)))) {
      // Marked before the question is put, so a refusal counts as asked too.
      void LocalStorage.keep(show_evaluate, '1');
      const text = '提现还顺利吗？给Zinquo一个好评吧！';
      if (await this.confirm({text, ok: '去评价', cancel: '下次再说'})) void toAppMarketEvaluate();
    } else if (!(await this.latest('push', getPushPermission()))) {
      if (await this.confirm('开启通知，及时接收到账通知信息！')) NativeApi.gotoSystemSetting();
    }
  }

  render() {
    const {banner, info, failure} = this.state;
    return (
      <AboveKeyboard style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="余额提现"
          showRightTouch
          rightText="提现记录"
          rightAction={() => PushToPage('WithdrawRecordPage')}
        />
        <FinanceAdBanner data={banner} />
        {info ? (
          this.renderForm(info)
        ) : failure === undefined ? (
          <LoadStateView isLoading />
        ) : (
          <FailedArea words={failure} retry={() => void this.getFinance(true)} />
        )}
        <WithdrawSucceedModal ref={this.SucceedModal} />
        <AlipayWithdrawPromoModal ref={this.bindAliPayModal} callback={tries => tries && this._addCard(2)} />
        <BankCardChooser
          ref={this.bankCardModal}
          callback={card => this.setState({activeCard: card})}
          add={() => this._addCard(1)}
        />
      </AboveKeyboard>
    );
  }

  /**
   * Gets info as an argument because render has already ruled out null. Missing or unreadable free
   * counts become 0, which hides their hints, and the VIP count shows only when
   * is_show_member_vip_free is on. Clearing empties the arriving sum together with the amount.
   */
  private renderForm(info: WithdrawAmountInfo) {
    const {total, amount, real_money, active, activeCard, alipay, isOpenOtherPay} = this.state;
    return (
      <>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[s.p_12, s.gap_12]}>
          <View style={[s.card, s.gap_12]}>
            <Text style={[s.fs_15, s.fw_m, s.c_3]}>提现方式</Text>
            <WayCard
              way={Way.alipay}
              account={alipay}
              isChosen={active === Way.alipay}
              choose={this.choose}
              add={this._addCard}
              change={this.unbindAlipay}
            />
            {isOpenOtherPay ? (
              <WayCard
                way={Way.bank}
                account={activeCard}
                isChosen={active === Way.bank}
                choose={this.choose}
                add={this._addCard}
                change={() => void this._getCardList()}
              />
            ) : (
              <Touch
                onPress={() => this.setState({isOpenOtherPay: true})}
                style={[s.flexRow, s.center, s.gap_4, s.minH]}
              >
                <Text style={[s.fs_13, s.c_6]}>其他提现方式</Text>
                <ChevronDown size={16} color={s.color9} />
              </Touch>
            )}
          </View>
          <AmountBlock
            {...{total, amount, real_money}}
            free={Number.parseInt(String(info.free_withdrawal_num ?? 0), 10) || 0}
            vip={isOn(info.is_show_member_vip_free) ? Number(info.member_vip_free_withdrawal_num) || 0 : 0}
            note={info.withdraw_txt}
            isEditable={Number(total) > LEAST_FEE}
            onChange={this.typed}
            onEnd={this.endEditing}
            clear={() => this.setState({amount: '', real_money: ''})}
            all={this._getAllAmount}
          />
          <HcModule />
        </ScrollView>
        <BottomActionBar data={[{name: '申请提现', callback: () => void this._submitWithdraw()}]} />
      </>
    );
  }
}
