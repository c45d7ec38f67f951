/*
 * Gives the Finance screens their usual parameters for the tour.
 */
import type {FinanceRoutes} from '../../../src/Page/Finance/routes';
import type {Usual} from '../tour';

/**
 * An empty entry satisfies the type, as each parameter is partial, but still counts as known.
 */
export const usual: Usual<FinanceRoutes> = {
  V2DepositRechargePage: {isSupplier: '1'},
  PcPayToolPage: {code: 'web88'},
  NewCardList: {type: 2},
  OfflineChargeBankAddPage: {},
  DealDetailPage: {type: '10'},
  FinancialDetailPage: {type: '3'},
  RevenueAnalysisPage: {searchTime: '2026-12'},
  DataStatisticTabPage: {type: 'RELEASE'},
  DataStatisticDetailListPage: {
    type: '5',
    requestParam: {date_type: 5, start_date: '2026-01-01', end_date: '2027-12-31'},
  },
};
