import {OrderState, OrderStates} from '../../../src/model/order';
import {AuthType, FIRST_DEPOSIT} from '../../../src/model/qualification';
import {rightsOf} from '../credit/rules';
import {hasGift} from '../growth/gifts';
import {awaitedInvoices} from '../invoices/states';
import {isHeld, worthOf} from '../mall/orderMoney';
import type {Cents, Member} from '../members/records';
import type {Order} from '../orders/records';
import {DAY, now, shopOf, world} from '../world';

/** What a wholesaler of the mall has to hold. */
export const WHOLESALER = 200_000;
/** A gift for new shops: they hold half of what others do. */
const halved = (member: Member, deposit: Cents): Cents => (hasGift(member, AuthType.License) ? deposit / 2 : deposit);
/** What a shop's credit asks it to hold: more with a low one. */
export const creditDeposit = (member: Member): Cents =>
  halved(member, (shopOf(member.member_id) ? rightsOf(member.member_id).deposit : 1000) * 100);
const sum = (orders: Order[]) => orders.reduce((total, {order_amount}) => total + order_amount, 0);
const UNFINISHED = new Set([...OrderStates.underWay, OrderState.refundAsked, OrderState.refundRefused]);

const isFresh = ({order_state, finished_at}: Order) =>
  OrderStates.ended.includes(order_state) && finished_at > now() - 3 * DAY;
/** Orders that keep a deposit back, by the code with which they are looked up. */
export const holdingBack: Record<string, (order: Order) => boolean> = {
  1: ({order_state}) => UNFINISHED.has(order_state),
  2: isFresh,
};

/** What a shop has to hold before it may take orders: little for its first month, ten orders and 500 yuan. */
export function dueDeposit(member: Member): Cents {
  const taken = world.orders.filter(
    ({to_id, order_state}) => to_id === member.member_id && order_state === OrderState.finished,
  );
  const begins = (member.deposit_since || now()) > now() - 30 * DAY && taken.length < 10 && sum(taken) < 500_00;
  return begins ? halved(member, FIRST_DEPOSIT * 100) : creditDeposit(member);
}

/** What keeps a deposit back. An order counts once, under the first of these that holds. */
export function heldBack({member_id, supplier_id}: Member) {
  const own = world.orders.filter(({to_id}) => to_id === member_id);
  const finished = own.filter(({order_state}) => OrderStates.ended.includes(order_state));
  const awaited = awaitedInvoices(member_id);
  const parts = {
    to_day_amount: sum(finished.filter(isFresh)),
    order_ing_amount: sum(own.filter(holdingBack[1]!)),
    /** The platform rules on these. */
    freeze_security_deposit: sum(own.filter(({order_state}) => order_state === OrderState.appeal)),
    invoice_amount: sum(finished.filter(order => !isFresh(order) && awaited.has(order.order_id))),
  };
  const hc_order_ing_amount = world.mall_orders
    .filter(order => supplier_id && order.supplier_id === supplier_id && isHeld(order))
    .reduce((total, order) => total + worthOf(order), 0);
  const yu_security_deposit = Object.values(parts).reduce((total, part) => total + part, 0);
  return {...parts, yu_security_deposit, hc_order_ing_amount};
}

/** What a member may take back now. */
export function freeDeposit(member: Member): Cents {
  const {yu_security_deposit, hc_order_ing_amount} = heldBack(member);
  return Math.max(0, member.deposit - yu_security_deposit - hc_order_ing_amount);
}
