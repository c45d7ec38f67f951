import {ask} from '../../../api/ask';
import {homePosition} from '../../../model/homeCity';
import type {LessonRecord} from '../academy/records';
import {listOf} from '../home/records';
import type {GoodsResult} from './SearchMallResultList';
import type {ShopResult} from './ShopResultCell';

/** What one keyword finds across the platform. */
export interface SearchPrepareResult {
  store_list?: ShopResult[];
  hcsc_list?: GoodsResult[];
  zuriv_list?: LessonRecord[];
}
export interface SearchPlace {
  x_axis: string;
  y_axis: string;
}

export const findAll = (keyword: string, place: SearchPlace = homePosition) =>
  ask<SearchPrepareResult>('search/prepare', {keyword, ...place});

/** The first tab that has something to show. */
export const firstFilled = ({store_list, hcsc_list, zuriv_list}: SearchPrepareResult): number =>
  Math.max(
    0,
    [store_list, hcsc_list, zuriv_list].findIndex(list => listOf(list as unknown[]).length > 0),
  );
