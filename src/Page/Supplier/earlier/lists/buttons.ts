/** What can be done with a row; the lists have an operation of each name. */
export interface HcSRowButton<Operation extends string> {
  name: string;
  funName: Operation;
  /** Only in the tab with this status. */
  showStatus?: string;
  isRed?: boolean;
}

/** Tabs of goods under review. */
export const HcSReviewStatus = {IsChecking: '2', NoPass: '3'} as const;
/** Tabs of goods that have passed. */
export const HcSSaleStatus = {IsSaling: '1', NoSaling: '2'} as const;

export type ReviewOperation = '_gotoDetial' | '_showDelTips' | '_gotoEdit' | '_showReason';
export const CheckingButs: HcSRowButton<ReviewOperation>[] = [
  {name: '查看', funName: '_gotoDetial'},
  {name: '删除', funName: '_showDelTips'},
];
export const NoPassButs: HcSRowButton<ReviewOperation>[] = [
  ...CheckingButs,
  {name: '修改', funName: '_gotoEdit'},
  {name: '审核详情', funName: '_showReason'},
];

export type SaleOperation = '_showUpGoodsPop' | '_showSetPrice' | '_gotoEditFast';
export const optionsButs: HcSRowButton<SaleOperation>[] = [
  {name: '上架', funName: '_showUpGoodsPop', showStatus: HcSSaleStatus.NoSaling, isRed: true},
  {name: '下架', funName: '_showUpGoodsPop', showStatus: HcSSaleStatus.IsSaling},
  {name: '调价', funName: '_showSetPrice'},
  {name: '快捷修改', funName: '_gotoEditFast'},
];
