/*
 * Builds the promotion records of a fresh world: paid places, priorities, purses and entries.
 * Times are reckoned from start, so the data keeps its age whenever a world begins. The rows come
 * from two small helpers, and the finished places also give the first bid changes, so both lists
 * agree on ids and places.
 */
import {areaId} from '../places/tree';
import {DAY, startOfDay} from '../world';
import type {BidPlace, PromotionRecords} from './records';

export function seedPromotion(start: number): PromotionRecords {
  const place = (
    id: number,
    member_id: string,
    city: string,
    district: string,
    price: number,
    place: number,
  ): BidPlace => ({
    id: String(id),
    member_id,
    ...areaId(city, district),
    price: price * 100,
    since: start - (6 - place) * DAY,
    until: startOfDay(30 - place, start),
    place,
    state: 'running',
  });
  // The later keys win over the spread: this place began four days before start like any second
  // place, but is already over.
  const over: BidPlace = {
    ...place(935, '10010', '北京市', '海淀区', 7, 2),
    until: startOfDay(-2, start),
    state: 'ended',
  };
  const places = [
    place(931, '10021', '杭州市', '西湖区', 12, 1),
    place(932, '10027', '杭州市', '西湖区', 9, 2),
    place(933, '10028', '杭州市', '西湖区', 6, 3),
    place(934, '10010', '北京市', '朝阳区', 8, 1),
    over,
  ];
  const north = areaId('北京市', '朝阳区').city_id;
  const northwest = areaId('北京市', '海淀区').city_id;
  // An entry that passed so many days before start; the three union members get 30, 29 and 28
  // days, and the refused one overrides state and reason.
  const entry = (member_id: string, days: number) => ({
    member_id,
    state: 'passed' as const,
    reason: '',
    time: start - days * DAY,
  });
  return {
    priorities: [
      {member_id: '10010', area_id: north, since: start - 26 * DAY, until: startOfDay(5, start)},
      {member_id: '10010', area_id: northwest, since: start - 26 * DAY, until: startOfDay(40, start)},
    ],
    priority_orders: [],
    bid_places: places,
    bid_changes: [
      ...places.map(({id, place}) => ({bid_id: id, type: 1 as const, place, moved: 3, why: '竞价成功'})),
      {bid_id: '935', type: 3, place: 2, moved: 4, why: '推广已到期'},
    ],
    bid_purses: [
      {member_id: '10001', money: 5000},
      {member_id: '10010', money: 8800},
    ],
    union_entries: [
      ...['10021', '10026', '10031'].map((id, at) => entry(id, 30 - at)),
      {...entry('10010', 1), state: 'refused', reason: '门头照片与营业执照上的店名不一致，请更换后重新签约'},
    ],
    video_entries: [entry('10010', 20)],
    direct_sale_entries: [],
  };
}
