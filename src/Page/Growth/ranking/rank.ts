import {type AskOptions, ask} from '../../../api/ask';
import type {Flag} from '../../../util';

/** The side that is ranked: shops that make the flowers, or those that order them. */
export const Rank = {Receive: 'Receive', Release: 'Release'} as const;
export type Rank = (typeof Rank)[keyof typeof Rank];

/** Period and scope of a list. */
export const ZqRankType = {
  CityWeekData: 'CityWeekData',
  CityMonthData: 'CityMonthData',
  CountryWeekData: 'CountryWeekData',
  CountryMonthData: 'CountryMonthData',
} as const;
export type ZqRankType = (typeof ZqRankType)[keyof typeof ZqRankType];
export const isOfCity = (type: ZqRankType): boolean =>
  type === ZqRankType.CityWeekData || type === ZqRankType.CityMonthData;
export const isOfWeek = (type: ZqRankType): boolean =>
  type === ZqRankType.CityWeekData || type === ZqRankType.CountryWeekData;

export interface RankCity {
  name: string;
  city_id: string;
}
interface Traded {
  store_id?: string;
  store_name?: string;
  store_label?: string;
  member_name?: string;
  member_avatar?: string;
}
/** Somebody on a list; its points grow with the number and the sum of the orders. */
export interface RankedTrader extends Traded {
  id: string;
  trade_index?: number;
}
export interface SelfRank extends Traded {
  /** 1 to 100; anything else is no place. */
  rank?: Flag;
  /** Points to the next place, for a shop and for who orders. */
  recive_nums?: Flag;
  order_nums?: Flag;
}
export interface TradeRankData {
  rank?: RankedTrader[];
  /** The member's own place; absent for visitors. */
  self_rank?: SelfRank;
  /** When the running list closes. */
  end_date?: string;
}
export interface RankRequest {
  /** '1' months, '2' weeks. */
  type: '1' | '2';
  city_id?: string;
  /** A past period: year and month, "202405", and the number of the week. */
  month?: string;
  week?: Flag;
}

const HOUR = 3600;
/** A period that is over does not change any more. */
export const FOR_GOOD = 10 * 365 * 24 * HOUR;
/** Asks for a list, or takes it from the phone: a running one for an hour. Lists without rows are asked for each time. */
export function askRank(
  side: Rank,
  scope: ZqRankType,
  {city_id, ...past}: Omit<RankRequest, 'type'>,
  cacheFor: AskOptions['cacheFor'] = HOUR,
) {
  const request: RankRequest = {type: isOfWeek(scope) ? '2' : '1', ...past, ...(isOfCity(scope) && {city_id})};
  const cacheKey = [side, scope, past.month, past.week, isOfCity(scope) && city_id].filter(Boolean).join('_');
  const path = side === Rank.Receive ? 'order_receive_contry_new' : 'order_order_contry_new';
  return ask(path, request, {cacheFor, cacheKey, keeps: data => !!(data as TradeRankData | undefined)?.rank?.length});
}
