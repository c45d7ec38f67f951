/*
 * Answers the requests of the bidding pages: what places cost, who holds them, buying and
 * renewing, the history, and recharging the purse that pays for them. Requests about one area go
 * through `areaIn`, which limits a shop to the areas it can bid in; prices and ranks come from
 * `./bids`. Money takes two steps: a recharge fills the bid purse, at once from the balance or
 * through `bidPaid` once an opened payment is paid, and `sem_add_queue_new` then spends from the
 * purse. Amounts are held in cents and shown in yuan.
 */
import type {promotionApi} from '../../../src/Page/Promotion/api';
import {type Call, done, type HandlersOf, listIn, need} from '../answers';
import type {Shop} from '../members/records';
import {standing} from '../members/standing';
import {cents, moveMoney, openPayment, payFromBalance, paymentData, yuan} from '../money/account';
import {MoneyKind, type PayOrder} from '../money/records';
import {pictureUrl} from '../pictures';
import type {AreaIds} from '../places/tree';
import {DAY, dateText, findMember, flag, now, shopOf, startOfDay, world} from '../world';
import {
  areaKey,
  areaName,
  bidAreas,
  bidPurseOf,
  costIn,
  daysUntil,
  MOST_PLACES,
  offers,
  ownArea,
  placeFor,
  placesIn,
  placesOf,
  rankIn,
  takePlace,
} from './bids';
import type {BidPlace} from './records';

/** The platform has one bidding, all the year round. */
const BIDDING = '1';
/** How long a place that is over can be renewed like one that runs. */
const RENEWABLE = 7 * DAY;
/**
 * Counts areas in the history, not single changes.
 */
const PAGE = 20;

/** Where the shop bids, by the id of a tile; `city_id` and `area_id` '0' name a city. */
function areaIn({me, text}: Call, id = text('area_id')): {shop: Shop; area: AreaIds} {
  const shop = shopOf(me.member_id);
  need(shop, '您尚未开通店铺');
  // An id of '0', an empty one or one that is no number falls back to `city_id`. The result must
  // be among the shop's own areas, so an id from another city is refused.
  const area = bidAreas(shop).find(each => areaKey(each) === (Number(id) ? id : text('city_id')));
  need(area, '该区域暂未开放竞价');
  return {shop, area};
}

/** Places that run, and those that ended a short time ago. */
const opened = (memberId: string): BidPlace[] => {
  const running = placesOf(memberId);
  // An ended place is left out when the shop has a running one in the same area, since that one
  // already stands for the area.
  const over = world.bid_places.filter(
    place =>
      place.member_id === memberId &&
      place.state === 'ended' &&
      place.until + RENEWABLE > now() &&
      !running.some(each => areaKey(each) === areaKey(place)),
  );
  // New places are appended to `world.bid_places`, so the last match is the latest. Two ended
  // places in one area within the seven days give one entry, not two.
  const latest = over.filter((place, at) => !over.slice(at + 1).some(each => areaKey(each) === areaKey(place)));
  return [...running, ...latest];
};

/** What recharges at once bring on top, in yuan. */
const presets = [
  {type_id: 1, min: '100', bag: '0'},
  {type_id: 2, min: '500', bag: '20'},
  {type_id: 3, min: '1000', bag: '60'},
  {type_id: 4, min: '3000', bag: '240'},
  {type_id: 0, min: '', bag: '0'},
];

/**
 * Fields of a list sent by the client, so nothing is known of their types until the handler
 * converts them.
 */
interface Entry {
  price?: unknown;
  end_time?: unknown;
  city_id?: unknown;
  area_id?: unknown;
}

export const bidHandlers: HandlersOf<typeof promotionApi> = {
  // `is_sem` counts running places in any area, while `sem_index` is the rank in the shop's own
  // area, so a shop can have `is_sem` 1 and still rank behind paid places at home.
  sem_index_sem({me}) {
    const shop = shopOf(me.member_id);
    return done({
      area_info: shop ? areaName(ownArea(shop)) : '',
      sem_index: shop ? rankIn(shop) : 0,
      is_sem: placesOf(me.member_id).length ? 1 : 0,
    });
  },
  sem_info_sem({me}) {
    const shop = shopOf(me.member_id);
    if (!shop) return done({sem_money: yuan(bidPurseOf(me.member_id).money), area_info: ''});
    const areas = bidAreas(shop);
    const own = ownArea(shop);
    // The request for a rating shows once the member has ever had a place, running or over, and
    // goes away when `sem_comment` stores a rating.
    const rated = !!bidPurseOf(me.member_id).rating;
    // An ended place that can still be renewed has a `limit_time` of 0. For a shop without a
    // district, `store` moves its ids down one level: the province takes the city's field and the
    // city the district's.
    return done({
      sem_money: yuan(bidPurseOf(me.member_id).money),
      item_id: BIDDING,
      area_info: areaName(own),
      is_sem: flag(placesOf(me.member_id).length),
      sem_index: rankIn(shop),
      is_finance: flag(!rated && world.bid_places.some(({member_id}) => member_id === me.member_id)),
      semlist: placesIn(own).map(({member_id, place}) => ({
        sem_index: place,
        store_name: shopOf(member_id)!.store_name,
      })),
      sem_open_list: opened(me.member_id).map(place => ({
        area_name: areaName(place),
        limit_time: Math.max(0, place.until - now()),
        sem_index: place.place,
      })),
      sem_close_list: {
        deep: areas.some(({area_id}) => area_id) ? 3 : 2,
        store: own.area_id ? own : {...own, city_id: own.province_id, area_id: own.city_id},
        arealist: areas.map(area => ({
          area_id: areaKey(area),
          area_name: areaName(area),
          status: 0,
          had_count: placesIn(area).length,
        })),
      },
    });
  },
  sem_get_item_new(call) {
    const {shop, area} = areaIn(call);
    // Offers run from the dearest place to the cheapest, so the last is the least that gets a
    // place. With others at 900 and 500 cents the offers are 1000, 600 and 500, and this takes 500
    // for place 3.
    const cheapest = offers(shop.member_id, area).at(-1)!;
    return done({
      area_id: areaKey(area),
      area_name: areaName(area),
      deep: area.area_id ? 3 : 2,
      price: yuan(cheapest.price),
      possible_sort: cheapest.place,
      max_day: 0,
      date_time: '',
      area_sem_count: placesIn(area).length,
    });
  },
  sem_get_price_list(call) {
    const {shop, area} = areaIn(call);
    // Place numbers can have gaps: where two shops pay the same, no offer is made for the place
    // between them.
    return done(offers(shop.member_id, area).map(({place, price}) => ({sem_index: place, price: yuan(price)})));
  },
  sem_rank_area(call) {
    const {shop, area} = areaIn(call);
    const {member_id} = shop;
    return done({
      area_name: areaName(area),
      is_sem: flag(placesIn(area).some(place => place.member_id === member_id)),
      sem_index: rankIn(shop, area),
      store_list: placesIn(area).map(place => {
        // `until` is the midnight after the last day, so one second less gives the last day
        // itself.
        const holder = shopOf(place.member_id)!;
        return {
          store_label: pictureUrl(holder.store_label),
          store_name: holder.store_name,
          sem_index: place.place,
          is_mine: flag(place.member_id === member_id),
          sem_day_money: yuan(place.price),
          start_time: dateText(place.since, 10),
          end_time: dateText(place.until - 1, 10),
        };
      }),
    });
  },

  /** All places or none; a place costs its days from today on, less what comes back for the one before. */
  sem_add_queue_new(call) {
    const {me} = call;
    // Missing shop, missing deposit and too little money are answered by code, unlike the faults
    // in the list, which `need` refuses with a message.
    const shop = shopOf(me.member_id);
    if (!shop) return done({code: '-1'});
    if (!standing(me).deposit) return done({code: '-2'});
    const wanted = listIn<Entry>(call.params.queue).map(({price, end_time, city_id, area_id}) => {
      const id = String(Number(area_id) ? area_id : city_id);
      // Without a zone the date is read as local midnight, in milliseconds. A date that cannot be
      // read gives NaN, which the next check refuses. The day added below makes the end date
      // itself count: ending today is one paid day.
      const end = Date.parse(`${end_time}T00:00:00`);
      need(end, '请选择推广时间');
      return {...areaIn(call, id), price: cents(price), until: startOfDay(1, end / 1000)};
    });
    need(wanted.length, '请选择推广区域');
    // Costs are worked out before any place changes hands, so an area named twice would be
    // credited twice for the same old place.
    need(new Set(wanted.map(({area}) => areaKey(area))).size === wanted.length, '同一区域不能重复竞价');
    // Prices may have moved since the form was loaded, so each bid is checked against the current
    // offers. The shop's own place is not counted among its rivals, which lets it renew without
    // outbidding itself.
    for (const {area, price, until} of wanted) {
      const days = daysUntil(until);
      need(days > 0 && days <= 366, '推广时间已过期，请重新选择');
      const least = offers(me.member_id, area).at(-1)!;
      need(
        price >= least.price && placeFor(me.member_id, area, price) <= MOST_PLACES,
        `${areaName(area)}的竞价已变化，请重新选择名次`,
      );
    }
    // Summed before `takePlace` runs, because that marks the held place as replaced and its unused
    // days could no longer be deducted.
    const total = wanted.reduce((sum, {area, price, until}) => sum + costIn(me.member_id, area, price, until), 0);
    const purse = bidPurseOf(me.member_id);
    // With 3000 cents and places for 2000 and 1500, nothing is bought, though either alone could
    // be paid.
    if (purse.money < total) return done({code: '-3'});
    purse.money -= total;
    for (const {area, price, until} of wanted) takePlace(me.member_id, area, price, until);
    return done({code: '1'});
  },
  /** What became of a shop's places, by area; its own area first. */
  sem_nrecordlist(call) {
    const {me} = call;
    const province = call.text('province_id');
    const places = world.bid_places.filter(
      ({member_id, province_id}) => member_id === me.member_id && (!province || province_id === province),
    );
    const shop = shopOf(me.member_id);
    const own = shop && areaKey(ownArea(shop));
    // Without a shop `own` matches no key; areas then stay in the order of their first place, as
    // do the others behind the shop's own.
    const keys = [...new Set(places.map(areaKey))].sort((a, b) => Number(b === own) - Number(a === own));
    // Changes are appended as they happen, so reversing puts the newest first. They carry no time
    // of their own; `add_time` is the start of the place they belong to.
    const groups = keys.map(key => {
      const here = places.filter(place => areaKey(place) === key);
      return {
        area_name: areaName(here[0]!),
        list: world.bid_changes
          .filter(({bid_id}) => here.some(({id}) => id === bid_id))
          .map(({bid_id, type, place, moved, why}) => ({
            sem_type: type,
            sem_cur_order: place,
            sem_cg_order: moved,
            sem_desc: why,
            add_time: dateText(here.find(({id}) => id === bid_id)!.since, 16),
          }))
          .reverse(),
      };
    });
    // Page 2 starts at area 20; a page below 1 is read as the first, and one past the end gives an
    // empty list.
    const at = (Math.max(1, call.number('page', 1)) - 1) * PAGE;
    return done({rank_list: groups.slice(at, at + PAGE)});
  },
  sem_comment(call) {
    const score = call.number('score');
    need(score >= 1 && score <= 5, '请选择评分');
    need(call.text('content'), '请输入评价内容');
    need(
      world.bid_places.some(({member_id}) => member_id === call.me.member_id),
      '开通后才可以评价',
    );
    // A second rating replaces the first.
    bidPurseOf(call.me.member_id).rating = {score, text: call.text('content')};
    return done(undefined, '评价成功');
  },

  sem_payinfo: () => done({price: presets, protocol: 'https://m.zinquo.example/agreement/bidding.html'}),
  sem_recharge(call) {
    const {me} = call;
    // Type 0 stands for a free amount and never matches, so the sum then comes from `price`. For a
    // preset the sum comes from the table, whatever price was sent.
    const preset = presets.find(({type_id}) => type_id && type_id === call.number('type_id'));
    const amount = cents(preset?.min ?? call.text('price'));
    need(amount > 0, '请输入正确的金额');
    const bag = cents(preset?.bag);
    // Any pay type but '1' only opens a payment here. The purse stays as it is until `bid_money`
    // runs, and the extra travels along as text in `bag`.
    if (call.text('pay_type') !== '1')
      return done(paymentData(openPayment(me, 'bid_money', amount, call.text('pay_type'), {bag: String(bag)})));
    payFromBalance(me, call.text('pay_password'), amount);
    moveMoney(me, MoneyKind.expense, -amount, '竞价霸榜', '竞价霸榜充值');
    // The 500 yuan preset takes 50000 cents from the balance and puts 52000 into the purse.
    bidPurseOf(me.member_id).money += amount + bag;
    return done({}, '充值成功');
  },
};

/**
 * The key has to match the name given to `openPayment`.
 */
export const bidPaid: Record<string, (pay: PayOrder) => void> = {
  bid_money({member_id, amount, about}) {
    // `bag` comes back as text; without `Number` it would be joined to the amount instead of
    // added. The member is checked first because `bidPurseOf` creates a purse for any id it does
    // not find.
    if (findMember(member_id)) bidPurseOf(member_id).money += amount + Number(about.bag);
  },
};
