import {screen} from '../../../Component/lazy';

type Id = string | number;

export interface CouponsRoutes {
  HcSCouponManagerPage: object;
  /** `callback` runs when a coupon was created. */
  HcSCouponAddPage: {callback?: () => void};
  HcSCouponDetailPage: {
    coupon_id: Id;
    mark?: 'detail' | 'edit';
    /** Runs when the number of coupons was changed. */
    callback?: (coupon: {coupon_id: Id; send_number?: Id}) => void;
  };
}
const tools = 'supplier_tools';

export const couponsRoutes = {
  HcSCouponManagerPage: screen(tools, () => import('./list/HcSCouponManagerPage')),
  HcSCouponAddPage: screen(tools, () => import('./form/HcSCouponAddPage')),
  HcSCouponDetailPage: screen(tools, () => import('./detail/HcSCouponDetailPage')),
};
