/*
 * Declares the calls about orders that go to the mall server, each with the types of what is sent
 * and what comes back. `reads` and `changes` build the entries, and each entry names the right it
 * needs: one for the supplier's orders, one for selling, one for buying. The pages use the keys as
 * paths in `ask` and `write`.
 */
import {changes, type Nothing, reads} from '../../../api/contract';
import {sellingLimit} from '../../../model/limits';
import type {
  BoughtRow,
  HcOrderDetail,
  HcOrderRefundSummary,
  HcSOrderCounts,
  HcSOrderRow,
  HcSOrderStatus,
  OrderFilter,
} from './records';
import type {HcShipPageData} from './ship/records';

const mall = {server: 'mall'} as const;
const orders = 'supplier_order';
/**
 * `reads` takes the right within its options, while `changes` takes it as an argument of its own;
 * so the `of…` objects serve the reads and plain `mall` serves the changes.
 */
const ofOrders = {...mall, right: orders} as const;
const ofSelling = {...mall, right: sellingLimit};
const buying = 'buy_flowers';
const ofBuying = {...mall, right: buying} as const;
type Id = string | number;

/**
 * What both kinds of delivery send alike; `hcs_orders_delivery` and `hcs_orders_cityDelivery` each
 * add the fields that tell who carries the goods.
 */
interface Shipped {
  order_id: Id;
  is_new: 1;
  is_wabill: Id;
  out_of_stock: Id;
  /** By carton, and by goods that were missing: how many. */
  packing_box?: Record<string, Id>;
  out_of_stock_flowers?: Record<string, Id>;
  delivery_vouchers: string;
}

/**
 * A key is also the name its callers write, as in `WriteTo<'hc_order_receive'>`, so it can't be
 * renamed here alone.
 */
export const ordersApi = {
  hcs_orders_orderList: reads<
    Partial<OrderFilter> & {order_state: HcSOrderStatus; sub_state: Id; keyword: string; page: number; size: number},
    {list: HcSOrderRow[]; total: number}
  >(ofOrders),
  hcs_orders_orderCount: reads<Nothing, HcSOrderCounts>(ofOrders),
  /** By its id or its number. */
  hcs_orders_orderDetail: reads<{order_id?: Id; order_sn?: string}, HcOrderDetail & HcSOrderRow>(ofSelling),

  hcs_orders_shipPageData: reads<{order_id: Id}, HcShipPageData>(ofSelling),
  hcs_seller_city_order_getCourierList: reads<
    {order_id: Id},
    {list: {id: string; courier_name: string; courier_mobile: string}[]}
  >(ofOrders),
  hcs_orders_delivery: changes<
    Shipped & {
      /**
       * Freight, waybill number and courier may be left out here, whereas the city delivery below
       * requires its courier and waybill number.
       */
      actual_freight?: Id;
      logistics_company_name: string;
      logistics_company: Id;
      appoint_id: Id;
      waybill_number?: string;
      courier_name?: string;
      courier_mobile?: string;
    }
  >(orders, mall),
  hcs_orders_cityDelivery: changes<Shipped & {courier_id: Id; logistics_company: string; waybill_number: string}>(
    orders,
    mall,
  ),
  hcs_receive_orders_sendOrder: changes<{
    order_id: Id;
    logistics: string;
    logistics_number: string;
    mobile: string;
  }>(sellingLimit, mall),

  /** `tab_index`: 0 all, 1 to pay, 2 to ship, 3 to receive, 4 after-sale. */
  hc_order_list: reads<{tab_index: number; page: number; size: number}, {list: BoughtRow[]; total: number}>(ofBuying),
  hc_order_detail: reads<{order_sn: string}, HcOrderDetail>(ofBuying),
  hc_order_receive: changes<{order_sn: string}>(buying, mall),
  hc_order_refund: changes<
    {order_sn: string; reason: string; amount: string; images: string; indemnity_ratio: string},
    {refund_id: string}
  >(buying, mall),
  hc_order_detail_refund: reads<{order_id: Id}, HcOrderRefundSummary>(ofBuying),
};
