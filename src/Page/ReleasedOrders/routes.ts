import {lazy} from '../../Component/lazy';

export interface ReleasedOrdersRoutes {
  /** `page`: the group to begin with, 0 to 8. */
  ReleaseOrderMainPage: {page?: number; willUnmount?: () => void};
  ModifyOrderPage: {order_id: string; callback?: () => void};
  /** `isReceive`: the side of the shop. */
  ModifyOrderDetailPage: {edit_id: string; isReceive?: boolean; callback?: () => void};
  /** `index`: the tab to begin with, a `ModifyState`. */
  OrderModifyListPage: {isReceive?: boolean; index?: number};
}
export const releasedOrdersRoutes = {
  ReleaseOrderMainPage: lazy(() => import('./ReleaseOrderMainPage')),
  ModifyOrderPage: lazy(() => import('./modify/ModifyOrderPage')),
  ModifyOrderDetailPage: lazy(() => import('./modify/ModifyOrderDetailPage')),
  OrderModifyListPage: lazy(() => import('./modify/OrderModifyListPage')),
};
