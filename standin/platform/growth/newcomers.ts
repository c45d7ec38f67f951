/*
 * Handles the starter gifts of new shops: one request shows which steps are done and which gifts
 * are claimed, another claims a gift. Both rest on `newUntil`, which ends the time as a newcomer
 * by age or by finished orders, whichever comes first. Claims are kept in `world.gifts`; the
 * ticker's lines are worked out from members and their finished orders.
 */
import {AuthType, hasDone, shopSteps} from '../../../src/model/qualification';
import {done, type HandlersOf, need} from '../answers';
import type {Member} from '../members/records';
import {papers, standing} from '../members/standing';
import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {placeName} from '../places/tree';
import {DAY, flag, now, shopOf, world} from '../world';
import {finishedBy, SUPPORTED} from './gifts';

const {Store, IDCard, License, Honest} = AuthType;
/** How long a member is new at most. */
const NEW_FOR = 30 * DAY;
/** Orders that each gift unlocks. */
const unlocks: Record<number, number> = {[Store]: 1, [IDCard]: 2, [License]: 3, [Honest]: 4};

/**
 * With `SUPPORTED` orders finished the result is 0, a moment long past, so every comparison with
 * `now()` treats the member as no longer new.
 */
const newUntil = (member: Member) => (finishedBy(member).length < SUPPORTED ? member.joined_at + NEW_FOR : 0);

/** What helps to get orders. */
const hints = () => [
  ...world.articles
    .filter(({ac_id}) => ac_id === '5')
    .map(({article_id, title, img}) => ({type: '1', article_id, title, img_url: pictureUrl(img)})),
  ...[
    ['3006', '优先抢单', 'flowers/sunflower-6'],
    ['4007', '去接订单', 'flowers/rose-red-11'],
    ['9000', '更多工具', 'shops/1'],
  ].map(([act_key, title, img]) => ({type: '2', act_key, jump_url: '', title, img_url: pictureUrl(img!)})),
];

/** New shops: their gifts, and what they have earned. */
export const newcomerHandlers: HandlersOf = {
  user_new_canon({me}) {
    const has = standing(me);
    const own = world.gifts.filter(({member_id}) => member_id === me.member_id).map(({type}) => type);
    const until = newUntil(me);
    // `unlock_order` adds up the claimed gifts: Store and License give 1 + 3 = 4, and all four
    // give 10, the same as `SUPPORTED`. The time left is held at 0 once it has run out.
    return done({
      identity: flag(until <= now()),
      novice_time: Math.max(0, until - now()),
      total_order: SUPPORTED,
      unlock_order: own.reduce((sum, type) => sum + unlocks[type]!, 0),
      info_percent: has.complete ? '100%' : has.hasShop ? '80%' : '0%',
      name_auth: flag(has.realName),
      store_auth: flag(has.licence),
      honest: flag(has.deposit),
      is_receive_info: flag(own.includes(Store)),
      is_receive_real_name: flag(own.includes(IDCard)),
      is_receive_license: flag(own.includes(License)),
      is_receive_deposit: flag(own.includes(Honest)),
      explosive_list: hints(),
    });
  },
  user_member_receive({me, number}) {
    // Looking the number up among the steps refuses any type that has no gift.
    const type = shopSteps.find(step => step === number('type'));
    need(type, '礼包不存在');
    need(newUntil(me) > now(), '新手礼包领取时间已结束');
    // A claim needs the step itself to be done; the check after it allows each gift once, which
    // also keeps `unlock_order` from counting a type twice.
    need(hasDone(papers(me), type), '请先完成该任务');
    need(!world.gifts.some(gift => gift.member_id === me.member_id && gift.type === type), '您已领取过该礼包');
    world.gifts.push({member_id: me.member_id, type, time: now()});
    return done(undefined, '领取成功');
  },
};

/** What new shops have earned, for the ticker; their names are masked. */
export const newcomerDeals = () =>
  world.members.flatMap(member => {
    const orders = finishedBy(member);
    const shop = shopOf(member.member_id);
    // An empty array vanishes in `flatMap`, so members without a shop, without a finished order or
    // past their time give no line.
    if (!shop || !orders.length || newUntil(member) <= now()) return [];
    // The name shown is the city without its final 市, followed by two asterisks. Days are rounded
    // up and start at 1, so 1.2 days read as 2.
    return {
      title: `${placeName(shop.city_id).replace(/市$/, '')}**`,
      date: `${Math.max(1, Math.ceil((now() - member.joined_at) / DAY))}天`,
      orderCount: `${orders.length}笔`,
      price: `${yuan(orders.reduce((sum, {order_amount}) => sum + order_amount, 0))}元`,
    };
  });
