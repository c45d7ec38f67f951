import {isBalance, type OpenPayment, type PaymentMethod, type Pays, passwordFor} from '../../Component/pay';
import type {Written} from '../../Component/screen/Writer';
import {toast} from '../../host/toast';
import {pay_collection} from '../../services/payment';
import {lookUp} from './lookUp';
import {DeliveryOrderStatus} from './records';

/** What is to be paid. */
interface DeliveryDue {
  /** The flower order. */
  order_id: string;
  /** The courier's order. */
  id: string;
  /** Ordered from outside platforms, not from the courier service. */
  isOutside: boolean;
  amount?: string | number;
}
interface Options {
  /** The platforms' price has run out. */
  expired?: () => void;
  /** Another screen goes on with the payment app. */
  handOver?: (payment: OpenPayment) => void;
  /** The request got lost on its way: nothing was paid. */
  lost?: () => void;
}
const EXPIRED = '1001';
const {DELIVERY_ORDER_TYPE_WAIT_PAY, DELIVERY_ORDER_TYPE_CANCELED} = DeliveryOrderStatus;
const unpaid: unknown[] = [undefined, DELIVERY_ORDER_TYPE_WAIT_PAY, DELIVERY_ORDER_TYPE_CANCELED];

/** The request that pays for a courier. */
export function payDelivery(due: DeliveryDue, method: PaymentMethod, {expired, handOver, lost}: Options = {}): Pays {
  const {order_id, id, isOutside, amount} = due;
  const {payment_code, pay_type} = method;
  const byBalance = isBalance(method);
  const usual = {id, zinquo_order_id: order_id, pay_type};
  const request = isOutside
    ? byBalance
      ? ({path: 'ps_delivery_balance_pay', params: {order_id, ps_order_id: id}} as const)
      : ({path: 'ps_delivery_three_pay', params: usual} as const)
    : byBalance
      ? ({path: 'delivery_pay', params: {...usual, payment_code}} as const)
      : ({path: 'delivery_threepay', params: {...usual, payment_code}} as const);
  const isPaid = lookUp(order_id, isOutside, (state, newest) => newest === String(id) && !unpaid.includes(state));
  return {
    ...request,
    password: passwordFor('pay_pass', '配送费', amount),
    made: async () => {
      const told = await isPaid();
      if (told === false) lost?.();
      return told;
    },
    refused: ({status, msg}: Written) => {
      if (status !== EXPIRED) return false;
      toast(msg || '平台询价已过期，请重新下单');
      expired?.();
      return true;
    },
    done: pay_collection,
    handOver,
  };
}
