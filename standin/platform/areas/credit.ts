/*
 * Answers three requests about a shop's credit: the full breakdown, what is left to gain, and a
 * short summary for the member. The scores are worked out by `creditOf` at request time, and
 * nothing here writes to the world. The breakdown turns part scores into levels and ranks the shop
 * within its city, while the other two look only at the caller's own shop.
 */
import {done, type Handlers, need} from '../answers';
import {creditOf, noticeAreas, offersADay} from '../credit';
import {yuan} from '../money';
import {dateText, findShop, flag, now, shopOf, startOfDay, world} from '../world';

/**
 * Gives '1' from 80% of the maximum, '2' from 60%, and '3' below that; both bounds are inclusive.
 * With a maximum of 50, 40 points give '1', 30 give '2' and 29 give '3'.
 */
const level = (points: number, most: number) => (points >= most * 0.8 ? '1' : points >= most * 0.6 ? '2' : '3');

/** A shop's score and what it may do with it. */
export const creditHandlers: Handlers = {
  new_credit_get_store_new_credit_data(call) {
    // A given store_id shows that shop, whoever owns it; without one the caller's own shop is
    // used. An unknown id and a caller without a shop end in the same refusal.
    const shop = call.text('store_id') ? findShop(call.text('store_id')) : shopOf(call.me.member_id);
    need(shop, '请先开通店铺');
    const parts = creditOf(shop);
    const rivals = world.shops.filter(({city_id}) => city_id === shop.city_id);
    // Ties don't count as lower, and the city filter doesn't leave out the shop itself. The best
    // of four shops with different scores therefore shows 75%, not 100%.
    const lower = rivals.filter(other => creditOf(other).total < parts.total).length;
    // The maximums in `total_point_data` have to agree with those passed to `level`: 10 + 6 + 6 +
    // 8 makes the basic 30, and 30 + 50 + 20 makes the 100 of the total.
    return done({
      credit_info: {
        credit_point: parts.total,
        credit_point_level: level(parts.total, 100),
        before_credit_point: 0,
        new_credit_point_pair: `${Math.round((lower * 100) / rivals.length)}%`,
        day_time: startOfDay(),
        is_can_back: '0',
        business_status: flag(!shop.closed),
        store_info_point: parts.base,
        store_data_point_level: level(parts.base, 30),
        deal_point: shop.deal_point,
        deal_point_level: level(shop.deal_point, 50),
        refund_point: shop.refund_point,
        refund_point_level: level(shop.refund_point, 20),
        deduct_point: shop.deduct_point,
        store_data_point: parts.profile,
        name_auth_point: parts.name,
        store_auth_point: parts.licence,
        security_deposit_point: parts.deposit,
        accept_queue: flag(!shop.closed),
        accept_point: flag(!shop.closed),
        add_price_num: offersADay(parts.total),
        order_push_num: noticeAreas(parts.total),
        total_point_data: {
          basic_total_point: 30,
          store_data_total_point: 10,
          name_auth_total_point: 6,
          store_auth_point: 6,
          security_total_point: 8,
          deal_total_point: 50,
          complain_total_point: 20,
        },
      },
      deduct_list: [],
      ad_info: [],
    });
  },
  /** What the shop can still do for more points. */
  user_get_store_point_data({me}) {
    // A member without a shop isn't refused: the deposit part counts as 0, so the full 8 points
    // are still open. The missing deposit is clamped at zero: 120000 paid leaves 180000, and
    // 350000 leaves 0.
    const shop = shopOf(me.member_id);
    const deposit = shop ? creditOf(shop).deposit : 0;
    return done({
      need_security: yuan(Math.max(0, 300000 - me.deposit)),
      security_diff_point: 8 - deposit,
      need_refund_rate_num: 0,
      refund_rate_diff_point: 0,
      need_refund_timeout_rate_num: 0,
      refund_timeout_rate_diff_point: 0,
      need_bad_rate_num: 0,
      bad_rate_diff_point: 0,
    });
  },
  // `point` is the stored trading_score, not the total that `creditOf` computes. Without a shop,
  // both `point` and `close` are 0.
  member_get_member_credit({me}) {
    const shop = shopOf(me.member_id);
    return done({
      point: shop?.trading_score ?? 0,
      close: shop?.closed ? 1 : 0,
      update_time: dateText(startOfDay(0, now()), 10),
    });
  },
};
