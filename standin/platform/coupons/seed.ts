/*
 * Builds the cards and group-buy coupons that the world starts with, all dated relative to the
 * given start in seconds. Small builders fill in the usual values, and each entry names only where
 * it differs. Between them the entries cover the cases that the handlers tell apart: expired, not
 * yet begun, still offered, already used, several codes, and owned by another shop.
 */
import type {CouponRecords, GroupBuyCoupon, MemberCard} from './records';

/** Coupons that customers of the receiving shop hold; one is another shop's. */
export function seedCoupons(start: number): CouponRecords {
  // These goods are shared objects: the same rose sits in several coupons, so changing it through
  // one would show in the others.
  const rose = {goods_id: '1', name: '红玫瑰11枝花束', image: 'flowers/rose-red-11'};
  const sunflower = {goods_id: '2', name: '向日葵6枝花束', image: 'flowers/sunflower-6'};
  const tulip = {goods_id: '3', name: '郁金香10枝花束', image: 'flowers/tulip-10'};
  // own is spread last and so wins over the defaults. pay_amount is in cents: 12800 is 128 yuan.
  const coupon = (
    id: number,
    platform: GroupBuyCoupon['platform'],
    codes: string[],
    own: Partial<GroupBuyCoupon> = {},
  ): GroupBuyCoupon => ({
    coupon_id: String(id),
    member_id: '10001',
    platform,
    codes,
    link: '',
    goods: [rose],
    pay_amount: 12800,
    shares: [0, 0, 0],
    used_at: 0,
    ...own,
  });
  // A negative number of days makes a card that has already ended: -3 puts ends_at 259200 seconds
  // before start. The two builders below take from in yuan and store cents, so 300 becomes 30000.
  const card = (
    id: number,
    days: number,
    title: string,
    value: string,
    unit: string,
    content: string,
    own: Partial<MemberCard> = {},
  ): MemberCard => ({
    card_id: String(id),
    member_id: '10001',
    title,
    value,
    unit,
    content,
    ends_at: start + days * 86400,
    ...own,
  });
  /** Pays a part of the priority in the pool, from a price in yuan on. */
  const priority = (id: number, days: number, value: string, from: number, own: Partial<MemberCard> = {}) =>
    card(id, days, '优先抢单红包', value, '元', from ? `满${from}元可用` : '无门槛', {
      starts_at: start - 10 * 86400,
      pays: {for: 'priority', from: from * 100},
      ...own,
    });
  /** The same for a printer. */
  const printer = (id: number, days: number, value: string, from: number) =>
    card(id, days, '云打印机优惠券', value, '元', `满${from}元可用`, {pays: {for: 'printer', from: from * 100}});
  // The code of 861 is the beginning of the code of 862, and only a comparison of whole codes
  // keeps them apart. 864 yields two orders when written off, while 865 is refused to member 10001
  // because it belongs to 10010. 866 counts as used although write_offs is empty, so it has no
  // record that could be undone.
  return {
    member_cards: [
      card(871, 30, '优先抢单体验卡', '3', '天', '开通后3天内，新订单优先推送给您。每个花店限用一次。'),
      card(872, 12, '花材商城优惠券', '20', '元', '花材商城订单满200元可用，下单时自动抵扣。', {
        pays: {for: 'mall', from: 20000},
      }),
      card(873, 60, '提现免费卡', '1', '次', '提现时自动使用，免除一次提现手续费。'),
      priority(875, 20, '20', 100),
      priority(876, 30, '50', 300, {offered: true}),
      priority(877, 60, '10', 0, {starts_at: start + 15 * 86400}),
      priority(878, -3, '30', 200),
      priority(879, 30, '15.50', 50, {member_id: '10010', offered: true}),
      printer(971, 30, '40', 300),
      printer(972, 30, '100', 1000),
      card(874, -5, '花材商城优惠券', '10', '元', '花材商城订单满100元可用。'),
    ],
    deal_coupons: [
      coupon(861, 'mttg', ['1024588812'], {goods: [rose, sunflower, tulip]}),
      coupon(862, 'mttg', ['1024588812345'], {goods: [sunflower], pay_amount: 9900}),
      coupon(863, 'kstg', ['830156274419'], {link: 'Kx7Lm2', shares: [2.5, 8, 0.6]}),
      coupon(864, 'dytg', ['620018834571', '620018834572'], {
        link: 'Dq3Rt9',
        goods: [tulip],
        pay_amount: 21600,
        shares: [3.5, 10, 0.6],
      }),
      coupon(865, 'mttg', ['2048100001'], {member_id: '10010'}),
      coupon(866, 'kstg', ['830156270002'], {link: 'Ku5Ed8', shares: [2.5, 0, 0.6], used_at: start - 86400 * 3}),
    ],
    write_offs: [],
  };
}
