import {lazy} from '../../Component/lazy';
import type {OrderDetailParams} from './OrderDetailPage';
import type {ReceiveOrderDetailParams} from './ReceiveOrderDetailPage';

export interface OrderDetailRoutes {
  ReceiveOrderDetailPage: ReceiveOrderDetailParams;
  ReleaseOrderDetailPage: OrderDetailParams;
}
export const orderDetailRoutes = {
  ReceiveOrderDetailPage: lazy(() => import('./ReceiveOrderDetailPage')),
  ReleaseOrderDetailPage: lazy(() => import('./ReleaseOrderDetailPage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const orderDetailLater = [
  'AddProduct',
  'ApplyRefundPage',
  'OrderCommentLookPage',
  'OrderCommentPage',
  'PlatformInterventionPage',
  'FlowerPhotoExaminePage',
  'NewOrderRefundDetailPage',
  'OrderListUploadEvidencePage',
  'OrderSearchMainPage',
  'OrderSearchPage',
  'OrderStorePhotoPage',
  'ReceiveOrderRemarkPage',
  'ReleaseCommentPage',
] as const;
