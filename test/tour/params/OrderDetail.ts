/*
 * Gives the tour an order, or the choice of a list, for each OrderDetail screen named here.
 */
import type {OrderDetailRoutes} from '../../../src/Page/OrderDetail/routes';
import type {Usual} from '../tour';

/**
 * Spelling and type follow each route: is_xiadanfang stands beside isXiaDanFang, and type is '1'
 * for writing a comment but the number 1 for looking at one. ApplyRefundPage,
 * FlowerPhotoExaminePage and NewOrderRefundDetailPage are visited as the releaser.
 */
export const usual: Usual<OrderDetailRoutes> = {
  OrderListUploadEvidencePage: {order_id: '774', type: '2', order_state: '11'},
  ReceiveOrderRemarkPage: {order_id: '731', isReceive: '1'},
  OrderStorePhotoPage: {order_id: '725', type: '2'},
  FlowerPhotoExaminePage: {order_id: '724'},
  OrderCommentPage: {order_id: '753', type: '1'},
  OrderCommentLookPage: {order_id: '751', type: 1},
  ReleaseCommentPage: {order: {order_id: '753', order_amount: '178.00'}},
  ApplyRefundPage: {order_id: '772', isEdit: true, haveRefundNum: 2},
  NewOrderRefundDetailPage: {order_id: '772', is_xiadanfang: '1'},
  NewOrderRefundHistoryPage: {order_id: '775', isXiaDanFang: '2'},
  PlatformInterventionPage: {order_id: '771', type: '1'},
  ComplaintPage: {id: '874', user_type: '2'},
  OrderSearchMainPage: {type: '1'},
  OrderSearchPage: {kind: '2'},
  AddProduct: {productDesc: '红玫瑰11枝', productTransPrice: '168.00'},
  ReceiveOrderDetailPage: {order_id: '731'},
  ReleaseOrderDetailPage: {order_id: '710'},
};
