import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {isBalance, isShort, PayMethodRow, Payment, type PaymentMethod, passwordFor} from '../../../Component/pay';
import {SheetModal} from '../../../Component/SheetModal';
import {toast, WaitToDo} from '../../../host/toast';
import type {PayOrderRef} from '../../../services/OutsidePayment';
import {hasPayPassword, pay_collection, showNoPayPassDialog} from '../../../services/payment';
import {compared} from '../../../services/proof';
import * as s from '../../../style';
import {cents, moneyText, recordsIn} from '../../../util';
import {amountDue, type PayOrderRequest, PayOrderType, paidBy, payChoices, payRequests, purposes} from './payOrder';

interface Props {
  /**
   * Every end of a payment, once it is known, also of one that was given up; `endWords` makes of the message what is said. It is
   * absent when the member came back from another app.
   */
  callback: (paid: boolean, message: string | undefined, orderId: string) => void;
  /** Reads the order again, where it is on the screen. */
  reload?: (orderId: string) => unknown;
}
interface State {
  request?: PayOrderRequest;
  methods: PaymentMethod[];
  chosen?: PaymentMethod;
}

const askOrder = async (order_id: string) => (await ask('buyer_show', {order_id})).data?.order_info;

/** Pays for a released order: its amount, a raise, or the difference to the offer of the chosen shop. */
export class PlaceOrderPayModal extends Acting<Props, State> {
  state: State = {methods: []};
  private sheet = createRef<SheetModal>();
  /** The sheet closes for the payment or by the back key: "已取消支付" is not reported. */
  private isQuiet = false;
  private payment = new Payment(this);
  private end = ({orderId}: PayOrderRequest, paid: boolean, message?: string) =>
    this.props.callback(paid, message, orderId);

  show = async (request: PayOrderRequest): Promise<void> => {
    const {orderId, payType, about} = request;
    // Another app may have paid by now. This comes first: a payment is forgotten as soon as its end is known.
    if (!(await this.payment.mayStart(about))) return;
    const [{ok, data, msg}, order] = await this.latest(
      'methods',
      behindHud(
        Promise.all([ask('pay_payment', {quick_pay: '1'}), payType === PayOrderType.payOrder && askOrder(orderId)]),
      ),
    );
    if (!ok) return WaitToDo(msg || '数据获取失败');
    // The screen still shows the order as it was before it was paid, perhaps in another window.
    if (order && paidBy[payType](order, order, request) === true) {
      const {reload = () => this.end(request, true)} = this.props;
      return void reload(orderId);
    }
    this.setState({request, ...payChoices(request, recordsIn(data?.payment_list))});
    this.open();
  };
  private open() {
    this.isQuiet = false;
    this.sheet.current?.show();
  }
  private quieten = () => {
    this.isQuiet = true;
  };
  private close = (then: () => void) => {
    this.quieten();
    this.sheet.current?.hide(then);
  };
  /** Closes the sheet if it is still about this order. */
  private closeFor = ({orderId}: PayOrderRequest, then: () => void) =>
    this.state.request?.orderId === orderId ? this.close(then) : then();
  private closed = () => {
    const {request} = this.state;
    if (!this.isQuiet && request) this.end(request, false, '已取消支付');
  };

  private get due() {
    return this.state.request ? amountDue(this.state.request) : '0';
  }
  private isShort = (method: PaymentMethod) => isShort(method, this.due);
  private choose = (method: PaymentMethod) => {
    if (this.isShort(method)) toast('余额不足，请使用其他支付方式');
    else this.setState({chosen: method});
  };

  private pay = async () => {
    const {request, chosen} = this.state;
    if (!chosen || !request) return toast('请选择支付方式');
    if (!isBalance(chosen)) return void this.send(request, chosen);
    const isSet = await hasPayPassword();
    if (isSet) this.close(() => void this.send(request, chosen));
    else if (isSet === false) void showNoPayPassDialog();
  };

  private async send(request: PayOrderRequest, method: PaymentMethod) {
    const byBalance = isBalance(method);
    const {orderId, payType, about} = request;
    const {path, params} = payRequests[byBalance ? 'balance' : 'outside'][payType](request, method);
    const read = () => askOrder(orderId);
    const state = await this.payment.pay<typeof path>(
      method,
      {
        path,
        about,
        ...(byBalance ? compared(params, read, (now, before) => paidBy[payType](now, before, request)) : {params}),
        reload: byBalance ? () => this.props.reload?.(orderId) : undefined,
        // A cheaper shop costs nothing more.
        password: passwordFor('password', purposes[payType], Math.max(0, Number(amountDue(request)))),
        // The screen that opened the modal shows the message.
        refused: ({msg}) => {
          this.end(request, false, msg || undefined);
          return true;
        },
        done: pay_collection,
        order: data => new Promise(done => this.close(() => done(data as PayOrderRef))),
      },
      {
        paid: (late, msg) => this.closeFor(request, () => this.end(request, true, late ?? msg)),
        unpaid: late => this.end(request, false, late),
      },
    );
    // The member has closed the password field.
    if (state === 'unsent' && byBalance) this.open();
  }

  render() {
    const {request, methods, chosen} = this.state;
    const {store, payType} = request ?? {};
    const {due} = this;
    return (
      <SheetModal ref={this.sheet} title="支付方式" onBackKey={this.quieten} onClosed={this.closed}>
        <View style={[s.ph_16, s.gap_12]}>
          {payType === PayOrderType.chooseStore && (
            <Text style={[s.fs_14, s.c_6, {lineHeight: 22}]}>
              您选择了【{store?.store_name}】花店为您配送鲜花，花款共<Text style={s.c_t}>{store?.price}</Text>元，
              {cents(due) > 0 ? (
                <>
                  需补差价<Text style={s.c_t}>{due}</Text>元。
                </>
              ) : (
                '无需补差价。'
              )}
            </Text>
          )}
          <View>
            {methods.map(method => (
              <PayMethodRow
                key={method.payment_code}
                method={method}
                balance={isBalance(method) ? `(可用余额:${method.highest_amount}元)` : ''}
                balanceBelow={payType === PayOrderType.addPrice}
                selected={method === chosen}
                short={this.isShort(method)}
                onPress={() => this.choose(method)}
              />
            ))}
          </View>
          <View style={[s.flexRow, s.aCenter, s.between]}>
            <Text style={[s.fs_14, s.c_3]}>
              合计：<Text style={[s.c_t, s.fs_18, s.fw_m]}>¥{moneyText(cents(due))}</Text>
            </Text>
            <Button text="立即支付" onPress={this.pay} style={{minWidth: 140}} />
          </View>
        </View>
      </SheetModal>
    );
  }
}
