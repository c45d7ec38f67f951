import type {OrderDetailRoutes} from '../../../src/Page/OrderDetail/routes';
import type {Usual} from '../tour';

export const usual: Usual<OrderDetailRoutes> = {
  OrderListUploadEvidencePage: {order_id: '774', type: '2', order_state: '11'},
  ReceiveOrderRemarkPage: {order_id: '731', isReceive: '1'},
  ReceiveOrderDetailPage: {order_id: '731'},
  ReleaseOrderDetailPage: {order_id: '710'},
};
