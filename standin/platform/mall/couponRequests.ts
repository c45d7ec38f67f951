/*
 * Handles mall coupons from two sides: wholesalers create, change, issue, delete and count them,
 * and members see what they can claim, hold or help with. A wholesaler's requests for coupons go
 * through ownCoupons, which limits them to the caller's stall. Both sides work on
 * world.mall_coupons and world.coupon_claims, where a claim points to its coupon by coupon_id, so
 * a coupon and its claims must disappear together. Validity ends are exclusive throughout: until
 * is the first moment that no longer counts, and views subtract a second to show the last day.
 */
import type {couponsApi} from '../../../src/Page/Supplier/coupons/api';
import type {HcsCouponDetail, HcsCouponRecord} from '../../../src/Page/Supplier/coupons/records';
import {dateWithString} from '../../../src/util';
import {type Besides, type Call, done, type HandlersOf, need, opensTo, page} from '../answers';
import {cardsFor} from '../coupons/paying';
import type {MemberCard} from '../coupons/records';
import type {Member} from '../members/records';
import {cents, yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {dateText, findMember, newId, now, startOfDay, world} from '../world';
import type {CouponClaim, MallCoupon} from './couponRecords';
import {claimable, claimsOf, findCoupon, isHeld, issue, SendType} from './coupons';
import {ownSpec} from './goods';
import {findMallOrder, isUnsent} from './orderFlow';
import {ownStall, sellerName, stallOwner} from './stalls';

/**
 * Also the list of types that newCoupon accepts; any other number is refused there.
 */
const types: Record<number, string> = {1: '满减型', 2: '指定型'};
const MOST_ASKED = 10;

function ownCoupons(me: Member): MallCoupon[] {
  const {supplier_id} = ownStall(me);
  return world.mall_coupons.filter(coupon => coupon.supplier_id === supplier_id);
}
/**
 * Searches only the caller's coupons, so another stall's id is answered like one that does not
 * exist.
 */
function ownCoupon({me, text}: Call): MallCoupon {
  const coupon = ownCoupons(me).find(({coupon_id}) => coupon_id === text('coupon_id'));
  need(coupon, '优惠券不存在或已删除');
  return coupon;
}

const isChosen = ({send_type}: MallCoupon) => send_type === SendType.chosen;
/** Its order may still come to nothing, and then the buyer has it again. */
const mayComeBack = ({used_at, until, order_id = ''}: CouponClaim): boolean => {
  // returnCoupons sets used_at back to 0 when an order is refunded. A claim spent on an unsent
  // order therefore still blocks the deletion of its coupon, until the claim expires.
  const order = findMallOrder(order_id);
  return used_at > 0 && now() < until && !!order && isUnsent(order);
};
/** Nobody may lose one that still counts. */
const isDeletable = (coupon: MallCoupon) => !claimsOf(coupon).some(claim => isHeld(claim) || mayComeBack(claim));
/** Whether a batch may take the coupon: to enable ('0'), to disable ('1') or to delete ('2'). */
const allows: Record<string, (coupon: MallCoupon) => boolean> = {
  // Coupons for chosen members can be neither enabled nor disabled, in a batch or singly.
  0: coupon => !coupon.is_on && !isChosen(coupon),
  1: coupon => coupon.is_on && !isChosen(coupon),
  2: isDeletable,
};
/** Those that were ticked and may still be taken, and what to say of the others. */
function taken({me, ids}: Call, status: string, word: string) {
  // Ids that are unknown or belong to another stall count as left over too: with five ticked and
  // three allowed, the message names 3 done and 2 not. The request fails only when none is
  // allowed.
  const wanted = ids('coupon_ids');
  need(wanted.length, '请选择优惠券');
  const found = ownCoupons(me).filter(coupon => wanted.includes(coupon.coupon_id));
  const allowed = found.filter(allows[status]!);
  const left = wanted.length - allowed.length;
  const why = status === '2' ? '有用户持有未使用的优惠券' : '状态已变化';
  need(allowed.length, `所选优惠券${why}，无法${word}`);
  return {allowed, says: left ? `已${word}${allowed.length}张，${left}张${why}，未${word}` : `${word}成功`};
}

/**
 * has_draw_num includes coupons that are promised after a payment but not due yet, since claimsOf
 * looks at nothing but the coupon.
 */
const counts = (coupon: MallCoupon) => ({
  send_number: coupon.total,
  has_draw_num: claimsOf(coupon).length,
  status: coupon.is_on ? 1 : 0,
  send_status: coupon.issued_at ? 1 : 0,
  is_control_delete: isDeletable(coupon) ? '1' : '0',
});
/**
 * days decides which pair of validity fields is sent: above 0 the coupon runs from each claim, at
 * 0 it has fixed dates. The cast on send_type only satisfies the type; 2 and 3 pass through
 * unchanged.
 */
const couponView = (coupon: MallCoupon): HcsCouponDetail => ({
  coupon_id: coupon.coupon_id,
  type: coupon.type,
  name: coupon.name,
  remark: coupon.remark,
  face_value: yuan(coupon.face_value),
  threshold: yuan(coupon.threshold),
  limit_number: coupon.each,
  is_help: coupon.helpers ? 1 : 0,
  help_num: coupon.helpers,
  effective_time_type: coupon.days ? 2 : 1,
  // Its last second is still of the last day.
  ...(coupon.days
    ? {effective_days: coupon.days}
    : {effective_time_start: coupon.from, effective_time_end: coupon.until - 1}),
  send_type: coupon.send_type as 1,
  send_obj: coupon.member_ids.length ? 3 : 1,
  ...counts(coupon),
});
/**
 * Once a coupon is issued, the actual moment replaces the planned one. Without a reward the last
 * spread adds no fields.
 */
const detailView = (coupon: MallCoupon): HcsCouponDetail => ({
  ...couponView(coupon),
  add_time: coupon.created_at,
  give_time: dateText(coupon.issued_at || coupon.give_at, 16),
  send_one_number: coupon.each,
  human_nums: claimsOf(coupon).length,
  used_coupons: claimsOf(coupon).filter(({used_at}) => used_at).length,
  ...(coupon.reward && {
    active_time: `${dateText(coupon.reward.from, 10)}至${dateText(coupon.reward.until - 1, 10)}`,
    condition: `实付满${yuan(coupon.reward.amount)}元`,
    send_time: coupon.reward.hours ? `支付后${coupon.reward.hours}小时` : '支付后立即发放',
  }),
});

/** The first moment of a day that was sent as text, or the last one. */
const dayOf = (text: string, isEnd = false) =>
  text.includes('-') ? startOfDay(isEnd ? 1 : 0, dateWithString(text).getTime() / 1000) : 0;

/**
 * Builds the whole coupon first and checks it afterwards. Nothing is stored here, so a failed
 * check leaves the world as it was; the caller adds the result.
 */
function newCoupon({me, text, number, ids}: Call): MallCoupon {
  const {supplier_id} = ownStall(me);
  const send_type = number('send_type', 1);
  const isOfDays = number('effective_time_type', 1) === 2;
  const whole = (name: string) => Math.floor(number(name));
  // Members are read only when the coupon is meant for some. Otherwise the list stays empty, which
  // means everybody.
  const isForSome = send_type === SendType.chosen || number('send_obj') === 3;
  const member_ids = isForSome ? ids('point_member_ids') : [];
  const each = whole('limit_number');
  // For chosen members the total is worked out instead of read: three members with 2 each make 6,
  // exactly what issue hands out.
  const coupon: MallCoupon = {
    coupon_id: newId(),
    supplier_id,
    type: number('type', 1),
    percent: 0,
    name: text('name'),
    remark: text('remark'),
    face_value: cents(text('face_value')),
    threshold: cents(text('threshold')),
    total: send_type === SendType.chosen ? member_ids.length * each : whole('send_number'),
    each,
    give_at: text('give_time').includes('-') ? Math.floor(dateWithString(text('give_time')).getTime() / 1000) : now(),
    helpers: number('is_help') === 1 ? whole('help_num') : 0,
    from: isOfDays ? 0 : dayOf(text('effective_time_start')),
    until: isOfDays ? 0 : dayOf(text('effective_time_end'), true),
    days: isOfDays ? whole('effective_days') : 0,
    send_type,
    member_ids,
    goods_ids: ids('goods_ids'),
    is_on: true,
    issued_at: 0,
    created_at: now(),
  };
  // Only this kind gets a reward, and reward in the coupons module skips coupons without one.
  if (send_type === SendType.paid)
    coupon.reward = {
      from: dayOf(text('pay_coupon_start_time')),
      until: dayOf(text('pay_coupon_end_time'), true),
      amount: cents(text('pay_amount_set')),
      hours: whole('pay_set_time'),
    };
  const {type, name, face_value, threshold, total, until, days, reward} = coupon;
  need(types[type], '请选择优惠券类型');
  need(name, '请输入优惠券名称');
  // Strictly below the threshold, so a purchase is never free: with 2000 off from 10000 on, at
  // least 8000 is left to pay.
  need(face_value > 0 && face_value < threshold, '优惠金额必须大于0元，并低于门槛金额');
  need(!isForSome || member_ids.length, '请选择指定用户');
  need(member_ids.every(findMember), '指定用户不存在');
  need(total > 0 && each > 0, '发放数量必须大于0');
  // A single day is a valid range, because from is its first moment and until the first moment of
  // the next day.
  need(isOfDays ? days > 0 : until > coupon.from, '请选择有效期');
  // With fixed dates, a coupon given out at or after until would already be expired. One that
  // counts days has until at 0 and skips this.
  need(isOfDays || coupon.give_at < until, '发放时间不能晚于有效期');
  need(!coupon.helpers || (coupon.helpers >= 2 && coupon.helpers <= 8), '助力人数应为2至8人');
  need(!reward || (reward.until > reward.from && reward.amount >= 0 && reward.hours >= 0), '请选择活动时间');
  for (const id of coupon.goods_ids) ownSpec(me, id);
  return coupon;
}

/** Records of one coupon, by name, number and days. */
function records(call: Call, claims: CouponClaim[], time: (claim: CouponClaim) => number): CouponClaim[] {
  // Missing filters are empty text: an empty keyword is contained in every name, and an empty day
  // switches its bound off.
  const [keyword, first, last] = ['keyword', 'start_time', 'end_time'].map(call.text);
  return claims
    .filter(claim => {
      // Days are compared as text, which needs both sides written year first with padded months
      // and days. The first and the last day are both included.
      const day = dateText(time(claim), 10);
      const {mobile = ''} = findMember(claim.member_id) ?? {};
      return (
        [sellerName(claim.member_id), mobile].some(text => text.includes(keyword!)) &&
        (!first || day >= first) &&
        (!last || day <= last)
      );
    })
    .sort((a, b) => time(b) - time(a));
}
const recordView = ({coupon_id, member_id}: CouponClaim): HcsCouponRecord => ({
  member_name: sellerName(member_id),
  member_mobile: findMember(member_id)?.mobile,
  face_value: yuan(findCoupon(coupon_id)?.face_value ?? 0),
});

/** What a wholesaler does with its coupons. */
export const couponHandlers: HandlersOf<typeof couponsApi> = {
  hcs_coupon_getCouponCate: () =>
    done(Object.entries(types).map(([type, coupon_cate_name]) => ({type: Number(type), coupon_cate_name}))),
  hcs_coupon_getCouponList(call) {
    // The range keeps coupons whose validity overlaps it: one valid from the 5th to the 10th is
    // found by the 8th to the 12th. Those that count days have no dates of their own and pass any
    // range.
    const [first, last] = [dayOf(call.text('start_time')), dayOf(call.text('end_time'), true)];
    // The list uses the same rules as the batches, so it shows just the coupons that the batch
    // could take. Any other status shows all.
    const allowed = allows[call.text('status')] ?? (() => true);
    const rows = ownCoupons(call.me)
      .filter(({days, from, until}) => !first || !!days || (from < last && until > first))
      .filter(allowed)
      .reverse();
    return done(page(call, rows, couponView));
  },
  hcs_coupon_getCouponDetail: call => done(detailView(ownCoupon(call))),
  hcs_coupon_getMemberByMobile({text}) {
    // Takes each run of digits, so numbers may be separated by commas, spaces or line breaks. Text
    // without digits gives an empty list, and a part of a number finds nobody.
    const numbers: string[] = text('member_mobile').match(/\d+/g) ?? [];
    need(numbers.length <= MOST_ASKED, `一次最多查询${MOST_ASKED}个手机号`);
    const found = world.members.filter(({mobile}) => numbers.includes(mobile));
    return done({
      list: found.map(({member_id, mobile, avatar}) => ({
        member_id,
        member_name: sellerName(member_id),
        member_mobile: mobile,
        member_avatar: pictureUrl(avatar),
      })),
    });
  },
  hcs_coupon_addCoupon(call) {
    const coupon = newCoupon(call);
    world.mall_coupons.push(coupon);
    return done({coupon_id: coupon.coupon_id}, '保存成功');
  },
  hcs_coupon_editCoupon(call) {
    const coupon = ownCoupon(call);
    if (isChosen(coupon)) {
      // After the issue every chosen member already holds the old number of coupons, so each and
      // total could no longer match the claims.
      need(!coupon.issued_at, '优惠券已发放，无法修改');
      const each = Math.floor(call.number('send_one_number'));
      need(each > 0, '每人发放数必须大于0');
      Object.assign(coupon, {each, total: each * coupon.member_ids.length});
    } else {
      const total = Math.floor(call.number('send_number'));
      // With 30 claimed, 30 is accepted and ends the claiming, while 29 is refused.
      const least = claimsOf(coupon).length;
      need(total > 0 && total >= least, `发放总数量不能少于已领取的${least}张`);
      coupon.total = total;
    }
    return done(undefined, '修改成功');
  },
  hcs_coupon_operateCouponStatus(call) {
    const coupon = ownCoupon(call);
    need(!isChosen(coupon), '发放给指定用户的优惠券无法禁用');
    coupon.is_on = call.number('status') === 1;
    return done(undefined, '设置成功');
  },
  hcs_coupon_editCouponStatus(call) {
    // The request names the state that is wanted, but the keys of allows name the action: '1' here
    // means enable, which is key '0' there.
    const isOn = call.text('status') === '1';
    const {allowed, says} = taken(call, isOn ? '0' : '1', isOn ? '开启' : '禁用');
    for (const coupon of allowed) coupon.is_on = isOn;
    return done(undefined, says);
  },
  hcs_coupon_deleteCouponStatus(call) {
    const {allowed, says} = taken(call, '2', '删除');
    // The coupons must go first, because the next line finds orphaned claims by looking for their
    // coupon. Claims left behind would break claimView, which counts on finding one.
    world.mall_coupons = world.mall_coupons.filter(coupon => !allowed.includes(coupon));
    world.coupon_claims = world.coupon_claims.filter(({coupon_id}) => findCoupon(coupon_id));
    return done(undefined, says);
  },
  hcs_coupon_sendCouponToMember(call) {
    const coupon = ownCoupon(call);
    // issue sets issued_at, so a second request is refused here and couponClock passes the coupon
    // over as well.
    need(isChosen(coupon) && !coupon.issued_at, '优惠券已发放');
    issue(coupon);
    return done(undefined, '已发放');
  },
  /** One row for each member, with how many they have claimed. */
  hcs_coupon_getCouponCalculate(call) {
    const claims = records(call, claimsOf(ownCoupon(call)), ({time}) => time);
    // records sorts the newest first, so the first row of each member is their latest claim.
    // Claims by A, B and A keep rows 0 and 1, with nums 2 and 1. Only claims that pass the filters
    // are counted.
    const last = claims.filter((claim, at) => claims.findIndex(({member_id}) => member_id === claim.member_id) === at);
    const view = (claim: CouponClaim) => ({
      ...recordView(claim),
      nums: claims.filter(({member_id}) => member_id === claim.member_id).length,
      receive_time: claim.time,
    });
    return done(page(call, last, view, ['data', 'total']));
  },
  hcs_coupon_getCouponUsed(call) {
    // Here the day filter and the order go by the time of use, not by the time of the claim.
    const used = claimsOf(ownCoupon(call)).filter(({used_at}) => used_at);
    const view = (claim: CouponClaim) => ({...recordView(claim), use_time: claim.used_at});
    return done(
      page(
        call,
        records(call, used, ({used_at}) => used_at),
        view,
        ['data', 'total'],
      ),
    );
  },
};

/** A coupon as its holders read it. */
const offerView = (coupon: MallCoupon) => ({
  coupon_id: coupon.coupon_id,
  name: coupon.name,
  remark: coupon.remark,
  value: coupon.type === 3 ? `${coupon.percent / 10}折` : `¥${coupon.face_value / 100}`,
  terms: [
    `满${coupon.threshold / 100}元可用`,
    coupon.goods_ids.length ? '限指定商品' : '',
    coupon.helpers ? `需${coupon.helpers}位好友助力` : '',
  ]
    .filter(Boolean)
    .join('，'),
  supplier_name: sellerName(stallOwner(coupon.supplier_id)?.member_id ?? ''),
});

/** What the platform gives towards any purchase. */
const cardView = ({title, value, content, starts_at = 0, ends_at}: MemberCard) => ({
  name: title,
  value: `¥${value}`,
  terms: content,
  supplier_name: '全场通用',
  until: `${starts_at ? dateText(starts_at, 10) : '即日起'}至${dateText(ends_at - 1, 10)}`,
  missing: 0,
});

/** Coupons on the mall's own pages. */
export const couponPageHandlers: Besides<'standin_mall_coupons' | 'standin_mall_coupon_help'> = {
  /** What can be claimed, what the member holds, and whom the member can help to theirs. */
  standin_mall_coupons: opensTo('buy_flowers', ({me, text}) => {
    // Coupons promised for later stay hidden until their time comes; those that still need helpers
    // are shown.
    const held = world.coupon_claims.filter(claim => isHeld(claim) && claim.time <= now());
    const claimView = (claim: CouponClaim) => {
      const coupon = findCoupon(claim.coupon_id)!;
      // With 3 helpers needed and 1 found, 2 are missing. Help is not refused once there are
      // enough, so the difference can drop below 0 and is cut off there.
      const missing = coupon.helpers - claim.helped.length;
      return {
        ...offerView(coupon),
        claim_id: claim.claim_id,
        member_name: sellerName(claim.member_id),
        until: `${dateText(claim.from, 10)}至${dateText(claim.until - 1, 10)}`,
        missing: Math.max(0, missing),
      };
    };
    // The last list holds only claims of others that the member has not helped yet and that still
    // lack helpers. A supplier_id narrows it and the offers to one shop, but not the member's own
    // coupons.
    return done({
      offered: claimable(me.member_id, text('supplier_id')).map(offerView),
      own: [
        ...cardsFor(me.member_id, 'mall').map(cardView),
        ...held.filter(({member_id}) => member_id === me.member_id).map(claimView),
      ],
      helped: held
        .filter(({member_id, helped}) => member_id !== me.member_id && !helped.includes(me.member_id))
        .filter(({coupon_id}) => !text('supplier_id') || findCoupon(coupon_id)!.supplier_id === text('supplier_id'))
        .map(claimView)
        .filter(({missing}) => missing > 0),
    });
  }),
  standin_mall_coupon_help: opensTo('buy_flowers', ({me, text}) => {
    const claim = world.coupon_claims.find(({claim_id}) => claim_id === text('claim_id'));
    need(claim && isHeld(claim) && claim.member_id !== me.member_id, '该优惠券已失效');
    // Each helper is entered once, because isUsable compares the length of this list with the
    // number needed.
    need(!claim.helped.includes(me.member_id), '您已助力过');
    claim.helped.push(me.member_id);
    return done(undefined, '助力成功');
  }),
};
