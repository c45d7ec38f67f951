import {lazy} from '../../Component/lazy';
import type {WriteCodeResultParams} from './coupons/WriteCodeResultPage';
import type {MerchantSelfDeliveryParams} from './delivery/MerchantSelfDeliveryPage';
import type {HistoryOrderListParams} from './HistoryOrderListPage';
import type {MonthlyFlowerOrderParams} from './list/MonthlyFlowerOrderPage';
import type {OrderListMainParams} from './list/OrderListMainPage';
import type {OrderOutTimeParams} from './OrderOutTimePage';
import type {SweepQRCodeParams} from './scan/SweepQRCodePage';
import type {AgentOrderDatailParams} from './takeaway/AgentOrderDatailPage';

export interface ReceivedOrdersRoutes {
  OrderListMainPage: OrderListMainParams;
  MonthlyFlowerOrderPage: MonthlyFlowerOrderParams;
  HistoryOrderListPage: HistoryOrderListParams;
  OrderOutTimePage: OrderOutTimeParams;
  MerchantSelfDeliveryPage: MerchantSelfDeliveryParams;
  SweepQRCodePage: SweepQRCodeParams;
  QrCodeScanPage: SweepQRCodeParams;
  InputCodePage: object;
  WriteCodeMainPage: object;
  WriteCodeResultPage: WriteCodeResultParams;
  AgentOrderListPage: object;
  AgentOrderDatailPage: AgentOrderDatailParams;
}
const scanner = lazy(() => import('./scan/SweepQRCodePage'));
export const receivedOrdersRoutes = {
  OrderListMainPage: lazy(() => import('./list/OrderListMainPage')),
  MonthlyFlowerOrderPage: lazy(() => import('./list/MonthlyFlowerOrderPage')),
  HistoryOrderListPage: lazy(() => import('./HistoryOrderListPage')),
  OrderOutTimePage: lazy(() => import('./OrderOutTimePage')),
  MerchantSelfDeliveryPage: lazy(() => import('./delivery/MerchantSelfDeliveryPage')),
  SweepQRCodePage: scanner,
  QrCodeScanPage: scanner,
  InputCodePage: lazy(() => import('./scan/InputCodePage')),
  WriteCodeMainPage: lazy(() => import('./coupons/WriteCodeMainPage')),
  WriteCodeResultPage: lazy(() => import('./coupons/WriteCodeResultPage')),
  AgentOrderListPage: lazy(() => import('./takeaway/AgentOrderListPage')),
  AgentOrderDatailPage: lazy(() => import('./takeaway/AgentOrderDatailPage')),
};
