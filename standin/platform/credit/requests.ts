/*
 * Answers the app's calls about a shop's credit score, what the score allows, how it compares with
 * other shops, and which areas the shop gets order notices for. The score comes from creditOf in
 * the rules and is worked out anew on each call; the handlers here arrange it for the newer page,
 * the older page and the rankings. The older page divides the points by a scale of its own, 40 for
 * papers and 60 for work. The handlers only read, apart from the two that set notice areas, and
 * both of those save through setAreas, which holds the limit.
 */
import {creditRights} from '../../../src/model/creditRights';
import {done, type HandlersOf, need, page} from '../answers';
import {growthOf} from '../members/growth';
import type {Member, Shop} from '../members/records';
import {isClosed} from '../members/standing';
import {reviewsOf} from '../orders/reviews';
import {pictureUrl} from '../pictures';
import {districtsAround, inSameCity} from '../places/tree';
import {onTimeRate, shopView} from '../shops/requests';
import {DAY, dateText, findShop, flag, now, shopOf, startOfDay, world} from '../world';
import {
  BASE,
  creditChanges,
  creditOf,
  DEAL,
  deductions,
  most,
  nextDeposit,
  noticeAreas,
  REFUND,
  rightsOf,
  spread,
} from './rules';

/**
 * The bounds belong to the better level. Out of 100, 80 gives '1', 60 gives '2' and 59 gives '3';
 * out of 30 the bounds are 24 and 18.
 */
const level = (points: number, full: number) => (points >= full * 0.8 ? '1' : points >= full * 0.6 ? '2' : '3');
/**
 * For calls that make no sense without a shop. Handlers that can answer a member without one call
 * shopOf directly.
 */
function ownShop(me: Member): Shop {
  const shop = shopOf(me.member_id);
  need(shop, '请先开通店铺');
  return shop;
}
/** What still costs points, the newest first. */
function deductList(shop: Shop) {
  // The list comes newest first, so open[0] is the latest violation. All points return seven days
  // after that one, which is why the rows share a single renew_time: violations on the 1st and the
  // 5th both end on the 12th.
  const open = deductions(shop.member_id);
  const back = open.length ? dateText(open[0]!.deducted_at + 7 * DAY, 16) : '';
  // Idle points follow as a row of their own, with no violation behind them and no date on which
  // they return.
  return [
    ...open.map(({violation_id, point, deducted_at}) => ({
      deduct_point: point,
      create_time: dateText(deducted_at, 16),
      renew_time: back,
      vc_id: violation_id,
      txt_desc: '',
    })),
    ...(shop.idle_point
      ? [
          {
            deduct_point: shop.idle_point,
            create_time: dateText(startOfDay(), 10),
            renew_time: '',
            vc_id: 0,
            txt_desc: '',
          },
        ]
      : []),
  ];
}

/** Papers, on the scale of the older page. */
const olderDeposit: [yuan: number, points: number][] = [
  [3000, 20],
  [2000, 15],
  [1000, 10],
  [0, 0],
];
/** Work, on that scale; together with the papers it comes to the score of the newer page. */
const olderWork = {performance_rate: 10, delivery: 10, service: 5, goods_match: 10, compliance: 20, login_score: 5};
/**
 * Object.keys gives plain strings, hence the cast. The order of the names matters to spread, which
 * rounds a running total and gives each item the difference, so that the parts add up to the
 * points.
 */
const olderItems = Object.keys(olderWork) as (keyof typeof olderWork)[];
const reviewDays = 90;
function olderScore(me: Member, shop: Shop) {
  const papers = {
    base_store_info: [shop.complete, 10],
    base_verified: [me.real_name.state === 'passed', 5],
    base_business_license: [me.licence.state === 'passed', 5],
  } as const;
  // The row for 0 yuan catches whatever the others miss, so a deposit of 0 or more finds a row.
  // 150000 cents is 1500 yuan and brings 10 points.
  const deposit = olderDeposit.find(([yuan]) => me.deposit >= yuan * 100)![1];
  // The sum begins with the deposit points: a complete shop with a passed real name and 10 for its
  // deposit has 10 + 5 + 10 = 25.
  const base = Object.values(papers).reduce((sum, [has, points]) => sum + (has ? points : 0), deposit);
  // A rate that is not a number becomes 0 here.
  const rate = Number(onTimeRate(shop)) || 0;
  // A review without separate marks counts its overall credit for all three.
  const marks = reviewsOf(shop.member_id)
    .filter(({time}) => time > now() - reviewDays * DAY)
    .map(({marks, credit}) => marks ?? [credit, credit, credit]);
  // The order 1, 2, 0 matches the use below: delivery, service, description. A shop with no
  // reviews in the period shows 5 stars in each.
  const stars = [1, 2, 0].map(at =>
    marks.length ? Math.round(marks.reduce((sum, each) => sum + each[at]!, 0) / marks.length) : 5,
  );
  const {deducted, total} = creditOf(shop);
  // Work gets what the newer total leaves after the older papers, held between 0 and 60. A total
  // of 75 over a base of 25 gives 50, and credit_points is 75 again. The two scores agree only
  // while that difference lies within the bounds.
  const advanced_score = Math.min(60, Math.max(0, total - base));
  // A shop rests once a week.
  const days = Array.from({length: 30}, (_, at) => startOfDay(at - 29));
  // The login days are computed, not recorded: a day is off when its number plus the member's id
  // divides by 7, which spreads the rest days over the members. The last entry is today and counts
  // as a login in any case.
  const login_list = days.map((day, at) => ({
    day: dateText(day, 10).slice(5),
    is_login: flag(at === 29 || (Math.round(day / DAY) + Number(me.member_id)) % 7),
  }));
  // The last day off ends the current run, so 29 - since counts the days after it: with the last
  // one at 26, the run is 3 days.
  const since = login_list.findLastIndex(({is_login}) => is_login === '0');
  // Each paper becomes a _status and a _score field, and the _score is what the paper can bring
  // even while its status is off. margin_balance holds points, whereas margin_balance_difference
  // is the yuan still short of 3000.
  return {
    ...Object.fromEntries(
      Object.entries(papers).flatMap(([name, [has, points]]) => [
        [`${name}_status`, flag(has)],
        [`${name}_score`, points],
      ]),
    ),
    base_margin_balance_status: flag(deposit === 20),
    base_margin_balance_score: 20,
    margin_balance: deposit,
    margin_balance_difference: Math.max(0, 3000 - me.deposit / 100),
    base_sum_score: 40,
    base_score: base,
    advanced_sum_score: 60,
    advanced_score,
    credit_points: base + advanced_score,
    ...spread(olderItems, advanced_score, olderWork),
    lv_sum_yue: 10,
    lv_yue: rate,
    seval_deliverycredit_stars: stars[0],
    seval_servicecredit_stars: stars[1],
    seval_desccredit_stars: stars[2],
    points_score: deducted,
    login_sum_score: 5,
    login_max_day: 25,
    continuity_login_day: 29 - since,
    login_list,
  };
}

/** The shops of a city or a province, the best score first. */
const byScore = (place: string) =>
  world.shops
    .filter(({complete, city_id, province_id}) => complete && [city_id, province_id].includes(place))
    .map(shop => ({shop, points: creditOf(shop).total}))
    .sort((a, b) => b.points - a.points)
    .map(({shop}) => shop);

/**
 * Bounds are in seconds, while Date counts milliseconds. They are functions so that each call
 * measures from the present moment.
 */
const periods: Record<string, () => [from: number, to: number]> = {
  1: () => [new Date(new Date().getFullYear(), new Date().getMonth(), 1).getTime() / 1000, now()],
  // From the start of last month to the start of this one. In January the month -1 rolls over to
  // December of the year before.
  2: () =>
    [-1, 0].map(months => new Date(new Date().getFullYear(), new Date().getMonth() + months, 1).getTime() / 1000) as [
      number,
      number,
    ],
  3: () => [startOfDay(-90), now()],
};

/** A shop's score, what it may do with it, and how it stands beside others. */
export const creditHandlers: HandlersOf = {
  new_credit_get_store_new_credit_data(call) {
    // Another shop's score may be looked at by its store_id; is_can_back below tells the app
    // whether it is the member's own.
    const shop = call.text('store_id') ? findShop(call.text('store_id')) : ownShop(call.me);
    need(shop, '店铺不存在');
    const {items, base, deducted, total} = creditOf(shop);
    const rights = creditRights(total);
    const rivals = world.shops.filter(other => inSameCity(other, shop));
    // Only shops strictly below count, so neither a tie nor the shop itself is beaten. 3 lower out
    // of 4 shows as 75%.
    const lower = rivals.filter(other => creditOf(other).total < total).length;
    const open = !isClosed(shop);
    // before_credit_point adds up the changes since the morning, deductions included: an item up
    // by 2 and a new deduction of 5 make -3. A closed shop keeps its score, but both accept flags
    // turn off. In total_point_data the refund fields take the complain items of most, and
    // complain_total_point is the sum of that whole group.
    return done({
      credit_info: {
        credit_point: total,
        credit_point_level: level(total, 100),
        before_credit_point: Object.values(creditChanges(shop)).reduce((sum, change) => sum + change, 0),
        new_credit_point_pair: `${Math.round((lower * 100) / rivals.length)}%`,
        day_time: startOfDay(),
        is_can_back: flag(shop.member_id === call.me.member_id),
        business_status: flag(open),
        store_info_point: base,
        store_data_point_level: level(base, BASE),
        deal_point: shop.deal_point,
        deal_point_level: level(shop.deal_point, DEAL),
        refund_point: shop.refund_point,
        refund_point_level: level(shop.refund_point, REFUND),
        deduct_point: deducted,
        ...items,
        accept_queue: flag(open && rights.mayGrab),
        accept_point: flag(open && rights.mayTakeAssigned),
        add_price_num: rights.offers,
        order_push_num: rights.noticeAreas,
        // The only item that is no figure.
        ...({
          total_point_data: {
            basic_total_point: BASE,
            store_data_total_point: most.store_data_point,
            name_auth_total_point: most.name_auth_point,
            store_auth_point: most.store_auth_point,
            security_total_point: most.security_deposit_point,
            deal_total_point: DEAL,
            cancel_total_point: most.cancel_order_point,
            delivery_timeout_total_point: most.delivery_timeout_point,
            three_delivery_total_point: most.three_delivery_point,
            self_delivery_total_point: most.self_delivery_point,
            price_total_point: most.price_succ_point,
            send_img_total_point: most.send_img_point,
            send_img_quality_total_point: most.send_img_quality_point,
            online_total_point: most.online_point,
            im_reply_total_point: most.im_reply_point,
            complain_total_point: REFUND,
            refund_total_point: most.complain_point,
            refund_timeout_total_point: most.complain_timeout_point,
            bad_eval_total_point: most.bad_point,
          },
        } as object),
      },
      deduct_list: deductList(shop),
      ad_info: [
        {
          adv_id: '7210',
          act: '3006',
          adv_pic: pictureUrl('adverts/wheel-vip-7210~优先抢单|新订单先通知您|去开通'),
          adv_pic_url: '',
        },
      ],
    });
  },
  // Until the day's standing of the shop has been noted, every change is 0.
  new_credit_get_change_info: ({me}) => done(creditChanges(ownShop(me))),
  /** What the shop can still do for more points. */
  user_get_store_point_data({me}) {
    const {items} = creditOf(ownShop(me));
    // missing is in cents and is divided for the page. With 150000 paid, the next step is 2000
    // yuan: 500 more for 2 more points.
    const {missing, points} = nextDeposit(me.deposit);
    const lost = (name: 'complain_point' | 'complain_timeout_point' | 'bad_point') => most[name] - items[name];
    return done({
      need_security: missing / 100,
      security_diff_point: points,
      need_refund_rate_num: lost('complain_point') * 5,
      refund_rate_diff_point: lost('complain_point'),
      need_refund_timeout_rate_num: lost('complain_timeout_point') * 2,
      refund_timeout_rate_diff_point: lost('complain_timeout_point'),
      need_bad_rate_num: lost('bad_point') * 5,
      bad_rate_diff_point: lost('bad_point'),
    });
  },
  store_store_credit_points({me}) {
    const shop = ownShop(me);
    // These are violations only; points_score from olderScore also includes the idle points.
    const open = deductions(me.member_id);
    // byScore lists complete shops only, so an incomplete one is not found: -1 + 1 is 0, and the
    // rank is left undefined. The best shop has rank 1.
    return done({
      ...olderScore(me, shop),
      update_time: dateText(startOfDay(), 10),
      store_credit_score_rank: byScore(shop.city_id).indexOf(shop) + 1 || undefined,
      is_to_new_credit: '1',
      // What to do when an order cannot be made.
      lv_yue_study: {ikey: '6001', url: 'https://m.zinquo.example/wap/article-213.html'},
      is_see_fine_order: world.violations.filter(({member_id, seen}) => member_id === me.member_id && !seen).length,
      fine_list: open.map(({violation_id, point, deducted_at}) => ({
        id: violation_id,
        score: point,
        addtime: dateText(deducted_at, 16),
        huifu_time: dateText(open[0]!.deducted_at + 7 * DAY, 10),
      })),
    });
  },
  /** The shops of a city by their score, and where one's own stands. */
  new_credit_get_credit_rank(call) {
    const own = shopOf(call.me.member_id);
    const list = byScore(call.text('city_id')).map(shop => shopView(shop, call.me));
    // A member without a shop still gets the list, with an empty object as the own rank.
    return done({list, self_rank: own ? shopView(own, call.me) : {}});
  },
  member_get_member_credit({me}) {
    const shop = shopOf(me.member_id);
    return done({
      point: shop?.trading_score ?? 0,
      close: shop && isClosed(shop) ? 1 : 0,
      update_time: dateText(startOfDay(0, now()), 10),
    });
  },

  store_order_notify_area_list({me}) {
    const shop = ownShop(me);
    // This is the choice already cut to what the score allows, so an area that is still stored can
    // show as closed after the score has dropped. A max_num below 0 means no limit.
    const open = noticeAreas(shop);
    return done({
      list: districtsAround(shop).map(({area_id, area_name}) => ({
        area_id,
        area_name,
        is_open: flag(open.includes(area_id)),
      })),
      max_num: rightsOf(me.member_id).noticeAreas,
    });
  },
  store_order_notify_area_set(call) {
    const shop = ownShop(call.me);
    const id = call.text('area_id');
    need(
      districtsAround(shop).some(({area_id}) => area_id === id),
      '区域不存在',
    );
    // The area is taken out first, so opening it twice does not store it twice. The start is the
    // cut list, so saving also drops stored areas beyond the limit: with five stored and three
    // allowed, closing one of those three leaves two.
    const others = noticeAreas(shop).filter(each => each !== id);
    setAreas(shop, call.text('is_open') === '1' ? [...others, id] : others);
    return done(undefined, '设置成功');
  },
  store_order_notify_area_set_all(call) {
    const shop = ownShop(call.me);
    // Opening all is refused as a whole when there are more districts than the score allows, and
    // the earlier choice stays.
    setAreas(shop, call.text('is_open') === '1' ? districtsAround(shop).map(({area_id}) => area_id) : []);
    return done(undefined, '设置成功');
  },

  /** `type` names the period; 4 is one of the member's own. */
  member_vip_get_member_vip_log(call) {
    const type = call.text('type');
    // An unknown or empty type has no period and covers everything up to now. So does 4, which the
    // dates below then narrow.
    const [from, to] = periods[type]?.() ?? [0, now()];
    const [first, last] = type === '4' ? [call.text('start_time'), call.text('end_time')] : ['', ''];
    // Days are compared as text, which follows the calendar as long as year, month and day come in
    // that order with leading zeros. Both end days are included, and an empty one leaves that side
    // open.
    const rows = growthOf(call.me).filter(({time}) => {
      const day = dateText(time, 10);
      return time >= from && time <= to && (!first || day >= first) && (!last || day <= last);
    });
    return done(
      page(call, rows, ({time, title, type, score}) => ({
        create_time_val: dateText(time, 10),
        title,
        type,
        change_score_val: `+${score}`,
      })),
    );
  },
};

/**
 * The one place where the choice is saved. most here is the number of areas allowed, not the table
 * of item points from the rules, and a number below 0 lifts the limit. The check comes before the
 * assignment, so a refused choice changes nothing.
 */
function setAreas(shop: Shop, areas: string[]): void {
  const most = rightsOf(shop.member_id).noticeAreas;
  need(most < 0 || areas.length <= most, `根据您的信用分情况，最多可开启${most}个订单通知区域`);
  shop.order_areas = areas;
}
