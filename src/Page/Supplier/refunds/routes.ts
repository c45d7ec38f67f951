import {screen} from '../../../Component/lazy';
import {sellingLimit} from '../../../model/limits';

interface Case {
  refund_id: string | number;
  /** Runs when the case has changed. */
  callback?: () => void;
}
export interface RefundsRoutes {
  HcSOrderRefundDetailPage: Case;
  /** `isFromRefundDetail`: the details lie below and take over again. */
  HcSOrderRefundHandlePage: Case & {isFromRefundDetail?: boolean};
}
export const refundsRoutes = {
  HcSOrderRefundDetailPage: screen(sellingLimit, () => import('./HcSOrderRefundDetailPage')),
  HcSOrderRefundHandlePage: screen(sellingLimit, () => import('./HcSOrderRefundHandlePage')),
};
