/*
 * Declares the delivery requests: what each one takes, what it answers and which right it needs.
 * The keys are the paths that screens pass to `ask` and `write`, such as 'userarea/index' or
 * 'userarea/del', so a renamed key has to change there as well. `reads` stands for requests that
 * fetch and takes its right inside an options object; `changes` stands for those that alter
 * something and takes it as the first argument. The types come from the screens through `import
 * type`, which vanishes when compiled, so loading this table does not load those screens.
 */
import {changes, type Nothing, reads} from '../../api/contract';
import type {StoreDeliverer} from '../../Component/orders/deliverers';
import {type LimitCode, orderLimit, payingLimit} from '../../model/limits';
import type {PayOrderRef} from '../../services/OutsidePayment';
import type {Flag, Row} from '../../util';
import type {DeliveryTrajectory} from './detail/DeliveryDetail';
import type {DeliveryLogEntry} from './modals/DeliveryLogModal';
import type {PlatformAuthEntry} from './platforms/records';
import type {DeliveryOrderDetail, DeliveryPlatformQuote, SenderAddress} from './records';
import type {DeliveryData} from './send/DeliverySendForm';
import type {MadeOrder} from './send/ThirdDeliveryPage';

interface OrderKey {
  order_id: string;
}
/**
 * A stored address always has an id, but one being added has none yet, so here it is optional.
 * `scope` is required on top, for adding and editing alike.
 */
type SentAddress = Omit<SenderAddress, 'id'> & {id?: string; scope: string};
/**
 * Shared by `delivery_pay` and `delivery_threepay`. Both ask for a `payment_code`, unlike
 * `ps_delivery_three_pay`, whose own type below leaves it out.
 */
interface DeliveryPay {
  id: string;
  zinquo_order_id: string;
  pay_type?: number;
  payment_code: string;
}
/**
 * What a payment request answers: the reference to go on paying with, and perhaps a `code`. That
 * code is looked at only for the two `ps_` payments, which are declared with `refuses`.
 */
interface DeliveryPayment extends PayOrderRef {
  code?: Flag;
}
/**
 * The right that most entries here ask for. The name also lets the short form `{right}` be written
 * for the reads.
 */
const right = 'seller';
/**
 * Gives the code back for 1001 and '' for any other answer, also for one without a code. `String`
 * makes the number 1001 and the text '1001' count alike.
 */
const refuses = ({code}: DeliveryPayment) => (String(code) === '1001' ? code : '');
/** Whoever brings the shop's orders. */
const delivererLimit: LimitCode[] = ['store_ps_user', 'seller'];

/** Couriers for flower orders, where they fetch the flowers, and the shop's own deliverers. */
export const deliveryApi = {
  // The courier service. `Row`: a form with all that the couriers want to know.
  'delivery/index': reads<OrderKey & {member_id: string; store_id: string}, DeliveryData>({right}),
  'delivery/zinquocalc': reads<Row, DeliveryPlatformQuote[]>({right}),
  /** Gives the id of the courier's order. */
  'delivery/addorder': changes<Row, string | number>(right),
  'delivery/show': reads<OrderKey, DeliveryOrderDetail>({right: orderLimit}),
  'delivery/modify': changes<DeliveryOrderDetail & OrderKey>(right),
  'delivery/trajectory': reads<OrderKey, DeliveryTrajectory>({right: orderLimit}),
  'delivery/logistics': reads<OrderKey, DeliveryLogEntry[]>({right: payingLimit}),
  'delivery/cans': changes<OrderKey>(right),
  'delivery/finish': changes<OrderKey>(right),
  'delivery/del': changes<OrderKey>(right),
  delivery_pay: changes<DeliveryPay, DeliveryPayment>(right),
  delivery_threepay: changes<DeliveryPay, DeliveryPayment>(right),

  // Outside platforms
  ps_delivery_inquiry: reads<Row, DeliveryPlatformQuote[]>({right}),
  ps_delivery_add_ps_order: changes<Row, MadeOrder>(right),
  ps_delivery_detail: reads<OrderKey, DeliveryOrderDetail>({right: orderLimit}),
  ps_delivery_log: reads<OrderKey, DeliveryLogEntry[]>({right: orderLimit}),
  ps_delivery_cancel_order: changes<OrderKey>(right),
  /** `code` '1001': the prices have changed. */
  ps_delivery_balance_pay: changes<OrderKey & {ps_order_id: string}, DeliveryPayment>(right, {refuses}),
  ps_delivery_three_pay: changes<{id: string; zinquo_order_id: string; pay_type?: number}, DeliveryPayment>(right, {
    refuses,
  }),
  ps_delivery_platform_list: reads<Nothing, PlatformAuthEntry[]>({right: ['store_ps_auth', right]}),
  ps_delivery_platform_join: changes<{platform: string}>('store_ps_auth'),
  ps_delivery_platform_set: changes<{platform: string; status: string}>('store_ps_auth'),
  ps_delivery_platform_bind: changes<{platform: string; account: string; password: string}>('store_ps_auth'),
  /** The fees may be taken from the balance. */
  'delivery/empower': changes('store_ps_auth'),

  // Where they fetch the flowers
  'userarea/index': reads<Nothing, SenderAddress[]>({right}),
  'userarea/add': changes<SentAddress>(right),
  'userarea/edit': changes<SentAddress>(right),
  'userarea/del': changes<{id: string}>(right),

  // The shop's own deliverers
  seller_get_store_deliver: reads<Nothing, StoreDeliverer[]>({right: delivererLimit}),
  seller_store_deliver_add: changes<{deliver_user: string; deliver_mobile: string}>('store_ps_user'),
  'seller/store_deliver_delete': changes<{deliver_id: string}>('store_ps_user'),
  'distributor/del': changes<{id: string}>('store_ps_user'),
};
