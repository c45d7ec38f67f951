import type {Cents} from '../members/records';
import {notify} from '../notices/notify';
import type {Decision} from '../subject';
import {now, world} from '../world';
import type {GroupBuy, HelpSeller} from './groupRecords';
import {isUndone} from './orderMoney';
import type {OrderLine} from './orderRecords';
import type {GoodsSpec} from './records';
import {stallOwner} from './stalls';

/** How far a group-buy is; 4 once the platform has taken it down. */
export function stageOf({is_examine, starts, ends}: GroupBuy): '0' | '1' | '2' | '4' {
  if (is_examine) return '4';
  return ends <= now() ? '2' : starts <= now() ? '1' : '0';
}
export const openGroups = () => world.group_buys.filter(group => stageOf(group) === '1');
export const findGroup = (id: string) => world.group_buys.find(({group_purchase_id}) => group_purchase_id === id);

export const ordersOf = ({group_purchase_id}: GroupBuy) =>
  world.mall_orders.filter(order => order.group_purchase_id === group_purchase_id && !isUndone(order));
/** Members who have bought with it. */
export const joinedOf = (group: GroupBuy): number =>
  group.joined + new Set(ordersOf(group).map(({member_id}) => member_id)).size;

export const helpersOf = ({group_purchase_id}: Pick<GroupBuy, 'group_purchase_id'>): HelpSeller[] =>
  world.help_sellers.filter(seller => seller.group_purchase_id === group_purchase_id);

/** Whether somebody who helps to sell a group has this among their goods. */
export const offersGoods = ({goods_ids}: HelpSeller, goodsId: string): boolean =>
  !goods_ids || goods_ids.includes(goodsId);
/** Who copies an offer sells under their own name, and buyers see nothing of the wholesaler. */
export const sellsInOwnName = ({help}: GroupBuy): boolean => help?.mode === 2;

/** What a piece costs with a group, or with somebody who sells it at a price of their own. */
export const groupPrice = ({goods_id, group_purchase_amount}: GoodsSpec, helper?: HelpSeller): Cents =>
  helper?.prices.find(own => own.goods_id === goods_id)?.price ?? group_purchase_amount;

/** What whoever sells a piece at this price earns with it, to the cent. */
export function earning({help}: GroupBuy, {goods_id, group_purchase_amount}: GoodsSpec, price: Cents): Cents {
  const terms = help?.terms.find(each => each.goods_id === goods_id);
  if (!help || !terms) return 0;
  return help.commission_type === 1 ? Math.round((group_purchase_amount * terms.scale) / 100) : price - terms.supply;
}

/** The share of an order's goods that belongs to whoever has sold them. */
export const helperOf = (group: GroupBuy, helper: HelpSeller, spec: GoodsSpec, {price, count}: OrderLine) => ({
  member_id: helper.member_id,
  commission: earning(group, spec, price) * count,
  isOwnName: sellsInOwnName(group),
});

export function takeDown(group: GroupBuy, reason = '', text = ''): void {
  group.is_examine = true;
  group.examined = {
    reason: reason || '团购信息不符合发布规范',
    text: text || '标题或描述中含有平台不允许的内容，请修改后重新发布。',
    time: now(),
  };
  const owner = stallOwner(group.supplier_id)?.member_id ?? '';
  notify(owner, '团购已被平台下架', `${group.title}：${group.examined.reason}`);
}
/** The platform looks at what is new within a minute; what holds "驳回" is taken down. */
export function groupClock(): void {
  for (const group of world.group_buys)
    if (
      !['2', '4'].includes(stageOf(group)) &&
      group.created_at + 60 <= now() &&
      `${group.title}${group.remark}`.includes('驳回')
    )
      takeDown(group);
}
export const decideGroup: Decision = (id, outcome, text) => {
  const group = findGroup(id);
  if (group && outcome === 'refuse') takeDown(group, text);
};
