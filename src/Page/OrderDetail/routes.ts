/*
 * Ties each order page's name to the params it takes, the right it needs and the import that
 * fetches it. The params are type imports, which are gone at run time, and the pages are imported
 * inside functions, so listing a page here doesn't load it. Where both sides of an order share a
 * page, the right is a function of the params and is worked out from them; elsewhere it is fixed.
 */
import {screen} from '../../Component/lazy';
import {orderLimit, payingLimit} from '../../model/limits';
import type {RouteParams} from '../../navigation';
import {isOn} from '../../util';
import type {ApplyRefundParams} from './aftersale/ApplyRefundPage';
import type {ComplaintParams} from './aftersale/ComplaintPage';
import type {NewOrderRefundDetailParams} from './aftersale/NewOrderRefundDetailPage';
import type {NewOrderRefundHistoryParams} from './aftersale/NewOrderRefundHistoryPage';
import type {PlatformInterventionParams} from './aftersale/PlatformInterventionPage';
import {caseLimit, searchLimit} from './api';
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

/**
 * A page needs an entry here and one of the same name in `orderDetailRoutes`. The names are also
 * what callers push, as OrderLookupCard does with the two detail pages.
 */
export interface OrderDetailRoutes {
  ReceiveOrderDetailPage: ReceiveOrderDetailParams;
  ReleaseOrderDetailPage: OrderDetailParams;
  ReceiveOrderRemarkPage: ReceiveOrderRemarkParams;
  OrderListUploadEvidencePage: UploadEvidenceParams;
  OrderStorePhotoPage: OrderStorePhotoParams;
  AddProduct: AddProductParams;
  FlowerPhotoExaminePage: FlowerPhotoExamineParams;
  /**
   * Serves both sides through its `type`, so its right depends on the params. ReleaseCommentPage
   * below writes for the buyer alone and has a fixed one.
   */
  OrderCommentPage: OrderCommentParams;
  OrderCommentLookPage: OrderCommentLookParams;
  ReleaseCommentPage: ReleaseCommentParams;
  ApplyRefundPage: ApplyRefundParams;
  /**
   * Takes the side as `is_xiadanfang`, while the history page below takes it as `isXiaDanFang`. An
   * opener that mixes up the two spellings leaves the flag absent, and the right falls back to the
   * buyer's.
   */
  NewOrderRefundDetailPage: NewOrderRefundDetailParams;
  NewOrderRefundHistoryPage: NewOrderRefundHistoryParams;
  PlatformInterventionPage: PlatformInterventionParams;
  ComplaintPage: ComplaintParams;
  OrderSearchMainPage: OrderSearchMainParams;
  OrderSearchPage: OrderSearchParams;
}
/** The shop that has placed an order, and the one that makes it: each side of a review or a case needs its own right. */
const reviewer = ({type}: RouteParams) => (isOn(type) ? 'seller' : 'buyer');
/**
 * Runs opposite to `reviewer`: there a set flag means the seller, here 1 means the buyer. A number
 * and a string are treated alike, an absent flag counts as '1', and '0' gives 'seller'.
 */
const sideOf = (placed: unknown) => (String(placed || '1') === '1' ? 'buyer' : 'seller');

/**
 * A function in first place gets the params: OrderCommentPage opened with `type` '1' asks for the
 * seller's right, which matches the side the page itself derives from the same field. If one of
 * the two changes its reading of `type`, the other has to follow, or a member would pass with one
 * right and write as the other side.
 */
export const orderDetailRoutes = {
  ReceiveOrderDetailPage: screen('seller', () => import('./ReceiveOrderDetailPage')),
  ReleaseOrderDetailPage: screen(payingLimit, () => import('./ReleaseOrderDetailPage')),
  ReceiveOrderRemarkPage: screen(orderLimit, () => import('./evidence/ReceiveOrderRemarkPage')),
  OrderListUploadEvidencePage: screen(orderLimit, () => import('./evidence/OrderListUploadEvidencePage')),
  OrderStorePhotoPage: screen('seller', () => import('./photos/OrderStorePhotoPage')),
  AddProduct: screen(['seller', 'my_shop'], () => import('./photos/AddProduct')),
  FlowerPhotoExaminePage: screen('buyer', () => import('./photos/FlowerPhotoExaminePage')),
  OrderCommentPage: screen(reviewer, () => import('./reviews/OrderCommentPage')),
  OrderCommentLookPage: screen(reviewer, () => import('./reviews/OrderCommentLookPage')),
  ReleaseCommentPage: screen('buyer', () => import('./reviews/ReleaseCommentPage')),
  ApplyRefundPage: screen('buyer', () => import('./aftersale/ApplyRefundPage')),
  NewOrderRefundDetailPage: screen(
    ({is_xiadanfang}) => sideOf(is_xiadanfang),
    () => import('./aftersale/NewOrderRefundDetailPage'),
  ),
  NewOrderRefundHistoryPage: screen(
    ({isXiaDanFang}) => sideOf(isXiaDanFang),
    () => import('./aftersale/NewOrderRefundHistoryPage'),
  ),
  PlatformInterventionPage: screen('seller', () => import('./aftersale/PlatformInterventionPage')),
  ComplaintPage: screen(caseLimit, () => import('./aftersale/ComplaintPage')),
  OrderSearchMainPage: screen(searchLimit, () => import('./search/OrderSearchMainPage')),
  OrderSearchPage: screen(searchLimit, () => import('./search/OrderSearchPage')),
};
