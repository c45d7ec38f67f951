/*
 * Opens the OrderPool screens of the tour around a single order.
 */
import type {OrderPoolRoutes} from '../../../src/Page/OrderPool/routes';
import type {Usual} from '../tour';

/**
 * All three entries name order 701, so a change of that record touches each of them. Coordinates
 * are text here, not numbers.
 */
export const usual: Usual<OrderPoolRoutes> = {
  OrderAddressMapPage: {
    order: {
      order_id: '701',
      x_axis: '120.0712',
      y_axis: '30.2703',
      store_x_axis: '120.1302',
      store_y_axis: '30.2595',
      distance: '5.8',
    },
  },
  ReceiveRebatePage: {
    isAfterReceiving: true,
    receiveResult: {type: '10', order_id: '701', is_problem_order: '1', is_open_rebate: '1'},
    location: {longitude: '120.13', latitude: '30.26'},
  },
  WaitReceiveOrderDetailPage: {order_id: '701', order_state: '40'},
};
