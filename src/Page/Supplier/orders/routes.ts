import {screen} from '../../../Component/lazy';
import {sellingLimit} from '../../../model/limits';

type Id = string | number;
/** `callback`: the order has changed. */
interface Changing {
  callback?: () => void;
}

export interface OrdersRoutes {
  /** `index`: the tab to begin with, 0 to 5. */
  HcSOrderManagePage: Changing & {index?: number};
  HcSOrderDetailPage: Changing & {order_id?: Id};
  HcSameCityOrderDetailPage: Changing & {order_sn?: string};
  /** `deliveryType` 1: it was won by a quote, or is a shop's surplus. `goodsType`: flowers 1, consumables 2. */
  HcSDeliveryGoodsPage: Changing & {order_id: Id; deliveryType?: number; goodsType?: number};
  /** `index`: all, to pay, to ship, to receive or after-sale. */
  HcOrderManagePage: Changing & {index?: number};
  HcOrderDetailPage: Changing & {order_sn: string};
  HcOrderRefundInfoPage: {order_id: Id};
}
const orders = 'supplier_order';
const buying = 'buy_flowers';

/** For those who buy. */
export const boughtRoutes = {
  HcOrderManagePage: screen(buying, () => import('./bought/HcOrderManagePage')),
  HcOrderDetailPage: screen(buying, () => import('./bought/HcOrderDetailPage')),
  HcOrderRefundInfoPage: screen(buying, () => import('./bought/HcOrderRefundInfoPage')),
};
export const ordersRoutes = {
  HcSOrderManagePage: screen(orders, () => import('./list/HcSOrderManagePage')),
  HcSOrderDetailPage: screen(sellingLimit, () => import('./detail/HcSOrderDetailPage')),
  HcSameCityOrderDetailPage: screen(sellingLimit, () => import('./detail/HcSOrderDetailPage')),
  HcSDeliveryGoodsPage: screen(sellingLimit, () => import('./ship/HcSDeliveryGoodsPage')),
  ...boughtRoutes,
};
