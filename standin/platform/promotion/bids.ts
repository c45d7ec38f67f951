import {placeCost, unusedOf} from '../../../src/model/bidding';
import {merit} from '../growth/merit';
import type {Cents, Shop} from '../members/records';
import {yuan} from '../money/account';
import {notify} from '../notices/notify';
import {type AreaIds, districtsAround, placeName} from '../places/tree';
import {DAY, dateText, newId, now, shopOf, startOfDay, world} from '../world';
import type {BidChange, BidPlace, BidPurse} from './records';

// Paid places at the head of an area's list of shops. Higher prices get better places. A shop that loses its place gets the
// money for the unused days back.

export const MOST_PLACES = 5;
/** The least that a day costs, and by how much a better place costs more than its holder pays. */
const LEAST: Cents = 500;
const STEP: Cents = 100;

const isArea = (a: AreaIds, b: AreaIds) => a.city_id === b.city_id && a.area_id === b.area_id;
export const placesIn = (area: AreaIds): BidPlace[] =>
  world.bid_places
    .filter(place => place.state === 'running' && isArea(place, area))
    // Of equal prices the one that was there first stays in front.
    .sort((a, b) => b.price - a.price || (a.place || Infinity) - (b.place || Infinity));
export const placesOf = (memberId: string): BidPlace[] =>
  world.bid_places.filter(({member_id, state}) => member_id === memberId && state === 'running');
/** The best place that a shop has within these ids, of which the lesser ones may be missing; 0 for none. */
export function placeWithin(memberId: string, area: Partial<AreaIds>): number {
  const ids = Object.entries(area).filter(([, id]) => id) as [keyof AreaIds, string][];
  const places = placesOf(memberId).filter(place => ids.every(([name, id]) => place[name] === id));
  return places.length ? Math.min(...places.map(({place}) => place)) : 0;
}

export function bidPurseOf(member_id: string): BidPurse {
  let purse = world.bid_purses.find(entry => entry.member_id === member_id);
  if (!purse) {
    purse = {member_id, money: 0};
    world.bid_purses.push(purse);
  }
  return purse;
}

/** Where a shop can bid: in the districts of its city, or for the city itself where there are none. */
export const bidAreas = ({province_id, city_id}: Shop): AreaIds[] =>
  districtsAround({province_id, city_id}).map(({area_id, area_parent_id}) =>
    // A municipality's districts stand where other provinces have their cities.
    area_parent_id === province_id ? {province_id, city_id: area_id, area_id: ''} : {province_id, city_id, area_id},
  );
/** By the one id that names it. */
export const areaKey = ({city_id, area_id}: AreaIds) => area_id || city_id;
export const ownArea = ({province_id, city_id, area_id}: Shop): AreaIds => ({province_id, city_id, area_id});
export const areaName = (area: AreaIds) => placeName(areaKey(area));

/** The place that a shop has in an area. */
const heldIn = (memberId: string, area: AreaIds) => placesIn(area).find(({member_id}) => member_id === memberId);
/** The place that a shop would get for this price; behind all places it is none. */
export function placeFor(memberId: string, area: AreaIds, price: Cents): number {
  const held = heldIn(memberId, area);
  if (held?.price === price) return held.place;
  return placesIn(area).filter(other => other !== held && other.price >= price).length + 1;
}
/** What each place costs a shop now, by the day. */
export function offers(memberId: string, area: AreaIds): {place: number; price: Cents}[] {
  const others = placesIn(area).filter(({member_id}) => member_id !== memberId);
  const prices = others.map(({price}) => price + STEP);
  if (others.length < MOST_PLACES) prices.push(LEAST);
  return prices
    .map((price, at) => ({place: at + 1, price}))
    .filter(({place, price}) => placeFor(memberId, area, price) === place);
}

/** Days of a place, today and the last one included. */
export const daysUntil = (end: number) => Math.max(0, Math.round((end - startOfDay()) / DAY));
const paidDays = ({price, until}: {price: Cents; until: number}) => ({price, days: daysUntil(until)});
/** What a shop pays for a place, less what it gets back for the place that it has there. */
export function costIn(memberId: string, area: AreaIds, price: Cents, until: number): Cents {
  const held = heldIn(memberId, area);
  return placeCost(paidDays({price, until}), held && paidDays(held));
}
function giveBack(place: BidPlace): string {
  const rest = unusedOf(paidDays(place));
  bidPurseOf(place.member_id).money += rest;
  return rest ? `，未使用天数的${yuan(rest)}元已退回` : '';
}
const note = (place: BidPlace, type: BidChange['type'], moved: number, why: string) =>
  world.bid_changes.push({bid_id: place.id, type, place: place.place, moved, why});
const tell = ({member_id}: BidPlace, title: string, text: string) =>
  notify(member_id, title, text, {url: 'zinquo://PopularizeBidPage', concerns: 'store_sem'});

/** Sorts the places of an area by price and tells the shops whose place has changed; `why` is the reason that they read. */
function arrange(area: AreaIds, why: {up: string; down: string}): void {
  placesIn(area).forEach((holder, at) => {
    const [before, place] = [holder.place, at + 1];
    if (before === place) return;
    holder.place = place;
    if (place > MOST_PLACES) {
      holder.state = 'out';
      holder.place = before;
      const rest = giveBack(holder);
      note(holder, 3, place - before, `其他花店出价更高${rest}`);
      tell(holder, '竞价排名已下线', `您在${areaName(area)}的竞价排名已被其他花店超过${rest}。`);
    } else if (before) {
      const fell = place > before;
      note(holder, fell ? 2 : 1, Math.abs(place - before), fell ? why.down : why.up);
      if (fell)
        tell(holder, '竞价排名已下降', `${why.down}，您在${areaName(area)}的排名从第${before}名降到第${place}名。`);
    }
  });
}

/** The position of a shop in the list of its area: first the paid places, then all others by `merit`. */
export function rankIn(shop: Shop, area = ownArea(shop)): number {
  const held = placeWithin(shop.member_id, area);
  if (held) return held;
  const holders = placesIn(area).map(({member_id}) => member_id);
  const own = merit(shop.member_id);
  const before = world.shops.filter(
    other =>
      other !== shop && isArea(other, area) && !holders.includes(other.member_id) && merit(other.member_id) > own,
  );
  return holders.length + before.length + 1;
}

/** Gives a shop the place that it has paid for. It replaces the place that the shop has there. */
export function takePlace(memberId: string, area: AreaIds, price: Cents, until: number): void {
  const before = rankIn(shopOf(memberId)!, area);
  const held = heldIn(memberId, area);
  if (held) held.state = 'replaced';
  // A shop that renews at the same price stays before others with that price.
  const place = held?.price === price ? held.place : 0;
  const taken: BidPlace = {
    ...area,
    id: newId(),
    member_id: memberId,
    price,
    since: now(),
    until,
    place,
    state: 'running',
  };
  world.bid_places.push(taken);
  arrange(area, {up: '前面的花店已下线', down: '其他花店出价更高'});
  const moved = before - taken.place;
  const days = `推广至${dateText(until - 1, 10)}`;
  note(taken, moved && (moved < 0 ? 2 : 1), Math.abs(moved), held ? `续费成功，${days}` : `竞价成功，${days}`);
}

/** Places whose days are over. */
export function bidClock(): void {
  for (const place of world.bid_places) {
    if (place.state !== 'running' || place.until > now()) continue;
    place.state = 'ended';
    note(place, 3, Math.max(1, rankIn(shopOf(place.member_id)!, place) - place.place), '推广已到期');
    tell(place, '竞价排名已到期', `您在${areaName(place)}的竞价排名已到期，续费后可继续优先展示。`);
    arrange(place, {up: '前面的花店已到期', down: '其他花店出价更高'});
  }
}
