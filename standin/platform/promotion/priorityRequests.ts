/*
 * Answers what the app asks about priority in the pool: news and adverts, the page with areas,
 * prices and coupons, the order, and payment from the balance. An order is stored unpaid, with its
 * price worked out here again. It is then paid by a second request that takes the balance, or by
 * an opened payment that priorityPaid settles. Both ways end in grant, and the coupon is marked as
 * used there, not when the order is made.
 */
import type {promotionApi} from '../../../src/Page/Promotion/api';
import {done, type HandlersOf, need} from '../answers';
import type {MemberCard} from '../coupons/records';
import {standing} from '../members/standing';
import {cents, moveMoney, openPayment, payFromBalance, paymentData, yuan} from '../money/account';
import {MoneyKind} from '../money/records';
import {pictureUrl} from '../pictures';
import {placeName} from '../places/tree';
import {DAY, dateText, flag, newId, now, world} from '../world';
import {grant, hasPriority, isCovered, offeredAreas, offeredMonths, priorityAreas, priorityPrice} from './priority';

const isExpired = ({ends_at}: MemberCard) => ends_at <= now();
const isUsable = (card: MemberCard) => !isExpired(card) && (card.starts_at ?? 0) <= now();
const couponView = (card: MemberCard) => ({
  id: card.card_id,
  price: card.value,
  name: card.title,
  use_text: card.content,
  start_time: dateText(card.starts_at ?? 0, 10),
  end_time: dateText(card.ends_at, 10),
  is_expire: flag(isExpired(card)),
  is_time: flag(isUsable(card)),
  level_price: yuan(card.pays!.from),
});
/** What a member may use for priority, or has been offered. Those that expired long ago are gone. */
const coupons = (memberId: string) =>
  world.member_cards.filter(
    ({member_id, pays, used, ends_at}) =>
      member_id === memberId && pays?.for === 'priority' && !used && ends_at > now() - 30 * DAY,
  );

/** Orders of a week by area. */
const ordersIn = (areaId: string) =>
  world.orders.filter(({area_id, city_id, paid_at}) => (area_id || city_id) === areaId && paid_at > now() - 7 * DAY)
    .length;
const RECOMMENDED = 2;

export const priorityHandlers: HandlersOf<typeof promotionApi> = {
  member_receive_new_about({member}) {
    const memberId = member?.member_id ?? '';
    // When no area runs any more, cur_area_name holds the ended ones, because priorityAreas falls
    // back to them.
    return done({
      cur_area_name: priorityAreas(memberId).map(({area_id}) => ({area_name: placeName(area_id)})),
      is_be_overdue: flag(hasPriority(memberId)),
      zr_order_list: offeredAreas(memberId)
        .map(({area_id, area_name}) => ({area_name, c: String(ordersIn(area_id))}))
        .filter(({c}) => c !== '0')
        .sort((a, b) => Number(b.c) - Number(a.c)),
      banner_image: pictureUrl('adverts/flat-vip-921~优先抢单，附近订单先通知您'),
    });
  },
  /** Whoever has the service already is left alone. */
  index_new_jst_adv: ({member}) =>
    done(
      hasPriority(member?.member_id ?? '')
        ? []
        : [
            {
              adv_id: '922',
              adv_pic: pictureUrl('adverts/popup-gold-922~新订单先到先得|优先抢单，附近好单先通知您'),
              act: '',
              adv_pic_url: 'zinquo://m.zinquo.example/app/BuyFastPushPage',
            },
            {
              adv_id: '923',
              adv_pic: pictureUrl('adverts/popup-orange-923~竞价霸榜|让更多同行先看到您的花店'),
              act: '3007',
              adv_pic_url: '',
            },
          ],
    ),

  /** Areas, and what the chosen ones cost. */
  member_receive_buy_info(call) {
    const {me} = call;
    const areas = offeredAreas(me.member_id);
    const chosen = call.ids('area_ids').filter(id => areas.some(({area_id}) => area_id === id));
    // Filtered again because priorityAreas gives ended areas when none runs; they would otherwise
    // show an old end_time.
    const held = priorityAreas(me.member_id).filter(({until}) => until > now());
    const busiest = areas.map(({area_id}) => ({area_id, count: ordersIn(area_id)})).sort((a, b) => b.count - a.count);
    const recommended = busiest.filter(({count}) => count).slice(0, RECOMMENDED);
    const cards = coupons(me.member_id);
    return done({
      area_list: areas.map(({area_id, area_name}) => {
        // until is the first second no longer covered, so one is taken off to show the last day:
        // bought on 2 January for a month, it ends at midnight on 2 February and shows 1 February.
        const until = held.find(priority => priority.area_id === area_id)?.until;
        return {
          area_id,
          area_name,
          is_recommend: flag(recommended.some(area => area.area_id === area_id)),
          end_time: until ? dateText(until - 1, 10) : '',
        };
      }),
      price_list: offeredMonths.map(month => {
        // With nothing chosen this is the price of one area. Two areas for 3 months: the list
        // price is 6800 × 2 × 3 = 40800 cents, 90% and 95% of it make 34884, rounded to whole yuan
        // 34900.
        const {list, price} = priorityPrice(chosen.length, month);
        return {month, middle_text: yuan(list), price_money: {order_amount: yuan(price)}};
      }),
      kabaw_list: cards.filter(({offered}) => !offered).map(couponView),
      unclaimed_list: cards.filter(card => card.offered && !isExpired(card)).map(couponView),
      protocol_url: 'https://m.zinquo.example/agreement/priority.html?from=app',
    });
  },
  member_receive_generate_area_order_newly(call) {
    const {me} = call;
    const {hasShop, realName} = standing(me);
    need(hasShop, '您还不是花店，请先开通花店');
    need(realName, '请先完成实名认证');
    const offered = offeredAreas(me.member_id).map(({area_id}) => area_id);
    // A repeated id would count twice in the price, and grant would add the months to that area
    // twice.
    const area_ids = [...new Set(call.ids('area_ids'))];
    need(area_ids.length && area_ids.every(id => offered.includes(id)), '请选择开通区域');
    const months = call.number('month');
    // priorityPrice has percentages for the offered months only; another number would make the
    // price NaN.
    need(offeredMonths.includes(months), '请选择开通时长');
    const {price} = priorityPrice(area_ids.length, months);
    const card_id = call.text('kabaw_id');
    const card = coupons(me.member_id).find(coupon => coupon.card_id === card_id && !coupon.offered);
    // coupons also returns cards that have ended or not yet begun, hence isUsable. The threshold
    // is held against the price before the card's value is taken off.
    need(!card_id || (card && isUsable(card) && price >= card.pays!.from), '该优惠券不可用，请重新选择');
    // A card worth more than the price leaves 0 to pay.
    const amount = Math.max(0, price - cents(card?.value));
    need(cents(call.text('pay_price')) === amount, '价格已更新，请重新选择');
    const order = {order_id: newId(), member_id: me.member_id, area_ids, months, amount, card_id, paid: false};
    world.priority_orders.push(order);
    const {order_id} = order;
    // Paying from the balance needs just the id, which comes back with the password in
    // member_receive_purchase_area_new.
    if (call.text('pay_type') === '1') return done({order_id});
    return done({...paymentData(openPayment(me, 'priority', amount, call.text('pay_type'), {order_id})), order_id});
  },
  member_receive_purchase_area_new(call) {
    const {me} = call;
    const order = world.priority_orders.find(
      ({order_id, member_id}) => order_id === call.text('order_id') && member_id === me.member_id,
    );
    need(order, '订单不存在');
    // grant adds its months on each call, so a paid order must not reach it again.
    need(!order.paid, '该订单已支付');
    // Another order with the same card may have been paid since this one was made.
    need(isCovered(order), '优惠券已使用，请重新下单');
    // Stands before the money entry and grant: if it throws, the order stays unpaid and the coupon
    // unused.
    payFromBalance(me, call.text('password'), order.amount);
    const names = order.area_ids.map(placeName).join('、');
    moveMoney(me, MoneyKind.expense, -order.amount, '优先抢单', `${names} ${order.months}个月`);
    grant(order);
    return done(undefined, '开通成功');
  },
};
