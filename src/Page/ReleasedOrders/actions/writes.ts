/*
 * Describes requests as plain `Write` objects; nothing is sent from here.
 * `ReleasedOrderActions.send` adds the order's name, the reload and the handlers, and spreads the
 * object last, so a field set here would win over those. The entries of `writes` need nothing but
 * the order and start straight from the button, while the functions below it take what the
 * releaser entered or chose first. `confirmReceipt` names no success text; its `made` looks the
 * order up and compares its state with finished.
 */
import type {Write} from '../../../Component/screen/Writer';
import {toast} from '../../../host/toast';
import {OrderState, OrderType} from '../../../model/order';
import {resetPayPassword} from '../../../services/payment';
import {shows} from '../../../services/proof';
import type {ReleasedOrder} from '../records';
import type {ReleasedActionTitle} from './releasedActions';

/**
 * Compared as a string, because the type may arrive as a number.
 */
const isChannel = ({order_type}: ReleasedOrder) => String(order_type) === OrderType.Channel;

/** Actions that are one request, with a question where something ends. */
export const writes: Partial<Record<ReleasedActionTitle, (order: ReleasedOrder) => Write>> = {
  // Channel orders are withdrawn through another endpoint than the rest. This title is among the
  // `endings` of `ReleasedOrderActions`, so the screen's `left` is passed along as `done`.
  取消发布: order => ({
    path: isChannel(order) ? 'buyer_cans_edit' : 'ordlist_delete_orde',
    params: {order_id: order.order_id},
    question: '取消后该订单不会发布给花店，是否确认取消发布？',
    cover: true,
    says: () => '已取消发布',
    fails: '操作失败',
  }),
  // `silence` covers a request without an answer: the reminder may have reached the shop, so
  // neither success nor failure can be claimed.
  提醒接单: ({order_id}) => ({
    path: 'buyer_remind_receive',
    params: {order_id},
    cover: true,
    says: () => '已提醒接单',
    fails: '操作失败',
    silence: '网络不稳定，没有收到结果，花店可能已收到提醒',
  }),
  提醒发货: ({order_id}) => ({
    path: 'buyer_remind_delivery',
    params: {order_id},
    cover: true,
    says: () => '已提醒发货',
    fails: '操作失败',
  }),
  再次推送: ({order_id}) => ({
    path: 'buyer_new_order_notice',
    params: {order_id},
    says: () => '已推送',
    fails: '推送失败',
  }),
  取消申请: ({order_id}) => ({
    path: 'buyer_cancel_refund',
    params: {order_id},
    question: '是否确认取消售后申请？',
    cover: '取消申请中',
    says: () => '已取消申请',
    fails: '操作失败',
  }),
  撤销申诉: ({order_id}) => ({
    path: 'buyer_complain_cancel',
    params: {order_id},
    question: {title: '撤销申诉', text: '是否确认撤销申诉？'},
    cover: '撤销申诉中',
    says: () => '已撤销申诉',
    fails: '撤销申诉失败',
  }),
  // Goes by `order_sn`, sent as `three_order_sn`, and not by `order_id` like the other entries.
  // Since a fee may be taken, the text for a missing answer sends the member to the transactions
  // first, before a second try could cost again.
  补打面单: ({order_sn = ''}) => ({
    path: 'buyer_new_create_vg_order',
    params: {three_order_sn: order_sn},
    question: '将为该订单补打Velgard物流面单，可能从Zinquo余额代扣2元服务费用，是否继续？',
    says: () => '已补打Velgard物流面单',
    fails: '补打Velgard物流面单失败',
    silence: '网络不稳定，没有收到结果，请先到交易明细查看是否已扣费',
  }),
};

/**
 * Has no `question`, because `ReleasedOrderActions.cancel` lets the releaser pick a reason first
 * and sends nothing without one.
 */
export const cancelOrder = ({order_id}: ReleasedOrder, refund_reason: string): Write => ({
  path: 'buyer_cancel',
  params: {order_id, refund_reason},
  cover: true,
  says: () => '订单取消成功',
  fails: '操作失败',
});
/**
 * The caller skips this only when the dialog gives undefined, so a card emptied on purpose is sent
 * too.
 */
export const editCard = ({order_id}: ReleasedOrder, card_content: string): Write => ({
  path: 'buyer_new_edit_card',
  params: {order_id, card_content},
  says: () => '贺卡已修改',
  fails: '贺卡修改失败',
});
export const deliverOneself = ({order_id}: ReleasedOrder, deliver_user: string, deliver_mobile: string): Write => ({
  path: 'buyer_new_tbnew_release_order_send',
  params: {order_id, deliver_user, deliver_mobile},
  says: () => '订单已配送',
  fails: '订单发起配送失败',
});
/** The shop gets its money at once. */
export const confirmReceipt = ({order_id}: ReleasedOrder, warning: string): Write => ({
  path: 'buyer_order_receive',
  params: {order_id},
  password: {
    field: 'password',
    warning,
    // For a member without a payment password: the toast explains why, then setting one is
    // started.
    unset() {
      toast('请先设置Zinquo的支付密码');
      resetPayPassword();
    },
  },
  cover: true,
  fails: '操作失败',
  made: shows('buyer_show', {order_id}, ({order_info}) => String(order_info?.order_state) === OrderState.finished),
});
