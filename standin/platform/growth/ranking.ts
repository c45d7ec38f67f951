/*
 * Computes the leaderboards afresh from the trades at each request. `periodOf` turns the request
 * into a span of time, `standings` sums the trades of one side within it and awards points, and
 * `leaderboard` cuts the list and works out the caller's own place and gap. Two further rankings
 * count orders alone: shops over 90 days, and provinces or cities over 30.
 */
import {weekOfMonth, wholeMonth} from '../../../src/model/tradePeriod';
import {type Call, done, type HandlersOf, need} from '../answers';
import {follows} from '../feed/requests';
import type {Member, Shop} from '../members/records';
import {pictureUrl} from '../pictures';
import {cityOf, placeName} from '../places/tree';
import {hasPriority} from '../promotion/priority';
import {DAY, dateText, findMember, now, shopOf, startOfDay, world} from '../world';
import {allTrades, ordersTaken} from './trades';

const LISTED = 50;
/**
 * The list shows 50 names, but callers learn their own place down to the hundredth.
 */
const PLACED = 100;
/**
 * `to_id` ranks those who took the orders, `member_id` those who placed them; both are field names
 * of a trade.
 */
type Side = 'to_id' | 'member_id';
/**
 * In seconds; `from` belongs to the period, `to` is the first moment after it.
 */
interface Period {
  from: number;
  to: number;
}

const seconds = ({from, to}: {from: Date; to: Date}): Period => ({
  from: from.getTime() / 1000,
  to: to.getTime() / 1000,
});
/** The week or month that is asked for; the running one when none is named. */
function periodOf({text, number}: Call): Period {
  const isMonth = text('type') === '1';
  const today = new Date(now() * 1000);
  const month = text('month');
  if (month) {
    need(/^\d{6}$/.test(month), '请选择月份');
    // 202403 becomes year 2024 and month 3, counted from 1; that is why the running month below
    // adds 1 to `getMonth()`.
    const [year, ofYear] = [Number(month.slice(0, 4)), Number(month.slice(4))];
    return seconds(isMonth ? wholeMonth(year, ofYear) : weekOfMonth(year, ofYear, number('week', 1)));
  }
  if (isMonth) return seconds(wholeMonth(today.getFullYear(), today.getMonth() + 1));
  return thisWeek();
}
function thisWeek(): Period {
  // `getDay()` gives 0 for Sunday, so the shift by 6 makes weeks start on Monday: Monday goes back
  // 0 days, Sunday 6.
  const monday = startOfDay(-((new Date(now() * 1000).getDay() + 6) % 7));
  return {from: monday, to: startOfDay(7, monday)};
}

/**
 * The asked id may be that of a city or of a province.
 */
const isIn = (place: {province_id: string; city_id: string}, id: string) =>
  [place.city_id, place.province_id].includes(id);

/** Who has traded how much, the best first. Number and sum of the orders count alike: each place earns its points. */
function standings(side: Side, {from, to}: Period, city: string) {
  const sums = new Map<string, {count: number; amount: number}>();
  for (const trade of allTrades()) {
    const member = findMember(trade[side]);
    // Takers are placed by their shop, so one without a shop is left out; those who order are
    // placed by their own member record.
    const place = side === 'to_id' ? shopOf(trade.to_id) : member;
    // Because `to` is excluded, a trade on the border of two weeks counts in the later one alone.
    // An empty `city` lets every place through.
    if (!member || !place || trade.time < from || trade.time >= to || (city && !isIn(place, city))) continue;
    const {count, amount} = sums.get(member.member_id) ?? {count: 0, amount: 0};
    sums.set(member.member_id, {count: count + 1, amount: amount + trade.amount});
  }
  const rows = [...sums].map(([member_id, traded]) => ({member_id, ...traded}));
  // Up to 500 points for each measure, by the share of rows that are not ahead. With 4 rows and
  // one ahead it is 500 * 3 / 4 = 375. Equals get the same points, and whoever leads in both count
  // and sum has 1000.
  const points = (by: 'count' | 'amount', own: number) =>
    (500 * (rows.length - rows.filter(row => row[by] > own).length)) / rows.length;
  // Equal points are decided by the larger sum.
  return rows
    .map(row => ({...row, points: Math.round(points('count', row.count) + points('amount', row.amount))}))
    .sort((a, b) => b.points - a.points || b.amount - a.amount);
}

/** A member's place on the leaderboard of its city, this week's if no other; 0 without any trade. */
export const placeInCity = (member: Member, side: Side = 'to_id', period = thisWeek()): number =>
  1 +
  standings(side, period, cityOf(shopOf(member.member_id) ?? member)).findIndex(
    row => row.member_id === member.member_id,
  );

const faceOf = ({member_id, member_name, avatar}: Member) => {
  const shop = shopOf(member_id);
  return {
    store_id: shop?.store_id ?? '',
    store_name: shop?.store_name ?? '',
    store_label: pictureUrl(shop?.store_label ?? ''),
    member_name,
    member_avatar: pictureUrl(avatar),
  };
};

/** The trading leaderboard of one side. */
const leaderboard = (side: Side) => (call: Call) => {
  const period = periodOf(call);
  const all = standings(side, period, call.text('city_id'));
  const rank = all
    .slice(0, LISTED)
    .map(({member_id, points}) => ({id: member_id, trade_index: points, ...faceOf(findMember(member_id)!)}));
  // On the receiving side a member without a shop has no standing, so `self_rank` is left out; on
  // the ordering side being signed in is enough.
  const own = call.member && (side === 'member_id' || shopOf(call.member.member_id)) ? call.member : undefined;
  // Gives -1 for a guest or a member without trades in the period; the points are then 0 and the
  // rank shown is 0.
  const at = all.findIndex(({member_id}) => member_id === own?.member_id);
  const points = all[at]?.points ?? 0;
  // While the list has room, one order suffices for its last place.
  const toList = all.length < LISTED ? Math.round(1000 / (all.length + 1)) : all[LISTED - 1]!.points;
  // To the next one above; the first is told how far the second has still to go, and others how far it is to the list.
  const goal = at === 0 ? all[1]?.points : at > 0 && at < PLACED ? all[at - 1]!.points : toList;
  // The leader is ahead of the goal, so the difference is made positive: 1000 against 750 gives
  // 250. A leader without a second has a goal of 0, and the gap is the leader's own points.
  const gap = String(Math.abs((goal ?? 0) - points));
  // One second before `to` is still inside the period, so the end date names its last day and not
  // the day after.
  return done({
    rank,
    self_rank: own
      ? {...faceOf(own), rank: at >= 0 && at < PLACED ? at + 1 : 0, recive_nums: gap, order_nums: gap}
      : undefined,
    end_date: dateText(period.to - 1, 16).slice(5),
  });
};

/**
 * Shops without an order in 90 days drop out, since a count of 0 is falsy.
 */
const busiest = (shops: Shop[]) =>
  shops
    .map(shop => ({shop, count: ordersTaken(shop.member_id, 90)}))
    .filter(({count}) => count)
    .sort((a, b) => b.count - a.count);

export const rankingHandlers: HandlersOf = {
  order_receive_contry_new: leaderboard('to_id'),
  order_order_contry_new: leaderboard('member_id'),

  /** Shops by their orders of three months. */
  order_receive_month_ranking_new({member}) {
    const all = busiest(world.shops);
    // The record from `shopOf` is later compared by identity with those in the list. A shop that
    // dropped out is not found, and -1 + 1 gives rank 0.
    const own = member && shopOf(member.member_id);
    return done({
      rank: all.slice(0, LISTED).map(({shop, count}) => {
        const owner = findMember(shop.member_id)!;
        return {
          store_id: shop.store_id,
          store_label: pictureUrl(shop.store_label),
          store_name: shop.store_name,
          is_vip_push: hasPriority(shop.member_id) ? 1 : 0,
          order_num: count,
          is_follow: member && follows(member.member_id, shop.member_id) ? 1 : 0,
          to_id: owner.member_id,
          to_name: owner.member_name,
        };
      }),
      self_rank: own && {
        rank: all.findIndex(({shop}) => shop === own) + 1,
        store_name: own.store_name,
        member_avatar: pictureUrl(member.avatar),
        order_num: ordersTaken(own.member_id, 90),
      },
    });
  },
  /** Provinces or cities by the orders of a month. */
  order_order_rank({text}) {
    const isProvince = text('type') === '1';
    const counts = new Map<string, number>();
    for (const {to_id, time} of allTrades()) {
      const shop = shopOf(to_id);
      // A rolling 30 days up to now, not a calendar month; trades whose taker has no shop are
      // passed over.
      if (!shop || time < now() - 30 * DAY) continue;
      // Where the province's own name ends in 市, it is a city itself and stands as the city too,
      // so its parts are counted together.
      const city = placeName(shop.province_id).endsWith('市') ? shop.province_id : shop.city_id;
      const name = placeName(isProvince ? shop.province_id : city);
      counts.set(name, (counts.get(name) ?? 0) + 1);
    }
    return done(
      [...counts]
        .sort((a, b) => b[1] - a[1])
        .map(([name, count]) =>
          isProvince ? {province_name: name, order_num: count * 10} : {city_name: name, all_order: count * 10},
        ),
    );
  },
};
