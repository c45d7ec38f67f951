/*
 * Translates the flags that the server sets on an order into the row of buttons that a shop sees.
 * Flags are grouped into places, whose order differs between list and detail; a place with at
 * least one flag set gives one button. The flag's label serves as the stable key of the action,
 * and the title shown is derived from it.
 */
import type {OrderButtonStatus} from '../../../model/order';
import {isOn} from '../../../util';
import type {ReceivedOrder} from '../records';

/**
 * A new flag in the order model fails to compile until it has a label below. Nothing demands a
 * place for it, and without one it never becomes a button.
 */
type ButtonFlag = Exclude<keyof OrderButtonStatus, 'if_remark'>;

const labels = {
  if_block: '拉黑',
  if_cancel_block: '取消拉黑',
  if_apply_chargeback: '退单',
  if_store_cancel_order: '退单',
  if_order_zd: '转单',
  if_print: '打印',
  if_cancel_complain: '撤销申诉',
  if_new_remark: '订单跟进',
  if_express_detail: '查看物流',
  if_refuse: '拒绝此单',
  if_submit_examine: '上传花图',
  if_again_submit_examine: '重新上传',
  if_send: '立即配送',
  if_ziti_order: '完成自提',
  if_delivery_detail: '配送详情',
  if_confrim: '确认送达',
  if_ks_confirm_delivery: '确认送达',
  if_add_tips: '加小费',
  if_cancel_ks_order: '取消配送',
  if_remind: '提醒收货',
  if_appeal: '平台介入',
  if_add_voucher: '上传凭证',
  if_view_refund_info: '售后详情',
  if_refund: '售后详情',
  if_view_complain: '售后详情',
  if_complain_success: '售后详情',
  if_comment: '我要评价',
  if_view_comment: '查看评价',
  if_accept: '立即抢单',
  cancel_order_transfer: '取消转单',
  view_order_edit: '查看修改',
} as const satisfies Record<ButtonFlag, string>;

/** What a shop can do with an order that it has; also the usual text of the button. */
export type OrderAction = (typeof labels)[ButtonFlag];
/**
 * `action` is the key under which handlers are looked up, so it stays the same when the title
 * changes. '立即发货' is only ever a title; its action is '立即配送'.
 */
export interface OrderActionButton {
  action: OrderAction;
  title: string;
  isRed: boolean;
}

const afterSale: ButtonFlag[] = ['if_view_refund_info', 'if_refund', 'if_view_complain', 'if_complain_success'];
/** Flags in one place make one button. */
const places: Record<'list' | 'detail', ButtonFlag[][]> = {
  list: [
    ['if_block'],
    ['if_cancel_block'],
    ['if_apply_chargeback', 'if_store_cancel_order'],
    ['if_order_zd'],
    ['if_print'],
    ['if_cancel_complain'],
    ['if_new_remark'],
    ['if_express_detail'],
    ['if_refuse'],
    ['if_submit_examine'],
    ['if_again_submit_examine'],
    ['if_send'],
    ['if_ziti_order'],
    ['if_delivery_detail'],
    ['if_confrim', 'if_ks_confirm_delivery'],
    ['if_add_tips'],
    ['if_cancel_ks_order'],
    ['if_remind'],
    ['if_appeal'],
    ['if_add_voucher'],
    afterSale,
    ['if_comment'],
    ['if_view_comment'],
    ['if_accept'],
    ['cancel_order_transfer'],
    ['view_order_edit'],
  ],
  detail: [
    ['if_block'],
    ['if_cancel_block'],
    ['if_store_cancel_order'],
    ['if_apply_chargeback'],
    ['if_print'],
    ['if_cancel_complain'],
    ['if_new_remark'],
    ['if_express_detail'],
    ['if_submit_examine'],
    ['if_again_submit_examine'],
    ['if_send'],
    ['if_ziti_order'],
    ['if_confrim'],
    ['if_delivery_detail'],
    ['if_ks_confirm_delivery'],
    ['if_add_tips'],
    ['if_cancel_ks_order'],
    ['if_remind'],
    ['if_appeal'],
    ['if_add_voucher'],
    afterSale,
    ['if_comment'],
    ['if_view_comment'],
    ['if_order_zd'],
    ['cancel_order_transfer'],
    ['view_order_edit'],
  ],
};
/**
 * Compared with the action and not the title, so a reprint stays as plain as a first print.
 */
const quiet: OrderAction[] = ['拉黑', '取消拉黑', '退单', '打印', '撤销申诉'];

/**
 * Only two actions change their wording: printing once the order has been printed, and sending
 * when `is_baoyue` is on.
 */
function titleOf(action: OrderAction, {is_printed, is_baoyue}: ReceivedOrder): string {
  if (action === '打印' && isOn(is_printed)) return '再次打印';
  return action === '立即配送' && isOn(is_baoyue) ? '立即发货' : action;
}

/** The buttons that the server allows for an order, in their fixed places. */
export const buttonsOf = (order: ReceivedOrder, screen: 'list' | 'detail' = 'list'): OrderActionButton[] =>
  places[screen]
    .filter(flags => flags.some(flag => order.button_status?.[flag]))
    .map(([flag]) => {
      // The label comes from the first flag of the place, whichever flag was set. Flags that share
      // a place must therefore share a label.
      const action = labels[flag!];
      return {action, title: titleOf(action, order), isRed: !quiet.includes(action)};
    });
