/*
 * Builds the sample activities, group-buys and coupons that the mall starts with. Times are
 * offsets from `start`, so the same mix of past, running and coming records appears whenever it is
 * seeded. Goods are picked by their position in `offers`, so reordering that list changes what is
 * on sale. The three parts are independent and merged at the end, but the group part also writes
 * into the orders it is given.
 */
import {DAY, HOUR, startOfDay} from '../world';
import type {Activity, ActivityEntry} from './activityRecords';
import type {CouponClaim, MallCoupon} from './couponRecords';
import type {Offer} from './goods';
import type {GroupBuy, HelpSeller} from './groupRecords';
import {helperOf} from './groups';
import type {MallOrder} from './orderRecords';
import type {MallRecords} from './records';

const SUPPLIER = '301';
/**
 * The record lists filled here; a list added to one of the seeding functions has to be named here
 * too.
 */
type Marketing = 'activities' | 'activity_entries' | 'group_buys' | 'help_sellers' | 'mall_coupons' | 'coupon_claims';

/** Specs in the flash sale. What a group can be joined for is none of them, or it would cost less alone. */
const IN_SALE = [1, 2, 3, 4, 7, 20];
function seedActivities(start: number, offers: readonly Offer[]): Pick<MallRecords, 'activities' | 'activity_entries'> {
  // Start and end are given in seconds relative to `start`. The theme id is derived from the id,
  // so 2 gives '21'.
  const activity = (id: number, title: string, about: string, picture: string, from: number, to: number): Activity => ({
    ...{active_id: String(id), theme_id: String(id * 10 + 1), title, about, picture: `material/${picture}`},
    starts: start + from,
    ends: start + to,
  });
  const activities = [
    activity(2, '限时抢购', '每天一场，低价好花抢完为止', 'rose-red', -HOUR, 9 * HOUR + 1234),
    activity(3, '周末花市', '周五到周日，首页推荐新鲜花材', 'tulip-yellow', DAY, 4 * DAY),
    activity(4, '节日备货季', '节前集中采购，量大从优', 'carnation-pink', 9 * DAY, 16 * DAY),
  ];
  // Places one offer in an activity, copying the activity's times. The defaults take 100 cents off
  // the list price, and `own` is spread last so that it can replace any of them. Adding the id to
  // the time makes entries with higher ids later ones.
  const entry = (acg_id: number, at: number, activity: Activity, own: Partial<ActivityEntry>): ActivityEntry => {
    const {goods_id, goods_amount} = offers[at]!.spec;
    const {active_id, starts, ends} = activity;
    return {
      ...{acg_id: String(acg_id), active_id, goods_id, starts, ends},
      ...{price: goods_amount - 100, stock: 10, limit: 0, acg_check: 1, acg_status: 1},
      ...{added_at: start - 30 * HOUR + acg_id, sent_at: 0},
      ...own,
    };
  };
  // Taken by position, so the flash sale and the weekend market must stay first and second in the
  // list.
  const [flash, weekend] = activities as [Activity, Activity];
  return {
    activities,
    activity_entries: [
      ...IN_SALE.map((at, place) => {
        // A price of 1000 becomes 780, and a stock of 40 puts 10 pieces in the sale. The ids run
        // on from 6201 by place, not by position in `offers`.
        const {goods_amount, stock} = offers[at]!.spec;
        const own = {price: Math.round(goods_amount * 0.78), stock: Math.round(stock / 4), limit: 5};
        return entry(6201 + place, at, flash, own);
      }),
      entry(6231, 0, weekend, {acg_check: 2, acg_status: 0}),
      entry(6232, 1, weekend, {acg_check: 3, acg_status: 0}),
      entry(6233, 2, weekend, {acg_status: 0}),
    ],
  };
}

/**
 * Besides returning groups and their sellers, this changes `orders` in place by naming helpers on
 * some of them.
 */
function seedGroups(
  start: number,
  offers: readonly Offer[],
  orders: readonly MallOrder[],
): Pick<MallRecords, 'group_buys' | 'help_sellers'> {
  // Rounded down to the full hour, so a seed at 10:25 gives groups that begin and end at 10:00.
  // Creation is counted from the unrounded `start` less an hour, which still falls before the
  // beginning.
  const hour = start - (start % HOUR);
  /** Which specs, from when to when in days, who has joined and who is needed. */
  const group = (
    id: number,
    title: string,
    goods: number[],
    [from, to]: [number, number],
    [joined, member_num]: [number, number],
    own: Partial<GroupBuy> = {},
  ): GroupBuy => ({
    group_purchase_id: String(id),
    supplier_id: SUPPLIER,
    title,
    remark: '产地直发，到店后请尽快醒花。',
    banners: offers[goods[0]!]!.item.media,
    goods_type: 1,
    goods_ids: goods.map(at => offers[at]!.spec.goods_id),
    ...{member_num, joined, least: 0, is_auto: false, auto: {type: 1, members: 0, seconds: 0}, total_group_num: 0},
    starts: hour + from * DAY,
    ends: hour + to * DAY,
    ...{is_examine: false, examined: {reason: '', text: '', time: 0}},
    created_at: start + from * DAY - HOUR,
    ...own,
  });
  // The wholesaler sets the share by `scale`; supply and least stay 0 because they are read only
  // for commission type 2.
  const fixed = (scale: number, goods: number[]): GroupBuy['help'] => ({
    ...{mode: 1, commission_type: 1, is_controlled: false, is_optional: false},
    terms: goods.map(at => ({goods_id: offers[at]!.spec.goods_id, scale, supply: 0, least: 0})),
  });
  // Sellers set their own prices here, so `scale` is 0 and each piece gets a supply price and a
  // floor.
  const free = (goods: number[]): GroupBuy['help'] => ({
    ...{mode: 2, commission_type: 2, is_controlled: true, is_optional: true},
    terms: goods.map(at => {
      const {goods_id, group_purchase_amount} = offers[at]!.spec;
      // A group price of 1000 gives a supply price of 800 and a floor of 850.
      const supply = Math.round(group_purchase_amount * 0.8);
      return {goods_id, scale: 0, supply, least: supply + 50};
    }),
  });
  // Sellers and the sunflower orders below refer to these groups by index, so a new group belongs
  // at the end.
  const group_buys = [
    group(6301, '红玫瑰拼团，5 人成团', [0], [-1, 2], [3, 5], {help: fixed(10, [0])}),
    group(6302, '绣球专场，周三截团', [5, 6], [-0.5, 1], [7, 10], {help: free([5, 6])}),
    group(6303, '百合预售团', [2], [1, 4], [0, 5]),
    group(6304, '向日葵周末团', [3], [-9, -6], [0, 8], {help: fixed(8, [3])}),
    group(6305, '满屋春色，全网最低价', [0, 2], [-3, 4], [0, 6], {
      is_examine: true,
      examined: {
        reason: '标题含有绝对化用语',
        text: '标题中的“全网最低价”无法核实，请修改标题后重新发布。',
        time: start - 2 * DAY,
      },
    }),
    group(6306, '卡罗拉清仓团', [1], [-20, -17], [6, 6]),
  ];
  // Prices are matched to the group's goods by position, so there must not be more prices than
  // goods. Seller '10001' in group 1 asks 750 for the first piece and 1050 for the second. Groups
  // with a fixed share get no prices.
  const seller = (at: number, member_id: string, joined: number, prices: number[] = []): HelpSeller => {
    const {group_purchase_id, goods_ids} = group_buys[at]!;
    return {
      ...{group_purchase_id, member_id, joined_at: start - joined * HOUR},
      prices: prices.map((price, place) => ({goods_id: goods_ids[place]!, price})),
    };
  };
  const help_sellers = [
    seller(0, '10001', 20),
    seller(0, '10010', 5),
    seller(1, '10001', 10, [750, 1050]),
    seller(1, '10010', 3, [760, 1070]),
    seller(3, '10001', 210),
    seller(3, '10010', 190),
  ];
  // Most of the sunflowers were sold by others.
  const sunflowers = group_buys[3]!;
  // Skips the first matching order and takes up to five more: the first three go to seller index
  // 4, the others to index 5, both of whom sell this group. With fewer orders, fewer get a helper.
  orders
    .filter(({group_purchase_id}) => group_purchase_id === sunflowers.group_purchase_id)
    .slice(1, 6)
    .forEach((order, at) => {
      // The order must have at least one line, as the commission is taken from the first. Settling
      // the order later reads the commission stored here.
      order.helper = helperOf(sunflowers, help_sellers[at < 3 ? 4 : 5]!, offers[3]!.spec, order.goods[0]!);
    });
  return {group_buys, help_sellers};
}

function seedCoupons(start: number, offers: readonly Offer[]): Pick<MallRecords, 'mall_coupons' | 'coupon_claims'> {
  const days = (count: number) => startOfDay(count, start);
  // `off` and `threshold` are given in yuan and stored in cents, so 10 and 100 become 1000 and
  // 10000. Amounts inside `own` are not converted and must already be in cents.
  const coupon = (id: number, name: string, off: number, threshold: number, own: Partial<MallCoupon>): MallCoupon => ({
    ...{coupon_id: String(id), supplier_id: SUPPLIER, name, face_value: off * 100, threshold: threshold * 100},
    ...{type: 1, percent: 0, remark: '每笔订单限用一张，不找零、不兑现。', total: 100, each: 1, helpers: 0},
    ...{give_at: start - 3 * DAY, from: 0, until: 0, days: 7, send_type: 1, member_ids: [], goods_ids: []},
    ...{is_on: true, issued_at: 0, created_at: start - 4 * DAY},
    ...own,
  });
  // Fixed dates need `days` set to 0, since the default of 7 would make claims count from their
  // own time instead.
  const between = (from: number, until: number) => ({days: 0, from: days(from), until: days(until)});
  // For coupons sent to named members the total equals members times `each`: two members with two
  // each make 4.
  const mall_coupons = [
    coupon(7001, '春季清仓券', 10, 100, {...between(-40, -5), is_on: false, give_at: start - 40 * DAY}),
    coupon(7002, '老客户回馈', 30, 200, {
      ...{send_type: 3, member_ids: ['10009', '10025'], each: 1, total: 2, issued_at: start - 12 * DAY},
      ...{give_at: start - 12 * DAY, days: 5},
    }),
    coupon(7003, '花材满减券', 20, 200, {...between(-10, 45), each: 2, total: 200}),
    coupon(7004, '玫瑰专享券', 8, 100, {
      ...{type: 2, is_on: false, goods_ids: offers.slice(0, 2).map(({spec}) => spec.goods_id)},
    }),
    coupon(7005, '全场九折券', 30, 150, {type: 3, percent: 90}),
    coupon(7006, '好友助力券', 50, 300, {helpers: 2, total: 50}),
    coupon(7007, '下单返券', 15, 160, {
      ...{send_type: 2, days: 15, reward: {from: days(-5), until: days(30), amount: 50000, hours: 2}},
    }),
    coupon(7008, '新店开业礼', 25, 150, {
      ...{send_type: 3, member_ids: ['10001', '10010'], each: 2, total: 4, give_at: start + 3 * DAY, days: 30},
    }),
  ];
  // Raised before each use, so the first claim is 7101 and ids follow the order of the list below.
  let next = 7100;
  const claim = (coupon_id: number, member_id: string, ago: number, own: Partial<CouponClaim> = {}): CouponClaim => {
    // The coupon must be in the list above; an unknown id would fail here.
    const {days: lasts, from, until} = mall_coupons.find(each => each.coupon_id === String(coupon_id))!;
    const time = start - ago * HOUR;
    // With a number of days, validity runs from the claim to the start of a later day. Coupon 7002
    // lasts 5 days and was claimed 288 hours ago, so it ended about a week before `start`.
    const valid = lasts ? {from: time, until: startOfDay(lasts, time)} : {from, until};
    const ids = {claim_id: String((next += 1)), coupon_id: String(coupon_id)};
    return {...ids, member_id, time, ...valid, helped: [], used_at: 0, ...own};
  };
  // Each use falls after its claim and within its validity: 7002 was used 88 hours after it was
  // claimed. The claim on 7006 names one helper where the coupon asks for two.
  return {
    mall_coupons,
    coupon_claims: [
      claim(7001, '10009', 700, {used_at: start - 600 * HOUR}),
      claim(7002, '10009', 288),
      claim(7002, '10025', 288, {used_at: start - 200 * HOUR}),
      claim(7003, '10021', 60, {used_at: start - 50 * HOUR}),
      claim(7003, '10021', 40),
      claim(7003, '10025', 20),
      claim(7006, '10025', 9, {helped: ['10021']}),
    ],
  };
}

/** How a wholesaler brings its goods among the buyers. */
export const seedMarketing = (
  start: number,
  offers: readonly Offer[],
  orders: readonly MallOrder[],
): Pick<MallRecords, Marketing> => ({
  ...seedActivities(start, offers),
  ...seedGroups(start, offers, orders),
  ...seedCoupons(start, offers),
});
