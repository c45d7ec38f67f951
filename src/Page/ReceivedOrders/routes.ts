/*
 * Ties the page names for received orders, coupons, scanning and takeaway orders to their
 * components and to the parameters they take. Each component sits behind an `import()`, so its
 * code is loaded on demand. The first argument of `screen` says whom the page is for, either
 * directly or as a function of the parameters.
 */
import {over, screen} from '../../Component/lazy';
import {couponLimit} from './api';
import type {WriteCodeResultParams} from './coupons/WriteCodeResultPage';
import type {MerchantSelfDeliveryParams} from './delivery/MerchantSelfDeliveryPage';
import type {HistoryOrderListParams} from './HistoryOrderListPage';
import type {MonthlyFlowerOrderParams} from './list/MonthlyFlowerOrderPage';
import type {OrderListMainParams} from './list/OrderListMainPage';
import type {OrderOutTimeParams} from './OrderOutTimePage';
import type {SweepQRCodeParams} from './scan/SweepQRCodePage';
import type {AgentOrderDatailParams} from './takeaway/AgentOrderDatailPage';

/**
 * Parameters by page name. The keys have to match those of `receivedOrdersRoutes`; `object` stands
 * where a page declares no parameters of its own.
 */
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
/**
 * Made once and used under two page names, so both lead to the same scanner with the same
 * parameters.
 */
const scanner = screen('everybody', () => import('./scan/SweepQRCodePage'));
/**
 * `HistoryOrderListPage` serves both sides and chooses by `isReceive`. The value is compared as
 * text, so `true` and 'true' both mean the seller, while anything else, also a missing value,
 * means the buyer.
 */
export const receivedOrdersRoutes = {
  OrderListMainPage: screen('seller', () => import('./list/OrderListMainPage')),
  MonthlyFlowerOrderPage: screen('seller', () => import('./list/MonthlyFlowerOrderPage')),
  HistoryOrderListPage: screen(
    ({isReceive}) => (String(isReceive) === 'true' ? 'seller' : 'buyer'),
    () => import('./HistoryOrderListPage'),
  ),
  OrderOutTimePage: over(screen('seller', () => import('./OrderOutTimePage'))),
  MerchantSelfDeliveryPage: screen('seller', () => import('./delivery/MerchantSelfDeliveryPage')),
  SweepQRCodePage: scanner,
  QrCodeScanPage: scanner,
  InputCodePage: screen(couponLimit, () => import('./scan/InputCodePage')),
  WriteCodeMainPage: screen('store_consume_code', () => import('./coupons/WriteCodeMainPage')),
  WriteCodeResultPage: screen(couponLimit, () => import('./coupons/WriteCodeResultPage')),
  AgentOrderListPage: screen('seller', () => import('./takeaway/AgentOrderListPage')),
  AgentOrderDatailPage: screen('seller', () => import('./takeaway/AgentOrderDatailPage')),
};
