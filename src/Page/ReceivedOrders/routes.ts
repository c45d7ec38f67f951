import {lazy} from '../../Component/lazy';
import type {OrderOutTimeParams} from './OrderOutTimePage';

export interface ReceivedOrdersRoutes {
  OrderOutTimePage: OrderOutTimeParams;
}
export const receivedOrdersRoutes = {
  OrderOutTimePage: lazy(() => import('./OrderOutTimePage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const receivedOrdersLater = [
  'AgentOrderListPage',
  'HistoryOrderListPage',
  'InputCodePage',
  'MerchantSelfDeliveryPage',
  'OrderListMainPage',
  'QrCodeScanPage',
  'SweepQRCodePage',
  'WriteCodeMainPage',
  'WriteCodeResultPage',
] as const;
