import {type Call, need} from '../answers';
import type {Cents} from '../members/records';
import {yuan} from '../money/account';
import {now, world} from '../world';
import type {ActivityEntry} from './activityRecords';
import type {GroupBuy, HelpSeller} from './groupRecords';
import {findGroup, groupPrice, helpersOf, offersGoods, stageOf} from './groups';
import {isUndone} from './orderMoney';
import type {GoodsSpec} from './records';

/** Specs that take part in an activity now; '2' is the flash sale. */
export const inActivity = (id: string) =>
  world.activity_entries.filter(
    ({active_id, acg_check, acg_status, starts, ends}) =>
      active_id === id && acg_check === 1 && acg_status === 1 && starts <= now() && now() < ends,
  );

/** What a piece costs at the moment, and by which offer. */
interface Deal {
  price: Cents;
  group?: GroupBuy;
  helper?: HelpSeller;
  sale?: ActivityEntry;
}
/** What a member has had of it so far. */
const takenOf = ({acg_id}: ActivityEntry, memberId: string): number =>
  world.mall_orders
    .filter(order => order.acg_id === acg_id && order.member_id === memberId && !isUndone(order))
    .reduce((sum, {goods}) => sum + (goods[0]?.count ?? 0), 0);
/** How many more a member may have at the activity's price. */
const leftOf = (entry: ActivityEntry, memberId: string): number =>
  Math.min(entry.stock, entry.limit ? entry.limit - takenOf(entry, memberId) : Number.POSITIVE_INFINITY);
/** In an activity for as many as it allows a member, else as listed. */
export function priceOf({goods_id, goods_amount}: GoodsSpec, count = 1, memberId = ''): Deal {
  const [sale] = world.activities
    .flatMap(({active_id}) => inActivity(active_id))
    .filter(entry => entry.goods_id === goods_id && entry.price < goods_amount && count <= leftOf(entry, memberId))
    .sort((a, b) => a.price - b.price);
  return sale ? {price: sale.price, sale} : {price: goods_amount};
}
/** The activity's price that a smaller purchase would have, in words. */
export function missedSale(spec: GoodsSpec, count: number, memberId: string): string | undefined {
  const {sale} = priceOf(spec, 1, memberId);
  return sale && !priceOf(spec, count, memberId).sale
    ? `¥${yuan(sale.price)}，最多${leftOf(sale, memberId)}件`
    : undefined;
}
/** In the group that it is bought with, if any; refuses what the group does not offer any more. */
export function dealOf({me, text}: Call, spec: GoodsSpec, count: number): Deal {
  const id = text('group_purchase_id');
  if (!id) return priceOf(spec, count, me.member_id);
  const group = findGroup(id);
  need(group && stageOf(group) === '1' && group.goods_ids.includes(spec.goods_id), '该团购已结束');
  need(count >= group.least, `该团购${group.least}件起购`);
  need(count <= spec.group_purchase_stock, `团购库存不足，最多可买${spec.group_purchase_stock}件`);
  // Nobody earns with what he buys himself.
  const helper = helpersOf(group).find(
    each => each.member_id === text('helper_id') && each.member_id !== me.member_id && offersGoods(each, spec.goods_id),
  );
  return {price: groupPrice(spec, helper), group, helper};
}
