import {AppIsLogin, memberId} from '../../../globals';
import {chargeModel, type HyLessonDetail, type HyLessonItem, lessonType} from '../../../model/academy';
import {isOn, recordIn} from '../../../util';

/** What a member can buy to watch more, and what it costs this member. */
export interface LessonOffer {
  buys: 'collection' | 'lesson' | 'vip';
  /** Of the collection or the lesson. */
  id: string;
  /** In yuan, as the server writes it; none for the VIP card. */
  price: string;
  /** The price is for VIP members; others pay `before`. */
  isVipPrice: boolean;
  before: string;
}
interface Access {
  /** Only the beginning can be watched. */
  isTrial: boolean;
  offer?: LessonOffer;
}

const isAbove0 = (price: unknown) => Number(price) > 0;
/** What somebody pays: VIP members less, where there is such a price. */
const priced = (
  buys: 'collection' | 'lesson',
  id: unknown,
  isVip: unknown,
  [price, vipPrice, before]: readonly (string | undefined)[],
): LessonOffer | undefined => {
  const isVipPrice = isOn(isVip) && isAbove0(vipPrice);
  if (!isVipPrice && !isAbove0(price)) return undefined;
  return {buys, id: String(id ?? ''), price: (isVipPrice ? vipPrice : price) ?? '', isVipPrice, before: before ?? ''};
};

/** What a collection costs that is sold as a whole; nothing once it is bought. */
export const collectionOffer = ({is_buy, is_vip, charge_model, ...of}: HyLessonItem): LessonOffer | undefined =>
  isOn(is_buy) || Number(charge_model) !== chargeModel.WHOLE
    ? undefined
    : priced('collection', of.collection_id, is_vip, [of.price, of.vip_price, of.original_price]);

/** Whether the member has made the course, and so may watch it without buying. */
export const isOwnCourse = ({member_id}: {member_id?: number | string}) =>
  AppIsLogin && String(member_id ?? '') === memberId();

/**
 * What of a lesson can be watched, and what is offered to watch more. Everybody who limits or sells asks this: player, bar
 * and collection. Within a collection that is sold as a whole that one counts; else the lesson by itself, wherever it stands.
 */
export function lessonAccess({lession, collection, teacher}: HyLessonDetail): Access {
  // Three records are compared, because a lesson that belongs to an organisation names that as its teacher.
  if (!lession || [teacher, collection, lession].some(one => isOwnCourse(recordIn(one)))) return {isTrial: false};
  const type = Number(lession.lession_type);
  const isBought = isOn(lession.is_buy);
  if (collection && Number(collection.charge_model) === chargeModel.WHOLE)
    return {
      isTrial: type !== lessonType.COMMON && !isBought && !isOn(collection.is_buy),
      offer: collectionOffer(collection),
    };
  const {lession_id, is_vip, lession_price, lession_vip_price, lession_original_price} = lession;
  if (type === lessonType.VIP && !isOn(is_vip) && !isBought)
    return {isTrial: true, offer: {buys: 'vip', id: '', price: '', isVipPrice: false, before: ''}};
  if (type !== lessonType.BOUTIQUE || isBought) return {isTrial: false};
  const prices = [lession_price, lession_vip_price, lession_original_price];
  return {isTrial: true, offer: priced('lesson', lession_id, is_vip, prices)};
}

/** What the player says at the end of the free beginning: what the lesson is, and how to see the rest. */
export function trialEnd({lession}: HyLessonDetail, offer: LessonOffer | undefined): [what: string, how: string] {
  const goOn = (way: string) => `试看已结束, ${way}后即可观看`;
  if (offer?.buys === 'collection') return ['本片是Zinquo学院合集课程', `${goOn('购买')}全套课程`];
  if (offer?.buys === 'vip') return ['本片是Zinquo学院会员课程', `${goOn('成为会员')}完整课程`];
  const isPaid = Number(lession?.lession_type) === lessonType.BOUTIQUE && !!offer;
  return [isPaid ? '本片是Zinquo学院精品课程' : '', `${goOn('购买')}完整课程`];
}
