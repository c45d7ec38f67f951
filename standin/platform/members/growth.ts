import {OrderState} from '../../../src/model/order';
import {isHeld} from '../mall/orderMoney';
import {world} from '../world';
import type {Member} from './records';

/** Who traded for years before the records here begin, and what that was worth. */
const EARLIER: Record<string, number> = {10003: 16800};
const RECORDS_BEGIN = Date.UTC(2024, 11, 31) / 1000;

/** What a member's VIP grew by: trading, and twice as much for flowers bought at the mall. */
export function growthOf({member_id}: Member) {
  const traded = world.orders
    .filter(order => order.order_state === OrderState.finished && [order.member_id, order.to_id].includes(member_id))
    .map(order => ({
      time: order.finished_at,
      title: order.to_id === member_id ? '完成接单' : '完成下单',
      type: 'order',
      score: Math.ceil(order.order_amount / 1000),
    }));
  const bought = world.mall_orders
    .filter(order => order.member_id === member_id && !isHeld(order) && !order.refunded)
    .map(({paid_at, goods}) => ({
      time: paid_at,
      title: '会员日买花材',
      type: 'huacaiv2',
      score: Math.ceil(goods.reduce((sum, {price, count}) => sum + price * count, 0) / 500),
    }));
  const score = EARLIER[member_id];
  const earlier = score ? [{time: RECORDS_BEGIN, title: '历年交易累计', type: 'order', score}] : [];
  return [...traded, ...bought, ...earlier].sort((a, b) => b.time - a.time);
}
/** Growth at which each level begins. */
const levels = [1, 50, 150, 300, 500, 1000, 2000, 4000, 8000, 16000];
/** The VIP level, 1 to 10; 0 for who has never traded. */
export function vipLevel(member: Member): number {
  const score = growthOf(member).reduce((sum, entry) => sum + entry.score, 0);
  return levels.filter(from => score >= from).length;
}
