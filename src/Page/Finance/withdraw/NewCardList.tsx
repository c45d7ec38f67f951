/*
 * Shows the member's withdrawal accounts on two tabs and lets him add or remove them. One list,
 * read by getBankCardList, feeds both tabs: cardsOf and alipayOf split it when drawing, so adding
 * or removing only has to read it again. Binding Alipay happens on this page, while a bank card is
 * added on NewAddCard. Opening the Alipay tab and adding a card first pass _aiVerify, which relies
 * on the finance data read at the start.
 */
import {CircleAlert} from 'lucide-react-native';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {FormCard, FormRow} from '../../../Component/forms';
import {showPictures} from '../../../Component/ImagePagerModal';
import {FailedArea} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Tabs} from '../../../Component/Tabs';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {zq_static_oss_url} from '../../../host/settings';
import {toast, WaitToDo} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn, testEmail, testMobile} from '../../../util';
import {_aiVerify, askFinance, type FinanceInfo} from '../finance';
import type {FinanceRoutes} from '../routes';
import {
  ALIPAY,
  alipayOf,
  alipayPicture,
  askAccounts,
  askVerifiedName,
  cardsOf,
  maskedAlipay,
  NAME_UNKNOWN,
  type WithdrawAccount,
} from './accounts';
import {BankCardView} from './BankCardView';

/**
 * These are the values of the route's type, not positions on screen: the Alipay tab is drawn
 * first, at index 0, and render translates between the two.
 */
const Tab = {cards: 1, alipay: 2} as const;
type Tab = (typeof Tab)[keyof typeof Tab];
const HELP = `${zq_static_oss_url}NewCardList_zfbts.png`;

interface State {
  type: Tab;
  accounts: WithdrawAccount[];
  load: boolean;
  /** Why there is no list yet. */
  failure?: string;
  finacial: FinanceInfo;
  /** The member's verified name; undefined while it isn't known. */
  realname?: string;
  /** The Alipay account being typed. */
  account: string;
}

/** The accounts that the member's money can go to: bank cards, and one Alipay account. */
export default class NewCardList extends Page<FinanceRoutes['NewCardList'], State> {
  /**
   * String() lets the route give 2 or '2'; anything else opens the cards. Loading starts as true,
   * so the page doesn't claim that there are no cards before the first answer.
   */
  state: State = {
    type: String(this.params.type) === '2' ? Tab.alipay : Tab.cards,
    accounts: [],
    load: true,
    finacial: {},
    account: '',
  };

  componentDidMount() {
    this._getData();
    // Tells the page that opened this one when it ends, whether or not an account was changed.
    this.atEnd(() => this.call('callback'));
  }
  private _getData = () => {
    // The login is looked at on every call, because the retry button of the failed view calls this
    // method again.
    if (!AppIsLogin) {
      this.setState({load: false, failure: '请先登录'});
      return NativeApi.getLoginfo();
    }
    void this.getBankCardList();
    void this.getFinance();
    void this.loadName();
  };
  private loadName = async () => this.setState({realname: await this.latest('name', askVerifiedName())});

  getFinance = async () => {
    const {ok, data} = await this.latest('finance', askFinance());
    // A failed read keeps the finance data already held, which _aiVerify goes on using.
    if (ok) this.setState({finacial: data ?? {}});
  };
  getBankCardList = async (): Promise<boolean> => {
    // The old accounts stay in the state while the list is read again, so it doesn't vanish from
    // the screen.
    this.setState({load: true, failure: undefined});
    const {ok, data, msg} = await this.latest('accounts', askAccounts());
    // Resolves only after the new list is drawn, so whoever awaits this method, as a reload may,
    // finds it on screen.
    if (ok) await new Promise<void>(drawn => this.setState({load: false, accounts: recordsIn(data)}, drawn));
    else {
      // The stored words replace the content only when no account is held. With a list on screen
      // it stays, and the words passed to WaitToDo are the ones that tell of the failure.
      this.setState({load: false, failure: msg || '获取失败'});
      WaitToDo(msg || '获取失败');
    }
    return ok;
  };

  /**
   * Inside the arrow the bare name means the imported function, not this field, so it doesn't call
   * itself. The last argument reads the finance data again, so that is_Ai can be brought up to
   * date.
   */
  _aiVerify = () => _aiVerify(this.state.finacial.is_Ai, this.confirm, () => void this.getFinance());

  choosetype = async (type: Tab) => {
    // Going to the cards needs no check. Going to Alipay waits for it, and the old tab stays if it
    // isn't passed.
    if (type === Tab.cards || (await this._aiVerify())) this.setState({type});
  };
  private addCard = async () => {
    if (await this._aiVerify()) PushToPage('NewAddCard', {callback: () => void this.getBankCardList()});
  };

  /**
   * Binds the typed account under the verified name. An undefined name is asked for again, an
   * empty one is refused, and then the account must be an e-mail address or a mobile number.
   */
  addacount = () => {
    const {realname, account} = this.state;
    if (realname === undefined) {
      void this.loadName();
      return toast(NAME_UNKNOWN);
    }
    if (!realname) return toast('请输入支付宝用户名');
    if (!account) return toast('请输入支付宝账号');
    if (!testEmail(account) && !testMobile(account)) return toast('请输入正确的支付宝账号');
    // No account type is sent. ALIPAY as the bank name is what marks the record, and alipayOf
    // later finds it by exactly that name.
    void this.write({
      path: 'bank/add_new',
      params: {bank_name: ALIPAY, bank_user: realname, bank_no: account},
      cover: true,
      says: '添加成功',
      fails: '添加失败',
      reload: this.getBankCardList,
      done: () => this.setState({account: ''}),
    });
  };

  /**
   * Takes the question first and the account later, so cards and Alipay share one removal and
   * differ only in what is asked.
   */
  private delitem = (text: string) => (account: WithdrawAccount) =>
    this.write({
      path: 'bank/delete',
      params: {id: account.id},
      question: text,
      cover: true,
      says: () => '操作成功',
      fails: '删除失败',
      reload: this.getBankCardList,
      // The card may have been removed already, so the list is read again.
      refused: () => void this.getBankCardList(),
    });
  /**
   * Both fields call delitem while the object is being built, so they have to stay below it: class
   * fields are set in the order they are written.
   */
  private deleteCard = this.delitem('确认移除该银行卡？');
  private unbind = this.delitem('是否解除绑定该支付宝账号？');

  render() {
    // A failure takes the place of both tabs only while no account is held; with accounts, the
    // tabs go on showing them.
    const {type, accounts, failure} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="银行卡" />
        <View style={s.bgc_w}>
          <Tabs
            isEven
            tabs={['支付宝', '银行卡']}
            index={type === Tab.alipay ? 0 : 1}
            onChange={at => void this.choosetype(at ? Tab.cards : Tab.alipay)}
          />
          <Image source={{uri: imageUrl('withdraw_recommend.png')}} resizeMode="contain" style={styles.recommended} />
        </View>
        {failure !== undefined && !accounts.length ? (
          <FailedArea words={failure} retry={this._getData} />
        ) : type === Tab.alipay ? (
          this.renderAlipay()
        ) : (
          this.renderCards()
        )}
      </View>
    );
  }

  private renderCards() {
    // The empty picture needs both no cards and no loading. A member with just an Alipay account
    // sees it too, since cardsOf leaves that account out.
    const {accounts, load} = this.state;
    const cards = cardsOf(accounts);
    return (
      <ScrollView contentContainerStyle={[s.p_16, s.gap_12]}>
        {cards.map(card => (
          <BankCardView key={card.id} account={card} remove={this.deleteCard} />
        ))}
        {!cards.length && !load && (
          <View style={[s.aCenter, s.gap_8, {paddingVertical: 48}]}>
            <Image source={{uri: imageUrl('zq_bankCard/nocard.png')}} style={{width: 160, height: 125}} />
            <Text style={[s.fs_14, s.c_9]}>暂无银行卡</Text>
          </View>
        )}
        <Button look="line" text="+ 添加银行卡" onPress={() => void this.addCard()} />
      </ScrollView>
    );
  }

  private renderAlipay() {
    // Either the bound account or the form is shown, so a second one can't be added while one is
    // bound. The form waits for the end of loading, as it would otherwise flash up for a member
    // who has an account.
    const bound = alipayOf(this.state.accounts);
    return (
      <ScrollView
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={[s.p_12, s.gap_12]}
      >
        {bound ? this.iszfb(bound) : !this.state.load && this.nozfb()}
      </ScrollView>
    );
  }

  private iszfb = (bound: WithdrawAccount) => (
    <>
      <Text style={[s.fs_14, s.c_6]}>您添加的支付宝提现账号为：</Text>
      <View style={[s.card, s.flexRow, s.aCenter, s.gap_12, {minHeight: 88}]}>
        <Image source={alipayPicture} style={{width: 44, height: 44}} />
        <View style={[s.flex1, s.gap_4]}>
          <Text style={[s.fs_16, s.fw_m, s.c_3]}>{maskedAlipay(bound.bank_no)}</Text>
          <Text style={[s.fs_13, s.c_9]}>{bound.bank_user}</Text>
        </View>
        <Button small look="line" text="解绑" onPress={() => void this.unbind(bound)} />
      </View>
    </>
  );

  /**
   * The typed account lives in the page's state, so it survives when a reload takes the form away
   * for a moment. It is trimmed at each change, so spaces alone count as empty. The button is
   * merely dimmed while something is missing: it can still be pressed, and addacount then says
   * what is wanted.
   */
  private nozfb = () => {
    const {realname, account} = this.state;
    return (
      <>
        <FormCard>
          <FormRow label="支付宝用户名：" labelWidth={112}>
            <Text style={[s.fs_15, s.fw_b, s.c_3]}>{realname}</Text>
          </FormRow>
          <FormRow label="支付宝账号：" labelWidth={112}>
            <TextInput
              value={account}
              onChangeText={text => this.setState({account: text.trim()})}
              placeholder="点击请输入支付宝账号"
              placeholderTextColor={s.color9}
              maxLength={30}
              autoCapitalize="none"
              style={[s.fs_15, s.c_3, {height: 40}]}
            />
          </FormRow>
        </FormCard>
        <View style={[s.flexRow, s.gap_4, s.ph_4]}>
          <CircleAlert size={14} color={s.colorWarn} style={{marginTop: 2}} />
          <Text style={[s.flex1, s.fs_12, {color: s.colorWarn, lineHeight: 18}]}>
            为保障您的资金安全，需添加与Zinquo实名认证相对应的支付宝账号才能完成提现！
          </Text>
        </View>
        <Button text="确定" onPress={this.addacount} style={(!realname || !account) && {opacity: 0.5}} />
        <Touch label="查看图解" role="imagebutton" onPress={() => showPictures([{url: HELP}])}>
          <Image source={{uri: HELP}} resizeMode="contain" style={styles.help} />
        </Touch>
      </>
    );
  };
}

/**
 * The mark lies over the first of two even tabs, whose middle is at a quarter of the screen; 26
 * more puts it beside the label. At a width of 360 that is 90 + 26 = 116.
 */
const styles = StyleSheet.create({
  recommended: {position: 'absolute', left: s.SCREEN_WIDTH / 4 + 26, top: 4, width: 34, height: 16},
  help: {width: '100%', height: 593},
});
