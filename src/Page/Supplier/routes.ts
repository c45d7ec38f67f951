import {lazy} from '../../Component/lazy';
import type {HcscCouponParams} from './HcscCouponPageModal';

export interface SupplierRoutes {
  HcscCouponPageModal: HcscCouponParams;
}
export const supplierRoutes = {
  HcscCouponPageModal: lazy(() => import('./HcscCouponPageModal')),
};
