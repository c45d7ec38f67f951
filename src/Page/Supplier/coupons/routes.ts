import {screen} from '../../../Component/lazy';

type Id = string | number;

export interface CouponsRoutes {
  HcSCouponManagerPage: object;
  /** `callback`: a coupon was created. */
  HcSCouponAddPage: {callback?: () => void};
  HcSCouponDetailPage: {
    coupon_id: Id;
    mark?: 'detail' | 'edit';
    /** There are more or fewer of them now. */
    callback?: (coupon: {coupon_id: Id; send_number?: Id}) => void;
  };
}
const tools = 'supplier_tools';

export const couponsRoutes = {
  HcSCouponManagerPage: screen(tools, () => import('./list/HcSCouponManagerPage')),
  HcSCouponAddPage: screen(tools, () => import('./form/HcSCouponAddPage')),
  HcSCouponDetailPage: screen(tools, () => import('./detail/HcSCouponDetailPage')),
};
