import {OrderState} from '../../../src/model/order';
import {AuthType, openSteps, stepNames} from '../../../src/model/qualification';
import {rightsOf} from '../credit/rules';
import type {Cents, Member} from '../members/records';
import {papers, standing} from '../members/standing';
import {yuan} from '../money/account';
import {creditDeposit, dueDeposit} from '../money/deposit';
import {inSameCity} from '../places/tree';
import {DAY, flag, isRelated, now, shopOf, startOfDay, world} from '../world';
import type {Order} from './records';

/** The value of a shop's open orders, and how much it may be: 10,000 yuan for each deposit that its credit asks for. */
export function room(member: Member): {held: Cents; limit: Cents} {
  const held = world.orders
    .filter(
      ({to_id, order_state}) =>
        to_id === member.member_id &&
        [OrderState.taken, OrderState.onTheWay, OrderState.delivered].includes(order_state),
    )
    .reduce((sum, {order_amount}) => sum + order_amount, 0);
  return {held, limit: Math.floor((member.deposit * 1_000_000) / creditDeposit(member))};
}

/** Whether a member has released the order, or the one from which it was passed on: nobody is offered his own order. */
export function isReleasedBy(order: Order, memberId?: string): boolean {
  if (order.member_id === memberId) return true;
  const before = order.is_baoyue ? undefined : world.orders.find(({order_id}) => order_id === order.parent_id);
  return !!before && isReleasedBy(before, memberId);
}
/** One of the two has blocked the other: the shop neither sees nor gets the releaser's orders. */
export const avoids = (releaserId: string, shopMemberId: string): boolean =>
  isRelated(releaserId, shopMemberId, 'avoids', 'is_limit_accept') || isRelated(shopMemberId, releaserId, 'avoids');
/** The shop takes no orders that this releaser assigns to it. It may still take his orders from the pool. */
export const refusesAssigned = (releaserId: string, shopMemberId: string): boolean =>
  avoids(releaserId, shopMemberId) || isRelated(shopMemberId, releaserId, 'is_limit_seller_appoint');

/** Why this shop may not take or price an order at all, '' when it may. */
export function refusal(member: Member, orders: Order[]): string {
  const {shop, closed, selected, deposit} = standing(member);
  if (!shop) return '请先开通店铺';
  if (closed) return '您的接单功能已关闭，暂时无法接单';
  if (orders.some(order => isReleasedBy(order, member.member_id))) return '不能接自己发布的订单';
  if (orders.some(({member_id}) => isRelated(member.member_id, member_id, 'avoids')))
    return '您已将该鲜花经销商设为不合作店铺，无法接单';
  if (orders.some(order => avoids(order.member_id, member.member_id)))
    return '鲜花经销商已将您设为不合作店铺，无法接单';
  if (orders.some(({is_order_good}) => is_order_good) && !selected) return '此订单仅甄选花店可接';
  const {held, limit} = room(member);
  const more = orders.reduce((sum, {order_amount}) => sum + order_amount, held) - limit;
  if (deposit && more > 0)
    return `您当前接单金额已达上限，需补足保证金${yuan(Math.ceil(more / 1000) * 100)}元才能继续接单，请充值保证金`;
  return '';
}

/** What the check of a grab misses: '3' a certification, '1' the deposit, '' nothing. */
export function missing(member: Member): '1' | '3' | '' {
  const [next] = openSteps(papers(member))!;
  if (!next) return '';
  return next === AuthType.Honest ? '1' : '3';
}

/** Whether the platform still gives the shop orders: its papers and its deposit are there, and it is not closed. */
export const mayTake = (member: Member): boolean => !missing(member) && !standing(member).closed;

/** Orders in the shop's city that others took today. */
const missedToday = (member: Member): number => {
  const shop = shopOf(member.member_id);
  const today = startOfDay();
  return world.orders.filter(
    order => inSameCity(order, shop) && order.taken_at >= today && order.to_id !== member.member_id,
  ).length;
};

/** The shop's standing as the pool's lists send it; it is laid over an order's row, so it has no field of an order. */
export function poolStore(member: Member) {
  const has = standing(member);
  return {
    is_shop_identification: flag(has.complete),
    is_sfrz: flag(has.realName),
    is_honest: flag(has.deposit),
    store_label_status: {passed: '1', review: '1', refused: '2', incomplete: '2', none: ''}[
      has.shop?.door_photo.state ?? 'none'
    ],
    close_order: flag(has.closed),
    is_other_province: '0',
    year_money_status: flag(!has.licence),
    year_money_msg: has.licence ? '' : `您还差${stepNames(openSteps(papers(member))!)}，完成后即可接单。`,
    year_money_button: has.licence ? '' : '立即完善',
    is_qiangzhi: '0',
    is_new_user: flag(!has.deposit && member.joined_at > now() - 30 * DAY),
    no_accept_txt: has.closed ? '您的接单功能已关闭，暂时无法接单' : '',
    push_nums: String(missedToday(member)),
    min_bond: String(dueDeposit(member) / 100),
    is_vip_user: flag(has.priority),
    is_vip_push: has.priority ? 1 : 0,
    is_store_good: flag(has.selected),
  };
}

/** Offers a shop may still make today, by its credit; -1 without limit. */
export function bidsLeft(member: Member): number {
  const today = startOfDay();
  const made = world.bids.filter(({member_id, time}) => member_id === member.member_id && time >= today).length;
  const {offers} = rightsOf(member.member_id);
  return offers < 0 ? -1 : Math.max(0, offers - made);
}

export const otherProvince = (order: Order, member?: Member) => {
  const shop = member && shopOf(member.member_id);
  return !!shop && shop.province_id !== order.province_id;
};
