/*
 * Gives the ReceivedOrders screens of the tour their orders, counts and scan results.
 */
import type {ReceivedOrdersRoutes} from '../../../src/Page/ReceivedOrders/routes';
import type {Usual} from '../tour';

/**
 * MonthlyFlowerOrderPage needs two ids, the parent's 72800 and the order's own 728; the code's
 * result is passed in whole, with its goods.
 */
export const usual: Usual<ReceivedOrdersRoutes> = {
  OrderListMainPage: {page: 2},
  MonthlyFlowerOrderPage: {parent_id: '72800', order_id: '728'},
  OrderOutTimePage: {data: {wait_send_count: 2, send_count: 1, wait_invoice_count: 3}},
  MerchantSelfDeliveryPage: {order_id: '721', isJdDD: '1', isAllowPhoto: true},
  SweepQRCodePage: {pageType: 'EXPRESS_NUMBER'},
  WriteCodeResultPage: {
    data: {type: 'mttg', code_str: '1024588812', goods_info: [{goods_id: '1', goods_name: '红玫瑰11枝花束'}]},
  },
  AgentOrderDatailPage: {order_id: '871'},
};
