/*
 * Describes the server calls for wholesale goods and business figures: for each name the request
 * and answer types, the server and, where one is given, the right it needs. Screens pass such a
 * name with its request to `ask`, as the goods library and the figures page do. `reads` entries
 * carry their right in the options, while `changes` entries take it as the first argument. Specs
 * are addressed by `goods_id`, goods items by `goods_common_id`.
 */
import {changes, type Nothing, reads} from '../../../api/contract';
import type {Who} from '../../../model/limits';
import type {Amount, HcCategoryNode, HcGoodsSku, HcGoodsSpu} from './records';

/**
 * `as const` keeps the literal type 'mall', also in the objects spread from it.
 */
const mall = {server: 'mall'} as const;
const goods = 'supplier_goods';
/** Prices and stocks are for those who look after the goods. */
const ofGoods = {...mall, right: goods} as const;
/** Coupons are for some of them. */
const choosers: Who = [goods, 'supplier_tools'];
/**
 * Used where specs are picked as well as managed: the category list and the goods list.
 */
const forChoice = {...mall, right: choosers};
type Id = string | number;

/** What a category's goods can be told apart by. */
export interface GoodsOptions {
  grade_new_list?: {grade: string; min_length?: Amount; max_length?: Amount}[];
  /** `type` 2: a unit in which a piece is counted. */
  attr_list?: {attr_id: Id; attr_name: string; type: number}[];
  openness_list?: string[];
}
/**
 * One query serves two kinds of rows, chosen by `type`, which is why the answer's rows are typed
 * as both goods item and spec.
 */
export interface GoodsQuery {
  /** 1 goods items, 2 specs. */
  type: number;
  sort_filed?: string;
  srote_type?: string;
  goods_type: number;
  status: number;
  /**
   * 0 stands for all categories, as in the goods library.
   */
  cate_id: Id;
  goods_name: string;
  specifications?: string;
  min_price?: string;
  max_price?: string;
  min_stock?: string;
  max_stock?: string;
  min_sales?: string;
  max_sales?: string;
  page: number;
  limit: number;
}
/** How many goods stand in each state; an item counts in each in which it has a spec. */
export interface GoodsCounts {
  sj_num?: number;
  xj_num?: number;
  sh_num?: number;
  not_pass_num?: number;
}
/**
 * Both prices of one spec; a call carries a list of these, so several specs can change in one
 * request.
 */
interface PriceChange {
  goods_id: Id;
  goods_amount: Amount;
  group_purchase_amount: Amount;
}
interface StockChange {
  goods_id: Id;
  stock: Amount;
  group_purchase_stock: Amount;
}
/**
 * Each part may be missing, and the figures page then draws without it.
 */
export interface HcSBusinessData {
  business_data?: {
    all_order_num?: Amount;
    all_order_price?: Amount;
    order_wait_account?: Amount;
    order_completed_account?: Amount;
  };
  /**
   * The ranking takes the first entry as the best seller.
   */
  goods_data?: {goods_name?: string; goods_sales?: Amount}[];
  analyze_data?: AnalyzedDay[];
}
/**
 * The fields other than `time_date` are what the chart lets the user choose between, by key.
 */
export interface AnalyzedDay {
  time_date?: string;
  all_order_num?: Amount;
  all_order_price?: Amount;
  refund_order_num?: Amount;
  refund_order_price?: Amount;
  refund_rate?: Amount;
}

export const goodsApi = {
  hc_supplier_api_goods_getTopCate: reads<Nothing, {top_cate: HcCategoryNode[]}>(mall),
  hc_supplier_api_goods_getThirdCate: reads<{cate_id: Id}, HcCategoryNode[]>(mall),
  hc_supplier_api_goodsActive_getGoodsCate: reads<{id: number; type: number}, HcCategoryNode[]>(forChoice),
  hc_supplier_api_goods_initData: reads<{cate_id: Id}, GoodsOptions>(mall),
  hc_supplier_api_goods_addGoodsAttr: changes<{attr_name: string}, {attr_id: Id}>(goods, mall),

  hc_supplier_api_GoodsNew_getGoodsList: reads<GoodsQuery, {data: (HcGoodsSpu & HcGoodsSku)[]; total: number}>(
    forChoice,
  ),
  hc_supplier_api_GoodsNew_getGoodsCount: reads<{type: number}, GoodsCounts>(ofGoods),
  hc_supplier_api_GoodsNew_spuGoodsDetail: reads<{goods_common_id: Id}, HcGoodsSpu>(ofGoods),
  hc_supplier_api_GoodsNew_saveSpuGoods: changes<HcGoodsSpu, {goods_common_id: string}>(goods, mall),
  hc_supplier_api_GoodsNew_delSpuGoods: changes<{goods_common_id: Id}>(goods, mall),
  hc_supplier_api_GoodsNew_editPrice: changes<{goods_info: PriceChange[]}>(goods, mall),
  hc_supplier_api_GoodsNew_editStock: changes<{goods_info: StockChange[]}>(goods, mall),
  hcs_supplier_api_GoodsNew_skuGoodsDetail: reads<{goods_id: Id}, HcGoodsSku>(ofGoods),
  hcs_supplier_api_GoodsNew_editSkuGoods: changes<HcGoodsSku>(goods, mall),
  hcs_supplier_api_goods_batchOperate: changes<{type: 'delete'; goods_ids: string}>(goods, mall),
  /** `status` "1" puts them on sale, "0" takes them off. */
  hcs_goods_upAndDownGoods: changes<{status: '1' | '0'; goods: Id[]}>(goods, mall),
  hcs_goods_delGoods: changes<{goods_id: Id}>(goods, mall),

  hcs_home_getBusinessData: reads<{time_type: number; start_time: string; end_time: string}, HcSBusinessData>({
    ...mall,
    right: 'supplier_analysis',
  }),
};
