import {flowerGrade} from '../../../model/flowerGrade';
import {recordsIn} from '../../../util';
import type {GoodsOptions} from './api';

/** What kind of goods: flower material or packing consumables. The mall's two top categories have the same numbers. */
export const CategoryType = {Flowers: 1, Packing: 2} as const;
export type CategoryType = (typeof CategoryType)[keyof typeof CategoryType];
/** The kind that a route was opened with, also from a link. */
export const kindOf = (type: unknown): CategoryType =>
  Number(type) === CategoryType.Packing ? CategoryType.Packing : CategoryType.Flowers;

/** One of the mall's categories, which have three levels; goods belong to the third. */
export interface HcCategoryNode {
  cate_id: number | string;
  cate_name: string;
}

/** Those that can be shown and chosen. */
export const categoriesIn = (list?: readonly HcCategoryNode[] | null): HcCategoryNode[] =>
  recordsIn(list).filter(({cate_id, cate_name}) => cate_id && typeof cate_name === 'string');

/** How far a spec is on its way to the buyers. */
export const HcGoodsStatus = {All: 0, HadList: 1, WaitList: 2, Examine: 3, TurnDown: 4} as const;
export type HcGoodsStatus = (typeof HcGoodsStatus)[keyof typeof HcGoodsStatus];

export type Amount = string | number;

/** One spec of a goods item: a grade or size with its own picture, price and stock. */
export interface HcGoodsSku {
  goods_id?: string | number;
  goods_common_id?: string | number;
  cate_id?: string | number;
  goods_type?: number;
  goods_name?: string;
  /** Its category's three levels, joined by ">". */
  goods_category?: string;
  /** The picture's address, and the name under which the server keeps it. */
  thumbnail?: string;
  thumbnail_id?: string;
  goods_amount?: Amount;
  stock?: Amount;
  group_purchase_amount?: Amount;
  group_purchase_stock?: Amount;
  specifications?: string;
  /** In centimetres. */
  min_length?: Amount;
  max_length?: Amount;
  /** In kilograms. */
  weight?: Amount;
  goods_unit_id?: string | number;
  goods_number_unit?: string;
  goods_number?: Amount;
  advantage?: string;
  defect?: string;
  default_sales?: Amount;
  goods_status?: number;
  audit_content?: string;
}

interface GoodsPicture {
  /** The name under which the server keeps it. */
  banner_id: string;
  thumbnail: string;
}
/** A goods item with its specs. */
export interface HcGoodsSpu {
  goods_common_id?: string | number;
  goods_type?: number;
  cate_id?: string | number;
  /** Its three levels, joined by ">". */
  cate_name?: string;
  goods_name?: string;
  search_keyword?: string[];
  /** The first one stands for the goods. */
  goods_media_info?: GoodsPicture[];
  purchase_notes?: string;
  /** 1: free of freight from `exempt_nums` pieces on. */
  is_exempt?: number;
  exempt_nums?: Amount;
  goods_info?: HcGoodsSku[];
}

/** Flowers come in grades, "A级"; ungraded ones and the sizes of consumables stand by themselves. */
export const gradeText = ({specifications = '', goods_type}: HcGoodsSku): string =>
  Number(goods_type) === CategoryType.Packing ? specifications : flowerGrade(specifications);
export const gradeLabel = (sku: HcGoodsSku): string => (sku.specifications ? `【${gradeText(sku)}】` : '');
/** What one piece holds. Without it a bunch of ten and one of twenty would look the same. */
export const contentText = ({goods_number, goods_number_unit = ''}: HcGoodsSku): string =>
  goods_number ? `（${goods_number}${goods_number_unit}）` : '';
export const specName = (sku: HcGoodsSku): string => `${gradeLabel(sku)}${sku.goods_name ?? ''}${contentText(sku)}`;

/** The grades of flower material, the best first; ungraded bunches are "统货". */
export const flowerGrades = ['A', 'B', 'C', 'D', '统货'] as const;

/** In what a piece can be counted, to choose from. */
export const unitsOf = ({attr_list}: GoodsOptions) =>
  recordsIn(attr_list)
    .filter(({type}) => Number(type) === 2)
    .map(value => ({value, label: value.attr_name}));
