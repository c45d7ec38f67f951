import {ask} from '../../../api/ask';
import {placeCost} from '../../../model/bidding';
import {countDays} from '../../../services/days';
import {cents, type Flag, getTodayDate, isOn, moneyText, recordsIn} from '../../../util';
import type {OpenPlace, SemAreaItem, SemChoice, SemInfo} from './records';

/** The host's key for the note that the shop has bid for a place. */
export const HAS_BID = '13';

/** Reads the shop's places. Their prices and last days stand in the rankings of their areas. */
export function askOpenPlaces({sem_open_list, sem_close_list = {}}: SemInfo): Promise<OpenPlace[]> {
  const {deep, arealist} = sem_close_list;
  const now = Date.now() / 1000;
  const places = recordsIn(sem_open_list).map(async row => {
    const {area_id} = recordsIn(arealist).find(({area_name}) => area_name === row.area_name) ?? {};
    const left = Number(row.limit_time) || 0;
    const ranking = area_id && left > 0 ? (await ask('sem/rank_area', {area_id, deep})).data : undefined;
    const {sem_day_money, end_time} = recordsIn(ranking?.store_list).find(({is_mine}) => isOn(is_mine)) ?? {};
    return {...row, area_id, until: now + left, sem_day_money, end_time};
  });
  return Promise.all(places);
}

/** Days until a last one, both that and today included; 0 while no day is chosen. */
export const daysUntil = (last?: string): number =>
  last ? Math.max(0, countDays({start: getTodayDate(), end: last})) : 0;
export const daysOf = ({date_time}: SemAreaItem): number => daysUntil(date_time);
/** Whether it is known until when a place is paid for. Else nobody can tell what another one in its stead costs. */
export const isKnown = ({until, end_time}: OpenPlace): boolean => !!end_time || until * 1000 <= Date.now();
/** What a place costs a shop that has these ones already; NaN when that is not known. */
export function costOf(item: SemAreaItem, open: OpenPlace[]): number {
  const held = open.find(({area_id}) => String(area_id) === String(item.area_id));
  if (held && !isKnown(held)) return Number.NaN;
  const days = daysOf(item);
  return days
    ? placeCost(
        {price: cents(item.price), days},
        held && {price: cents(held.sem_day_money), days: daysUntil(held.end_time)},
      )
    : 0;
}
export const totalOf = (items: SemAreaItem[], open: OpenPlace[]): number =>
  items.reduce((sum, item) => sum + costOf(item, open), 0);
/** The sum in words. A shorter or lower place may bring back more than it costs. */
export const sumText = (sum: number) =>
  sum < 0 ? `退回${moneyText(-sum)}元` : `合计${Number.isNaN(sum) ? '--' : moneyText(sum)}元`;

const places = ['第一名', '第二名', '第三名', '第四名', '第五名'];
export const placeWord = (place?: Flag): string => places[Number(place) - 1] ?? '';

export function daysText(item: SemAreaItem): string {
  if (!daysOf(item)) return '';
  const today = getTodayDate();
  return item.date_time === today ? today : `${today} 至 ${item.date_time}`;
}

/** 2 stands for cities, 3 for districts of the shop's city. */
export const isCity = (deep?: Flag) => String(deep) === '2';

/** A bid as the platform takes it. */
export function bidOf(item: SemAreaItem, {store}: SemChoice) {
  const own = isCity(item.deep);
  return {
    province_id: store?.province_id,
    price: item.price,
    end_time: item.date_time,
    city_id: own ? item.area_id : store?.city_id,
    area_id: own ? '0' : item.area_id,
  };
}
/** What the records are asked for: the shop's own area. */
export function recordsOf({deep, store = {}}: SemChoice) {
  const {province_id = '', city_id = '', area_id = ''} = store;
  return deep === 2 ? {province_id, city_id: area_id, area_id: '0'} : {province_id, city_id, area_id};
}
