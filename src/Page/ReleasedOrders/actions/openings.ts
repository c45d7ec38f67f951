/*
 * Maps action titles to the screens that carry them out. `ReleasedOrderActions.run` comes here
 * when the action has no obstacle and no entry in `writes`, and passes the order with a function
 * that reads that one order again. The entries hand this function to the screen as its callback.
 */
import {DeliverType} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import type {ReleasedOrder} from '../records';
import type {ReleasedActionTitle} from './releasedActions';

type Open = (order: ReleasedOrder, reload: () => void) => void;

/**
 * Curried, so that both refund titles share one screen and differ just in `isEdit`. Through `run`,
 * `have_refund_num` is above 0 here, because `releasedActions` gives a `why` otherwise.
 */
const applyRefund =
  (isEdit: boolean): Open =>
  ({order_id, have_refund_num}, callback) =>
    PushToPage('ApplyRefundPage', {order_id, haveRefundNum: Number(have_refund_num), isEdit, callback});

/** Actions that are a screen of their own; what it reports back reads the orders again. */
export const openings: Partial<Record<ReleasedActionTitle, Open>> = {
  再来一单: ({order_id}, callback) => PushToPage('PlaceOrderPage', {inputInfo: {orderType: 2, order_id}, callback}),
  审核花图: ({order_id}, callback) => PushToPage('FlowerPhotoExaminePage', {order_id, callback}),
  申请售后: applyRefund(false),
  修改申请: applyRefund(true),
  上传凭证: ({order_id, order_state}, callback) =>
    PushToPage('OrderListUploadEvidencePage', {type: '1', order_id, order_state, callback}),
  // `is_first_refund` is '0' from the second refund on: a `refund_num` of '2' gives '0', while '1'
  // or a missing number gives '1', since NaN > 1 is false.
  售后详情: ({order_id, refund_num}, callback) =>
    PushToPage('NewOrderRefundDetailPage', {
      order_id,
      is_xiadanfang: '1',
      is_first_refund: Number(refund_num) > 1 ? '0' : '1',
      callback,
    }),
  订单跟进: ({order_id}, callback) => PushToPage('ReceiveOrderRemarkPage', {order_id, isReceive: '0', callback}),
  // `deliver_type` is turned into a string before comparing, so 3 and '3' would count alike. The
  // table in `releasedActions` offers this title for courier and platform deliveries, so the
  // second screen gets the courier ones.
  配送详情: ({order_id, deliver_type}, callback) =>
    PushToPage(String(deliver_type) === DeliverType.platform ? 'ThirdDeliveryDetailPage' : 'SendDetailPage', {
      order_id,
      callback,
    }),
  去评价: (order, callback) => PushToPage('ReleaseCommentPage', {order, callback}),
};
