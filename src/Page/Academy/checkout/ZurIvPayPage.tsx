/*
 * Checkout for one academy purchase. Opening the page reads the goods for display and makes the
 * order side by side; once the order has an id, the amount, the ways to pay and the pay button
 * appear. Where the member may spend, the balance is then read and can become the proposed way.
 * Paying goes through `Payment`, either from the balance with a password or in an outside app, and
 * its callbacks finish the page or tell the opener to read the goods again.
 */
import {ChevronDown} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud, whileAsking} from '../../../api/waiting';
import {Button} from '../../../Component/Button';
import {FormFrame} from '../../../Component/forms';
import {FailedArea, LoadingArea} from '../../../Component/LoadStateView';
import Page from '../../../Component/Page';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {isBalance, isShort, PayMethodRow, Payment, type PaymentMethod, passwordFor} from '../../../Component/pay';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, HyIsSH} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {loadingToast, toast} from '../../../host/toast';
import {spendingLimit} from '../../../model/limits';
import {haveLimit, needLogin} from '../../../navigation';
import {type PayFound, payinfoIn} from '../../../services/payment';
import * as s from '../../../style';
import {isOn, linkValue} from '../../../util';
import {reviewToken} from '../reviewToken';
import {type Goods, type HyPayParams, isVipCard, kindOf} from './goods';

/** The academy's own codes of the ways to pay. */
const HyPayMethod = {ZQPAY: '1', ALIPAY: '6', WXPAY: '7', APPLEPAY: '8'} as const;
/**
 * `type` is what the academy gets as `payment_type`; the inherited fields serve the shared payment
 * code and the rows. A way without `app` has no second request to fall back on when no link comes.
 */
interface Way extends PaymentMethod {
  type: string;
  /** The request that names what the payment app is given, and that app's code. */
  app?: {path: 'hy_pay_appalipay' | 'hy_pay_appwxpay'; code: string};
}
/**
 * The order matters: the first entry is selected at the start and is the only row of the folded
 * list.
 */
const ways: Way[] = [
  {
    type: HyPayMethod.ALIPAY,
    payment_code: 'ws_alipay',
    payment_name: '支付宝',
    payment_icon: imageUrl('logos/alipay.png'),
    app: {path: 'hy_pay_appalipay', code: 'alipay'},
  },
  {
    type: HyPayMethod.WXPAY,
    payment_code: 'all_wxpay',
    payment_name: '微信支付',
    payment_icon: imageUrl('logos/wechat-pay.png'),
    app: {path: 'hy_pay_appwxpay', code: 'wxpay'},
  },
  {
    type: HyPayMethod.ZQPAY,
    payment_code: 'predeposit',
    payment_name: '余额支付',
    payment_icon: imageUrl('logos/balance.png'),
  },
];
const [first] = ways as [Way];
/** While a store reviews the app, its own payment takes the place of all others. */
const apple: Way = {type: HyPayMethod.APPLEPAY, payment_code: '', payment_name: ''};
/**
 * Fills the balance into a copy, so the shared entries of `ways` stay as they are.
 */
const lacks = (way: Way, highest_amount?: string, due?: string) => isShort({...way, highest_amount}, due);
/** Where the payment app leads back to. */
const BACK = `&thirdPartSchema=${linkValue('zinquoapp://')}`;
/** Seconds that a payment takes to reach the academy. */
const ARRIVES_AFTER = 2;

interface State {
  goods: Goods;
  /** The id of the order; '' until it is made, and with it the final amount. */
  order_id: string;
  /**
   * '' until the order is made, which lets `due` fall back to the price of the goods.
   */
  amount: string;
  /** Why there is no order; undefined while it is being made. */
  refusal?: string;
  /**
   * One of the objects in `ways`, not a copy: the rows find the selected one with `===`.
   */
  way: Way;
  isFolded: boolean;
  /** Unknown until the servers have told. */
  balance?: string;
  /**
   * Decides whether paying from the balance asks for the password or offers to set one first.
   */
  hasPassword: boolean;
}

/** Pays for whatever the academy sells. The order is made when the page opens, and each payment is for that one. */
export default class ZurIvPayPage extends Page<HyPayParams, State> {
  state: State = {goods: {}, order_id: '', amount: '', way: first, isFolded: true, hasPassword: false};
  private isReview = HyIsSH && s.isIOS();

  private payment = new Payment(this, {
    paid: () => this.finish({message: '支付成功'}),
    unpaid: (late, msg = '') => {
      toast(late ?? msg);
      this.refused();
      // Money that came too late was added to the balance, so the balance is read again.
      if (this.state.balance !== undefined) void this.readBalance();
    },
    // Waits two seconds before asking about the order. A quiet check does the same without the
    // toast.
    isPaid: (order_id, isQuiet) =>
      whileAsking(
        async () => {
          await new Promise<void>(resolve => setTimeout(resolve, ARRIVES_AFTER * 1000));
          return this.isPaid(order_id);
        },
        isQuiet ? () => {} : loadingToast('支付确认中'),
      ),
  });
  /** The academy answers with a failure when the order is not paid. */
  private isPaid = async (order_id: string): Promise<PayFound> => {
    // A silent answer leaves `paid` undefined instead of false, which keeps "not known" apart from
    // "not paid".
    const {ok, silent, msg} = await ask('hy_order_getOrderPayStatus', {order_id});
    return silent ? {} : {paid: ok, msg: msg || '支付失败'};
  };

  componentDidMount() {
    void this.load();
    // A change of login runs the whole load again, so a new order is made too.
    this.listen(EventName_LoginStatusListener, () => void this.load());
  }
  /**
   * Neither waits for the other: the goods can show while the order is still being made, and one
   * may fail without the other.
   */
  private load = () => Promise.all([this.readGoods(), this.order()]);
  private readGoods = async () => {
    // A kind whose `fails` is empty fails without a toast, even if the servers sent a message.
    const {read, fails} = kindOf(this.params);
    const {ok, msg, goods} = await this.latest('goods', read(this.params));
    if (ok) this.setState({goods});
    else if (fails) toast(msg || fails);
  };
  private order = async () => {
    // A VIP card is ordered by `vip_type` alone. Other goods send the same id under three names,
    // next to `recruit_id`.
    const {id, goods_type, vip_type, recruit_id} = this.params;
    const isVip = isVipCard(this.params);
    // Without an order this brings the loading area back after a failure. An order that is already
    // there stays on screen until the new answer comes.
    this.setState({refusal: undefined});
    const {ok, msg, data, silent} = await this.latest(
      'order',
      ask('hy_order_unified', {
        goods_type,
        ...(isVip ? {vip_type} : {lession_id: id, activity_id: id, collection_id: id, recruit_id}),
        ...reviewToken(),
      }),
    );
    // Without an id both values become '', so no amount stands without its order. With an id but
    // no `payment_name` the amount is '0.00'.
    const order_id = String(data?.order_id ?? '');
    const amount = order_id && String(data?.payment_name || '0.00');
    this.setState({order_id, amount, refusal: msg});
    if (!ok) {
      toast(msg || (isVip ? '会员充值下单失败' : '下单失败'));
      // After a silent failure the opener is not told to read its goods again.
      if (!silent) this.refused();
    } else if (AppIsLogin && haveLimit(spendingLimit)) await this.readBalance(amount);
  };
  /** Reads the balance. If it covers `due`, the price of a new order, it becomes the proposed way to pay. */
  private readBalance = async (due?: string) => {
    const {ok, msg, data} = await this.latest('balance', ask('hy_user_available_predeposit'));
    if (!ok) return toast(msg || '数据获取失败');
    const balance = data?.available_predeposit || '0.00';
    this.setState({balance, hasPassword: isOn(data?.is_pay_password)});
    // Reads after a failed payment or a new password pass no `due`, so they leave the member's
    // choice of way alone.
    if (due === undefined) return;
    const isEnough = !this.isReview && !lacks(ways.find(isBalance)!, balance, due);
    // The list unfolds when the balance is proposed, because the folded one holds only Alipay and
    // would hide the selected row. Otherwise the way stays as it was and the list folds.
    this.setState(({way}) => ({isFolded: !isEnough, way: isEnough ? ways.find(isBalance)! : way}));
  };

  /**
   * A way that falls short is refused with a toast, and the earlier choice stays selected.
   */
  private choose = (way: Way) => {
    const {balance, amount} = this.state;
    if (lacks(way, balance, amount)) toast('余额不足');
    else this.setState({way});
  };

  private pay = async () => {
    // During review no login is asked for, and the next check goes to Apple's payment before the
    // chosen way or the password matters.
    if (!this.isReview && !needLogin()) return;
    const {way, hasPassword} = this.state;
    if (this.isReview) return this.payOutside(apple);
    if (!isBalance(way)) return this.payOutside(way);
    if (hasPassword) return this.payFromBalance(way);
    const text = '您还未设置支付密码\n是否前往设置？';
    // Coming back from the settings reads `hasPassword` again but does not pay; the member has to
    // press the button once more.
    if (await this.confirm({title: '温馨提示', text, ok: '去设置', cancel: '暂不'}))
      NativeApi.resetPayPassword(() => void this.readBalance());
  };
  /** The goods may be sold out or bought meanwhile, so the opener reads them again. */
  private refused = () => void this.call('callback');

  private payFromBalance = (way: Way) => {
    // Held for the whole payment, so the later check asks about the order that was paid for, even
    // if a reload has put another into the state.
    const {order_id} = this.state;
    return this.payment.pay(way, {
      path: 'hy_payment_buy',
      params: {app_pay: 0, order_id, payment_type: way.type},
      password: passwordFor('paypassword', '学院订单', this.due),
      busy: '',
      refused: this.refused,
      // Asks for the order's status directly, without the two-second wait of `isPaid` above.
      made: async () => (await this.isPaid(order_id)).paid,
    });
  };
  private payOutside = (way: Way) => {
    const {order_id} = this.state;
    return this.payment.pay(way, {
      path: 'hy_payment_buy',
      params: {
        app_pay: 1,
        order_form: 1,
        order_id,
        payment_type: way.type,
        ...reviewToken(),
      },
      busy: '',
      refused: this.refused,
      // A `url` is enough by itself, and only Alipay's gets the way back appended. Without one,
      // the way's own request is asked with the amount and number just received. A way with no
      // `app`, such as Apple's, skips that request and ends in the failure toast, as does an
      // answer with no payment info; undefined then means there is nothing to open.
      order: async data => {
        const {url = '', amount = '0.00', order_no = ''} = data ?? {};
        // Some payments are opened by a link, others by the host.
        if (url) return {pdr_id: order_id, payinfo: way.type === HyPayMethod.ALIPAY ? url + BACK : url};
        const answer = way.app && (await behindHud(ask(way.app.path, {paytype: way.type, amount, order_no})));
        const payinfo = payinfoIn(answer?.data);
        if (payinfo) return {pdr_id: order_id, payinfo, app: way.app?.code};
        toast(answer?.msg || '支付失败');
        return undefined;
      },
    });
  };

  /** The amount of the order, or the price of the goods until the order is made. */
  private get due() {
    // `||` is needed because the amount starts as '' and not undefined: '' with goods at '99.00'
    // gives '99.00', and an order of '89.00' then takes over.
    return this.state.amount || this.state.goods.amount;
  }
  private amountText(size: number) {
    return (
      <Text style={[s.fw_m, s.c_t]}>
        ￥<Text style={{fontSize: size}}>{this.due}</Text>
      </Text>
    );
  }
  private methods() {
    const {isFolded, way, balance, amount} = this.state;
    // The balance row is left out until the balance is known, so for members whose balance is not
    // read it never appears.
    const shown = ways.filter(each => !isBalance(each) || balance !== undefined);
    return (
      <View style={s.card}>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>选择支付方式</Text>
        {(isFolded ? shown.slice(0, 1) : shown).map(each => (
          <PayMethodRow
            key={each.type}
            method={each}
            selected={each === way}
            short={lacks(each, balance, amount)}
            balanceBelow={false}
            balance={isBalance(each) ? `（余额 ${balance} 元）` : ''}
            onPress={() => each !== way && this.choose(each)}
          />
        ))}
        {isFolded && (
          <Touch onPress={() => this.setState({isFolded: false})} style={[s.flexRow, s.center, s.gap_4, s.minH]}>
            <Text style={[s.fs_13, s.c_9]}>其他支付</Text>
            <ChevronDown size={15} color={s.color9} />
          </Touch>
        )}
      </View>
    );
  }

  render() {
    // `order_id` decides first: with one, the payment parts show and `refusal` is ignored, even if
    // a successful answer brought a message. Without one, an undefined `refusal` means loading,
    // and any string, even '', means failed with a retry that loads goods and order again.
    const {goods, order_id, refusal} = this.state;
    return (
      <FormFrame
        title="结算台"
        foot={
          !!order_id && (
            <View style={[s.foot, s.between]}>
              <Text style={[s.fs_14, s.c_3]}>合计：{this.amountText(22)}</Text>
              <Button text="立即支付" onPress={() => void this.pay()} style={{minWidth: 150}} />
            </View>
          )
        }
      >
        <View style={[s.card, s.gap_12]}>
          <View style={[s.flexRow, s.gap_12]}>
            {!!goods.img && <PlaceholderImage url={goods.img} style={styles.picture} />}
            <View style={[s.flex1, s.between, s.gap_8]}>
              <Text numberOfLines={3} style={[s.fs_15, s.c_3, {lineHeight: 21}]}>
                {goods.name || '商品名称'}
              </Text>
              {!!this.due && (
                <View style={[s.flexRow, s.aCenter, s.between]}>
                  {this.amountText(16)}
                  <Text style={[s.fs_13, s.c_9]}>x1</Text>
                </View>
              )}
            </View>
          </View>
          {!!order_id && (
            <>
              <View style={[s.flexRow, s.aCenter, s.between, s.br_t, styles.line]}>
                <Text style={[s.fs_14, s.c_6]}>商品金额</Text>
                <Text style={[s.fs_14, s.c_3]}>￥{this.due}</Text>
              </View>
              <Text style={[s.fs_14, s.c_3, s.ta_r]}>合计：{this.amountText(20)}</Text>
            </>
          )}
        </View>
        {!order_id &&
          (refusal === undefined ? <LoadingArea /> : <FailedArea words={refusal} retry={() => void this.load()} />)}
        {!this.isReview && !!order_id && (
          <>
            {this.methods()}
            <Text style={[s.fs_12, s.c_9]}>*您购买的商品为虚拟商品，购买后不支持转让、退换。</Text>
          </>
        )}
      </FormFrame>
    );
  }
}

const styles = StyleSheet.create({
  picture: {width: 112, height: 76, borderRadius: 8},
  line: {paddingTop: 12},
});
