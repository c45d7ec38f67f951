import {countDays} from '../../../services/days';
import {cents, type Flag, getTodayDate} from '../../../util';
import type {SemAreaItem, SemChoice} from './records';

/** The app has this in the host's values for other parts of it: the shop has bid for a place. */
export const HAS_BID = '13';

/** Days that a place costs until its last one, both that and today included; 0 while no day is chosen. */
export const daysOf = ({date_time}: SemAreaItem): number =>
  date_time ? Math.max(0, countDays({start: getTodayDate(), end: date_time})) : 0;
export const costOf = (item: SemAreaItem): number => cents(item.price) * daysOf(item);
export const totalOf = (items: SemAreaItem[]): number => items.reduce((sum, item) => sum + costOf(item), 0);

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
