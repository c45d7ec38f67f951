/*
 * Names the parts of GoodsQuery that the page, sort bar and drawer pass around.
 */
import type {GoodsQuery} from '../api';

/** What the rows of a list are. */
export const GoodsManageScreenType = {Goods: 1, Spec: 2} as const;

export type GoodsSort = Pick<GoodsQuery, 'type' | 'sort_filed' | 'srote_type'>;
export type GoodsFilter = Pick<
  GoodsQuery,
  'specifications' | 'min_price' | 'max_price' | 'min_stock' | 'max_stock' | 'min_sales' | 'max_sales'
>;

/**
 * The first entry is the starting order for page and sort bar alike, and the bar remembers its
 * choice by index.
 */
export const sorts: {label: string; sort_filed: string; srote_type: 'desc' | 'asc'}[] = [
  {label: '30日销量从高到低', sort_filed: 'thirty_sales_num', srote_type: 'desc'},
  {label: '30日销量从低到高', sort_filed: 'thirty_sales_num', srote_type: 'asc'},
  {label: '库存从高到低', sort_filed: 'stock', srote_type: 'desc'},
  {label: '库存从低到高', sort_filed: 'stock', srote_type: 'asc'},
];
