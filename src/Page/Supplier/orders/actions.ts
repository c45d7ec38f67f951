import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {sellingLimit} from '../../../model/limits';
import {PushToPage, withLimit} from '../../../navigation';
import {fresh} from '../fresh';
import {bindType} from '../quotes/offer';
import {HcOrderType, type HcSOrderRow, QUOTE_FAILED} from './records';

/** Opens what a supplier sees of an order. */
export function openOrder({order_id = '', order_sn = '', order_type}: HcSOrderRow, callback: () => void): void {
  if (Number(order_type) === HcOrderType.SameCity) PushToPage('HcSameCityOrderDetailPage', {order_sn, callback});
  else PushToPage('HcSOrderDetailPage', {order_id, callback});
}

type Action = (row: HcSOrderRow, callback: () => void) => unknown;
/** What the server may offer to do with an order or a quote. `callback`: it has changed. */
const actions: Record<string, Action> = {
  async toDelivery({order_id = '', order_type}, callback) {
    // Flowers and consumables leave by forms of their own, and only the whole order tells what it is.
    const order = await fresh(behindHud(ask('hcs_orders_orderDetail', {order_id})));
    if (!order) return;
    PushToPage('HcSDeliveryGoodsPage', {
      order_id,
      // A flower shop delivers these orders itself.
      deliveryType: [HcOrderType.require, HcOrderType.Surplus].includes(Number(order_type) as 1) ? 1 : 0,
      goodsType: Number(order.goods_type ?? 1),
      callback,
    });
  },
  toRefund: ({refund_id = ''}, callback) => PushToPage('HcSOrderRefundHandlePage', {refund_id, callback}),
  refundDetail: ({refund_id = ''}, callback) => PushToPage('HcSOrderRefundDetailPage', {refund_id, callback}),
  showComment: openOrder,
  toQuote: ({order_id = '', id = '', bidding_status}, callback) =>
    PushToPage('HcPurchaseNeedOfferPage', {
      order_id,
      bidding_id: id,
      // One that came to nothing is followed by another; one that runs is changed.
      bidding_bt_type: Number(bidding_status) === QUOTE_FAILED ? bindType.RETRY : bindType.EDIT,
      callback,
    }),
};
/** Runs one of them, if the account may work on orders. */
export const runAction = (alias: string, row: HcSOrderRow, callback: () => void): void =>
  withLimit(sellingLimit, () => void (Object.hasOwn(actions, alias) && actions[alias]!(row, callback)));
