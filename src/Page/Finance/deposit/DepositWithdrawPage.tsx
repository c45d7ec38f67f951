/*
 * Lets a member take money out of the deposit. `_loadData` fills `data`, and the figures on the
 * page, the checks in `_withdraw` and the rows of the modal are all drawn from it. `_withdraw`
 * checks the typed amount, then hands the request, its question and its password to `write`.
 * Success sets a flag and closes the page, and the flag makes the ending page call its opener
 * back. A refusal reads the deposit again, and so does the return from the invoice screen.
 */
import {CircleQuestionMark, X} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {behindHud} from '../../../api/waiting';
import {AboveKeyboard} from '../../../Component/AboveKeyboard';
import {Button} from '../../../Component/Button';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {balanceMoves, DEPOSIT, passwordFor} from '../../../Component/pay';
import {RetryLink} from '../../../Component/RetryLink';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {HcUserIdentify} from '../../../globals';
import {toast, WaitToDo} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {store} from '../../../store';
import {updateUserCenterData} from '../../../store/zqData';
import * as s from '../../../style';
import {cents, changeTwoDecimal_f, figureIn, isOff, MONEY_RULE} from '../../../util';
import {PushToDepositRule} from '../../../webProjects';
import type {FinanceRoutes} from '../routes';
import {askDeposit, type DepositBalance} from './DepositBalance';
import {DepositWithdrawModal, HeldKind} from './DepositWithdrawModal';

/**
 * `data` has three cases: absent until the first answer, `null` after a failed first read, and an
 * object once a read has succeeded. Only `null` brings the retry link, and only an object lets the
 * member open the list of held parts.
 */
interface State {
  /** `null`: it could not be read. */
  data?: DepositBalance | null;
  /**
   * The text of the field after `MONEY_RULE`, '' when empty. It stays a string, so it has to be
   * converted before any comparison.
   */
  money: string;
  isShowPrompt: boolean;
}

/** Takes the deposit, or a part of it, back onto the balance. */
export default class DepositWithdrawPage extends Page<FinanceRoutes['DepositWithdrawPage'], State> {
  state: State = {money: '', isShowPrompt: true};
  /**
   * Not part of the state, since nothing drawn depends on it; it is read once, when the page ends.
   */
  private isWithdrawSucceed = false;
  private parts = createRef<DepositWithdrawModal>();

  componentDidMount() {
    this.readAsMember(() => this._loadData());
    // The opener hears of a withdrawal only if one succeeded. `V2DepositRechargePage` then clears
    // its amount and reads the deposit anew.
    this.atEnd(() => this.isWithdrawSucceed && this.call('callback'));
  }
  _loadData = async (): Promise<boolean> => {
    const {ok, data, msg} = await this.latest('deposit', behindHud(askDeposit()));
    // Waits until the new state is applied, so whoever awaits `_loadData` finds the new figures in
    // `withdrawable`. A successful answer without data becomes {} and not `null`, which would
    // stand for a failed read.
    if (ok) await new Promise<void>(drawn => this.setState({data: data ?? {}}, drawn));
    else {
      // The default replaces `undefined` only. A failed first read therefore gives `null`, while a
      // later failure keeps the amounts that were read before.
      this.setState(({data = null}) => ({data}));
      WaitToDo(msg || '数据获取失败');
    }
    return ok;
  };

  private typed = (text: string) => this.setState({money: MONEY_RULE(text)});

  /** What may be taken back now, with two decimals; below 0 when more is held back than there is. */
  private get withdrawable() {
    // Any falsy result becomes '0', so the calculations with `cents` start from a figure even
    // before the deposit is read.
    return changeTwoDecimal_f(this.state.data?.return_security_deposit) || '0';
  }

  _withdraw = async () => {
    const {money, data} = this.state;
    const {security_deposit: held, hc_security_deposit: mall} = data ?? {};
    // Written as a negation to catch NaN as well: '' converts to 0 and '.' to NaN, and neither is
    // above 0. With `<= 0` the NaN would pass.
    if (!(Number(money) > 0)) return toast('请输入正确的金额');
    // The limit here is the whole deposit, not the part that may be taken back now. With 3000 held
    // and 1000 withdrawable, 2000 passes this line and goes on to the request. Without a known
    // deposit the check is skipped.
    if (held !== undefined && cents(held) < cents(money)) return toast('保证金不足');
    // What stays withdrawable after this request, compared below with what the mall asks. With
    // 3000 withdrawable and 2000 asked, taking 1500 leaves 1500 and brings the question; taking
    // 1000 leaves exactly 2000 and does not.
    const left = cents(this.withdrawable) - cents(money);
    // The question about the mall concerns only members for whom the server names a mall deposit
    // and whose status there is not off.
    const hasStall = mall !== undefined && !isOff(HcUserIdentify.status);
    const text = '提取后您的保证金余额不足2000元，Zinquo商城店铺将自动闭店，如需继续营业请确保保证金余额达到2000元';
    // `money` was read once at the top, so the request, the password step and the success text all
    // speak of the same amount, whatever is typed meanwhile.
    await this.write({
      path: 'finance_new/deposit_return',
      ...balanceMoves({deposit_amount: money}, cents(money), DEPOSIT),
      question: hasStall && left < cents(mall) ? {text, ok: '提取'} : undefined,
      password: passwordFor('pay_password', '提取保证金', money),
      cover: true,
      // When the result comes late, the member may have typed another amount or left: then the text names it.
      says: msg => msg || `${this.gone || this.state.money !== money ? `${money}元` : ''}保证金提取成功`,
      fails: '数据获取失败',
      reload: this._loadData,
      // The deposit may have been withdrawn elsewhere, so its amount is read again.
      refused: () => void this._loadData(),
      done: () => {
        // Has to come before `close`, because the function given to `atEnd` looks at it to decide
        // whether to call the opener.
        this.isWithdrawSucceed = true;
        this.setState({money: ''});
        // The page does not wait for this refresh and closes without regard to its outcome.
        void store.dispatch(updateUserCenterData());
        this.close(1);
      },
    });
  };

  /**
   * The `type` of the order search is not the number of the kind: `fresh`, which is 0, opens type
   * 2. Just the invoice screen is given a function that reads the deposit again on the way back.
   */
  private open = (kind: HeldKind) => {
    if (kind === HeldKind.fresh) PushToPage('OrderSearchPage', {type: 2});
    else if (kind === HeldKind.unfinished) PushToPage('OrderSearchPage', {type: 1});
    else if (kind === HeldKind.mall) PushToPage('HcSOrderManagePage', {index: 0, callback: () => {}});
    else if (kind === HeldKind.invoice) PushToPage('OrderInvoiceManagePage', {willBack: () => void this._loadData()});
  };

  render() {
    const {data, money, isShowPrompt} = this.state;
    // Compared in cents, so '3000.00' and 3000 count as equal. With 3000 held and 2500
    // withdrawable they differ, and the question mark hints that a tap explains the rest.
    const isPart = !!data && cents(this.withdrawable) !== cents(data.security_deposit);
    // A withdrawable amount below 0 is shown as 0, but only here; the getter keeps the negative
    // figure for `_withdraw`. While there is no data the modal gets {}, which yields no rows.
    return (
      <AboveKeyboard style={[s.flex1, s.bgc_bg]}>
        <NavBar title="提取保证金" />
        {isShowPrompt && (
          <View style={[s.flexRow, s.aCenter, styles.prompt]}>
            <Text numberOfLines={2} style={[s.flex1, s.fs_12, s.c_t, {lineHeight: 18}]}>
              保证金额度会直接影响到可接单的总金额，查看
              <Text accessibilityRole="link" style={{textDecorationLine: 'underline'}} onPress={PushToDepositRule}>
                提取规则
              </Text>
            </Text>
            <Touch label="关闭提示" onPress={() => this.setState({isShowPrompt: false})} style={styles.mark}>
              <X size={16} color={s.colorTheme} />
            </Touch>
          </View>
        )}
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={s.p_12}>
          <View style={s.card}>
            <Text style={[s.fs_15, s.fw_m, s.c_3]}>提取金额</Text>
            <View style={[s.flexRow, s.aCenter, s.border_b]}>
              <Text style={[s.c_3, s.fw_m, {fontSize: 24}]}>¥</Text>
              <TextInput
                value={money}
                onChangeText={this.typed}
                placeholder="请输入提取金额"
                placeholderTextColor={s.color9}
                keyboardType="decimal-pad"
                maxLength={8}
                style={styles.field}
              />
              {!!money && (
                <Touch label="清空" onPress={() => this.setState({money: ''})} style={styles.mark}>
                  <X size={16} color={s.color9} />
                </Touch>
              )}
            </View>
            <View style={[s.flexRow, s.between, s.aCenter, s.flexWrap, {minHeight: 44}]}>
              <Text style={[s.fs_13, s.c_6]}>
                当前保证金：￥{figureIn(data, ({security_deposit = 0}) => security_deposit)}
              </Text>
              {data === null && <RetryLink retry={this._loadData} />}
              <Touch
                disabled={!data}
                onPress={() => this.parts.current?.show()}
                style={[s.flexRow, s.aCenter, s.gap_4, s.minH]}
              >
                <Text style={[s.fs_13, s.c_6]}>
                  可提金额：￥{figureIn(data, () => (cents(this.withdrawable) < 0 ? 0 : this.withdrawable))}
                </Text>
                {isPart && <CircleQuestionMark size={14} color={s.color9} />}
              </Touch>
            </View>
          </View>
          <Text style={[s.fs_12, s.c_6, s.mt_8, s.ph_4]}>提取的保证金将退还至您的Zinquo余额账户</Text>
          <Button
            text="确定"
            colors={money ? undefined : ['#CCCCCC', '#CCCCCC']}
            onPress={() => void this._withdraw()}
            style={s.mt_24}
          />
        </ScrollView>
        <DepositWithdrawModal ref={this.parts} data={data ?? {}} callback={this.open} />
      </AboveKeyboard>
    );
  }
}

const styles = StyleSheet.create({
  prompt: {backgroundColor: '#FFF0EF', paddingLeft: 12, paddingVertical: 4, minHeight: 44},
  mark: {...s.center, width: 44, height: 44},
  field: {...s.flex1, ...s.c_3, ...s.fw_m, fontSize: 24, height: 56, paddingHorizontal: 8, minWidth: 0},
});
