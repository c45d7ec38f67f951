import type {Checks} from '../../../../Component/forms';
import {keyValueNotNull, NUM_RULE, NUMBER_RULE, recordsIn, textsIn} from '../../../../util';
import type {GoodsOptions} from '../../goods/api';
import {CategoryType} from '../../goods/records';
import type {HcGoodsSonItem, StockTable} from '../records';

/** The fields of a row. */
export const gradeType = {
  WEIGHT: 'weight',
  PRICE: 'price',
  GRADE: 'grade',
  SHORTCOMING: 'shortcoming',
  ADVANTAGE: 'advantage',
  UNIT: 'unit',
  OPENNESS: 'Openness',
  LENGTH: 'length',
  MIN_LENGTH: 'min_length',
  MAX_LENGTH: 'max_length',
  INVENTORY: 'inventory',
  STARTING_BATCH_SIZE: 'STARTING_BATCH_SIZE',
  IMAGE: 'IMAGE',
  CUSTOM_NAME: 'custom_name',
  CUSTOM: 'custom',
  GRADE_NAME: 'grade_name',
} as const;
export type gradeType = (typeof gradeType)[keyof typeof gradeType];

const MOST = 6;
const whole = (text: string) => NUMBER_RULE(text).replace(/^0+/, '').slice(0, MOST);
export const customOf = ({custom_attr}: HcGoodsSonItem) => recordsIn(custom_attr)[0] ?? {};

/** What typing in a field changes in the row. */
export function typedInto(row: HcGoodsSonItem, field: gradeType, text: string): Partial<HcGoodsSonItem> {
  switch (field) {
    case gradeType.UNIT:
      return {unit_arr: {...row.unit_arr, value: whole(text)}};
    case gradeType.ADVANTAGE:
      return {advantage: text};
    case gradeType.SHORTCOMING:
      return {defect: text};
    case gradeType.PRICE:
      return {goods_amount: NUM_RULE(text).replace(/^0+/, '').slice(0, MOST)};
    case gradeType.WEIGHT:
      return {weight: NUM_RULE(text).slice(0, MOST)};
    case gradeType.INVENTORY:
      return {stock: whole(text)};
    case gradeType.MIN_LENGTH:
      return {min_length: whole(text), start_length: whole(text)};
    case gradeType.MAX_LENGTH:
      return {max_length: whole(text)};
    case gradeType.GRADE_NAME:
      return {specifications: text.slice(0, 15)};
    case gradeType.STARTING_BATCH_SIZE:
      return {min_purchase_quantity: whole(text)};
    case gradeType.CUSTOM_NAME:
      // Under another name it is another property.
      return {
        cus_attr_name: text.slice(0, 10),
        custom_attr: [{...customOf(row), attr_id: undefined}, ...recordsIn(row.custom_attr).slice(1)],
      };
    case gradeType.CUSTOM:
      return {custom_attr: [{...customOf(row), value: text.slice(0, MOST)}, ...recordsIn(row.custom_attr).slice(1)]};
    default:
      return {};
  }
}

/** What a field shows. */
export function shownIn(row: HcGoodsSonItem, field: gradeType): string {
  const values: Partial<Record<gradeType, unknown>> = {
    unit: row.unit_arr?.value ?? row.goods_number,
    advantage: row.advantage,
    shortcoming: row.defect,
    price: row.goods_amount,
    weight: row.weight,
    inventory: row.stock,
    grade: row.specifications,
    grade_name: row.specifications,
    min_length: row.min_length,
    max_length: row.max_length,
    custom: customOf(row).value,
    custom_name: row.cus_attr_name,
    STARTING_BATCH_SIZE: row.min_purchase_quantity,
  };
  return String(values[field] ?? '');
}

const isAbove = (value: unknown) => Number(value) > 0;
const LENGTH = '长度';

/** A row as it is shown for the first time: what the servers say in other words stands in its fields. */
export function completed(
  row: HcGoodsSonItem,
  index: number,
  options: GoodsOptions,
  {stock_val = {}, stock_name = {}}: StockTable = {},
): HcGoodsSonItem {
  const next = {...row};
  const names = textsIn(options.openness_list);
  next.open_attr = row.open_attr ?? row.flower_openness;
  if (!row.openness?.length && names.length) {
    const open = String(row.flower_openness ?? '').split(',');
    next.openness = names.map(name => ({name, isSelect: open.includes(name)}));
  }
  // A weight of 1000 or more was stored in grams.
  if (Number(row.weight) >= 1000) next.weight = NUM_RULE(String(Number(row.weight) / 1000));
  const units = recordsIn(options.attr_list);
  if (units.length && !keyValueNotNull(row.unit_arr) && (row.goods_number_unit || isAbove(row.goods_number))) {
    const unit = units.find(({attr_name}) => attr_name === row.goods_number_unit);
    next.unit_arr = {attr_id: unit?.attr_id ?? '', value: row.goods_number ?? ''};
  }
  if (!row.isEdit && !(isAbove(row.start_length) && isAbove(row.max_length))) {
    next.isEdit = true;
    const values = Object.values(stock_val)[index] ?? {};
    const key = Object.keys(values).find(each => stock_name[each] === LENGTH);
    const parts = key ? String(values[key]).split(',') : [];
    if (parts.length === 2) {
      next.min_length = next.start_length = parts[0];
      next.max_length = parts[1];
    }
  }
  return next;
}

/** Whether the value is a number. An emptied field counts as 0, a missing value does not. */
const isNumber = (value: unknown) => value !== undefined && value !== null && Number(value) >= 0;

export function rowRules(row: HcGoodsSonItem, kind: CategoryType, isNew: boolean, field: string): Checks {
  const {specifications, stock, weight, goods_amount} = row;
  const rules: [unknown, string][] =
    kind === CategoryType.Packing
      ? [
          [isNumber(weight), '请输入重量'],
          [specifications, '请输入规格名称'],
          [isNumber(stock), '请输入库存'],
          [isAbove(goods_amount), '请设置零售价'],
          [isAbove(row.min_purchase_quantity), '请设置起批量'],
          [row.thumbnail || row.consume_img, '请上传规格图片'],
        ]
      : [
          [specifications, '请选择花材规格'],
          [isNumber(stock), '请输入库存'],
          [isNumber(weight), '请输入重量'],
          [isAbove(goods_amount), '请设置零售价'],
          [!isNew || isAbove(row.unit_arr?.attr_id), '请选择商品单位'],
          [isAbove(row.unit_arr?.value), '请输入商品单位'],
          [row.open_attr, '请选择开放度'],
          [isAbove(row.start_length), '请输入最小长度'],
          [isAbove(row.max_length), '请输入最大长度'],
        ];
  return rules.map(([holds, message]) => [holds, message, field] as const);
}
