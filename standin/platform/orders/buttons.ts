import type {OrderButtonStatus} from '../../../src/model/order';
import type {Member} from '../records/members';
import type {Order} from '../records/orders';
import {isRelated, world} from '../world';
import {passedOn} from './flow';

/** Actions that a received order offers its shop; a flag is true or absent-like false, never text. */
export function buttonsOf(order: Order): OrderButtonStatus {
  const is = (...states: string[]) => states.includes(order.order_state);
  const photos = order.examine_status;
  const held = ['1', '2', '4'].includes(photos);
  const pickUp = order.receive_way === '2';
  const outside = ['1', '4'].includes(order.sent_by);
  const blocked = isRelated(order.to_id, order.member_id, 'blocks');
  return {
    if_remark: true,
    if_block: !blocked,
    if_cancel_block: blocked,
    if_refuse: is('45', '50'),
    if_accept: is('45', '50'),
    if_print: is('55'),
    if_send: is('55') && !held && !pickUp,
    if_store_cancel_order: is('55') && !order.is_jd_dada,
    // Only the outside platform can release the shop from such an order.
    if_apply_chargeback: is('55') && order.is_jd_dada,
    if_order_zd: is('55') && !passedOn(order),
    cancel_order_transfer: is('55') && !!passedOn(order),
    if_submit_examine: is('55') && photos === '1',
    if_again_submit_examine: is('55') && photos === '4',
    if_ziti_order: is('55') && pickUp && !held,
    if_new_remark: is('55', '60', '70'),
    if_express_detail: is('60', '70', '80') && order.sent_by === '3',
    if_delivery_detail: is('60') && outside,
    if_confrim: is('60') && !outside,
    if_ks_confirm_delivery: false,
    if_add_tips: is('60') && outside,
    if_cancel_ks_order: is('60') && outside,
    if_remind: is('70'),
    if_view_refund_info: is('5', '6', '7'),
    if_refund: false,
    if_appeal: is('5'),
    if_add_voucher: is('5', '11'),
    if_view_complain: is('11', '12'),
    if_complain_success: false,
    if_cancel_complain: is('11'),
    if_comment: is('80') && !order.shop_review,
    if_view_comment: is('80') && !!order.shop_review,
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
