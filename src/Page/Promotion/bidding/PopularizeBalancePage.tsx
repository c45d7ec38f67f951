/*
 * Tops up the balance that pays for places in the list of shops. The presets are read first, and
 * one is chosen unless a sum has been typed meanwhile. Taps and typing both go through `setMoney`,
 * which keeps the state and the payment sheet on the same sum. The sheet then asks `recharge` for
 * the request to send and reports the outcome to `payResult`, which tells the opener, clears the
 * sum and leaves the page.
 */
import {CircleX} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {whileAsking} from '../../../api/waiting';
import {AboveKeyboard} from '../../../Component/AboveKeyboard';
import {LoadStateView} from '../../../Component/LoadStateView';
import {MoneyInput} from '../../../Component/MoneyInput';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {
  balanceMoves,
  isBalance,
  type PaymentMethod,
  type PayResult,
  type Pays,
  PayToolSheet,
  PayType,
  passwordFor,
} from '../../../Component/pay';
import {RetryLink} from '../../../Component/RetryLink';
import {Touch} from '../../../Component/Touch';
import {memberId} from '../../../globals';
import {loggedIn} from '../../../host/NativeApi';
import {loadingToast, toast} from '../../../host/toast';
import {getPreviousRoutName, getRouteIndex, PushToPage} from '../../../navigation';
import {pay_collection} from '../../../services/payment';
import * as s from '../../../style';
import {cents, recordsIn} from '../../../util';
import {PushToNewZinquo, store_rank_top} from '../../../webProjects';
import type {PromotionRoutes} from '../routes';
import type {SemRechargePreset} from './records';

interface State {
  /** `null`: they could not be read. */
  priceList?: SemRechargePreset[] | null;
  /** Of the chosen preset; none for a typed amount. */
  chosen?: SemRechargePreset['type_id'];
  /**
   * Kept as the text in the input, for typed sums and presets alike; empty means that no sum is
   * set.
   */
  money: string;
  /**
   * Address of the agreement. While it is empty, a tap on the link does nothing.
   */
  protocol: string;
}
/** Stands for any other amount. */
const CUSTOM = 0;
/**
 * Compared as text with a preset's `min`, so 1000 and '1000' get the badge but '1000.00' does not.
 */
const POPULAR = '1000';

/** Money for places in the list of shops; some amounts bring something on top. */
export default class PopularizeBalancePage extends Page<PromotionRoutes['PopularizeBalancePage'], State> {
  state: State = {money: '', protocol: ''};
  private sheet = createRef<PayToolSheet>();

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    void this._getUserData();
  }

  /**
   * Without a login nothing is asked. The list becomes `null`, which ends the spinner and shows
   * the retry link, while a sum can still be typed.
   */
  private async _getUserData() {
    if (await loggedIn()) return this._getData();
    this.setState({priceList: null});
    toast('暂无数据');
  }
  private _getData = async () => {
    const asked = whileAsking(() => ask('sem/payinfo', {member_id: memberId()}), loadingToast('请求中...'));
    const {ok, data, msg} = await this.latest('presets', asked);
    if (!ok) {
      // `null` and not an empty list, since an empty list would mean that there are no presets and
      // would offer no retry.
      this.setState({priceList: null});
      return toast(msg || '暂无数据');
    }
    const priceList = recordsIn(data?.price);
    this.setState({priceList, protocol: data?.protocol ?? ''});
    // When they come late, a sum may have been typed.
    if (this.state.money) return;
    // Only the `type_id` of the opener's preset is used, to find the fresh record, so an outdated
    // amount is not taken over. Both sides are compared as text, so 3 matches '3'. If the preset
    // is gone, `first` is undefined and the sum stays empty.
    const item = this.given('item');
    const first = item ? priceList.find(({type_id}) => String(type_id) === String(item.type_id)) : priceList[0];
    this.choose(first);
    // The sum comes from `first` and not from the state, because `setState` may not have taken
    // effect yet at this point.
    void this.sheet.current?._getPayment(String(first?.min ?? ''));
  };

  private choose = (preset?: SemRechargePreset) => this.setMoney(String(preset?.min ?? ''), preset?.type_id);
  private setMoney = (money: string, chosen?: State['chosen']) => {
    // `chosen` is written even when undefined. Typing therefore drops the preset, also when the
    // typed sum equals that preset's amount; otherwise the old `type_id` would be sent with a new
    // sum.
    this.setState({money, chosen});
    this.sheet.current?._payAmount(money);
  };
  /** Clearing leaves no preset chosen either. */
  private type = (money: string) => this.setMoney(money);

  /**
   * Builds the payment from the state at the moment of the call. A typed 50 is sent as `type_id` 0
   * with `price` '50'; a preset is sent by its `type_id` alone, without a price.
   */
  private recharge = (method: PaymentMethod): Pays => {
    const {chosen = CUSTOM, money} = this.state;
    const params = {
      member_id: memberId(),
      pay_type: method.pay_type,
      type_id: chosen,
      ...(Number(chosen) === CUSTOM && {price: money}),
    };
    // Paying from the balance also goes through `balanceMoves`, with the sum in negative because
    // it leaves that balance; other methods send the plain parameters.
    return {
      path: 'sem_recharge',
      ...(isBalance(method) ? balanceMoves(params, -cents(money)) : {params}),
      password: passwordFor('pay_password', '竞价霸榜充值', money),
      cover: '请求中...',
      fails: '网络错误',
      silence: '网络不稳定，没有收到结果，请先查看竞价霸榜余额，避免重复充值',
      // Passes the method's own code along with the sum, so that the payment methods are read
      // again for the one just used.
      reload: () => this.sheet.current?._getPayment(money, method.payment_code),
      done: pay_collection,
    };
  };

  private payResult = (ok: boolean, {amount, msg}: PayResult) => {
    // After a failure the sum and the choice stay as they are, ready for another try.
    if (!ok) return;
    // Comes before the comparison of sums, so the opener hears of every payment that went through,
    // even if the page then stays open for another sum.
    this.call('paySuccess');
    toast(msg || '充值成功');
    // Another sum was typed since, and is about to be paid.
    if (amount !== this.state.money) return;
    // At once, so that another tap does not pay it again.
    this.type('');
    // A bidding page that has led here is next below, with its choices; others may be open further down.
    if (getRouteIndex('PopularizeBidPage') >= 0 || getPreviousRoutName() === 'WebViewPage') this.close(1);
    else
      this.after(1, () => {
        // The member may have left during the delay; without this check the ranking page would
        // replace whatever is then in front.
        if (this.isInFront()) void PushToNewZinquo({goPath: store_rank_top(), isReplacePage: true});
      });
  };

  render() {
    // `priceList` has three states: undefined while loading, `null` after a failure, and a list
    // once read.
    const {priceList, money, protocol} = this.state;
    // The amounts would push the button down.
    const isComing = priceList === undefined;
    // While loading, the content is hidden but still mounted. The payment sheet's ref must exist
    // by the time the presets arrive, or the first choice would not reach the sheet.
    return (
      <AboveKeyboard style={[s.flex1, s.bgc_bg]}>
        <NavBar title="充值竞价霸榜余额" />
        {isComing && <LoadStateView isLoading />}
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={isComing && styles.hidden}
          contentContainerStyle={[s.p_12, s.gap_12]}
        >
          <View style={s.card}>
            <Text style={[s.fs_15, s.fw_m, s.c_3]}>充值金额</Text>
            <View style={[s.flexRow, s.aCenter, s.border_b]}>
              <MoneyInput
                value={money}
                onChangeText={this.type}
                placeholder="输入充值自定义金额"
                maxLength={8}
                style={[s.flex1, {height: 56}]}
                textStyle={money ? styles.amount : s.fs_16}
              />
              {!!money && (
                <Touch label="清空金额" onPress={() => this.type('')} style={styles.clear}>
                  <CircleX size={18} color={s.color9} />
                </Touch>
              )}
            </View>
            <View style={[s.flexRow, s.aCenter, s.between]}>
              <Text style={[s.fs_14, s.c_3, s.pv_12]}>选择充值金额</Text>
              {priceList === null && <RetryLink retry={this._getData} />}
            </View>
            <View style={[s.flexRow, s.flexWrap, {margin: -5}]}>
              {priceList?.filter(({type_id}) => Number(type_id) !== CUSTOM).map(this.tile)}
            </View>
          </View>
          <View style={s.card}>
            <Text style={[s.fs_15, s.fw_m, s.c_3]}>选择支付方式</Text>
            <PayToolSheet
              ref={this.sheet}
              payType={PayType.PayType_Popularize}
              isNeedQuickPay
              submit={this.recharge}
              payResult={this.payResult}
            />
            <Text style={[s.fs_12, s.c_9, s.ta_c, s.mt_12]}>
              点击充值即代表阅读并同意
              <Text
                accessibilityRole="link"
                style={{color: s.colorLink}}
                onPress={() => protocol && PushToPage('FlowerWebView', {url: protocol, title: '竞价霸榜充值协议'})}
              >
                《充值协议》
              </Text>
            </Text>
          </View>
        </ScrollView>
      </AboveKeyboard>
    );
  }

  /**
   * An arrow property, because it is handed to `map` bare and needs `this`. The caller leaves out
   * entries with `type_id` 0, which stands for a typed sum and is not a preset.
   */
  private tile = (preset: SemRechargePreset, at: number) => {
    const {type_id, min, bag} = preset;
    // A strict comparison is enough here, since `chosen` is copied from one of these same presets
    // and keeps its type.
    const on = type_id === this.state.chosen;
    return (
      <View key={at} style={styles.place}>
        <Touch
          role="radio"
          quick
          selected={on}
          onPress={() => this.choose(preset)}
          style={[styles.tile, on && styles.on]}
        >
          <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.SCREEN_WIDTH < 350 ? s.fs_13 : s.fs_14, s.ta_c, s.c_3]}>
            充值<Text style={s.c_t}>{min}</Text>元送<Text style={s.c_t}>{bag || 0}</Text>元
          </Text>
        </Touch>
        {String(min) === POPULAR && (
          <Text maxFontSizeMultiplier={1} style={styles.badge}>
            爆款推荐
          </Text>
        )}
      </View>
    );
  };
}

/**
 * Two tiles share a row, and their padding of 5 is taken back at the edges by the row's margin of
 * -5. The badge starts at that same 5 with the tile's corner radius of 8, so it covers the corner
 * exactly; these values have to change together.
 */
const styles = StyleSheet.create({
  hidden: {display: 'none'},
  amount: {fontSize: 26, lineHeight: 36},
  clear: {...s.center, width: 44, height: 44},
  place: {width: '50%', padding: 5},
  tile: {...s.center, ...s.bgc_w, minHeight: 54, borderRadius: 8, borderWidth: 1, borderColor: '#DDDDDD'},
  on: {borderColor: s.colorTheme, backgroundColor: `${s.colorTheme}12`},
  badge: {
    ...s.c_w,
    position: 'absolute',
    left: 5,
    top: 0,
    fontSize: 10,
    lineHeight: 16,
    paddingHorizontal: 6,
    borderTopLeftRadius: 8,
    borderBottomRightRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#EF2228',
  },
});
