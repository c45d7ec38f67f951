import {lazy} from '../../Component/lazy';
import type {UserType} from '../../model/userType';
import type {RemitAccount} from './recharge/remit';
import type {ListDataType} from './statistics/GroupBuyDataPage';
import type {PeriodParams} from './statistics/StatisticFrame';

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
  ReleaseDataStatisticPage: object;
  /** `searchTime` is the month to look at, "2024-05". */
  RevenueAnalysisPage: {searchTime?: string};
  /** `week_month` is a `TimeType`; the week when absent. */
  WeeklyPage: {week_month?: string};
  /** `type` RELEASE: the orders that the shop has released; else those that it has taken. */
  DataStatisticTabPage: {type?: UserType};
  DataStatisticDetailListPage: {type?: ListDataType; requestParam?: PeriodParams};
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
  ReleaseDataStatisticPage: lazy(() => import('./statistics/ReleaseDataStatisticPage')),
  RevenueAnalysisPage: lazy(() => import('./statistics/RevenueAnalysisPage')),
  WeeklyPage: lazy(() => import('./statistics/WeeklyPage')),
  DataStatisticTabPage: lazy(() => import('./statistics/DataStatisticTabPage')),
  DataStatisticDetailListPage: lazy(() => import('./statistics/DataStatisticDetailListPage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const financeLater = [
  'BzjRulePage',
  'ChooseBankPage',
  'DepositHelpPage',
  'DepositWithdrawPage',
  'FinacialWithdrawPage',
  'NewAddCard',
  'NewUserCompleteGuidePageModal',
  'PcPayToolPage',
  'V2DepositPage',
  'V2DepositRechargePage',
] as const;
