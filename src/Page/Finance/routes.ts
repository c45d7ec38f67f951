import {lazy} from '../../Component/lazy';

export interface FinanceRoutes {
  /** `type` '10' opens it on deposits, '11' on invitations. */
  DealDetailPage: {type?: string};
  ShowFlowManagerPage: FinanceRoutes['DealDetailPage'];
  DealSearchPage: object;
  /** `type` '3' lists recharges, '4' withdrawals. */
  FinancialDetailPage: {type?: string};
  RechargeDetailListPage: object;
  WithdrawRecordPage: object;
}
const movements = () => import('./movements/DealDetailPage');
export const financeRoutes = {
  DealDetailPage: lazy(movements),
  ShowFlowManagerPage: lazy(movements),
  DealSearchPage: lazy(() => import('./movements/DealSearchPage')),
  FinancialDetailPage: lazy(() => import('./movements/FinancialDetailPage')),
  RechargeDetailListPage: lazy(() => import('./movements/RechargeDetailListPage')),
  WithdrawRecordPage: lazy(() => import('./movements/WithdrawRecordPage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const financeLater = [
  'BalanceWarmSetPage',
  'BzjRulePage',
  'ChooseBankPage',
  'DataStatisticDetailListPage',
  'DataStatisticTabPage',
  'DepositHelpPage',
  'DepositWithdrawPage',
  'FinacialWithdrawPage',
  'FinancialChargePage',
  'NewAddCard',
  'NewUserCompleteGuidePageModal',
  'OfflineChargeListPage',
  'OfflineChargeSubmitPage',
  'PcPayToolPage',
  'ReleaseDataStatisticPage',
  'RevenueAnalysisPage',
  'V2DepositPage',
  'V2DepositRechargePage',
  'WeeklyPage',
] as const;
