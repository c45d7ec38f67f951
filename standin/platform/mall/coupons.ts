import {need} from '../answers';
import type {Cents, Member} from '../members/records';
import {notify} from '../notices/notify';
import {HOUR, newId, now, startOfDay, world} from '../world';
import type {CouponClaim, MallCoupon} from './couponRecords';
import type {MallOrder} from './orderRecords';
import {amountOf} from './price';

/** How a coupon gets to its members. */
export const SendType = {claimed: 1, paid: 2, chosen: 3} as const;

export const findCoupon = (id: string) => world.mall_coupons.find(({coupon_id}) => coupon_id === id);
export const claimsOf = ({coupon_id}: MallCoupon): CouponClaim[] =>
  world.coupon_claims.filter(claim => claim.coupon_id === coupon_id);
/** The coupon is neither used nor expired; it may still be promised or waiting for helpers. */
export const isHeld = ({used_at, until}: CouponClaim): boolean => !used_at && now() < until;
/** The coupon can be used now. */
const isUsable = (claim: CouponClaim): boolean =>
  isHeld(claim) &&
  claim.time <= now() &&
  claim.from <= now() &&
  claim.helped.length >= (findCoupon(claim.coupon_id)?.helpers ?? 0);

/** Why a member cannot have the coupon; '' when nothing is in the way. */
function obstacle(coupon: MallCoupon, memberId: string): string {
  const claims = claimsOf(coupon);
  if (!coupon.is_on || (coupon.until && coupon.until <= now())) return '优惠券已失效';
  if (coupon.member_ids.length && !coupon.member_ids.includes(memberId)) return '该优惠券仅限指定用户领取';
  if (claims.length >= coupon.total) return '优惠券已领完';
  if (claims.filter(({member_id}) => member_id === memberId).length >= coupon.each)
    return `每人限领${coupon.each}张，您已领取`;
  return '';
}

function give(coupon: MallCoupon, member_id: string, time = now(), reward_of?: string): void {
  const {coupon_id, days, from, until} = coupon;
  const valid = days ? {from: time, until: startOfDay(days, time)} : {from, until};
  world.coupon_claims.push({
    claim_id: newId(),
    coupon_id,
    member_id,
    time,
    ...valid,
    helped: [],
    used_at: 0,
    reward_of,
  });
}

/** What members can claim: everywhere, or in one shop. */
export const claimable = (memberId: string, supplierId = ''): MallCoupon[] =>
  world.mall_coupons.filter(
    coupon =>
      coupon.send_type === SendType.claimed &&
      coupon.give_at <= now() &&
      (!supplierId || coupon.supplier_id === supplierId) &&
      !obstacle(coupon, memberId),
  );
export function claim(me: Member, id: string): void {
  const coupon = findCoupon(id);
  need(coupon?.send_type === SendType.claimed, '优惠券不存在或已删除');
  need(coupon.give_at <= now(), '优惠券还未开始发放');
  const reason = obstacle(coupon, me.member_id);
  need(!reason, reason);
  give(coupon, me.member_id);
}

/** Gives the chosen members their coupons, each as many as the coupon allows one member. */
export function issue(coupon: MallCoupon): void {
  coupon.issued_at = now();
  for (const id of coupon.member_ids) {
    for (let count = 0; count < coupon.each; count++) give(coupon, id);
    notify(id, '您收到了优惠券', `${coupon.name}，共${coupon.each}张，请在有效期内使用`, {
      url: 'zinquo://HcGetCouponCenterPage',
    });
  }
}
export function couponClock(): void {
  for (const coupon of world.mall_coupons)
    if (coupon.send_type === SendType.chosen && !coupon.issued_at && coupon.give_at <= now()) issue(coupon);
}

/** Gives the buyer the coupons that a payment of this amount brings. */
export function reward(order: MallOrder): void {
  for (const coupon of world.mall_coupons) {
    const {reward: wanted, supplier_id} = coupon;
    if (!wanted || !order.supplier_id || supplier_id !== order.supplier_id) continue;
    const {from, until, amount, hours} = wanted;
    if (from <= now() && now() < until && amountOf(order) >= amount && !obstacle(coupon, order.member_id))
      give(coupon, order.member_id, now() + hours * HOUR, order.order_id);
  }
}
/** For an order that was refunded: the buyer gets the used coupon back and loses those that the payment had brought. */
export function returnCoupons({order_id}: MallOrder): void {
  for (const claim of world.coupon_claims) if (claim.order_id === order_id) claim.used_at = 0;
  world.coupon_claims = world.coupon_claims.filter(claim => claim.reward_of !== order_id || claim.used_at);
}

/** What a coupon takes off goods at this price. */
const offBy = ({type, percent, face_value, threshold}: MallCoupon, goods: Cents): Cents =>
  goods < threshold ? 0 : type === 3 ? Math.min(face_value, Math.round((goods * (100 - percent)) / 100)) : face_value;

const isFor = ({goods_ids}: MallCoupon, goodsId: string) => !goods_ids.length || goods_ids.includes(goodsId);

/** The coupon of a member that saves the most; of two equal ones the one that expires first. */
export function bestCoupon(memberId: string, supplierId: string, goodsId: string, goods: Cents) {
  const [best] = world.coupon_claims
    .filter(claim => claim.member_id === memberId && isUsable(claim))
    .flatMap(claim => {
      const coupon = findCoupon(claim.coupon_id);
      if (coupon?.supplier_id !== supplierId || !isFor(coupon, goodsId)) return [];
      const discount = offBy(coupon, goods);
      return discount ? [{claim, name: coupon.name, discount}] : [];
    })
    .sort((a, b) => b.discount - a.discount || a.claim.until - b.claim.until);
  return best;
}
