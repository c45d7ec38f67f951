/*
 * Takes an order request, offers the ways to pay for it and carries the payment through. _show
 * stores the request and reads the methods for its price; the choice then lives in current and
 * plan, which have to change together. Another app gets order and payment in one call to Payment,
 * while the balance needs the order first and then a payment with a password. Success closes the
 * sheet and reports to the page.
 */
import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {LoadStateView} from '../../../Component/LoadStateView';
import {
  isBalance,
  isShort,
  PayMethodRow,
  Payment,
  PaymentCode,
  type PaymentMethod,
  passwordFor,
} from '../../../Component/pay';
import {SheetModal} from '../../../Component/SheetModal';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {pay_collection} from '../../../services/payment';
import {compared} from '../../../services/proof';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import {InstalmentPlans} from './InstalmentPlans';
import type {FastPushOrderRequest} from './records';

interface Props {
  /** Runs when the service was paid for. */
  payResult: () => void;
  /** Reads again what is offered. */
  reload: () => void;
}
interface State {
  /**
   * The request as _show received it; its fields are sent with the order unchanged.
   */
  data?: FastPushOrderRequest;
  /** Undefined until they have come. */
  methods?: PaymentMethod[];
  current?: PaymentMethod;
  /** The place of the chosen plan, for whoever pays month by month. */
  plan: number;
  isSeeMore: boolean;
  /**
   * While no methods are there, this tells a failed read from one that is still running.
   */
  failure?: string;
}
const isMonthly = ({is_alipay_fq}: PaymentMethod) => isOn(is_alipay_fq);
/**
 * Empty for a method that is paid at once, so callers can ask for length or index without checking
 * the kind.
 */
const plansOf = (method?: PaymentMethod) => (method && isMonthly(method) ? recordsIn(method.fq_data) : []);
/** The same outside app may be offered at once and month by month. */
const keyOf = (method?: PaymentMethod) => method && `${method.payment_code}${isMonthly(method) ? '-monthly' : ''}`;
/**
 * These are always in view; the rest wait behind the fold.
 */
const isFirst = (method: PaymentMethod) =>
  method.payment_code === PaymentCode.ws_alipay || isBalance(method) || isMonthly(method);

/** Pays for the chosen areas, from the balance or in another app. */
export class FastPushPayModal extends Acting<Props, State> {
  /**
   * A plan of -1 means none, and looking it up in a list of plans gives undefined.
   */
  state: State = {plan: -1, isSeeMore: false};
  private sheet = createRef<SheetModal>();
  /**
   * The page hears of the payment through hide, not while the sheet is still being closed.
   */
  private payment = new Payment(this, {paid: () => this.sheet.current?.hide(this.props.payResult)});

  /**
   * The methods are read in the callback of setState, because _getPayment takes the price from the
   * state and would otherwise see the earlier request. The current method is kept, so that it can
   * be found again in the new list.
   */
  _show = (data: FastPushOrderRequest) => {
    this.setState({data, plan: -1}, this._getPayment);
    this.sheet.current?.show();
  };

  private _getPayment = async () => {
    const amount = this.state.data?.pay_price || '0.00';
    const {ok, data, msg} = await this.latest(
      'methods',
      ask('pay_payment', {
        quick_pay: '1',
        pay_amount: amount,
        page_type: 1,
        fq_money: amount,
      }),
    );
    // The toast is needed because the message in the sheet appears only as long as no methods have
    // ever come. Methods from an earlier read remain.
    if (!ok) {
      this.setState({failure: msg || '获取支付方式失败'});
      return toast(msg || '获取支付方式失败');
    }
    // A monthly method without plans is left out, since there would be nothing to choose in it.
    const methods = recordsIn(data?.payment_list).filter(method => !isMonthly(method) || plansOf(method).length);
    // The new list holds new objects, so the earlier choice is found by its key and not by
    // identity.
    const before = methods.find(method => keyOf(method) === keyOf(this.state.current));
    // The last entry with this code wins, even over an earlier choice; if it is offered both at
    // once and monthly, the order of the list decides.
    const current = methods.findLast(({payment_code}) => payment_code === PaymentCode.ws_alipay) ?? before;
    this.setState({methods, failure: undefined}, () => this.choose(current, false));
  };

  private isShort = (method?: PaymentMethod) => isShort(method, this.state.data?.pay_price);
  /**
   * A method that the balance cannot cover is never taken. After a tap the old choice stays and a
   * toast says why; after loading the choice is cleared silently, as nobody asked for it. A method
   * with plans starts at its first one.
   */
  private choose = (current?: PaymentMethod, isTapped = true) => {
    if (!this.isShort(current)) this.setState({current, plan: plansOf(current).length ? 0 : -1});
    else if (isTapped) toast('余额不足，请选择其他支付方式');
    else this.setState({current: undefined, plan: -1});
  };

  private _payFastPush = async () => {
    const {data, current, plan} = this.state;
    if (!data) return;
    if (!current) return toast('请选择支付方式');
    const chosen = plansOf(current)[plan];
    // The plan's number goes along only for a monthly method, and is '' if no plan is found.
    const params = {...data, pay_type: current.pay_type, ...(isMonthly(current) && {fqnum: chosen?.fqnum ?? ''})};
    const purchase = {
      path: 'member_receive_generate_area_order_newly',
      fails: '购买失败',
      // This request only makes the order; it is paid in the next step.
      silence: '网络不稳定，尚未扣款，请再试一次',
      done: pay_collection,
      // The sheet stays for another try. Prices, areas or a coupon may be out of date, so the page below is read again.
      refused: () => void this.props.reload(),
    } as const;
    // Here the payment sends the order itself, so nothing is left to do afterwards.
    if (!isBalance(current)) return void this.payment.pay(current, {...purchase, params});
    // Paying from the balance takes two requests: first the order, then its payment.
    const {outcome, data: order} = await this.write({
      ...purchase,
      // mayStart is asked before any order is made; if it declines, there are no params.
      params: async () => ((await this.payment.mayStart()) ? params : undefined),
      cover: true,
    });
    // Only a finished order is paid. It uses the request read at the start, so areas and price are
    // those of the order even if the state has changed since.
    if (outcome === 'done') void this._fastPushPayByBalance(current, String(order?.order_id ?? ''), data);
  };

  /**
   * Pays an order that exists already, using the id from the first step.
   */
  private _fastPushPayByBalance = (
    method: PaymentMethod,
    order_id: string,
    {area_ids, pay_price}: FastPushOrderRequest,
  ) =>
    this.payment.pay(method, {
      path: 'member_receive_purchase_area_new',
      // The payment is proven by a later end of the service in each area.
      ...compared(
        {order_id, password_code: '0' as const},
        async () => {
          const {ok, data} = await ask('member_receive_buy_info', {area_ids});
          // The ids are compared whole after splitting: with '3,7' area 13 does not match, as it
          // could in a plain text search.
          const areas = recordsIn(data?.area_list).filter(({area_id}) => area_ids.split(',').includes(String(area_id)));
          // Undefined, not an empty list, when the read fails or finds no area: every on an empty
          // list is true and would pass for a proof.
          return ok && areas.length ? areas.map(({end_time}) => end_time) : undefined;
        },
        (now, before) => now.every((end, at) => end !== before[at]),
      ),
      password: passwordFor('password', '优先抢单', pay_price),
      fails: '余额支付失败',
      // Unlike a refused order, this closes the sheet before the page is read again.
      refused: () => void this.sheet.current?.hide(this.props.reload),
    });

  /**
   * Tapping the selected method does nothing, which keeps its chosen plan from going back to the
   * first. Tapping a plan sets method and plan in one step, so the index always belongs to the
   * current method.
   */
  private row = (method: PaymentMethod) => {
    const {current, plan} = this.state;
    const selected = keyOf(method) === keyOf(current);
    const plans = plansOf(method);
    return (
      <View key={keyOf(method)}>
        <PayMethodRow
          method={method}
          selected={selected}
          short={this.isShort(method)}
          balanceBelow={false}
          onPress={() => selected || this.choose(method)}
        />
        {plans.length > 0 && (
          <InstalmentPlans
            plans={plans}
            chosen={selected ? plan : -1}
            onChoose={at => this.setState({current: method, plan: at})}
          />
        )}
      </View>
    );
  };

  /**
   * The methods default to an empty list for drawing, while the loading view looks at the state
   * itself: an empty answer is not the same as none yet.
   */
  render() {
    const {data, methods = [], isSeeMore, failure} = this.state;
    const others = methods.filter(method => !isFirst(method));
    const Arrow = isSeeMore ? ChevronUp : ChevronDown;
    return (
      <SheetModal ref={this.sheet} title={`${data?.area_ids.split(',').length ?? 0}个区域总共`}>
        <Text style={styles.amount}>¥ {data?.pay_price || '0.00'}</Text>
        <ScrollView style={styles.methods} contentContainerStyle={s.ph_12}>
          {methods.filter(isFirst).map(this.row)}
          {isSeeMore && others.map(this.row)}
          {others.length > 0 && (
            <Touch
              quick
              onPress={() => this.setState({isSeeMore: !isSeeMore})}
              style={[s.flexRow, s.center, s.gap_4, {height: 44}]}
            >
              <Text style={[s.fs_13, s.c_6]}>{isSeeMore ? '收起' : '展开'}</Text>
              <Arrow size={16} color={s.color9} />
            </Touch>
          )}
          {!this.state.methods && (
            <LoadStateView
              hideImage
              isLoading={failure === undefined}
              promptText={failure}
              callback={this._getPayment}
              refresh={this._getPayment}
              style={{height: 130}}
            />
          )}
        </ScrollView>
        <View style={s.ph_16}>
          <Button text="确认交易" onPress={this._payFastPush} style={s.mt_12} />
        </View>
      </SheetModal>
    );
  }
}

/**
 * With flexGrow at 0 the list takes no more height than its rows need.
 */
const styles = StyleSheet.create({
  amount: {...s.ta_c, ...s.fw_b, ...s.c_3, fontSize: 30, lineHeight: 40, marginBottom: 12},
  methods: {flexGrow: 0, marginHorizontal: 16, borderRadius: 10, backgroundColor: '#FAFAFA'},
});
