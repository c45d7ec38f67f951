import {screen} from '../../Component/lazy';
import {orderLimit} from '../../model/limits';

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
  ReleaseOrderMainPage: screen('buyer', () => import('./ReleaseOrderMainPage')),
  ModifyOrderPage: screen('buyer', () => import('./modify/ModifyOrderPage')),
  ModifyOrderDetailPage: screen(orderLimit, () => import('./modify/ModifyOrderDetailPage')),
  OrderModifyListPage: screen(orderLimit, () => import('./modify/OrderModifyListPage')),
};
