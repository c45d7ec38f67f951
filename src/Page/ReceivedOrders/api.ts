/*
 * Declares the server calls for a shop's received orders, from assignment and delivery to takeaway
 * platforms and group-buy coupons, with the types of their parameters and answers. Each key is the
 * path of a request; `reads` marks queries and `changes` marks requests that alter something. Most
 * calls carry the seller's right, while accepting, refusing and coupons name other ones. The types
 * are checked at compile time only, so the many optional fields have to be handled where an answer
 * is used.
 */
import {changes, type Nothing, reads} from '../../api/contract';
import type {JumpData} from '../../model/jump';
import type {LimitCode} from '../../model/limits';
import type {Order} from '../../model/order';
import {type Flag, isOn, type Row} from '../../util';
import type {AcceptCheckResult} from '../OrderPool';
import type {GroupBuyCouponInfo, WriteOffRecord} from './coupons/findCoupon';
import type {OrderOutTimeData} from './OrderOutTimeCard';
import type {ReceivedOrder} from './records';
import type {TakeawayOrder} from './takeaway/records';

/**
 * Shared by the calls that name an order by `order_id`. Sending an order and two of the tip calls
 * use `zinquo_order_id` or `zinquo_order_ids` instead and so do not build on it.
 */
interface OrderKey {
  order_id: string;
}
/** Orders that are too old for the usual lists; empty texts set no bound. */
interface HistoryQuery {
  /**
   * Used for the seller's and the buyer's history alike. Either answer may hold its orders under
   * `order_list` or `list`, so a caller has to look at both.
   */
  page: number;
  pagesize: number;
  keyword: string;
  start_time: string;
  end_time: string;
}
/**
 * `reads` takes this inside an options object, `changes` as its first argument. The buyer's
 * history names its own right, and a few general lookups name none.
 */
const right = 'seller';
/** Group-buy coupons and their redemption. */
export const couponLimit: LimitCode[] = ['store_consume_code', 'dy_order'];
/**
 * The same codes wrapped for `reads`; the `changes` calls for coupons pass the bare array.
 */
const coupons = {right: couponLimit};

/** How many orders there are in each group. */
export type ReceiveOrderCounts = Record<string, Flag | undefined>;
/**
 * The counts may come as any `Flag`, and the money is text, so convert them before calculating.
 */
export interface Totals {
  all_count?: Flag;
  all_money?: string;
  about_to_time_out_count?: Flag;
}
/**
 * Arrives one level deeper than other answers, under a `data` field of its own, which may be
 * absent.
 */
export interface WaitingOrders {
  show_txt?: string;
  all_count?: string | number;
}
/**
 * A group and the states that belong to it; a group without `child` has no finer division.
 */
export interface StatusDesc {
  group: Flag;
  desc?: string;
  child?: {state: Flag; desc?: string}[];
}
/**
 * The ids picked from these go back in `reason_ids`, which is a single text and not a list.
 */
export interface BackOrderReason {
  id: string;
  name?: string;
}
/** An order that another shop has taken from this one. */
export interface PassedOn {
  /** '1': it cannot be taken back. */
  type?: string;
  /**
   * Optional like the other fields, because the answer to a successful cancellation has this type
   * too. `refuses` gives '1' for a `type` of '1', which marks the answer as a refusal, and false
   * when `type` is not on.
   */
  alert_title?: string;
  jump_order_id?: string;
}
/**
 * Both fields go back to the server together with the parcel's number when an order is sent by
 * express.
 */
export interface ExpressCompany {
  kd_company: string;
  kd_company_code: string;
}
/**
 * Nothing here is certain to be present, not even the time or the text of a single entry.
 */
export interface ExpressLog {
  kd_company?: string;
  kd_sn?: string;
  list?: {time?: string; context?: string}[];
}
/**
 * The meaning of a scanned code: the fields of a jump within the app, joined by some that only a
 * scan brings.
 */
interface ScannedMeaning extends JumpData {
  type?: string | number;
  store_id?: string;
  randnumber?: string;
}

/** What a shop does with the orders that it has taken. */
export const receivedOrdersApi = {
  seller_new_index: reads<{page: number; pagesize: number; [filter: string]: unknown}, {order_list?: ReceivedOrder[]}>({
    right,
  }),
  seller_new_history_index: reads<HistoryQuery, {order_list?: Order[]; list?: Order[]}>({right}),
  buyer_new_history_index: reads<HistoryQuery, {order_list?: Order[]; list?: Order[]}>({right: 'buyer'}),
  seller_new_count_data: reads<{order_source_type?: string}, ReceiveOrderCounts>({right}),
  seller_new_get_count_money_data: reads<Row, Totals>({right}),
  seller_new_get_no_accept_count: reads<Nothing, {data?: WaitingOrders}>({right}),
  seller_new_get_order_remind: reads<Nothing, OrderOutTimeData>({right}),
  seller_new_get_real_picture: reads<Nothing, Row>({right}),
  seller_new_order_status_desc: reads<Nothing, StatusDesc[]>(),
  seller_show_new: reads<OrderKey, {order_info?: ReceivedOrder}>({right}),
  order_order_remark: changes<OrderKey & {seller_remark: string}>(right),

  // Assigned to the shop
  seller_accept_new: changes<OrderKey & {is_check_wx_follow: number; [grade: string]: unknown}, AcceptCheckResult>(
    'grab_order',
  ),
  seller_refuse_new: changes<
    OrderKey & {other_state_info: string; is_check_wx_follow: number; is_refuse_zd: string; refuse_price?: string},
    {is_recruit_tip?: string}
  >('grab_order'),

  // Given back, or passed on to another shop
  seller_new_back_order_info: reads<OrderKey & {type: string}, {content?: string; reason_list?: BackOrderReason[]}>({
    right,
  }),
  seller_new_back_order: changes<OrderKey & {type: string; reason_ids: string; reason: string; password: string}>(
    right,
  ),
  /** `type` '1': another shop has taken it. */
  seller_new_cancel_order_transfer: changes<OrderKey, PassedOn>(right, {refuses: ({type}) => isOn(type) && type}),
  seller_complain_cancel: changes<OrderKey>(right),

  // On the way and delivered
  seller_get_order_img: reads<
    OrderKey & {is_only_take_photo: string},
    {img_list?: string[]; is_only_take_photo?: unknown}
  >({right}),
  seller_add_order: changes<{
    /**
     * One request serves several ways of sending. The order and the picture are required; which of
     * the optional fields are filled depends on who delivers.
     */
    zinquo_order_id: string;
    goods_img: string;
    dd_order_sn?: string;
    /**
     * Optional separately from the name and the phone number below, so the type does not force a
     * caller to send all three.
     */
    deliver_id?: string;
    deliver_user?: string;
    deliver_mobile?: string;
  }>(right),
  zq_seller_get_kd_list: reads<Nothing, {list?: ExpressCompany[]}>(),
  zq_seller_order_kd_send: changes<OrderKey & {kd_sn: string; kd_company: string; kd_company_code: string}>(right),
  zq_seller_order_kd_log: reads<OrderKey, ExpressLog>({right}),
  delivery_add_tips_balance: changes<{zinquo_order_id: string; tips: string}>(right),
  delivery_add_tips_balance_all: changes<{zinquo_order_ids: string[]; tips: string}>(right),
  ps_delivery_tips_pay: changes<OrderKey & {tips: string}>(right),
  ps_delivery_get_cur_version: reads<Nothing, {now_delivery?: string; inquiry_type?: string}>({right}),
  ps_delivery_is_force_get_location: reads<Nothing, {is_force?: string}>({right}),
  ps_delivery_push_ddelivery: changes<OrderKey & {bd_deliver_id: Flag}>(right),
  seller_confirm: changes<OrderKey>(right),
  seller_confirm_self: changes<OrderKey & {type: number; lat?: string; lng?: string}>(right),
  seller_remind: changes<OrderKey>(right),

  // From takeaway platforms
  'takeaway/order_list': reads<
    {group?: string; type?: string; keyword?: string; curpage: number; pagesize: string},
    {order_list?: TakeawayOrder[]}
  >({right}),
  'takeaway/order_show': reads<OrderKey, TakeawayOrder>({right}),
  'takeaway/accpet_order': changes<OrderKey>(right),
  'takeaway/refused_order': changes<OrderKey>(right),
  'takeaway/order_send': changes<OrderKey>(right),
  'takeaway/order_reply': changes<OrderKey>(right),
  'takeaway/cancel_order': changes<OrderKey>(right),
  'takeaway/transfer_order': changes<OrderKey, OrderKey>(right),
  'takeaway/order_refund': changes<OrderKey & {refund_type: string}>(right),

  // Group-buy coupons
  dy_order_get_order_info: reads<{url?: string; code?: string; type?: string}, GroupBuyCouponInfo>(coupons),
  dy_order_get_order_list: reads<{page: number; size: number; type?: string}, WriteOffRecord[]>(coupons),
  dy_order_verification: changes<
    {code?: string; type?: string; mobile: string; goods_ids: string},
    {order_num?: Flag; order_id?: string}
  >(couponLimit),
  dy_order_cancel_verification: changes<{id: string; type: string}>(couponLimit),

  index_qr_code_decrypt: reads<{qr_code: string}, ScannedMeaning>(),
};
