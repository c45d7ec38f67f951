import {sellingLimit} from '../../../model/limits';
import {PushToPage, withLimit} from '../../../navigation';
import {HcOrderType, type HcSOrderRow} from './records';

/** Opens what a supplier sees of an order. */
export function openOrder({order_id = '', order_sn = '', order_type}: HcSOrderRow, callback: () => void): void {
  if (Number(order_type) === HcOrderType.SameCity) PushToPage('HcSameCityOrderDetailPage', {order_sn, callback});
  else PushToPage('HcSOrderDetailPage', {order_id, callback});
}

type Action = (row: HcSOrderRow, callback: () => void) => void;
/** What the server may offer to do with an order or a quote. `callback`: it has changed. */
const actions: Record<string, Action> = {
  toDelivery: ({order_id = '', order_type, goods_type = 1}, callback) =>
    PushToPage('HcSDeliveryGoodsPage', {
      order_id,
      // A flower shop delivers these orders itself.
      deliveryType: [HcOrderType.require, HcOrderType.Surplus].includes(Number(order_type) as 1) ? 1 : 0,
      goodsType: Number(goods_type),
      callback,
    }),
  toRefund: ({refund_id = ''}, callback) => PushToPage('HcSOrderRefundHandlePage', {refund_id, callback}),
  refundDetail: ({refund_id = ''}, callback) => PushToPage('HcSOrderRefundDetailPage', {refund_id, callback}),
  showComment: openOrder,
  toQuote: ({order_id = '', id = '', bidding_bt_type}, callback) =>
    PushToPage('HcPurchaseNeedOfferPage', {order_id, bidding_id: id, bidding_bt_type, callback}),
};
/** Runs one of them, if the account may work on orders. */
export const runAction = (alias: string, row: HcSOrderRow, callback: () => void): void =>
  withLimit(sellingLimit, () => Object.hasOwn(actions, alias) && actions[alias]!(row, callback));
