import {lazy} from '../../Component/lazy';
import type {UploadEvidenceParams} from './evidence/OrderListUploadEvidencePage';
import type {ReceiveOrderRemarkParams} from './evidence/ReceiveOrderRemarkPage';
import type {OrderDetailParams} from './OrderDetailPage';
import type {AddProductParams} from './photos/AddProduct';
import type {FlowerPhotoExamineParams} from './photos/FlowerPhotoExaminePage';
import type {OrderStorePhotoParams} from './photos/OrderStorePhotoPage';
import type {ReceiveOrderDetailParams} from './ReceiveOrderDetailPage';
import type {OrderCommentLookParams} from './reviews/OrderCommentLookPage';
import type {OrderCommentParams} from './reviews/OrderCommentPage';
import type {ReleaseCommentParams} from './reviews/ReleaseCommentPage';

export interface OrderDetailRoutes {
  ReceiveOrderDetailPage: ReceiveOrderDetailParams;
  ReleaseOrderDetailPage: OrderDetailParams;
  ReceiveOrderRemarkPage: ReceiveOrderRemarkParams;
  OrderListUploadEvidencePage: UploadEvidenceParams;
  OrderStorePhotoPage: OrderStorePhotoParams;
  AddProduct: AddProductParams;
  FlowerPhotoExaminePage: FlowerPhotoExamineParams;
  OrderCommentPage: OrderCommentParams;
  OrderCommentLookPage: OrderCommentLookParams;
  ReleaseCommentPage: ReleaseCommentParams;
}
export const orderDetailRoutes = {
  ReceiveOrderDetailPage: lazy(() => import('./ReceiveOrderDetailPage')),
  ReleaseOrderDetailPage: lazy(() => import('./ReleaseOrderDetailPage')),
  ReceiveOrderRemarkPage: lazy(() => import('./evidence/ReceiveOrderRemarkPage')),
  OrderListUploadEvidencePage: lazy(() => import('./evidence/OrderListUploadEvidencePage')),
  OrderStorePhotoPage: lazy(() => import('./photos/OrderStorePhotoPage')),
  AddProduct: lazy(() => import('./photos/AddProduct')),
  FlowerPhotoExaminePage: lazy(() => import('./photos/FlowerPhotoExaminePage')),
  OrderCommentPage: lazy(() => import('./reviews/OrderCommentPage')),
  OrderCommentLookPage: lazy(() => import('./reviews/OrderCommentLookPage')),
  ReleaseCommentPage: lazy(() => import('./reviews/ReleaseCommentPage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const orderDetailLater = [
  'ApplyRefundPage',
  'ComplaintPage',
  'PlatformInterventionPage',
  'NewOrderRefundDetailPage',
  'OrderSearchMainPage',
  'OrderSearchPage',
] as const;
