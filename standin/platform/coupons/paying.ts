import type {Cents} from '../members/records';
import {now, world} from '../world';
import type {MemberCard} from './records';

/** A member's cards that pay a part of this, at that price or at any. */
export const cardsFor = (
  memberId: string,
  what: NonNullable<MemberCard['pays']>['for'],
  price: Cents = Number.POSITIVE_INFINITY,
): MemberCard[] =>
  world.member_cards.filter(
    ({member_id, pays, offered, used, starts_at = 0, ends_at}) =>
      member_id === memberId &&
      pays?.for === what &&
      pays.from <= price &&
      !offered &&
      !used &&
      starts_at <= now() &&
      ends_at > now(),
  );
