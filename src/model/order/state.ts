/*
 * Picks the words for an order's state: cases that need a second field come first, then a plain
 * lookup by state code. The first match returns, so the order of the checks matters.
 */
import {awaitsPhotoReview, FlowerAuditStatus, OrderState, OrderType} from './codes';
import {isPickUp} from './delivery';
import type {Order} from './records';

const texts: Record<string, string> = {
  [OrderState.complete]: '信息完整',
  [OrderState.incomplete]: '信息缺失',
  [OrderState.withdrawn]: '已取消',
  [OrderState.imported]: 'API导入',
  [OrderState.toPay]: '待付款',
  [OrderState.open]: '待接单',
  [OrderState.toCooperating]: '待合作店接单',
  [OrderState.toAssigned]: '指定待接收',
  [OrderState.expired]: '已过期',
  [OrderState.taken]: '已接收',
  [OrderState.onTheWay]: '配送中',
  [OrderState.delivered]: '待确认完成',
  [OrderState.finished]: '已完成',
  [OrderState.refundAsked]: '退款中',
  [OrderState.refundRefused]: '不同意退款',
  [OrderState.refunded]: '退款成功',
  [OrderState.appeal]: '申诉中',
  [OrderState.appealDone]: '申诉完成',
  [OrderState.cancelled]: '主动取消',
};
const photoTexts: Record<string, string> = {
  [FlowerAuditStatus.Wait]: '待上传花图',
  [FlowerAuditStatus.Audit]: '待审图',
  [FlowerAuditStatus.Fail]: '审图失败',
};

/** The state of an order in words, as the lists of both sides call it. */
export function stateText(
  order: Pick<Order, 'order_state' | 'order_type' | 'examine_status' | 'deliver_type'>,
): string {
  // As text, a numeric code finds its entry too.
  const state = String(order.order_state);
  // Stands before the pick-up check, so a pick-up order still under photo review shows the review.
  // Each status that awaitsPhotoReview accepts needs an entry in photoTexts, as the "!" would let
  // undefined through.
  if (state === OrderState.taken && awaitsPhotoReview(order)) return photoTexts[String(order.examine_status)]!;
  if (state === OrderState.taken && isPickUp(order)) return '待自提';
  if (state === OrderState.open && String(order.order_type) === OrderType.Price) return '待报价';
  return texts[state] ?? '';
}
