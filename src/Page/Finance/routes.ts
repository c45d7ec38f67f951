import {lazy} from '../../Component/lazy';
import type {UserType} from '../../model/userType';
import type {RemitAccount} from './recharge/remit';
import type {ListDataType} from './statistics/GroupBuyDataPage';
import type {PeriodParams} from './statistics/StatisticFrame';
import type {WithdrawAccount} from './withdraw/accounts';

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
  /** `callback` runs when the page is left after a payment, `saasCallback` whenever it is left. */
  V2DepositRechargePage: {
    callback?: () => void;
    saasCallback?: (paid: boolean) => void;
    /** '1': the deposit of a wholesaler. */
    isSupplier?: string;
    isNewUser?: string;
    type?: string;
  };
  V2DepositPage: FinanceRoutes['V2DepositRechargePage'];
  DepositWithdrawPage: {callback?: () => void};
  DepositHelpPage: object;
  BzjRulePage: object;
  NewUserCompleteGuidePageModal: object;
  PcPayToolPage: {code?: string};
  /** `type` 1 shows the bank cards, 2 the Alipay account. */
  NewCardList: {type?: string | number; callback?: () => void};
  NewAddCard: {callback?: () => void};
  ChooseBankPage: {data?: WithdrawAccount[]; callback?: (account: WithdrawAccount) => void};
  FinacialWithdrawPage: {callback?: () => void};
}
const movements = () => import('./movements/DealDetailPage');
const deposit = () => import('./deposit/V2DepositRechargePage');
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
  V2DepositRechargePage: lazy(deposit),
  V2DepositPage: lazy(deposit),
  DepositWithdrawPage: lazy(() => import('./deposit/DepositWithdrawPage')),
  DepositHelpPage: lazy(() => import('./deposit/DepositHelpPage')),
  BzjRulePage: lazy(() => import('./deposit/BzjRulePage')),
  NewUserCompleteGuidePageModal: lazy(() => import('./deposit/NewUserCompleteGuidePageModal')),
  PcPayToolPage: lazy(() => import('./cashier/PcPayToolPage')),
  NewCardList: lazy(() => import('./withdraw/NewCardList')),
  NewAddCard: lazy(() => import('./withdraw/NewAddCard')),
  ChooseBankPage: lazy(() => import('./withdraw/ChooseBankPage')),
  FinacialWithdrawPage: lazy(() => import('./withdraw/FinacialWithdrawPage')),
};
