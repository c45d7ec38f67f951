/*
 * Names the server calls of the order pool and ties each to the type of what it sends and what
 * comes back, so that a wrong field fails when compiling. Entries built with `reads` fetch, those
 * built with `changes` alter something, and many carry the limit a shop must meet for them. The
 * keys double as the names of the calls, which is why one of them holds a slash and needs quotes.
 */
import {changes, type Nothing, reads} from '../../api/contract';
import type {LimitCode} from '../../model/limits';
import type {Flag, Row} from '../../util';
import type {DetailOrder} from '../OrderDetail';
import type {MapOrder} from './map/MapReceiveOrderCard';
import type {SelectedStoreRecord} from './modals/SelectedStoreLostModal';
import type {AcceptCheckResult, PoolListData} from './records';
import type {ClaimedDeduction, RebateRedPacket, RebateTaskInfo} from './subsidy/records';
import type {QuoteValidityPreset} from './validity';

interface OrderKey {
  order_id: string;
}
/**
 * The index signature lets further filters such as `order_type` or `min_status` through without
 * naming them here. It also forces every value to be text, so numbers have to be turned into
 * strings before the query is built.
 */
interface PoolQuery {
  type: string;
  o: string;
  x_axis: string;
  y_axis: string;
  [filter: string]: string;
}
/** What the shop earns by subsidies. */
export const rebateLimit: LimitCode[] = ['grab_order', 'finance'];
/**
 * `reads` takes its limit inside an object, `changes` takes it bare. That is why the limit for
 * subsidies is wrapped here, while `right` below serves both forms: as `{right}` and as `right`.
 */
const rebates = {right: rebateLimit};
const right = 'grab_order';

/**
 * All fields are optional, so an answer without any of them still fits the type and callers have
 * to cope with each being absent.
 */
export interface UnpaidOrders {
  erp_pay_order_status?: Flag;
  pay_url?: string;
  msg?: string;
}
export interface RebateWinner {
  title?: string;
}
export interface ClaimRecord {
  id?: string;
  title: string;
  get_time: string;
  get_money: string;
  desc_txt?: string;
}

/** Orders that wait for a shop. Whoever is logged in sees them; names and numbers come with the order. */
export const orderPoolApi = {
  ordlist_list: reads<PoolQuery, PoolListData>(),
  ordlist_tab_count: reads<Nothing, Row>(),
  'ordlist/map_order_list': reads<
    {lng: string; lat: string; map_type: string; goods_type: string; gourp: string; date: string; distance: string},
    {order_list?: MapOrder[]}
  >(),
  ordlist_show: reads<OrderKey & {store_auth_version: string}, DetailOrder>(),
  ordlist_no_accept: changes<OrderKey & {reason: string}>(right),
  ordlist_cancel_no_accept: changes<{order_id?: string}>(right),
  special_get_good_store_qualification: reads<Nothing, SelectedStoreRecord>(),

  // Taking an order
  ordlist_check_erp_no_pay: reads<Nothing, UnpaidOrders>({right}),
  ordlist_accept_queue: changes<
    OrderKey & {is_open_city_accept: string; is_check_wx_follow: number},
    {receipttime?: Flag; [field: string]: unknown}
  >(right),
  ordlist_accept_check: changes<
    OrderKey & {is_open_city_accept: string; is_get_hc_deduction: number; [grade: string]: unknown},
    AcceptCheckResult
  >(right),

  // Quoting for it
  order_add_price: changes<
    OrderKey & {
      price: string;
      expire_hour: string;
      expire_minute: string;
      /**
       * Text here, whereas `ordlist_accept_queue` takes the field of the same name as a number; a
       * value can't be passed from one call to the other unchanged.
       */
      is_check_wx_follow: string;
      is_open_city_accept: string;
    }
  >(right),
  my_price_delete: changes<{bid_id: string}>(right),
  my_price_addprice_timeout_list: reads<Nothing, QuoteValidityPreset[]>(),
  my_price_save_addprice_timeout: changes<{is_default: string; id: string; expire_hour: string; expire_minute: string}>(
    'store_addprice_timeout',
  ),
  my_price_del_addprice_timeout: changes<{id: string}>('store_addprice_timeout'),

  // Subsidies
  new_rebate_get_rebate: reads<Nothing, {is_open_rebate?: Flag}>(),
  new_rebate_get_task_info: reads<Nothing, RebateTaskInfo & {total_red_money?: string; accept_again?: Flag}>(rebates),
  new_rebate_get_red_list: reads<{page: number; size: number}, {list?: ClaimRecord[]}>(rebates),
  new_rebate_red_list: reads<Nothing, RebateRedPacket[]>(rebates),
  new_rebate_get_top_red_list: reads<Nothing, {list?: RebateWinner[]}>(),
  new_rebate_get_red_packet: changes<{task_ids: string}>(right),
  ordlist_accept_hc_deduction: changes<OrderKey, {hc_deduction_info?: ClaimedDeduction}>(right),
};
