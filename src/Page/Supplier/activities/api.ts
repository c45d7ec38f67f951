/*
 * Declares the mall calls for activities, with the shape of what each sends and gets back. Reads
 * and changes are told apart by the helper that wraps them, and all of them name the same right,
 * `supplier_tools`. The two paged reads also return a `total` beside their records.
 */
import {changes, type Nothing, reads} from '../../../api/contract';
import type {EnteredGoods, HcsActivity, HcsActivityGoods, HcsCateGoods} from './records';

const mall = {server: 'mall'} as const;
const tools = 'supplier_tools';
const ofTools = {...mall, right: tools} as const;
type Id = string | number;

/** Whose entries a list shows, and how far they are. */
export interface EntriesQuery {
  keyword?: string;
  active_id: Id;
  theme_id: Id;
  /**
   * Takes a value of `Review`, such as `Review.Waiting`.
   */
  acg_check: number;
}

export const activitiesApi = {
  hcs_activeManager_activeList: reads<Nothing, {list: HcsActivity[]}>(ofTools),
  hcs_activeManager_activeGoodsList: reads<
    EntriesQuery & {page: number; limit: number},
    {list: HcsActivityGoods[]; total: number}
  >(ofTools),
  hcs_group_purchase_getCateGoods: reads<
    {page: number; limit: number; cate_id: Id; theme_id: Id},
    {data: HcsCateGoods[]; total: number}
  >(ofTools),
  hcs_group_purchase_addAcg: changes<{active_id: Id; theme_id: Id; goods_infos: EnteredGoods[]}>(tools, mall),
  /** Back to the review. */
  hcs_group_purchase_updateAcg: changes<{goods_infos: HcsActivityGoods[]}>(tools, mall),
  /** Off the shelf. */
  hcs_group_purchase_operateAcgStatus: changes<{ids: Id}>(tools, mall),
  hcs_group_purchase_deleteAcg: changes<{ids: Id}>(tools, mall),
};
