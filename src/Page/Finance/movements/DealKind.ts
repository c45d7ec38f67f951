import {DEPOSIT} from '../../../Component/pay';

/** Kinds of balance movements, with the servers' codes; '' is every kind. */
export const DealKind = [
  {title: '全部', code: ''},
  {title: '保证金', code: DEPOSIT},
  {title: '收款', code: '2'},
  {title: '充值', code: '3'},
  {title: '提现', code: '4'},
  {title: '订单收入', code: '5'},
  {title: '订单支出', code: '6'},
  {title: '邀请返现', code: '11'},
  {title: '接单补贴', code: '12'},
  {title: '接单任务红包', code: '13'},
  {title: '订单发票', code: '14'},
] as const;
export type DealKind = (typeof DealKind)[number];
