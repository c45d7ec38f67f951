/*
 * Names the figures that are shown for an employee and the orders they can be sorted in. The types
 * are drawn from the two constants, so a key added to a list is known to StaffFigures or
 * SubAccountSort without a second edit.
 */
import type {Flag} from '../../../../util';

/** Figures of an employee by their key; the main ones stand out. */
export const SubAccountOverviewMetrics = [
  {label: '待处理', key: 'pend_total', isMain: true},
  {label: '待发布', key: 'order_three_nosend_count'},
  {label: '待抢单', key: 'order_40_count'},
  {label: '指定待接收', key: 'order_50_count'},
  {label: '花店报价', key: 'order_baojia_count'},
  {label: '花图审核', key: 'order_huatu_nocheck_count'},
  {label: '退款售后', key: 'order_5_11_count'},
  {label: '总单量', key: 'effect_count'},
  {label: '利润值', key: 'devote_value', isMain: true},
  {label: '利润值占比', key: 'devote_value_ratio'},
  {label: '退单量', key: 'order_7_12_count'},
  {label: '退单率', key: 'charge_back_order_lv'},
] as const;
/**
 * The union of the literal keys. It rests on "as const" above; without that it would widen to
 * string.
 */
type Metric = (typeof SubAccountOverviewMetrics)[number]['key'];

export interface StaffFigures extends Partial<Record<Metric, Flag>> {
  account_id?: string;
  real_name?: string;
  is_online?: Flag;
}

export const SortType = {
  devote_value: 'devote_value',
  effect_count: 'effect_count',
  charge_back_order_lv: 'charge_back_order_lv',
} as const;
export interface SubAccountSort {
  type: keyof typeof SortType;
  /** '1' the highest first. */
  isDesc: '1' | '0';
}
