import {lazy} from '../../Component/lazy';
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
export const orderPoolRoutes = {
  ClaimRecordPage: lazy(() => import('./ClaimRecordPage')),
  WaitReceiveOrdersTabPage: lazy(() => import('./WaitReceiveOrdersTabPage')),
  RiseInPriceSetPage: lazy(() => import('./RiseInPriceSetPage')),
  WaitReceiveOrderDetailPage: lazy(() => import('./detail/WaitReceiveOrderDetailPage')),
  ReceiveRebatePage: lazy(() => import('./subsidy/ReceiveRebatePage')),
  MapReceiveOrderPage: lazy(() => import('./map/MapReceiveOrderPage')),
  OrderAddressMapPage: lazy(() => import('./map/OrderAddressMapPage')),
};
