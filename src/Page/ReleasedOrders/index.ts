// What other areas use of the released orders.

export {ReleasedOrderActions} from './actions/ReleasedOrderActions';
export {ReleaseOrderActionRow} from './actions/ReleaseOrderActionRow';
export {releasedActions} from './actions/releasedActions';
/** One released order; the lists of history and invoices show it too. */
export {ReleaseOrderItem} from './card/ReleaseOrderItem';
export {PlaceOrderPayModal} from './pay/PlaceOrderPayModal';
export {endWords, type PayOrderRequest, PayOrderType, type QuotingStore} from './pay/payOrder';
export type {ReleasedOrder} from './records';
export type {StoreOfOrder} from './stores/StoreRow';
