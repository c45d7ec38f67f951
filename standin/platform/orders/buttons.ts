import {awaitsPhotoReview, type OrderButtonStatus, OrderState, OrderStates} from '../../../src/model/order';
import {callIn, caseOf, SHOP_CALLED} from '../cases/rules';
import {courierOf} from '../delivery/couriers';
import type {Member} from '../members/records';
import {isRelated, world} from '../world';
import {isDone, isInMaking, isMadeElsewhere, passedOn, roadState} from './flow';
import type {Order} from './records';

/** Actions that a received order offers its shop; a flag is true or absent-like false, never text. */
export function buttonsOf(order: Order): OrderButtonStatus {
  const is = (...states: string[]) => states.includes(order.order_state);
  const photos = order.examine_status;
  /** The flowers are still to be made here. */
  const makes = isInMaking(order) && !isMadeElsewhere(order);
  const mayGiveBack = makes && is(OrderState.taken);
  const held = awaitsPhotoReview(order);
  const pickUp = order.receive_way === '2';
  const outside = ['1', '4'].includes(order.sent_by);
  // Flowers that have left the shop are delivered also during an after-sale case.
  const road = roadState(order);
  const isOut = road === OrderState.onTheWay;
  const status = courierOf(order.order_id)?.status ?? 0;
  // After a refund the order is over, but its rider may still be on his way and can be called back.
  const hasRider = outside && (isOut || (is(OrderState.refunded, OrderState.appealDone) && status > 0 && status < 4));
  // From 4 on he has delivered, is bringing the flowers back (20) or has found nobody (8): he cannot be called back any
  // more.
  const rides = hasRider && status < 4;
  const entry = caseOf(order.order_id);
  const blocked = isRelated(order.to_id, order.member_id, 'blocks');
  // A customer who bought in the shop itself is no member.
  const hasReleaser = order.member_id !== '0';
  return {
    if_remark: true,
    if_block: hasReleaser && !blocked,
    if_cancel_block: blocked,
    if_refuse: is(...OrderStates.assigned),
    if_accept: is(...OrderStates.assigned),
    if_print: makes,
    if_send: makes && !held && !pickUp,
    if_store_cancel_order: mayGiveBack && !order.is_jd_dada,
    // Only the outside platform can release the shop from such an order.
    if_apply_chargeback: mayGiveBack && order.is_jd_dada,
    if_order_zd: is(OrderState.taken) && !passedOn(order),
    cancel_order_transfer: is(OrderState.taken) && !!passedOn(order),
    if_submit_examine: makes && photos === '1',
    if_again_submit_examine: makes && photos === '4',
    if_ziti_order: makes && pickUp && !held,
    if_new_remark: is(OrderState.taken, OrderState.onTheWay, OrderState.delivered),
    if_express_detail: OrderStates.sent.includes(road) && order.sent_by === '3',
    if_delivery_detail: hasRider,
    if_confrim: isOut && !outside,
    if_ks_confirm_delivery: false,
    if_add_tips: rides,
    if_cancel_ks_order: rides,
    if_remind: hasReleaser && is(OrderState.delivered),
    if_view_refund_info: is(OrderState.refundAsked, OrderState.refundRefused, OrderState.refunded),
    if_refund: false,
    if_appeal: is(OrderState.refundAsked),
    if_add_voucher: is(OrderState.refundAsked, OrderState.appeal),
    if_view_complain: is(OrderState.appeal, OrderState.appealDone),
    if_complain_success: false,
    if_cancel_complain: is(OrderState.appeal) && !entry?.ruling && callIn(entry)?.title === SHOP_CALLED,
    if_comment: hasReleaser && isDone(order) && !order.shop_review,
    if_view_comment: isDone(order) && !!order.shop_review,
    view_order_edit: openEdit(order) !== undefined,
  };
}

export const openEdit = (order: Order) =>
  world.edits.find(({order_id, status}) => order_id === order.order_id && status === '0');

/** How the releaser stands to the shop that has its order. */
export function releaserFlags(order: Order, viewer: Member) {
  const blocks = isRelated(viewer.member_id, order.to_id, 'blocks');
  const hasShop = !!order.store_id;
  return {if_block: hasShop && !blocks, if_cancel_block: hasShop && blocks, is_member_black: blocks ? '1' : '0'};
}
