import {OrderState} from '../../../src/model/order';
import {shopSteps} from '../../../src/model/qualification';
import type {Member} from '../members/records';
import {world} from '../world';

/** After so many orders a shop is new no more, and its gifts end. */
export const SUPPORTED = 10;
export const finishedBy = ({member_id}: Member) =>
  world.orders.filter(({to_id, order_state}) => to_id === member_id && order_state === OrderState.finished);

/** A gift that was claimed, by the step that earned it. */
export const hasGift = (member: Member, type: number): boolean =>
  finishedBy(member).length < SUPPORTED &&
  world.gifts.some(gift => gift.member_id === member.member_id && gift.type === type);
/** Whoever has earned them all gets the orders of his district first. */
export const isSupported = (member: Member): boolean => shopSteps.every(step => hasGift(member, step));
