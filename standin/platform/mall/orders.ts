/*
 * Builds the rows, counts and details of the seller's order pages from stored orders and quotes. A
 * list request names a tab and perhaps a part of it; the matching records become rows, which are
 * then narrowed by the search fields and cut into a page. The tab of an order is not stored but
 * derived from its state, an open after-sale case and a missing review. The counts are taken from
 * the same rows as the lists.
 */
import type {ordersApi} from '../../../src/Page/Supplier/orders/api';
import {type HcSOrderButton, type HcSOrderRow, HcSOrderStatus} from '../../../src/Page/Supplier/orders/records';
import {type Call, done, type HandlersOf, need, page} from '../answers';
import type {Member} from '../members/records';
import {cents, yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {now, startOfDay, world} from '../world';
import {awaitsReview, findMallOrder, openRefundOf} from './orderFlow';
import type {MallOrder} from './orderRecords';
import {goodsPrice, listedGoods, missingGoods, orderDetail, refundOf, refundText, stateText} from './orderViews';
import {findRequirement, nextQuote, quoteState, quotesOf, quoteTotal} from './quoteFlow';
import type {Quote} from './quoteRecords';
import {sellerName, sellerPicture} from './stalls';

/**
 * Latest payment first. The filter makes a new array, so sorting leaves world.mall_orders as it
 * is. A member without a supplier_id gets no orders, instead of those that have none either.
 */
const ordersOf = ({supplier_id}: Member) =>
  world.mall_orders
    .filter(order => supplier_id && order.supplier_id === supplier_id)
    .sort((a, b) => b.paid_at - a.paid_at);
/** An order that whoever asks has sold; refuses others. */
export function ownOrder({me, text}: Call): MallOrder {
  const order = findMallOrder(text('order_id') || text('order_sn'));
  // An order that is not found has no seller_id and fails the same comparison, so unknown orders
  // and other sellers' orders get one message.
  need(order?.seller_id === me.member_id, '订单不存在');
  return order;
}

/** Where an order stands now; '' once nothing remains to be done. */
export function tabOf(order: MallOrder): HcSOrderStatus {
  // An open case goes before the order's own state, so an order still to be sent leaves that tab
  // while the case lasts.
  if (openRefundOf(order)) return HcSOrderStatus.Refund;
  // There is nothing to do before its group has formed.
  if (order.order_state === '2' && order.is_forming) return HcSOrderStatus.All;
  // Every state but '5' serves as the tab's value unchanged. A finished order stays in a tab only
  // while its review is awaited.
  if (order.order_state !== '5') return order.order_state as HcSOrderStatus;
  return awaitsReview(order) ? HcSOrderStatus.Evaluate : HcSOrderStatus.All;
}
/** The parts of the tabs, by the value that the app sends. */
const isBrought = ({way}: MallOrder) => way !== 'pickup';
/**
 * The exact opposite of isBrought, so the two parts add up to the whole tab.
 */
const isFetched = ({way}: MallOrder) => way === 'pickup';
const parts: Record<string, Record<string, (order: MallOrder) => boolean>> = {
  [HcSOrderStatus.WaitDelivery]: {1: isBrought, 2: isFetched},
};

/** The orders of a tab. After-sale shows what is under way; its parts are the states of a case, the settled ones too. */
function ordersIn(me: Member, tab: string, part: string): MallOrder[] {
  // With a part, settled cases count as well; without one, Refund goes through tabOf and shows
  // open cases alone. The parts can therefore add up to more than the tab.
  const all = ordersOf(me);
  if (tab === HcSOrderStatus.All) return all;
  if (tab === HcSOrderStatus.Refund && part) return all.filter(order => refundOf(order)?.state === part);
  // A part that has no entry in parts leaves the tab whole instead of emptying it.
  const fits = parts[tab]?.[part] ?? (() => true);
  return all.filter(order => tabOf(order) === tab && fits(order));
}
const button = (alias: string, title: string, style = 'B'): HcSOrderButton => ({alias, title, style});
function buttonsOf(order: MallOrder): HcSOrderButton[] {
  const refund = refundOf(order);
  const toDetail = button('refundDetail', '售后详情', 'A');
  // An open case replaces the buttons of the order's state. Only a case in state '1' waits for the
  // supplier's decision.
  if (openRefundOf(order)) return refund?.state === '1' ? [toDetail, button('toRefund', '处理退款')] : [toDetail];
  if (order.order_state === '5') {
    if (order.refunded) return refund ? [toDetail] : [];
    return [button('showComment', awaitsReview(order) ? '查看详情' : '查看评价', 'A')];
  }
  // Asks tabOf and not order_state, because an order whose group is still forming is in state '2'
  // too and must not offer delivery yet.
  return tabOf(order) === HcSOrderStatus.WaitDelivery && isBrought(order) ? [button('toDelivery', '立即发货')] : [];
}

/** 3 is the supplier's turn in an after-sale case; the others only tell where the order stands. */
const codeOf = (order: MallOrder) => {
  const refund = openRefundOf(order);
  // An order in state '2' gives 1; with an open case in state '1' it gives 3, with one in another
  // state 4. States other than '2' and '3' give 5.
  return refund ? (refund.state === '1' ? 3 : 4) : ({2: 1, 3: 2}[order.order_state] ?? 5);
};
function orderRow(order: MallOrder): HcSOrderRow {
  // The countdown needs an open case in state '1' and stops at 0 once the deadline has passed. The
  // refund_id comes from refundOf instead, so a settled case keeps its link.
  const refund = openRefundOf(order);
  return {
    order_id: order.order_id,
    order_sn: order.order_sn,
    order_type: order.order_type,
    order_state: codeOf(order),
    order_state_string: stateText(order),
    consignee_name: order.receiver.name,
    buyer_avatar: sellerPicture(order.member_id),
    order_goods: listedGoods(order),
    total_goods_pay_price: goodsPrice(order),
    add_time: order.paid_at,
    refund_id: refundOf(order)?.refund_id ?? '',
    order_refund_txt: refundText(order),
    order_refund_auto_time: refund?.state === '1' ? Math.max(0, refund.deadline - now()) : 0,
    is_group_order: order.group_purchase_id ? 1 : 0,
    button_new: buttonsOf(order),
    refund_goods: missingGoods(order),
  };
}

/**
 * Gives a quote the shape of an order row, so that the same narrowing and paging serve both. It
 * has no order_sn, so a keyword can match its goods' names only.
 */
function quoteRow(quote: Quote): HcSOrderRow {
  const requirement = findRequirement(quote.order_id)!;
  const {status, text, reason} = quoteState(quote);
  const next = nextQuote(requirement, quote);
  return {
    id: quote.bidding_id,
    order_id: quote.order_id,
    order_type: 1,
    order_state_string: status === 1 ? '报价中' : '报价失败',
    consignee_name: sellerName(requirement.member_id),
    buyer_avatar: sellerPicture(requirement.member_id),
    order_goods: requirement.goods.map(({name, picture, count}) => ({
      goods_name: name,
      goods_image: pictureUrl(picture),
      goods_number: count,
    })),
    total_goods_pay_price: yuan(quoteTotal(requirement, {...quote, freight: 0})),
    add_time: quote.time,
    bidding_status: status,
    bidding_fail_reason: status === 2 ? reason || text : '',
    button: next ? [button('toQuote', next === 2 ? '修改报价' : '重新报价')] : [],
  };
}

/** What the drawer and the search field leave of a list. */
function narrowed(call: Call, rows: HcSOrderRow[]): HcSOrderRow[] {
  const {text, number} = call;
  const [keyword, type, most, days] = [text('keyword'), text('order_type'), text('max_price'), number('days')];
  // For 7 days the limit is startOfDay(-6), for one day startOfDay(0).
  const since = days ? startOfDay(1 - days) : 0;
  return rows.filter(row => {
    const amount = cents(row.total_goods_pay_price);
    // The line break keeps a keyword from matching across the end of one name and the start of the
    // next.
    const words = [row.order_sn, ...(row.order_goods ?? []).map(({goods_name}) => goods_name)].join('\n');
    return (
      words.includes(keyword) &&
      (!type || String(row.order_type) === type) &&
      amount >= cents(text('min_price')) &&
      (!most || amount <= cents(most)) &&
      (row.add_time ?? 0) >= since
    );
  });
}
function rowsIn(me: Member, tab: string, part: string): HcSOrderRow[] {
  if (tab !== HcSOrderStatus.HadQuotation) return ordersIn(me, tab, part).map(orderRow);
  // An empty part or '0' lets all quotes through, since Number gives 0 for both.
  return quotesOf(me)
    .map(quoteRow)
    .filter(({bidding_status}) => !Number(part) || String(bidding_status) === part);
}

/** How many rows stand in each tab, for all who show it. */
export function countOrders(me: Member) {
  // Counts the rows before any search narrows them, so a number always agrees with its unfiltered
  // tab.
  const count = (tab: string, part = '') => rowsIn(me, tab, part).length;
  const {HadQuotation, WaitDelivery, WaitReceive, Refund, Evaluate} = HcSOrderStatus;
  return {
    bidding_nums: count(HadQuotation),
    wait_send_nums: count(WaitDelivery),
    wait_recv_nums: count(WaitReceive),
    refund_nums: count(Refund),
    wait_comment: count(Evaluate),
    supplier_in_nums: count(Refund, '1'),
    supplier_deal_nums: count(Refund, '2'),
    arbitration_nums: count(Refund, '4'),
    wait_delivery_nums: count(WaitDelivery, '1'),
    wait_ziti_nums: count(WaitDelivery, '2'),
  };
}

/** A wholesaler's orders. */
export const supplierOrderHandlers: HandlersOf<typeof ordersApi> = {
  hcs_orders_orderList(call) {
    const {me, text} = call;
    // Rows are narrowed before they are paged; filtering a page already cut would leave it short.
    need(me.supplier_id, '请先开通批发商店铺');
    return done(page(call, narrowed(call, rowsIn(me, text('order_state'), text('sub_state')))));
  },
  hcs_orders_orderCount: ({me}) => done(countOrders(me)),
  hcs_orders_orderDetail(call) {
    const order = ownOrder(call);
    // Where both have a field, the one from orderDetail wins.
    return done({...orderRow(order), ...orderDetail(order)});
  },
};
