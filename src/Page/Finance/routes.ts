import {lazy} from '../../Component/lazy';
import type {RemitAccount} from './recharge/remit';

export interface FinanceRoutes {
  /** `type` '10' opens it on deposits, '11' on invitations. */
  DealDetailPage: {type?: string};
  ShowFlowManagerPage: FinanceRoutes['DealDetailPage'];
  DealSearchPage: object;
  /** `type` '3' lists recharges, '4' withdrawals. */
  FinancialDetailPage: {type?: string};
  RechargeDetailListPage: object;
  WithdrawRecordPage: object;
  /** `callback` runs after each recharge. */
  FinancialChargePage: {callback?: () => void};
  OfflineChargeSubmitPage: object;
  OfflineChargeBankAddPage: {callBack: (account: RemitAccount) => void};
  OfflineChargeListPage: object;
  BalanceWarmSetPage: object;
}
const movements = () => import('./movements/DealDetailPage');
export const financeRoutes = {
  DealDetailPage: lazy(movements),
  ShowFlowManagerPage: lazy(movements),
  DealSearchPage: lazy(() => import('./movements/DealSearchPage')),
  FinancialDetailPage: lazy(() => import('./movements/FinancialDetailPage')),
  RechargeDetailListPage: lazy(() => import('./movements/RechargeDetailListPage')),
  WithdrawRecordPage: lazy(() => import('./movements/WithdrawRecordPage')),
  FinancialChargePage: lazy(() => import('./recharge/FinancialChargePage')),
  OfflineChargeSubmitPage: lazy(() => import('./recharge/OfflineChargeSubmitPage')),
  OfflineChargeBankAddPage: lazy(() => import('./recharge/OfflineChargeBankAddPage')),
  OfflineChargeListPage: lazy(() => import('./recharge/OfflineChargeListPage')),
  BalanceWarmSetPage: lazy(() => import('./recharge/BalanceWarmSetPage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const financeLater = [
  'BzjRulePage',
  'ChooseBankPage',
  'DataStatisticDetailListPage',
  'DataStatisticTabPage',
  'DepositHelpPage',
  'DepositWithdrawPage',
  'FinacialWithdrawPage',
  'NewAddCard',
  'NewUserCompleteGuidePageModal',
  'PcPayToolPage',
  'ReleaseDataStatisticPage',
  'RevenueAnalysisPage',
  'V2DepositPage',
  'V2DepositRechargePage',
  'WeeklyPage',
] as const;
