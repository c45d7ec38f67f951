/*
 * Answers the app's calls about a member's own cards and about the group-buy coupons that
 * customers bring to the shop. Such a coupon is looked up by its link or one of its codes and then
 * written off, which makes one delivered order and one write-off record for each code. The
 * preview, the order and the record list take their money from the same split, worked out anew
 * from the coupon each time. The used_at of a coupon and the cancelled marks of its write-offs
 * belong together: writing off sets used_at, and undoing the last live write-off clears it.
 */
import {OrderState} from '../../../src/model/order';
import {type Call, done, type HandlersOf, need, page} from '../answers';
import type {Cents} from '../members/records';
import {yuan} from '../money/account';
import {cancel, feeOf, findOrder} from '../orders/flow';
import {newOrder} from '../orders/new';
import {pictureUrl} from '../pictures';
import {dateText, flag, newId, now, shopOf, world} from '../world';
import type {GroupBuyCoupon, WriteOff} from './records';

const platforms = {dytg: '抖音团购', kstg: '快手团购', mttg: '美团团购'};
/** Seconds for which a written-off code can be taken back. */
const REGRET = 3600;

/** Cards and coupons of the member; 2 in `is_overtime` asks for the expired ones. */
const cards = (call: Call) => {
  const isOver = call.text('is_overtime') === '2';
  // The last condition reads as (ends_at <= now()) === isOver, so one filter serves both lists,
  // and a card that ends at this very second counts as expired. starts_at plays no part: a card
  // that begins in 15 days is listed already.
  const own = world.member_cards.filter(
    ({member_id, ends_at, offered, used}) =>
      member_id === call.me.member_id && !offered && !used && ends_at <= now() === isOver,
  );
  return done(
    page(
      call,
      own,
      ({card_id, title, value, unit, content, ends_at}) => ({
        id: card_id,
        title,
        value,
        unit,
        content,
        valid_time: `至${dateText(ends_at, 10)}`,
      }),
      ['data', 'total'],
    ),
  );
};

/** What the shop gets of one code, and who keeps the rest. */
function split({pay_amount, codes, shares}: GroupBuyCoupon) {
  // Each cut is rounded to whole cents by itself and rest is what remains, so the parts add up to
  // paid exactly. A coupon of 21600 with two codes and shares of 3.5, 10 and 0.6 gives paid 10800
  // and cuts of 378, 1080 and 65, which leaves 9277 less the fee from feeOf.
  const paid = Math.round(pay_amount / codes.length);
  const [platform, presenter, withdrawal] = shares.map(percent => Math.round((paid * percent) / 100));
  const own = feeOf(paid);
  return {paid, platform, presenter, withdrawal, own, rest: paid - platform - presenter - withdrawal - own};
}

/** By the link that the customer shares, or the code on his phone. */
function couponOf({me}: Call, url: string, code: string): GroupBuyCoupon {
  // A coupon with an empty link must be passed over, because includes holds for an empty text and
  // would match whatever url came in. A typed code has to equal one of the codes in full.
  const coupon = world.deal_coupons.find(({link, codes}) => (url ? link && url.includes(link) : codes.includes(code)));
  need(coupon, url ? '链接已失效，请让客户重新分享团购券' : '券码不存在，请核对后重新输入');
  need(coupon.member_id === me.member_id, '该团购券不是本店售出，无法核销');
  need(!coupon.used_at, `该团购券已于${dateText(coupon.used_at, 16)}核销`);
  return coupon;
}

/** The flowers are handed over at once: an order that only waits to be confirmed. Its customer is no member. */
function use(coupon: GroupBuyCoupon, code: string, mobile: string, goods: GroupBuyCoupon['goods'][number]): WriteOff {
  const shop = shopOf(coupon.member_id)!;
  const {rest} = split(coupon);
  // order_amount is the rest for a single code, with the shares and the fee already taken off by
  // split.
  const order = newOrder({
    member_id: '0',
    to_id: shop.member_id,
    store_id: shop.store_id,
    order_state: OrderState.delivered,
    order_source: '23',
    order_source_str: platforms[coupon.platform],
    seller_order: code,
    order_amount: rest,
    extract_money: 0,
    goods: [{images: [goods.image], material: goods.name, quantity: 1}],
    province_id: shop.province_id,
    city_id: shop.city_id,
    area_id: shop.area_id,
    area_info: '到店核销',
    receive_address: shop.store_address,
    x_axis: shop.x_axis,
    y_axis: shop.y_axis,
    receive_name: '到店顾客',
    receive_mobile: mobile,
    send_name: '到店顾客',
    send_mobile: mobile,
    receive_way: '2',
    delivery_at: now(),
    delivery_date: dateText(now(), 16),
    paid_at: now(),
    taken_at: now(),
    delivered_at: now(),
  });
  world.orders.push(order);
  const entry = {
    id: newId(),
    coupon_id: coupon.coupon_id,
    order_id: order.order_id,
    member_id: shop.member_id,
    code,
    mobile,
    goods,
    time: now(),
    cancelled: false,
  };
  world.write_offs.push(entry);
  return entry;
}

/**
 * The limit itself is too late: a code written off at second 1000 can be taken back at 4599 but
 * not at 4600. An order that has left the delivered state, or is no longer found, also rules it
 * out.
 */
const canUndo = ({cancelled, time, order_id}: WriteOff) =>
  !cancelled && time + REGRET > now() && findOrder(order_id)?.order_state === OrderState.delivered;
const couponBehind = ({coupon_id}: WriteOff) => world.deal_coupons.find(coupon => coupon.coupon_id === coupon_id)!;

function recordView(entry: WriteOff) {
  const coupon = couponBehind(entry);
  const {paid, platform, presenter, withdrawal, own, rest} = split(coupon);
  // Worked back from the rounded amount, so it also serves the fee, which has no percentage in
  // shares: 65 of 10800 shows as 0.6%.
  const rate = (amount: Cents) => `${((amount * 100) / paid).toFixed(1)}%`;
  return {
    id: entry.id,
    order_id: entry.order_id,
    goods_image: pictureUrl(entry.goods.image),
    goods_desc: entry.goods.name,
    dy_code: entry.code,
    add_time: dateText(entry.time, 16),
    send_mobile: entry.mobile,
    status: flag(entry.cancelled),
    type: coupon.platform === 'mttg' ? '2' : '1',
    is_can_verification: flag(canUndo(entry)),
    pay_amount: yuan(paid),
    dy_order_plate: rate(platform),
    dy_order_plate_money: yuan(platform),
    dy_order_sage: rate(presenter),
    dy_order_sage_money: yuan(presenter),
    dy_order_withdraw: rate(withdrawal),
    dy_order_withdraw_money: yuan(withdrawal),
    dy_order_extract: rate(own),
    dy_order_extract_money: yuan(own),
    order_amount: yuan(rest),
  };
}

/** Group-buy coupons that customers bring into the shop. */
export const couponHandlers: HandlersOf = {
  kabaw_lists: cards,
  accept_kabaw_batch(call) {
    const ids = call.ids('kabaw_ids');
    const offered = world.member_cards.filter(
      ({card_id, member_id, offered, ends_at}) =>
        ids.includes(card_id) && member_id === call.me.member_id && offered && ends_at > now(),
    );
    // One id that does not fit refuses the whole batch before a card is changed. The check on
    // ids.length is needed because an empty request would otherwise pass as 0 === 0.
    need(ids.length && offered.length === ids.length, '该优惠券已领取或已过期');
    for (const card of offered) card.offered = false;
    return done(undefined, '领取成功');
  },
  dy_order_get_order_info(call) {
    const coupon = couponOf(call, call.text('url'), call.text('code'));
    return done({
      type: coupon.platform,
      goods_info: coupon.goods.map(({goods_id, name, image}) => ({
        goods_id,
        goods_name: name,
        goods_image: pictureUrl(image),
      })),
      code_str: coupon.codes.join('、'),
      pay_amount: yuan(coupon.pay_amount),
      order_money: yuan(split(coupon).rest * coupon.codes.length),
    });
  },
  dy_order_verification(call) {
    // The preview joins the codes with '、', so the first of them is enough to find the coupon; all
    // its codes are written off below.
    const coupon = couponOf(call, '', call.text('code').split('、')[0]!);
    need(/^1\d{10}$/.test(call.text('mobile')), '请输入正确的联系电话');
    const chosen = coupon.goods.find(({goods_id}) => call.ids('goods_ids').includes(goods_id));
    // On 'mttg' the customer's pick is required; for the other platforms the first of the goods
    // stands in when nothing was chosen.
    need(chosen || coupon.platform !== 'mttg', '请选择核销的商品款式');
    coupon.used_at = now();
    const made = coupon.codes.map(each => use(coupon, each, call.text('mobile'), chosen ?? coupon.goods[0]!));
    return done({order_num: made.length, order_id: made[0]!.order_id}, '核销成功');
  },
  dy_order_get_order_list(call) {
    const rows = world.write_offs.filter(
      entry => entry.member_id === call.me.member_id && couponBehind(entry).platform === (call.text('type') || 'dytg'),
    );
    // Write-offs are appended as they happen, so turning the rows round puts the newest first.
    return done(page(call, rows.toReversed(), recordView, undefined, 0).list);
  },
  dy_order_cancel_verification(call) {
    const entry = world.write_offs.find(({id, member_id}) => id === call.text('id') && member_id === call.me.member_id);
    need(entry, '核销记录不存在');
    need(canUndo(entry), '已超过可撤销时间');
    // The mark must be set before the search for live write-offs below, or this entry would count
    // itself and the coupon would stay used. With two codes, undoing one keeps used_at; undoing
    // the second sets it to 0 and the coupon can be written off again.
    entry.cancelled = true;
    cancel(findOrder(entry.order_id)!);
    const left = world.write_offs.some(({coupon_id, cancelled}) => coupon_id === entry.coupon_id && !cancelled);
    if (!left) couponBehind(entry).used_at = 0;
    return done(undefined, '已撤销核销');
  },
};
