import {ask} from '../../../api/ask';
import {homePosition} from '../../../host/settings';
import type {HyLessonItem} from '../../../model/academy';
import type {MallGoods} from '../../../model/mall';
import type {ShopRecord} from '../../../model/shop';
import {forgetWays} from '../../../services/shops';
import {recordsIn} from '../../../util';

/** What the search boxes say while the platform advertises no words; not a word to search for. */
export const SEARCH_HINT = '找花店/买花材/学花艺';

/** What others search for; none after a failure. */
export async function searchWords(): Promise<string[]> {
  const {ok, data} = await ask('ad_get_search_adv', {}, {cacheFor: 300, forAnybody: true, waits: true});
  return recordsIn(ok ? data : []).flatMap(({adv_title}) => (adv_title ? String(adv_title) : []));
}

/** What one keyword finds across the platform. */
export interface SearchPrepareResult {
  store_list?: ShopRecord[];
  hcsc_list?: MallGoods[];
  zuriv_list?: HyLessonItem[];
}
export interface SearchPlace {
  x_axis: string;
  y_axis: string;
}
export async function findAll(keyword: string, place: SearchPlace = homePosition) {
  const answer = await ask('search/prepare', {keyword, ...place});
  if (place === homePosition) forgetWays(answer.data?.store_list);
  return answer;
}

/** The first tab that has something to show. */
export const firstFilled = ({store_list, hcsc_list, zuriv_list}: SearchPrepareResult): number =>
  Math.max(
    0,
    [store_list, hcsc_list, zuriv_list].findIndex(list => recordsIn<object>(list).length > 0),
  );
