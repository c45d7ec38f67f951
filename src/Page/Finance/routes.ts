// biome-ignore lint/suspicious/noEmptyInterface: the area's first screen fills it
export interface FinanceRoutes {}
export const financeRoutes = {};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const financeLater = [
  'BalanceWarmSetPage',
  'BzjRulePage',
  'ChooseBankPage',
  'DataStatisticDetailListPage',
  'DataStatisticTabPage',
  'DealDetailPage',
  'DepositHelpPage',
  'DepositWithdrawPage',
  'FinacialWithdrawPage',
  'FinancialChargePage',
  'FinancialDetailPage',
  'NewAddCard',
  'NewUserCompleteGuidePageModal',
  'OfflineChargeListPage',
  'OfflineChargeSubmitPage',
  'PcPayToolPage',
  'RechargeDetailListPage',
  'ReleaseDataStatisticPage',
  'RevenueAnalysisPage',
  'ShowFlowManagerPage',
  'V2DepositPage',
  'V2DepositRechargePage',
  'WeeklyPage',
  'WithdrawRecordPage',
] as const;
