/*
 * Gives the tour the orders and edits that the ReleasedOrders screens open with, and which side
 * looks.
 */
import type {ReleasedOrdersRoutes} from '../../../src/Page/ReleasedOrders/routes';
import type {Usual} from '../tour';

export const usual: Usual<ReleasedOrdersRoutes> = {
  ReleaseOrderMainPage: {page: 2},
  ModifyOrderPage: {order_id: '714'},
  ModifyOrderDetailPage: {edit_id: '821', isReceive: true},
  OrderModifyListPage: {isReceive: true},
};
