import {screen} from '../../../Component/lazy';

interface Case {
  refund_id: string | number;
  /** It has changed. */
  callback?: () => void;
}
export interface RefundsRoutes {
  HcSOrderRefundDetailPage: Case;
  /** `isFromRefundDetail`: the details lie below and take over again. */
  HcSOrderRefundHandlePage: Case & {isFromRefundDetail?: boolean};
}
const orders = 'supplier_order';

export const refundsRoutes = {
  HcSOrderRefundDetailPage: screen(orders, () => import('./HcSOrderRefundDetailPage')),
  HcSOrderRefundHandlePage: screen(orders, () => import('./HcSOrderRefundHandlePage')),
};
