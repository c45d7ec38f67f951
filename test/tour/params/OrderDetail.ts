import type {OrderDetailRoutes} from '../../../src/Page/OrderDetail/routes';
import type {Usual} from '../tour';

export const usual: Usual<OrderDetailRoutes> = {
  OrderListUploadEvidencePage: {order_id: '774', type: '2', order_state: '11'},
  ReceiveOrderRemarkPage: {order_id: '731', isReceive: '1'},
  OrderStorePhotoPage: {order_id: '725', type: '2'},
  FlowerPhotoExaminePage: {order_id: '724'},
  OrderCommentPage: {order_id: '753', type: '1'},
  OrderCommentLookPage: {order_id: '751', type: 1},
  ReleaseCommentPage: {order: {order_id: '753', order_amount: '178.00'}},
  AddProduct: {productDesc: '红玫瑰11枝', productTransPrice: '168.00'},
  ReceiveOrderDetailPage: {order_id: '731'},
  ReleaseOrderDetailPage: {order_id: '710'},
};
