import {lazy} from '../../Component/lazy';
import type {ApplyRefundParams} from './aftersale/ApplyRefundPage';
import type {ComplaintParams} from './aftersale/ComplaintPage';
import type {NewOrderRefundDetailParams} from './aftersale/NewOrderRefundDetailPage';
import type {NewOrderRefundHistoryParams} from './aftersale/NewOrderRefundHistoryPage';
import type {PlatformInterventionParams} from './aftersale/PlatformInterventionPage';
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
import type {OrderSearchMainParams} from './search/OrderSearchMainPage';
import type {OrderSearchParams} from './search/OrderSearchPage';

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
  ApplyRefundPage: ApplyRefundParams;
  NewOrderRefundDetailPage: NewOrderRefundDetailParams;
  NewOrderRefundHistoryPage: NewOrderRefundHistoryParams;
  PlatformInterventionPage: PlatformInterventionParams;
  ComplaintPage: ComplaintParams;
  OrderSearchMainPage: OrderSearchMainParams;
  OrderSearchPage: OrderSearchParams;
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
  ApplyRefundPage: lazy(() => import('./aftersale/ApplyRefundPage')),
  NewOrderRefundDetailPage: lazy(() => import('./aftersale/NewOrderRefundDetailPage')),
  NewOrderRefundHistoryPage: lazy(() => import('./aftersale/NewOrderRefundHistoryPage')),
  PlatformInterventionPage: lazy(() => import('./aftersale/PlatformInterventionPage')),
  ComplaintPage: lazy(() => import('./aftersale/ComplaintPage')),
  OrderSearchMainPage: lazy(() => import('./search/OrderSearchMainPage')),
  OrderSearchPage: lazy(() => import('./search/OrderSearchPage')),
};
