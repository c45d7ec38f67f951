/*
 * Sets how the fields of a spec are typed, when a spec may be saved and when it counts as changed.
 * `inputs` ties each InputType name to a record field and its way of typing. `skuRules` turns a
 * record into an ordered list of checks, and `missingIn` gives the message of the first that
 * fails. `isReviewed` and `isChanged` compare a record with an earlier one through `differs`.
 * `shownSku` empties group values that are not above 0, which the rules then take as no group
 * offer. Nothing is stored here, and the records passed in are left as they are.
 */
import type {Checks} from '../../../../Component/forms';
import {cents, type InputKind} from '../../../../util';
import {type Amount, CategoryType, type HcGoodsSku} from '../records';

/** The fields of a spec; batches and quick changes name by them what they change. */
export const InputType = {
  Price: 'price',
  Stock: 'stock',
  GroupPrice: 'groupPrice',
  GroupStock: 'groupStock',
  Spec: 'spec',
  Weight: 'weight',
  Unit: 'unit',
  Length: 'length',
  Advantages: 'advantages',
  Disadvantages: 'disadvantages',
  DefaultSale: 'defaultSale',
} as const;
export type InputType = (typeof InputType)[keyof typeof InputType];

interface Input {
  /**
   * The record field that the input stands for. `length` names only min_length, though `skuRules`
   * files its checks of max_length under the same key.
   */
  field: keyof HcGoodsSku;
  maxLength: number;
  /**
   * Left out for free text, such as the advantages.
   */
  kind?: InputKind;
  /** 0 is no value: the field empties when it is left. */
  isAboveZero?: boolean;
}
/** How each of them is typed. */
export const inputs: Record<InputType, Input> = {
  price: {field: 'goods_amount', maxLength: 10, kind: 'price', isAboveZero: true},
  stock: {field: 'stock', maxLength: 10, kind: 'number'},
  groupPrice: {field: 'group_purchase_amount', maxLength: 10, kind: 'price', isAboveZero: true},
  groupStock: {field: 'group_purchase_stock', maxLength: 10, kind: 'number'},
  spec: {field: 'specifications', maxLength: 20},
  weight: {field: 'weight', maxLength: 10, kind: 'price', isAboveZero: true},
  unit: {field: 'goods_number', maxLength: 10, kind: 'positiveInteger', isAboveZero: true},
  length: {field: 'min_length', maxLength: 6, kind: 'positiveInteger'},
  advantages: {field: 'advantage', maxLength: 20},
  disadvantages: {field: 'defect', maxLength: 20},
  defaultSale: {field: 'default_sales', maxLength: 10, kind: 'number'},
};

/**
 * 0 counts as set, so a stock of 0 passes "is entered" and fails "is above 0", which gives the
 * more fitting message.
 */
const isSet = (value: unknown) => value !== undefined && value !== null && String(value) !== '';
const isFlower = ({goods_type}: HcGoodsSku) => Number(goods_type) === CategoryType.Flowers;

/** What must hold before a spec is saved. */
export function skuRules(sku: HcGoodsSku): Checks {
  // The order matters, for callers show the first check that fails: "is entered" stands before "is
  // above 0". Group price and group stock are optional, but each demands the other. A group price
  // of 20 without stock passes the first two group checks and fails at '请输入团购库存'.
  const {goods_amount, stock, group_purchase_amount: groupPrice, group_purchase_stock: groupStock} = sku;
  const {weight, goods_number, min_length, max_length} = sku;
  // Lengths are asked of flowers only; for other goods the three length checks hold whatever the
  // fields contain.
  const flower = isFlower(sku);
  // Missing values become NaN and '' becomes 0, so neither is above 0.
  const isAbove = (value: Amount | undefined) => Number(value) > 0;
  return [
    [isSet(sku.thumbnail_id), '请选择并上传商品图', 'thumbnail'],
    [isSet(goods_amount), '请输入零售价', 'price'],
    [isAbove(goods_amount), '零售价必须大于0', 'price'],
    [isSet(stock), '请输入库存', 'stock'],
    [isAbove(stock), '库存必须大于0', 'stock'],
    [!isSet(groupStock) || isSet(groupPrice), '请输入团购价', 'groupPrice'],
    [!isSet(groupPrice) || isAbove(groupPrice), '团购价必须大于0', 'groupPrice'],
    [!isSet(groupPrice) || isSet(groupStock), '请输入团购库存', 'groupStock'],
    [!isSet(groupPrice) || cents(groupPrice) < cents(goods_amount), '团购价必须小于零售价', 'groupPrice'],
    [!isSet(groupStock) || isAbove(groupStock), '团购库存必须大于0', 'groupStock'],
    [!isSet(groupStock) || Number(groupStock) <= Number(stock), '团购库存不能大于规格库存', 'groupStock'],
    [isSet(sku.specifications), '请选择规格', 'spec'],
    [isSet(weight), '请输入重量', 'weight'],
    [isAbove(weight), '重量必须大于0', 'weight'],
    [isSet(sku.goods_unit_id), '请选择单位', 'unit'],
    [isSet(goods_number), '请输入单位数量', 'unit'],
    [isAbove(goods_number), '单位数量必须大于0', 'unit'],
    [!flower || isSet(min_length), '请输入长度最小值', 'length'],
    [!flower || isSet(max_length), '请输入最大长度', 'length'],
    [!flower || Number(min_length) <= Number(max_length), '长度最小值不能大于最大值', 'length'],
  ];
}

/** What a spec still lacks, in words; '' for nothing. */
export const missingIn = (sku: HcGoodsSku): string => skuRules(sku).find(([holds]) => !holds)?.[1] ?? '';

/**
 * A change in one of these makes `isReviewed` true, and through it `isChanged`.
 */
const toldFields = ['thumbnail_id', 'advantage', 'defect'] as const;
/**
 * Compared as numbers, so an empty field and 0 are the same here.
 */
const numberFields = [
  'goods_amount',
  'stock',
  'group_purchase_amount',
  'group_purchase_stock',
  'weight',
  'goods_number',
  'default_sales',
] as const;
/**
 * Compared as text; a change here counts for `isChanged` but not for `isReviewed`.
 */
const textFields = ['specifications', 'goods_unit_id'] as const;

/**
 * A field that is undefined, null or '' reads as '' on both sides, so clearing what was never
 * filled is no change.
 */
const differs = (one: HcGoodsSku, other: HcGoodsSku, field: keyof HcGoodsSku, read: (value: unknown) => unknown) =>
  read(one[field] ?? '') !== read(other[field] ?? '');

/** The platform looks at new pictures and texts before buyers see them. */
export const isReviewed = (sku: HcGoodsSku, before: HcGoodsSku): boolean =>
  toldFields.some(field => differs(sku, before, field, String));
/** "10" and "10.00" are the same price. */
export const isChanged = (sku: HcGoodsSku, before: HcGoodsSku): boolean =>
  isReviewed(sku, before) ||
  textFields.some(field => differs(sku, before, field, String)) ||
  [...numberFields, ...(isFlower(sku) ? (['min_length', 'max_length'] as const) : [])].some(field =>
    differs(sku, before, field, Number),
  );

/** A stored spec as forms show it: what is not above 0 was never set. */
export function shownSku(sku: HcGoodsSku): HcGoodsSku {
  // Keeps a value above 0 just as it was stored: '21.00' stays '21.00', while 0, '0.00' and
  // undefined become ''.
  const positive = (value?: Amount) => (Number(value) > 0 ? value : '');
  return {
    ...sku,
    group_purchase_amount: positive(sku.group_purchase_amount),
    group_purchase_stock: positive(sku.group_purchase_stock),
  };
}
