/*
 * Declares the endpoints for released orders: what each one takes, what it answers and which right
 * it needs. The keys are the very paths that `ask` and the `path` of a `Write` name, so renaming
 * one here changes the request. `reads` takes its right inside an object, `changes` takes it bare,
 * with further options such as `refuses` after it. Most changes belong to the buyer, but agreeing
 * to or refusing a wished change belongs to the seller.
 */
import {changes, type Nothing, reads} from '../../api/contract';
import {orderLimit, payingLimit} from '../../model/limits';
import type {StoredOrder} from '../../model/order';
import type {PayOrderRef} from '../../services/OutsidePayment';
import type {Flag, Row} from '../../util';
import type {DetailRecord} from '../OrderDetail';
import type {Counts} from './list/groups';
import type {OrderEditDetail, OrderEditRow} from './modify/edits';
import type {ReleasedOrder} from './records';
import type {OrderWithStores} from './stores/SelectStoreModal';

/**
 * The least that a request about one order needs; endpoints that take more intersect it with their
 * own fields.
 */
interface OrderKey {
  order_id: string;
}
/**
 * Rows of the two lists carry these fields on top of the order; both are optional, so a reader has
 * to cope without them.
 */
interface ListedOrder extends ReleasedOrder {
  receive_mobile?: string;
  add_time?: Flag;
}
/** To see the orders that one has placed, or passed on. */
const ofPlacers = {right: payingLimit};
/**
 * `as const` keeps the literal type 'buyer'; without it the property would widen to `string`.
 */
const released = {right: 'buyer'} as const;
/**
 * The same right in the bare form that `changes` takes.
 */
const right = 'buyer';

/** What a member does with the orders that it has released. */
export const releasedOrdersApi = {
  buyer_new_index: reads<{page: number; [filter: string]: unknown}, {list?: ListedOrder[]}>(ofPlacers),
  /** Those that are not published yet. */
  buyer_new_list: reads<{page: number; [filter: string]: unknown}, {list?: ListedOrder[]}>(ofPlacers),
  buyer_new_order_count: reads<{account_id?: string; order_source_type?: string}, Counts & {pending_count?: Flag}>(
    released,
  ),
  buyer_new_get_order_count: reads<{group: string}, Counts>(released),
  buyer_show: reads<OrderKey, DetailRecord & Omit<OrderWithStores, 'order_info'>>(ofPlacers),
  buyer_show_new: reads<{order_id?: string}, {order_info?: StoredOrder}>(ofPlacers),

  buyer_cans_edit: changes<OrderKey>(right),
  ordlist_delete_orde: changes<OrderKey>(right),
  buyer_cancel: changes<OrderKey & {refund_reason: string}>(right),
  buyer_remind_receive: changes<OrderKey>(right),
  buyer_remind_delivery: changes<OrderKey>(right),
  buyer_new_order_notice: changes<OrderKey>(right),
  buyer_cancel_refund: changes<OrderKey>(right),
  buyer_complain_cancel: changes<OrderKey>(right),
  buyer_new_edit_card: changes<OrderKey & {card_content: string}>(right),
  buyer_new_tbnew_release_order_send: changes<OrderKey & {deliver_user: string; deliver_mobile: string}>(right),
  buyer_order_receive: changes<OrderKey>(right),

  // Orders of outside shops
  buyer_new_create_vg_order: changes<{three_order_sn: string}>(right),
  buyer_new_get_ptl_open: reads<Nothing, {is_open?: string}>(released),
  buyer_new_set_ptl_open: changes<{is_close: number}>(right),

  // Paying
  /** `return_status` '0': paid. */
  buyer_payment: changes<OrderKey & {password?: string}, {return_status?: Flag}>(payingLimit, {
    // An empty result means not refused. Both '0' and 0 give '', a status of 1 is handed back as
    // the reason, and an answer without any status gives 'missing', so that it is not taken for a
    // payment. The `??` is needed for that last case, because undefined would carry no reason.
    refuses: ({return_status}) => (String(return_status) === '0' ? '' : (return_status ?? 'missing')),
  }),
  buyer_payment_order: changes<OrderKey & {pay_type?: string}, PayOrderRef>(payingLimit),
  buyer_add_price: changes<OrderKey & {add_amount: Flag; pay_way?: Flag}, PayOrderRef>(right),
  buyer_select_store_price: changes<{priceid?: string}, {return_status?: Flag}>(right),
  buyer_select_store_price_three_pay: changes<{priceid?: string; pay_type?: Flag}, PayOrderRef>(right),

  // Wishes to change an order
  order_edit_list: reads<
    {page: number; pagesize: number; state: string; keyword: string; edit_type: string},
    {list?: OrderEditRow[]}
  >({right: orderLimit}),
  order_edit_detail: reads<{edit_id: string; type: string}, OrderEditDetail>({right: orderLimit}),
  order_edit_get_edit_num: reads<{edit_type: string}, Row>({right: orderLimit}),
  order_edit_edit: changes<OrderKey & {[field: string]: unknown}>(right),
  order_edit_withdraw: changes<{edit_id: string}>(right),
  order_edit_agree: changes<{edit_id: string; agree_key: string}>('seller'),
  order_edit_refuse: changes<{edit_id: string; refuse_msg: string; other_msg: string}>('seller'),
};
