import {OrderStates} from '../../../src/model/order';
import type {Notice} from '../notices/records';
import {dateText, now, world} from '../world';
import type {MessageSettings} from './records';

/** The settings of a member, made at the first question. */
export function settingsOf(member_id: string): MessageSettings {
  const known = world.message_settings.find(settings => settings.member_id === member_id);
  if (known) return known;
  const settings: MessageSettings = {
    member_id,
    is_disturb: false,
    start_time: '22:00',
    end_time: '07:00',
    is_weixin: false,
    is_auto_send_nk: false,
    auto_reply: {is_enabled: false, start_time: '', end_time: '', reply_message: ''},
  };
  world.message_settings.push(settings);
  return settings;
}

/** Whether it is now between two times of the day. Over midnight if the second comes first; equal ones mean all day. */
function isBetween(start: string, end: string): boolean {
  const time = dateText(now(), 16).slice(11);
  return start < end ? time >= start && time < end : time >= start || time < end;
}
/** The member wants to hear nothing now. */
export function isQuiet(member_id: string): boolean {
  const {is_disturb, start_time, end_time} = settingsOf(member_id);
  return is_disturb && isBetween(start_time, end_time);
}
/** What the member's chats answer by themselves now; '' for nothing. */
export function autoReplyOf(member_id: string): string {
  const {is_enabled, start_time, end_time, reply_message} = settingsOf(member_id).auto_reply;
  return is_enabled && isBetween(start_time, end_time) ? reply_message : '';
}

/** What members can have pushed to their phones, each to switch off. */
export const pushGroups = [
  {
    group_title: '订单消息',
    list: [
      {
        field: 'is_new_order',
        name: '新订单提醒',
        description: '附近有新订单发布时提醒您抢单',
        closeTip: '关闭后，将收不到新订单的推送，可能错过附近的订单，确认要关闭吗？',
      },
      {field: 'is_assign_order', name: '指派订单提醒', description: '其他商家直接把订单派给您时提醒', closeTip: ''},
      {field: 'is_order_state', name: '订单状态提醒', description: '接单、配送、送达、确认等进度', closeTip: ''},
      {field: 'is_refund', name: '售后提醒', description: '退款、申诉和平台介入', closeTip: ''},
    ],
  },
  {
    group_title: '交易消息',
    list: [
      {field: 'is_money', name: '资金变动提醒', description: '收入、支出、充值和提现', closeTip: ''},
      {field: 'is_invoice', name: '发票提醒', description: '收到开票申请、发票已开具', closeTip: ''},
    ],
  },
  {
    group_title: '服务消息',
    list: [
      {field: 'is_circle', name: '花商圈互动提醒', description: '点赞、评论和收藏', closeTip: ''},
      {field: 'is_notice', name: '平台公告', description: '规则变化、节日安排和活动', closeTip: ''},
    ],
  },
];

const switches: Record<string, string> = {transfer: 'is_money', invoice: 'is_invoice'};
/** The switch that a notice falls under; '' for what always arrives. */
function switchOf({member_id, order_id, new_type, type, centre}: Notice): string {
  if (!order_id) return switches[type] ?? (centre === 'activity' ? 'is_notice' : '');
  const order = world.orders.find(other => other.order_id === order_id);
  if (new_type === '1') return order?.to_id === member_id ? 'is_assign_order' : 'is_new_order';
  return order && OrderStates.afterSale.includes(order.order_state) ? 'is_refund' : 'is_order_state';
}
const hears = (member_id: string, field: string) => !settingsOf(member_id).push_off?.includes(field);
/** Whether the member wants to have this one pushed. */
export const isPushed = (notice: Notice): boolean => hears(notice.member_id, switchOf(notice));
/** The same of what others do with the member's posts. */
export const hearsOfPosts = (member_id: string): boolean => hears(member_id, 'is_circle');
