import {createRef} from 'react';
import {Acting} from '../../../Component/Acting';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {OutsidePayment, type PayOrderRef} from '../../../services/OutsidePayment';
import {isInstallPayWay, pay_collection} from '../../../services/payment';
import {cents} from '../../../util';
import {BalancePromptModal, isBalance, type PaymentMethod, PrinterPayModal} from '../../Finance';
import {lookUp} from '../lookUp';
import {DeliveryOrderStatus} from '../records';

/** What is to be paid. */
export interface DeliveryDue {
  /** The flower order. */
  order_id: string;
  /** The courier's order. */
  id: string;
  amount: string | number;
  /** Ordered from outside platforms, not from the courier service. */
  isOutside: boolean;
}
/** A payment that goes through another app. */
export interface AppPayment {
  method: Pick<PaymentMethod, 'payment_code' | 'pay_type'>;
  order: PayOrderRef;
}
/**
 * 'closed': the member left it; 'failed': the server said no; 'unknown': nobody has answered; 'expired': the platforms'
 * price has run out; 'open': the payment app has it; 'unpaid': the member is back from there, and it is not paid yet.
 */
export type DeliveryPayOutcome = 'paid' | 'closed' | 'failed' | 'unknown' | 'expired' | 'open' | 'unpaid';

interface Props {
  due?: DeliveryDue;
  callback: (outcome: DeliveryPayOutcome) => void;
  /** Another screen goes on with the payment app, by `resume`. */
  handOver?: (payment: AppPayment) => void;
}
const EXPIRED = '1001';
const {DELIVERY_ORDER_TYPE_WAIT_PAY, DELIVERY_ORDER_TYPE_CANCELED} = DeliveryOrderStatus;

function request({order_id, id, isOutside}: DeliveryDue, {payment_code, pay_type}: PaymentMethod) {
  const byBalance = isBalance({payment_code});
  if (!isOutside)
    return {
      path: byBalance ? 'delivery_pay' : 'delivery_threepay',
      params: {id, zinquo_order_id: order_id, pay_type, payment_code},
    };
  return byBalance
    ? {path: 'ps_delivery_balance_pay', params: {order_id, ps_order_id: id}}
    : {path: 'ps_delivery_three_pay', params: {id, zinquo_order_id: order_id, pay_type}};
}

/** Pays for a courier: the ways to pay, the password or the payment app, and what came of it. */
export class DeliveryPayment extends Acting<Props> {
  private sheet = createRef<PrinterPayModal>();
  private prompt = createRef<BalancePromptModal>();
  private outside = new OutsidePayment(this, {
    paid: () => this.isPaid(),
    unpaid: () => this.props.callback('unpaid'),
  });

  /** The courier's order that has its money. */
  private paid?: string;
  private isPaid() {
    this.paid = this.props.due?.id;
    this.props.callback('paid');
  }

  show = (): void => this.sheet.current?._show();

  private choose = (method: PaymentMethod) => this.sheet.current?._hide(() => void this.pay(method));

  private async pay(method: PaymentMethod) {
    const {due, callback, handOver} = this.props;
    if (!due) return;
    const byBalance = isBalance(method);
    const {available_predeposit} = method.extend_param ?? {};
    if (byBalance && available_predeposit !== undefined && cents(due.amount) > cents(available_predeposit))
      return this.prompt.current?.show(available_predeposit, due.amount, goes =>
        goes ? PushToPage('FinancialChargePage', {callback: this.show}) : this.show(),
      );
    if (!byBalance && !(await isInstallPayWay(method.payment_code))) return this.show();

    const {path, params} = request(due, method);
    const {outcome, data, status} = await this.write<PayOrderRef>({
      path,
      // What another app was to pay may have gone through since.
      params: async () => ((await this.outside.mayStart()) ? params : undefined),
      made: byBalance
        ? lookUp(
            due.order_id,
            due.isOutside,
            state => !!state && state !== DELIVERY_ORDER_TYPE_WAIT_PAY && state !== DELIVERY_ORDER_TYPE_CANCELED,
          )
        : undefined,
      password: byBalance ? 'pay_pass' : undefined,
      cover: true,
      fails: '支付失败',
      refused: ({status, msg}) => {
        if (status === EXPIRED) toast(msg || '平台询价已过期，请重新下单');
        return status === EXPIRED;
      },
      done: () => {
        pay_collection();
        if (byBalance) this.isPaid();
      },
    });
    if (this.paid === due.id) return;
    // The member thought better of the password.
    if (outcome === 'unsent') return this.show();
    if (outcome === 'silent') return callback('unknown');
    if (outcome === 'refused') return callback(status === EXPIRED ? 'expired' : 'failed');
    const payment = {method, order: data ?? {}};
    if (handOver) handOver(payment);
    else void this.resume(payment);
  }

  /** Opens the payment app, and asks for the result each time that the member comes back. */
  resume = async ({method, order}: AppPayment): Promise<void> => {
    this.props.callback('open');
    if (!(await this.outside.start(method, order))) this.props.callback('unpaid');
  };

  /** Asks once more what became of a payment that is still open. */
  check = (): void => void this.outside.check();

  render() {
    const {due, callback} = this.props;
    return (
      <>
        <PrinterPayModal
          ref={this.sheet}
          orderData={due}
          sureAction={this.choose}
          backAction={() => callback('closed')}
        />
        <BalancePromptModal ref={this.prompt} />
      </>
    );
  }
}
