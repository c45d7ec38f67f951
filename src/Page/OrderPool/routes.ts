/*
 * Ties each page name of the order pool to its parameters and to the screen that is loaded for it.
 * Each import stands inside a function, so listing a page here does not load its module.
 */
import {screen} from '../../Component/lazy';
import {rebateLimit} from './api';
import type {OrderAddressMapParams, ReceiveRebateParams, WaitReceiveOrderDetailParams} from './records';

export interface OrderPoolRoutes {
  ClaimRecordPage: object;
  WaitReceiveOrderDetailPage: WaitReceiveOrderDetailParams;
  /** Pushed, the pool is a page of its own; `tabIndex` is the list to begin with. */
  WaitReceiveOrdersTabPage: {isChildPage?: boolean; tabIndex?: number};
  RiseInPriceSetPage: {callback?: () => void};
  ReceiveRebatePage: ReceiveRebateParams;
  MapReceiveOrderPage: object;
  OrderAddressMapPage: OrderAddressMapParams;
}
/**
 * The keys repeat those of `OrderPoolRoutes`, but no type here links the two: a page that is added
 * or renamed must be changed in both.
 */
export const orderPoolRoutes = {
  ClaimRecordPage: screen(rebateLimit, () => import('./ClaimRecordPage')),
  WaitReceiveOrdersTabPage: screen('everybody', () => import('./WaitReceiveOrdersTabPage')),
  RiseInPriceSetPage: screen('store_addprice_timeout', () => import('./RiseInPriceSetPage')),
  WaitReceiveOrderDetailPage: screen('everybody', () => import('./detail/WaitReceiveOrderDetailPage')),
  ReceiveRebatePage: screen(rebateLimit, () => import('./subsidy/ReceiveRebatePage')),
  MapReceiveOrderPage: screen('everybody', () => import('./map/MapReceiveOrderPage')),
  OrderAddressMapPage: screen('everybody', () => import('./map/OrderAddressMapPage')),
};
