import {over, screen} from '../../Component/lazy';
import {spendingLimit, statisticsLimit} from '../../model/limits';
import type {UserType} from '../../model/userType';
import type {CodedPeriod} from './api';
import type {RemitAccount} from './recharge/remit';
import type {ListDataType} from './statistics/GroupBuyDataPage';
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
  DataStatisticDetailListPage: {type?: ListDataType; requestParam?: CodedPeriod};
  /** `callback` runs when the page is left after a payment, `saasCallback` whenever it is left. */
  V2DepositRechargePage: {
    callback?: () => void;
    saasCallback?: (paid: boolean) => void;
    /** '1': the deposit of a wholesaler. */
    isSupplier?: string;
    /** Yuan that the opener asks a shop to hold, where that is more than orders need. */
    atLeast?: number;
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
  DealDetailPage: screen('finance', movements),
  ShowFlowManagerPage: screen('finance', movements),
  DealSearchPage: screen('finance', () => import('./movements/DealSearchPage')),
  FinancialDetailPage: screen('finance', () => import('./movements/FinancialDetailPage')),
  RechargeDetailListPage: screen('finance', () => import('./movements/RechargeDetailListPage')),
  WithdrawRecordPage: screen(['finance', 'withdrawal'], () => import('./movements/WithdrawRecordPage')),
  FinancialChargePage: screen('predeposit', () => import('./recharge/FinancialChargePage')),
  OfflineChargeSubmitPage: screen('predeposit', () => import('./recharge/OfflineChargeSubmitPage')),
  OfflineChargeBankAddPage: screen('predeposit', () => import('./recharge/OfflineChargeBankAddPage')),
  OfflineChargeListPage: screen('predeposit', () => import('./recharge/OfflineChargeListPage')),
  BalanceWarmSetPage: screen('predeposit', () => import('./recharge/BalanceWarmSetPage')),
  ReleaseDataStatisticPage: screen(statisticsLimit, () => import('./statistics/ReleaseDataStatisticPage')),
  RevenueAnalysisPage: screen(statisticsLimit, () => import('./statistics/RevenueAnalysisPage')),
  WeeklyPage: screen(statisticsLimit, () => import('./statistics/WeeklyPage')),
  DataStatisticTabPage: screen(statisticsLimit, () => import('./statistics/DataStatisticTabPage')),
  DataStatisticDetailListPage: screen(statisticsLimit, () => import('./statistics/DataStatisticDetailListPage')),
  V2DepositRechargePage: screen('bond', deposit),
  V2DepositPage: screen('bond', deposit),
  DepositWithdrawPage: screen('bond', () => import('./deposit/DepositWithdrawPage')),
  DepositHelpPage: screen('everybody', () => import('./deposit/DepositHelpPage')),
  BzjRulePage: screen('everybody', () => import('./deposit/BzjRulePage')),
  NewUserCompleteGuidePageModal: over(screen('everybody', () => import('./deposit/NewUserCompleteGuidePageModal'))),
  PcPayToolPage: screen(spendingLimit, () => import('./cashier/PcPayToolPage')),
  NewCardList: screen('withdrawal', () => import('./withdraw/NewCardList')),
  NewAddCard: screen('withdrawal', () => import('./withdraw/NewAddCard')),
  ChooseBankPage: screen(['withdrawal', 'predeposit'], () => import('./withdraw/ChooseBankPage')),
  FinacialWithdrawPage: screen('withdrawal', () => import('./withdraw/FinacialWithdrawPage')),
};
