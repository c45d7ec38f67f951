import type {OrderDetailRoutes} from '../../../src/Page/OrderDetail/routes';
import type {Usual} from '../tour';

export const usual: Usual<OrderDetailRoutes> = {
  ReceiveOrderDetailPage: {order_id: '731'},
  ReleaseOrderDetailPage: {order_id: '710'},
};
