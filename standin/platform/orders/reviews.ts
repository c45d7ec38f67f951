/*
 * Lets the two sides of a finished order rate each other and serves the ratings back, per order
 * and per shop. Each review lives on its order, the releaser's in `review` and the shop's in
 * `shop_review`, so there is no separate list to keep in step. A shop's reviews are gathered by
 * scanning `world.orders`, and only the releaser's side is graded and counted. The writing
 * handlers check the order's state and the empty slot first, then store the review, then notify
 * the other side.
 */
import {type Call, done, type HandlersOf, need, page} from '../answers';
import {pictureNames, pictureUrl} from '../pictures';
import {dateText, findMember, findShop, now, shopOf, world} from '../world';
import {orderOf, type Side, sharedOrder} from './access';
import {isDone, tellReleaser, tellTaker} from './flow';
import type {Order, Review} from './records';

const reviewFrom = (call: Call): Review => {
  // Rounds, then clamps to 1 to 5: 3.6 becomes 4, 0 becomes 1 and 9 becomes 5.
  const stars = (name: string, otherwise = 5) => Math.min(5, Math.max(1, Math.round(call.number(name, otherwise))));
  // Read first because the three marks fall back to it when the form leaves them out. Their order,
  // quality, delivery, service, is the one `comment` unpacks.
  const credit = stars('store_credit');
  return {
    credit,
    marks: [stars('quality_credit', credit), stars('delivery_credit', credit), stars('service_credit', credit)],
    anonymous: call.text('anonymous') === '1',
    text: call.text('goods_comment').slice(0, 300),
    images: pictureNames(call.params.comment_img),
    time: now(),
  };
};

const pictures = (review: Review | null) => (review?.images ?? []).map(pictureUrl);
/** Both sides' reviews under the wire's names; the other side's name and picture depend on who reads. */
const comment = (side: Side) => (call: Call) => {
  const order = orderOf(call, side);
  const {review, shop_review} = order;
  // Reviews without separate marks, such as the seeded ones, repeat the overall credit three
  // times. With no review all three are undefined and go out as empty strings.
  const [quality, delivery, service] = review?.marks ?? [review?.credit, review?.credit, review?.credit];
  // `side` is the reader's own field, so the member looked up is the one in the opposite field.
  const other = findMember(side === 'to_id' ? order.member_id : order.to_id);
  need(other, '订单不存在');
  const shop = shopOf(other.member_id);
  return done({
    comment: {
      store_name: shop?.store_name ?? other.member_name,
      store_label: pictureUrl(shop?.store_label ?? other.avatar),
      member_name: other.member_name,
      store_star: 5,
      goods_thumb: order.goods.flatMap(({images}) => images).map(pictureUrl),
      send_imgurls: order.send_images.map(({name}) => pictureUrl(name)),
      seval_credit: shop_review?.credit ?? '',
      seval_comment: shop_review?.text ?? '',
      s_coment_img: pictures(shop_review),
      seval_desccredit: review?.credit ?? '',
      seval_qualitycredit: quality ?? '',
      seval_deliverycredit: delivery ?? '',
      seval_servicecredit: service ?? '',
      seller_seval_comment: review?.text ?? '',
      b_coment_img: pictures(review),
    },
  });
};

/** '1' good, '2' medium, '3' bad. */
const grade = ({credit}: Review) => (credit >= 4 ? '1' : credit >= 2 ? '2' : '3');
/**
 * `flatMap` builds a new array, so sorting it leaves `world.orders` in its own order. It also
 * narrows `review` to non-null for the callers.
 */
const about = (memberId: string) =>
  world.orders
    .flatMap(order => (order.to_id === memberId && order.review ? [{order, review: order.review}] : []))
    .sort((a, b) => b.review.time - a.review.time);
/** What releasers said of a member's shop, the newest first. */
export const reviewsOf = (memberId: string): Review[] => about(memberId).map(({review}) => review);
/** How many reviews of one grade a member's shop has. */
export const reviewCount = (memberId: string, wanted: string) =>
  about(memberId).filter(({review}) => grade(review) === wanted).length;
interface Reviewed {
  order: Order;
  review: Review;
}
const nameOf = ({order, review}: Reviewed) =>
  review.anonymous ? '匿名用户' : findMember(order.member_id)!.member_name;
/**
 * The wire counts grades from zero here: five stars give grade '1' and type '0'. An anonymous
 * review loses its picture as well as its name, since either would tell who wrote it.
 */
const view = ({order, review}: Reviewed) => ({
  type: String(Number(grade(review)) - 1),
  member_avatar: review.anonymous ? '' : pictureUrl(findMember(order.member_id)!.avatar),
  seval_addtime: dateText(review.time, 16),
  seval_comment: review.text,
});
/** As the lists of a shop's reviews have it. */
const row = (reviewed: Reviewed) => ({
  ...view(reviewed),
  order_id: reviewed.order.order_id,
  member_nickname: nameOf(reviewed),
  comment_img: reviewed.review.images.map(name => ({img: pictureUrl(name), max_img: pictureUrl(name)})),
  goods_material: reviewed.order.goods[0]?.material ?? '',
});
/** As the order itself has it. */
const ofOrder = (reviewed: Reviewed) => ({
  ...view(reviewed),
  seval_membername: nameOf(reviewed),
  comment_img: reviewed.review.images.map(name => ({img: pictureUrl(name), real_img: pictureUrl(name)})),
});

/** One grade of what was said of the member's own shop. */
const ofGrade = (wanted: string) => (call: Call) =>
  done(
    page(
      call,
      about(call.me.member_id).filter(({review}) => grade(review) === wanted),
      row,
    ).list,
  );

/** What the two sides of a finished order say of each other, once each. */
export const reviewHandlers: HandlersOf = {
  buyer_order_comment(call) {
    const order = orderOf(call, 'member_id');
    need(isDone(order), '订单完成后才能评价');
    need(!order.review, '该订单已评价');
    order.review = reviewFrom(call);
    const shop = shopOf(order.to_id);
    // Only a credit of 1 is grade '3' and costs the shop a point, never below zero. The review has
    // to be stored before this line, which grades it from the order.
    if (shop && grade(order.review) === '3') shop.refund_point = Math.max(0, shop.refund_point - 1);
    tellTaker(order, '鲜花经销商评价了您的订单');
    return done(undefined, '评价成功');
  },
  // Mirrors the releaser's handler but fills `shop_review`, which `about` does not read, so it
  // changes neither grade counts nor `refund_point`.
  seller_order_comment(call) {
    const order = orderOf(call, 'to_id');
    need(isDone(order), '订单完成后才能评价');
    need(!order.shop_review, '该订单已评价');
    order.shop_review = reviewFrom(call);
    tellReleaser(order, '花店评价了您的订单');
    return done(undefined, '评价成功');
  },
  buyer_comment_show: comment('member_id'),
  buyer_comment_info: comment('member_id'),
  seller_comment_show: comment('to_id'),
  seller_comment_info: comment('to_id'),
  seller_get_order_eval(call) {
    const order = sharedOrder(call);
    return done(order.review ? ofOrder({order, review: order.review}) : {});
  },
  /** Of the member's own shop, all of them or one grade. */
  user_get_evaluate_info(call) {
    const reviews = about(call.me.member_id);
    const count = (wanted: string) => reviewCount(call.me.member_id, wanted);
    // An empty type or '0' shows all; '1' to '3' are grades as `grade` returns them, not the
    // zero-based codes of `view`. The counts below ignore this filter.
    const shown = reviews.filter(
      ({review}) => !call.text('type') || call.text('type') === '0' || grade(review) === call.text('type'),
    );
    return done({
      ...page(call, shown, row),
      type: call.text('type'),
      count: {praise: count('1'), medium: count('2'), bad_comment: count('3')},
    });
  },
  user_get_praise_list_new: ofGrade('1'),
  user_get_medium_list_new: ofGrade('2'),
  user_get_bad_comment_list_new: ofGrade('3'),
  /** `type` of any shop: 0 good, 1 medium, 2 bad, 3 medium and bad, anything else all. */
  store_comment_list(call) {
    const shop = findShop(call.text('store_id'));
    need(shop, '店铺不存在');
    // Translates the zero-based wire codes into grades: '3' gives grades '2' and '3', so credits 1
    // to 3. An unknown or empty type finds no entry, and the filter lets everything through.
    const wanted = {0: ['1'], 1: ['2'], 2: ['3'], 3: ['2', '3']}[call.text('type')];
    const reviews = about(shop.member_id).filter(({review}) => !wanted || wanted.includes(grade(review)));
    return done(page(call, reviews, row));
  },
};
