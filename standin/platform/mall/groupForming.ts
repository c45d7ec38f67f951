import {now, world} from '../world';
import type {GroupBuy} from './groupRecords';
import {joinedOf, ordersOf, stageOf} from './groups';
import {giveBack, note, openRefundOf, tellBuyer, tellSeller} from './orderFlow';
import type {MallOrder} from './orderRecords';

/** It is paid, and its buyer waits for others to join. */
export const isForming = ({is_forming, order_state}: MallOrder): boolean => !!is_forming && order_state === '2';

/**
 * Buyers of a group pay at once, and the flowers leave when enough have joined: `member_num`, or fewer after the time
 * that the wholesaler allows. When the group ends short of that, everybody has the money back.
 */
export function formGroup(group: GroupBuy): void {
  const waiting = ordersOf(group).filter(isForming);
  if (!waiting.length) return;
  const {member_num, is_auto, auto} = group;
  const joined = joinedOf(group);
  const isOver = ['2', '4'].includes(stageOf(group));
  const isEnough = is_auto && (auto.type === 1 || joined >= auto.members);
  for (const order of waiting)
    if (joined >= member_num || (isEnough && (isOver || order.paid_at + auto.seconds <= now()))) {
      order.is_forming = false;
      note(order, '拼团成功');
      tellBuyer(order, '您参加的团购已成团');
      tellSeller(order, '团购已成团，您有新的花材订单');
    } else if (isOver && !openRefundOf(order)) {
      giveBack(order, Number.POSITIVE_INFINITY, '拼团未成退款', '团购未成团');
      tellBuyer(order, '团购未成团，已全额退款');
      tellSeller(order, '团购未成团，订单已取消并全额退款给买家');
    }
}
export function groupFormingClock(): void {
  for (const group of world.group_buys) formGroup(group);
}
