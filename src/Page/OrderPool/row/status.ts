import {OrderState, OrderType} from '../../../model/order';
import {isOff, isOn} from '../../../util';
import {ItemAction, OrderPageType, OrderReceiveType, QuoteLoseStatus} from '../codes';
import type {PoolOrder} from '../records';

export const isOpenOrder = ({order_state}: PoolOrder) => String(order_state) === OrderState.open;
export const isQuoteOrder = ({order_type}: PoolOrder) => String(order_type) === OrderType.Price;
/** This shop has named a price and waits for the answer. */
export const hasRunningQuote = ({is_quote, quote_status}: PoolOrder) => isOn(is_quote) && isOff(quote_status);

/** How an order of the pool stands. */
export function orderStatusText(order: PoolOrder, isExpired: boolean): string {
  if (isQuoteOrder(order)) return '等待报价';
  if (hasRunningQuote(order)) return '报价中';
  if (!isOpenOrder(order)) return '已被抢';
  return isExpired ? '订单已过期' : '等待抢单';
}

/** How a quote of the shop came out; a lost one with the reason. */
export function quoteStatus(
  order: PoolOrder,
  outcome: OrderReceiveType,
  isExpired: boolean,
): {text: string; lose?: QuoteLoseStatus} {
  if (outcome === OrderReceiveType.UnderWay) return {text: '报价中'};
  if (outcome === OrderReceiveType.Received) return {text: '已接单'};
  if ((Number(order.order_state) || 0) >= 55) return {text: '已被抢', lose: QuoteLoseStatus.Lose_HasReceived};
  if (isExpired) return {text: '订单过期', lose: QuoteLoseStatus.Lose_Expired};
  return {text: isOn(order.quote_is_overdue) ? '报价过期' : '已取消报价', lose: QuoteLoseStatus.Lose_OfferPrice};
}

export const LOW_PRICE = '此订单低于当前地区平均转单价格，请谨慎接单。';

/** What the shop must know before it looks at the price. */
export function orderNotices(order: PoolOrder): string[] {
  return [
    order.examine_desc,
    isOn(order.is_low_price) && !isQuoteOrder(order) && LOW_PRICE,
    isOn(order.is_jd_dada) &&
      '此订单是京东自营订单，接单后只能使用达达进行配送，若未使用达达配送造成的订单售后问题，将由接单方全部承担。',
  ].filter((text): text is string => !!text);
}

/** A row's button, the main one last. */
export interface RowButton {
  text: string;
  action: ItemAction;
}
const button = (text: string, action: ItemAction): RowButton => ({text, action});
export const quotedButtons = [
  button('取消报价', ItemAction.CancelOfferPrice),
  button('修改报价', ItemAction.ModifyOfferPrice),
];
export const assignedButtons = [button('拒绝', ItemAction.Reject), button('接单', ItemAction.Receive)];

/** What the shop can do with a row; nothing with an order that is taken, lapsed or lost. */
export function rowButtons(
  order: PoolOrder,
  pageType: OrderPageType,
  isExpired: boolean,
  outcome: OrderReceiveType = OrderReceiveType.UnderWay,
): RowButton[] {
  if (outcome !== OrderReceiveType.UnderWay || isExpired) return [];
  if (pageType === OrderPageType.MyAssign) return assignedButtons;
  if (!isOpenOrder(order)) return [];
  if (hasRunningQuote(order) || pageType === OrderPageType.OfferPrice) return quotedButtons;
  return isQuoteOrder(order) ? [button('立即报价', ItemAction.OfferPrice)] : [button('立即抢单', ItemAction.Receive)];
}

/** The order's time is over, though the server may still list it as open. */
export const hasExpired = (order: PoolOrder) =>
  isOpenOrder(order) && Number(order.expired_time) > 0 && Number(order.expired_time) * 1000 <= Date.now();
