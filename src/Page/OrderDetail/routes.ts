import {lazy} from '../../Component/lazy';
import type {UploadEvidenceParams} from './evidence/OrderListUploadEvidencePage';
import type {ReceiveOrderRemarkParams} from './evidence/ReceiveOrderRemarkPage';
import type {OrderDetailParams} from './OrderDetailPage';
import type {ReceiveOrderDetailParams} from './ReceiveOrderDetailPage';

export interface OrderDetailRoutes {
  ReceiveOrderDetailPage: ReceiveOrderDetailParams;
  ReleaseOrderDetailPage: OrderDetailParams;
  ReceiveOrderRemarkPage: ReceiveOrderRemarkParams;
  OrderListUploadEvidencePage: UploadEvidenceParams;
}
export const orderDetailRoutes = {
  ReceiveOrderDetailPage: lazy(() => import('./ReceiveOrderDetailPage')),
  ReleaseOrderDetailPage: lazy(() => import('./ReleaseOrderDetailPage')),
  ReceiveOrderRemarkPage: lazy(() => import('./evidence/ReceiveOrderRemarkPage')),
  OrderListUploadEvidencePage: lazy(() => import('./evidence/OrderListUploadEvidencePage')),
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
  'OrderSearchMainPage',
  'OrderSearchPage',
  'OrderStorePhotoPage',
  'ReleaseCommentPage',
] as const;
