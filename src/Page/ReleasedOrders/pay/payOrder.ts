import type {PathName, RequestTo} from '../../../api/contract';
import {isBalance, isShort, PaymentCode, type PaymentMethod} from '../../../Component/pay';
import {OrderState} from '../../../model/order';
import {hasRisen, type Judged} from '../../../services/proof';
import {cents, formatNum} from '../../../util';
import type {ReleasedOrder} from '../records';

/** What is paid for on a released order. */
export const PayOrderType = {payOrder: '1', addPrice: '2', chooseStore: '3'} as const;
export type PayOrderType = (typeof PayOrderType)[keyof typeof PayOrderType];

/** As the member reads it beside the sum. */
export const purposes: Record<PayOrderType, string> = {1: '订单金额', 2: '加价', 3: '补差价'};

/** The offer of a shop that was chosen. */
export interface QuotingStore {
  id: string;
  store_name?: string;
  price?: string | number;
}
export interface PayOrderRequest {
  orderId: string;
  /** In yuan: the order's amount, or the raise for `addPrice`. */
  price: string | number;
  payType: PayOrderType;
  store?: QuotingStore;
  /** How the order is called when the end comes late. */
  about?: string;
}

/** What is due: the difference to the order's amount when a shop was chosen; it may be 0 or less. */
export const amountDue = ({payType, price, store}: PayOrderRequest): string =>
  payType === PayOrderType.chooseStore ? formatNum(store?.price, price, '-') : String(price);

/** The methods that can pay for it, and the one that is put forward. */
export function payChoices(request: PayOrderRequest, offered: PaymentMethod[]) {
  const due = cents(amountDue(request));
  const covers = (method: PaymentMethod) =>
    isBalance(method) ? !isShort(method, amountDue(request)) : cents(method.highest_amount) >= due;
  const {payType} = request;
  if (payType === PayOrderType.chooseStore && due <= 0) {
    const methods = offered.filter(isBalance);
    return {methods, chosen: methods.at(-1)};
  }
  const fits = {
    [PayOrderType.payOrder]: ({payment_code}: PaymentMethod) => payment_code === PaymentCode.ws_alipay,
    [PayOrderType.addPrice]: (method: PaymentMethod) =>
      method.is_selected === 1 && (!isBalance(method) || covers(method)),
    [PayOrderType.chooseStore]: (method: PaymentMethod) => method.is_selected === 1 && covers(method),
  }[payType];
  return {methods: offered, chosen: offered.findLast(fits)};
}

const {payOrder, addPrice, chooseStore} = PayOrderType;

const UNPAID = [OrderState.toPay, OrderState.expired, OrderState.cancelled];
type Paid = (now: Partial<ReleasedOrder>, before: Partial<ReleasedOrder>, request: PayOrderRequest) => Judged;
/** What the order shows once it is paid for. */
export const paidBy: Record<PayOrderType, Paid> = {
  [payOrder]: ({order_state}) => !!order_state && !UNPAID.includes(String(order_state)),
  [addPrice]: (now, before, {price}) => hasRisen(cents(now.order_amount), cents(before.order_amount), cents(price)),
  [chooseStore]: ({order_state, store_name}, _, {store}) =>
    String(order_state) === OrderState.taken && store_name === store?.store_name,
};
/** The message at the end of a payment. */
export const endWords = (isPaid: boolean, message?: string): string => message || (isPaid ? '支付成功' : '支付失败');

type Requests<P extends PathName> = Record<
  PayOrderType,
  (request: PayOrderRequest, method: PaymentMethod) => RequestTo<P>
>;
/** The requests that pay, from the balance (the password is added) or in another app. */
export const payRequests: {
  balance: Requests<'buyer_payment' | 'buyer_add_price' | 'buyer_select_store_price'>;
  outside: Requests<'buyer_payment_order' | 'buyer_add_price' | 'buyer_select_store_price_three_pay'>;
} = {
  balance: {
    [payOrder]: ({orderId}) => ({path: 'buyer_payment', params: {order_id: orderId}}),
    [addPrice]: ({orderId, price}) => ({path: 'buyer_add_price', params: {order_id: orderId, add_amount: price}}),
    [chooseStore]: ({store}) => ({path: 'buyer_select_store_price', params: {priceid: store?.id}}),
  },
  outside: {
    [payOrder]: ({orderId}, {payment_code}) => ({
      path: 'buyer_payment_order',
      params: {order_id: orderId, pay_type: payment_code},
    }),
    [addPrice]: ({orderId, price}, {pay_type}) => ({
      path: 'buyer_add_price',
      params: {order_id: orderId, add_amount: price, pay_way: pay_type},
    }),
    [chooseStore]: ({store}, {pay_type}) => ({
      path: 'buyer_select_store_price_three_pay',
      params: {priceid: store?.id, pay_type},
    }),
  },
};
